/**
 * Free ten-summons: in each of five rounds the player fills four lanterns with ten heroes each, and
 * can take the heroes of one of them when he meets the requirements.
 */

import { GOLD, JADE } from '#customUI/buttonLooks';
import { setButtonCD } from '#customUI/setButtonCD';
import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { CretKind } from '#enmu/role/CretKind';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { campaign } from '#logic/entity/Campaign';
import { CardUtils } from '#logic/entity/CardUtils';
import { isRoundOpen, LANTERNS, ROUNDS, roundRow } from '#logic/entity/freeTens';
import { resPath } from '#logic/loader/resTypes';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { stFreeCardsGotPrizeRet, stFreeCardsInfo, stFreeCardsQueryGenRet } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { LayGotEasy } from '../item/LayGotEasy';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { TipMsg } from '../tips/TipMsg';
import { drawnIn } from './drawn';
import { LayFSummonRet } from './LayFSummonRet';
import { SumAniPanel } from './SumAniPanel';

/** Labels of a lantern's button. */
const CALL = 101945;
const TAKE = 100255;
const NOT_YET = 101946;

const LOCK_MS = 1000;
/**
 * The whole event is five rounds of four lanterns with ten heroes each, 5 * 4 * 10 = 200; one
 * round accounts for 40 of them.
 */
const PULLS = 200;
const PULLS_A_ROUND = 40;
/** Position of the first round's marker, and distance between markers. */
const MARK = 143;
const STEP = 115;
const MISSING = '#ff8a7c';
const REACHED = '#fff5e3';

/** Red dots by lantern. */
const DOTS = [
  RedEm.RedEm_MZhaohuan3,
  RedEm.RedEm_MZhaohuan2,
  RedEm.RedEm_MZhaohuan5,
  RedEm.RedEm_MZhaohuan4,
];

/**
 * Lanterns count from 1 because the number is part of view names such as `btn1` and `Card1`. DOTS
 * and `rows` are arrays, so they are read at place - 1.
 */
type Place = 1 | 2 | 3 | 4;
const PLACES: readonly Place[] = [1, 2, 3, 4];

/**
 * The server's info message sets `round` and `tens`, and buttons, cards and red dots are derived
 * from these two. Taps send requests or open the result; they don't change the state themselves.
 */
export class MgrSummonFree extends MgrCmn<Views['zixuanzhaohuan']> {
  override readonly opensWith = FunctionID.FID_Shilian;
  override leavesOthers = true;

  /** The current round, 0 until the login is complete. */
  private round = 0;
  /** Heroes by lantern row. */
  private tens = new Map<number, readonly number[]>();

  constructor() {
    super(view('zixuanzhaohuan'));
  }

  // ---- messages ---------------------------------------------------------------------------------

  protected override takes(): Takes {
    return {
      '3.132': this.UpdateInfo,
      '3.134': this.called,
      '3.136': this.taken,
      '2.47': this.loginComplete,
      GoResetLogin: () => {
        // Round 0 makes `progressed` ignore stage and level changes until `loginComplete` or
        // `UpdateInfo` sets a round again.
        this.round = 0;
        this.tens.clear();
      },
      '7.16': this.progressed,
      UIE_MainPLev: this.progressed,
    };
  }

  private UpdateInfo(info: stFreeCardsInfo | undefined) {
    if (!info) return;
    // Nothing can be taken from a finished round.
    if (this.round <= info.ngotround) LayFSummonRet.getMe().TurnOff();
    // `ngotround` counts finished rounds: after 2 the player is in round 3, after the fifth
    // `round` is 6 and the screen closes. Set it before ChkRD, since `tenOf`, `rows` and the terms
    // all depend on it.
    this.round = info.ngotround + 1;
    this.tens = new Map(info.cards.map(({ nindex, cards }) => [nindex, cards]));
    this.ChkRD();
    if (this.round > ROUNDS) this.TurnOff();
    else this.UpdateLay();
  }

  /** The server may leave out the state of players who haven't summoned yet. */
  private loginComplete() {
    // Assigns only if the round is still 0, so a round already set by an earlier info message is
    // kept.
    this.round ||= 1;
    this.progressed();
  }

  /** A new stage or level may unlock the round. */
  private progressed() {
    if (!this.round) return;
    this.ChkRD();
    this.UpdateLay();
  }

