/** Escort: unloads, sends the next cart, and robs others. */

import { cartOf, escort, visibleCarts } from '../../server/features/escort/road';
import { type Regular, repeat } from './Regular';

const [SET_OUT, ROB, UNLOAD] = [1, 2, 7];

export function escorts(regular: Regular) {
  const { player } = regular;
  const ask = (opttype: number, targetonlyid?: string) =>
    regular.ask('31.119', { opttype, ...(targetonlyid && { targetonlyid }) });
  ask(UNLOAD);
  ask(SET_OUT);
  const owners = regular.world.run(() => visibleCarts(player).filter((one) => one !== player));
  repeat(() => {
    const { robberies } = escort(player);
    const owner = owners.find((one) => cartOf(one));
    if (!owner) return false;
    // Each owner is tried at most once, which also bounds the loop. A failed robbery doesn't end
    // it while others are left; owners whose cart is gone are passed over by the search above.
    owners.splice(owners.indexOf(owner), 1);
    ask(ROB, owner.id as never);
    return escort(player).robberies > robberies || owners.length > 0;
  });
}
