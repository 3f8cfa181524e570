/** Carts on the road, and which can be robbed now. */

import { handler, mainTimer } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { GlobalData } from '#logic/data/GlobalData';
import type { OnlyId } from '#logic/net/onlyId';
import type { pbEscortSimpleInfo } from '#netData';
import { SECOND } from '#utils/ms';
import { serverSeconds } from '#utils/player';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { withGone } from '../runtime/goneRows';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';
import { fitRows } from '../windows/fitRows';

const MIGHT = 100495;

export class ManagerEscortRob extends TipsCmn<Views['junxu5']> {
  constructor() {
    super(view('junxu5'), false);
  }

  /** Same rules as on the server. */
  canLoot(car: pbEscortSimpleInfo) {
    // The limits count to the second: a cart whose arrival equals `now` is already out of reach,
    // while one whose protection ends at `now` can be robbed. Both the cart's own count of
    // robberies and the player's count for the day must still be below their limits.
    const { playeronlyid, robbedcount, escortendtick, protectendtick } = car;
    const { JXDayGrabCnt, JXGrabTaskCnt, PlayerInfo } = GlobalRef.s_JunXu;
    const now = serverSeconds();
    return (
      playeronlyid !== GlobalData.data.Only64ID &&
      !isOfOwnGuild(car) &&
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
    // Only now, so that carts that come later move no button. The page below has the latest ones.
    fitRows(this.uiView!, this.uiView!.listSupportMe);
    // Draws what is known first, then asks again; the page calls redraw when the new road arrives.
    GlobalRef.s_JunXu.Op_QueryInfo();
  }
  /**
   * Called by the page for each new road and by the timer of `watch`, both of which may happen
   * while the window is closed.
   */
  redraw() {
    if (this.isOpen) this.Draw();
  }
  override Draw() {
    const { SimCar, JXGrabTaskCnt } = GlobalRef.s_JunXu;
    const now = serverSeconds();
    const others = [...SimCar.values()].filter(
      ({ playeronlyid, escortendtick }) =>
        playeronlyid !== GlobalData.data.Only64ID && escortendtick > now,
    );
    this.watch(others, now);
    const { listSupportMe } = this.uiView!;
    // A cart that is no longer among the others can stay as a row with `isGone`. Such a row says
    // that the cart has left and hides its button.
    const rows = withGone(listSupportMe, others, ({ playeronlyid }) => playeronlyid);
    listSupportMe.array = rows.map((car) => {
      const { playeronlyid: id, headid: headId, headframeid: frameId, playerlev: level } = car;
      return {
        person: { dataSource: { id, headId, frameId, level } },
        name: playerName(car.playername),
        might: `${LT(MIGHT)} ${StrUtils.ToPower(car.fightscore)}`,
        lootCnt: car.isGone
          ? '已经走远了'
          : car.protectendtick > now
            ? '光罩还没散'
            : `还能抢${Math.max(0, JXGrabTaskCnt - car.robbedcount)}次`,
        imgPz: GlobalRef.s_JunXu.getQuaSkin(car.quality),
        btnChoose: {
          visible: !car.isGone,
          label: isOfOwnGuild(car) ? '同公会' : '打劫',
          disabled: !this.canLoot(car),
          clickHandler: handler(this, this.rob, [id]),
        },
      };
    });
  }
  /** Redraws when a cart's protection ends or it arrives. */
  private watch(cars: readonly pbEscortSimpleInfo[], now: number) {
    // With now at 1000, one cart protected until 1030 and arriving at 1600, and another
    // unprotected since 990 and arriving at 1200, the next change is 1030 and the redraw comes
    // after 30 seconds. Draw then calls `watch` again for the change after that.
    const changes = cars.flatMap(({ protectendtick, escortendtick }) => [
      protectendtick,
      escortendtick,
    ]);
    // Past times are filtered out, or the delay would be zero or negative. Without any future
    // change the minimum is Infinity and no timer starts.
    const next = Math.min(...changes.filter((change) => change > now));
    if (next < Infinity) mainTimer.once((next - now) * SECOND, this, this.redraw);
  }
  private rob(id: OnlyId) {
    // Closes the list first, since the robbery may lead to a fight.
    this.TurnOff();
    GlobalRef.s_JunXu.rob(id);
  }
}

/** Members don't rob each other. */
export const isOfOwnGuild = ({ clanname }: Pick<pbEscortSimpleInfo, 'clanname'>) =>
  !!clanname && clanname === ClanDataMgr.ClanName;
