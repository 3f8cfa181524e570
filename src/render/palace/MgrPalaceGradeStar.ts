/** Heroes rise by recipes: the player chooses whom he could have, and gives the heroes that it takes. */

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
import { Patience } from '../Patience';
import type { MaterialCost } from '../runtime/runtime/CardStarBox';
import { RTNav } from '../runtime/runtime/RTNav';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { freeHeroes, type PalaceRecipe, progressOf, readRecipes } from './starRecipes';

const PAGE = 0;
const DONE = 11;

const RULES = 100108;
const LACKS_HEROES = 100109;
/** Complete recipes of these camps have a dot of their own. */
const CAMPS_WITH_DOT = [1, 2];

const FIGURE = 360;
const PANES = 5;
const ATTRS = 4;

interface Slot extends MaterialCost {
  /** The heroes that it takes; 0 for any of the camp and star. */
  template: number;
  /** How many of them are given up: the one who rises is not. */
  given: number;
}

export class MgrPalaceGradeStar extends MgrCmn<Views['yingxiongshendianzi1']> implements IStarUp {
  /** Recipes by the template that is raised. */
  private m_CardDic = new Map<number, PalaceRecipe>();
  /** Whether one is complete: of any camp, then of the camps with a dot. */
  private m_TipObj: boolean[] = [];

  private recipe: PalaceRecipe | undefined;
  /** Who rises: of the copies that are free the one in whom most was invested. */
  private raised: EntityCard | undefined;
  private slots: Slot[] = [];
  private selection: readonly Chosen[] = [];
  private readonly patience = new Patience();

  constructor() {
    super(view('yingxiongshendianzi1'));
  }

  override MgrInit() {
    RTNav.AddNav('tabCardOper', PAGE, this, 'boxContent', GlobalRef.s_ShenDian);
  }
  protected override takes(): Takes {
    return {
      LogonCmd_ShowEnd: this.begin,
      bagRefresh: this.renew,
      cardrefresh: this.renew,
      formatrefresh: this.renew,
    };
  }

  // ---- the recipes ---------------------------------------------------------------------------------

  private begin() {
    this.RegClassLB();
    this.ChkRD();
  }
  RegClassLB() {
    this.m_CardDic = new Map(readRecipes().map((recipe) => [recipe.starTpl.id, recipe]));
  }
  private renew() {
    this.ChkRD();
    if (this.isOpen) this.DrawBag();
  }

  /** Counts what the player has of each recipe, and says where one is complete. */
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

  /** Complete ones come first, then those for fewer stars. */
  GetWeight({ Star }: EntityCard, complete: boolean): number {
    return 100 - Star + (complete ? 100 : 0);
  }

  // ---- the page ------------------------------------------------------------------------------------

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

  // ---- the hero who could be -----------------------------------------------------------------------

  DrawBasePart() {
    const lay = this.uiView!;
    const hero = this.recipe?.result;
    lay.boxModel.destroyChildren();
    lay.boxHero.visible = !!hero;
    lay.listAttr.visible = !!hero;
    if (!hero) return;
    lay.boxModel.addChild(FeatureUtils.getFigure(hero, FIGURE));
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

  // ---- what it takes -------------------------------------------------------------------------------

  /** Fills each part of the recipe with heroes in whom nothing was invested. */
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
    // So that the next tap counts, too.
    this.uiView!.listCardStar.selectedIndex = -1;
    if (slot.given) LayHeroChoose.getMe().Open(this.wanted(slot), this);
  }

  /** The player has chosen. */
  UpdateHeroInfo(counts: Readonly<Record<number, number>>, selection: readonly Chosen[]) {
    this.selection = selection;
    for (const slot of this.slots) {
      const himself = slot.given < slot.count && this.raised ? 1 : 0;
      slot.curCount = himself + (counts[slot.index] ?? 0);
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

  // ---- the request ---------------------------------------------------------------------------------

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
    if (this.patience.isWaiting || !recipe) return;
    if (!raised || this.slots.some(({ curCount, count }) => curCount < count)) {
      return TipMsg.messageLocal(LACKS_HEROES);
    }
    if (!this.patience.ask()) return;
    const request = { HeroOnlyId: raised.OId, ...starRequest(this.selection) };
    this.send2svr('3.56', request, (result) => this.answered(raised, result));
  }
  private answered(card: EntityCard, { dwRet, nParam1 }: OperResult) {
    const recipe = this.m_CardDic.get(Number(nParam1));
    if (dwRet !== DONE || !this.isOpen || !recipe) return;
    LayGradeStarSucc.getMe().open({ tpl: recipe.starTpl, card });
    // On to the next one who can rise.
    this.ChkRD();
    if (!isComplete(recipe)) this.chooseFirst();
  }
}

const isComplete = ({ progress }: PalaceRecipe) =>
  !!progress && progress.needed > 0 && progress.have >= progress.needed;

/** A part for each template, and one for each camp and star of which anybody will do. */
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
