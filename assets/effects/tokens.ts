/**
 * What great skills bring along beside their element: a sword that falls, a wave, a scroll. Each
 * hero has his own. They stand on 0, 0; where it matters, the blow comes from the right, as for
 * whoever is struck.
 */

import { ball, lit, paints, rod, roundPath, solid } from '#art/brushes/index';
import * as things from '#art/things/index';
import { glow } from '../../tools/art/paint';
import { disc, line, moved, rect, shape } from '../../tools/art/picture';
import { type Effect, once } from '../../tools/motion/effect';
import { act, dot, halo, ripple, row } from './acts';
import { ramps } from './elements';
import { layered, type Point, polar, times } from './strokes';

/**
 * Each picture is built here once, when the module loads, as SVG text set around the point 0, 0,
 * where it stands or about which it turns. The tables below join these pictures to timelines:
 * every act takes one drawing and a series of moments with place, size, turn and light, and once
 * binds the acts under a total length. Since the pictures are plain constants used by later ones,
 * each must be declared above its first use. The larger table at the end reuses three finished
 * effects and adds one of swords.
 */
const { gold, steel, red, jade, pink, white, paper } = paints;

// ---- steel and stone ----------------------------------------------------------------------------

const blade = moved(
  0,
  0,
  lit('M-17,-190 L-15,-24 L0,0 L15,-24 L17,-190Z', steel, { depth: 6, inside: shape('M0,-190 V0 H20 V-190Z', steel[2], 'opacity=".4"') }) +
    line('M0,-180 V-30', '#ffffff', 3) +
    lit('M-48,-204 C-20,-196 20,-196 48,-204 C50,-184 26,-178 0,-178 C-26,-178 -50,-184 -48,-204Z', gold, { depth: 5 }) +
    rod('M0,-206 V-244', red, 11) +
    ball(0, -250, 10, gold),
);

/**
 * The two middle points are pushed sideways off the straight line, by 8% of the reach to one side
 * and 7% to the other, so the crack zigzags. With reach 100 and turn 0 they are 0,0, then 34,8,
 * then 66,-7, then 100,0.
 */
const crack = (reach: number, turn: number) => {
  const [x, y] = polar(turn, reach);
  const points: Point[] = [
    [0, 0],
    [x * 0.34 - y * 0.08, y * 0.34 + x * 0.08],
    [x * 0.66 + y * 0.07, y * 0.66 - x * 0.07],
    [x, y],
  ];
  // With the weight at 0.1 the crack is widest near the centre and thins out towards its tip. The
  // three colours get widths of 17, about 10.7 and about 4.8, so the dark edge stays visible
  // around the glowing middle.
  return layered(points, 17, ['#2a1c2c', '#7c3418', '#ffb040'], 0.1);
};
/**
 * Nine cracks stand 40 degrees apart, with reaches of 112, 90 and 68 in turn so that the rim is
 * ragged. The flattening is applied to the finished star and not to the single cracks: a circle
 * becomes an ellipse that lies on the ground, at most about 40 high on either side.
 */
const cracks = moved(0, 0, times(9, (at) => crack(112 - (at % 3) * 22, at * 40 + 8)).join(''), [1, 0.36]);
const stone = lit('M-18,8 L-12,-14 L8,-18 L20,-2 L12,16 L-8,18Z', paints.earth, { depth: 5 });
/**
 * The last colour stop has no opacity, so the cloud fades out before its edge and shows no rim
 * when it is enlarged.
 */
const dust = disc(0, 0, 30, glow('#f0dcc4c0', '#d8bca080 60%', '#d8bca000'));

/**
 * The cut runs from the upper right to the lower left. Its four colours are laid over each other
 * from dark to white, at widths of 30, about 21.5, 13.5 and 6.1; reversing the list would hide the
 * bright core beneath the broad strokes.
 */
const tear = layered(
  [
    [70, -66],
    [26, -10],
    [-20, 34],
    [-62, 74],
  ],
  30,
  ['#7c1020', '#d83040', '#ffb0a0', '#ffffff'],
  0.45,
);

// ---- water, moon and sun ------------------------------------------------------------------------

