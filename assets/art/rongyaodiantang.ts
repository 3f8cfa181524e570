/** The glory hall: a ground for each camp, a stand with or without a hero. */

import { disc, type Glyph, glow, many, oval, picture, type Recipes, range, sign, surface, type Tone, tones } from '#art';

const stand = (tone: Tone) =>
  picture(
    170,
    64,
    oval(85, 40, 82, 22, '#2a2130') +
      oval(85, 38, 80, 20, surface('grey')) +
      oval(85, 30, 70, 18, '#2a2130') +
      oval(85, 28, 68, 16, surface(tone)) +
      disc(85, 28, 60, glow(`${tones[tone][0]}90`, `${tones[tone][0]}00`)),
  );

const camps: [sign: Glyph, tone: Tone][] = [
  ['electric-whip', 'pink'],
  ['laurel-crown', 'orange'],
  ['brass-knuckles', 'green'],
  ['moon', 'purple'],
];

export default {
  ...many('img_zy*', ['', 1, 2, 3], (_, camp) => sign(camps[camp]![0], 320, camps[camp]![1])),
  img_di1: stand('grey'),
  img_di2: stand('gold'),
  ...many('seat', range(1, 6), () => stand('bronze')),
} satisfies Recipes;
