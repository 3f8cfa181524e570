/**
 * Interface of an edition to its platform: accounts, payment, statistics, native pages. The game
 * only uses `PlatformInterface.getMe()`, and editions override what differs on their platforms.
 */

import { classOf } from '#classes';
import {
  browser,
  device,
  type Handler,
  handler,
  http,
  Image,
  Label,
  mainTimer,
  type Node,
  stage,
  storage,
} from '#engine';
import { BootStartorDefine } from '#enmu/startor';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { CmnFrame } from '#frame/CmnFrame';
import { gameArgs } from '#utils/gameArgs';
import { Logger } from '#utils/log/Logger';
import { LT } from '#utils/StrUtils';
import { GlobalRef } from '../cmn/GlobalRef';
import { note } from '../cmn/note';
import { RenderMgr } from '../cmn/RenderMgr';
import { GlobalData } from '../data/GlobalData';
import { recharge } from '../entity/recharge';
import { resPath } from '../loader/resTypes';
import { type ChannelInfo, ownInfo } from './channelInfo';
import { channelOf } from './editions';
import type { Video } from './PageVideo';
import { PlatformPayment } from './PlatformPayment';
import { page } from './page';

/** Configuration of the VIP service. */
export interface ShowConf {
  vipContent: Record<'content' | 'custom' | 'qrCodeUrl' | 'questionUrl' | 'title', string>;
  /** 0 if the service is disabled. */
  vipShowStatus: number;
  /** 0 for the game's own panel, otherwise the host's page. */
  vipShowType: number;
}

/** A login with its proof. */
type Login = Record<'timestamp' | 'openId' | 'gameId' | 'sign', string>;

/** Types of text that are checked for banned words. */
export const TextKind = { free: 0, chat: 1, name: 2, guild: 4 } as const;

interface TextDetails {
  msgType?: number;
  guildId?: unknown;
  guildName?: string;
}

const SYSTEMS = { IOS: device.isIOS, ANDROID: device.isAndroid, pc: device.isDesktop };
/** Delay before a failed request is retried, in ms. */
const RETRY_MS = 2000;
/** Only for services that require it: browsers first ask other hosts for permission. */
export const JSON_HEADERS = { 'Content-Type': 'application/json;charset=UTF-8' };

export const NOT_COPIED = '复制失败,当前设备暂不支持';

export class PlatformInterface extends PlatformPayment {
  private static s_Instance: PlatformInterface | undefined;

  /** The publisher's id of the game. */
  gameId = '';
  m_WX = false;
  /** The host loads the font. */
  m_loadFont = false;
  /** The loading view has a login button. */
  m_ShowLogin = true;
  /** The city has a button for screen recording. */
  m_allowRec = false;
  showGameClub = false;
  /** The player must accept the agreement at every login. */
  selectAgree = false;
  /** Height at the top that screens keep free. */
  safeAreaTop = 0;
  m_isbnObj: ChannelInfo | undefined;
  m_showConf: ShowConf | undefined;
  /** Games that show their logo. */
  readonly ShowLogoGameId = [gameArgs.get('logoGameId')];
  /** The current video, and the callback for its end. */
  private video: Video | undefined;
  private afterVideo: Handler | undefined;

  /** Returns the platform of the edition, created on first use. Throws for unknown editions. */
  static getMe(): PlatformInterface {
    PlatformInterface.s_Instance ??= channelOf(BootStartorDefine.s_ClientVerStr);
    return PlatformInterface.s_Instance;
  }

  /** Reads the launch arguments. */
  static InitPlatCfg() {
    BootStartorDefine.s_UrlStr = gameArgs.get('urlVal') ?? '';
    BootStartorDefine.s_ClientVerStr = gameArgs.get('cver') ?? BootStartorDefine.s_ClientVerStr;
    LoginDefine.ProcessParseData(BootStartorDefine.s_UrlStr);
    const channel = PlatformInterface.getMe();
    channel.gameId = page.chGameId ?? '';
    channel.scriptLoaded();
  }

  // ---- logging in and out -----------------------------------------------------------------------

  /**
   * Logs in on the platform. `done` receives a text for the login server to verify, if there is
   * one.
   */
  SdkLogin(argument?: unknown, done?: Handler) {
    if (!LoginDefine.s_Qid) {
      const again = handler(this, this.SdkLogin, [argument, done]);
      classOf('PanelTestLogin').getMe().open(again);
      return;
    }
    LoginDefine.s_Imei = page.extImei || LoginDefine.s_Qid;
    this.tellInfo(ownInfo());
    done?.run();
  }

