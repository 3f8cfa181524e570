/**
 * Legends who are on the road, with ink, horse, wine or sword, at large size: each with a gesture
 * that tells one sentence, and a light of their own.
 */

import { along, ball, both, LINE, lit, paints, part, rod, solid, spark } from '#art/brushes/index';
import {
  armour,
  beard,
  boot,
  bun,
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
  underHair,
} from '#art/heroes/index';
import { words } from '#art/lettering';
import { disc, line, moved, oval, shape } from '#art/picture';
import * as things from '#art/things/index';

/**
 * A paint is indexed as three tones; in the ones written out below they run light, middle, dark.
 * Clothes, lit and solid take the whole set, while line, disc and brows need one colour, hence
 * red[1] or black[2].
 */
const { gold, silver, steel, leather, paper, white, ink, red, orange, green, jade, blue, navy, pink, tan, black, grey } = paints;

/** 墨客 writes the word for carp; before it is dry it swims away. */
function poet(): Hero {
  // Heights are negative because y grows downwards from the ground at 0. The layers below repeat
  // some of these numbers by hand: the hair and the head both move to -250, and the skirt starts
  // at the belt, -166, one unit wider than the waist. Change them together.
  const frame = { neck: -250, shoulder: 42, belt: -166, waist: 34 };
  // Drawn upright round its own origin, with the tip at y -150, then placed at (112, -200) with
  // size 0.98 and turn 24. That brings the tip to about (172, -334), beside the start of the ink
  // stroke at (158, -336). The hand takes the same turn, so that the grip follows the handle.
  const brush =
    lit('M-8,-64 H8 V150 H-8Z', ['#c8e08c', '#84a848', '#44642c'], { depth: 4, over: line('M-8,-10 H8 M-8,60 H8', '#44642c', 3) }) +
    lit('M-12,-80 H12 V-60 H-12Z', gold, { depth: 4 }) +
    solid('M0,-150 C10,-128 26,-108 18,-78 L0,-78', ink, { depth: 5 }) +
    line('M0,150 q10,14 0,28', red[1], 4);
  // The fish lies level with its snout at x 44 and its tail at x -70, so it faces right here. It
  // is placed with the size pair [-1.1, 1.1], whose negative x turns it to face left.
  const carp = moved(
    0,
    0,
    lit('M44,-2 C26,-26 -8,-26 -34,-6 C-46,-20 -60,-24 -70,-22 C-62,-8 -62,6 -70,20 C-58,20 -46,14 -34,6 C-8,24 28,22 44,-2Z', ink, {
      depth: 5,
      inside: line('M-16,-14 q8,14 0,26 M-2,-18 q8,16 0,32 M14,-18 q6,14 0,30', '#8c84b8', 2.6),
    }) +
      lit('M-8,-20 C-2,-38 14,-40 22,-38 C16,-30 16,-24 14,-19Z', ink, { depth: 3, line: 2.4 }) +
      disc(30, -5, 4, '#fff') +
      line('M42,4 q8,6 6,16', LINE, 2.6),
  );
  // The loose hair comes first so that it falls behind the body, and the brush arm precedes the
  // jacket, which covers its shoulder end. The light is centred close to the carp, so black ink
  // stands on a pale ground. The floating stroke is one path drawn twice, 13 wide in white and 8
  // in black, which leaves a rim of 2.5 on each side; edit both copies alike. The drops are joined
  // with an empty string, or commas would land in the markup.
  return {
    light: [128, -420, 130, '#e4ecff'],
    layers: [
      moved(0, -250, locks(['-46,-110 -72,-60 -68,0 -80,44', '46,-110 72,-60 68,0 80,44'], 28, black)),
      shoe(-28) + shoe(28),
      skirt([-35, 35, -166], [-94, 94, -16], white, 5, black) + lit('M-15,-160 H15 L22,-18 Q0,-8 -22,-18Z', black, { depth: 5 }),
      moved(112, -200, brush, 0.98, 24) + sleeve([30, -222], [92, -200], white, black) + moved(104, -192, hands.grip(), 1, 24),
      jacket(frame, white, black) + sash(frame, black) + moved(26, -134, things.pendant(jade, red), 0.42),
      sleeve([-30, -222], [-84, -182], white, black) +
        moved(-100, -168, things.openBook(black, paper), 0.78, -8) +
        moved(-94, -152, hands.open(), [-1, 1], 14),
      moved(
        0,
        -250,
        bun(0, -196, 24, black) +
          line('M-34,-200 L36,-192', LINE, 9) +
          line('M-34,-200 L36,-192', jade[1], 4.6) +
          face('youth', {
            to: [0.7, -0.5],
            left: [14, 22, 16, 5],
            right: [16, 26, 20, 5],
            mouth: moved(-2, 11, mouths.smile, 0.8),
            eyes: [14, 13],
            iris: ['#14142c', '#4c5c9c 52%', '#b4c8f4'],
            brows: black[2],
          }) +
          moved(-8, 0, both(lit('M1,-32 C-10,-36 -24,-28 -32,-8 C-20,-16 -10,-20 1,-24Z', black, { depth: 2, line: 2.2 }))) +
          cap([70, -54], [-70, -54], '62,-104 34,-126 8,-118 -16,-132 -40,-112 -62,-102', black),
        1,
        -3,
      ),
    ],
    float:
      line('M158,-336 C196,-356 214,-386 198,-414', '#f0f4ff', 13) +
      line('M158,-336 C196,-356 214,-386 198,-414', black[1], 8) +
      moved(134, -432, carp, [-1.1, 1.1], 12) +
      [
        [86, -376, 5],
        [214, -452, 6],
        [70, -470, 4],
        [180, -490, 4],
      ]
        .map(([x, y, r]) => disc(x!, y!, r!, black[1], 'stroke="#f0f4ff" stroke-width="2"'))
        .join(''),
  };
}

