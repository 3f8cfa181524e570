/**
 * Funds that pay out as the player progresses, on the tabs after those of the month-card funds.
 * Also sets the dots of all funds.
 */

import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FundType } from '#logic/entity/funds';
import { type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { RTNav } from '../runtime/runtime/RTNav';
import { PanelIntro } from '../tips/PanelIntro';
import { FundPanel } from './FundPanel';
import { funds } from './funds';

const ICON = 1;
const RULES = 270401;

/** Dots by type of fund. */
const DOTS: Record<number, readonly number[]> = {
  [FundType.LEVEL]: [RedEm.RedEM_FULI_CZ1, RedEm.RedEm_Jijin2, RedEm.RedEm_CZ_MAIN],
  [FundType.TRIAL]: [RedEm.RedEM_FULI_CZ3, RedEm.RedEm_ShiLian, RedEm.RedEm_T1],
  [FundType.PURGATORY]: [RedEm.RedEM_FULI_CZ4, RedEm.RedEm_LianYu, RedEm.RedEm_T1],
  [FundType.BABEL]: [RedEm.RedEM_FULI_CZ5, RedEm.RedEm_TongTian, RedEm.RedEm_T1],
};

export class MgrJiJin extends FundPanel<Views['jijin']> {
  /** Requested tab: "fund0" is the first type. */
  private tag = 'fund0';

  constructor() {
    super(view('jijin'));
  }
  override MgrInit() {
    RTNav.AddNav('tabChange', this.tag, this, 'boxjijin', GlobalRef.s_MonthFound);
  }

  protected get type(): number {
    return funds.types[Number(this.tag.slice('fund'.length))]!;
  }
  openTag(tag: string) {
    const frame = GlobalRef.s_MonthFound;
    this.tag = tag;
    if (this.isOpen) this.Opened();
    else if (frame.isOpen) this.TurnOn(frame);
    else frame.openFund(tag);
  }

  /** Leads to the first fund that isn't over. */
  override openFromIcon() {
    const next = funds.types.findIndex((type) => !funds.isOver(type));
    if (next < 0) GlobalRef.s_MonthFound.TurnOn();
    else this.openTag(`fund${next}`);
  }

  override UpdateInfo() {
    super.UpdateInfo();
    this.ChkRD();
  }
  ChkRD() {
    const isOpen = GlobalRef.s_FOpen.FunOK(FunctionID.FID_Jijin);
    const lit = new Set(
      funds.types.filter((type) => isOpen && funds.hasGift(type)).flatMap((type) => DOTS[type]!),
    );
    for (const dot of new Set(Object.values(DOTS).flat()))
      RedDotBinder.STip(this, dot, lit.has(dot));
    GlobalRef.s_ActIcons.SetButtonStateMainLay(ICON, isOpen, this, RedEm.RedEm_Jijin2);
  }

  protected override DrawUI() {
    super.DrawUI();
    // The share of glowing coins on the tree shows how many steps are reached.
    const rows = funds.stageOf(this.type);
    const share = rows.filter((row) => funds.reached(row) >= row.req).length / rows.length;
    const coins = this.uiView!.boxCoins.children;
    coins.forEach((coin, at) => {
      coin.gray = at >= share * coins.length;
    });
  }
  protected override taps() {
    return { ...super.taps(), btnIntro: () => PanelIntro.getMe().showDesc(RULES) };
  }
}
