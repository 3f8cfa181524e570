/** Base of both rollback pages: the player selects a hero and sees the refund before confirming. */

import { handler, type Node, type View } from '#engine';
import { CardCampType, CardJobDefine } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { familyOfWeek, freeTimes, type Rollback, rollbackOf } from '#logic/entity/rollback';
import { GetLB } from '#logic/tables/CmnTable';
import { serverSeconds } from '#utils/player';
import type { Taps, Views } from '#views';
import { choose } from '../../choosing';
import { MgrCmn } from '../../MgrCmn';
import { RTNav } from '../../runtime/runtime/RTNav';
import { BindLSTip } from '../../scrollHints';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipMsg } from '../../tips/TipMsg';
import { asItem } from './heroItems';
import { ManagerCardRecoveryConfirm } from './ManagerCardRecoveryConfirm';
import { MgrCardHuiTuiChoose } from './MgrCardHuiTuiChoose';

/**
 * Keeps the id of the selected hero and the type of rollback, and derives the whole page from
 * these two on each drawing. A hero arrives either through `openWith` or from the selection
 * window, whose handler ends in `ReDrawCard`. Confirming hands the refund to
 * `ManagerCardRecoveryConfirm`, which sends the request; the reply reaches `rolledBack` here,
 * where the subclass updates its counters before the selection is cleared. Subclasses supply the
 * tab, the type, the rules and the text about free rollbacks.
 */
const FIGURE_HEIGHT = 300;

/**
 * Each page's view must have at least the parts of this one, as the shared drawing code below uses
 * them by name.
 */
type PageView = View & Views['xianshizi1'];

export abstract class RollbackPage<V extends PageView> extends MgrCmn<V> {
  override readonly opensWith = FunctionID.FID_Huitui;
  /** Number of free rollbacks already used. */
  freecount = 0;
  /**
   * Id of the selected hero, 0 for none. The hero itself is looked up at each use, so one that has
   * since disappeared is drawn as no selection.
   */
  private hero = 0;
  /** Id of the hero to select when the page next opens. */
  private next = 0;
  /** The type of rollback for the selected hero, see `LimitHuiTuiDef`. */
  private rollbackType = 0;

  protected abstract readonly page: number;
  protected abstract readonly type: number;
  protected abstract readonly rules: number;
  /** Text about the remaining free rollbacks. */
  protected abstract readonly times: string;

  /** Called after a successful rollback of either type. */
  protected abstract succeeded(result: OperResult): void;

