/**
 * The carnival's gifts for levels. Each is given once, so later carnivals only offer those for
 * levels reached since.
 */

import { ActPanelType as Kind } from '#enmu/hddef';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { role } from '../../core/accounts';
import { answeredBy, type Feature, ofPlayer, once, refuse } from '../../feature';
import { reward } from '../../goods';
import { rule } from '../activities/rules';
import { runOfKind } from '../activities/timetable';

const DONE = 0;
const CLOSED = 1;
const NO_SUCH = 3;
const LEVEL = 4;
const TAKEN = 6;

const gifts = ofPlayer('levelGifts', { taken: [] as number[] }, (player, { taken }) =>
  player.send('28.220', { nData: taken.reduce((bits, index) => bits + 2 ** index, 0) }),
);

rule([Kind.hd_Upgrade], {
  waits(player) {
    const { level } = role(player);
    const { taken } = gifts(player);
    return CmnTable.GetLBList('UpgradeGoodGift_cp').some(
      ({ index, param1 }) => level >= param1 && !taken.includes(index),
    );
  },
});

export const feature: Feature = {
  requests: {
    '28.218': answeredBy('28.219', 'code', (player, { opttype, index }) => {
      if (!runOfKind(player.world, Kind.hd_Upgrade)) refuse(CLOSED);
      const gift = GetLB('UpgradeGoodGift_cp').find(index) ?? refuse(NO_SUCH);
      // Rows without a level can't be claimed.
      if (!(role(player).level >= gift.param1)) refuse(LEVEL);
      once(gifts(player).taken, index, TAKEN);
      reward(player, gift.rwd);
      return { opttype, code: DONE };
    }),
  },
};
