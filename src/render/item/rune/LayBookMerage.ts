/** Merges two to five amulets of the same quality into a better one. */

import { classOf } from '#classes';
import { handler, mainTimer, type Node } from '#engine';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { RedEm } from '#enmu/RedEm';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { amuletRecipe, placeRow } from '#logic/entity/amulets';
import { isInvested, leastInvested } from '#logic/entity/invested';
import type { SkyBook } from '#logic/entity/SkyBook';
import type { Messages } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../../base/RedDotBinder';
import { EffUtils } from '../../eff/EffUtils';
import { lineUp } from '../../forge/readiness';
import { MgrCmn } from '../../MgrCmn';
import { untilAnswered } from '../../RequestLock';
import { onPick } from '../../runtime/onPick';
import { RTNav } from '../../runtime/runtime/RTNav';
import { BindLSTip } from '../../scrollHints';
import { TipMsg } from '../../tips/TipMsg';
import { LayGotEasy } from '../LayGotEasy';
import { showCost } from './costs';
import { amuletsWantedBy } from './places';
import { RuneFreePanel } from './RuneFreePanel';

const PAGE = 2;
/**
 * Also the number of places on the altar and of lines in its star.
 */
const MOST = 5;
const LEAST = 2;
const FULL = 101313;
const OTHER_QUALITY = 101314;
const NOTHING_PLAIN = 102287;
const OPENS_AT = 200874;

const COMPOSED = 0;
const NOTHING_GAINED = 6;
const FLASH = 11014;
/** Delay of the result after the flash. */
const SHOW_AFTER = 500;

/**
 * `chosen` keeps ids, not books, so that each drawing looks up the current state. Amulets on the
 * altar share one quality, which `tapped` and `fill` uphold, so the first one stands for all.
 * Updates of the bag pass through `changed` to `refresh`, which prunes the selection before
 * drawing.
 */
export class LayBookMerage extends MgrCmn<Views['fuwenhecheng']> {
  /** Object ids in the order of selection. */
  private chosen: number[] = [];

  constructor() {
    super(view('fuwenhecheng'));
  }

  override MgrInit() {
    RTNav.AddNav('tabOper', PAGE, this, 'boxStage', GlobalRef.s_CombineMgr);
  }

  protected override takes(): Takes {
    return {
      LogonCmd_ShowEnd: this.changed,
      UIE_Rune: this.changed,
      UIE_RUNEUPDATE: this.changed,
      UIE_URes: this.changed,
    };
  }
  protected override results(): Results {
    return { '3.84': this.composed };
  }

  /** Requires the level at which heroes can wear amulets. */
  override CanOpen(): boolean {
    // Without a row for the first place the level is 0, which admits everyone.
    const level = placeRow(0)?.lev ?? 0;
    if (GlobalData.MyLev() >= level) return true;
    TipMsg.message(`${LT(OPENS_AT, [level])}护符`);
    return false;
  }

  override InitLay() {
    const { listBag, imgTipNext } = this.uiView!;
    onPick(listBag, handler(this, this.tapped));
    BindLSTip(listBag, imgTipNext);
  }
  override BeforeTurnOn() {
    this.chosen = [];
    this.draw();
  }

  // ---- what lies on the altar -------------------------------------------------------------------

