/** Titles for what a player has reached. */

import type { Feature, Player } from '../feature';
import { bestStars } from '../player/heroes';
import { stagesWon } from '../player/stages';
import { friendsOf } from './friends';
import { giveTitle, hasTitle } from './looks';
import { babel } from './towers/babel';
import { purgatory } from './towers/purgatory';
import { tower } from './towers/trial';

const honours: readonly [title: number, isReached: (player: Player) => boolean][] = [
  [101, () => true],
  [106, (player) => tower(player).floor >= 100],
  [2601, (player) => babel(player).floor >= 50],
  [2602, (player) => purgatory(player).floor >= 50],
  [111, (player) => stagesWon(player) >= 30],
  [112, (player) => stagesWon(player) >= 270],
  [113, (player) => bestStars(player) >= 10],
  [114, (player) => friendsOf(player).length >= 20],
];

function honour(player: Player) {
  for (const [title, isReached] of honours) {
    if (!hasTitle(player, title) && isReached(player)) giveTitle(player, title);
  }
}

export const feature: Feature = { login: honour, newDay: honour, levelUp: honour };
