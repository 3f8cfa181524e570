/**
 * Beasts of the street who have a trade, at large size: each with a gesture that tells one
 * sentence, and a light of their own.
 */

import { along, ball, both, even, LINE, lit, paints, part, rod, roundPath, solid, spark, times } from '#art/brushes/index';
import {
  armour,
  bareArm,
  bushyTail,
  coatTails,
  cuff,
  eyes,
  type Hero,
  hands,
  jacket,
  legs,
  limb,
  nose,
  sash,
  shoe,
  skirt,
  sleeve,
  snout,
} from '#art/heroes/index';
import { words } from '#art/lettering';
import { disc, line, moved, oval, shape } from '#art/picture';
import * as things from '#art/things/index';

/**
 * Brushes such as lit and solid take a whole paint, while line, shape and oval want one colour,
 * hence gold[1] or ink[2] further down. Jade and bone are fetched as paints.jade and paints.bone
 * where they are needed.
 */
const { gold, silver, steel, wood, leather, paper, white, ink, red, orange, green, navy, pink, bronze } = paints;

/** 银狼 lets the frost show its claws first. */
function wolf(): Hero {
  // Coat tails, jacket and sash are cut to this frame. The arms are not: both start at y -222, 28
  // below the neck, and at x 36 and -36, inside the shoulder of 44. The head is set at -254 by
  // hand too.
  const frame = { neck: -250, shoulder: 44, belt: -164, waist: 35 };
  // Shared by tail, hands and head, so that they match. As const keeps it a tuple of three
  // colours; without it the type would be string[].
  const fur = ['#f4f8ff', '#b4c0dc', '#6c789c'] as const;
  // The size comes last, and the place is not scaled by it. The largest flake, 0.5 at -150,-392,
  // floats above the raised hand at -146,-266; the others are about half as big.
  const flake = (x: number, y: number, size: number) => moved(x, y, things.snowflake(white), size);
  // Both arms come before the jacket, which covers their upper ends. A negative first number in a
  // pair of sizes flips a hand sideways: [-1.2, 1.2] is a mirrored hand at 1.2. The red line
  // across the face is joined to the snout inside the same moved, so it tilts by -3 along with the
  // head.
  return {
    light: [-146, -300, 130, '#a8dcff'],
    layers: [
      moved(20, -96, bushyTail({ fur }), 1.05, 62),
      legs(navy, ink, 34),
      coatTails(frame, navy, silver, -48),
      limb('36,-222 88,-192 60,-148', '30 32 25', navy) + cuff(66, -156, 35, silver) + moved(54, -146, hands.grip(fur), [-1, 1], 40),
      limb('-36,-222 -102,-196 -134,-244', '30 32 25', navy) +
        cuff(-130, -238, -30, silver) +
        moved(-146, -266, hands.raised(fur, '#ffffff'), [-1.2, 1.2], -14),
      jacket(frame, navy, silver, white) + sash(frame, leather) + lit('M-12,-176 H12 V-154 H-12Z', silver, { depth: 3 }),
      moved(
        0,
        -254,
        snout(
          { fur, ears: '#5c5a8c' },
          {
            to: [-0.3, 0],
            left: [5, 19, 21, 8],
            right: [5, 18, 20, 8],
            eyes: [14, 10],
            iris: ['#0c2448', '#3c84d0 52%', '#c0ecff'],
            brows: '#4c5880',
          },
          true,
        ) + line('M30,-128 L46,-62', '#c0584c', 4),
        1,
        -3,
      ),
    ],
    float: flake(-150, -392, 0.5) + flake(-204, -352, 0.26) + flake(-110, -440, 0.24) + flake(-176, -176, 0.24) + spark(-206, -236, 8),
  };
}

