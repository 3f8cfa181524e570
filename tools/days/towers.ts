/** Towers: climbs as far as possible, sweeps the highest floors, and claims goals. */

import { CardFormatDefine } from '#enmu/card';
import { handicapsOf, restrictions } from '#logic/entity/handicaps';
import { GetLB } from '#logic/tables/CmnTable';
import type { Player } from '../../server/feature';
import { babel } from '../../server/features/towers/babel';
import { purgatory } from '../../server/features/towers/purgatory';
import { tower } from '../../server/features/towers/trial';
import { leaderOf } from '../../server/player/heroes';
import { placedIn } from '../../server/player/lineUps';
import { type Regular, repeat } from './Regular';

/** Request types; the Tower of Babel has a sweep type of its own. */
const Asked = { fight: 1, sweepYesterday: 2, sweep: 4, target: 5 } as const;
/** Fight types. */
const Fight = { trial: 4, purgatory: 31, babel: 55 } as const;

/**
 * The line-up that `bring` overwrites before purgatory fights.
 */
const LINE_UP = CardFormatDefine.CardFormatDefine_LianYuTa;

/** Climbs until he loses. */
function climb(
  regular: Regular,
  stateOf: (player: Player) => { floor: number },
  fighttype: number,
  fight: (floor: number) => void,
) {
  // The floor is read before the fight and again after the 7.12 request. From floor 12 he fights
  // 13: if the state then says 13, he goes on; if it still says 12, the climb ends.
  repeat(() => {
    const { floor } = stateOf(regular.player);
    fight(floor + 1);
    regular.ask('7.12', { fighttype });
    return stateOf(regular.player).floor > floor;
  });
}

export function trialTower(regular: Regular) {
  climb(regular, tower, Fight.trial, (parm1) =>
    regular.ask('16.24', { querytype: Asked.fight, parm1 }),
  );
  // Read after the climb, so that the sweeps use the floor just reached and not the one he started
  // from.
  const parm1 = tower(regular.player).floor;
  // Sweeps the same floor until a request fails; the goals are then claimed in the same way.
  repeat(() => regular.ask('16.24', { querytype: Asked.sweep, parm1 }));
  repeat(() => regular.ask('16.24', { querytype: Asked.target }));
}

/** Saves a line-up with this many heroes including the leader, and no lord. */
function bring(regular: Regular, max: number) {
  // The leader is sorted to the front so that cutting the list can't drop him. The sort is stable,
  // so the others keep their order: with a maximum of 3, he stays with the first two of them.
  // Everyone keeps his original place, even if that leaves gaps.
  const leader = leaderOf(regular.player);
  const placed = placedIn(regular.player, 0)
    .map(({ hero, place: postype }) => ({ cardonlyid: hero.cardonlyid, postype }))
    .sort((one, other) => Number(other.cardonlyid === leader) - Number(one.cardonlyid === leader));
  const cardids = placed.slice(0, max);
  regular.ask('7.2', { ftype: LINE_UP, zhenxingindex: 1, cardids });
}

export function purgatoryTower(regular: Regular) {
  climb(regular, purgatory, Fight.purgatory, (parm1) => {
    // Handicaps belong to the floor about to be fought, so the line-up is saved anew before each
    // fight. Without a row for that floor, the line-up stays as it is and the fight is still
    // requested.
    const row = GetLB('shiliantaH_cp').find(parm1);
    if (row) bring(regular, restrictions(handicapsOf(row)).most);
    regular.ask('16.63', { querytype: Asked.fight, parm1, buffindex: [0, 1] });
  });
  const parm1 = purgatory(regular.player).floor;
  repeat(() => regular.ask('16.63', { querytype: Asked.sweep, parm1 }));
  repeat(() => regular.ask('16.63', { querytype: Asked.target }));
}

/**
 * Unlike the other towers, the sweep here names no floor, and no goals are claimed.
 */
export function babelTower(regular: Regular) {
  climb(regular, babel, Fight.babel, (parm1) =>
    regular.ask('7.20', { querytype: Asked.fight, parm1 }),
  );
  repeat(() => regular.ask('7.20', { querytype: Asked.sweepYesterday }));
}
