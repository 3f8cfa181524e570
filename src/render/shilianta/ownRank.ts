/** The player's own row below the ranking of a tower, whether he is listed or not. */

import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalData } from '#logic/data/GlobalData';
import { playerName } from '#utils/playerName';
import type { Ranked } from '../runtime/runtime/RankRow';
import { floorName } from '../runtime/towers/TowerFloor';

export function ownRank(rows: readonly Ranked[], floor: number): Ranked {
  const listed = rows.find(({ player }) => player === LoginDefine.s_LoginOnlyID);
  return {
    rank: 0,
    ...listed,
    name: playerName(LoginDefine.s_LoginRoleStr),
    value: floorName(floor),
    head: GlobalData.role.feature?.head ?? 0,
  };
}
