/**
 * Bosses for everybody at once, and those with a price on their heads, at large size: each wants
 * something that isn't his.
 */

import { along, ball, both, cutStone, LINE, lit, type Paint, paints, part, rod, roundPath, solid, spark, times } from '#art/brushes/index';
import {
  bareArm,
  bareChest,
  boot,
  cap,
  crown,
  cuff,
  eyes,
  face,
  type Hero,
  hands,
  jacket,
  limb,
  locks,
  mouths,
  sash,
  skirt,
  sleeve,
  wildBeard,
} from '#art/heroes/index';
import { disc, line, moved, oval, shape } from '#art/picture';
import * as things from '#art/things/index';

/**
 * Functions that shade a shape take a whole paint. Plain lines, discs and shapes want a single
 * colour, so those pick one tone, such as cream[2] for the belly stripes or gold[1] for a cord.
 */
const {
  gold,
  wood,
  leather,
  white,
  ink,
  red,
  orange,
  yellow,
  green,
  jade,
  cyan,
  blue,
  navy,
  purple,
  pink,
  tan,
  cream,
  paper,
  black,
  stone,
} = paints;
/**
 * The iris shared by six of the figures here. They pass a spread copy, so each gets an array of
 * its own and a change to one can't reach the others. The middle entry carries a percentage after
 * its colour, as the toad's own iris does; keep that form.
 */
const WARM = ['#4c1c08', '#c87820 52%', '#fff08c'];
/**
 * The two sizes are radii, not full widths. The shading follows the horizontal one alone: 40
 * across gives a depth of 4.8, and the widest coil of the sea serpent, 170 by 48, gets 20.4
 * however flat it is.
 */
const bowl = (x: number, y: number, across: number, high: number, tone: Paint) =>
  lit(roundPath(x, y, across, high), tone, { depth: across * 0.12 });

// ---- for everybody at once ----------------------------------------------------------------------

/** 吞灯饕餮 ties on a napkin before he eats lamps. */
function lampEater(): Hero {
  // Paws, trunk, skull and nose all take this set, and its darkest tone draws the pattern on the
  // forehead.
  const skin = ['#b4f4dc', '#43a894', '#17505c'] as const;
  // Side is 1 or -1 and flips x, the two points after the drawing included. The 13 on either side
  // of a claw is not multiplied, so a claw has the same shape on both paws: x 50 runs from 37 to
  // 63, or from -63 to -37. Claws start at -18, inside the paw that ends at -14.
  const paw = (side: number) =>
    part(
      'leg',
      lit(`M${side * 40},-64 H${side * 112} L${side * 118},-14 H${side * 36}Z`, skin, { depth: 6 }) +
        [50, 76, 102]
          .map((x) => lit(`M${side * x - 13},-18 L${side * x},4 L${side * x + 13},-18Z`, white, { depth: 2, line: 2.6 }))
          .join(''),
      [side * 74, -60],
      [side * 76, -14],
    );
  // One horn, for positive x; both supplies the pair. Seven points go with seven widths, swelling
  // to 62 and then shrinking to 8 at the curled tip. Its coordinates count from the ground, unlike
  // the rest of the head.
  const horn = lit(
    along('78,-262 130,-330 206,-330 232,-262 196,-214 154,-230 158,-262', '60 62 58 50 40 28 8'),
    ['#f4cc9c', '#c08c58', '#744c2c'],
    {
      depth: 9,
      inside: line(
        'M96,-306 l30,26 M136,-340 l14,38 M184,-344 l-2,40 M224,-316 l-28,20 M240,-262 l-36,-4 M206,-218 l-8,-26',
        '#744c2c',
        5,
        'opacity=".7"',
      ),
    },
  );
  // Fifteen spikes turn round (0, -170) in steps of 18: the first at -126, the eighth straight up
  // at 0, the last at 126. A spike is 48 wide at a radius of 150, about 18 degrees, so neighbours
  // just meet at the base. A wider step would open gaps.
  const mane = times(15, (at) => moved(0, -170, solid('M0,-222 L24,-150 L0,-130', cyan, { depth: 5 }), 1, -126 + at * 18));
  // Places a single lantern. The string and the open mouth both use it, so the ones he carries and
  // the ones he eats look alike.
  const lamps = (x: number, y: number, size: number) => moved(x, y, things.lantern(red, gold), size);
  // The same curve twice, 9 wide for the outline and 5 in gold, which leaves a rim of 2. The
  // lanterns are added after it and cover the cord where they hang.
  const string =
    line('M118,-96 C150,-60 190,-70 204,-110 C214,-140 236,-150 256,-138', LINE, 9) +
    line('M118,-96 C150,-60 190,-70 204,-110 C214,-140 236,-150 256,-138', gold[1], 5) +
    lamps(138, -46, 0.62) +
    lamps(198, -66, 0.62) +
    lamps(250, -112, 0.62);
  // Moving by -60 and then 60 cancels out, which lets the mane and horns keep coordinates counted
  // from the ground while the face counts from -60. In the mouth the order matters: throat,
  // half-opaque glow, lanterns, then teeth, so that the teeth close over the light. Of the six
  // teeth, the outer two end at -60 and the inner four at -84. The napkin comes last, over the
  // chin.
  return {
    fit: { size: 0.95, raised: 8 },
    light: [0, -230, 230, '#ffd080'],
    layers: [
      part('head', moved(0, -60, moved(0, 60, mane))),
      paw(-1) + paw(1),
      part('trunk', lit('M-80,-90 H80 V-40 H-80Z', skin, { depth: 5 }), [0, -60], [0, -60]),
      moved(
        0,
        -60,
        moved(0, 60, both(horn)) +
          lit('M0,-284 C110,-284 160,-220 158,-130 C158,-40 96,10 0,10 C-96,10 -158,-40 -158,-130 C-160,-220 -110,-284 0,-284Z', skin, {
            depth: 17,
            inside: both(line('M34,-250 h34 v26 h-20 v-12 M112,-120 h28 v-30 h-18 v14', skin[2], 6)),
          }) +
          lit('M-116,-96 C-80,-124 80,-124 116,-96 C126,-40 70,-8 0,-8 C-70,-8 -126,-40 -116,-96Z', ['#7c2c1c', '#4c1410', '#280808'], {
            depth: 5,
            inside: disc(0, -50, 70, '#ff9c3480'),
          }) +
          lamps(-50, -52, 0.72) +
          lamps(0, -46, 0.82) +
          lamps(50, -52, 0.72) +
          times(6, (at) =>
            lit(`M${-104 + at * 36},-110 L${-90 + at * 36},-${at === 0 || at === 5 ? 60 : 84} L${-74 + at * 36},-112Z`, white, {
              depth: 2,
              line: 2.6,
            }),
          ) +
          eyes({ left: [2, 4, 2, 0.1], right: [2, 4, 2, 0.1], eyes: [27, 26], iris: [...WARM], brows: 'none' }, -180, 66) +
          both(lit('M18,-208 C50,-254 110,-250 140,-206 C110,-222 70,-220 24,-188Z', gold, { depth: 5 })) +
          lit('M-13,-262 L0,-272 L13,-262 L15,-164 H-15Z', gold, { depth: 4 }) +
          lit([roundPath(-20, -140, 22, 18), roundPath(20, -140, 22, 18), roundPath(0, -148, 20)], skin, { depth: 5 }) +
          both(oval(18, -138, 8, 6, LINE)) +
          lit('M-70,10 Q0,-14 70,10 L44,40 L0,64 L-44,40Z', white, {
            depth: 5,
            inside:
              [-50, -25, 0, 25, 50].map((x) => line(`M${x},-10 V70`, '#f08c8c', 7, 'opacity=".6"')).join('') +
              [10, 34].map((y) => line(`M-80,${y} H80`, '#f08c8c', 7, 'opacity=".6"')).join(''),
          }),
      ),
    ],
    front: part('head', string),
  };
}

