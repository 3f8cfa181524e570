/**
 * The mine of the daily dungeons: its gate with the rails that lead from one to the next, and a
 * picture for each.
 */

import {
  crystals,
  disc,
  down,
  faded,
  floatingRock,
  grounded,
  hill,
  LINE,
  line,
  lit,
  moon,
  moved,
  type Picture,
  paints,
  paperLamp,
  peaks,
  person,
  picture,
  type Recipes,
  rect,
  rod,
  shape,
  shine,
  sparks,
  specks,
  stage,
  things,
  times,
  tree,
  wisp,
  within,
} from '#art';

const { wood, iron, gold, cyan, violet, purple } = paints;

/**
 * Its middle is at height 0; the cart lifts both wheels by 10 and paints them last, over its body.
 */
const wheel = (x: number) => disc(x, 0, 22, '#3a3448', `stroke="${LINE}" stroke-width="4"`) + disc(x, 0, 8, '#8a849c');

/** A cart full of something, its wheels on the point 0, 0. */
const cart = (load: string) =>
  moved(0, -112, load) +
  lit('M-116,-108 H116 L90,-16 H-90Z', wood, { depth: 8, over: line('M-108,-78 H108 M-98,-46 H98', '#5c3420', 3) }) +
  rod('M-122,-108 H122', iron, 9) +
  moved(0, -10, wheel(-54) + wheel(54));

/**
 * Lays things side by side, 62 apart, with their middle at 0: three come to -62, 0 and 62, four to
 * -93, -31, 31 and 93. Those at odd places lie 18 higher, and later ones overlap earlier ones.
 * With nothing given, the result is an empty string.
 */
const heap = (...what: string[]) => what.map((one, at) => moved((at - (what.length - 1) / 2) * 62, at % 2 ? -20 : -2, one, 0.92)).join('');

/**
 * Shared by the gate, the first dungeon and the card of the daily dungeons, so a change here shows
 * in all three.
 */
const coins = heap(things.coin(), things.crystalTuft(), things.coin(), things.coin());

/** Rock walls, with the light of lamps. */
const walls = (high: number) =>
  rect(0, 0, 750, high, 0, down('#2a1420', '#6e3a28 70%', '#3a1c20')) +
  shine(420, high * 0.5, 300, '#ff9a4c', '80') +
  hill(120, high * 0.3, 300, high, '#4a2424') +
  hill(640, high * 0.24, 340, high, '#54292a') +
  shape(`M0,0 H750 V26 L700,58 L640,22 L560,64 L470,30 L380,54 L300,24 L210,60 L120,28 L50,66 L0,30Z`, '#1c0e18');

/**
 * The band is 60 high, but a dungeon 269 high with its ground at 246 has room for just 23 of it.
 * The grey line is centred on the upper edge, where the figures stand.
 */
const ground = (y: number) => rect(0, y, 750, 60, 0, '#2a1620') + line(`M0,${y} H750`, '#8a8494', 5);

/** The upper part of a dungeon: who works there, and what he has dug, left of the button for the rules. */
const dungeon = (who: number, load: string): Picture =>
  stage(
    269,
    '#2a1018',
    walls(269),
    specks(40, 200, 24, who),
    ground(246),
    grounded(400, 246, 60),
    moved(400, 246, person(who, 2), 0.76),
    moved(556, 252, cart(load), 0.8),
  );

/**
 * The width of the gate's picture and of its floor. The walls and the line on the floor have 750
 * written out, so changing this number alone does not widen the scene.
 */
const WIDE = 750;
/**
 * A post 34 wide with its middle at x. It ends at 366, where the gate's floor begins, and starts
 * at 60, so that the crossbeam, which reaches down to 72 and is painted later, covers its top.
 */
const beam = (x: number) => lit(`M${x - 17},60 H${x + 17} V366 H${x - 17}Z`, wood, { depth: 6 });

/** Rails that run down beside the list. */
const rails = (long: number) =>
  times(Math.ceil(long / 28), (at) => rect(2, at * 28, 48, 9, 3, '#6a4030')) + line(`M14,0 V${long} M38,0 V${long}`, '#a8a2b8', 6);

/**
 * Painted from back to front: the walls, the dark tunnel, its rails, the timber, the floor and the
 * cart. The rails are 38 apart at the mouth and 12 apart at their far end, which gives the tunnel
 * its depth. The crossbeam runs from -6 to 756, so its ends are cut off by the picture and it
 * seems to go on into the rock.
 */
const gate =
  walls(397) +
  shape('M230,366 V150 Q300,90 390,150 V366Z', '#120a16') +
  line('M292,366 L304,196 M330,366 L316,196', '#5c5468', 4) +
  beam(60) +
  beam(704) +
  lit('M-6,36 H756 V72 H-6Z', wood, { depth: 8 }) +
  rect(0, 366, WIDE, 31, 0, '#2a1620') +
  line('M0,368 H750', '#8a8494', 5) +
  moved(176, 376, cart(coins), 0.86);

