/**
 * Who lives in groves, on pines and under leaves, at large size: each with a gesture that tells one
 * sentence, and a light of their own.
 */

import { along, around, ball, both, LINE, leaf, lit, paints, part, rod, roundPath, solid, spark, times } from '#art/brushes/index';
import {
  boot,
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
  sash,
  shoe,
  skirt,
  sleeve,
} from '#art/heroes/index';
import { disc, line, moved, oval, shape } from '#art/picture';
import * as things from '#art/things/index';

/**
 * Ramps again, taken whole for shaded pieces and by index for flat ones, such as bamboo[2] for the
 * joints of the cane.
 */
const { gold, wood, leather, white, ink, red, orange, green, bamboo, jade, cyan, blue, pink, pale, black, cream, earth } = paints;

/** 白泽 knows the name of every creature, and has just learned yours. */
function whiteBeast(): Hero {
  // The skirt repeats 34 and -166. The head is placed at -256, twelve above this neck, so a change
  // here has to be carried over to both.
  const frame = { neck: -244, shoulder: 44, belt: -166, waist: 34 };
  // The number sets the turn, at * 24, so -4 gives -96 and 4 gives 96. Its sign picks the flip,
  // which makes the curves on the two sides mirror each other. The list runs from the outermost
  // pair inwards, so inner tails overlap outer ones. The last call uses -0.01, a turn of only
  // -0.24: practically upright, yet still on the negative side of the test. That makes nine tails
  // in all.
  const tail = (at: number) =>
    moved(
      0,
      -120,
      lit(along('0,0 -14,-90 10,-178 -6,-236', '20 46 54 2'), white, {
        depth: 9,
        inside: shape('M-60,-176 Q-30,-204 -10,-178 Q14,-206 60,-176 V-260 H-60Z', cyan[1], 'opacity=".75"'),
      }),
      [at < 0 ? 1 : -1, 1],
      at * 24,
    );
  // One ear, on the left, with the coloured lining painted after the fur so that it shows. The
  // head passes it through both and draws the pair before the skull, which then covers the roots.
  const ear =
    lit('M-22,-142 C-38,-176 -58,-204 -84,-218 C-86,-176 -82,-134 -62,-104Z', white, { depth: 5 }) +
    shape('M-40,-146 C-50,-168 -62,-184 -74,-194 C-74,-166 -70,-140 -60,-122Z', cyan[1]);
  // A right half for solid, from 0,-170 down to 0,12. The corners near 108,-90 and 110,-44 are the
  // cheek tufts; they stick out well past the 68 of the temple.
  const skull =
    'M0,-170 C42,-170 66,-142 68,-108 C78,-98 92,-92 108,-90 C98,-80 92,-72 90,-64 C98,-60 106,-54 110,-44 C90,-40 76,-36 66,-28 C50,-2 24,10 0,12';
  // Spread into the eyes call next to the lid numbers. The as const on the two pairs matters
  // because this object is declared apart from that call: without it TypeScript would widen them
  // to number[], losing the fact that they hold two values.
  const look = {
    to: [0, 0.6] as const,
    eyes: [15, 11] as const,
    iris: ['#0c2c5c', '#2c8cd0 52%', '#a8f0ff'],
    brows: blue[2],
    lashes: true,
  };
  // The orb in float is centred on 0,-206, between and a little above the two hands at -50 and 50,
  // -170. Its face lines, halo and near sparks are placed by absolute numbers as well, so moving
  // the hands means moving the whole group.
  return {
    light: [0, -196, 190, '#a8ecff'],
    layers: [
      [-4, 4, -3, 3, -2, 2, -1, 1].map(tail).join('') + tail(-0.01),
      shoe(-24, white) + shoe(24, white),
      skirt([-34, 34, -166], [-88, 88, -18], blue, 6) +
        lit('M-15,-160 H15 L24,-20 Q0,-10 -24,-20Z', white, {
          depth: 5,
          over: line('M0,-120 v8 M-6,-100 h12 M0,-92 v44 M-8,-74 h16', gold[1], 4),
        }),
      jacket(frame, blue, white, white) + sash(frame, gold),
      sleeve([-32, -218], [-60, -168], blue) +
        sleeve([32, -218], [60, -168], blue) +
        moved(-50, -170, hands.open(white), 1, 14) +
        moved(50, -170, hands.open(white), [-1, 1], -14),
      moved(
        0,
        -256,
        both(ear) +
          lit('M0,-222 C10,-204 14,-180 12,-158 H-12 C-14,-180 -10,-204 0,-222Z', gold, {
            depth: 4,
            inside: line('M-12,-172 L12,-180 M-10,-188 L10,-196', gold[2], 2.4),
          }) +
          solid(skull, white, { depth: 9 }) +
          solid('M0,-62 C20,-60 38,-42 36,-22 C30,-2 14,6 0,8', pale, { depth: 0, line: 0 }) +
          eyes({ ...look, left: [12, 22, 18, 5], right: [12, 22, 18, 5] }, -74, 31) +
          lit('M-14,-44 C-8,-50 8,-50 14,-44 C12,-34 4,-30 0,-30 C-4,-30 -12,-34 -14,-44Z', black, { depth: 3, line: 2.4 }) +
          line('M0,-30 V-22 M-20,-24 Q-10,-10 0,-22 Q10,-10 20,-24', LINE, 3.2) +
          disc(0, -120, 8, 'none', `stroke="${gold[1]}" stroke-width="4"`) +
          disc(0, -120, 2.6, gold[1]) +
          line('M-16,-126 Q-26,-132 -24,-142 M16,-126 Q26,-132 24,-142', gold[1], 3.6),
        1,
        -3,
      ),
    ],
    float:
      disc(0, -206, 42, '#c8f6ff50') +
      ball(0, -206, 27, cyan) +
      line('M-16,-204 Q0,-194 16,-204 M-10,-192 Q0,-186 10,-192', '#ffffff', 2.6, 'opacity=".8"') +
      spark(-52, -236, 8) +
      spark(54, -226, 10) +
      spark(-170, -360, 10, '#c8f6ff') +
      spark(174, -340, 9, '#c8f6ff'),
  };
}

