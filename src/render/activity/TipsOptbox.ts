/**
 * Lets the player choose the contents of a pack, one item from each pool. Calls `done` on
 * confirmation.
 */

import { type Handler, handler } from '#engine';
import { thingsOf } from '#logic/entity/ItemTool';
import { type Choice, type Pack, packs, poolsOf } from '#logic/entity/packs';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../tips/TipsCmn';

const POOLS = 3;
const HEIGHT = { pool: 176, around: 200 };

interface Choosing {
  pack: Pack;
  done: Handler;
}

export class TipsOptbox extends TipsCmn<Views['choosePack'], Choosing> {
  constructor() {
    super(view('choosePack'));
  }

  private get lists() {
    const { listPool0, listPool1, listPool2 } = this.uiView!;
    return [listPool0, listPool1, listPool2];
  }

  override InitLay() {
    for (const list of this.lists) list.selectHandler = handler(this, this.picked);
  }

  override Draw() {
    const { pack } = this.m_Data!;
    const pools = poolsOf(pack);
    const chosen = packs.choiceOf(pack.id);
    // Grows with the pools: two of them give 200 + 2 * 176 = 552.
    this.uiView!.height = HEIGHT.around + pools.length * HEIGHT.pool;
    for (const [i, list] of this.lists.entries()) {
      const pool = pools[i] ?? [];
      list.visible = pool.length > 0;
      list.array = thingsOf(pool).map((thing) => ({ thing }));
      // If nothing in the pool matches the stored choice, findIndex gives -1, which leaves the
      // list unselected and the button disabled.
      list.selectedIndex = pool.findIndex(({ value }) => value === chosen[i]);
    }
    // Sets the button for the pack just drawn without relying on a selection event.
    this.picked();
  }

  /** Disables the button until every pool has a selection. */
  private picked() {
    // Hidden lists are left out: their pool is empty, so they stay at -1 and would keep the button
    // disabled.
    const isOpen = this.lists.some((list) => list.visible && list.selectedIndex < 0);
    this.uiView!.btnSure.disabled = isOpen;
  }

  protected override taps(): Taps<'choosePack'> {
    return this.closingAfter({ btnSure: this.choose });
  }
  private choose() {
    const { pack, done } = this.m_Data!;
    const pools = poolsOf(pack);
    // One value per list even if the pack has fewer pools; a missing one becomes 0. With two pools
    // the result could be [5, 7, 0].
    const values = Array.from(
      { length: POOLS },
      (_, at) => pools[at]?.[this.lists[at]!.selectedIndex]?.value ?? 0,
    );
    // Stored before `done` runs, so that the callback already finds the new choice.
    packs.choose(pack.id, values as Choice);
    done.run();
  }
}
