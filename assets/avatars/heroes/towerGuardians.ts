/**
 * Who keeps every tenth floor of the towers, at large size: eight trades, and what has become of
 * them up there.
 */

import { along, ball, both, LINE, leaf, lit, type Point, paints, part, polygon, rod, roundPath, solid, times } from '#art/brushes/index';
import { bareArm, boot, cap, eyes, face, type Hero, hands, jacket, limb, mouths, sash, skirt, sleeve, wildBeard } from '#art/heroes/index';
import { words } from '#art/lettering';
import { disc, line, moved, oval, shape } from '#art/picture';
import * as things from '#art/things/index';

/**
 * Draws eight large figures as strings of picture markup, each from a function of its own that
 * takes no arguments. A function first builds props and repeated pieces around an origin of their
 * own, then places them with moved and joins them with + into a Hero: a light, a list of layers
 * and, for some, a float of steam. The layers run from back to front, so their order decides what
 * hides what, and a hand has to come after the thing it grips. Heights are negative upwards, with
 * the feet at about 0. The table at the end holds the functions themselves, so a figure is drawn
 * when its entry is called.
 */
const { gold, silver, iron, wood, leather, white, ink, red, orange, jade, blue, navy, tan, cream, black, earth, steel } = paints;
/**
 * Iris tones from dark to light, shared by several figures. Each use spreads them into a new
 * array, so nothing done to one figure's list can reach another's.
 */
const WARM = ['#4c1c08', '#c87820 52%', '#fff08c'];
/** Foes are mirrored: signs that read the same both ways. */
const writing = (text: string, size: number, fill = '#ffe9b0') => words(text, size, { fill, edge: LINE, width: 0 });
/**
 * Two relative curves, each 28 high, so only the start needs giving and the wisp ends 56 above it:
 * steam(-150, -230) ends at -286. The first curve bends left and the second right.
 */
const steam = (x: number, y: number) => line(`M${x},${y} q-10,-14 0,-28 q10,-14 0,-28`, '#ffffff', 5, 'opacity=".55"');

/** 敲钟人 wears his bell, and strikes it to speak. */
function bellman(): Hero {
  // The jacket and the sash both take their measures from here, but the skirt, the sleeves and the
  // head repeat them by hand. The skirt starts at -142 between -36 and 36, just above the belt at
  // -140 and as wide as the waist, and the head is put at -224, by the neck at -222. Change one
  // and the others must follow.
  const frame = { neck: -222, shoulder: 44, belt: -140, waist: 36 };
  // Light, middle and dark. As a constant tuple it is known to have three entries, so bronze[1]
  // and bronze[2] can be used without a check for undefined.
  const bronze = ['#f0d090', '#b48840', '#685020'] as const;
  // The handle runs from -60 to 60, and the head ends at -54, so the two overlap by 6 and no gap
  // can show. The silver band stands 2 beyond the wood above and below. The hand is placed 18
  // lower than the mallet's middle and takes the same turn of 8; both must be turned together.
  const mallet =
    rod('M0,-60 V60', wood, 9) + lit('M-34,-96 H34 V-54 H-34Z', wood, { depth: 6 }) + lit('M-8,-98 H8 V-52 H-8Z', silver, { depth: 3 });
  // Added to the face inside the same moved call, so its heights count from the head's origin at
  // -224: the middle of the rim, at -83 here, comes to -307 on the figure. The loop is drawn
  // twice, 17 wide in the outline colour and then 10 wide in bronze, which leaves an edge of 3.5
  // on either side.
  const bell =
    line('M-22,-268 C-22,-306 22,-306 22,-268', LINE, 17) +
    line('M-22,-268 C-22,-306 22,-306 22,-268', bronze[1], 10) +
    lit(
      'M-60,-252 C-40,-274 40,-274 60,-252 C74,-200 78,-150 104,-108 Q110,-96 96,-92 Q0,-74 -96,-92 Q-110,-96 -104,-108 C-78,-150 -74,-200 -60,-252Z',
      bronze,
      {
        depth: 13,
        inside: line('M-80,-150 Q0,-132 80,-150 M-66,-236 Q0,-222 66,-236 M-98,-112 Q0,-90 98,-112', bronze[2], 5),
      },
    ) +
    moved(0, -190, writing('音', 38, '#6c4c1c'));
  // The skirt follows the legs and hides their tops. The mallet, the sleeve and the hand come in
  // that order, so that the fingers close over the handle. The jacket waits until both arms are
  // done, since it has to cover their upper ends: the sleeve starts at 34, well inside the
  // shoulder's 44.
  return {
    light: [0, -300, 180, '#ffe8a0'],
    layers: [
      limb('16,-104 26,-66 30,-34', '34 30 28', leather) +
        boot(32, 0, 1, leather) +
        limb('-16,-104 -26,-66 -30,-34', '34 30 28', leather) +
        boot(-32, 0, -1, leather),
      skirt([-36, 36, -142], [-68, 68, -66], orange, 5, red),
      moved(116, -236, mallet, 1, 8) + sleeve([34, -192], [106, -206], orange, red) + moved(116, -218, hands.grip(), 1.1, 8),
      limb('-34,-192 -86,-160 -44,-136', '30 30 26', orange) + moved(-38, -134, hands.grip(), 1.1, 70),
      jacket(frame, orange, red) + sash(frame, red),
      moved(
        0,
        -224,
        face('child', {
          left: [14, 22, 16, 6],
          right: [14, 22, 16, 6],
          eyes: [14, 13],
          iris: [...WARM],
          mouth: moved(0, 0, mouths.laugh, 1.2),
        }) + bell,
      ),
    ],
  };
}