/** 覆海相柳 wears the boat that he upset; eight heads envy him. */
function nineNecks(): Hero {
  // One skin for the necks, the coils, the small heads and the large one, so the overlapping
  // pieces pass for a single body.
  const skin = ['#b4dcff', '#3f7ed4', '#1c3478'] as const;
  // Crests and side fins of the small heads and the fins of the big one; orange sets them off from
  // the blue skin.
  const fin = ['#ffd0a0', '#f08438', '#a04418'] as const;
  // The neck rises from (from, -40) to just below the head, and its middle point is pushed 26
  // outwards to bend it. For small(-190, -420, -60, -8) that point is (-151, -168) and the neck
  // ends at (-190, -400). Only the head is turned, and it is painted after the neck to hide the
  // end. A sleeping one loses its pupils and brows and gets a curved lid line instead.
  const small = (x: number, y: number, from: number, turn: number, isAsleep = false) =>
    lit(along(`${from},-40 ${(x + from) / 2 + Math.sign(x) * 26},${y * 0.4} ${x},${y + 20}`, '42 38 34'), skin, { depth: 6 }) +
    moved(
      x,
      y,
      solid('M0,-62 L12,-40 L0,-34', fin, { depth: 3 }) +
        both(lit('M30,-22 L52,-34 L50,-6 L32,-4Z', fin, { depth: 3 })) +
        bowl(0, -10, 40, 36, skin) +
        bowl(0, 6, 30, 19, cream) +
        both(disc(14, -18, 9, '#fff', `stroke="${LINE}" stroke-width="2.6"`) + (isAsleep ? '' : disc(15, -16, 5, LINE))) +
        (isAsleep ? both(line('M5,-18 q9,8 18,0', LINE, 4)) : both(line('M4,-30 L24,-34', LINE, 4))) +
        line('M-10,14 Q0,7 10,14', LINE, 3),
      1,
      turn,
    );
  // Drawn in the coordinates of the big head and lowered there by -24, which in fact lifts it. The
  // middle of its lower rim then lies at about -96, just above the eyes at -78, while the crown of
  // the head disappears under the planks.
  const hull = lit('M-150,-74 C-120,-130 -70,-156 0,-158 C80,-158 150,-120 176,-60 L150,-46 C90,-80 -90,-80 -136,-52Z', wood, {
    depth: 9,
    over: line('M-128,-92 C-80,-132 80,-132 150,-78', red[1], 17) + line('M-136,-74 C-80,-112 90,-112 160,-62', cream[1], 7),
  });
  // Depth comes from the order: four small heads at the back, the water and coils, the thick
  // central neck, two more small heads in front of it, and the captain's face last. The cream
  // belly follows the neck's course at about half its width, with eleven stripes from y -94 up to
  // -344 in steps of 25.
  return {
    fit: { size: 0.92, raised: 14 },
    light: [0, -300, 240, '#a8e8ff'],
    layers: [
      part('back', small(-190, -420, -60, -8) + small(190, -420, 60, 8) + small(-230, -280, -90, -6) + small(230, -280, 90, 6)),
      part(
        'skirt',
        lit([roundPath(-190, -12, 50, 20), roundPath(190, -12, 50, 20), roundPath(0, -6, 180, 24)], cyan, { depth: 6 }) +
          bowl(0, -46, 170, 48, skin) +
          bowl(0, -84, 130, 44, skin),
      ),
      part(
        'trunk',
        lit(along('0,-70 34,-180 -16,-270 10,-350', '96 92 84 80'), skin, { depth: 11 }) +
          lit(along('6,-70 40,-180 -10,-270 14,-350', '46 46 42 40'), cream, {
            depth: 4,
            inside: times(11, (at) => line(`M-50,${-94 - at * 25} h110`, cream[2], 4)),
          }),
        [10, -360],
        [0, -110],
      ),
      part('trunk', small(-150, -170, -70, -4, true) + small(150, -170, 70, 4)),
      moved(
        10,
        -346,
        both(lit('M64,-86 L116,-116 L108,-70 L122,-40 L70,-44Z', fin, { depth: 5 })) +
          bowl(0, -66, 84, 74, skin) +
          bowl(0, -32, 58, 34, cream) +
          eyes({ left: [4, 15, 18, 8], right: [4, 15, 18, 8], eyes: [17, 14], iris: [...WARM], brows: skin[2] }, -78, 34) +
          both(disc(12, -44, 4, LINE)) +
          line('M-24,-26 Q0,-6 24,-26', LINE, 4) +
          lit('M-84,-4 Q0,34 84,-4 L94,36 Q0,74 -94,36Z', red, { depth: 6 }) +
          moved(0, -24, hull),
      ),
    ],
  };
}

