/**
 * People of the city whom the player often meets, at large size: each with a gesture that tells one
 * sentence, and a light of their own.
 */

import { along, around, ball, flame, LINE, lit, paints, part, rod, roundPath, solid, spark, times } from '#art/brushes/index';
import {
  beard,
  bun,
  cap,
  circlet,
  cuff,
  face,
  type Hero,
  hands,
  jacket,
  legs,
  limb,
  locks,
  mouths,
  sash,
  shoe,
  skirt,
  sleeve,
} from '#art/heroes/index';
import { disc, line, moved, oval } from '#art/picture';
import * as things from '#art/things/index';

/**
 * Draws large figures of townspeople as strings of picture markup, with one function for each
 * body. Each function builds its props around their own origin, then places them among the layers
 * of a Hero, from back to front, and adds a float of sparks or wind. One of the bodies takes what
 * it holds and its mouth as arguments, and so serves a second person, who is exported separately
 * instead of through the table. The table maps numbers to functions, so nothing is drawn until an
 * entry is called. The functions share the paints and change nothing outside themselves.
 */
const { gold, wood, paper, white, ink, red, orange, yellow, green, jade, pink, purple, black, grey } = paints;

/**
 * 云川 has been in office for three days, and knows the way. What he holds points up and away from
 * him.
 */
function cloudBoy(holds?: string, mouth = moved(0, -2, mouths.laugh, 1.25)): Hero {
  // The jacket and the sash read these measures. The skirt does not, and repeats them as -34, 34
  // and -122, so a new belt or waist has to be entered there as well.
  const frame = { neck: -192, shoulder: 38, belt: -122, waist: 35 };
  // Six overlapping circles, given as x, y and radius, go to lit in one list with a low bar from
  // -96 to 100 that fills the notches between them at the bottom. The exclamation marks are needed
  // because the compiler takes a row for a number list of any length.
  const cloud =
    lit(
      [
        [-92, 2, 20],
        [-58, -10, 30],
        [-16, -16, 34],
        [28, -12, 32],
        [66, -4, 26],
        [98, 4, 18],
      ]
        .map(([x, y, r]) => roundPath(x!, y!, r!))
        .concat('M-96,0 H100 V16 H-96Z'),
      white,
      { depth: 8 },
    ) + line('M-66,-8 q10,-14 20,-2 q2,10 -8,10 M14,-14 q12,-14 22,0 q2,10 -8,10', '#b8a8d8', 3.4);
  // Built on every call but used only if no other thing is passed in. It stands upright around the
  // place where it is gripped, and a replacement should do the same, since both get the same
  // position, size and turn. The five holes run from -78 down to -14, 16 apart.
  const flute =
    lit('M-7,-120 H7 V44 H-7Z', jade, { depth: 4, over: [-104, 26].map((y) => line(`M-7,${y} H7`, gold[1], 7)).join('') }) +
    times(5, (at) => disc(0, -78 + at * 16, 3.4, LINE)) +
    line('M0,44 q12,10 6,22', red[1], 3) +
    lit('M0,64 H12 L15,92 H-3Z', red, { depth: 2, line: 2.4 });
  // Whatever he holds is turned by 48 here. The lamplighter's taper brings a turn of 28, which
  // makes 76 in all, and its flame is turned by -76, so that it burns upright at the end of a
  // slanting stick. If one of the three changes, another must make up for it. The cloud follows
  // the legs, so it can cover the feet.
  return {
    light: [150, -330, 120, '#ffe0a0'],
    layers: [
      lit(along('-10,-368 -60,-404 -104,-384 -142,-404', '16 22 18 3'), red, { depth: 4 }) +
        lit(along('-10,-360 -56,-366 -86,-340 -118,-342', '14 18 14 3'), red, { depth: 4 }),
      legs(orange, ink, 30, 34),
      part('away', cloud),
      skirt([-34, 34, -122], [-58, 58, -62], orange, 4, white),
      limb('-32,-170 -88,-150 -54,-116', '30 34 26', orange) + cuff(-62, -122, 110) + moved(-46, -114, hands.grip(), 0.95, 60),
      moved(112, -224, holds ?? flute, 0.98, 48) +
        limb('32,-170 82,-164 102,-206', '30 34 26', orange) +
        cuff(98, -198, 24) +
        moved(108, -220, hands.grip(), 1, 46),
      jacket(frame, orange, white) + sash(frame, red) + lit(along('14,-116 26,-92 20,-70', '14 15 4'), red, { depth: 3 }),
      moved(
        0,
        -194,
        locks(['-54,-110 -84,-70 -74,-20 -86,4', '54,-110 84,-70 74,-20 86,4'], 36, black) +
          bun(2, -200, 34, black) +
          lit('M-20,-180 Q3,-168 26,-180 L28,-166 Q3,-154 -22,-166Z', red, { depth: 3, line: 2.6 }) +
          face('child', {
            to: [0.5, -0.1],
            left: [24, 28, 15, 5],
            right: [25, 30, 17, 5],
            mouth,
            eyes: [15.5, 17],
            brows: black[2],
          }) +
          cap([76, -50], [-76, -50], '64,-94 48,-112 34,-90 18,-116 -4,-92 -22,-116 -42,-90 -54,-108 -66,-88', black),
        1,
        3,
      ),
    ],
    float: spark(196, -330, 11, '#fff4c0') + spark(150, -384, 8, '#fff4c0') + spark(216, -262, 7, '#fff4c0'),
  };
}

