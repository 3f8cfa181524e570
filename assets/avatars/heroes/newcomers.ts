/**
 * Those who have just dropped out of a cloud, at large size: each with a gesture that tells one
 * sentence, and a light of their own.
 */

import { around, LINE, lit, paints, part, pleat, roundPath, solid, spark } from '#art/brushes/index';
import { boot, bun, cap, cuff, face, type Hero, hands, jacket, limb, locks, mouths, sash, skirt, sleeve } from '#art/heroes/index';
import { disc, line, moved, oval, shape } from '#art/picture';

/**
 * Builds two figures as strings of SVG markup and offers them in a table of functions, so that a
 * figure is drawn only when its entry is called. In each function the props come first, around
 * their own origin, and are then moved into a stack of layers in which later markup covers
 * earlier. What hovers free of the body, such as lantern, bird and sparks, goes into float. Ground
 * level is y 0 and height is negative.
 */
const { gold, silver, wood, paper, white, red, orange, jade, blue, navy, cream } = paints;
/**
 * Built once when the module loads, unlike the props inside the functions. The point is up, at
 * -154; the turn of 217 makes it hang downwards, with the tip at about (-177, -35) on the tail of
 * the cloak. The shading is a plain rectangle wider than the blade, so it must stay inside the
 * outline's own drawing.
 */
const sword =
  lit('M-7,-20 L-6,-136 L0,-154 L6,-136 L7,-20Z', silver, { depth: 3, inside: shape('M0,0 V-154 H9 V0Z', silver[2], 'opacity=".45"') }) +
  lit('M-21,-23 C-10,-17 10,-17 21,-23 C23,-14 12,-9 0,-9 C-12,-9 -23,-14 -21,-23Z', gold, { depth: 3, line: 2.6 });

/**
 * 旅人 asks a lantern without a name whose it is; one foot still stands on the cloud that he fell
 * out of.
 */
function traveller(): Hero {
  // The skirt begins at -172, 4 above the belt, with the same half width of 35. Jacket and sash
  // are painted over it and hide that edge.
  const frame = { neck: -258, shoulder: 45, belt: -168, waist: 35 };
  // Blows out to the left only, as far as x -182. The right side is one straight closing edge from
  // (0, -34) to (34, -246), which can stay plain because the body is painted over it.
  const cloak =
    'M-30,-246 C-70,-220 -96,-170 -116,-112 C-130,-72 -154,-52 -182,-42 C-160,-30 -138,-30 -122,-38 C-110,-22 -84,-20 -66,-30 C-46,-14 -14,-18 0,-34 L34,-246Z';
  // Five circles handed over as one list. Placed at (-58, -10), the circle at (20, 1) has its top
  // at -10 + 1 - 18 = -27, the height of the raised boot, so both need to move together.
  const cloud = lit(
    [roundPath(-54, 10, 10), roundPath(-34, 5, 15), roundPath(-10, -3, 21), roundPath(20, 1, 18), roundPath(42, 8, 11)],
    white,
    { depth: 7 },
  );
  // The gold caps overlap the paper by 2 at either end and are painted after it, which hides where
  // the ribs end. The ribs repeat the darkest paper tone as a literal.
  const lantern =
    lit('M-12,-23 C-32,-19 -32,19 -12,23 H12 C32,19 32,-19 12,-23Z', ['#fffdf0', '#ffedc0', '#e0a868'], {
      inside: line('M-11,-24 Q-30,0 -11,24 M11,-24 Q30,0 11,24 M0,-24 V24', '#e0a868', 1.6),
    }) +
    [-28, 21].map((y) => lit(`M-13,${y} h26 v7 h-26Z`, gold, { depth: 2, line: 2.4 })).join('') +
    line('M0,28 V40', gold[1], 3) +
    lit('M-4,39 H4 L6,58 H-6Z', red, { depth: 2, line: 2 });
  // The cloud follows the boot, so the foot sinks into it. The lantern hovers: placed at -322 its
  // tassel ends at -264, 20 above the origin of the open hand. The light at (128, -318) is almost
  // at its centre and should move with it.
  return {
    light: [128, -318, 150, '#ffdf9a'],
    layers: [
      part(
        'back',
        lit(cloak, navy, {
          depth: 9,
          inside: pleat('-26,-230 -64,-130 -96,-30', 26, navy[2]) + pleat('-10,-230 -30,-120 -36,-20', 26, navy[2]),
        }),
      ) + moved(-84, -158, sword, 1, 217),
      limb('18,-120 25,-74 28,-34', '36 32 28', cream) +
        boot(30, 0, 1) +
        limb('-16,-120 -42,-98 -44,-62', '37 34 28', cream) +
        boot(-46, -27, -1) +
        part('away', moved(-58, -10, cloud)),
      limb('-25,-228 -68,-200 -84,-164', '28 33 25', blue) +
        cuff(-80, -172, 24) +
        moved(-86, -154, hands.grip(), 1, 34) +
        limb('25,-228 74,-206 104,-240', '28 33 25', blue) +
        cuff(97, -233, 42) +
        moved(104, -244, hands.open(), 1, -12),
      skirt([-35, 35, -172], [-62, 64, -94], blue, 3) + jacket(frame, blue) + sash(frame, red),
      moved(
        2,
        -260,
        locks(['-50,-120 -70,-70 -64,-26 -76,-8', '54,-110 66,-66 58,-30 68,-14'], 22) +
          face('youth', { to: [0.55, -0.35], left: [16, 21, 15, 6], right: [19, 26, 21, 6], mouth: mouths.smile }) +
          cap([70, -52], [-71, -46], '56,-102 44,-82 34,-116 12,-92 4,-124 -28,-88 -32,-116 -54,-84 -54,-108') +
          bun(3, -200, 25) +
          lit('M-13,-183 Q3,-174 19,-183 L20,-174 Q3,-165 -14,-174Z', red, { depth: 2, line: 2.4 }),
        1,
        3,
      ),
    ],
    float: moved(128, -322, lantern) + spark(92, -372, 9, '#fff4d0') + spark(164, -366, 7, '#fff4d0'),
  };
}