/** 扫塔僧 has swept all floors; the last leaf lies on his head. */
function sweeper(): Hero {
  const frame = { neck: -190, shoulder: 50, belt: -120, waist: 44 };
  const robe = ['#d8d4d8', '#9c949c', '#585060'] as const;
  // Held with the straws upwards. They are rooted at the top of the stick and spread evenly about
  // the upright: the first is turned by -34, the fifth by 0, the ninth by 34. The red bindings
  // come last because they hide the roots. With the broom placed at -190, the stick's lower end at
  // 200 comes to 10, about where the feet are.
  const broom =
    rod('M0,-120 V200', wood, 11) +
    times(9, (at) =>
      moved(0, -120, solid('M0,-130 L9,-110 L6,0 L0,0', ['#ffe9a8', '#d8ac50', '#8c6424'], { depth: 3, line: 2.4 }), 1, -34 + at * 8.5),
    ) +
    rod('M-22,-138 H22', red, 7) +
    rod('M-18,-122 H18', red, 7);
  // Side is -1 or 1 and multiplies every x, so one description serves both brows. A brow rises
  // from the eye and then falls to 150 below the head's origin at -192, which is -42 on the
  // figure. The red band at 134 covers the join between the hair and the tuft, and the tuft ends
  // at -16, still above the hem at -8.
  const brow = (side: number) =>
    lit(along(`${side * 12},-92 ${side * 44},-118 ${side * 78},-84 ${side * 84},20 ${side * 88},150`, '10 22 26 28 22'), white, {
      depth: 5,
    }) +
    rod(`M${side * 70},134 H${side * 104}`, red, 8) +
    lit(`M${side * 74},142 L${side * 102},142 L${side * 112},176 L${side * 66},176Z`, white, { depth: 3 });
  // The disc goes under the face to make the bare skull. The face is told to draw no brows,
  // because the long ones are added after it, where they can hang over the robe and the beads. The
  // fallen leaf comes last, at -176, which is exactly the top of the scalp's outline.
  return {
    light: [0, -260, 170, '#fff0c8'],
    layers: [
      skirt([-46, 46, -122], [-108, 108, -8], robe, 6, orange),
      moved(122, -190, broom) + sleeve([44, -162], [108, -172], robe, orange) + moved(122, -174, hands.grip(tan), 1.15, 4),
      sleeve([-44, -162], [-92, -116], robe, orange) + moved(-100, -96, hands.open(tan), [-1, 1], 70),
      jacket(frame, robe, white, tan) +
        sash(frame, earth) +
        times(9, (at) => {
          // Half a circle in eight steps, because nine beads have eight gaps. The first bead lies
          // at 46,-172, the fifth at 0,-130 and the last at -46,-172. Rounding keeps the
          // coordinates whole: the third would be at 32.5,-142.3 and becomes 33,-142. The red ball
          // at -116 is near enough to overlap the lowest bead.
          const a = (at / 8) * Math.PI;
          return ball(Math.round(Math.cos(a) * 46), Math.round(-172 + Math.sin(a) * 42), 10, wood);
        }) +
        ball(0, -116, 9, red),
      moved(
        0,
        -192,
        disc(0, -88, 65, tan[1]) +
          face('veteran', {
            left: [0, 2, 2, 0.1],
            right: [0, 2, 2, 0.1],
            eyes: [13, 8],
            iris: [...WARM],
            tone: tan,
            mouth: mouths.smile,
            brows: 'none',
          }) +
          lit('M-60,-84 C-66,-150 -34,-176 0,-176 C34,-176 66,-150 60,-84 C40,-112 -40,-112 -60,-84Z', tan, { depth: 7 }) +
          line('M-24,-128 Q0,-136 24,-128 M-18,-142 Q0,-148 18,-142', tan[2], 3) +
          brow(-1) +
          brow(1) +
          lit('M-14,-14 Q0,-6 14,-14 L4,44 L-4,44Z', white, { depth: 3 }) +
          moved(2, -176, leaf(0, 0, -60, 1.7, orange)),
      ),
    ],
  };
}