/** 竹隐 found inner peace in the kitchen. */
function panda(): Hero {
  // Waist 70 and belt -112 appear again in the skirt call, and the head is set at -228, two above
  // the neck.
  const frame = { neck: -226, shoulder: 64, belt: -112, waist: 70 };
  // The lower end is at 206 and the layer places the cane at y -206, so its foot lands at about 0,
  // level with the feet. Shortening the cane without changing that height would leave it hanging
  // in the air. The joints are 14 long over a rod of 13, so they just cross it.
  const cane =
    rod('M0,-250 V206', bamboo, 13) +
    [-196, -120, -40, 40, 120].map((y) => line(`M-7,${y} H7`, bamboo[2], 4)).join('') +
    leaf(4, -214, -30, 1.3) +
    leaf(6, -176, 24, 1.1) +
    moved(0, 0, leaf(2, -224, -10, 1.2), [-1, 1]);
  // Shared by two separate eye calls, not one eyes call, because each eye is moved onto its own
  // dark patch at x -35 or 35. The brows are switched off with 'none'.
  const look = { to: [-0.3, 0.3] as const, eyes: [12, 9.5] as const, brows: 'none' };
  // The raised arm and the bamboo stick sit in front, apart from the head's layer. The mouth lies
  // near y -228 - 32 = -260, and the stick's right end reaches -54 + 40 = -14, -262 - 12 = -274,
  // close beside it. Nothing links them, so moving the head calls for moving this group too. Each
  // foot multiplies its x values by side, which mirrors the outline without a flip.
  return {
    light: [-60, -250, 170, '#d8ff9c'],
    layers: [
      moved(
        -70,
        -170,
        lit(roundPath(0, 0, 62), ['#f4e0a8', '#d8ac60', '#8c5c30'], {
          depth: 8,
          inside:
            around(10, line('M0,0 V-62', '#8c5c30', 2.2, 'opacity=".6"')) +
            disc(0, 0, 34, 'none', 'stroke="#8c5c30" stroke-width="2" opacity=".5"'),
        }),
      ),
      limb('34,-90 44,-56 46,-20', '58 54 44', black) +
        limb('-34,-90 -44,-56 -46,-20', '58 54 44', black) +
        [-1, 1]
          .map((side) =>
            lit(
              `M${side * 20},-14 C${side * 24},-30 ${side * 70},-30 ${side * 80},-8 Q${side * 82},4 ${side * 72},5 H${side * 26} Q${side * 16},2 ${side * 20},-14Z`,
              black,
              { depth: 4 },
            ),
          )
          .join(''),
      moved(128, -206, cane, 1, 3) + limb('58,-190 104,-168 122,-150', '50 46 36', black) + moved(124, -144, hands.grip(black), 1.3, 6),
      skirt([-70, 70, -112], [-84, 84, -50], green, 5, orange),
      jacket(frame, green, orange, white) +
        lit('M0,-200 C44,-200 74,-164 72,-122 Q0,-94 -72,-122 C-74,-164 -44,-200 0,-200Z', white, { depth: 9, gleam: 0.3 }) +
        moved(0, -142, things.yinYang(), 0.3) +
        lit('M-74,-116 Q0,-92 74,-116 L76,-94 Q0,-68 -76,-94Z', orange, { depth: 4 }) +
        lit(along('-30,-90 -44,-64 -36,-40 -48,-22', '16 18 14 4'), orange, { depth: 4 }),
      moved(
        0,
        -228,
        both(lit(roundPath(-64, -140, 27), black, { depth: 6 }) + disc(-62, -138, 13, black[2])) +
          lit('M0,-164 C54,-164 90,-128 90,-82 C90,-30 50,4 0,4 C-50,4 -90,-30 -90,-82 C-90,-128 -54,-164 0,-164Z', white, { depth: 10 }) +
          both(
            lit('M-14,-94 C-22,-114 -52,-110 -60,-84 C-66,-60 -52,-46 -38,-52 C-22,-58 -10,-76 -14,-94Z', black, { depth: 4, line: 0 }),
          ) +
          moved(-35, -78, eye(-1, [0, 0, 0, 0.1], look)) +
          moved(35, -78, eye(1, [0, 0, 0, 0.1], look)) +
          lit('M-15,-52 C-10,-60 10,-60 15,-52 C12,-42 4,-38 0,-38 C-4,-38 -12,-42 -15,-52Z', black, { depth: 3, line: 2.4 }) +
          line('M0,-38 V-32 M-24,-36 Q-12,-20 0,-32 Q12,-20 24,-36', LINE, 3.4) +
          oval(-58, -38, 15, 9, '#f4705c50') +
          oval(58, -38, 15, 9, '#f4705c50'),
        1,
        -5,
      ),
    ],
    front:
      moved(
        -54,
        -262,
        rod('M-34,18 L40,-12', bamboo, 10) +
          line('M-8,0 l4,10 M16,-10 l4,10', bamboo[2], 3) +
          leaf(-30, 16, 150, 1) +
          leaf(-30, 18, 196, 1),
      ) +
      limb('-60,-188 -116,-172 -92,-236', '50 48 34', black) +
      moved(-84, -246, hands.grip(black), 1.3, 60),
    float: leaf(-160, -380, 20) + leaf(-176, -90, -30) + leaf(60, -440, 40) + leaf(176, -60, 10),
  };
}

