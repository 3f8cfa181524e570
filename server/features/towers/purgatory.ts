/**
 * The purgatory tower: each floor has two handicaps, and players fight with at least one of them.
 * One is enough to win the floor, and both complete it. Until then, it can be fought again for the
 * rest of its reward.
 */

import { CardFormatDefine } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { InsMapType } from '#enmu/InsMapType';
import { handicapsOf, restrictions } from '#logic/entity/handicaps';
import { purgatorySweeps, TowerAct } from '#logic/entity/towers';
import { GetLB } from '#logic/tables/CmnTable';
import type { Given, pbLYTowerUI, pbQueryLYTower } from '#netData';
import { Deed, did } from '../../deeds';
import { answeredBy, byKind, type Feature, ofPlayer, type Player, refuse } from '../../feature';
import { monstersOf, type Team } from '../../fight/teams';
import { give, itemsIn } from '../../goods';
import { settles, startFight } from '../../player/fights';
import { lordIn, placedIn } from '../../player/lineUps';
import { teamOf } from '../../player/team';
import { triesOf, untried } from '../../tries';
import { takeTarget } from './targets';

const DONE = 0;
const WIN_BELOW_FIRST = 2;
const AT_THE_TOP = 3;
const STILL_FIGHTING = 4;
const NONE_CHOSEN = 7;
const NOT_ALLOWED = 8;
const IS_DONE = 9;
/**
 * The numbers are reused by each kind of request: 3 means the top in a fight, too expensive in a
 * purchase, and no sweeps left in a sweep.
 */
const SOLD_OUT = 2;
const TOO_EXPENSIVE = 3;
const NOT_WON = 1;
/** Nobody should buy sweeps before the first victory. */
const NOTHING_TO_SWEEP = 6;
const NO_SWEEPS = 3;

const LINE_UP = CardFormatDefine.CardFormatDefine_LianYuTa;

/**
 * Floors are first won in order, so each one up to `floor` is either in `half` or completed.
 * `targets` counts the gifts already claimed.
 */
export const purgatory = ofPlayer(
  'purgatory',
  /** `half` lists the floors that were won with one handicap only. */
  { floor: 0, half: [] as number[], targets: 0, sweeps: untried },
);

function stateOf(player: Player): Given<pbLYTowerUI> {
  const { floor: topfloor, half: passnolord, targets: targetindex, sweeps } = purgatory(player);
  const { used: donetime, bought: buyedtime } = sweeps;
  return { donetime, buyedtime, topfloor, targetindex, passnolord };
}

const sweeps = (player: Player) => triesOf(player, purgatory(player).sweeps, purgatorySweeps());

/**
 * Allows the next floor with one handicap or both, and an earlier one only while it is in `half`,
 * with both. With `floor` 5 and `half` [3], a player can fight 6 or 3, while 4 is done and 7 is
 * too high.
 */
function fight(player: Player, { parm1: floor, buffindex }: pbQueryLYTower): number {
  const { floor: top, half } = purgatory(player);
  const row = GetLB('shiliantaH_cp').find(floor) ?? refuse(AT_THE_TOP);
  if (floor > top + 1) refuse(WIN_BELOW_FIRST);
  if (floor <= top && !half.includes(floor)) refuse(IS_DONE);
  // Filters the floor's own handicaps by position, so a repeated or unknown index in the request
  // adds nothing: [0, 0] counts as one handicap, not as both.
  const taken = handicapsOf(row).filter((_, at) => buffindex.includes(at));
  const areBoth = taken.length === 2;
  // Completing a floor that was won before requires both.
  if (!taken.length || (floor <= top && !areBoth)) refuse(NONE_CHOSEN);

  const { most, noLord, life, skills } = restrictions(taken);
  // The handicaps may limit the number of heroes or forbid a lord. The line-up is checked before
  // the fight starts, and isn't adjusted to fit.
  const isTooMany = placedIn(player, LINE_UP).length > most;
  if (isTooMany || (noLord && lordIn(player, LINE_UP))) refuse(NOT_ALLOWED);
  // `areBoth` goes along in `data`, because the reward depends on it when the fight is settled.
  startFight(player, row.challengeID, {
    busy: STILL_FIGHTING,
    own: wounded(teamOf(player, LINE_UP), life),
    foes: taught(monstersOf(row.challengeID), skills),
    data: { floor, areBoth },
  });
  return DONE;
}

