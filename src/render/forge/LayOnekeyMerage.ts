/**
 * Composes equipment into the next better piece: by single recipe, or everything in a slot at once.
 */

import { handler, mainTimer } from '#engine';
import { ESoundNames } from '#enmu/ESoundNames';
import { EquipDefine } from '#enmu/item/EquipDefine';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { ValueChangeType } from '#logic/data/ValueChangeType';
import type { EntityItem } from '#logic/entity/EntityItem';
import { makeItem } from '#logic/entity/ItemTool';
import { composeAll, type Recipe, recipeFrom, recipesOf } from '#logic/entity/recipes';
import { resPath } from '#logic/loader/resTypes';
import { cStr } from '#utils/RichTextUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { EffUtils } from '../eff/EffUtils';
import { MgrCmn } from '../MgrCmn';
import { untilAnswered } from '../RequestLock';
import { Counter } from '../runtime/Counter';
import { RTNav } from '../runtime/runtime/RTNav';
import { nameIn } from '../tips/itemName';
import { TipMsg } from '../tips/TipMsg';
import { canCompose, copiesOf } from './composing';
import { LayMerageAll } from './LayMerageAll';

const PAGE = 0;
/** Tabs for types of recipes. */
const HEROES = 0;
const LORDS = 1;
/** Item sub-type of lords' equipment. */
const OF_LORDS = 5;

const NO_COPPER = 101247;
const NOTHING_TO_COMPOSE = 101622;

const FIRE = 11068;
const FLASH = 11014;
/** Delay in frames for the red dots after entering the city. */
const LATER = 50;

const partDots = [RedEm.RedEm_Equip1, RedEm.RedEm_Equip2, RedEm.RedEm_Equip4, RedEm.RedEm_Equip6];

export class LayOnekeyMerage extends MgrCmn<Views['combine1']> {
  /** Equipment slots in tab order. */
  private readonly m_SortOrder = EquipDefine.NormalEqupEmArray;
  /** The piece to open with. */
  private m_OpenItm: EntityItem | undefined;
  private counter!: Counter;

  constructor() {
    super(view('combine1'));
  }

  override MgrInit() {
    RTNav.AddNav('tabOper', PAGE, this, 'boxStage', GlobalRef.s_CombineMgr);
  }

  protected override takes(): Takes {
    return {
      '2.47': () => mainTimer.onceFrame(this, this.Update, [], LATER),
      '3.101': this.composed,
      itemCmdUpdateBagItem: () => mainTimer.callLater(this, this.Update),
      UIE_URes: ({ type }) => {
        if (type === ValueChangeType.VCT_NOWGOLD) mainTimer.callLater(this, this.Update);
      },
    };
  }

  /** Whether an item is part of a recipe. */
  CanMerage(id: number): boolean {
    return !!recipeFrom(id);
  }

  /** Opens the recipe that uses an item or, if there is none, the one that creates it. */
  openItem(item: EntityItem) {
    this.m_OpenItm = item;
    GlobalRef.s_CombineMgr.openMan(this);
  }

