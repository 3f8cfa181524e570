/** Raises the hero by a star, for other heroes and goods. The most gifted heroes break their limits instead. */

import { built, classOf } from '#classes';
import { handler } from '#engine';
import { RedEm } from '#enmu/RedEm';
import type { AnyNotice } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { type StarRule, starRule } from '#logic/entity/starRules';
import { GetLB } from '#logic/tables/CmnTable';
import { CommonColor } from '#utils/CommonColor';
import { LT, StrUtils } from '#utils/StrUtils';
import { RedDotBinder } from '../../base/RedDotBinder';
import type { MaterialCost } from '../../runtime/runtime/CardStarBox';
import { TipMsg } from '../../tips/TipMsg';
import { type Chosen, isStandIn } from '../IStarUp';
import { LayGradeStarSucc } from '../LayGradeStarSucc';
import { LayHeroChoose } from '../LayHeroChoose';
import { isDeputy } from '../store/heroOrder';
import { goodsCells, hasGoods, itemsOwned } from './goods';
import { gainCell, gainsOf, risingSkills } from './growth';
import { HeroPage } from './HeroPart';
import { CanGradeStar, ChkUpStarNum, costsOfTask } from './starMaterial';

const REQUEST = '3.56';
const DONE = 11;

const CANNOT_NOW = 101130;
const IS_DEPUTY = 101134;
const IS_HIGHEST = 101142;
const LACKS_ITEMS = 101170;
const TOO_FEW_GROWN = 200746;
const LEADER_OPENS_AT = 200890;
const LEADER_IS_TOO_LOW = 200891;

interface StarSlot extends MaterialCost {
  /** The heroes that it takes; 0 for any of the camp and star. */
  template: number;
}

export class StarPage extends HeroPage {
  override readonly messages = ['2.6'];
  override readonly taps = {
    btnUpStar: this.Op_UpStar,
    btnYuLan: () => classOf('MgrHeroAttrsInfo').getMe().open(this.panel.card),
  };

  private rule: StarRule | undefined;
  private slots: StarSlot[] = [];
  private selection: readonly Chosen[] = [];
  /** The hero for whom a star was asked last: that he can't have another one needs no excuse. */
  private asked = 0;
  /** The server has yet to answer. */
  private isAsking = false;

  boxes() {
    return [this.view.boxStar, this.view.boxtupo, this.view.boxRise];
  }

  override build() {
    this.view.listCardStar.selectHandler = handler(this, this.choose);
  }
  override leave() {
    this.asked = 0;
    this.isAsking = false;
  }

  open(hero: EntityCard) {
    if (this.panel.CheckIsSSS(hero)) return this.view.boxtupo;
    if (CardUtils.canRise(hero.Tpl)) {
      GlobalRef.s_CardFlyInfo.openByOnly(hero.OId);
      return built(GlobalRef.s_CardFlyInfo) && this.view.boxRise;
    }
    if (!this.rule && this.asked !== hero.OId) TipMsg.messageLocal(CANNOT_NOW);
    return this.rule && !this.rule.task.length ? this.view.boxStar : undefined;
  }

  fill(hero: EntityCard) {
    if (this.panel.CheckIsSSS(hero)) this.panel.limits.fill(hero);
    else if (this.view.boxStar.visible) this.drawBox(hero);
  }

  // ---- what it takes ---------------------------------------------------------------------------------

  override draw(hero: EntityCard) {
    const isSuperb = this.panel.CheckIsSSS(hero);
    this.view.subItem2.dataSource = isSuperb
      ? { icon: 'ui/hero/btn_tp.png', label: '突破' }
      : { icon: 'ui/hero/btn_shengxin.png', label: '升星' };
    // One who is only shown can't be raised.
    this.rule = isSuperb || !hero.OId ? undefined : starRule(hero.CardID);
    if (this.panel.m_Auto && !LayHeroChoose.getMe().isOpen) this.begin(hero);
    const isReady = !hero.isTryUse && !!this.rule && this.isReady(hero);
    RedDotBinder.STip(this, RedEm.RedEm_Xingxing, isReady);
    RedDotBinder.STip(this, RedEm.RedEm_HeroSelf, isReady);
  }

  /** Nothing is chosen but the copies that the star takes. */
  private begin({ OId }: EntityCard) {
    const chooser = LayHeroChoose.getMe();
    chooser.initData();
    this.selection = [];
    this.slots = this.rule ? slotsOf(this.rule) : [];
    for (const { index, template, count } of this.slots) {
      if (template) chooser.Open(index, template, OId, count, 0, 0, false);
    }
  }

  /** The player has chosen. */
  UpdateHeroInfo(counts: Readonly<Record<number, number>>, selection: readonly Chosen[]) {
    this.selection = selection;
    for (const slot of this.slots) slot.curCount = counts[slot.index] ?? 0;
    const { card } = this.panel;
    if (card && this.view.boxStar.visible) this.drawSlots(card);
  }

  private choose(index: number) {
    const slot = this.slots[index];
    if (!slot) return;
    // So that the next tap counts, too.
    this.view.listCardStar.selectedIndex = -1;
    const { template, count, camp, star } = slot;
    const hero = this.panel.currID;
    if (template) LayHeroChoose.getMe().Open(index, template, hero, count, 0, 0);
    else LayHeroChoose.getMe().Open(index, 0, hero, count, camp, star);
  }

  // ---- whether the player has it ---------------------------------------------------------------------