/** 鹤仙 can stand on one leg for three hundred years. */
function crane(): Hero {
  // The neck is -252 but the head goes to -262, and it is enlarged by 1.12, so points in the
  // head's drawing end up further out than their numbers suggest.
  const frame = { neck: -252, shoulder: 42, belt: -176, waist: 33 };
  // One feather, rooted at 0,0 and pointing right before the turn. The dark tip scales with the
  // length: for 150 it starts between 120 and 126 and runs on to 170, past the end, so no white is
  // left at the point. That box is far taller than the feather and relies on inside to keep it
  // within the outline.
  const plume = (turn: number, long: number) =>
    moved(
      0,
      0,
      lit(along(`0,0 ${long * 0.55},-10 ${long},4`, '30 44 20'), white, {
        depth: 6,
        inside: shape(`M${long * 0.8},-60 H${long + 20} V60 H${long * 0.84}Z`, black[1]),
      }),
      1,
      turn,
    );
  // Turns and lengths are paired by position: 44 goes with 96, and -28 with 160. Both lists must
  // keep the same number of entries; a missing length would turn into NaN inside the path, and the
  // ! hides that from the type checker. The last shape is painted over the feathers to cover their
  // shared root.
  const wing =
    [44, 26, 8, -10, -28].map((turn, at) => plume(turn, [96, 126, 150, 164, 160][at]!)).join('') +
    lit(along('-10,8 40,-14 92,-52', '44 50 30'), white, { depth: 7 });
  // The toes take the whole ramp, while the legs are plain strokes of shin[1], 7 wide over a line
  // of 13, which leaves an outline of 3 on each side.
  const shin = ['#8c8498', '#5c5470', '#2c2440'] as const;
  // Two toes forward and one back, all from 0,-4, given to lit as one list. The drawing has its
  // origin at the ankle so it can serve twice: flat at 8,0 under the standing leg, and at 0.8 with
  // a turn of 40 for the lifted foot.
  const toes = lit([along('0,-4 28,2', '9 5'), along('0,-4 12,6', '9 5'), along('0,-4 -22,2', '9 5')], shin, { depth: 2, line: 2.6 });
  // Seven needles from one point, tallest in the middle. The first ends at -40,-26; for at = 3 the
  // extra is 3 * 8 = 24, giving -1,-50; the last ends at 38,-26. Odd and even needles alternate
  // between two greens.
  const pine = times(7, (at) => line(`M0,0 L${-40 + at * 13},${-26 - (3 - Math.abs(at - 3)) * 8}`, at % 2 ? green[1] : '#3c9468', 5));
  // Clothes only: skirt, jacket and sleeves. Feathers and hands use white.
  const robe = ['#ffffff', '#d4e0f6', '#7c8cc0'] as const;
  // The branch passes just under 8,0, where the standing leg ends, and is drawn in an earlier
  // layer than the legs, so the toes lie on top of it.
  const perch =
    rod('M-130,20 C-70,0 -20,2 20,6 C50,10 90,6 120,-8', wood, 16) +
    moved(-112, 6, pine, 1, -10) +
    moved(96, -4, pine, 0.9, 14) +
    moved(-66, 0, pine, 0.7, 4);
  // Order inside the strings differs between the arms. On the left the fan comes before the hand,
  // so the fingers close over its handle; on the right the hand comes before the sleeve, which
  // covers the wrist. The peach in float is placed above that open hand at 92,-204. Within the
  // head, the beak is drawn before the skull so that its base is hidden, and a single eye is
  // enough for the side view.
  return {
    light: [104, -250, 150, '#ffd8b8'],
    layers: [
      moved(30, -206, wing) + moved(-30, -206, wing, [-1, 1]),
      part('away', perch),
      line('M10,-100 L8,0', LINE, 13) + line('M10,-100 L8,0', shin[1], 7) + moved(8, 0, toes),
      line('M-14,-100 L-40,-52 L6,-40', LINE, 13) + line('M-14,-100 L-40,-52 L6,-40', shin[1], 7) + moved(8, -40, toes, 0.8, 40),
      skirt([-33, 33, -176], [-74, 74, -84], robe, 5, ink) + lit('M-12,-170 H12 L20,-86 Q0,-76 -20,-86Z', ink, { depth: 4 }),
      jacket(frame, robe, ink, white) + sash(frame, red) + ball(0, -172, 8, jade),
      moved(-78, -246, things.plumeFan(white, gold, red), 1.05, -14) +
        sleeve([-30, -224], [-68, -186], robe, ink) +
        moved(-72, -196, hands.grip(white), [-1, 1], -14),
      moved(92, -204, hands.open(white), 1, -4) + sleeve([30, -224], [90, -200], robe, ink),
      moved(
        0,
        -262,
        lit('M54,-112 C96,-108 144,-94 178,-68 C134,-62 90,-62 50,-66Z', ['#fff0c0', '#e0b060', '#8c5c34'], {
          depth: 6,
          over: line('M54,-86 Q110,-86 172,-69', '#6c4428', 3),
        }) +
          lit(
            'M-30,16 C-36,-12 -62,-40 -62,-88 C-62,-136 -30,-160 2,-160 C42,-160 68,-132 66,-94 C64,-62 42,-48 38,-18 C34,-4 32,6 32,16 Q0,30 -30,16Z',
            white,
            {
              depth: 8,
              inside: shape('M-60,44 C-44,6 -22,-34 14,-42 C36,-48 46,-62 60,-66 V44Z', black[1]),
            },
          ) +
          lit('M-34,-148 C-12,-176 48,-170 66,-122 C46,-116 36,-126 24,-134 C6,-124 -18,-130 -34,-148Z', red, { depth: 5 }) +
          moved(
            22,
            -92,
            eye(1, [9, 20, 16, 0.1], { to: [0.5, 0.1], eyes: [16, 12], iris: ['#3c1c0c', '#c87020 52%', '#ffd870'], brows: 'none' }),
          ) +
          lit(along('-2,-112 20,-124 44,-114 60,-88 56,-52', '4 10 11 9 1'), paints.grey, { depth: 2, line: 2.4 }) +
          oval(-18, -72, 13, 8, '#f4705c50'),
        1.12,
        -4,
      ),
    ],
    float: moved(124, -228, things.peach(pink, green), 0.6) + spark(164, -276, 9) + spark(84, -284, 7) + spark(-160, -420, 8),
  };
}

