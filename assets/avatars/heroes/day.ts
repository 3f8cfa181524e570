/**
 * The day shift, at large size: each with a gesture that tells one sentence, and a light of their
 * own.
 */

import { along, around, ball, LINE, leaf, lit, paints, part, roundPath, solid, spark } from '#art/brushes/index';
import {
  armour,
  boot,
  bun,
  cap,
  cape,
  circlet,
  cuff,
  eyes,
  face,
  type Hero,
  hands,
  jacket,
  limb,
  mouths,
  sash,
  skirt,
  sleeve,
} from '#art/heroes/index';
import { disc, line, moved, oval, shape } from '#art/picture';
import * as things from '#art/things/index';

/**
 * Each name holds a ramp of tones rather than one colour. Calls such as lit and skirt take the
 * whole ramp, while a flat stroke or fill picks one entry, as the plume does with orange[1] and
 * orange[0].
 */
const { gold, wood, paper, white, ink, red, orange, yellow, green, jade, navy, pink, grey, cream } = paints;
/**
 * Runs from light to dark like the ramps written out below. The as const fixes it at three
 * entries, so fur[2] is known to be a string where monkeyEye paints the brow with it.
 */
const fur = ['#f4b878', '#c47838', '#703818'] as const;

/**
 * The side is -1 or 1 and mirrors only the placing: the eye sits at x -24 or 24, and the brow
 * points are multiplied one by one. The iris and pupil offsets of 3 and 4 are not multiplied, so
 * both eyes glance the same way instead of crossing. The brow stays outside moved because its
 * points are already in head coordinates; at -102 to -112 it clears the top of the eye, which is
 * -80 - 15 = -95.
 */
const monkeyEye = (side: number) =>
  moved(
    side * 24,
    -80,
    oval(0, 0, 13, 15, '#fffaf4', `stroke="${LINE}" stroke-width="2.6"`) +
      oval(3, 0, 8, 11, '#e09020') +
      oval(4, -1, 4, 7, '#1c0c14') +
      disc(0, -5, 3.4, '#fff'),
  ) + shape(along(`${side * 8},-102 ${side * 24},-112 ${side * 42},-104`, '8 8 2'), fur[2]);

/** 悟空 has been in every heaven, and was asked to leave each. */
function monkey(): Hero {
  // Only armour and sash read this object. The skirt repeats the waist and belt by hand as -38, 38
  // and -162, and the head is placed at -248, just above the neck. Change a number here and those
  // must follow, or the body comes apart at the joins.
  const frame = { neck: -246, shoulder: 48, belt: -162, waist: 38 };
  // Drawn about its own middle, so the shaft runs from -170 to 170 and the hand can hold it near
  // the centre. The bands cover -170 to -130 and 130 to 170, and are 22 wide against 16, so they
  // wrap the ends. The layer turns the staff by 58 and the gripping hand by 54; keep the two close
  // or the fist no longer follows the shaft.
  const staff = moved(
    0,
    0,
    lit('M-8,-170 H8 V170 H-8Z', red, { depth: 4 }) +
      [-170, 130].map((y) => lit(`M-11,${y} H11 V${y + 40} H-11Z`, gold, { depth: 4 })).join(''),
  );
  // Two strands with mirrored x values in one path. It is stroked three times, widest first: 13 in
  // the line colour, 8 in orange[1], 3 in orange[0]. That leaves a rim of (13 - 8) / 2 = 2.5 on
  // each side; in another order the wide stroke would hide the others.
  const plume = 'M-22,-158 C-50,-250 -130,-270 -170,-210 M22,-158 C50,-250 130,-270 170,-210';
  // Holds just the right half of the shape, starting and ending on x = 0, like the other paths
  // given to solid in these portraits. Keep both ends on that axis when reshaping it.
  const muzzle = 'M0,-104 C14,-122 44,-116 48,-88 C52,-60 36,-8 0,-2';
  return {
    light: [110, -330, 150, '#ffd070'],
    layers: [
      lit(along('-30,-120 -100,-90 -140,-130 -128,-180 -100,-176', '18 18 16 14 10'), fur, { depth: 5 }),
      cape(96, red),
      limb('20,-116 28,-74 34,-34', '38 34 28', yellow) +
        boot(36, 0, 1, ink) +
        limb('-20,-116 -50,-92 -50,-56', '38 34 28', yellow) +
        boot(-52, -22, -1, ink) +
        moved(
          -58,
          -4,
          lit([roundPath(-34, 2, 12), roundPath(-14, -5, 18), roundPath(12, -4, 17), roundPath(34, 3, 11)], white, { depth: 6 }),
        ),
      skirt([-38, 38, -162], [-66, 66, -90], yellow, 4, red) +
        [-40, -14, 14, 40].map((x, at) => oval(x, -116 + (at % 2) * 12, 6, 4.4, '#7a3c18', 'transform="rotate(-20)"')).join(''),
      moved(66, -196, staff, 1, 58) +
        limb('46,-216 92,-196 108,-222', '30 32 26', yellow) +
        cuff(104, -216, 20, red) +
        moved(112, -230, hands.grip(fur), 1, 54),
      limb('-46,-216 -86,-184 -46,-152', '30 32 26', yellow) + cuff(-56, -158, 110, red) + moved(-42, -150, hands.grip(fur), 1, 70),
      armour(frame, gold, red) + sash(frame, red),
      moved(
        0,
        -248,
        line(plume, LINE, 13) +
          line(plume, orange[1], 8) +
          line(plume, orange[0], 3) +
          [-1, 1]
            .map((side) => lit(roundPath(side * 72, -72, 20, 24), fur, { depth: 5 }) + oval(side * 72, -70, 10, 13, '#ffd8b8'))
            .join('') +
          lit('M0,-176 C50,-178 76,-136 72,-84 C70,-34 40,-2 0,0 C-40,-2 -70,-34 -72,-84 C-76,-136 -50,-178 0,-176Z', fur, { depth: 8 }) +
          solid(muzzle, cream, { depth: 5, line: 2.8 }) +
          moved(0, -8, '') +
          eyes({ own: [-1, 1].map(monkeyEye).join(''), left: [20, 30, 22, 8], right: [20, 30, 22, 8], brows: fur[2] }, -80, 25) +
          line('M-5,-46 v3 M5,-46 v3', '#7a3c28', 4) +
          moved(0, -26, mouths.laugh) +
          circlet(gold, red),
        1,
        4,
      ),
    ],
    float: spark(-140, -320, 10) + spark(166, -300, 9) + spark(-168, -90, 8),
  };
}

