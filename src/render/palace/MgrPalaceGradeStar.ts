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
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { leastInvested } from '#logic/entity/invested';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { type Chosen, type IStarUp, starRequest } from '../card/IStarUp';
import { LayGradeStarSucc } from '../card/LayGradeStarSucc';
import { LayHeroAbi } from '../card/LayHeroAbi';
import { LayHeroChoose } from '../card/LayHeroChoose';
import { MgrCmn } from '../MgrCmn';
import { RequestLock } from '../RequestLock';
import type { MaterialCost } from '../runtime/runtime/CardStarBox';
import { RTNav } from '../runtime/runtime/RTNav';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { freeHeroes, type PalaceRecipe, progressOf, readRecipes } from './starRecipes';

const PAGE = 0;
const DONE = 11;

const RULES = 100108;
const LACKS_HEROES = 100109;
/** Camps with their own red dot for complete recipes. */
const CAMPS_WITH_DOT = [1, 2];

const FIGURE_HEIGHT = 360;
const PANES = 5;
const ATTRS = 4;

interface Slot extends MaterialCost {
  /** Template of the required hero; 0 for any hero of the camp and star. */
  template: number;
  /** Number of heroes to use up. The upgraded hero fills its slot without being used up. */
  given: number;
}

export class MgrPalaceGradeStar extends MgrCmn<Views['yingxiongshendianzi1']> implements IStarUp {
  /** Recipes by the template of the hero to upgrade. */
  private m_CardDic = new Map<number, PalaceRecipe>();
  /** Whether a recipe is complete: index 0 for any camp, then the camps of `CAMPS_WITH_DOT`. */
  private m_TipObj: boolean[] = [];

  private recipe: PalaceRecipe | undefined;
  /** The hero to upgrade: of all available copies, the one with the most invested. */
  private raised: EntityCard | undefined;
  private slots: Slot[] = [];
  private selection: readonly Chosen[] = [];
  private readonly requestLock = new RequestLock();

  constructor() {
    super(view('yingxiongshendianzi1'));
  }

  override MgrInit() {
    RTNav.AddNav('tabCardOper', PAGE, this, 'boxContent', GlobalRef.s_ShenDian);
  }
  protected override takes(): Takes {
    return {
      LogonCmd_ShowEnd: this.begin,
      bagRefresh: this.update,
      cardrefresh: this.update,
      formatrefresh: this.update,
    };
  }

  // ---- recipes -------------------------------------------------------------------------------------

  private begin() {
    this.RegClassLB();
    this.ChkRD();
  }
  RegClassLB() {
    this.m_CardDic = new Map(readRecipes().map((recipe) => [recipe.starTpl.id, recipe]));
  }
  private update() {
    this.ChkRD();
    if (this.isOpen) this.DrawBag();
  }

  /** Updates the progress of all recipes and the red dots for complete ones. */
  ChkRD(): boolean {
    const free = freeHeroes();
    this.m_TipObj = [];
    for (const recipe of this.m_CardDic.values()) {
      recipe.progress = progressOf(recipe, free);
      if (!isComplete(recipe)) continue;
      this.m_TipObj[0] = true;
      this.m_TipObj[CAMPS_WITH_DOT.indexOf(recipe.cardTpl.camp) + 1] = true;
    }
    const isAny = !!this.m_TipObj[0];
    const isThere = GlobalRef.s_FOpen.FunOK(FunctionID.FID_RKGongdian);
    RedDotBinder.STip(this, RedEm.RedEm_R18, isThere && isAny);
    this.drawDots();
    return isAny;
  }
  private drawDots() {
    if (!this.uiView) return;
    const { imgTipAll, imgTipCamp1, imgTipCamp2 } = this.uiView;
    for (const [at, dot] of [imgTipAll, imgTipCamp1, imgTipCamp2].entries()) {
      dot.visible = !!this.m_TipObj[at];
    }
  }

  /** Sort weight: complete recipes first, then those for fewer stars. */
  GetWeight({ Star }: EntityCard, complete: boolean): number {
    return 100 - Star + (complete ? 100 : 0);
  }

