/**
 * The carnival's gifts for levels. Each is given once, by letter if it wasn't claimed in time, so
 * later carnivals only offer those for levels reached since.
 */

import { ActPanelType as Kind } from '#enmu/hddef';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { role } from '../../core/accounts';
import { answeredBy, type Feature, once, type Player, refuse } from '../../feature';
import { reward } from '../../goods';
import { ofRun } from '../../player/runs';
import { rule } from '../activities/rules';
import { runOfKind } from '../activities/timetable';

const DONE = 0;
const CLOSED = 1;
const NO_SUCH = 3;
const LEVEL = 4;
const TAKEN = 6;

/** `begin` is that of the carnival, or 0 between two of them. */
const start = { taken: [] as number[], begin: 0 };

const waiting = (player: Player, { taken }: typeof start) =>
  CmnTable.GetLBList('UpgradeGoodGift_cp').filter(
    ({ index, param1 }) => role(player).level >= param1 && !taken.includes(index),
  );
/**
 * Gifts that weren't claimed during a carnival. Those for levels reached between two of them wait
 * for the next.
 */
const left = (player: Player, last: typeof start) => (last.begin ? waiting(player, last) : []);

const gifts = ofRun(
  'levelGifts',
  start,
  {
    name: '冲级有礼',
    now: ({ world }) => ({ begin: runOfKind(world, Kind.hd_Upgrade)?.begin ?? 0 }),
    begins: (player, last) => ({
      taken: [...last.taken, ...left(player, last).map(({ index }) => index)],
    }),
    unclaimed: (player, last) => left(player, last).map(({ rwd }) => rwd),
  },
  (player, { taken }) =>
    player.send('28.220', { nData: taken.reduce((bits, index) => bits + 2 ** index, 0) }),
);

rule([Kind.hd_Upgrade], { waits: (player) => waiting(player, gifts(player)).length > 0 });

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
