/** The mailbox: a list of letters. */

import { handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import type { stMailSummary } from '#netData';
import { keepNumbers, keptNumbers } from '#utils/keptNumbers';
import { SECOND } from '#utils/ms';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { BindLSTip } from '../scrollHints';
import { TipMsg } from '../tips/TipMsg';
import { LayMailDetail } from './LayMailDetail';
import { secondsLeft } from './mailTimes';

const NOTHING_TO_TAKE = 16;
/** Requests that change letters, or fail because the list is outdated. */
const CHANGES = ['8.3', '8.5', '8.6'];

const idOf = ({ dwMailID }: stMailSummary) => dwMailID;
/**
 * Letters that were in the mailbox when it was last open. Unread ones without goods no longer count
 * on the icon.
 */
const keyOfSeen = () => `${GlobalData.data.Only64ID}.seenLetters`;

export class MgrMail extends MgrCmn<Views['youjian']> {
  private m_Mails: stMailSummary[] = [];
  private readonly nextExpiry = new TimerOfSvr();
  /** Whether letters have changed since the list was sent, or there is no list yet. */
  private isOutdated = true;

  constructor() {
    super(view('youjian'));
  }

  override MgrInit() {
    this.nextExpiry.ListenFun = handler(this, (left: number) => {
      if (!left) this.update();
    });
  }

  protected override takes(): Takes {
    return {
      '2.47': this.query,
      '8.2': ({ mails }) => this.listCame(mails),
      // Says how many are new, not how many are waiting.
      '8.4': this.query,
      '8.7': ({ MailDetail }) => MailDetail && LayMailDetail.getMe().openMail(MailDetail),
      '8.23': this.deleted,
      GoResetLogin: this.ClearMailInfo,
      UIE_Answered: (request) => {
        if (!CHANGES.includes(request)) return;
        this.isOutdated = true;
        this.query();
      },
    };
  }

  private listCame(mails: stMailSummary[]) {
    this.isOutdated = false;
    this.m_Mails = mails;
    this.update();
  }
  /** Counts the letters again whenever one has expired. */
  private update() {
    const { mails } = this;
    if (this.isOpen) keepNumbers(keyOfSeen(), mails.map(idOf));
    const seen = keptNumbers(keyOfSeen());
    const isNew = (mail: stMailSummary) => !mail.boRead && !seen.includes(idOf(mail));
    const waiting = mails.filter((mail) => mail.boAccessory || isNew(mail)).length;
    GlobalRef.s_HDEntry.UpdateTipMail(waiting, waiting > 0);
    const next = Math.min(...mails.map(secondsLeft)) * SECOND;
    if (mails.length) this.nextExpiry.StartRun(next, next, next);
    else this.nextExpiry.EndRun();
    this.draw();
  }
  private get mails(): stMailSummary[] {
    return this.m_Mails.filter((mail) => secondsLeft(mail) > 0);
  }
  private deleted({ code }: { code: number }) {
    TipMsg.StrErr('8.23', code);
    this.query();
  }
  private query() {
    this.send2svr('8.1', {});
  }

  ClearMailInfo() {
    this.m_Mails = [];
    this.isOutdated = true;
    this.nextExpiry.EndRun();
  }

  /** Unread first, then newest first. */
  static Sort1(one: stMailSummary, other: stMailSummary): number {
    return Number(one.boRead) - Number(other.boRead) || other.tSendTime - one.tSendTime;
  }

  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.listMail, lay.imgArrow2);
  }
  override Opened() {
    this.draw();
    this.uiView!.listMail.scrollTo(0);
    this.query();
  }

  private draw() {
    if (!this.isOpen) return;
    const { listMail, labMailCnt, imgNothing, btnGet } = this.uiView!;
    const mails = this.mails.sort(MgrMail.Sort1);
    listMail.array = mails;
    const isKnown = mails.length > 0 || !this.isOutdated;
    labMailCnt.text = isKnown ? `${mails.length}封信` : '';
    imgNothing.visible = isKnown && !mails.length;
    btnGet.gray = !mails.some(({ boAccessory }) => boAccessory);
  }

  read({ dwMailID }: stMailSummary) {
    this.send2svr('8.3', { dwMailID });
  }

  /** Takes the attachments of all letters, and shows them in one list. */
  private takeAll() {
    if (this.isOutdated) return;
    const full = this.mails.filter(({ boAccessory }) => boAccessory);
    if (!full.length) return TipMsg.StrErr('8.24', NOTHING_TO_TAKE);
    LayMailDetail.getMe().TurnOff();
    GlobalRef.s_SomeMgr.goods.askTogether(
      '8.5',
      full.map(({ dwMailID }) => ({ dwMailID })),
    );
  }

  protected override taps(): Taps<'youjian'> {
    return {
      btnGet: this.takeAll,
      btnDel: () => this.send2svr('8.22', {}),
    };
  }
}
