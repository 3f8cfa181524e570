/**
 * The cards of heroes and foes, by the number of their figures: portraits, fighters and large
 * pictures follow from them.
 */

import type { Hero } from '#art/heroes/index';
import { alley } from './alley';
import { bosses } from './bosses';
import { day } from './day';
import { gongKingCard } from './gongKing';
import { groves } from './groves';
import { guildBosses } from './guildBosses';
import { heaven } from './heaven';
import { leaderLooks } from './leaderLooks';
import { legends } from './legends';
import { moonlight } from './moonlight';
import { neonStreet } from './neonStreet';
import { newcomers } from './newcomers';
import { night } from './night';
import { roadFoes } from './roadFoes';
import { shadows } from './shadows';
import { street } from './street';
import { streetBeasts } from './streetBeasts';
import { tinkerers } from './tinkerers';
import { towerGuardians } from './towerGuardians';
import { townspeople } from './townspeople';
import { wanderers } from './wanderers';
import { wanted } from './wanted';

/**
 * Merges the cards of all groups into one table, from figure number to the function that draws the
 * figure. The spreads run from top to bottom, so if two groups held the same number, the later one
 * would win without an error; numbers have to be unique across the groups. Nothing is drawn here,
 * since the functions are copied over and not called.
 */
export const heroes: Record<number, () => Hero> = {
  ...townspeople,
  ...newcomers,
  ...leaderLooks,
  ...legends,
  ...wanderers,
  ...tinkerers,
  ...neonStreet,
  ...street,
  ...streetBeasts,
  ...alley,
  ...night,
  ...shadows,
  ...moonlight,
  ...day,
  ...groves,
  ...heaven,
  ...roadFoes,
  ...bosses,
  ...guildBosses,
  ...towerGuardians,
  ...wanted,
  ...gongKingCard,
};
