/**
 * Gives heroes a star by recipes: the player selects the resulting hero and the heroes to use up.
 */

import { handler, type Node } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { CardCampType, CardJobDefine } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { ownsAll } from '#logic/data/owned';
import type { EntityCard } from '#logic/entity/EntityCard';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { starRule } from '#logic/entity/starRules';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { StarSlots } from '../card/hero/StarSlots';
import type { Chosen, IStarUp } from '../card/IStarUp';
import { LayGradeStarSucc } from '../card/LayGradeStarSucc';
import { LayHeroAbi } from '../card/LayHeroAbi';
import { LayHeroChoose } from '../card/LayHeroChoose';
import { MgrCmn } from '../MgrCmn';
import { RequestLock } from '../RequestLock';
import { RTNav } from '../runtime/runtime/RTNav';
import { BindLSTip } from '../scrollHints';
import { PanelIntro } from '../tips/PanelIntro';
import { freeHeroes, type PalaceRecipe, progressOf, readRecipes, riserFor } from './starRecipes';

const PAGE = 0;
/**
 * The `dwRet` code on which `answered` goes on. With any other code it neither shows the result
 * nor moves the selection.
 */
const DONE = 11;

const RULES = 210016;
/** Camps with their own red dot for complete recipes. */
const CAMPS_WITH_DOT = [1, 2];

const FIGURE_HEIGHT = 360;
/**
 * Must equal the number of images that `drawSlots` lists, because the share of progress is scaled
 * by it to count the lit ones.
 */
const PANES = 5;
const ATTRS = 4;

/**
 * Data runs one way: `RegClassLB` reads the recipes, `ChkRD` writes the progress into them,
 * `DrawBag` sorts and lists them, and `select` picks one recipe with its hero and starts the
 * slots. A tap on the button goes through `raise`, `slots.complete`, `pay` and `answered`, which
 * then repeats the refresh. Recipes are compared by identity, so the objects in `m_CardDic` must
 * live as long as `recipe` and `last` refer to them.
 */
export class MgrPalaceGradeStar extends MgrCmn<Views['yingxiongshendianzi1']> implements IStarUp {
  /** Recipes by the template of the hero to upgrade. */
  private m_CardDic = new Map<number, PalaceRecipe>();
  /** Whether a recipe is complete: index 0 for any camp, then the camps of `CAMPS_WITH_DOT`. */
  private m_TipObj: boolean[] = [];

  /**
   * The selected recipe, undefined while the list is empty. `select` sets it together with
   * `raised`, so that the two always belong together.
   */
  private recipe: PalaceRecipe | undefined;
  /** The hero to upgrade. */
  private raised: EntityCard | undefined;
  /** The recipe of the hero upgraded last, which stays at the top of the list. */
  private last: PalaceRecipe | undefined;
  /**
   * Holds what the player has chosen to use up, and builds that part of the request. It gets this
   * window so that the selection can come back through `UpdateHeroInfo`.
   */
  private readonly slots = new StarSlots(this);
  private readonly requestLock = new RequestLock();

  constructor() {
    super(view('yingxiongshendianzi1'));
  }

  override MgrInit() {
    RTNav.AddNav('tabCardOper', PAGE, this, 'boxContent', GlobalRef.s_ShenDian);
  }
  /**
   * The recipes are read only on the first of these messages. The others leave the list of recipes
   * alone and just bring progress, dots and window up to date.
   */
  protected override takes(): Takes {
    return {
      LogonCmd_ShowEnd: this.begin,
      bagRefresh: this.update,
      cardrefresh: this.update,
      formatrefresh: this.update,
    };
  }

  // ---- recipes ----------------------------------------------------------------------------------

