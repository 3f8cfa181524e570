/** Who has come highest in the trial tower; of two on the same floor, who took fewer rounds. */

import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { playerName } from '#utils/playerName';
import { floorName } from '../runtime/towers/TowerFloor';
import { RankingWindow } from '../windows/RankingWindow';

export class LayShiLianTaRank extends RankingWindow {
  protected shown() {
    const { TowerInfo, myInfo } = GlobalRef.m_TowerMgr;
    const rows = TowerInfo.map(({ name, record, round, headId: head, onlyid: player }, at) => ({
      rank: at + 1,
      name: playerName(name),
      note: `用了${round}回合`,
      value: floorName(record),
      head,
      player,
    }));
    const rank = TowerInfo.findIndex(({ onlyid }) => onlyid === GlobalData.data.Only64ID) + 1;
    const own = {
      rank,
      name: playerName(LoginDefine.s_LoginRoleStr),
      value: floorName(myInfo.topfloor),
      head: GlobalData.role.feature?.head ?? 0,
    };
    return { title: '试炼塔排行', rows, own: rank ? { ...rows[rank - 1]!, ...own } : own };
  }
}
