/** Whose carts are on the road, and which of them can be stopped now. */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { GlobalData } from '#logic/data/GlobalData';
import type { OnlyId } from '#logic/net/onlyId';
import type { pbEscortSimpleInfo } from '#netData';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';
import { nowInSeconds } from './MgrJunXu';

const [MIGHT, LEFT] = [100495, 260404];

export class ManagerEscortRob extends TipsCmn<Views['junxu5']> {
  constructor() {
    super(view('junxu5'), false);
  }

  /** The same rules as the server's. */
  canLoot({
    playeronlyid,
    clanname,
    robbedcount,
    escortendtick,
    protectendtick,
  }: pbEscortSimpleInfo) {
    const { JXDayGrabCnt, JXGrabTaskCnt, PlayerInfo } = GlobalRef.s_JunXu;
    const now = nowInSeconds();
    return (
      playeronlyid !== GlobalData.data.Only64ID &&
      (!clanname || clanname !== ClanDataMgr.ClanName) &&
      escortendtick > now &&
      protectendtick <= now &&
      robbedcount < JXGrabTaskCnt &&
      (PlayerInfo?.dailyescortrobcount ?? 0) < JXDayGrabCnt
    );
  }

  override InitLay() {
    BindLSTip(this.uiView!.listSupportMe, this.uiView!.imgArrow);
  }
  override Opened() {
    super.Opened();
    GlobalRef.s_JunXu.Op_QueryInfo();
  }
  redraw() {
    if (this.isOpen) this.Draw();
  }
  override Draw() {
    const { SimCar, JXGrabTaskCnt } = GlobalRef.s_JunXu;
    const others = [...SimCar.values()].filter(
      ({ playeronlyid, escortendtick }) =>
        playeronlyid !== GlobalData.data.Only64ID && escortendtick > nowInSeconds(),
    );
    this.uiView!.listSupportMe.array = others.map((car) => {
      const { playeronlyid: id, headid: headId, headframeid: frameId, playerlev: level } = car;
      return {
        person: { dataSource: { id, headId, frameId, level } },
        name: playerName(car.playername),
        might: `${LT(MIGHT)} ${StrUtils.ShowCoinStr(car.fightscore)}`,
        lootCnt: LT(LEFT, [Math.max(0, JXGrabTaskCnt - car.robbedcount)]),
        imgPz: GlobalRef.s_JunXu.getQuaSkin(car.quality),
        btnChoose: {
          disabled: !this.canLoot(car),
          clickHandler: handler(this, this.rob, [id]),
        },
      };
    });
  }
  private rob(id: OnlyId) {
    this.TurnOff();
    GlobalRef.s_JunXu.rob(id);
  }
}
