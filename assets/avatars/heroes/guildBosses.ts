/** Who keeps guilds busy, at large size: each is more of a nuisance than a danger. */

import { along, ball, both, even, LINE, lit, type Paint, paints, part, rod, roundPath, solid, spark, times } from '#art/brushes/index';
import { bareArm, boot, cap, eyes, face, type Hero, hands, jacket, nose, sash, sleeve } from '#art/heroes/index';
import { disc, line, moved, oval, shape } from '#art/picture';

/**
 * Draws four large figures as layered vector pictures, one function to each, and ends in a table
 * from figure number to function. A function first builds its props and repeated pieces as strings
 * of drawing around their own origin, then returns a light, a list of layers and some floating
 * bits. Up is negative y, with the feet near 0. Within a drawing later strings paint over earlier
 * ones, so the order of the pluses is part of the picture. The table holds the functions
 * themselves, so a figure is not drawn until its entry is called, and each call builds it afresh.
 */
const { gold, wood, white, bone, ink, red, orange, yellow, green, jade, cyan, blue, purple, pink, cream, paper, leather } = paints;

/** 山魈 comes at eight to be hit, and brings the target. */
function mandrill(): Hero {
  // Three tones from light to dark, as in the other paints. The const assertion keeps it a tuple
  // of three, so that an index such as [2] is known to give a colour.
  const fur = ['#b4c090', '#7c8860', '#444c38'] as const;
  // The sizes follow from r: with (0, -236, 22) the trunk runs from -200.8 up to -236, two balls
  // of radius 15.4 sit 17.6 to each side, and a third of 19.8 sits 11 higher. The trunk comes
  // first so that the leaves cover its top.
  const crown = (x: number, y: number, r: number) =>
    rod(`M${x},${y + r * 1.6} V${y}`, wood, 6) +
    lit([roundPath(x - r * 0.8, y, r * 0.7), roundPath(x + r * 0.8, y, r * 0.7), roundPath(x, y - r * 0.5, r * 0.9)], green, {
      depth: 4,
      line: 2.8,
    });
  // The tip lies at the origin and the shaft runs up from it, so x and y say where the arrow
  // strikes and turn swings the shaft about that point. The dark line of 8 under the wooden one of
  // 4 leaves an edge of 2 on each side; swapped, the wood would vanish.
  const arrow = (x: number, y: number, turn: number) =>
    moved(
      x,
      y,
      line('M0,0 V-40', LINE, 8) + line('M0,0 V-40', wood[0], 4) + solid('M0,-62 L12,-48 L10,-34 L0,-40', cyan, { depth: 2, line: 2.4 }),
      1,
      turn,
    );
  // Sixteen marks at 22.5 degrees go once round the rim. The rings must run from large to small,
  // or a larger disc would hide those within it; even places are pale and odd ones red, which
  // makes the centre red. The arrows come last. The one at (-44, -40) is about 59 from the middle,
  // so it sticks in the outermost pale ring, and (66, 10) lands just outside that ring, on the
  // straw.
  const target =
    lit(roundPath(0, 0, 86), ['#f4dca0', '#d8a858', '#8c5c30'], {
      depth: 7,
      inside: times(16, (at) => moved(0, 0, line('M0,-72 V-88', '#8c5c30', 3), 1, at * 22.5)),
    }) +
    [66, 46, 27, 10].map((r, at) => disc(0, 0, r, at % 2 ? red[1] : '#fffaf0', `stroke="${LINE}" stroke-width="1.6"`)).join('') +
    arrow(-44, -40, -42) +
    arrow(36, -52, 30) +
    arrow(66, 10, 80);
  // Thirteen tufts turn about (0, -74) from -120 to 120 degrees in steps of 20, so the seventh
  // stands upright and the part below the chin stays open. It opens the head group, because the
  // face has to cover the roots.
  const mane = times(13, (at) => moved(0, -74, solid('M0,-112 L16,-70 L0,-60', orange, { depth: 4 }), 1, -120 + at * 20));
  // The target comes after the arm that carries it and hides the elbow and wrist, which both lie
  // within 86 of its centre at (128, -138). All numbers in the head group count from (0, -230), so
  // the chin at 6 comes to -224 and meets the white collar. The plaster on the brow is one strip
  // laid over itself at 90 degrees, with the pair then turned by 30.
  return {
    light: [0, -300, 190, '#d8c8ff'],
    layers: [
      part(
        'leg',
        lit('M-34,-84 H30 L34,-30 H-38Z', fur, { depth: 7 }) +
          lit('M-44,-30 C-40,-48 40,-48 46,-30 Q50,-10 40,-8 H-40 Q-50,-12 -44,-30Z', fur, { depth: 5 }),
        [0, -90],
        [0, -24],
      ),
      part(
        'boot',
        lit('M-58,-10 H58 V2 H-58Z', wood, { depth: 3 }) +
          line('M-34,-12 L2,-36 L34,-12', LINE, 10) +
          line('M-34,-12 L2,-36 L34,-12', red[1], 6),
        [0, -16],
      ),
      part(
        'trunk',
        lit('M-72,-224 C-30,-248 30,-248 72,-224 C100,-170 96,-116 70,-80 Q0,-56 -70,-80 C-96,-116 -100,-170 -72,-224Z', fur, {
          depth: 12,
        }) +
          lit('M0,-200 C44,-196 62,-150 50,-100 Q0,-78 -50,-100 C-62,-150 -44,-196 0,-200Z', ['#e8c888', '#b89048', '#74582c'], {
            depth: 7,
            line: 0,
          }) +
          line('M-5,-108 q5,5 10,0', '#74582c', 4),
        [0, -226],
        [0, -104],
      ),
      bareArm('-66,-206 -132,-160 -110,-76', '52 50 46', fur) + moved(-112, -50, hands.grip(fur), 1.9, 80),
      part(
        'trunk',
        lit('M-66,-226 Q0,-196 66,-226 L70,-204 Q0,-172 -70,-204Z', white, { depth: 4 }) +
          lit('M-62,-206 L-30,-198 L-36,-128 L-64,-132Z', white, { depth: 4, over: line('M-62,-144 L-38,-140', blue[1], 5) }),
      ),
      bareArm('66,-206 116,-176 122,-148', '50 46 40', fur),
      part('weapon', moved(128, -138, target)),
      moved(
        0,
        -230,
        mane +
          both(lit(roundPath(84, -92, 18), fur, { depth: 4 })) +
          solid('M0,-166 C54,-166 84,-128 82,-84 C80,-34 48,6 0,6', fur, { depth: 10 }) +
          lit('M-64,-96 C-50,-124 50,-124 64,-96 C62,-66 34,-60 0,-62 C-34,-60 -62,-66 -64,-96Z', ['#fff0d0', '#e8d0a0', '#b09468'], {
            depth: 4,
            line: 0,
          }) +
          eyes({ left: [4, 16, 18, 8], right: [4, 16, 18, 8], eyes: [14, 11], brows: '#3c442c' }, -88, 30) +
          both(
            lit('M14,-76 C36,-84 62,-70 58,-44 C54,-26 32,-22 16,-32Z', ['#d0f0ff', '#4c9cdc', '#1c4c94'], {
              depth: 4,
              inside: line('M24,-78 L22,-30 M36,-78 L38,-28 M48,-76 L52,-34', '#ffffff', 4),
            }),
          ) +
          solid('M0,-84 C10,-80 12,-56 20,-40 C22,-26 10,-22 0,-22', red, { depth: 5 }) +
          lit('M-52,-18 C-40,-30 40,-30 52,-18 C52,18 24,38 0,40 C-24,38 -52,18 -52,-18Z', orange, { depth: 6 }) +
          lit('M-40,-16 Q0,-28 40,-16 Q34,6 0,6 Q-34,6 -40,-16Z', bone, { depth: 4, line: 2.6 }) +
          line('M-32,-8 Q0,2 32,-8', LINE, 3) +
          lit('M-80,-112 C-86,-170 -40,-190 0,-188 C40,-190 86,-170 80,-112 Q0,-142 -80,-112Z', green, { depth: 8 }) +
          crown(0, -236, 22) +
          crown(-50, -206, 15) +
          crown(50, -206, 15) +
          moved(
            -52,
            -134,
            lit('M-18,-6 H18 V6 H-18Z', cream, { depth: 1, line: 2.2 }) +
              moved(0, 0, lit('M-18,-6 H18 V6 H-18Z', cream, { depth: 1, line: 2.2 }), 1, 90),
            1,
            30,
          ),
      ),
    ],
    float:
      moved(-150, -270, solid('M0,-12 C8,-2 8,8 0,10', cyan, { depth: 2, line: 2 })) +
      moved(110, -330, solid('M0,-12 C8,-2 8,8 0,10', cyan, { depth: 2, line: 2 })),
  };
}

