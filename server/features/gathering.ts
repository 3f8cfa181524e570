/** Heroes gather: three small tasks in a week, and one more gift for who has taken those of all three. */

import { ActivityDefine as Group } from '#enmu/hddef';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { role } from '../core/accounts';
import { Deed, timesDone } from '../deeds';
import { answeredBy, type Feature, ofPlayer, once, type Player, refuse } from '../feature';
import { reward } from '../goods';
import { taskState } from './activities/taskState';
import { runs } from './activities/timetable';

const DONE = 0;
const CLOSED = 1;
const NO_SUCH = 3;
const TAKEN = 6;
const NOT_YET = 7;

/** Who stands on the page. */
const HOST = 102650;

const gathering = ofPlayer(
  'gathering',
  {
    /** The run for which all this stands, and the last day on which he came. */
    began: 0,
    today: 0,
    days: 0,
    signedBefore: 0,
    /** How far he is, by 任务类型. */
    counts: {} as Record<number, number>,
    taken: [] as number[],
  },
  (player, { days, counts, taken }) => {
    const taskdata = CmnTable.GetLBList('MingWangJiangLin_cp').map(({ index, type, parm }) =>
      taskState(index, counts[type] ?? 0, parm, taken),
    );
    player.send('28.217', { nDay: days, taskdata, nModelId: HOST });
  },
);

const runNow = ({ world }: Player) =>
  runs(world).find(({ activity }) => activity.type === Group.AD_Hades);

function count(player: Player) {
  const run = runNow(player);
  if (!run) return;
  const state = gathering(player);
  const signed = timesDone(player, Deed.SIGN_IN);
  if (state.began !== run.begin) {
    Object.assign(state, { began: run.begin, today: 0, days: 0, signedBefore: signed, taken: [] });
  }
  const { today } = player.world;
  if (state.today !== today) Object.assign(state, { today, days: state.days + 1 });
  const { days, signedBefore, taken } = state;
  state.counts = { 1: role(player).level, 2: days, 3: signed - signedBefore, 4: taken.length };
}

export const feature: Feature = {
  login: count,
  newDay: count,
  served: count,

  requests: {
    '28.215': answeredBy(
      '28.216',
      (code, { opttype }) => ({ opttype, code }),
      (player, { opttype, index }) => {
        if (!runNow(player)) refuse(CLOSED);
        count(player);
        const task = GetLB('MingWangJiangLin_cp').find(index) ?? refuse(NO_SUCH);
        const { counts, taken } = gathering(player);
        if ((counts[task.type] ?? 0) < task.parm) refuse(NOT_YET);
        once(taken, index, TAKEN);
        reward(player, task.rwd);
        return { opttype, code: DONE };
      },
    ),
  },
};
