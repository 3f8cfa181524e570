/**
 * The publisher's web edition, based on the SDK that the page provides for accounts and payments.
 */

import { create, type Handler, handler } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { type Answers, answers } from './answers';
import type { ChannelInfo } from './channelInfo';
import { PageVideo } from './PageVideo';
import type { ShowConf } from './PlatformInterface';
import { PlatformPublisher, type PublisherLogin } from './PlatformPublisher';
import { page } from './page';

/** Each method takes a single object. Some SDKs lack some methods. */
export type UnionSDK = Partial<Record<string, (request: Answers & { data?: any }) => void>>;

/** Type of the request for the VIP service's configuration. */
const VIP_SERVICE = 2;

export class PlatformTavroH5 extends PlatformPublisher {
  /**
   * The page's SDK is looked up once, at construction, so it must be there before the object is
   * created.
   */
  readonly unionSDK = page.UnionSDK;

  created() {
    if (this.unionSDK) this.initSDK();
  }

  initSDK() {
    this.ask('init', undefined, handler(this, this.begun));
  }
  /**
   * The package code of the page stays unless the answer brings one. A new one must be stored in
   * `page`, because `getRechargeData` reads it there for each order.
   */
  private begun({ data }: { data?: ChannelInfo }) {
    if (!data) return;
    this.tellInfo(data);
    if (data.unionPacketCode) page.chPacketCode = data.unionPacketCode;
  }

  /** Calls the SDK. If the method is missing or fails, only `failed` is called. */
  protected ask(operation: string, data?: unknown, done?: Handler, failed?: Handler) {
    // `answers` queues the result, so the handlers run in a later frame even if the method is
    // missing and `fail` is called right here.
    const { success, fail } = answers(operation, done, failed);
    const request = { data, success, fail };
    if (this.unionSDK?.[operation]) this.unionSDK[operation](request);
    else fail();
  }
  /** Checks first whether the SDK supports the method on this platform. */
  protected askIfAvailable(operation: string, data?: unknown, done?: Handler, failed?: Handler) {
    // The real call is bound as the callback of the check and is made only if that succeeds.
    // `failed` belongs to both steps but runs at most once, since a failed check ends the chain.
    const ask = handler(this, this.ask, [operation, data, done, failed]);
    this.ask('isAvailable', { apiName: operation }, ask, failed);
  }

  // ---- the account, payment and reports ---------------------------------------------------------

  protected override askLogin(done: Handler) {
    // `done` serves both outcomes. A failure runs it without a value, so `gotLogin` finds no
    // `openId` and goes to `loginFailed`.
    this.ask('login', undefined, handler(this, this.loggedIn, [done]), done);
  }
  private loggedIn(done: Handler, answer?: { data?: Partial<PublisherLogin> }) {
    done.run(answer?.data);
  }
  protected override logOut() {
    this.ask('logout');
  }
  protected override purchase(order: unknown) {
    // `initSubsidy` runs after success only, so an edition with discounts fetches them anew after
    // a purchase.
    this.ask('purchase', order, handler(this, this.initSubsidy));
  }
  protected override report(record: object) {
    this.ask('report', record);
  }

  /**
   * The base class builds its signed record from this method too, so `eventName` reaches both
   * reports of a new character.
   */
  protected override newRole(name: string, id: unknown) {
    return { ...super.newRole(name, id), eventName: 'createRole' };
  }
  override PlatEvt_CreatePlayer(name: string, id: unknown) {
    super.PlatEvt_CreatePlayer(name, id);
    this.askIfAvailable('reportEvent', this.newRole(name, id));
  }
  override PlatEvt_Login() {
    super.PlatEvt_Login();
    this.askIfAvailable('reportEvent', { ...this.userData, eventName: 'login' });
    this.initVipService();
  }

  // ---- services ---------------------------------------------------------------------------------

  override initVipService() {
    const record = { ...this.userData, ...this.signature(VIP_SERVICE) };
    this.sign(record, handler(this, this.askConf));
  }
  /**
   * `sign` passes the signed record in. A subclass that overrides this step keeps the signing
   * before it.
   */
  protected askConf(record: object) {
    this.askIfAvailable('unionDynamicFunctionConfig', record, handler(this, this.gotConf));
  }
  protected gotConf({ data }: { data?: ShowConf }) {
    this.takeConf(data);
  }

  override normalService() {
    this.askIfAvailable('jumpService');
  }

  override shareGame(title = '', content = '', done?: Handler) {
    this.askIfAvailable(
      'share',
      this.invitation(title, content),
      handler(this, this.shared, [done]),
    );
  }
  private shared(done?: Handler) {
    done?.run();
  }
  protected invitation(title: string, content: string) {
    // `s_Qid` is the `openId` stored by `gotLogin`, so the invitation must be built after the
    // login: for `abc`, `ext` becomes `uid=abc`.
    const { s_TheGameUrl: icon, s_Qid } = LoginDefine;
    return { title, content, icon, ext: `uid=${s_Qid}` };
  }

  override playVideo(address: string, ended?: Handler) {
    this.showVideo(create(PageVideo, address, handler(this, this.hideVideo)), ended);
  }
}
