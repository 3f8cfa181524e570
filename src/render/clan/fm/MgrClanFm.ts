/** Demon sealing: the player's own jar with its helpers, and other members' jars to help with. */

import { handler, mainTimer } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { RedEm } from '#enmu/RedEm';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import {
  SealingAct as Act,
  afterglow,
  CIRCLE,
  rewardedHelps,
  sealingReward,
  timeLeft,
} from '#logic/entity/guildSealing';
import { thingsOf } from '#logic/entity/ItemTool';
import type { OnlyId } from '#logic/net/onlyId';
import type {
  pbGuildFengMoCell,
  pbGuildFengMoGroup,
  pbGuildFengMoGroupList,
  pbGuildFengMoOptRet,
  pbGuildFengMoPData,
} from '#netData';
import { SECOND } from '#utils/ms';
import { serverSeconds } from '#utils/player';
import { LT, StrUtils } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../../base/RedDotBinder';
import { MgrCmn } from '../../MgrCmn';
import { CONFIRM, LayTipCost } from '../../msgBox/LayTipCost';
import { RequestLock } from '../../RequestLock';
import { StageMgr } from '../../StageMgr';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipMsg } from '../../tips/TipMsg';
import { isMember } from '../membership';
import type { Place } from './runtime/FmMemCell';
import { TipsFmHelp } from './TipsFmHelp';
import { TipsFmMember } from './TipsFmMember';
import { TipsFmRwds } from './TipsFmRwds';

const RULES = 250830;
/** Texts below the ribbon and on the golden button, by state. */
const LINES = [
  '坛子在晃，叫上三个人来按',
  '封魔中，满四人立刻完成',
  '坛子安静了，快来领奖励',
  '今天封过了，去帮帮别人',
];
const ACTS = ['开始封魔', '邀请成员', '领取', '领取'];
/**
 * The values are indexes into `LINES` and `ACTS`, so both arrays must keep this order.
 */
const State = { none: 0, runs: 1, done: 2, claimed: 3 } as const;

/**
 * Codes 19 and 20 still show their message in `handleRet`, but a join answered with them doesn't
 * count as refused, so the list isn't requested again.
 */
const SUCCESSES = [0, 19, 20];
/** Places beside the leader. */
const HELPERS = [1, 2, 3];

/**
 * `allTeamList` holds the guild's sealings, the player's own among them, and `m_data` his counts
 * for the day. The state of his own sealing isn't stored but derived from these two and the
 * server's time whenever it is read, so a sealing that runs out needs a redraw and no change of
 * data.
 */
export class MgrClanFm extends MgrCmn<Views['guildfengmo1']> {
  override readonly opensWith = FunctionID.FID_FM;
  private m_data: pbGuildFengMoPData | undefined;
  private allTeamList: pbGuildFengMoGroup[] = [];
  /** Whether the guild's sealings were requested, so that they can light the dots. */
  private isListed = false;
  private readonly requestLock = new RequestLock();
  private readonly nextEnd = new TimerOfSvr();

  constructor() {
    super(view('guildfengmo1'));
    // `refresh` calls `watchEnds`, which sets this timer to the next end. So each end that fires
    // prepares the following one.
    this.nextEnd.ListenFun = handler(this, this.refresh);
  }

  override MgrInit() {
    StageMgr.GetMe().UnMutex(this, GlobalRef.s_ClanMgr);
  }
  protected override takes(): Takes {
    return {
      '6.69': this.handleRet,
      '6.70': (data) => {
        this.m_data = data;
        this.guildKnown();
        this.refresh();
      },
      '6.71': this.list,
      '6.72': ({ groupinfo }) => (groupinfo ? this.updateHelpList(groupinfo) : this.forgetOwn()),
      '28.29': this.forgetDay,
      gradedClan: () => {
        this.guildKnown();
        this.chkRd();
      },
      UIE_ConInited: this.chkRd,
    };
  }
  /**
   * Requests the list once as soon as the player has a guild and the feature is unlocked. When
   * either is missing, `isListed` falls back to false, so the list is requested again after he
   * enters another guild.
   */
  private guildKnown() {
    const canAsk = !!ClanDataMgr.ClanName && this.isUnlocked;
    if (canAsk && !this.isListed) this.ask(Act.list);
    this.isListed = canAsk;
  }

