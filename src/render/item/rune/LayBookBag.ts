/** Selection of an amulet for a hero's slot, with the worn one at the top. */

import { handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { SkyBook } from '#logic/entity/SkyBook';
import { type Taps, type Views, view } from '#views';
import { free } from '../../free';
import { MgrCmn } from '../../MgrCmn';
import type { ShownBook } from '../../runtime/Rune/RuneBagBox';
import { BindLSTip } from '../../scrollHints';
import { GetWayTip } from '../../tips/GetWayTip';
import { fitRows } from '../../windows/fitRows';
import { heroAtHand } from '../heroAtHand';
import { wornAt } from './places';

const GAP = 14;
/** The first amulet of every player. */
const PLAIN_AMULET = 390001;

/**
 * `pos` is read by both `draw` and `change` but set nowhere in this class, so it has to be
 * assigned before the window opens.
 */
export class LayBookBag extends MgrCmn<Views['fuwenbeibao']> {
  override leavesOthers = true;

  /** The slot. */
  pos = 0;

  constructor() {
    super(view('fuwenbeibao'), false);
  }

  /**
   * Notices are skipped while closed because `BeforeTurnOn` draws afresh anyway.
   */
  protected override takes(): Takes {
    return { UIE_RUNEUPDATE: () => this.isOpen && this.draw() };
  }

  override InitLay() {
    const { listBag, imgTipNext } = this.uiView!;
    BindLSTip(listBag, imgTipNext);
  }
  protected override taps(): Taps<'fuwenbeibao'> {
    return free({ btnWay: () => GetWayTip.getMe().openID(PLAIN_AMULET) });
  }
  override BeforeTurnOn() {
    // Drawing comes first, since it moves `boxList` and fills the list that `fitRows` then
    // receives.
    this.draw();
    fitRows(this.uiView!, this.uiView!.listBag);
    this.uiView!.listBag.scrollTo(0);
  }

  /** Usable amulets first, then by score. */
  private draw() {
    const hero = heroAtHand();
    const worn = hero && wornAt(hero, this.pos);
    const { boxEquip, boxList, listBag, imgNothing } = this.uiView!;
    boxEquip.visible = !!worn;
    const done = (book: SkyBook) => handler(this, this.change, [book]);
    if (worn) boxEquip.dataSource = { book: worn, act: '卸下', done: done(worn) };
    // The list starts below the worn amulet or takes its place: with `y` 20 and height 100 it
    // begins at 134, without a worn one at 20.
    boxList.top = worn ? boxEquip.y + boxEquip.height + GAP : boxEquip.y;
    // A number so that the sort can subtract: usable 1 minus barred 0 is positive and moves `b`
    // ahead. Without a hero nothing is barred.
    const isFor = ({ tpl }: SkyBook) => Number(!hero || tpl!.limit <= hero.Star);
    const books = GlobalRef.s_BookMgr.runeBag.sort(
      (a, b) => isFor(b) - isFor(a) || b.tpl!.score - a.tpl!.score || b.exp - a.exp,
    );
    listBag.array = books.map((book): ShownBook => {
      return { book, act: '佩戴', done: done(book), isBarred: !isFor(book) };
    });
    imgNothing.visible = !books.length;
  }

  /** Puts an amulet on, or takes off the worn one. */
  private change({ onlyid: amuletonlyid, data }: SkyBook) {
    // `data.equip` alone decides the direction. The slot is sent only when putting on, and the
    // hero id falls back to 0.
    const cardonlyid = heroAtHand()?.OId ?? 0;
    if (data.equip) this.send2svr('3.77', { amuletonlyid, cardonlyid });
    else this.send2svr('3.60', { amuletonlyid, cardonlyid, pos: this.pos });
    this.TurnOff();
  }
}
