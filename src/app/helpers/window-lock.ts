/** Without it, as on older phones, there is only one window. */
const locks = () => navigator.locks as LockManager | undefined;

/** Tells all windows of the browser that something goes on in this one, until it is ended here or the window has gone. */
export function holdLock(name: string): () => Promise<void> {
  let end!: () => void;
  const ended = new Promise<void>((resolve) => (end = resolve));
  const released = locks()?.request(name, { mode: 'shared' }, () => ended);
  return async () => {
    end();
    await released;
  };
}

/** Runs this unless that goes on in any window. Answers whether it did. */
export async function unlessLocked(name: string, run: () => Promise<void>): Promise<boolean> {
  const runOnce = async (lock: Lock | null | undefined) => {
    if (lock !== null) await run();
    return lock !== null;
  };
  return (await locks()?.request(name, { ifAvailable: true }, runOnce)) ?? runOnce(undefined);
}
