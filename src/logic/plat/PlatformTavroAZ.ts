/** The publisher's Android edition, which calls methods of the surrounding app. */

import { browser, type Handler, handler } from '#engine';
import { callApp } from './nativeApp';
import { PlatformPublisher } from './PlatformPublisher';
import { page } from './page';

/** Pages of the app. */
const AppPage = { service: 2, vip: 4 } as const;
/** The first app version that can restart the game. */
const RESTARTS = 10;

export class PlatformTavroAZ extends PlatformPublisher {
  nativeMethod(name: string, done?: Handler, ...argument: [unknown?]) {
    callApp('com.qorvex.tamsile.JSBridge', name, done, ...argument);
  }

  override setPackageName() {
    this.nativeMethod('setPackageName');
  }
  /** From now on the app may call methods of this object. */
  override scriptLoaded() {
    page.channel = this;
    this.nativeMethod('scriptLoaded');
  }

  protected override askLogin(done: Handler) {
    this.nativeMethod('login', handler(this, this.loggedIn, [done]));
  }
  /** The response also contains information about the game. */
  private loggedIn(done: Handler, text: string) {
    const login = this.TryProcJson(text) ?? {};
    if (login.openId) this.tellInfo(login);
    done.run(login);
  }
  protected override logOut() {
    this.nativeMethod('logout');
  }
  protected override purchase(order: unknown) {
    this.nativeMethod('purchase', undefined, order);
  }
  protected override report(record: object) {
    this.nativeMethod('userReport', undefined, record);
  }

  override openUrl(request: { url: string; title?: string }) {
    if (browser.isPage(request.url)) this.nativeMethod('openURL', undefined, request);
  }
  override normalService() {
    this.showSdkView(AppPage.service);
  }
  override sdkVipService() {
    this.showSdkView(AppPage.vip);
  }
  override showSdkView(type: number) {
    this.nativeMethod('showSdkView', undefined, { ...this.userData, ...this.signature(type) });
  }
  /** Called by the app. */
  override onConfigUpdate(text: string) {
    this.takeConf(this.TryProcJson(text));
  }

  override ReloadGame(ask = true) {
    if (page.apkVer && Number(page.apkVer) < RESTARTS) super.ReloadGame(ask);
    else this.nativeMethod('restart');
  }
}