/** 纸将军 fears nobody, and a single drop. */
function paperGeneral(): Hero {
  const sheet = ['#ffffff', '#fffdf4', '#d4c0a0'] as const;
  // One flat facet of paper, its corners listed in order around the edge. There is no curve to
  // show a crease, so it comes from two facets that share an edge, one light and one dark: the
  // halves of the trunk meet from 0,-226 to 0,-116. Shared corners are written out in both lists
  // and must stay equal, or a slit opens.
  const fold = (points: Point[], isDark = false) =>
    lit(polygon(points), isDark ? ['#e8d8bc', '#d4c0a0', '#a89070'] : sheet, { depth: 3, gleam: 0.2 });
  // The turn is taken about a point on the pole 30 below its top. The calls give the flags on the
  // left negative turns and those on the right positive ones, so they spread outwards like a fan.
  // The red line repeats the pennant's three corners a little further in.
  const flag = (x: number, turn: number) =>
    moved(
      x,
      -330,
      rod('M0,40 V-30', wood, 5, 4) +
        fold([
          [0, -30],
          [56, -20],
          [0, 8],
        ]) +
        line('M4,-26 L50,-19 L4,4Z', red[1], 5),
      1,
      turn,
    );
  // The comparison shades only the upper facet of the right leg, in keeping with the trunk, face
  // and hat, whose right halves are dark too. The lower facet starts at -32 while the upper ends
  // at -30, so they overlap. The two points at the end lie near the hip and the ankle and belong
  // with the shape if it is moved.
  const leg = (side: number) =>
    part(
      'leg',
      fold(
        [
          [side * 10, -104],
          [side * 44, -104],
          [side * 46, -30],
          [side * 16, -30],
        ],
        side > 0,
      ) +
        fold([
          [side * 10, -32],
          [side * 46, -32],
          [side * 50, -12],
          [side * 10, -12],
        ]) +
        lit(`M${side * 8},-12 H${side * 46} L${side * 74},4 H${side * 8}Z`, red, { depth: 3 }),
      [side * 28, -100],
      [side * 32, -16],
    );
  // The ribs fan out from one point above the stick, and their lower ends use the same x values as
  // the notches and points of the canopy's edge: -62, -32, 0, 32 and 62. If the scallops change,
  // this list must change too.
  const umbrella =
    rod('M0,60 V-50', wood, 7) +
    lit('M-92,-40 C-60,-100 60,-100 92,-40 L62,-52 L32,-38 L0,-52 L-32,-38 L-62,-52Z', jade, {
      depth: 7,
      inside: [-62, -32, 0, 32, 62].map((x) => line(`M0,-90 L${x},-44`, jade[2], 3)).join(''),
    });
  // The flags come first, as they stand behind everything. The umbrella lies between the two arms
  // in the list, so the right hand covers its stick. The face is folded by hand and takes only its
  // eyes from a helper; the hat follows them, and the small diamond with its sign comes last, or
  // the folds of the hat would hide it.
  return {
    light: [0, -280, 190, '#d8ecff'],
    layers: [
      part('back', flag(-70, -50) + flag(-40, -22) + flag(40, 14) + flag(66, 40)),
      leg(-1) + leg(1),
      part(
        'trunk',
        fold([
          [-46, -218],
          [0, -226],
          [0, -116],
          [-38, -124],
        ]) +
          fold(
            [
              [0, -226],
              [46, -218],
              [38, -124],
              [0, -116],
            ],
            true,
          ) +
          line('M-30,-190 h20 M-30,-176 h16 M-30,-162 h20', '#b8a890', 3) +
          lit('M-46,-136 H46 V-116 H-46Z', red, { depth: 3 }) +
          lit('M-14,-118 H14 L18,-60 L0,-44 L-18,-60Z', red, { depth: 3 }),
        [0, -222],
        [0, -126],
      ),
      part(
        'arm',
        fold([
          [-40, -214],
          [-92, -178],
          [-76, -158],
          [-34, -186],
        ]) +
          fold(
            [
              [-92, -178],
              [-60, -120],
              [-44, -134],
              [-74, -170],
            ],
            true,
          ),
        [-42, -204],
        [-56, -128],
      ) +
        part(
          'hand',
          fold([
            [-66, -134],
            [-40, -132],
            [-44, -104],
            [-66, -108],
          ]),
          [-54, -120],
        ),
      part('weapon', moved(136, -236, umbrella, 0.96, 34)),
      part(
        'arm',
        fold(
          [
            [40, -214],
            [84, -194],
            [78, -172],
            [34, -188],
          ],
          true,
        ) +
          fold([
            [84, -194],
            [116, -222],
            [124, -204],
            [84, -170],
          ]),
        [42, -204],
        [118, -212],
      ) +
        part(
          'hand',
          fold([
            [110, -228],
            [136, -232],
            [138, -206],
            [114, -202],
          ]),
          [124, -216],
        ),
      moved(
        0,
        -226,
        fold([
          [-56, -104],
          [0, -112],
          [0, 4],
          [-34, -14],
        ]) +
          fold(
            [
              [0, -112],
              [56, -104],
              [34, -14],
              [0, 4],
            ],
            true,
          ) +
          eyes({ left: [4, 14, 20, 9], right: [4, 14, 20, 9], eyes: [13, 10], iris: [...WARM], brows: '#3a2c38' }, -70, 25) +
          shape('M-40,-52 L-24,-46 L-38,-36Z M40,-52 L24,-46 L38,-36Z', '#f08070') +
          shape('M-8,-24 L0,-30 L8,-24 L0,-14Z', red[1], `stroke="${LINE}" stroke-width="2"`) +
          fold([
            [-108, -90],
            [0, -206],
            [0, -108],
          ]) +
          fold(
            [
              [0, -206],
              [108, -90],
              [0, -108],
            ],
            true,
          ) +
          fold([
            [-108, -90],
            [0, -118],
            [108, -90],
            [0, -100],
          ]) +
          moved(0, -158, lit('M0,-20 L17,0 L0,20 L-17,0Z', red, { depth: 3 }) + writing('令', 19)),
      ),
    ],
  };
}

