/** Breakthrough of an amulet to the next quality, which consumes two others. */

import { classOf } from '#classes';
import { handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { amuletRow, attrsAs, PLACES, skillsAs } from '#logic/entity/amulets';
import { leastInvested } from '#logic/entity/invested';
import { SkyBook } from '#logic/entity/SkyBook';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { EffUtils } from '../../eff/EffUtils';
import { untilAnswered } from '../../RequestLock';
import { PanelIntro } from '../../tips/PanelIntro';
import { AmuletWindow } from './AmuletWindow';
import { risingAttrs } from './attrWords';
import { showCost } from './costs';
import { LayBookSelect } from './LayBookSelect';
import { wearerOf } from './MgrBook';

const TITLE = 100813;
const WHAT = 100814;
const RULES = 101989;
const NEEDED = 2;
const RAISED = 5;
const FLASH = 11014;

/**
 * `material` holds books by position and may have gaps, so code that counts or sends it has to
 * skip the empty ones. Each change to it by a tap is followed by `draw`, which derives the whole
 * display and the button's state from it.
 */
export class LayBookBreak extends AmuletWindow<Views['xinPianTuPo']> {
  /** Selected material by position. */
  private material: (SkyBook | undefined)[] = [];

  constructor() {
    super(view('xinPianTuPo'));
  }

  /**
   * The inherited notices are spread in first, so that the window keeps following its amulet. Any
   * other return value leaves the selection as it is.
   */
  protected override takes(): Takes {
    return {
      ...super.takes(),
      '3.145': ({ nRetVal }) => {
        if (!this.isOpen || nRetVal !== RAISED) return;
        EffUtils.playSkEffect(this.uiView!.boxEff, FLASH, 'texiao');
        this.material = [];
      },
    };
  }

  override InitLay() {
    this.uiView!.labPanelTitle.text = LT(TITLE);
  }
  /**
   * The selection is emptied before the base method runs, because that one already draws.
   */
  override BeforeTurnOn() {
    this.material = [];
    super.BeforeTurnOn();
  }

  /**
   * Empty positions don't count: a book at position 1 alone gives 1, not 2.
   */
  get isEnough(): boolean {
    return this.material.filter(Boolean).length === NEEDED;
  }

  /** Material that isn't selected yet. */
  private get candidates(): SkyBook[] {
    // Selected books are recognised by object and the amulet itself by id, so neither is offered
    // as material.
    const { quality } = this.row;
    const books = GlobalRef.s_BookMgr.runeBag.filter(
      (book) =>
        book.onlyid !== this.id && book.tpl!.quality === quality && !this.material.includes(book),
    );
    return leastInvested(books);
  }

  // ---- display ----------------------------------------------------------------------------------

  protected draw() {
    const lay = this.uiView!;
    const { book } = this;
    // The getter builds a new `SkyBook` at each access, so one result is kept for the whole
    // drawing.
    const after = this.preview;
    // Looks each book up again by id, since the bag may have changed after the selection. One that
    // is gone leaves its place empty, and the other keeps its position.
    this.material = this.material.map((one) => one && GlobalRef.s_BookMgr.find(one.onlyid));
    this.drawTip(after);
    lay.imgItem0.dataSource = book.data;
    lay.boxMade.visible = !!after;
    lay.labFull.visible = !after;
    lay.imgItemAfter.dataSource = { thing: after?.data ?? null };
    [lay.imgItem1, lay.imgItem2].forEach((box, at) => {
      const data = this.material[at]?.data;
      box.visible = !!after;
      box.dataSource = { thing: data ?? null, add: { visible: !data } };
    });
    const then = after?.data.gives ?? [];
    lay.listAttr.array = risingAttrs(book.data.gives, then);
    // Called before the button's condition so that the cost box is updated in every case, with an
    // empty cost at the highest quality.
    const isPayable = showCost(lay.boxCost, after ? this.row.upSrcCost : '');
    lay.btnBreak.disabled = !after || !this.isEnough || !isPayable;
  }

  /** Warns if the wearer couldn't put the better amulet on again after taking it off. */
  private drawTip(after: SkyBook | undefined) {
    const { labTip } = this.uiView!;
    labTip.visible = !!after;
    const stars = after?.tpl?.limit ?? 0;
    // With a limit of 7 after the breakthrough and a wearer of 5 stars, 7 > 5 gives the warning.
    // Without a wearer the limit is compared with itself, which is never greater.
    const isTooGood = stars > (wearerOf(this.id)?.Star ?? stars);
    labTip.text = isTooGood ? `突破后若摘下，伙伴要${stars}星才能再戴上` : LT(WHAT);
    labTip.color = isTooGood ? '#cb192b' : '#5c3b38';
  }

  /** The resulting amulet; undefined for the highest quality. */
  private get preview(): SkyBook | undefined {
    const next = amuletRow(this.row.breakId);
    if (!next) return undefined;
    const { dattrs, lev, exp } = this.book;
    // Only the first attribute set is carried over, converted to the next row. An amulet without
    // sets gets an empty list.
    const become = dattrs.slice(0, 1).map((set) => ({
      attrs: attrsAs(set.attrs, next),
      attrsPlus: attrsAs(set.attrsPlus, next, PLACES),
      skills: skillsAs(set.skills, next),
    }));
    // Exists for display only, hence the id 0. Level and experience stay those of the current
    // amulet.
    return new SkyBook({ onlyid: 0, pos: 0, baseid: next.id, dattrs: become, lev, exp });
  }

  // ---- clicks -----------------------------------------------------------------------------------

  protected override taps(): Taps<'xinPianTuPo'> {
    return {
      btnIntro: () => PanelIntro.getMe().showDesc(RULES),
      btnBreak: this.send,
      imgItemAfter: this.explain,
      imgItem1: () => this.put(0),
      imgItem2: () => this.put(1),
    };
  }

  private explain() {
    const { preview } = this;
    if (preview) classOf('RuneTips').getMe().open(preview, false);
  }

  /**
   * A tap on a filled place empties it; on an empty one it opens the selection. The handler
   * carries the place, so `chosen` receives it ahead of the book.
   */
  private put(place: number) {
    if (this.material[place]) {
      this.material[place] = undefined;
      this.draw();
    } else LayBookSelect.getMe().choose(this.candidates, handler(this, this.chosen, [place]));
  }
  private chosen(place: number, book: SkyBook) {
    this.material[place] = book;
    this.draw();
  }

  private send() {
    untilAnswered(this.uiView!.btnBreak, this, this.draw);
    // Drops empty places, so that the request contains just real ids.
    const resAmuletonlyid = this.material.flatMap((book) => book?.onlyid ?? []);
    this.send2svr('3.144', { ...this.named, resAmuletonlyid });
  }
}
