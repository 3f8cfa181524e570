/**
 * Base class of the publisher's editions: accounts, payments and reports go through the publisher.
 */

import { type Handler, handler } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalData } from '../data/GlobalData';
import { PlatformInterface } from './PlatformInterface';
import type { Goods, OrderAnswer } from './PlatformPayment';
import { page } from './page';

/** The publisher's login result. */
export interface PublisherLogin {
  openId: string;
  /** The distribution channel of the player. */
  cid: number;
  gameId: string;
  /** Signature and its timestamp. */
  sign: string;
  ts: string;
}

/** Types of reports. */
const Report = { server: 1, role: 2, login: 3, level: 4 } as const;

export abstract class PlatformPublisher extends PlatformInterface {
  /** Starts the publisher's login; if it fails, `done` receives a value without an account. */
  protected abstract askLogin(done: Handler): void;
  protected abstract logOut(): void;
  protected abstract purchase(order: unknown): void;
  /** Sends a signed record of the player. */
  protected abstract report(record: object): void;

  // ---- the account ------------------------------------------------------------------------------

  override SdkLogin(_argument?: unknown, done?: Handler) {
    this.askLogin(handler(this, this.gotLogin, [done]));
  }
  private gotLogin(done: Handler | undefined, login?: Partial<PublisherLogin>) {
    const { openId, cid = 0, gameId = '', sign = '', ts = '' } = login ?? {};
    if (!openId) return this.loginFailed(handler(this, this.SdkLogin, [undefined, done]));
    LoginDefine.s_Qid = openId;
    LoginDefine.s_qdID = cid;
    this.checkSign({ timestamp: ts, openId, gameId, sign }, done);
  }

  override PlatLoginOut() {
    this.logOut();
    this.ReloadGame();
  }

  // ---- payment ----------------------------------------------------------------------------------

  override getRechargeData(goods: Goods, exts = ''): string {
    return super.getRechargeData(goods, exts, {
      nonce: LoginDefine.s_Nonce,
      score: String(GlobalData.GetFScore()),
      vip: GlobalData.VipLev,
      gameId: this.gameId,
      packetCode: page.chPacketCode,
    });
  }

  override SdkRecharge(answer?: OrderAnswer) {
    if (answer) this.purchase(answer[0] ?? answer);
  }

  // ---- reports ----------------------------------------------------------------------------------

  recordUser(type: number, record: object = this.userData) {
    this.sign({ ...record, ...this.signature(type) }, handler(this, this.report));
  }

  /** There is no character yet. */
  override selectServer(serverId: number, serverName: string) {
    const role = { roleId: '', roleName: '', roleLevel: '', roleFight: '', roleServerDay: '' };
    this.recordUser(Report.server, { ...role, roleVipLevel: 0, serverId, serverName });
  }
  override PlatEvt_CreatePlayer(name: string, id: unknown) {
    this.recordUser(Report.role, this.newRole(name, id));
  }
  override PlatEvt_Login() {
    this.recordUser(Report.login);
  }
  override PlatEvt_LevUp() {
    this.recordUser(Report.level);
  }

  protected newRole(roleName: string, id: unknown) {
    return { ...this.userData, roleName, roleId: String(id), roleLevel: 1 };
  }
}
