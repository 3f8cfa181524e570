/** The in-house edition: testers enter an account, whose login parameters come from a service. */

import { classOf } from '#classes';
import { type Handler, handler, http, storage } from '#engine';
import { gameArgs } from '#utils/gameArgs';
import { callApp } from './nativeApp';
import { PlatformInterface } from './PlatformInterface';
import { page } from './page';

/** The last user; the password is never stored. */
export interface TestUser {
  openID: string;
  guest: boolean;
}

const USER_KEY = 'login.testUser';

export class PlatformInter extends PlatformInterface {
  override m_loadFont = true;
  /** Continues the login after an account was entered. */
  m_LoginFun: Handler | undefined;

  /** Undefined in all other editions. */
  static override getMe(): PlatformInter {
    const channel = PlatformInterface.getMe();
    return channel instanceof PlatformInter ? channel : (undefined as never);
  }

  override loadFont(_path: string, done: Handler) {
    done.run();
    if (page.PlatformClass) this.nativeMethod('jsLoaded');
  }
  nativeMethod(name: string, done?: Handler, ...argument: [unknown?]) {
    callApp('demo.JSBridge', name, done, ...argument);
  }

  // ---- logging in -------------------------------------------------------------------------------

  override SdkLogin(_argument?: unknown, done?: Handler) {
    this.m_LoginFun = done;
    this.ShowLogin();
  }
  ShowLogin() {
    classOf('ManagerLogin').getMe().showLogin(this.user);
  }

  DoLogin(account: string) {
    this.fetchParameters({ account }, handler(this, this.loggedIn));
  }
  private loggedIn(checkText: string) {
    classOf('ManagerLogin').getMe().TurnOff();
    this.m_LoginFun?.run(checkText);
  }

  // ---- test accounts ----------------------------------------------------------------------------

  get user(): TestUser | undefined {
    return this.TryProcJson(storage.getItem(USER_KEY) ?? '');
  }
  set user({ openID, guest }: TestUser) {
    storage.setItem(USER_KEY, JSON.stringify({ openID, guest }));
  }

  GetUserData(account: string, pwd: string, done: Handler) {
    this.askTestService('login.php', { account, pwd }, done);
  }

  /** Converts the last guest to an account, or registers a new user. */
  BindGuest(account: string, pwd: string, done: Handler) {
    this.askTestService('register.php', { account, pwd, openID: this.user?.openID }, done);
  }

  /** Registers and logs in a new guest. */
  GuestLoginAndReg() {
    this.askTestService('register.php', { guest: true }, handler(this, this.guestMade));
  }
  private guestMade({ userInfo }: { userInfo?: TestUser }) {
    if (!userInfo) return this.ShowLogin();
    this.user = userInfo;
    this.DoLogin(userInfo.openID);
  }

  private askTestService(name: string, body: object, done: Handler) {
    http.post(`${gameArgs.get('testAPIPath')}/${name}`, body, { answer: 'json', done });
  }
}
