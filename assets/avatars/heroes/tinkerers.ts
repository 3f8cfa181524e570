/**
 * The neon street, and all who ran away from something, at large size: each with a gesture that
 * tells one sentence, and a light of their own.
 */

import { along, ball, LINE, leaf, lit, paints, part, pleat, solid, spark, times } from '#art/brushes/index';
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
  locks,
  mouths,
  sash,
  skirt,
} from '#art/heroes/index';
import { disc, line, moved, oval, shape } from '#art/picture';
import * as things from '#art/things/index';

/**
 * Cloth and metal take a whole paint; strokes pick one tone of it, as wood[1] for a stick or
 * red[2] for brows.
 */
const { gold, silver, wood, leather, white, ink, red, orange, green, jade, blue, navy, purple, grey, cream, black } = paints;

/**
 * 青龙 quarrelled with his father, packed a bundle, and took the pearl; to the lantern fair he
 * wears red, and takes a lamp.
 */
function dragon(isAtFair = false): Hero {
  // The trim colours only the panel on the skirt. Cape, lining of the armour, light and float each
  // ask isAtFair again, so a third dress would need a change in all of them.
  const [robe, trim] = isAtFair ? [red, orange] : [jade, red];
  const frame = { neck: -240, shoulder: 60, belt: -148, waist: 48 };
  // Half gives only the left edge. A row is nine arcs of 17, 153 in all, and odd rows shift by 8
  // so that the arcs interlock. For the head, 78, -170 and 5 give rows from x -78 to 75 at heights
  // -170 to -118.
  const scales = (half: number, from: number, rows: number) =>
    times(rows, (row) =>
      line(
        times(9, (at) => `M${-half + at * 17 + (row % 2) * 8},${from + row * 13} q8,11 17,0`),
        jade[2],
        2,
        'opacity=".55"',
      ),
    );
  // A half outline around the origin, so turn swings the tip at -150 round the middle of the head.
  const tuft = (turn: number, size: number) => moved(0, 0, solid('M0,-150 C16,-130 22,-90 20,-50 L0,-40', red, { depth: 6 }), size, turn);
  // Nine tufts fan out from -128 to 128, 32 apart. Eight smaller ones, from -112 to 112, fall
  // midway between them and lie on top. The whole is set at -86, half the height of the skull, so
  // the fan has the same middle.
  const mane = times(9, (at) => tuft(-128 + at * 32, 0.94)) + times(8, (at) => tuft(-112 + at * 32, 0.82));
  // One half, from the crown at -172 to the chin at 0. It is painted after mane and horns and
  // covers their roots.
  const skull = 'M0,-172 C34,-172 58,-150 62,-112 C66,-92 58,-72 66,-52 C70,-22 44,0 0,0';
  // Drawn for the right side only. The size [side, 1] flips the whole group, so slit and highlight
  // are mirrored as well. The red brow is last, because it overlaps the upper edge of the white.
  const one = (side: 1 | -1) =>
    moved(
      0,
      0,
      lit('M12,-112 C26,-128 50,-122 58,-104 C44,-84 22,-86 12,-100Z', white, { depth: 3, line: 2.8 }) +
        disc(32, -100, 11, '#e8842c') +
        oval(32, -100, 4, 9, '#1c0c14') +
        disc(28, -106, 3.4, '#fff') +
        lit('M4,-114 C22,-134 54,-140 72,-124 C52,-120 28,-112 12,-100Z', red, { depth: 3 }),
      [side, 1],
    );
  // Two paths in one call: the branch starts at 40,-196, beside the bend of the main horn at
  // 44,-196. The head uses it twice, the second time flipped.
  const horn = lit([along('30,-160 44,-196 36,-236', '20 14 4'), along('40,-196 62,-212 68,-234', '11 8 3')], gold, { depth: 4 });
  // The three red tufts, turned by -70, -30 and 10, are set at 140,-166 and drawn later, so they
  // hide the end of the tail at 140,-170.
  const tail =
    lit(along('40,-90 110,-40 158,-70 168,-130 140,-170', '40 36 28 20 12'), jade, { depth: 7, inside: scales(190, -160, 12) }) +
    moved(
      140,
      -166,
      times(3, (at) => moved(0, 0, solid('M0,-52 C14,-40 12,-14 0,0', red, { depth: 4 }), 1, -70 + at * 40)),
    );
  // The lamp needs a stick, drawn twice to get a dark edge of 2 on either side; the pearl hovers
  // by itself. Either way the result is one string for float.
  const pearl = isAtFair
    ? line('M126,-232 C132,-300 146,-330 150,-352', LINE, 9) +
      line('M126,-232 C132,-300 146,-330 150,-352', wood[1], 5) +
      moved(150, -300, things.lantern(red, gold), 1.1)
    : ball(134, -300, 22, white);
  // The light has its centre exactly on what is carried, the lamp at 150,-300 or the pearl at
  // 134,-300, so it must be moved along with it. The bundle and its stick come before robe and
  // armour and so hang behind the back.
  return {
    light: isAtFair ? [150, -300, 140, '#ffb060'] : [134, -300, 120, '#b8f4ff'],
    layers: [
      tail,
      cape(120, isAtFair ? ['#e88850', '#b8442c', '#641c24'] : ['#4ca89c', '#2c7c7c', '#124450'], gold),
      moved(-84, -226, line('M-60,-70 L60,40', LINE, 13) + line('M-60,-70 L60,40', wood[1], 8)) +
        moved(-128, -226, things.luckyBag(purple, gold, ' '), 0.8),
      limb('26,-116 32,-70 36,-34', '44 40 34', navy) +
        boot(38, 0, 1, jade) +
        limb('-26,-116 -34,-70 -38,-34', '44 40 34', navy) +
        boot(-40, 0, -1, jade),
      skirt([-48, 48, -148], [-72, 72, -84], robe, 4) + lit('M-15,-142 H15 L13,-72 L0,-56 L-13,-72Z', trim, { depth: 5 }),
      limb('58,-206 98,-190 116,-218', '36 36 30', robe) + cuff(110, -210, 30, gold) + moved(120, -226, hands.open(jade), 1, -30),
      limb('-58,-206 -100,-176 -70,-144', '36 38 30', robe) + cuff(-78, -150, 120, gold) + moved(-62, -142, hands.grip(jade), 1, 60),
      armour(frame, robe, gold, isAtFair ? jade : red) + sash(frame, gold),
      moved(
        0,
        -240,
        moved(0, -86, mane) +
          moved(0, 0, horn) +
          moved(0, 0, horn, [-1, 1]) +
          solid(skull, jade, { depth: 10, inside: scales(78, -170, 5) }) +
          eyes({ own: one(1) + one(-1), left: [4, 14, 20, 9], right: [4, 14, 20, 9], brows: red[2] }, -102, 33) +
          solid('M0,-66 C30,-70 58,-58 62,-38 C62,-10 36,2 0,2', ['#d8fff0', '#8cdcc8', '#3c9488'], { depth: 7 }) +
          [-1, 1]
            .map(
              (side) =>
                oval(side * 22, -52, 6, 4.6, LINE) +
                line(`M${side * 40},-44 C${side * 78},-52 ${side * 70},-10 ${side * 96},-4`, LINE, 7) +
                line(`M${side * 40},-44 C${side * 78},-52 ${side * 70},-10 ${side * 96},-4`, gold[1], 3.6),
            )
            .join('') +
          line('M-40,-26 Q0,-6 40,-26', LINE, 3.4) +
          [-30, 30].map((x) => shape(`M${x - 6},-24 L${x},-8 L${x + 6},-24Z`, '#fff', `stroke="${LINE}" stroke-width="2"`)).join(''),
      ),
    ],
    float: pearl + spark(168, -336, 9) + spark(96, -340, 7),
  };
}

