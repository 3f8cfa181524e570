/**
 * The way of an edition to the world outside: accounts, payment, reports, the host's own pages. The game never asks
 * which edition it is and calls `PlatformInterface.getMe()`; editions override what their hosts do otherwise.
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

/** How the VIP service is offered. */
export interface ShowConf {
  vipContent: Record<'content' | 'custom' | 'qrCodeUrl' | 'questionUrl' | 'title', string>;
  /** Not 0: it is offered. */
  vipShowStatus: number;
  /** 0 is the game's own panel, all else the host's page. */
  vipShowType: number;
}

/** Who has logged in, and what proves it. */
type Login = Record<'timestamp' | 'openId' | 'gameId' | 'sign', string>;

/** Kinds of text that are checked for forbidden words. */
export const TextKind = { free: 0, chat: 1, name: 2, guild: 4 } as const;

interface TextDetails {
  msgType?: number;
  guildId?: unknown;
  guildName?: string;
}

const SYSTEMS = { IOS: device.isIOS, ANDROID: device.isAndroid, pc: device.isDesktop };
/** After so long it is tried again whether the page can be had, in ms. */
const RETRY = 2000;
/** What stands in place of a signature that login parameters didn't bring. */
const UNSIGNED = 'empty';

export class PlatformInterface extends PlatformPayment {
  private static s_Instance: PlatformInterface | undefined;

  /** The publisher's id of the game. */
  gameId = '';
  /** Inside a mini-game host. */
  m_WX = false;
  /** The channel loads the font itself. */
  m_loadFont = false;
  /** The loading view has a button to log in. */
  m_ShowLogin = true;
  /** The city has a button to record the screen. */
  m_allowRec = false;
  showGameClub = false;
  /** The agreement has to be ticked at every login. */
  selectAgree = false;
  /** Height that screens leave free at the top. */
  safeAreaTop = 0;
  m_isbnObj: ChannelInfo | undefined;
  m_showConf: ShowConf | undefined;
  /** The games that show their logo. */
  readonly ShowLogoGameId = [gameArgs.get('logoGameId')];
  /** The video that is shown, and what follows it. */
  private video: Video | undefined;
  private afterVideo: Handler | undefined;

  /** The one channel, chosen by the edition on the first call. Throws for an edition that there isn't. */
  static getMe(): PlatformInterface {
    PlatformInterface.s_Instance ??= channelOf(BootStartorDefine.s_ClientVerStr);
    return PlatformInterface.s_Instance;
  }

  /** Reads what the client was started with. */
  static InitPlatCfg() {
    BootStartorDefine.s_UrlStr = gameArgs.get('urlVal') ?? '';
    BootStartorDefine.s_ClientVerStr = gameArgs.get('cver') ?? BootStartorDefine.s_ClientVerStr;
    LoginDefine.ProcessParseData(BootStartorDefine.s_UrlStr);
    const channel = PlatformInterface.getMe();
    channel.gameId = page.chGameId ?? '';
    channel.scriptLoaded();
  }

  // ---- logging in and out -----------------------------------------------------------------------

  /** Logs in at the channel; `done` gets what the login server wants to check, if anything. */
  SdkLogin(argument?: unknown, done?: Handler) {
    if (!LoginDefine.s_Qid) {
      const again = handler(this, this.SdkLogin, [argument, done]);
      classOf('PanelTestLogin').getMe().open(again);
      return;
    }
    LoginDefine.s_Imei = page.extImei || LoginDefine.s_Qid;
    this.tellInfo(ownInfo());
    this.checkParameters(done);
  }

  /** Login parameters that are signed are good only if the publisher says so. */
  protected checkParameters(done?: Handler) {
    const { s_Login_Time: timestamp, s_Qid: openId, s_Login_Sign: sign } = LoginDefine;
    if (sign === UNSIGNED) done?.run();
    else this.checkSign({ timestamp, openId, gameId: this.gameId, sign }, done);
  }

