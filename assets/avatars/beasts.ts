/**
 * The beasts of the beasts' page: a piglet, a bird on one leg, a striped horse. Each has a habit of
 * its own.
 */

import { along, both, gleam, LINE, lit, type Paint, paints, rod, roundPath, solid } from '#art/brushes/index';
import { disc, line, moved, oval, shape } from '#art/picture';
import { blink, type Cutout, cut, grow, motion, move, turn } from '../../tools/motion/cutout';

const { gold, red, orange, blue, yellow, green, cyan, bone } = paints;

/**
 * The common ground of the three beasts. Their drawings end a little above it: the piglet and the
 * bird at 420, the horse at 414.
 */
const FOOT = 430;

/**
 * All its parts scale with r: at 19 the iris has a radius of about 12.9 and the pupil 7.6. The lid
 * for an eye must get the same place and the same r. Its skin reaches r + 2.4, just past the
 * outline's r + 1.7, so nothing of the open eye shows around it.
 */
const eye = (x: number, y: number, iris: string, r = 17) =>
  disc(x, y, r, '#fffdf6', `stroke="${LINE}" stroke-width="3.4"`) +
  disc(x + 1, y + 2, r * 0.68, iris) +
  disc(x + 1, y + 2, r * 0.4, LINE) +
  disc(x - r * 0.26, y - r * 0.32, r * 0.24, '#fff');

/** A closed eye, which covers the open one. */
const lid = (x: number, y: number, skin: string, r = 17) => ({
  ...cut(x, y, disc(x, y, r + 2.4, skin) + line(`M${x - r},${y} Q${x},${y + r} ${x + r},${y}`, LINE, 4)),
  name: 'lids',
  on: 'head',
  isPair: true,
  isHidden: true,
});

/**
 * The band's path gives only the right half: out from the middle, up by 16 to the side, and back
 * to the middle. Its outer end is at half + 6, so 78 gives 84. The bell hangs over its lower edge
 * and reaches down to y + 45. Each beast passes the same y to `cut` as the collar's joint, and the
 * two have to change together.
 */
const collar = (y: number, half: number) =>
  solid(`M0,${y} Q${half * 0.7},${y} ${half},${y - 16} L${half + 6},${y + 6} Q${half * 0.7},${y + 24} 0,${y + 24}`, gold, { depth: 4 }) +
  lit(roundPath(0, y + 26, 19), red, { depth: 5 }) +
  disc(0, y + 25, 8, '#fff0a0') +
  rod(`M-9,${y + 8} H9`, gold, 4);

// ---- 当康: a piglet whom a good harvest follows -------------------------------------------------

const hide: Paint = ['#ffd9c0', '#f0a48a', '#b05e58'];

/**
 * Everything is drawn in the coordinates of the whole beast, with the middle at x = 0. Leg, arm
 * and ear exist only for positive x, because the list of parts marks them as pairs. Trunk, head
 * and snout are given by half of their outline, and `both` doubles what lies on the face. Within a
 * part, later pieces cover earlier ones, as the hoof does the end of the leg.
 */
const pigletParts = {
  leg:
    lit('M26,372 H84 L80,416 H30Z', hide, { depth: 5 }) + lit('M30,404 H81 L80,420 H31Z', ['#a86e6a', '#6e3c40', '#3a1c24'], { depth: 3 }),
  trunk: solid('M0,196 C84,196 124,256 118,320 C112,376 64,402 0,402', hide, {
    depth: 14,
    inside: oval(0, 336, 66, 62, '#ffeede', 'opacity=".8"'),
  }),
  arm: lit('M86,268 C116,276 126,318 108,342 C90,350 74,330 74,306Z', hide, { depth: 6 }),
  ear:
    lit('M44,84 C70,44 118,40 128,52 C134,88 116,128 88,138Z', hide, { depth: 6 }) +
    shape('M64,92 C82,66 108,58 118,62 C118,88 104,114 90,122Z', '#d8746e'),
  head:
    solid('M0,64 C80,62 116,108 112,162 C108,214 62,236 0,236', hide, { depth: 12 }) +
    both(eye(48, 136, '#7a4a20') + line('M30,106 Q48,94 68,104', LINE, 6) + oval(78, 176, 16, 9, '#f0787a', 'opacity=".55"')),
  snout:
    solid('M0,158 C34,158 44,174 42,190 C40,210 20,216 0,216', ['#ffc0aa', '#e2887c', '#a84e52'], { depth: 6 }) +
    both(oval(14, 186, 6, 9, '#6e2e3a') + lit('M34,208 C50,206 58,190 54,172 C68,190 62,220 40,226Z', bone, { depth: 3 })) +
    line('M-18,222 Q0,232 18,222', LINE, 4),
  leaves: moved(
    0,
    70,
    lit('M0,0 C-10,-26 -30,-32 -44,-26 C-36,-6 -18,2 0,0Z', green, { depth: 4 }) +
      lit('M0,0 C6,-30 26,-40 42,-36 C38,-12 20,2 0,0Z', green, { depth: 4 }),
  ),
};

