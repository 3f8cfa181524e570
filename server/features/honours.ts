/** Titles for what a player has reached, and the frame that belongs to everybody. */

import { Resource } from '#enmu/item';
import { Deed, timesDone } from '../deeds';
import type { Feature, Player } from '../feature';
import { countOf } from '../goods';
import { bestStars } from '../player/heroes';
import { stagesWon } from '../player/stages';
import { endless } from './endless/trial';
import { friendsOf } from './friends';
import { giveFrame, giveTitle, hasFrame, hasTitle } from './looks';
import { babel } from './towers/babel';
import { purgatory } from './towers/purgatory';
import { tower } from './towers/trial';

const honours: readonly [title: number, isReached: (player: Player) => boolean][] = [
  [101, () => true],
  [102, (player) => timesDone(player, Deed.LOGIN) >= 3],
  [103, (player) => timesDone(player, Deed.PURCHASE) >= 100],
  [105, (player) => timesDone(player, Deed.BOSS) >= 100],
  [106, (player) => tower(player).floor >= 100],
  [2601, (player) => babel(player).floor >= 50],
  [2602, (player) => purgatory(player).floor >= 50],
  [108, (player) => countOf(player, Resource.COPPER) >= 100_000_000],
  [2961, (player) => timesDone(player, Deed.AUCTION) >= 20],
  [2992, (player) => timesDone(player, Deed.MARKET) >= 30],
  [2651, (player) => endless(player).top >= 100],
  [2681, (player) => timesDone(player, Deed.HARVEST) >= 100],
  [2661, (player) => timesDone(player, Deed.ESCORT) >= 30],
  [111, (player) => stagesWon(player) >= 30],
  [112, (player) => stagesWon(player) >= 270],
  [113, (player) => bestStars(player) >= 10],
  [114, (player) => friendsOf(player).length >= 20],
];

const PLAIN_FRAME = 1;

function honour(player: Player) {
  if (!hasFrame(player, PLAIN_FRAME)) giveFrame(player, PLAIN_FRAME);
  for (const [title, isReached] of honours) {
    if (!hasTitle(player, title) && isReached(player)) giveTitle(player, title);
  }
}

export const feature: Feature = { login: honour, newDay: honour, levelUp: honour, served: honour };