/** 赤狐 pours tea. What it costs she says afterwards. */
function fox(): Hero {
  // The skirt repeats these numbers as -29, 29 and -176, its upper edge being exactly the waist at
  // the belt. If one changes, the other must follow, or a step shows at the hips.
  const frame = { neck: -250, shoulder: 38, belt: -176, waist: 29 };
  // The jacket takes this as its fourth paint, besides the tails, the hands and the head, so a new
  // colour here reaches all of them.
  const fur = ['#ffc070', '#f07c2c', '#a03c1c'] as const;
  // All four tails grow from one root at 0,-110 and differ only in their turn. The order of the
  // list is the order of painting: the one at 14 lies on top, the lone one at -88 at the bottom.
  // The three on the one side are 26 apart. Join is needed because the layer wants one string.
  const tails = [-88, 66, 40, 14].map((turn) => moved(0, -110, bushyTail({ fur }), 1.12, turn)).join('');
  // Each wisp is a chain of relative curves, so moving its start moves all of it: the first goes
  // from -34 up by 26 and 24 to -84. The steam is added to the cup before both are scaled by 0.78,
  // so it stays over the rim wherever the cup goes.
  const steam = line('M-10,-34 q-8,-14 0,-26 q8,-12 0,-24 M10,-36 q-8,-12 0,-24 q8,-10 0,-20', '#fff', 4, 'opacity=".7"');
  // The fan is kept in front instead of in the layers, and its sleeve and hand go with it in that
  // order, so the hand lies over the handle. The cup is handled alike: cup and steam, then sleeve,
  // then hand. The tails open the list, behind everything else in it.
  return {
    light: [-118, -230, 140, '#ffd890'],
    layers: [
      tails,
      shoe(-24, gold) + shoe(24, gold),
      skirt([-29, 29, -176], [-88, 88, -22], red, 6) +
        lit('M-13,-170 H13 L20,-70 Q0,-58 -20,-70Z', ['#c84868', '#8c1c38', '#4c0c20'], {
          depth: 4,
          over: line('M-20,-76 Q0,-64 20,-76', gold[1], 5),
        }),
      moved(-118, -206, things.teaCup(white, orange) + steam, 0.78) +
        sleeve([-24, -222], [-84, -194], red) +
        moved(-98, -180, hands.open(fur), [-1, 1], 14),
      jacket(frame, red, paper, fur) + sash(frame, gold) + ball(0, -172, 8, paints.jade),
      moved(
        0,
        -252,
        snout(
          { fur },
          {
            to: [-0.3, 0.1],
            left: [8, 17, 20, 6],
            right: [10, 22, 24, 6],
            eyes: [15, 9.5],
            iris: ['#0c3820', '#3ca058 52%', '#d0f8a0'],
            lashes: true,
            brows: '#7c2c18',
          },
        ),
        1,
        4,
      ),
    ],
    front: moved(92, -286, things.fan(paper, red), 1.3, 16) + sleeve([24, -222], [80, -226], red) + moved(92, -238, hands.grip(fur), 1, 20),
    float: spark(-170, -330, 8, '#ffe8a0') + spark(-76, -356, 9, '#ffe8a0') + spark(166, -380, 9, '#ffe8a0'),
  };
}

