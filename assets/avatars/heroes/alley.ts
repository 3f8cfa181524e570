/**
 * People of the alley who fight, play and smash things, at large size: each with a gesture that
 * tells one sentence, and a light of their own.
 */

import { along, ball, both, LINE, lit, paints, part, rod, solid, spark, times } from '#art/brushes/index';
import {
  armour,
  bareArm,
  bareChest,
  cap,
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
  spikes,
  wildBeard,
} from '#art/heroes/index';
import { words } from '#art/lettering';
import { disc, line, moved, oval, shape } from '#art/picture';
import * as things from '#art/things/index';

/**
 * Taken out once and shared by all four figures, so a change to one of these palettes shows on
 * everyone who wears it. Code below also picks single tones by position, such as gold[1] for
 * trimmings and black[2] for brows, so their order matters.
 */
const { gold, silver, steel, iron, wood, leather, paper, white, ink, red, orange, jade, blue, purple, pink, tan, black } = paints;

/** 鬼面 is red by nature; the friendly face he takes along for visits. */
function ogre(): Hero {
  // Heights are negative upwards, so this torso runs from -244 at the neck to -140 at the belt,
  // 104 units. Widths are measured from the middle line. Only the chest reads the frame; the arms,
  // skirt and head below carry their own numbers close to these and must be moved by hand when it
  // changes.
  const frame = { neck: -244, shoulder: 80, belt: -140, waist: 62 };
  // The same three tones go to chest, arms, hands and face; a part left out would fall back on
  // another skin and show a seam at the joint.
  const skin = ['#ff9c80', '#dc4c44', '#84202c'] as const;
  // The spikes follow the tapering edge: row 0 sits at 31,-146 and row 3 at 16,-56. Studs
  // alternate, two at -11 and 11 on even rows and one in the middle on odd rows. The iron outline
  // describes one half only, so its ends must stay on x = 0. The gold band comes last because it
  // hides the seam at -24 where iron meets handle.
  const club =
    rod('M0,40 V-30', wood, 13) +
    solid('M0,-176 C26,-176 34,-160 32,-140 C30,-100 20,-60 12,-24 L0,-24', iron, { depth: 8 }) +
    times(4, (row) => both(moved(31 - row * 5, -146 + row * 30, solid('M0,-17 L6,2 L0,4', silver, { depth: 1, line: 2.4 }), 1, 74))) +
    times(4, (row) => times(row % 2 ? 1 : 2, (at) => ball((row % 2 ? 0 : at * 2 - 1) * 11, -152 + row * 28, 5.4, silver))) +
    lit('M-14,-30 H14 V-18 H-14Z', gold, { depth: 3 });
  // Four points and four widths belong together, from 32 at the root to 3 at the tip; add a point
  // and a width is needed too. The head draws the pair again after the cap, so that the fringe
  // doesn't lie over the roots.
  const horn = lit(along('40,-140 72,-166 78,-200 62,-232', '32 26 16 3'), ['#f0c8ff', '#9c60d0', '#4c2484'], {
    depth: 5,
    inside: line('M50,-150 l26,-12 M60,-168 l26,-6 M64,-190 l22,0', '#4c2484', 3, 'opacity=".6"'),
  });
  // Layers run from back to front. The club comes first and its fist much later, which closes the
  // fingers over the handle; both have nearly the same place and turn, so move them together. The
  // mask likewise comes before the hand that holds it. That hand has a negative x scale, which
  // flips it for the other side. The light's first two numbers put it beside the mask.
  return {
    light: [-140, -250, 130, '#e0b0ff'],
    layers: [
      moved(128, -246, club, 1.16, 24),
      legs(purple, leather, 48, 52),
      bareChest(frame, skin),
      skirt([-64, 64, -142], [-90, 90, -70], purple, 5) +
        lit('M-68,-152 Q0,-134 68,-152 L72,-122 Q0,-104 -72,-122Z', ['#ffd890', '#e89c3c', '#8c4c1c'], {
          depth: 5,
          inside: line('M-50,-160 l8,40 M-22,-160 l4,50 M12,-160 l-4,50 M42,-160 l-8,40', ink[2], 7),
        }),
      bareArm('70,-206 124,-180 136,-226', '52 48 38', skin) + cuff(134, -210, 10, purple) + moved(138, -238, hands.grip(skin), 1.5, 20),
      bareArm('-70,-206 -128,-180 -138,-200', '52 48 38', skin) +
        cuff(-132, -186, -40, purple) +
        part('held', moved(-146, -274, things.mask(white, pink), 1.16, -8)) +
        moved(-140, -206, hands.grip(skin), [-1.4, 1.4], -8),
      moved(
        0,
        -238,
        spikes(black, 9, 116, 104) +
          both(horn) +
          face('veteran', {
            to: [-0.2, 0],
            left: [-1, 17, 24, 12],
            right: [-1, 17, 24, 12],
            eyes: [15, 12],
            iris: ['#4c1c0c', '#e09018 52%', '#fff48c'],
            brows: black[2],
            tone: skin,
            mouth:
              shape('M-26,-8 Q0,-2 26,-8 Q24,10 0,11 Q-24,10 -26,-8Z', '#6c1424', `stroke="${LINE}" stroke-width="2.4"`) +
              shape('M-22,-6 Q0,0 22,-6 L20,2 Q0,6 -20,2Z', '#fff') +
              both(shape('M14,10 C13,-4 16,-12 20,-18 C26,-10 27,2 24,10Z', '#fffaf0', `stroke="${LINE}" stroke-width="2.4"`)),
          }) +
          cap([70, -62], [-70, -62], '62,-106 44,-128 28,-112 0,-132 -28,-112 -44,-128 -62,-106', black) +
          both(horn),
        1,
        -3,
      ),
    ],
    float: spark(-196, -320, 9, '#f4d8ff') + spark(-86, -330, 7, '#f4d8ff') + spark(188, -440, 10),
  };
}

