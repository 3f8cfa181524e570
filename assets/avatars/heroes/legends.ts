/**
 * Kings, generals and poets, who want to be remembered correctly, at large size: each with a
 * gesture that tells one sentence, and a light of their own.
 */

import { along, ball, LINE, lit, type Paint, paints, part, roundPath, solid, spark, times } from '#art/brushes/index';
import {
  armour,
  beard,
  boot,
  cap,
  cape,
  circlet,
  crown,
  cuff,
  face,
  flameCrown,
  type Hero,
  hands,
  jacket,
  limb,
  locks,
  mouths,
  pointedHat,
  pole,
  sash,
  shoe,
  skirt,
  sleeve,
} from '#art/heroes/index';
import { disc, line, moved, oval, shape } from '#art/picture';
import * as things from '#art/things/index';

/**
 * A paint is used in two ways: handed over whole, as to lit or skirt, or indexed for one flat
 * colour, as in gold[1] or cream[2]. The paints written out by hand here hold three colours from
 * light to dark, so index 2 is the darkest.
 */
const { gold, silver, wood, white, ink, red, orange, jade, navy, purple, pink, grey, cream, black } = paints;

/** 玄机 counts the stars, and one eye on you. */
function seer(): Hero {
  // Y grows downward with the feet near 0, so heights are negative. The skirt repeats waist and
  // belt by hand as [-38, 38, -146]; change them in both places or robe and sash part at the belt.
  const frame = { neck: -236, shoulder: 44, belt: -146, waist: 38 };
  // The star positions stand twice, in the dashed path and in the list, and must move together.
  // The second M returns to the fourth star, -122,-340, to branch to the last one. The ! marks
  // only satisfy the type checker, and join('') keeps the array's commas out of the markup.
  const sky =
    line(
      'M-150,-424 L-124,-402 L-116,-372 L-122,-340 L-160,-330 L-148,-296 M-122,-340 L-112,-306',
      '#d8e4ff',
      2.6,
      'stroke-dasharray="5 6"',
    ) +
    [
      [-150, -424, 14],
      [-124, -402, 9],
      [-116, -372, 10],
      [-122, -340, 12],
      [-160, -330, 14],
      [-148, -296, 11],
      [-112, -306, 9],
    ]
      .map(([x, y, r]) => spark(x!, y!, r!, '#ffffff'))
      .join('');
  // Drawn around its own origin and placed later at 108,-288, so the hand at y -166 grips it 122
  // below that origin. Points and widths pair up in along, six of each here; the curl bends round
  // the jade ball.
  const staff =
    pole(0, -40, 290) +
    lit(along('0,-38 -26,-58 -20,-94 12,-102 30,-80 18,-62', '12 15 16 15 12 6'), wood, { depth: 5 }) +
    ball(4, -76, 13, jade);
  // Later layers cover earlier ones: the staff comes first so that the fingers close over it, and
  // the head last so that the beard falls over the jacket. Beard, hat and hat stars sit inside the
  // head's group and share its tilt of -2.
  return {
    light: [-130, -370, 150, '#a8b8ff'],
    layers: [
      moved(108, -288, staff, 1, 3),
      oval(-30, -5, 26, 9, gold[1], `stroke="${LINE}" stroke-width="3"`) +
        oval(30, -5, 26, 9, gold[1], `stroke="${LINE}" stroke-width="3"`),
      skirt([-38, 38, -146], [-92, 92, -14], purple, 5) +
        lit('M-17,-140 H17 L27,-14 Q0,-4 -27,-14Z', navy, { depth: 5 }) +
        [
          [-2, -100, 8],
          [4, -60, 10],
          [-6, -32, 7],
          [-58, -46, 8],
          [60, -60, 9],
          [46, -100, 6],
        ]
          .map(([x, y, r]) => spark(x!, y!, r!, '#fff0b8'))
          .join(''),
      jacket(frame, purple, navy) + sash(frame, gold),
      sleeve([34, -208], [94, -164], purple) +
        moved(110, -166, hands.grip(), 1, 6) +
        sleeve([-34, -208], [-96, -226], purple) +
        moved(-106, -246, hands.point()),
      moved(
        0,
        -246,
        locks(['-52,-110 -74,-60 -70,0 -62,40', '52,-110 74,-60 70,0 62,40'], 30, grey) +
          face('veteran', {
            to: [-0.2, 0],
            left: [14, 24, 20, 0.1],
            right: [14, 22, 18, 0.1],
            mouth: '',
            iris: ['#14285c', '#3c6cc0 52%', '#b8dcff'],
            winks: true,
          }) +
          lit(
            'M-50,-82 C-46,-104 -18,-104 -10,-88 C-22,-94 -36,-92 -50,-82Z M10,-88 C18,-104 46,-104 50,-82 C36,-92 22,-94 10,-88Z',
            grey,
            { depth: 2, line: 2.4 },
          ) +
          beard(116, grey) +
          pointedHat(purple) +
          [
            [-24, -196, 8],
            [20, -222, 9],
            [38, -180, 6],
          ]
            .map(([x, y, r]) => spark(x!, y!, r!, '#ffe8a0'))
            .join(''),
        1,
        -2,
      ),
    ],
    float: sky,
  };
}