/** 莲华 is the youngest, and the only one who reads the instructions. */
function lotusChild(): Hero {
  // The skirt copies waist 30 and belt -116 from here, and the head is placed at exactly the neck
  // height, -180. The big flower sits at y -34, the same height as the skirt's hem, so the hem and
  // the flower have to move together.
  const frame = { neck: -180, shoulder: 34, belt: -116, waist: 30 };
  // Shared by both buns and the fringe made by cap, so the hair stays one colour across three
  // separate calls.
  const rose = ['#ffd8e4', '#f090b0', '#b04c78'] as const;
  return {
    light: [108, -250, 140, '#ffc8e4'],
    layers: [
      part('skirt', moved(0, -34, things.lotus(pink, white), 1.6)),
      skirt([-30, 30, -116], [-72, 72, -34], pink, 5, green) + lit('M-11,-112 H11 L18,-60 Q4,-52 -8,-60Z', green, { depth: 4 }),
      sleeve([22, -154], [78, -184], pink, green) +
        moved(90, -190, hands.open(), 1, -20) +
        sleeve([-22, -154], [-72, -126], pink, green) +
        moved(-82, -122, hands.open(), [-1, 1], 20),
      jacket(frame, pink) + sash(frame, green),
      moved(
        0,
        -180,
        bun(-56, -146, 28, rose) +
          bun(56, -146, 28, rose) +
          face('child', {
            to: [0.4, -0.2],
            left: [18, 25, 18, 4],
            right: [18, 25, 18, 4],
            mouth: mouths.smile,
            eyes: [15, 18],
            iris: ['#3c1430', '#b84c84 52%', '#ffc8dc'],
            lashes: true,
          }) +
          cap([76, -44], [-76, -44], '66,-90 40,-104 20,-92 0,-108 -20,-92 -40,-104 -66,-90', rose) +
          moved(-58, -112, around(5, solid('M0,-20 C9,-18 9,-6 0,0', white, { depth: 3, line: 2.4 })) + disc(0, 0, 5, gold[1])),
        1,
        3,
      ),
    ],
    float:
      moved(112, -250, things.drop(paints.cyan), 0.5) +
      spark(150, -300, 9) +
      spark(72, -300, 7) +
      moved(-140, -260, solid('M0,-12 C10,-12 10,4 0,12', pink, { depth: 3, line: 2.2 }), 1.2, 30) +
      moved(150, -120, solid('M0,-12 C10,-12 10,4 0,12', pink, { depth: 3, line: 2.2 }), 1.2, -30),
  };
}

