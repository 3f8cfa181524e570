/**
 * What payments bring: it is shown in full light, and once more at each login until the player's page has confirmed it, as he
 * may have paid while the line was lost.
 */

import type { OnlyId } from '#logic/net/onlyId';
import type { stBaseItemInfo } from '#netData';
import { type Feature, ofPlayer, type Player } from '../feature';

type Infos = Pick<stBaseItemInfo, 'itemid' | 'itemcount'>[];

const DONE = 0;

const paid = ofPlayer('paidGoods', {
  isPaying: false,
  unseen: [] as { id: OnlyId; infos: Infos }[],
});

/** While this runs, all that he gets was paid for. */
export function asPaidFor(player: Player, deliver: () => void) {
  paid(player).isPaying = true;
  deliver();
  paid(player).isPaying = false;
}
export const isPaying = (player: Player): boolean => paid(player).isPaying;

export function showPaid(player: Player, infos: Infos) {
  const gain = { id: player.world.newId(), infos };
  paid(player).unseen.push(gain);
  show(player, gain);
}
function show(player: Player, { id, infos }: { id: OnlyId; infos: Infos }) {
  player.send('28.43', { infos, payment: id });
  // Every page returns this as it is, once it has taken what came before.
  player.send('6.55', { onlyid: id });
}

export const feature: Feature = {
  login(player) {
    for (const gain of paid(player).unseen) show(player, gain);
  },

  requests: {
    '6.55'(player, { onlyid }) {
      const own = paid(player);
      own.unseen = own.unseen.filter(({ id }) => id !== onlyid);
      return DONE;
    },
  },
};