  /** Verifies a login with the publisher; `done` is called only if it is valid. */
  protected checkSign(login: Login, done?: Handler) {
    http.post(gameArgs.get('loginCheckUrl') ?? '', login, {
      answer: 'json',
      done: handler(this, this.signChecked, [done]),
      failed: handler(this, this.signUnchecked, [login, done]),
    });
  }
  /** A network error doesn't reject the login: the request is retried. */
  private signUnchecked(login: Login, done: Handler | undefined, error: Error) {
    if (error.cause || error instanceof SyntaxError) this.signRefused();
    else mainTimer.once(RETRY_MS, this, this.checkSign, [login, done]);
  }
  private signChecked(done: Handler | undefined, answer: any) {
    if (answer?.code !== 0) return this.signRefused();
    Logger.getMe().debug('验证签名成功');
    done?.run();
  }
  private signRefused() {
    Logger.getMe().debug('签名验证失败');
    note('登录验证失败', handler(this, this.ReloadGame, [false]));
  }
  /** Requests login parameters; `done` receives their verification text once they are valid. */
  protected fetchParameters(
    user: { account: string } | { username: string },
    done?: Handler<[checkText: string]>,
  ) {
    const again = handler(this, this.fetchParameters, [user, done]);
    http.get(`${LoginDefine.getPfApiHost}/loginParam.php`, {
      query: user,
      done: handler(this, this.gotParameters, [done]),
      failed: handler(this, this.loginFailed, [again]),
    });
  }
  private gotParameters(done: Handler | undefined, text: string) {
    BootStartorDefine.s_UrlStr = text;
    LoginDefine.ProcessParseData(text);
    CmnFrame.GetIns.SetPro('system.urlVal', text);
    done?.run(LoginDefine.checkText);
  }
  protected loginFailed(again: Handler) {
    note('登录失败，请重试', again);
  }
  PlatLoginOut() {
    this.ReloadGame();
  }
  PlatSwitchAccount() {
    this.PlatLoginOut();
  }
  /** Whether the login screen may continue. */
  checkLogin(): boolean {
    return true;
  }
  configGameArgs(done: Handler) {
    done.run();
  }
  PlatEvt_Login() {
    this.initVipService();
  }
  follow(done: Handler) {
    LoginDefine.s_Followed = true;
    done.run();
  }
  queryFollowState(done: Handler) {
    done.run();
  }

  protected tellInfo(info: ChannelInfo) {
    this.m_isbnObj = info;
    GlobalRef.RpcTo('ChannelChk', info);
  }

  // ---- texts and names --------------------------------------------------------------------------

  /**
   * Checks a text before it is sent. `done` receives whether it is rejected, and the text to use
   * instead. The caller must wait for the answer; if there is none, the player is asked to try
   * again.
   */
  CheckForbidStr(text: string, done?: Handler, type: number = TextKind.free, extra?: TextDetails) {
    const record = {
      ...this.userData,
      ...this.signature(type),
      ...this.origin,
      act: 'chat',
      content: text,
      cid: LoginDefine.s_qdID,
      rechargeAmount: recharge.Total,
      ...(type === TextKind.guild && { guildId: extra?.guildId, guildName: extra?.guildName }),
      ...(type === TextKind.chat && { msgType: extra?.msgType }),
    };
    // Without a callback the request is only a report, so errors can be ignored.
    const failed = done && handler(this, this.checkFailed);
    this.sign(record, handler(this, this.askForbidden, [text, done, failed]), failed);
  }

  private askForbidden(
    text: string,
    done: Handler | undefined,
    failed: Handler | undefined,
    record: object,
  ) {
    http.post(gameArgs.get('forbidStrUrl') ?? '', record, {
      headers: JSON_HEADERS,
      answer: 'json',
      done: handler(this, this.toldForbidden, [text, done]),
      failed,
    });
  }

  private checkFailed() {
    classOf('TipMsg').message('请稍后再试');
  }

  private toldForbidden(text: string, done: Handler | undefined, answer: any) {
    const passes = answer?.code === 200 && answer.data?.status === 1;
    done?.run(!passes, passes ? answer.data.content : text);
  }

  /** Converts names in server records for display. */
  unSrvName(name: string): string {
    return name;
  }
  fakeSrvName(name: string): string {
    return name;
  }

  // ---- reports ----------------------------------------------------------------------------------