const wave =
  lit(
    'M150,0 C120,-40 96,-132 10,-164 C-60,-186 -126,-146 -130,-92 C-108,-120 -70,-124 -52,-100 C-34,-74 -60,-40 -130,0Z',
    ['#a8ecff', '#3c9cd8', '#1c4c94'],
    {
      depth: 14,
      inside: line(
        'M120,-20 C90,-90 50,-134 -8,-140 M90,-6 C64,-70 34,-108 -20,-116 M50,0 C36,-46 14,-80 -26,-88',
        '#1c4c94',
        7,
        'opacity=".5"',
      ),
      ink: '#143868',
    },
  ) +
  [
    [-130, -92, 17],
    [-112, -118, 20],
    [-84, -146, 19],
    [-52, -164, 18],
    [-112, -70, 10],
    [-148, -60, 8],
    [-156, -104, 7],
    [-66, -184, 8],
    [-20, -178, 11],
  ]
    .map(([x, y, r]) => disc(x!, y!, r!, '#f4ffff'))
    .join('') +
  [
    [-130, -12, 14],
    [-100, -4, 17],
    [-60, -6, 13],
    [110, -4, 13],
    [140, -2, 10],
  ]
    .map(([x, y, r]) => disc(x!, y!, r!, '#e0f8ff'))
    .join('');

/**
 * The outline goes down the bulging left side and comes back along the inner edge, so the open
 * side faces right. The violet line follows the inner edge and gives it a shadow.
 */
const crescent =
  lit(
    'M26,-82 C-34,-78 -74,-34 -72,14 C-70,58 -30,86 22,82 C-10,62 -24,34 -24,2 C-24,-34 -6,-64 26,-82Z',
    ['#fffdf0', '#ffeeb8', '#d8b070'],
    { depth: 8, ink: '#6c4c9c' },
  ) + line('M22,-76 C-14,-58 -32,-30 -30,4 C-30,34 -16,60 14,76', '#a87ce0', 4, 'opacity=".8"');

/**
 * Twelve rays, 30 degrees apart, alternate between orange and gold; an even count is needed or two
 * of one colour would meet. They begin 66 from the centre, just beyond the disc's 65, so a change
 * of one number calls for the other.
 */
const sun =
  times(12, (at) => moved(0, 0, solid('M0,-104 L12,-70 L0,-66', at % 2 ? paints.orange : gold, { depth: 3, line: 2.6 }), 1, at * 30)).join(
    '',
  ) +
  lit(roundPath(0, 0, 65), ['#fff8c0', '#ffb838', '#e86c1c'], { depth: 13 }) +
  shape('M-40,-26 C-30,-46 -12,-54 4,-54 C-12,-44 -26,-30 -32,-12Z', '#ffffff', 'opacity=".7"');

/**
 * The trail ends at the star, which sits on 0, 0, and is widest at 0.95 of its length, right
 * behind it. It points up and to the right because the star is sent in from there; another
 * direction of fall would need another trail.
 */
const fallingStar =
  layered(
    [
      [120, -190],
      [60, -96],
      [4, -6],
    ],
    22,
    ['#2c58c8', '#6ca8f4', '#d8ecff'],
    0.95,
  ) + lit('M0,-24 L7,-8 L24,-7 L11,4 L15,21 L0,12 L-15,21 L-11,4 L-24,-7 L-7,-8Z', ['#fffbd0', '#ffd84c', '#c8841c'], { depth: 4 });

/**
 * Angles count down from the first, and as y grows downwards the feathers fan upwards. Every
 * second one is 12% shorter. For 6, 12, 15, 118 the angles are 12, -3, -18, -33, -48 and -63, with
 * lengths of 118 and about 104 in turn. The middle point is lowered by 8, which makes each feather
 * sag a little.
 */
const feathers = (many: number, from: number, apart: number, long: number) =>
  times(many, (at) => {
    const [x, y] = polar(from - at * apart, long * (1 - (at % 2) * 0.12));
    return layered(
      [
        [0, 0],
        [x * 0.5, y * 0.5 + 8],
        [x, y],
      ],
      26,
      ramps.fire,
      0.6,
    );
  }).join('');
/**
 * The order of the parts is the order of painting: wings and tail first, then the body that covers
 * their roots, then head, eye and beak. The left wing is the right one mirrored by a width of -1.
 * The body leaves out the first fire colour, and its upper end leads to the head at -14, -66.
 */
