/** Heroes whom the player gives up to raise another one. */

import { type Player, refuse } from './feature';
import { heroOf, leaderOf, takeHeroes } from './features/heroes';
import { feature as lineUps } from './features/lineUps';
import { feature as locks } from './features/lockAndShare';

/** How each request says why a hero can't be given up. */
interface Codes {
  missing: number;
  leader: number;
  inLineUp: number;
  locked: number;
  inUse: number;
}

export function takeMaterial(player: Player, ids: readonly number[], codes: Codes) {
  for (const id of ids) {
    if (!heroOf(player, id)) refuse(codes.missing);
    if (id === leaderOf(player)) refuse(codes.leader);
    if (lineUps.usesHero!(player, id)) refuse(codes.inLineUp);
    if (locks.usesHero!(player, id)) refuse(codes.locked);
  }
  takeHeroes(player, ids, codes.inUse);
}
