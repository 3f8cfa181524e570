/** The houses of a guild's court, each for one thing to do; all shine when they are pressed. */

import {
  ball,
  both,
  disc,
  down,
  flag,
  glow,
  hall,
  house,
  lantern,
  line,
  lit,
  many,
  moved,
  oval,
  paints,
  picture,
  platform,
  type Recipes,
  range,
  rect,
  rod,
  roof,
  shape,
  shine,
  solid,
  things,
  times,
} from '#art';
import { glyph } from '#art/glyph';

const INK = '#2a2130';
/**
 * Attributes for the outline of many shapes here. They are put into the markup as they are, so
 * they must stay a valid piece of an SVG tag.
 */
const edged = `stroke="${INK}" stroke-width="3" stroke-linejoin="round"`;

/** A slip of paper that keeps something where it is. */
const charm = (x: number, y: number, turn = 0, size = 1) =>
  moved(
    x,
    y,
    rect(-11, 0, 22, 44, 2, down('#fff3c4', '#e8c880'), edged) + line('M-4,9 H5 M0,6 V34 M-6,18 Q0,24 6,18 M-5,30 L5,36', '#b8262c', 3),
    size,
    turn,
  );

/**
 * Two strokes on one path. The dark one is 11 wide and shows 2.25 at each side of the golden one;
 * through the gaps of 5 between the golden dashes it also shows as the space between two links.
 */
const chain = (path: string) => line(path, INK, 11) + line(path, '#c9a35a', 6.5, 'stroke-dasharray="9 5"');

/** Something is in it, and would like to come out. */
const jar =
  oval(0, -14, 118, 32, '#5d6080', edged) +
  oval(0, -24, 118, 32, down('#dfe1ec', '#a2a5bf'), edged) +
  disc(0, -110, 150, glow('#b884ffa0', '#b884ff00')) +
  solid('M0,-186 L34,-186 Q40,-170 34,-160 C88,-142 96,-92 74,-52 Q62,-30 44,-26 L0,-26', paints.jade, { depth: 12 }) +
  solid('M0,-214 Q30,-212 44,-186 L0,-186', paints.gold, { depth: 6 }) +
  ball(0, -216, 10, paints.gold) +
  chain('M-82,-112 Q0,-70 82,-112') +
  chain('M-66,-58 Q0,-24 66,-58') +
  charm(0, -134) +
  charm(-46, -128, 10, 0.8) +
  charm(46, -128, -10, 0.8);

/** The boss sleeps badly. */
const eye = (x: number) =>
  disc(x, -74, 26, glow('#ffd84ac0', '#ff9a2000')) +
  shape(`M${x - 15},-80 Q${x},-92 ${x + 15},-74 Q${x},-62 ${x - 15},-80Z`, '#ffe25a', edged) +
  shape(`M${x},-86 L${x + 4},-75 L${x},-65 L${x - 4},-75Z`, INK);
/**
 * The rock comes first, then the dark opening, the eyes, the teeth, and last the chain and the
 * charms, which must lie over the mouth they close. The right eye is the left one mirrored by the
 * scale of -1 about x = 0, so the glow, the outline and the pupil stay alike on both sides. The
 * violet light is not part of this drawing; the recipe adds it.
 */
const cave =
  lit('M-112,0 L-104,-72 L-84,-96 L-78,-160 L-56,-128 L-24,-158 L18,-150 L48,-128 L74,-164 L80,-98 L104,-70 L112,0Z', paints.stone, {
    depth: 14,
  }) +
  shape('M-70,0 Q-78,-116 0,-118 Q78,-116 70,0Z', down('#3a1a5c', '#140a22'), edged) +
  eye(-28) +
  moved(0, 0, eye(-28), [-1, 1]) +
  shape('M-42,-34 L-34,-14 L-24,-34 L-12,-10 L0,-34 L12,-10 L24,-34 L34,-14 L42,-34 Q0,-46 -42,-34Z', '#fff3d6', edged) +
  chain('M-92,-88 Q0,-128 92,-88') +
  charm(-52, -104, 6, 0.7) +
  charm(54, -104, -6, 0.7);

/** Whoever beats it calls the guild to war. */
const drum =
  platform(190, 18) +
  both(rod('M78,-16 L66,-176', paints.red, 11) + moved(66, -176, flag(34, 'red'))) +
  rod('M-84,-158 H84', paints.red, 12) +
  disc(0, -88, 62, INK) +
  disc(0, -88, 59, down('#d5493c', '#7a1c28')) +
  disc(0, -88, 46, down('#fff3d6', '#e0c090'), edged) +
  moved(0, -88, glyph('crossed-swords', 56, '#7a1c28')) +
  times(12, (at) => moved(0, -88, disc(0, -53, 3.4, '#ffd86a'), 1, at * 30));