const firebird =
  feathers(6, 12, 15, 118) +
  moved(0, 0, feathers(6, 12, 15, 118), [-1, 1]) +
  [-20, 0, 20]
    .map((x) =>
      layered(
        [
          [0, 20],
          [x * 0.8, 66],
          [x * 2, 112],
        ],
        17,
        ramps.fire,
        0.3,
      ),
    )
    .join('') +
  layered(
    [
      [0, 40],
      [0, 0],
      [-2, -40],
      [-14, -64],
    ],
    30,
    ramps.fire.slice(1),
    0.4,
  ) +
  disc(-14, -66, 14, ramps.fire[2]!) +
  disc(-18, -68, 3, '#5c1408') +
  shape('M-26,-70 L-44,-62 L-26,-59Z', '#fff4c0');

// ---- paper, music, light ------------------------------------------------------------------------

const brushed = ['M-7,-18 H7 M0,-24 V-6 M-8,-8 L0,-14 L8,-6', 'M-8,-20 H8 M-8,-10 H8 M0,-22 V-2', 'M0,-24 L-8,-8 M0,-22 L8,-8 M-5,-12 H5'];
/**
 * Five columns stand 34 apart, from -76 to 60, each with two signs. The lower sign is the next in
 * the list of three, wrapping round, so column 2 has the third above the first. The paper right of
 * the last column stays empty for the seal, which lands at x 100.
 */
const scroll =
  lit('M-120,-34 H120 V34 H-120Z', paper, { depth: 5, over: line('M-118,-27 H118 M-118,27 H118', '#d8a860', 3) }) +
  times(5, (at) =>
    moved(-76 + at * 34, 0, line(brushed[at % 3]!, '#3a2c48', 4.4) + moved(0, 24, line(brushed[(at + 1) % 3]!, '#3a2c48', 4.4))),
  ).join('');
/**
 * It hides the cut edge of the paper. The rollers go from 8 to 122 on either side in the same 120
 * units of time, and with the same glide, in which the paper widens to its 120; if one timing
 * changes, the other must follow.
 */
const roller = rod('M0,-44 V44', red, 13) + ball(0, -48, 7, gold) + ball(0, 48, 7, gold);
const seal = rect(-13, -13, 26, 26, 4, '#d8343c') + line('M-6,-5 H6 M0,-8 V7 M-6,5 H6', '#fff0e0', 3);

const flower = things.blossom(pink, gold);
const petal = solid('M0,-13 C11,-12 10,5 0,13', pink, { depth: 3, line: 2 });
/**
 * Both ends lie at height 0, so they keep still when the height is scaled. The effect swings the
 * string by changing the sign of that scale, from 1.6 through -1.3, 1 and -0.7 to 0.3, and thus
 * the movement dies away.
 */
const string = line('M-120,0 Q-60,-9 0,0 Q60,9 120,0', '#c8ffe8', 3.6) + line('M-120,0 Q-60,-9 0,0 Q60,9 120,0', jade[1], 1.4);
/**
 * The stem and beam are drawn dark at width 8 and again in gold at 4.4, which leaves an outline of
 * 1.8 on each side. The heads come last and cover the lower ends of the stems.
 */
const note =
  line('M8,0 V-40 L32,-46 V-8', '#7c4c14', 8) +
  line('M8,0 V-40 L32,-46 V-8', '#ffd86c', 4.4) +
  line('M8,-36 L32,-42', '#ffd86c', 8) +
  lit([roundPath(1, 2, 10, 8), roundPath(25, -5, 10, 8)], gold, { depth: 2, line: 2.4 });

const plume = solid('M0,-104 C15,-80 14,-26 0,0', white, { depth: 5, line: 2.6 });
/**
 * Every plume turns about its root at 0, 0. Over twelve steps the turn grows from 22 to 126.5
 * degrees and the size falls from 1.22 to about 0.73, while the roots move slightly down and
 * outwards. This makes a right wing, with the shortest plumes on top.
 */
const wing = times(12, (at) => moved(at * 1.6, at * 2.4, plume, 1.22 - at * 0.045, 22 + at * 9.5)).join('');

/**
 * The lowest three bits of the number choose the lines from top to bottom: a set bit gives a whole
 * line, a cleared one a broken line. For 5 the top and bottom are whole and the middle is broken.
 * The numbers 0 to 7 thus give eight different signs.
 */
const sign = (bars: number) =>
  [0, 1, 2]
    .map((at) =>
      bars & (1 << at)
        ? line(`M-13,${-8 + at * 8} H13`, '#ffe9b0', 4.4)
        : line(`M-13,${-8 + at * 8} H-4 M4,${-8 + at * 8} H13`, '#ffe9b0', 4.4),
    )
    .join('');
