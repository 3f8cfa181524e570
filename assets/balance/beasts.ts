/** Cost of raising beasts beyond grade 6 and level 60. */

const FRUIT = 480001;
const PILLS = 480004;

/** Each grade unlocks ten levels. The last ones take more than a year. */
export const laterGrades = Array.from({ length: 14 }, (_, i) => 7 + i);
export const laterLevels = Array.from({ length: 10 * laterGrades.length }, (_, i) => 61 + i);

/** Cost of the first of these levels, and the increase per level. */
const [FIRST_FRUIT, MORE_FRUIT] = [200, 5];
/** Pills per grade, which take three weeks to earn, and the total cost of the first six grades. */
const EACH_GRADE = 5;
const FIRST_GRADES = 15;
/** Total cost of the first sixty levels. */
const FRUIT_SPENT = 4496;

/** Cost of the next level, and of the next grade. */
export const stepFrom = (level: number) => `${FRUIT}_${FIRST_FRUIT + MORE_FRUIT * (level - 60)}`;
export const GRADE_PRICE = `${PILLS}_${EACH_GRADE}`;

/** Total cost up to a level or grade, which is refunded after a reset. */
export function spentBy(level: number): string {
  const n = level - 60;
  return `${FRUIT}_${FRUIT_SPENT + n * FIRST_FRUIT + (MORE_FRUIT * n * (n - 1)) / 2}`;
}
export const pillsFor = (grade: number) => FIRST_GRADES + EACH_GRADE * (grade - 6);
