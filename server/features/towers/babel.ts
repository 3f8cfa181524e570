/**
 * The babel tower: floors are fought in order. Once a day, yesterday's highest floor can be swept a
 * few times.
 */

import { CardFormatDefine } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { InsMapType } from '#enmu/InsMapType';
import { BabelAct, babelSweeps } from '#logic/entity/towers';
import { GetLB } from '#logic/tables/CmnTable';
import type { Given, pbBabelTowerRet, pbQueryBabelTower } from '#netData';
import { interpolate } from '#utils/interpolate';
import { Deed, did } from '../../deeds';
import { answeredBy, type Feature, ofPlayer, type Player, refuse } from '../../feature';
import { give, itemsIn } from '../../goods';
import { everybody } from '../../people';
import { settles, startFight } from '../../player/fights';
import { triesOf, untried } from '../../tries';
import { announce } from '../notices';
import { bestFirst, ranks } from '../rankings';

const WIN_BELOW_FIRST = 2;
const AT_THE_TOP = 3;
const STILL_FIGHTING = 4;
const NO_SWEEPS = 5;
const NOT_THERE_YESTERDAY = 11;
const UNKNOWN = 20;

const RANKING = 53;
const LISTED = 50;
const CLIMBED = 2602;
/**
 * Floors 25, 50, 75 and so on are announced to others.
 */
const ANNOUNCED = 25;

/**
 * `floor` is the highest floor won and `since` the time it was reached. `yesterday` is a copy of
 * `floor` from the last change of day, and decides what a sweep brings.
 */
export const babel = ofPlayer('babel', { floor: 0, since: 0, yesterday: 0, sweeps: untried });

const sweeps = (player: Player) => triesOf(player, babel(player).sweeps, babelSweeps());

function stateOf(player: Player): Given<pbBabelTowerRet> {
  const { floor: TopFloor, yesterday: YestDayFloor, sweeps } = babel(player);
  return { data: { TopFloor, YestDayFloor, WipeDoneTime: sweeps.used } };
}

/**
 * Looks up the floor after the highest one won, not the requested one, so a player who has won
 * them all gets AT_THE_TOP whatever the request says. With 12 floors won, only 13 is accepted. The
 * floor travels in `data` to the handler below, which settles the result.
 */
function fight(player: Player, floor: number) {
  const next = babel(player).floor + 1;
  const row = GetLB('tongtianprize_cp').find(next) ?? refuse(AT_THE_TOP);
  if (floor !== next) refuse(WIN_BELOW_FIRST);
  const lineUp = CardFormatDefine.CardFormatDefine_ShiLianTa;
  startFight(player, row.insID, { busy: STILL_FIGHTING, lineUp, data: { floor } });
}

settles(InsMapType.IMT_TongTian, (player, { win, data: { floor } }) => {
  const state = babel(player);
  const row = GetLB('tongtianprize_cp').find(floor);
  // Compares the floor again, since the state may have moved on after the fight began. The same
  // floor can't be paid for twice, and a defeat changes nothing.
  if (!win || !row || floor !== state.floor + 1) return '';
  Object.assign(state, { floor, since: player.world.now });
  did(player, Deed.BABEL);
  if (floor % ANNOUNCED === 0) announce(player, CLIMBED, { nParam: [floor] });
  // Has to follow the assignment above, so that the client sees the new floor.
  player.send('7.21', stateOf(player));
  return row.rwd4Com;
});

/** Uses all of the day's sweeps, which together bring as much as a victory. */
function sweep(player: Player) {
  // Comes before any sweep is used, so a player without a floor from yesterday loses none.
  const row =
    GetLB('tongtianprize_cp').find(babel(player).yesterday) ?? refuse(NOT_THERE_YESTERDAY);
  // With none left, this still asks for one, so that `use` has something to refuse. With three
  // left, all three go at once, and the goods below are given a single time.
  const times = Math.max(1, sweeps(player).left);
  sweeps(player).use(NO_SWEEPS, times);
  did(player, Deed.BABEL, times);
  return itemsIn(give(player, row.rwd4Com));
}

function answer(player: Player, { querytype, parm1 }: pbQueryBabelTower): Given<pbBabelTowerRet> {
  // The sweep runs before `stateOf`, because properties are evaluated in order. The answer
  // therefore counts the sweeps just used.
  if (querytype === BabelAct.sweep) return { items: sweep(player), ...stateOf(player) };
  if (querytype === BabelAct.fight) fight(player, parm1);
  else if (querytype !== BabelAct.state) refuse(UNKNOWN);
  return stateOf(player);
}

// Players who haven't won a floor are left out, and `since` is there to order those on equal
// floors.
ranks(RANKING, (world) =>
  everybody(world)
    .map((player) => ({ player, value: babel(player).floor }))
    .filter(({ value }) => value)
    .sort(bestFirst((player) => babel(player).since))
    .slice(0, LISTED),
);

/** Floors that a regular player has won, by days played. */
const FLOORS = [
  [7, 0],
  [10, 9],
  [15, 21],
  [25, 37],
  [40, 61],
  [60, 80],
  [90, 99],
  [120, 107],
  [180, 119],
  [240, 127],
  [330, 136],
] as const;

/**
 * Moves a resident to the floor for its age: 37 at 25 days, for example. Values between two rows
 * are rounded to whole floors. `since` changes only with the floor, so a resident that stays where
 * it is keeps its time in the ranking.
 */
function climb(resident: Player, days: number) {
  const floor = Math.round(interpolate(FLOORS, days));
  const state = babel(resident);
  if (floor !== state.floor) Object.assign(state, { floor, since: resident.world.now });
}

export const feature: Feature = {
  opensWith: FunctionID.FID_TongTian,
  // Whoever ended the day on floor 30 sweeps floor 30 all through the next one, even after
  // climbing to 33.
  newDay(player) {
    const state = babel(player);
    state.yesterday = state.floor;
    sweeps(player).renew();
  },
  ages: climb,
  requests: { '7.20': answeredBy('7.21', 'code', answer) },
};
