/**
 * The frame of the heroes' palace, with pages for star recipes, sacrifice, rollback and the
 * crystal.
 */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';

const STAR_UP = 0;
const ROLLBACK = 2;
const CRYSTAL = 3;
/** Pages without space for the strip that shows the player's resources. */
const WITHOUT_STRIP = [STAR_UP, ROLLBACK];

export class ManagerCardPalace extends MgrCmn<Views['yingxiongshendianzhu']> {
  override readonly opensWith = FunctionID.FID_RKGongdian;
  constructor() {
    super(view('yingxiongshendianzhu'));
  }

  get ui() {
    return this.uiView;
  }
  override InitLay() {
    const lay = this.uiView!;
    lay.tabCardOper.selectHandler = handler(this, this.selectPage);
    RedDotBinder.DBind(lay.imgTipStar, RedEm.RedEm_R18);
    RedDotBinder.DBind(lay.imgTipMakeStuff, RedEm.RedEm_Shuijing5);
  }
  override Opened() {
    this.uiView!.tabCardOper.showLast();
  }
  override drawLocks() {
    this.refBtnState();
  }
  /** Greys out locked pages. Tapping them shows when they unlock. */
  refBtnState() {
    const { s_FOpen } = GlobalRef;
    const { items } = this.uiView!.tabCardOper;
    items[ROLLBACK]!.gray = !s_FOpen.FunOK(FunctionID.FID_Huitui);
    items[CRYSTAL]!.gray = !s_FOpen.FunOK(FunctionID.FID_Shuijing);
  }

  private selectPage(index: number) {
    this.uiView!.boxhead.visible = !WITHOUT_STRIP.includes(index);
  }
}