  /**
   * Plays the animation only. The lantern itself counts as filled once `UpdateInfo` has replaced
   * `tens`.
   */
  private called({ thecode, gotcards }: stFreeCardsQueryGenRet) {
    if (thecode) TipMsg.StrErr('3.134', thecode);
    else SumAniPanel.getMe().open(drawnIn(gotcards), true);
  }
  private taken({ thecode, gotcards }: stFreeCardsGotPrizeRet) {
    if (thecode) {
      TipMsg.StrErr('3.136', thecode);
      return;
    }
    LayGotEasy.getMe().OpenLay(gotcards.map((itemid) => ({ itemid, itemcount: 1 })));
  }

  // ---- the round --------------------------------------------------------------------------------

  private get rows(): readonly Row<'crazyten_cp'>[] {
    // The order of the rows matters: `look` and `call` take the row at place - 1 as that lantern's
    // row.
    return GetLB('crazyten_cp').where({ showType: this.round });
  }
  private isCalled(place: Place): boolean {
    return !!this.tenOf(place)?.length;
  }
  private tenOf(place: Place): readonly number[] | undefined {
    // Lantern rows are numbered through all rounds: lantern 2 of round 3 is (3 - 1) * 4 + 2 = 10.
    return this.tens.get((this.round - 1) * LANTERNS + place);
  }

  private get isRoundOpen(): boolean {
    return isRoundOpen(this.round, GlobalRef.s_Guaji.stageID, GlobalData.MyLev());
  }
  /** Slightly stricter than `isRoundOpen`, for the red dots while the screen is closed. */
  private get isReady(): boolean {
    // Needs a round that has a row, so ChkRD asks only after checking `isOn`. Round 1 ignores the
    // level but needs `won` beyond the stage: with stage 20 it takes 21, whereas in a later round
    // 20 is enough together with the level.
    const { stage, level } = roundRow(this.round)!;
    const { won } = campaign;
    return this.round === 1 ? won > stage : GlobalData.MyLev() >= level && won >= stage;
  }

  // ---- red dots and the way in ------------------------------------------------------------------

  private ChkRD() {
    const isOn = this.round <= ROUNDS;
    GlobalRef.s_ActIcons.SetButtonStateMainLay(
      ButtonIdDefine.BID_FreeChouKa,
      isOn,
      this,
      RedEm.RedEm_MZhaohuan1,
    );
    const isUsable = isOn && GlobalRef.s_FOpen.FunOK(FunctionID.FID_Shilian);
    // A lantern waits if it can still be filled or, once filled, if the round is ready. With
    // `isUsable` false, neither this nor the next line evaluates the round's terms, which matters
    // after the last round.
    const waits = PLACES.map((place) => isUsable && (!this.isCalled(place) || this.isReady));
    this.tell(waits, isUsable && this.isRoundOpen);
  }
  /**
   * Takes one flag per lantern, in the order of DOTS. ChkRD and SetBtns both end here, and the
   * later call decides what the dots show.
   */
  private tell(waits: readonly boolean[], isRoundOpen = false) {
    DOTS.forEach((dot, at) => {
      RedDotBinder.STip(this, dot, waits[at]!);
    });
    GlobalRef.s_Guaji.SFreeSummonVis(isRoundOpen || waits.includes(true));
  }

