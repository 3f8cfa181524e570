/**
 * The forge: places for equipment, the steel with the stars of strengthening, and the dragon that
 * guards treasures.
 */

import {
  across,
  along,
  ball,
  chosen,
  disc,
  down,
  type Glyph,
  line,
  lit,
  many,
  moved,
  type Paint,
  paints,
  picture,
  type Recipes,
  range,
  roundel,
  shape,
  slot,
  starShape,
  type Tone,
  times,
  within,
} from '#art';

const places: Glyph[] = [
  'gladius',
  'breastplate',
  'boots',
  'visored-helm',
  'gem-pendant',
  'winged-sword',
  'tiara',
  'cape',
  'belt-buckles',
  'boots',
];
/** One tier for every ten levels. */
const tiers: Tone[] = ['gold', 'green', 'blue', 'purple', 'orange', 'red', 'pink', 'jade', 'silver', 'rainbow'];

/** A bar of steel that ends in a point; what glows is pulled over what is cold. */
const STEEL = 'M10,4 L452,4 L494,27 L452,50 L10,50 L2,42 V12Z';
const steel = (fill: string, ink: string) =>
  picture(
    500,
    54,
    shape(STEEL, fill, `stroke="${ink}" stroke-width="3" stroke-linejoin="round"`) + line('M12,9 H448', '#ffffff', 2.4, 'opacity=".35"'),
  );

/** One part of the steel, for each piece that a recipe asks for. */
const ingot = (fill: string, star: string) =>
  picture(108, 36, shape('M8,2 H100 L106,8 V28 L100,34 H8 L2,28 V8Z', fill, 'stroke="#20101c" stroke-width="3"') + moved(54, 18, star));

/**
 * The dragon lies in a ring, its tail below its head: so many scales, and how far they reach
 * around, in degrees.
 */
const SCALES = 30;
const WAY = 318;
const [MIDDLE, RADIUS] = [200, 140];
const TAIL_AT = 246;

/** A place on the ring, from the tail at 0 to the neck at 1, and its direction. */
function onRing(share: number, radius = RADIUS) {
  const turn = TAIL_AT - share * WAY;
  const angle = (turn * Math.PI) / 180;
  return { x: MIDDLE + radius * Math.cos(angle), y: MIDDLE + radius * Math.sin(angle), turn };
}
const girth = (share: number) => 8 + 34 * Math.sqrt(share);

/** Once all of jade, once of gold: the gold one is uncovered as the treasure grows. */
function dragon(paint: Paint) {
  const steps = Array.from({ length: 41 }, (_, step) => step / 40);
  const places = steps.map((share) => onRing(share)).map(({ x, y }) => `${x.toFixed(1)},${y.toFixed(1)}`);
  const spikes = times(SCALES, (step) => {
    const share = (step + 0.5) / SCALES;
    const { x, y, turn } = onRing(share, RADIUS + girth(share) / 2 + 5);
    return moved(x, y, shape('M-8,6 L0,-13 L8,6Z', paints.orange[1], 'stroke="#2b1c2c" stroke-width="2"'), 0.5 + share * 0.6, turn + 90);
  });
  const scales = times(SCALES, (step) => {
    const share = (step + 0.5) / SCALES;
    const { x, y, turn } = onRing(share, RADIUS + 4);
    return moved(x, y, line('M-9,-9 Q8,0 -9,9', paint[2], 2.4, 'opacity=".7"'), 0.5 + share * 0.7, turn - 90);
  });
  const body = along(places.join(' '), steps.map(girth).join(' '));
  return picture(400, 400, spikes + lit(body, paint, { depth: 8, line: 3.2 }) + scales);
}

/** So many parts of it turn to gold one after the other, from the tail on. */
const PARTS = 8;
function goldPart(part: number) {
  const ends = [part / PARTS, (part + 1) / PARTS].map((share) => {
    const { x, y } = onRing(share, part === 0 || part === PARTS - 1 ? 260 : 240);
    return `${x.toFixed(1)},${y.toFixed(1)}`;
  });
  return picture(400, 400, within(`M${MIDDLE},${MIDDLE} L${ends.join(' L')}Z`, dragon(paints.gold).drawing));
}

/** It looks to the right, over its own tail. */
function head(paint: Paint) {
  const horn = lit(along('0,0 -14,-28 -34,-48 -44,-78', '18 15 10 2'), paints.gold, { line: 2.8, depth: 4 });
  const mane = lit(along('0,0 -22,4 -44,-4 -66,8', '26 22 14 2'), paints.orange, { line: 2.6, depth: 4 });
  return picture(
    220,
    220,
    moved(
      0,
      30,
      moved(78, 62, horn) +
        moved(104, 54, horn, 0.9, 12) +
        moved(64, 88, mane, 1, 8) +
        moved(62, 112, mane, 0.9, -18) +
        lit(
          'M58,66 C74,38 122,36 140,60 C160,58 188,66 196,82 C200,96 190,104 174,104 C150,106 138,112 126,126 C100,142 64,128 56,104Z',
          paint,
          { depth: 8, line: 3.2 },
        ) +
        lit('M122,124 C142,114 158,112 180,110 C176,126 152,138 126,134Z', paints.red, { depth: 3, line: 2.6 }) +
        shape('M150,108 l5,10 l5,-11 M168,106 l4,9 l5,-10', '#fffdf0', 'stroke="#2b1c2c" stroke-width="1.6"') +
        ball(122, 74, 12, ['#ffffff', '#fff8e0', '#e8d8b0'], { line: 2.6, depth: 2 }) +
        disc(126, 75, 5.6, '#2b1c2c') +
        disc(128, 73, 2, '#ffffff') +
        line('M106,58 L138,64', '#2b1c2c', 5) +
        disc(184, 80, 3, '#2b1c2c') +
        line('M186,98 C206,104 206,128 196,144 M176,104 C186,126 178,142 164,152', paints.gold[1], 4.4),
    ),
  );
}

export default {
  ring: picture(212, 212, roundel(106, 102, 98)),
  ring_cold: picture(212, 212, roundel(106, 102, 98) + disc(106, 102, 82, down('#7cd4ff', '#2c64c0'))),
  steel: steel(down('#5c2a48', '#3c2448'), '#20101c'),
  steel_hot: steel(across('#ffb648', '#f4662a'), '#8a2418'),
  steel_soul: steel(across('#e8ffff', '#2c9ae8'), '#1c4a8a'),
  stud: picture(16, 16, ball(8, 8, 6.5, paints.ink, { line: 2 })),
  stud_hot: picture(16, 16, ball(8, 8, 6.5, paints.gold, { line: 2 })),
  ingot: ingot(across('#ffb648', '#f4662a'), starShape(13, 'gold')),
  ingot_cold: ingot(down('#5c2a48', '#3c2448'), `<g opacity=".35">${starShape(13, 'grey')}</g>`),
  dragon: dragon(paints.jade),
  ...many('dragon_gold', range(0, PARTS - 1), (part) => goldPart(part)),
  dragon_head: head(paints.jade),
  img_zxxuanzhong: chosen(),
  ...many('img_zhuangbei', range(0, 9), (place) => slot(places[place])),
  ...many('img_qh', range(1, 10), (tier) => picture(36, 36, moved(18, 19, starShape(18, tiers[tier - 1])))),
  ...many('img_qhdi', range(1, 10), (tier) =>
    picture(36, 36, moved(18, 19, `<g opacity=".35">${starShape(18, tier > 1 ? tiers[tier - 2] : 'grey')}</g>`)),
  ),
} satisfies Recipes;