/** 炎姬 dances; the fan is only warm. */
function dancer(dress: Paint = red, trim: Paint = orange): Hero {
  const frame = { neck: -250, shoulder: 38, belt: -178, waist: 28 };
  // Eight points with eight widths, thin at both ends (3 and 2) and widest, 22, at the third. This
  // is only an outline; the first layer paints it with trim, behind the dancer.
  const ribbon = along('-150,-60 -176,-130 -130,-190 -150,-280 -70,-360 40,-400 112,-352 140,-380', '3 16 22 20 18 16 10 2');
  // Scale and turn are applied here, about the fan's own origin, so the later move to 112,-292 is
  // not enlarged by 1.35. The fan takes the dress paint and so changes with it.
  const fan = moved(0, 0, moved(0, 0, things.fan(dress, gold), 1.35, 24));
  // Back hair and head are separate layers because the body goes between them. Both hang from y
  // -250, so a change of height must reach both. Unlike the seer's, these sleeves come before the
  // jacket, which covers their upper ends.
  return {
    light: [0, -250, 190, '#ffc070'],
    layers: [
      lit(ribbon, trim, { depth: 5 }),
      moved(
        0,
        -250,
        locks(['-40,-120 -80,-60 -96,30 -130,80', '-30,-120 -64,-40 -70,50 -92,120', '44,-110 66,-50 62,20 74,60'], 40, black),
      ),
      oval(24, -6, 24, 9, gold[1], `stroke="${LINE}" stroke-width="3"`) +
        oval(-34, -8, 24, 9, gold[1], `stroke="${LINE}" stroke-width="3"`),
      skirt([-28, 28, -178], [-104, 88, -24], dress, 6) +
        lit('M-14,-172 H16 L34,-60 Q12,-48 -8,-62Z', trim, { depth: 5, over: line('M-6,-64 Q12,-52 32,-62', gold[1], 5) }),
      sleeve([-24, -222], [-102, -178], dress) +
        moved(-116, -170, hands.open(), [-1, 1], 20) +
        sleeve([24, -222], [86, -268], dress) +
        moved(112, -292, fan) +
        moved(100, -276, hands.grip(), 1, 30),
      jacket(frame, dress) + sash(frame, gold) + ball(0, -172, 9, jade),
      moved(
        2,
        -250,
        face('maiden', {
          to: [0.35, 0.1],
          left: [13, 22, 17, 5],
          right: [13, 22, 17, 5],
          mouth: mouths.lips,
          eyes: [14.5, 14],
          iris: ['#4a0c18', '#c04428 52%', '#ffb070'],
          lashes: true,
        }) +
          shape('M0,-112 C6,-104 6,-96 0,-90 C-6,-96 -6,-104 0,-112Z', red[1]) +
          cap([74, -30], [-74, -26], '64,-92 40,-120 6,-138 -8,-138 -40,-120 -64,-90', black) +
          flameCrown() +
          [-70, 74].map((x) => line(`M${x},-44 v18`, gold[1], 3) + ball(x, -20, 6, red)).join(''),
        1,
        4,
      ),
    ],
    float: [
      [-160, -380, 10],
      [150, -190, 9],
      [-100, -420, 7],
      [166, -380, 11],
      [-170, -20, 8],
    ]
      .map(([x, y, r]) => spark(x!, y!, r!, '#ffe8a0'))
      .join(''),
  };
}