  /** The player's data as expected by external services. */
  get userData() {
    const { data } = GlobalData;
    return {
      roleId: String(data?.Only64ID ?? ''),
      roleName: LoginDefine.s_LoginRoleStr,
      roleLevel: GlobalData.MyLev(),
      serverId: LoginDefine.sid,
      serverName: LoginDefine.s_TheSvrName,
      roleVipLevel: GlobalData.VipLev,
      roleFight: String(GlobalData.GetFScore()),
      roleServerDay: data?.SvrOpenDay ?? 0,
    };
  }

  protected signature(type?: number) {
    return { type, signVer: 1, gameId: this.gameId, openId: LoginDefine.s_Qid, ts: Date.now() };
  }
  /** Package and device of a report. */
  protected get origin() {
    const { s_MyClientIP: userIp } = LoginDefine;
    return { pcode: page.chPacketCode, userIp, osType: systemName() };
  }

  /** Requests a signature for a record. Without one, `failed` is called instead of `done`. */
  protected sign(record: object, done: Handler<[signed: object]>, failed?: Handler) {
    http.post(gameArgs.get('vfRecordUserUrl') ?? '', record, {
      done: handler(this, this.signed, [record, done, failed]),
      failed,
    });
  }
  private signed(record: object, done: Handler, failed: Handler | undefined, sign: string) {
    if (sign) done.run({ ...record, sign });
    else failed?.run();
  }

  recordError(text: string, detail = '') {
    const address = gameArgs.get('errorLogURL');
    if (!address) return;
    const where =
      `${LoginDefine.s_Qid}${LoginDefine.s_MyClientIP}==>${LoginDefine.s_LoginRoleStr}==>` +
      `isIOS:${device.isIOS}gameId:${page.chGameId}packetCode:${page.chPacketCode}` +
      `cver:${BootStartorDefine.s_ClientVerStr}`;
    const errorInfo = `/${where}/${text}${detail && `\n${detail}`}`;
    http.get(address, { query: { errorInfo } });
  }

  // ---- versions and restarts --------------------------------------------------------------------

  /** Compares the version with the latest one; if they differ, the player has to update. */
  checkUpdateVer() {
    http.get(`${LoginDefine.getPfApiHost}/getVer.php`, {
      query: {
        cver: BootStartorDefine.s_ClientVerStr,
        gameId: page.chGameId,
        packetCode: page.chPacketCode,
        build: gameArgs.get('build'),
      },
      done: handler(this, this.compareVersion),
    });
  }
  private compareVersion(text: string) {
    const version = Number.parseInt(text, 10);
    if (version !== BootStartorDefine.s_CVer) this.ForceUpdate(version);
  }
  ForceUpdate(version: number) {
    const name = `${BootStartorDefine.s_CVer}.${version}`;
    const text = (Number.isNaN(version) ? '' : LT(201158, [name])) || '有新版本发布了';
    note(text, handler(this, this.ReloadGame, [false]));
  }

  /** Restarts the game. With `ask` hosts may ask the player first. */
  ReloadGame(_ask = true) {
    const cover = stage.addChild(new Image(resPath('uiCommon', 'dl_di2.jpg')));
    cover.zOrder = Number.MAX_SAFE_INTEGER;
    cover.top = cover.bottom = cover.left = cover.right = 0;
    mainTimer.onceFrame(this, this.reloadPage);
    mainTimer.once(RETRY_MS, this, showRetryMessage, [cover]);
  }
  /** Reloads only when the page is available, as the browser would show an error page otherwise. */
  private reloadPage() {
    const { location } = globalThis;
    http.get(location.href, {
      done: handler(location, location.reload),
      failed: handler(null, () => mainTimer.once(RETRY_MS, this, this.reloadPage)),
    });
  }

  // ---- services ---------------------------------------------------------------------------------