/**
 * Six chews of 600 fill the 3600 of the idle motion exactly. If either changes, the number of
 * chews has to change with it.
 */
const CHEW_MS = 600;
/**
 * The starts are 0, 600 and so on up to 3000. The last key of a chew comes 450 after its start, so
 * the final one falls at 3450, still before the closing key at 3600.
 */
const chews = Array.from({ length: 6 }, (_, at) => at * CHEW_MS);

/**
 * `hop` has no drawing; legs and trunk hang on it, and the rest on the trunk or the head, so one
 * move lifts the whole piglet. A part may be listed before the one it hangs on, as the ear is
 * before the head. Tracks end at the values they start with, so that the loop closes without a
 * jerk. The jump is tied together by its times: the trunk crouches at 2600, the top is reached at
 * 2780 with the arms out, he lands at 2950, and the trunk gives way at 3030.
 */
const piglet: Cutout = {
  foot: FOOT,
  parts: [
    { name: 'hop', at: [0, 416] },
    { name: 'leg', on: 'hop', ...cut(54, 376, pigletParts.leg), isPair: true },
    { name: 'trunk', on: 'hop', ...cut(0, 396, pigletParts.trunk) },
    { name: 'arm', on: 'trunk', ...cut(88, 278, pigletParts.arm), isPair: true },
    { name: 'ear', on: 'head', ...cut(70, 108, pigletParts.ear), isPair: true },
    { name: 'head', on: 'trunk', ...cut(0, 230, pigletParts.head) },
    lid(48, 136, hide[1]),
    { name: 'snout', on: 'head', ...cut(0, 190, pigletParts.snout) },
    { name: 'leaves', on: 'head', ...cut(0, 70, pigletParts.leaves) },
    { name: 'collar', on: 'trunk', ...cut(0, 236, collar(236, 78)) },
  ],
  motions: [
    motion(
      'idle',
      3600,
      ...[
        move(
          'snout',
          ...chews.flatMap(
            (ms) =>
              [
                [ms, 0, 0],
                [ms + 150, 3, -3],
                [ms + 300, 0, 2],
                [ms + 450, -3, -3],
              ] as const,
          ),
          [3600, 0, 0],
        ),
        grow(
          'snout',
          ...chews.flatMap(
            (ms) =>
              [
                [ms, 1, 1],
                [ms + 300, 1.05, 0.95],
              ] as const,
          ),
          [3600, 1, 1],
        ),
      ],
      turn(
        'ear>',
        [0, 0],
        [1000, 0],
        [1080, -24],
        [1170, 8],
        [1260, -14],
        [1400, 0],
        [2700, 0],
        [2800, 20],
        [2980, -26],
        [3090, 10],
        [3240, 0],
        [3600, 0],
      ),
      turn('ear<', [0, 0], [2700, 0], [2800, 20], [2980, -26], [3090, 10], [3240, 0], [3600, 0]),
      // A hop for joy, with both arms out.
      move('hop', [0, 0, 0], [2600, 0, 0], [2780, 0, -46, 'slowDown'], [2950, 0, 0, 'speedUp'], [3600, 0, 0]),
      grow(
        'trunk',
        [0, 1, 1],
        [900, 0.995, 1.014],
        [1800, 1, 1],
        [2480, 1, 1],
        [2600, 1.04, 0.93],
        [2700, 0.97, 1.05],
        [2950, 1, 1],
        [3030, 1.05, 0.93],
        [3180, 0.99, 1.02],
        [3300, 1, 1],
        [3600, 1, 1],
      ),
      turn('arm', [0, 0], [2600, 0], [2760, -62], [2940, -50], [3100, 0], [3600, 0]),
      turn('head', [0, 0], [900, -2], [2000, 3], [2600, 0], [3600, 0]),
      turn('leaves', [0, 0], [1000, 5], [2100, -5], [2600, 0], [2780, -8], [3000, 14], [3200, -6], [3400, 0], [3600, 0]),
      blink(700, 2200, 2960),
    ),
  ],
};