/** 夜啼九婴: eight have just fallen asleep; the ninth cries. */
function nineBabies(): Hero {
  // Three sets go round all the babies, and the first one also colours the big one that cries.
  const tones = [
    ['#ffe0f0', '#f4a0c4', '#a84c78'],
    ['#ecdcff', '#b894e8', '#6c4ca0'],
    ['#dce8ff', '#98b4ec', '#4c64a8'],
  ] as const;
  // The third number picks the colour and wraps round, so 4 would give the same as 1. The
  // exclamation mark tells the compiler that the entry exists, which the remainder by 3 ensures
  // for whole numbers from 0 up. The ears come before the round head so that it hides their inner
  // ends.
  const sleeper = (x: number, y: number, at: number, turn: number) =>
    moved(
      x,
      y,
      solid('M0,-64 L9,-40 L0,-36', gold, { depth: 3 }) +
        both(lit('M28,-34 L46,-56 L48,-24Z', tones[at % 3]!, { depth: 3 })) +
        bowl(0, 0, 43, 40, tones[at % 3]!) +
        both(line('M7,-2 q9,8 18,0', '#5c2c54', 4) + oval(27, 12, 8, 5, '#f0709060')) +
        line('M-5,16 Q0,20 5,16', '#5c2c54', 3),
      1,
      turn,
    );
  // A crescent lying on its back, with the horns at (±300, -250) and the lowest point at 0. It is
  // painted in front, so the bodies end behind it and only what rises above the inner curve, -116
  // in the middle, is seen.
  const moon = lit(
    'M-300,-250 C-250,-150 -130,-116 0,-116 C130,-116 250,-150 300,-250 C310,-90 170,0 0,0 C-170,0 -310,-90 -300,-250Z',
    ['#fffbd0', '#ffd84c', '#d0982c'],
    {
      depth: 18,
      inside: [
        [-150, -64, 20],
        [-40, -36, 14],
        [90, -50, 24],
        [190, -110, 14],
      ]
        .map(([x, y, r]) => disc(x!, y!, r!, '#e0ac34', 'opacity=".6"'))
        .join(''),
    },
  );
  // Built round the centre of its round head, so it turns about that point when placed. The handle
  // starts at y 30, inside the radius of 40, to leave no gap, and the gold ball covers the end of
  // its string near (64, 26).
  const rattle =
    rod('M0,30 V120', red, 9) +
    bowl(0, 0, 40, 40, red) +
    disc(0, 0, 29, '#fff6dc', `stroke="${LINE}" stroke-width="2.6"`) +
    moved(0, 0, things.star(red), 0.42) +
    line('M38,0 q24,8 26,26', LINE, 4) +
    ball(66, 30, 8, gold);
  // One fountain arching from the eye out to x 216 and back. Side flips x, and the head calls it
  // once with 1 and once with -1. It comes last there, so the water runs over the cheeks.
  const tears = (side: number) =>
    lit(
      `M${side * 34},-100 C${side * 70},-190 ${side * 180},-200 ${side * 216},-80 C${side * 190},-110 ${side * 178},-104 ${side * 170},-70 C${side * 160},-136 ${side * 100},-150 ${side * 50},-76Z`,
      ['#f4ffff', '#8cdcf8', '#3c9cd0'],
      { depth: 8 },
    );
  // Each row gives x, y, colour and turn. The turn has the sign of x, so the heads lean outwards,
  // and later rows overlap earlier ones, which puts the low pair at ±150 in front of the arch. The
  // crying head follows, larger than the sleepers and in front of them. The moon and rattle reach
  // x 300 and beyond, and this figure is given a size of only 0.72.
  return {
    fit: { size: 0.72, raised: 150 },
    light: [0, -230, 240, '#ffd8f4'],
    layers: [
      part(
        'trunk',
        [
          [-190, -220, 0, -20],
          [-130, -296, 1, -12],
          [-48, -344, 2, -4],
          [48, -344, 0, 4],
          [130, -296, 1, 12],
          [190, -220, 2, 20],
          [-150, -180, 1, -10],
          [150, -180, 0, 10],
        ]
          .map(([x, y, at, turn]) => sleeper(x!, y!, at!, turn!))
          .join(''),
        [0, -130],
        [0, -100],
      ),
      moved(
        0,
        -110,
        bowl(0, -86, 104, 98, tones[0]) +
          solid('M0,-206 L15,-172 L0,-166', gold, { depth: 4 }) +
          both(line('M20,-110 L62,-94 L24,-80', '#5c1c44', 8) + oval(66, -54, 18, 11, '#f0608070')) +
          lit('M-50,-60 C-30,-74 30,-74 50,-60 C54,-10 24,4 0,4 C-24,4 -54,-10 -50,-60Z', ['#c83c5c', '#8c1c3c', '#4c0c20'], { depth: 5 }) +
          oval(0, -18, 26, 14, '#f48ca0') +
          tears(1) +
          tears(-1),
      ),
    ],
    front:
      part(
        'skirt',
        lit('M-240,-150 C-130,-100 130,-100 240,-150 L230,-110 C130,-50 -130,-50 -230,-110Z', purple, {
          depth: 8,
          inside: [-120, -40, 40, 120].map((x) => spark(x, -92, 10, '#fff4b0')).join(''),
        }) + moon,
      ) + part('trunk', moved(300, -220, rattle, 1.1, 12)),
  };
}

