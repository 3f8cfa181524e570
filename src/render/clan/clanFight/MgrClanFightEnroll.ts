/**
 * Entry to the guild war: the week's schedule, enrolment, rivals, and the gate to the battlefield.
 * Also updates the war's phase on the guild page and in the city.
 */

import { handler } from '#engine';
import { ClanBattleStat, WarAsk } from '#enmu/clan';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { RedEm } from '#enmu/RedEm';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import type { pbCLanBattleMainUI, pbClanBattleRet, pbClanBattleTargets } from '#netData';
import { gameArgs } from '#utils/gameArgs';
import { SECOND } from '#utils/ms';
import { serverNow } from '#utils/player';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import { HOUR } from '#utils/seconds';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { LayACPreview } from '../../base/LayACPreview';
import { RedDotBinder } from '../../base/RedDotBinder';
import { MgrCmn } from '../../MgrCmn';
import { StageMgr } from '../../StageMgr';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipMsg } from '../../tips/TipMsg';
import { isMember } from '../membership';

/**
 * The clock and the last "31.51" message together determine everything shown here. `now` derives
 * the phase from the configured times, and `hasSignedUp` reads the guild's enrolment from the
 * message. `checkTimer` passes both on to the red dots, the guild page and the city, while `draw`
 * updates this page. When the countdown reaches zero, `drawTime` runs both again for the next
 * phase, so the cycle continues while the page is closed.
 */
const {
  ClanBattleStat_Nothing: CLOSED,
  ClanBattleStat_SignBegin: SIGN_UP,
  ClanBattleStat_Formation: LINE_UP,
  ClanBattleStat_RacingDoing: FIGHT,
  ClanBattleStat_RacingEnd: OVER,
} = ClanBattleStat;

const RULES = 200964;
const SEASON = 200999;
const NOT_READY = 200980;
const LEVEL = 200993;
const SIGNED_UP = 100011;

/** Phases in order, with their end, countdown text and button text. */
const phases = [
  { phase: CLOSED, ends: GameValue.warSignUp, title: 200965, button: 100713 },
  { phase: SIGN_UP, ends: GameValue.warSignUpEnds, title: 200966, button: '报名' },
  { phase: LINE_UP, ends: GameValue.warBegins, title: 200967, button: 200969, others: 200968 },
  { phase: FIGHT, ends: GameValue.warEnds, title: 200970, button: 101983, others: 200971 },
] as const;
/**
 * Kept out of `phases` because it has no end to count down to; `now` falls back to it.
 */
const over = { phase: OVER, title: 200972, button: 100289, others: 100289 } as const;

/** Sign texts by phase on the guild page and in the city; 0 and 1 are "sign up" and "signed up". */
const signs: Record<number, number> = { [LINE_UP]: 2, [FIGHT]: 3 };

const FIRST_AREA = 1;
/** Result code of "31.50" if the guild has already signed up. */
const ALREADY = 6;
/** Pictures for the rivals' harbours. The player's own guild has the second. */
const SEASONS = [1, 3, 4];

export class MgrClanFightEnroll extends MgrCmn<Views['clanFight/clanFightEnroll']> {
  override readonly opensWith = FunctionID.FID_CBattle;
  /**
   * Undefined until the first answer arrives, and until then the guild counts as not signed up.
   */
  private main: pbCLanBattleMainUI | undefined;
  private readonly timer = new TimerOfSvr(TimerCountType.CTT_Down);

  constructor() {
    super(view('clanFight/clanFightEnroll'));
    this.timer.ListenFun = handler(this, this.drawTime);
  }

  protected override takes(): Takes {
    return {
      '31.50': this.answered,
      '31.51': this.sysMainUIData,
      '31.56': this.showRivals,
      // The requirements depend on guild data, so they are checked again when it changes.
      gradedClan: () => this.isOpen && this.drawConditions(),
      UIE_MainPLev: this.checkTimer,
    };
  }

  // ---- phases -----------------------------------------------------------------------------------

