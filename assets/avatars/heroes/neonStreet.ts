/**
 * Neighbours of the neon street, at large size: each with a gesture that tells one sentence, and a
 * light of their own.
 */

import {
  along,
  around,
  ball,
  corners,
  cutStone,
  LINE,
  lit,
  type Paint,
  type Point,
  paints,
  part,
  pleat,
  roundPath,
  solid,
  spark,
  times,
} from '#art/brushes/index';
import {
  bareChest,
  boot,
  bun,
  cap,
  cuff,
  eye,
  eyes,
  face,
  type Hero,
  hands,
  jacket,
  limb,
  locks,
  mouths,
  pole,
  sash,
  skirt,
  sleeve,
  spikes,
} from '#art/heroes/index';
import { disc, line, moved, oval, shape } from '#art/picture';

/**
 * Builds five figures as strings of SVG markup, one function per figure, reachable from elsewhere
 * only through the table at the end. Heights count upward from the ground as negative y, so feet
 * stand near y 0 and heads near -300. Each function first draws its props around an origin of
 * their own, then puts them in place with moved while it assembles the Hero. Joined markup paints
 * in order, so whatever comes later in a string covers what came before, and swapping two pieces
 * changes what hides what. Nothing is shared between figures but the imported brushes and paints,
 * and each call builds its strings anew.
 */
const {
  gold,
  silver,
  iron,
  wood,
  leather,
  white,
  ink,
  red,
  orange,
  yellow,
  green,
  moss,
  bamboo,
  jade,
  cyan,
  blue,
  navy,
  purple,
  tan,
  black,
} = paints;

