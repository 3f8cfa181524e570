/**
 * Lets the player choose how many charms of a type to use for the next attempt to strengthen an
 * ornament.
 */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { makeItem } from '#logic/entity/ItemTool';
import type { OnlyId } from '#logic/net/onlyId';
import type { IdCount } from '#logic/tables/IdCount';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';
import { TipMsg } from '../../tips/TipMsg';

/** A charm that keeps the level if an attempt fails, or one that raises the chance. */
export interface Charm {
  id: number;
  /** Maximum number per attempt. */
  most: number;
  /** Label of the empty slot. */
  none: string;
}

const FULL = 200324;
/** Maximum number of charms shown. */
const MAX_SHOWN = 10;

export class LayLingShiQHChoose extends MgrCmn<Views['lingShiSelectFu']> {
  override leavesOthers = true;

  private charm!: Charm;
  /** Selection state of each charm, by item id. */
  private readonly chosen = new Map<number, boolean[]>();
  /**
   * Upper limits by item id, set when the player deselects charms. They also apply to the next
   * attempts.
   */
  private readonly limits = new Map<number, number>();

  constructor() {
    super(view('lingShiSelectFu'));
  }

  // ---- selection --------------------------------------------------------------------------------

  Open(charm: Charm) {
    this.charm = charm;
    this.TurnOn();
  }

  getSelectCount(id: number): number {
    return this.chosen.get(id)?.filter(Boolean).length ?? 0;
  }
  /** The id of the stack in the bag, repeated for each selected charm. */
  getSelectItems(id: number): OnlyId[] {
    const heap = GlobalData.data.GetBag.getItemByBaseId(id);
    return heap ? Array(this.getSelectCount(id)).fill(heap.i64Id) : [];
  }
  isFull(): boolean {
    return this.getSelectCount(this.charm.id) >= this.charm.most;
  }

  /**
   * Selects up to this many charms of each type, as far as the player has them and hasn't set a
   * lower limit.
   */
  NorSelected(charms: readonly IdCount[]) {
    this.chosen.clear();
    for (const { id, cnt } of charms) {
      const limit = Math.min(cnt, this.limits.get(id) ?? cnt);
      this.chosen.set(
        id,
        listOf(id).map((_, at) => at < limit),
      );
    }
  }
  forget() {
    this.chosen.clear();
    this.limits.clear();
  }

  // ---- window -----------------------------------------------------------------------------------

  override InitLay() {
    this.uiView!.listItems.selectHandler = handler(this, this.choose);
  }

  override BeforeTurnOn() {
    const { id } = this.charm;
    if (!this.chosen.get(id)?.length) this.chosen.set(id, listOf(id));
    this.draw();
  }
  override Closed() {
    const { id } = this.charm;
    const hasPutBack = this.chosen.get(id)!.includes(false) && !this.isFull();
    if (hasPutBack) this.limits.set(id, this.getSelectCount(id));
    else this.limits.delete(id);
    GlobalRef.s_Lingshiop.LSQH(false);
  }

  private draw() {
    const { listItems, labCnt, labName } = this.uiView!;
    const { id, most } = this.charm;
    const item = makeItem(id);
    labName.text = item.baseInfo.name;
    labCnt.text = `${this.getSelectCount(id)}/${most}`;
    listItems.array = this.chosen.get(id)!.map((isChosen) => ({
      thing: item,
      chosen: { visible: isChosen },
    }));
  }

  private choose(index: number) {
    if (index < 0) return;
    this.uiView!.listItems.selectedIndex = -1;
    const list = this.chosen.get(this.charm.id)!;
    if (!list[index] && this.isFull()) return TipMsg.messageLocal(FULL);
    list[index] = !list[index];
    this.draw();
  }

  protected override taps(): Taps<'lingShiSelectFu'> {
    return {
      btnSelectAll: () => {
        this.chooseAll();
        this.TurnOff();
      },
      btnSure: this.TurnOff,
    };
  }
  private chooseAll() {
    const list = this.chosen.get(this.charm.id)!;
    for (const at of list.keys()) if (!this.isFull()) list[at] = true;
  }
}

const listOf = (id: number): boolean[] =>
  Array(Math.min(MAX_SHOWN, GlobalData.data.GetBag.GetItemCnt(id))).fill(false);