/** 王者 rests on his sword; twelve stars know him. */
function king(): Hero {
  const frame = { neck: -244, shoulder: 66, belt: -150, waist: 52 };
  // Nine of twelve places on a circle round 0,-330, the same centre as the light. The three left
  // out are at the bottom, where the body stands.
  const stars = times(9, (at) => {
    // Subtracting 4 puts the middle star, at = 4, at angle 0, straight up; the angles then run
    // from -120 to 120 degrees.
    const a = ((at - 4) / 12) * 6.283;
    // Sine gives x and minus cosine gives y, so angles turn clockwise from the top: at 4 lands on
    // 0,-488 and at 7 on 158,-330. Indexes 0, 3 and 6 get the large size 14, a quarter turn apart.
    return spark(Math.round(Math.sin(a) * 158), Math.round(-330 - Math.cos(a) * 158), at % 3 ? 9 : 14, '#fff0b8');
  });
  // The sword points down from its guard; moved to y -134, its tip reaches 14. The shade over the
  // right half runs to x 14, past the blade's edge, and counts on inside being held within the
  // outline.
  const blade =
    lit('M-13,0 L-12,132 L0,148 L12,132 L13,0Z', silver, { depth: 4, inside: shape('M0,0 V148 H14 V0Z', silver[2], 'opacity=".4"') }) +
    lit('M-48,-14 C-20,-4 20,-4 48,-14 C50,4 26,12 0,12 C-26,12 -50,4 -48,-14Z', gold, { depth: 5 }) +
    lit(roundPath(0, -2, 7), red, { depth: 2, line: 2.4 });
  // Only the blade belongs to the weapon part; the hands follow it separately and cover the hilt.
  // The second grip is the first mirrored by a negative x scale, with the opposite turn. The
  // collar's circles and band go into one lit call, and the dark flecks on it alternate between y
  // -226 and -218.
  return {
    light: [0, -330, 190, '#ffd890'],
    layers: [
      cape(156, red),
      limb('28,-120 34,-70 36,-34', '44 40 34', wood) +
        boot(38, 0, 1, red) +
        limb('-28,-120 -34,-70 -36,-34', '44 40 34', wood) +
        boot(-38, 0, -1, red),
      skirt([-52, 52, -150], [-74, 74, -84], red, 4),
      armour(frame, red) + sash(frame, gold),
      limb('-62,-214 -96,-168 -34,-148', '36 38 30', wood) +
        cuff(-42, -148, 88, gold) +
        limb('62,-214 96,-168 34,-148', '36 38 30', wood) +
        cuff(42, -148, -88, gold),
      part('weapon', moved(0, -134, blade)) + moved(-10, -152, hands.grip(), 1.06, 90) + moved(10, -156, hands.grip(), [-1.06, 1.06], -90),
      lit(
        [
          roundPath(-62, -234, 22),
          roundPath(-38, -224, 22),
          roundPath(-12, -218, 22),
          roundPath(12, -218, 22),
          roundPath(38, -224, 22),
          roundPath(62, -234, 22),
          'M-66,-252 H66 V-224 H-66Z',
        ],
        white,
        { depth: 5 },
      ) + [-50, -24, 0, 24, 50].map((x, at) => shape(`M${x},${-226 + (at % 2) * 8} l5,-9 l-5,-3 l-5,3Z`, ink[2])).join(''),
      moved(
        0,
        -250,
        locks(['-54,-110 -76,-60 -70,-10 -78,16', '54,-110 76,-60 70,-10 78,16'], 32) +
          face('veteran', { left: [8, 18, 16, 10], right: [8, 18, 16, 10], mouth: '', eyes: [13, 9.5], to: [0.2, 0.1] }) +
          beard(52) +
          cap([70, -50], [-70, -50], '62,-98 40,-116 0,-122 -40,-116 -62,-98') +
          crown(),
      ),
    ],
    float: stars,
  };
}

