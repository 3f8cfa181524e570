/** Icons that code names itself. All others follow from the tables: heads from the figures, items from their names. */

import { badge, disc, type Glyph, glow, item, many, money, picture, type Recipes, type Tone } from '#art';

/** Resources by their items, where the name doesn't tell what they look like. */
const resources: Record<number, [sign: Glyph, tone?: Tone]> = {
  600003: ['open-book', 'jade'],
  600004: ['shaking-hands', 'pink'],
  600007: ['crossed-swords', 'silver'],
  600008: ['three-friends', 'jade'],
  600012: ['spyglass', 'gold'],
  600014: ['stairs-goal'],
  600017: ['battery-pack', 'jade'],
  600018: ['compass', 'gold'],
  600019: ['battle-axe', 'silver'],
  600023: ['falling-star', 'gold'],
  600052: ['bugle-call', 'gold'],
  600053: ['pagoda', 'red'],
  600055: ['diamond-ring', 'gold'],
  600057: ['ticket', 'red'],
  600062: ['clapperboard'],
  600077: ['running-shoe', 'orange'],
  600079: ['shopping-bag', 'orange'],
  206194: ['heart-bottle', 'red'],
  400097: ['party-popper', 'red'],
};
const ids = Object.keys(resources).map(Number);

export default {
  // Shines behind the portrait of a player who has put a frame around it.
  img_head_di: picture(146, 168, disc(73, 84, 66, glow('#fff3c8', '#ffce6290 55%', '#ffb84a00'))),
  icon_100053: item('uncertainty'),
  yicon_100053: badge('uncertainty', 'ink', 92),
  sicon_10002: money('ingot', 'gold'),
  sicon_10496: item('ticket', 'orange', 48),
  icon_430041: item('thor-hammer', 'silver'),
  sicon_430008: item('rolling-dices', undefined, 48),
  icon_jcbbf: money('coin', 'jade', 110),
  icon_jcbkf: money('coin', 'purple', 110),
  ...many('icon_', ids, (id) => item(...resources[id]!)),
  ...many('sicon_', ids, (id) => item(resources[id]![0], resources[id]![1], 48)),
  gameicon: item('dragon-head', 'gold', 128),
} satisfies Recipes;