// ---- 毕方: one leg, and a lantern round his neck ------------------------------------------------

const drop = ([x, y]: readonly [number, number]) =>
  shape(`M${x - 9},${y} Q${x},${y + 16} ${x + 9},${y} Q${x},${y + 5} ${x - 9},${y}Z`, '#c83c3c');
/**
 * Upper left corner excepted, each place is the middle of a drop's upper edge; the tip hangs 8
 * lower, so the lowest ends at 346, inside the white breast, which reaches 362. The constant
 * tuples are needed because `drop` takes exactly two numbers.
 */
const drops = [
  [-24, 262],
  [24, 262],
  [0, 286],
  [-26, 312],
  [26, 312],
  [0, 338],
] as const;

/**
 * The leg stands in the middle at x = 0 with toes to the left, to the right and forwards, and is
 * not made a pair. The wing is drawn for one side only and doubled by the list of parts.
 */
const birdParts = {
  leg: rod('M0,350 V404', gold, 12) + lit(['M0,398 L-38,414 L-2,410Z', 'M0,398 L38,414 L2,410Z', 'M-7,400 H7 L0,420Z'], gold, { depth: 3 }),
  trunk: solid('M0,190 C74,190 104,246 96,300 C88,346 50,366 0,366', blue, {
    depth: 12,
    inside: oval(0, 296, 54, 66, '#ffffff') + drops.map(drop).join(''),
  }),
  wing: lit('M74,222 C116,232 138,288 130,352 L112,340 L104,364 L90,340 L78,356 C62,320 60,262 74,222Z', blue, {
    depth: 8,
    inside: shape('M60,330 L140,320 V380 H60Z', '#f0884a') + line('M92,262 Q104,300 98,336 M112,270 Q122,300 116,336', '#2a5ea8', 4),
  }),
  // A function, since the three flames differ in paint. Its foot is at 0, 0 and its tip at -70, so
  // it turns and grows from its foot. That is why it goes into the list with a bare `at` instead
  // of through `cut`. The foot is put at 74, which is 16 below the crown of the head at 58.
  flame: (paint: Paint) => lit('M0,0 C16,-26 14,-50 0,-70 C-14,-50 -16,-26 0,0Z', paint, { depth: 4 }),
  head:
    solid('M0,58 C66,58 88,104 84,146 C80,192 42,208 0,208', blue, {
      depth: 10,
      inside: both(shape('M0,110 C30,96 66,104 78,124 C76,164 46,186 0,188Z', '#f4fbff')) + shape('M-9,58 H9 L0,96Z', '#d83c3c'),
    }) +
    both(eye(38, 136, '#e08a1c', 19) + line('M18,112 Q38,98 62,108', LINE, 6) + oval(62, 166, 13, 7, '#f0907a', 'opacity=".5"')) +
    solid('M0,146 C12,146 20,154 18,164 C14,182 6,190 0,196', yellow, { depth: 4 }) +
    line('M-13,166 Q0,172 13,166', LINE, 3),
};

/**
 * Strokes of the wings at 2560, 2740, 2920 and 3100, each raised to -88 and let down to -46 after
 * 90. The last key is thus 3190. More strokes, or slower ones, must still end before the wings
 * settle at 3300.
 */
