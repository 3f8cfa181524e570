/**
 * Who stands in the way outside the city, at large size: each with a gesture that tells one
 * sentence.
 */

import {
  along,
  both,
  cutStone,
  LINE,
  lit,
  mix,
  type Paint,
  type Point,
  paints,
  part,
  rod,
  roundPath,
  solid,
  times,
} from '#art/brushes/index';
import {
  type Brow,
  bareArm,
  boot,
  coatTails,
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
  snout,
  wildBeard,
} from '#art/heroes/index';
import { disc, line, moved, oval, shape } from '#art/picture';
import * as things from '#art/things/index';

/**
 * Draws nine figures as strings of SVG markup and hands them out through a table from figure
 * number to builder function, so nothing is drawn until a builder is called. A builder returns its
 * light and a list of layers running from back to front, because later markup paints over earlier
 * markup. The ground is y = 0 and up is negative, so feet sit near 0 and the head is drawn around
 * its own origin and then moved up to the neck. A weapon and the fist that holds it are placed by
 * separate calls with matching coordinates, so they have to be moved together.
 */
const { gold, silver, steel, wood, leather, bone, white, ink, red, orange, green, jade, purple, tan, black } = paints;

/** Nobody here means well: brows that meet, and eyes in a colour that no hero has. */
const angry: Brow = [-3, 15, 22, 11];
/**
 * Callers spread this first and then add their own keys, since a later key wins over an earlier
 * one. The iris list is copied on every call, so the shared list is not handed on, while both
 * brows are the same array as the shared one. The cast to Point is needed because a bare pair
 * would widen to a list of numbers of any length.
 */
const glare = (iris: readonly string[]) => ({ left: angry, right: angry, eyes: [15, 10] as Point, iris: [...iris] });
/**
 * The middle entry holds a colour and a percentage in one string, so it would not work as a plain
 * fill colour.
 */
const AMBER = ['#4c1c08', '#e89018 52%', '#fff08c'];
/**
 * One value serves every figure here except the water spirit, which brings its own. Without "as
 * const" it would widen to a loose list mixing numbers and strings, and its fixed order of three
 * numbers and a colour would be lost to the compiler.
 */
const light = [0, -300, 160, '#ffb890'] as const;

/** 小卒 was told to stop everybody, and has begun with you. */
function footSoldier(): Hero {
  // The jacket and the sash both read these measures, so they stay joined. The skirt, arms and
  // head do not: the skirt repeats the waist as -38 and 38 and starts at -140, two above the belt,
  // and the head is moved to -230, four above the neck. A change here has to be carried over to
  // those numbers by hand.
  const frame = { neck: -226, shoulder: 46, belt: -138, waist: 38 };
  // Paints the hat, light to dark. The darkest tone is used again for six lines that fan out from
  // the crown at 0,-210 to points between -110 and 110 along the brim. The fixed tuple lets
  // straw[2] be read without an undefined check.
  const straw = ['#f4e0a8', '#d8ac60', '#8c5c30'] as const;
  const coat = ['#b89068', '#7c5638', '#442a20'] as const;
  return {
    light,
    layers: [
      moved(
        112,
        -206,
        rod('M0,-150 V200', wood, 10) +
          solid('M0,-236 C12,-210 18,-194 16,-180 L6,-150 L0,-150', silver, { depth: 4 }) +
          solid('M0,-156 L13,-148 C18,-130 12,-112 0,-104', red, { depth: 4 }),
        1,
        3,
      ),
      limb('18,-104 26,-68 30,-34', '36 32 28', ink) +
        boot(32, 0, 1, ink) +
        limb('-18,-104 -26,-68 -30,-34', '36 32 28', ink) +
        boot(-32, 0, -1, ink),
      skirt([-38, 38, -140], [-66, 66, -74], coat, 5, red),
      limb('36,-196 84,-170 104,-186', '32 34 28', coat) + cuff(98, -184, 50, red) + moved(112, -192, hands.grip(), 1.1, 4),
      limb('-36,-196 -84,-168 -78,-130', '32 34 28', coat) + cuff(-78, -138, 170, red) + moved(-76, -118, hands.grip(), 1.1, 80),
      jacket(frame, coat) + sash(frame, red),
      moved(
        0,
        -230,
        locks(['-50,-110 -74,-60 -66,-14 -74,10', '50,-110 74,-60 66,-14 74,10'], 24, black) +
          face('youth', { ...glare(AMBER), mouth: mouths.flat }) +
          lit('M0,-212 C34,-190 100,-150 142,-104 C96,-92 40,-88 0,-88 C-40,-88 -96,-92 -142,-104 C-100,-150 -34,-190 0,-212Z', straw, {
            depth: 9,
            inside: [-110, -66, -22, 22, 66, 110].map((x) => line(`M0,-210 L${x},-90`, straw[2], 2.4, 'opacity=".7"')).join(''),
          }) +
          line('M-62,-94 Q-56,-20 -8,6 M62,-94 Q56,-20 8,6', red[1], 4),
      ),
    ],
  };
}

