/** Those who take the places in championships for which nobody plays. */

import { CmnTable } from '#logic/tables/CmnTable';
import type { Entrant } from '../../tournament';

/** One of them, as a table has him. */
export interface BotRow {
  id: number;
  name: string;
  lev: number;
  sex: number;
  body: number;
  card: string;
  power: number;
}

/** Those who fill championships between cities. */
export const botsAcross = (): BotRow[] =>
  CmnTable.GetLBList('tiantibots_cp_utf8').map(({ cp: power, ...row }) => ({ ...row, power }));

/** So far from a regular player's level are those of the table. */
const SPREAD = 0.15;

export function tableOf(bots: () => readonly BotRow[]) {
  let known: ReadonlyMap<Entrant, BotRow> | undefined;
  /** Tables are there only when the server has started. */
  const rows = () => {
    known ??= new Map(bots().map((one) => [one.id, one]));
    return known;
  };
  return {
    one: (id: Entrant): BotRow => rows().get(id)!,

    /** Some of them, from a little below a regular player's level to a little above it, each with a name of his own. */
    fill(regular: number, count: number): Entrant[] {
      const all = [...rows().values()];
      let free = all;
      return Array.from({ length: Math.max(0, count) }, (_, at) => {
        const level = regular * (1 - SPREAD + (2 * SPREAD * at) / count);
        const apart = ({ lev }: BotRow) => Math.abs(lev - level);
        const one = free.reduce((best, other) => (apart(other) < apart(best) ? other : best));
        const others = free.filter((other) => other.name !== one.name);
        free = others.length ? others : all;
        return one.id;
      });
    },
  };
}
