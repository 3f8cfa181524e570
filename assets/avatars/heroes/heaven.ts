/**
 * Who serves in heaven, or runs after it, at large size: each with a gesture that tells one
 * sentence, and a light of their own.
 */

import { along, around, ball, both, LINE, lit, paints, roundPath, solid, spark, times } from '#art/brushes/index';
import {
  armour,
  boot,
  cap,
  cape,
  circlet,
  cuff,
  face,
  type Hero,
  hands,
  jacket,
  limb,
  locks,
  mouths,
  sash,
  shoe,
  skirt,
  sleeve,
} from '#art/heroes/index';
import { disc, line, moved, shape } from '#art/picture';

/**
 * Builds three tall figures out of shared pieces of clothing and body, each around a prop of its
 * own, and lists their functions by figure number. A figure sets up a frame, which armour or
 * jacket and sash share, then the prop around its own origin, then the layers from back to front.
 * What a hand holds is painted before that hand, except where the thing rests on the palm or the
 * hand lies on its edge. Positions are written out as plain numbers, so a prop and the hand that
 * holds it have to be moved together.
 */
const { gold, silver, white, red, orange, jade, cyan, navy, tan, grey, leather, paper } = paints;

/** 金甲 guards the southern gate; nobody has told him that it is always open. */
function gateGuard(): Hero {
  const frame = { neck: -250, shoulder: 70, belt: -148, waist: 52 };
  // The ring has a radius of 142 and the twelve rays start at 146, which leaves a thin gap between
  // them. The start of 15 degrees is half the step of 30, so that the top falls between two rays.
  const halo =
    disc(0, -330, 142, 'none', 'stroke="#fff2b8" stroke-width="5" opacity=".8"') +
    moved(0, -330, around(12, shape('M-9,-146 L0,-186 L9,-146Z', '#fff2b8', 'opacity=".75"'), 15));
  // The twelve studs sit at 24 from the middle, on the rim of the disc of 30. The disc of 21 comes
  // after them and covers their inner edge. The ring in the mouth is drawn last and twice, dark at
  // 8 and gold at 4, to give it an outline.
  const lion =
    lit(roundPath(0, 0, 30), gold, { depth: 5 }) +
    around(12, disc(0, -24, 5, gold[1], `stroke="${gold[2]}" stroke-width="1.6"`)) +
    lit(roundPath(0, 0, 21), gold, { depth: 4, line: 2.4 }) +
    line('M-13,-7 l8,4 M13,-7 l-8,4 M0,-2 v8 M-8,8 q8,6 16,0', LINE, 3) +
    line('M-9,12 C-14,36 14,36 9,12', LINE, 8) +
    line('M-9,12 C-14,36 14,36 9,12', gold[0], 4);
  // The red field is some 12 smaller than the gold plate and leaves it as a border. The studs skip
  // the stretch from -34 to 34, because the lion fills 30 each way around the centre.
  const shield =
    lit('M-40,-92 Q0,-112 40,-92 L46,70 L0,108 L-46,70Z', gold, { depth: 7 }) +
    lit('M-29,-80 Q0,-94 29,-80 L34,62 L0,90 L-34,62Z', red, { depth: 7, inside: line('M0,-100 V100', red[2], 3) }) +
    both([-66, -34, 34, 58].map((y) => disc(-22, y, 3.6, '#fff0b8', `stroke="${LINE}" stroke-width="1.6"`)).join('')) +
    lion;
  // The origin lies in the hilt, just under the guard, with the blade going up from it. Sword and
  // hand can therefore be moved to the same point, (130, -232), with the same turn of 7, and the
  // hand closes on the grip. The half-clear strip from x = 0 to 20 darkens one half of the blade.
  const sword =
    solid('M0,-232 L15,-212 L13,-20 L0,-20', silver, { depth: 5, inside: shape('M0,-240 V0 H20 V-240Z', silver[2], 'opacity=".45"') }) +
    lit('M-32,-30 C-12,-22 12,-22 32,-30 C34,-14 18,-8 0,-8 C-18,-8 -34,-14 -32,-30Z', gold, { depth: 4 }) +
    lit('M-6,-8 H6 V30 H-6Z', red, { depth: 2, line: 2.6 }) +
    ball(0, 34, 9, gold);
  // Five rows of six arcs make the scales. An arc is 14 wide, and odd rows shift by 7, half an
  // arc, so that each row fills the gaps of the one before: row 0 starts at -38 and row 1 at -31,
  // 11 lower. The path is written for one hip, and the scale [side, 1] flips it for the other.
  const tasset = (side: number) =>
    moved(
      side * 42,
      -122,
      lit('M-24,-18 H24 L32,34 Q4,48 -28,38Z', gold, {
        depth: 6,
        inside: times(5, (row) =>
          line(
            times(6, (at) => `M${-38 + at * 14 + (row % 2) * 7},${-8 + row * 11} q7,9 14,0`),
            gold[2],
            2,
            'opacity=".7"',
          ),
        ),
      }),
      [side, 1],
    );
  // Three feathers on one side of the helmet, longest on top, each narrowing to 3 at its third
  // point. The other side comes from passing the whole through both.
  const wing = lit(
    [
      along('-70,-120 -98,-150 -112,-206', '26 26 3'),
      along('-70,-108 -104,-128 -128,-174', '24 22 3'),
      along('-68,-96 -102,-104 -130,-138', '20 18 3'),
    ],
    white,
    { depth: 4 },
  );
  // The sword is painted before its arm and hand, so that the fingers go around the grip. On the
  // other side the shield comes after arm and armour, and the hand last, resting on the upper
  // edge; the shield's point at -106 + 108 = 2 stands on the ground. The helmet is drawn over the
  // face, and its outline turns back inside to leave the opening. The plume goes before the
  // helmet, which covers its root.
  return {
    light: [0, -330, 190, '#ffe08a'],
    behind: halo,
    layers: [
      cape(118, red),
      limb('26,-118 36,-74 40,-34', '50 46 38', red) +
        moved(42, 0, boot(0, 0, 1, gold), 1.15) +
        limb('-26,-118 -36,-74 -40,-34', '50 46 38', red) +
        moved(-42, 0, boot(0, 0, -1, gold), 1.15),
      skirt([-50, 50, -150], [-70, 70, -88], red, 4) +
        tasset(-1) +
        tasset(1) +
        lit('M-18,-144 H18 L15,-74 L0,-58 L-15,-74Z', red, { depth: 5, over: line('M-14,-76 L0,-62 L14,-76', gold[1], 4) }),
      moved(130, -232, sword, 1, 7) +
        limb('62,-214 116,-186 126,-220', '40 40 32', red) +
        cuff(124, -210, 14, gold) +
        moved(130, -232, hands.grip(tan), 1.15, 7),
      limb('-62,-214 -122,-212 -118,-192', '40 40 32', red),
      armour(frame, gold, red, cyan) + sash(frame, red) + ball(0, -148, 9, gold),
      moved(-116, -106, shield, 1, -4) + cuff(-118, -208, 8, gold) + moved(-114, -196, hands.grip(tan), 1.15, 0),
      moved(
        0,
        -252,
        lit('M4,-200 C-10,-244 30,-264 70,-246 C104,-230 112,-196 96,-166 C90,-192 70,-206 44,-204 C30,-204 18,-200 14,-190Z', red, {
          depth: 7,
          inside: line('M14,-206 C30,-238 70,-236 92,-196 M20,-200 C40,-218 66,-216 82,-200', red[2], 3, 'opacity=".6"'),
        }) +
          face('veteran', { to: [0.15, 0], left: [5, 16, 18, 9], right: [5, 16, 18, 9], mouth: mouths.flat, eyes: [13, 10], tone: tan }) +
          line('M-12,-6 Q0,-2 12,-6', tan[2], 2.4) +
          lit(
            'M-72,-14 C-90,-130 -54,-196 0,-196 C54,-196 90,-130 72,-14 L50,2 C58,-40 58,-74 50,-98 L0,-112 L-50,-98 C-58,-74 -58,-40 -50,2Z',
            gold,
            { depth: 9, inside: line('M-46,-150 C-36,-172 -20,-182 -8,-184', '#fffbe0', 7, 'opacity=".8"') },
          ) +
          both(wing) +
          solid('M0,-172 L17,-142 L0,-112', red, { depth: 4 }) +
          ball(0, -142, 7, gold),
      ),
    ],
    float: spark(-160, -430, 10, '#fff2b8') + spark(176, -120, 8, '#fff2b8'),
  };
}

