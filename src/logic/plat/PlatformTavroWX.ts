/**
 * The publisher's edition for the mini-games of WeChat, with the publisher's SDK and a host instead
 * of a browser.
 */

import { classOf } from '#classes';
import { device, type Handler, handler, http, type Node, queueResult } from '#engine';
import { gameArgs } from '#utils/gameArgs';
import { Logger } from '#utils/log/Logger';
import { LT } from '#utils/StrUtils';
import { GlobalRef } from '../cmn/GlobalRef';
import { answers } from './answers';
import { type ClubButton, joinHost, loadHostFont, type MiniGameHost, pixelOf } from './miniGame';
import { VIDEO_BAR } from './PageVideo';
import { JSON_HEADERS, NOT_COPIED } from './PlatformInterface';
import { PlatformTavroH5 } from './PlatformTavroH5';
import { page } from './page';

/**
 * Size in units of the game, which `createClubButton` converts. At half a host pixel per unit, 262
 * x 68 becomes 131 x 34.
 */
const CLUB_BUTTON = { width: 262, height: 68 };
/** Data requested from the host's game club. */
const CLUB_DATA = [{ type: 4 }, { type: 5 }];

/**
 * Requests to the publisher go through `ask`, while `m_wxBridge` is called directly for fonts,
 * videos, the clipboard and the club button. A subclass changes the host by overriding that field.
 */
export class PlatformTavroWX extends PlatformTavroH5 {
  override m_WX = true;
  override m_loadFont = true;
  override selectAgree = true;
  override showGameClub = true;
  readonly m_wxBridge: MiniGameHost | undefined = page.wx;
  m_clubBtn: ClubButton | undefined;
  /**
   * Spread last in `playVideo`, so an entry here wins over a common one.
   */
  protected readonly videoOptions: object = {
    controls: true,
    showProgress: true,
    showProgressInControlMode: true,
    enableProgressGesture: false,
  };

  /**
   * `created` has already checked the SDK, and this adds the check for the host. Without a host,
   * neither is started.
   */
  override initSDK() {
    if (!this.m_wxBridge) return;
    super.initSDK();
    joinHost(this, this.m_wxBridge);
  }

  /** Called when the player returns from the host's pages. */
  override onGameFocus() {
    GlobalRef.RpcTo('UIE_OnGameFocus');
  }

  override ReloadGame(_ask = true) {
    this.m_wxBridge?.restartMiniProgram();
  }
  override PlatLoginOut() {
    this.ReloadGame();
  }

  override loadFont(path: string, done: Handler) {
    if (device.isIOS || !this.m_wxBridge) done.run();
    else loadHostFont(this.m_wxBridge, path, done);
  }

  // ---- payment ----------------------------------------------------------------------------------

  /** On other systems than iOS, the launch arguments don't matter. */
  override canPay(showMessage = false): boolean {
    // The message is suppressed where the second condition allows the payment anyway; otherwise
    // the player would read a refusal although paying works.
    return super.canPay(showMessage && device.isIOS) || !device.isIOS;
  }
  /** Purchases may be hidden although they are available. */
  override inReview(): boolean {
    // Asks the inherited check, not the override above: on Android without a recharge argument,
    // `canPay` is true and this is true as well.
    return !super.canPay();
  }

  // ---- texts ------------------------------------------------------------------------------------

  /**
   * The host decides and returns the text to use, and the publisher receives a copy. If the host
   * has no such service, the publisher decides.
   */
  override CheckForbidStr(text: string, done?: Handler, type?: number, extra?: object) {
    const askPublisher = (answer?: Handler) => super.CheckForbidStr(text, answer, type, extra);
    // The first value tells whether the text is refused. An empty or missing answer of the host
    // falls back to the player's own text.
    const allowed = (answer?: { data?: string }) => done?.run(false, answer?.data || text);
    const refused = () => done?.run(true, text);
    const askHost = () => {
      // Without a callback, so the publisher's verdict is dropped and `done` isn't run by both.
      askPublisher();
      this.ask('checkMessage', { content: text }, handler(this, allowed), handler(this, refused));
    };
    const request = { apiName: 'checkMessage' };
    // `askIfAvailable` doesn't fit here, because it has one callback for both failures: a missing
    // service must lead to the publisher, a failed check of the text to `refused`.
    this.ask('isAvailable', request, handler(this, askHost), handler(this, askPublisher, [done]));
  }

