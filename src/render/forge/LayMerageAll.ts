/** Asks before everything of a part is composed: shows what comes out, and what it costs. */

import type { Handler, PointerInput } from '#engine';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { makeItem } from '#logic/entity/ItemTool';
import { type Views, view } from '#views';
import { showInMiddle } from '../tips/rewardRow';
import { TipsCmn } from '../tips/TipsCmn';

interface Composing {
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

  override MClick({ target }: PointerInput) {
    const { btnSure, btnCancel } = this.uiView!;
    if (target !== btnSure && target !== btnCancel) return;
    this.TurnOff();
    if (target === btnSure) this.m_Data!.done.run();
  }
}