/** 山贼 asks for the toll, and then for your boots. */
function bandit(): Hero {
  // Wider than the foot soldier, with 60 against 46 at the shoulder. The coat tails take this
  // frame as well, so jacket, sash and tails follow a change together, but the arms start at a
  // literal 48,-198 and the head at -230 and must be adjusted separately.
  const frame = { neck: -228, shoulder: 60, belt: -138, waist: 48 };
  const coat = ['#f0b064', '#b46c2c', '#64381c'] as const;
  return {
    light,
    layers: [
      limb('22,-104 32,-68 36,-34', '42 38 32', leather) +
        boot(38, 0, 1, leather) +
        limb('-22,-104 -32,-68 -36,-34', '42 38 32', leather) +
        boot(-38, 0, -1, leather),
      coatTails(frame, coat, red, -54),
      moved(124, -196, things.sabre(steel, gold, red), 1.7, 8),
      limb('48,-198 98,-168 114,-188', '40 40 32', coat) + cuff(108, -184, 40, red) + moved(120, -194, hands.grip(tan), 1.25, 20),
      limb('-48,-198 -102,-168 -92,-130', '40 40 32', coat) + cuff(-94, -140, 170, red) + moved(-92, -118, hands.grip(tan), 1.25, 80),
      jacket(frame, coat, black, tan) + sash(frame, red) + lit('M-14,-152 H14 V-124 H-14Z', gold, { depth: 4 }),
      moved(
        0,
        -230,
        face('veteran', { ...glare(AMBER), mouth: '', tone: tan, brows: black[2] }) +
          wildBeard(48, black) +
          lit('M-74,-104 C-92,-176 -46,-204 0,-202 C46,-204 92,-176 74,-104 Q0,-138 -74,-104Z', orange, {
            depth: 8,
            inside: line('M-78,-134 Q-10,-200 68,-170 M-80,-116 Q0,-184 82,-140 M-58,-180 Q10,-186 76,-122', orange[2], 3, 'opacity=".6"'),
          }) +
          lit(roundPath(0, -146, 11), red, { depth: 3 }),
      ),
    ],
  };
}

/** Paws with three claws, at the end of an arm. */
const claws = (tone: Paint) => hands.raised(tone, '#ffffff');