/** 妙手 has something bitter for you, and then something sweet. */
function healer(): Hero {
  // The skirt repeats 42 and -130, and the head goes to -208, two above the neck, so that no gap
  // opens at the collar.
  const frame = { neck: -206, shoulder: 46, belt: -130, waist: 42 };
  const teal = ['#8cd8c8', '#3c9c94', '#165c60'] as const;
  // The handle is drawn first so that the bowl covers its upper end. The green oval is 33 wide
  // against the bowl's 34 and lies on its top edge at -26, which makes it read as the filling.
  // Each wavy line uses relative curves, so only the starting x differs: it rises 22 and then 20,
  // from -40 to -82, and ends above where it began.
  const spoon =
    lit('M-4,-6 H4 V74 H-4Z', wood, { depth: 2, line: 2.8 }) +
    lit('M-34,-26 C-30,2 30,2 34,-26Z', wood, { depth: 5 }) +
    oval(0, -26, 33, 9, green[1], `stroke="${LINE}" stroke-width="3"`) +
    [-12, 0, 12].map((x) => line(`M${x},-40 q-7,-12 0,-22 q7,-10 0,-20`, '#ffffff', 4, 'opacity=".7"')).join('');
  // Placed at x -112 to stand below the open hand at -110, -144, which belongs to a later layer.
  // Move one and the other has to go with it.
  const gourd = moved(-112, -92, things.gourd(orange, red), 1.8);
  return {
    light: [110, -280, 140, '#c8ffb0'],
    layers: [
      gourd,
      oval(-24, -6, 24, 9, navy[1], `stroke="${LINE}" stroke-width="3"`) +
        oval(24, -6, 24, 9, navy[1], `stroke="${LINE}" stroke-width="3"`),
      skirt([-42, 42, -130], [-80, 80, -20], teal, 5, paper) +
        lit('M-36,-124 H36 L44,-38 Q0,-26 -44,-38Z', paper, { depth: 6 }) +
        lit('M-26,-92 H26 V-58 Q0,-50 -26,-58Z', teal, { depth: 4 }) +
        [-14, 0, 14].map((x) => moved(x, -94, lit('M0,4 C-9,-6 -6,-18 0,-24 C6,-18 9,-6 0,4Z', green, { depth: 3, line: 2.4 }))).join(''),
      moved(104, -214, spoon, 1, 12) +
        limb('40,-184 78,-172 96,-196', '28 30 24', teal) +
        cuff(92, -192, 30, paper) +
        moved(102, -202, hands.grip(), 1, 12) +
        limb('-40,-184 -82,-160 -104,-150', '28 30 24', teal) +
        cuff(-98, -152, 70, paper) +
        moved(-110, -144, hands.open(), [-1, 1], 10),
      jacket(frame, teal) + sash(frame, wood),
      moved(
        0,
        -208,
        bun(-8, -186, 28, grey) +
          line('M-56,-210 L30,-166', LINE, 10) +
          line('M-56,-210 L30,-166', gold[1], 5.4) +
          ball(-58, -211, 9, red) +
          face('child', {
            to: [0.3, 0],
            left: [12, 22, 16, 0.1],
            right: [12, 20, 14, 0.1],
            mouth: mouths.smile,
            eyes: [12, 11],
            winks: true,
          }) +
          [-1, 1].map((side) => shape(along(`${side * 16},-84 ${side * 32},-92 ${side * 48},-82`, '4 6 2'), grey[2])).join('') +
          line(
            'M-18,-114 Q0,-122 18,-114 M-12,-104 Q0,-110 12,-104 M-54,-50 l-8,-4 M-54,-42 l-8,2 M20,-24 q-4,8 0,14 M-14,-24 q4,8 0,14',
            '#d0907c',
            2.6,
          ) +
          cap([74, -56], [-74, -56], '66,-96 46,-124 10,-138 -30,-130 -62,-98', grey) +
          ball(68, -40, 6, jade),
      ),
    ],
    float: spark(156, -330, 9) + leaf(60, -340, -50, 0.9) + leaf(150, -360, -100, 0.9),
  };
}

/** By the number of their figures. */
export const day: Record<number, () => Hero> = { 1016: monkey, 1017: lotusChild, 1024: healer };