/** 独眼门神 is half a pair, and guards half a blessing. */
function halfDoor(): Hero {
  // Each iron band is 38 high and starts at the listed y, so its pin sits in the middle at y + 19:
  // -141 and 139. The bands are 34 wide on a bar of 24, standing out by 5 on either side.
  const bar =
    rod('M0,-170 V170', wood, 24) +
    [-160, 120].map((y) => lit(`M-17,${y} H17 V${y + 38} H-17Z`, iron, { depth: 4 }) + disc(0, y + 19, 4, LINE)).join('');
  // The type allows just 1 and -1, because side is also handed to boot, where the other figures
  // pass the same two values for right and left.
  const leg = (side: 1 | -1) =>
    limb(`${side * 24},-80 ${side * 28},-58 ${side * 30},-34`, '34 32 30', navy) + boot(side * 32, 0, side, navy);
  // Two columns of six, 48 apart from -18 up to -258, and three more along the bottom. The corner
  // studs belong to the columns, so the bottom row lists only -34, 0 and 34 and none is drawn
  // twice. The heights are the door's own and count from its lower edge.
  const studs =
    [-70, 70].flatMap((x) => [0, 1, 2, 3, 4, 5].map((at) => ball(x, -18 - at * 48, 8, gold))).join('') +
    [-34, 0, 34].map((x) => ball(x, -18, 8, gold)).join('');
  // The door is both head and body. Moved by -84, it reaches from -380 to -84, and it comes last
  // to cover the arms' upper ends at 84, inside its half width of 92. The points given with the
  // eye are opposite corners of a box around it: the gold ring spans -250 to -146, the box -256 to
  // -140. The roof's nine lines spread as they fall, from -80 to 80 at the top and from -116 to
  // 116 at the eaves, with the fifth upright at 0.
  return {
    light: [0, -280, 190, '#ffd8a0'],
    layers: [
      leg(1) + leg(-1),
      part('trunk', lit('M-60,-130 H60 V-78 H-60Z', navy, { depth: 5 }), [0, -86], [0, -80]),
      bareArm('-84,-214 -138,-180 -96,-144', '34 32 28', blue) + moved(-90, -138, hands.grip(tan), 1.3, 70),
      part('weapon', moved(146, -190, bar, 0.98, 5)),
      bareArm('84,-214 122,-180 136,-196', '34 32 28', blue) + moved(144, -202, hands.grip(tan), 1.3, 6),
      moved(
        0,
        -84,
        lit('M-92,-296 H92 V0 H-92Z', wood, { depth: 6 }) +
          lit('M-82,-290 H82 V-6 H-82Z', red, { depth: 12, inside: line('M-50,-290 V0 M50,-290 V0', red[2], 3, 'opacity=".5"') }) +
          studs +
          part(
            'eyes',
            lit(roundPath(0, -198, 52), gold, { depth: 5 }) +
              disc(0, -198, 42, '#fffaf4', `stroke="${LINE}" stroke-width="3"`) +
              disc(7, -198, 26, '#1c7c9c') +
              disc(7, -198, 13, '#10202c') +
              disc(14, -208, 8, '#fff'),
            [-60, -256],
            [60, -140],
          ) +
          lit('M-60,-250 C-30,-276 40,-276 66,-244 C40,-256 -20,-258 -50,-236Z', ink, { depth: 3 }) +
          both(ball(12, -128, 9, gold)) +
          lit([roundPath(-14, -118, 12), roundPath(14, -118, 12), roundPath(0, -124, 14)], gold, { depth: 3 }) +
          line('M-32,-100 C-30,-50 30,-50 32,-100', LINE, 17) +
          line('M-32,-100 C-30,-50 30,-50 32,-100', gold[1], 10) +
          lit('M82,-110 L40,-72 L82,-34Z', red, { depth: 3, over: line('M78,-102 L48,-72 L78,-42', gold[0], 3) }) +
          lit('M-132,-276 C-104,-286 -96,-316 -92,-344 H92 C96,-316 104,-286 132,-276 Q0,-262 -132,-276Z', steel, {
            depth: 9,
            inside: times(9, (at) => line(`M${-80 + at * 20},-344 L${-116 + at * 29},-270`, steel[2], 4)),
          }) +
          lit('M-106,-356 H106 V-336 H-106Z', gold, { depth: 4 }),
      ),
    ],
  };
}

