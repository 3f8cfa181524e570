/** Persistent key-value storage for short strings. */

/** Fallback when the browser's storage is missing, disabled or full. */
const memory = new Map<string, string>();

export const storage = {
  getItem(key: string): string | null {
    return memory.get(key) ?? attempt(() => localStorage.getItem(key)) ?? null;
  },

  setItem(key: string, value: string | number) {
    const isStored = attempt(() => {
      localStorage.setItem(key, String(value));
      return true;
    });
    if (isStored) memory.delete(key);
    else memory.set(key, String(value));
  },

  removeItem(key: string) {
    memory.delete(key);
    attempt(() => localStorage.removeItem(key));
  },
};

function attempt<T>(access: () => T): T | undefined {
  try {
    return access();
  } catch {
    return undefined;
  }
}
