/**
 * Browsers that block cookies deny pages their storage, and a full one takes nothing more: the app would not start, or
 * sign nobody in. What it keeps then lasts until the page is left.
 */
export function makeStorageUsable(): void {
  for (const name of ['localStorage', 'sessionStorage'] as const) {
    if (!isUsable(name)) Object.defineProperty(window, name, { value: new MemoryStorage(contentOf(name)) });
  }
}

class MemoryStorage implements Storage {
  private readonly items: Map<string, string>;

  constructor(content: [string, string][]) {
    this.items = new Map(content);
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
  }

  removeItem(key: string): void {
    this.items.delete(key);
  }

  clear(): void {
    this.items.clear();
  }
}

function isUsable(name: 'localStorage' | 'sessionStorage'): boolean {
  try {
    window[name].setItem('trial', 'x');
    window[name].removeItem('trial');
    return true;
  } catch {
    return false;
  }
}

function contentOf(name: 'localStorage' | 'sessionStorage'): [string, string][] {
  try {
    return Object.entries<string>(window[name]);
  } catch {
    return [];
  }
}