  private begin() {
    // Must come first, because `ChkRD` walks the recipes and would find none.
    this.RegClassLB();
    this.ChkRD();
  }
  RegClassLB() {
    // Keyed by the template before the upgrade, which lets `answered` look up the next step of the
    // same hero by `newID`.
    this.m_CardDic = new Map(readRecipes().map((recipe) => [recipe.starTpl.id, recipe]));
  }
  private update() {
    // Runs even while the window is closed, since the red dot outside depends on it. It also has
    // to precede `DrawBag`, which sorts by the progress set here.
    this.ChkRD();
    if (this.isOpen) this.DrawBag();
  }

  /** Updates the progress of all recipes and the red dots for complete ones. */
  ChkRD(): boolean {
    // Fetched once for the whole pass, so that all recipes are measured against the same heroes.
    // Progress is counted for each recipe by itself: two recipes that want the same hero can both
    // be complete.
    const free = freeHeroes();
    this.m_TipObj = [];
    for (const recipe of this.m_CardDic.values()) {
      recipe.progress = progressOf(recipe, free);
      if (!isComplete(recipe)) continue;
      this.m_TipObj[0] = true;
      // Camp 1 sets index 1 and camp 2 sets index 2. For another camp, such as 3, `indexOf` gives
      // -1 and the line sets index 0, which is true already.
      this.m_TipObj[CAMPS_WITH_DOT.indexOf(recipe.cardTpl.camp) + 1] = true;
    }
    // With no complete recipe the array is still empty, and the missing entry has to become false.
    const isAny = !!this.m_TipObj[0];
    const isThere = GlobalRef.s_FOpen.FunOK(FunctionID.FID_RKGongdian);
    // The outer dot also needs the function to be open, while the return value tells only whether
    // a recipe is complete.
    RedDotBinder.STip(this, RedEm.RedEm_R18, isThere && isAny);
    this.drawDots();
    return isAny;
  }
  private drawDots() {
    // `ChkRD` runs from logon on, before there is a view. `InitLay` calls this method again, which
    // shows the dots calculated until then.
    if (!this.uiView) return;
    const { imgTipAll, imgTipCamp1, imgTipCamp2 } = this.uiView;
    // The images must stand in the order of `m_TipObj`: all camps, then camps 1 and 2.
    for (const [at, dot] of [imgTipAll, imgTipCamp1, imgTipCamp2].entries()) {
      dot.visible = !!this.m_TipObj[at];
    }
  }

  /** Sort weight: complete recipes first, then those for fewer stars. */
  GetWeight({ Star }: EntityCard, complete: boolean): number {
    // An incomplete recipe for 5 stars weighs 95, and a complete one for 9 stars weighs 191. The
    // bonus of 100 outweighs the stars as long as they differ by less than that.
    return 100 - Star + (complete ? 100 : 0);
  }