/** 搬山力士 is a mover who has lost the address. */
function mountainMover(): Hero {
  // Arms start at ±58, just inside the shoulder, and the legs at -130, below the belt, so the
  // chest and sash have something to overlap. The head sits two above the neck.
  const frame = { neck: -244, shoulder: 60, belt: -146, waist: 48 };
  // The corners are separate arguments counted from (x, y), listed in order round the outline.
  // Typing them as pairs makes a corner with one coordinate a compile error.
  const rock = (x: number, y: number, ...points: [number, number][]) =>
    moved(x, y, cutStone(points, stone, { isGlossy: false, flat: 0.6, rise: -6 }));
  // The foot of the trunk is the origin, so a larger tree grows upwards and stays planted on its
  // spot. The crown reaches down to -10 over a trunk that goes up to -14, which closes the joint.
  const fir = (x: number, y: number, size: number) =>
    moved(x, y, rod('M0,0 V-14', wood, 6) + solid('M0,-66 L26,-34 L14,-34 L30,-10 L0,-10', green, { depth: 5 }), size);
  // From bottom to top: rock, green slope, house, roof, trees, and the rope last because it goes
  // over everything. The lowest corners of the rock are at y 10, so at size 0.94 and moved to -382
  // the load ends near -373, right above the raised hands at -362.
  const hill =
    rock(0, -40, [-250, 30], [-170, -40], [-90, -104], [80, -112], [170, -50], [252, 26], [160, 48], [-150, 50]) +
    lit('M-96,-126 L-10,-232 L20,-226 L104,-122 Q0,-96 -96,-126Z', green, { depth: 10 }) +
    lit('M-38,-262 H38 V-216 H-38Z', orange, { depth: 5 }) +
    lit('M-66,-258 L0,-300 L66,-258Z', red, { depth: 5 }) +
    fir(-190, -56, 1) +
    fir(-146, -84, 1.2) +
    fir(176, -66, 1.2) +
    line('M-140,10 Q0,-150 140,10', LINE, 11) +
    line('M-140,10 Q0,-150 140,10', gold[0], 6);
  // The type allows 1 and -1 only, as any other number would stretch the pose. The knee at 98
  // stands further out than the ankle at 82, which makes him squat under the weight: leg(-1) runs
  // through -26, -98 and -82.
  const leg = (side: 1 | -1) =>
    limb(`${side * 26},-130 ${side * 98},-120 ${side * 82},-54`, '54 52 38', navy) + boot(side * 84, 0, side, leather);
  // The hill is the first layer, so hands, arms and head are all painted over it. The left hand is
  // the right one with a negative x size and the opposite turn. The slip of paper on his face
  // comes after the headband and carries a question mark drawn in pen strokes.
  return {
    fit: { size: 0.7, raised: 50 },
    light: [0, -330, 240, '#ffe0a0'],
    layers: [
      part('trunk', moved(0, -382, hill, 0.94)),
      leg(1) + leg(-1),
      bareChest(frame, tan) +
        part('trunk', both(lit('M16,-238 L62,-230 C80,-200 70,-160 58,-140 L34,-140 C42,-180 34,-210 16,-238Z', blue, { depth: 6 }))) +
        sash(frame, red) +
        part('skirt', lit('M-20,-140 H20 L16,-86 L0,-72 L-16,-86Z', red, { depth: 4 })),
      bareArm('58,-216 120,-236 128,-340', '40 40 32', tan) + cuff(126, -300, 4, white) + moved(130, -362, hands.raised(tan), 1.3, 6),
      bareArm('-58,-216 -120,-236 -128,-340', '40 40 32', tan) +
        cuff(-126, -300, -4, white) +
        moved(-130, -362, hands.raised(tan), [-1.3, 1.3], -6),
      moved(
        0,
        -246,
        face('veteran', { left: [14, 20, 12, 9], right: [14, 20, 12, 9], eyes: [14, 12], iris: [...WARM], tone: tan, mouth: mouths.flat }) +
          cap([70, -60], [-70, -60], '62,-104 30,-120 0,-116 -30,-120 -62,-104') +
          lit('M-76,-116 Q0,-146 76,-116 L74,-92 Q0,-122 -74,-92Z', white, { depth: 4 }) +
          moved(
            10,
            6,
            lit('M-20,-14 H20 V28 H-20Z', paper, { depth: 3 }) + line('M-6,-2 C-6,-12 8,-12 7,-2 C6,4 0,4 0,12 M0,19 v1', '#c83434', 4),
            1,
            8,
          ),
      ),
    ],
  };
}