/** 牛烈 shouts over the hammer, also when it rests. */
function smith(): Hero {
  // The sash gets a copy of this with a waist of 76, because it goes round the apron; the spread
  // leaves the frame itself as it is. Body and apron are outlines with their own numbers, so a
  // change here does not move them.
  const frame = { neck: -246, shoulder: 84, belt: -132, waist: 66 };
  // Body, arms, hands, ears, head and the thin tail share this, so the seams between them do not
  // show as a change of colour.
  const fur = ['#c08054', '#84502f', '#4c2a20'] as const;
  // Used for the legs and the apron, whose stain is the darkest tone, hide[2], at half strength.
  const hide = ['#7c6c74', '#4c4048', '#241c26'] as const;
  // The red binding comes last and spans x -14 to 14, so it covers the inner edge of the blade at
  // x -4 and the shaft behind it. At a size of 0.96 and a height of -236 the shaft of 240 ends at
  // about y -6, just above the ground. A new size needs a new height.
  const axe =
    rod('M0,-176 V240', wood, 12) +
    lit('M-4,-158 C20,-158 42,-172 58,-196 C92,-156 92,-92 58,-50 C42,-74 20,-88 -4,-88Z', steel, { depth: 8 }) +
    line('M62,-182 C86,-146 86,-100 62,-66', '#fff', 5, 'opacity=".8"') +
    lit('M-14,-164 H14 V-82 H-14Z', red, { depth: 5, over: line('M-14,-150 H14 M-14,-96 H14', gold[1], 6) });
  // The origin is where the hand closes, and the head lies below it, from 40 to 86, so the hammer
  // hangs down. The gold band runs from 36 to 90, 4 beyond the head at both ends, and must come
  // after it to be seen whole.
  const hammer =
    rod('M0,-30 V46', wood, 11) + lit('M-42,40 H42 V86 H-42Z', steel, { depth: 8 }) + lit('M-14,36 H14 V90 H-14Z', gold, { depth: 5 });
  // Only the horn on the right is drawn here; the head passes it through both. One width goes with
  // each of the four points, from 40 at the root to 3 at the tip. The horns come first in the
  // head, so the skull covers the roots.
  const horn =
    lit(along('46,-138 104,-136 130,-186 122,-246', '40 34 24 3'), paints.bone, { depth: 7 }) +
    lit('M76,-160 L94,-158 L98,-116 L80,-116Z', gold, { depth: 4 });
  // Math.sign makes the three discs drift away from the face on whichever side they start. From
  // 78,-300 they sit at x 78, 91 and 104, rise by 6 each time, and shrink from 11 to 9 to 7. From
  // -78 the same happens to the left; an x of 0 would stack them straight up.
  const puff = (x: number, y: number) =>
    [0, 1, 2].map((at) => disc(x + Math.sign(x) * at * 13, y - at * 6, 11 - at * 2, '#f4ecf0', 'opacity=".5"')).join('');
  // In the head the order makes the mouth: first the dark opening, then teeth and tongue, then the
  // muzzle, which reaches down to -14 and so hides the upper edge of the opening at -18. The nose
  // ring is one path drawn twice, 9 wide in the line colour and 5 wide in gold, which leaves an
  // edge of 2 on either side.
  return {
    light: [-124, -60, 150, '#ff9c4c'],
    layers: [
      lit(along('60,-110 124,-120 142,-70 128,-40', '12 12 11 10'), fur, { depth: 3 }) +
        moved(126, -36, solid('M0,-14 C16,0 12,28 0,42', ink, { depth: 4 })),
      moved(148, -236, axe, 0.96, 2),
      legs(hide, ink, 46, 50) + [-46, 46].map((x) => lit(`M${x - 26},-58 H${x + 26} V-38 H${x - 26}Z`, red, { depth: 4 })).join(''),
      lit('M-84,-230 C-50,-256 50,-256 84,-230 C92,-190 80,-150 70,-118 H-70 C-80,-150 -92,-190 -84,-230Z', fur, { depth: 10 }),
      lit('M-44,-232 Q0,-214 44,-232 C50,-206 62,-190 74,-180 L80,-46 Q0,-30 -80,-46 L-74,-180 C-62,-190 -50,-206 -44,-232Z', hide, {
        depth: 10,
        inside: oval(20, -88, 22, 12, hide[2], 'opacity=".5"'),
        over: line('M-72,-56 Q0,-42 72,-56 M-38,-222 Q0,-206 38,-222', '#d8a078', 3.4, 'stroke-dasharray="11 7"'),
      }),
      sash({ ...frame, waist: 76 }, gold) +
        lit('M-18,-152 H18 V-116 H-18Z', red, { depth: 4 }) +
        moved(0, -134, words('铁', 24, { fill: '#ffe9b0', edge: LINE, width: 0 })),
      moved(-124, -120, hammer, 1, 8) +
        bareArm('-66,-204 -128,-186 -124,-128', '54 52 38', fur) +
        cuff(-125, -146, 4, red) +
        moved(-124, -118, hands.grip(fur), 1.5, 8),
      bareArm('66,-204 126,-174 146,-214', '54 48 38', fur) + cuff(141, -200, 28, red) + moved(148, -224, hands.grip(fur), 1.5, 2),
      moved(
        0,
        -262,
        both(horn) +
          both(
            lit('M52,-112 C80,-128 110,-110 114,-84 C92,-72 66,-76 52,-88Z', fur, { depth: 5 }) +
              shape('M66,-104 C84,-110 98,-100 102,-88 C88,-84 74,-86 66,-92Z', '#e8a088'),
          ) +
          solid('M0,-164 C40,-166 62,-156 64,-120 C64,-90 52,-60 56,-20 C54,18 30,26 0,26', fur, { depth: 10 }) +
          moved(
            0,
            0,
            lit(
              'M-64,-132 C-66,-176 -30,-186 0,-184 C30,-186 66,-176 64,-132 L48,-146 L38,-122 L22,-146 L8,-116 L-8,-146 L-24,-120 L-38,-144 L-50,-126Z',
              ink,
              { depth: 6 },
            ),
          ) +
          eyes({ to: [0.2, 0.2], left: [2, 16, 20, 11], right: [2, 16, 20, 11], eyes: [15, 12], brows: '#1d1220' }, -92, 31) +
          solid('M0,-18 C20,-18 34,-14 38,-20 C36,20 20,32 0,32', ['#b03040', '#8c2030', '#4c0c1c'], { depth: 4 }) +
          solid('M0,-18 L30,-18 L28,-2 L0,2', white, { depth: 2, line: 2.2 }) +
          line('M0,-16 V0 M-14,-16 V-1 M14,-16 V-1', '#8c7c94', 2) +
          oval(0, 20, 16, 7, '#f08a86') +
          solid('M0,-68 C34,-70 62,-60 62,-38 C62,-18 36,-14 0,-14', ['#ffe8cc', '#f0c8a0', '#b07c64'], { depth: 7 }) +
          both(oval(26, -42, 9, 7, '#4c2a2c')) +
          line('M-9,-28 C-14,-2 14,-2 9,-28', LINE, 9) +
          line('M-9,-28 C-14,-2 14,-2 9,-28', gold[1], 5),
        1,
        -2,
      ),
    ],
    float:
      puff(78, -300) +
      puff(-78, -300) +
      spark(-176, -76, 12, '#ffe8a0') +
      spark(-70, -86, 9, '#ffe8a0') +
      spark(-152, -128, 8, '#ffe8a0') +
      spark(-84, -20, 7, '#ffe8a0'),
  };
}

