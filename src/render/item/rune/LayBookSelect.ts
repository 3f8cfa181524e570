/** Selection of an amulet from a list: `choose(amulets, handler(this, this.chosen))`. */

import { type Handler, handler } from '#engine';
import type { SkyBook } from '#logic/entity/SkyBook';
import { type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';
import type { ShownBook } from '../../runtime/Rune/RuneBagBox';
import { BindLSTip } from '../../scrollHints';
import { fitRows } from '../../windows/fitRows';

/**
 * Lends the window a list of amulets and hands the tapped one back to the caller. `choose` stores
 * the list and the handler before `TurnOn`, because `BeforeTurnOn` builds the rows from the stored
 * list. Each row carries its own handler bound to its book, which leads to `take`.
 */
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
    boxList.top = boxEquip.y;
    BindLSTip(listBag, imgTipNext);
  }
  override BeforeTurnOn() {
    const { listBag, imgNothing } = this.uiView!;
    listBag.array = this.books.map((book): ShownBook => {
      return { book, act: '放入', done: handler(this, this.take, [book]) };
    });
    imgNothing.visible = !this.books.length;
    fitRows(this.uiView!, listBag);
  }
  override Closed() {
    this.done = undefined;
  }

  private take(book: SkyBook) {
    // The handler is read before `TurnOff`, since `Closed` clears the field; read afterwards, it
    // could already be gone and the caller would get no answer.
    const { done } = this;
    this.TurnOff();
    done?.run(book);
  }
}