/** 野狼 hunts at the roadside, where supper walks by itself. */
function wolf(): Hero {
  // There is no jacket or sash to fit, so shoulder and waist are left out. The two heights are
  // only the end points given to the trunk part, from 0,-232 to 0,-120, while the fur outline
  // itself reaches lower, to about -80.
  const frame = { neck: -232, belt: -120 };
  // Carries the whole animal, from tail to snout, so one change recolours it. The white tail tip
  // is a zigzag drawn wider than the tail and relies on being kept within the tail's outline.
  const fur = ['#d4d6e4', '#8c90a8', '#4c4e6c'] as const;
  // Pass 1 or -1, which mirrors x and leaves y alone. With 1 the leg runs from 20,-104 over the
  // knee at 34,-66 to 30,-20, and the foot is centred on x = 34. The point given to the boot part,
  // 32,-22, lies at the end of the leg, so the foot stays attached at the ankle.
  const leg = (side: number) =>
    limb(`${side * 20},-104 ${side * 34},-66 ${side * 30},-20`, '48 42 34', fur) +
    part('boot', solidFoot(side * 34, fur), [side * 32, -22]);
  return {
    light,
    layers: [
      part(
        'back',
        moved(
          -16,
          -110,
          lit('M-12,0 C-30,-44 -56,-86 -46,-136 C-40,-176 -14,-196 18,-212 C14,-184 44,-166 46,-118 C46,-66 20,-30 12,0Z', fur, {
            depth: 9,
            inside: shape('M-70,-146 L-36,-158 L-24,-138 L-4,-160 L10,-136 L30,-156 L60,-140 V-230 H-70Z', white[1]),
          }),
          0.9,
          -62,
        ),
      ),
      leg(1) + leg(-1),
      part(
        'trunk',
        lit('M-44,-226 C-20,-240 20,-240 44,-226 C60,-180 58,-130 44,-92 Q0,-74 -44,-92 C-58,-130 -60,-180 -44,-226Z', fur, { depth: 10 }) +
          lit('M0,-206 C26,-200 34,-160 26,-104 Q0,-92 -26,-104 C-34,-160 -26,-200 0,-206Z', white, { depth: 6, line: 0 }),
        [0, frame.neck],
        [0, frame.belt],
      ),
      bareArm('38,-206 92,-178 112,-196', '38 34 28', fur) + moved(122, -206, claws(fur), 1.15, 60),
      bareArm('-38,-206 -92,-172 -106,-140', '38 34 28', fur) + moved(-112, -124, claws(fur), [-1.15, 1.15], -130),
      moved(
        0,
        -236,
        snout({ fur, ears: '#b04c58' }, { ...glare(AMBER), brows: '#3a3450' }, true) +
          lit('M-52,2 Q0,24 52,2 L56,18 Q0,42 -56,18Z', leather, { depth: 4 }) +
          disc(0, 24, 8, gold[1], `stroke="${LINE}" stroke-width="2.4"`),
      ),
    ],
  };
}

/**
 * Three rounds, 16 apart, go into a single lit call so that they are shaded as one foot. For x =
 * 34 they sit at 18, 34 and 50, and as they are wider than the gaps they overlap. The wolf above
 * can use this constant only because its builder runs after the module has loaded.
 */
const solidFoot = (x: number, tone: Paint) =>
  lit([roundPath(x - 16, -4, 13, 9), roundPath(x, -4, 14, 10), roundPath(x + 16, -4, 13, 9)], tone, { depth: 3, line: 2.8 });