  /** Amulets that can be merged, lowest quality first. */
  private get candidates(): SkyBook[] {
    // A quality is listed only if it has a recipe for two amulets, the smallest number that can be
    // merged.
    const books = GlobalRef.s_BookMgr.runeBag.filter(({ tpl }) =>
      amuletRecipe(tpl!.quality, LEAST),
    );
    // The sort is stable, so within one quality the order from `leastInvested` remains.
    return leastInvested(books).sort((a, b) => a.tpl!.quality - b.tpl!.quality);
  }
  /** Amulets without improvements that the line-up doesn't lack. */
  private get plain(): SkyBook[] {
    // Worked out once ahead of the filter instead of for each book.
    const wanted = amuletsWantedBy(lineUp());
    return this.candidates.filter((book) => !isInvested(book) && !wanted.has(book.onlyid));
  }
  /**
   * Ids that are no longer found are left out, and later books move up. `takeDown` uses positions
   * in `chosen`, so the two lists have to match; `refresh` sees to that.
   */
  private get onAltar(): SkyBook[] {
    return this.chosen.flatMap((id) => GlobalRef.s_BookMgr.find(id) ?? []);
  }
  /**
   * An empty altar gives -1, so that `fill` and the recipe lookup need no separate case.
   */
  get quality(): number {
    return this.onAltar[0]?.tpl?.quality ?? -1;
  }
  selected(id: number): boolean {
    return this.chosen.includes(id);
  }
  get CostEnough(): boolean {
    return GlobalRef.s_BookMgr.score >= GlobalID.getVal(GameValue.amuletPrice);
  }

  private tapped(at: number) {
    const book: SkyBook = this.uiView!.listBag.array[at].book;
    // Removal is tested first, so a selected amulet can be taken off even when the altar is full.
    // Quality is compared only if something lies there, since the -1 of an empty altar would
    // refuse the first amulet.
    if (this.selected(book.onlyid)) this.remove(book.onlyid);
    else if (this.chosen.length === MOST) TipMsg.messageLocal(FULL);
    else if (this.chosen.length && book.tpl!.quality !== this.quality) {
      TipMsg.messageLocal(OTHER_QUALITY);
    } else this.chosen.push(book.onlyid);
    this.draw();
  }
  private remove(id: number | undefined) {
    this.chosen = this.chosen.filter((one) => one !== id);
  }

  /** Fills the remaining places with the lowest quality. */
  private fill() {
    const { plain } = this;
    const fits = (quality: number) => plain.filter(({ tpl }) => tpl!.quality === quality);
    // The altar's quality wins if there is one. Otherwise it is the first with at least two plain
    // amulets, and `plain` is sorted upwards: for qualities 2, 3, 3 it is 3, because the single 2
    // can't be merged.
    const wanted = this.chosen.length
      ? this.quality
      : plain.find(({ tpl }) => fits(tpl!.quality).length >= LEAST)?.tpl?.quality;
    const more = fits(wanted ?? -1).filter(({ onlyid }) => !this.selected(onlyid));
    if (!more.length) TipMsg.messageLocal(NOTHING_PLAIN);
    // The free places are counted before the push: with 2 chosen at most 3 are added, with 5 none.
    this.chosen.push(...more.map(({ onlyid }) => onlyid).slice(0, MOST - this.chosen.length));
    this.draw();
  }

  // ---- display ----------------------------------------------------------------------------------

  private changed() {
    // Deferred also while the window is closed, because `refresh` updates the red dots as well.
    mainTimer.callLater(this, this.refresh);
  }
  private refresh() {
    // Prunes before drawing, so that neither the altar nor a later request contains amulets that
    // have left the bag.
    this.chosen = this.chosen.filter((id) => GlobalRef.s_BookMgr.exitBag(id));
    if (this.isOpen) this.draw();
    this.ChkRD();
  }

  private get places(): Node[] {
    const { imgItem0, imgItem1, imgItem2, imgItem3, imgItem4 } = this.uiView!;
    return [imgItem0, imgItem1, imgItem2, imgItem3, imgItem4];
  }
  private get lines(): Node[] {
    const { line0, line1, line2, line3, line4 } = this.uiView!;
    return [line0, line1, line2, line3, line4];
  }