/** 铁骑 takes orders from nobody but his horse. */
function rider(): Hero {
  // The skirt repeats the belt, -152, and the waist, 48, while the head is placed at -248, two
  // units above the neck.
  const frame = { neck: -246, shoulder: 62, belt: -152, waist: 48 };
  // Shared by the legs, body, neck and head, which are drawn as separate shapes and must match to
  // read as one animal. With as const it stays a tuple of three tones rather than a loose string
  // array.
  const coat = ['#a8887c', '#6c4c48', '#382428'] as const;
  // The side prong is drawn for positive x only and handed to both. The red ball comes last to
  // cover the joint of shaft and prongs. Placed at (146, -226) with turn 4, the top point lands
  // near (164, -477), next to the first spark, and the gripping hand has the same turn.
  const trident =
    rod('M0,-150 V232', blue, 10) +
    solid('M0,-262 L11,-230 L6,-160 L0,-160', silver, { depth: 3 }) +
    both(lit('M4,-166 C26,-166 34,-184 32,-210 L40,-240 L48,-206 C50,-172 34,-148 4,-148Z', silver, { depth: 4 })) +
    ball(0, -154, 11, red);
  // The hoof stands on y 0 and starts at -22, two units above the end of the coat, so no gap shows
  // between them. The top is at minus high: leg(84) starts at -110, and the two at the neck end
  // pass 140. Those tops end inside the body, which is painted afterwards and hides them.
  const leg = (x: number, high = 110) =>
    lit(`M${x - 15},${-high} H${x + 15} L${x + 11},-20 H${x - 11}Z`, coat, { depth: 5 }) +
    lit(`M${x - 14},-22 H${x + 14} L${x + 18},0 H${x - 16}Z`, ink, { depth: 3 });
  // The order is tail, legs, body, blanket, neck, mane, each covering the root of what came
  // before. In along, each point has its own width, so the tail's four points go with '26 36 30 3'
  // and it ends thin. The head is kept apart because it has to be painted later, over the rider.
  const horse =
    lit(along('150,-176 190,-150 186,-90 200,-40', '26 36 30 3'), ink, { depth: 6 }) +
    leg(84) +
    leg(134) +
    leg(-112, 140) +
    leg(-72, 140) +
    lit(
      'M-120,-190 C-60,-214 110,-220 160,-186 C176,-150 160,-106 134,-96 C60,-78 -60,-80 -112,-100 C-140,-120 -140,-160 -120,-190Z',
      coat,
      { depth: 10 },
    ) +
    lit('M-126,-214 C-80,-222 60,-226 152,-206 L160,-112 Q20,-82 -134,-112Z', blue, {
      depth: 9,
      over: line('M-130,-122 Q20,-92 156,-122', gold[1], 8),
    }) +
    lit('M-134,-350 C-96,-330 -60,-260 -50,-200 C-60,-160 -120,-150 -142,-176 C-146,-230 -158,-260 -168,-300Z', coat, { depth: 9 }) +
    lit('M-112,-366 C-70,-352 -34,-290 -34,-214 L-52,-232 L-56,-262 L-72,-274 L-76,-304 L-92,-312Z', ink, { depth: 6 });
  // Seen from the front and built round x 0: the solid paths trace the right half only, from the
  // axis back to the axis. The ears come first so that the skull covers their roots, and the red
  // tuft last so that it falls over the forehead.
  const head =
    both(lit('M16,-66 C20,-96 28,-104 36,-108 C42,-90 40,-70 32,-54Z', coat, { depth: 4 })) +
    solid('M0,-72 C26,-72 38,-54 36,-30 C34,0 26,20 28,44 C28,66 14,74 0,74', coat, { depth: 8 }) +
    solid('M0,36 C16,34 28,40 28,52 C26,68 14,74 0,74', ['#e8c8b8', '#b89088', '#745058'], { depth: 5, line: 2.6 }) +
    solid('M0,-62 C16,-60 22,-46 18,-24 L12,20 L0,30', steel, { depth: 5, over: line('M0,-58 V24', gold[1], 4) }) +
    both(
      oval(27, -18, 8, 10, '#fff8ee', `stroke="${LINE}" stroke-width="2.6"`) +
        disc(28, -15, 5.6, '#2a1018') +
        disc(26, -18, 2, '#fff') +
        oval(11, 50, 4, 5, '#4c2c34'),
    ) +
    line('M-12,64 Q0,70 14,62', '#4c2c34', 3) +
    lit('M-8,-72 C-16,-96 -4,-112 4,-120 C14,-104 14,-88 8,-72Z', red, { depth: 4 });
  // A radish in other colours. Size and turn are set here, with 84 laying it almost flat, and the
  // position is left to the outer move, which puts it at the left hand.
  const carrot = moved(0, 0, things.radish(orange, green), 0.8, 84);
  // The trident stands between the horse and the rider's legs, and the horse's head comes after
  // the trident arm but before the arm that feeds it. Horse, head and carrot share the part name
  // 'away'; keep it for anything that belongs with the animal. The carrot precedes the hand, so
  // the fingers close over it. Each plume is drawn twice, 12 and then 7 wide, and the helmet
  // painted afterwards hides their roots.
  return {
    light: [140, -400, 130, '#a8d0ff'],
    layers: [
      part('away', horse),
      moved(146, -226, trident, 0.96, 4),
      legs(navy, ink, 38, 42),
      skirt([-48, 48, -152], [-74, 74, -82], blue, 4) + lit('M-15,-146 H15 L13,-76 L0,-60 L-13,-76Z', red, { depth: 5 }),
      limb('58,-210 108,-178 134,-204', '36 38 30', navy) + cuff(128, -198, 40, steel) + moved(140, -212, hands.grip(), 1.2, 4),
      part('away', moved(-158, -322, head, 1.06, 12)),
      limb('-58,-210 -94,-182 -104,-212', '36 38 30', navy) +
        part('away', moved(-126, -238, carrot)) +
        cuff(-102, -204, -14, steel) +
        moved(-108, -222, hands.grip(), [-1.15, 1.15], -30),
      armour(frame, blue, gold, red) + sash(frame, gold),
      moved(
        4,
        -248,
        line('M-20,-180 C-30,-250 -10,-270 50,-262 M20,-180 C20,-230 50,-240 104,-214', LINE, 12) +
          line('M-20,-180 C-30,-250 -10,-270 50,-262 M20,-180 C20,-230 50,-240 104,-214', red[1], 7) +
          face('veteran', {
            to: [-0.6, 0],
            left: [10, 20, 16, 9],
            right: [10, 20, 16, 9],
            eyes: [13, 10],
            tone: tan,
            brows: black[2],
            mouth: mouths.proud,
          }) +
          lit(
            'M-74,-30 C-94,-130 -52,-190 0,-190 C52,-190 94,-130 74,-30 L56,-14 C58,-40 60,-70 52,-94 C20,-106 -20,-106 -52,-94 C-60,-70 -58,-40 -56,-14Z',
            steel,
            { depth: 9, inside: line('M-34,-180 Q-52,-140 -46,-104 M34,-180 Q52,-140 46,-104', steel[2], 3, 'opacity=".5"') },
          ) +
          lit('M-78,-108 Q0,-146 78,-108 L78,-90 Q0,-126 -78,-90Z', gold, { depth: 4 }) +
          solid('M0,-200 C12,-180 16,-150 10,-126 L0,-116', gold, { depth: 4 }) +
          ball(0, -150, 8, red),
        1,
        -3,
      ),
    ],
    float: spark(152, -482, 11) + spark(196, -340, 8),
  };
}