/** 山猪 has right of way, and always had. */
function boar(): Hero {
  // This builder has no frame, so the neck height -222 is written twice, once as the upper point
  // of the trunk and once as the place of the head. Change both or the head parts from the body.
  const fur = ['#c08c64', '#7c5038', '#442a24'] as const;
  // Works like the wolf's leg with thicker widths, one for each of the three points. The feet take
  // ink instead of fur, which makes them read as hooves.
  const leg = (side: number) =>
    limb(`${side * 28},-92 ${side * 40},-56 ${side * 38},-18`, '56 50 42', fur) + part('boot', solidFoot(side * 40, ink), [side * 38, -20]);
  // Drawn around the fist at 0,0, with 40 units of handle below it and a head that swells from 14
  // to 50 wide above. Club and right hand are then both placed at 128,-190 with a turn of 12, so
  // the grip holds. Each stud needs both numbers, because the "!" marks only silence the compiler.
  // The join matters too, since an array added to a string would put commas into the markup.
  const club =
    lit(along('0,40 0,-20 4,-96 6,-150', '14 18 40 50'), wood, { depth: 7 }) +
    [
      [-8, -70],
      [14, -96],
      [-6, -122],
      [18, -140],
    ]
      .map(([x, y]) => disc(x!, y!, 5.4, '#f4dcb8', `stroke="${LINE}" stroke-width="2"`))
      .join('');
  return {
    light,
    layers: [
      leg(1) + leg(-1),
      part(
        'trunk',
        lit('M-58,-214 C-24,-232 24,-232 58,-214 C80,-170 78,-116 62,-78 Q0,-56 -62,-78 C-78,-116 -80,-170 -58,-214Z', fur, { depth: 11 }) +
          lit('M0,-190 C36,-184 46,-140 36,-92 Q0,-78 -36,-92 C-46,-140 -36,-184 0,-190Z', ['#ecc4a0', '#c89870', '#8c6048'], {
            depth: 6,
            line: 0,
          }),
        [0, -222],
        [0, -112],
      ),
      moved(128, -190, club, 1.1, 12),
      bareArm('52,-196 106,-166 122,-184', '48 44 36', fur) + moved(128, -190, hands.grip(fur), 1.5, 12),
      bareArm('-52,-196 -108,-164 -102,-122', '48 44 36', fur) + moved(-100, -108, hands.grip(fur), 1.5, 80),
      moved(
        0,
        -222,
        both(
          lit('M40,-128 C50,-172 88,-176 100,-152 C106,-126 90,-104 66,-100Z', fur, { depth: 6 }) +
            shape('M56,-128 C64,-154 84,-156 90,-142 C92,-126 80,-114 68,-112Z', '#c06868'),
        ) +
          lit(
            [-38, -20, 0, 20, 38].map((x, at) => along(`${x * 0.8},-140 ${x * 1.1},-166 ${x * 1.5},-${188 + (at % 2) * 10}`, '24 16 1')),
            ink,
            { depth: 4 },
          ) +
          solid('M0,-156 C54,-156 88,-124 90,-82 C94,-28 56,6 0,8', fur, { depth: 11 }) +
          eyes({ ...glare(AMBER), brows: '#2a1820' }, -84, 35) +
          both(lit(along('34,-8 52,-14 60,-34 54,-54', '16 16 12 2'), white, { depth: 3, line: 2.6 })) +
          solid('M0,-60 C28,-60 40,-48 40,-34 C40,-16 24,-8 0,-8', ['#f4a8a0', '#d0746c', '#8c4044'], { depth: 6 }) +
          both(oval(13, -34, 6, 9, '#5c2430')) +
          line('M-16,2 Q0,-4 16,2', LINE, 3),
      ),
    ],
  };
}

