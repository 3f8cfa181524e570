/**
 * The war god: the supreme champion of the last season. Until the first one has ended, it is the
 * resident who was the strongest when the city opened.
 */

import { ofWorld, type Player, type World } from '../../feature';
import { topPower } from '../../player/lineUps';
import { residentsOf } from '../../residents';

/** A new war god may have to fight his boss right now. */
const throne = ofWorld('warGod', { id: undefined as Player['id'] | undefined }, (world) => {
  for (const player of world.online) player.resend('2.99');
});

/** Undefined in a city without residents. */
export function warGodOf(world: World): Player | undefined {
  const { id } = throne(world);
  const god = id === undefined ? undefined : world.player(id);
  const strongest = () => residentsOf(world).sort((a, b) => topPower(b) - topPower(a))[0];
  return god ?? world.look(strongest);
}

export function makeWarGod({ world, id }: Player) {
  throne(world).id = id;
}
