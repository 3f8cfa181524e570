/** The main city: its houses, the entries to features and the bar at the bottom. */

import {
  altar,
  chimney,
  crane,
  drifting,
  entry,
  flag,
  type Glyph,
  gate,
  hall,
  house,
  isle,
  lantern,
  many,
  moved,
  type Paint,
  paints,
  picture,
  type Recipes,
  round,
  sign,
  skyLantern,
  type Tone,
  things,
  whirl,
} from '#art';
import { cityIcons, eventIcons, shopIcons } from '../icons';

/**
 * These become tiles under their own names. If two lists share a name, the later list wins, and
 * the fixed entries written after them in `entries` win over all three.
 */
const icons = [...cityIcons, ...shopIcons, ...eventIcons];

/**
 * Both numbers are given as positive: `lanterns(96, 70)` hangs one at -96,-70 and one at 96,-70.
 * The houses add them after the hall, so they hang in front of it.
 */
const lanterns = (apart: number, up: number) => moved(-apart, -up, lantern(18)) + moved(apart, -up, lantern(18));

/** Tiles by the names of their buttons: icons, and what always stands in the city. */
const entries: Record<string, [sign: Glyph, tone: Tone]> = {
  ...Object.fromEntries(icons.map(({ name, picture: tile }) => [name, tile])),
  btnDailyTask: ['stamper', 'orange'],
  btnFriend: ['three-friends', 'green'],
  btnLoginFree: ['ticket', 'orange'],
  btnMail: ['envelope', 'blue'],
  btnRank: ['trophy', 'orange'],
  btnService: ['rotary-phone', 'blue'],
  guildWar: ['galleon', 'red'],
  championship: ['podium-winner', 'orange'],
  crossChampionship: ['podium-winner', 'blue'],
  escort: ['old-wagon', 'green'],
  endless: ['infinity', 'blue'],
};

/** Signs on the bar at the bottom. */
const places: Record<string, Glyph> = {
  btnAibo: 'spartan-helmet',
  btnAutoHuting: 'crossed-swords',
  btnBag: 'knapsack',
  btnChat: 'chat-bubble',
  btnRelic: 'crown',
  btnShop: 'shop',
  btnVip: 'processor',
  btnHome: 'house',
};

/** Each as it stands, and as "name_light", as it shines while it is pressed. */
const houses: Recipes = {
  ...house('summon', 300, 300, altar(250)),
  ...house(
    'arena',
    390,
    240,
    moved(-128, 0, flag(170, 'red', 'gong')) +
      moved(128, 0, flag(170, 'blue', 'gong')) +
      hall({ width: 215, floors: 2, roof: 'red', sign: 'gong' }),
  ),
  ...house('tower', 210, 370, hall({ width: 140, floors: 6, tall: 30, taper: 0.9, roof: 'blue' })),
  ...house('melt', 280, 290, moved(64, -112, chimney(66)) + hall({ width: 200, roof: 'brown', sign: 'anvil-impact' })),
  ...house('palace', 440, 384, hall({ width: 320, floors: 3, tall: 56, roof: 'orange', sign: 'imperial-crown' }) + lanterns(96, 70)),
  ...house('crossServer', 290, 300, gate(215, 'blue')),
  ...house('shop', 260, 152, hall({ width: 180, roof: 'orange', sign: 'dungeon-gate' }) + lanterns(62, 74)),
  ...house('mystery', 240, 250, gate(170, 'purple', 'cave-entrance', false)),
  ...house('camp', 250, 240, moved(-92, 0, flag(150, 'jade', 'treasure-map')) + hall({ width: 150, roof: 'green' })),
  ...house('belief', 260, 226, hall({ width: 180, floors: 2, roof: 'gold', sign: 'lotus' })),
  ...house('divination', 230, 246, hall({ width: 150, floors: 3, tall: 38, taper: 0.82, roof: 'purple', sign: 'moebius-trefoil' })),
  ...house(
    'guild',
    320,
    226,
    moved(-120, 0, flag(180, 'red', 'vertical-banner')) +
      moved(-88, 0, flag(150, 'red', 'vertical-banner')) +
      hall({ width: 220, roof: 'red', floors: 2, tall: 44, sign: 'vertical-banner' }),
  ),
  ...house('library', 270, 230, hall({ width: 190, floors: 2, roof: 'green', sign: 'spell-book' })),
  ...house('exchange', 270, 154, hall({ width: 190, roof: 'jade', sign: 'scales' }) + lanterns(66, 74)),
  ...house('beauty', 270, 290, hall({ width: 180, floors: 2, roof: 'pink', sign: 'teapot' }) + lanterns(62, 74)),
};

/**
 * Off and on differ only in their paint, so one can take the place of the other without a shift.
 * This is the lantern from `things`, not the one that hangs at the houses.
 */
const smallLantern = (paint: Paint) => picture(48, 58, moved(24, 29, things.lantern(paint), 0.5));

/**
 * `houses` holds both forms of each house, and the comparison with `shine` sorts them:
 * `summon_light` passes for true, `summon` for false. Each recipe lands in exactly one of the two
 * sets. A house whose plain name itself ended in "_light" would be sorted among the shining ones.
 */
const housesThat = (shine: boolean): Recipes =>
  Object.fromEntries(Object.entries(houses).filter(([name]) => name.endsWith('_light') === shine));
/**
 * Exported apart, since the default export below leaves the shining forms out.
 */
export const lights = housesThat(true);

/**
 * All names share one object, and a later one silently replaces an earlier one. The tiles and the
 * signs of the bar have an empty prefix, so their keys must differ from each other and from the
 * houses. Each entry is a pair, which is spread into the sign and the tone. The whirl keeps its
 * width but is pressed to about 0.77 of its height.
 */
export default {
  ...housesThat(false),

  /** Turns in the violet gate, behind the lantern of the week. */
  whirl: picture(90, 90, moved(45, 45, whirl(42), [1, 1 / 1.3])),
  lantern_off: smallLantern(paints.grey),
  lantern_on: smallLantern(paints.gold),

  // ---- what moves in the sky ----
  isle1: isle(300, 1),
  isle2: isle(280, 4),
  cloud: drifting(300),
  crane: crane(),
  sky_lantern: skyLantern(),

  ...many('', Object.keys(entries), (name) => entry(...entries[name]!)),
  ...many('', Object.keys(places), (name) => sign(places[name]!, 76)),
  emblem: round('crossed-swords', 'red', 132),
  chat: round('chat-bubble', 'ink', 80),
  btnFold2: round('up', 'ink', 60),
  btnExpend: round('up', 'ink', 60),
  record: round('video-camera', 'ink'),
  recording: round('video-camera', 'red'),
  show: round('play-button', 'jade'),
} satisfies Recipes;
