/** Applications to the guild, which officers accept or decline. */

import { handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import type { OnlyId } from '#logic/net/onlyId';
import type { stInviteMsg } from '#netData';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import { type ListRow, type Taps, type Views, view } from '#views';
import { withGone } from '../runtime/goneRows';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';

/**
 * Shows the applicants in a list and sends the player's answers, one by one or for all at once.
 * The '6.8' notice brings the whole list and '6.37' removes one applicant; both pass through
 * `list`, which stores the result and redraws if the window is open. Answering does not touch the
 * stored list, so a row changes only when a notice comes back.
 */
const YES = '6.9';
const NO = '6.34';

export class PanelClanApplyList extends TipsCmn<Views['guild7']> {
  private applicants: readonly stInviteMsg[] = [];

  constructor() {
    super(view('guild7'));
  }

  /**
   * The array of '6.8' is copied before sorting, as `sort` works in place and would reorder the
   * message. Lower `dwHour` comes first.
   */
  protected override takes(): Takes {
    return {
      '6.8': ({ msg }) => this.list([...msg].sort((one, other) => one.dwHour - other.dwHour)),
      '6.37': ({ onlyId }) => this.list(this.applicants.filter(({ onlyid }) => onlyid !== onlyId)),
    };
  }
  private list(applicants: readonly stInviteMsg[]) {
    this.applicants = applicants;
    if (this.isOpen) this.Draw();
  }

  override InitLay() {
    BindLSTip(this.uiView!.listApply, this.uiView!.ImageArr);
  }
  override Opened() {
    super.Opened();
    this.send2svr('6.7');
  }

  override Draw() {
    const { labAppNum, listApply } = this.uiView!;
    labAppNum.text = `${LT(100506)}${this.applicants.length}/100`;
    const rows = withGone(listApply, this.applicants, ({ onlyid }) => onlyid);
    listApply.array = rows.map((one): ListRow<'guild7', 'listApply'> => {
      const { onlyid: id, szInviteName, headId, headframe: frameId, level, scoreVal } = one;
      // A row that `withGone` marks as gone loses both buttons, so it cannot be answered again.
      const visible = !one.isGone;
      return {
        person: { dataSource: { id, headId, frameId, level } },
        name: playerName(szInviteName),
        might: LT(100303) + StrUtils.ToPower(scoreVal),
        btnYes: { visible, clickHandler: handler(this, this.answer, [YES, id]) },
        btnNo: { visible, clickHandler: handler(this, this.answer, [NO, id]) },
      };
    });
  }

  protected override taps(): Taps<'guild7'> {
    return { btnAgree: () => this.answerAll(YES), btnRefuse: () => this.answerAll(NO) };
  }
  private answer(code: typeof YES | typeof NO, onlyid: OnlyId) {
    this.send2svr(code, { onlyid });
  }
  private answerAll(code: typeof YES | typeof NO) {
    // Send one more than there is room for, so that the server explains the refusal once.
    const { nMaxMember = 0, nNowMember = 0 } = ClanDataMgr.ClanData ?? {};
    // With 50 places and 48 members, accepting sends 3 answers. Refusing needs no limit. With no
    // guild data both counts are 0, so one answer is sent.
    const most = code === YES ? nMaxMember - nNowMember + 1 : this.applicants.length;
    for (const { onlyid } of this.applicants.slice(0, most)) this.answer(code, onlyid);
    this.TurnOff();
  }
}
