/** Pictures of a hero's stars and aptitude. */

import { QualityDefine } from '#enmu/item/QualityDefine';

/** Stars come in groups of five, each with its own colour. */
const BAND = 5;

/** Number of stars to draw: the sixth one is the first of the next colour. */
export function starsShown(stars: number): number {
  return stars > 0 ? ((stars - 1) % BAND) + 1 : 0;
}

export function starPicture(stars: number, isBig = false): string {
  const big = QualityDefine.GetXingxingIconResName(stars);
  return isBig ? big : big.replace('_2.', '.');
}

/** From this number on, stars have a background, as red ones would be invisible on red cards. */
const MANY_STARS = 10;
export const needsBackground = (stars: number) => stars >= MANY_STARS;

const grades: [from: number, letters: string][] = [
  [120, 'SSS'],
  [110, 'SS'],
  [100, 'S+'],
  [93, 'S'],
  [90, 'A'],
  [83, 'B'],
];

/** Heroes who are rare enough for an announcement. */
export const isSuperRare = ({ zizhi }: { zizhi: number }) => zizhi >= 110;

/** Rating of a hero's aptitude. */
export function aptitudeOf({ zizhi }: { zizhi: number }): string {
  return grades.find(([from]) => zizhi >= from)?.[1] ?? 'C';
}