/** 旱魃 only wants to water her flower. */
function drought(): Hero {
  // Jacket and sash both read this, so they agree on neck and belt. The skirt, the sleeves and the
  // head repeat nearby numbers by hand (the skirt starts at -148 for a belt at -146), so a change
  // here has to be carried over to them.
  const frame = { neck: -222, shoulder: 38, belt: -146, waist: 30 };
  // Used for half the blades of the hair, for the fringe and, by its darkest tone, for the brows,
  // which keeps them one colour.
  const sheaf = ['#fff0a8', '#f4c04c', '#b07820'] as const;
  const earth = ['#f0c090', '#cc8c58', '#84502c'] as const;
  // One path of seven strokes. Each stroke after the first starts on a corner of an earlier one,
  // as (-30, -70) is a corner of the first and the start of two others. That makes the cracks
  // branch; if a shared corner moves, it has to move in each stroke that uses it.
  const cracked =
    'M-40,-130 L-52,-90 L-30,-70 L-64,-40 M-30,-70 L4,-84 L10,-130 M4,-84 L36,-60 L70,-66 M36,-60 L26,-24 M-30,-70 L-20,-30 M-52,-90 L-84,-78 M70,-66 L60,-110';
  // Handle and spout come before the body, so that the body covers the places where they join it.
  // The handle is drawn twice, 14 wide in the line colour and 8 wide in ink, which leaves an
  // outline of 3 on each side.
  const can =
    line('M-20,-34 C-20,-74 24,-74 24,-34', LINE, 14) +
    line('M-20,-34 C-20,-74 24,-74 24,-34', ink[1], 8) +
    lit('M34,-10 L70,-46 L78,-38 L40,14Z', blue, { depth: 3 }) +
    lit('M66,-56 L92,-40 L86,-30 L60,-46Z', blue, { depth: 2 }) +
    lit('M-38,-34 H38 L42,36 H-42Z', blue, { depth: 7, over: line('M4,-16 L-10,4 L8,10 L-4,28', '#1c3c7c', 4) });
  // Six petals turn about (34, -28) from -60 to 60 degrees. Each points down at turn 0, so the
  // bloom droops instead of opening all round. The gold disc then covers the point where they
  // meet, and the pot and its rim, drawn last, hide the foot of the stem at (0, -10).
  const flower =
    line('M0,-10 C-10,-60 24,-84 40,-60 C46,-50 42,-40 36,-36', LINE, 9) +
    line('M0,-10 C-10,-60 24,-84 40,-60 C46,-50 42,-40 36,-36', '#6c8c3c', 5) +
    times(6, (at) => moved(34, -28, solid('M0,0 C9,8 8,24 0,28', pink, { depth: 2, line: 2.2 }), 1, -60 + at * 24)) +
    disc(34, -28, 8, gold[1], `stroke="${LINE}" stroke-width="2"`) +
    lit('M-26,-10 H26 L20,36 H-20Z', red, { depth: 5 }) +
    lit('M-32,-18 H32 V-4 H-32Z', red, { depth: 3 });
  // The ribs stand at -34, -18, -2 and 14 along a backbone from -52 to 30. Head and tail follow,
  // so that they cover its two ends. It lies around its own origin because it is later stuck in
  // the hair at a slant.
  const fish =
    rod('M-52,0 H30', white, 5) +
    times(4, (at) => rod(`M${-34 + at * 16},-12 V12`, white, 3.4)) +
    lit('M26,-14 L58,0 L26,14Z', white, { depth: 2 }) +
    lit('M-50,0 L-70,-14 L-66,14Z', white, { depth: 2 }) +
    disc(38, -3, 3, LINE);
  // The can is painted before the right sleeve and hand, so the fingers lie over its handle: the
  // top of the handle comes to about -118 - 64 * 0.92 = -177, and the hand sits at -178. If one
  // moves, the other must follow. In the head, nine blades fan from -56 to 56 degrees in steps of
  // 14, yellow on the even places and sheaf on the odd. The red band is painted after them and
  // ties them together just above their roots.
  return {
    light: [0, -300, 190, '#ffe090'],
    layers: [
      part(
        'skirt',
        oval(-22, -6, 18, 9, cream[1], `stroke="${LINE}" stroke-width="3"`) +
          oval(22, -6, 18, 9, cream[1], `stroke="${LINE}" stroke-width="3"`),
      ),
      part(
        'skirt',
        lit(
          'M-30,-148 H30 C50,-104 84,-60 110,-36 L86,-14 L50,-26 L20,-8 L-20,-24 L-54,-8 L-78,-26 L-108,-30 C-84,-60 -50,-104 -30,-148Z',
          earth,
          { depth: 10, inside: line(cracked, '#84502c', 5) },
        ),
      ),
      sleeve([-28, -194], [-92, -172], jade, paper) +
        moved(-104, -168, hands.open(), [-1, 1], 6) +
        part('held', moved(-122, -214, flower, 0.9)),
      part('weapon', moved(130, -118, can, 0.92)),
      sleeve([28, -194], [100, -186], jade, paper) + moved(118, -178, hands.grip(), 1.1, 70),
      jacket(frame, jade, paper) + sash(frame, orange),
      moved(
        0,
        -224,
        times(9, (at) => moved(0, -150, solid('M0,-104 L18,-92 L10,0 L0,0', at % 2 ? sheaf : yellow, { depth: 4 }), 1, -56 + at * 14)) +
          face('maiden', {
            left: [26, 24, 12, 5],
            right: [26, 24, 12, 5],
            eyes: [14, 14],
            iris: ['#5c2408', '#c87820 52%', '#ffe090'],
            lashes: true,
            brows: sheaf[2],
            mouth: line('M-10,4 Q0,-5 10,4', '#7a2430', 3.4),
          }) +
          cap([76, -10], [-76, -10], '66,-70 56,-96 44,-78 28,-106 12,-84 -4,-108 -20,-82 -36,-106 -50,-78 -66,-70', sheaf) +
          lit('M-26,-184 H26 L22,-160 H-22Z', red, { depth: 3 }) +
          moved(4, -176, fish, 1, -16),
        1,
        -7,
      ),
    ],
    float: moved(178, -90, solid('M0,-12 C8,-2 8,8 0,10', cyan, { depth: 2, line: 2 })) + spark(-130, -390, 11, '#fff0c0'),
  };
}

