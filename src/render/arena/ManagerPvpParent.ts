/** Hub for fights between players of this server: the arena and the championship. */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { LayRaceTop3 } from './LayRaceTop3';

/** 鬼面, who strikes the gong. */
const MASK = { model: 102950, height: 168 };

export class ManagerPvpParent extends MgrCmn<Views['pvpzhu']> {
  override leavesOthers = true;

  constructor() {
    super(view('pvpzhu'));
  }

  /** Opens the hub with the championship on top, the only page that is opened from elsewhere. */
  OpenIdx() {
    if (!GlobalRef.s_FOpen.LayCanOpen(FunctionID.FID_Guanjunsai)) return;
    this.openThen(handler(GlobalRef.s_GJSMgr, GlobalRef.s_GJSMgr.TurnOn));
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { hidesChat: true });
    lay.Model.addChild(FeatureUtils.getFigure(MASK.model, MASK.height));
    RedDotBinder.DBind(lay.imgTipArena, RedEm.RedEm_Jingji3);
    RedDotBinder.DBind(lay.imgTipStar, RedEm.RedEm_GJS);
  }
  override drawLocks() {
    const championship = this.uiView!.tabPvp.items[1]!;
    championship.gray = !GlobalRef.s_FOpen.FunOK(FunctionID.FID_Guanjunsai);
  }
  override Opened() {
    this.uiView!.tabPvp.showLast();
  }
  override Closed() {
    LayRaceTop3.getMe().TurnOff();
  }
}
