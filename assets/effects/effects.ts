/** Every effect by its number, with the motions that the game plays on it. */

import { paints } from '#art/brushes/index';
import * as things from '#art/things/index';
import { moved } from '../../tools/art/picture';
import { plaque } from '../../tools/art/plaque';
import { type Effect, enter, type Layer, loop, once } from '../../tools/motion/effect';
import type { Color } from '../../tools/motion/palette';
import { blows } from './blows';
import {
  after,
  at,
  beam,
  burst,
  fading,
  flames,
  frame,
  gleam,
  glow,
  lightning,
  opening,
  rays,
  rings,
  rising,
  slam,
  slash,
  smoke,
  sparkles,
  thing,
} from './layers';
import * as look from './looks';
import { storms } from './storms/index';
import { greatTokens, tokens } from './tokens';

// ---- kinds that several effects share -----------------------------------------------------------

/** Light behind the prizes of a window. */
const prize = (color: Color, size = 620): Effect => ({
  show: enter(600, rays(color, size, 12), glow(color, size * 0.7), burst(color, size * 0.8, 14)),
  loop: loop(2400, rays(color, size, 12), glow(color, size * 0.7), sparkles('white', size * 0.6, size * 0.5, 9)),
});

/** A success that is shown in a window: first once, then as long as it is open. */
const success = (color: Color, size: number): Effect => {
  // Destructuring `loop` here hides the imported `loop` helper inside this function, so no new
  // motion can be built after this line without renaming it. The sizes all follow from the one
  // argument: 560 gives rays of 560, a glow of 392, and a burst of 448 on entry or sparkles over
  // 336 by 280 in the loop.
  const { show, loop } = prize(color, size);
  // The `!` is only a promise to the type checker and tests nothing when it runs. `prize`
  // therefore has to go on returning both `show` and `loop` under exactly these names; if one were
  // renamed there, undefined would end up here under `texiao1` or `texiao2`.
  return { texiao1: show!, texiao2: loop! };
};

/** First the lantern lights up, then the word falls on its paper. */
const victory = (): Effect => {
  // Both layers are made once and handed to `show` as well as to `loop`, so the lantern light that
  // enters is the same one that stays. Changing the size 560 or the colour here changes both
  // motions together, which keeps the change from one to the other free of a jump.
  const light = glow('gold', 560);
  // In `show` the word waits 200 and the burst 400, both inside the 700 that the motion lasts, so
  // a shorter entry needs shorter delays too. In `loop` the same layer stands without the delay,
  // because there the word has to be on its paper from the start.
  const word = slam(look.verdict('胜利', true));
  // The keys `show` and `loop` are the names by which the motions are asked for. A property name
  // makes no variable, so `loop(2400, ...)` still calls the imported helper here, unlike in
  // `success`, where a local variable takes that name.
  return {
    show: enter(700, light, after(200, word), after(400, burst('gold', 620, 16))),
    loop: loop(2400, light, word, sparkles('gold', 460, 420, 9)),
  };
};

/** The word comes without a blow; then only sparks rise from the last glow. */
const defeat = (): Effect => {
  // One layer serves both loops, so the two kinds of defeat differ in their word alone. It is left
  // out of both entries: the sparks belong to the loop that follows, and adding them to `show`
  // would start them while the word is still fading in.
  const sparks = at(0, 120, rising(look.spark('orange'), 200, 190, 6, 120));
  // `map` gives an array of unknown length, and the cast turns it into a pair so that both names
  // count as present. The cast is not checked, so the words and the names must keep the same
  // order: the first, a plain defeat, becomes `beaten`, and the second, a narrow one, becomes
  // `close`. The `false` asks `look.verdict` for the other kind of lettering than the `true` in
  // `victory`.
  const [beaten, close] = ['落败', '惜败'].map((word) => fading(look.verdict(word, false))) as [Layer, Layer];
  // Two pairs of motions live in one effect: `show` with `loop` for the plain defeat, and
  // `showClose` with `loopClose` for the narrow one. Within a pair the same word layer is used
  // twice, so an entry must be followed by the loop of its own pair, or the word would change in
  // between.
  return {
    show: enter(700, beaten),
    loop: loop(2400, beaten, sparks),
    showClose: enter(700, close),
    loopClose: loop(2400, close, sparks),
  };
};

