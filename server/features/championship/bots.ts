/** Bots that fill up championships with too few players. */

import { CmnTable } from '#logic/tables/CmnTable';
import type { Entrant } from '../../tournament';

/** A bot's table row. */
export interface BotRow {
  id: number;
  name: string;
  lev: number;
  sex: number;
  body: number;
  card: string;
  power: number;
}

/** Bots of championships between cities. */
export const botsAcross = (): BotRow[] =>
  CmnTable.GetLBList('tiantibots_cp_utf8').map(({ cp: power, ...row }) => ({ ...row, power }));

/** Maximum distance between the levels of bots and of a regular player, as a share. */
const SPREAD = 0.15;

export function tableOf(bots: () => readonly BotRow[]) {
  let known: ReadonlyMap<Entrant, BotRow> | undefined;
  /** Loaded lazily, because tables exist only after the server has started. */
  const rows = () => {
    known ??= new Map(bots().map((one) => [one.id, one]));
    return known;
  };
  return {
    one: (id: Entrant): BotRow => rows().get(id)!,

    /** Picks bots with levels spread around a regular player's, avoiding repeated names. */
    fill(regular: number, count: number): Entrant[] {
      const all = [...rows().values()];
      let free = all;
      return Array.from({ length: Math.max(0, count) }, (_, at) => {
        const level = regular * (1 - SPREAD + (2 * SPREAD * at) / count);
        const apart = ({ lev }: BotRow) => Math.abs(lev - level);
        const nearest = free.reduce((best, other) => (apart(other) < apart(best) ? other : best));
        const others = free.filter((other) => other.name !== nearest.name);
        free = others.length ? others : all;
        return nearest.id;
      });
    },
  };
}
