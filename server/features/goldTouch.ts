/**
 * The gold touch: a few times a day, players can get the copper of some hours of hunting
 * immediately.
 */

import { FunctionID } from '#enmu/FunctionID';
import { ActivityDefine, ActPanelType } from '#enmu/hddef';
import { Resource } from '#enmu/item';
import { TOUCH_PRIVILEGE, touchesADay } from '#logic/entity/goldTouch';
import { GetLB } from '#logic/tables/CmnTable';
import { Deed, did } from '../deeds';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';
import { reward, take } from '../goods';
import { hasPrivilege } from '../player/privileges';
import { vipRow } from '../player/recharge';
import { runOfKind } from './activities/timetable';
import { huntingFor } from './campaign';

/**
 * Success is 1 and 0 is an error here, the reverse of many other features.
 */
const DONE = 1;
const MISTAKE = 0;
const NONE_LEFT = 2;
const TOO_EXPENSIVE = 3;

const touches = ofPlayer(
  'goldTouch',
  /** Number of uses today, by type. */
  { used: {} as Record<number, number> },
  (player, { used }) => {
    // Object keys are strings, so the types are turned back into numbers for the client.
    const data = Object.entries(used).map(([type, times]) => ({ type: Number(type), times }));
    player.send('28.42', { data, timesec: player.world.now });
  },
);

/**
 * Evaluated at each request, so a privilege gained or a feast begun during the day raises the
 * limit at once, while the uses so far still count.
 */
const conditionsFor = (player: Player) => ({
  vip: vipRow(player),
  isPrivileged: hasPrivilege(player, TOUCH_PRIVILEGE),
  isFeast: !!runOfKind(player.world, ActPanelType.AC_DianJin, ActivityDefine.AD_LIMIT),
});

export const feature: Feature = {
  opensWith: FunctionID.FID_DuoJin,

  newDay(player) {
    // A fresh object drops the counts of all types, including those no longer in the table.
    touches(player).used = {};
  },

  requests: {
    '28.41'(player, { index }) {
      const touch = GetLB('hd_dianjin_cp').find(index) ?? refuse(MISTAKE);
      const { used } = touches(player);
      // Uses are counted by type, not by index. Rows of the same type draw on one common count.
      const times = used[touch.type] ?? 0;
      // With a limit of 3, the counts 0, 1 and 2 pass, and the fourth use is refused.
      if (times >= touchesADay(touch, conditionsFor(player))) refuse(NONE_LEFT);
      used[touch.type] = times + 1;
      take(player, touch.cost, TOO_EXPENSIVE);
      did(player, Deed.GOLD_TOUCH);
      // The amount is computed when the touch is used, from what hunting yields this player, so
      // the same row can pay more later on.
      reward(player, [[Resource.COPPER, huntingFor(player, touch.times, 'goldEff')]]);
      return DONE;
    },
  },
};
