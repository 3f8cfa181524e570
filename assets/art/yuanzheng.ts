/**
 * The expedition: pillars in the mist with what waits on them, the ways to choose from, and silk
 * bags.
 */

import {
  across,
  boulder,
  disc,
  down,
  glow,
  goods,
  grounded,
  hall,
  LINE,
  line,
  lit,
  many,
  moved,
  oval,
  type Paint,
  paints,
  peaks,
  picture,
  qualities,
  type Recipes,
  range,
  rays,
  rect,
  rod,
  shape,
  shine,
  steam,
  sun,
  things,
  times,
  tones,
  wisp,
  within,
} from '#art';

const { gold, red, wood, blue, orange, green, white, stone, paper } = paints;

// ---- the way ------------------------------------------------------------------------------------

const WIDE = 750;
/**
 * The mist at the foot of the way is written in numbers, 860 + 140 = 1000, so a change here has to
 * be made there too.
 */
const HIGH = 1000;
/**
 * Both ends of the ground's gradient have this colour, and the last layer fades to it over the
 * lowest 140 units. So the bottom edge matches the top edge where one copy follows another. It
 * must stay a six-digit colour, because "00" is appended to get its transparent form.
 */
const AIR = '#f6e2b4';

/** It goes on above and below itself. */
const way = picture(
  WIDE,
  HIGH,
  rect(0, 0, WIDE, HIGH, 0, down(AIR, '#fbeecb 40%', AIR)) +
    peaks(WIDE, 520, 330, '#7cb0a0', '#f8e8c0', 5, 5) +
    peaks(WIDE, 930, 300, '#5c9c94', AIR, 8, 4) +
    [
      [130, 250, 1.4],
      [600, 330, 1.5],
      [330, 600, 1.8],
      [80, 720, 1.3],
      [660, 800, 1.4],
    ]
      .map(([x = 0, y = 0, size]) => wisp(x, y, size, '#fff8e4b0'))
      .join('') +
    rect(0, 860, WIDE, 140, 0, down(`${AIR}00`, AIR)),
);

/** The silk at both sides. */
const silk = picture(
  22,
  64,
  rect(0, 0, 22, 64, 0, across('#1c5c70', '#3c8c94', '#1c5c70')) + line('M4,0 V64 M18,0 V64', '#e5b04f', 2) + disc(11, 32, 3, '#f4d890'),
);

/**
 * From light to deep; the deepest tone is repeated by hand for the cracks in the pillar.
 */
const rock: Paint = ['#7cc4b4', '#3c8c94', '#1c5468'];
/** Its foot is lost in the mist. */
const pillar = picture(
  200,
  240,
  `<mask id="mist">${rect(0, 0, 200, 240, 0, down('#ffffff 40%', '#000000'))}</mask>` +
    `<g mask="url(#mist)">${lit('M14,34 C20,90 30,160 36,260 H164 C170,160 180,90 186,34Z', rock, {
      depth: 16,
      inside: line('M52,50 C56,120 60,190 62,260 M96,54 V260 M142,50 C138,130 136,200 134,260', '#1c5468', 5, 'opacity=".4"'),
    })}</g>` +
    lit(
      'M6,34 C6,14 60,4 100,4 C140,4 194,14 194,34 C192,50 178,42 166,52 C150,64 138,46 120,56 C104,66 88,48 72,58 C56,64 46,44 30,52 C16,52 8,46 6,34Z',
      ['#b8e08c', '#6cb070', '#3c7c60'],
      { depth: 8 },
    ),
);

const board = (paint: Paint) =>
  picture(170, 42, lit('M8,3 H162 L167,21 L162,39 H8 L3,21Z', paint, { depth: 3 }) + line('M10,6 H160', '#f0c060', 2.4));

// ---- what stands on the pillars -----------------------------------------------------------------

const on = (drawing: string) => picture(190, 170, grounded(95, 158, 74, '#1c3c30') + moved(95, 158, drawing));

/**
 * Like all that goes through `on`, it is drawn around 0, 0 at its foot, with negative y upwards.
 * The awning comes last to cover the tops of the posts: six strips of 26, counted from 0, reach
 * from -78 to 78, red and white in turn.
 */
const stall =
  rod('M-62,0 V-100 M62,0 V-100', wood, 8) +
  lit('M-70,-46 H70 V-4 H-70Z', wood, { depth: 7 }) +
  moved(-36, -64, things.crystalTuft(), 0.5) +
  moved(4, -66, things.potion(), 0.5) +
  moved(40, -64, things.book(), 0.46) +
  times(6, (at) => lit(`M${-78 + at * 26},-134 h26 v34 a13,13 0 0 1 -26,0Z`, at % 2 ? white : red, { depth: 4 }));

