/**
 * Refines an ornament, which rerolls its extra attributes. The player can lock one of them, and two
 * after enough rolls.
 */

import { handler, mainTimer, Tween } from '#engine';
import { GlobalID } from '#enmu/GlobalID';
import { mostHeld, OrnamentWork, ornamentRow, refineCost, TEN } from '#logic/entity/ornaments';
import type { pbLSOpRet, stBaseAttrInfo } from '#netData';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import type { Taps } from '#views';
import { setButtonCD } from '../../../customUI/setButtonCD';
import { CONFIRM, LayTipCost } from '../../msgBox/LayTipCost';
import { TipMsg } from '../../tips/TipMsg';
import { OrnamentPage } from './OrnamentPage';
import { fourLines, ornamentLine } from './ornamentLine';

const ONCE = 201143;
const TEN_TIMES = 201144;
const TOO_MANY = 200751;
const NOT_AGAIN = 200956;
const OVERWRITES = 200380;
const OF_REFINING = 2;
/**
 * Serves both as the list index for no selection and as the `parm` for no locked attribute.
 */
const NOTHING = -1;

/** New rows flip over one after the other. Times in ms. */
const ROW_DELAY_MS = 60;
/**
 * Flips overlap, since each lasts longer than the delay between rows: the fourth starts at 180 ms
 * and ends at 400 ms.
 */
const FLIP_MS = 220;

/**
 * `further` holds the saved attributes and `drawn` the result that isn't saved yet. Locks are
 * indices into `further`; they affect the cost, the marks in both lists and the request. The new
 * result arrives through the pool, which redraws this page before it calls `answered`.
 */
export class Refining extends OrnamentPage {
  /** Whether to ask before an unsaved result is overwritten. */
  confirms = true;
  /** Indices of the locked attributes, in the order of locking. */
  private locked: number[] = [];

  override build() {
    const { listxlOld, checkXL } = this.view;
    listxlOld.selectHandler = handler(this, this.toggleLock);
    checkXL.on('change', this, this.drawCost);
  }

  override leave() {
    this.locked = [];
    // The pool can call this before the view exists, so the check box is only touched if there is
    // one.
    if (this.pool.uiView) this.view.checkXL.selected = false;
  }

  private get further(): readonly stBaseAttrInfo[] {
    return this.pool.ornament.attr?.exattrs ?? [];
  }
  private get drawn(): readonly stBaseAttrInfo[] {
    return this.pool.ornament.unsavexl?.exattrs ?? [];
  }

  // ---- drawing ----------------------------------------------------------------------------------

  draw() {
    const { listxlOld, listxlNew, xiTwoLastNum } = this.view;
    const { baseid, XLCount } = this.pool.ornament;
    const { star } = ornamentRow(baseid)!;
    // A saved result can have fewer attributes.
    this.locked = this.locked.filter((at) => this.further[at]?.attrtype);
    const isHeld = (at: number) => this.locked.includes(at);
    // `isLit` decides which rows are highlighted. Rows beyond the last attribute get a pale
    // ground, no light and no lock.
    const rows = (attrs: readonly stBaseAttrInfo[], isLit: (index: number) => boolean) =>
      fourLines(attrs, (attr) => ornamentLine(attr, star)).map((line, i) => ({
        ...line,
        ground: `ui/baseImg/${attrs[i] ? 'row' : 'row_pale'}.png`,
        light: { visible: !!attrs[i] && isLit(i) },
        lock: attrs[i] ? `ui/lingshi/${isHeld(i) ? 'lock' : 'lock_open'}.png` : '',
      }));
    listxlOld.array = rows(this.further, isHeld);
    // Highlights the opposite of the old list: there the locked rows are lit, here the rerolled
    // ones.
    listxlNew.array = rows(this.drawn, (at) => !isHeld(at));
    // With a threshold of 50 and 42 rolls made, 8 are left. From 0 downwards the text says that
    // two locks are available.
    const left = GlobalID.getVal(GlobalID.EGF_LS_LOCKTWOCOUNT) - XLCount;
    xiTwoLastNum.text =
      left > 0 ? `再洗练${left}次，可以锁定两条属性` : `已洗练${XLCount}次，可以锁定两条属性`;
    this.drawCost();
  }

