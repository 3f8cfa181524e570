/** A letter. Its text may contain colours and links; sender and title are plain. */

import type { Takes } from '#frame/Notice';
import { makeItem } from '#logic/entity/ItemTool';
import type { stMailDetail } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import { BindLSTip } from '../scrollHints';
import { ageOf, expiryOf } from './mailTimes';

const TAKEN = 12;
/** Maximum text height with and without attachments, and window height with attachments. */
const FEW = 190;
const MANY = 400;
const FULL = 736;
const TEXT = 28;

export class LayMailDetail extends MgrCmn<Views['youjian2']> {
  override leavesOthers = true;

  private m_Data: stMailDetail | undefined;

  constructor() {
    super(view('youjian2'));
  }

  protected override takes(): Takes {
    return { '8.24': this.taken };
  }
  private taken({ code, dwMailID }: { code: number; dwMailID: number }) {
    if (code !== TAKEN || !this.m_Data) return;
    if (dwMailID && dwMailID !== this.m_Data.dwMailID) return;
    this.m_Data.stItems = [];
    if (this.isOpen) this.DrawUI();
  }

  openMail(mail: stMailDetail) {
    this.m_Data = mail;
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
    this.send2svr('8.1', {});
  }

  private follow(target: string) {
    GameAction.followLink(target, { isFromPlayer: false });
  }

  protected override taps(): Taps<'youjian2'> {
    return { btnGet: this.take };
  }
  private take() {
    const { dwMailID = 0, stItems = [] } = this.m_Data ?? {};
    // Deletes letters without attachments.
    this.send2svr(stItems.length ? '8.5' : '8.6', { dwMailID });
    if (!stItems.length) this.TurnOff();
  }

  private DrawUI() {
    const lay = this.uiView!;
    const mail = this.m_Data!;
    lay.labTitle.text = mail.szTitle;
    lay.labName.text = mail.szSenderName;
    lay.labTime.text = ageOf(mail);
    lay.labExpire.text = expiryOf(mail);
    const text = mail.szNotice.replace(/\r?\n/g, '/n');
    lay.htmlDesc.innerHTML = StrUtils.FmtHtm(text, '#4e2a26', TEXT);
    lay.boxRwd.visible = mail.stItems.length > 0;
    lay.listRwd.array = mail.stItems.map(({ dwItemId, dwItemNum }) =>
      makeItem(dwItemId, dwItemNum),
    );
    lay.btnGet.label = mail.stItems.length ? '领取' : '删除';
    this.AdjustLay();
  }

  /** Fits the window to the text. */
  private AdjustLay() {
    const lay = this.uiView!;
    const hasGoods = lay.boxRwd.visible;
    const { htmlpanel, htmlDesc } = lay;
    htmlpanel.height = Math.min(Math.max(90, htmlDesc.textHeight + 10), hasGoods ? FEW : MANY);
    htmlpanel.refresh();
    htmlpanel.scrollTo(0, 0);
    const below = htmlpanel.y + htmlpanel.height;
    lay.imgArrow5.y = below;
    lay.labName.y = below + 16;
    lay.labExpire.y = lay.labName.y + 34;
    lay.boxRwd.y = lay.labExpire.y + 30;
    lay.btnGet.y = hasGoods ? lay.boxRwd.y + 166 : lay.labExpire.y + 50;
    lay.height = lay.imgbackground.height = Math.min(FULL, lay.btnGet.y + 116);
  }
}
