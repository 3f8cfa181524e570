/**
 * Rules of the gem dungeon, shared by client and server: who may fight in a stage, and how its
 * stars are stored.
 */

import type { Row } from '../tables/CmnTable';

export type Stage = Row<'baoshifuben_cp'>;

export const STAGES_A_CHAPTER = 6;
export const MAX_STARS = 3;

/** Request types of "13.15". */
export const GemOpDef = { GOP_Fight: 0, GOP_DayRwd: 1, GOP_RushRwd: 2, GOP_ChapRwd: 3 } as const;

/**
 * Bit that is set once the reward for the first victory was granted; the lowest bits are the stars.
 */
const REWARDED = 31;

export const doneInfo = (stars: number) => (2 ** stars - 1 + 2 ** REWARDED) >>> 0;
export const wasRewarded = (info: number) => info >>> REWARDED === 1;
export const starsIn = (info: number) => [0, 1, 2].filter((bit) => (info >>> bit) & 1).length;

// ---- conditions ---------------------------------------------------------------------------------

interface Fighter {
  camp: number;
  job: number;
  star: number;
}

const FIRST_JOB = 6;
const LAST_JOB = 9;
const VERY_HIGH_STAR = 13;
export const ANYBODY = 14;

const EXACTLY = 0;
const AT_MOST = 1;
const AT_LEAST = 2;

interface Condition {
  kind: number;
  compare: number;
  count: number;
}

export const conditionsOf = (stage: Stage): Condition[] => [
  { kind: stage.con1, compare: stage.con1Type, count: stage.con1Parm },
  { kind: stage.con2, compare: stage.con2Type, count: stage.con2Parm },
];

function isCounted({ kind }: Pick<Condition, 'kind'>, { camp, job, star }: Fighter) {
  if (kind < FIRST_JOB) return camp === kind;
  if (kind <= LAST_JOB) return job === kind - FIRST_JOB;
  return kind === VERY_HIGH_STAR && star >= VERY_HIGH_STAR;
}

export function isMet(condition: Condition, heroes: readonly Fighter[]): boolean {
  const { kind, compare, count } = condition;
  if (kind === ANYBODY) return true;
  const counted = heroes.filter((hero) => isCounted(condition, hero)).length;
  if (compare === EXACTLY) return counted === count;
  if (compare === AT_MOST) return counted <= count;
  return compare === AT_LEAST && counted >= count;
}

/** Puts required heroes first, and leaves out those that would exceed a limit. */
export function preferred<Hero extends Fighter>(heroes: readonly Hero[], stage: Stage): Hero[] {
  return conditionsOf(stage).reduce<Hero[]>(
    (order, condition) => {
      const { compare, count } = condition;
      const counted = order.filter((hero) => isCounted(condition, hero));
      const chosen = counted.slice(0, count);
      if (compare === AT_MOST)
        return order.filter((hero) => !counted.includes(hero) || chosen.includes(hero));
      return [...chosen, ...order.filter((hero) => !chosen.includes(hero))];
    },
    [...heroes],
  );
}
