/** What the tables ask of the running game: it lies above them, so it fills this in when it starts. */

import type { EntityItem } from '../entity/EntityItem';

/** An item as the tables make it; the player's own items are of the same kind. */
export type Item = EntityItem;

interface Log {
  error(message: string): void;
  fatal(message: string): void;
}

export const game = {
  /** Hears of missing tables and records, and of rows that don't fit. */
  log: { error: console.error, fatal: console.error } as Log,
  /** In debug mode the first lookup of a record gives a typed copy. */
  isDebug: () => false,
  /** The server's day number since it opened, 1 on the first day. */
  openDay: () => 1,
  /** An item with its table data. */
  makeItem: (id: number, count: number) => ({ dwBaseId: id, dwCount: count }) as Item,
  /**
   * The job of a hero of the player: of the one named, else of the one shown in the hero panel, else
   * of the one who wears the piece of equipment. Nothing when there is none.
   */
  jobOfHero: (_hero: unknown, _equipment: unknown): number | undefined => undefined,
};
