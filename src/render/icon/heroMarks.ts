/** How pictures tell a hero's stars and aptitude. */

import { QualityDefine } from '#enmu/item/QualityDefine';

/** Stars come in bands of five, each with a colour of its own. */
const BAND = 5;

/** How many stars are drawn: the sixth is the first one of the next colour. */
export function starsShown(stars: number): number {
  return stars > 0 ? ((stars - 1) % BAND) + 1 : 0;
}

export function starPicture(stars: number, isBig = false): string {
  const big = QualityDefine.GetXingxingIconResName(stars);
  return isBig ? big : big.replace('_2.', '.');
}

/** From so many stars on they lie on a ground of their own, as the red ones would be lost on a red card. */
const MANY_STARS = 10;
export const needsGround = (stars: number) => stars >= MANY_STARS;

const grades: [from: number, letters: string][] = [
  [120, 'SSS'],
  [110, 'SS'],
  [100, 'S+'],
  [93, 'S'],
  [90, 'A'],
  [83, 'B'],
];

/** So few are better that each is announced as one. */
export const isSuperRare = ({ zizhi }: { zizhi: number }) => zizhi >= 110;

/** The letters of a hero's aptitude. */
export function aptitudeOf({ zizhi }: { zizhi: number }): string {
  return grades.find(([from]) => zizhi >= from)?.[1] ?? 'C';
}