  /** The current phase and its remaining time in ms. */
  private get now() {
    const day = GlobalRef.s_ClanBattleMgr.getWhichDay();
    // The first phase whose end lies ahead is the current one, so the order of `phases` matters.
    // If the ends were 10, 18, 20 and 21 o'clock, at 19 the first two would have passed and
    // `LINE_UP` would be returned with one hour left.
    for (const phase of phases) {
      // The configured times are in seconds and the call takes hours: 72000 becomes 20.
      const left = TimerOfSvr.CalLeftSecs(day, GlobalID.getVal(phase.ends) / HOUR);
      if (left > 0) return { ...phase, left };
    }
    // Reached after the fight on a war day. From the next day on, `getWhichDay` no longer returns
    // that day, and the phases start again for the next war.
    return { ...over, left: 0 };
  }
  private get hasSignedUp(): boolean {
    return !!this.main?.claninfo;
  }

  /** Updates the phase on all screens that show it. */
  checkTimer() {
    const { phase, left } = this.now;
    // Nothing is left only when the war is over, so the timer then rests until another event calls
    // this method.
    if (left) this.timer.StartRun(left);
    else this.timer.EndRun();
    const canFight = phase === FIGHT && this.hasSignedUp && !!ClanDataMgr.ClanData;
    for (const dot of [RedEm.RedEm_Clan1, RedEm.RedEm_Clan9]) {
      RedDotBinder.STip(this, dot, canFight);
    }
    // While the function is locked, the signs below aren't updated. `UIE_MainPLev` calls this
    // method again, so they can appear after a level-up.
    if (!GlobalRef.s_FOpen.FunOK(FunctionID.FID_CBattle)) return;
    const isShown = phase !== CLOSED && phase !== OVER;
    // `SIGN_UP` has no entry in `signs`, so enrolment decides there: 0 before signing up, 1 after.
    const sign = isShown ? (signs[phase] ?? Number(this.hasSignedUp)) : 0;
    const ends = isShown ? left : 0;
    GlobalRef.s_ClanMgr.updateMatchTip(isShown, sign, ends);
    // The city needs a point in time in seconds, not a duration: at 1,000,000 ms with 90,000 ms
    // left it is 1090.
    const endsAt = Math.round((serverNow() + ends) / SECOND);
    LayACPreview.getMe().SetVis(isShown, this, FunctionID.FID_CBattle, endsAt, sign, true);
  }

  // ---- server messages --------------------------------------------------------------------------

  private sysMainUIData(main: pbCLanBattleMainUI) {
    // Stored first, because `checkTimer` and `draw` both read it.
    this.main = main;
    this.checkTimer();
    if (this.isOpen) this.draw();
  }
  /**
   * Handles just the refusal for a guild that has already signed up. After a successful enrolment
   * `MgrClanFight` requests the main state, and its arrival redraws this page.
   */
  private answered({ querytype, retcode }: pbClanBattleRet) {
    const isSignedUp = querytype === WarAsk.signUp && retcode === ALREADY;
    if (isSignedUp && this.isOpen) this.showSignedUp();
  }
  private showRivals({ targets }: pbClanBattleTargets) {
    if (!this.isOpen) return;
    this.uiView!.listGuild.array = targets.map(({ clanname, clanlv }, at) => ({
      harbour: `ui/clan_war/land0_${SEASONS[at % SEASONS.length]}.png`,
      clanName: playerName(clanname),
      lev: LT(LEVEL, [clanlv]),
    }));
  }

  // ---- opening and closing ----------------------------------------------------------------------

  override CanOpen(): boolean {
    return super.CanOpen() && isMember();
  }
  override InitLay() {
    StageMgr.GetMe().leadsTo(GlobalRef.s_ClanMgr, this);
    StageMgr.GetMe().leadsTo(this, GlobalRef.s_ClanBattleMgr);
  }
  override BeforeTurnOn() {
    // Removes the rivals of the previous visit. The rest is drawn from the last known state until
    // the answer to the request in `Opened` arrives.
    this.uiView!.listGuild.array = [];
    this.checkTimer();
    this.draw();
  }
  override Opened() {
    this.send2svr('31.49', { querytype: WarAsk.main });
    // Reload the guild, because the requirements depend on it.
    this.send2svr('6.28');
  }

  // ---- drawing ----------------------------------------------------------------------------------

