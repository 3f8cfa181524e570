/**
 * Offers that appear once when the player reaches something, and expire after a day. Their packs
 * are those of activities.
 */

import { FunctionID } from '#enmu/FunctionID';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { role } from '../../core/accounts';
import { type Feature, ofPlayer, type Player } from '../../feature';
import { bestStars } from '../../player/heroes';
import { isOpen } from '../../player/role';
import { stagesWon } from '../../player/stages';

/** The player's progress, by the 触发类型 of offers. */
const reached: Record<number, (player: Player) => number> = {
  1: (player) => role(player).level,
  2: stagesWon,
  3: bestStars,
};
/** Records that contain this progress. */
const SOURCES = ['role', 'campaign', 'heroes'];

const encounters = ofPlayer(
  'encounters',
  {
    /** When each offer expires, by id; 0 if it was skipped. */
    ends: {} as Record<number, number>,
    /** Ids of bought offers. */
    bought: [] as number[],
  },
  (player) => player.resend('9.24'),
);

/**
 * Makes only the highest offer of each type available, so that advanced players don't get all of
 * them together.
 */
function updateOffers(player: Player) {
  if (!isOpen(player, FunctionID.FID_QiYu)) return;
  const { ends } = encounters(player);
  for (const [type, far] of Object.entries(reached)) {
    const offers = CmnTable.GetLBList('qiyu_cp').filter(
      (offer) => offer.type === Number(type) && offer.val <= far(player),
    );
    const last = Math.max(...offers.map(({ val }) => val));
    for (const { id, val, duration } of offers) {
      ends[id] ??= val === last ? player.world.now + duration : 0;
    }
  }
}

export const feature: Feature = {
  atLogin: {
    '9.24': (player) => {
      const { ends, bought } = encounters(player);
      const runs = CmnTable.GetLBList('qiyu_cp').filter(
        ({ id }) => (ends[id] ?? 0) > player.world.now && !bought.includes(id),
      );
      return {
        infos: runs.map(({ id, rechargeID }) => ({ nIndex: rechargeID, uEndtime: ends[id]! })),
      };
    },
  },

  login(player) {
    const { ends } = encounters(player);
    for (const { id, duration } of CmnTable.GetLBList('qiyu_cp')) {
      if (ends[id]) ends[id] = player.world.endsWithin(ends[id], duration);
    }
  },
  newDay: updateOffers,
  changed(player, names) {
    if (names.some((name) => SOURCES.includes(name))) updateOffers(player);
  },
  paid(player, goods) {
    const [offer] = GetLB('qiyu_cp').where({ rechargeID: goods });
    if (offer) encounters(player).bought.push(offer.id);
  },
};
