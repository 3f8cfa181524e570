/**
 * The trial tower: floors are won in order, with any number of attempts. Those already won can be
 * swept a few times a day, and every tenth floor is a target with its own gift.
 */

import { CardFormatDefine } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { InsMapType } from '#enmu/InsMapType';
import { VipAddTime } from '#enmu/type';
import { TowerAct, trialSweeps } from '#logic/entity/towers';
import { GetLB } from '#logic/tables/CmnTable';
import type { Given, pbQueryTower, pbTowerRankSingle, pbTowerUI } from '#netData';
import { interpolate } from '#utils/interpolate';
import { fullName } from '../../core/accounts';
import { Deed, did } from '../../deeds';
import {
  answeredBy,
  byKind,
  type Feature,
  ofPlayer,
  type Player,
  refuse,
  type World,
} from '../../feature';
import { give, itemsIn } from '../../goods';
import { everybody, introduced } from '../../people';
import { settles, startFight } from '../../player/fights';
import { privilege } from '../../player/recharge';
import { residentsLast } from '../../residents';
import { triesOf, untried } from '../../tries';
import { announce } from '../notices';
import { takeTarget } from './targets';

const DONE = 0;
const WIN_BELOW_FIRST = 2;
const AT_THE_TOP = 3;
const STILL_FIGHTING = 4;
/**
 * Purchases and sweeps have their own meanings for numbers that fights use as well, such as 2 and
 * 3.
 */
const SOLD_OUT = 2;
const TOO_EXPENSIVE = 3;
const NOT_WON = 1;
/** Nobody should buy sweeps before the first victory. */
const NOTHING_TO_SWEEP = 6;
const NO_SWEEPS = 3;

/** The babel tower uses the same line-up. */
const LINE_UP = CardFormatDefine.CardFormatDefine_ShiLianTa;
const LISTED = 50;
const CLIMBED = 2601;
const ANNOUNCED = 50;

export const tower = ofPlayer(
  'tower',
  /** `rounds` and `since` say how long the fight on the last floor took, and when it was won. */
  { floor: 0, rounds: 0, since: 0, targets: 0, sweeps: untried },
);

/**
 * The allowance depends on the player's privilege, so it is worked out at each use and not stored
 * with the tries.
 */
const sweeps = (player: Player) =>
  triesOf(player, tower(player).sweeps, trialSweeps(privilege(player, VipAddTime.VAT_ShiLianTa)));

/**
 * Every answer carries the ranking, which is sorted anew each time. The sweeps used today fill two
 * fields, `donetime` and `wipetime`.
 */
function stateOf(player: Player): Given<pbTowerUI> {
  const { floor: topfloor, targets: targetindex, sweeps } = tower(player);
  const { used, bought: buyedtime } = sweeps;
  const rankinfo = { infos: best(player.world) };
  return { rankinfo, topfloor, targetindex, donetime: used, wipetime: used, buyedtime };
}

// ---- floors -------------------------------------------------------------------------------------

function fight(player: Player, { parm1: floor }: pbQueryTower): number {
  const next = tower(player).floor + 1;
  // Searching for the next floor, not the requested one, tells "no floor left" apart from "wrong
  // floor". After the last floor, each request ends here.
  const row = GetLB('towerprize_cp').find(next) ?? refuse(AT_THE_TOP);
  if (floor !== next) refuse(WIN_BELOW_FIRST);
  startFight(player, row.insID, { busy: STILL_FIGHTING, lineUp: LINE_UP, data: { floor } });
  return DONE;
}

// Reports every fight to the client, lost ones too, but moves the player up only for a first
// victory. The returned goods are `first4Com` or nothing, while sweeps bring `rwd4Com`.
settles(InsMapType.IMT_Ta, (player, { win, rounds, data: { floor } }) => {
  const state = tower(player);
  const row = GetLB('towerprize_cp').find(floor);
  // Excludes testers' fights, and floors that were won in the meantime.
  const isFirst = win && !!row && floor === state.floor + 1;
  if (isFirst) {
    // Keeps the rounds of this floor only, replacing those of the floor below, because the ranking
    // compares players on the same floor.
    Object.assign(state, { floor, rounds, since: player.world.now });
    did(player, Deed.TOWER);
    if (floor % ANNOUNCED === 0) announce(player, CLIMBED, { nParam: [floor] });
  }
  const goods = isFirst ? row.first4Com : '';
  // Read after the assignment above, so `topfloor` already includes a floor that was just won.
  const { floor: topfloor, sweeps } = state;
  const result = { donetime: sweeps.used, topfloor, prizeitems: itemsIn(goods) };
  player.send('16.30', { ...result, isfirst: isFirst, iswin: win, rounds });
  return goods;
});

