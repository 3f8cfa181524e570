/**
 * The night shift, at large size: each with a gesture that tells one sentence, and a light of their
 * own.
 */

import { ball, LINE, lit, paints, part, pleat, solid, spark, times } from '#art/brushes/index';
import { cap, face, type Hero, hands, jacket, locks, mouths, pointedHat, pole, sash, shoe, skirt, sleeve } from '#art/heroes/index';
import { disc, line, moved, oval, shape } from '#art/picture';
import * as things from '#art/things/index';

/**
 * Builds three figures as strings of SVG markup and offers them in a table of functions, each
 * called when its figure is wanted. Every figure is a stack of layers from back to front, plus a
 * light and things that float free of the body. Props are drawn around their own origin and moved
 * to the hand that holds them, so the two positions have to be kept in step. Heights are negative,
 * with the ground at y 0.
 */
const { gold, silver, wood, white, yellow, bone, ink, jade, navy, purple, pink, blond } = paints;

/** 云瑶 flies by night, because of the view. */
function witch(): Hero {
  // Jacket and sash read this; the skirt repeats belt and half waist as plain numbers, and the
  // head sits 2 above the neck.
  const frame = { neck: -250, shoulder: 39, belt: -176, waist: 30 };
  // Used for the long hair behind the body and again for the cap over the face, two separate
  // layers that must match to look like one head of hair.
  const violet = ['#d8b0ff', '#8c58c8', '#48247c'] as const;
  // The pink band runs from 60 to beyond 82 and is painted last, over the place where the straw
  // begins at 64 and the pole ends at 70. Placed at -190, the straw ends at -18 and hovers above
  // the ground.
  const broom =
    pole(0, -150, 70) +
    solid('M0,64 C22,70 36,104 42,168 L28,158 L16,172 L0,160', yellow, {
      depth: 7,
      inside: line('M-8,70 C-14,100 -20,130 -24,160 M0,70 V164 M8,70 C14,100 20,130 24,160', yellow[2], 2.8),
    }) +
    lit('M-15,60 H15 L19,82 Q0,90 -19,82Z', pink, { depth: 3 });
  // Broom and gripping hand are both turned by 4, and the hand follows so that its fingers close
  // over the pole. The stars are joined to the skirt's own layer, which keeps them under the
  // sleeves. The hat comes after the cap of hair and covers its top. The ball has its lower edge
  // at -295, well above the raised hand at -262, so it floats rather than rests.
  return {
    light: [100, -330, 160, '#d8b8ff'],
    layers: [
      moved(108, -190, broom, 1, 4),
      moved(0, -250, locks(['-46,-110 -76,-60 -72,0 -84,30', '46,-110 76,-60 72,0 84,30'], 34, violet)),
      oval(-22, -8, 24, 9, ink[1], `stroke="${LINE}" stroke-width="3"`) + oval(24, -6, 24, 9, ink[1], `stroke="${LINE}" stroke-width="3"`),
      skirt([-30, 30, -176], [-92, 92, -26], navy, 6, pink) +
        [
          [-40, -70, 9],
          [0, -50, 11],
          [44, -76, 8],
          [-14, -104, 7],
        ]
          .map(([x, y, r]) => spark(x!, y!, r!, '#ffe8a0'))
          .join(''),
      sleeve([26, -222], [94, -196], navy, pink) +
        moved(104, -192, hands.grip(), 1, 4) +
        sleeve([-26, -222], [-92, -250], navy, pink) +
        moved(-104, -262, hands.open(), [-1, 1], 20),
      jacket(frame, navy, pink) + sash(frame, pink),
      moved(
        0,
        -252,
        face('maiden', {
          to: [-0.4, -0.2],
          left: [18, 26, 20, 5],
          right: [14, 22, 18, 5],
          mouth: mouths.smile,
          eyes: [14.5, 15],
          iris: ['#2c0c4c', '#8c4cc8 52%', '#f0c0ff'],
          lashes: true,
        }) +
          cap([72, -38], [-74, -38], '62,-92 36,-106 28,-120 -4,-100 -20,-118 -44,-92 -62,-102', violet) +
          pointedHat(navy, pink),
        1,
        -4,
      ),
    ],
    float: ball(-122, -312, 17, purple) + spark(-160, -350, 10) + spark(-96, -360, 8) + spark(-150, -270, 7),
  };
}