// ---- with a price on their heads ----------------------------------------------------------------

/** 偷月贼王 tiptoes, and the moon on his back lights the street. */
function moonThief(): Hero {
  // The short skirt uses the waist, 38, and starts two units above the belt; the legs begin at
  // -116, well below that, so their upper ends need the skirt painted over them.
  const frame = { neck: -238, shoulder: 46, belt: -146, waist: 38 };
  // In spite of the name it also colours the long locks and the hair on the forehead.
  const beard = ['#ffb878', '#d8642c', '#843014'] as const;
  // The sack comes after the moon and hides its lower part. At ±122 and 128 deep it is a little
  // larger than the radius of 118, so no moonlight shows round its bottom. The craters and closed
  // eyes sit above its rim, at y -14 and higher.
  const moon =
    bowl(0, 0, 118, 118, ['#fffdf0', '#ffeeb0', '#d8b468']) +
    [
      [-40, -66, 15],
      [50, -60, 20],
      [8, -84, 9],
    ]
      .map(([x, y, r]) => disc(x!, y!, r!, '#e8cc88'))
      .join('') +
    both(line('M14,-20 q12,10 24,0', '#b08838', 5)) +
    line('M-12,12 Q0,20 12,12', '#b08838', 4) +
    lit('M-122,14 C-60,-14 0,30 60,4 C90,-8 112,10 122,20 C118,90 70,128 0,128 C-70,128 -118,90 -122,14Z', navy, { depth: 10 }) +
    lit('M-60,54 L-26,48 L-20,80 L-54,86Z', red, { depth: 3 });
  // The light is centred near the moon on his back rather than on his face. The boots are turned
  // by -14 and 14 to lift him on his toes. The black mask is painted over the face, so the wide
  // eyes have to follow it to be seen, and then come the beard, the hair and the crown.
  return {
    light: [-60, -300, 200, '#fff4c0'],
    layers: [
      part('back', moved(-74, -236, moon)),
      limb('18,-116 62,-104 74,-56', '40 36 30', navy) +
        part('boot', moved(84, -14, boot(0, 0, 1, leather), 1, -14), [78, -50]) +
        limb('-18,-116 -66,-84 -86,-48', '40 36 30', navy) +
        part('boot', moved(-100, -14, boot(0, 0, -1, leather), 1, 14), [-90, -44]),
      skirt([-38, 38, -148], [-54, 54, -108], purple, 3),
      limb('-40,-208 -78,-176 -40,-168', '32 32 26', purple) + moved(-30, -172, hands.grip(), 1.1, 70),
      jacket(frame, purple, red, white) + sash(frame, gold),
      limb('40,-208 96,-184 72,-262', '32 32 26', purple) + cuff(76, -250, -8, gold) + moved(70, -280, hands.point(), 1.15, -6),
      moved(
        0,
        -240,
        locks(['-54,-110 -82,-60 -78,-10 -92,16', '54,-110 82,-60 78,-10 92,16'], 32, beard) +
          face('veteran', { left: [8, 16, 16, 0.1], right: [8, 16, 16, 0.1], eyes: [13, 10], iris: [...WARM], mouth: '' }) +
          lit('M-72,-88 C-40,-104 40,-104 72,-88 C68,-44 30,-34 8,-52 H-8 C-30,-34 -68,-44 -72,-88Z', ink, { depth: 4 }) +
          both(oval(29, -66, 15, 12, '#fffaf4') + disc(31, -66, 8, '#8c4c1c') + disc(29, -69, 3, '#fff')) +
          wildBeard(62, beard) +
          cap([72, -60], [-72, -60], '62,-100 30,-116 0,-104 -30,-116 -62,-100', beard) +
          moved(0, -14, crown()),
        1,
        4,
      ),
    ],
  };
}