/** 油锅师傅 bathes in his oil; the salt is for the feet. */
function wokBather(): Hero {
  // Passed to the arms, the hands and the face as well as the trunk, so that all his bare skin
  // matches. The darkest tone also draws the line across the chest.
  const skin = ['#ffb490', '#e86448', '#982c34'] as const;
  // The shape stands on its own origin, so scaling makes it taller without lifting it off the
  // ground. At 1.12 the tip reaches about 67, well above the wok's underside at 36, which is why
  // the fire has to be drawn before the wok.
  const flame = (x: number, size: number) =>
    moved(
      x,
      0,
      lit(
        'M-22,0 C-30,-26 -12,-36 -10,-60 C6,-48 10,-40 10,-30 C18,-34 20,-42 20,-46 C34,-26 30,-8 22,0Z',
        ['#fff4b0', '#ffb03c', '#f0601c'],
        { depth: 5 },
      ),
      size,
    );
  // The dark disc leaves 10 of the gold bowl showing as a rim. The crossed wires end at about the
  // disc's edge, roughly 28 from its centre, so they have to be redrawn if its size changes.
  const skimmer =
    rod('M0,-50 V90', gold, 8) +
    lit(roundPath(0, -86, 38), gold, { depth: 5 }) +
    disc(0, -86, 28, '#6c4420') +
    line('M-26,-96 L20,-66 M-20,-106 L26,-76 M-24,-76 L16,-110 M-10,-62 L28,-96', gold[0], 4);
  // He sits in the wok because it is drawn in two goes: first the handles and the oil, then the
  // trunk, then the front wall over it. In the middle the trunk's lower edge is at -140 and the
  // rim at about -140.5, so they only just meet, and raising the trunk alone would part them. The
  // flames alternate in size, with the first, third and fifth the larger. The exclamation marks on
  // x and y are for the compiler, which sees plain number lists there.
  return {
    light: [0, -250, 200, '#ffb870'],
    layers: [
      part('skirt', [-100, -60, -20, 20, 60, 100].map((x, at) => flame(x, at % 2 ? 1 : 1.12)).join('')),
      part(
        'skirt',
        both(line('M154,-148 C200,-156 200,-108 150,-112', LINE, 17) + line('M154,-148 C200,-156 200,-108 150,-112', navy[1], 10)) +
          oval(0, -160, 164, 30, '#f8b840', `stroke="${LINE}" stroke-width="4"`) +
          [
            [-100, -162],
            [96, -156],
            [-50, -146],
          ]
            .map(([x, y]) => disc(x!, y!, 8, '#fff0b0'))
            .join(''),
      ),
      part(
        'trunk',
        lit('M-74,-216 C-40,-236 40,-236 74,-216 C90,-190 88,-168 80,-150 Q0,-130 -80,-150 C-88,-168 -90,-190 -74,-216Z', skin, {
          depth: 9,
        }) + line('M-46,-186 Q-20,-172 0,-182 Q20,-172 46,-186', skin[2], 4),
        [0, -220],
        [0, -156],
      ),
      part(
        'skirt',
        lit('M-176,-160 C-140,-134 140,-134 176,-160 C160,-80 100,-38 40,-36 H-40 C-100,-38 -160,-80 -176,-160Z', black, {
          depth: 14,
          inside: shape('M-120,-120 C-112,-90 -90,-70 -70,-62 L-84,-60 C-112,-76 -128,-100 -130,-122Z', '#c8d0f0', 'opacity=".6"'),
        }),
      ),
      part('weapon', moved(146, -222, skimmer, 1, 18)),
      bareArm('66,-206 104,-172 126,-184', '38 34 28', skin) + moved(136, -190, hands.grip(skin), 1.2, 18),
      bareArm('-66,-206 -110,-190 -116,-176', '38 34 28', skin) + moved(-118, -174, hands.grip(skin), 1.2, 70),
      moved(
        0,
        -222,
        face('veteran', { left: [10, 20, 16, 9], right: [10, 20, 16, 9], mouth: '', tone: skin, dreams: true, brows: black[2] }) +
          lit('M0,-30 C-16,-38 -40,-26 -56,-40 C-48,-10 -20,-8 0,-18 C20,-8 48,-10 56,-40 C40,-26 16,-38 0,-30Z', navy, { depth: 3 }) +
          both(lit(along('44,-122 74,-132 84,-164', '24 20 3'), cream, { depth: 4 })) +
          lit('M-64,-104 C-76,-146 -40,-168 0,-166 C40,-168 76,-146 64,-104 Q0,-126 -64,-104Z', white, {
            depth: 6,
            over: line('M-56,-134 Q0,-150 56,-134', blue[1], 5),
          }),
      ),
    ],
    float: steam(-150, -230) + steam(-96, -330),
  };
}

