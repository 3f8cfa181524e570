/** The publisher's edition for the mini-games of Dudiruzo, with desktop shortcuts and discounts. */

import { classOf } from '#classes';
import { device, type Handler, handler } from '#engine';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { GlobalRef } from '../cmn/GlobalRef';
import { RenderMgr } from '../cmn/RenderMgr';
import { answers } from './answers';
import { loadSubpack, type MiniGameHost } from './miniGame';
import type { Subsidies } from './PlatformPayment';
import { PlatformTavroWX } from './PlatformTavroWX';
import { page } from './page';

const RESTART =
  '请您点击游戏界面右上角左侧的【...】-【重启】，关闭游戏后，再从Dudiruzo平台重新进入游戏，感谢您的配合！';

export class PlatformTavroKS extends PlatformTavroWX {
  override selectAgree = false;
  override showGameClub = false;
  /**
   * The inherited methods reach their host through this field, so start, videos and clipboard work
   * with this host without overrides of their own.
   */
  override readonly m_wxBridge: MiniGameHost | undefined = page.ks;
  /**
   * Replaces the inherited options as a whole: the settings for controls and progress don't reach
   * this host.
   */
  protected override readonly videoOptions = { muted: false };
  /** The player has just added one. */
  private hasNewShortcut = false;

  /**
   * `inReview` is unaffected, because it asks the version of `canPay` above its own class. On iOS
   * without a recharge argument, both are therefore true.
   */
  override canPay(_showMessage = false): boolean {
    return true;
  }

  /**
   * `done` must run although nothing is loaded, as the caller continues there.
   */
  override loadFont(_path: string, done: Handler) {
    done.run();
  }

  /** The host can only close the game, and on iOS not even that. */
  override ReloadGame(ask = true) {
    const { isIOS } = device;
    const text = cStr(isIOS ? RESTART : '需要手动重启游戏，是否确定关闭', '#151515', 24);
    const exit = isIOS ? undefined : handler(this, this.exit);
    // On iOS there is nothing to confirm: a question leaves one button and a forced restart none.
    // Elsewhere a question has two buttons, and a forced restart leaves just the one that closes
    // the game.
    const hasOneButton = isIOS || !ask;
    const hasNoButton = isIOS && !ask;
    const { STip } = classOf('TipBox');
    // Hard-coded, as the link of the loading view works before the table of texts is loaded.
    const [title, sure, cancel] = ['提示', '确定', '取消'];
    STip(text, exit, null, title, sure, hasOneButton, cancel, null, false, 0, 0, hasNoButton);
  }
  private exit() {
    this.m_wxBridge?.exitMiniProgram();
  }

  override normalService() {
    GlobalRef.s_ksService.TurnOn();
  }

  loadSubpack(name: string, done: Handler, failed: Handler) {
    loadSubpack(this.m_wxBridge!, name, done, failed);
  }

  // ---- desktop shortcut -------------------------------------------------------------------------

  override isShowShortcutBtn(): boolean {
    return true;
  }
  override isShowShareBtn(): boolean {
    return true;
  }
  override isLaunchFromShortcut(): boolean {
    return !!this.m_wxBridge?.isLaunchFromShortcut();
  }
  /** The host doesn't know the shortcut until the game was launched from it. */
  override checkShortcut(done: Handler) {
    done.run(this.hasNewShortcut || this.isLaunchFromShortcut());
  }
  override addShortcut() {
    const [added, failed] = [handler(this, this.shortcutAdded), handler(this, this.noShortcut)];
    this.m_wxBridge?.addShortcut(answers('addShortcut', added, failed));
  }
  /**
   * The flag is set before the command is sent, so whoever reacts by calling `checkShortcut` gets
   * true already.
   */
  private shortcutAdded() {
    this.hasNewShortcut = true;
    RenderMgr._this.HandlerCmdLogic('Update_AddShortcut');
    classOf('TipMsg').message(LT(100762) + LT(200790));
  }
  private noShortcut() {
    classOf('TipMsg').message(LT(100762) + LT(200788));
  }

  // ---- discounts --------------------------------------------------------------------------------

  override PlatEvt_Login() {
    super.PlatEvt_Login();
    this.initSubsidy();
  }
  /**
   * Runs after the login and, through `purchase`, after a successful payment. The discounts are
   * requested for the character and server of that moment.
   */
  override initSubsidy() {
    const { roleId, serverId } = this.userData;
    this.ask('subsidy', { roleId, serverId }, handler(this, this.gotSubsidy));
  }
  private gotSubsidy({
    code,
    data,
  }: {
    code: number;
    data?: { data?: { subsidyLevels?: Subsidies } };
  }) {
    // The service's response lies inside the SDK's: `{ code: 200, data: { data: { subsidyLevels }
    // } }`. Without levels, or with another code, no event is sent.
    const levels = data?.data?.subsidyLevels;
    if (code === 200 && levels) GlobalRef.RpcTo('Update_Subsidy', levels);
  }
}
