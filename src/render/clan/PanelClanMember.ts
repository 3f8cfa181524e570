/**
 * Guild members. Officers can promote and remove them; everyone can leave, and the leader can
 * dissolve the guild.
 */

import { type Box, handler, type Node } from '#engine';
import { ClanJobKind } from '#enmu/clan';
import { GlobalID } from '#enmu/GlobalID';
import { RedEm } from '#enmu/RedEm';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Takes } from '#frame/Notice';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import type { simpleClanMember, stCertSendMemberMsgRet } from '#netData';
import { serverSeconds } from '#utils/player';
import { playerName } from '#utils/playerName';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { DAY } from '#utils/seconds';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { TipBox } from '../msgBox/TipBox';
import { withGone } from '../runtime/goneRows';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';
import { fitRows } from '../windows/fitRows';
import { PanelClanApplyList } from './PanelClanApplyList';
import { PanelClanJoinReq } from './PanelClanJoinReq';

/**
 * Shows the members, lets officers act on one of them through a menu, and lets the player leave.
 * Most notices and answered requests lead to `ask`, whose reply goes through `list` into `memInfo`
 * and from there to `Draw`. `showOpt` stores the chosen member, on whom the menu's buttons then
 * act. `memInfo` is public because it also holds facts about the player and the guild that other
 * windows use, such as the recruiting messages posted today.
 */
const { CJ_Normal: MEMBER, CJ_FuTongLing: VICE, CJ_TongLing: LEADER } = ClanJobKind;

/** Minimum membership in days to replace an absent leader. */
const DAYS_TO_ACCUSE = 919;
/** Waiting time before joining another guild. */
const WAIT = 24;
/** Delay in seconds before the confirm button works. */
const PAUSE = 5;

/**
 * Named because each is used twice: to send the request, and to recognise it in `UIE_Answered`.
 */
const [PROMOTE, KICK] = ['6.16', '6.18'] as const;
const DARK = '#151515';
const WARNING = '#b93434';

export class PanelClanMember extends TipsCmn<Views['guild3']> {
  memInfo: stCertSendMemberMsgRet | undefined;
  private chosen: simpleClanMember | undefined;

  constructor() {
    super(view('guild3'));
  }

  /**
   * For '6.25', a code other than 0 ends the expression early, so the members are requested only
   * on 0.
   */
  protected override takes(): Takes {
    return {
      '6.27': this.list,
      '6.25': ({ code }) => code || this.ask(),
      '6.29': this.ask,
      '6.36': this.ask,
      '6.37': this.ask,
      UIE_Answered: (request) => {
        if (request === PROMOTE || request === KICK) this.ask();
      },
    };
  }
  private ask() {
    if (this.isOpen) this.send2svr('6.26');
  }
  /** Promotions of the player may only be told by the list. */
  private list(members: stCertSendMemberMsgRet) {
    this.memInfo = members;
    // Set before drawing, since `Draw` chooses the buttons by `ClanPower`. It is also set while
    // the window is closed.
    if (this.own) ClanDataMgr.ClanPower = this.own.power;
    if (this.isOpen) this.Draw();
  }
  /**
   * Undefined until a list has come, and again after `Opened` has emptied the members.
   */
  private get own(): simpleClanMember | undefined {
    return this.memInfo?.msg.find(({ onlyId }) => onlyId === LoginDefine.s_LoginOnlyID);
  }

  /** Whether the player has been a member for long enough to replace the leader. */
  get getJoinFlag(): boolean {
    const { own } = this;
    const days = GlobalID.getVal(DAYS_TO_ACCUSE);
    // `addinTime` is in seconds. With 3 days required, this turns true once more than 3 * DAY
    // seconds have passed since joining; without an own entry it is false.
    return !!own && serverSeconds() - own.addinTime > days * DAY;
  }