/** 穷奇 brings a present to whoever is wrong. */
function wingedTiger(): Hero {
  const fur = ['#a0b0f0', '#5468b8', '#283470'] as const;
  // Fixes colour and width, so that the marks on tail, haunches, legs and brow match; callers give
  // just the path.
  const stripe = (path: string) => line(path, orange[1], 10);
  // Three toes stand 20 apart around x, so paw(34) has them at 14, 34 and 54. The claws follow the
  // toes in order to show in front, each 10 wide at y = 0 with its tip at y = 10, a little below
  // the ground line.
  const paw = (x: number) =>
    lit([roundPath(x - 20, -10, 19, 15), roundPath(x, -10, 20, 16), roundPath(x + 20, -10, 19, 15)], fur, { depth: 5 }) +
    [-20, 0, 20]
      .map((dx) => shape(`M${x + dx - 5},0 L${x + dx},10 L${x + dx + 5},0Z`, '#fff', `stroke="${LINE}" stroke-width="1.8"`))
      .join('');
  // side is 1 or -1 and multiplies each x, so one path serves both legs: the foot stands at 34 or
  // at -34, and the stripes change over with it. A number in x added without side would stay on
  // the same side for both legs.
  const foreleg = (side: number) =>
    part(
      'arm',
      lit(`M${side * 10},-140 C${side * 40},-150 ${side * 58},-120 ${side * 54},-20 H${side * 12}Z`, fur, {
        depth: 7,
        inside: stripe(`M${side * 30},-92 L${side * 64},-86 M${side * 32},-62 L${side * 64},-58`),
      }) + paw(side * 34),
      [side * 32, -130],
      [side * 34, -30],
    );
  // The root is at the origin and the tip reaches to the right. It is placed twice, at 56 and at
  // -56, the second time with a width scale of -0.8, which flips it. The tips so end about 146
  // from the middle.
  const wing = lit('M0,0 C20,-40 60,-70 104,-66 C98,-50 100,-40 112,-26 C92,-26 86,-18 88,0 C70,-6 60,0 56,16 C40,6 20,10 0,24Z', orange, {
    depth: 6,
    inside: line('M4,6 C40,-30 70,-50 100,-62 M4,8 C40,-10 70,-16 108,-26 M4,10 C30,4 60,0 86,0', orange[2], 3),
  });
  // The second string gives one width for each point of the first, here from 38 at the root to 3
  // at the tip. The two lists have to stay equally long.
  const horn = lit(along('46,-142 92,-150 112,-190 96,-240', '38 32 22 3'), bone, { depth: 7 });
  // Drawn for one side and passed through both. The ball comes last, as the knot has to hide the
  // place where loops and tails meet.
  const bow =
    both(lit('M0,0 C20,-34 56,-30 50,0 C56,26 20,24 0,0Z', red, { depth: 4 })) +
    both(lit('M2,6 L24,44 L8,40 L0,14Z', red, { depth: 3 })) +
    ball(0, 0, 9, red);
  // Runs from back to front: tail and wings, haunches, pale chest, forelegs, head. In the head the
  // horns come first, so that the fur covers their roots. The bone follows the muzzle, and the
  // fangs follow the bone; painted earlier, they would disappear behind it instead of biting
  // across it.
  return {
    light: [0, -280, 190, '#ffc890'],
    layers: [
      part(
        'back',
        lit(along('60,-40 130,-30 164,-90 140,-160', '30 28 24 16'), fur, {
          depth: 5,
          inside: stripe('M120,-50 l10,34 M146,-80 l34,4 M146,-120 l34,-4'),
        }) +
          moved(56, -180, wing, 0.8) +
          moved(-56, -180, wing, [-0.8, 0.8]),
      ),
      part(
        'skirt',
        lit('M-92,-20 C-108,-90 -80,-150 -40,-168 H40 C80,-150 108,-90 92,-20 Q0,4 -92,-20Z', fur, {
          depth: 12,
          inside: stripe('M-100,-96 L-66,-88 M-102,-64 L-66,-60 M100,-96 L66,-88 M102,-64 L66,-60'),
        }) +
          paw(-84) +
          paw(84),
      ),
      part(
        'trunk',
        lit('M-34,-180 C-10,-190 10,-190 34,-180 C40,-130 30,-90 0,-60 C-30,-90 -40,-130 -34,-180Z', white, { depth: 6 }),
        [0, -178],
        [0, -80],
      ),
      foreleg(-1) + foreleg(1),
      moved(
        0,
        -176,
        both(horn) +
          solid('M0,-166 C56,-166 100,-132 100,-84 C100,-34 58,4 0,4', fur, {
            depth: 11,
            inside:
              stripe(
                'M0,-174 V-132 M-22,-170 L-16,-134 M22,-170 L16,-134 M-106,-96 L-72,-88 M-106,-68 L-74,-66 M106,-96 L72,-88 M106,-68 L74,-66',
              ) + shape(even('M0,-52 C30,-56 50,-40 84,-36 L110,30 L0,30'), white[1]),
          }) +
          eyes(
            { left: [4, 17, 20, 9], right: [4, 17, 20, 9], eyes: [16, 12], iris: ['#0c4c1c', '#48b048 52%', '#d8ffa0'], brows: '#1c2450' },
            -88,
            38,
          ) +
          nose(-50, 1.2, pink) +
          lit([roundPath(-17, -30, 22, 17), roundPath(17, -30, 22, 17)], white, { depth: 4, line: 2.6 }) +
          both(line('M30,-34 l46,-8 M30,-26 l46,4', '#ffffff', 2.4)) +
          lit(
            'M-104,-22 C-124,-30 -128,-4 -112,0 C-122,16 -96,24 -88,6 L88,10 C96,28 122,20 112,4 C128,0 124,-24 104,-18 C92,-24 86,-16 86,-8 L-86,-12 C-86,-20 -92,-28 -104,-22Z',
            bone,
            { depth: 5 },
          ) +
          moved(58, 2, bow, 0.9) +
          both(shape('M18,-16 L24,0 L30,-16Z', '#fff', `stroke="${LINE}" stroke-width="2"`)),
        1,
        8,
      ),
    ],
    float: spark(-110, -420, 9, '#ffe8c0') + spark(150, -330, 9, '#ffe8c0'),
  };
}

