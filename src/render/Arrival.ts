/** Shows who has come into the game, as long as there is no city for him to come to. */

import { GlobalData } from '#logic/data/GlobalData';
import { resPath } from '#logic/loader/resTypes';
import { StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { MgrCmn } from './MgrCmn';
import { StageMgr } from './StageMgr';

/**
 * Draws the player's picture, name and level in one method, which runs on opening and again when a
 * registered local event arrives.
 */
export class Arrival extends MgrCmn<Views['arrival']> {
  constructor() {
    super(view('arrival'), 'arrival', 'denglu.json');
  }

  override RpcList() {
    return ['UIE_Feature', 'UIE_MainPLev'];
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { fixUI: true });
  }

  override Opened() {
    // `isOpen` is already true here, so the check in `DoMsg` passes.
    this.DoMsg();
  }

  override DoMsg() {
    const level = GlobalData.MyLev();
    // Registration precedes the view's creation, so an event may come while `uiView` is still
    // undefined.
    if (!this.isOpen || !level) return;
    const { boxRole, imgHead, labName, labLevel } = this.uiView!;
    boxRole.visible = true;
    // A `sex` of 0 or undefined gives `img_role0.png`.
    imgHead.skin = resPath('uiAtlasClip', 'denglu', `img_role${GlobalData.sex ? 1 : 0}.png`);
    labName.text = GlobalData.name;
    labLevel.text = StrUtils.ToLev(level);
  }
}