  // ---- page ----------------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    lay.boxCamps.setCallBack(lay.listCard, handler(this, this.chooseFirst));
    lay.listCard.selectHandler = handler(this, this.chosen);
    lay.listCardStar.selectHandler = handler(this, this.chooseMaterial);
    this.drawDots();
  }
  override Opened() {
    this.uiView!.boxCamps.onOpen();
    this.ChkRD();
    this.chooseFirst();
  }
  override Closed() {
    this.uiView!.boxCamps.onClose();
    LayHeroChoose.getMe().initData();
  }

  private chooseFirst() {
    this.recipe = undefined;
    this.DrawBag();
    this.uiView!.listCard.scrollTo(0);
  }

  DrawBag() {
    const { listCard, imgNil } = this.uiView!;
    const recipes = this.shownRecipes();
    listCard.array = recipes.map(({ result }) => result);
    imgNil.visible = !recipes.length;
    const stays = this.recipe && recipes.includes(this.recipe);
    this.select(stays ? this.recipe : recipes[0]);
  }
  private shownRecipes(): PalaceRecipe[] {
    const { boxCamps } = this.uiView!;
    const weight = (recipe: PalaceRecipe) => this.GetWeight(recipe.result, isComplete(recipe));
    return [...this.m_CardDic.values()]
      .filter(({ result }) => boxCamps.fits(result))
      .sort((one, other) => weight(other) - weight(one));
  }

  private chosen(index: number) {
    const hero: EntityCard | undefined = this.uiView!.listCard.array[index];
    const recipe = hero && this.recipeOf(hero);
    if (recipe && recipe !== this.recipe) this.select(recipe);
  }
  private recipeOf(hero: EntityCard) {
    return [...this.m_CardDic.values()].find(({ result }) => result === hero);
  }

  private select(recipe: PalaceRecipe | undefined) {
    const isOther = recipe !== this.recipe;
    this.recipe = recipe;
    const { listCard } = this.uiView!;
    listCard.selectedIndex = recipe ? listCard.array.indexOf(recipe.result) : -1;
    this.fillSlots();
    if (isOther || !recipe) this.DrawBasePart();
  }

  // ---- resulting hero ------------------------------------------------------------------------------

  DrawBasePart() {
    const lay = this.uiView!;
    const hero = this.recipe?.result;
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

  // ---- cost ----------------------------------------------------------------------------------------

  /** Fills the slots with heroes in which nothing was invested. */
  private fillSlots() {
    const chooser = LayHeroChoose.getMe();
    chooser.initData();
    this.selection = [];
    this.slots = this.recipe ? slotsOf(this.recipe) : [];
    const copies = this.recipe ? CardUtils.getCardsById(this.recipe.starTpl.id) : [];
    this.raised = leastInvested(copies.filter((hero) => !hero.DisMiss())).at(-1);
    for (const slot of this.slots) if (slot.given) chooser.fill(this.wanted(slot), this);
    this.drawSlots();
  }
  private wanted(slot: Slot) {
    return { ...slot, count: slot.given, hero: this.raised?.OId ?? 0 };
  }
  private chooseMaterial(index: number) {
    const slot = this.slots[index];
    if (!slot) return;
    // Deselect, so that tapping the same slot again works.
    this.uiView!.listCardStar.selectedIndex = -1;
    if (slot.given) LayHeroChoose.getMe().Open(this.wanted(slot), this);
  }

  /** Receives the player's selection. */
  UpdateHeroInfo(counts: Readonly<Record<number, number>>, selection: readonly Chosen[]) {
    this.selection = selection;
    for (const slot of this.slots) {
      const own = slot.given < slot.count && this.raised ? 1 : 0;
      slot.curCount = own + (counts[slot.index] ?? 0);
    }
    this.drawSlots();
  }

  private drawSlots() {
    const lay = this.uiView;
    if (!lay) return;
    const have = this.slots.reduce((sum, { curCount }) => sum + curCount, 0);
    const needed = this.slots.reduce((sum, { count }) => sum + count, 0);
    const isFull = !!needed && have >= needed;
    lay.listCardStar.array = this.slots.map((slot) => ({ ...slot }));
    lay.btnDone.gray = !isFull;
    const [price] = this.recipe?.resCost ?? [];
    lay.boxCost.showPrice(price?.id, price?.count);
    lay.imgTipDone.visible = isFull && this.isAffordable;
    const panes = [lay.imgPane0, lay.imgPane1, lay.imgPane2, lay.imgPane3, lay.imgPane4];
    const lit = needed ? Math.floor((have / needed) * PANES) : 0;
    for (const [at, pane] of (panes as Node[]).entries()) pane.visible = at < lit;
  }
  private get isAffordable(): boolean {
    return ownsAll(this.recipe?.resCost ?? []);
  }

  // ---- request -------------------------------------------------------------------------------------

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
    const { raised, recipe } = this;
    if (this.requestLock.isLocked || !recipe) return;
    if (!raised || this.slots.some(({ curCount, count }) => curCount < count)) {
      return TipMsg.messageLocal(LACKS_HEROES);
    }
    if (!this.requestLock.acquire()) return;
    const request = { HeroOnlyId: raised.OId, ...starRequest(this.selection) };
    this.send2svr('3.56', request, (result) => this.answered(raised, result));
  }
  private answered(card: EntityCard, { dwRet, nParam1 }: OperResult) {
    const recipe = this.m_CardDic.get(Number(nParam1));
    if (dwRet !== DONE || !this.isOpen || !recipe) return;
    LayGradeStarSucc.getMe().open({ tpl: recipe.starTpl, card });
    // Select the next complete recipe.
    this.ChkRD();
    if (!isComplete(recipe)) this.chooseFirst();
  }
}

const isComplete = ({ progress }: PalaceRecipe) =>
  !!progress && progress.needed > 0 && progress.have >= progress.needed;

/**
 * Returns a slot for each template, and one for each combination of camp and star that any hero can
 * fill.
 */
function slotsOf({ starTpl, cost, camp }: PalaceRecipe): Slot[] {
  const named = new Map<number, PalaceRecipe['cost'][number]>();
  for (const hero of cost) {
    named.set(hero.id, { ...hero, count: (named.get(hero.id)?.count ?? 0) + hero.count });
  }
  const parts = [
    ...[...named.values()].map((hero) => ({
      ...hero,
      template: hero.id,
      given: hero.count - (hero.id === starTpl.id ? 1 : 0),
    })),
    ...camp.map((one) => ({ ...one, template: 0, given: one.count })),
  ];
  return parts.map((part, index) => ({ ...part, index, curCount: 0, tip: false }));
}