/** 追风 hears the arrow before she lets it go. */
function archer(): Hero {
  // The skirt starts at 32 and -174, 1 wider and 2 higher than waist and belt, to leave no gap
  // under the jacket.
  const frame = { neck: -250, shoulder: 40, belt: -172, waist: 31 };
  // The hair is in two places, long locks behind the body and a cap over the face, and must be one
  // colour in both.
  const auburn = ['#f0b070', '#b86c38', '#6c3420'] as const;
  // Seven points with seven widths, the same above and below the middle: 5 at the tips, 15 at the
  // grip. The red binding comes last, over the grip at x 18.
  const bow =
    line('M-24,-140 L0,0 L-24,140', '#fff6dc', 2.6) +
    lit(along('-26,-142 10,-112 26,-50 18,0 26,50 10,112 -26,142', '5 10 13 15 13 10 5'), wood, { depth: 4 }) +
    lit('M12,-18 H26 V18 H12Z', red, { depth: 3 });
  // The bow is followed by its arm and hand, then the jacket, then the other arm, which so lies
  // across the chest. The leaves are rows of x, y and turn. To the compiler they are plain arrays
  // of numbers, hence the exclamation marks, and each row must have all three.
  return {
    light: [140, -250, 150, '#c8ffb0'],
    layers: [
      moved(-44, -214, moved(0, 0, things.quiver(leather, gold, green), 1.3), 1, -44),
      moved(0, -250, locks(['-50,-130 -104,-110 -140,-40 -126,40', '-50,-120 -96,-84 -116,-10 -100,56'], 38, auburn)),
      limb('16,-120 26,-74 34,-34', '34 30 26', cream) +
        boot(36, 0, 1, leather) +
        limb('-16,-120 -28,-74 -36,-34', '34 30 26', cream) +
        boot(-38, 0, -1, leather),
      skirt([-32, 32, -174], [-62, 62, -92], green, 4),
      moved(128, -228, bow) +
        limb('28,-222 76,-222 120,-226', '26 28 22', green) +
        cuff(112, -226, 88, leather) +
        moved(140, -228, hands.grip()),
      jacket(frame, green) + sash(frame, leather),
      limb('-28,-222 -72,-196 -30,-188', '26 28 22', green) + moved(-16, -190, hands.grip(), 1, 90),
      moved(
        0,
        -252,
        face('maiden', {
          to: [0.7, 0],
          left: [12, 21, 17, 5],
          right: [12, 21, 17, 5],
          mouth: mouths.proud,
          eyes: [14, 12],
          iris: ['#0c3818', '#3c9850 52%', '#c8f0a0'],
          lashes: true,
        }) +
          cap([72, -36], [-72, -40], '64,-94 46,-120 8,-136 -24,-106 -30,-120 -58,-84 -60,-104', auburn) +
          circlet(gold, jade),
      ),
    ],
    float: [
      [60, -400, 30],
      [150, -400, -20],
      [-150, -300, 60],
      [170, -90, 10],
    ]
      .map(([x, y, turn]) => leaf(x!, y!, turn!, 0.8))
      .join(''),
  };
}