/** 羽灵 sings out of tune, and everybody gets well. */
function angel(): Hero {
  // The narrowest waist of the three figures. The skirt starts exactly at the belt, -178, and the
  // sash covers the seam.
  const frame = { neck: -250, shoulder: 38, belt: -178, waist: 28 };
  // One feather pointing up is repeated eight times as a fan. From the first to the last the turn
  // goes from 30 to 114 degrees, the scale from 1.36 to 0.73 and the root 21 units down, so the
  // length shrinks from 204 to about 110. Shorter feathers come later and lie on top. The other
  // wing arises from the sign of the angle, not from a mirrored scale.
  const wing = (side: 1 | -1) =>
    moved(
      side * 14,
      -210,
      times(8, (at) =>
        moved(0, at * 3, solid('M0,-150 C22,-118 20,-40 0,0', white, { depth: 6, line: 2.8 }), 1.36 - at * 0.09, side * (30 + at * 12)),
      ),
    );
  // The halo is one ellipse stroked twice, 12 wide in the line colour and 7 in pale gold, which
  // leaves 2.5 of outline on both edges; its fill is none so that the middle stays open. The harp
  // comes before both sleeves and hands, so that the arms reach around it.
  return {
    light: [0, -330, 190, '#fff0b8'],
    layers: [
      part('back', wing(-1) + wing(1)),
      moved(0, -250, locks(['-46,-110 -78,-50 -76,30 -90,90', '46,-110 78,-50 76,30 90,90'], 38, blond)),
      shoe(-22, gold) + shoe(24, gold),
      skirt([-28, 28, -178], [-92, 92, -22], white, 6) + lit('M-12,-172 H14 L24,-80 Q8,-70 -6,-80Z', gold, { depth: 4 }),
      moved(66, -176, things.harp(gold, white), 1.3, 4) +
        sleeve([-24, -222], [-40, -174], white) +
        moved(0, -166, hands.grip(), 1, 80) +
        sleeve([24, -222], [92, -184], white) +
        moved(102, -178, hands.grip(), [-1, 1], 20),
      jacket(frame, white, gold) + sash(frame, gold),
      moved(
        0,
        -250,
        face('maiden', {
          to: [0.2, 0.1],
          left: [17, 24, 18, 4],
          right: [17, 24, 18, 4],
          mouth: mouths.smile,
          eyes: [14, 14],
          iris: ['#143c6c', '#4c9cdc 52%', '#d0f0ff'],
          lashes: true,
        }) + cap([74, -30], [-74, -30], '64,-92 40,-122 8,-138 -24,-118 -62,-90', blond),
        1,
        -4,
      ),
    ],
    float:
      oval(0, -462, 50, 13, 'none', `stroke="${LINE}" stroke-width="12"`) +
      oval(0, -462, 50, 13, 'none', 'stroke="#ffe9a0" stroke-width="7"') +
      spark(-140, -400, 10) +
      spark(150, -380, 11) +
      spark(130, -90, 8) +
      spark(-150, -110, 9),
  };
}

/** 幽冥 ferries souls by night and keeps a shop beside it. */
function ferryman(): Hero {
  // Only the sash reads this. The robe is an outline of its own that ends at -160, and skirt and
  // sleeves use plain numbers, so a change here moves the sash alone.
  const frame = { neck: -246, shoulder: 48, belt: -160, waist: 40 };
  // The darkest tone returns as a literal in the hollow of the hood, the eye sockets and the nose,
  // which do not follow a change made here.
  const dusk = ['#8478a8', '#443a64', '#1c1632'] as const;
  // The purple band comes last and hides where the blade meets the shaft. Placed at -226, the
  // shaft ends at -14, just above the ground.
  const scythe =
    lit('M-7,-196 H7 V212 H-7Z', wood, { depth: 4 }) +
    lit('M-6,-190 C40,-232 116,-204 140,-112 C104,-152 52,-164 2,-150Z', silver, {
      depth: 6,
      inside: shape('M0,-152 C52,-176 104,-160 140,-112 L140,-100 L0,-130Z', silver[2], 'opacity=".5"'),
    }) +
    lit('M-13,-198 H13 V-144 H-13Z', purple, { depth: 4, over: line('M-13,-184 H13 M-13,-158 H13', gold[1], 4) });
  // The skirt reaches down to -6, so no feet are drawn. The head is nested from outside in: hood,
  // dark hollow, skull, then sockets with their lights, each smaller than the one before and
  // hidden if the order were reversed. The lantern hangs 46 below the left hand and has to be
  // moved with it, although it is listed under float.
  return {
    light: [-112, -250, 150, '#8cf0e0'],
    layers: [
      moved(110, -226, scythe, 1, 5),
      skirt([-42, 42, -160], [-96, 96, -6], dusk, 6, purple),
      sleeve([34, -216], [98, -186], dusk, purple) +
        moved(108, -182, hands.grip(bone), 1, 4) +
        sleeve([-34, -216], [-92, -206], dusk, purple) +
        moved(-104, -206, hands.grip(bone), [-1, 1], 4),
      lit('M-48,-230 C-30,-246 30,-246 48,-230 C52,-200 44,-176 40,-160 H-40 C-44,-176 -52,-200 -48,-230Z', dusk, {
        depth: 8,
        inside: pleat('20,-230 28,-190 18,-160', 18, dusk[2]),
      }) +
        sash(frame, purple) +
        ball(0, -156, 8, jade),
      moved(
        0,
        -246,
        lit('M0,-204 C60,-196 92,-140 88,-70 C86,-20 66,20 40,26 H-40 C-66,20 -86,-20 -88,-70 C-92,-140 -50,-190 0,-204Z', dusk, {
          depth: 10,
        }) +
          lit(
            'M0,-156 C46,-156 66,-116 62,-66 C58,-20 36,8 0,12 C-36,8 -58,-20 -62,-66 C-66,-116 -46,-156 0,-156Z',
            ['#2c2444', '#1c1632', '#0c0a1c'],
            { depth: 4 },
          ) +
          lit(
            'M0,-136 C36,-136 54,-108 52,-74 C50,-52 38,-44 34,-38 L32,-10 C20,-2 -20,-2 -32,-10 L-34,-38 C-38,-44 -50,-52 -52,-74 C-54,-108 -36,-136 0,-136Z',
            bone,
            { depth: 8 },
          ) +
          [-22, 22].map((x) => oval(x, -74, 14, 16, '#1c1632') + disc(x + 2, -72, 6, '#8cf0e0') + disc(x, -75, 2.4, '#fff')).join('') +
          shape('M0,-58 L7,-42 L-7,-42Z', '#1c1632') +
          line('M-18,-28 V-12 M-6,-30 V-10 M6,-30 V-10 M18,-28 V-12', LINE, 3),
      ),
    ],
    float: moved(-112, -160, things.lantern(jade, gold), 0.86) + spark(-150, -300, 8, '#c8fff0') + spark(-66, -330, 7, '#c8fff0'),
  };
}

/** By the number of their figures. */
export const night: Record<number, () => Hero> = { 1008: witch, 1011: angel, 1026: ferryman };