const beats = Array.from({ length: 4 }, (_, at) => 2560 + at * 180);
/**
 * The keys alternate between low, at 0.9 of the height, and tall, at 1.2 and slightly narrower.
 * `from` shifts the series so that the three flames don't move in step: from 120 the first tall
 * key is at 540. The ninth key lies 3360 after `from`, so `from` must stay above 0 and below 640
 * to keep the keys in order between 0 and 4000.
 */
const flicker = (of: string, from: number) =>
  grow(
    of,
    [0, 1, 1],
    ...Array.from({ length: 9 }, (_, at) => [from + at * 420, 1 - (at % 2) * 0.06, at % 2 ? 1.2 : 0.9] as const),
    [4000, 1, 1],
  );

/**
 * The leg carries the trunk and the trunk the head, so their turns add up. In the calm part the
 * trunk leans against the leg. When he loses his balance it leans along with it, and the head
 * makes up for both: at 2500 the leg's 5 and the trunk's 4 make 9, and the head's -7 leaves 2. The
 * wings beat during the same span, from 2560 on, and all is at rest again by 3460 apart from the
 * flames and a blink.
 */
const bird: Cutout = {
  foot: FOOT,
  parts: [
    { name: 'leg', ...cut(0, 410, birdParts.leg) },
    { name: 'trunk', on: 'leg', ...cut(0, 366, birdParts.trunk) },
    { name: 'wing', on: 'trunk', ...cut(76, 230, birdParts.wing), isPair: true },
    { name: 'left', on: 'head', at: [0, 74], turn: -34, drawing: birdParts.flame(orange) },
    { name: 'right', on: 'head', at: [0, 74], turn: 34, drawing: birdParts.flame(orange) },
    { name: 'middle', on: 'head', at: [0, 74], drawing: birdParts.flame(red) },
    { name: 'head', on: 'trunk', ...cut(0, 204, birdParts.head) },
    lid(38, 136, '#f4fbff', 19),
    { name: 'collar', on: 'trunk', ...cut(0, 206, collar(206, 60)) },
  ],
  motions: [
    motion(
      'idle',
      4000,
      turn('leg', [0, 0], [700, 2], [1700, -2.4], [2300, 1.5], [2500, 5], [2680, -5], [2860, 4], [3040, -3], [3300, 0], [4000, 0]),
      turn('trunk', [0, 0], [800, -1.5], [1800, 2], [2500, 4], [2700, -5], [2880, 4], [3080, -2], [3300, 0], [4000, 0]),
      turn('head', [0, 0], [900, -3], [1900, 3], [2500, -7], [2700, 6], [2900, -4], [3300, 0], [4000, 0]),
      turn(
        'wing',
        [0, 0],
        [1000, -3],
        [2000, 0],
        [2460, 0],
        ...beats.flatMap(
          (ms) =>
            [
              [ms, -88],
              [ms + 90, -46],
            ] as const,
        ),
        [3300, -12],
        [3460, 0],
        [4000, 0],
      ),
      ...[flicker('left', 120), flicker('middle', 220), flicker('right', 320)],
      blink(1300, 3560),
    ),
  ],
};

// ---- 英招: a horse with a tiger's stripes, who flies around the world ---------------------------

const coat: Paint = ['#ffffff', '#f2ead8', '#b09a8c'];
/**
 * One path can hold several wedges, each closed by its own Z. They are broad at the edge of the
 * body and point inwards.
 */
const stripe = (path: string) => shape(path, '#d8742c');

/**
 * The leg carries its own stripes and is doubled as a pair, while those of trunk and head are
 * drawn for one side and mirrored by `both`. The mane is not mirrored: its longest lock falls to
 * the left, down to 196, and the one on the right ends at 96. Each lock has as many widths as
 * points, the last being 3 or 4 for a thin tip.
 */