/** 鹿鸣 stands so still that a bird has moved in. */
function deerChild(): Hero {
  // The skirt starts at -120, two above this belt, and the head is set at -190, two above the
  // neck.
  const frame = { neck: -188, shoulder: 36, belt: -118, waist: 32 };
  // For clothes and boots; hair and ears use the redder ramp below.
  const brown = ['#d8a070', '#9c6440', '#583024'] as const;
  const chestnut = ['#c88c58', '#8c5430', '#4c2818'] as const;
  // A main beam and two tines in one list. The tines start at 56,-200 and 62,-238, close to the
  // beam's own points 56,-196 and 64,-244, so they grow out of it without a gap. Widths shrink
  // from 17 to 4. Only the right antler is written.
  const antler = lit(
    [
      along('24,-158 56,-196 64,-244 52,-292', '17 15 12 4'),
      along('56,-200 92,-222 104,-260', '11 9 3'),
      along('62,-238 88,-262 88,-292', '10 8 3'),
    ],
    cream,
    { depth: 4 },
  );
  // Beak, eye and wing follow the body because they lie on top of it. It has its own origin, so
  // the nest can place it with one move.
  const bird =
    lit('M-24,4 C-28,-20 -4,-32 12,-20 L24,-16 L13,-10 C14,10 -12,20 -24,4Z', cyan, { depth: 5, line: 2.8 }) +
    lit('M11,-19 L24,-14 L11,-9Z', orange, { depth: 1, line: 2 }) +
    disc(5, -16, 3, '#1c0c14') +
    line('M-22,4 L-38,12', LINE, 5) +
    lit('M-18,-6 C-12,-16 2,-14 6,-8 C0,4 -12,4 -18,-6Z', blue, { depth: 2, line: 2 });
  // The rim sags from -8 at the ends to about -3 in the middle. The bird is set 16 higher and its
  // belly hangs to about 12, which puts it near -4, right on the rim.
  const nest = lit('M-32,-8 C-28,18 28,18 32,-8 Q0,2 -32,-8Z', wood, {
    depth: 5,
    inside: line('M-28,0 Q0,10 28,0 M-22,8 Q0,16 22,8', wood[2], 2.4),
  });
  // Seven points with seven widths, one each, thickest at the grip (14) and thin at the tips (4).
  // Add a width whenever you add a point. The string goes first so that the wood covers its ends.
  // The layer flips and tilts the bow with [-1, 1] and 10, and the hand gets the same two values.
  const bow =
    line('M-18,-96 L-18,96', '#fff6dc', 2.6) +
    lit(along('-20,-98 12,-70 22,-30 12,0 22,30 12,70 -20,98', '4 9 12 14 12 9 4'), wood, { depth: 4 }) +
    leaf(12, -62, -40, 0.8) +
    leaf(14, 60, 20, 0.8);
  // Each boot is drawn at 0,0 and only then moved to 30 or -32 and reduced to 0.82, so shrinking
  // does not drag it towards the middle: 30 * 0.82 would put it at 24.6. The nest is part of the
  // head's string and therefore tilts with it. The large glow at 102,-244 is set above the
  // pointing hand at 92,-184.
  return {
    light: [96, -246, 130, '#d8ff9c'],
    layers: [
      moved(-42, -146, things.quiver(leather, gold, green), 0.95, -46),
      limb('14,-82 22,-52 28,-26', '28 26 24', cream) +
        moved(30, 0, boot(0, 0, 1, brown), 0.82) +
        limb('-14,-82 -22,-52 -30,-26', '28 26 24', cream) +
        moved(-32, 0, boot(0, 0, -1, brown), 0.82),
      skirt([-32, 32, -120], [-58, 58, -58], brown, 5, green) +
        [-34, -12, 12, 34].map((x, at) => oval(x, -84 + (at % 2) * 9, 5, 4, '#ffeacb')).join(''),
      moved(-92, -92, bow, [-1, 1], 10) +
        limb('-28,-164 -66,-140 -84,-104', '26 26 22', brown) +
        cuff(-80, -112, 24, green) +
        moved(-88, -92, hands.grip(), [-1, 1], 10),
      limb('28,-164 62,-146 86,-172', '26 26 22', brown) + cuff(80, -166, 42, green) + moved(92, -184, hands.point(), 1, 14),
      jacket(frame, brown, green) +
        lit('M-46,-176 C-30,-190 30,-190 46,-176 L34,-150 L16,-162 L0,-144 L-16,-162 L-34,-150Z', green, { depth: 5 }) +
        sash(frame, leather),
      moved(
        0,
        -190,
        both(antler) +
          leaf(60, -236, -20, 0.8) +
          leaf(88, -262, 10, 0.7) +
          moved(-60, -232, around(5, solid('M0,-13 C7,-12 7,-4 0,0', pink, { depth: 2, line: 2 })) + disc(0, 0, 3.4, gold[1])) +
          both(
            lit('M-58,-84 C-84,-104 -112,-100 -126,-84 C-112,-62 -84,-54 -60,-62Z', chestnut, { depth: 5 }) +
              shape('M-70,-80 C-88,-92 -102,-90 -112,-82 C-102,-70 -86,-66 -70,-70Z', '#ffc8b4'),
          ) +
          locks(['-54,-104 -76,-60 -70,-24 -58,-6', '54,-104 76,-60 70,-24 58,-6'], 30, chestnut) +
          face('child', {
            to: [0.5, -0.3],
            left: [23, 27, 17, 4],
            right: [27, 31, 20, 4],
            mouth: oval(0, 1, 5, 6, '#8a2434', 'stroke="#5a1424" stroke-width="2"'),
            eyes: [15, 18],
            iris: ['#2c1c0c', '#6c8c2c 52%', '#d8f08c'],
          }) +
          [-46, -38, -30, 40, 48].map((x, at) => disc(x + 4, -34 + (at % 2) * 5, 1.8, '#c87850')).join('') +
          cap([74, -46], [-74, -46], '64,-86 40,-96 20,-88 -8,-98 -30,-88 -50,-96 -66,-84', chestnut) +
          moved(-80, -272, nest + moved(4, -16, bird), 1),
        1,
        3,
      ),
    ],
    float:
      disc(102, -244, 13, '#f0ffb0a0') +
      disc(102, -244, 5, '#fffff0') +
      [
        [150, -300],
        [146, -150],
        [-150, -210],
        [160, -60],
      ]
        .map(([x, y]) => disc(x!, y!, 8, '#e8ff9c70') + disc(x!, y!, 3, '#fffff0'))
        .join(''),
  };
}

