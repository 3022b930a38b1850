type Name = 'localStorage' | 'sessionStorage';

// eslint-disable-next-line @typescript-eslint/unbound-method -- it is called with the storage that it belongs to
const { setItem } = Storage.prototype;

/**
 * Browsers that block cookies deny pages their storage, and a full one takes nothing more: the app would not start, or fail
 * in the middle of a screen. What finds no room is kept until the page is left.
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

/** Undefined where it is denied. */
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

/** Keeps in memory what the storage behind it, if there is one, has no room for. */
class RoomyStorage implements Storage {
  /** Each with what stands behind it. When that has changed, another window has written since. */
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
