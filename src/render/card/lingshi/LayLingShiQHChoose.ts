/** Lets the player choose how many charms of a kind go into the next try to strengthen an ornament. */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { makeItem } from '#logic/entity/ItemTool';
import type { OnlyId } from '#logic/net/onlyId';
import type { IdCount } from '#logic/tables/IdCount';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';
import { TipMsg } from '../../tips/TipMsg';

/** One keeps the level when a try fails, another kind raises the chance. */
export interface Charm {
  id: number;
  /** How many may go into one try. */
  most: number;
  /** Stands below the place as long as none is chosen. */
  none: string;
}

const FULL = 200324;
/** So many of a kind are shown. */
const MOST = 10;

export class LayLingShiQHChoose extends MgrCmn<Views['lingShiSelectFu']> {
  override leavesOthers = true;

  private charm!: Charm;
  /** For each charm of a kind that the player has, whether it is chosen. */
  private readonly chosen = new Map<number, boolean[]>();
  /** How many the player has left of a kind from which he has put some back: no more go into the next tries, either. */
  private readonly wanted = new Map<number, number>();

  constructor() {
    super(view('lingShiSelectFu'));
  }

  // ---- what others ask -------------------------------------------------------------------------------

  Open(charm: Charm) {
    this.charm = charm;
    this.TurnOn();
  }

  getSelectCount(id: number): number {
    return this.chosen.get(id)?.filter(Boolean).length ?? 0;
  }
  /** The heap in the bag, once for each charm. */
  getSelectItems(id: number): OnlyId[] {
    const heap = GlobalData.data.GetBag.getItemByBaseId(id);
    return heap ? Array(this.getSelectCount(id)).fill(heap.i64Id) : [];
  }
  isFull(): boolean {
    return this.getSelectCount(this.charm.id) >= this.charm.most;
  }

  /** Chooses so many of each kind, as far as there are any and he wants them. */
  NorSelected(charms: readonly IdCount[]) {
    this.chosen.clear();
    for (const { id, cnt } of charms) {
      const most = Math.min(cnt, this.wanted.get(id) ?? cnt);
      this.chosen.set(
        id,
        listOf(id).map((_, at) => at < most),
      );
    }
  }
  forget() {
    this.chosen.clear();
    this.wanted.clear();
  }

  // ---- the window ------------------------------------------------------------------------------------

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
    if (hasPutBack) this.wanted.set(id, this.getSelectCount(id));
    else this.wanted.delete(id);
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

  private choose(at: number) {
    if (at < 0) return;
    this.uiView!.listItems.selectedIndex = -1;
    const list = this.chosen.get(this.charm.id)!;
    if (!list[at] && this.isFull()) return TipMsg.messageLocal(FULL);
    list[at] = !list[at];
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
  Array(Math.min(MOST, GlobalData.data.GetBag.GetItemCnt(id))).fill(false);