  private draw() {
    const { onAltar } = this;
    const count = onAltar.length;
    const lay = this.uiView!;
    this.places.forEach((place, at) => {
      const thing = onAltar[at]?.data ?? null;
      Object.assign(place, { dataSource: { thing, add: { visible: !thing } } });
    });
    // The lines connect every second place to form a star.
    this.lines.forEach((line, at) => {
      line.visible = count > at && count > (at + 2) % MOST;
    });
    lay.listBag.array = this.candidates.map((book) => {
      return { book, thing: book.data, imgMask: { visible: this.selected(book.onlyid) } };
    });
    const recipe = amuletRecipe(this.quality, count);
    lay.boxRate.visible = !!recipe;
    lay.labSucRate.text = recipe ? `成功率 ${recipe.rate}%` : '';
    // `showCost` stands first in the condition so that the cost is updated even without a recipe,
    // in which case the button is disabled anyway.
    lay.btnFruitCom.disabled = !showCost(lay.imgCost, recipe?.cost ?? '') || !recipe;
    this.drawPoints();
  }

  private drawPoints() {
    const { labWish, imgPro, imgTipWish } = this.uiView!;
    const { score } = GlobalRef.s_BookMgr;
    const price = GlobalID.getVal(GameValue.amuletPrice);
    labWish.text = `${score}/${price}`;
    // A share of the price: 30 of 120 points give 0.25.
    imgPro.value = score / price;
    imgTipWish.visible = this.CostEnough;
  }

  /** Shows a red dot for five amulets of a quality, which always succeed. */
  ChkRD() {
    const { plain } = this;
    // Counts `plain` only, so amulets that are improved or wanted by the line-up don't raise the
    // dot.
    const isFull = plain.some(
      ({ tpl }) => plain.filter((one) => one.tpl!.quality === tpl!.quality).length >= MOST,
    );
    // Repeats the level test instead of calling `CanOpen`, which would show a message on refusal.
    const isOpen = GlobalData.MyLev() >= (placeRow(0)?.lev ?? 0);
    const isWaiting = isOpen && (isFull || this.CostEnough);
    RedDotBinder.STip(this, RedEm.RedEm_Hecheng8, isWaiting);
    // The second dot needs the same condition and appears only as long as `s_CombineMgr` has no
    // `ui`.
    RedDotBinder.STip(this, RedEm.RedEm_Hecheng6, isWaiting && !GlobalRef.s_CombineMgr.ui);
  }

  // ---- composing --------------------------------------------------------------------------------

  protected override taps(): Taps<'fuwenhecheng'> {
    return {
      imgItem0: () => this.takeDown(0),
      imgItem1: () => this.takeDown(1),
      imgItem2: () => this.takeDown(2),
      imgItem3: () => this.takeDown(3),
      imgItem4: () => this.takeDown(4),
      btnAuto: this.fill,
      btnWish: () => RuneFreePanel.getMe().TurnOn(),
      btnSkill: () => classOf('RuneSkillPanelLeadrole').getMe().TurnOn(),
      btnResolve: () => classOf('XinPianFenJieList').getMe().TurnOn(),
      btnFruitCom: this.compose,
    };
  }
  /**
   * The amulets behind the removed one move up: taking place 0 from `[11, 12, 13]` leaves `[12,
   * 13]`. An empty place yields undefined, which removes nothing.
   */
  private takeDown(place: number) {
    this.remove(this.chosen[place]);
    this.draw();
  }
  private compose() {
    untilAnswered(this.uiView!.btnFruitCom, this, this.draw);
    this.send2svr('3.83', { amulets: this.chosen });
  }

  /**
   * The altar is cleared whatever the answer. A success shows its item after the flash and only if
   * the window is open; `NOTHING_GAINED` shows what came back at once, open or not. Other codes
   * show nothing.
   */
  private composed({ dwRet, items }: Messages['2.6']) {
    this.chosen = [];
    this.refresh();
    if (dwRet === COMPOSED && this.isOpen) {
      EffUtils.playSkEffect(this.uiView!.SucEff, FLASH, 'texiao');
      mainTimer.once(SHOW_AFTER, this, this.showMade, [items]);
    } else if (dwRet === NOTHING_GAINED) this.showMade(items);
  }
  /**
   * Only the first item is shown, and an empty list opens no window.
   */
  private showMade([made]: Messages['2.6']['items']) {
    if (made) LayGotEasy.getMe().OpenLay([made]);
  }
}