/** 虎贲 keeps the gate shut with his back, and has a key for children. */
function gatekeeper(): Hero {
  // The skirt uses the same waist of 56 but starts at -148, 2 above the belt, so no gap opens
  // between it and the armour. The head, at -246, is 6 above the neck.
  const frame = { neck: -240, shoulder: 72, belt: -146, waist: 56 };
  // Tail, arms, hands, ears and head are filled with this; the stripes are not, they use the
  // darkest ink.
  const fur = ['#ffc478', '#f08a34', '#a84c1c'] as const;
  // Legs, skirt, armour and the field of the shield all take this paint, so they look like one set
  // of metal.
  const plate = ['#8c86a8', '#4c4668', '#201c38'] as const;
  // The outlines that start and end at x 0 give one half only, and each lies inside the one
  // before: gold rim, dark field, gold face. The ring has no filling, so the field shows through
  // it. Its strokes of 11 and 5 on a radius of 13 leave a dark edge of 3 inside and outside the
  // gold.
  const shield =
    solid('M0,-100 C26,-94 46,-96 58,-104 C66,-40 62,50 0,104', gold, { depth: 7 }) +
    solid('M0,-84 C20,-80 36,-82 46,-88 C50,-36 46,38 0,84', plate, { depth: 8 }) +
    solid('M0,-44 C16,-46 30,-40 32,-22 C34,0 20,16 0,20', gold, { depth: 5 }) +
    both(disc(13, -18, 5, LINE) + line('M6,-34 l5,6 M18,-38 l2,8 M30,-14 h-7', LINE, 3.4)) +
    shape('M-7,-6 H7 L0,2Z', LINE) +
    disc(0, 26, 13, 'none', `stroke="${LINE}" stroke-width="11"`) +
    disc(0, 26, 13, 'none', `stroke="${gold[0]}" stroke-width="5"`);
  // The parts overlap from the point downwards: the guard covers the foot of the blade at -24, and
  // the ball at 34 with its radius of 9 covers the end of the grip at 28. The origin lies in the
  // grip, which is why blade and hand are set almost at the same place, 132,-202 and 132,-196.
  const blade =
    lit('M-11,-24 C-14,-90 -10,-150 22,-204 C34,-150 30,-80 13,-24Z', steel, { depth: 5 }) +
    line('M-2,-36 C-4,-90 0,-136 18,-176', '#fff', 4, 'opacity=".85"') +
    lit('M-28,-26 H28 V-12 H-28Z', gold, { depth: 4 }) +
    rod('M0,-10 V28', red, 10) +
    ball(0, 34, 9, gold);
  // Three strokes for the brow, then three for each cheek, all in one path so that one call draws
  // them. The sides are mirrored by hand, -82,-104 against 82,-104, so a stripe changed on one
  // side must be changed on the other.
  const stripes =
    'M0,-176 V-132 M-19,-172 Q-18,-150 -13,-136 M19,-172 Q18,-150 13,-136 M-82,-104 L-54,-92 M-86,-76 L-58,-70 M-78,-46 L-56,-48 M82,-104 L54,-92 M86,-76 L58,-70 M78,-46 L56,-48';
  // The replace runs before even and turns V30 H0 into L110,30 L0,30, so even receives a path
  // written only in pairs of x and y. The shield covers the forearm, and the hand comes after it:
  // the shield reaches up to -200, and the hand at -196 grips that edge. The key follows the sash,
  // to hang in front of it.
  return {
    light: [130, -360, 150, '#ffd070'],
    layers: [
      lit(along('-40,-110 -130,-96 -168,-150 -150,-216 -176,-236', '24 24 22 20 16'), fur, {
        depth: 6,
        inside: line('M-118,-124 l6,40 M-140,-140 l-36,22 M-146,-172 l-36,-4 M-136,-200 l-40,-6 M-140,-222 l-32,-26', ink[2], 9),
      }),
      moved(132, -202, blade, 1.06, 14),
      legs(plate, ink, 42, 46),
      skirt([-56, 56, -148], [-80, 80, -76], plate, 5) + lit('M-16,-140 H16 L13,-74 L0,-58 L-13,-74Z', red, { depth: 5 }),
      limb('68,-208 108,-170 124,-186', '40 40 32', fur) + cuff(118, -182, -30, gold) + moved(132, -196, hands.grip(fur), 1.25, 10),
      armour(frame, plate, gold, orange) + sash(frame, red),
      moved(38, -112, things.key(gold), 0.5, 30),
      limb('-68,-208 -112,-176 -106,-150', '40 42 34', fur) + moved(-96, -96, shield) + moved(-92, -196, hands.grip(fur), [1.25, 1.25], 80),
      moved(
        0,
        -246,
        both(lit(roundPath(62, -148, 27), fur, { depth: 6 }) + disc(64, -146, 14, '#5c2c34')) +
          solid('M0,-168 C52,-168 86,-138 86,-92 L100,-66 L86,-58 L92,-34 L70,-30 C52,-2 26,4 0,4', fur, {
            depth: 10,
            inside:
              line(stripes, ink[2], 9) +
              shape(even('M0,-54 C30,-56 44,-44 74,-42 L110,-40 V30 H0'.replace('V30 H0', 'L110,30 L0,30')), white[1]),
          }) +
          moved(
            3,
            0,
            both(oval(33, -90, 19, 16, '#fff0d8')) +
              eyes(
                {
                  to: [0.3, 0],
                  left: [3, 17, 20, 9],
                  right: [3, 17, 20, 9],
                  eyes: [15, 11],
                  iris: ['#3c2408', '#c88c14 52%', '#fff08c'],
                  brows: '#241830',
                },
                -86,
                33,
              ) +
              lit([roundPath(-16, -30, 22, 18), roundPath(16, -30, 22, 18)], white, { depth: 4, line: 2.6 }) +
              nose(-50, 1.05, pink) +
              line('M0,-40 V-26 M-18,-20 Q-8,-12 0,-26 Q8,-12 18,-20', '#4a2434', 3) +
              both(
                shape('M11,-17 L15,-1 L20,-19Z', '#fff', 'stroke="#4a2434" stroke-width="1.8"') +
                  line('M28,-34 l34,-8 M28,-27 l34,2', '#fff', 2.4),
              ),
          ),
        1,
        3,
      ),
    ],
    float: spark(188, -416, 12) + spark(-120, -350, 8, '#ffe8a0') + spark(100, -440, 7, '#ffe8a0'),
  };
}

