/** Plants all free plots at once, with a chosen quality and selection of seeds. */

import { handler } from '#engine';
import { CaiYuanOpDef as Act } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { priceOfQuality } from '#logic/entity/garden';
import type { stThreeVal } from '#netData';
import { summed } from '#utils/pairs';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { onPick } from '../runtime/onPick';
import { seedCell } from './seeds';

/**
 * Keeps just the player's wishes: the quality tab and the seeds left out. The plan is worked out
 * anew from the garden whenever it is read, so the list, the price and the request all follow the
 * same rules.
 */
export class LayOneKeyPlant extends MgrCmn<Views['gardenSowing']> {
  override leavesOthers = true;
  /**
   * Ids rather than list positions, because the list of seeds changes when the month card starts
   * or ends.
   */
  private leftOut: number[] = [];

  constructor() {
    super(view('gardenSowing'));
  }
  protected override takes(): Takes {
    return { '2.77': this.draw, '13.21': this.draw, UIE_URes: this.draw };
  }

  override InitLay() {
    const { tabQuality, listSeed } = this.uiView!;
    tabQuality.selectHandler = handler(this, this.draw);
    onPick(listSeed, handler(this, this.toggle));
  }
  override Opened() {
    this.leftOut = [];
    this.uiView!.tabQuality.selectedIndex = 0;
    this.draw();
  }

  private get seeds(): number[] {
    return GlobalRef.s_Garden.seedIds;
  }
  /** Seeds of a higher quality keep it. */
  private qualityOf(seed: number): number {
    // The first tab has index 0 and means quality 1. With the second tab selected, a seed that
    // already has quality 3 stays at 3.
    const wished = this.uiView!.tabQuality.selectedIndex + 1;
    return Math.max(wished, GlobalRef.s_Garden.qualityOf(seed));
  }
  /** Assigns seeds to plots: rarest first, within the daily limits. */
  private get plan(): stThreeVal[] {
    const { s_Garden } = GlobalRef;
    // A working copy of the daily limits, reduced with each assigned plot. If the last seed in the
    // list has 1 left and the one before it 5, three suitable plots get one of the last and two of
    // the other.
    const left = new Map(this.seeds.map((seed) => [seed, s_Garden.leftToday(seed)]));
    const wishes = this.seeds.filter((seed) => !this.leftOut.includes(seed)).reverse();
    return s_Garden.free.flatMap(({ fieldindex, fieldlandindex }) => {
      // The limit is checked here too, since noteOf knows what was planted but not what this plan
      // has already assigned. Soil is checked for each plot, and a plot without a suitable seed is
      // left out.
      const seed = wishes.find(
        (one) => left.get(one)! > 0 && !s_Garden.noteOf(one, fieldlandindex).isClosed,
      );
      if (!seed) return [];
      left.set(seed, left.get(seed)! - 1);
      return { val1: seed, val2: this.qualityOf(seed), val3: fieldindex };
    });
  }

  private draw() {
    if (!this.isOpen) return;
    const { s_Garden } = GlobalRef;
    const { plan } = this;
    const { listSeed, boxCost, btnSow } = this.uiView!;
    // The best free soil decides whether a seed is shown as closed. The 1 keeps the result valid
    // when no plot is free, as Math.max of nothing is -Infinity.
    const soil = Math.max(...s_Garden.free.map(({ fieldlandindex }) => fieldlandindex), 1);
    listSeed.array = this.seeds.map((seed) => {
      const beds = plan.filter(({ val1 }) => val1 === seed).length;
      const { note, isClosed } = s_Garden.noteOf(seed, soil);
      return seedCell(seed, this.qualityOf(seed), {
        isClosed,
        note: isClosed ? note : `${beds}畦`,
        isTicked: !isClosed && !this.leftOut.includes(seed),
      });
    });
    // A seed's quality is raised once, however many plots it goes into, so each kind in the plan
    // is priced a single time. Seeds without a plot cost nothing.
    const sown = [...new Set(plan.map(({ val1 }) => val1))];
    const prices = sown.flatMap((seed) =>
      priceOfQuality(seed, s_Garden.qualityOf(seed), this.qualityOf(seed)),
    );
    const [[coin, price] = [0, 0]] = summed(prices);
    boxCost.showPrice(coin, price);
    btnSow.label = `播种${plan.length}畦`;
    btnSow.disabled = !plan.length;
  }
  private toggle(index: number) {
    const seed = this.seeds[index]!;
    const isOut = this.leftOut.includes(seed);
    this.leftOut = isOut ? this.leftOut.filter((one) => one !== seed) : [...this.leftOut, seed];
    this.draw();
  }

  protected override taps(): Taps<'gardenSowing'> {
    return { btnSow: this.sow };
  }
  private sow() {
    // The plan is read again at this moment. After success, MgrCaiYuan closes the window.
    GlobalRef.s_Garden.ask({ querytype: Act.COP_PlatAll, parm6: this.plan });
  }
}
