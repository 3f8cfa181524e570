/** Welfare: buns, chests and funds. */

import { burst, button, down, many, moved, picture, type Recipes, range, rays, rect, sign, type Tone, things } from '#art';

/** The face of a card in a double frame: the light comes from where the ingots lie. */
const card = (light: string, dark: string, line: string) =>
  picture(
    702,
    372,
    `<clipPath id="card">${rect(8, 8, 686, 356, 24, '#fff')}</clipPath>` +
      rect(4, 4, 694, 364, 28, down(light, dark), `stroke="${line}" stroke-width="6"`) +
      `<g clip-path="url(#card)">${moved(176, 150, rays(0, 0, 620, '#ffffff', 18, 0.35))}</g>` +
      rect(16, 16, 670, 340, 18, 'none', `stroke="${line}" stroke-width="2"`),
  );

const buns: Tone[] = ['silver', 'gold', 'pink'];

export default {
  ...many('img_baozi', range(1, 3), (bun) => sign('dumpling-bao', 150, buns[bun - 1])),
  ingots: picture(180, 150, moved(90, 73, things.ingots(), 1.5)),
  coins: picture(180, 150, moved(90, 73, things.coins(), 1.5)),
  card1: card('#f4f7fc', '#c4cee2', '#7c88a8'),
  card2: card('#fff8dc', '#f0c468', '#a8742c'),
  '14': button('jade'),
  '15': button('gold'),
  bg: burst('gold', 700, 300),
} satisfies Recipes;