/** 烈阳 has run after the sun all his life; today he caught it. */
function sunChaser(): Hero {
  const frame = { neck: -248, shoulder: 58, belt: -158, waist: 42 };
  const ember = ['#ffe08c', '#f8842c', '#a83814'] as const;
  // Gives back paths, not a drawing, so that one call can be shaded and the other filled flat.
  // scale does not move or shorten the flames: it just picks the widths, wide above 0.9 and narrow
  // otherwise. flames(0.6) thus follows the same lines as flames(1) and lies inside it as a bright
  // core.
  const flames = (scale: number) =>
    [
      '-44,-120 -86,-170 -74,-222',
      '-26,-130 -48,-204 -22,-262',
      '0,-136 0,-214 36,-280',
      '26,-130 52,-196 84,-236',
      '44,-118 88,-150 118,-176',
      '-54,-100 -98,-126 -118,-168',
    ].map((points) => along(points, scale > 0.9 ? '64 50 1' : '40 26 1'));
  // The fourteen flames start at 50 from the middle and the gold disc reaches 54, so it must come
  // after them to hide their roots. The dark disc of 40 under the pale one of 37 leaves a line of
  // 3 around the face of the sun. The light of the figure is set at (146, -400), close to this
  // centre.
  const sun = moved(
    148,
    -404,
    around(14, lit('M-11,-50 C-12,-64 6,-68 4,-88 C16,-74 14,-60 11,-50Z', orange, { depth: 3, line: 2.6 })) +
      lit(`${roundPath(0, 0, 54)}`, gold, { depth: 8 }) +
      disc(0, 0, 40, LINE) +
      disc(0, 0, 37, '#fff6c8') +
      disc(0, 0, 37, '#ffd04a', 'opacity=".55"') +
      disc(-8, -8, 22, '#fffdf0', 'opacity=".8"'),
  );
  // Both ends share one list of four widths, so each needs four points. They are the first layer,
  // so they blow out from behind the neck.
  const scarf = ['-30,-246 -100,-262 -146,-220 -196,-236', '-30,-236 -90,-230 -132,-186 -178,-190'].map((points) =>
    along(points, '20 26 22 2'),
  );
  // The sun is painted before the raised arm. The hand at -332 then lies over the lower flames,
  // which reach down to -404 + 88 = -316, and seems to hold them. The boots are turned by -14 and
  // 52 degrees to match the two legs of the stride. On the head the red band comes after flames
  // and fringe and covers the line where they meet.
  return {
    light: [146, -400, 150, '#ffd060'],
    layers: [
      lit(scarf, red, { depth: 5 }),
      limb('22,-120 66,-98 62,-52', '42 40 32', navy) +
        moved(62, -16, boot(0, 0, 1, red), 1, -14) +
        limb('-22,-120 -52,-78 -92,-52', '42 40 32', navy) +
        moved(-110, -26, boot(0, 0, -1, red), 1, 52),
      skirt([-42, 42, -160], [-74, 66, -94], orange, 4, red),
      sun,
      limb('50,-216 112,-236 134,-312', '36 38 30', tan) + cuff(130, -298, 12, gold) + moved(138, -332, hands.grip(tan), 1.15, 10),
      limb('-50,-216 -104,-196 -88,-146', '36 38 30', tan) + cuff(-92, -156, -14, gold) + moved(-84, -136, hands.grip(tan), 1.15, 20),
      armour(frame, orange, gold, red) + sash(frame, red) + ball(0, -156, 9, gold),
      moved(
        4,
        -248,
        lit(flames(1), ember, { depth: 7 }) +
          flames(0.6)
            .map((path) => shape(path, '#ffe48c', 'opacity=".8"'))
            .join('') +
          face('veteran', {
            to: [0.55, -0.45],
            left: [8, 22, 22, 9],
            right: [8, 22, 22, 9],
            mouth: mouths.proud,
            eyes: [14, 13],
            iris: ['#5c1408', '#e8641c 52%', '#ffe070'],
            tone: tan,
            brows: ember[2],
          }) +
          line('M34,-46 l16,12 M32,-34 l12,8', '#c8604c', 3.4) +
          cap([70, -60], [-70, -60], '66,-104 50,-96 28,-128 6,-100 -14,-130 -34,-98 -52,-122 -66,-98', ember) +
          lit('M-72,-116 Q0,-150 74,-116 L73,-98 Q0,-132 -71,-98Z', red, { depth: 4 }) +
          moved(0, -124, solid('M0,-15 L13,0 L0,15', gold, { depth: 3, line: 2.6 })),
        1,
        6,
      ),
    ],
    float:
      spark(40, -490, 9, '#fff0b0') +
      spark(-150, -330, 8, '#ffd890') +
      spark(-170, -120, 7, '#ffd890') +
      line('M-150,-84 h-46 M-140,-58 h-34 M-158,-112 h-24', '#ffe8b8', 4, 'opacity=".6"'),
  };
}

