/**
 * Everybody at large size, 520 x 520: drawn for it, or until then his figure, enlarged. Where he
 * fills a page he is shown by `1901_large.webp`, which has twice as many pixels.
 */

import { type Picture, painting, type Recipes } from '#art';
import { heroPicture } from '#art/heroes/index';
import { figures } from '../avatars/figures';
import { heroes } from '../avatars/heroes/index';

const portraits = Object.keys(figures).flatMap((id): [string, Picture][] => {
  const hero = heroes[Number(id)];
  const drawn = hero ? heroPicture(hero()) : painting(id, 520, 520);
  return [
    [id, drawn],
    [`${id}_large.webp`, drawn],
  ];
});

export default Object.fromEntries(portraits) satisfies Recipes;