/** 红缨 has never come home second. */
function lancer(): Hero {
  const frame = { neck: -248, shoulder: 46, belt: -166, waist: 36 };
  // The pennant is drawn to the left of its pole. A positive turn leans the pole right, so x is
  // mirrored to keep the cloth on the outer side, and the cloth becomes gold instead of red. The
  // pole is a 10 wide dark line under a 5 wide gold one, leaving a rim of 2.5.
  const flag = (turn: number) =>
    moved(
      0,
      -220,
      line('M0,0 V-172', LINE, 10) +
        line('M0,0 V-172', gold[1], 5) +
        lit('M0,-164 L-66,-150 L-50,-128 L-66,-106 L0,-96Z', turn > 0 ? gold : red, {
          depth: 5,
          over: line('M-4,-156 L-56,-145 M-4,-104 L-56,-112', '#fff0c0', 3),
        }) +
        disc(-24, -130, 10, 'none', 'stroke="#fff0c0" stroke-width="4"'),
      [turn > 0 ? -1 : 1, 1],
      turn,
    );
  // The solid outlines trace only the side from x 0 to the right and end on x 0 again, as the
  // petal does. The red tuft comes last to cover the joint of head and shaft near -154.
  const spear =
    lit('M-5,-150 H5 V232 H-5Z', red, { depth: 3, line: 2.8 }) +
    solid('M0,-238 C12,-214 20,-196 18,-182 L7,-154 L0,-154', silver, { depth: 4 }) +
    solid('M0,-160 L14,-152 C22,-130 16,-112 8,-98 L0,-110', red, { depth: 4 });
  const petal = (x: number, y: number, turn: number) =>
    moved(x, y, solid('M0,-12 C10,-12 10,4 0,12', pink, { depth: 3, line: 2.2 }), 1, turn);
  // Spear and gripping hand share a turn of 8; alter one and the other must follow. The red skirt
  // starts 2 higher than the cream one and ends 20 sooner, so it hides the upper edge and leaves a
  // cream hem showing.
  return {
    light: [110, -380, 140, '#ffc8a0'],
    layers: [
      flag(-66) + flag(-38) + flag(38) + flag(66),
      moved(0, -250, locks(['30,-150 96,-130 108,-40 80,30', '40,-140 80,-100 84,-20 60,50'], 40, black)),
      limb('20,-120 28,-74 36,-34', '36 32 28', cream) +
        boot(40, 0, 1, red) +
        limb('-18,-120 -28,-74 -36,-34', '36 32 28', cream) +
        boot(-40, 0, -1, red),
      skirt([-34, 34, -166], [-66, 66, -90], cream, 4) +
        skirt([-38, 38, -168], [-60, 60, -110], red, 3) +
        lit('M-12,-160 H12 L10,-88 L0,-74 L-10,-88Z', ['#c84868', '#8c1c38', '#4c0c20'], { depth: 4 }),
      moved(98, -230, spear, 1, 8) +
        limb('44,-214 84,-196 98,-206', '30 32 26', red) +
        cuff(94, -204, -30, gold) +
        moved(102, -208, hands.grip(), 1, 8),
      limb('-44,-214 -88,-178 -44,-150', '30 32 26', red) + cuff(-52, -156, 110, gold) + moved(-40, -150, hands.grip(), 1, 70),
      armour(frame, red) + sash(frame, gold),
      moved(
        0,
        -250,
        line('M-20,-160 C-60,-250 -130,-240 -134,-170 M20,-160 C60,-250 130,-240 134,-170', LINE, 10) +
          line('M-20,-160 C-60,-250 -130,-240 -134,-170 M20,-160 C60,-250 130,-240 134,-170', gold[1], 5.4) +
          face('maiden', {
            to: [0.3, 0],
            left: [6, 19, 18, 6],
            right: [6, 19, 18, 6],
            mouth: mouths.proud,
            eyes: [14, 12],
            iris: ['#2c0c10', '#9c3c30 52%', '#f0a070'],
            lashes: true,
          }) +
          cap([72, -40], [-74, -40], '64,-96 34,-124 0,-136 -34,-124 -64,-96', black) +
          circlet(),
      ),
    ],
    float: petal(-150, -90, 20) + petal(-120, -30, -40) + petal(150, -110, 70) + petal(130, -40, 10),
  };
}