/**
 * The stones follow the front curve of the basin, from y -8 at the sides to 10 in the middle. They
 * come after the water so that they stand before its rim, and the steam rises over everything.
 */
const spring =
  oval(0, -14, 82, 26, '#8c9ca0', `stroke="${LINE}" stroke-width="4"`) +
  oval(0, -18, 66, 19, down('#c8fff4', '#4cbcc4')) +
  [
    [-76, -8],
    [-44, 6],
    [0, 10],
    [44, 6],
    [78, -8],
  ]
    .map(([x = 0, y = 0]) => moved(x, y, boulder(stone, 0.3)))
    .join('') +
  moved(-24, -46, steam(0.9, '#ffffff')) +
  moved(26, -54, steam(1.1, '#ffffff'));

/**
 * The white disc spans y -93 to -63, so it ends 7 above the tip of the opening at -56. The cross
 * is 16 long each way and fits inside it.
 */
const healer =
  lit('M-66,0 L0,-118 L66,0Z', ['#fff0d0', '#e0c08c', '#a87c5c'], { depth: 9 }) +
  shape('M-22,0 L0,-56 L22,0Z', '#5c3438') +
  rod('M0,-118 V-136', wood, 6) +
  moved(58, -28, things.mortar(), 0.62) +
  disc(0, -78, 15, '#ffffff', `stroke="${LINE}" stroke-width="3"`) +
  line('M-8,-78 H8 M0,-86 V-70', '#3c9c70', 6);

/**
 * The hall shrinks towards 0, 0, which is its foot, so it still stands on the ground at 0.86. The
 * jar is drawn later and so stands in front.
 */
const tavern = moved(0, 0, hall({ width: 116, floors: 2, tall: 40, roof: 'red' }), 0.86) + moved(-76, -4, things.jar(), 0.5);

const bag = shine(0, -64, 74, '#ffe08a', 'b0') + moved(0, -62, things.luckyBag(), 1.25);

/**
 * Each ring starts at its right and runs clockwise through the bottom to a point up on the left,
 * which leaves a gap at the upper right. For r = 24 that is from 24,-76 to about -7,-99. The
 * factors 0.3 and 0.95 keep the end very nearly on the circle. The rings get thinner inwards: 6,
 * 5, 4. The middle stone lies lowest, at y 2, and the outer ones at -5.
 */
const portal =
  shine(0, -76, 96, '#b8f4ff', 'd0') +
  disc(0, -76, 66, glow('#ffffff', '#8ce0e4 45%', '#2c7c9c'), `stroke="${LINE}" stroke-width="4"`) +
  [52, 38, 24]
    .map((r, at) => line(`M${r},-76 A${r},${r} 0 1 1 ${-r * 0.3},${-76 - r * 0.95}`, '#ffffff', 6 - at, 'opacity=".8"'))
    .join('') +
  [-70, -36, 0, 36, 70].map((x) => moved(x, 2 - Math.abs(x) * 0.1, boulder(stone, 0.34))).join('');

// ---- the ways -----------------------------------------------------------------------------------

const W = 200;
/**
 * The path of the frame and the ground of the mountains are written out for 200 by 290 and don't
 * follow these two constants.
 */
const H = 290;
/**
 * One path serves twice, as the bound of the scene and as the gold line over its edge, so both
 * copies must stay alike. The line is 5 wide and lies 3 from the border, which leaves half a unit
 * free outside it.
 */
const framed = (inside: string) =>
  picture(
    W,
    H,
    within(`M12,3 H188 L197,12 V278 L188,287 H12 L3,278 V12Z`, inside) +
      line('M12,3 H188 L197,12 V278 L188,287 H12 L3,278 V12Z', '#e5b04f', 5),
  );
/**
 * The strip from 246 to 290 carries the mountains' own colour down to the lower edge of the
 * picture.
 */
const mountain = (color: string, air: string) => peaks(W, 250, 190, color, air, 3, 3) + rect(0, 246, W, 44, 0, color);
/**
 * The order counts: way 1 takes the first entry, and so on. The rain is scattered by remainders
 * rather than by chance, so each build draws the same picture: stroke 4 starts at 212 % 200 = 12
 * and 148, stroke 7 at 171 and 29.
 */
