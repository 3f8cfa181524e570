/** Lets the player choose an amulet out of some: `choose(amulets, handler(this, this.chosen))`. */

import type { Box, Handler, PointerInput } from '#engine';
import type { SkyBook } from '#logic/entity/SkyBook';
import { type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';
import { BindLSTip } from '../../scrollHints';

export class LayBookSelect extends MgrCmn<Views['fuwenbeibao']> {
  override leavesOthers = true;

  private books: readonly SkyBook[] = [];
  private done: Handler<[book: SkyBook]> | undefined;

  constructor() {
    super(view('fuwenbeibao'), false);
  }

  choose(books: readonly SkyBook[], done: Handler<[book: SkyBook]>) {
    this.books = books;
    this.done = done;
    this.TurnOn();
  }

  override InitLay() {
    const { boxEquip, boxList, listBag, imgTipNext } = this.uiView!;
    boxEquip.visible = false;
    boxList.height += boxList.y - boxEquip.y;
    boxList.y = boxEquip.y;
    BindLSTip(listBag, imgTipNext);
  }
  override BeforeTurnOn() {
    const { listBag, imgNothing } = this.uiView!;
    listBag.array = this.books.map((book) => ({ book, act: '放入' }));
    imgNothing.visible = !this.books.length;
  }
  override Closed() {
    this.done = undefined;
  }

  override MClick({ target }: PointerInput) {
    const { done } = this;
    if (target.name !== 'btnOper') return;
    this.TurnOff();
    done?.run((target.parent as Box).dataSource.book);
  }
}