/** 绘里 paints a bird, and it flies. */
function painter(): Hero {
  const frame = { neck: -252, shoulder: 39, belt: -176, waist: 30 };
  // The bristles point up, and the origin lies where the hand grips. Brush and hand are both
  // placed at (112, -258), so the brush can be tilted without leaving the fingers.
  const brush =
    lit('M-5,-20 H5 V84 H-5Z', ['#f0c070', '#c88838', '#7a4a20'], { depth: 3, line: 2.8 }) +
    solid('M0,-62 C9,-44 10,-34 7,-20 L0,-20', gold, { depth: 3, line: 2.6 });
  // A single outline with a brown ink of its own in place of the usual line colour, which sets the
  // painted bird apart from the solid things around it.
  const bird = lit(
    'M-40,10 C-20,8 -12,-2 2,-8 C-4,-30 -2,-44 8,-56 C24,-44 28,-26 24,-12 C36,-14 48,-10 56,-2 L44,2 C34,16 6,20 -14,14Z',
    ['#fffbe0', '#ffe08c', '#e8a848'],
    { depth: 5, ink: '#a86c28', line: 2.4 },
  );
  // The roller comes last and covers the upper edge of the paper. The picture is given in the
  // scroll's coordinates and moves with it.
  const scroll =
    lit('M-14,0 C-6,40 -26,80 -14,120 C-8,138 -24,150 -34,152 C-20,160 12,156 18,134 C24,96 12,50 18,0Z', paper, { depth: 5 }) +
    disc(0, 52, 9, red[1]) +
    shape('M-14,104 L-2,78 L8,96 L16,104Z', blue[1]) +
    moved(0, -4, lit('M-44,-7 H40 V7 H-44Z', wood, { depth: 4 }));
  // Long hair is the first layer and falls behind the body, while the cap of hair belongs to the
  // head at the end. The red skirt ends at -48 and the cream one at -26, so 22 units of cream show
  // below; in the other order the red would lie on top of nothing visible. The flower's centre
  // follows its five petals to cover the point where they meet.
  return {
    light: [122, -420, 150, '#ffdf9a'],
    layers: [
      moved(0, -250, locks(['-46,-110 -70,-60 -66,10 -58,70', '46,-110 68,-60 66,10 60,66'], 30)),
      oval(-24, -6, 24, 9, gold[1], `stroke="${LINE}" stroke-width="3"`) +
        oval(24, -6, 24, 9, gold[1], `stroke="${LINE}" stroke-width="3"`),
      skirt([-30, 30, -176], [-96, 96, -26], cream, 6) + skirt([-32, 32, -178], [-88, 88, -48], red, 5),
      lit('M-24,-168 H24 L34,-76 Q0,-62 -34,-76Z', paper, { depth: 6 }) +
        disc(-8, -112, 9, blue[1]) +
        disc(14, -92, 7, orange[1]) +
        disc(10, -128, 4, jade[1]),
      sleeve([26, -224], [104, -254], red) +
        moved(112, -258, brush, 1, 14) +
        moved(112, -258, hands.grip(), 1, 10) +
        sleeve([-26, -224], [-98, -196], red) +
        moved(-112, -188, scroll) +
        moved(-106, -190, hands.grip(), [-1, 1], 70),
      jacket(frame, red) + sash(frame, gold),
      moved(
        0,
        -252,
        bun(-56, -164, 27) +
          bun(56, -164, 27) +
          face('maiden', {
            to: [0.5, -0.3],
            left: [18, 24, 18, 5],
            right: [20, 27, 20, 5],
            mouth: mouths.laugh,
            eyes: [14, 16],
            iris: ['#0c3a44', '#2a98a0 52%', '#b0f4e0'],
            lashes: true,
          }) +
          cap([72, -40], [-74, -36], '62,-96 30,-130 4,-140 -18,-128 -40,-112 -62,-90') +
          moved(-60, -140, around(5, solid('M0,-20 C9,-18 9,-6 0,0', red, { depth: 3, line: 2.4 })) + disc(0, 0, 5, gold[0])),
        1,
        -3,
      ),
    ],
    float:
      moved(128, -432, bird) +
      spark(76, -470, 8, '#fff4d0') +
      spark(172, -380, 9, '#fff4d0') +
      line('M100,-340 C110,-370 90,-392 104,-412', '#ffe08c', 4, 'opacity=".8"'),
  };
}

/** By the number of their figures. */
export const newcomers: Record<number, () => Hero> = { 1901: traveller, 1902: painter };
