/** The purgatory tower, whose floors are fought with one or both of two handicaps. */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { InsMapType } from '#enmu/InsMapType';
import { RedEm } from '#enmu/RedEm';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FundType } from '#logic/entity/funds';
import { handicapsOf } from '#logic/entity/handicaps';
import { purgatorySweeps, TowerAct } from '#logic/entity/towers';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type { pbLYTowerUI } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { SAVED_FOR_ALL } from '../card/MgrFormation';
import { PanelIntro } from '../tips/PanelIntro';
import { describe } from './handicapWords';
import { LayLianYuZhiTaRWD } from './LayLianYuZhiTaRWD';
import { LYbuffTip } from './LYbuffTip';
import { followMainLineUp, MgrLyFormation } from './MgrLyFormation';
import { SweptTower } from './SweptTower';

/**
 * Runs the purgatory tower's page and talks to the server through '16.63' requests whose querytype
 * tells a fight, a sweep, a purchase or a state query apart. SyncData replaces the counters and
 * the repeatable floors, then redraws the page, the rewards and the repeat window. A tap on the
 * next floor goes through enter to the choice of handicaps, while a won floor goes to the
 * inherited sweep. That base keeps the sweep and purchase bookkeeping in the shared state and
 * calls back here for the rule and the actual requests.
 */
const SHOP = 9;
const ALL = -1;
/**
 * Zero-based positions in the list from handicapsOf. setBuff filters by them, and the same numbers
 * go to the server as buffindex, so both must count alike.
 */
const BOTH = [0, 1];
const RULES = 260010;
const SWEEP = 100491;
const FIGHT = 100469;

export class MgrLianYuTaMain extends SweptTower<Views['lianyuzhita']> {
  override readonly opensWith = FunctionID.FID_LianYu;
  protected readonly place = { page: 1, map: InsMapType.IMT_ZouQuan, tower: 'purgatory' } as const;
  /**
   * Replaced as a whole by SyncData and empty until its first success, so the repeat window lists
   * nothing before that.
   */
  private repeatable: readonly number[] = [];

  protected readonly soldOut = ['16.66', 2] as const;

  constructor() {
    super(view('lianyuzhita'));
  }

  /**
   * The two arrow functions reorder message fields for the base handlers. daywipetime is the new
   * total of used sweeps and not an increment, because swept assigns it to state.used.
   */
  protected override takes(): Takes {
    return {
      '16.64': this.SyncData,
      '16.76': ({ code, daywipetime, prizeitems }) =>
        this.swept('16.76', code, daywipetime, prizeitems),
      '16.77': ({ thecode, theindex, prizeitems }) =>
        this.claimed('16.77', thecode, theindex, prizeitems),
      '2.47': this.keepCurrent,
      '4.20': this.ChkRD,
      '28.29': this.keepCurrent,
      UIE_ConInited: this.refresh,
      UIE_MainPLev: this.ChkRD,
      UIE_URes: this.ChkRD,
    };
  }
  protected override results(): Results {
    return {
      '16.66': this.bought,
      '4.18': this.ChkRD,
      '7.3': ({ dwRet }) => {
        // Clears the stored purgatory line-up, so MgrLyFormation finds no heroes under that key
        // and falls back to the main one. Other results of '7.3' leave it alone.
        if (dwRet === SAVED_FOR_ALL) followMainLineUp();
      },
    };
  }

  /**
   * A non-zero code leaves the state and the repeatable floors as they were and redraws nothing.
   */
  private SyncData({ code, donetime, buyedtime, targetindex, passnolord }: pbLYTowerUI) {
    if (code) return;
    this.state = { used: donetime, bought: buyedtime, goals: targetindex };
    this.repeatable = passnolord;
    this.refresh();
    // Must come after repeatable is assigned, because the window builds its rows from RepeatArr.
    // The notice goes out last, so whoever reads myInfo on it gets the new values.
    GlobalRef.p_LyRepeat.redraw();
    this.RpcTo('UIEtowerLyChange');
  }
  /**
   * The inherited refresh draws only an open page but still updates the red dots. The rewards
   * layer gets its redraw whether or not this page is open.
   */
  protected override refresh() {
    super.refresh();
    LayLianYuZhiTaRWD.getMe().redraw();
  }
  protected askState() {
    this.send2svr('16.63', { querytype: TowerAct.state });
  }

  /**
   * Gives the counters back under the field names of the server message. The top floor comes from
   * the base class, as SyncData doesn't store one.
   */
  get myInfo() {
    const { used: donetime, bought: buyedtime, goals: targetindex } = this.state;
    return { donetime, buyedtime, topfloor: this.top, targetindex, passnolord: this.repeatable };
  }