const ways = [
  rect(0, 0, W, H, 0, down('#ffe0a0', '#fff4d0')) + sun(146, 58, 24) + mountain('#5ca888', '#fff0c8'),
  rect(0, 0, W, H, 0, down('#5c84ac', '#b8d4dc')) +
    mountain('#3c7c8c', '#b8d4dc') +
    times(16, (at) => line(`M${(at * 53) % 200},${(at * 37) % 230} l-10,30`, '#ffffff', 2.4, 'opacity=".7"')),
  rect(0, 0, W, H, 0, down('#241c44', '#6c548c')) +
    mountain('#342c5c', '#7c649c') +
    lit('M116,8 L84,84 H106 L82,160 L136,70 H112 L134,8Z', ['#fffbd0', '#ffd84c', '#f09c2c'], { depth: 4 }),
];

// ---- silk bags ----------------------------------------------------------------------------------

const bags = {
  soup: things.bowl(blue, white),
  drum: things.drum(),
  coat: things.armour(red, white),
  whip:
    rod('M-40,40 L-10,10', wood, 11) +
    line('M-10,10 C20,-10 -20,-30 10,-42 C40,-50 44,-20 30,-8', LINE, 8) +
    line('M-10,10 C20,-10 -20,-30 10,-42 C40,-50 44,-20 30,-8', '#c88c5c', 4),
  knees: things.boots(orange, gold),
  whetstone: things.whetstone(),
  chilli: moved(0, 0, things.radish(red, green)),
  inkstone: things.inkstone(),
  glasses: things.magnifier(),
  fan: things.fan(blue, gold),
  haws: things.skewer(red, wood),
  sandals: things.runner(green, paper),
  letter: things.letter(),
  lantern: things.lantern(),
};

/** The ground of a bag's picture, and the card on which it lies, in the colour of its grade. */
const grades = qualities.slice(1, 4);
/**
 * Grades count from 1 and skip the first quality, so grade 1 is `qualities[1]` and grade 3 is
 * `qualities[3]`. Other numbers find no tone and give undefined.
 */
const light = (grade: number) => tones[grades[grade - 1]!];

/**
 * Later entries replace earlier ones of the same name, so a new bag must not be called `silk`,
 * `pillar` or `arrow`. The cards are numbered 11, 22 and 33, and dividing by 11 gives back the
 * grades 1 to 3 that `light` expects.
 */
export default {
  'way.jpg': way,
  silk,
  pillar,
  board: board(['#4c4478', '#2c2850', '#1c1838']),
  boardElite: board(['#e8545c', '#a82838', '#6c1428']),
  trail: picture(22, 22, disc(11, 11, 8, '#ffd86a', 'stroke="#a0641c" stroke-width="3"') + disc(9, 9, 2.6, '#fff8dc')),
  arrow: picture(44, 40, lit('M22,3 L41,36 L22,26 L3,36Z', gold, { depth: 4 })),
  place3: on(stall),
  place4: on(spring),
  place5: on(healer),
  place6: on(tavern),
  place8: on(bag),
  place9: on(portal),
  ...many('way*.jpg', range(1, 3), (at) => framed(ways[at - 1]!)),
  ...Object.fromEntries(Object.entries(bags).map(([name, drawing]) => [name, goods(drawing, 110)])),
  ...many('img_pinzhi*.jpg', range(1, 3), (grade) =>
    picture(
      202,
      200,
      rect(0, 0, 202, 200, 0, surfaceOf(grade)) + rays(101, 104, 130, '#ffffff', 14, 0.3) + shine(101, 104, 90, '#ffffff', '70'),
    ),
  ),
  ...many('img_pinzhi', [11, 22, 33], (twice) =>
    picture(
      202,
      404,
      lit('M14,3 H188 L199,14 V390 L188,401 H14 L3,390 V14Z', ['#fffaf0', '#f4e6cc', '#e0c8a0'], { depth: 6 }) +
        line('M14,5 H188 L197,14 V390 L188,399 H14 L5,390 V14Z', light(twice / 11)[1]!, 6),
    ),
  ),
} satisfies Recipes;

/**
 * This has to remain a function declaration: the recipes above call it while the module loads, and
 * a constant defined down here would not be set yet.
 */
function surfaceOf(grade: number) {
  // A grade outside 1 to 3 throws here, as undefined can't be taken apart.
  const [top, middle, low] = light(grade);
  return down(top!, middle!, low!);
}