/**
 * A `life` of 1 leaves the team as it is. Anything below is set on copies of the fighters, so the
 * team passed in stays unchanged.
 */
const wounded = (team: Team, life: number): Team =>
  life < 1 ? { ...team, fighters: team.fighters.map((one) => ({ ...one, life })) } : team;

/**
 * Appends the handicaps' skills to those of every foe, again on copies, so that the monsters
 * passed in don't keep them.
 */
const taught = (team: Team, skills: readonly number[]): Team => ({
  ...team,
  fighters: team.fighters.map((fighter) => ({
    ...fighter,
    skills: [...fighter.skills, ...skills.map((id) => [id, 1] as const)],
  })),
});

settles(InsMapType.IMT_ZouQuan, (player, { win, data: { floor, areBoth } }) => {
  // Must come before the state is sent, which then includes the victory. After a defeat, the
  // client still gets its unchanged state.
  const goods = win ? clear(player, floor, areBoth) : '';
  player.send('16.64', stateOf(player));
  return goods;
});

/** Notes a victory, and returns what it brings. */
function clear(player: Player, floor: number, areBoth: boolean): string {
  const state = purgatory(player);
  const row = GetLB('shiliantaH_cp').find(floor);
  if (!row) return '';
  // A first victory on floor 6 with one handicap brings `lowRwd` and puts 6 in `half`. Winning it
  // later with both brings `highRwd`. With both at once, the two lists are joined by "|" and
  // `half` stays as it is.
  if (floor === state.floor + 1) {
    state.floor = floor;
    if (!areBoth) state.half.push(floor);
    did(player, Deed.PURGATORY);
    return areBoth ? `${row.lowRwd}|${row.highRwd}` : row.lowRwd;
  }
  // Completed floors bring nothing more.
  if (!areBoth || !state.half.includes(floor)) return '';
  // Taking the floor off the list is what keeps `highRwd` from being paid again.
  state.half = state.half.filter((one) => one !== floor);
  return row.highRwd;
}

/**
 * One victory with a single handicap is enough for sweeping a floor, and a sweep brings `lowRwd`
 * only, even on completed floors.
 */
function sweep(player: Player, { parm1: floor }: pbQueryLYTower) {
  const row = GetLB('shiliantaH_cp').find(floor);
  if (!row || floor > purgatory(player).floor) refuse(NOT_WON);
  // Refuses when none are left, and so has to come before the goods are given.
  sweeps(player).use(NO_SWEEPS);
  did(player, Deed.PURGATORY);
  const prizeitems = itemsIn(give(player, row.lowRwd));
  return { prizeitems, daywipetime: purgatory(player).sweeps.used };
}

export const feature: Feature = {
  opensWith: FunctionID.FID_LianYu,
  newDay: (player) => sweeps(player).renew(),

  requests: {
    '16.63': byKind('querytype', {
      [TowerAct.state]: answeredBy('16.64', 'code', stateOf),
      [TowerAct.fight]: fight,
      [TowerAct.buy]: (player) => {
        if (!purgatory(player).floor) refuse(NOTHING_TO_SWEEP);
        sweeps(player).buy({ none: SOLD_OUT, poor: TOO_EXPENSIVE });
        // Read after the purchase, so it includes the sweep just bought.
        return { code: DONE, parm1: purgatory(player).sweeps.bought };
      },
      [TowerAct.sweep]: answeredBy('16.76', 'code', sweep),
      [TowerAct.target]: answeredBy('16.77', 'thecode', (player) =>
        takeTarget(player, purgatory(player), 'shiliantaHtarget_cp'),
      ),
    }),
  },
};
