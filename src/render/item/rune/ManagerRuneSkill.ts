/**
 * Selection of amulet skills: `OpenLay({ count: 2, done })` calls `done` with the selected rows.
 */

import { Handler, handler } from '#engine';
import { EntitySkill } from '#logic/entity/EntitySkill';
import { CmnTable } from '#logic/tables/CmnTable';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';
import { onPick } from '../../runtime/onPick';
import { BindLSTip } from '../../scrollHints';
import { skillIn } from './RecastWindow';

/**
 * Lets the player mark a number of rows of `fuwenskill_cp` and passes on their indices. `OpenLay`
 * stores the request, `BeforeTurnOn` empties the choice, and each tap goes through `toggle`, which
 * changes `chosen` and redraws the list. The confirm button stays disabled until the requested
 * count is reached.
 */
interface Wish {
  count: number;
  done: Handler<[rows: number[]]>;
}

export class ManagerRuneSkill extends MgrCmn<Views['fuwenjineng']> {
  override leavesOthers = true;

  protected wish: Wish = { count: 0, done: new Handler(null, () => {}) };
  /**
   * Row indices from the table, not list positions, with the oldest selection first; `toggle`
   * depends on this order.
   */
  private chosen: number[] = [];

  constructor() {
    super(view('fuwenjineng'), false);
  }

  OpenLay(wish: Wish) {
    this.wish = wish;
    this.TurnOn();
  }

  override InitLay() {
    const { listSkill, imgArrow, boxTab } = this.uiView!;
    boxTab.visible = false;
    onPick(listSkill, handler(this, this.toggle));
    BindLSTip(listSkill, imgArrow);
  }
  override BeforeTurnOn() {
    this.chosen = [];
    this.draw();
  }

  protected draw() {
    const { listSkill, btnSure, labTip } = this.uiView!;
    const { count } = this.wish;
    const rows = CmnTable.GetLBList('fuwenskill_cp').filter(({ select }) => select);
    // `index` is kept in the list data so that `toggle` can turn a tapped position back into a
    // table row.
    listSkill.array = rows.map(({ index, id, lev }) => ({
      ...skillIn(new EntitySkill(id, lev).readTbl()),
      index,
      select: { visible: this.chosen.includes(index) },
    }));
    labTip.text = `已选择 ${this.chosen.length}/${count}`;
    btnSure.disabled = this.chosen.length < count;
  }

  /** Beyond the maximum, the oldest selection is replaced. */
  private toggle(at: number) {
    const { index } = this.uiView!.listSkill.array[at];
    const others = this.chosen.filter((one) => one !== index);
    const isNew = others.length === this.chosen.length;
    // With a count of 2 and [3, 7] chosen, tapping 9 gives [3, 7, 9], cut to [7, 9]. Tapping 7
    // instead removes it and leaves [3].
    this.chosen = isNew ? [...others, index].slice(-this.wish.count) : others;
    this.draw();
  }

  protected override taps(): Taps<'fuwenjineng'> {
    return {
      btnSure: () => {
        this.TurnOff();
        this.wish.done.run(this.chosen);
      },
    };
  }
}