/** Eight ripe plants in a bed of the garden, around its middle. */
const crop = (plant: string): Effect => ({
  texiao: loop(
    2400,
    glow('gold', [230, 90], 4),
    ...[-75, -25, 25, 75].map((x) => at(x * 0.92, -24, thing(`<g transform="scale(.5)" stroke="none">${plant}</g>`, 'sway'))),
    ...[-75, -25, 25, 75].map((x) => at(x * 1.08, 20, thing(`<g transform="scale(.58)" stroke="none">${plant}</g>`, 'sway'))),
    sparkles('gold', 220, 90, 5),
  ),
});

/** Light over a place of honour, seen from its foot. */
const honour = (color: Color): Effect => ({
  texiao: loop(2200, beam(color, 150, 260), rings(color, 170, 2, 0.3), at(0, -80, rising(look.spark(color), 120, 190, 7))),
});

/** A light that marks a cell. */
const marked = (color: Color, width: number, height = width): Effect => ({
  texiao: loop(2000, frame(color, width, height), sparkles(color, width, height, 4)),
});

/** A place on a map: its sign floats over a light on the ground. */
const place = (sign: Parameters<typeof look.icon>[0], color: Color): Effect => ({
  texiao: loop(1600, glow(color, [120, 44], 34), rings(color, 120, 1, 0.35), thing(look.icon(sign, color, 84), 'bob', { y: -14 })),
});

/** Things have lines of their own, and light without any. */
const plain = (drawing: string) => `<g stroke="none">${drawing}</g>`;

/**
 * The plaque of one of the two highest titles, as its picture shows it, with a gleam over the silk.
 */
const title = (name: string): Effect => ({
  texiao: loop(
    3600,
    thing(plain(moved(-105, -33, plaque(name, 4).drawing)), 'still'),
    at(0, 3, gleam(150, 32)),
    sparkles('gold', 190, 56, 5, moved(0, 0, look.spark('gold'), 0.7)),
  ),
});

/** A treasure chest: waiting, opening, standing about on the map, taken, and full of light. */
const chest = (color: Color, closed: string, open: string): Effect => ({
  texiao1: loop(1400, glow(color, 190), thing(closed, 'bob'), sparkles('gold', 130, 110, 5)),
  texiao2: enter(420, glow(color, 190), slam(closed)),
  texiao3: once(1200, after(620, rays('gold', 320)), opening(closed, open), after(640, burst('gold', 260, 12))),
  texiao4: loop(1600, thing(closed, 'sway'), sparkles('gold', 130, 110, 4)),
  texiao5: loop(2000, thing(open, 'still')),
  texiao6: loop(1500, rays('gold', 320), glow('gold', 240), thing(open, 'still'), at(0, -30, rising(look.spark('gold'), 110, 150, 8))),
});

/** Stars of a jewel: breathing, bursting, lit and next to be lit. */
const jewel = (color: Color): Effect => ({
  texiao1: loop(1800, glow(color, 74), thing(look.star(color), 'beat')),
  texiao2: once(700, glow(color, 120), burst(color, 130, 8), slam(look.star(color), { size: 1.2 })),
  texiao3: loop(1800, glow(color, 60), thing(look.star(color), 'still')),
  texiao4: once(700, rings('blue', 130, 2, 0.3), sparkles('blue', 90, 60, 5)),
  texiao5: loop(1200, rings(color, 64), sparkles(color, 40, 40, 3)),
});

/** A hit on a fighter: a flash, a cut and sparks. */
const hit = (color: Color): Effect => ({ texiao: once(450, glow('white', 130), slash(color, 210), burst(color, 190, 9)) });

/** An assistant's banner that crosses the screen. */
const call = (color: Color): Effect => ({
  texiao: once(
    1400,
    slam(look.stroke(color), { size: 1.25 }),
    slam(look.word('助战', 'gold', 84)),
    sparkles('gold', 560, 90, 9),
    after(200, gleam(640, 100)),
  ),
});

/**
 * The light behind the lanterns of the ranked season, from bamboo to the king's, and the sparks
 * before them.
 */