/** 骷髅 stands guard for a general whose name he has forgotten. */
function skeleton(): Hero {
  // The skull is moved to exactly this neck height, but by a literal -214, so the two have to be
  // kept equal. The rag skirt likewise starts at its own -134, just above the belt, where the sash
  // drawn after it covers the seam.
  const frame = { neck: -214, shoulder: 40, belt: -132, waist: 32 };
  // Shared by the skirt and by the strip across the chest. That strip is a second trunk part and
  // has to come after the ribs to lie over them.
  const rags = ['#a8a4b8', '#706c88', '#3c3850'] as const;
  // The cast is there because boot wants exactly 1 or -1 while side is any number. It checks
  // nothing at run time, so the callers must pass only those two values.
  const leg = (side: number) =>
    limb(`${side * 16},-100 ${side * 24},-66 ${side * 28},-30`, '16 13 13', bone) + boot(side * 30, 0, side as 1 | -1, leather);
  // Each rib is 17 lower and 4 narrower on each side than the one above: the upper corners lie at
  // 34, 30 and 26, at heights -188, -171 and -154. A rib is 10 thick at its ends, which leaves a
  // gap of 7 for the spine to show. The minus signs are typed in front of the computed widths, so
  // these must not drop below zero; from a tenth rib on, the path would contain a double minus and
  // break.
  const ribs = times(3, (at) =>
    lit(
      `M-${34 - at * 4},${-188 + at * 17} Q0,${-178 + at * 17} ${34 - at * 4},${-188 + at * 17} L${32 - at * 4},${-178 + at * 17} Q0,${-166 + at * 17} -${32 - at * 4},${-178 + at * 17}Z`,
      bone,
      { depth: 2, line: 2.6 },
    ),
  );
  return {
    light,
    layers: [
      leg(1) + leg(-1),
      part('trunk', lit('M-7,-216 H7 V-116 H-7Z', bone, { depth: 3 }) + ribs, [0, frame.neck], [0, frame.belt]),
      skirt([-30, 30, -134], [-58, 58, -76], rags, 5, red) + sash(frame, leather),
      part('trunk', lit('M-40,-200 L-22,-212 L42,-146 L30,-132Z', rags, { depth: 4 })),
      moved(104, -184, things.sword(steel, gold), 1.35, 12),
      bareArm('34,-196 78,-168 96,-180', '16 14 13', bone) + moved(104, -184, hands.grip(bone), 1.1, 12),
      bareArm('-34,-196 -82,-170 -84,-136', '16 14 13', bone) +
        moved(-88, -116, things.buckler(wood, gold), 1.15) +
        moved(-84, -132, hands.grip(bone), 1, 80),
      moved(
        0,
        -214,
        lit(
          'M0,-170 C52,-170 80,-134 78,-92 C78,-66 62,-56 56,-48 L54,-10 C36,4 -36,4 -54,-10 L-56,-48 C-62,-56 -78,-66 -78,-92 C-80,-134 -52,-170 0,-170Z',
          bone,
          { depth: 10 },
        ) +
          both(oval(31, -82, 22, 23, '#2a1834')) +
          both(disc(31, -80, 8, '#ff5a4c') + disc(29, -83, 3, '#ffe0c0') + line('M12,-100 L52,-112', LINE, 7)) +
          shape('M0,-62 L9,-42 H-9Z', '#2a1834') +
          line('M-40,-26 H40', LINE, 3) +
          line('M-28,-38 V-14 M-14,-40 V-12 M0,-40 V-12 M14,-40 V-12 M28,-38 V-14', LINE, 3) +
          line('M28,-152 l-8,16 l12,8 l-8,14', mix(bone[2], '#000000', 0.3), 3),
      ),
    ],
  };
}

/** 水灵 was a puddle until somebody stepped into it. */
function waterSpirit(): Hero {
  // Body, arms and head share this paint so that they look like one body of liquid. There are no
  // legs: the skirt part narrows to a point at 4,0 and carries the figure down to the ground.
  const water = ['#d4f8ff', '#58b8ec', '#2468b0'] as const;
  return {
    light: [0, -260, 160, '#9cecff'],
    layers: [
      part(
        'skirt',
        lit('M-38,-178 C-62,-130 -52,-76 -18,-42 C-4,-28 -6,-12 4,0 C12,-14 40,-36 48,-76 C56,-116 54,-150 38,-178Z', water, {
          depth: 10,
          inside: line('M-22,-160 C-34,-120 -26,-84 -8,-56 M22,-160 C32,-124 26,-90 12,-62', '#ffffff', 3.4, 'opacity=".6"'),
        }),
      ),
      part('arm', lit(along('30,-188 78,-176 108,-208', '26 24 3'), water, { depth: 5 }), [32, -186], [104, -202]),
      part('arm', lit(along('-30,-188 -78,-172 -104,-196', '26 24 3'), water, { depth: 5 }), [-32, -186], [-100, -190]),
      part('trunk', lit('M-44,-200 Q0,-178 44,-200 L48,-178 Q0,-154 -48,-178Z', white, { depth: 5 }), [0, -202], [0, -130]),
      moved(
        0,
        -198,
        lit(
          'M-4,2 C-50,2 -78,-30 -76,-74 C-74,-116 -30,-146 -16,-186 C-10,-206 2,-222 24,-236 C16,-210 24,-190 38,-168 C60,-134 80,-112 78,-72 C76,-28 46,2 -4,2Z',
          water,
          {
            depth: 11,
            inside: shape(along('-52,-90 -40,-124 -18,-150', '4 16 4'), '#ffffff', 'opacity=".75"'),
          },
        ) +
          eyes({ left: angry, right: angry, eyes: [15, 11], iris: ['#0c2c6c', '#2c78d8 52%', '#d0fcff'], brows: '#18407c' }, -66, 30) +
          line('M-12,-24 Q0,-32 12,-24', '#18407c', 4),
      ),
    ],
  };
}

