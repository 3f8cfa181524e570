/** Switches to another account in this browser, where accounts log in by name only. */

import { handler, http } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { aboveAll } from '#render/LayCfg';
import { MgrCmn } from '#render/MgrCmn';
import { TipBox } from '#render/msgBox/TipBox';
import { StageMgr } from '#render/StageMgr';
import { TipMsg } from '#render/tips/TipMsg';
import { cStr } from '#utils/RichTextUtils';
import { type Taps, type Views, view } from '#views';
import { putAccountInAddress } from '../plat/accountInAddress';
import { PlatformInterface } from '../plat/PlatformInterface';
import { page } from '../plat/page';
import type { ServerList } from '../startor/ViewLogonToken';

const NO_LIST = 101860;

export class SwitchAccount extends MgrCmn<Views['account']> {
  constructor() {
    super(view('account'));
  }

  /** The login screen lies above all panels. */
  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, aboveAll());
  }

  /** The server has invented most names, so players must see theirs to find back to it. */
  override Opened() {
    const { txtName, labOwn } = this.uiView!;
    txtName.text = LoginDefine.uidOfOs;
    labOwn.text = `现在的账号是${LoginDefine.uidOfOs}\n记住它，以后好换回来`;
  }
  protected override taps(): Taps<'account'> {
    return { btnDone: this.change, bg: this.TurnOff };
  }

  private change() {
    const name = this.uiView!.txtName.text.trim();
    this.TurnOff();
    if (!name || name === LoginDefine.uidOfOs) return;
    http.get(`${LoginDefine.getPfApiHost}/serverlist.php`, {
      query: { account: name },
      answer: 'json',
      done: handler(this, this.check, [name]),
      failed: handler(this, this.checkFailed, [name]),
    });
  }

  /** Asks before a mistyped name leads to a new character. */
  private check(name: string, { data }: ServerList) {
    if (data.some(({ role }) => role)) return this.enter(name);
    const question = cStr(`${name}还没有角色，要新建一个吗？`, '#151515', 24);
    TipBox.STip(question, handler(this, this.enter, [name]), handler(this, this.correct, [name]));
  }

  /** Without the list, the login would fail, too. */
  private checkFailed(name: string) {
    TipMsg.messageLocal(NO_LIST);
    this.correct(name);
  }

  private correct(name: string) {
    const fill = () => {
      this.uiView!.txtName.text = name;
    };
    this.openThen(handler(this, fill));
  }

  private enter(name: string) {
    putAccountInAddress(name);
    const channel = PlatformInterface.getMe();
    const reload = handler(channel, channel.ReloadGame, [false]);
    // The address alone may be a friend's, which doesn't change the browser's own account.
    http.post(page.gameArgsUrl!, { account: name }, { done: reload, failed: reload });
  }
}