  /** Whether the player was replaced as leader recently and can take the lead back for free. */
  get mayReturn(): boolean {
    return (this.memInfo?.returnsUntil ?? 0) > serverSeconds();
  }

  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.listMass, lay.ImageArr);
    RedDotBinder.DBind(lay.imgTipApply, RedEm.RedEm_ClanSee);
    lay.on('click', this, this.hideOptions);
  }
  /**
   * Only the members are emptied. The other fields of `memInfo`, such as `msgOutClanNum`, stay
   * usable until the new list arrives.
   */
  override Opened() {
    // Its members may be those of another guild.
    this.memInfo &&= { ...this.memInfo, msg: [] };
    super.Opened();
    this.send2svr('6.26');
  }

  override Draw() {
    const lay = this.uiView!;
    // Sorts a copy, as `memInfo` is read-only here. Online members come first; if both are online
    // or both offline, the difference is 0 and the higher `power` decides. An online member thus
    // stands above an offline leader.
    const members = [...(this.memInfo?.msg ?? [])].sort(
      (one, other) => Number(other.online) - Number(one.online) || other.power - one.power,
    );
    const { ClanPower: job } = ClanDataMgr;
    const count = `${LT(100517)}${members.length}/${ClanDataMgr.maxNum}`;
    lay.labMemNum.text = members.length ? count : '';
    lay.listMass.array = withGone(lay.listMass, members, ({ onlyId }) => onlyId);
    // While the list is empty, the known number of members sets the size: no rows and a `MemNum`
    // of 30 give 30.
    fitRows(lay, lay.listMass, { count: lay.listMass.array.length || ClanDataMgr.MemNum });
    lay.btnLeave.label = LT(job === LEADER ? 100516 : 100344);
    // Relies on MEMBER having the lowest value of the three jobs.
    lay.btnApp.visible = lay.btnRecruit.visible = job > MEMBER;
    // Rows may have moved, so an open menu could stand beside the wrong member.
    lay.imgOpt.visible = false;
  }

  protected override taps(): Taps<'guild3'> {
    return {
      btnApp: () => PanelClanApplyList.getMe().TurnOn(),
      btnRecruit: () => PanelClanJoinReq.getMe().TurnOn(),
      btnLeave: this.askToLeave,
      btnjob1: () => this.setJob(MEMBER),
      btnjob2: () => this.setJob(VICE),
      btnjob3: this.askToGiveWay,
      btnfire: this.askToKick,
    };
  }

  // ---- managing members -------------------------------------------------------------------------

  /** Opens the menu beside a member's row. */
  showOpt(row: Box, member: simpleClanMember) {
    const { imgOpt, btnjob1, btnjob2, btnjob3, height } = this.uiView!;
    const isLeader = ClanDataMgr.ClanPower === LEADER;
    this.chosen = member;
    allow(btnjob1, member.power === VICE);
    allow(btnjob2, isLeader && member.power === MEMBER);
    allow(btnjob3, isLeader);
    // The row's position is relative to its parent within the list, so it goes through global
    // coordinates into those of the window.
    const { y } = this.uiView!.globalToLocal(row.localToGlobal({ x: 0, y: 0 }));
    // Keeps the menu 120 above the bottom edge. With a window 1000 high and a menu of 200, the
    // limit is 680: a row at 300 puts it at 372, but one at 650 at 680 instead of 722.
    imgOpt.pos(370, Math.min(y + 72, height - imgOpt.height - 120));
    imgOpt.visible = true;
  }
  private hideOptions() {
    this.uiView!.imgOpt.visible = false;
  }

  /**
   * Serves promotion, demotion and handing over the lead alike; only the job number differs.
   */
  private setJob(btClanPower: number) {
    this.send2svr(PROMOTE, { onlyId: this.chosen!.onlyId, btClanPower });
  }
  private askToGiveWay() {
    const name = playerName(this.chosen!.cretName);
    const question = cStr(`让${name}当会长？你会变成成员，`, DARK) + cStr(LT(101252), WARNING);
    TipBox.STip(question, handler(this, this.setJob, [LEADER]), null, LT(100505));
  }
  private askToKick() {
    const { cretName, onlyId } = this.chosen!;
    const question =
      cStr(LT(101272, [playerName(cretName)]), DARK) +
      cStr(LT(101252), WARNING) +
      cStr(',是否继续?', DARK);
    // The id is bound when the question opens, so the answer concerns the member named in it.
    TipBox.STip(question, handler(this, this.kick, [onlyId]), null, LT(100505));
  }
  private kick(onlyId: simpleClanMember['onlyId']) {
    this.send2svr(KICK, { onlyId });
    this.send2svr('6.26');
  }

  // ---- leaving ----------------------------------------------------------------------------------

  private askToLeave() {
    // The question for ordinary members needs `msgOutClanNum`, so nothing happens before the first
    // list has come.
    if (!this.memInfo) return;
    const isLeader = ClanDataMgr.ClanPower === LEADER;
    const question = isLeader ? dissolving() : quitting(this.memInfo.msgOutClanNum);
    const leave = handler(this, this.leave, [isLeader ? '6.53' : '6.19']);
    const [title, sure, cancel] = [100261, 100366, 100262].map((id) => LT(id));
    // The leader's button dissolves the guild with '6.53'; anyone else leaves with '6.19'.
    TipBox.STip(question, leave, null, title, sure, false, cancel, null, false, PAUSE);
  }
  /**
   * Forgets the guild. If the server refuses, as during a war, its answer to "6.28" restores it.
   */
  private leave(code: '6.53' | '6.19') {
    this.send2svr(code);
    this.send2svr('6.28');
    ClanDataMgr.dispose();
  }
}

/**
 * A forbidden line stays visible but faded, and takes no mouse input.
 */
function allow(line: Node, may: boolean) {
  line.alpha = may ? 1 : 0.4;
  line.mouseEnabled = may;
}

function quitting(timesBefore: number): string {
  // The setting is in seconds and the formatter takes milliseconds: 3600 becomes 3600000.
  const wait = TimerOfSvr.FmtDateMs(LT(101268), GlobalID.getVal(WAIT) * 1000, true);
  // Players who have left a guild before read other texts around the waiting time than those
  // leaving for the first time.
  const [before, after] = timesBefore > 0 ? [101270, 100519] : [101271, 100520];
  return (
    cStr(`${LT(101269)}${playerName(ClanDataMgr.ClanName)}】？`, DARK, 24) +
    '<br/>' +
    cStr(LT(before) + wait + LT(after), DARK, 24)
  );
}

/**
 * A function, so that the guild's name is read when the question is asked.
 */
const dissolving = () =>
  cStr(LT(101265), DARK, 24) +
  cStr(`【${playerName(ClanDataMgr.ClanName)}】`, '#aa6c47', 24) +
  cStr('?', DARK, 24) +
  '<br/>' +
  cStr(LT(101266), DARK, 24) +
  cStr(LT(101252), WARNING, 24) +
  cStr(`，${LT(101267)}!`, DARK, 24);