/**
 * 孤剑 says nothing; the leaf that touches his blade falls in two. In winter he wears white, and
 * the snow stays away from him.
 */
function swordsman(isWinter = false): Hero {
  // More than these two depend on the season: scarf and neck cloth turn from white to red and must
  // stay alike, and the sash turns from white to navy.
  const [coat, trim] = isWinter ? [white, silver] : [blue, white];
  const frame = { neck: -250, shoulder: 46, belt: -166, waist: 36 };
  // Drawn upright and then turned by 62 about 0,-168. Both hands are set to match: the point at
  // -40 on the hilt lands near 35,-187, and one at 28 near -25,-155. Another turn or place needs
  // new hands.
  const blade = moved(
    0,
    0,
    lit('M-9,-30 H9 V128 L0,140 L-9,128Z', ink, { depth: 4 }) +
      lit('M-16,-40 H16 V-28 H-16Z', gold, { depth: 3 }) +
      lit('M-6,-88 H6 V-40 H-6Z', navy, { depth: 3, over: line('M-6,-80 L6,-70 M-6,-66 L6,-56', gold[1], 3) }),
  );
  // Only the path, narrowing from 34 to 4; its colour is chosen in the layer.
  const scarf = along('10,-246 80,-262 130,-232 180,-246', '34 30 24 4');
  // Six ribs fan out from the top to the brim, inside the outline. The snow comes after the red
  // ball and ends at 104,-146, short of the brim at 140. Without snow the choice gives an empty
  // string, so nothing is added to the hat.
  const hat =
    lit(
      'M0,-228 C30,-200 90,-150 140,-116 C90,-100 40,-94 0,-94 C-40,-94 -90,-100 -140,-116 C-90,-150 -30,-200 0,-228Z',
      ['#f4e0a8', '#d8ac60', '#8c5c30'],
      {
        depth: 9,
        inside:
          [-110, -66, -22, 22, 66, 110].map((x) => line(`M0,-226 L${x},-98`, '#8c5c30', 2.4, 'opacity=".7"')).join('') +
          line('M-70,-156 Q0,-130 70,-156 M-104,-130 Q0,-104 104,-130', '#8c5c30', 2, 'opacity=".5"'),
      },
    ) +
    ball(0, -230, 7, red) +
    (isWinter
      ? lit(
          'M0,-234 C26,-208 70,-172 104,-146 C84,-150 72,-134 54,-148 C40,-134 22,-154 4,-142 C-14,-152 -30,-134 -46,-148 C-64,-134 -82,-150 -104,-146 C-70,-172 -26,-208 0,-234Z',
          white,
          { depth: 5 },
        )
      : '');
  // Remainders scatter the flakes without chance, so the picture is the same each time. Flake 5
  // has 415 % 360 = 55 and 655 % 380 = 275, which puts it at -121,-145 with a radius of 8. The
  // radii go round 4, 6 and 8.
  const flakes = times(9, (at) => disc(-176 + ((at * 83) % 360), -420 + ((at * 131) % 380), 4 + (at % 3) * 2, '#ffffff'));
  // The lock over one eye is painted after the face, and the hat after both. In float the plus
  // signs bind before the question mark, so all three leaves belong to the other seasons.
  return {
    light: [-40, -330, 190, '#b8d8ff'],
    layers: [
      isWinter ? cape(116, ['#ffffff', '#d4e0f0', '#8ca0c4'], silver) : '',
      lit('M-36,-170 C-60,-110 -70,-70 -92,-40 C-40,-20 60,-24 104,-44 C70,-90 50,-130 36,-170Z', coat, {
        depth: 9,
        inside: pleat('-20,-160 -40,-90 -52,-30', 24, coat[2]) + pleat('20,-160 36,-90 60,-34', 24, coat[2]),
      }),
      limb('18,-120 24,-74 30,-34', '36 32 28', navy) +
        boot(32, 0, 1, ink) +
        limb('-18,-120 -26,-74 -34,-34', '36 32 28', navy) +
        boot(-36, 0, -1, ink),
      lit(scarf, isWinter ? red : white, { depth: 5 }),
      jacket(frame, coat, trim) + sash(frame, isWinter ? navy : white),
      moved(0, -168, blade, 1, 62),
      limb('-34,-224 -76,-186 -32,-152', '30 32 26', coat) +
        cuff(-38, -156, 100, white) +
        moved(-24, -152, hands.grip(), 1, 60) +
        limb('34,-224 74,-196 44,-184', '30 32 26', coat) +
        cuff(46, -184, -70, white) +
        moved(36, -190, hands.grip(), [-1, 1], -60),
      lit('M-44,-252 Q0,-232 44,-252 L50,-224 Q0,-200 -50,-224Z', isWinter ? red : white, { depth: 6 }),
      moved(
        0,
        -250,
        locks(['48,-110 96,-70 140,-74 176,-40', '50,-90 90,-44 130,-40 150,-10', '-50,-110 -70,-60 -62,-10 -72,6'], 32, grey) +
          face('youth', {
            to: [0.3, 0.2],
            left: [6, 15, 15, 6],
            right: [6, 15, 15, 6],
            mouth: mouths.flat,
            eyes: [14, 9],
            iris: ['#0c2c3c', '#3c8cac 52%', '#b8e8f4'],
          }) +
          lit('M-66,-126 C-40,-112 -10,-104 -16,-40 C-34,-30 -56,-34 -62,-48 C-74,-76 -72,-108 -66,-126Z', grey, {
            depth: 5,
            inside: line('M-50,-110 Q-36,-80 -44,-42 M-38,-108 Q-22,-80 -28,-40', grey[2], 2.2),
          }) +
          hat,
      ),
    ],
    float: isWinter ? flakes : leaf(-130, -200, 20, 0.9, orange) + leaf(-160, -110, -40, 0.9, orange) + leaf(130, -120, 60, 0.9, orange),
  };
}