/** 汤婆 is a hot-water bottle, and everybody's grandmother. */
function bottleGranny(): Hero {
  // Colours the head and also the hands, so that she is metal wherever the wool does not cover
  // her.
  const brass = ['#fff0b4', '#e0a04c', '#8c5024'] as const;
  const wool = ['#ffb8c4', '#e06c84', '#943050'] as const;
  // The soup is an oval with the same half width as the bowl, 42, centred on its upper edge at
  // -104, so it fills the opening exactly. The handle starts at -70, slightly inside the bowl,
  // which is drawn after it and hides the end.
  const ladle =
    rod('M0,-70 V110', steel, 9) +
    lit('M-42,-104 C-40,-54 40,-54 42,-104Z', steel, { depth: 6 }) +
    oval(0, -104, 42, 12, '#f0a040', `stroke="${LINE}" stroke-width="3"`);
  // The knitting is four rows of eleven small hooks; a hook is 20 wide and the step is 21, so
  // neighbours nearly touch. The spectacles repeat the -54 and 33 given to the eyes and must move
  // with them. The cup lies between the sleeve and the hand, so the fingers come over it. One wisp
  // of steam starts at -400, just above the stopper's loop, which tops out near -393; the other
  // rises by the cup.
  return {
    light: [0, -280, 190, '#ffd0a0'],
    layers: [
      part(
        'leg',
        lit('M-72,-44 H-30 V-8 H-72Z', wool, { depth: 4 }) + oval(-54, -6, 32, 11, wool[1], `stroke="${LINE}" stroke-width="3"`),
        [-50, -50],
        [-52, -10],
      ),
      part(
        'leg',
        lit('M30,-44 H72 V-8 H30Z', wool, { depth: 4 }) + oval(54, -6, 32, 11, wool[1], `stroke="${LINE}" stroke-width="3"`),
        [50, -50],
        [52, -10],
      ),
      part(
        'trunk',
        lit('M-116,-176 C-136,-110 -104,-40 -50,-28 H50 C104,-40 136,-110 116,-176 Q0,-150 -116,-176Z', wool, {
          depth: 13,
          inside: times(4, (row) =>
            times(11, (at) => line(`M${-110 + at * 21},${-142 + row * 28} l10,12 l10,-12`, wool[2], 4, 'opacity=".45"')),
          ),
        }) + [-130, -98, -66].map((y) => ball(0, y, 9, jade)).join(''),
        [0, -170],
        [0, -60],
      ),
      part('weapon', moved(140, -224, ladle, 1, 10)),
      limb('98,-168 136,-150 138,-186', '40 36 30', wool) + moved(142, -200, hands.grip(brass), 1.25, 10),
      limb('-98,-168 -144,-140 -124,-106', '40 36 30', wool) +
        part('held', moved(-124, -92, things.teaCup(white, orange), 0.8)) +
        moved(-112, -84, hands.grip(brass), 1.1, 60),
      moved(
        0,
        -168,
        lit('M-118,-6 C-124,-76 -80,-120 0,-122 C80,-120 124,-76 118,-6 Q0,22 -118,-6Z', brass, {
          depth: 12,
          inside: shape('M-98,-50 C-86,-80 -66,-96 -46,-102 L-38,-94 C-62,-84 -78,-64 -86,-42Z', '#ffffff', 'opacity=".8"'),
        }) +
          eyes({ left: [8, 16, 12, 5], right: [8, 16, 12, 5], eyes: [14, 11], iris: [...WARM], brows: brass[2], lashes: true }, -54, 33) +
          both(disc(33, -54, 25, 'none', `stroke="${LINE}" stroke-width="5"`) + oval(66, -24, 16, 9, '#f0705c70')) +
          line('M-8,-56 Q0,-62 8,-56', LINE, 5) +
          moved(0, -14, mouths.smile, 1.3) +
          lit('M-30,-146 H30 V-112 H-30Z', brass, { depth: 5 }) +
          lit('M-42,-204 H42 L46,-142 H-46Z', gold, {
            depth: 7,
            inside: times(6, (at) => line(`M${-34 + at * 14},-204 V-142`, gold[2], 4)),
          }) +
          line('M-14,-206 C-14,-232 14,-232 14,-206', LINE, 14) +
          line('M-14,-206 C-14,-232 14,-232 14,-206', gold[1], 8),
      ),
    ],
    float: steam(0, -400) + steam(-120, -150),
  };
}

