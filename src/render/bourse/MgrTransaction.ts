/** One's own deals: two pages, the stall and what could be offered, and below the first what was earned. */

import { LazyImage } from '#customUI/LazyImage';
import { handler, type Node } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { MAX_LISTINGS, Query, SELLERS } from '#logic/entity/auction';
import type { EntityItem } from '#logic/entity/EntityItem';
import { isHeld, privileges } from '#logic/entity/privileges';
import { resPath } from '#logic/loader/resTypes';
import { serverSeconds } from '#utils/player';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { flyOver } from '../icon/flyOver';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import { Patience } from '../Patience';
import { RTNav } from '../runtime/runtime/RTNav';
import { MgrBourseLog } from './MgrBourseLog';

const [STALL, SELLING] = [0, 1];

/** Where the privilege is sold. */
const PRIVILEGES = 172;
const [HINT, LISTED] = [290316, 290325];
const FLY_MS = 400;
const ICON = 110;

/** Only those who hold the privilege may sell. */
export const isSeller = () => isHeld(privileges.held, SELLERS, serverSeconds());
export const becomeSeller = () => GameAction.doAction(PRIVILEGES);

export class MgrTransaction extends MgrCmn<Views['JiaoYiSuo2']> {
  readonly patience = new Patience();

  constructor() {
    super(view('JiaoYiSuo2'));
  }

  override MgrInit() {
    RTNav.AddNav('TabExchange', 1, this, 'boxContent', GlobalRef.s_TabExchange);
  }

  override InitLay() {
    this.uiView!.TabStall.selectHandler = handler(this, this.draw);
  }
  override Opened() {
    const { TabStall } = this.uiView!;
    if (TabStall.selectedIndex < 0) TabStall.selectedIndex = STALL;
    this.draw();
  }
  override Closed() {
    this.uiView!.TabStall.selectedIndex = -1;
  }
  /** Leads from an empty stall to what could be offered. */
  showGoods() {
    this.uiView!.TabStall.selectedIndex = SELLING;
  }

  draw() {
    if (!this.isOpen) return;
    const { TabStall, LabStall, boxFoot, labNum, BtnGet, btnvip } = this.uiView!;
    const { gold, lots } = GlobalRef.s_Stall;
    const isStall = TabStall.selectedIndex !== SELLING;
    boxFoot.visible = isStall;
    LabStall.text = isStall ? LT(LISTED, [lots.length, MAX_LISTINGS]) : LT(HINT);
    labNum.text = StrUtils.ShowCoinStr(gold);
    // What was earned is his, also when the privilege has ended since.
    BtnGet.visible = gold > 0 || isSeller();
    BtnGet.disabled = !gold;
    btnvip.visible = !BtnGet.visible;
  }

  /** What was just offered flies from its window to the stall's tab. */
  hang({ baseInfo }: EntityItem, from: Node) {
    if (!this.isOpen) return;
    const lay = this.uiView!;
    const icon = new LazyImage(resPath('icon', `${baseInfo!.icon}.png`)).size(ICON, ICON);
    flyOver(lay, icon, [from, lay.TabStall.items[STALL]!], FLY_MS, { scale: 0.4 });
  }

  private withdraw() {
    const { gold } = GlobalRef.s_Stall;
    if (this.patience.ask()) this.send2svr('4.2', { querytype: Query.withdraw, parm2: gold });
  }

  protected override taps(): Taps<'JiaoYiSuo2'> {
    return {
      BtnGet: this.withdraw,
      btnvip: becomeSeller,
      BtnLog: () => MgrBourseLog.getMe().open(GlobalRef.s_Stall.log),
    };
  }
}