const lanternLights = (): Record<string, Effect> => {
  // The place in this list decides the number of the effect, so the order is part of the data:
  // green is 0 and gives 11600 and 11610, red is 6 and gives 11606 and 11616. A colour put in the
  // middle would move all later ones to other numbers. There is room for ten, since an eleventh
  // light would get 11610, which the first sparks already have.
  const colors: Color[] = ['green', 'orange', 'silver', 'gold', 'jade', 'purple', 'red'];
  // Each colour yields two pairs of number and effect, and `flatMap` removes just the outer array,
  // so the pairs themselves stay whole: gold, at index 3, gives 11603 with rays and 11613 with
  // sparkles. The index is called `at` and hides the imported layer helper of that name, so
  // nothing inside this callback can be shifted with `at(...)`. The written return type keeps each
  // pair a tuple instead of a loose array.
  const lights = colors.flatMap((color, at): [number, Effect][] => [
    [11600 + at, { texiao: loop(2800, rays(color, 430, 14), glow(color, 340)) }],
    [11610 + at, { texiao: loop(2400, sparkles(color, 300, 260, 7)) }],
  ]);
  // The numbers become string keys, just as the numeric keys written out in `effects` do, so both
  // kinds are looked up alike. When two pairs share a number, the later one silently wins. The
  // same holds for the spread into `effects`: an entry written out there with one of these numbers
  // would replace the one made here.
  return Object.fromEntries(lights);
};

// ---- the effects --------------------------------------------------------------------------------