/** 菇娘 plants whatever she buys. */
function mushroomGirl(): Hero {
  // Waist 31 and belt -124 are repeated in the skirt call. The head sits at -200, four above the
  // neck, at 1.08 of its drawn size.
  const frame = { neck: -196, shoulder: 35, belt: -124, waist: 31 };
  const brown = ['#b8805c', '#7c4c38', '#40241c'] as const;
  // Used in two places with different coordinates: the long locks are a layer of their own in
  // picture coordinates, starting at -300, while the fringe belongs to the head. Moving the head
  // leaves the long locks behind.
  const hair = ['#fffaf0', '#f0d8ac', '#b48a64'] as const;
  // Each row is x, y and the two radii of an oval. Some reach the edge of the hat, such as -134 -
  // 17 = -151, so they are passed as inside instead of being painted over the finished shape.
  const spots = [
    [-34, -226, 32, 26],
    [44, -206, 26, 20],
    [-98, -178, 26, 22],
    [6, -168, 18, 12],
    [98, -160, 22, 17],
    [62, -158, 12, 7],
    [-134, -134, 17, 14],
    [-52, -146, 12, 7],
  ]
    .map(([x, y, w, h]) => oval(x!, y!, w!, h!, '#fff2dc'))
    .join('');
  // The pale underside is drawn first and the red dome over its top, leaving a band of gills in
  // view. The 21 lines lean inwards as they go down: the first runs from -140 to -132, the
  // eleventh stays at 0, the last runs from 140 to 132.
  const hat =
    lit(
      'M-146,-116 C-100,-150 100,-150 146,-116 C150,-104 142,-98 130,-98 C90,-118 -90,-118 -130,-98 C-142,-98 -150,-104 -146,-116Z',
      cream,
      {
        depth: 4,
        inside: times(21, (at) => line(`M${-140 + at * 14},-150 L${-132 + at * 13.2},-90`, cream[2], 2, 'opacity=".7"')),
      },
    ) +
    lit('M-150,-114 C-154,-200 -86,-266 0,-266 C86,-266 154,-200 150,-114 C100,-146 -100,-146 -150,-114Z', red, {
      depth: 11,
      inside: spots,
      over: line('M-128,-160 C-112,-206 -76,-236 -40,-246', '#ffffff', 6, 'opacity=".45"'),
    }) +
    leaf(2, -264, -50, 0.9) +
    moved(0, 0, leaf(0, -264, -40, 0.8), [-1, 1]);
  // The extra 6 centres the fan of leaves: -50, -20, 8 and 36 become -44, -14, 14 and 42. Odd
  // positions are 8 shorter. The leaves are drawn first and rooted at -18, behind the pot's rim,
  // which spans -24 to -8.
  const pot =
    [-50, -20, 8, 36]
      .map((turn, at) => moved(0, -18, solid(`M0,${-44 + (at % 2) * 8} C12,-28 10,-10 0,0`, green, { depth: 3, line: 2.6 }), 1, turn + 6))
      .join('') +
    lit('M-24,-14 H24 L18,32 H-18Z', orange, { depth: 6 }) +
    lit('M-30,-24 H30 V-8 H-30Z', earth, { depth: 4 });
  // The square runs from 7 to 13, centred on the coin at 0,10. The red band comes after the bag to
  // cover its open top.
  const purse = moved(
    0,
    0,
    lit('M-24,-18 C-40,4 -34,32 0,32 C34,32 40,4 24,-18Z', gold, { depth: 6 }) +
      lit('M-27,-26 Q0,-18 27,-26 L25,-12 Q0,-4 -25,-12Z', red, { depth: 3, line: 2.6 }) +
      disc(0, 10, 9, '#fff2b8', `stroke="${LINE}" stroke-width="2.4"`) +
      shape('M-3,7 h6 v6 h-6Z', LINE),
  );
  // Purse and pot are drawn before the hands that carry them, so the fingers lie in front. The hat
  // comes last in the head, over the fringe, and shares the head's size and tilt: its half width
  // of 150 becomes 162.
  return {
    light: [112, -220, 150, '#a8f0c8'],
    layers: [
      locks(['-50,-300 -80,-250 -74,-190 -92,-150', '50,-300 80,-250 74,-190 92,-150'], 36, hair),
      shoe(-22, brown) + shoe(22, brown),
      skirt([-31, 31, -124], [-76, 76, -18], cream, 6, red),
      limb('-28,-172 -70,-150 -70,-112', '28 30 24', cream) +
        cuff(-70, -116, 0, red) +
        moved(-70, -60, purse) +
        moved(-70, -96, hands.grip(cream), 1, 10),
      part('weapon', moved(126, -236, pot)) + moved(100, -198, hands.open(cream), 1.1, -8) + sleeve([26, -172], [92, -192], cream, red),
      jacket(frame, cream, red, cream) +
        sash(frame, red) +
        lit([along('-4,-116 -18,-90 -12,-64', '12 15 6'), along('4,-116 18,-88 14,-58', '12 15 6')], red, { depth: 4 }) +
        ball(0, -120, 8, green),
      moved(
        0,
        -200,
        face('maiden', {
          to: [0.2, 0],
          left: [22, 27, 17, 4],
          right: [22, 27, 17, 4],
          mouth: mouths.laugh,
          eyes: [15, 17],
          lashes: true,
          tone: cream,
        }) +
          cap([72, -34], [-72, -34], '64,-82 46,-106 18,-90 0,-110 -28,-88 -50,-108 -64,-80', hair) +
          moved(0, -3, hat),
        1.08,
        -4,
      ),
    ],
    float: spark(156, -300, 8) + spark(-170, -220, 9) + spark(160, -120, 7) + spark(-140, -120, 6),
  };
}

/** By the number of their figures. */
export const groves: Record<number, () => Hero> = { 1013: whiteBeast, 1023: panda, 1028: crane, 1033: deerChild, 1043: mushroomGirl };
