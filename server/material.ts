/** Heroes who are to go elsewhere: given up for another one or for goods, or called to a new duty. */

import { type Duty, keptBy, Purpose } from '#logic/entity/duties';
import { type Player, refuse } from './feature';
import { heroOf, takeHeroes } from './player/heroes';

/** How a request says what keeps a hero; `inUse` stands for all duties that it has no code for. */
export type Codes = { missing: number; inUse: number } & { [Of in Duty]?: number };

export function takeMaterial(player: Player, ids: readonly number[], codes: Codes) {
  for (const id of ids) mayGo(player, id, codes);
  if (new Set(ids).size < ids.length) refuse(codes.inUse);
  takeHeroes(player, ids);
}

/** Refuses the request if the player needs the hero for something else. */
export function mayGo(player: Player, id: number, codes: Codes, purpose: number = Purpose.GIVE_UP) {
  if (!heroOf(player, id)) refuse(codes.missing);
  const duty = keptBy(player.world.features.dutiesOf(player, id), purpose);
  if (duty) refuse(codes[duty] ?? codes.inUse);
}
