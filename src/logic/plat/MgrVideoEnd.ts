/** The bar below a video that lies over the game, with the button that closes it. */

import { MgrCmn } from '#render/MgrCmn';
import { StageMgr } from '#render/StageMgr';
import { type Views, view } from '#views';
import { PlatformInterface } from './PlatformInterface';

export class MgrVideoEnd extends MgrCmn<Views['videoEnd']> {
  constructor() {
    super(view('videoEnd'), 'videoEnd');
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { strict4Close: true, noShield: true, hideSheildTip: true });
    lay.btnClose.on('click', this, this.endVideo);
  }
  private endVideo() {
    PlatformInterface.getMe().hideVideo();
  }
}
