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
  for (const id of ids) mayGo(player, id, codes);
  takeHeroes(player, ids, codes.inUse);
}

/** Refuses the request if the player needs the hero. */
export function mayGo(player: Player, id: number, codes: Codes) {
  if (!heroOf(player, id)) refuse(codes.missing);
  if (id === leaderOf(player)) refuse(codes.leader);
  if (lineUps.usesHero!(player, id)) refuse(codes.inLineUp);
  if (locks.usesHero!(player, id)) refuse(codes.locked);
  if (player.world.features.usesHero(player, id)) refuse(codes.inUse);
}
