/** The player's own row below a tower's ranking. */

import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Ranked } from '../runtime/runtime/RankRow';
import { floorName } from '../runtime/towers/TowerFloor';
import { ownRow } from '../windows/own';

export function ownRank(rows: readonly Ranked[], floor: number): Ranked {
  // Matches by the player's own login id, and finds nothing if he isn't in the ranking.
  const listed = rows.find(({ player }) => player === LoginDefine.s_LoginOnlyID);
  // An unlisted player keeps rank 0. The floor passed in replaces the listed value in either case.
  return ownRow({ rank: 0, ...listed, value: floorName(floor) });
}