/** 石魁 found a stone that talks, and wants you to hear it. */
function stoneSpirit(): Hero {
  // Three tones from light to dark, the order in which other code here picks single tones by
  // index. The const assertion keeps the tuple of three, where a plain array would widen to
  // string[].
  const rock = ['#ccd1e2', '#8d94b0', '#4b5276'] as const;
  // Corners are given relative to the block's own centre, as many as the stone needs. The foot at
  // (2, -20) with a corner at (38, 22) therefore reaches (40, 2), just under the ground line.
  const block = (x: number, y: number, ...outline: Point[]) =>
    moved(x, y, cutStone(outline, rock, { isGlossy: false, flat: 0.62, rise: -4 }));
  // Drawn once for the right and mirrored by the scale [side, 1], which also flips the offsets
  // inside. The right foot spans x 10 to 86 and the left one -86 to -10, so 20 units stay free
  // between them. The foot comes second in the string and covers the lower edge of the shin.
  const leg = (side: 1 | -1) =>
    moved(
      side * 46,
      0,
      block(0, -64, [-22, -28], [20, -28], [24, 24], [-22, 24]) + block(2, -20, [-32, -24], [4, -28], [32, -18], [38, 22], [-38, 22]),
      [side, 1],
    );
  // Looks to the right, since it is placed left of the figure at x -122 and should face it. The
  // white dot of the eye has to follow the dark one or it would vanish beneath it.
  const bird =
    lit('M-30,2 L-52,-6 L-34,-10 C-30,-34 -2,-38 10,-20 L24,-14 L10,-8 C8,12 -20,18 -30,2Z', blue, { depth: 5 }) +
    lit('M-6,4 C4,2 8,-6 8,-10 C0,-14 -12,-10 -14,2Z', orange, { depth: 2, line: 0 }) +
    lit('M-28,-4 C-20,-18 -8,-16 -6,-6 C-12,4 -22,6 -28,-4Z', navy, { depth: 3, line: 2 }) +
    lit('M9,-21 L27,-13 L9,-9Z', yellow, { depth: 2, line: 2.4 }) +
    disc(0, -18, 3.4, '#1c0c14') +
    disc(-1, -19, 1.2, '#fff');
  // The crystals stand at -15, 15 and then 0, so that the middle one overlaps its neighbours. Zero
  // is falsy, which gives only the middle one 12 more units: its tip lies at 16 - 38 = -22, the
  // others at 16 - 26 = -10. The opening ends at -26, so a taller crystal would soon stick out of
  // it.
  const geode =
    moved(0, 0, cutStone(corners(7, 42, 40, 12), rock, { isGlossy: false, flat: 0.84 })) +
    oval(0, -2, 27, 24, '#4a2c78', `stroke="${LINE}" stroke-width="2.6"`) +
    [-15, 15, 0].map((x) => moved(x, 16, solid(`M0,${-26 - (x ? 0 : 12)} L8,-18 L8,0 L0,2`, purple, { depth: 3, line: 2 }))).join('');
  // Painted from the largest disc to the smallest, or the halo would cover the eye. The last two
  // digits of the halo's colour are its alpha, 60 in hex or about 38 per cent. The height is fixed
  // at -52, the same number that eyes receives below, so change both together.
  const glow = (x: number) =>
    disc(x, -52, 18, '#ffb04060') + disc(x, -52, 11, '#ffb238', `stroke="${LINE}" stroke-width="3"`) + disc(x - 3, -55, 4, '#fff6d0');
  // Open strokes in the coordinates of the whole figure, not of the trunk. The same path is drawn
  // twice, 5 wide in orange and then 2 wide in pale yellow, which leaves 1.5 of orange on either
  // side as a glow.
  const cracks = 'M-40,-176 L-62,-182 M40,-172 L58,-160 L76,-164 M4,-128 L10,-112 L2,-98 M-14,-208 L-26,-222';
  // The light at (122, -210) belongs to the geode at (128, -222); move one and the other should
  // follow. The little tree uses the double stroke as well: 9 wide in the line colour, then 4.4 in
  // wood, which leaves an outline of 2.3. Rows of leaves and moss need all three numbers, because
  // the exclamation marks only silence the compiler and a missing one would end up in the path as
  // undefined or NaN.
  return {
    light: [122, -210, 150, '#ffc070'],
    layers: [
      lit('M-120,-300 L-84,-276 L-66,-230 L-112,-238Z', orange, { depth: 8 }),
      leg(-1) + leg(1),
      part(
        'arm',
        block(-104, -190, [-22, -36], [16, -44], [26, 10], [4, 44], [-20, 30]) +
          block(-120, -118, [-26, -40], [14, -44], [32, -8], [14, 44], [-20, 42], [-38, 8]),
        [-96, -214],
        [-120, -96],
      ),
      part('arm', block(94, -196, [-22, -34], [16, -36], [30, 6], [10, 40], [-22, 28]), [84, -214], [122, -176]),
      part(
        'trunk',
        moved(
          0,
          -160,
          cutStone(
            [
              [-54, -82],
              [52, -84],
              [92, -32],
              [96, 8],
              [56, 82],
              [-50, 82],
              [-98, 0],
              [-98, -36],
            ],
            rock,
            { isGlossy: false, flat: 0.72, rise: -6 },
          ),
        ),
      ) +
        line(cracks, '#ffb040', 5) +
        line(cracks, '#fff0b0', 2) +
        moved(0, -164, cutStone(corners(6, 32, 40), iron, { isGlossy: false, flat: 0.8 }) + cutStone(corners(6, 21, 28), orange)),
      part(
        'weapon',
        moved(128, -222, geode) +
          block(122, -162, [-24, -22], [-8, -30], [20, -24], [34, 4], [10, 32], [-22, 22]) +
          block(100, -186, [-8, -14], [8, -16], [12, 10], [-8, 12]),
      ),
      moved(
        0,
        -246,
        moved(
          0,
          -52,
          cutStone(
            [
              [-62, -46],
              [56, -52],
              [66, -6],
              [54, 54],
              [-24, 56],
              [-60, 36],
            ],
            ['#b4bad2', '#7d84a4', '#474d72'],
            { isGlossy: false, flat: 0.84 },
          ),
        ) +
          moved(3, 0, eyes({ own: glow(-27) + glow(27), left: [0, 0, 0, 0.1], right: [0, 0, 0, 0.1] }, -52, 27)) +
          lit('M-64,-72 L-58,-86 L62,-94 L68,-70 L8,-74 L2,-66Z', rock, { depth: 4 }) +
          lit('M-26,-26 L42,-32 L32,-8 L-8,-4Z', ['#4a3450', '#2c1c38', '#140c1c'], { depth: 3 }) +
          lit('M-12,-27 L2,-28 L0,-16 L-10,-16Z M18,-30 L30,-31 L26,-20 L18,-20Z', white, { depth: 2, line: 2 }) +
          line('M46,-40 l10,10 l-4,12 M-48,-30 l8,8', '#474d72', 3),
        1,
        -3,
      ) +
        lit('M6,-352 C10,-374 4,-390 8,-408', wood, { line: 0 }) +
        line('M4,-350 C8,-374 2,-390 6,-412 M5,-384 L-16,-396 M5,-378 L26,-390', LINE, 9) +
        line('M4,-350 C8,-374 2,-390 6,-412 M5,-384 L-16,-396 M5,-378 L26,-390', wood[1], 4.4) +
        [
          [-24, -402, 18],
          [32, -396, 18],
          [8, -422, 22],
        ]
          .map(([x, y, r]) => lit(roundPath(x!, y!, r!, r! * 0.62), green, { depth: 4, line: 2.8 }))
          .join('') +
        lit(
          [
            [-58, -322, 17],
            [-44, -338, 18],
            [-18, -350, 21],
            [14, -352, 21],
            [42, -344, 19],
            [60, -328, 17],
            [0, -334, 24],
          ].map(([x, y, r]) => roundPath(x!, y!, r!)),
          green,
          { depth: 7 },
        ),
    ],
    float: moved(-122, -250, bird, 1.1) + spark(96, -284, 9) + spark(168, -276, 11) + spark(134, -300, 7),
  };
}

