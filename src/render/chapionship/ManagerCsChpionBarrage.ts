/** Dialog to write a comment over a championship page, or to hide all comments. */

import { mainTimer } from '#engine';
import type { Results } from '#frame/Notice';
import { ifUnchanged } from '#logic/plat/ifUnchanged';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB } from '#logic/tables/CmnTable';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';

/**
 * Passes a comment through local checks and the platform's content check, then sends it as 2.9 to
 * the channel given on opening. The same channel determines the length limit, and the page given
 * with it holds the state of the checkbox. The time of the last sending enforces a pause between
 * comments.
 */
const MAX_LENGTH = 20;
const PAUSE_MS = 5000;
/** Purpose of the text for the platform's content check. */
const FREE = 0;
const Text = {
  atMost: 100595,
  letters: 100596,
  banned: 101212,
  tooLong: 101333,
  tooFast: 101334,
  empty: 101335,
  longer: 101336,
};

/** The page with the comments. */
interface Stands {
  HideBarr: boolean;
}

export class ManagerCsChpionBarrage extends TipsCmn<Views['championshipComment']> {
  private channel = 0;
  private page!: Stands;
  /**
   * Makes the elapsed time infinite, so the first comment needn't wait.
   */
  private sentAt = Number.NEGATIVE_INFINITY;

  constructor() {
    super(view('championshipComment'));
  }

  /** After a refusal the player needn't wait to send it again. */
  protected override results(): Results {
    return {
      '2.9': ({ dwRet }) => {
        if (dwRet) this.sentAt = Number.NEGATIVE_INFINITY;
      },
    };
  }

  /**
   * Both fields must be set before TurnOn, because Opened reads the channel's limit and the page's
   * state.
   */
  showType(channel: number, page: Stands) {
    this.channel = channel;
    this.page = page;
    this.TurnOn();
  }
  private get limit(): number {
    return GetLB('chatbase_cp').getDetail(this.channel)?.limit ?? MAX_LENGTH;
  }

  override Opened() {
    const { labTip, inputMsg, checkShow } = this.uiView!;
    labTip.text = LT(Text.atMost) + this.limit + LT(Text.letters);
    inputMsg.text = '';
    checkShow.selected = !this.page.HideBarr;
  }

  protected override taps(): Taps<'championshipComment'> {
    return {
      btnEnter: this.send,
      checkShow: () => {
        // With a CupPage this runs its setter, which shows or hides the comments at once, without
        // btnEnter.
        this.page.HideBarr = !this.uiView!.checkShow.selected;
      },
    };
  }

  private send() {
    const { inputMsg } = this.uiView!;
    const text = inputMsg.text.trim();
    if (text.length > this.limit) return void TipMsg.messageLocal(Text.tooLong);
    // After sending at 10000, a try at 13000 is refused and one at 15000 passes.
    if (mainTimer.now - this.sentAt < PAUSE_MS) return void TipMsg.messageLocal(Text.tooFast);
    inputMsg.focus = false;
    if (!text) return void TipMsg.messageLocal(Text.empty);
    if (text.length > MAX_LENGTH) return void TipMsg.messageLocal(Text.longer);
    const checked = ifUnchanged(this, [inputMsg], this.checked);
    PlatformInterface.getMe().CheckForbidStr(StrUtils.ModifyEscape(text), checked, FREE);
  }
  private checked(isRefused: boolean, szChatMsg: string) {
    if (isRefused) return void TipMsg.messageLocal(Text.banned);
    // The pause starts here and not at the tap, so a banned text costs no waiting time.
    this.sentAt = mainTimer.now;
    this.send2svr('2.9', { btChatType: this.channel, szChatMsg });
    this.TurnOff();
  }
}
