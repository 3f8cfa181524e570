/** Grades of the ranked season, shown as lanterns, and how matches change them. */

import { beginOf, gradeOf } from '#logic/entity/ranked';

export interface Standing {
  /** Total of the season. */
  points: number;
  grade: number;
  /** The highest grade of the season. */
  best: number;
  /** Points that protect the grade: a defeat takes them first. */
  buffer: number;
  /** Promotion matches that were played and won. */
  series: { played: number; won: number };
}

export const firstStanding: Standing = {
  points: 0,
  grade: 1,
  best: 1,
  buffer: 0,
  series: { played: 0, won: 0 },
};

/** Buffer points regained by a victory. */
const BUFFER_REGAINED = 10;
/** Points lost by failing the promotion matches. */
const FAILURE_COST = 30;

/**
 * Whether the next match is a promotion match: the player has all points of a grade that isn't the
 * last.
 */
const isInSeries = ({ points, grade }: Standing): boolean =>
  !!gradeOf(grade + 1) && points >= gradeOf(grade)!.totalPoints;

/** Returns the new standing. `stake` is the number of points at stake. */
export function afterMatch(before: Standing, hasWon: boolean, stake: number): Standing {
  if (isInSeries(before)) return afterPromotionMatch(before, hasWon, stake);
  return hasWon ? gain(before, stake) : lose(before, stake);
}

function gain(before: Standing, stake: number): Standing {
  const { totalPoints, downPoints } = gradeOf(before.grade)!;
  const limit = gradeOf(before.grade + 1) ? totalPoints : Number.POSITIVE_INFINITY;
  return {
    ...before,
    points: Math.min(limit, before.points + stake),
    buffer: Math.min(downPoints, before.buffer + BUFFER_REGAINED),
  };
}

function lose(before: Standing, stake: number): Standing {
  const held = Math.min(before.buffer, stake);
  const points = Math.max(0, before.points - (stake - held));
  if (points >= beginOf(before.grade)) return { ...before, points, buffer: before.buffer - held };
  const grade = before.grade - 1;
  return { ...before, points, grade, buffer: gradeOf(grade)!.downPoints / 2 };
}

function afterPromotionMatch(before: Standing, hasWon: boolean, stake: number): Standing {
  const [needed = 1, max = 1] = gradeOf(before.grade)!.upLevReq;
  const played = before.series.played + 1;
  const won = before.series.won + Number(hasWon);
  if (won >= needed) return rise(before, stake);
  if (played - won <= max - needed) return { ...before, series: { played, won } };
  return { ...before, points: before.points - FAILURE_COST, series: firstStanding.series };
}

function rise(before: Standing, stake: number): Standing {
  const grade = before.grade + 1;
  return {
    points: before.points + stake,
    grade,
    best: Math.max(before.best, grade),
    buffer: gradeOf(grade)!.downPoints,
    series: firstStanding.series,
  };
}

/** Grades lost at the start of a season. */
const GRADES_LOST = 2;

export function inNewSeason({ grade: last }: Standing): Standing {
  const grade = Math.max(1, last - GRADES_LOST);
  const points = beginOf(grade);
  return { ...firstStanding, grade, best: grade, points, buffer: gradeOf(grade)!.downPoints };
}