/** 毒菇 grows where nobody asked, and answers back. */
function poisonMushroom(): Hero {
  // Used for everything that is not cap, collar or face detail. The cap is painted last in the
  // head group, so its rim lies over the top of this pale head.
  const flesh = ['#fffbe8', '#e8dcb8', '#a08c70'] as const;
  // The legs start at -62, above the lower edge of the trunk. The trunk is painted after them and
  // covers their tops, so the order of these two layers hides the joint.
  const leg = (side: number) =>
    limb(`${side * 18},-62 ${side * 26},-40 ${side * 26},-14`, '36 34 30', flesh) +
    part('boot', solidFoot(side * 28, flesh), [side * 26, -16]);
  // Each row is x, y, half width and half height, measured from the head's origin and not from the
  // ground. The spot at 10,-216 therefore ends up at 10,-356 once the head is moved up by 140. A
  // row needs all four numbers, as the "!" marks below do not check for them.
  const spots = [
    [-66, -176, 26, 18],
    [10, -216, 30, 20],
    [82, -168, 22, 16],
    [-16, -150, 14, 8],
    [-120, -126, 13, 11],
    [124, -122, 12, 10],
    [52, -134, 10, 6],
  ];
  return {
    light,
    layers: [
      leg(1) + leg(-1),
      part(
        'trunk',
        lit('M-34,-146 C-44,-110 -44,-80 -36,-54 Q0,-40 36,-54 C44,-80 44,-110 34,-146Z', flesh, { depth: 8 }) +
          lit('M-42,-84 Q0,-68 42,-84 L42,-66 Q0,-50 -42,-66Z', green, { depth: 4 }),
        [0, -148],
        [0, -74],
      ),
      bareArm('30,-130 66,-108 74,-136', '24 24 20', flesh) + moved(78, -146, hands.grip(flesh), 1.1, 10),
      bareArm('-30,-130 -66,-108 -74,-136', '24 24 20', flesh) + moved(-78, -146, hands.grip(flesh), [-1.1, 1.1], -10),
      moved(
        0,
        -140,
        lit('M-62,-100 C-70,-40 -44,4 0,6 C44,4 70,-40 62,-100Z', flesh, { depth: 9 }) +
          eyes({ left: angry, right: angry, eyes: [15, 11], iris: ['#1c4c08', '#68b828 52%', '#f0ffa0'], brows: '#402858' }, -54, 29) +
          shape('M-18,-22 Q0,-30 18,-22 L10,-10 L0,-20 L-10,-10Z', '#4a2038', `stroke="${LINE}" stroke-width="2.4"`) +
          lit('M-152,-92 C-156,-186 -86,-244 0,-244 C86,-244 156,-186 152,-92 C104,-118 -104,-118 -152,-92Z', purple, {
            depth: 11,
            inside: spots.map(([x, y, w, h]) => oval(x!, y!, w!, h!, '#c8f060')).join(''),
            over: line('M-124,-144 C-108,-188 -70,-216 -36,-224', '#ffffff', 6, 'opacity=".4"'),
          }),
      ),
    ],
  };
}