  private handleRet({ opttype, errcode }: pbGuildFengMoOptRet) {
    // These two requests are sent by the code itself rather than by a tap, so the player isn't
    // shown their errors.
    const isSilent = opttype === Act.list || opttype === Act.own || !errcode;
    if (!isSilent) TipMsg.StrErr('6.69', errcode);
    if (SUCCESSES.includes(errcode)) return;
    // The list was outdated.
    if (opttype === Act.join) this.ask(Act.list);
  }
  /** The player's own sealing is requested separately, so the list may omit it. */
  private list({ groupinfos }: pbGuildFengMoGroupList) {
    // `ownCircle` is a getter, so this keeps the sealing found in the old list, while
    // `this.ownCircle` below searches the new one. It must be read before the list is replaced, or
    // a sealing that the answer omits would be lost. It is carried over if it was created in the
    // guild the player is in now.
    const { ownCircle } = this;
    this.allTeamList = [...groupinfos];
    const isHere = ownCircle?.createclanid === ClanDataMgr.CalnId;
    if (ownCircle && isHere && !this.ownCircle) this.allTeamList.push(ownCircle);
    this.refresh();
  }
  /** The server knows of none, for example because a new day has begun. */
  private forgetOwn() {
    this.allTeamList = this.allTeamList.filter((one) => !isOwn(one));
    this.refresh();
  }
  /** Updates a known sealing or adds a new one. */
  private updateHelpList(circle: pbGuildFengMoGroup) {
    // The leader identifies a sealing, so an update replaces the entry with the same leader in
    // place and the order of the others stays.
    const index = this.allTeamList.findIndex((one) => leaderOf(one) === leaderOf(circle));
    if (index < 0) this.allTeamList.push(circle);
    else this.allTeamList[index] = circle;
    this.refresh();
  }
  /**
   * With an empty list and `dailycreatetimes` at 0, `state` falls back to `State.none`. An open
   * page picks that up through `drawTime`, which reads the state every second.
   */
  private forgetDay() {
    this.dayEnds();
    this.allTeamList = [];
    if (this.m_data) this.m_data = { ...this.m_data, dailycreatetimes: 0, dailyassisttimes: 0 };
    this.chkRd();
  }
  private refresh() {
    this.watchEnds();
    this.chkRd();
    if (this.isOpen) this.drawUI();
    TipsFmHelp.getMe().refresh();
    // Invitations make sense while the player's own sealing runs. In any other state the window is
    // turned off, also when the timer has just found that the time is up.
    if (this.state === State.runs) TipsFmMember.getMe().refresh();
    else TipsFmMember.getMe().TurnOff();
  }

  /** The end of a sealing isn't announced by the server. */
  private watchEnds() {
    // Ended sealings have 0 seconds left and are dropped here, as they would otherwise be the
    // minimum. With 0, 90 and 300 seconds left, the timer is set to 90.
    const left = this.allTeamList.map((one) => timeLeft(one, serverSeconds())).filter(Boolean);
    // `Math.min` of nothing is Infinity, so `next` may be used only if `left` has entries.
    const next = Math.min(...left) * SECOND;
    if (left.length) this.nextEnd.StartRun(next, SECOND, next);
    else this.nextEnd.EndRun();
  }

  // ---- queries ----------------------------------------------------------------------------------

  get inviteIds(): readonly OnlyId[] {
    return this.m_data?.todayinvited ?? [];
  }
  /** Rewarded helps per day, and those already used. */
  get timeAstDay(): number {
    return rewardedHelps();
  }
  get timeAsted(): number {
    return this.m_data?.dailyassisttimes ?? 0;
  }
  /**
   * Other members' sealings: first those to help with, then those with a reward, then those already
   * helped.
   */
  get helpOtherList(): readonly pbGuildFengMoGroup[] {
    // A sealing without cells has no leader. It is left out because the rows of the list read the
    // first cell without a check.
    const others = this.allTeamList.filter((one) => one.cellinfos.length && !isOwn(one));
    const isWaiting = (one: pbGuildFengMoGroup) => !this.canHelp(one) && !this.isOwed(one);
    const isRunning = (one: pbGuildFengMoGroup) => timeLeft(one, serverSeconds()) > 0;
    // No sealing passes two of these filters: the first needs one the player isn't in, the second
    // one he is in that has ended, the third one he is in that still runs. Ended sealings that he
    // didn't join, or whose reward he has claimed, pass none and drop out.
    return [
      ...others.filter((one) => this.canHelp(one)),
      ...others.filter((one) => this.isOwed(one)),
      ...others.filter((one) => isWaiting(one) && isRunning(one)),
    ];
  }
  private get ownCircle(): pbGuildFengMoGroup | undefined {
    return this.allTeamList.find(isOwn);
  }
  /** Whether the player has a sealing of his own. */
  get isParting(): boolean {
    return !!this.ownCircle;
  }
  /**
   * The time is looked at before the reward: 30 seconds left give `runs` whatever the cell says,
   * and 0 seconds give `done` until `isawardgot` is set.
   */
  get state(): number {
    const { ownCircle } = this;
    // Today's sealing may have remained in another guild.
    if (!ownCircle) return this.m_data?.dailycreatetimes ? State.claimed : State.none;
    if (timeLeft(ownCircle, serverSeconds())) return State.runs;
    return cellIn(ownCircle)?.isawardgot ? State.claimed : State.done;
  }

