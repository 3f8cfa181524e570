/** The player's own deals on two pages: the stall with the earnings, and items to offer. */

import { LazyImage } from '#customUI/LazyImage';
import { handler, type Node } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { MAX_LISTINGS, Query, SELLERS } from '#logic/entity/auction';
import type { EntityItem } from '#logic/entity/EntityItem';
import { isHeld, privileges } from '#logic/entity/privileges';
import { resPath } from '#logic/loader/resTypes';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { serverSeconds } from '#utils/player';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { flyOver } from '../icon/flyOver';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import { RequestLock } from '../RequestLock';
import { RTNav } from '../runtime/runtime/RTNav';
import { MgrBourseLog } from './MgrBourseLog';

/**
 * Positions in TabStall. -1 stands for no choice and is what `Closed` leaves behind.
 */
const [STALL, SELLING] = [0, 1];

/** Opens the privilege shop. */
const PRIVILEGES = 172;
const NEEDS_PRIVILEGE = 200914;
const FLY_MS = 400;
const ICON = 110;

/** Selling and taking the earnings require a privilege. */
export const isSeller = () => isHeld(privileges.held, SELLERS, serverSeconds());
export const becomeSeller = () => GameAction.doAction(PRIVILEGES);

export class MgrTransaction extends MgrCmn<Views['JiaoYiSuo2']> {
  readonly requestLock = new RequestLock();

  constructor() {
    super(view('JiaoYiSuo2'));
  }

  override MgrInit() {
    RTNav.AddNav('TabExchange', 1, this, 'boxContent', GlobalRef.s_TabExchange);
  }

  override InitLay() {
    // A change of page redraws the whole window, because both pages share the same labels and
    // footer.
    this.uiView!.TabStall.selectHandler = handler(this, this.draw);
  }
  override Opened() {
    const { TabStall } = this.uiView!;
    // A page that is already chosen stays. Only -1, left by `Closed`, falls back to the stall.
    if (TabStall.selectedIndex < 0) TabStall.selectedIndex = STALL;
    this.draw();
  }
  override Closed() {
    // Without this, the next opening would return to the last page instead of the stall.
    this.uiView!.TabStall.selectedIndex = -1;
  }
  /** Opens the page with items to offer. */
  showGoods() {
    this.uiView!.TabStall.selectedIndex = SELLING;
  }

  draw() {
    // The tab's handler can also call this while the window is closed.
    if (!this.isOpen) return;
    const { TabStall, LabStall, boxFoot, labNum, BtnGet, btnvip } = this.uiView!;
    const { gold, lots } = GlobalRef.s_Stall;
    // Everything but SELLING counts as the stall, even -1.
    const isStall = TabStall.selectedIndex !== SELLING;
    boxFoot.visible = isStall;
    const canPay = PlatformInterface.getMe().canPay();
    // Sellers are told to pick an item and set a price, others are pointed to the privilege.
    // Whoever can't pay gets an empty hint, and `btnvip` below is hidden too.
    const hint = isSeller() ? '点一件，定个价' : canPay ? LT(NEEDS_PRIVILEGE) : '';
    LabStall.text = isStall ? `摊位 ${lots.length}/${MAX_LISTINGS}` : hint;
    labNum.text = StrUtils.ShowCoinStr(gold);
    BtnGet.visible = isSeller();
    // With earnings of 0 the button stays visible but can't be used.
    BtnGet.disabled = !gold;
    btnvip.visible = !isSeller() && canPay;
  }

  /** Animates a new listing from its dialog to the stall's tab. */
  hang({ baseInfo }: EntityItem, from: Node) {
    if (!this.isOpen) return;
    const lay = this.uiView!;
    const icon = new LazyImage(resPath('icon', `${baseInfo!.icon}.png`)).size(ICON, ICON);
    // The icon flies from the node `from` to the stall's tab in 400 ms.
    flyOver(lay, icon, [from, lay.TabStall.items[STALL]!], FLY_MS, { scale: 0.4 });
  }

  private withdraw() {
    const { gold } = GlobalRef.s_Stall;
    // While the lock is taken, another tap sends nothing, so the same earnings aren't requested
    // twice. The amount sent is the one last known to the client.
    if (this.requestLock.acquire())
      this.send2svr('4.2', { querytype: Query.withdraw, parm2: gold });
  }

  protected override taps(): Taps<'JiaoYiSuo2'> {
    return {
      BtnGet: this.withdraw,
      btnvip: becomeSeller,
      // The log is read at the moment of the tap, so it is as recent as the stall's data.
      BtnLog: () => MgrBourseLog.getMe().open(GlobalRef.s_Stall.log),
    };
  }
}
