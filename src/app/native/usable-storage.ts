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
  const value = new MemoryStorage(full);
  Object.defineProperty(window, name, { value });
  return value;
}

class MemoryStorage implements Storage {
  private readonly items: Map<string, string>;

  /** What the full storage has room for is there at the next start, too. */
  constructor(private readonly full?: Storage) {
    this.items = new Map(full && Object.entries<string>(full));
  }

  get length(): number {
    return this.items.size;
  }

  key(index: number): string | null {
    return [...this.items.keys()][index] ?? null;
  }

  getItem(key: string): string | null {
    return this.items.get(key) ?? null;
  }

  setItem(key: string, value: string): void {
    this.items.set(key, value);
    if (!this.full) return;
    // An old value must not come back.
    this.full.removeItem(key);
    try {
      setItem.call(this.full, key, value);
    } catch {
      // It lasts as long as the page.
    }
  }

  removeItem(key: string): void {
    this.items.delete(key);
    this.full?.removeItem(key);
  }

  clear(): void {
    this.items.clear();
    this.full?.clear();
  }
}