/**
 * Each sign is first moved out by 79, midway between the rings of 60 and 98, and then the whole is
 * turned about the centre. Turning first and moving afterwards would pile all eight on one spot.
 */
const wheel =
  lit(roundPath(0, 0, 105), ['#5c7cd8', '#2c3c94', '#141c50'], { depth: 10 }) +
  disc(0, 0, 98, 'none', `stroke="${gold[1]}" stroke-width="6"`) +
  disc(0, 0, 60, 'none', `stroke="${gold[1]}" stroke-width="4"`) +
  times(8, (at) => moved(0, 0, moved(0, -79, sign(at)), 1, at * 45)).join('');
const dipper = [
  [-42, -20],
  [-22, -28],
  [-4, -18],
  [8, 0],
  [10, 22],
  [36, 26],
  [40, 2],
] as const;
/**
 * Joining the pairs with L relies on JavaScript writing an inner array as "x,y", so the path
 * begins M-42,-20L-22,-28. The first, fourth and seventh stars are larger. In the effect they turn
 * against the wheel behind them.
 */
const stars = line(`M${dipper.join('L')}`, '#b8ccff', 2.6) + dipper.map(([x, y], at) => disc(x, y, at % 3 ? 5 : 7, '#fff8d0')).join('');

const lamp = things.lantern(red, gold);
/**
 * Three of these spread out one after another, each starting 100 later and lasting 380, so the
 * last ends at 580, within the effect's 620.
 */
const beat =
  disc(0, 0, 70, 'none', 'stroke="#f2b23a" stroke-width="11" opacity=".8"') +
  disc(0, 0, 70, 'none', 'stroke="#fff6d0" stroke-width="4"') +
  times(12, (at) => moved(0, 0, line('M0,-84 V-100', '#ffe793', 6), 1, at * 30)).join('');

// ---- what grows ---------------------------------------------------------------------------------

const bladeOfGrass = solid('M0,-50 C12,-34 8,-10 0,0', jade, { depth: 3, line: 2.4 });
/**
 * The foot is at 0, 0, so stretching the height from 0.02 lets the stalk grow out of the ground.
 * The leaves sit at the upper two knots and at the tip, and have to move with the heights in the
 * line above.
 */
const stalk =
  rod('M0,0 V-210', jade, 15) +
  line('M-8,-52 H8 M-8,-104 H8 M-8,-156 H8', '#e0ffd8', 4) +
  [
    [-104, 62],
    [-156, -58],
    [-156, 40],
    [-208, -34],
    [-208, 24],
  ]
    .map(([y, turn]) => moved(0, y!, bladeOfGrass, 1, turn))
    .join('');

/**
 * The cap is painted after the stem and hides its top, which reaches 4 above the cap's corners.
 */
const mushroom =
  lit('M-13,-44 C-10,-24 -16,-8 -18,0 H18 C16,-8 10,-24 13,-44Z', white, { depth: 5 }) +
  lit('M-50,-40 C-48,-84 -22,-98 0,-98 C22,-98 48,-84 50,-40 C24,-32 -24,-32 -50,-40Z', red, {
    depth: 8,
    inside: [
      [-24, -62, 9],
      [4, -78, 11],
      [28, -56, 8],
    ]
      .map(([x, y, r]) => disc(x!, y!, r!, '#fff4e0'))
      .join(''),
  });
const spore = disc(0, 0, 14, glow('#ffffff', '#ffe890 40%', '#ffe89000'));