/** 铁勺判官 has tasted it, and finds you guilty: too bitter. */
function spoonJudge(): Hero {
  const frame = { neck: -240, shoulder: 52, belt: -154, waist: 42 };
  const robe = ['#7cbccc', '#2c7488', '#143c4c'] as const;
  // The origin is on the handle, so the spoon is scaled about a point near the grip. The bowl
  // reaches down to -34 and the handle up to -40, which keeps them joined. Placed at -222, the
  // lower end at 190 comes to -32, just clear of the ground.
  const spoon = (size: number) =>
    moved(
      0,
      0,
      rod('M0,-40 V190', steel, 11) +
        lit(roundPath(0, -96, 50, 62), steel, { depth: 8 }) +
        oval(0, -96, 36, 47, '#8ca4cc') +
        oval(-10, -112, 13, 20, '#ffffff', 'opacity=".6"'),
      size,
    );
  // The gold frame keeps 7 from the card's edge on all four sides. The card's lower edge is where
  // the hand takes hold, so a change of height means moving one of them.
  const verdict = lit('M-28,-50 H28 V50 H-28Z', red, { depth: 5, over: line('M-21,-43 H21 V43 H-21Z', gold[0], 3) }) + writing('苦', 40);
  // The mouth is painted after the beard, which would otherwise cover it. The hat comes after the
  // two side spoons: their handles start at 62, a little inside its edge, so it hides the ends.
  // The left hand's scale is negative in x only, which mirrors it without turning it upside down.
  return {
    light: [0, -300, 190, '#b0f0ff'],
    layers: [
      skirt([-44, 44, -154], [-100, 100, -10], robe, 6, gold),
      part(
        'skirt',
        lit('M-40,-176 H40 L54,-56 Q0,-40 -54,-56Z', white, { depth: 6 }) +
          shape('M-14,-112 C4,-124 24,-112 18,-98 C8,-86 -20,-92 -14,-112Z', '#f0b070'),
      ),
      part('weapon', moved(138, -222, spoon(1))),
      sleeve([44, -210], [118, -196], robe, gold) + moved(136, -204, hands.grip(tan), 1.15, 4),
      part('held', moved(-128, -236, verdict, 1, -4)),
      sleeve([-44, -210], [-112, -194], robe, gold) + moved(-124, -192, hands.grip(tan), [-1.15, 1.15], 20),
      jacket(frame, robe, white, tan),
      moved(
        0,
        -244,
        face('veteran', {
          left: [4, 16, 22, 10],
          right: [4, 16, 22, 10],
          eyes: [14, 11],
          iris: [...WARM],
          tone: tan,
          winks: true,
          brows: black[2],
          mouth: '',
        }) +
          wildBeard(96, black) +
          shape('M-12,-12 Q0,-6 12,-12 Q10,8 2,8 Q-10,6 -12,-12Z', '#f07c84', `stroke="${LINE}" stroke-width="2"`) +
          both(rod('M62,-138 H112', steel, 7) + lit(roundPath(132, -138, 27, 17), steel, { depth: 4 })) +
          lit('M-70,-104 C-76,-176 -36,-194 0,-194 C36,-194 76,-176 70,-104 Q0,-132 -70,-104Z', navy, { depth: 8 }) +
          lit('M-74,-118 Q0,-148 74,-118 L72,-98 Q0,-126 -72,-98Z', ink, { depth: 4 }) +
          ball(0, -150, 13, red),
      ),
    ],
  };
}

