/**
 * The Tower of Babel: floors are fought in order, and yesterday's highest floor can be swept a few
 * times a day.
 */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { InsMapType } from '#enmu/InsMapType';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FundType } from '#logic/entity/funds';
import { BabelAct, babelSweeps } from '#logic/entity/towers';
import { triesLeft } from '#logic/entity/tries';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type { pbBabelTowerRet } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { LayTongTianRank } from './LayTongTianRank';
import { LayTongTianView } from './LayTongTianView';
import { TowerPage } from './TowerPage';

/**
 * Runs the Tower of Babel's page, where won floors are only marked as passed and one button sweeps
 * without naming a floor. It extends TowerPage directly, so it keeps its own two sweep values
 * instead of the shared state of the other towers. sync fills them from '7.21', and refresh
 * derives the red dots and the sweep button from them through canSweep. Fights, sweeps and state
 * queries go out as '7.20' requests.
 */
const RULES = 200749;
const FIGHT = 100469;

export class MgrTongTianTaMain extends TowerPage<Views['tongtianta']> {
  override readonly opensWith = FunctionID.FID_TongTian;
  protected readonly place = { page: 2, map: InsMapType.IMT_TongTian, tower: 'babel' } as const;
  /**
   * Sweeps already used, as last reported by the server. It isn't raised locally when the button
   * is tapped.
   */
  private swept = 0;
  /** Yesterday's highest floor. */
  private toSweep = 0;

  constructor() {
    super(view('tongtianta'));
  }

  protected override takes(): Takes {
    return {
      '7.21': this.sync,
      '2.47': this.keepCurrent,
      '28.29': this.dayBegins,
      UIE_ConInited: this.refresh,
    };
  }

  /**
   * An error or an answer without data leaves both sweep values as they were. The refresh and the
   * notice follow in either case.
   */
  private sync({ code, data }: pbBabelTowerRet) {
    if (code) TipMsg.StrErr('7.21', code);
    else if (data) {
      this.swept = data.WipeDoneTime;
      this.toSweep = data.YestDayFloor;
    }
    this.refresh();
    this.RpcTo('UIEtowerTTChange');
  }
  private dayBegins() {
    this.dayEnds();
    this.keepCurrent();
  }
  protected askState() {
    this.send2svr('7.20', { querytype: BabelAct.state });
  }
  private refresh() {
    // Comes before the check for an open page, because the red dots must stay current while the
    // page is closed. The lines after it need uiView.
    this.ChkRD();
    if (!this.isOpen) return;
    this.drawFloors();
    this.uiView!.btnRwdBox.disabled = !this.canSweep;
  }

  // ---- the page ---------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    RedDotBinder.DBind(lay.imgTipRwd, RedEm.RedEm_TongTianSweep);
    RedDotBinder.DBind(lay.tipTz, RedEm.RedEM_FULI_CZ5);
  }
  override Opened() {
    this.uiView!.btnTz.visible = this.sellsFund;
    this.askState();
    this.refresh();
  }

  protected get count() {
    return CmnTable.GetLBList('tongtianprize_cp').length;
  }
  /**
   * Only the next floor gets the fight label; a won one is switched off. Both carry enter as their
   * action, which does its own check of the number.
   */
  protected floor(number: number, isNext: boolean) {
    const { insID: insid, recommandCP: power } = GetLB('tongtianprize_cp').getDetail(number)!;
    return {
      insid,
      power,
      label: isNext ? LT(FIGHT) : '已通过',
      isOff: !isNext,
      act: handler(this, this.enter, [number]),
    };
  }

  protected override taps(): Taps<'tongtianta'> {
    return {
      btnIntro: () => PanelIntro.getMe().showDesc(RULES),
      btnRank: () => LayTongTianRank.getMe().TurnOn(),
      btnTz: () => GlobalRef.s_JiJinZi.openTag(FundType.BABEL),
      // The request names no floor. wasSwept is handed over with it as the callback that shows the
      // goods.
      btnRwdBox: () => this.send2svr('7.20', { querytype: BabelAct.sweep }, this.wasSwept),
    };
  }

  private enter(number: number) {
    // Lets only the floor right above the top one through: with 14 won, 15 opens and 14 does
    // nothing. For a wrong number, OpenByFighting isn't even called.
    if (number !== this.top + 1 || GlobalRef.m_TongTianField.OpenByFighting()) return;
    LayTongTianView.getMe().OpenLay(GetLB('tongtianprize_cp').getDetail(number)!);
  }
  QueryNextFight() {
    // Sends nothing when maxFloor is set, so no fight is requested for top + 1 then.
    if (this.maxFloor) return;
    this.send2svr('7.20', { querytype: BabelAct.fight, parm1: this.top + 1 });
  }

  /**
   * Only shows the goods. The count of used sweeps changes in sync.
   */
  private wasSwept({ items }: pbBabelTowerRet) {
    GlobalRef.s_SomeMgr.goods.showGoods(items);
  }

  private get canSweep(): boolean {
    // Bought sweeps are fixed at 0, as this page has no purchase. Remaining tries alone don't
    // suffice: with toSweep at 0 there is no floor to sweep, and the button stays disabled.
    const left = triesLeft({ used: this.swept, bought: 0 }, babelSweeps());
    return this.toSweep > 0 && left > 0;
  }
  /**
   * The three dots share one condition here, so a possible sweep lights them together and using up
   * the last one turns them off together.
   */
  private ChkRD() {
    for (const dot of [RedEm.RedEm_TongTianSweep, RedEm.RedEm_TongTian, RedEm.RedEm_T1]) {
      RedDotBinder.STip(this, dot, this.canSweep);
    }
  }
}