/** 琴心 plays at the end of the alley; somebody always knows the tune. */
function player(): Hero {
  // The same belt height as the ogre, but a neck 32 units lower and less than half the shoulder
  // width: that alone makes her small beside him.
  const frame = { neck: -212, shoulder: 38, belt: -140, waist: 30 };
  // Drawn upright and tilted only when placed. The belly follows the neck to cover its foot, and
  // the strings come last to run over frets and bridge. They fan out: the outer one, x = 6, starts
  // at 4.2 between the pegs and ends at 10.8 on the bridge.
  const lute =
    lit('M-9,-40 H9 L7,-150 H-7Z', wood, { depth: 4 }) +
    [-140, -128].map((y) => rod(`M-17,${y} H17`, paper, 4, 4)).join('') +
    lit(along('0,-146 2,-166 -12,-176', '16 14 8'), wood, { depth: 3 }) +
    solid('M0,-58 C24,-40 56,-4 56,36 C56,70 28,84 0,84', ['#ffdc9c', '#e09c48', '#8c4c24'], { depth: 10 }) +
    times(5, (at) => line(`M-10,${-44 + at * 12} H10`, paper[0], 3)) +
    both(line('M26,10 q12,16 2,32', LINE, 3.4)) +
    lit('M-22,50 H22 V60 H-22Z', wood, { depth: 2, line: 2.4 }) +
    [-6, -2, 2, 6].map((x) => line(`M${x * 0.7},-134 L${x * 1.8},52`, '#fff8e0', 1.5)).join('');
  // Drawn around its own origin with the beak to the right, so the place given in float is roughly
  // the middle of its body.
  const sparrow =
    lit('M-30,4 C-20,-4 -14,-18 2,-20 C18,-22 26,-10 24,2 C20,16 0,18 -10,12 L-34,16Z', ['#a8dcff', '#5c98d8', '#2c4c8c'], {
      depth: 4,
      line: 2.6,
    }) +
    shape('M0,12 C4,2 16,0 23,4 C18,14 8,16 0,12Z', '#fff4e0') +
    disc(14, -8, 2.8, LINE) +
    shape('M24,-4 L35,-2 L24,3Z', gold[1], `stroke="${LINE}" stroke-width="2"`);
  // The origin is the middle of the note's head, so x and y say where the head sits, whatever the
  // size, and the stem grows upwards from there.
  const tune = (x: number, y: number, size: number) =>
    moved(x, y, oval(0, 0, 8, 6, '#e8fff4', 'transform="rotate(-18)"') + line('M7,-2 V-30 q10,4 11,14', '#e8fff4', 3.4), size);
  // The long hair goes in first, to fall behind the back, and the stool before the skirt, which
  // spreads over the seat and the tops of the shoes. Both sleeves and hands follow the lute so
  // that they lie on it. The hand at the neck shares its turn of 34; tilt the lute differently and
  // both hands need new places.
  return {
    light: [120, -300, 150, '#a8f4dc'],
    layers: [
      moved(
        0,
        -212,
        locks(['-44,-110 -80,-50 -84,30 -104,100', '-36,-110 -66,-40 -64,50 -78,124', '44,-110 74,-50 74,20 86,70'], 38, black),
      ),
      lit('M-62,-86 C-76,-60 -76,-30 -62,-6 Q0,10 62,-6 C76,-30 76,-60 62,-86Z', red, {
        depth: 9,
        over: line('M-70,-66 Q0,-50 70,-66 M-70,-26 Q0,-8 70,-26', gold[1], 6),
      }),
      shoe(-34, white) + shoe(26, white),
      part(
        'skirt',
        lit(
          'M-30,-142 C-78,-136 -104,-112 -104,-84 C-102,-54 -92,-30 -86,-16 Q-60,-4 -38,-14 Q-10,-2 12,-14 Q40,-2 64,-18 C84,-34 100,-58 102,-84 C102,-112 76,-136 30,-142Z',
          jade,
          {
            depth: 10,
            inside:
              line(
                'M-60,-110 C-70,-70 -60,-40 -62,-10 M-10,-100 C-18,-60 -6,-40 -12,-8 M50,-110 C60,-70 36,-40 40,-10',
                jade[2],
                7,
                'opacity=".35"',
              ) + line('M-84,-90 C-40,-66 40,-66 84,-90', jade[2], 3, 'opacity=".6"'),
            over: line('M-86,-20 Q-60,-8 -38,-18 Q-10,-6 12,-18 Q40,-6 64,-22', white[1], 6),
          },
        ),
      ),
      jacket(frame, jade, white) + sash(frame, white),
      moved(-22, -124, lute, 0.98, 34) +
        sleeve([24, -186], [70, -200], jade, white) +
        moved(70, -214, hands.grip(), [1, 1], 34) +
        sleeve([-24, -186], [-68, -138], jade, white) +
        moved(-42, -118, hands.open(), 0.96, 20),
      moved(
        0,
        -214,
        face('maiden', {
          to: [-0.3, 0.4],
          left: [14, 22, 16, 5],
          right: [14, 22, 16, 5],
          mouth: mouths.smile,
          dreams: true,
          brows: black[2],
        }) +
          cap([74, -34], [-74, -30], '64,-92 36,-120 -2,-138 -30,-118 -62,-88', black) +
          moved(58, -132, things.blossom(white, gold), 0.62) +
          moved(40, -158, things.blossom(pink, gold), 0.4),
        1,
        -6,
      ),
    ],
    float: moved(92, -294, sparrow) + tune(136, -350, 1) + tune(172, -286, 0.8) + tune(112, -412, 0.7) + spark(170, -400, 8, '#e8fff4'),
  };
}