/** 火候先生 cooks his breakfast on his temper. */
function temper(): Hero {
  const clay = ['#f4b888', '#b4643c', '#642c24'] as const;
  const coat = ['#a8b0cc', '#6c7498', '#383c5c'] as const;
  // Shared by the fire in the belly, the hair behind the head and the fringe, so that all of it
  // looks like one fire.
  const flame = ['#fff0a0', '#ff9830', '#d84418'] as const;
  // The ribs start together near the handle and spread by the factor 1.2, so 24 ends at 28.8 and
  // 48 at 57.6.
  const palm =
    rod('M0,-10 V70', wood, 9) +
    lit('M0,-4 C-50,-20 -78,-60 -64,-104 C-40,-132 40,-132 64,-104 C78,-60 50,-20 0,-4Z', ['#f4f0b0', '#c8c060', '#7c7c30'], {
      depth: 7,
      inside: [-48, -24, 0, 24, 48].map((x) => line(`M0,-8 L${x * 1.2},-116`, '#7c7c30', 3)).join(''),
    });
  // Only the right handle is described, and both supplies the left. The white balls come after the
  // pot and overlap its rim by 1, so they seem to well up out of it. The lid is placed above them
  // and turned by 10, as if they had pushed it open.
  const pot =
    lit('M-38,-30 H38 C42,10 30,20 0,20 C-30,20 -42,10 -38,-30Z', clay, { depth: 6 }) +
    both(line('M38,-20 q16,2 10,18', LINE, 9) + line('M38,-20 q16,2 10,18', clay[1], 5)) +
    [-20, -4, 14].map((x) => ball(x, -38, 9, white)).join('') +
    moved(4, -54, lit('M-40,0 C-30,-22 30,-22 40,0Z', clay, { depth: 4 }) + ball(0, -20, 7, clay), 1, 10);
  // The coat's two halves are mirrored by side and leave the middle open, so the oven door, 30 to
  // either side, stays in view. In the hair the minus sign before the tip's height is part of the
  // text: the sum gives 196 or 212 in turn, so the second flame ends at -49.3,-212. The pot's
  // underside comes to about -194 in the head's measure, right on those tips, and the two wisps of
  // steam stand on either side of its lid.
  return {
    light: [0, -260, 190, '#ffb870'],
    layers: [
      limb('18,-84 24,-60 28,-34', '34 32 28', navy) +
        boot(30, 0, 1, navy) +
        limb('-18,-84 -24,-60 -28,-34', '34 32 28', navy) +
        boot(-30, 0, -1, navy),
      part(
        'trunk',
        lit('M-52,-212 C-20,-228 20,-228 52,-212 C72,-160 70,-110 58,-72 Q0,-54 -58,-72 C-70,-110 -72,-160 -52,-212Z', clay, { depth: 9 }) +
          lit('M-30,-82 V-116 C-30,-150 30,-150 30,-116 V-82Z', ['#6c2c1c', '#401810', '#200c08'], { depth: 4 }) +
          moved(0, -84, lit('M-20,0 C-24,-20 -10,-30 -8,-46 C6,-34 24,-20 18,0Z', flame, { depth: 4, line: 2 })),
        [0, -214],
        [0, -96],
      ),
      part(
        'trunk',
        [-1, 1]
          .map((side) =>
            lit(
              `M${side * 18},-220 C${side * 50},-222 ${side * 66},-206 ${side * 74},-180 C${side * 92},-130 ${side * 88},-90 ${side * 74},-64 L${side * 38},-62 C${side * 50},-110 ${side * 44},-170 ${side * 18},-220Z`,
              coat,
              { depth: 7 },
            ),
          )
          .join(''),
      ),
      part('weapon', moved(122, -236, palm, 1, 14)),
      limb('52,-196 100,-172 112,-208', '32 32 26', coat) + moved(120, -220, hands.grip(), 1.1, 14),
      limb('-52,-196 -92,-160 -96,-118', '32 32 26', coat) + moved(-98, -104, hands.open(), [-1, 1], 80),
      moved(
        0,
        -216,
        lit(
          [-56, -34, -12, 12, 34, 56].map((x, at) =>
            along(`${x * 0.8},-100 ${x * 1.2},-150 ${x * 1.45},-${196 + (at % 2) * 16}`, '48 38 2'),
          ),
          flame,
          { depth: 6 },
        ) +
          face('youth', {
            left: [4, 16, 20, 7],
            right: [4, 16, 20, 7],
            eyes: [13, 12],
            iris: [...WARM],
            brows: '#a84418',
            mouth: mouths.flat,
          }) +
          both(disc(29, -60, 23, 'none', `stroke="${LINE}" stroke-width="5"`)) +
          line('M-7,-62 Q0,-67 7,-62', LINE, 5) +
          cap([70, -60], [-70, -60], '62,-100 40,-92 20,-116 0,-94 -20,-116 -40,-92 -62,-100', flame) +
          moved(0, -216, pot, 1.1),
      ),
    ],
    float: steam(-24, -510) + steam(24, -520),
  };
}

/** By the number of their figures. */
export const towerGuardians: Record<number, () => Hero> = {
  2031: bellman,
  2032: sweeper,
  2033: paperGeneral,
  2034: halfDoor,
  2035: wokBather,
  2036: bottleGranny,
  2037: spoonJudge,
  2038: temper,
};