  override MgrInit() {
    RTNav.AddNav('tabHuiTuiJiChen', this.page, this, 'boxContent', GlobalRef.f_HuituiJiChen);
  }
  protected override takes(): Takes {
    return { cardrefresh: this.update, formatrefresh: this.update, UIE_URes: this.update };
  }
  protected override results(): Results {
    return { '3.130': this.rolledBack };
  }
  private rolledBack(result: OperResult) {
    // A failed request changes nothing, so the hero stays selected for another try.
    if (result.dwRet) return;
    // Has to come before the redraw, which reads the counters for the text and the price.
    this.succeeded(result);
    this.ReDrawCard(0);
  }
  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.listItems, lay.ImgArrR, lay.ImgArrL);
    // The type is bound to the page's own, so choosing from here returns to it even after a family
    // rollback was selected.
    lay.boxCost.on('click', this, this.choose, [this.type]);
  }
  openWith({ OId }: EntityCard) {
    // Set before opening, because `Opened` reads it.
    this.next = OId;
    this.TurnOn();
  }
  override Opened() {
    this.hero = this.next;
    this.rollbackType = this.type;
    // Used once: if the page is later opened without `openWith`, it starts with no hero.
    this.next = 0;
    this.draw();
  }

  protected choose(type: number) {
    // The bound type comes first among the arguments, and the hero's id passed to `run` follows
    // it.
    const chosen = handler(this, this.chosen, [type]);
    MgrCardHuiTuiChoose.getMe().open({ type, hero: this.hero, chosen });
  }
  private chosen(type: number, hero: number) {
    // Set before the redraw, which works out the refund for this type.
    this.rollbackType = type;
    this.ReDrawCard(hero);
  }
  /** Shows a hero by id, 0 for none. */
  ReDrawCard(hero: number) {
    this.hero = hero;
    if (this.isOpen) this.draw();
  }
  protected update() {
    if (this.isOpen) this.draw();
  }
  /** The free rollbacks and the family of the week change at midnight. */
  override drawLocks() {
    this.update();
  }

  // ---- page -------------------------------------------------------------------------------------

  protected draw() {
    const lay = this.uiView!;
    const hero = CardUtils.getCard(this.hero);
    // Empty both when there is no hero and when the hero has no rollback of this type. Either way
    // the page shows its hint instead of the hero.
    const back = hero && rollbackOf(hero.Data.record, this.rollbackType);
    for (const part of [lay.boxHero, lay.TitleBox, lay.imgyc] as Node[]) part.visible = !!back;
    lay.imgOpenCard.visible = lay.labHint.visible = !back;
    lay.btnRecovery.gray = !back;
    // Filled in before the early return below, so the free count also shows without a hero.
    lay.labFree.text = this.times;
    // Each drawing adds a new figure, so the previous one has to go or they would pile up.
    lay.boxModel.destroyChildren();
    if (!hero || !back) {
      lay.boxCost2.visible = false;
      return;
    }
    lay.boxModel.addChild(FeatureUtils.getFigure(hero, FIGURE_HEIGHT));
    this.drawHero(hero, back);
    const [price] = back.price;
    const isOfWeek = hero.Sign === familyOfWeek(serverSeconds());
    // The family of the week is free regardless of the count. For other heroes with an allowance
    // of 1, a used count of 0 is free and a count of 1 shows the price.
    const isFree = isOfWeek || this.freecount < freeTimes(this.rollbackType);
    // If the rollback is free or has no price, `showPrice` is called without arguments.
    lay.boxCost2.showPrice(...((!isFree && price) || []));
  }

  private drawHero(hero: EntityCard, back: Rollback) {
    const lay = this.uiView!;
    lay.labCardName.text = hero.Name;
    lay.imgZone.skin = CardCampType.pictureOf(hero.FakeCamp);
    lay.imgJob.skin = CardJobDefine.pictureOf(hero.job);
    lay.labCurrLvl.text = CardJobDefine.nameOf(hero.job);
    lay.listStar0.Star = hero.Star;
    // Stars after the rollback, read from the row of the template the hero returns to. That row
    // must exist.
    lay.listStar1.Star = GetLB('cards_cp').getDetail(back.template)!.star;
    lay.listItems.array = itemsOf(back);
    lay.listItems.scrollTo(0);
    // From grade 8 to 5 the text names both grades. If the grade wouldn't drop, it says that it
    // stays the same.
    const grade = back.grade < hero.GLev ? `${hero.GLev}阶变为${back.grade}阶` : '阶数不变';
    lay.labLost.text = `${grade}${back.losesTalents ? '，天赋重置' : ''}，升星用掉的铜钱不退`;
  }

  protected override taps(): Taps<'xianshizi1'> {
    return {
      btnTip: () => PanelIntro.getMe().showDesc(this.rules),
      btnRecovery: this.confirmRollback,
    };
  }
  private confirmRollback() {
    // Worked out again rather than taken from the last drawing. The button is only grayed without
    // a valid hero, not disabled, so a tap can get here and is answered with a message.
    const hero = CardUtils.getCard(this.hero);
    const back = hero && rollbackOf(hero.Data.record, this.rollbackType);
    if (!hero || !back) return TipMsg.message('先选一位要回退的伙伴');
    // Hero, items and type are fixed at the tap, and the window opens with them once `choose`
    // calls back.
    const question = { hero, items: itemsOf(back), type: this.rollbackType };
    choose(this, hero, () => ManagerCardRecoveryConfirm.getMe().open(question));
  }
}

/**
 * Copies of the hero come first, then the goods in their given order. With 2 copies the first
 * entry has count 2; with 0 there is no such entry, rather than one with count 0.
 */
function itemsOf({ template, copies, goods }: Rollback) {
  const same = copies ? [asItem(template, copies)] : [];
  return [...same, ...goods.map(([id, count]) => asItem(id, count))];
}