/** 春兰 pours with one hand and counts with the other. */
function innkeeper(): Hero {
  // The arms are not tied to the frame. Sleeve, cuff and hand have places of their own that only
  // fit together, as at the right wrist: the limb ends at 96,-246, the cuff is at 93,-236 and the
  // hand at 100,-258. Move one and the other two must go along.
  const frame = { neck: -250, shoulder: 40, belt: -174, waist: 31 };
  // Six wires from -39 to 39, 15.6 apart. The wires are a single line, since every M in the joined
  // text starts a new stroke. Each wire has one bead above the bar and two below; the lower two
  // sit at 2 and 11 on odd wires and at 4 and 18 on even ones, so the count looks half done.
  const abacus =
    lit('M-58,-34 H58 V34 H-58Z', wood, { depth: 5 }) +
    lit('M-48,-25 H48 V25 H-48Z', ['#fff0d0', '#e8c89c', '#b08458'], { depth: 3, line: 2.2 }) +
    line(
      times(6, (at) => `M${-39 + at * 15.6},-25 V25`),
      wood[2],
      2,
    ) +
    line('M-48,-8 H48', wood[1], 4) +
    times(6, (at) =>
      [-16, at % 2 ? 2 : 4, at % 2 ? 11 : 18]
        .map((y) => oval(-39 + at * 15.6, y, 6.4, 4.2, red[1], `stroke="${LINE}" stroke-width="1.8"`))
        .join(''),
    );
  // The arm with the teapot comes before the jacket, which covers its shoulder, but the one with
  // the abacus comes after, so that the abacus lies in front of the dress. The teapot's negative
  // width mirrors it to pour outwards. Buns and side hair go before the face and the fringe after
  // it, and the whole head then tilts by -4 as one piece.
  return {
    light: [120, -290, 140, '#ffd8a0'],
    layers: [
      shoe(-24, red) + shoe(24, red),
      skirt([-31, 31, -174], [-88, 88, -20], pink, 6, white) +
        lit('M-24,-168 H24 L32,-58 Q0,-46 -32,-58Z', white, { depth: 5, over: line('M-32,-64 Q0,-52 32,-64', green[1], 5) }) +
        moved(0, -100, things.teaCup(jade, orange), 0.34),
      moved(146, -276, things.teapot(jade, gold), [-1.05, 1.05], 16) +
        limb('31,-222 80,-202 96,-246', '30 34 25', pink) +
        cuff(93, -236, 14) +
        moved(100, -258, hands.grip(), 1, 14),
      jacket(frame, pink, white) +
        sash(frame, green) +
        lit('M-16,-180 C-30,-188 -30,-160 -16,-168 H-2 C12,-160 12,-188 -2,-180Z', yellow, { depth: 3, line: 2.6 }) +
        line('M-12,-166 L-18,-134 M-4,-166 L0,-130', yellow[2], 4),
      limb('-31,-222 -82,-196 -80,-158', '30 34 25', pink) +
        cuff(-81, -164, 0) +
        moved(-84, -128, abacus, 0.94, -8) +
        moved(-80, -146, hands.grip(), [-1, 1], 80),
      moved(
        0,
        -252,
        bun(-54, -158, 30) +
          bun(54, -158, 30) +
          locks(['-50,-110 -72,-66 -66,-24 -74,-6', '50,-110 72,-66 66,-24 74,-6'], 26) +
          face('maiden', {
            to: [0.3, 0],
            left: [17, 25, 18, 4],
            right: [17, 26, 19, 4],
            mouth: mouths.laugh,
            eyes: [14.5, 14],
            iris: ['#20401c', '#6ca04c 52%', '#d8f0a0'],
            lashes: true,
          }) +
          cap([74, -36], [-74, -36], '64,-92 34,-118 2,-140 -30,-118 -62,-90') +
          moved(-58, -138, things.blossom(pink, gold), 0.66) +
          lit('M-84,-122 C-96,-116 -106,-118 -114,-108 C-104,-98 -90,-104 -84,-122Z', green, { depth: 3, line: 2.4 }) +
          line('M60,-132 V-104', gold[1], 3) +
          ball(60, -118, 5, jade) +
          ball(60, -104, 5, red),
        1,
        -4,
      ),
    ],
    float: spark(70, -346, 8, '#fff4d0') + spark(-130, -300, 8, '#fff4d0'),
  };
}