/** 猪刚 swears that they are without meat. */
function cook(): Hero {
  // Its darkest tone, hide[2], also draws the navel, so the line suits the belly when the colours
  // change.
  const hide = ['#ffe0dc', '#f4a8a8', '#b8646c'] as const;
  // The outline is one half, from the top at -24 round to 18 at the bottom. The three creases all
  // start at 0,-22, where the dough is gathered. Place and size are applied together, so the
  // creases shrink and grow with the bun.
  const bun = (x: number, y: number, size = 1) =>
    moved(
      x,
      y,
      solid('M0,-24 C20,-22 32,-6 30,8 C28,16 14,18 0,18', white, { depth: 5 }) +
        line('M0,-22 q-3,8 -11,12 M0,-22 q4,8 11,11 M0,-22 V-8', white[2], 2.4),
      size,
    );
  // The lower tray, at -8, is drawn first; the upper one reaches from -30 to -6 and overlaps it by
  // 2, so no gap shows. Eight slats, 16 apart, run from x -56 to 56 and stay even about the
  // middle. The bronze rim comes after the buns and crosses them, so they seem to sit inside.
  const steamer =
    [-8, -30]
      .map((y) =>
        lit(`M-64,${y} H64 V${y + 24} H-64Z`, ['#f4d8a0', '#d0a060', '#8c5c30'], {
          depth: 6,
          inside: line(
            times(8, (at) => `M${-56 + at * 16},${y} v24`),
            '#8c5c30',
            2,
            'opacity=".45"',
          ),
        }),
      )
      .join('') +
    bun(-36, -38) +
    bun(36, -38) +
    bun(0, -44, 1.1) +
    lit('M-68,-34 H68 V-24 H-68Z', bronze, { depth: 3 });
  // Nine teeth, 13.5 apart, run from -54 to 54, so the fifth stands at 0, right on the shaft.
  // Another count needs another start or spacing to stay in the middle. The gold bar is drawn last
  // and covers their roots at -210.
  const rake =
    rod('M0,-190 V210', wood, 10) +
    times(9, (at) => moved(-54 + at * 13.5, -210, solid('M0,-42 L5,-4 L0,0', silver, { depth: 1, line: 2.2 }))) +
    lit('M-62,-216 H62 V-196 H-62Z', gold, { depth: 5 });
  // The minus before the last number belongs to the path, so 26, 31 and 36 are heights to climb:
  // the plumes end at -150, -155 and -160. They float apart from the trays but are set with the
  // same 126,-178 and 0.86; move one and the other must follow.
  const steam = [-46, -6, 36]
    .map((x, at) => line(`M${x},-92 q-12,-16 0,-32 q12,-16 0,-${26 + at * 5}`, '#ffffff', 6, 'opacity=".55"'))
    .join('');
  // The two coat fronts come from one outline with side multiplying each x, and the orange border
  // runs back along the inner edge from 22,-228 to 48,-62. They follow the belly and leave its
  // middle bare. The sash comes after them because it goes round coat and belly alike.
  return {
    light: [118, -220, 150, '#ffe0a0'],
    layers: [
      moved(-112, -232, rake, 0.94, -14),
      legs(navy, leather, 44, 52),
      limb('-62,-190 -116,-176 -120,-214', '44 44 34', navy) +
        cuff(-119, -204, -6, orange) +
        moved(-120, -226, hands.grip(hide), 1.35, -12),
      limb('60,-196 104,-172 108,-146', '44 44 36', navy) + cuff(110, -150, 20, orange),
      lit('M-74,-210 C-50,-234 50,-234 74,-210 C96,-170 98,-120 84,-88 Q0,-66 -84,-88 C-98,-120 -96,-170 -74,-210Z', hide, {
        depth: 12,
        over: line('M-3,-122 q4,6 8,0', hide[2], 4),
      }),
      [-1, 1]
        .map((side) =>
          lit(
            `M${side * 22},-228 C${side * 44},-232 ${side * 66},-222 ${side * 76},-208 C${side * 98},-170 ${side * 102},-110 ${side * 92},-64 Q${side * 66},-54 ${side * 48},-62 C${side * 60},-110 ${side * 56},-170 ${side * 22},-228Z`,
            navy,
            {
              depth: 8,
              over: line(`M${side * 22},-228 C${side * 56},-170 ${side * 60},-110 ${side * 48},-62`, orange[1], 9),
            },
          ),
        )
        .join(''),
      lit('M-84,-104 Q0,-80 84,-104 L88,-80 Q0,-56 -88,-80Z', orange, { depth: 5 }) +
        lit(along('-30,-82 -44,-56 -36,-34', '18 20 4'), orange, { depth: 4 }) +
        lit(along('-24,-82 -20,-54 -8,-40', '16 18 4'), orange, { depth: 4 }),
      moved(126, -178, steamer, 0.86) + moved(112, -152, hands.open(hide), 1.4, 0),
      moved(
        0,
        -232,
        both(
          lit('M36,-138 C52,-186 92,-188 104,-164 C108,-140 90,-116 66,-108Z', hide, { depth: 6 }) +
            shape('M56,-138 C66,-164 86,-166 92,-154 C92,-140 80,-126 68,-122Z', '#e0808c'),
        ) +
          solid('M0,-156 C52,-158 84,-128 86,-84 C90,-30 56,4 0,6', hide, { depth: 11 }) +
          moved(
            5,
            2,
            both(oval(54, -42, 17, 11, '#f0686c70')) +
              eyes({ to: [0.7, -0.1], left: [22, 26, 14, 7], right: [22, 28, 16, 7], eyes: [13, 13], brows: '#7c3440' }, -86, 36) +
              both(shape(along('26,-16 42,-24 44,-44', '14 13 2'), '#fffaf0', `stroke="${LINE}" stroke-width="2.8"`)) +
              line('M-34,-12 Q-4,10 38,-14', '#7a2430', 3.6) +
              lit(roundPath(4, -46, 34, 25), ['#ffd0cc', '#f08c94', '#a84c60'], { depth: 6 }) +
              both(oval(12, -46, 6, 9, '#7c2c3c')),
          ) +
          lit('M-52,-142 C-40,-176 40,-176 52,-142 Q0,-158 -52,-142Z', ink, { depth: 5 }) +
          ball(0, -172, 11, orange),
        1,
        3,
      ),
    ],
    float: moved(126, -178, steam, 0.86) + spark(176, -330, 8, '#fff0c0'),
  };
}

