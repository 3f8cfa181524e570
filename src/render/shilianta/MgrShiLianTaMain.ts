/** The trial tower: fights on the next floor, and sweeps of those already won. */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { InsMapType } from '#enmu/InsMapType';
import { RedEm } from '#enmu/RedEm';
import { VipAddTime } from '#enmu/type';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FundType } from '#logic/entity/funds';
import { TowerAct, trialSweeps } from '#logic/entity/towers';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type { pbTowerRankSingle, pbTowerUI } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { LayShiLianTaRank } from './LayShiLianTaRank';
import { LayShiLianTaRewards } from './LayShiLianTaRewards';
import { LayTrainTower } from './LayTrainTower';
import { SweptTower } from './SweptTower';

/**
 * Runs the trial tower's page on top of the shared sweep logic, with '16.24' requests for the
 * state, fights, sweeps and purchases. The answer handled by sync replaces the counters, may bring
 * a new ranking, and then redraws the page and the rewards layer. Sweep, purchase and goal answers
 * go to the inherited handlers, which change the same state. The number of sweeps depends on a VIP
 * count, so a change of VIP level redraws the page too.
 */
const SHOP = 6;
const ALL = -1;
const RULES = 100000;
const SWEEP = 100491;
const FIGHT = 100469;

export class MgrShiLianTaMain extends SweptTower<Views['shilianzhita']> {
  override readonly opensWith = FunctionID.FID_Shilianta;
  protected readonly place = { page: 0, map: InsMapType.IMT_Ta, tower: 'trial' } as const;
  /** The ranking, best first. */
  TowerInfo: readonly pbTowerRankSingle[] = [];

  protected readonly soldOut = ['16.33', 2] as const;

  constructor() {
    super(view('shilianzhita'));
  }

  /**
   * '16.28' only stores the ranking and redraws nothing, while '16.30' makes the page ask for its
   * whole state again. The arrow functions for '16.34' and '16.35' put message fields into the
   * argument order of the base handlers.
   */
  protected override takes(): Takes {
    return {
      '16.25': this.sync,
      '16.28': ({ infos }) => {
        this.TowerInfo = infos;
      },
      '16.30': this.askState,
      '16.34': ({ thecode, daywipetime, prizeitems }) =>
        this.swept('16.34', thecode, daywipetime, prizeitems),
      '16.35': ({ thecode, theindex, prizeitems }) =>
        this.claimed('16.35', thecode, theindex, prizeitems),
      '2.47': this.keepCurrent,
      '4.20': this.ChkRD,
      '28.29': this.dayBegins,
      UIE_ConInited: this.refresh,
      UIE_MainPLev: this.ChkRD,
      UIE_VipLevChange: this.refresh,
      UIE_URes: this.ChkRD,
    };
  }
  protected override results(): Results {
    return { '16.33': this.bought, '4.18': this.ChkRD };
  }

  private sync({ code, wipetime, buyedtime, targetindex, rankinfo }: pbTowerUI) {
    // Shows the refusal and leaves before any counter is touched, so the last good state stays on
    // the page.
    if (code) return TipMsg.StrErr('16.25', code);
    this.state = { used: wipetime, bought: buyedtime, goals: targetindex };
    // The ranking is optional in this message. Without it the previous one is kept, not emptied.
    if (rankinfo) this.TowerInfo = rankinfo.infos;
    this.refresh();
    // Sent after the state is replaced, so whoever reads myInfo on this notice sees the new
    // counters.
    this.RpcTo('UIEtowerChange');
  }
  /**
   * Redraws the rewards even when this page is closed, since only the inherited part stops at a
   * closed page.
   */
  protected override refresh() {
    super.refresh();
    LayShiLianTaRewards.getMe().redraw();
  }
  private dayBegins() {
    this.dayEnds();
    this.keepCurrent();
  }
  protected askState() {
    this.send2svr('16.24', { querytype: TowerAct.state });
  }

  get myInfo() {
    const { used, bought: buyedtime, goals: index } = this.state;
    // The same count of used sweeps is given under two names, usedtime and wipetime, and index is
    // the number of claimed goals. The shop receives this object from btnXGShop.
    return { usedtime: used, wipetime: used, buyedtime, topfloor: this.top, index };
  }