/** 夏荷 asks the wind where it is going, and goes there too. */
function ferrywoman(): Hero {
  // No skirt helper is used for her. The dress is a path of its own that starts and ends at -176,
  // 30 to either side, and so repeats the belt and the waist.
  const frame = { neck: -250, shoulder: 39, belt: -176, waist: 30 };
  // The blade starts at 110 and the shaft ends at 130, so the two overlap. Scaled by 0.94 and
  // placed at -214, the blade's tip at 226 comes to about -2, so the oar stands on the ground
  // beside her feet.
  const oar =
    rod('M0,-230 V130', wood, 10) +
    solid('M0,110 C18,116 24,140 22,200 C18,222 8,226 0,226', wood, { depth: 5 }) +
    line('M0,130 V210', wood[2], 3) +
    rod('M-16,-230 H16', wood, 9) +
    lit('M-9,-90 H9 V-64 H-9Z', red, { depth: 3 });
  // One stroke with a curl at its right end, drawn around its own origin so that it can be placed
  // and sized freely.
  const wind = (x: number, y: number, size: number) =>
    moved(x, y, line('M-60,0 C-20,-10 20,10 46,-4 C64,-16 50,-34 38,-24', '#e8fff8', 4, 'opacity=".75"'), size);
  // The loose hair is a layer of its own at the very back, so it does not share the head's tilt of
  // -5. The gold hem repeats the points of the dress's lower edge, each 4 higher, and must be
  // redrawn with it. The holes of the flute in her sash follow its slope of about 0.31: the first
  // is at -24,8 and the last at 18,-5.
  return {
    light: [-120, -320, 150, '#a8f0e0'],
    layers: [
      moved(
        0,
        -250,
        locks(
          [
            '-20,-150 -100,-140 -150,-70 -206,-84',
            '-30,-130 -90,-90 -130,-20 -190,-20',
            '-30,-110 -80,-50 -104,30 -150,50',
            '30,-130 66,-70 60,-10 76,30',
          ],
          38,
          black,
        ),
      ),
      lit('M-120,-4 C-80,-22 80,-22 120,-4 C90,14 -90,14 -120,-4Z', green, {
        depth: 5,
        over: line('M0,-14 L-70,-4 M0,-14 L70,-4 M0,-14 V8', green[2], 2.4, 'opacity=".5"'),
      }),
      shoe(-20, white) + shoe(28, white),
      // The wind takes the hem along.
      lit(
        'M-30,-176 C-50,-120 -90,-70 -140,-52 C-110,-30 -84,-40 -66,-24 C-40,-40 -20,-14 6,-24 C30,-10 52,-18 72,-26 C60,-80 42,-130 30,-176Z',
        jade,
        {
          depth: 9,
          inside: line('M-14,-160 Q-40,-90 -88,-42 M2,-160 Q-6,-80 -26,-28 M18,-160 Q34,-90 40,-24', jade[2], 7, 'opacity=".4"'),
          over: line('M-140,-56 C-110,-34 -84,-44 -66,-28 C-40,-44 -20,-18 6,-28 C30,-14 52,-22 72,-30', gold[1], 7),
        },
      ),
      lit(along('-10,-170 -60,-150 -100,-160 -150,-132', '14 18 16 3'), gold, { depth: 3 }) +
        lit(along('-10,-166 -44,-126 -84,-116 -118,-90', '12 16 14 3'), gold, { depth: 3 }),
      moved(114, -214, oar, 0.94, 3) + sleeve([26, -222], [90, -206], jade) + moved(108, -206, hands.grip(), 1.05, 3),
      sleeve([-26, -222], [-90, -250], jade) + moved(-100, -264, hands.raised(), [-1, 1], -30),
      jacket(frame, jade, white) +
        sash(frame, gold) +
        moved(
          8,
          -166,
          rod('M-44,14 L40,-12', jade, 9) +
            [-24, -10, 4, 18].map((x) => disc(x, 8 - (x + 24) * 0.31, 2.4, LINE)).join('') +
            line('M40,-12 q12,10 4,24', red[1], 3),
        ),
      moved(
        0,
        -252,
        face('maiden', {
          to: [-0.6, -0.3],
          left: [16, 25, 19, 5],
          right: [13, 21, 17, 5],
          mouth: mouths.proud,
          eyes: [14.5, 13],
          iris: ['#0c3044', '#2c8ca8 52%', '#b0f0f0'],
          lashes: true,
          brows: black[2],
        }) +
          cap([74, -36], [-76, -40], '64,-92 40,-124 14,-136 -14,-108 -36,-122 -64,-94', black) +
          circlet(gold, jade) +
          moved(62, -148, things.lotus(pink, white), 0.6, 24),
        1,
        -5,
      ),
    ],
    float:
      wind(-180, -390, 1) +
      wind(-196, -210, 0.7) +
      spark(-70, -440, 8, '#e8fff8') +
      moved(-216, -270, solid('M0,-12 C10,-12 10,4 0,12', pink, { depth: 3, line: 2.2 }), 1, 50),
  };
}