/** 蛙将 has been told not to eat while on duty. */
function frog(): Hero {
  // A squat figure: the neck is only at -176, and the head at -174 takes up much of the height.
  // The skirt starts at exactly this waist and belt, -56, 56 and -92, and must be kept in step.
  const frame = { neck: -176, shoulder: 62, belt: -92, waist: 56 };
  // The middle tone also fills the eyelids, so they melt into the head; the dark one makes spots
  // and nostrils.
  const skin = ['#c8f08c', '#58b050', '#1f6840'] as const;
  // The size of 0.84 and the height of -148 belong together: 176 times 0.84 is about 148, so the
  // butt stands on the ground at 0. The point comes to about -358, just below the place of the
  // dragonfly at -374.
  const spear =
    rod('M0,-170 V176', wood, 9) +
    solid('M0,-250 C13,-224 20,-200 18,-186 L7,-164 L0,-164', silver, { depth: 4 }) +
    solid('M0,-170 L13,-162 C22,-138 16,-120 7,-106 L0,-116', red, { depth: 4 });
  // Wings first, then the body over their roots, then the eyes. Side mirrors only x, so both pairs
  // of wings are alike. Each wing has a width for each of its three points and starts narrow, at
  // 4. The array must be joined before the body is added, or commas would get into the picture.
  const dragonfly =
    [-1, 1]
      .map((side) =>
        lit(
          [along(`0,0 ${side * 28},-20 ${side * 58},-16`, '4 15 10'), along(`0,4 ${side * 26},8 ${side * 50},22`, '4 13 9')],
          ['#ffffff', '#d8f0ff', '#88b0d0'],
          { depth: 2, line: 2.4 },
        ),
      )
      .join('') +
    lit(along('0,-6 3,24 -7,54', '11 8 3'), red, { depth: 2, line: 2.4 }) +
    [-6, 6].map((x) => ball(x, -10, 7, ink)).join('');
  // Top must be negative, since the stem is drawn from 0 up to it and the brown head hangs on it.
  // With -210 the sides of the head run from -214 to -166, and a bristle goes from -220 to -240.
  // The foot of the stem is the origin, so turn makes the reed lean without lifting it off the
  // leaf.
  const reed = (x: number, top: number, turn: number) =>
    moved(
      x,
      -8,
      rod(`M0,0 V${top}`, green, 6) +
        lit(`M-9,${top - 4} Q0,${top - 14} 9,${top - 4} V${top + 44} Q0,${top + 54} -9,${top + 44}Z`, bronze, { depth: 4 }) +
        line(`M0,${top - 10} v-20`, LINE, 4),
      1,
      turn,
    );
  // Side is used twice: it puts the foot at 96 or -96, and as a size of [side, 1] it flips the
  // drawing. The toes are drawn towards positive x, so on both sides they point outwards.
  const foot = (side: 1 | -1) =>
    moved(
      side * 96,
      -10,
      lit(
        [along('-40,-10 -4,0', '26 24'), along('-6,0 28,-12', '15 13'), along('-6,2 34,4', '15 13'), along('-8,4 20,18', '15 13')],
        skin,
        { depth: 4 },
      ),
      [side, 1],
    );
  // Side moves the eye but does not mirror it: the offsets of 12, 14 and 10 are added on both
  // sides, so the pupils sit at 64 and -36 and look the same way. The lid is a half circle of
  // radius 28 closed by a curve. Its control point is at -148 on the right and -142 on the left,
  // so in the middle the left lid hangs 3 lower.
  const eye = (side: 1 | -1) =>
    lit(roundPath(side * 50, -124, 36), skin, { depth: 7 }) +
    disc(side * 50 + 2, -124, 26, '#fffdf0', `stroke="${LINE}" stroke-width="2.8"`) +
    disc(side * 50 + 12, -134, 13.5, '#e89020') +
    disc(side * 50 + 14, -136, 8, '#1c0c14') +
    disc(side * 50 + 10, -141, 4, '#fff') +
    shape(
      `M${side * 50 - 26},-130 A28,28 0 0 1 ${side * 50 + 30},-130 Q${side * 50 + 2},-${side > 0 ? 148 : 142} ${side * 50 - 26},-130Z`,
      skin[1],
      `stroke="${LINE}" stroke-width="2.8"`,
    );
  // The eyes come before the head, whose outline covers their lower part and lets them bulge out
  // at the top. The feet likewise come before the thighs. The three pink petals are turned by -26,
  // 26 and 0 in that order, so the upright one lies over the other two.
  return {
    light: [130, -360, 120, '#d8ff90'],
    layers: [
      part('away', reed(-128, -210, -6) + reed(-108, -260, -2) + reed(-146, -160, -12)),
      part(
        'away',
        lit('M-130,-6 C-130,-26 130,-26 130,-6 C130,12 60,16 14,14 L-6,0 L-20,14 C-70,14 -130,10 -130,-6Z', green, {
          depth: 6,
          over: line('M-6,0 L-90,-14 M-6,0 L-30,-20 M-6,0 L50,-20 M-6,0 L100,-10', green[2], 2.4, 'opacity=".5"'),
        }),
      ),
      foot(-1) + foot(1) + both(lit(along('40,-70 98,-106 112,-60 74,-18', '44 46 36 26'), skin, { depth: 7 })),
      moved(132, -148, spear, 0.84, 1),
      limb('54,-148 96,-126 124,-152', '30 30 24', skin) + cuff(116, -146, 45, gold) + moved(134, -160, hands.grip(skin), 1.15, 4),
      limb('-54,-148 -104,-126 -72,-88', '30 30 24', skin) + cuff(-82, -98, 130, gold) + moved(-64, -84, hands.grip(skin), 1.1, 60),
      skirt([-56, 56, -92], [-78, 78, -42], orange, 4),
      armour(frame, orange, gold) +
        sash(frame, gold) +
        lit('M-17,-86 H17 L14,-34 L0,-20 L-14,-34Z', green, { depth: 5 }) +
        ball(0, -90, 10, paints.jade),
      moved(
        0,
        -174,
        eye(-1) +
          eye(1) +
          solid('M0,-124 C62,-124 104,-92 106,-56 C106,-14 60,8 0,8', skin, {
            depth: 11,
            inside:
              shape('M-110,-34 Q0,34 110,-34 V30 H-110Z', '#f4ffd0', 'opacity=".75"') +
              oval(-72, -70, 8, 6, skin[2], 'opacity=".35"') +
              oval(-84, -56, 5, 4, skin[2], 'opacity=".35"') +
              oval(76, -74, 8, 6, skin[2], 'opacity=".35"'),
          }) +
          both(oval(74, -40, 15, 9, '#f0685080')) +
          both(disc(10, -72, 4, skin[2])) +
          line('M-84,-44 Q0,16 84,-48', '#2c3c20', 4) +
          lit('M-34,-118 Q0,-142 34,-118 L32,-104 Q0,-126 -32,-104Z', gold, { depth: 4 }) +
          [-26, 26, 0].map((turn) => moved(0, -126, solid('M0,-44 C12,-28 11,-8 0,0', pink, { depth: 4, line: 2.6 }), 1, turn)).join(''),
        1,
        -3,
      ),
    ],
    float: moved(138, -374, dragonfly, 0.94, 8) + spark(190, -420, 8, '#f4ffc8'),
  };
}

/** By the number of their figures. */
export const streetBeasts: Record<number, () => Hero> = {
  1007: wolf,
  1009: smith,
  1019: gatekeeper,
  1035: cook,
  1041: frog,
  1046: fox,
};
