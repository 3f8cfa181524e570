/** Asks the player to confirm a sacrifice, and shows the refund. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityItem } from '#logic/entity/EntityItem';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../tips/TipsCmn';

const THEY_GO_HOME = 100197;
const CELL_WIDTH = 124;
const MAX_WIDTH = 630;
/** Heroes in a row, the height of a row, and that of the window with a single one. */
const COLUMNS = 6;
const ROW = 104;
const HEIGHT = 640;

/**
 * Ids of the heroes to give up, and the refund to show for them.
 */
interface Leaving {
  backs: readonly number[];
  items: readonly Partial<EntityItem>[];
}

export class TipsBackPrev2 extends TipsCmn<Views['yingxiongshendian2'], Leaving> {
  constructor() {
    super(view('yingxiongshendian2'));
  }

  protected override taps(): Taps<'yingxiongshendian2'> {
    return {
      btnDone: this.sacrifice,
      btnCancel: this.TurnOff,
    };
  }

  override Draw() {
    const lay = this.uiView!;
    const { listItems, listHeroes, labDesc } = lay;
    const { backs, items } = this.m_Data!;
    // Height beyond the first row. 13 heroes take 3 rows, so both the window and the list grow by
    // 208. Without heroes it is -104, which leaves the list no height.
    const more = (Math.ceil(backs.length / COLUMNS) - 1) * ROW;
    lay.height = HEIGHT + more;
    listHeroes.height = ROW + more;
    // Ids without a hero are dropped from the display, but `sacrifice` still sends the whole list.
    listHeroes.array = backs.flatMap((id) => CardUtils.getCard(id) ?? []);
    listItems.array = [...items];
    // There is one gap fewer than cells: 3 items with a gap of 10 take 3 * 134 - 10 = 392. Wider
    // rows are cut off at `MAX_WIDTH`.
    const width = items.length * (CELL_WIDTH + listItems.spaceX) - listItems.spaceX;
    listItems.width = Math.min(MAX_WIDTH, width);
    labDesc.innerHTML = LT(THEY_GO_HOME);
  }

  private sacrifice() {
    GlobalRef.s_CardBack.QueryXianJi(this.m_Data!.backs);
    this.TurnOff();
  }
}
