/** Heroes whom the player gives up, for another one or for goods. */

import { type Feature, type Player, refuse } from './feature';
import { feature as crystal } from './features/crystal';
import { feature as deputies } from './features/deputies';
import { feature as gloryHall } from './features/gloryHall';
import { feature as locks } from './features/lockAndShare';
import { heroOf, leaderOf, takeHeroes } from './player/heroes';
import { feature as lentHeroes } from './player/lentHeroes';
import { feature as lineUps } from './player/lineUps';

/** Where players need a hero. */
const needs = {
  inLineUp: lineUps,
  locked: locks,
  inCrystal: crystal,
  isDeputy: deputies,
  isEnshrined: gloryHall,
  hasStandIn: lentHeroes,
} satisfies Record<string, Feature>;

/** How a request says why a hero can't be given up; `inUse` stands for all needs that it has no code for. */
type Codes = { missing: number; leader?: number; inUse: number } & {
  [Need in keyof typeof needs]?: number;
};

export function takeMaterial(player: Player, ids: readonly number[], codes: Codes) {
  for (const id of ids) mayGo(player, id, codes);
  takeHeroes(player, ids, codes.inUse);
}

/** Refuses the request if the player needs the hero. */
export function mayGo(player: Player, id: number, codes: Codes) {
  if (!heroOf(player, id)) refuse(codes.missing);
  if (id === leaderOf(player)) refuse(codes.leader ?? codes.inUse);
  for (const [need, feature] of Object.entries(needs)) {
    if (feature.usesHero?.(player, id)) refuse(codes[need as keyof typeof needs] ?? codes.inUse);
  }
  if (player.world.features.usesHero(player, id)) refuse(codes.inUse);
}
