/**
 * The base of popups whose cells count what the player picks: the popup says how many more there may be, and tells all
 * cells when that changes. The list shows all its cells at once: one that scrolls would give them to other entries, and
 * lose the picks.
 */

import { type List, mainTimer, type Node, type Panel, type View } from '#engine';
import { TipsCmn } from './TipsCmn';

interface Picker {
  /** Brings its buttons up to date. */
  refreshBtn(): void;
}

export abstract class Chooser<V extends View, Cell extends Picker, Data = unknown> extends TipsCmn<
  V,
  Data
> {
  /** How many may be picked in all, and how many have been. */
  protected m_Max = 0;
  protected m_Used = 0;
  private m_SelArr: number[] = [];
  /** How high the scene lets the panel be. */
  private mostRoom = 0;

  protected abstract get list(): List;
  /** Shows how many have been picked. */
  protected abstract showUsed(): void;
  /** What has been picked, one by one. */
  protected abstract pickedIds(): number[];

  /** How many more may be picked. */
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

  /** Shows all entries at once; more than fit into the popup are scrolled in its panel. */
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

  /** Begins with nothing picked, out of so many. */
  protected reset(most: number) {
    this.m_Max = most;
    this.m_Used = 0;
    this.m_SelArr = [];
  }
}