/** 雷震 drums until it rains. */
function thunderer(): Hero {
  // Heights and half widths of the body, read by bareChest and sash. Other pieces repeat the
  // numbers by hand: the skirt starts at -152 with half width 46, the red ball sits at -150 and
  // the head at -244. A change here has to be carried over to them.
  const frame = { neck: -246, shoulder: 60, belt: -150, waist: 46 };
  // Colours hair, cap and hammer head, and its darkest tone the brows. The sign on the drum
  // repeats the middle tone as a literal, so it does not follow a change made here.
  const storm = ['#8cc4ff', '#3474d4', '#183878'] as const;
  // The origin is the root at the shoulder, so the mirrored wing stays attached at x -36. The
  // white claw follows the skin in order to cover its tip; its point lands at (166, -348) on the
  // right and (-166, -348) on the left.
  const wing = (side: 1 | -1) =>
    moved(
      side * 36,
      -206,
      lit(
        'M0,0 C30,-60 60,-104 122,-120 C132,-84 150,-58 158,-20 C140,-30 122,-26 112,-8 C98,-22 78,-18 68,4 C52,-10 30,-6 18,20Z',
        orange,
        {
          depth: 9,
          inside: line('M4,4 C50,-40 90,-80 120,-116 M4,4 C60,-20 90,-30 112,-10 M4,4 C40,0 54,0 68,4', orange[2], 3.4, 'opacity=".7"'),
        },
      ) + lit('M118,-116 L130,-142 L134,-108Z', white, { depth: 2, line: 2.6 }),
      [side, 1],
    );
  // All sizes but the line widths are shares of the radius. With r = 52 the skin reaches 38.5 and
  // the eight studs sit at 45.2, exactly halfway across the rim, because 0.87 is the mean of 0.74
  // and 1. The bolt ends at half the radius and so stays on the skin.
  const drum = (r: number) =>
    lit(roundPath(0, 0, r), red, { depth: r * 0.2 }) +
    lit(roundPath(0, 0, r * 0.74), ['#fffdf0', '#ffeec4', '#d0a060'], { depth: r * 0.14, line: 2.6 }) +
    around(8, disc(0, -r * 0.87, r * 0.07, '#ffe9a0')) +
    shape(
      `M${r * 0.16},${-r * 0.5} L${-r * 0.3},${r * 0.08} H${-r * 0.02} L${-r * 0.16},${r * 0.5} L${r * 0.32},${-r * 0.1} H${r * 0.04}Z`,
      '#3474d4',
    );
  // The origin is the middle of the handle. The head reaches down to -56 and overlaps the handle's
  // end at -60 by 4, which hides the joint. Both x values of an end cap are multiplied by side, so
  // the left cap is a true mirror image, and each cap overlaps the head by 2.
  const hammer =
    lit('M-6,-60 H6 V60 H-6Z', wood, { depth: 3 }) +
    lit('M-46,-106 H46 V-56 H-46Z', storm, { depth: 8, inside: shape('M8,-104 L-16,-78 H-2 L-10,-58 L16,-86 H2Z', '#fff0a0') }) +
    [-1, 1].map((side) => lit(`M${side * 44},-112 H${side * 58} V-50 H${side * 44}Z`, gold, { depth: 4 })).join('');
  // The zigzag is 88 high around its centre, so size 0.8 makes it about 70 high and 0.6 about 53.
  // It turns on the spot, without leaving (x, y).
  const bolt = (x: number, y: number, size: number, turn: number) =>
    moved(x, y, lit('M8,-44 L-22,6 H-4 L-14,44 L22,-12 H4Z', yellow, { depth: 3, line: 2.6 }), size, turn);
  // The drum comes before the arm, so that the hand lies on top of it. With radius 52 at y -52 it
  // stands on the ground and its upper edge is at -104, just below the hand at -108. Hammer and
  // raised hand are both turned by 16 and need the same angle, or the handle would slip out of the
  // grip. The fist follows the hammer, so the fingers close over the wood.
  return {
    light: [120, -390, 150, '#ffe890'],
    layers: [
      part('back', wing(-1) + wing(1)),
      limb('24,-116 34,-74 38,-34', '46 42 34', navy) +
        boot(40, 0, 1, ink) +
        limb('-24,-116 -34,-74 -38,-34', '46 42 34', navy) +
        boot(-42, 0, -1, ink),
      skirt([-46, 46, -152], [-70, 70, -92], navy, 4),
      limb('52,-212 108,-222 118,-282', '38 38 30', tan) +
        cuff(117, -272, 6, gold) +
        moved(128, -322, hammer, 1, 16) +
        moved(120, -296, hands.grip(tan), 1.1, 16),
      bareChest(frame, tan) +
        lit('M-60,-226 L-40,-240 L48,-166 L44,-148Z', leather, { depth: 4 }) +
        sash({ ...frame }, gold) +
        ball(0, -150, 10, red),
      moved(-96, -52, drum(52)) +
        limb('-52,-212 -104,-176 -96,-120', '38 36 28', tan) +
        cuff(-97, -128, 176, gold) +
        moved(-96, -108, hands.grip(tan), 1.1, 80),
      moved(
        0,
        -244,
        spikes(storm, 11, 136) +
          face('veteran', {
            to: [0.2, -0.1],
            left: [6, 20, 24, 10],
            right: [6, 20, 24, 10],
            mouth: moved(0, 0, mouths.laugh, 1.5),
            eyes: [14, 13],
            iris: ['#3c2400', '#d89018 52%', '#fff08c'],
            tone: tan,
            brows: storm[2],
          }) +
          cap([68, -56], [-68, -56], '66,-100 44,-92 30,-126 8,-94 -8,-128 -30,-92 -46,-124 -64,-96', storm),
        1,
        4,
      ),
    ],
    float:
      bolt(170, -430, 0.8, 20) +
      bolt(44, -452, 0.6, -24) +
      bolt(-160, -380, 0.6, -14) +
      line('M-164,-92 q-12,14 -10,36 M-178,-104 q-18,22 -14,56', '#fff0b0', 4, 'opacity=".8"'),
  };
}

