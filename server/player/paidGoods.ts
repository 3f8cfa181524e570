/**
 * Shows what payments have brought, and repeats it at each login until the client has confirmed it
 * and had time to display it. The player may have paid while the connection was lost, or closed the
 * page before he could see it.
 */

import type { OnlyId } from '#logic/net/onlyId';
import type { stBaseItemInfo } from '#netData';
import { type Feature, ofPlayer, type Player } from '../feature';

type Infos = Pick<stBaseItemInfo, 'itemid' | 'itemcount'>[];

/** Seconds after the confirmation during which the player may not have seen it yet. */
const DISPLAY_TIME = 10;

interface Gain {
  id: OnlyId;
  infos: Infos;
  /** Time of the client's confirmation, in seconds since 1970. */
  cameAt?: number;
}

const paid = ofPlayer('paidGoods', {
  isPaying: false,
  unseen: [] as Gain[],
});

/** Marks everything given during `deliver` as paid. */
export function asPaidFor(player: Player, deliver: () => void) {
  paid(player).isPaying = true;
  deliver();
  paid(player).isPaying = false;
}
export const isPaying = (player: Player): boolean => paid(player).isPaying;

export function showPaid(player: Player, infos: Infos) {
  const gain: Gain = { id: player.world.newId(), infos };
  paid(player).unseen.push(gain);
  show(player, gain);
}
function show(player: Player, { id, infos }: Gain) {
  player.send('28.43', { infos, payment: id });
  // Clients echo this message after processing everything before it.
  player.send('6.55', { onlyid: id });
}

export const feature: Feature = {
  login(player) {
    const own = paid(player);
    const { now } = player.world;
    // The absolute difference, because the clock may have been set back since.
    own.unseen = own.unseen.filter(({ cameAt = now }) => Math.abs(now - cameAt) < DISPLAY_TIME);
    for (const gain of own.unseen) show(player, gain);
  },

  requests: {
    '6.55'(player, { onlyid }) {
      const gain = paid(player).unseen.find(({ id }) => id === onlyid);
      if (gain) gain.cameAt ??= player.world.now;
    },
  },
};
