/**
 * Rewards from the game's hosts: a daily gift for signing in at their club, others for tasks there,
 * and one for a desktop icon.
 */

import { QueryType } from '#enmu/cmn/QueryType';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { type Feature, ofPlayer, once, refuse } from '../feature';
import { reward } from '../goods';

/** Error codes of "2.7". Other features use the lower numbers. */
const TAKEN = 20;
const NO_TASK = 21;

const club = ofPlayer(
  'hostClub',
  {
    /** Consecutive days, and the last one as a day number and as a time. */
    days: 0,
    last: 0,
    time: 0,
  },
  (player, { days, last, time }, before) => {
    const isNew = !!before && last !== before.last;
    const daysigned = last === player.world.today;
    player.send('2.139', { lastsigntime: time, csigndays: days, daysigned, issignsucc: isNew });
  },
);
/**
 * Only the host knows whether a task was done. The server just limits each reward to once a day.
 */
const tasks = ofPlayer('hostTasks', { taken: [] as number[] }, (player, { taken }) => {
  player.send('2.141', { umap: taken.map((itemid) => ({ itemid, itemcount: 1 })) });
});
const desktop = ofPlayer('desktop', { taken: false }, (player) => player.resend('2.12'));

export const feature: Feature = {
  atLogin: { '2.12': (player) => ({ topdeskaward: desktop(player).taken }) },

  newDay(player) {
    const { last, days } = club(player);
    const isWeekOver = days >= CmnTable.GetLBList('qqsign_cp').length;
    if (last < player.world.today - 1 || isWeekOver) club(player).days = 0;
    tasks(player).taken = [];
  },

  queries: {
    [QueryType.QT_QQSIGN](player) {
      const { now, today } = player.world;
      const own = club(player);
      if (own.last === today) refuse(TAKEN);
      Object.assign(own, { days: own.days + 1, last: today, time: now });
      reward(player, GetLB('qqsign_cp').getDetail(own.days)?.rwds ?? []);
      return 0;
    },
    [QueryType.QT_QQDAYTASK](player, { parm1 }) {
      const task = GetLB('qqdaytask_cp').find(Number(parm1)) ?? refuse(NO_TASK);
      once(tasks(player).taken, task.id, TAKEN);
      reward(player, task.rwd ?? []);
      return 0;
    },
    [QueryType.QT_AddDesktop_Award](player) {
      if (desktop(player).taken) refuse(TAKEN);
      desktop(player).taken = true;
      reward(player, GlobalID.getStrVal(GameValue.desktopGift));
      return 0;
    },
  },
};
