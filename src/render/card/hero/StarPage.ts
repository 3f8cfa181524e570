/**
 * Raises the hero by a star, which costs other heroes and goods. SSS heroes break their limits
 * instead.
 */

import { handler } from '#engine';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned, ownsAll } from '#logic/data/owned';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { costsOfTask, type StarRule, starRule } from '#logic/entity/starRules';
import { GetLB } from '#logic/tables/CmnTable';
import { CommonColor } from '#utils/CommonColor';
import { StrUtils } from '#utils/StrUtils';
import type { Taps } from '#views';
import { RedDotBinder } from '../../base/RedDotBinder';
import { TipMsg } from '../../tips/TipMsg';
import type { Chosen } from '../IStarUp';
import { LayGradeStarSucc } from '../LayGradeStarSucc';
import { LayHeroChoose } from '../LayHeroChoose';
import { MgrHeroAttrsInfo } from '../MgrHeroAttrsInfo';
import { isDeputy } from '../store/heroOrder';
import { goodsCells } from './goods';
import { gainCell, gainsOf, risingSkills } from './growth';
import { HeroPage } from './HeroPart';
import { StarSlots } from './StarSlots';
import { whyClosed } from './starGate';
import { CanGradeStar } from './starMaterial';

const DONE = 11;

const CANNOT_NOW = 101130;
const IS_DEPUTY = 101134;
const IS_HIGHEST = 101142;
const LACKS_ITEMS = 101170;

export class StarPage extends HeroPage {
  override taps(): Taps<'hero'> {
    return {
      btnUpStar: this.Op_UpStar,
      btnYuLan: () => MgrHeroAttrsInfo.getMe().open(this.panel.card!),
    };
  }

  private rule: StarRule | undefined;
  private readonly slots = new StarSlots(this.panel);
  /** The hero that was raised last. If it can't get another star, no message is needed. */
  private lastRaised = 0;

  boxes() {
    return [this.view.boxStar, this.view.boxtupo, this.view.boxRise];
  }

  override build() {
    this.view.listCardStar.selectHandler = handler(this, this.choose);
  }
  override leave() {
    this.lastRaised = 0;
  }

  open(hero: EntityCard) {
    if (this.panel.CheckIsSSS(hero)) return this.view.boxtupo;
    if (CardUtils.canRise(hero.Tpl)) {
      GlobalRef.s_CardFlyInfo.openOn(hero);
      return this.view.boxRise;
    }
    if (!this.rule && this.lastRaised !== hero.OId) TipMsg.messageLocal(CANNOT_NOW);
    return this.rule && !this.rule.task.length ? this.view.boxStar : undefined;
  }

  fill(hero: EntityCard) {
    if (this.panel.CheckIsSSS(hero)) this.panel.limits.fill(hero);
    else if (this.view.boxStar.visible) this.drawBox(hero);
  }

  // ---- cost -------------------------------------------------------------------------------------

  override draw(hero: EntityCard) {
    const isSuperb = this.panel.CheckIsSSS(hero);
    this.view.subItem2.dataSource = isSuperb
      ? { icon: 'ui/hero/btn_tp.png', label: '突破' }
      : { icon: 'ui/hero/btn_shengxin.png', label: '升星' };
    // Previews of heroes can't be raised.
    this.rule = isSuperb || !hero.OId ? undefined : starRule(hero.CardID);
    if (this.panel.m_Auto && !LayHeroChoose.getMe().isOpen) this.slots.begin(hero, this.rule);
    const isOwn = !hero.isTryUse && !isDeputy(hero);
    const isReady = isOwn && !!this.rule && this.isReady(hero);
    RedDotBinder.STip(this, RedEm.RedEm_Xingxing, isReady);
    RedDotBinder.STip(this, RedEm.RedEm_HeroSelf, isReady);
  }

  /** Takes the heroes that the player has chosen in `LayHeroChoose`. */
  UpdateHeroInfo(counts: Readonly<Record<number, number>>, selection: readonly Chosen[]) {
    this.slots.take(counts, selection);
    const { card } = this.panel;
    if (card && this.view.boxStar.visible) this.drawSlots(card);
  }

  private choose(index: number) {
    if (index < 0) return;
    // Deselect, so that tapping the same slot again works.
    this.view.listCardStar.selectedIndex = -1;
    this.slots.choose(index, this.panel.currID);
  }