/** 假财神: his gold is a bun, with filling. */
function falseWealth(): Hero {
  // The same four measures as the moon thief, though nothing ties the two together. Here the head
  // goes to -244, six above the neck, and the skirt is full length.
  const frame = { neck: -238, shoulder: 46, belt: -146, waist: 38 };
  // The bite and the dark red filling are added last at the right corner, over the gold. The three
  // creases start together at the top and spread by 1.4 at the foot, so the one for 30 bends
  // through 30 and ends at x 42.
  const ingot =
    lit('M-118,-20 C-90,4 90,4 118,-20 C112,40 60,66 0,66 C-60,66 -112,40 -118,-20Z', ['#fff4b0', '#f4bc3c', '#b07418'], { depth: 11 }) +
    lit('M-62,-4 C-50,-66 50,-66 62,-4 Q0,16 -62,-4Z', ['#fffbd0', '#f8cc58', '#c08c28'], {
      depth: 8,
      inside: [-30, 0, 30].map((x) => line(`M0,-52 Q${x},-30 ${x * 1.4},8`, '#c08c28', 3)).join(''),
    }) +
    lit('M84,-14 L118,-20 C116,0 108,22 94,36 C88,24 76,26 78,12 C70,2 80,-4 84,-14Z', white, { depth: 3 }) +
    disc(86, 8, 11, '#a8242c');
  // Bun, arms and hands are in front, in that order, so the hands hold the bun from outside and
  // all of it covers the robe. The black piece at (-70, -2) is on one side only, tilted by 14. The
  // hat's wings start at mirrored points with equal widths, but one stretches out and the other
  // droops, so they are written separately and not given to both.
  return {
    light: [0, -280, 190, '#ffe080'],
    layers: [
      skirt([-40, 40, -146], [-96, 96, -12], green, 6) + part('skirt', lit('M-18,-140 H18 L26,-16 Q0,-6 -26,-16Z', orange, { depth: 5 })),
      jacket(frame, green, gold) + sash(frame, orange),
      moved(
        0,
        -244,
        face('youth', {
          left: [14, 24, 18, 6],
          right: [14, 24, 18, 6],
          eyes: [14, 12],
          iris: [...WARM],
          winks: true,
          mouth: mouths.laugh,
        }) +
          moved(
            -70,
            -2,
            lit('M-30,-30 C-6,-40 24,-34 34,-26 L26,62 C16,52 8,64 0,54 C-8,66 -18,54 -26,58Z', black, { depth: 5 }),
            0.8,
            14,
          ) +
          cap([70, -60], [-70, -60], '62,-104 30,-118 0,-112 -30,-118 -62,-104') +
          lit('M-72,-100 C-78,-176 -36,-196 0,-196 C36,-196 78,-176 72,-100 Q0,-130 -72,-100Z', ink, { depth: 8 }) +
          lit('M-76,-112 Q0,-144 76,-112 L74,-92 Q0,-122 -74,-92Z', gold, { depth: 4 }) +
          ball(0, -156, 14, red) +
          lit(along('-62,-130 -110,-150 -160,-146', '12 24 22'), ink, { depth: 4 }) +
          lit(along('62,-130 100,-96 104,-44', '12 24 22'), ink, { depth: 4 }),
      ),
    ],
    front:
      part('weapon', moved(4, -134, ingot)) +
      limb('-44,-208 -104,-176 -92,-136', '32 34 28', green) +
      moved(-88, -124, hands.grip(), 1.2, 60) +
      limb('44,-208 100,-166 84,-106', '32 34 28', green) +
      moved(78, -92, hands.grip(), [-1.2, 1.2], -60),
  };
}