  // ---- requests ---------------------------------------------------------------------------------

  private ask(opttype: number, more: object = {}) {
    this.send2svr('6.68', { opttype, ...more });
  }
  /**
   * Sends only if the lock can be acquired, and otherwise drops the request. Starting, joining,
   * claiming and hiring go this way, while fetching and inviting call `ask` directly.
   */
  private pay(opttype: number, more: object = {}) {
    if (this.requestLock.acquire()) this.ask(opttype, more);
  }
  reqFm() {
    this.pay(Act.start);
  }
  /** Joins a sealing at its first free place. */
  reqJoin(targetonlyid: OnlyId) {
    const circle = this.allTeamList.find((one) => leaderOf(one) === targetonlyid);
    const taken = circle?.cellinfos.map(({ grouppos }) => grouppos) ?? [];
    // Place 0 is the leader's, so with 0 and 1 taken this gives 2. If all three are taken, or the
    // sealing is no longer known, place 1 is sent and the server decides. A refusal makes
    // `handleRet` request the list again.
    const grouppos = HELPERS.find((place) => !taken.includes(place)) ?? HELPERS[0];
    this.pay(Act.join, { targetonlyid, grouppos });
  }
  reqRwd(targetonlyid: OnlyId) {
    this.pay(Act.claim, { targetonlyid });
  }
  reqInvite(taronlyids: readonly OnlyId[]) {
    this.ask(Act.invite, { taronlyids });
  }
  reqClanInvite() {
    this.ask(Act.call);
  }
  /** Buys a helper for ingots. */
  reqAddAst(grouppos: number) {
    // A helper can be hired for a running sealing. In the other states the answer is the line that
    // the page shows for that state.
    if (this.state !== State.runs) return TipMsg.message(LINES[this.state]!);
    const price = GlobalID.getVal(GameValue.sealingHelper);
    LayTipCost.getMe().open({
      desc: `花费${price}元宝，请一位助手来按盖子？`,
      confirm: LT(CONFIRM),
      fun: handler(this, this.pay, [Act.helper, { grouppos }]),
    });
  }

  // ---- the page ---------------------------------------------------------------------------------

  override CanOpen(): boolean {
    return super.CanOpen() && isMember();
  }
  override InitLay() {
    const { imgTipRwd, tipCreate } = this.uiView!;
    RedDotBinder.DBind(imgTipRwd, RedEm.RedEm_Clan13);
    RedDotBinder.DBind(tipCreate, RedEm.RedEm_Clan14);
  }
  /**
   * Draws what is already known, as the requests are sent later, in `Opened`. Whatever arrives
   * then is drawn by `refresh`.
   */
  override BeforeTurnOn() {
    this.drawUI();
  }
  override Opened() {
    this.ask(Act.own);
    this.ask(Act.list);
    // The clock runs while the page is open. `Closed` has to clear it with the same object and
    // method, as the timer finds the loop by these.
    mainTimer.loop(SECOND, this, this.drawTime);
  }
  override Closed() {
    mainTimer.clear(this, this.drawTime);
  }

  protected override taps(): Taps<'guildfengmo1'> {
    return {
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
      btnRwd: () => TipsFmRwds.getMe().open({ ins: this.ownCircle }),
      btnQuick: () => TipsFmHelp.getMe().TurnOn(),
      btnChlg: this.goOn,
    };
  }
  private goOn() {
    if (this.state === State.none) this.reqFm();
    else if (this.state === State.runs) TipsFmMember.getMe().TurnOn();
    else this.reqRwd(LoginDefine.s_LoginOnlyID);
  }

