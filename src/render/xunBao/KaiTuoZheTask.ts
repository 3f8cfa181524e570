/** The pioneers' pass. Towns and chests give points, which become ingots after the last level. */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { Pass } from '#enmu/Pass';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ValueChangeType } from '#logic/data/ValueChangeType';
import { passes } from '#logic/entity/passes';
import { TownAsk } from '#logic/entity/territories';
import { CmnTable } from '#logic/tables/CmnTable';
import { CommonColor } from '#utils/CommonColor';
import { cStr } from '#utils/RichTextUtils';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { TipBox } from '../msgBox/TipBox';
import { PassBoard } from '../passes/PassBoard';
import { PanelIntro } from '../tips/PanelIntro';
import { ENTRY } from './towns';

const BUY = 200810;
const PRIVILEGES = [200809, 200907, 200811];

/**
 * The board draws the levels and is opened and closed along with this window. Dots are kept up to
 * date even while it is closed, and the camp's unlock button follows from here as well.
 */
export class KaiTuoZheTask extends MgrCmn<Views['xunBao/kaiTuoZheTask']> {
  private readonly board = new PassBoard(this, () => Pass.PIONEER);

  constructor() {
    super(view('xunBao/kaiTuoZheTask'));
  }
  protected override listeners() {
    return [this.board];
  }
  protected override takes(): Takes {
    // The ingots themselves are stored by JieDouManager, which takes 31.218 too; here they are
    // only displayed. Of the value changes in 2.2, only VCT_SF_ZL concerns the pass.
    return {
      '13.39': this.checkDots,
      '2.2': ({ type }) => type === ValueChangeType.VCT_SF_ZL && this.checkDots(),
      '31.218': this.drawIngots,
    };
  }

  private checkDots() {
    // Passed on with each check, so that the camp's button and lock change as soon as the pass is
    // unlocked. Without a view of the camp the call does nothing.
    GlobalRef.jieDouManager.changeUnlockShow(passes.isUnlocked(Pass.PIONEER));
    const canClaim = passes.ready(Pass.PIONEER).length > 0;
    const isKnown = GlobalRef.s_FOpen.FunOK(FunctionID.FID_JieDou);
    RedDotBinder.STip(this, RedEm.RedEm_DOMAIN_Task, canClaim);
    // The dot at the entrance also needs the function to be known, so that it doesn't call the
    // player to something still closed. This window is its owner, apart from the chests and tries,
    // which set the same dot.
    RedDotBinder.STip(this, ENTRY, isKnown && canClaim);
  }
  override InitLay() {
    this.uiView!.resIcon.coinType = ResTypeEm.RTE_YB;
  }
  override Opened() {
    this.board.open();
    this.drawIngots();
  }
  override Closed() {
    this.board.close();
  }
  private drawIngots() {
    // The label exists only with the view. Opened() calls this again, so a change that came while
    // the window was closed isn't lost.
    if (this.isOpen) this.uiView!.labHave.text = `${GlobalRef.jieDouManager.ingots}`;
  }

  protected override taps(): Taps<'xunBao/kaiTuoZheTask'> {
    return {
      btnIntro: () => {
        const rules = CmnTable.GetLBList('anbaorenwu_cp').map(({ desc }) => desc);
        PanelIntro.getMe().showDescStr(
          StrUtils.FmtHtm(rules.join('/n'), CommonColor.CC_Liangbai, 24),
        );
      },
      btnTeQuan: () => {
        const lines = PRIVILEGES.map((text) => LT(text));
        PanelIntro.getMe().showDescStr(
          StrUtils.FmtHtm(lines.join('/n'), CommonColor.CC_Liangbai, 24),
        );
      },
      // The request is sent from the box's handler, so tapping the button alone buys nothing.
      btnBuy: () => TipBox.STip(cStr(LT(BUY), '#151515', 24), handler(this, this.buyLevel)),
    };
  }
  private buyLevel() {
    // Nothing is counted up here.
    this.send2svr('31.214', { querytype: TownAsk.level });
  }
}