/** The landscape of a card in the list, darker at the left. */
export const card = (scene: string) =>
  picture(
    646,
    166,
    within(
      'M16,2 H630 L644,16 V150 L630,164 H16 L2,150 V16Z',
      scene + shape('M0,0 H430 L330,166 H0Z', '#140c24', 'opacity=".72"') + shape('M430,0 H480 L380,166 H330Z', '#140c24', 'opacity=".3"'),
    ) + line('M16,3 H630 L643,16 V150 L630,163 H16 L3,150 V16Z', '#f0c060', 4),
  );

/**
 * The cards in the list keep their figures to the right, because `card` darkens the left up to x =
 * 430 at the top and 330 at the bottom. The strip of rails is 1120 long, exactly 40 sleepers at 28
 * each, so copies set below one another continue without a break. On the endless card each step
 * starts 16 further right and is 32 narrower than the one below, which keeps the stairs centred on
 * x = 510, under the moon: the lowest spans 420 to 600, the highest 484 to 536.
 */
export default {
  'gate.jpg': picture(WIDE, 397, gate),
  cave: picture(
    1000,
    460,
    shine(300, 300, 260, '#7a5cf0', '60') +
      shine(760, 340, 220, '#3cc0e0', '48') +
      hill(130, 190, 230, 460, '#241a42') +
      hill(860, 150, 260, 460, '#261b46') +
      hill(470, 290, 330, 460, '#2a1e4c', true) +
      moved(246, 440, crystals(1.5, violet, purple)) +
      moved(784, 446, crystals(1.9, cyan, violet)) +
      moved(690, 452, crystals(0.8, purple, cyan)) +
      shape('M0,430 Q260,396 500,424 T1000,416 V460 H0Z', '#171030') +
      moved(480, 436, cart(heap(things.ore(), things.crystalTuft(), things.ore())), 0.72) +
      specks(60, 400, 40, 3, ['#c8b8ff', '#9ae8ff'], 2.4),
  ),
  depth: picture(64, 64, rect(0, 0, 64, 64, 0, '#1a1430')),
  rails: picture(52, 1120, rails(1120)),
  lamp: picture(50, 76, moved(25, 8, paperLamp(20))),
  'kind1.jpg': dungeon(1009, coins),
  'kind2.jpg': dungeon(1040, heap(things.cogs(), things.cog(), things.cogs())),
  'kind3.jpg': dungeon(1002, heap(things.drop(), things.gourd(), things.drop())),
  'kind4.jpg': dungeon(1012, heap(things.cube(), things.shard(), things.cube())),
  'kind5.jpg': dungeon(1029, heap(things.dust(), things.lamp(), things.dust())),
  daily: card(
    rect(0, 0, 646, 166, 0, down('#3a1c24', '#8a4a30 80%', '#4a2422')) +
      shine(520, 90, 170, '#ffb060', '90') +
      moved(444, 156, cart(coins), 0.62) +
      moved(578, 160, person(1009, 2), 0.52),
  ),
  gems: card(
    rect(0, 0, 646, 166, 0, down('#141040', '#3c3490 80%', '#1c1650')) +
      shine(480, 90, 190, '#8ab0ff', 'a0') +
      faded(0.95, moved(450, 162, crystals(0.86, cyan, violet)) + moved(396, 166, crystals(0.5, violet, purple))) +
      moved(576, 162, person(1012, 2), 0.52) +
      sparks('430,50,9 520,36,7'),
  ),
  expedition: card(
    rect(0, 0, 646, 166, 0, down('#e8b878', '#fbe8b4 70%', '#c89c70')) +
      peaks(646, 150, 130, '#5c9c94', '#f4dca8', 5, 6) +
      wisp(470, 66, 1.1, '#fff8e4c0') +
      [
        [430, 112],
        [604, 84],
      ]
        .map(([x = 0, y = 0]) => moved(x, y, floatingRock(0, 0, 46, paints.jade, paints.moss)))
        .join('') +
      moved(604, 74, things.luckyBag(), 0.5) +
      moved(522, 160, person(1002, 2), 0.52),
  ),
  endless: card(
    rect(0, 0, 646, 166, 0, down('#1c1250', '#5c48a8')) +
      moon(510, 60, 46, '#c8b4ff') +
      times(5, (at) => rect(420 + at * 16, 148 - at * 14, 180 - at * 32, 16, 2, '#a08cdc', `stroke="${LINE}" stroke-width="2"`)) +
      moved(596, 160, person(1006, 2), 0.5) +
      sparks('430,40,8 590,30,6'),
  ),
  peaches: card(
    rect(0, 0, 646, 166, 0, down('#f4a878', '#ffe0a8 60%', '#8cc078')) +
      moved(470, 190, tree(200, paints.green, '#6c4434', 12)) +
      shine(470, 84, 60, '#fffbe0', 'd0') +
      moved(470, 86, things.peach(), 0.9) +
      moved(590, 160, person(1016, 2), 0.5),
  ),
  // Tinted with the colour of a difficulty.
  banner: picture(150, 135, lit('M4,4 H124 L146,67 L124,131 H4Z', ['#ffffff', '#d8d8d8', '#9a9a9a'], { depth: 6 })),
  sign: picture(
    424,
    96,
    lit('M6,8 H418 V88 H6Z', wood, { depth: 8 }) + rect(16, 18, 392, 60, 4, 'none', `stroke="${gold[1]}" stroke-width="3"`),
  ),
} satisfies Recipes;