/** 百面客 is too shy for all his faces. */
function manyFaces(): Hero {
  // The skirt repeats belt and waist exactly, -152 and 32, and the sleeves start at ±30, inside
  // the shoulder of 40.
  const frame = { neck: -238, shoulder: 40, belt: -152, waist: 32 };
  // Worn as skirt, jacket and both sleeves, with red as the second colour on each of them.
  const robe = ['#a894e0', '#5c4898', '#2c2058'] as const;
  // The number chooses the look. Odd ones get arched, shut eyes and even ones slanted strokes;
  // multiples of 3 frown and the others smile. So 0 is slanted and frowning, 1 arched and smiling,
  // 3 arched and frowning, and from 6 on the looks repeat in new colours.
  const mask = (tone: Paint, at: number) =>
    lit('M-32,-30 C-20,-46 20,-46 32,-30 C38,4 20,36 0,40 C-20,36 -38,4 -32,-30Z', tone, { depth: 5 }) +
    both(line(at % 2 ? 'M7,-8 q8,-10 16,0' : 'M7,-12 L22,-6', LINE, 4)) +
    line(at % 3 ? 'M-13,10 Q0,24 13,10' : 'M-13,18 Q0,8 13,18', LINE, 4);
  // The order is that of the fan from left to right, and the position in the list also decides the
  // expression.
  const tones: Paint[] = [white, red, yellow, blue, purple, green, pink, orange, navy];
  // The rods turn round (0, -214) in steps of 26, from -104 through 0 for the fifth to 104 for the
  // ninth. The fan is even only with nine colours: a tenth would stand at 130 and need a new start
  // angle. Each mask reaches down to -166 and so covers the end of its rod at -176.
  const ribs = tones
    .map((tone, at) => moved(0, -214, rod('M0,-30 V-176', gold, 6, 4) + moved(0, -206, mask(tone, at)), 1, -104 + at * 26))
    .join('');
  // The held mask uses number 1, the smiling look, at 1.9 times the size. It is centred on x 46
  // and spans roughly -15 to 107, so one side of the real face still peeps out. Its stick comes
  // down at x 60, where the hand at (62, -184) closes over it.
  return {
    light: [0, -280, 220, '#e8c8ff'],
    layers: [
      part('back', ribs),
      skirt([-32, 32, -152], [-86, 86, -10], robe, 8, red),
      sleeve([-30, -210], [-92, -170], robe, red) + moved(-104, -162, hands.open(), [-1, 1], 16),
      jacket(frame, robe, red) + sash(frame, gold),
      moved(
        0,
        -240,
        locks(['-50,-110 -74,-60 -66,-10 -74,10'], 24, black) +
          face('youth', { left: [18, 20, 10, 5], right: [18, 20, 10, 5], eyes: [14, 13], iris: [...WARM], mouth: mouths.flat }) +
          cap([72, -48], [-72, -48], '62,-98 34,-120 0,-110 -34,-120 -62,-98', black) +
          ball(0, -190, 22, black),
      ),
    ],
    front:
      part(
        'weapon',
        moved(
          46,
          -306,
          moved(0, 0, mask(white, 1), 1.9) +
            disc(-34, 14, 13, '#f0707060') +
            disc(34, 14, 13, '#f0707060') +
            solid('M0,-66 L10,-48 L0,-34', gold, { depth: 2, line: 2 }) +
            rod('M14,72 V150', gold, 7),
        ),
      ) +
      sleeve([30, -210], [66, -186], robe, red) +
      moved(62, -184, hands.grip(), 1.1, 6),
  };
}

/** 催眠先生: his watch works, on him. */
function hypnotist(): Hero {
  // The skirt has the waist's width, 34, and starts two above the belt, so the sash painted later
  // hides its edge.
  const frame = { neck: -234, shoulder: 42, belt: -150, waist: 34 };
  // Skirt, sleeves and sash share it; the jacket between them is purple, which makes it look like
  // a waistcoat over the gown.
  const gown = ['#a8bcf4', '#5c74c4', '#2c3c7c'] as const;
  // The origin is the top of the chain, where the hand holds it, so a turn swings the watch like a
  // pendulum. At turn -9 from (112, -244) the middle of the dial goes to about (133, -112). The
  // chain ends at 96, two units inside the case, and the purple spiral lies over the dial.
  const watch =
    line('M0,0 V96', LINE, 7) +
    line('M0,0 V96', gold[1], 3.4) +
    bowl(0, 134, 40, 40, gold) +
    disc(0, 134, 31, '#fff8f0', `stroke="${LINE}" stroke-width="2.6"`) +
    line('M0,134 c0,-7 10,-7 10,2 c0,11 -18,11 -18,-2 c0,-17 27,-17 27,3 c0,20 -35,20 -35,-3', '#8448b8', 5);
  // The watch is followed by the sleeve and then the hand, so the fingers close over the chain.
  // The eyeglass is 90 percent opaque and lets a trace of the eye through. The white band hides
  // the lower edge of the nightcap, and the bobble covers its tip near (112, -66). The floating
  // line is two zigzags, a large one and a small one.
  return {
    light: [60, -230, 190, '#d8b0ff'],
    layers: [
      skirt([-34, 34, -152], [-82, 82, -10], gown, 6),
      sleeve([-32, -206], [-76, -130], gown, gold) + moved(-80, -112, hands.open(), [-1, 1], 80),
      part('weapon', moved(112, -244, watch, 1, -9)) + sleeve([32, -206], [96, -238], gown, gold) + moved(110, -244, hands.grip(), 1.1, 30),
      jacket(frame, purple, gold) + sash(frame, gown),
      moved(
        -2,
        -236,
        face('youth', { left: [14, 22, 16, 6], right: [14, 22, 16, 6], dreams: true, mouth: line('M-8,2 Q0,8 8,2', '#7a2430', 3.4) }) +
          lit('M0,-26 C-16,-36 -34,-28 -46,-40 C-40,-16 -18,-12 0,-18 C18,-12 40,-16 46,-40 C34,-28 16,-36 0,-26Z', black, {
            depth: 3,
            line: 2.6,
          }) +
          disc(22, -34, 21, '#c8f4ff', `stroke="${LINE}" stroke-width="2.6" opacity=".9"`) +
          oval(16, -42, 6, 4, '#fff') +
          lit(
            'M-74,-96 C-80,-180 -20,-214 44,-194 C104,-172 118,-110 112,-66 C100,-104 84,-124 66,-130 L72,-100 Q0,-126 -74,-96Z',
            yellow,
            {
              depth: 9,
              inside: [
                [-40, -150],
                [6, -176],
                [52, -160],
                [-10, -134],
              ]
                .map(([x, y]) => moved(x!, y!, shape('M6,-12 C-10,-10 -10,12 6,12 C-2,6 -2,-6 6,-12Z', '#8458c0')))
                .join(''),
            },
          ) +
          lit('M-80,-108 Q0,-140 78,-108 L76,-86 Q0,-116 -78,-86Z', white, { depth: 4 }) +
          ball(112, -58, 15, white),
        1,
        -6,
      ),
    ],
    float: line('M-128,-420 h26 l-26,32 h26 M-112,-340 h16 l-16,20 h16', '#fff4c8', 7),
  };
}