const horseParts = {
  leg:
    lit('M30,310 L66,310 L62,396 H34Z', coat, { depth: 6, inside: stripe('M30,336 L54,342 L30,350Z M30,360 L52,366 L30,374Z') }) +
    lit('M30,390 H66 L70,414 H26Z', gold, { depth: 4 }),
  trunk: solid('M0,206 C70,206 98,248 92,296 C86,336 46,348 0,348', coat, {
    depth: 12,
    inside: both(stripe('M96,248 L54,262 L98,272Z M98,286 L58,296 L94,308Z M84,320 L52,324 L74,338Z')),
  }),
  ear:
    lit('M30,52 C34,16 52,0 62,2 C74,24 66,58 52,74Z', coat, { depth: 5 }) +
    shape('M42,52 C46,28 56,16 60,18 C64,36 58,54 50,64Z', '#f0a890'),
  head:
    solid('M0,40 C54,40 74,78 68,122 C64,160 56,176 50,200 C44,224 22,232 0,232', coat, {
      depth: 10,
      inside: both(stripe('M76,92 L48,100 L76,112Z M74,126 L50,132 L70,144Z')) + oval(0, 212, 50, 30, '#f8cdb8'),
    }) +
    both(eye(34, 120, '#2c8a70') + line('M16,94 Q34,82 54,92', LINE, 6) + oval(16, 206, 5, 7, '#7a4a4a')) +
    line('M-20,222 Q0,230 20,222', LINE, 4),
  mane: lit(
    [
      along('-4,30 -52,50 -82,110 -90,196', '30 34 26 4'),
      along('4,30 30,44 30,76 20,96', '26 28 18 3'),
      along('0,26 -16,52 -14,86', '24 24 4'),
    ],
    orange,
    { depth: 6 },
  ),
  stone: moved(0, 66, lit(roundPath(0, 0, 13), cyan, { depth: 4 }) + gleam(-4, -5, 4, 3)),
};

/**
 * Legs and trunk hang on nothing, so his breathing, two breaths of 2100, leaves the legs still. He
 * dips his head at 2000 and tosses it up at 2220. The mane swings out only at 2340, which makes it
 * seem to follow, so the two tracks must be shifted together. For the pawing, turn and move share
 * their times: at 3020 and 3280 the leg is turned by -24 and lifted by 16, and in between it is
 * set down.
 */
const horse: Cutout = {
  foot: FOOT,
  parts: [
    { name: 'leg', ...cut(48, 320, horseParts.leg), isPair: true },
    { name: 'trunk', ...cut(0, 346, horseParts.trunk) },
    { name: 'ear', on: 'head', ...cut(46, 62, horseParts.ear), isPair: true },
    { name: 'head', on: 'trunk', ...cut(0, 226, horseParts.head) },
    lid(34, 120, coat[1]),
    { name: 'mane', on: 'head', ...cut(0, 34, horseParts.mane) },
    { name: 'stone', on: 'head', ...cut(0, 66, horseParts.stone) },
    { name: 'collar', on: 'trunk', ...cut(0, 238, collar(238, 62)) },
  ],
  motions: [
    motion(
      'idle',
      4200,
      grow('trunk', [0, 1, 1], [1050, 0.995, 1.014], [2100, 1, 1], [3150, 0.995, 1.014], [4200, 1, 1]),
      turn('head', [0, 0], [900, -2], [1800, 2], [2000, 5], [2220, -13], [2460, -9], [2760, 3], [3000, 4], [3500, 0], [4200, 0]),
      move('head', [0, 0, 0], [2000, 0, 4], [2220, 0, -8], [2760, 0, 0], [4200, 0, 0]),
      turn('mane', [0, 0], [1000, 3], [1900, -2], [2100, -7], [2340, 24], [2620, -9], [2880, 5], [3200, 0], [4200, 0]),
      turn('ear>', [0, 0], [600, 0], [680, 14], [780, -6], [880, 0], [4200, 0]),
      // He paws the ground twice.
      ...[
        turn('leg>', [0, 0], [2900, 0], [3020, -24], [3140, 6], [3160, 6], [3280, -24], [3420, 4], [3560, 0], [4200, 0]),
        move('leg>', [0, 0, 0], [2900, 0, 0], [3020, 4, -16], [3140, 0, 0], [3160, 0, 0], [3280, 4, -16], [3420, 0, 0], [4200, 0, 0]),
      ],
      blink(1300, 2180, 3800),
    ),
  ],
};

/** By the form's model. */
export const beasts: Record<number, Cutout> = { 1: piglet, 2: bird, 3: horse };