  private drawUI() {
    const lay = this.uiView!;
    const cells = this.ownCircle?.cellinfos ?? [];
    for (const pos of [0, 1, 2, 3] as const) {
      // Cells are matched by their `grouppos`, not by their index. A free place gets an object
      // with just its position, since `FmMemCell` needs that to hire a helper for it.
      const place: Place = cells.find(({ grouppos }) => grouppos === pos) ?? { grouppos: pos };
      lay[`cell${pos}`].dataSource = place;
      lay[`beam${pos}`].visible = !!place.showinfo || !!place.isbot;
    }
    lay.labCP.text = `${cells.length}/${CIRCLE}`;
    // Shows the rewards of a full circle, first the leader's and then a helper's, however many
    // have joined so far.
    lay.listChlg.array = [true, false].flatMap((isLeader) =>
      thingsOf(sealingReward(isLeader, CIRCLE)).map((thing) => ({
        thing: { dataSource: thing },
        ex: `ui/baseImg/${isLeader ? 'fengmo' : 'zhuzhan'}.png`,
      })),
    );
    const waiting = this.helpOtherList.filter((one) => this.canHelp(one)).length;
    // A player can have helped more often than is rewarded: with 3 rewarded and 5 used this shows
    // 0, not -2.
    const left = Math.max(0, this.timeAstDay - this.timeAsted);
    lay.labTime.text = `${waiting}队在等人，今天还可助战${left}次`;
    lay.htmlBuff.innerHTML = StrUtils.FmtHtm(afterglow()?.desc2 ?? '', '#fff5e3', 22);
    // Without data the end counts as 0, which has long passed, so the icon is gray.
    lay.imgBuff.gray = (this.m_data?.buffendtick ?? 0) < serverSeconds();
    this.drawTime();
  }

  private drawTime() {
    const { labTimeDown, labComp, btnChlg } = this.uiView!;
    const { ownCircle, state } = this;
    // Without a sealing of his own, the player sees the configured duration standing still instead
    // of a countdown.
    const left = ownCircle
      ? timeLeft(ownCircle, serverSeconds())
      : GlobalID.getVal(GameValue.sealingTime);
    labTimeDown.text = TimerOfSvr.FmtDateMs('[hh]:[mm]:[ss]', left * SECOND, true);
    labComp.text = LINES[state]!;
    btnChlg.label = ACTS[state]!;
    btnChlg.disabled = state === State.claimed;
  }

  // ---- red dots ---------------------------------------------------------------------------------

  private canHelp(circle: pbGuildFengMoGroup): boolean {
    // The number of rewarded helps doesn't matter here. `chkRd` checks it separately, so that the
    // dot goes out while the sealing stays in the list.
    return !cellIn(circle) && timeLeft(circle, serverSeconds()) > 0;
  }
  private isOwed(circle: pbGuildFengMoGroup): boolean {
    const own = cellIn(circle);
    const isDone = !timeLeft(circle, serverSeconds());
    // Compares the count stored in the player's cell, not today's count: with 3 rewarded helps, a
    // cell with 3 still has a reward coming and one with 4 doesn't.
    return isDone && !!own && !own.isawardgot && own.dailyassisttimes <= this.timeAstDay;
  }

  private chkRd() {
    // This `isOpen` means that guild and data are known, not that the page is open. Every
    // condition below starts with it, so the dots go out when the player has no guild, and
    // `m_data!` is reached only if there is data.
    const isOpen = !!ClanDataMgr.ClanName && !!this.m_data;
    const canAssist =
      isOpen &&
      this.timeAstDay > this.timeAsted &&
      this.helpOtherList.some((one) => this.canHelp(one));
    const canStart = isOpen && !this.m_data!.dailycreatetimes;
    const ownDone = isOpen && !!this.ownCircle && this.isOwed(this.ownCircle);
    const isAnyOwed = isOpen && this.allTeamList.some((one) => this.isOwed(one));
    const isAny = canStart || canAssist || isAnyOwed;
    RedDotBinder.STip(this, RedEm.RedEm_Clan1, isAny);
    RedDotBinder.STip(this, RedEm.RedEm_Clan12, isAny);
    // `InitLay` binds this dot to `tipCreate`, so it covers the player's own sealing.
    // `RedEm_Clan13` covers those of others.
    RedDotBinder.STip(this, RedEm.RedEm_Clan14, canStart || ownDone);
    const owedByOthers = isOpen && this.helpOtherList.some((one) => this.isOwed(one));
    RedDotBinder.STip(this, RedEm.RedEm_Clan13, canAssist || owedByOthers);
  }
}

/**
 * Relies on the leader being the first cell. Without cells it gives undefined, which `isOwn`
 * doesn't take for the player.
 */
const leaderOf = ({ cellinfos }: pbGuildFengMoGroup) => cellinfos[0]?.onlyid;
const isOwn = (circle: pbGuildFengMoGroup) => leaderOf(circle) === LoginDefine.s_LoginOnlyID;
const cellIn = ({ cellinfos }: pbGuildFengMoGroup): pbGuildFengMoCell | undefined =>
  cellinfos.find(({ onlyid }) => onlyid === LoginDefine.s_LoginOnlyID);
