/** The in-house edition: testers type an account and get its login parameters from a service. */

import { classOf } from '#classes';
import { type Handler, handler, http } from '#engine';
import { BootStartorDefine } from '#enmu/startor';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { CmnFrame } from '#frame/CmnFrame';
import { PlatformInterface } from './PlatformInterface';

export class PlatformInter extends PlatformInterface {
  override m_loadFont = true;
  /** Goes on with the login once an account was typed. */
  m_LoginFun: Handler | undefined;
  m_CheckParm = '';

  /** Nothing in all other editions. */
  static override getMe(): PlatformInter {
    const channel = PlatformInterface.getMe();
    return channel instanceof PlatformInter ? channel : (undefined as never);
  }

  override loadFont(_path: string, done: Handler) {
    done.run();
  }

  override SdkLogin(_argument?: unknown, done?: Handler) {
    this.m_LoginFun = done;
    this.ShowLogin();
  }
  ShowLogin() {
    classOf('ManagerLogin').getMe().showLogin();
  }

  DoLogin(account: string) {
    http.get(`${LoginDefine.getPfApiHost}/loginParam.php`, {
      query: { account },
      done: handler(this, this.gotParameters),
    });
  }

  private gotParameters(text: string) {
    BootStartorDefine.s_UrlStr = text;
    LoginDefine.ProcessParseData(text);
    CmnFrame.GetIns.SetPro('system.urlVal', text);
    this.m_CheckParm = LoginDefine.checkText;
    this.checkParameters(handler(this, this.loggedIn));
  }
  private loggedIn() {
    this.m_LoginFun?.run(this.m_CheckParm);
  }
}
