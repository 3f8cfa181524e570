/** Upgrades an amulet with ashes and other amulets. */

import { handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { amuletAttrs, amuletLevels, foodIn, levelAt, mostExperience } from '#logic/entity/amulets';
import type { EntityItem } from '#logic/entity/EntityItem';
import { makeItem } from '#logic/entity/ItemTool';
import { leastInvested } from '#logic/entity/invested';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { EffUtils } from '../../eff/EffUtils';
import { untilAnswered } from '../../RequestLock';
import { onPick } from '../../runtime/onPick';
import { BindLSTip } from '../../scrollHints';
import { nameIn } from '../../tips/itemName';
import { TipMsg } from '../../tips/TipMsg';
import { AmuletWindow } from './AmuletWindow';
import { risingAttrs } from './attrWords';

/**
 * Turns selected bag items into experience for one amulet and previews the outcome. `draw` reads
 * the available food anew and derives level, attributes and progress bar from it and from
 * `chosen`. Taps and the automatic button only change `chosen` and draw again; nothing is spent
 * until `strengthen` sends the ids as '3.146'. The answer '3.147' empties the selection if the
 * upgrade succeeded.
 */
const HIGHEST = 101634;
const NOTHING_CHOSEN = 100019;
const NOTHING_PLAIN = 102287;
const RAISED = 5;
const FLASH = 11014;

/** A stack of ashes or a single amulet. */
interface Food {
  item: EntityItem;
  /**
   * One id for each item in the stack, so that part of a stack can be selected; a single amulet
   * has just one.
   */
  ids: readonly number[];
  /** Experience per item. */
  experience: number;
}

export class RuneIntensPanel extends AmuletWindow<Views['fuwenqianghua']> {
  /**
   * Ids of the selected items, not list positions, so the selection survives the rebuilding of
   * `food` in `draw`.
   */
  private readonly chosen = new Set<number>();
  /**
   * In the same order as the rows of `listBag`; `toggle` uses the tapped position as an index into
   * it.
   */
  private food: readonly Food[] = [];

  constructor() {
    super(view('fuwenqianghua'));
  }

  protected override takes(): Takes {
    return {
      ...super.takes(),
      '3.147': ({ nRetVal }) => {
        // A failed upgrade keeps the selection, so the player can try again without choosing anew.
        if (!this.isOpen || nRetVal !== RAISED) return;
        this.chosen.clear();
        EffUtils.playSkEffect(this.uiView!.boxEff, FLASH, 'texiao');
      },
    };
  }

  override InitLay() {
    const { listBag, imgTipNext } = this.uiView!;
    onPick(listBag, handler(this, this.toggle));
    BindLSTip(listBag, imgTipNext);
  }
  override BeforeTurnOn() {
    // Emptied before the base class prepares the window, so that a selection made for another
    // amulet isn't carried over.
    this.chosen.clear();
    super.BeforeTurnOn();
  }

  // ---- what it would eat ------------------------------------------------------------------------

  /** Ashes first, then single amulets, least precious first. */
  private readFood(): Food[] {
    // The amulet being upgraded must not be offered as its own food.
    const others = GlobalRef.s_BookMgr.allRune.filter(({ onlyid }) => onlyid !== this.id);
    const ashes = others.filter(({ tpl }) => tpl!.isExp);
    // `slice(0, 1)` gives one heap, or none without ashes. The first ash supplies the item and the
    // experience for the whole heap.
    const heaps = ashes.slice(0, 1).map((ash) => ({
      item: makeItem(ash.baseid, ashes.length),
      ids: ashes.map(({ onlyid }) => onlyid),
      experience: foodIn(ash),
    }));
    const amulets = others.filter(({ tpl }) => !tpl!.isExp).sort((a, b) => foodIn(a) - foodIn(b));
    const single = leastInvested(amulets).map((book) => {
      return { item: book.data, ids: [book.onlyid], experience: foodIn(book) };
    });
    return [...heaps, ...single];
  }
  private get gained(): number {
    return this.food.reduce((sum, { ids, experience }) => {
      // Counts only the selected part of a stack: 3 of 5 ashes worth 10 each add 30.
      return sum + experience * ids.filter((id) => this.chosen.has(id)).length;
    }, 0);
  }
  private get isFull(): boolean {
    return this.book.exp + this.gained >= mostExperience();
  }

  /** Selects as many ashes as the next level needs, or a single amulet. */
  private toggle(at: number) {
    const { ids, experience } = this.food[at]!;
    // A fully selected entry is deselected as a whole. Once the experience is full, a partly
    // selected heap is deselected too, since adding more would be pointless.
    if (
      ids.every((id) => this.chosen.has(id)) ||
      (this.isFull && ids.some((id) => this.chosen.has(id)))
    ) {
      for (const id of ids) this.chosen.delete(id);
    } else if (this.isFull) TipMsg.messageLocal(HIGHEST);
    else this.put(ids, experience);
    this.draw();
  }
  private put(ids: readonly number[], experience: number) {
    const needed = this.toNextLevel();
    // Items already selected are part of `gained`, so only the rest may cover what is still
    // needed.
    const left = ids.filter((id) => !this.chosen.has(id));
    // If 250 is needed and each ash gives 100, this takes 3. The minimum of 1 makes sure that a
    // tap selects something, and `slice` stops at what is left.
    const count = Math.max(1, Math.ceil(needed / experience));
    for (const id of left.slice(0, count)) this.chosen.add(id);
  }
  private toNextLevel(): number {
    const experience = this.book.exp + this.gained;
    // Finds the nearest level only because the levels are in ascending order of `reqExp`.
    // Experience equal to a threshold already counts as reached.
    const next = amuletLevels().find(({ reqExp }) => reqExp > experience);
    return next ? next.reqExp - experience : 0;
  }

  /** Selects only ashes; amulets must be selected by hand. */
  private fill() {
    // Single amulets carry their own data with `isRune`; the item made for the ash heap is
    // recognised by lacking it.
    const heap = this.food.find(({ item }) => item.dwCount > 0 && !('isRune' in item));
    const left = heap?.ids.filter((id) => !this.chosen.has(id)) ?? [];
    if (!left.length) TipMsg.messageLocal(NOTHING_PLAIN);
    else if (this.isFull) TipMsg.messageLocal(HIGHEST);
    else this.put(left, heap!.experience);
    this.draw();
  }

  // ---- display ----------------------------------------------------------------------------------

  protected draw() {
    // Must come before `gained` is read, which sums over `food`; otherwise the preview would use
    // the previous list.
    this.food = this.readFood();
    const { book } = this;
    const lay = this.uiView!;
    const gained = this.gained;
    // Surplus experience is cut off, so the preview doesn't go beyond the highest level.
    const after = Math.min(book.exp + gained, mostExperience());
    const next = levelAt(after);
    lay.boxItem.dataSource = book.data;
    nameIn(lay.labName, book.data.baseInfo!, 0);
    lay.labLev.text = StrUtils.ToLev(book.lev);
    lay.labLev2.text = next > book.lev ? StrUtils.ToLev(next) : '';
    lay.imgTo.visible = next > book.lev;
    this.drawBar(after);
    // Previews at least the next level even when nothing is selected: an amulet at level 4 is
    // compared with level 5.
    const then = amuletAttrs([{ dattrs: book.dattrs, lev: Math.max(next, book.lev + 1) }]);
    lay.listAttr.array = risingAttrs(book.data.gives, then);
    lay.listBag.array = this.food.map(({ item, ids }) => {
      const count = ids.filter((id) => this.chosen.has(id)).length;
      // Only a heap shows how many are selected; for a single amulet the mask is enough.
      const text = ids.length > 1 && count ? `${count}` : '';
      return { thing: item, imgMask: { visible: count > 0 }, count: text };
    });
    lay.btnOper.disabled = lay.btnAuto.disabled = book.exp >= mostExperience();
  }

  /** Progress from the resulting level to the next. */
  private drawBar(experience: number) {
    const { proVal, labPro } = this.uiView!;
    const levels = amuletLevels();
    const next = levels.find(({ reqExp }) => reqExp > experience);
    const from = levels.findLast(({ reqExp }) => reqExp <= experience)?.reqExp ?? 0;
    // With thresholds 100 and 300, an experience of 150 gives 50/200, a quarter of the bar.
    // Without a higher threshold the bar is full.
    proVal.value = next ? (experience - from) / (next.reqExp - from) : 1;
    labPro.text = next ? `${experience - from}/${next.reqExp - from}` : '已满级';
  }

  protected override taps(): Taps<'fuwenqianghua'> {
    return { btnAuto: this.fill, btnOper: this.strengthen };
  }
  private strengthen() {
    // An empty selection is answered locally and sends nothing.
    if (!this.chosen.size) return TipMsg.messageLocal(NOTHING_CHOSEN);
    untilAnswered(this.uiView!.btnOper, this, this.draw);
    this.send2svr('3.146', { ...this.named, resAmuletonlyid: [...this.chosen] });
  }
}