/** 诸葛 knows how it ends, and fans himself. */
function strategist(): Hero {
  const frame = { neck: -250, shoulder: 42, belt: -164, waist: 34 };
  // The fan arm comes after the jacket and passes in front of it, while the open hand's arm goes
  // behind. In the headgear the navy band must follow the cream dome: at x 0 it spans -147 to -127
  // and hides the dome's lower edge at -138. The jade plate then covers the band.
  return {
    light: [96, -300, 150, '#b8ffe0'],
    layers: [
      shoe(-28) + shoe(28),
      skirt([-36, 36, -164], [-90, 90, -16], cream, 5, navy) +
        lit('M-16,-158 H16 L24,-18 Q0,-8 -24,-18Z', navy, { depth: 5 }) +
        moved(0, -90, things.yinYang(), 0.28),
      sleeve([-30, -222], [-92, -178], cream, navy) + moved(-100, -172, hands.open(), [-1, 1], 24),
      jacket(frame, cream, navy) + sash(frame, navy),
      moved(92, -246, things.plumeFan(white, gold, jade), 1.5, 12) +
        sleeve([30, -222], [80, -186], cream, navy) +
        moved(92, -192, hands.grip(), 1, 4),
      moved(
        0,
        -250,
        locks(['-50,-110 -72,-60 -68,0 -76,40', '50,-110 72,-60 68,0 76,40'], 26, black) +
          face('youth', {
            to: [0.3, 0],
            left: [12, 21, 16, 5],
            right: [16, 26, 20, 5],
            mouth: mouths.proud,
            eyes: [14, 10],
            iris: ['#0c2c2c', '#2c7c74 52%', '#a8e8d0'],
          }) +
          lit('M-4,-20 C-16,-26 -28,-18 -34,-2 C-22,-8 -10,-10 0,-14 C12,-10 24,-8 36,-2 C30,-18 18,-26 8,-20Z', black, {
            depth: 3,
            line: 2.4,
          }) +
          lit('M-8,2 C-12,20 -6,44 4,58 C12,42 14,18 10,2Z', black, { depth: 3 }) +
          cap([70, -52], [-70, -52], '62,-104 30,-124 0,-130 -30,-124 -62,-104', black) +
          lit('M-72,-124 C-74,-190 -40,-222 0,-222 C40,-222 74,-190 72,-124 Q0,-152 -72,-124Z', cream, {
            depth: 9,
            inside: line('M-30,-140 C-34,-180 -20,-206 0,-218 M30,-140 C34,-180 20,-206 0,-218', cream[2], 2.6),
          }) +
          lit('M-74,-132 Q0,-162 74,-132 L74,-112 Q0,-142 -74,-112Z', navy, { depth: 4 }) +
          lit('M-13,-162 H13 V-132 H-13Z', jade, { depth: 4 }),
      ),
    ],
    float: spark(150, -360, 8) + spark(40, -420, 9) + spark(166, -250, 7),
  };
}

/** By the number of their figures. */
export const legends: Record<number, () => Hero> = {
  1002: seer,
  1005: dancer,
  1006: king,
  1015: lancer,
  1030: strategist,
  // Wrapped in arrows because the entries must take no arguments, while dancer listed bare falls
  // back to red and orange. Only dress and trim change; hair, jewels and light stay. A number that
  // is not listed gives undefined at runtime.
  1801: () => dancer(white, silver),
  1802: () => dancer(jade, gold),
};
