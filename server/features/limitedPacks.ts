/**
 * Packs of `xiangoushop_cp`, each limited to a number per player, paid or free. The feature that
 * shows packs decides which ones are available: `sells(KIND, (player, pack) => ...)`. A third
 * argument adds what else a purchase brings.
 */

import { GetLB, type Row } from '#logic/tables/CmnTable';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';
import { handOver } from '../goods';
import { refund } from '../player/recharge';

type Pack = Row<'xiangoushop_cp'>;

const DONE = 1;
const NO_PACK = 3;
const NOT_FREE = 4;
const NONE_LEFT = 5;
const NOT_YET = 8;

const packs = ofPlayer(
  'limitedPacks',
  /** How many of each the player has had, by 充值档位. */
  { times: {} as Record<number, number> },
  (player, { times }) => {
    const infos = Object.entries(times).map(([id, ntimes]) => ({
      nrechargeid: Number(id),
      ntimes,
      ntype: packOf(Number(id))?.type,
    }));
    player.send('13.36', { infos });
  },
);

const packOf = (id: number): Pack | undefined =>
  GetLB('xiangoushop_cp').where({ nrechargeid: id })[0];

interface Seller {
  isThere(player: Player, pack: Pack): boolean;
  sold?(player: Player, pack: Pack): void;
}
const sellers = new Map<number, Seller>();
export function sells(kind: number, isThere: Seller['isThere'], sold?: Seller['sold']) {
  sellers.set(kind, { isThere, sold });
}

export const timesHad = (player: Player, id: number): number => packs(player).times[id] ?? 0;
export function noteHad(player: Player, id: number) {
  packs(player).times[id] = timesHad(player, id) + 1;
}
/** Resets the limits of these packs. */
export function renewPacks(player: Player, ids: readonly number[]) {
  for (const id of ids) delete packs(player).times[id];
}

const isSoldOut = (player: Player, { nrechargeid, count }: Pack) =>
  timesHad(player, nrechargeid) >= count;

function deliver(player: Player, pack: Pack) {
  noteHad(player, pack.nrechargeid);
  handOver(player, pack.reward);
  sellers.get(pack.type)?.sold?.(player, pack);
}

export const feature: Feature = {
  offers(player, goods) {
    const pack = packOf(goods);
    return pack && !isSoldOut(player, pack);
  },
  /**
   * Paid packs are delivered even if they are no longer on sale, but never more often than sold:
   * several orders may have been open at a time.
   */
  paid(player, goods) {
    const pack = packOf(goods);
    if (!pack) return;
    if (isSoldOut(player, pack)) refund(player, goods);
    else deliver(player, pack);
  },

  requests: {
    '13.37'(player, { nrechargeid }) {
      const pack = packOf(nrechargeid) ?? refuse(NO_PACK);
      if (GetLB('recharge_cp').find(nrechargeid)) refuse(NOT_FREE);
      if (!sellers.get(pack.type)?.isThere(player, pack)) refuse(NOT_YET);
      if (isSoldOut(player, pack)) refuse(NONE_LEFT);
      deliver(player, pack);
      return DONE;
    },
  },
};
