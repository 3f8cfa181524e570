/** Achievements by chapter, in the format of their window. */

import { handler, type Node } from '#engine';
import { achievementBook } from '#logic/entity/achievementBook';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import { LT, StrUtils } from '#utils/StrUtils';
import {
  type AchievementGoal,
  follow,
  type GoalGift,
  giftOf,
  nextOfEach,
  progressIn,
} from '../quest/goals';
import { firstToTake } from '../runtime/runtime/giftOrder';

export const CHAPTERS = [1, 2, 3, 4, 5];

/** Type of achievements whose goal is in units of 10,000. */
const IN_TEN_THOUSANDS = 14;
const TEN_THOUSAND = 10000;
const [REACH, POINTS, UNLOCKS] = [200309, 200308, 100648];

export interface Achievement extends AchievementGoal {
  /** Whether it requires more points than the player has. */
  isShut: boolean;
}

/** All achievements of this window; those of lords are listed elsewhere. */
export function allAchievements(): Achievement[] {
  const { points } = achievementBook;
  const rows = CmnTable.GetLBList('chengjiu_cp').filter(({ tasktype }) => tasktype);
  return progressIn(rows).map((goal) => ({
    ...goal,
    isShut: points < (goal.tpl.pointlock || 0),
  }));
}

/** Later chapters are hidden on platforms without payments. */
const FIRST_BOUGHT = 3;
export const isChapterShown = (chapter: number): boolean =>
  chapter < FIRST_BOUGHT || PlatformInterface.getMe().canPay();

export const canClaim = ({ canGet, hasGet, isShut }: Achievement): boolean =>
  canGet && !hasGet && !isShut;

/** Claims all completed achievements in these chapters. */
export function claimAll(chapters: readonly number[] = CHAPTERS) {
  const shown = chapters.filter(isChapterShown);
  const waiting = allAchievements().filter(({ tpl }) => shown.includes(tpl.achclass));
  for (const achievement of waiting.filter(canClaim)) follow(achievement);
}

const inWords = ({ type }: Row<'chengjiu_cp'>, count: number): string =>
  StrUtils.ShowCoinStr(type === IN_TEN_THOUSANDS ? count * TEN_THOUSAND : count);

/** The goal's text with its number. */
export const deedOf = (tpl: Row<'chengjiu_cp'>): string =>
  tpl.name.replace('&0&', inWords(tpl, tpl.cnt4Cpl));

export const countOf = ({ tpl, value }: AchievementGoal): string =>
  `${inWords(tpl, Math.min(value, tpl.cnt4Cpl))}/${inWords(tpl, tpl.cnt4Cpl)}`;

export interface AchievementRow extends GoalGift {
  deed: string;
  points: number;
  countText: string;
  /** Shown instead of a button: the points that unlock the achievement. */
  unlocksAt: string;
}

function rowOf(achievement: Achievement): AchievementRow {
  const { tpl, isShut } = achievement;
  const gift = giftOf(achievement);
  return {
    ...gift,
    ...(canClaim(achievement) && { act: handler(null, claimAll, [[tpl.achclass]]) }),
    ...(isShut && { state: 'locked' }),
    title: tpl.achname,
    deed: deedOf(tpl),
    points: tpl.achpoint,
    countText: countOf(achievement),
    unlocksAt: isShut ? `${LT(REACH)}${tpl.pointlock}${LT(POINTS)}\n${LT(UNLOCKS)}` : '',
  };
}

/** Rows for a list, claimable first. Of each series, only the next step is listed. */
export function rowsOf(list: Node, achievements: readonly Achievement[]): AchievementRow[] {
  const next = new Set(nextOfEach(achievements));
  const shown = achievements.filter((one) => one.hasGet || next.has(one)).map(rowOf);
  return firstToTake(list, shown, ({ title }) => title);
}
