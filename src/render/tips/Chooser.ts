/**
 * Base of popups in which every cell has a counter. The popup knows how many more can be picked,
 * and updates all cells after a change. The list must show all cells at once: a scrolling list
 * would reuse cells and lose their counters.
 */

import { type List, mainTimer, type Node, type Panel, type View } from '#engine';
import { TipsCmn } from './TipsCmn';

interface Picker {
  /** Updates the cell's buttons. */
  refreshBtn(): void;
}

export abstract class Chooser<V extends View, Cell extends Picker, Data = unknown> extends TipsCmn<
  V,
  Data
> {
  /** The maximum, and how many are picked. */
  protected m_Max = 0;
  protected m_Used = 0;
  private m_SelArr: number[] = [];
  /** The panel's maximum height, from the scene. */
  private mostRoom = 0;

  protected abstract get list(): List;
  /** Displays how many are picked. */
  protected abstract showUsed(): void;
  /** Ids of everything picked, repeated by count. */
  protected abstract pickedIds(): number[];

  /** How many more can be picked. */
  get Max(): number {
    return this.m_Max - this.m_Used;
  }

  get Used(): number {
    return this.m_Used;
  }
  set Used(count: number) {
    if (count >= 0 && count <= this.m_Max) this.m_Used = count;
    for (const cell of this.pickers) cell.refreshBtn();
    this.showUsed();
    mainTimer.onceFrame(this, this.ChkSel);
  }

  get HasSel(): number[] {
    return this.m_SelArr;
  }
  set HasSel(ids: number[]) {
    this.m_SelArr = ids;
  }

  ChkSel() {
    this.m_SelArr = this.pickedIds();
  }

  /** Shows all entries. If they exceed the popup's height, the panel scrolls. */
  protected fill(panel: Panel, entries: readonly unknown[], columns: number, row: number) {
    const { list } = this;
    const lay = this.uiView!;
    const lines = Math.ceil(entries.length / columns) || 1;
    const before = panel.height;
    list.height = row * lines + list.spaceY * (lines - 1);
    list.array = [...entries];
    this.mostRoom ||= before;
    panel.height = Math.min(this.mostRoom, list.height);
    panel.scrollTo();
    lay.height += panel.height - before;
  }

  protected get pickers(): readonly Cell[] {
    return this.list.cells as readonly Node[] as unknown as readonly Cell[];
  }

  /** Clears the selection and sets the maximum. */
  protected reset(most: number) {
    this.m_Max = most;
    this.m_Used = 0;
    this.m_SelArr = [];
  }
}