  override ClipCopy(content: string) {
    this.ask('copyText', { content }, ...this.copied);
  }
  doCopy(data: string) {
    this.m_wxBridge?.setClipboardData({ data, ...answers('setClipboardData', ...this.copied) });
  }
  /**
   * Success comes first, as `ask` and `answers` expect when the pair is spread. `message` runs
   * without its class as `this` and so must not depend on it.
   */
  private get copied(): [Handler, Handler] {
    const { message } = classOf('TipMsg');
    return [handler(null, message, ['复制成功']), handler(null, message, [NOT_COPIED])];
  }

  // ---- services ---------------------------------------------------------------------------------

  override PlatEvt_Login() {
    super.PlatEvt_Login();
    this.askIfAvailable('initShare', this.invitation(LT(100908), LT(200669)));
  }

  override showNormalService(): boolean {
    return true;
  }

  protected override askConf(record: object) {
    this.ask('vip', record, handler(this, this.gotConf));
  }

  override playVideo(src: string, ended?: Handler) {
    const host = this.m_wxBridge;
    if (!host) return;
    const { windowWidth: width, windowHeight } = host.getSystemInfoSync();
    // The bar is measured in units of the game and the window in host pixels, hence the factor.
    // The strip left free keeps the game's button usable, which a video of full height would
    // cover.
    const video = host.createVideo({
      src,
      width,
      height: windowHeight - VIDEO_BAR * pixelOf(host),
      loop: false,
      autoplay: true,
      showCenterPlayBtn: false,
      underGameView: false,
      objectFit: 'fill',
      ...this.videoOptions,
    });
    // A failure ends the video like its regular end, so the player isn't left in front of it.
    video.onError(() => queueResult(this, this.videoOver, ['视频加载失败']));
    video.onEnded(() => queueResult(this, this.videoOver, ['视频播放结束']));
    this.showVideo(video, ended);
  }
  private videoOver(reason: string) {
    Logger.getMe().info(reason);
    this.hideVideo();
  }

  // ---- the host's game club ---------------------------------------------------------------------

  override createClubButton(anchor: Node) {
    const host = this.m_wxBridge!;
    const pixel = pixelOf(host);
    // The host's button isn't part of the stage, so its place is computed once from the anchor. An
    // anchor at 200, 400 gives left 100 and top 200 at a factor of 0.5.
    const { x, y } = anchor.localToGlobal({ x: 0, y: 0 });
    const { width, height } = CLUB_BUTTON;
    this.m_clubBtn = host.createGameClubButton({
      type: 'image',
      image: 'img/clubBtn.png',
      style: { left: x * pixel, top: y * pixel, width: width * pixel, height: height * pixel },
    });
    const { s_GameClub } = GlobalRef;
    this.m_clubBtn.onTap(() => queueResult(s_GameClub, s_GameClub.reqSign));
  }
  override setClubBtnShow(anchor: Node, isShown: boolean) {
    if (!isShown) this.m_clubBtn?.hide();
    else if (this.m_clubBtn) this.m_clubBtn.show();
    else this.createClubButton(anchor);
  }
  override getClubData(done: Handler) {
    this.ask('getGameClubData', CLUB_DATA, done, handler(done, done.run, [false]));
  }

  // ---- subscribed messages ----------------------------------------------------------------------

  override subcribeMessage(kind: number, done: Handler) {
    // With `one,two`, kind 1 gives `one` and other kinds give `two`.
    const [first, other] = (gameArgs.get('subscribeTemplates') ?? '').split(',');
    const templateId = kind === 1 ? first : other;
    // After the SDK's success, `reqSubcribe` signs the record, `register` posts it and
    // `registered` runs `done` with 1 if the service answers with code 200. If the SDK fails,
    // `done` gets 0 and nothing is posted.
    this.ask(
      'subcribeMessage',
      { ...this.userData, ...this.signature(), tempId: [templateId] },
      handler(this, this.reqSubcribe, [templateId, done]),
      handler(done, done.run, [0]),
    );
  }
  private reqSubcribe(templateId: string, done: Handler) {
    const { userData, origin } = this;
    const record = { ...userData, ...this.signature(), ...origin, act: 'subcribe', templateId };
    this.sign(record, handler(this, this.register, [done]));
  }
  private register(done: Handler, record: object) {
    http.post(gameArgs.get('subscribeMsgUrl') ?? '', record, {
      headers: JSON_HEADERS,
      answer: 'json',
      done: handler(this, this.registered, [done]),
    });
  }
  private registered(done: Handler, answer: any) {
    const isDone = answer?.code === 200;
    Logger.getMe().info(`reqSubcribe ${isDone ? 'success' : 'error'}`);
    if (isDone) done.run(1);
  }
}