export const effects: Record<string, Effect> = {
  ...blows,
  ...tokens,
  ...greatTokens,
  ...storms,
  ...lanternLights(),

  // Cells, buttons, marks
  11001: marked('gold', 112),
  11002: { texiao: once(600, glow('gold', 150), rings('gold', 150), burst('gold', 150, 8)) },
  11004: { texiao: loop(900, flames('red', 44, 46, 4)) },
  11007: { texiao: once(380, rings('gold', 76), burst('gold', 84, 6)) },
  11020: marked('gold', 120),
  11029: marked('gold', 158, 214),
  11081: marked('gold', 250, 84),
  11100: {
    texiao1: loop(2000, sparkles('white', 80, 50, 2)),
    texiao2: loop(2000, glow('blue', 100), sparkles('white', 80, 50, 3)),
    texiao3: loop(2000, glow('purple', 110), sparkles('white', 80, 56, 4)),
    texiao4: loop(2000, glow('red', 120), rays('gold', 120, 8), sparkles('gold', 90, 60, 5)),
  },
  // Around a lord's skill.
  11101: { texiao1: once(600, glow('gold', 84), rings('gold', 72), burst('gold', 84, 7)) },
  11122: marked('gold', 128, 168),
  11123: { texiao: loop(2000, frame('red', 128, 168), sparkles('gold', 128, 168, 7)) },
  11132: { texiao: loop(2200, gleam(150, 70), sparkles('gold', 130, 56, 3)) },
  11137: { texiao: loop(1600, thing(look.word('已满', 'gold', 26), 'beat')) },
  11209: { texiao: once(900, gleam(220, 76)) },
  1166: { texiao: once(900, gleam(180, 64)) },

  // Windows that celebrate
  11006: prize('gold', 560),
  11008: prize('gold'),
  // A hero gains a star.
  11017: {
    show: enter(700, rays('gold', 780, 14), glow('gold', 560), after(150, burst('gold', 700, 18, look.star()))),
    loop: loop(2600, rays('gold', 780, 14), glow('gold', 560), at(0, -200, rising(look.star(), 560, 480, 9, 90))),
  },
  11028: {
    show: enter(600, glow('gold', 260), slam(look.seal('稀有'))),
    loop: loop(2200, glow('gold', 260), slam(look.seal('稀有')), sparkles('white', 200, 100)),
  },
  11033: {
    show: enter(400, glow('gold', [680, 26]), glow('white', [520, 8])),
    loop: loop(2000, glow('gold', [680, 26]), glow('white', [520, 8]), sparkles('gold', 560, 16, 5)),
  },
  11126: prize('jade', 560),
  11378: success('gold', 560),
  11379: success('purple', 560),
  11380: success('pink', 240),
  11014: { texiao: once(800, glow('gold', 300), rings('gold', 300, 2), burst('gold', 340, 16)) },
  11125: { texiao: once(900, glow('gold', [640, 150]), gleam(620, 110), slam(look.icon('laurel-crown', 'gold', 96))) },
  11142: { texiao: once(900, beam('gold', 190, 320), rings('gold', 260, 2, 0.35), at(0, -110, rising(look.arrow('gold'), 170, 260, 6))) },
  11098: { texiao: once(1400, beam('gold', 320, 620), rings('gold', 420, 3, 0.35), at(0, -220, rising(look.star(), 300, 520, 10, 120))) },
  11231: {
    texiao: once(
      900,
      glow('pink', 240),
      rings('pink', 200),
      slam(look.icon('linked-rings', 'gold', 110)),
      burst('pink', 260, 12, look.heart('pink')),
    ),
  },
  xinchunqingdian: { texiao1: once(700, glow('red', 260), rays('gold', 260), burst('gold', 260, 12, look.coin())) },

  // Fights
  11011: {
    texiao: once(
      900,
      glow('red', 520),
      slam(look.icon('crossed-swords', 'white', 220)),
      after(200, burst('gold', 520, 16)),
      after(200, rings('gold', 460)),
    ),
  },
  11013: victory(),
  11024: defeat(),
  11071: {
    texiao1: once(760, slam(look.stroke('red'), { size: 1.25 }), sparkles('gold', 620, 120, 10), after(160, gleam(700, 110))),
    texiao2: once(760, glow('red', 420), rays('red', 560, 14), sparkles('gold', 320, 320, 9)),
  },
  11104: { texiao: once(1200, glow('green', 420), rising(look.petal('green'), 420, 300, 12, 220)) },
  11105: { texiao: once(1200, glow('red', 420), flames('red', 320, 120, 7)) },
  11106: { texiao: once(1200, glow('blue', 420), lightning('blue', 420), sparkles('blue', 360, 260, 9)) },
  11139: {
    texiao: enter(700, slam(look.stroke('red'), { size: 1.1 }), after(200, sparkles('gold', 560, 90, 9))),
    texiao2: loop(2000, slam(look.stroke('red'), { size: 1.1 }), sparkles('gold', 560, 90, 6)),
  },
  1170: { texiao: once(700, glow('gold', 190), rings('gold', 210, 2), burst('gold', 220, 10)) },
  1171: { texiao: once(900, smoke('paper', 220, 8), burst('gold', 200, 8)) },
  1172: { texiao: once(1200, beam('gold', 170, 320), rings('gold', 240, 2, 0.35)) },
  1173: call('blue'),
  1174: call('red'),
  nvyoufight: {
    texiao: once(1100, glow('pink', 170), slam(look.heart(), { size: 2 }), rising(look.heart('pink'), 130, 170, 6)),
    texiao1: once(1100, glow('green', 170), slam(look.icon('health-potion', 'green', 84)), rising(look.spark('green'), 130, 170)),
    texiao2: once(1100, glow('blue', 170), slam(look.icon('shield', 'blue', 84)), rising(look.spark('blue'), 130, 170)),
    texiao3: once(1100, glow('red', 170), slam(look.icon('crossed-swords', 'red', 84)), rising(look.flame(), 130, 170, 6)),
  },

  // Places
  11021: honour('orange'),
  11022: honour('silver'),
  11023: honour('gold'),
  // Around the round button that leads into the next fight.
  11210: { texiao: loop(1800, rings('gold', 230, 2, 1), sparkles('gold', 150, 150, 4)) },
  11025: { texiao: once(800, glow('gold', [420, 150]), gleam(400, 130), sparkles('gold', 380, 110, 8)) },
  11027: { texiao: loop(6000, rising(look.petal(), 760, -1300, 14, 420), sparkles('gold', 700, 1100, 10)) },
  11057: { texiao: loop(1400, glow('red', [170, 60], 20), flames('red', 110, 62, 5)) },
  11058: place('health-potion', 'green'),
  11059: place('crossed-swords', 'silver'),
  11060: place('shop', 'gold'),
  11061: place('angel-wings', 'white'),
  11062: place('horned-skull', 'purple'),
  11063: place('beer-stein', 'orange'),
  11064: place('crowned-skull', 'red'),
  11065: place('locked-chest', 'gold'),
  11066: place('magic-portal', 'blue'),
  11068: { texiao: loop(1800, glow('orange', 300, 20), at(0, -70, rising(look.spark('orange'), 190, 200, 9))) },
  11072: {
    texiao: loop(2000, thing(look.bubble('jade'), 'beat')),
    texiao2: loop(2000, thing(look.bubble('gold'), 'beat'), sparkles('gold', 120, 120, 5)),
  },
  11073: Object.fromEntries(
    (['green', 'blue', 'purple', 'orange', 'red'] as const).map((color, at) => [
      `texiao${at + 1}`,
      loop(1800, glow(color, 130), rings(color, 120), sparkles(color, 100, 100, 3 + at)),
    ]),
  ),
  11075: {
    texiao1: loop(2400, glow('gold', 170), rings('gold', 150)),
    texiao2: loop(1600, glow('red', 170), flames('red', 90, 50, 4)),
    texiao3: once(500, glow('red', 230), burst('red', 230, 10), rings('red', 230)),
    texiao4: once(500, glow('gold', 230), burst('gold', 230, 10), rings('gold', 230)),
  },
  11084: { texiao: loop(3000, thing(look.circle('jade'), 'beat', { size: 1.6 }), at(0, -60, rising(look.spark('jade'), 280, 200, 9))) },

  // Things
  // A hero steps out of the lantern.
  11036: {
    texiao: once(1000, glow('gold', 460), rays('gold', 620, 12), after(200, rings('gold', 560, 2)), after(350, burst('gold', 620, 18))),
  },
  11042: Object.fromEntries(
    (['brown', 'green', 'purple', 'orange'] as const).map((color, level) => [
      `texiao${level}`,
      loop(
        1500,
        glow('gold', 90 + level * 40),
        thing(look.chest(color, level === 3), level ? 'bob' : 'still'),
        sparkles('gold', 120, 100, 2 + level * 2),
      ),
    ]),
  ),
  11054: {
    idle1: loop(1500, glow('gold', 240), thing(look.chest('red', false), 'sway', { size: 1.5 })),
    idle2: loop(1500, glow('purple', 240), thing(look.chest('purple', false), 'sway', { size: 1.5 })),
    show1: once(
      1400,
      after(760, rays('gold', 460)),
      opening(look.chest('red', false), look.chest('red', true), 1.5),
      after(780, burst('gold', 420, 16)),
    ),
    show2: once(
      1400,
      after(760, rays('gold', 460)),
      opening(look.chest('purple', false), look.chest('purple', true), 1.5),
      after(780, burst('gold', 420, 16)),
    ),
  },
  11087: {
    texiao1: loop(1600, glow('gold', 320), thing(look.egg(false), 'sway', { size: 1.9 }), sparkles('gold', 240, 260, 6)),
    texiao2: once(
      1500,
      after(820, rays('gold', 560, 12)),
      opening(look.egg(false), look.egg(true), 1.9),
      after(830, burst('gold', 480, 16, look.coin())),
    ),
  },
  11092: chest('green', plain(things.chest(paints.jade, paints.silver, 1)), plain(things.openChest(paints.jade, paints.silver))),
  11093: chest('blue', plain(things.chest(paints.blue, paints.green, 2)), plain(things.openChest(paints.blue, paints.green))),
  11094: chest('purple', plain(things.chest(paints.purple, paints.gold, 3)), plain(things.openChest(paints.purple, paints.gold))),
  11095: chest('orange', plain(things.chest(paints.red, paints.gold, 4)), plain(things.openChest(paints.red, paints.gold))),
  11096: chest('brown', plain(things.chest(paints.wood, paints.green, 0)), plain(things.openChest(paints.wood, paints.green))),
  11097: {
    texiao1: loop(1600, glow('gold', 150), sparkles('gold', 140, 70, 6)),
    texiao2: loop(500, glow('gold', [300, 90]), burst('gold', 260, 12), sparkles('white', 260, 70, 8)),
  },
  11140: jewel('gold'),
  11141: jewel('red'),
  11145: Object.fromEntries(
    (['silver', 'pink', 'pink', 'red', 'red'] as const).map((color, level) => [
      `texiao${level + 1}`,
      loop(
        1400 - level * 130,
        glow('pink', 90 + level * 18),
        thing(look.heart(color), 'beat', { size: 1.5 + level * 0.18 }),
        rising(look.heart('pink'), 70, 80, level),
      ),
    ]),
  ),
  // At the corners of chat bubbles.
  11151: { texiao: loop(1800, lightning('purple', 56), sparkles('gold', 40, 34, 3)) },
  11152: { texiao: loop(2600, sparkles('gold', 40, 34, 2)) },
  11146: { texiao: once(1600, glow('pink', 170), rising(look.heart('red'), 220, 260, 9), sparkles('gold', 180, 180, 8)) },
  11362: { texiao: loop(2200, thing(look.icon('sprout', 'green', 70), 'sway'), sparkles('green', 80, 80, 4)) },
  11363: { texiao: loop(1300, thing(look.arrow('green'), 'bob')) },
  11365: {
    texiao1: loop(1800, glow('gold', [190, 80], 20), rings('gold', 170, 1, 0.4)),
    texiao2: loop(2200, thing(look.bubble('gold'), 'beat', { size: 1.25 })),
  },
  11369: { texiao: loop(900, glow('red', 170), thing(look.icon('crossed-swords', 'white', 110), 'beat'), burst('gold', 170, 7)) },
  11370: {
    texiao1: loop(2000, glow('jade', [170, 70], 20), at(0, -20, rising(look.spark('jade'), 120, 110, 6))),
    texiao2: loop(2000, glow('purple', [190, 80], 20), at(0, -20, rising(look.spark('purple'), 130, 130, 8))),
  },
  11371: { texiao: loop(1800, at(0, 40, rings('white', 150, 2, 0.3)), thing(look.ship(), 'sway')) },
  11385: {
    texiao1: once(1500, opening(look.diceCup(), look.diceCup()), after(840, burst('gold', 220, 12))),
    texiao2: once(1700, opening(look.diceCup(), look.diceCup()), after(940, burst('gold', 220, 12))),
  },
  11386: Object.fromEntries(
    [1, 2, 3, 4, 5, 6].map((points) => [
      `texiao${points}`,
      once(900, opening(look.die(((points + 2) % 6) + 1), look.die(points)), after(500, rings('gold', 110))),
    ]),
  ),
  11801: title('天下第一'),
  11802: title('仙城之主'),
  11701: crop(things.radish()),
  11702: crop(things.cabbage()),
  11703: crop(things.melon()),
  11704: crop(things.mushroom()),
  11705: crop(things.ginseng()),
};

