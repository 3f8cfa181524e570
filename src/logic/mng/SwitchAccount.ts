/** Switches to another account in this browser, where accounts log in by name only. */

import { storage } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { MgrCmn } from '#render/MgrCmn';
import { type Taps, type Views, view } from '#views';
import { PlatformInterface } from '../plat/PlatformInterface';

/** Storage key read by the page when it requests the launch arguments. */
const KEY = 'account';

export class SwitchAccount extends MgrCmn<Views['account']> {
  override leavesOthers = true;

  constructor() {
    super(view('account'));
  }

  override Opened() {
    this.uiView!.txtName.text = LoginDefine.uidOfOs;
  }
  protected override taps(): Taps<'account'> {
    return { btnDone: this.change };
  }

  private change() {
    const name = this.uiView!.txtName.text.trim();
    this.TurnOff();
    if (!name || name === LoginDefine.uidOfOs) return;
    storage.setItem(KEY, name);
    // An account in the address would take precedence.
    const address = new URL(location.href);
    address.searchParams.delete(KEY);
    history.replaceState(null, '', address);
    PlatformInterface.getMe().ReloadGame(false);
  }
}