/** By their numbers; what they are lies above. */
export const tokens: Record<string, Effect> = {
  12300: {
    texiao: once(
      620,
      halo('#fff0b0', 3, -100, 130, 420, 600),
      ripple('#ffd878', 130),
      act(blade, [0, { y: -420 }], [130, { y: 0, glide: 'speedUp' }], [440, {}], [620, { light: 0 }]),
    ),
  },
  12301: {
    texiao: once(
      640,
      act(
        wave,
        [0, { x: 190, size: 0.2, light: 100 }],
        [200, { x: 10, size: 1.15, glide: 'slowDown' }],
        [380, { x: -16, size: [1.2, 0.95] }],
        [640, { x: -50, size: [1.3, 0.1], light: 0, glide: 'speedUp' }],
      ),
    ),
  },
  12302: {
    texiao: once(
      620,
      act(cracks, [0, { size: 1.05, light: 100 }], [60, { size: 1 }], [400, {}], [620, { light: 0 }]),
      row(2, (at) =>
        act(dust, [0, { x: at ? 46 : -46, y: -8, size: 0.9 }], [420, { x: at ? 92 : -92, y: -30, size: 1.7, light: 0, glide: 'slowDown' }]),
      ),
      row(4, (at) => {
        const [x, high] = [
          [-92, 120],
          [-34, 168],
          [42, 144],
          [98, 96],
        ][at]!;
        // Slowing on the way up and speeding on the way down makes the path look like a throw.
        // Stone 1 goes from about -10, -10 up to -25.5, -168 and lands at -34, 0.
        return act(
          stone,
          [0, { x: x! * 0.3, y: -10, size: 0.7 + (at % 2) * 0.4 }],
          [190, { x: x! * 0.75, y: -high!, turn: 150, glide: 'slowDown' }],
          [430, { x: x!, y: 0, turn: 330, glide: 'speedUp' }],
          [600, { light: 0 }],
        );
      }),
    ),
  },
  12303: {
    texiao: once(
      460,
      row(3, (at) =>
        act(
          tear,
          [0, { x: (at - 1) * 48, y: -84, size: at === 1 ? 1.24 : 1 }],
          [130, {}],
          [300, { light: 70, size: at === 1 ? 1.2 : 0.96 }],
          [460, { light: 0 }],
        ),
      ),
    ),
  },
  12304: {
    texiao: once(
      820,
      halo('#c8a8ff', 3, -96, 220, 560, 800),
      act(
        crescent,
        [0, { y: -96, turn: -110, size: 0.5, light: 0 }],
        [120, { light: 100, size: 0.9 }],
        [260, { turn: 0, size: 1, glide: 'slowDown' }],
        [560, { turn: 5 }],
        [820, { light: 0, turn: 12 }],
      ),
      row(2, (at) =>
        act(
          things.star(paints.yellow),
          [0, { x: at ? 46 : 62, y: at ? -50 : -122, size: 0.05, light: 0 }],
          [280 + at * 90, { light: 100 }],
          [400 + at * 90, { size: at ? 0.22 : 0.34, turn: 40 }],
          [620, { size: 0.05 }],
          [700, { light: 0 }],
        ),
      ),
    ),
  },
  12305: {
    texiao: once(
      760,
      act(scroll, [0, { y: -96, size: [0.05, 1], light: 100 }], [120, { size: 1, glide: 'slowDown' }], [600, {}], [760, { light: 0 }]),
      row(2, (at) =>
        act(roller, [0, { x: at ? 8 : -8, y: -96 }], [120, { x: at ? 122 : -122, glide: 'slowDown' }], [600, {}], [760, { light: 0 }]),
      ),
      act(
        seal,
        [0, { x: 100, y: -84, size: 2, light: 0 }],
        [320, {}],
        [380, { size: 1, light: 100, glide: 'speedUp' }],
        [600, {}],
        [760, { light: 0 }],
      ),
    ),
  },
  12306: {
    texiao: once(
      900,
      row(3, (at) => {
        // The three flowers keep 120 degrees apart on flattened circles around a point 96 above
        // the ground. Turn and reach grow together from frame to frame, which makes a spiral
        // outwards. For flower 0, a turn of 50 and a reach of 82 give about 52.7, -52.
        const place = (turn: number, reach: number) => {
          const [x, y] = polar(turn + at * 120, reach);
          return { x, y: -96 + y * 0.7 };
        };
        return act(
          flower,
          [0, { ...place(-60, 20), size: 0.2 }],
          [90, { ...place(-20, 50), size: 0.52, glide: 'slowDown' }],
          [500, { ...place(50, 82), turn: 90 }],
          [900, { ...place(100, 118), turn: 170, light: 0 }],
        );
      }),
      row(6, (at) => {
        // A reach of 1 yields a bare direction, which the frames multiply by different widths and
        // heights. Petal 0 first flies to about 60, -74.
        const [x, y] = polar(at * 60 + 25, 1);
        return act(
          petal,
          [0, { y: -96, size: 0.5 }],
          [140, { x: x * 66, y: -96 + y * 52, size: 1, turn: at * 50, glide: 'slowDown' }],
          [900, { x: x * 136, y: -60 + y * 84, turn: at * 50 + 220, light: 0 }],
        );
      }),
    ),
  },
  12307: {
    texiao: once(
      900,
      row(4, (at) =>
        act(
          string,
          [0, { y: -122 + at * 17, size: [0.2, 1], light: 0 }],
          [80, { size: [1, 1.6], light: 100 }],
          [240, { size: [1, -1.3] }],
          [400, { size: [1, 1] }],
          [560, { size: [1, -0.7] }],
          [720, { size: [1, 0.3] }],
          [900, { light: 0 }],
        ),
      ),
      row(4, (at) =>
        act(
          note,
          [0, { x: -84 + at * 50, y: -86, size: 0.4, light: 0 }],
          [60 + at * 70, {}],
          [160 + at * 70, { light: 100, size: 0.9, y: -112 }],
          [660, { y: -166, turn: at % 2 ? 10 : -10 }],
          [900, { y: -190, light: 0 }],
        ),
      ),
    ),
  },
  12308: {
    texiao: once(
      900,
      halo('#fff4c0', 3.2, -100, 160, 600, 860),
      row(2, (at) => {
        // The sign has to be in the place and in every width below; a width without it would flip
        // the left wing over to the right between two frames.
        const side = at ? -1 : 1;
        return act(
          wing,
          [0, { x: side * 8, y: -84, size: [side * 0.3, 0.6], light: 0 }],
          [160, { size: [side, 1], light: 100, glide: 'slowDown' }],
          [330, { size: [side * 0.82, 1.05] }],
          [480, { size: [side * 1.04, 0.97] }],
          [660, { size: [side, 1] }],
          [900, { light: 0 }],
        );
      }),
      row(4, (at) =>
        act(
          plume,
          [0, { x: -90 + at * 60, y: -140, size: 0.3, light: 0 }],
          [200 + at * 60, { light: 100 }],
          [860, { x: -110 + at * 66, y: -20, turn: at % 2 ? 130 : -130, light: 0, glide: 'even' }],
        ),
      ),
    ),
  },
  12309: {
    texiao: once(
      900,
      halo('#a8c0ff', 3.4, -100, 150, 620, 880),
      act(
        wheel,
        [0, { y: -100, size: 0.3, light: 0, turn: -50 }],
        [150, { size: 1, light: 100, turn: -20, glide: 'slowDown' }],
        [700, { turn: 24, glide: 'even' }],
        [900, { turn: 38, light: 0 }],
      ),
      act(
        stars,
        [0, { y: -100, size: 0.3, light: 0, turn: 60 }],
        [150, { size: 1, light: 100, turn: 26, glide: 'slowDown' }],
        [700, { turn: -24, glide: 'even' }],
        [900, { turn: -38, light: 0 }],
      ),
    ),
  },
  12310: {
    texiao: once(
      640,
      ripple('#9cc0ff', 130),
      row(4, (at) => {
        // All four start 150 to the right of where they land, so their paths run nearly parallel.
        const x = [0, -38, 34, 6][at]!;
        return act(
          fallingStar,
          [0, { x: x + 150, y: -330, light: 0 }],
          [at * 60, { light: 100 }],
          [130 + at * 60, { x, y: -26 - (at % 2) * 16, glide: 'speedUp' }],
          [330 + at * 60, { size: 0.7, light: 0 }],
        );
      }),
    ),
  },
  12311: {
    texiao: once(
      900,
      row(3, (at) =>
        act(
          dot('#ffb050'),
          [0, { x: (at - 1) * 74, y: -44, size: 0.6, light: 0 }],
          [160 + at * 40, { size: 1.9, light: 90 }],
          [640, { y: -150 - (at === 1 ? 40 : 0) }],
          [900, { y: -206 - (at === 1 ? 40 : 0), light: 0 }],
        ),
      ),
      row(3, (at) =>
        act(
          lamp,
          [0, { x: (at - 1) * 74, y: -40, size: 0.2, light: 0 }],
          [180 + at * 40, { size: at === 1 ? 1 : 0.82, light: 100, glide: 'slowDown' }],
          [640, { y: -146 - (at === 1 ? 40 : 0), turn: at % 2 ? 5 : -5 }],
          [900, { y: -202 - (at === 1 ? 40 : 0), light: 0, turn: 0 }],
        ),
      ),
    ),
  },
  12312: {
    texiao: once(
      760,
      halo('#ffb050', 3.6, -100, 200, 520, 740),
      act(
        firebird,
        [0, { y: -60, size: [0.3, 0.4], light: 0 }],
        [200, { y: -104, size: [1.15, 1.1], light: 100, glide: 'slowDown' }],
        [330, { size: [0.86, 1.16] }],
        [460, { size: [1.15, 1.05] }],
        [560, { size: [0.9, 1.14], y: -116 }],
        [760, { y: -250, light: 0, glide: 'speedUp' }],
      ),
    ),
  },
  12313: {
    texiao: once(
      700,
      halo('#ffc060', 4, -70, 180, 420, 680),
      ripple('#ffb040', 180, 2),
      act(
        sun,
        [0, { y: -370, size: 0.9, turn: -60 }],
        [180, { y: -62, size: [1.15, 0.84], turn: 0, glide: 'speedUp' }],
        [280, { size: 1.08, y: -74 }],
        [480, { size: 1.2, turn: 20 }],
        [700, { size: 1.6, light: 0, turn: 40 }],
      ),
    ),
  },
  12314: {
    texiao: once(
      620,
      row(3, (at) =>
        act(
          beat,
          [0, { y: -84, size: 0.3, light: at ? 0 : 100 }],
          [at * 100, { light: 100 }],
          [at * 100 + 380, { size: 1.7, light: 0, turn: 15, glide: 'slowDown' }],
        ),
      ),
    ),
  },
  12316: {
    texiao: once(
      820,
      row(5, (at) => {
        const high = [0.6, 0.76, 0.84, 0.74, 0.62][at]!;
        // Each stalk shoots up a tenth too high and then settles: the middle one reaches 0.924 and
        // sinks back to 0.84. Every next stalk starts 24 later.
        return act(
          stalk,
          [0, { x: (at - 2) * 40, y: 6, size: [0.8, 0.02], turn: (at - 2) * 5 }],
          [at * 24, {}],
          [130 + at * 24, { size: [0.9, high * 1.1], glide: 'slowDown' }],
          [210 + at * 24, { size: [0.9, high] }],
          [600, { turn: (at - 2) * 8 }],
          [820, { light: 0 }],
        );
      }),
    ),
  },
  12317: {
    texiao: once(
      900,
      row(4, (at) => {
        const size = [0.7, 1, 0.86, 0.6][at]!;
        return act(
          mushroom,
          [0, { x: [-96, -52, 56, 100][at]!, y: [-6, 4, 2, -8][at]!, size: 0.04 }],
          [at * 40, {}],
          [130 + at * 40, { size: [size * 0.9, size * 1.2], glide: 'slowDown' }],
          [230 + at * 40, { size }],
          [680, {}],
          [900, { light: 0 }],
        );
      }),
      row(8, (at) =>
        act(
          spore,
          [0, { x: -112 + at * 32, y: -60, size: 0.4, light: 0 }],
          [180 + (at % 3) * 60, { light: 100 }],
          [900, { x: -130 + at * 37, y: -190 - (at % 3) * 26, size: 1.2, light: 0, glide: 'slowDown' }],
        ),
      ),
    ),
  },
};