  // ---- red dots ---------------------------------------------------------------------------------

  /** Whether the shown hero can get its star now. */
  private isReady(hero: EntityCard): boolean {
    if (CardUtils.canRise(hero.Tpl)) return GlobalRef.s_CardFlyInfo.ChkCardRD(hero.OId);
    const { srcCost, resCost } = this.rule!;
    const isOpen = !whyClosed(this.rule!, hero);
    return isOpen && this.slots.canFill(hero) && ownsAll([...srcCost, ...resCost]);
  }

  /** The same for any hero. */
  override isWaiting(hero: EntityCard): boolean {
    if (this.panel.CheckIsSSS(hero) || isDeputy(hero)) return false;
    if (CardUtils.canRise(hero.Tpl)) return GlobalRef.s_CardFlyInfo.ChkCardRD(hero.OId);
    const rule = starRule(hero.CardID);
    if (!rule || whyClosed(rule, hero)) return false;
    if (!rule.task.length) return !(hero.Task & 1) && CanGradeStar(hero, rule);
    const left = rule.task.filter((_, place) => !(hero.Task & (1 << place)));
    const tasks = left.flatMap((id) => GetLB('gradestartask_cp').getDetail(id) ?? []);
    return tasks.some((task) => CanGradeStar(hero, costsOfTask(task)));
  }

  // ---- the box ----------------------------------------------------------------------------------

  private drawBox(hero: EntityCard) {
    const { srcCost, resCost, starTpl } = this.rule!;
    const { liststarcost, starNow, starNext } = this.view;
    const next = GetLB('cards_cp').getDetail(starTpl.newID)!;
    starNow.Star = hero.Star;
    starNext.Star = next.star;
    liststarcost.array = goodsCells([...srcCost, ...resCost]);
    this.drawSlots(hero);
    this.drawGains(hero, next);
    this.drawGate(hero);
  }

  private drawSlots(hero: EntityCard) {
    this.view.listCardStar.array = this.slots.cells(hero);
  }

  private drawGains(hero: EntityCard, next: EntityCard['Tpl']) {
    const { listattr, boxStarSkill, labTipSkill } = this.view;
    listattr.array = gainsOf(hero, hero.Tpl, next).map(({ type, now, next }) =>
      gainCell(type, next - now),
    );
    const skills = risingSkills(hero.Tpl, next);
    boxStarSkill.visible = skills.length > 0;
    labTipSkill.text = skills.map(({ baseInfo }) => baseInfo?.name).join('、');
  }

  /**
   * Some stars require other strong heroes and a high leader level. Until then, the reason replaces
   * the button.
   */
  private drawGate(hero: EntityCard) {
    const { btnUpStar, labtip } = this.view;
    const why = whyClosed(this.rule!, hero);
    btnUpStar.visible = !why;
    labtip.visible = !!why;
    labtip.innerHTML = StrUtils.FmtHtm(why ?? '', CommonColor.CC_Brown_L1, 24);
  }

  // ---- the request ------------------------------------------------------------------------------

  private Op_UpStar() {
    const hero = this.panel.card!;
    const { rule } = this;
    if (isDeputy(hero)) return TipMsg.messageLocal(IS_DEPUTY);
    if (!rule) return TipMsg.messageLocal(IS_HIGHEST);
    const [item] = rule.srcCost;
    if (item && owned(item.id) < item.count) return TipMsg.messageLocal(LACKS_ITEMS);
    this.slots.complete(hero.OId, handler(this, this.pay, [hero]));
  }
  private pay(hero: EntityCard) {
    this.lastRaised = hero.OId;
    const request = { HeroOnlyId: hero.OId, ...this.slots.request };
    this.panel.send2svr('3.56', request, ({ dwRet, nParam1 }) => {
      if (dwRet === DONE) this.UpStarRet(hero, Number(nParam1));
    });
  }

  /** The player may look at another hero by now. `template` is the hero's previous template. */
  private UpStarRet({ OId }: EntityCard, template: number) {
    const card = CardUtils.getCard(OId);
    const tpl = starRule(template)?.starTpl;
    if (this.panel.isOpen && card && tpl) LayGradeStarSucc.getMe().open({ tpl, card });
  }
}
