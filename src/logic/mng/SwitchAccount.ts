/** Switches to another account in this browser, where accounts log in by name only. */

import { handler, http } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { aboveAll } from '#render/LayCfg';
import { MgrCmn } from '#render/MgrCmn';
import { StageMgr } from '#render/StageMgr';
import { type Taps, type Views, view } from '#views';
import { putAccountInAddress } from '../plat/accountInAddress';
import { PlatformInterface } from '../plat/PlatformInterface';
import { page } from '../plat/page';

export class SwitchAccount extends MgrCmn<Views['account']> {
  constructor() {
    super(view('account'));
  }

  /** The login screen lies above all panels. */
  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, aboveAll());
  }

  override Opened() {
    this.uiView!.txtName.text = LoginDefine.uidOfOs;
  }
  protected override taps(): Taps<'account'> {
    return { btnDone: this.change, bg: this.TurnOff };
  }

  private change() {
    const name = this.uiView!.txtName.text.trim();
    this.TurnOff();
    if (!name || name === LoginDefine.uidOfOs) return;
    putAccountInAddress(name);
    const channel = PlatformInterface.getMe();
    const reload = handler(channel, channel.ReloadGame, [false]);
    // The address alone may be a friend's, which doesn't change the browser's own account.
    http.post(page.gameArgsUrl!, { account: name }, { done: reload, failed: reload });
  }
}