/** 酒仙 has invited the moon; it is late again. */
function drinker(): Hero {
  // He sits, so there is no skirt call: a hand-drawn lap starts at ±44, the waist, and at -166,
  // six above the belt. The jacket and sash painted after it cover that seam.
  const frame = { neck: -238, shoulder: 46, belt: -160, waist: 44 };
  // One set for the lap, the jacket and both sleeves, so the seams between these shapes don't show
  // as a change of colour.
  const robe = ['#ffd49c', '#e8904c', '#94482c'] as const;
  // The seat as well as the drink: its lid tops out at -142 and the thighs start at -146. The red
  // diamond runs from y -96 to -16, so its middle is -56, which is where the character is put;
  // move both together.
  const jar =
    solid('M0,-128 L52,-128 C96,-108 104,-50 84,-10 C70,4 40,6 0,6', ['#c8845c', '#8c4c38', '#4a2426'], { depth: 14 }) +
    solid('M0,-142 L56,-142 C62,-136 62,-126 56,-120 L0,-120', red, { depth: 5 }) +
    lit('M0,-96 L38,-56 L0,-16 L-38,-56Z', red, { depth: 5 }) +
    moved(0, -56, words('酒', 42, { fill: '#ffe9b0', edge: LINE, width: 0 }));
  // The disc has the same centre as the light of this figure, (130, -430), and they have to move
  // as a pair. The spots stay well within the radius of 46: the one at (142, -452) reaches about
  // 30 from the centre.
  const moonlight =
    disc(130, -430, 46, '#fff4cc') + disc(116, -444, 8, '#f4dc9c') + disc(144, -420, 11, '#f4dc9c') + disc(142, -452, 5, '#f4dc9c');
  // Drawn upright with the pommel at y -210 and turned by -52 when placed. The pommel then comes
  // out near (-176, -360), past the shoulder, while the lower end stays behind the jacket, since
  // the sword is the first layer.
  const sword =
    lit('M-8,-150 H8 V60 H-8Z', black, { depth: 4 }) +
    lit('M-18,-160 H18 V-148 H-18Z', gold, { depth: 3 }) +
    lit('M-6,-204 H6 V-160 H-6Z', red, { depth: 3 }) +
    ball(0, -210, 8, gold) +
    line('M2,-212 q18,8 14,34', red[1], 4);
  // The legs follow the jar so that they hang over its front. The cheeks and eyelids of red use
  // eight-digit colours ending in 70, about 44 percent opaque, so the skin shows through. The
  // mouth is empty because the beard is laid over that place. The outer curve of the hair repeats
  // the path given to underHair; the two must stay the same.
  return {
    light: [130, -430, 100, '#fff0b0'],
    layers: [
      moved(-20, -238, sword, 0.94, -52),
      jar,
      limb('26,-146 84,-136 102,-72', '46 44 32', leather) + moved(106, -28, boot(0, 0, 1, ink), 1, -12),
      limb('-26,-146 -84,-136 -102,-72', '46 44 32', leather) + moved(-108, -22, boot(0, 0, -1, ink), 1, 16),
      lit(
        'M-44,-166 C-84,-156 -116,-128 -126,-88 C-106,-74 -84,-76 -72,-88 C-60,-112 -30,-126 0,-126 C30,-126 56,-112 68,-88 C84,-78 106,-80 122,-96 C108,-132 78,-158 44,-166Z',
        robe,
        { depth: 9, over: line('M-124,-92 C-106,-78 -86,-80 -74,-92 M70,-92 C86,-82 104,-84 120,-100', leather[1], 7) },
      ),
      jacket(frame, robe, leather) + sash(frame, leather),
      moved(-112, -176, things.gourd(orange, red), 1.02, -28) +
        sleeve([-32, -210], [-82, -186], robe, leather) +
        moved(-98, -196, hands.grip(), [-1, 1], 60),
      sleeve([32, -210], [112, -248], robe, leather) +
        part('weapon', moved(140, -290, things.teaCup(white, jade), 0.66, -8)) +
        moved(116, -256, hands.open(), 1, -18),
      moved(
        -4,
        -240,
        locks(['-54,-110 -86,-70 -82,-20 -104,10'], 28, grey) +
          face('veteran', {
            to: [0.6, -0.6],
            left: [16, 24, 16, 0.1],
            right: [16, 24, 16, 0.1],
            eyes: [13, 9],
            mouth: '',
            winks: false,
          }) +
          oval(-30, -40, 20, 11, '#f0504c70') +
          oval(42, -42, 18, 11, '#f0504c70') +
          oval(7, -46, 10, 8, '#f07c6c') +
          lit(
            'M-46,-92 C-40,-110 -16,-108 -10,-94 C-22,-100 -34,-98 -46,-92Z M18,-94 C24,-110 48,-110 56,-92 C44,-98 30,-100 18,-94Z',
            grey,
            { depth: 2, line: 2.4 },
          ) +
          moved(4, 4, beard(84, grey)) +
          underHair('M-70,-70 C-92,-130 -50,-180 0,-178 C50,-180 92,-130 70,-70Z', grey) +
          lit(
            'M-70,-70 C-92,-130 -50,-180 0,-178 C50,-180 92,-130 70,-70 C66,-104 50,-128 30,-134 C10,-126 -14,-126 -34,-134 C-50,-124 -66,-104 -70,-70Z',
            grey,
            { depth: 7 },
          ) +
          bun(-6, -190, 18, grey) +
          lit('M-22,-182 Q-6,-174 12,-182 L12,-172 Q-6,-164 -22,-172Z', red, { depth: 2, line: 2.4 }),
        1,
        10,
      ),
    ],
    float: moonlight + spark(52, -470, 8, '#fff4cc') + spark(200, -360, 9, '#fff4cc'),
  };
}

