/**
 * The carnival's bounties: each day has another boss. Players can attack as often as they like, and
 * their best attack counts.
 */

import { ActPanelType as Kind } from '#enmu/hddef';
import { InsMapType } from '#enmu/InsMapType';
import { CYCLE } from '#logic/entity/activities';
import { CarnivalBounty } from '#logic/entity/carnival';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { Deed, did } from '../../deeds';
import { answeredBy, type Feature, once, type Player, refuse } from '../../feature';
import { reward } from '../../goods';
import { settles, startFight } from '../../player/fights';
import { daysHere } from '../../player/role';
import { ofRun } from '../../player/runs';
import { rule } from '../activities/rules';
import { runOfKind } from '../activities/timetable';

const DONE = 0;
const CLOSED = 1;
const NO_SUCH = 3;
const TAKEN = 6;
const TOO_WEAK = 7;
const OTHER_DAY = 8;
const STILL_FIGHTING = 11;

const WEEK = 7;

const rowsOf = (day: number) => GetLB('kuanghuanXsjl_cp').where({ day });

const start = {
  /**
   * The day that this state belongs to, and the number of that day's bounty; 0 if there is none.
   */
  today: 0,
  day: 0,
  best: 0,
  taken: [] as number[],
};

export const bounty = ofRun(
  'bounty',
  start,
  {
    name: '狂欢悬赏',
    now: (player) => ({ today: player.world.today, day: dayOf(player) }),
    unclaimed: (_player, last) => reached(last).map(({ rwd }) => rwd),
  },
  (player, { day, best, taken }) => {
    const taskdata = rowsOf(day).map(({ id, damage }) => ({
      index: id,
      data: { bComp: best >= damage, bGet: taken.includes(id) },
    }));
    player.send('28.223', { nDay: day, nMaxDamage: best, taskdata });
  },
);

/**
 * Number of today's bounty. Each carnival continues with the next week of bounties. Players who
 * joined later start with the first week, whose bosses they can beat. The last week repeats.
 */
function dayOf(player: Player): number {
  const run = runOfKind(player.world, Kind.hd_xuanshang);
  if (!run) return 0;
  const weeks = CmnTable.GetLBList('kuanghuanXsjl_cp').at(-1)!.day / WEEK;
  const own = Math.round((daysHere(player) + 1 - run.day) / CYCLE);
  return Math.min(Math.max(0, own), run.before, weeks - 1) * WEEK + run.day;
}

const reached = ({ day, best, taken }: typeof start) =>
  rowsOf(day).filter(({ id, damage }) => best >= damage && !taken.includes(id));

rule([Kind.hd_xuanshang], { waits: (player) => reached(bounty(player)).length > 0 });

settles(InsMapType.IMT_KaiFuBoss, (player, { damage }) => {
  const state = bounty(player);
  state.best = Math.max(state.best, damage);
  return '';
});

function fight(player: Player) {
  const [first] = rowsOf(bounty(player).day);
  if (!first) refuse(CLOSED);
  startFight(player, first.bossid, { busy: STILL_FIGHTING });
  did(player, Deed.BOSS);
  return { opttype: CarnivalBounty.fight, code: DONE };
}

function claim(player: Player, index: number) {
  const { day, best, taken } = bounty(player);
  const row = GetLB('kuanghuanXsjl_cp').find(index) ?? refuse(NO_SUCH);
  if (row.day !== day) refuse(OTHER_DAY);
  if (best < row.damage) refuse(TOO_WEAK);
  once(taken, index, TAKEN);
  reward(player, row.rwd);
  return { opttype: CarnivalBounty.gift, code: DONE };
}

export const feature: Feature = {
  /** After an update, rows may have other goals: claims of unreached ones were those of others. */
  login(player) {
    const state = bounty(player);
    const goals = rowsOf(state.day).filter(({ damage }) => state.best >= damage);
    state.taken = state.taken.filter((id) => goals.some((row) => row.id === id));
  },

  requests: {
    '28.221': answeredBy(
      '28.222',
      (code, { opttype }) => ({ opttype, code }),
      (player, { opttype, index }) =>
        opttype === CarnivalBounty.fight ? fight(player) : claim(player, index),
    ),
  },
};
