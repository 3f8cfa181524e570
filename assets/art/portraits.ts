/** Everybody at large size, 520 x 520: drawn for it, or until then his figure, enlarged. */

import { many, painting, type Recipes } from '#art';
import { heroPicture } from '#art/heroes/index';
import { figures } from '../avatars/figures';
import { heroes } from '../avatars/heroes/index';

export default {
  ...many('', Object.keys(figures), (id) => {
    const hero = heroes[Number(id)];
    return hero ? heroPicture(hero()) : painting(id, 520, 520);
  }),
} satisfies Recipes;
