/** Confirmation before composing everything in a category, with results and cost. */

import type { Handler } from '#engine';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { makeItem } from '#logic/entity/ItemTool';
import { type Taps, type Views, view } from '#views';
import { showInMiddle } from '../runtime/showInMiddle';
import { TipsCmn } from '../tips/TipsCmn';

interface Composing {
  /**
   * One item cell is shown for each entry, with `count` as its stack size. `gold` is the price of
   * the whole batch, not of one piece.
   */
  made: readonly { id: number; count: number }[];
  gold: number;
  done: Handler<[]>;
}

export class LayMerageAll extends TipsCmn<Views['combine2'], Composing> {
  constructor() {
    super(view('combine2'));
  }

  override Draw() {
    const { made, gold } = this.m_Data!;
    const { listItem, hBoxGold } = this.uiView!;
    showInMiddle(
      listItem,
      made.map(({ id, count }) => makeItem(id, count)),
    );
    hBoxGold.showPrice(ResTypeEm.RTE_JINBI, gold);
  }

  protected override taps(): Taps<'combine2'> {
    return {
      btnSure: () => {
        // The dialog closes before the handler runs. `m_Data` is read after closing, so `TurnOff`
        // has to leave it in place.
        this.TurnOff();
        this.m_Data!.done.run();
      },
      btnCancel: this.TurnOff,
    };
  }
}
