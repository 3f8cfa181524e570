/** Halves the remaining march time for ingots. The confirmation can be turned off for the day. */

import { handler } from '#engine';
import { WarAsk } from '#enmu/clan';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { Resource } from '#enmu/item';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { TimerCountType } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { LHelp } from '#utils/LHelp';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../../tips/TipsCmn';
import type { Warrior } from './War';

/**
 * Callers use `begin`, which either sends the request immediately or opens the window with the
 * marching player. `Draw` shows the price and starts the countdown, and the window turns itself
 * off when the march is over. On closing, the checkbox is saved under `key`, the same key that
 * `begin` reads next time.
 */
export class ClanFightSpeedUp extends TipsCmn<Views['clanFight/clanFightSpeedup'], Warrior> {
  private readonly timer = new TimerOfSvr(TimerCountType.CTT_Down, true, LHelp.s_TFmt2);

  constructor() {
    super(view('clanFight/clanFightSpeedup'));
  }
  override MgrInit() {
    this.timer.ListenFun = handler(this, this.drawTime);
  }

  /** Asks first, unless the player has turned that off. */
  begin(me: Warrior) {
    if (LHelp.getTodayDoneFlag(this.key)) this.hurry();
    else this.open(me);
  }
  /**
   * Contains three login values, so a different login gets its own flag.
   */
  private get key(): string {
    const { s_Sid, s_Qid, s_LoginOnlyID } = LoginDefine;
    return `${s_Sid}${s_Qid}${s_LoginOnlyID}.CFSpeedUpFlag`;
  }

  override Draw() {
    const { boxCostSel, btnConfirm, checkTips } = this.uiView!;
    const price = GlobalID.getVal(GameValue.warHurryPrice);
    // The result of `showPrice` also decides whether the player can confirm.
    btnConfirm.disabled = !boxCostSel.showPrice(Resource.INGOTS, price);
    // Must be cleared on each drawing, because `Closed` saves whatever is selected then, including
    // a tick from an earlier visit.
    checkTips.selected = false;
    this.timer.StartRun(GlobalRef.s_ClanBattleMgr.getPlayerLeftTime(this.m_Data!).leftTime);
  }
  /** The checkbox counts even if the player cancels. */
  override Closed() {
    this.timer.EndRun();
    if (this.uiView!.checkTips.selected) LHelp.saveTodayDoneFlag(this.key);
  }
  private drawTime(ms: number, text: string) {
    this.uiView!.time.text = text;
    if (ms <= 0) this.TurnOff();
  }

  protected override taps(): Taps<'clanFight/clanFightSpeedup'> {
    // The checkbox stays outside `closingAfter`, so ticking it doesn't close the window.
    return {
      ...this.closingAfter({ btnConfirm: this.hurry }),
      boxTips: this.tick,
    };
  }
  private tick() {
    const { checkTips } = this.uiView!;
    checkTips.selected = !checkTips.selected;
  }
  /**
   * Uses no window data, because `begin` also calls it without opening the window.
   */
  private hurry() {
    this.send2svr('31.49', { querytype: WarAsk.hurry });
  }
}