  private drawCost() {
    const { boxCost5, checkXL, BtnXL } = this.view;
    const isTen = checkXL.selected;
    // The cost depends on the number of locks, so it is drawn again after each change of a lock as
    // well as of the check box.
    const { id, cnt } = refineCost(this.pool.ornament, this.locked.length, isTen ? TEN : 1);
    boxCost5.showPrice(id, cnt);
    BtnXL.label = LT(isTen ? TEN_TIMES : ONCE);
  }

  // ---- requests ---------------------------------------------------------------------------------

  /** If too many are locked, unlocks the latest one. */
  private toggleLock(index: number) {
    if (index < 0) return;
    // Clearing the selection allows the same row to be tapped twice in a row. It calls this
    // handler again with -1, which the check above ignores.
    this.view.listxlOld.selectedIndex = NOTHING;
    if (!this.further[index]?.attrtype) return;
    const max = mostHeld(this.pool.ornament.XLCount);
    if (this.locked.includes(index)) this.locked = this.locked.filter((one) => one !== index);
    else {
      // With one lock allowed and [0] locked, tapping row 2 gives [2]. With two allowed and [0, 3]
      // locked, tapping row 1 gives [0, 1].
      if (this.locked.length >= max) {
        TipMsg.messageLocal(TOO_MANY, [max]);
        this.locked.pop();
      }
      this.locked.push(index);
    }
    this.draw();
  }

  taps(): Taps<'lingshiduanza'> {
    return { BtnXL: this.refine, BtnSave: this.keep };
  }

  private refine() {
    if (this.view.checkXL.selected) {
      // If there are ten results to go to, no new request is sent.
      if (!this.pool.tens.leadToRefined()) this.send(OrnamentWork.refineTen);
    } else if (this.drawn.length && this.confirms) {
      LayTipCost.getMe().open({
        desc: cStr(LT(OVERWRITES), '#151515', 24),
        confirm: LT(CONFIRM),
        tipDesc: LT(NOT_AGAIN),
        type: OF_REFINING,
        fun: handler(this, this.refineOnce),
      });
    } else this.refineOnce();
  }
  private refineOnce() {
    this.send(OrnamentWork.refine);
    setButtonCD(this.view.BtnXL);
  }
  private send(work: OrnamentWork) {
    // The server gets the indices in ascending order: [3, 1] becomes `parm` 1 and `parm1` 3, [2]
    // only `parm` 2, and no lock `parm` -1. The second of two different sorted indices is at least
    // 1, so testing `parm1` for truth can't lose a lock on row 0.
    const [parm = NOTHING, parm1] = [...this.locked].sort((a, b) => a - b);
    this.pool.pay(work, { parm, ...(parm1 && { parm1 }) });
  }

  private keep() {
    this.pool.ask(OrnamentWork.keepRefined);
    // The locks belong to the attributes that are about to be replaced, so they are dropped
    // without waiting for the answer.
    this.locked = [];
    this.draw();
  }

  override answered(work: OrnamentWork, { thecode }: pbLSOpRet) {
    // Only a successful single roll is animated here.
    if (thecode || work !== OrnamentWork.refine) return;
    this.pool.wash();
    // The pool has just assigned new rows, and the list may fill its cells later in the frame. The
    // flip therefore waits until they are ready.
    mainTimer.callLater(this, this.flipRows);
  }
  private flipRows() {
    for (const [i, cell] of this.view.listxlNew.cells.entries()) {
      // `Tween.from` ends at the cell's current values, so an unfinished flip must be completed
      // first. Otherwise the row would stay partly transparent and squashed.
      Tween.completeAll(cell);
      Tween.from(cell, { alpha: 0, scaleY: 0 }, FLIP_MS, { delay: i * ROW_DELAY_MS });
    }
  }
}
