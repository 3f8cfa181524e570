/**
 * The gathering of heroes: three small tasks in a week, and another gift for claiming those of all
 * three.
 */

import { ActivityDefine as Group } from '#enmu/hddef';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { role } from '../core/accounts';
import { Deed, timesDone } from '../deeds';
import { answeredBy, type Feature, once, type Player, refuse, type World } from '../feature';
import { reward } from '../goods';
import { ofRun } from '../player/runs';
import { taskState } from './activities/taskState';
import { runs } from './activities/timetable';

/**
 * Progress is recounted from the player's level, days and sign-ins by `count`, which runs at
 * login, on a new day, after requests are served and before a claim is judged. The state belongs
 * to one run of the activity, recognised by its start. Claimed tasks collect in `taken`, whose
 * length is itself the progress of the task of type `ALL`. What was earned but not claimed is
 * worked out by `unclaimed`.
 */
const DONE = 0;
const CLOSED = 1;
const NO_SUCH = 3;
const TAKEN = 6;
const NOT_YET = 7;

/** The hero shown on the page. */
const HOST = 102650;

/** Type of the task that requires all others. */
const ALL = 4;

const tasks = () => CmnTable.GetLBList('MingWangJiangLin_cp');

const gathering = ofRun(
  'gathering',
  {
    /** Start of the run that this belongs to, and the last day with a login. */
    began: 0,
    today: 0,
    days: 0,
    signedBefore: 0,
    /** Progress by task type (任务类型). */
    counts: {} as Record<number, number>,
    taken: [] as number[],
  },
  {
    name: '群英来聚',
    now: ({ world }) => ({ began: runNow(world)?.begin ?? 0 }),
    // Sign-ins are counted over all time, so the number at the start is kept as a base to
    // subtract.
    begins: (player) => ({ signedBefore: timesDone(player, Deed.SIGN_IN) }),
    unclaimed(player, { counts, taken }) {
      const [activity] = GetLB('hdmain_cp_utf8').where({ type: Group.AD_Hades });
      if (activity!.openLev > role(player).level) return [];
      const late = tasks().filter(({ index }) => !taken.includes(index));
      const done = late.filter(({ type, parm }) => type !== ALL && (counts[type] ?? 0) >= parm);
      // Tasks paid out late count as claimed for the last gift too. With one task taken, two done
      // and a `parm` of 3, the sum is 3 and the gift is included.
      const had = taken.length + done.length;
      const last = late.filter(({ type, parm }) => type === ALL && had >= parm);
      return [...done, ...last].map(({ rwd }) => rwd);
    },
  },
  (player, { days, counts, taken }) => {
    const taskdata = tasks().map(({ index, type, parm }) =>
      taskState(index, counts[type] ?? 0, parm, taken),
    );
    player.send('28.217', { nDay: days, taskdata, nModelId: HOST });
  },
);

const runNow = (world: World) =>
  runs(world).find(({ activity }) => activity.type === Group.AD_Hades);

function count(player: Player) {
  if (!runNow(player.world)) return;
  const state = gathering(player);
  const { today } = player.world;
  // `count` runs many times a day, and comparing the date lets each day add 1 only once.
  if (state.today !== today) Object.assign(state, { today, days: state.days + 1 });
  const { days, signedBefore, taken } = state;
  const signed = timesDone(player, Deed.SIGN_IN) - signedBefore;
  // The keys are the task types of the table. With 12 sign-ins in all and 10 before the run, type
  // 3 stands at 2.
  state.counts = { 1: role(player).level, 2: days, 3: signed, [ALL]: taken.length };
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
        if (!runNow(player.world)) refuse(CLOSED);
        // Brings the figures up to date first, so a claim is not judged by old progress.
        count(player);
        const task = GetLB('MingWangJiangLin_cp').find(index) ?? refuse(NO_SUCH);
        const { counts, taken } = gathering(player);
        if ((counts[task.type] ?? 0) < task.parm) refuse(NOT_YET);
        // Comes before the reward, so that a repeated claim ends with `TAKEN` and pays nothing.
        once(taken, index, TAKEN);
        reward(player, task.rwd);
        return { opttype, code: DONE };
      },
    ),
  },
};
