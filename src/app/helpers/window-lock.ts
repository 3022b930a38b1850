/** Older phones don't have locks. There the app is treated as open in one window only. */
const locks = () => navigator.locks as LockManager | undefined;

/**
 * Tells all windows of the browser that something is going on in this one. That ends with the function that comes back, or when
 * the window is closed.
 */
export function holdLock(name: string): () => Promise<void> {
  let end!: () => void;
  const ended = new Promise<void>((resolve) => (end = resolve));
  const released = locks()?.request(name, { mode: 'shared' }, () => ended);
  return async () => {
    end();
    await released;
  };
}

/** Runs the function, unless `holdLock` holds the lock of this name in any window. Answers whether it ran. */
export async function unlessLocked(name: string, run: () => Promise<void>): Promise<boolean> {
  const runOnce = async (lock: Lock | null | undefined) => {
    if (lock !== null) await run();
    return lock !== null;
  };
  return (await locks()?.request(name, { ifAvailable: true }, runOnce)) ?? runOnce(undefined);
}
