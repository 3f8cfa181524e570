/** Tab navigation of the three towers. */

import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';

/**
 * Holds the tab bar for switching between the towers, dims the tabs of those not yet open to the
 * player, and shows the last tab on opening.
 */
const TRIAL = FunctionID.FID_Shilianta;
/**
 * The order must match the tabs in the view, since drawLocks pairs them by position.
 */
const TOWERS = [TRIAL, FunctionID.FID_LianYu, FunctionID.FID_TongTian];

export class MgrTowerTabNav extends MgrCmn<Views['TowerTabNav']> {
  constructor() {
    super(view('TowerTabNav'));
  }

  /** Opens the purgatory or the babel tower. The trial tower opens by itself. */
  OpenIdx(tower: MgrCmn<any>) {
    const { m_TowerLianYu, m_TowerTongTian } = GlobalRef;
    // Any other manager, the trial tower's included, is ignored without a message.
    if (tower === m_TowerLianYu || tower === m_TowerTongTian) tower.TurnOn();
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { hidesChat: true });
    RedDotBinder.DBind(lay.imgTipShiLian, RedEm.RedEm_ShiLian);
    RedDotBinder.DBind(lay.imgTipLianYu, RedEm.RedEm_LianYu);
    RedDotBinder.DBind(lay.imgTipTongTian, RedEm.RedEm_TongTian);
  }
  override drawLocks() {
    this.uiView!.tabNav.items.forEach((item, at) => {
      // Changes only the look: a locked tab is drawn at half opacity, and a redraw restores it
      // once the function is open.
      item.alpha = GlobalRef.s_FOpen.FunOK(TOWERS[at]!) ? 1 : 0.5;
    });
  }
  override Opened() {
    this.uiView!.tabNav.showLast();
  }
}