  /** Whether the city has a customer service button. */
  showNormalService(): boolean {
    return false;
  }
  initVipService() {
    const vipContent = { content: '', custom: '', qrCodeUrl: '', questionUrl: '', title: '' };
    this.takeConf({ vipContent, vipShowStatus: 1, vipShowType: 0 });
  }
  protected takeConf(conf: ShowConf | undefined) {
    if (!conf) return;
    this.m_showConf = conf;
    GlobalRef.RpcTo('UIE_Config_Update', conf);
  }
  /** Whether the player has spent enough and reached the level for the VIP service. */
  isVipServiceShow(
    service: { errCode: number; data?: { historyRmb: number; lv: number } } | undefined,
    recharge: { nMoney: number } | undefined,
  ): boolean {
    const wanted = service?.errCode === 0 ? service.data : undefined;
    if (!this.m_showConf?.vipShowStatus || !wanted || !recharge) return false;
    const hasPaid = recharge.nMoney >= 10 * wanted.historyRmb;
    return hasPaid && GlobalData.MyLev() >= wanted.lv && GlobalRef.s_FOpen.FunOK(166);
  }
  /** Editions without a page of the host use the game's own panel. */
  override sdkVipService() {
    GlobalRef.m_vipService.TurnOn();
  }
  showVipPanel() {
    if (this.m_showConf?.vipShowType) this.sdkVipService();
    else GlobalRef.m_vipService.TurnOn();
  }
  /** Tells the player whether it was copied. */
  ClipCopy(text: string, copied = '已复制') {
    const { message } = classOf('TipMsg');
    browser.copy(text, handler(null, message, [copied]), handler(null, message, [NOT_COPIED]));
  }
  openUrl({ url }: { url: string; title?: string }) {
    browser.open(url);
  }
  /** Shows a video with its close button; `ended` is called when it has ended or was closed. */
  protected showVideo(video: Video, ended?: Handler) {
    if (this.video) this.hideVideo();
    this.video = video;
    this.afterVideo = ended;
    classOf('MgrVideoEnd').getMe().TurnOn();
  }
  hideVideo(remove = true) {
    const { video, afterVideo } = this;
    this.afterVideo = undefined;
    if (remove) {
      this.video = undefined;
      video?.pause();
      video?.destroy();
    }
    classOf('MgrVideoEnd').getMe().TurnOff();
    afterVideo?.run();
  }
  getClubData(done: Handler) {
    const entry = (type: number, value: number) => ({ dataType: { type }, value });
    done.run({ data: { dataList: [entry(4, 8), entry(5, 9)] } });
  }
  /** On one platform, subscriptions are confirmed automatically. */
  platSubscribe() {
    const platform = gameArgs.get('platform');
    if (!platform || platform !== gameArgs.get('subscribePlatform')) return;
    mainTimer.once(2000, this, this.subscribed);
  }
  private subscribed() {
    RenderMgr._this.HandlerCmdLogic('SubscribeCb');
  }

  // ---- desktop shortcut -------------------------------------------------------------------------

  checkShortcut(done: Handler) {
    done.run(this.isLaunchFromShortcut());
  }
  addShortcut() {
    storage.setItem(shortcutKey(), '1');
    RenderMgr._this.HandlerCmdLogic('Update_AddShortcut');
  }
  isLaunchFromShortcut(): string | boolean | null {
    return storage.getItem(shortcutKey());
  }
  isShowShortcutBtn(): boolean {
    return false;
  }
  /** Whether the game can be added to the desktop. If not, the player is told why. */
  canAddShortcut(): boolean {
    return true;
  }
  isShowShareBtn(): boolean {
    return false;
  }

  // ---- feature flags ----------------------------------------------------------------------------

  isShowGameLogo(): boolean {
    return !!this.gameId && this.ShowLogoGameId.includes(this.gameId);
  }
  get showTJ(): boolean {
    return !gameArgs.get('hideTj');
  }
  get showPR(): boolean {
    return Number(gameArgs.get('showPR')) === 1;
  }
  get isChange() {
    return gameArgs.get('isChange');
  }
  get hdTranGear() {
    return gameArgs.get('hdTranGear');
  }
  get PGameIcon(): string {
    return resPath('icon', 'gameicon.png');
  }
  /** Whether there are rewarded videos; no edition has any. */
  readonly CanShowAD: boolean = false;
  readonly Added2Desk: boolean = true;
  readonly scene: number = 0;
  get query(): Record<string, string> {
    return {};
  }
  get ShareParms(): string {
    return `masterId=${LoginDefine.s_LoginOnlyID}`;
  }
  GetAdByPos(position: number): string {
    return String(position);
  }

  TryProcJson(text: string): any {
    try {
      return JSON.parse(text);
    } catch {
      return undefined;
    }
  }
}

const shortcutKey = () => `${LoginDefine.s_LoginOnlyID}addedShortcut`;

/** Hard-coded, as the table of texts may not be available. */
function showRetryMessage(cover: Node) {
  const words = new Label('暂时连不上服务器，正在重试\n连上后会自动继续，不用刷新');
  Object.assign(words, { fontSize: 28, color: '#ffffff', stroke: 4, leading: 12, align: 'center' });
  Object.assign(words, { centerX: 0, bottom: 240 });
  cover.addChild(words);
}

function systemName(): string {
  return Object.entries(SYSTEMS).find(([, isIt]) => isIt)?.[0] ?? 'unknown';
}