/** 巨岩 has stood here longer than the road. */
const boulder = () => rocky(['#c8a078', '#8c6850', '#503a34'], angry);

/** 墙先生 is of the same family, but a wall, and his eyebrows are thick. */
const wall = () => rocky(['#e0a890', '#b06c60', '#643440'], bushy);
/**
 * Declared below the arrow function that uses it, which works because the name is looked up only
 * when wall is called. If wall became a value built at load time, reading this too early would
 * throw.
 */
const bushy: Brow = [14, 27, 20, 17];

/**
 * Boulder and wall differ only in the two arguments, so a change to the geometry alters both
 * figures. Arms are painted before the trunk, whose wider middle then covers their inner edges,
 * and the moss goes on after the face.
 */
function rocky(rock: Paint, brow: Brow): Hero {
  // Corners are given relative to the centre x, y, so the trunk's corner 88,-28 around 0,-146
  // lands at 88,-174. The finish is matt for all blocks; the head and the jade stone call cutStone
  // directly because they need other settings.
  const block = (x: number, y: number, ...outline: Point[]) =>
    moved(x, y, cutStone(outline, rock, { isGlossy: false, flat: 0.66, rise: -4 }));
  // The block is centred at -36 and reaches 36 down, so it stands exactly on the ground. Its top
  // edge is at -70, which is also where the trunk ends, so leg and trunk heights have to change
  // together.
  const leg = (side: 1 | -1) =>
    part('leg', block(side * 42, -36, [-28, -34], [28, -34], [36, 36], [-36, 36]), [side * 42, -64], [side * 42, -10]);
  // Two overlapping blocks go into one part so that upper and lower arm stay together. Side moves
  // the centres and the end points but does not mirror the corners, so the left arm has the same
  // uneven outline as the right one and not its reflection.
  const arm = (side: 1 | -1) =>
    part(
      'arm',
      block(side * 100, -178, [-24, -30], [18, -36], [30, 6], [10, 36], [-24, 26]) +
        block(side * 120, -118, [-30, -34], [14, -40], [36, -4], [18, 38], [-24, 36], [-40, 4]),
      [side * 84, -200],
      [side * 122, -100],
    );
  return {
    light,
    layers: [
      leg(-1) + leg(1),
      arm(-1) + arm(1),
      part(
        'trunk',
        block(0, -146, [-56, -72], [54, -74], [88, -28], [84, 24], [46, 76], [-46, 76], [-86, 22], [-86, -30]) +
          moved(
            0,
            -146,
            cutStone(
              [
                [0, -30],
                [28, -8],
                [18, 26],
                [-18, 26],
                [-28, -8],
              ],
              jade,
            ),
          ),
        [0, -220],
        [0, -90],
      ),
      moved(
        0,
        -216,
        moved(
          0,
          -62,
          cutStone(
            [
              [-60, -58],
              [58, -62],
              [70, 0],
              [58, 62],
              [-56, 62],
              [-70, 6],
            ],
            rock,
            { isGlossy: false, flat: 0.84 },
          ),
        ) +
          eyes({ left: brow, right: brow, eyes: [15, 9], iris: ['#0c4c4c', '#2cb8a8 52%', '#d0fff0'], brows: '#3c2824' }, -58, 32) +
          line('M-20,-20 L-4,-26 L12,-20 L24,-24', LINE, 4) +
          lit(
            'M-74,-94 C-70,-140 -34,-152 0,-150 C36,-152 72,-138 74,-94 L56,-104 L44,-86 L26,-106 L8,-88 L-12,-108 L-30,-88 L-48,-106Z',
            paints.moss,
            { depth: 6 },
          ),
      ),
    ],
  };
}

/** By the number of their figures. */
export const roadFoes: Record<number, () => Hero> = {
  1050: footSoldier,
  1051: bandit,
  1052: wolf,
  1053: boar,
  1054: skeleton,
  1055: waterSpirit,
  1056: poisonMushroom,
  1058: boulder,
  2039: wall,
};
