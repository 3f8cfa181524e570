/** Asks the player to confirm a rollback, and shows the refund. */

import { handler } from '#engine';
import { LimitHuiTuiDef } from '#enmu/hddef';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import type { Results } from '#frame/Notice';
import type { OperResult } from '#logic/cusCmd/adapters';
import type { EntityCard } from '#logic/entity/EntityCard';
import { CommonColor } from '#utils/CommonColor';
import { cStr } from '#utils/RichTextUtils';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { GameAction } from '../../managers/GameAction';
import { TipBox } from '../../msgBox/TipBox';
import { untilAnswered } from '../../RequestLock';
import { BindLSTip } from '../../scrollHints';
import { TipsCmn } from '../../tips/TipsCmn';
import type { Shown } from './heroItems';

/**
 * Draws the hero's refund and the question it was opened with, and turns a tap on the sell button
 * into request 3.130. Before sending, the copper in the refund is added to what the player owns;
 * if the sum exceeds the cap, a tip that leads elsewhere appears and no request goes out. The
 * reply comes back through `results` to `answered`, which closes the window on success and frees
 * the button for another try on failure.
 */
const QUESTION = 100171;
const QUESTION_LIMITED = 100172;
const TOO_MUCH_COPPER = 200520;
const GO_THERE = 100265;
const MALL = 118;
const COPPER = 701001;

interface Asked {
  hero: EntityCard;
  items: readonly Shown[];
  /** The type of rollback, see `LimitHuiTuiDef`. */
  type: number;
}

export class ManagerCardRecoveryConfirm extends TipsCmn<Views['huituiqueren'], Asked> {
  constructor() {
    super(view('huituiqueren'));
  }
  protected override results(): Results {
    return { '3.130': this.answered };
  }

  /** Amount of copper in the refund. */
  get CoinNum(): number {
    // The refund may list copper in several entries, so all of them are added up: 300 and 200 give
    // 500. Without copper the sum is 0.
    const copper = this.m_Data!.items.filter(({ dwBaseId }) => dwBaseId === COPPER);
    return copper.reduce((sum, { dwCount }) => sum + dwCount, 0);
  }

  override InitLay() {
    const { listItems, imgNext, imgPrev } = this.uiView!;
    BindLSTip(listItems, imgNext, imgPrev);
  }
  protected override taps(): Taps<'huituiqueren'> {
    return {
      btnSell: this.confirm,
      btnCancel: this.TurnOff,
    };
  }

  override Draw() {
    const { listItems, labTip, btnSell } = this.uiView!;
    const { items, type } = this.m_Data!;
    const question = type === LimitHuiTuiDef.LHTD_LIMIT ? QUESTION_LIMITED : QUESTION;
    labTip.innerHTML = StrUtils.FmtHtm(LT(question), '#151515', 24);
    listItems.array = [...items];
    listItems.scrollTo(0);
    // The button may still be disabled from an earlier request when the window is drawn again.
    btnSell.disabled = false;
  }

  private confirm() {
    const owned = ResTypeEm.GetOwnResNum(ResTypeEm.RTE_JINBI);
    // A refund that lands exactly on the cap passes. With a cap of 1000 and 900 owned, 100 more is
    // accepted, while 101 shows the tip.
    if (owned + this.CoinNum > ResTypeEm.MaxCoin) {
      const text = cStr(LT(TOO_MUCH_COPPER), CommonColor.CC_Brown_L1, 24);
      TipBox.STip(text, handler(this, this.openMall), null, null, LT(GO_THERE));
      return;
    }
    const { hero, type } = this.m_Data!;
    // Disable the button until the answer arrives, so that a double tap sends one request.
    untilAnswered(this.uiView!.btnSell, this, this.Draw);
    this.send2svr('3.130', { cardonlyid: hero.OId, rollbacktype: type });
  }
  private openMall() {
    this.TurnOff();
    GameAction.doAction(MALL);
  }

  private answered({ dwRet }: OperResult) {
    // The reply can arrive after the player has closed the window. `RollbackPage` handles the same
    // reply for its own state, so only the button and the window are dealt with here.
    if (!this.isOpen) return;
    this.uiView!.btnSell.disabled = false;
    if (!dwRet) this.TurnOff();
  }
}