/** 肥遗 has six feet, six odd boots, and one lace. */
function bootedSnake(): Hero {
  const skin = ['#ffe09c', '#f4a83c', '#b8681c'] as const;
  // The diamond is drawn around the origin and then moved, so that turn spins it on the spot. On
  // the body the turn is the place in the list times 6, from 0 to 30 degrees, which keeps the six
  // marks from looking stamped.
  const diamond = (x: number, y: number, turn = 0) =>
    moved(x, y, shape('M0,-15 L15,0 L0,15 L-15,0Z', '#fff0b8', 'stroke="#c83434" stroke-width="6"'), 1, turn);
  // The inner move stays at (0, 0) and just scales and turns, so the feather swings about its
  // root. The caller places the root with a move of its own, which lets two feathers share one
  // root.
  const feather = (turn: number, size: number) =>
    moved(
      0,
      0,
      solid('M0,-104 C26,-78 24,-24 0,0', cyan, { depth: 6, inside: line('M0,-90 V0 M-10,-70 L-6,-6 M10,-70 L6,-6', cyan[2], 3) }),
      size,
      turn,
    );
  // One paint for each foot, found by its index. From left to right the feet stand at -102, -66,
  // -22, 20, 60 and 100 and take the paints 0 to 5 in that order.
  const colours: Paint[] = [purple, red, blue, green, pink, leather];
  // The leg hangs from y - 74 to y - 36 and the boot is set at y, so a single y lifts both. The
  // far feet pass -8 and stand a little higher, which reads as further away. The ! after the paint
  // silences the compiler and checks nothing: at must stay between 0 and 5, or the boot gets no
  // paint.
  const foot = (x: number, at: number, y = 0) =>
    part(
      'leg',
      lit(`M${x - 15},${y - 74} H${x + 15} V${y - 36} H${x - 15}Z`, skin, { depth: 4 }) + moved(x, y, boot(0, 0, 1, colours[at]!), 0.94),
      [x < 0 ? -22 : 22, -80],
      [x, -20],
    );
  // The feet come in two rounds, three before the body and three after it, so that the body hides
  // the tops of the far legs and the near ones stand in front. The head overlaps the open end of
  // the neck: its lower edge comes to about -239, while the neck reaches up to -262. The forked
  // red line is last in the head group, since it has to run over the mouth.
  return {
    light: [30, -260, 190, '#d8ffb0'],
    layers: [
      foot(-66, 1, -8) + foot(20, 3, -8) + foot(100, 5, -8),
      part('trunk', moved(20, -168, feather(-30, 1) + feather(4, 0.94)) + moved(-60, -152, feather(-62, 1.1) + feather(-30, 0.96))),
      part(
        'trunk',
        lit(
          'M-170,-262 C-148,-272 -136,-260 -148,-246 C-168,-214 -150,-160 -110,-152 C-40,-140 40,-150 66,-176 C80,-200 74,-230 70,-262 L124,-262 C150,-200 142,-118 92,-80 C30,-46 -80,-46 -130,-84 C-186,-120 -196,-214 -170,-262Z',
          skin,
          {
            depth: 14,
            inside:
              shape('M-150,-92 C-90,-44 40,-40 100,-84 L110,-40 H-150Z', '#fff0d0', 'opacity=".8"') +
              [
                [-112, -118],
                [-62, -106],
                [-8, -104],
                [46, -112],
                [96, -146],
                [-158, -178],
              ]
                .map(([x, y], at) => diamond(x!, y!, at * 6))
                .join(''),
          },
        ),
        [92, -268],
        [0, -86],
      ),
      foot(-102, 0) + foot(-22, 2) + foot(60, 4),
      moved(
        92,
        -250,
        lit('M-96,-56 C-96,-112 -50,-134 0,-134 C50,-134 96,-112 96,-56 C94,-8 50,12 0,12 C-50,12 -94,-8 -96,-56Z', skin, { depth: 10 }) +
          diamond(0, -100, 0) +
          both(lit(roundPath(50, -100, 34), skin, { depth: 5 })) +
          eyes(
            { left: [0, 2, 2, 0.1], right: [0, 2, 2, 0.1], eyes: [20, 20], iris: ['#0c3c2c', '#2c9c74 52%', '#b8ffd8'], brows: 'none' },
            -100,
            50,
          ) +
          both(oval(74, -54, 14, 9, '#f4705c70')) +
          both(oval(9, -54, 4, 3, LINE)) +
          line('M-72,-36 Q0,10 72,-36', LINE, 4.4) +
          line('M10,-12 C14,10 22,16 24,30 M24,30 L14,44 M24,30 L38,40', '#c83434', 6),
        0.92,
      ),
    ],
    float: spark(-90, -330, 9, '#fff8c0') + spark(-20, -370, 8, '#fff8c0'),
  };
}

/** By the number of their figures. */
export const guildBosses: Record<number, () => Hero> = { 2011: mandrill, 2012: drought, 2013: wingedTiger, 2014: bootedSnake };
