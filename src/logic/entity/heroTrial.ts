/**
 * Trials that accompany a new hero, one for players and one for guilds, shared by client and
 * server: lent heroes, the bonus for owning the new hero, and rewards.
 */

import { type Pair, pairsOf, summed } from '#utils/pairs';
import { StrUtils } from '#utils/StrUtils';
import { CmnTable, GetLB, type Row } from '../tables/CmnTable';

/** Number of heroes that fight, on any of the nine positions. */
export const MAX_IN_TRIAL = 6;

type Stage = Pick<Row<'shilianins_cp'>, 'preCard' | 'helpCard' | 'pCard'>;

export interface Lent {
  template: number;
  /** 0 means the player's level. */
  level: number;
}

/** Parses "101305_5_0". The stars are skipped, as they follow from the template. */
function read(cell: string): Lent & { place: number } {
  const [template = 0, , level = 0, place = 0] = StrUtils.GetNumArr(cell);
  return { template, level, place };
}

/** The mandatory hero and its position. */
export const leadOf = ({ preCard }: Stage) => read(preCard);
/** Optional heroes. */
export const guestsOf = ({ helpCard, pCard }: Stage): Lent[] =>
  [helpCard, ...pCard.split('|')].map(read).filter(({ template }) => template);

/** Template ids of a hero's stars share their leading digits. */
const familyOf = (template: number) => Math.floor(template / 100);

/** Number of stages before a chapter. */
export const stagesBefore = (chapter: number): number =>
  CmnTable.GetLBList('shilianins_cp').filter((stage) => stage.chapter < chapter).length;

/** The chapter of the next stage after the last one won, or the last chapter. */
export function chapterAfter(won: number): number {
  const stages = GetLB('shilianins_cp');
  return (stages.find(won + 1) ?? stages.find(won))?.chapter ?? 1;
}

/** Bonus for owning the hero; undefined for players without it. */
export function helpOf(templates: readonly number[]): Row<'shilianbuff_cp'> | undefined {
  const rows = CmnTable.GetLBList('shilianbuff_cp');
  const family = familyOf(rows[0]!.cardid);
  const best = Math.max(...templates.filter((one) => familyOf(one) === family));
  return rows.findLast(({ cardid }) => cardid <= best);
}

// ---- guild trial --------------------------------------------------------------------------------

/** Request types of "28.191". */
export const TrialAsk = { fight: 0, reset: 1, log: 2, state: 3 } as const;

export const DIFFICULTY = { first: 300, last: 500, step: 50 } as const;

export const guildStages = (lev: number) => GetLB('shilianjuntuan_cp').where({ lev });

/**
 * Reward of a stage at a difficulty, including unclaimed ones of lower difficulties; `taken` is the
 * highest claimed one.
 */
export const guildPrize = (stage: number, level: number, taken = 0): Pair[] =>
  summed(
    GetLB('shilianjuntuan_cp')
      .where({ stage })
      .filter(({ lev }) => lev > taken && lev <= level)
      .flatMap(({ rwd }) => pairsOf(rwd)),
  );