/** 黑旋 looks for something that doesn't break. This wasn't it. */
function brute(): Hero {
  // The belt sits 10 units higher than the ogre's. Chest and sash follow these numbers, while the
  // skirt repeats them as -56, 56 and -152.
  const frame = { neck: -240, shoulder: 72, belt: -150, waist: 56 };
  // The blade grows from one side of the shaft only. The red collar is painted last, since it
  // covers both the blade's straight back and the top end of the shaft.
  const axe =
    rod('M0,-96 V156', wood, 11) +
    lit('M-4,-92 C16,-92 34,-102 46,-118 C74,-88 74,-30 46,-4 C34,-20 16,-30 -4,-30Z', steel, { depth: 7 }) +
    line('M50,-106 C68,-80 68,-40 50,-16', '#fff', 5, 'opacity=".8"') +
    lit('M-12,-98 H12 V-24 H-12Z', red, { depth: 4 });
  // Half an outline again, closed on x = 0, while the pattern spans both halves. The wave takes
  // four steps of 20, from -42 to 38, its bend changing sign each time. The line below it reaches
  // 42 where the body is only 34 wide, so it counts on being trimmed to the shape. The crack
  // belongs in over, to cut across the glaze and the pattern.
  const vase = solid('M0,-46 L18,-46 L13,-30 C34,-22 42,0 34,20 C28,34 16,38 0,38', white, {
    depth: 7,
    inside: line('M-42,2 q10,-12 20,0 q10,12 20,0 q10,-12 20,0 q10,12 20,0', blue[1], 5) + line('M-42,20 H42', blue[1], 3),
    over: line('M8,-46 L2,-26 L14,-14 L6,2', LINE, 2.8),
  });
  // Turn comes before size here, the other way round from moved: bit(-176, -44, 70, 0.7) is a
  // shard turned by 70 at 0.7 of its size.
  const bit = (x: number, y: number, turn: number, size = 1) =>
    moved(x, y, lit('M-12,6 L2,-12 L13,7Z', white, { depth: 3, line: 2.4, inside: line('M-12,4 H12', blue[1], 4) }), size, turn);
  // The chest lies between the two arms: it covers the shoulder of the axe arm, while the arm with
  // the vase reaches in front. The vase comes after its hand and so rests before the palm. The
  // mouth is drawn after the beard, which would otherwise bury it. The shards stay low on the
  // left, beneath the vase.
  return {
    light: [-150, -310, 126, '#d0e8ff'],
    layers: [
      moved(128, -158, axe, 1, 4),
      legs(tan, leather, 44, 44),
      bareArm('64,-206 112,-176 122,-150', '48 46 36', tan) + cuff(120, -164, -14, red) + moved(128, -142, hands.grip(tan), 1.3, 4),
      bareChest(frame, tan) + lit('M-62,-222 L-44,-234 L56,-162 L44,-146Z', gold, { depth: 4 }),
      skirt([-56, 56, -152], [-78, 78, -78], black, 4, red) +
        sash(frame, red) +
        lit(along('-18,-144 -36,-112 -30,-82', '20 22 4'), red, { depth: 4 }) +
        lit(along('-10,-144 -4,-116 -14,-92', '18 20 4'), red, { depth: 4 }),
      bareArm('-64,-206 -126,-182 -144,-232', '48 46 36', tan) +
        cuff(-140, -220, -14, red) +
        moved(-152, -254, hands.raised(tan), [-1.2, 1.2], -8) +
        part('held', moved(-162, -306, vase, 1.05, -12)),
      moved(
        0,
        -240,
        spikes(black, 9, 134, 92) +
          face('veteran', {
            to: [-0.6, -0.2],
            left: [6, 20, 22, 11],
            right: [14, 27, 24, 11],
            eyes: [14, 13],
            brows: black[2],
            tone: tan,
            mouth: '',
          }) +
          wildBeard(56, black) +
          shape('M-16,-10 Q-2,-6 12,-10 Q8,6 -2,6 Q-12,6 -16,-10Z', '#9c2434', `stroke="${LINE}" stroke-width="2"`) +
          cap([72, -60], [-72, -60], '62,-104 36,-124 0,-112 -36,-124 -62,-104', black),
        1,
        -4,
      ),
    ],
    float:
      bit(-150, -20, 20) +
      bit(-112, -6, -30, 0.8) +
      bit(-176, -44, 70, 0.7) +
      bit(-90, -40, 10, 0.6) +
      spark(-206, -372, 9) +
      spark(-112, -390, 7),
  };
}