/** 龟相 has time, and tea. */
function turtle(): Hero {
  // Much lower than the thunderer: the neck is at -196 instead of -246. The skirt repeats the belt
  // height and the half waist, and the head repeats the neck height, so they have to be changed
  // along with these.
  const frame = { neck: -196, shoulder: 50, belt: -118, waist: 46 };
  const brown = ['#c08a5c', '#8a5438', '#4c2a24'] as const;
  // Two ellipses with one centre, the lower one 16 larger each way, so that its gold is left
  // showing as a rim. Some plates lie beyond the green ellipse, such as those at (±124, -246), so
  // the pattern relies on being passed as inside, which keeps it within the outline.
  const shell =
    lit(roundPath(0, -134, 146, 136), gold, { depth: 8 }) +
    lit(roundPath(0, -134, 130, 120), moss, {
      depth: 12,
      inside: times(19, (at) => {
        // Turns a running number into a row and a position counted from the middle. Rows alternate
        // between whole and half steps, as in a honeycomb: 0 gives row 0 at -2, and 6 gives row 1
        // at -0.5, which becomes (-31, -192). The tests must stay in rising order, since each one
        // relies on the one before having failed.
        const [row, x] = at < 5 ? [0, at - 2] : at < 9 ? [1, at - 6.5] : at < 14 ? [2, at - 11] : [3, at - 15.5];
        // A plate is 56 wide, so the step of 62 leaves a gap of 6. Because of the slanted edges
        // the rows would interlock at a step of 50 (33 + 17); with 54 a seam of 4 stays open,
        // which the stroke fills.
        return moved(
          x * 62,
          -246 + row * 54,
          shape('M0,-33 L28,-17 V17 L0,33 L-28,17 V-17Z', green[1], `stroke="${moss[2]}" stroke-width="4"`),
        );
      }),
    });
  // Only the position changes with side, so both feet have their toes in the same order rather
  // than mirrored. The highest toe ends near -10, clear of the robe's hem at -18.
  const feet = [-1, 1]
    .map((side) =>
      moved(
        side * 36,
        -4,
        lit([roundPath(-12, 2, 11, 8), roundPath(2, 3, 12, 9), roundPath(16, 2, 11, 8)], green, { depth: 3, line: 2.8 }),
      ),
    )
    .join('');
  // Steam first, so that the cup hides its lower ends, and tea last, to lie over the rim at -28.
  // The blue wave starts at -25 and its three curves add 16, 16 and 18, which brings it to 25, the
  // same distance from the other side.
  const cup =
    line('M-10,-44 q-8,-12 0,-22 q8,-10 0,-20 M8,-44 q-8,-12 0,-22 q8,-10 0,-20', '#ffffff', 4.4, 'opacity=".75"') +
    lit('M-29,-28 H29 C28,0 16,12 0,12 C-16,12 -28,0 -29,-28Z', white, {
      depth: 6,
      over: line('M-25,-12 q8,-7 16,0 q8,7 16,0 q8,-7 18,0', blue[1], 3.6),
    }) +
    oval(0, -28, 28, 7.6, '#a85c28', `stroke="${LINE}" stroke-width="3"`);
  // Five points and five widths, one for each, thinning from 16 to 7 towards the tip of the crook.
  // The crook begins 8 below the top of the pole and is painted over it to hide the joint. The
  // staff is placed at -196, so its lower end at 196 comes to rest on the ground.
  const staff = pole(0, -54, 196, 0, wood) + lit(along('0,-46 -4,-72 14,-90 36,-80 38,-60', '15 16 16 14 7'), gold, { depth: 4 });
  // One object for both eyes keeps the gaze parallel, as both receive the same direction. The
  // brows are switched off because the white ones below take their place.
  const calm = { eyes: [16, 9] as const, to: [-0.4, 0.2] as const, iris: ['#3c1c0c', '#9c5c20 52%', '#e8b850'], brows: 'none' };
  // Drawn for the right side only; the left one is the same markup scaled by -1 around x 0. As the
  // inner end is at x 6, the two stay 12 apart.
  const brow = lit('M6,-92 C24,-112 52,-108 64,-90 C74,-74 72,-52 80,-34 C64,-44 58,-62 54,-76 C40,-88 20,-86 6,-92Z', white, { depth: 4 });
  // On the right the order is staff, sleeve, hand, so the fingers hold the wood; on the left the
  // sleeve follows the open hand and covers its wrist. Lids come after the eyes to half close
  // them, and the wings of the hat come before the crown, which hides their roots. Highlights of
  // the bubbles scale with the radius: r = 12 gives a dot of about 2.9, shifted by 3.6 up and to
  // the left.
  return {
    light: [-116, -250, 140, '#ffe0a0'],
    layers: [
      part('back', shell),
      feet,
      skirt([-46, 46, -118], [-88, 88, -18], brown, 5, green) + lit('M-24,-112 H24 L32,-16 Q0,-6 -32,-16Z', green, { depth: 6 }),
      moved(124, -196, staff, 1, 2) + sleeve([40, -168], [104, -118], brown, green) + moved(116, -116, hands.grip(green), 1.1, 4),
      moved(-108, -176, hands.open(green), [-1.1, 1.1], 8) + sleeve([-40, -168], [-104, -172], brown, green),
      jacket(frame, brown, green, green) +
        sash(frame, gold) +
        ball(0, -115, 9, jade) +
        line('M-30,-104 V-78', gold[1], 3) +
        ball(-30, -76, 9, jade) +
        lit('M-36,-64 H-24 L-22,-40 H-38Z', red, { depth: 3, line: 2.4 }),
      part('held', moved(-140, -192, cup)),
      moved(
        0,
        -196,
        lit('M0,-150 C46,-150 66,-116 64,-78 C63,-44 40,-6 0,0 C-40,-6 -63,-44 -64,-78 C-66,-116 -46,-150 0,-150Z', green, {
          depth: 9,
          inside:
            shape('M-64,-44 Q0,-18 64,-44 V10 H-64Z', ['#e4f4a8'][0]!, 'opacity=".75"') +
            [
              [-44, -92, 7],
              [-52, -72, 5],
              [46, -96, 6],
              [52, -76, 7],
              [12, -112, 5],
            ]
              .map(([x, y, r]) => disc(x!, y!, r!, green[2], 'opacity=".35"'))
              .join(''),
        }) +
          moved(-29, -70, eye(-1, [0, 0, 0, 0.1], calm)) +
          moved(29, -70, eye(1, [0, 0, 0, 0.1], calm)) +
          [-31, 27]
            .map((x) =>
              lit(`M${x - 20},-69 C${x - 16},-92 ${x + 16},-92 ${x + 20},-69 Q${x},-76 ${x - 20},-69Z`, green, { depth: 3, line: 2.6 }),
            )
            .join('') +
          line('M-8,-50 v4 M4,-50 v4', green[2], 5) +
          line('M-44,-30 Q-26,-14 0,-22 Q26,-14 44,-30 M-44,-30 l-6,-5 M44,-30 l6,-5', LINE, 3.6) +
          lit('M-17,-4 C-18,22 -6,44 2,58 C10,42 18,20 17,-4 Q0,4 -17,-4Z', white, {
            depth: 4,
            inside: line('M-6,4 L0,46 M6,4 L3,44', paints.grey[2], 2),
          }) +
          brow +
          moved(0, 0, brow, [-1, 1]) +
          [-1, 1]
            .map((side) =>
              moved(
                side * 62,
                -128,
                line('M0,0 H34', LINE, 9) +
                  line('M0,0 H34', gold[1], 4.4) +
                  lit('M26,0 C36,-18 84,-18 96,-4 C92,14 44,18 26,0Z', black, { depth: 4, over: line('M40,0 Q62,-4 84,-3', gold[1], 3) }),
                [side, 1],
              ),
            )
            .join('') +
          lit('M-48,-134 C-50,-196 -30,-214 0,-214 C30,-214 50,-196 48,-134Z', black, { depth: 8 }) +
          lit('M-68,-104 C-72,-140 -58,-160 0,-160 C58,-160 72,-140 68,-104 Q0,-124 -68,-104Z', black, {
            depth: 7,
            over: line('M-66,-108 Q0,-128 66,-108', gold[1], 5),
          }) +
          moved(0, -138, solid('M0,-16 L13,0 L0,16', jade, { depth: 3, line: 2.6 })),
        1.04,
        -2,
      ),
    ],
    float: [
      [172, -400, 12],
      [146, -436, 7],
      [190, -368, 6],
      [-184, -370, 8],
    ]
      .map(
        ([x, y, r]) =>
          disc(x!, y!, r!, '#d8f6ff40', 'stroke="#d8f6ff" stroke-width="2.6"') + disc(x! - r! * 0.3, y! - r! * 0.3, r! * 0.24, '#fff'),
      )
      .join(''),
  };
}

