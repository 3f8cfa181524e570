/**
 * What payments bring: it is shown in full light, and once more at each login until the player's page has had it for a moment.
 * He may have paid while the line was lost, or have gone on to another page before he could see it.
 */

import type { OnlyId } from '#logic/net/onlyId';
import type { stBaseItemInfo } from '#netData';
import { type Feature, ofPlayer, type Player } from '../feature';

type Infos = Pick<stBaseItemInfo, 'itemid' | 'itemcount'>[];

const DONE = 0;
/** So long after a page has confirmed it, in seconds, it may not have been looked at. */
const MOMENT = 10;

interface Gain {
  id: OnlyId;
  infos: Infos;
  /** When a page has confirmed it, in seconds. */
  cameAt?: number;
}

const paid = ofPlayer('paidGoods', {
  isPaying: false,
  unseen: [] as Gain[],
});

/** While this runs, all that he gets was paid for. */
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
  // Every page returns this as it is, once it has taken what came before.
  player.send('6.55', { onlyid: id });
}

export const feature: Feature = {
  login(player) {
    const own = paid(player);
    const { now } = player.world;
    // The clock may have been set back since.
    own.unseen = own.unseen.filter(({ cameAt = now }) => Math.abs(now - cameAt) < MOMENT);
    for (const gain of own.unseen) show(player, gain);
  },

  requests: {
    '6.55'(player, { onlyid }) {
      const gain = paid(player).unseen.find(({ id }) => id === onlyid);
      if (gain) gain.cameAt ??= player.world.now;
      return DONE;
    },
  },
};