  // ---- opening ----------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    GlobalRef.s_Sound.preload(ESoundNames.ESoundNames_MERGE_SUC);
    EffUtils.playSkEffect(lay.EffboxLoop, FIRE, 'texiao', true);
    const dots = [lay.imgTip0, lay.imgTip1, lay.imgTip2, lay.imgTip3];
    this.m_SortOrder.forEach((part, tab) => {
      RedDotBinder.DBind(dots[tab]!, partDots[part]);
    });
    RedDotBinder.DBind(lay.imgTipHero, RedEm.RedEm_Equip10);
    lay.imgTipLeadrole.visible = false;
    lay.tabTypeTop.visible = this.m_SortOrder.some((part) => recipesOf(part, true).length);
    lay.tabTypeTop.selectedIndex = HEROES;
    lay.tabType.selectedIndex = 0;
    lay.tabTypeTop.selectHandler = handler(this, this.OnTabChange);
    lay.tabType.selectHandler = handler(this, this.OnTabChange);
    lay.listEquip.selectHandler = handler(this, this.ChangedSel);
    const row = [lay.sliderCnt, lay.btnDecrease, lay.btnAdd] as const;
    this.counter = new Counter(row, handler(this, this.drawCost));
  }

  override BeforeTurnOn() {
    const { tabTypeTop, tabType } = this.uiView!;
    const { baseInfo, equipInfo, dwBaseId } = this.m_OpenItm ?? {};
    if (equipInfo) {
      tabTypeTop.selectedIndex = baseInfo!.subType === OF_LORDS ? LORDS : HEROES;
      tabType.selectedIndex = this.m_SortOrder.indexOf(equipInfo.index as 0);
    }
    const { recipes } = this;
    const using = recipes.findIndex(({ source }) => source === dwBaseId);
    const index = using >= 0 ? using : recipes.findIndex(({ target }) => target === dwBaseId);
    this.showRecipes(index);
    if (index > 0) this.uiView!.listEquip.scrollTo(index);
  }

  override Closed() {
    this.m_OpenItm = undefined;
  }

  private OnTabChange() {
    this.showRecipes(-1);
  }

  /** Shows the recipes and selects one, by default the first available. */
  private showRecipes(index: number) {
    const { listEquip, boxDesc } = this.uiView!;
    const { recipes } = this;
    const ready = recipes.findIndex(canCompose);
    listEquip.array = recipes;
    listEquip.selectedIndex = index >= 0 ? index : Math.max(0, ready);
    boxDesc.visible = recipes.length > 0;
    this.ChkRD();
    this.ChangedSel();
  }

  private get part(): number {
    return this.m_SortOrder[this.uiView!.tabType.selectedIndex] ?? 0;
  }
  private get recipes(): Recipe[] {
    return recipesOf(this.part, this.uiView!.tabTypeTop.selectedIndex === LORDS);
  }
  private get recipe(): Recipe | undefined {
    return this.recipes[this.uiView!.listEquip.selectedIndex];
  }

  // ---- the chosen recipe ------------------------------------------------------------------------

  private ChangedSel() {
    this.drawRecipe();
    this.counter.offer(0, this.most);
  }

  private drawRecipe() {
    const { recipe } = this;
    const { boxRecipe, boxCount, btnAll, tipAll, labPro, labName, labDesc } = this.uiView!;
    boxRecipe.visible = boxCount.visible = !!recipe;
    btnAll.disabled = !recipe;
    tipAll.visible = this.canComposeAll;
    if (!recipe) return;
    const { source, target, count } = recipe;
    const [from, to] = [source, target].map((id) => makeItem(id));
    this.uiView!.imgItem.dataSource = from;
    this.uiView!.imgItem1.dataSource = to;
    nameIn(labName, to.baseInfo);
    labPro.text = `${copiesOf(source)}/${count}`;
    const words = `${count}件${from.baseInfo.name}合成1件${to.baseInfo.name}`;
    const note = cStr('强化过和镶了晶核的不会用掉', '#7a5140', 23);
    labDesc.innerHTML = `${cStr(words, '#4e2a26', 26)}<br/>${note}`;
    this.drawSteel(recipe);
  }

  private drawSteel({ source, count }: Recipe) {
    const { listSteel } = this.uiView!;
    const there = copiesOf(source);
    listSteel.array = Array.from({ length: count }, (_, at) =>
      resPath('uiAtlasClip', 'combine', at < there ? 'ingot.png' : 'ingot_cold.png'),
    );
    listSteel.width = count * 114 - 6;
    listSteel.x = 375 - listSteel.width / 2;
  }

  /** How many can be composed now. */
  private get most(): number {
    const { recipe } = this;
    return recipe ? Math.floor(copiesOf(recipe.source) / recipe.count) : 0;
  }

  private drawCost() {
    const { labCnt, labMaxCnt, boxCost, btnCom } = this.uiView!;
    const { count } = this.counter;
    const { recipe } = this;
    btnCom.disabled = !count;
    labCnt.text = `${count}`;
    labMaxCnt.text = `/${this.most}`;
    if (recipe) boxCost.showPrice(ResTypeEm.RTE_JINBI, recipe.gold * Math.max(1, count));
  }

  // ---- composing --------------------------------------------------------------------------------

  protected override taps(): Taps<'combine1'> {
    return { btnCom: this.compose, btnAll: this.AutoMerageAll };
  }

  private compose() {
    const { source: srcequipid, gold } = this.recipe!;
    const { count: targetnum } = this.counter;
    if (GlobalData.data.CoinRes.Gold < gold * targetnum) return TipMsg.messageLocal(NO_COPPER);
    untilAnswered(this.uiView!.btnCom, this, this.drawCost);
    this.send2svr('3.100', { ...this.kind, isbatch: false, srcequipid, targetnum });
  }

  private get canComposeAll(): boolean {
    const { made, gold } = composeAll(this.recipes, copiesOf);
    return made.length > 0 && GlobalData.data.CoinRes.Gold >= gold;
  }
  /** Composes everything in this slot, including intermediate results. */
  AutoMerageAll() {
    const { made, gold } = composeAll(this.recipes, copiesOf);
    if (GlobalData.data.CoinRes.Gold < gold) TipMsg.messageLocal(NO_COPPER);
    else if (!made.length) TipMsg.messageLocal(NOTHING_TO_COMPOSE);
    else {
      const done = handler(this, this.composeEverything);
      LayMerageAll.getMe().open({ made, gold, done });
    }
  }
  private composeEverything() {
    this.send2svr('3.100', { ...this.kind, isbatch: true });
  }

  private get kind() {
    return { equippos: this.part, meragetype: this.uiView!.tabTypeTop.selectedIndex };
  }

  private composed({ thecode }: { thecode: number }) {
    TipMsg.StrErr('3.101', thecode);
    if (thecode) {
      // Allow a retry with the same selection.
      if (this.isOpen) this.drawCost();
      return;
    }
    GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_MERGE_SUC);
    if (!this.isOpen) return;
    this.ChangedSel();
    EffUtils.playSkEffect(this.uiView!.boxEff2, FLASH, 'texiao');
  }

  // ---- what is ready ----------------------------------------------------------------------------

  /** Called when the bag or the copper has changed. The player's choice stays. */
  private Update() {
    this.ChkRD();
    if (!this.isOpen) return;
    this.UpdateRD();
    this.drawRecipe();
    this.counter.limit(this.most);
  }
  /** Updates the marks of recipes that can be composed. */
  UpdateRD() {
    this.uiView!.listEquip.refresh();
  }

  /** Updates the red dots of the slots. In the city it is hidden once the forge has been opened. */
  ChkRD() {
    const isLords = this.uiView?.tabTypeTop.selectedIndex === LORDS;
    for (const part of this.m_SortOrder)
      RedDotBinder.STip(this, partDots[part], recipesOf(part, isLords).some(canCompose));
    const isReady = this.m_SortOrder.some((part) => recipesOf(part).some(canCompose));
    for (const dot of [RedEm.RedEm_Equip10, RedEm.RedEm_Hecheng4])
      RedDotBinder.STip(this, dot, isReady);
    RedDotBinder.STip(this, RedEm.RedEm_Hecheng6, isReady && !GlobalRef.s_CombineMgr.ui);
  }
}