/** 机弩's newest one has blown up only once. */
function tinkerer(): Hero {
  // Jacket and sash read these numbers, while the skirt states its own: half width 34 as here, and
  // a top at -170, 2 above the belt, so that no gap opens under the jacket.
  const frame = { neck: -250, shoulder: 42, belt: -168, waist: 34 };
  const brown = ['#c8925c', '#8c5634', '#4c2a20'] as const;
  // The disc is painted after the teeth and hides their roots. With r = 16 a tooth reaches from
  // 9.6 to 20.5, so about 4.5 of it shows. The hole is a dark disc and not an opening; whatever
  // lies behind the cog does not show through.
  const cog = (x: number, y: number, r: number, tone: Paint) =>
    moved(
      x,
      y,
      around(8, lit(`M${-r * 0.2},${-r * 1.28} H${r * 0.2} V${-r * 0.6} H${-r * 0.2}Z`, tone, { depth: 1, line: 2.4 })) +
        lit(roundPath(0, 0, r), tone, { depth: r * 0.3, line: 2.4 }) +
        disc(0, 0, r * 0.36, LINE),
    );
  // Drawn pointing up and tilted only when it is placed. The string comes first and runs behind
  // bow and stock. The cogs are about 34.4 apart and their teeth reach 20.5 and 14.1, so the tips
  // just meet; change a radius and the distance has to change with it.
  const crossbow =
    line('M-86,14 L0,40 L86,14', '#f6f0ff', 2.8) +
    lit(along('-90,16 -56,-20 0,-36 56,-20 90,16', '4 14 18 14 4'), silver, { depth: 4 }) +
    solid('M0,-70 L9,-58 L10,76 L0,80', wood, { depth: 4 }) +
    solid('M0,-108 L9,-82 L4,-80 L4,-44 L0,-44', gold, { depth: 2, line: 2.6 }) +
    cog(0, -14, 16, gold) +
    cog(20, 14, 11, iron);
  // Three circles without outline in one opaque colour, so their overlaps merge into a single
  // puff. Radii and nearly all offsets grow with r; only the left circle keeps a fixed drop of 4.
  const smoke = (x: number, y: number, r: number) =>
    moved(
      x,
      y,
      [roundPath(-r * 0.9, 4, r * 0.7), roundPath(0, -r * 0.3, r), roundPath(r, r * 0.2, r * 0.72)]
        .map((path) => shape(path, '#b4acd0'))
        .join(''),
    );
  // Works in the coordinates of the head, with the height fixed at -126. The frame is 21 and the
  // lens 13, which leaves a ring of 8. At x -26 and 26 the frames keep 10 units between them for
  // the bridge.
  const goggle = (x: number) =>
    lit(roundPath(x, -126, 21), gold, { depth: 4 }) +
    lit(roundPath(x, -126, 13), cyan, { depth: 4, line: 2.6 }) +
    shape(`M${x - 8},-124 L${x + 2},-136 L${x + 6},-134 L${x - 6},-120Z`, '#fff', 'opacity=".9"');
  // Symmetrical around x 2, not 0: the tips at -42 and 46 are both 44 away. It is shifted by -6
  // when used, because the face looks to the left, and follows the face so as to lie over it.
  const moustache =
    'M2,-30 C-8,-40 -22,-36 -30,-28 C-36,-24 -42,-28 -42,-34 C-50,-22 -36,-10 -22,-14 C-12,-16 -4,-20 2,-22 C8,-20 16,-16 26,-14 C40,-10 54,-22 46,-34 C46,-28 40,-24 34,-28 C26,-36 12,-40 2,-30Z';
  // Index at picks both the place and the colour of a shaft, so the colour list needs an entry for
  // each of 0, 1 and 2; the quiver follows and hides their lower ends. Crossbow and hand share the
  // tilt of -18. That tilt brings the tip to about (-165, -365), and the smoke starts just above
  // it at y -392, so it has to move along with the weapon.
  return {
    light: [-120, -290, 150, '#ffd890'],
    layers: [
      moved(
        66,
        -204,
        [0, 1, 2]
          .map((at) => moved(at * 12 - 10, at * 6, lit('M-5,-86 H5 V0 H-5Z', [red, white, gold][at]!, { depth: 2, line: 2.6 })))
          .join('') + lit('M-26,-36 L28,-24 L16,66 L-30,56Z', leather, { depth: 6 }),
        1,
        16,
      ),
      limb('16,-120 24,-74 30,-34', '34 30 26', paints.cream) +
        boot(32, 0, 1, ink) +
        limb('-16,-120 -26,-74 -32,-34', '34 30 26', paints.cream) +
        boot(-34, 0, -1, ink),
      skirt([-34, 34, -170], [-66, 66, -88], brown, 4, white),
      limb('30,-222 86,-196 50,-156', '28 30 24', brown) + cuff(56, -160, -110, white) + moved(44, -150, hands.grip(), [-1, 1], -70),
      jacket(frame, brown, white) +
        sash(frame, white) +
        lit('M-26,-150 H26 L30,-98 Q0,-90 -30,-98Z', ink, {
          depth: 5,
          over: line('M-26,-104 Q0,-96 26,-104', '#b0a8d0', 2.4, 'stroke-dasharray="6 5"'),
        }) +
        lit('M-17,-138 H17 V-112 H-17Z', black, { depth: 3, line: 2.4 }) +
        line('M-7,-138 V-154 M7,-138 V-152', silver[1], 5) +
        cog(0, -164, 11, gold),
      moved(-132, -262, crossbow, 1, -18) +
        limb('-30,-222 -80,-192 -120,-226', '28 32 26', brown) +
        cuff(-114, -220, -48, white) +
        moved(-127, -234, hands.grip(), 1, -18),
      moved(
        2,
        -250,
        bun(2, -194, 27, black) +
          locks(['-52,-116 -74,-70 -66,-30 -74,-14', '52,-116 74,-70 66,-30 74,-14'], 24, black) +
          face('youth', {
            to: [-0.45, -0.1],
            left: [14, 22, 15, 6],
            right: [18, 26, 20, 6],
            mouth: moved(0, 4, mouths.laugh),
            eyes: [14, 15],
          }) +
          shape('M40,-44 l12,-4 l4,10 l-8,8 l-12,-4Z M34,-28 l5,2 l-3,5Z', '#4a3c58', 'opacity=".55"') +
          moved(-6, 0, lit(moustache, black, { depth: 3, line: 2.4 })) +
          cap([70, -52], [-70, -52], '62,-104 30,-120 0,-108 -30,-120 -62,-104', black) +
          lit('M-76,-128 Q0,-156 78,-128 L76,-112 Q0,-140 -76,-112Z', leather, { depth: 3 }) +
          goggle(-26) +
          goggle(26),
        1,
        -4,
      ),
    ],
    float:
      smoke(-150, -392, 17) +
      smoke(-122, -430, 23) +
      smoke(-168, -462, 14) +
      spark(-70, -380, 9, '#ffe890') +
      spark(-190, -330, 8, '#ffe890'),
  };
}

