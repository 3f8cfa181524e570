/** Object pool: reuses objects by name instead of creating new ones. */

const parked = new Map<string, object[]>();

export const Pool = {
  /** Takes an object from the pool, or creates one. */
  take<T extends object>(name: string, make: () => T): T {
    return (parked.get(name)?.pop() as T | undefined) ?? make();
  },

  /** Returns an object to the pool; a second time has no effect. */
  give(name: string, item: object) {
    const items = parked.get(name);
    if (!items) parked.set(name, [item]);
    else if (!items.includes(item)) items.push(item);
  },

  clear(name: string) {
    parked.delete(name);
  },
};