  /** Of the hero that is shown: whether his star only needs to be taken. */
  private isReady(hero: EntityCard): boolean {
    if (CardUtils.canRise(hero.Tpl)) return !!built(GlobalRef.s_CardFlyInfo)?.ChkCardRD(hero.OId);
    const { srcCost, resCost, starTpl } = this.rule!;
    for (const slot of this.slots) this.mark(slot, hero);
    const hasHeroes = this.slots.every(({ template, tip, curCount, count }) =>
      template ? curCount >= count : tip,
    );
    const isHighEnough = leaderLevel() >= (starTpl.limitlev || 0);
    return hasHeroes && isHighEnough && hasGoods({ items: srcCost, resources: resCost });
  }

  /** Says whether there is enough to fill a slot. */
  private mark(slot: StarSlot, hero: EntityCard) {
    const copies = CardUtils.getCardsById(slot.template).filter((one) => one !== hero).length;
    slot.tip = slot.count <= (slot.template ? copies : ChkUpStarNum(slot, hero));
  }

  /** Of any hero. */
  override isWaiting(hero: EntityCard): boolean {
    if (this.panel.CheckIsSSS(hero)) return false;
    if (CardUtils.canRise(hero.Tpl)) return !!built(GlobalRef.s_CardFlyInfo)?.ChkCardRD(hero.OId);
    const rule = starRule(hero.CardID);
    if (!rule || leaderLevel() < (rule.starTpl.limitlev || 0)) return false;
    if (!rule.task.length) return !(hero.Task & 1) && CanGradeStar(hero, rule);
    const left = rule.task.filter((_, place) => !(hero.Task & (1 << place)));
    const tasks = left.flatMap((id) => GetLB('gradestartask_cp').getDetail(id) ?? []);
    return tasks.some((task) => CanGradeStar(hero, costsOfTask(task)));
  }

  /** Whether the player has so many heroes of a star or a higher one. */
  canUpStar(star: number, count: number): boolean {
    return GlobalData.GetCardStarNum(star) >= count;
  }

  // ---- the box ---------------------------------------------------------------------------------------

  private drawBox(hero: EntityCard) {
    const { srcCost, resCost, starTpl } = this.rule!;
    const { liststarcost, starNow, starNext } = this.view;
    const next = GetLB('cards_cp').getDetail(starTpl.newID)!;
    starNow.Star = hero.Star;
    starNext.Star = next.star;
    liststarcost.array = goodsCells({ items: srcCost, resources: resCost });
    this.drawSlots(hero);
    this.drawGains(hero, next);
    this.drawGate(starTpl);
  }

  private drawSlots(hero: EntityCard) {
    for (const slot of this.slots) this.mark(slot, hero);
    this.view.listCardStar.array = this.slots.map((slot) => ({
      ...slot,
      tip: slot.tip && slot.curCount < slot.count,
    }));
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

  /** Some stars ask for other heroes and a leader who have grown; until then there is no button. */
  private drawGate({ lev, limitlev }: StarRule['starTpl']) {
    const { btnUpStar, labtip } = this.view;
    const [count = 0, star = 0] = StrUtils.GetNumArr(lev);
    const isHighEnough = leaderLevel() >= limitlev;
    btnUpStar.visible = !lev || !limitlev || (isHighEnough && this.canUpStar(star, count));
    labtip.visible = !btnUpStar.visible;
    const text = isHighEnough ? LT(TOO_FEW_GROWN, [count, star]) : LT(LEADER_OPENS_AT, [limitlev]);
    labtip.innerHTML = StrUtils.FmtHtm(text, CommonColor.CC_Brown_L1, 24);
  }

  // ---- the request -----------------------------------------------------------------------------------

  private Op_UpStar() {
    if (this.isAsking) return;
    const hero = this.panel.card!;
    const { rule } = this;
    if (isDeputy(hero)) return TipMsg.messageLocal(IS_DEPUTY);
    if (!rule) return TipMsg.messageLocal(IS_HIGHEST);
    const { limitlev } = rule.starTpl;
    if (leaderLevel() < limitlev) return TipMsg.messageLocal(LEADER_IS_TOO_LOW, [limitlev]);
    const [item] = rule.srcCost;
    if (item && itemsOwned(item.id) < item.count) return TipMsg.messageLocal(LACKS_ITEMS);

    const request = { HeroOnlyId: hero.OId, ...idsIn(this.selection) };
    this.asked = hero.OId;
    this.isAsking = true;
    this.panel.send2svr(REQUEST, request);
  }

  override take({ body }: AnyNotice) {
    if (body.szCmdID !== REQUEST) return;
    this.isAsking = false;
    if (body.dwRet === DONE) this.UpStarRet(body.nParam1);
  }

  /** He has it; the server names the template that he was before. */
  private UpStarRet(template: number) {
    const { card, isOpen } = this.panel;
    const tpl = starRule(Number(template))?.starTpl;
    if (isOpen && card && tpl) LayGradeStarSucc.getMe().OpenLay({ tpl, card });
  }
}

function slotsOf({ cost, camp }: StarRule): StarSlot[] {
  const named = cost.map((hero) => ({ ...hero, template: hero.id }));
  const others = camp.map((one) => ({ ...one, template: 0 }));
  return [...named, ...others].map((slot, index) => ({ ...slot, index, curCount: 0, tip: false }));
}

function idsIn(selection: readonly Chosen[]) {
  const idsOf = (wanted: Chosen['kind']) =>
    selection.flatMap(({ kind, material }) =>
      kind === wanted && !isStandIn(material) ? material.OnlyID : [],
    );
  const items = selection.flatMap(({ material }) =>
    isStandIn(material) ? material.baseInfo.id : [],
  );
  return { Parm1OnlyId: idsOf('CARD'), Parm2OnlyId: idsOf('CAMP'), Parm2Item: items };
}

function leaderLevel(): number {
  return CardUtils.getCard(GlobalData.data.LeaderID)?.Lev ?? 0;
}