/** 斗魁 has won a hundred times. He counts along. */
function champion(): Hero {
  // The widest shoulders and waist of the four. The armour is fitted to them; the belt plate, at
  // -72 to 72, is set by hand to reach a little past the waist.
  const frame = { neck: -240, shoulder: 82, belt: -138, waist: 66 };
  // Hair, beard, braids and fringe share these tones, and the brows take the last and darkest one,
  // so that they stand out from the mane.
  const mane = ['#ff9c6c', '#d8442c', '#7c1820'] as const;
  // The cloth hangs left of the pole from -80 to -4, which puts its middle, and so the sign, at
  // -42. The sign has to follow the cloth in the string to be seen on it.
  const banner =
    rod('M0,20 V-476', wood, 9) +
    rod('M-84,-456 H10', gold, 7) +
    lit('M-80,-452 H-4 V-300 L-22,-318 L-42,-296 L-62,-318 L-80,-300Z', red, {
      depth: 8,
      over: line('M-74,-446 H-10 M-72,-446 V-318 M-12,-446 V-318', gold[1], 4),
    }) +
    // As a foe he is mirrored: a sign that reads the same both ways.
    moved(-42, -390, words('王', 60, { fill: '#ffe9b0', edge: '#641420', width: 3 })) +
    ball(0, -480, 9, gold);
  // The crescent sits on one side. The gold collar hides where blade and point meet the shaft, and
  // the tassel starts just below it, at -138.
  const halberd =
    rod('M0,-180 V232', red, 11) +
    solid('M0,-262 L14,-222 L8,-180 L0,-180', silver, { depth: 4 }) +
    lit('M6,-196 C18,-196 22,-214 24,-226 C58,-206 58,-132 24,-112 C22,-124 18,-144 6,-144Z', steel, { depth: 6 }) +
    lit('M-11,-190 H11 V-140 H-11Z', gold, { depth: 4 }) +
    lit(along('0,-138 -14,-110 -8,-84', '14 16 3'), red, { depth: 3 });
  // Each link is 24 wide and starts 12 left of its middle: side 1 spans 4 to 28, side -1 spans -28
  // to -4. Only the place is mirrored, not the drawing. Links are 20 tall but 17 apart, so each
  // overlaps the one above by 3, and the ball at 66 covers the end of the last at 64.
  const braid = (side: 1 | -1) =>
    times(3, (at) => lit(`M${side * 16 - 12},${10 + at * 17} q12,-10 24,0 q2,14 -12,20 q-14,-6 -12,-20Z`, mane, { depth: 4, line: 2.6 })) +
    ball(side * 16, 66, 7, gold);
  // Here the armour follows both arms, so its edge covers the shoulders. Braids come after the
  // beard they hang over, and the mouth after both. The headband goes on last, across the fringe;
  // at its middle it runs from about -128 to -103, which is why the red disc sits at -116. The
  // star shares the buckle's centre, -132.
  return {
    light: [-150, -390, 130, '#ffb070'],
    layers: [
      moved(-116, -14, banner, 0.96, -6),
      moved(146, -222, halberd, 0.96, 3),
      legs(leather, ink, 48, 52),
      skirt([-64, 64, -140], [-92, 92, -68], orange, 5),
      limb('76,-206 124,-172 140,-200', '46 46 36', tan) + cuff(134, -192, 30, gold) + moved(146, -212, hands.grip(tan), 1.4, 4),
      limb('-76,-206 -124,-184 -108,-244', '46 46 36', tan) +
        cuff(-112, -230, 14, gold) +
        moved(-108, -264, hands.point(tan), [-1.5, 1.5], 4),
      armour(frame, orange, gold, red),
      lit('M-72,-154 Q0,-136 72,-154 L76,-126 Q0,-106 -76,-126Z', leather, { depth: 5 }) +
        lit('M0,-170 C34,-170 44,-150 44,-132 C44,-112 30,-96 0,-94 C-30,-96 -44,-112 -44,-132 C-44,-150 -34,-170 0,-170Z', gold, {
          depth: 7,
        }) +
        moved(0, -132, things.star(red), 0.52),
      moved(
        0,
        -244,
        spikes(mane, 8, 134, 74) +
          face('veteran', {
            to: [0.1, -0.1],
            left: [6, 20, 22, 10],
            right: [8, 24, 22, 10],
            eyes: [14, 11],
            brows: mane[2],
            tone: tan,
            mouth: '',
            winks: true,
          }) +
          wildBeard(30, mane) +
          braid(-1) +
          braid(1) +
          shape('M-18,-12 Q0,-4 18,-12 Q16,4 0,5 Q-16,4 -18,-12Z', '#fff', `stroke="${LINE}" stroke-width="2.2"`) +
          cap([72, -62], [-72, -62], '62,-100 0,-116 -62,-100', mane) +
          lit('M-74,-112 Q0,-144 74,-112 L74,-88 Q0,-118 -74,-88Z', white, { depth: 4, inside: disc(0, -116, 10, red[1]) }),
        1,
        2,
      ),
    ],
    float: spark(-196, -290, 8, '#ffe8a0') + spark(150, -478, 11) + spark(-70, -470, 8, '#ffe8a0'),
  };
}

/** By the number of their figures. */
export const alley: Record<number, () => Hero> = { 1029: ogre, 1031: player, 1048: brute, 1071: champion };
