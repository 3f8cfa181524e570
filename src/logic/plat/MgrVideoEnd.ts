/** The bar below a video, with the button that closes it. */

import { MgrCmn } from '#render/MgrCmn';
import { StageMgr } from '#render/StageMgr';
import { type Views, view } from '#views';
import { PlatformInterface } from './PlatformInterface';

export class MgrVideoEnd extends MgrCmn<Views['videoEnd']> {
  constructor() {
    super(view('videoEnd'));
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, {
      strict4Close: true,
      isMoment: true,
      hideSheildTip: true,
    });
  }
  override click2Close() {
    PlatformInterface.getMe().hideVideo();
  }
}