  /** The highest floor won. */
  get max_completed_Floor(): number {
    return this.top;
  }
  /** Floors won with only one handicap. */
  RepeatArr(): readonly number[] {
    return this.repeatable;
  }

  // ---- the page ---------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    RedDotBinder.DBind(lay.RwdTip, RedEm.RedEm_ly_rwd);
    RedDotBinder.DBind(lay.ShopTip, RedEm.RedEm_ly_shop);
    RedDotBinder.DBind(lay.tipTz, RedEm.RedEM_FULI_CZ4);
  }
  override Opened() {
    this.uiView!.btnTz.visible = this.sellsFund;
    // The request is only sent here. The refresh below draws at once from the values already held,
    // and SyncData draws again when newer ones arrive.
    this.askState();
    this.refresh();
  }

  protected get count() {
    return CmnTable.GetLBList('shiliantaH_cp').length;
  }
  /**
   * The flag isNext decides the whole row: with floor 13 as the next one, it gets the fight label,
   * handicap icons and enter(13), whereas a won floor 12 gets the sweep label, no icons and
   * sweep(12). Only the latter can be marked free.
   */
  protected floor(number: number, isNext: boolean) {
    const row = GetLB('shiliantaH_cp').getDetail(number)!;
    const handicaps = handicapsOf(row);
    return {
      insid: row.challengeID,
      power: Number(row.advisePower),
      label: LT(isNext ? FIGHT : SWEEP),
      isFree: !isNext && this.getRemainedFree() > 0,
      act: handler(this, isNext ? this.enter : this.sweep, [number]),
      marks: isNext ? handicaps.map((one) => describe(one).icon) : [],
      inform: handler(null, () => LYbuffTip.getMe().OpenByMe(handicaps)),
    };
  }

  protected override taps(): Taps<'lianyuzhita'> {
    return {
      btnIntro: () => PanelIntro.getMe().showDesc(RULES),
      BtnFilter: () => GlobalRef.p_LyRepeat.TurnOn(),
      btnRwd: () => LayLianYuZhiTaRWD.getMe().TurnOn(),
      btnShop: () => GlobalRef.s_XGShop.openType(SHOP, ALL, this.myInfo),
      btnTz: () => GlobalRef.s_JiJinZi.openTag(FundType.PURGATORY),
    };
  }

  // ---- fights and sweeps ------------------------------------------------------------------------

  private enter(number: number) {
    // A true result ends the tap here, and no choice of handicaps opens.
    if (GlobalRef.s_AdventureField.OpenByFighting()) return;
    GlobalRef.p_LyChooseBuff.OpenLay(GetLB('shiliantaH_cp').getDetail(number)!);
  }
  /** Continuing after a victory selects both handicaps. */
  QueryNextFight() {
    const floor = this.top + 1;
    const formation = MgrLyFormation.getMe();
    // setBuff has to run first: UseOKFormation trims the heroes and the lord to the limits of the
    // handicaps chosen here. With 7 floors won, it prepares floor 8 under handicaps 0 and 1, then
    // requests that same fight.
    formation.setBuff(GetLB('shiliantaH_cp').getDetail(floor)!, BOTH);
    formation.UseOKFormation();
    this.fight(floor, BOTH);
  }
  fight(floor: number, buffindex: readonly number[]) {
    // Spreads the indices into a fresh array, so the message doesn't share the constant BOTH.
    this.send2svr('16.63', { querytype: TowerAct.fight, parm1: floor, buffindex: [...buffindex] });
  }

  protected get rule() {
    return purgatorySweeps();
  }
  /**
   * Reached from sweep while free or bought sweeps remain, or directly from bought, which
   * continues with the floor the player had wanted.
   */
  protected askToSweep(floor: number) {
    this.send2svr('16.63', { querytype: TowerAct.sweep, parm1: floor });
  }
  /**
   * Carries no floor. The base remembers the wanted one and requests its sweep once the purchase
   * has succeeded.
   */
  protected askToBuy() {
    this.send2svr('16.63', { querytype: TowerAct.buy });
  }

  protected ChkRD() {
    this.showDots({
      feature: FunctionID.FID_LianYu,
      goal: GetLB('shiliantaHtarget_cp').find(this.state.goals + 1),
      shop: SHOP,
      ids: [RedEm.RedEm_LianYu, RedEm.RedEm_ly_rwd, RedEm.RedEm_ly_shop],
    });
  }
}
