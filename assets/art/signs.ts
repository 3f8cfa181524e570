/**
 * The plain signs of bars and medals: `sign="rules"` in a scene is the silhouette that stands here. All 4,000 silhouettes
 * can be seen at game-icons.net.
 */

import { type Glyph, moved, picture, type Recipes } from '#art';
import { glyph } from '#art/glyph';

/**
 * Maps the short names that scenes use to silhouettes and draws each as a white picture under the
 * same name. The table is the single source: the type of names is read from its keys, and the
 * default export runs through its entries once, as the module loads. A new line therefore gives a
 * new name and a new picture together, and renaming a key changes both. The satisfies clause
 * checks the silhouettes yet keeps the exact keys, which a Record annotation would widen to
 * string.
 */
export const signs = {
  // ---- what most pages have ----
  rules: 'scroll-unfurled',
  help: 'uncertainty',
  rank: 'trophy',
  rewards: 'present',
  shop: 'shop',
  record: 'notebook',
  reset: 'cycle',
  swap: 'card-exchange',
  lineup: 'star-formation',
  tasks: 'calendar',
  target: 'bullseye',
  again: 'return-arrow',
  fund: 'piggy-bank',
  mail: 'envelope',
  friends: 'three-friends',
  settings: 'cog',
  search: 'magnifying-glass',
  all: 'stack',
  master: 'rank-3',
  worship: 'prayer',
  like: 'thumb-up',
  share: 'share',
  more: 'plus',
  home: 'pagoda',
  map: 'treasure-map',
  upgrade: 'upgrade',
  pause: 'pause-button',
  goOn: 'play-button',
  skip: 'fast-forward-button',
  chart: 'histogram',
  face: 'portrait',
  frame: 'mirror-mirror',
  title: 'laurel-crown',
  robe: 'robe',
  talk: 'chat-bubble',
  lessons: 'film-strip',
  team: 'team-idea',
  questions: 'discussion',
  idea: 'light-bulb',

  // ---- places and features ----
  hero: 'barbute',
  bag: 'knapsack',
  forge: 'anvil-impact',
  hammer: 'claw-hammer',
  melt: 'foundry-bucket',
  charm: 'tied-scroll',
  treasure: 'gem-pendant',
  gem: 'cut-diamond',
  fight: 'crossed-swords',
  guard: 'checked-shield',
  tower: 'stone-tower',
  stove: 'cauldron',
  heaven: 'tower-flag',
  boss: 'dragon-head',
  summon: 'magic-swirl',
  wish: 'asian-lantern',
  guild: 'vertical-banner',
  book: 'book-cover',
  chest: 'locked-chest',
  beast: 'griffin-symbol',
  tea: 'teapot',
  fate: 'yin-yang',
  star: 'round-star',
  moon: 'moon',
  fire: 'small-fire',
  leaf: 'three-leaves',
  crown: 'crown',
  pouch: 'pouch-with-beads',
  robber: 'robber',
  revive: 'candle-flame',
  helper: 'shaking-hands',
  time: 'alarm-clock',
  lantern: 'asian-lantern',
  coins: 'two-coins',
  stag: 'stag-head',
  feather: 'feather',
  scales: 'fish-scales',
  lion: 'lion',
  turtle: 'turtle',
  crowns: 'crown-coin',
  pile: 'gold-stack',
  ingot: 'ingot',
  vip: 'vip',
  packs: 'shopping-bag',
  right: 'medal',
  bun: 'dumpling-bao',
  dawn: 'sunrise',
  energy: 'focused-lightning',
  place: 'position-marker',
  retreat: 'flying-flag',
  hourglass: 'hourglass',

  // ---- what heroes wear ----
  sword: 'gladius',
  armour: 'breastplate',
  boots: 'boots',
  belt: 'belt-buckles',
  helmet: 'visored-helm',
  ring: 'ring',
  necklace: 'necklace',
  earrings: 'earrings',
  bracelet: 'bracer',
  drop: 'drop',
} satisfies Record<string, Glyph>;

/** The name of a sign. */
export type Sign = keyof typeof signs;

/**
 * The silhouette is asked for at 4 less, 52 of 56, which leaves 2 free on each side once it is
 * centred at 28, 28.
 */
const SIZE = 56;

/** White, so that a scene can give each its colour. */
const draw = (name: Glyph) => picture(SIZE, SIZE, moved(SIZE / 2, SIZE / 2, glyph(name, SIZE - 4, '#ffffff')));

/**
 * Two names may share a silhouette, as wish and lantern do; each still gets its own picture.
 * Object.fromEntries forgets the exact keys, so the type of names has to come from the table.
 */
export default Object.fromEntries(Object.entries(signs).map(([name, silhouette]) => [name, draw(silhouette)])) satisfies Recipes;
