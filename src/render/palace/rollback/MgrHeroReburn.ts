/** Resets a hero's grades and talents and refunds their cost. The hero keeps its stars. */

import type { Results, Takes } from '#frame/Notice';
import type { OperResult } from '#logic/cusCmd/adapters';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { REBIRTH_PRICE, REBIRTHS_A_DAY, rebirthOf } from '#logic/entity/rollback';
import { SUPERB } from '#logic/entity/starRules';
import { type Taps, type Views, view } from '#views';
import { showInMiddle } from '../../runtime/showInMiddle';
import { TipsCmn } from '../../tips/TipsCmn';
import { asItem } from './heroItems';

/**
 * Draws what the hero in `m_Data` would give back, and sends its id with request 3.129 when the
 * player confirms. While the window is open, notifications look the hero up again and redraw, so
 * the refund follows changes made elsewhere. A successful reply closes the window, and a failed
 * one redraws it. The daily count comes from its own notification and feeds both the text and the
 * state of the button.
 */
export class MgrHeroReburn extends TipsCmn<Views['yingxiongchongsheng'], EntityCard> {
  /** Number of resets today. */
  private times = 0;

  constructor() {
    super(view('yingxiongchongsheng'));
  }
  protected override takes(): Takes {
    return {
      UIE_DayReburnTime: ({ finalValue }) => {
        // Stored before `update` checks whether the window is open, so the next drawing has the
        // right count even if the window was closed.
        this.times = Number(finalValue);
        this.update();
      },
      cardrefresh: this.update,
      UIE_URes: this.update,
    };
  }
  protected override results(): Results {
    return { '3.129': this.answered };
  }

  get m_Card(): EntityCard | null {
    return this.m_Data;
  }

  override Draw() {
    const lay = this.uiView!;
    const { Name, GLev, Data, Tpl } = this.m_Card!;
    // An empty list means there is nothing to refund: the first line of the text is dropped,
    // `labNone` appears and the button is disabled.
    const goods = rebirthOf(Data.record);
    lay.boxCard.dataSource = this.m_Card;
    lay.labName.text = Name;
    // SSS heroes have the grade of their partners.
    const words =
      Tpl.zizhi < SUPERB ? `${GLev}阶变为0阶，天赋重置，星级不变` : '天赋重置，品阶和星级不变';
    // With a limit of 3 and 2 resets used, the text says that 1 is left.
    lay.labLost.text = `${goods.length ? `${words}\n` : ''}今天还可以重生${REBIRTHS_A_DAY - this.times}次`;
    showInMiddle(
      lay.listItems,
      goods.map(([id, count]) => asItem(id, count)),
    );
    lay.labNone.visible = !goods.length;
    lay.btnDone.disabled = !goods.length || this.times >= REBIRTHS_A_DAY;
    lay.boxCost.showPrice(...REBIRTH_PRICE[0]!);
  }
  /** Updates the hero. Closes the window if the player no longer has it. */
  private update() {
    if (!this.isOpen) return;
    // Looked up by id instead of reusing `m_Data`, which would go on showing a hero the player no
    // longer has.
    const hero = CardUtils.getCard(this.m_Card!.OId);
    if (!hero) return this.TurnOff();
    this.m_Data = hero;
    this.Draw();
  }

  protected override taps(): Taps<'yingxiongchongsheng'> {
    return {
      btnCancel: this.TurnOff,
      btnDone: () => {
        // The id is read at the time of the tap, so it belongs to the hero that the last update
        // stored.
        this.send2svr('3.129', { cardonlyid: this.m_Card!.OId });
      },
    };
  }
  private answered({ dwRet }: OperResult) {
    if (!this.isOpen) return;
    if (dwRet) this.Draw();
    else this.TurnOff();
  }
}
