/** Selection of the featured hero or item of an event: `openLay(kinds, chosen, handler)`. */

import { type Box, type Handler, handler } from '#engine';
import { CardUtils } from '#logic/entity/CardUtils';
import { makeItem } from '#logic/entity/ItemTool';
import type { SummonKind } from '#logic/entity/summons';
import { CmnTable } from '#logic/tables/CmnTable';
import { type Cell, type Taps, type Views, view } from '#views';
import { IconGrid } from '../icon/IconGrid';
import { MgrCmn } from '../MgrCmn';
import { fitRows } from '../windows/fitRows';

const NONE = -1;

/**
 * Works on indices: the caller's list fills the cells, and the handler gets back the position in
 * that list, not an id.
 */
export class LayChooseCard extends MgrCmn<Views['xuyuanzhanxing']> {
  override leavesOthers = true;

  private _cards: readonly SummonKind[] = [];
  private _selectedIndex = NONE;
  private _callBack: Handler<[index: number]> | undefined;

  constructor() {
    // The scene is shared with other lists.
    super(view('xuyuanzhanxing'), false);
  }

  /**
   * The fields are set before `TurnOn`, because `BeforeTurnOn` and the cell renderer read them.
   */
  openLay(cards: readonly SummonKind[], selected: number, callBack: Handler<[index: number]>) {
    this._cards = cards;
    this._selectedIndex = selected;
    this._callBack = callBack;
    this.TurnOn();
  }

  override InitLay() {
    this.uiView!.listcard.renderHandler = handler(this, this.drawCell);
  }

  override BeforeTurnOn() {
    const { listcard } = this.uiView!;
    // Drops the choice left from an earlier opening. Without a preselection the list stays at -1,
    // and `choose` then reports nothing.
    listcard.selectedIndex = NONE;
    // The empty entries only set the number of cells. `drawCell` looks up the content in `_cards`
    // by index.
    listcard.array = Array(this._cards.length).fill(null);
    fitRows(this.uiView!, listcard, { minRows: 1 });
    if (this._selectedIndex > NONE) listcard.selectedIndex = this._selectedIndex;
  }

  private drawCell(cell: Cell<'xuyuanzhanxing', 'listcard'>, index: number) {
    // A falsy `itemtype` marks a hero; other values mark an item, whose name comes from the item
    // table.
    const { itemtype, rwdRare } = this._cards[index]!;
    const id = Number.parseInt(rwdRare, 10);
    const hero = itemtype ? null : CardUtils.getNewCard(id);
    const holder = cell.getChildByName<Box>('ctn')!;
    // A cell may be drawn repeatedly, so the previous icon goes first. For an item, `boxGrid` is
    // given null and the icon takes the hero's place.
    holder.removeChildren();
    cell.getChildByName<Box>('boxGrid')!.dataSource = hero;
    cell.dataSource = { name: hero ? hero.Name : CmnTable.GetItemLB(id)!.name };
    if (!hero) holder.addChild(IconGrid.getGridByItem(makeItem(id)));
  }

  protected override taps(): Taps<'xuyuanzhanxing'> {
    return this.closingAfter({ BtnSure: this.choose });
  }
  private choose() {
    const { selectedIndex } = this.uiView!.listcard;
    // Compared with -1 because index 0 is a valid choice.
    if (selectedIndex > NONE) this._callBack?.run(selectedIndex);
  }
}