/** 天机 has read tomorrow already, and does not spoil it. */
function stargazer(): Hero {
  const frame = { neck: -252, shoulder: 41, belt: -172, waist: 32 };
  // Each ring is three strokes on one circle: dark at 11, gold at 6, which leaves an edge of 2.5,
  // and a thin highlight 1.4 further out. The 24 ticks lie between the rings, from 115 to 125. The
  // eight points sit across the outer ring and start at 22.5 degrees, half their step of 45, so
  // that none stands right at the top.
  const dial = moved(
    0,
    -322,
    disc(0, 0, 142, '#1c2460', 'opacity=".35"') +
      [142, 110]
        .map(
          (r) =>
            disc(0, 0, r, 'none', `stroke="${LINE}" stroke-width="11"`) +
            disc(0, 0, r, 'none', `stroke="${gold[1]}" stroke-width="6"`) +
            disc(0, 0, r + 1.4, 'none', `stroke="${gold[0]}" stroke-width="1.6"`),
        )
        .join('') +
      around(24, line('M0,-115 V-125', gold[0], 3)) +
      around(8, solid('M0,-156 L7,-142 L0,-128', gold, { depth: 2, line: 2.4 }), 22.5),
  );
  // Takes a tuple, so x, y and r are known to be there and need no !. The places count from the
  // whole picture, not from the dial at (0, -322): (80, -440) is about 142 from that centre and so
  // sits on the outer ring. If the dial moves, the planets must be moved by hand.
  const planet = ([x, y, r]: [number, number, number], tone: (typeof paints)['red' | 'cyan' | 'jade']) => ball(x, y, r, tone);
  // The pages are the same outline drawn a little smaller and higher, after the cover, so that
  // leather shows along the lower edge and the sides.
  const book =
    lit('M-66,-20 C-44,-34 -16,-32 0,-18 C16,-32 44,-34 66,-20 L60,16 C40,6 16,8 0,20 C-16,8 -40,6 -60,16Z', leather, { depth: 5 }) +
    lit('M-58,-28 C-40,-40 -16,-38 0,-24 C16,-38 40,-40 58,-28 L53,6 C36,-2 14,0 0,12 C-14,0 -36,-2 -53,6Z', paper, {
      depth: 5,
      inside: line('M0,-24 V12', paper[2], 3),
    });
  // The stars in the float repeat these five corners, the lowest set 4 higher. Line and stars are
  // separate lists, so a corner has to be changed in both.
  const rising = 'M-116,-262 L-142,-300 L-104,-330 L-126,-372 L-86,-398';
  // The long hair is a layer of its own near the back, at the same (0, -252) as the head, so that
  // it falls behind the shoulders. On the skirt the first four stars sit on the corners of the
  // dashed line above them, and the other three are loose. The ! marks are there because a plain
  // list of lists does not promise three numbers to a row; they check nothing, so a short row
  // would end up in the drawing.
  return {
    light: [-112, -280, 160, '#b8c8ff'],
    layers: [
      dial,
      moved(
        0,
        -252,
        locks(
          ['-44,-130 -84,-80 -82,-24 -62,2', '44,-130 84,-80 82,-24 62,2', '-30,-110 -64,-50 -60,0 -44,18', '30,-110 64,-50 60,0 44,18'],
          36,
          grey,
        ),
      ),
      shoe(-26) + shoe(26),
      skirt([-32, 32, -172], [-94, 94, -18], navy, 6) +
        lit('M-15,-166 H15 L26,-20 Q0,-10 -26,-20Z', ['#5468b8', '#2c3c84', '#141c4c'], {
          depth: 5,
          over: line('M0,-140 L8,-112 L-8,-84 L6,-54', '#ffe8a0', 2, 'stroke-dasharray="4 5"'),
        }) +
        [
          [0, -140, 6],
          [8, -112, 8],
          [-8, -84, 7],
          [6, -54, 9],
          [-58, -54, 7],
          [60, -70, 8],
          [46, -36, 5],
        ]
          .map(([x, y, r]) => spark(x!, y!, r!, '#ffe8a0'))
          .join(''),
      moved(-112, -214, hands.open(), [-1.1, 1.1], 6) + sleeve([-28, -222], [-96, -206], navy),
      sleeve([28, -222], [100, -254], navy) + moved(110, -272, hands.point(), 1, 10),
      jacket(frame, navy, gold) + sash(frame, gold) + ball(0, -168, 8, jade),
      moved(-118, -240, book, 1, -4),
      moved(
        0,
        -252,
        face('youth', {
          to: [-0.5, 0.1],
          left: [15, 22, 14, 4],
          right: [18, 28, 22, 4],
          mouth: mouths.smile,
          eyes: [14.5, 9.5],
          iris: ['#1c1450', '#6c5cd8 52%', '#e0d0ff'],
          brows: grey[2],
          lashes: true,
        }) +
          cap([76, -20], [-76, -20], '66,-84 52,-104 0,-108 -52,-104 -66,-84', grey) +
          circlet(gold, cyan),
        1,
        -3,
      ),
    ],
    float:
      line(rising, '#d8e4ff', 2.6, 'stroke-dasharray="5 6"') +
      [
        [-116, -266, 9],
        [-142, -300, 11],
        [-104, -330, 9],
        [-126, -372, 13],
        [-86, -398, 9],
      ]
        .map(([x, y, r]) => spark(x!, y!, r!))
        .join('') +
      planet([118, -326, 14], red) +
      planet([80, -440, 11], cyan) +
      planet([-26, -462, 9], jade),
  };
}

/** By the number of their figures. */
export const heaven: Record<number, () => Hero> = { 1032: gateGuard, 1039: sunChaser, 1047: stargazer };
