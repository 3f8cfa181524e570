/** Objects parked under a name and taken again instead of making new ones. */

const parked = new Map<string, object[]>();

export const Pool = {
  /** Takes a parked object, or makes one. */
  take<T extends object>(name: string, make: () => T): T {
    return (parked.get(name)?.pop() as T | undefined) ?? make();
  },

  /** Parks an object; parking it twice changes nothing. */
  give(name: string, item: object) {
    const items = parked.get(name);
    if (!items) parked.set(name, [item]);
    else if (!items.includes(item)) items.push(item);
  },

  clear(name: string) {
    parked.delete(name);
  },
};
