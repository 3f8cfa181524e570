/** Small texts that are still there the next time; absent ones are null. */

/** Takes the place of the browser's storage where that is missing, forbidden or full. */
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