/** Effects that tables name and nobody drew: by their use, in a colour of their own. */
export const unnamed = {
  hit,
  // Like its neighbours, this is a function from a colour to a new effect whose single motion is
  // called `texiao`, so one name plays whichever of them is picked. The circle stands still while
  // the light and the sparks move over it; the sparks start from an offset of -60, off the ground
  // where the circle lies.
  cast: (color: Color): Effect => ({
    texiao: once(800, thing(look.circle(color), 'still'), beam(color, 130, 210), at(0, -60, rising(look.spark(color), 150, 170, 8))),
  }),
  // At 400 this is the shortest loop among the effects here, which makes the spark spin fast.
  // Being a loop, it brings no end of its own: how long it flies is up to whoever plays it, and
  // the hit that follows has to be a separate effect.
  flight: (color: Color): Effect => ({ texiao: loop(400, glow(color, 90), thing(look.spark(color), 'spin', { size: 2 })) }),
  // There are two bursts: the grey one throws puffs of smoke because its fourth argument replaces
  // the usual particle, and the coloured one throws the usual sparks. The smoke is given 190 and
  // the sparks 280, so the sparks go beyond it. Nothing is wrapped in `after`, so all the layers
  // begin together.
  explosion: (color: Color): Effect => ({
    texiao: once(700, glow(color, 260), rings(color, 260, 2), burst('grey', 190, 7, look.puff('grey')), burst(color, 280, 14)),
  }),
  // Sizes here are meant for the whole view and not for one fighter: the glow is 900 by 900 and
  // the burst 700, where `hit` makes do with 130 and 190. It also lasts longer, 1200 against the
  // 450 of `hit`, and has the largest number of pieces among these stand-bys.
  screen: (color: Color): Effect => ({
    texiao: once(1200, glow(color, [900, 900]), lightning(color, 620), burst(color, 700, 18), sparkles(color, 620, 620, 10)),
  }),
  // The glow and the ring have to look as if they lay on the same ground. The glow is 130 by 46, a
  // ratio of about 0.35, and the ring is flattened by that same 0.35, so if one of the two is
  // changed the other should follow. `place` uses nearly the same pair for its light on the map.
  status: (color: Color): Effect => ({
    texiao: loop(1800, glow(color, [130, 46]), rings(color, 120, 1, 0.35), at(0, -60, rising(look.spark(color), 90, 130, 5))),
  }),
  // The plain mark for whatever fits none of the other kinds. It has the same layers and sizes as
  // the purple motion of 11073, whose count is 3 + 2 = 5 sparkles too, but with any colour and a
  // period of 2000 instead of 1800.
  other: (color: Color): Effect => ({ texiao: loop(2000, glow(color, 130), rings(color, 120), sparkles(color, 100, 100, 5)) }),
};