  // ---- page -------------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.listCard, lay.imgArrow);
    lay.boxCamps.setCallBack(lay.listCard, handler(this, this.chooseFirst));
    lay.listCard.selectHandler = handler(this, this.chosen);
    lay.listCardStar.selectHandler = handler(this, this.chooseMaterial);
    this.drawDots();
  }
  protected override workAhead() {
    return this.uiView!.listCard.makeAhead(this.shownRecipes().map(({ result }) => result));
  }
  override Opened() {
    this.uiView!.boxCamps.onOpen();
    // Before `chooseFirst`, so that the list is sorted by current progress and the first entry is
    // a complete recipe if there is one.
    this.ChkRD();
    this.chooseFirst();
  }
  override Closed() {
    this.uiView!.boxCamps.onClose();
    LayHeroChoose.getMe().initData();
  }

  private chooseFirst() {
    // Without a selection `DrawBag` falls back to the first recipe, and without `last` nothing is
    // pinned to the top. This also runs when the filter changes.
    this.recipe = this.last = undefined;
    this.DrawBag();
    this.uiView!.listCard.scrollTo(0);
  }

  DrawBag() {
    const { listCard, imgNil } = this.uiView!;
    const recipes = this.shownRecipes();
    listCard.array = recipes.map(({ result }) => result);
    imgNil.visible = !recipes.length;
    // The selection survives a redraw only while the filter still shows it. `select` runs in
    // either case, because the hero to upgrade may have changed although the recipe hasn't.
    const stays = this.recipe && recipes.includes(this.recipe);
    this.select(stays ? this.recipe : recipes[0]);
  }
  private shownRecipes(): PalaceRecipe[] {
    const { boxCamps } = this.uiView!;
    const weight = (recipe: PalaceRecipe) => this.GetWeight(recipe.result, isComplete(recipe));
    // The comparison first yields -1 if `one` is the pinned recipe and 1 if `other` is. Only when
    // neither is does it give 0 and leave the order to the weights, highest first.
    return [...this.m_CardDic.values()]
      .filter(({ result }) => boxCamps.fits(result))
      .sort(
        (one, other) =>
          Number(other === this.last) - Number(one === this.last) || weight(other) - weight(one),
      );
  }

  private chosen(index: number) {
    // Undefined for index -1, which `select` sets when no recipe is left.
    const hero: EntityCard | undefined = this.uiView!.listCard.array[index];
    const recipe = hero && this.recipeOf(hero);
    // `select` itself assigns `selectedIndex`. The comparison keeps that assignment from starting
    // another selection through this handler.
    if (recipe && recipe !== this.recipe) this.select(recipe);
  }
  private recipeOf(hero: EntityCard) {
    return [...this.m_CardDic.values()].find(({ result }) => result === hero);
  }

  private select(recipe: PalaceRecipe | undefined) {
    // Both comparisons need the old fields, so they come before the assignments below.
    const isOther = recipe !== this.recipe;
    const raised = recipe && riserFor(recipe);
    const isOtherHero = isOther || raised?.OId !== this.raised?.OId;
    this.recipe = recipe;
    this.raised = raised;
    const { listCard } = this.uiView!;
    listCard.selectedIndex = recipe ? listCard.array.indexOf(recipe.result) : -1;
    // Keep what the player has selected for the same hero.
    if (isOtherHero) this.slots.begin(raised, recipe && starRule(recipe.starTpl.id));
    this.drawSlots();
    // The upper part depends on the recipe alone. The second condition covers an empty list on
    // first opening: undefined equals undefined, so `isOther` is false, yet the part must still be
    // hidden.
    if (isOther || !recipe) this.DrawBasePart();
  }

  // ---- resulting hero ---------------------------------------------------------------------------

  DrawBasePart() {
    const lay = this.uiView!;
    const hero = this.recipe?.result;
    // Done before the early return, so that the last figure disappears when no recipe is selected.
    lay.boxModel.destroyChildren();
    lay.boxHero.visible = !!hero;
    lay.listAttr.visible = !!hero;
    if (!hero) return;
    lay.boxModel.addChild(FeatureUtils.getFigure(hero, FIGURE_HEIGHT));
    lay.labName.text = hero.Name;
    lay.ziZhiBox.dataSource = hero.Tpl;
    lay.imgIcon.skin = CardCampType.pictureOf(hero.FakeCamp);
    lay.imgJob.skin = CardJobDefine.pictureOf(hero.job);
    lay.labPosition.text = CardJobDefine.nameOf(hero.job);
    lay.listStar.Star = hero.XingLev;
    const attrs = AttrKind.GetRoundAttr(hero.Attrs).slice(0, ATTRS);
    lay.listAttr.array = attrs.map(({ type, value }) => ({
      name: AttrKind.GetAttrName(type),
      value: AttrKind.GetAttrShowStr(type, value),
    }));
  }

  // ---- cost -------------------------------------------------------------------------------------

  private chooseMaterial(index: number) {
    if (index < 0) return;
    // Deselect, so that tapping the same slot again works.
    this.uiView!.listCardStar.selectedIndex = -1;
    // Passes the id of the upgraded hero along with the slot, or 0 if the player has none.
    this.slots.choose(index, this.raised?.OId ?? 0);
  }

  /** Receives the player's selection. */
  UpdateHeroInfo(counts: Readonly<Record<number, number>>, selection: readonly Chosen[]) {
    this.slots.take(counts, selection);
    this.drawSlots();
  }

  private drawSlots() {
    const lay = this.uiView;
    const { recipe, raised } = this;
    if (!lay) return;
    const isReady = !!raised && this.slots.canFill(raised);
    lay.listCardStar.array = this.slots.cells(raised).map((slot) => {
      // The upgraded hero stands beside its copies, but isn't used up.
      const isOwn = slot.template === recipe?.starTpl.id;
      // A recipe that takes two copies has a slot with `count` 1. With the upgraded hero added on
      // both sides it shows 1 of 2 before anything is selected, and 0 of 2 if the player has no
      // such hero.
      const own = isOwn && raised ? 1 : 0;
      return { ...slot, count: slot.count + Number(isOwn), curCount: slot.curCount + own };
    });
    lay.btnDone.gray = !isReady;
    const [price] = recipe?.resCost ?? [];
    lay.boxCost.showPrice(price?.id, price?.count);
    // The button turns gray for missing heroes only, whereas this dot also requires all resources.
    lay.imgTipDone.visible = isReady && ownsAll(recipe?.resCost ?? []);
    // The defaults give 0 of 1 when there is no recipe, so no pane is lit.
    const { have = 0, needed = 1 } = recipe?.progress ?? {};
    const panes = [lay.imgPane0, lay.imgPane1, lay.imgPane2, lay.imgPane3, lay.imgPane4];
    // With 3 of 4 heroes, 3 / 4 * 5 is 3.75, which lights 3 panes. More heroes than needed simply
    // light them all.
    const lit = Math.floor((have / needed) * PANES);
    for (const [at, pane] of (panes as Node[]).entries()) pane.visible = at < lit;
  }

  // ---- request ----------------------------------------------------------------------------------

  protected override taps(): Taps<'yingxiongshendianzi1'> {
    return {
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
      btnDetail: () => {
        if (this.recipe) LayHeroAbi.getMe().open({ card: this.recipe.result });
      },
      btnDone: this.raise,
    };
  }

  private raise() {
    const { raised } = this;
    if (this.requestLock.isLocked || !this.recipe) return;
    // The hero is bound to the callback now, so a selection that changes in the meantime can't
    // redirect the request to another one.
    this.slots.complete(raised?.OId ?? 0, handler(this, this.pay, [raised]));
  }
  private pay(raised: EntityCard) {
    // `raise` only looks at the lock. It is taken here, when the request is really sent, so
    // abandoning the selection beforehand doesn't hold it.
    if (!this.requestLock.acquire()) return;
    const request = { HeroOnlyId: raised.OId, ...this.slots.request };
    this.send2svr('3.56', request, (result) => this.answered(raised, result));
  }
  private answered(card: EntityCard, { dwRet, nParam1 }: OperResult) {
    const recipe = this.m_CardDic.get(Number(nParam1));
    if (dwRet !== DONE || !this.isOpen || !recipe) return;
    LayGradeStarSucc.getMe().open({ tpl: recipe.starTpl, card });
    // Stay with the hero, whose next star may have a recipe too.
    this.last = this.m_CardDic.get(recipe.starTpl.newID) ?? recipe;
    // Progress first, since the heroes used up may have made other recipes incomplete, and
    // `DrawBag` sorts by it. `last` is already set, which puts its recipe on top.
    this.ChkRD();
    this.DrawBag();
    // `DrawBag` keeps the old recipe selected if it is still listed, so moving on to the next star
    // takes an explicit selection.
    this.select(this.last);
    this.uiView!.listCard.scrollTo(0);
  }
}

/**
 * Progress is missing until `ChkRD` has run. A recipe that needs nothing doesn't count as
 * complete, although 0 of 0 would satisfy the last comparison.
 */
const isComplete = ({ progress }: PalaceRecipe) =>
  !!progress && progress.needed > 0 && progress.have >= progress.needed;