/** 金蟾老爷: his tongue is the red carpet. */
function goldenToad(): Hero {
  // Feet, fingers, eye mounds and head are separate shapes in this one set, so their joins blend.
  const skin = ['#fff0a0', '#e8b838', '#946818'] as const;
  // The leg and two toes go to lit as one list, so they count as a single shape with common
  // shading. Each path has two points and two widths, and the toes start inside the leg, at x 84
  // of 100.
  const foot = (side: number) =>
    part(
      'leg',
      lit(
        [
          along(`${side * 60},-34 ${side * 100},-14`, '40 26'),
          along(`${side * 84},-16 ${side * 146},-2`, '20 9'),
          along(`${side * 84},-12 ${side * 120},4`, '18 8'),
        ],
        skin,
        { depth: 5 },
      ),
      [side * 60, -50],
      [side * 100, -10],
    );
  // Three fingers fan out from the wrist at turns of 14, 46 and 80. Side multiplies the whole sum,
  // so the left hand gets -14, -46 and -80 and is a true mirror image. Each ball covers the end of
  // its rod.
  const fingers = (side: number) =>
    part(
      'hand',
      [-46, -14, 20]
        .map((turn) => moved(side * 142, -206, rod('M0,0 V-34', skin, 9) + ball(0, -38, 8, skin), 1, side * (60 + turn)))
        .join(''),
      [side * 142, -206],
    );
  // It stops at x 128, short of the wrist at 142, and is painted after the fingers so that the
  // cuff covers where they begin.
  const arm = (side: number) => sleeve([side * 60, -186], [side * 128, -202], purple);
  // The mounds and eyes come before the broad head, whose upper edge cuts off their lower part.
  // The tongue is in front and counts from the ground: its top at -212 is -12 for a head placed at
  // -200, inside the open mouth. It widens from 42 to 66 on each side, and its diamonds grow from
  // 1 to 1.48, so it seems to come towards the viewer. The thick rod covers the end as the
  // unrolled edge of the carpet.
  return {
    light: [0, -280, 210, '#ffe890'],
    layers: [
      foot(1) + foot(-1),
      fingers(-1) + arm(-1) + fingers(1) + arm(1),
      part(
        'trunk',
        lit('M-78,-210 C-120,-170 -132,-70 -104,-26 Q0,-6 104,-26 C132,-70 120,-170 78,-210Z', purple, {
          depth: 14,
          inside: both(
            [-150, -86]
              .map(
                (y) => disc(80, y, 17, 'none', `stroke="${gold[1]}" stroke-width="5"`) + line(`M80,${y - 9} v18 M71,${y} h18`, gold[1], 5),
              )
              .join(''),
          ),
        }),
        [0, -206],
        [0, -90],
      ),
      moved(
        0,
        -200,
        both(bowl(58, -106, 42, 40, skin)) +
          eyes(
            { left: [0, 2, 2, 0.1], right: [0, 2, 2, 0.1], eyes: [21, 19], iris: ['#1c4c10', '#5cac34 52%', '#d8ffa0'], brows: 'none' },
            -108,
            58,
          ) +
          shape('M-60,-112 Q0,-130 60,-112 V-80 H-60Z', ink[2]) +
          lit('M0,-104 C90,-104 150,-70 150,-30 C150,14 80,30 0,30 C-80,30 -150,14 -150,-30 C-150,-70 -90,-104 0,-104Z', skin, {
            depth: 13,
          }) +
          both(oval(16, -66, 4, 3, LINE) + disc(110, -54, 9, '#c89428') + disc(92, -74, 6, '#c89428')) +
          lit('M-116,-40 C-60,-22 60,-22 116,-40 C104,6 50,14 0,14 C-50,14 -104,6 -116,-40Z', ['#8c2434', '#5c1424', '#300810'], {
            depth: 4,
          }) +
          lit('M-58,-116 C-58,-160 58,-160 58,-116 Q0,-136 -58,-116Z', ink, { depth: 6 }) +
          lit('M-62,-118 Q0,-140 62,-118 L60,-102 Q0,-122 -60,-102Z', red, { depth: 3 }) +
          ball(0, -158, 10, red) +
          ball(0, -122, 8, jade),
      ),
    ],
    front: part(
      'trunk',
      lit('M-42,-212 H42 L66,-12 Q0,-2 -66,-12Z', red, {
        depth: 9,
        inside:
          line('M-32,-212 L-52,-8 M32,-212 L52,-8', gold[0], 4) +
          [-176, -130, -84, -40].map((y, at) => moved(0, y, shape('M0,-15 L11,0 L0,15 L-11,0Z', gold[1]), 1 + at * 0.16)).join(''),
      }) + rod('M-78,-10 H78', red, 20),
    ),
  };
}

/** By the number of their figures. */
export const wanted: Record<number, () => Hero> = {
  2021: lampEater,
  2022: nineNecks,
  2023: nineBabies,
  2024: mountainMover,
  2025: moonThief,
  2026: falseWealth,
  2027: manyFaces,
  2028: hypnotist,
  2030: goldenToad,
};