/** 秋菊 draws the circle; the name is up to you. */
function lanternMaker(): Hero {
  // The same four measures as the innkeeper's, which is why the yellow bow at the belt can use the
  // very same path for both. Changing them for one of the two means redrawing her bow.
  const frame = { neck: -250, shoulder: 40, belt: -174, waist: 31 };
  // Handed to each piece of hair and, in its darkest tone, to the brows.
  const hair = ['#f8bc78', '#d07c3c', '#803c20'] as const;
  // The bristles point up, and their tip is 92 from the origin. Placed at 124,-292 and turned by
  // 52, the tip lands near 196,-349, up and out from the hand.
  const brush =
    lit('M-5,-40 H5 V92 H-5Z', red, { depth: 3, over: line('M-5,84 H5', gold[1], 7) }) +
    lit('M-8,-52 H8 V-38 H-8Z', gold, { depth: 3, line: 2.6 }) +
    solid('M0,-92 C6,-78 14,-68 10,-50 L0,-50', ink, { depth: 3, line: 2.6 });
  // The petals meet at the origin, and the orange ball, drawn after them, covers the place where
  // they do.
  const daisy =
    around(12, solid('M0,-30 C8,-28 7,-10 0,0', ['#fffdf0', '#ffe8b0', '#d8a860'], { depth: 2, line: 2.2 })) + ball(0, 0, 9, orange);
  // Turned about its stem. At 56 it is longer than the daisy's petals at 30, so the tips still
  // show when the flower is laid on top.
  const leaf = (turn: number) => moved(0, 0, solid('M0,-56 C16,-44 14,-20 0,0', green, { depth: 4, line: 2.6 }), 1, turn);
  // Built from the bottom up: five strands at heights 76, 56, 36, 16 and -4, swinging 4 to the
  // left and right in turn. They grow from 15 to 21.4 in half width, and as each is taller than
  // the step of 20, it overlaps the one below. The creases change direction with the swing, which
  // makes it read as plaited.
  const braid =
    lit(along('0,96 4,116 -4,138', '16 24 3'), hair, { depth: 4 }) +
    lit('M-11,88 H11 V102 H-11Z', red, { depth: 3, line: 2.6 }) +
    times(
      5,
      (at) =>
        lit(roundPath(at % 2 ? 4 : -4, 76 - at * 20, 15 + at * 1.6, 14 + at), hair, { depth: 5, line: 2.8 }) +
        line(`M${at % 2 ? 12 : -12},${68 - at * 20} q${at % 2 ? -8 : 8},3 ${at % 2 ? -14 : 14},14`, hair[2], 2.4),
    );
  // The mass of hair behind the head comes first of all. The braid is added before the face, so
  // its top is tucked behind the cheek, and as part of the head it shares the tilt: its own 6 and
  // the head's -3 leave it at 3. The leaves and the daisy follow the fringe they are pinned to.
  return {
    light: [130, -330, 140, '#ffd890'],
    layers: [
      moved(0, -250, lit('M-60,-110 C-84,-60 -74,-10 -50,10 C0,24 50,24 76,20 C92,-40 80,-100 60,-120Z', hair, { depth: 7 })),
      shoe(-24, red) + shoe(24, red),
      skirt([-31, 31, -174], [-86, 86, -22], jade, 6, orange),
      lit('M4,-128 H54 L48,-82 Q28,-74 10,-82Z', jade, { depth: 4, over: line('M8,-120 H50', white[0], 2.4, 'stroke-dasharray="6 5"') }),
      moved(18, -130, lit('M-7,-24 L9,-26 L12,6 H-6Z', paper, { depth: 2, line: 2.4 })) +
        moved(38, -130, lit('M-7,-18 L8,-24 L10,6 H-8Z', red, { depth: 2, line: 2.4 })),
      limb('-31,-222 -86,-186 -46,-152', '30 34 25', orange) + cuff(-56, -158, 120) + moved(-42, -150, hands.grip(), 1, 60),
      moved(124, -292, brush, 1, 52) +
        limb('31,-222 86,-204 112,-262', '30 34 24', orange) +
        cuff(108, -252, 22) +
        moved(116, -274, hands.grip(), 1, 50),
      jacket(frame, orange, white) +
        sash(frame, red) +
        lit('M-16,-180 C-30,-188 -30,-160 -16,-168 H-2 C12,-160 12,-188 -2,-180Z', yellow, { depth: 3, line: 2.6 }) +
        line('M-12,-166 L-18,-138 M-4,-166 L0,-134', yellow[2], 4),
      moved(
        0,
        -252,
        moved(-64, 14, braid, 1, 6) +
          face('maiden', {
            to: [0.5, -0.1],
            left: [16, 24, 17, 4],
            right: [17, 26, 19, 4],
            mouth: mouths.laugh,
            eyes: [14.5, 14.5],
            iris: ['#4c200c', '#b06c24 52%', '#ffe08c'],
            lashes: true,
            brows: hair[2],
          }) +
          cap([74, -30], [-76, -28], '64,-92 44,-112 20,-138 -10,-124 -40,-104 -64,-74', hair) +
          moved(-44, -146, leaf(-60) + leaf(-8) + daisy),
        1,
        -3,
      ),
    ],
    float: spark(150, -420, 9, '#fff4c0') + spark(-120, -380, 8, '#fff4c0') + spark(206, -250, 7, '#fff4c0'),
  };
}

