/** Breaks the limits of SSS heroes, which costs copies of them. Some levels teach a skill. */

import type { Image, Node } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { GiftedAct } from '#enmu/cmn/GiftedAct';
import { GlobalID } from '#enmu/GlobalID';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { leastInvested } from '#logic/entity/invested';
import { costOf, hasSkill, type Limit, limitOf, skillLimits } from '#logic/entity/limits';
import type { GoodsCost } from '#logic/entity/starRules';
import { resPath } from '#logic/loader/resTypes';
import { CommonColor } from '#utils/CommonColor';
import { StrUtils } from '#utils/StrUtils';
import type { Taps } from '#views';
import { RedDotBinder } from '../../base/RedDotBinder';
import { AttrDetailtip } from '../../palace/AttrDetailtip';
import { GetWayTip } from '../../tips/GetWayTip';
import { TipMsg } from '../../tips/TipMsg';
import { LayPreviewSkill } from '../SuoLian/LayPreviewSkill';
import { LayUpgradeSucceed } from '../SuoLian/LayUpgradeSucceed';
import { glorify } from './glory';
import { gainCell } from './growth';
import { HeroPart, isOwn } from './HeroPart';

const REQUEST = '3.211';

const CANNOT = 101143;
const SKILL_IS_LOCKED = 201191;

/** Id of the global value with the stars and grade that these skills also require. */
const SKILL_REQUIREMENT_VALUE = 1129;
const SKILLS = 6;

const ENOUGH = '#5c3b38';
const SHORT = '#cb192b';

export class LimitBreak extends HeroPart {
  override taps(): Taps<'hero'> {
    return {
      btnTuPo: this.breakLimit,
      btnpriview: this.showAttrs,
      CostBox: this.showSources,
      ...Object.fromEntries(
        Array.from({ length: SKILLS }, (_, i) => [
          [`skillIcon${i}`, this.openSkills],
          [`lock${i}`, () => TipMsg.messageLocal(SKILL_IS_LOCKED)],
        ]).flat(),
      ),
    };
  }

  override draw(hero: EntityCard) {
    const canBreak = this.CheckTuPoRD(hero);
    this.view.imgTiptupo.visible = canBreak;
    RedDotBinder.STip(this, RedEm.RedEm_HeroSelf, canBreak);
  }
  override isWaiting(hero: EntityCard): boolean {
    return this.CheckTuPoRD(hero);
  }

  /** Whether the hero's next limit can be broken. */
  CheckTuPoRD(hero: EntityCard): boolean {
    if (hero.isTryUse) return false;
    const cost = costOf(limitOf(hero, hero.upLev + 1));
    return !!cost && this.panel.CheckIsSSS(hero) && copiesFor(hero, cost).length >= cost.count;
  }

  fill(hero: EntityCard) {
    const next = limitOf(hero, hero.upLev + 1);
    const { boxNext, labmax, btnTuPo, labTuPo } = this.view;
    boxNext.visible = !!next;
    labmax.visible = !next;
    btnTuPo.visible = isOwn(hero);
    btnTuPo.disabled = !next;
    labTuPo.text = `${hero.upLev}`;
    if (next) this.drawNext(hero, next);
    this.DrawUpSkill(hero);
  }

  private drawNext(hero: EntityCard, next: Limit) {
    const { CostBox, labnum, labmaxcnt, listattr1, htmlup } = this.view;
    const cost = costOf(next)!;
    const copies = copiesFor(hero, cost).length;
    CostBox.dataSource = CardUtils.genCard(cost.id);
    labnum.text = `${copies}`;
    labnum.color = copies >= cost.count ? ENOUGH : SHORT;
    labmaxcnt.text = `/${cost.count}`;
    listattr1.array = AttrKind.GetRoundAttr(AttrKind.GetStrToPair(next.attr)).map(
      ({ type, value }) => gainCell(type, value),
    );
    htmlup.innerHTML = StrUtils.FmtHtm(next.desc1, CommonColor.CC_Brown_L1, 22);
  }

  /** Skills that the hero can learn by breaking limits. */
  private DrawUpSkill(hero: EntityCard) {
    const levels = skillLimits(hero);
    const [star = 0, grade = 0] = GlobalID.getStrVal(SKILL_REQUIREMENT_VALUE)
      .split('|')
      .map(Number);
    const isGrown = hero.Star >= star && hero.GLev >= grade;
    for (let i = 0; i < SKILLS; i++) {
      const level = levels[i];
      const icon = this.partOf<Image>(`skillIcon${i}`);
      const isReached = !!level && hero.upLev >= level.lev;
      icon.visible = !!level;
      if (level) icon.skin = resPath('icon', `${level.icon}.png`);
      icon.gray = !isReached || !isGrown;
      this.partOf(`lock${i}`).visible = isReached && !isGrown;
    }
  }
  private partOf<Kind extends Node = Node>(name: string): Kind {
    return this.view.boxUpSkill.getChildByName<Kind>(name)!;
  }

  private openSkills() {
    LayPreviewSkill.getMe().open(this.panel.currID);
  }

  private showSources() {
    const hero = this.panel.card!;
    const cost = costOf(limitOf(hero, hero.upLev + 1));
    if (cost) GetWayTip.getMe().openHero({ template: cost.id });
  }

  private showAttrs() {
    const hero = this.panel.card!;
    const level = limitOf(hero, hero.upLev);
    AttrDetailtip.getMe().showMe(AttrKind.GetStrToPair(level?.attr ?? ''));
  }

  // ---- the request ------------------------------------------------------------------------------

  private breakLimit() {
    const hero = this.panel.card!;
    const cost = costOf(limitOf(hero, hero.upLev + 1));
    if (!cost || !this.CheckTuPoRD(hero)) return TipMsg.messageLocal(CANNOT);
    const copies = copiesFor(hero, cost).slice(0, cost.count);
    const cardoidlist = copies.map(({ OId }) => OId);
    const request = { optype: GiftedAct.BREAK_LIMIT, parm1: hero.OId, cardoidlist } as const;
    const level = limitOf(hero, hero.upLev + 1)!;
    this.panel.send2svr(REQUEST, request, (answer) => this.answered(answer, hero.OId, level));
  }
  private answered({ dwRet }: OperResult, id: number, level: Limit) {
    if (dwRet) return;
    GlobalRef.s_CardBagMgr.changeHero(id, { nBreakLimitLv: level.lev });
    if (hasSkill(level)) LayUpgradeSucceed.getMe().open(id);
    else if (id === this.panel.currID) glorify(this.view);
  }
}

/** Copies that aren't needed elsewhere, those with the least invested in them first. */
function copiesFor(hero: EntityCard, { id }: GoodsCost): EntityCard[] {
  return leastInvested(
    CardUtils.getCardsById(id).filter((one) => one !== hero && !one.DisMiss()),
    false,
  );
}