  // ---- the screen -------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { hidesChat: true, hideSheildTip: true, isMoment: true });
    // Must stay in the order of DOTS, as each marker is bound to the dot at the same position.
    const markers = [lay.imgTipWater, lay.imgTipWind, lay.imgTipFire, lay.imgTipThunder];
    markers.forEach((marker, at) => {
      RedDotBinder.DBind(marker, DOTS[at]!);
    });
  }

  override BeforeTurnOn() {
    this.UpdateLay();
  }
  override Opened() {
    SumAniPanel.getMe().prepare();
    this.uiView!.ani1.play();
    this.uiView!.ani2.play(0, false);
  }
  override Closed() {
    this.uiView!.ani1.stop();
  }

  /**
   * Safe to call before the view exists, as the message handlers do; BeforeTurnOn then draws the
   * current state.
   */
  private UpdateLay() {
    const lay = this.uiView;
    if (!lay) return;
    const { round } = this;
    // Rounds up to and including the current one are in colour: in round 3 the icons at 0 to 2
    // are, and those at 3 and 4 are gray.
    lay.listRwd.array = Array.from({ length: ROUNDS }, (_, i) => ({
      icon: {
        skin: resPath('uiAtlasClip', 'timedSummons', `${i + 1}${i + 1}.png`),
        gray: i >= round,
      },
      num: `${i + 1}`,
    }));
    lay.rounds.text = `${round}`;
    // Summons left after the current round: 200 - 40 * 3 = 80 in round 3, and 0 in round 5.
    lay.takeaFew.text = `${PULLS - PULLS_A_ROUND * round}`;
    // In round 3 the marker is at 143 + 115 * 2 = 373 and the bar at 2 / 4 = 0.5, so the bar is
    // empty in the first round and full in the last.
    lay.imgPreview.x = MARK + STEP * (round - 1);
    lay.proRwd.value = (round - 1) / (ROUNDS - 1);
    // The methods below read `rows[0]` and the round's terms without checking, so a round without
    // rows has to stop here.
    if (!this.rows.length) return;
    this.DrawTerms();
    this.SetBtns();
    for (const place of PLACES) this.SetCardDetail(place);
  }

  private DrawTerms() {
    const { condition, labChoose, term1, limit, term2 } = this.uiView!;
    // The description holds three parts separated by `#`: level term, connecting text, campaign
    // term. Missing parts become empty labels, and a fourth would be dropped.
    const [first = '', between = '', second = ''] = this.rows[0]!.desc.split('#');
    const hasLevel = GlobalData.MyLev() >= roundRow(this.round)!.level;
    condition.visible = !this.isRoundOpen;
    labChoose.visible = this.isRoundOpen;
    [term1.text, limit.text, term2.text] = [first, between, second];
    term1.color = hasLevel ? REACHED : MISSING;
    // The campaign requirement is met if the round would open regardless of level.
    term2.color = isRoundOpen(this.round, GlobalRef.s_Guaji.stageID, Number.POSITIVE_INFINITY)
      ? REACHED
      : MISSING;
  }

  private SetBtns() {
    const lay = this.uiView!;
    const { isRoundOpen: isOpen } = this;
    for (const place of PLACES) {
      const isCalled = this.isCalled(place);
      const button = lay[`btn${place}`];
      button.label = LT(isCalled ? (isOpen ? TAKE : NOT_YET) : CALL);
      // Copies the look's properties onto the button. A property that only one of the two looks
      // defines would survive a change to the other.
      Object.assign(button, isCalled && !isOpen ? JADE : GOLD);
    }
    // The second argument can be left out: with the round open all four flags are true, so `tell`
    // gets the same result from the flags alone.
    this.tell(PLACES.map((place) => !this.isCalled(place) || isOpen));
  }

  /**
   * Shows the hero with the most stars and the highest aptitude, or the lantern's number if it is
   * empty.
   */
  private SetCardDetail(place: Place) {
    // Ids without hero data are dropped. flatMap also makes a new array, so the sort below doesn't
    // reorder the heroes kept in `tens`.
    const ten = (this.tenOf(place) ?? []).flatMap((id) => CretKind.GetCardLoaderBase(id) ?? []);
    const [best] = ten.sort((a, b) => b.star - a.star || b.zizhi - a.zizhi);
    const lay = this.uiView!;
    lay[`Card${place}`].dataSource = best ? CardUtils.getNewCard(best.id) : null;
    lay[`num${place}`].visible = !best;
  }

  protected override taps(): Taps<'zixuanzhaohuan'> {
    return {
      closebtn: this.TurnOff,
      btn1: () => this.call(1),
      btn2: () => this.call(2),
      btn3: () => this.call(3),
      btn4: () => this.call(4),
      lantern1: () => this.look(1),
      lantern2: () => this.look(2),
      lantern3: () => this.look(3),
      lantern4: () => this.look(4),
    };
  }
  /** Shows the heroes of a lantern. */
  private look(place: Place) {
    // The row index goes along with the heroes, so the result screen knows which lantern they
    // belong to.
    const ten = this.tenOf(place);
    if (ten) LayFSummonRet.getMe().openTen(ten, this.rows[place - 1]!.index);
  }
  /**
   * A filled lantern's button leads to its heroes, whether or not the round is open; a request is
   * sent only for an unfilled one.
   */
  private call(place: Place) {
    if (this.tenOf(place)) return this.look(place);
    // Until the server answers, `tens` still shows the lantern as unfilled, so without the lock a
    // quick second tap would send the request again.
    setButtonCD(this.uiView![`btn${place}`], LOCK_MS);
    this.send2svr('3.133', { nindex: this.rows[place - 1]!.index });
  }
}
