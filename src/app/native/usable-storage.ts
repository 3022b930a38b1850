type Name = 'localStorage' | 'sessionStorage';

// eslint-disable-next-line @typescript-eslint/unbound-method -- it is called with the storage that it belongs to
const { setItem } = Storage.prototype;

/**
 * Some browsers deny pages their storage, and a full storage takes nothing more. Without this, the app would not start, or would
 * fail in the middle of a screen. What can't be stored is kept in memory until the page is closed.
 */
export function makeStorageUsable(): void {
  for (const name of ['localStorage', 'sessionStorage'] as const) if (!storageCalled(name)) takeOver(name);
  Storage.prototype.setItem = function (key: string, value: string) {
    try {
      setItem.call(this, key, value);
    } catch {
      takeOver(this === storageCalled('localStorage') ? 'localStorage' : 'sessionStorage', this).setItem(key, value);
    }
  };
}

/** Undefined if the browser denies the storage. */
function storageCalled(name: Name): Storage | undefined {
  try {
    return window[name];
  } catch {
    return undefined;
  }
}

function takeOver(name: Name, full?: Storage): Storage {
  const value = new RoomyStorage(full);
  Object.defineProperty(window, name, { value });
  return value;
}

/** Keeps in memory what the browser's storage can't take. `full` is that storage, if there is one. */
class RoomyStorage implements Storage {
  /**
   * For each key, the value in memory, and what the browser's storage had then. If that has changed, another window has written a
   * newer value.
   */
  private readonly kept = new Map<string, { value: string; behind: string | null }>();

  constructor(private readonly full?: Storage) {}

  get length(): number {
    return this.keys.length;
  }

  key(index: number): string | null {
    return this.keys[index] ?? null;
  }

  getItem(key: string): string | null {
    const behind = this.full?.getItem(key) ?? null;
    const kept = this.kept.get(key);
    return kept?.behind === behind ? kept.value : behind;
  }

  setItem(key: string, value: string): void {
    this.kept.delete(key);
    try {
      if (!this.full) throw new Error('There is no storage.');
      setItem.call(this.full, key, value);
    } catch {
      this.kept.set(key, { value, behind: this.full?.getItem(key) ?? null });
    }
  }

  removeItem(key: string): void {
    this.kept.delete(key);
    this.full?.removeItem(key);
  }

  clear(): void {
    this.kept.clear();
    this.full?.clear();
  }

  private get keys(): string[] {
    return [...new Set([...this.kept.keys(), ...Object.keys(this.full ?? {})])];
  }
}
