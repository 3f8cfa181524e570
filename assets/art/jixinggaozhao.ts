/** Lucky stars: the faces of the dice, and the same again for those that were turned. */

import { many, type Recipes, range, sign } from '#art';

const faces = ['one', 'two', 'three', 'four', 'five', 'six'] as const;
const die = (face: number, tone?: 'gold') => sign(`dice-six-faces-${faces[face - 1]!}`, 100, tone);

export default {
  ...many('', range(1, 6), (face) => die(face)),
  ...many(
    '',
    range(1, 6).map((face) => face * 11),
    (twice) => die(twice / 11, 'gold'),
  ),
} satisfies Recipes;