/** 笛仙 plays, and the bamboo leans over to listen. */
function flutist(): Hero {
  // The skirt starts at the same height as the belt and is one unit wider than the waist on each
  // side. Sleeves and head carry their own coordinates and do not follow a change here.
  const frame = { neck: -252, shoulder: 40, belt: -170, waist: 30 };
  // Both ribbons have five points to match the five widths, and they run out to a width of 2 at
  // the loose end. A point added to one needs a width too, and the list of widths serves both.
  const silk = ['-30,-216 -110,-226 -154,-150 -126,-70 -176,-24', '30,-200 104,-196 140,-130 116,-66 164,-40'].map((points) =>
    along(points, '12 26 26 20 2'),
  );
  // Rings, holes, cord and tassel are one string with the tube, so they tilt together when it is
  // placed. The tassel starts at 58 and the cord ends at 62, which closes the joint.
  const flute =
    lit('M-60,-8 H138 V8 H-60Z', bamboo, { depth: 4, over: [-30, 28, 88].map((x) => line(`M${x},-8 V8`, bamboo[2], 3)).join('') }) +
    [8, 46, 62, 106].map((x) => oval(x, -2, 4, 2.8, LINE)).join('') +
    [-60, 128].map((x) => lit(`M${x},-10 h12 v20 h-12Z`, gold, { depth: 2, line: 2.6 })).join('') +
    line('M136,8 C146,30 134,44 142,62', red[1], 4) +
    lit('M136,58 H148 L150,88 H134Z', red, { depth: 3, line: 2.4 });
  // (x, y) is the stalk end and not the middle: the leaf turns around it, and at scale 0.8 it
  // reaches about 38 units from there.
  const leaf = (x: number, y: number, turn: number) =>
    moved(x, y, lit('M0,0 C10,-12 32,-12 48,0 C32,8 12,10 0,0Z', bamboo, { depth: 3, line: 2.4 }), 0.8, turn);
  // The head has its own rotation of -20 inside the note, and the whole is then turned by 8. Stem
  // and head share one colour, so their overlap does not show.
  const note = (x: number, y: number, size: number) =>
    moved(x, y, line('M6,0 V-34 Q20,-30 20,-18', '#eaffc8', 4.4) + oval(-1, 1, 8, 6, '#eaffc8', 'transform="rotate(-20)"'), size, 8);
  // Flute, sleeves and hands go into front, apart from layers, because they cross the face and the
  // jacket. Within it each hand follows the flute and its own sleeve. They do not belong to the
  // head, which is tilted by 7 on its own, so a change to that tilt can take the mouth away from
  // the flute. The hair that falls down the back is an early layer, while the cap of hair is drawn
  // with the head.
  return {
    light: [120, -330, 150, '#d0ff9c'],
    layers: [
      lit(silk, jade, { depth: 6 }),
      moved(2, -252, locks(['-10,-176 -96,-150 -112,-50 -84,50', '-10,-170 -82,-130 -96,-30 -66,34'], 40, black)),
      oval(-30, -6, 24, 9, ink[1], `stroke="${LINE}" stroke-width="3"`) + oval(22, -6, 24, 9, ink[1], `stroke="${LINE}" stroke-width="3"`),
      skirt([-31, 31, -170], [-92, 76, -18], green, 5, white) +
        lit('M-14,-164 H12 L20,-22 Q2,-12 -22,-20Z', white, { depth: 5, inside: pleat('0,-160 4,-90 6,-20', 18, paints.grey[2]) }),
      jacket(frame, green, white) +
        sash(frame, white) +
        lit(along('14,-166 30,-130 22,-96 34,-70', '14 16 12 3'), jade, { depth: 4 }) +
        ball(12, -166, 8, jade),
      moved(
        2,
        -250,
        face('youth', {
          to: [0.5, 0.2],
          left: [16, 25, 19, 5],
          right: [16, 25, 19, 5],
          mouth: line('M-5,0 Q0,4 6,-1', '#7a2430', 4),
          dreams: true,
        }) +
          cap([70, -50], [-72, -44], '64,-92 44,-116 16,-134 2,-140 -24,-112 -44,-70 -62,-96', black) +
          bun(-20, -186, 22, black) +
          line('M-44,-174 Q-22,-164 2,-176', green[1], 8) +
          line('M-56,-196 L22,-182', LINE, 8) +
          line('M-56,-196 L22,-182', jade[1], 4.4),
        1,
        7,
      ),
    ],
    front:
      moved(26, -268, flute, 1, -6) +
      sleeve([-26, -224], [54, -248], green, white) +
      moved(64, -266, hands.grip(), 1, 80) +
      sleeve([28, -224], [108, -250], green, white) +
      moved(118, -270, hands.grip(), 1, 80),
    float:
      note(150, -350, 1) +
      note(190, -300, 0.8) +
      note(104, -410, 0.8) +
      leaf(-170, -330, 30) +
      leaf(130, -120, -30) +
      leaf(-160, -30, 10) +
      leaf(150, -40, 24),
  };
}

/** By the number of their figures. */
export const neonStreet: Record<number, () => Hero> = { 1012: stoneSpirit, 1022: thunderer, 1037: turtle, 1040: tinkerer, 1049: flutist };