  private draw() {
    const lay = this.uiView!;
    // Read once, so that all parts of the page show the same phase even if one ends meanwhile.
    const now = this.now;
    const isEarly = now.phase === CLOSED || now.phase === SIGN_UP;
    // From the line-up phase on, a guild that hasn't signed up can no longer take part. It sees a
    // notice instead of rivals, and its button is disabled.
    const isOut = !isEarly && !this.hasSignedUp;
    lay.labMatch.text = LT(SEASON, [this.main?.baseinfo?.season || 1]);
    lay.timeTitle.text = LT(now.title);
    lay.time.visible = now.phase !== OVER;
    // Moves the title down when there is no countdown below it.
    lay.timeTitle.y = lay.time.visible ? 18 : 48;
    lay.boxEnroll.visible = isEarly;
    lay.boxRivals.visible = !isEarly && !isOut;
    lay.labNoEnrollTip.visible = isOut;
    lay.btnEnter.label = LT(isOut && 'others' in now ? now.others : now.button);
    lay.btnEnter.disabled = now.phase === CLOSED || isOut;
    // The rivals arrive separately in "31.56", which fills the list without calling `draw`, so the
    // request doesn't repeat itself.
    if (isEarly) this.drawConditions();
    else if (!isOut) this.send2svr('31.49', { querytype: WarAsk.rivals });
    // Must come after the general button settings, because it replaces both the label and the
    // disabled state.
    if (now.phase === SIGN_UP && this.hasSignedUp) this.showSignedUp();
  }
  private showSignedUp() {
    this.uiView!.btnEnter.disabled = true;
    this.uiView!.btnEnter.label = LT(SIGNED_UP);
  }

  /**
   * Read anew on each use, so the checkboxes and the check in `enter` follow the same rule with
   * current guild data.
   */
  private get conditions() {
    const { MemNum, CP, ClanDB } = ClanDataMgr;
    return [
      { text: 200973, has: MemNum, needs: GlobalID.getVal(GameValue.warMembers) },
      { text: 200974, has: CP, needs: GlobalID.getVal(GameValue.warPower) },
      { text: 200975, has: ClanDB?.weekconcnt ?? 0, needs: GlobalID.getVal(GameValue.warGifts) },
    ];
  }
  private drawConditions() {
    const { enrollCB0, enrollCB1, enrollCB2, CBLabel0, CBLabel1, CBLabel2 } = this.uiView!;
    const boxes = [enrollCB0, enrollCB1, enrollCB2];
    const labels = [CBLabel0, CBLabel1, CBLabel2];
    // Boxes and labels are matched by index, so their order must follow `conditions`.
    for (const [i, { text, has, needs }] of this.conditions.entries()) {
      boxes[i]!.selected = has >= needs;
      labels[i]!.text = LT(
        text,
        [has, needs].map((value) => StrUtils.ShowCoinStr(value)),
      );
    }
  }

  private drawTime(ms: number) {
    // The timer also runs before the page has been created, so there may be no view yet.
    if (this.uiView) this.uiView.time.text = TimerOfSvr.ShowLeftStrBySec(ms);
    if (ms > 0) return;
    // The server may announce the next phase slightly before this clock reaches it.
    this.checkTimer();
    if (this.isOpen) this.draw();
  }

  // ---- clicks -----------------------------------------------------------------------------------

  protected override taps(): Taps<'clanFight/clanFightEnroll'> {
    return {
      btnEnter: this.enter,
      btnIntro: () => PanelIntro.getMe().showDesc(RULES),
      btnRankList: () =>
        this.send2svr('31.49', {
          querytype: WarAsk.ranks,
          parm1: this.main?.playerinfo?.area || FIRST_AREA,
        }),
    };
  }
  /**
   * The button signs up during the enrolment phase and otherwise leads to the battlefield. `draw`
   * disables it in phases when neither is possible. Debug mode skips the requirements.
   */
  private enter() {
    if (this.now.phase !== SIGN_UP) GlobalRef.s_ClanBattleMgr.TurnOn();
    else if (gameArgs.isDebug || this.conditions.every(({ has, needs }) => has >= needs)) {
      this.send2svr('31.49', { querytype: WarAsk.signUp });
    } else TipMsg.messageLocal(NOT_READY);
  }
}