  // ---- the page ---------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    RedDotBinder.DBind(lay.imgTipRwd, RedEm.RedEm_T2);
    RedDotBinder.DBind(lay.tipXGShop, RedEm.RedEm_XGSHOP_SLT);
    RedDotBinder.DBind(lay.tipTz, RedEm.RedEM_FULI_CZ3);
  }
  override Opened() {
    this.uiView!.btnTz.visible = this.sellsFund;
    // Draws twice on purpose of timing: the refresh below uses the values at hand, and sync
    // repeats it with the server's.
    this.askState();
    this.refresh();
  }

  protected get count() {
    return CmnTable.GetLBList('towerprize_cp').length;
  }
  /**
   * On the next floor both act and inform lead to enter. On a won floor, act sweeps and inform
   * opens the details directly, without asking about a fight first. The free mark needs a won
   * floor and at least one remaining sweep.
   */
  protected floor(number: number, isNext: boolean) {
    const { insID: insid, recommandCP: power } = GetLB('towerprize_cp').getDetail(number)!;
    return {
      insid,
      power,
      label: LT(isNext ? FIGHT : SWEEP),
      isFree: !isNext && this.getRemainedFree() > 0,
      act: handler(this, isNext ? this.enter : this.sweep, [number]),
      inform: handler(this, isNext ? this.enter : this.inform, [number]),
    };
  }

  protected override taps(): Taps<'shilianzhita'> {
    return {
      btnIntro: () => PanelIntro.getMe().showDesc(RULES),
      btnRank: () => LayShiLianTaRank.getMe().TurnOn(),
      btnRwdBox: () => LayShiLianTaRewards.getMe().TurnOn(),
      btnXGShop: () => GlobalRef.s_XGShop.openType(SHOP, ALL, this.myInfo),
      btnTz: () => GlobalRef.s_JiJinZi.openTag(FundType.TRIAL),
    };
  }

  // ---- fights -----------------------------------------------------------------------------------

  private enter(number: number) {
    // Opens the floor's details only if OpenByFighting returns false; otherwise that call has
    // dealt with the tap.
    if (!GlobalRef.m_TowerFieldMgr.OpenByFighting()) this.inform(number);
  }
  private inform(number: number) {
    LayTrainTower.getMe().OpenLay(GetLB('towerprize_cp').getDetail(number)!);
  }
  /**
   * Requests the fight straight away, without the details layer: with 30 floors won, it asks for
   * floor 31.
   */
  QueryNextFight() {
    this.send2svr('16.24', { querytype: TowerAct.fight, parm1: this.top + 1 });
  }

  // ---- sweeps -----------------------------------------------------------------------------------

  protected get rule() {
    // Computed on every read, so the VIP count is current whenever remaining sweeps or prices are
    // worked out. UIE_VipLevChange only has to trigger a redraw.
    return trialSweeps(GlobalRef.s_SomeMgr.GetVCnt(VipAddTime.VAT_ShiLianTa));
  }
  /**
   * Doesn't check the remaining sweeps or the request lock itself; sweep in the base class does so
   * beforehand.
   */
  protected askToSweep(floor: number) {
    this.send2svr('16.24', { querytype: TowerAct.sweep, parm1: floor });
  }
  protected askToBuy() {
    this.send2svr('16.24', { querytype: TowerAct.buy });
  }

  // ---- red dots ---------------------------------------------------------------------------------

  protected ChkRD() {
    // Looks up the goal after the claimed ones: with state.goals at 2, that is row 3. The base
    // lights the rewards dot if its floor is reached, and the entry dot if there is a reward, a
    // shop offer or a sweep.
    this.showDots({
      feature: FunctionID.FID_Shilianta,
      goal: GetLB('towertarget_cp').find(this.state.goals + 1),
      shop: SHOP,
      ids: [RedEm.RedEm_ShiLian, RedEm.RedEm_T2, RedEm.RedEm_XGSHOP_SLT],
    });
  }
}
