/**
 * The fans of ten behind the beasts: ears of grain, feathers with burning eyes, wing feathers. As
 * many shine as levels are reached.
 */

import { both, disc, flame, LINE, line, lit, moved, type Paint, paints, picture, type Recipes, rect, rod, shape, shine, times } from '#art';

const { gold, white, green } = paints;
const asleep: Paint = ['#4a5a94', '#2c3668', '#181c40'];

const PLUME = { width: 92, height: 236 };

// ---- 当康's ears of grain -----------------------------------------------------------------------

const grain = (stalk: Paint, corn: Paint) =>
  rod('M0,0 V-120', stalk, 6) +
  times(5, (row) =>
    both(
      lit(
        `M4,${-84 - row * 24} C26,${-92 - row * 24} 34,${-116 - row * 24} 26,${-126 - row * 24} C8,${-122 - row * 24} 2,${-104 - row * 24} 4,${-84 - row * 24}Z`,
        corn,
        { depth: 4 },
      ),
    ),
  ) +
  lit('M0,-186 C14,-200 12,-222 0,-232 C-12,-222 -14,-200 0,-186Z', corn, { depth: 4 });

// ---- 毕方's feathers with burning eyes ----------------------------------------------------------

const feather = (vane: Paint, heart: string) =>
  lit('M0,0 C32,-50 44,-130 30,-186 C22,-226 -22,-226 -30,-186 C-44,-130 -32,-50 0,0Z', vane, { depth: 8 }) +
  line('M0,-8 V-140 M0,-60 L20,-92 M0,-60 L-20,-92 M0,-96 L24,-126 M0,-96 L-24,-126', vane[2], 3, 'opacity=".5"') +
  disc(0, -176, 24, heart, `stroke="${LINE}" stroke-width="3"`);

// ---- 英招's wing feathers -----------------------------------------------------------------------

const quill = (vane: Paint, tip: string) =>
  lit('M0,0 C26,-40 46,-120 34,-190 C24,-232 0,-236 -8,-232 C-34,-180 -34,-60 0,0Z', vane, {
    depth: 8,
    inside: shape('M-40,-176 H50 V-240 H-40Z', tip),
  }) + line('M0,-8 Q12,-110 2,-206', vane[2], 3.4, 'opacity=".6"');

// ---- pictures -----------------------------------------------------------------------------------

/** It stands on the middle of its lower edge. */
const plume = (drawing: string, light = '') => picture(PLUME.width, PLUME.height, moved(PLUME.width / 2, PLUME.height, light + drawing));
const burning = moved(0, -164, flame(), 0.42);

export default {
  plume1: plume(grain(green, gold), shine(0, -180, 46, '#ffe08a', '90')),
  plume2: plume(feather(['#9fe6ee', '#3a9cc8', '#17406f'], '#d8402c') + burning),
  plume3: plume(quill(white, '#f4983a'), shine(0, -180, 46, '#ffffff', '70')),
  plume1_off: plume(grain(asleep, asleep)),
  plume2_off: plume(feather(asleep, '#10143a')),
  plume3_off: plume(quill(asleep, '#222a5c')),
  /** A place for a hero. */
  free: picture(
    112,
    112,
    rect(2, 2, 108, 108, 16, '#dcc49c', 'stroke="#c8a877" stroke-width="3"') + line('M56,38 V74 M38,56 H74', '#b8884c', 8),
  ),
} satisfies Recipes;