  /** Has the publisher check a login; `done` is called only for a good one. */
  protected checkSign(login: Login, done?: Handler) {
    http.post(gameArgs.get('loginCheckUrl') ?? '', login, {
      answer: 'json',
      done: handler(this, this.signChecked, [done]),
      failed: handler(this, this.signUnchecked, [login, done]),
    });
  }
  /** Without any answer nothing is refused yet: the line or the server may be back soon. */
  private signUnchecked(login: Login, done: Handler | undefined, error: Error) {
    if (error.cause || error instanceof SyntaxError) this.signRefused();
    else mainTimer.once(RETRY, this, this.checkSign, [login, done]);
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
  /** Fetches login parameters; `done` gets their check text as soon as they are known to be good. */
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
    this.checkParameters(done && handler(done, done.run, [LoginDefine.checkText]));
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
  /** Whether the login screen may go on. */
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
   * Asks whether a text may be sent. `done` gets whether it is refused, and the text to use from then on.
   * Nothing goes on before the answer; when none comes, the player is told to try again.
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
    // Where nobody waits for it, nobody misses it.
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
      answer: 'json',
      done: handler(this, this.toldForbidden, [text, done]),
      failed,
    });
  }

  private checkFailed() {
    classOf('TipMsg').message('请稍后重试');
  }

  private toldForbidden(text: string, done: Handler | undefined, answer: any) {
    const passes = answer?.code === 200 && answer.data?.status === 1;
    done?.run(!passes, passes ? answer.data.content : text);
  }

  /** How names from server records are shown. */
  unSrvName(name: string): string {
    return name;
  }
  fakeSrvName(name: string): string {
    return name;
  }

  // ---- reports ----------------------------------------------------------------------------------

  /** The player, as services know him. */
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
  /** The package and the device that a record comes from. */
  protected get origin() {
    const { s_MyClientIP: userIp } = LoginDefine;
    return { pcode: page.chPacketCode, userIp, osType: systemName() };
  }

  /** Has a record signed and hands it on; one that isn't signed goes nowhere, and `failed` is called. */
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

  /** Asks for the newest version; with another one than this, the player has to update. */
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

  /** Begins anew, with `ask` only if the player wants to; without a host he isn't asked. */
  ReloadGame(_ask = true) {
    const cover = stage.addChild(new Image(resPath('uiCommon', 'dl_di2.jpg')));
    cover.zOrder = Number.MAX_SAFE_INTEGER;
    cover.top = cover.bottom = cover.left = cover.right = 0;
    mainTimer.onceFrame(this, this.reloadPage);
    mainTimer.once(RETRY, this, tellOfTries, [cover]);
  }
  /** While the page can't be had, the browser would show nothing but that. */
  private reloadPage() {
    const { location } = globalThis;
    http.get(location.href, {
      done: handler(location, location.reload),
      failed: handler(null, () => mainTimer.once(RETRY, this, this.reloadPage)),
    });
  }

  // ---- services ---------------------------------------------------------------------------------

  /** Whether the city has a button for the customer service. */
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
  /** Whether this player has paid and grown enough for the VIP service. */
  isVipServiceShow(
    service: { errCode: number; data?: { historyRmb: number; lv: number } } | undefined,
    recharge: { nMoney: number } | undefined,
  ): boolean {
    const wanted = service?.errCode === 0 ? service.data : undefined;
    if (!this.m_showConf?.vipShowStatus || !wanted || !recharge) return false;
    const hasPaid = recharge.nMoney >= 10 * wanted.historyRmb;
    return hasPaid && GlobalData.MyLev() >= wanted.lv && GlobalRef.s_FOpen.FunOK(166);
  }
  showVipPanel() {
    if (this.m_showConf?.vipShowType) this.sdkVipService();
    else GlobalRef.m_vipService.TurnOn();
  }
  ClipCopy(text: string) {
    browser.copy(text);
  }
  openUrl({ url }: { url: string; title?: string }) {
    browser.open(url);
  }
  /** Shows a video under the button that closes it; `ended` is called when it is over or closed. */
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
  /** One platform answers a subscription at once. */
  platSubscribe() {
    const platform = gameArgs.get('platform');
    if (!platform || platform !== gameArgs.get('subscribePlatform')) return;
    mainTimer.once(2000, this, this.subscribed);
  }
  private subscribed() {
    RenderMgr._this.HandlerCmdLogic('SubscribeCb');
  }

  // ---- the game's icon on the desktop -----------------------------------------------------------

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
  isShowShareBtn(): boolean {
    return false;
  }

  // ---- switches ---------------------------------------------------------------------------------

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
  /** Whether there are videos that bring rewards: in no edition. */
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

/** The table of texts may be missing, too. */
function tellOfTries(cover: Node) {
  const words = new Label('暂时连不上服务器，正在重试\n连上后会自动继续，不用刷新');
  Object.assign(words, { fontSize: 28, color: '#ffffff', stroke: 4, leading: 12, align: 'center' });
  Object.assign(words, { centerX: 0, bottom: 240 });
  cover.addChild(words);
}

function systemName(): string {
  return Object.entries(SYSTEMS).find(([, isIt]) => isIt)?.[0] ?? 'unknown';
}
