/** What raising the beasts takes beyond their sixth grade and sixtieth level. */

const FRUIT = 480001;
const PILLS = 480004;

/** Each grade opens ten levels. Who plays for a year is still on his way to the last. */
export const laterGrades = Array.from({ length: 14 }, (_, i) => 7 + i);
export const laterLevels = Array.from({ length: 10 * laterGrades.length }, (_, i) => 61 + i);

/** What the first of these levels takes, and each further one beside that. */
const [FIRST_FRUIT, MORE_FRUIT] = [200, 5];
/** A grade takes as many pills as three weeks bring; the first six have taken fifteen. */
const EACH_GRADE = 5;
const FIRST_GRADES = 15;
/** What the first sixty levels have taken. */
const FRUIT_SPENT = 4496;

/** The price of the step from a level to the next, and of that from a grade. */
export const stepFrom = (level: number) => `${FRUIT}_${FIRST_FRUIT + MORE_FRUIT * (level - 60)}`;
export const GRADE_PRICE = `${PILLS}_${EACH_GRADE}`;

/** All that was spent up to a level or grade: it comes back when they begin anew. */
export function spentBy(level: number): string {
  const n = level - 60;
  return `${FRUIT}_${FRUIT_SPENT + n * FIRST_FRUIT + (MORE_FRUIT * n * (n - 1)) / 2}`;
}
export const pillsFor = (grade: number) => FIRST_GRADES + EACH_GRADE * (grade - 6);
