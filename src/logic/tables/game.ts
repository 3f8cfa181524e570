/**
 * Dependencies of the tables on the running game. The game sets them at startup, as tables can't
 * import the layers above them.
 */

import type { EntityItem } from '../entity/EntityItem';

export type Item = EntityItem;

interface Log {
  error(message: string): void;
  fatal(message: string): void;
}

export const game = {
  /** Receives missing tables and records, and malformed rows. */
  log: { error: console.error, fatal: console.error } as Log,
  /** In debug mode, the first lookup of a record returns a typed copy. */
  isDebug: () => false,
  /** Days since the server opened, counted from 1. */
  openDay: () => 1,
  /** Creates an item with its table data. */
  makeItem: (id: number, count: number) => ({ dwBaseId: id, dwCount: count }) as Item,
  /**
   * Returns the job of one of the player's heroes: the given one, otherwise the one shown in the
   * hero panel, otherwise the one that wears the equipment. Undefined if there is none.
   */
  jobOfHero: (_hero: unknown, _equipment: unknown): number | undefined => undefined,
};
