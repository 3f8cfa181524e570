/** The forge: tab navigation and red dots. */

import { handler, mainTimer } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ValueChangeType } from '#logic/data/ValueChangeType';
import { type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { canBreakThrough, canInfuse, isWaiting, lineUp, wornBy } from './readiness';

/** Offset of the light from its tab. */
const LIGHT = 14;

export class BookCombine extends MgrCmn<Views['combine']> {
  override readonly opensWith = FunctionID.FID_Com;
  override leavesOthers = true;

  /** The page to open with. */
  private m_OpenMgr: MgrCmn | undefined;

  constructor() {
    super(view('combine'));
  }

  protected override takes(): Takes {
    return {
      UIE_ConInited: this.checkSoon,
      equipBagRefresh: this.checkSoon,
      itemCmdUpdateBagItem: this.checkSoon,
      '3.3': this.checkSoon,
      '3.180': this.checkSoon,
      UIE_URes: ({ type }) => {
        if (type === ValueChangeType.VCT_NOWGOLD) this.checkSoon();
      },
    };
  }
  protected override results(): Results {
    return { '3.140': this.checkSoon };
  }

  /** Undefined until first opened. */
  get ui() {
    return this.uiView;
  }

  /** Opens the forge on one of its pages. */
  openMan(page: MgrCmn) {
    if (!this.isOpen) this.m_OpenMgr = page;
    if (!page.TurnOn()) this.m_OpenMgr = undefined;
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().UnMutex(this, GlobalRef.s_Bag);
    RedDotBinder.DBind(lay.imgTipEquip, RedEm.RedEm_Hecheng4);
    RedDotBinder.DBind(lay.tipEquipMake, RedEm.RedEm_DaZao);
    RedDotBinder.DBind(lay.imgTipRune, RedEm.RedEm_Hecheng8);
    RedDotBinder.DBind(lay.imgTipAwake, RedEm.RedEm_Hecheng2);
    lay.tabOper.selectHandler = handler(this, this.moveLight);
    // The red dots for treasures and amulets are hidden in the city once the forge has been opened.
    GlobalRef.s_LingBaoMerage.ChkRD();
    GlobalRef.s_BookMerage.ChkRD();
    this.checkSoon();
  }

  override Opened() {
    const { tabOper } = this.uiView!;
    if (!this.m_OpenMgr) {
      tabOper.selectedIndex = 0;
      tabOper.refreshBox();
    }
    this.m_OpenMgr = undefined;
    this.moveLight();
  }

  private moveLight() {
    const { tabOper, tabLight } = this.uiView!;
    const tab = tabOper.items[tabOper.selectedIndex];
    if (tab) tabLight.x = tab.x - LIGHT;
  }

  // ---- red dots ---------------------------------------------------------------------------------

  /** Combines several changes into one update. */
  private checkSoon() {
    mainTimer.callLater(this, this.Combine5RD);
  }

  /**
   * Updates the red dots for equipment of the main line-up. In the city they are hidden once the
   * forge has been opened.
   */
  Combine5RD() {
    const pieces = lineUp().flatMap(({ OId }) => wornBy(OId).flatMap((piece) => piece ?? []));
    const strengthens = pieces.some(isWaiting);
    const infuses = pieces.some((piece) => canInfuse(piece) || canBreakThrough(piece));
    RedDotBinder.STip(this, RedEm.RedEm_QIANGHUA, strengthens);
    RedDotBinder.STip(this, RedEm.RedEm_ZHULING, infuses);
    RedDotBinder.STip(this, RedEm.RedEm_DaZao, strengthens || infuses);
    RedDotBinder.STip(this, RedEm.RedEm_Hecheng6, (strengthens || infuses) && !this.ui);
  }
}