/** One stands behind the hero, taller than he is, and two lean beside him. */
const swords: Effect = {
  texiao: once(
    480,
    halo('#fff0b0', 4, -120, 200, 460, 480),
    row(5, (at) => {
      // The tip of the blade is at 0, 0, so x and y say where the point rests. The first entry is
      // painted first and therefore stands behind the others.
      const [x, y, turn, size] = (
        [
          [0, -84, 0, 0.86],
          [-22, -8, -31, 0.7],
          [22, -8, 31, 0.7],
          [-12, -8, -60, 0.52],
          [12, -8, 60, 0.52],
        ] as const
      )[at]!;
      // Turn 0 means upright, while polar counts from the right, hence the 90. The start lies 420
      // back along the sword's own axis, so it slides in point first: the one at 22, -8 with turn
      // 31 comes from about 238, -368.
      const [dx, dy] = polar(turn - 90, 420);
      // Later swords land sooner, at 300, 270, 240, 210 and 180, so the tall one comes down last.
      const lands = 300 - at * 30;
      return act(blade, [0, { x: x + dx, y: y + dy, turn, size }], [lands - 190, {}], [lands, { x, y, glide: 'speedUp' }], [480, {}]);
    }),
  ),
};

/**
 * In these the rarest heroes arrive: they are shown 2.6 times as large as others, and drawn finer.
 */
export const greatTokens: Record<string, Effect> = {
  12420: swords,
  12424: tokens[12304]!,
  12428: tokens[12308]!,
  12429: tokens[12309]!,
};