/** 留客翁 pours again before anybody can get up. */
function host(): Hero {
  // Broader than the others here, above all at the waist. The skirt's upper edge repeats the 50
  // and the -160.
  const frame = { neck: -250, shoulder: 54, belt: -160, waist: 50 };
  // The cheeks end in 60, an opacity of about 38 percent, so the skin shows through. They sit at
  // -36 and 44 instead of evenly about 0, moved by 4 to the side he looks to. The bun follows the
  // hair over the brow, so it stands on the crown, and the red band comes after it to cover the
  // join.
  return {
    light: [124, -300, 140, '#ffd8a0'],
    layers: [
      shoe(-32, red) + shoe(32, red),
      skirt([-50, 50, -160], [-108, 108, -16], purple, 6) + lit('M-18,-154 H18 L28,-18 Q0,-6 -28,-18Z', gold, { depth: 6 }),
      sleeve([-40, -218], [-110, -204], purple) + moved(-122, -204, hands.open(), [-1.15, 1.15], 10),
      sleeve([40, -218], [104, -226], purple) +
        moved(128, -282, things.gourd(orange, red), 1.15, 24) +
        moved(118, -244, hands.grip(), 1.15, 20),
      jacket(frame, purple, gold) + sash(frame, gold) + ball(0, -156, 9, jade),
      moved(
        0,
        -250,
        locks(['-54,-110 -78,-66 -72,-10 -84,24', '54,-110 78,-66 72,-10 84,24'], 30, grey) +
          face('veteran', { to: [0.4, 0], left: [14, 22, 16, 0.1], right: [14, 22, 16, 0.1], mouth: '', eyes: [14, 11] }) +
          oval(-36, -42, 18, 11, '#f0504c60') +
          oval(44, -42, 17, 11, '#f0504c60') +
          lit(
            'M-52,-88 C-48,-114 -16,-112 -8,-94 C-22,-102 -38,-98 -58,-78Z M14,-94 C22,-112 54,-114 58,-88 L64,-78 C44,-98 28,-102 14,-94Z',
            grey,
            { depth: 2, line: 2.4 },
          ) +
          beard(104, grey) +
          cap([72, -56], [-72, -56], '62,-104 32,-128 0,-134 -32,-128 -62,-104', grey) +
          bun(0, -196, 28, grey) +
          lit('M-24,-182 Q0,-170 24,-182 L26,-168 Q0,-156 -26,-168Z', red, { depth: 3, line: 2.6 }),
        1,
        -4,
      ),
    ],
    float: spark(176, -330, 9, '#fff4d0') + spark(80, -350, 7, '#fff4d0'),
  };
}

/** He lights a lantern again that has gone out; the flame is at the taper's end. */
export const lamplighter = () =>
  cloudBoy(
    moved(
      0,
      0,
      lit('M-5,-150 H5 V60 H-5Z', wood, { depth: 3, over: times(4, (at) => line(`M-5,${-110 + at * 44} H5`, wood[2], 3)) }) +
        moved(0, -146, flame(), 0.8, -76),
      1,
      28,
    ),
    moved(0, -2, mouths.smile, 1.3),
  );

/** By the number of their figures. */
export const townspeople: Record<number, () => Hero> = {
  1061: host,
  // Wrapped so that it is called with no arguments: if the bare function stood here, anything a
  // caller happened to pass would be taken for the thing he holds.
  1903: () => cloudBoy(),
  50001: innkeeper,
  50002: ferrywoman,
  50003: lanternMaker,
};
