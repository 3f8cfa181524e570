/** Ten results of refining an ornament, of which the player keeps one or none. */

import { mainTimer, Tween } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { gainAt, OrnamentWork } from '#logic/entity/ornaments';
import { view } from '#views';
import { fourLines, ornamentLine } from './ornamentLine';
import { type Ten, TenChoice } from './TenChoice';

/** New results appear one after the other, and the list scrolls along. Times in ms. */
const INITIAL_DELAY_MS = 350;
/**
 * Runs from the start of one row to the start of the next, and is longer than a scroll. Three rows
 * start at 350, 800 and 1250 ms, and the list scrolls back at 1700 ms.
 */
const ROW_DELAY_MS = 450;
const FADE_IN_MS = 50;
const SCROLL_MS = 200;
const SCROLL_BACK_MS = 300;

export class LayLingshiXL extends TenChoice<'LingshiXL'> {
  private isNew = false;

  constructor() {
    super(view('LingshiXL'));
  }

  override OpenLay(ten: Ten, isNew = false) {
    // Stored before the base class takes over, because `BeforeTurnOn` decides by this flag whether
    // to play the reveal.
    this.isNew = isNew;
    super.OpenLay(ten);
  }

  override BeforeTurnOn() {
    super.BeforeTurnOn();
    // An interrupted reveal can leave rows transparent and a timer waiting. Resetting first also
    // means that results that aren't new are simply shown in full.
    this.stopReveal();
    if (!this.isNew) return;
    for (const row of this.rows) row.alpha = 0;
    mainTimer.once(INITIAL_DELAY_MS, this, this.reveal, [0]);
  }
  override Closed() {
    super.Closed();
    this.stopReveal();
  }

  private reveal(index: number) {
    const { scrollBar, height } = this.uiView!.CPanel;
    const row = this.rows[index];
    // Finishes the previous scroll at once, so that two tweens don't compete for the same value.
    Tween.completeAll(scrollBar);
    // The reveal ends at the first row that is missing or unused, and the list returns to the top.
    if (!row?.visible) {
      Tween.to(scrollBar, { value: 0 }, SCROLL_BACK_MS);
      return;
    }
    // How far the row's lower edge lies below the panel: a row at 500 with height 120 in a panel
    // of 400 needs a scroll value of 220.
    const hidden = row.y + row.height - height;
    if (hidden > 0) Tween.to(scrollBar, { value: hidden }, SCROLL_MS);
    Tween.to(row, { alpha: 1 }, FADE_IN_MS);
    mainTimer.once(ROW_DELAY_MS, this, this.reveal, [index + 1]);
  }
  private stopReveal() {
    mainTimer.clear(this, this.reveal);
    Tween.clearAll(this.uiView!.CPanel.scrollBar);
    for (const row of this.rows) {
      Tween.clearAll(row);
      row.alpha = 1;
    }
  }

  protected drawSum() {
    const { attr, MaxIntenLv } = this.ten.ornament;
    this.uiView!.listRandomAttr.array = fourLines(attr?.exattrs ?? [], (attr) => {
      const gain = gainAt(MaxIntenLv, attr.attrtype);
      const line = { ...ornamentLine(attr, this.stars), top: '' };
      // Without a gain at the highest level reached, the plain line is enough. Otherwise the gain
      // is appended in brackets and the `full` mark is hidden.
      if (!gain) return line;
      const text = `[+${AttrKind.GetAttrShowStr(attr.attrtype, gain)}]`;
      return { ...line, gain: { text, color: '#b0480c' }, full: { visible: false } };
    });
  }

  /** Results with the most attributes first. */
  protected choices() {
    // `at` is stored before sorting, so it still refers to the place in `ten.results` that the
    // server expects.
    const all = this.ten.results.map(({ exattrs }, at) => ({
      at,
      lines: exattrs.map((attr) => ornamentLine(attr, this.stars)),
    }));
    return all.sort((a, b) => b.lines.length - a.lines.length);
  }

  protected chosenWith(at: number) {
    // At most one result is chosen: with [2], index 2 gives [] and index 5 gives [5].
    return this.chosen.includes(at) ? [] : [at];
  }
  /**
   * An empty selection is sent as -1, which keeps none of the results.
   */
  protected keep([parm = -1]: readonly number[]) {
    this.ask(OrnamentWork.keepOneRefined, { parm });
  }
}
