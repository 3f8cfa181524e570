/** What raising the beasts takes beyond their sixth grade and sixtieth level. */

const FRUIT = 480001;
const HERO_PILLS = 480021;
const PILLS = 480004;

export const laterGrades = [7, 8, 9, 10];
export const laterLevels = Array.from({ length: 40 }, (_, i) => 61 + i);

/** What a level takes of each, beside what the one before it took. */
const [FIRST_FRUIT, MORE_FRUIT] = [100, 4];
const [FIRST_PILLS, MORE_PILLS] = [150, 6];
/** What the first sixty levels have taken. */
const [FRUIT_SPENT, PILLS_SPENT] = [3388, 1845];

/** The price of the step from a level to the next, and of that from a grade. */
export const stepFrom = (level: number) =>
  `${FRUIT}_${FIRST_FRUIT + MORE_FRUIT * (level - 60)}|${HERO_PILLS}_${FIRST_PILLS + MORE_PILLS * (level - 60)}`;
export const gradeFrom = (grade: number) => `${PILLS}_${grade}`;

/** All that was spent up to a level or grade: it comes back when they begin anew. */
export function spentBy(level: number): string {
  const n = level - 60;
  const sum = (first: number, more: number) => n * first + (more * n * (n - 1)) / 2;
  return `${FRUIT}_${FRUIT_SPENT + sum(FIRST_FRUIT, MORE_FRUIT)}|${HERO_PILLS}_${PILLS_SPENT + sum(FIRST_PILLS, MORE_PILLS)}`;
}
export const pillsFor = (grade: number) => (grade * (grade - 1)) / 2;