/** 剑侍 practises one cut a thousand times a day. The blossom counts. */
function disciple(): Hero {
  // The hand-drawn coat skirt starts at ±31 and -174, two wider than the waist and six above the
  // belt, so that jacket and sash overlap its upper edge.
  const frame = { neck: -244, shoulder: 38, belt: -168, waist: 29 };
  // Used for the plait, its loose end and the fringe, with the darkest tone alone for the brows.
  const hair = ['#7c8ccc', '#3c4c8c', '#1a2048'] as const;
  // The origin lies in the grip, so a turn swings the blade round the hand. With size 0.9 and turn
  // 52 from (130, -228), the point at -194 lands near (268, -336), where the last spark sits. A
  // darker half to the right of x 0 gives the blade its ridge.
  const sword =
    lit('M-6,-24 L-5,-178 L0,-194 L5,-178 L6,-24Z', silver, { depth: 2, inside: shape('M0,0 V-194 H9 V0Z', silver[2], 'opacity=".4"') }) +
    lit('M-20,-26 C-10,-20 10,-20 20,-26 C22,-16 12,-12 0,-12 C-12,-12 -22,-16 -20,-26Z', gold, { depth: 3, line: 2.6 }) +
    lit('M-5,-12 H5 V24 H-5Z', blue, { depth: 2, line: 2.6 }) +
    ball(0, 28, 6, gold) +
    line('M0,32 q-12,14 -2,34', red[1], 4);
  // Turn comes before size here, the reverse of moved, because the turn differs for each petal
  // while the size may be left at 1. So petal(150, -350, -50, 0.9) is turned by -50 and drawn at
  // nine tenths.
  const petal = (x: number, y: number, turn: number, size = 1) =>
    moved(x, y, solid('M0,-12 C10,-12 10,4 0,12', pink, { depth: 3, line: 2.2 }), size, turn);
  // The scarf ends and the plait go first, behind the body. Each piece of the plait starts a
  // little before the end of the last one, (-74, -82) against (-78, -76), so that no gap opens at
  // the bends. The sword arm is painted before the jacket and the pointing arm after it, which
  // puts one behind the chest and the other in front.
  return {
    light: [140, -250, 140, '#ffd0e0'],
    layers: [
      lit(along('-20,-196 -90,-226 -140,-168 -200,-196', '14 22 20 3'), blue, { depth: 4 }) +
        lit(along('-20,-186 -80,-170 -124,-120 -184,-130', '14 20 18 3'), blue, { depth: 4 }),
      moved(
        -4,
        -250,
        lit(
          ['-44,-110 -78,-76', '-74,-82 -100,-46', '-98,-54 -114,-14', '-114,-24 -118,20'].map((points) => along(points, '30 28')),
          hair,
          { depth: 5 },
        ) +
          ball(-118, 24, 9, red) +
          lit(along('-118,28 -116,46 -126,64', '12 16 2'), hair, { depth: 3 }),
      ),
      // A long step to the right.
      limb('14,-132 70,-96 74,-40', '40 36 28', white) +
        boot(76, 0, 1, navy) +
        limb('-14,-132 -50,-84 -94,-40', '40 34 28', white) +
        moved(-106, -8, boot(0, 0, -1, navy), 1, 18),
      lit('M-31,-174 C-54,-140 -70,-110 -84,-74 Q-50,-58 -26,-76 Q4,-60 34,-78 Q60,-68 84,-86 C66,-120 48,-150 31,-174Z', white, {
        depth: 8,
        inside: line('M-16,-150 Q-30,-110 -44,-74 M14,-150 Q24,-110 30,-80', white[2], 5, 'opacity=".5"'),
        over: line('M-84,-80 Q-50,-64 -26,-82 Q4,-66 34,-84 Q60,-74 82,-92', blue[1], 7),
      }),
      limb('28,-220 78,-226 120,-226', '27 27 22', white) +
        cuff(112, -226, 90, blue) +
        moved(130, -228, moved(0, 0, sword, 0.9, 52)) +
        moved(132, -228, hands.grip(), 1, 52),
      jacket(frame, white, blue) + sash(frame, blue),
      limb('-28,-220 -84,-226 -102,-290', '27 27 22', white) + cuff(-100, -280, -10, blue) + moved(-104, -306, hands.point(), [-1, 1], -10),
      moved(
        4,
        -246,
        face('maiden', {
          to: [0.8, 0.05],
          left: [7, 18, 18, 5],
          right: [7, 18, 18, 5],
          mouth: mouths.flat,
          eyes: [14, 12],
          iris: ['#141c4c', '#4c68c0 52%', '#c0d8ff'],
          lashes: true,
          brows: hair[2],
        }) +
          cap([73, -40], [-74, -38], '64,-92 44,-104 34,-90 14,-112 -10,-96 -30,-114 -62,-92', hair) +
          lit('M-74,-108 Q0,-146 74,-108 L73,-98 Q0,-134 -73,-98Z', blue, { depth: 3 }),
        1,
        4,
      ),
    ],
    float:
      petal(212, -320, 30) +
      petal(150, -350, -50, 0.9) +
      petal(150, -170, 80, 0.9) +
      petal(60, -430, 10, 0.8) +
      petal(-170, -60, -30, 0.9) +
      spark(262, -338, 9),
  };
}

/** By the number of their figures. */
export const wanderers: Record<number, () => Hero> = { 1014: poet, 1025: rider, 1042: drinker, 1044: disciple };
