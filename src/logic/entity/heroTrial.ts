/**
 * The trials beside a new hero, one of his own and one of guilds: whom a stage lends, how much the player's own copy of
 * him helps, and what stages bring. For client and server.
 */

import { type Pair, pairsOf, summed } from '#utils/pairs';
import { StrUtils } from '#utils/StrUtils';
import { CmnTable, GetLB, type Row } from '../tables/CmnTable';

/** So many fight, on any of the nine places. */
export const MOST_IN_TRIAL = 6;

type Stage = Pick<Row<'shilianins_cp'>, 'preCard' | 'helpCard' | 'pCard'>;

export interface Lent {
  template: number;
  /** 0 for the level of the player. */
  level: number;
}

/** "101305_5_0": his template says how many stars he has. */
function read(cell: string): Lent & { place: number } {
  const [template = 0, , level = 0, place = 0] = StrUtils.GetNumArr(cell);
  return { template, level, place };
}

/** Who has to stand there, and where. */
export const leadOf = ({ preCard }: Stage) => read(preCard);
/** Who may come along. */
export const guestsOf = ({ helpCard, pCard }: Stage): Lent[] =>
  [helpCard, ...pCard.split('|')].map(read).filter(({ template }) => template);

/** All stars of a hero begin with the same number. */
const familyOf = (template: number) => Math.floor(template / 100);

/** How many stages are won before a chapter is reached. */
export const stagesBefore = (chapter: number): number =>
  CmnTable.GetLBList('shilianins_cp').filter((stage) => stage.chapter < chapter).length;

/** How much it helps to have the hero oneself; nothing for who hasn't. */
export function helpOf(templates: readonly number[]): Row<'shilianbuff_cp'> | undefined {
  const rows = CmnTable.GetLBList('shilianbuff_cp');
  const family = familyOf(rows[0]!.cardid);
  const best = Math.max(...templates.filter((one) => familyOf(one) === family));
  return rows.findLast(({ cardid }) => cardid <= best);
}

// ---- that of guilds ----------------------------------------------------------------------------------

/** What "28.191" asks for: a fight, to begin anew, who has won, or how the player stands. */
export const TrialAsk = { fight: 0, reset: 1, log: 2, state: 3 } as const;

export const DIFFICULTY = { first: 300, last: 500, step: 50 } as const;

export const guildStages = (lev: number) => GetLB('shilianjuntuan_cp').where({ lev });

/** What a stage brings in a difficulty, with all below it that were never won; `taken` is the highest that was. */
export const guildPrize = (stage: number, level: number, taken = 0): Pair[] =>
  summed(
    GetLB('shilianjuntuan_cp')
      .where({ stage })
      .filter(({ lev }) => lev > taken && lev <= level)
      .flatMap(({ rwd }) => pairsOf(rwd)),
  );