/** What is to be done today. */
const board =
  both(rod('M72,0 V-112', paints.wood, 10)) +
  rect(-70, -98, 140, 78, 4, down('#a8703e', '#6e4426'), edged) +
  roof(190, 38, -104, 'blue') +
  moved(-42, -90, rect(-18, 0, 36, 50, 2, '#fff3d6', edged) + line('M-10,13 H10 M-10,24 H10 M-10,35 H4', '#8a6a50', 3)) +
  moved(2, -84, rect(-18, 0, 36, 50, 2, '#ffe9b0', edged) + line('M-10,13 H10 M-10,24 H10 M-10,35 H4', '#8a6a50', 3)) +
  moved(46, -92, rect(-16, 0, 32, 46, 2, '#fff3d6', edged) + disc(0, 22, 9, '#c22b2b'));

/** A stall under a striped awning. */
const awning = times(8, (at) =>
  shape(
    `M${-96 + at * 24},-100 L${-74 + at * 18.5},-142 H${-55.5 + at * 18.5} L${-72 + at * 24},-100 q0,13 -12,13 q-12,0 -12,-13Z`,
    at % 2 ? '#fff3d6' : '#d5593c',
    edged,
  ),
);
/**
 * Painted from back to front. The wares stand before the dark back wall at -50, 0 and 50, and the
 * counter, which begins at height -50, is painted over them and hides what reaches below that. The
 * seven balls then lie on the counter's edge from -72 to 72, golden at the even places, so that
 * both ends are golden. The awning follows, and the lanterns hang in front of it.
 */
const stall =
  platform(196, 14) +
  rect(-82, -104, 164, 92, 3, down('#5a2c34', '#33182a'), edged) +
  times(3, (at) => moved(-50 + at * 50, -70, [things.purse(), things.teapot(), things.scroll()][at]!, 0.42)) +
  rect(-90, -50, 180, 38, 4, down('#b87a44', '#7a4a2a'), edged) +
  times(7, (at) => ball(-72 + at * 24, -54, 10, at % 2 ? paints.red : paints.gold)) +
  awning +
  both(moved(88, -98, lantern(16)));

/**
 * The place in this list is the number by which a banner is known, so new colours belong at the
 * end. The recipe takes its range from the length and needs no change.
 */
const flags = [paints.red, paints.blue, paints.jade, paints.orange, paints.purple];

/**
 * Each `house` is given its name, its width, its height and a drawing that grows upwards from 0
 * into negative numbers. The jar is lifted by 10, because the oval it stands on reaches 18 below
 * that line. A banner leaves out the first colour of its paint and runs from the second to the
 * third, which keeps the cloth darker than its pale border. The guild's cloth starts at height 0,
 * the very edge of its picture, so that it seems to hang from something above.
 */
export default {
  ...house(
    'hall',
    460,
    400,
    hall({ width: 320, floors: 2, tall: 62, roof: 'blue', sign: 'imperial-crown' }) + both(moved(104, -86, lantern(18))),
  ),
  ...house('stall', 230, 190, stall),
  ...house('pagoda', 210, 300, hall({ width: 150, floors: 3, tall: 38, taper: 0.82, roof: 'blue', sign: 'open-book' })),
  ...house('jar', 320, 280, moved(0, -10, jar)),
  ...house('cave', 260, 200, cave + shine(0, -70, 90, '#b050ff', '30')),
  ...house('drum', 230, 240, drum),
  ...house('board', 220, 180, board),
  /** A guild's banner in a list, with the first sign of its name. */
  ...many('flag', range(0, flags.length - 1), (at) =>
    picture(
      72,
      90,
      shape('M4,4 H68 V70 L36,86 L4,70Z', down(...flags[at]!.slice(1)), 'stroke="#ffe09c" stroke-width="4"') +
        shape('M11,6 H61 V66 L36,78 L11,66Z', 'none', 'stroke="#ffe9b0" stroke-width="1.6" opacity=".6"') +
        rod('M2,5 H70', paints.gold, 5),
    ),
  ),
  /** Hangs from above with the guild's name. */
  cloth: picture(
    220,
    226,
    shape('M8,0 H212 V188 L110,222 L8,188Z', down('#c8323c', '#8a1c2c'), `stroke="#ffe09c" stroke-width="5"`) +
      shape('M20,0 H200 V180 L110,209 L20,180Z', 'none', 'stroke="#e5b04f" stroke-width="2" opacity=".7"'),
  ),
} satisfies Recipes;
