/** Heroes that are given up or assigned to a new duty, with the checks whether they are free. */

import { type Duty, keptBy, Purpose } from '#logic/entity/duties';
import { type Player, refuse } from './feature';
import { heroOf, takeHeroes } from './player/heroes';

/** Error codes by what keeps the hero. `inUse` stands for all duties without a code. */
export type Codes = { missing: number; inUse: number } & { [Of in Duty]?: number };

export function takeMaterial(player: Player, ids: readonly number[], codes: Codes) {
  for (const id of ids) mayGo(player, id, codes);
  if (new Set(ids).size < ids.length) refuse(codes.inUse);
  takeHeroes(player, ids);
}

/** Refuses the request if the hero is needed elsewhere. */
export function mayGo(player: Player, id: number, codes: Codes, purpose: number = Purpose.GIVE_UP) {
  if (!heroOf(player, id)) refuse(codes.missing);
  const duty = keptBy(player.world.features.dutiesOf(player, id), purpose);
  if (duty) refuse(codes[duty] ?? codes.inUse);
}