function sweep(player: Player, { parm1: floor }: pbQueryTower) {
  const row = GetLB('towerprize_cp').find(floor);
  // Any floor up to the highest can be swept. With 40 won, 40 is fine and 41 is refused, as is a
  // number without a row.
  if (!row || floor > tower(player).floor) refuse(NOT_WON);
  // Throws if no sweep is left, before the deed is counted and the goods are given.
  sweeps(player).use(NO_SWEEPS);
  did(player, Deed.TOWER);
  const prizeitems = itemsIn(give(player, row.rwd4Com));
  return { prizeitems, daywipetime: tower(player).sweeps.used };
}

// ---- ranking ---------------------------------------------------------------------------------

function best(world: World): Given<pbTowerRankSingle>[] {
  // Players on floor 0 are left out. Filtering also creates a new array, which the sort below may
  // reorder in place.
  const climbers = world.look(() => everybody(world).filter((player) => tower(player).floor));
  // A difference of 0 falls through to the next criterion: higher floor, then the order of players
  // and residents, then fewer rounds, then the earlier victory. Of two players on floor 120, one
  // who needed 6 rounds comes before one who needed 8, even if the latter was there first.
  const sorted = climbers.sort((first, second) => {
    const [a, b] = [tower(first), tower(second)];
    return (
      b.floor - a.floor || residentsLast(first, second) || a.rounds - b.rounds || a.since - b.since
    );
  });
  // Cuts the list first, so that names and looks are gathered for 50 entries at most.
  return sorted.slice(0, LISTED).map((player) => {
    const { floor: record, rounds: round, since: triggertime } = tower(player);
    const { headId, bodyId, headframeid: headframe } = introduced(player);
    const who = { name: fullName(player), onlyid: player.id, headId, bodyId, headframe };
    return { ...who, record, round, triggertime };
  });
}

/** Floors that a regular player has won, by days played. */
const FLOORS = [
  [0, 0],
  [5, 85],
  [11, 137],
  [23, 213],
  [60, 375],
  [85, 430],
  [110, 500],
  [150, 540],
  [200, 570],
  [300, 640],
  [330, 650],
] as const;

/**
 * Residents don't fight, so their rounds are derived from the floor and lie between 4 and 12. At 5
 * days the table gives floor 85, and 85 % 9 = 4 makes 8 rounds.
 */
function climb(resident: Player, days: number) {
  const floor = Math.round(interpolate(FLOORS, days));
  const state = tower(resident);
  // Without this, a resident that stays on its floor would get a later `since` each time and fall
  // behind its equals.
  if (floor === state.floor) return;
  Object.assign(state, { floor, rounds: 4 + (floor % 9), since: resident.world.now });
}

export const feature: Feature = {
  opensWith: FunctionID.FID_Shilianta,
  // Only the sweeps start over. Floors, rounds and claimed targets stay.
  newDay: (player) => sweeps(player).renew(),
  ages: climb,

  requests: {
    '16.24': byKind('querytype', {
      [TowerAct.state]: answeredBy('16.25', 'code', stateOf),
      [TowerAct.fight]: fight,
      [TowerAct.buy]: (player) => {
        // Comes before `buy`, so nothing is paid by a player who has no floor to sweep.
        if (!tower(player).floor) refuse(NOTHING_TO_SWEEP);
        sweeps(player).buy({ none: SOLD_OUT, poor: TOO_EXPENSIVE });
        return { code: DONE, parm1: tower(player).sweeps.bought };
      },
      [TowerAct.sweep]: answeredBy('16.34', 'thecode', sweep),
      [TowerAct.target]: answeredBy('16.35', 'thecode', (player) =>
        takeTarget(player, tower(player), 'towertarget_cp'),
      ),
    }),
  },
};
