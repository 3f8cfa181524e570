/** Offers to revive the player immediately: free at first, later for an item. */

import { handler } from '#engine';
import { WarAsk, WarRevival } from '#enmu/clan';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { TimerCountType } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../../tips/TipsCmn';
import type { Warrior } from './War';

/**
 * Opened with the player's own `Warrior`, the window shows how many free revivals are left, what
 * this one costs and a countdown to the normal revival. Confirming sends a revive request that
 * says whether a free revival or the item is used. Price and request both depend on `free`, so
 * they follow the same rule. The countdown runs from `Draw` until `Closed`.
 */
const LEFT = 201001;

export class ClanFightRebirth extends TipsCmn<Views['clanFight/clanFightRebirth'], Warrior> {
  private readonly timer = new TimerOfSvr(TimerCountType.CTT_Down, true, '[ss]秒');

  constructor() {
    super(view('clanFight/clanFightRebirth'));
  }
  override MgrInit() {
    this.timer.ListenFun = handler(this, this.drawTime);
  }

  /** Number of free revivals that are left. */
  private get free(): number {
    // The lower limit matters beyond the display: with 3 allowed and 5 used, -2 would count as
    // true below and choose a free revival.
    return Math.max(0, GlobalID.getVal(GameValue.warRevivals) - this.m_Data!.freereliveused);
  }

  override Draw() {
    const { leftTime, boxCostSel } = this.uiView!;
    const { free } = this;
    leftTime.text = LT(LEFT, [free]);
    boxCostSel.showPrice(free ? 0 : GlobalID.getVal(GameValue.warRevivalItem), 1);
    this.timer.StartRun(GlobalRef.s_ClanBattleMgr.getPlayerLeftTime(this.m_Data!).leftTime);
  }
  override Closed() {
    this.timer.EndRun();
  }
  private drawTime(_ms: number, text: string) {
    this.uiView!.rebirthTime.text = text;
  }

  protected override taps(): Taps<'clanFight/clanFightRebirth'> {
    return this.closingAfter({ btnConfirm: this.revive });
  }
  private revive() {
    // Counted again at the tap, from the same `m_Data` that the displayed price is based on.
    const parm1 = this.free ? WarRevival.free : WarRevival.item;
    this.send2svr('31.49', { querytype: WarAsk.revive, parm1 });
  }
}
