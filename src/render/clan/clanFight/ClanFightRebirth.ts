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

const LEFT = 201001;

export class ClanFightRebirth extends TipsCmn<Views['clanFight/clanFightRebirth'], Warrior> {
  private readonly timer = new TimerOfSvr(TimerCountType.CTT_Down, true, '[ss]秒');

  constructor() {
    super(view('clanFight/clanFightRebirth'));
  }
  override MgrInit() {
    this.timer.ListenFun = handler(this, this.drawTime);
  }

  override Draw() {
    const { leftTime, boxCostSel } = this.uiView!;
    const free = GlobalID.getVal(GameValue.warRevivals) - this.m_Data!.freereliveused;
    leftTime.text = LT(LEFT, [Math.max(0, free)]);
    boxCostSel.showPrice(free > 0 ? 0 : GlobalID.getVal(GameValue.warRevivalItem), 1);
    this.timer.StartRun(GlobalRef.s_ClanBattleMgr.war.timesOf(this.m_Data!).leftTime);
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
  /** The server uses free revivals first. */
  private revive() {
    this.send2svr('31.49', { querytype: WarAsk.revive, parm1: WarRevival.item });
  }
}