/** 灯童 lights whatever stands still. */
function lampChild(): Hero {
  // A child is lower throughout: the head stands at -170, and the hips and arms have their own low
  // numbers to match.
  const frame = { neck: -170, shoulder: 34, belt: -106, waist: 33 };
  // Used for two strokes, 11 and 6 wide. It ends at -84,-454, and the lantern is set below that by
  // hand at -84,-398.
  const rod = 'M92,-90 C124,-260 120,-440 10,-470 C-30,-480 -74,-474 -84,-454';
  // One loose end of the sash; the layer adds the second beside it, in the same green and behind
  // the body.
  const ribbon = along('30,-104 80,-120 110,-90 160,-104', '14 16 14 3');
  // Each boot is drawn at 0,0, shrunk to 0.8 and only then put in place, so the size does not
  // shift it. Light and lantern share x -84 and must move together with the end of the rod. The
  // buns come before the face, the fringe after it.
  return {
    light: [-84, -400, 150, '#ffb878'],
    layers: [
      lit(ribbon, green, { depth: 4 }) + lit(along('30,-100 74,-84 96,-50 140,-50', '14 16 13 3'), green, { depth: 4 }),
      limb('14,-70 26,-46 32,-24', '30 28 24', red) +
        moved(36, 0, boot(0, 0, 1, ink), 0.8) +
        limb('-14,-70 -30,-50 -38,-26', '30 28 24', red) +
        moved(-42, 0, boot(0, 0, -1, ink), 0.8),
      skirt([-32, 32, -108], [-58, 58, -58], red, 4),
      line(rod, LINE, 11) + line(rod, wood[1], 6),
      limb('-30,-148 -66,-150 -88,-176', '24 26 22', red) +
        cuff(-82, -170, -30) +
        moved(-92, -182, hands.open(), [-1, 1], -30) +
        limb('30,-148 66,-136 88,-146', '24 26 22', red) +
        cuff(82, -144, 60) +
        moved(92, -148, hands.grip()),
      jacket(frame, red) + sash(frame, green),
      moved(
        0,
        -170,
        bun(-54, -150, 27, black) +
          bun(54, -150, 27, black) +
          [-54, 54].map((x) => line(`M${x - 18},-132 Q${x},-122 ${x + 18},-132`, red[1], 7)).join('') +
          face('child', { to: [-0.2, -0.4], left: [18, 25, 18, 5], right: [18, 25, 18, 5], mouth: mouths.laugh, eyes: [15, 18] }) +
          disc(0, -102, 5, red[1]) +
          cap([76, -44], [-76, -44], '66,-90 44,-112 16,-104 0,-118 -16,-104 -44,-112 -66,-90', black),
        1,
        -3,
      ),
    ],
    float:
      part('weapon', moved(-84, -398, things.lantern(red, gold))) +
      [
        [-130, -250],
        [-150, -330],
        [140, -270],
        [150, -200],
      ]
        .map(([x, y]) => moved(x!, y!, shape('M0,10 C-8,2 -3,-6 0,-16 C3,-6 8,2 0,10Z', '#ffd070')))
        .join(''),
  };
}

/** By the number of their figures. */
export const tinkerers: Record<number, () => Hero> = {
  1001: dragon,
  1004: archer,
  1018: swordsman,
  1036: lampChild,
  // 1001 can name the function itself, since the table promises calls without arguments and
  // isAtFair is then false; here it must be given.
  1803: () => dragon(true),
  1804: () => swordsman(true),
};
