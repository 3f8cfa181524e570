/** A letter. Its text may contain colours and links; sender and title are plain. */

import { GOLD, JADE } from '#customUI/buttonLooks';
import type { OperResult } from '#logic/cusCmd/adapters';
import { makeItem } from '#logic/entity/ItemTool';
import { makeEach } from '#logic/entity/makeEach';
import type { stMailDetail } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import { BindLSTip } from '../scrollHints';
import { ageOf, expiryOf } from './mailTimes';

/** Results of taking attachments. */
const TAKEN = [0, 12];
/** Maximum text height with and without attachments, and window height with attachments. */
const FEW = 190;
const MANY = 400;
const FULL = 736;
const TEXT = 28;

/**
 * DrawUI assigns one of these two looks to the same button. Both therefore set the same keys, even
 * isFree as undefined, so that nothing of the claiming look remains when the button turns into the
 * one for deleting.
 */
const CLAIM = { ...GOLD, label: '领取', width: 290, centerX: 0, isFree: true };
const DELETE = { ...JADE, label: '删除', width: 150, centerX: 235, isFree: undefined };

export class LayMailDetail extends MgrCmn<Views['youjian2']> {
  override leavesOthers = true;

  private m_Data: stMailDetail | undefined;

  constructor() {
    super(view('youjian2'));
  }

  openMail(mail: stMailDetail) {
    this.m_Data = mail;
    // Opened draws a window that was closed. One that is already open gets its new letter drawn
    // here.
    if (this.isOpen) this.DrawUI();
    this.TurnOn();
  }

  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.htmlpanel, lay.imgArrow5);
    lay.htmlDesc.on('link', this, this.follow);
  }
  override Opened() {
    this.DrawUI();
  }
  override Closed() {
    // Asks for the list again, with the same request that the mailbox uses for its own refreshes.
    this.send2svr('8.1', {});
  }

  private follow(target: string) {
    GameAction.followLink(target, { isFromPlayer: false });
  }

  protected override taps(): Taps<'youjian2'> {
    return { btnGet: this.take };
  }
  /** Takes the attachments, or deletes a letter without any. */
  private take() {
    const { dwMailID, stItems } = this.m_Data!;
    // A claim waits for its result, as the letter stays on display. A deletion closes the window
    // at once, without a handler for the answer.
    if (stItems.length) this.send2svr('8.5', { dwMailID }, this.taken);
    else {
      this.send2svr('8.6', { dwMailID });
      this.TurnOff();
    }
  }
  private taken({ dwRet }: OperResult) {
    // With another result the attachments stay in the letter, so the button still claims them.
    if (!TAKEN.includes(dwRet)) return;
    // Emptying the local copy hides the goods and turns the button into the one for deleting. The
    // next tap then takes the other branch of take.
    this.m_Data!.stItems = [];
    if (this.isOpen) this.DrawUI();
  }

  private DrawUI() {
    const lay = this.uiView!;
    const mail = this.m_Data!;
    lay.labTitle.text = mail.szTitle;
    lay.labName.text = mail.szSenderName;
    lay.labTime.text = ageOf(mail);
    lay.labExpire.text = expiryOf(mail);
    // Real line breaks become the two characters /n before the text is formatted as HTML.
    const text = mail.szNotice.replace(/\r?\n/g, '/n');
    lay.htmlDesc.innerHTML = StrUtils.FmtHtm(text, '#4e2a26', TEXT);
    lay.boxRwd.visible = mail.stItems.length > 0;
    lay.listRwd.array = makeEach(mail.stItems, ({ dwItemId, dwItemNum }) =>
      makeItem(dwItemId, dwItemNum),
    );
    // Players claim letter after letter at one place, so nothing is deleted there.
    Object.assign(lay.btnGet, mail.stItems.length ? CLAIM : DELETE);
    // Comes last, because the layout reads the visibility of the goods and the height of the text,
    // both set above.
    this.AdjustLay();
  }

  /** Fits the window to the text. */
  private AdjustLay() {
    const lay = this.uiView!;
    const hasGoods = lay.boxRwd.visible;
    const { htmlpanel, htmlDesc } = lay;
    // Text of height 50 gets the minimum of 90. Text of height 300 gets 310 without attachments,
    // but 190 with them, and the rest has to be scrolled.
    htmlpanel.height = Math.min(Math.max(90, htmlDesc.textHeight + 10), hasGoods ? FEW : MANY);
    htmlpanel.refresh();
    htmlpanel.scrollTo(0, 0);
    const below = htmlpanel.y + htmlpanel.height;
    lay.imgArrow5.y = below;
    lay.labName.y = below + 16;
    lay.labExpire.y = lay.labName.y + 34;
    lay.boxRwd.y = lay.labExpire.y + 30;
    // Counted from the lower edge of the text, the button is at 246 with goods (16 + 34 + 30 +
    // 166) and at 100 without. Adding 116 gives the window height, capped at 736 in both cases.
    lay.btnGet.y = hasGoods ? lay.boxRwd.y + 166 : lay.labExpire.y + 50;
    lay.height = lay.imgbackground.height = Math.min(FULL, lay.btnGet.y + 116);
  }
}
