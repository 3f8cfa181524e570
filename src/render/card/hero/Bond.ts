/** Links an SSS hero to a partner, whose stars and grade it takes over. */

import { classOf } from '#classes';
import { GiftedAct } from '#enmu/cmn/GiftedAct';
import { RedEm } from '#enmu/RedEm';
import type { Results } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { GetLB } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import type { Taps } from '#views';
import { RedDotBinder } from '../../base/RedDotBinder';
import { TipMsg } from '../../tips/TipMsg';
import { canBePartner } from '../SuoLian/pair';
import { HeroPart, isOwn } from './HeroPart';

const NOBODY_CHOSEN = 100029;

/**
 * A partner is either saved in the hero's link or merely picked in `chosen`. Picking changes only
 * this panel; the heroes' own records change when a successful "3.212" answer arrives.
 */
export class Bond extends HeroPart {
  override taps(): Taps<'hero'> {
    return {
      btnopen: () => classOf('LayChooseLinkCard').getMe().open(this.panel.card!),
      btnlink: this.link,
      btnbreak: () => {
        const { OId, link } = this.panel.card!;
        classOf('LayBreakLink').getMe().OpenLay(OId, link);
      },
    };
  }

  /** Id of the partner that the player has chosen, 0 for none. */
  private chosen = 0;

  get LinkOid(): number {
    return this.chosen;
  }
  set LinkOid(partner: number) {
    // The pick is kept even while no hero is shown; the redraw just waits for one.
    this.chosen = partner;
    const { card } = this.panel;
    if (card) this.fill(card);
  }
  override leave() {
    // Otherwise the pick would still be there for the next hero.
    this.chosen = 0;
  }

  override draw(hero: EntityCard) {
    const isWaiting = this.isWaiting(hero);
    if (this.panel.m_Auto) this.chosen = 0;
    this.view.imglink.visible = this.view.imgtiplink.visible = isWaiting;
    RedDotBinder.STip(this, RedEm.RedEm_HeroSelf, isWaiting);
  }
  override isWaiting(hero: EntityCard): boolean {
    // CheckLinkRD doesn't test the rank itself, so the SSS check has to come first here.
    return this.panel.CheckIsSSS(hero) && this.CheckLinkRD(hero);
  }

  /** Whether a hero without a partner could get one. */
  CheckLinkRD(hero: EntityCard): boolean {
    // The cheap test goes first: a lent or linked hero spares the search through all cards.
    return mayLink(hero) && EntityCardMgr.getMe().Cards.some((one) => canBePartner(one, hero));
  }

  fill(hero: EntityCard) {
    const { selfcard, tarcard, btnopen, btnlink, btnbreak, labtarlevel } = this.view;
    // A saved link wins over a pick: link 7 with pick 9 shows 7, link 0 with pick 9 shows 9.
    const partner = CardUtils.getCard(hero.link || this.chosen);
    selfcard.dataSource = hero;
    tarcard.dataSource = partner ?? null;
    btnopen.visible = btnlink.visible = mayLink(hero);
    // Only turns transparent over a partner; whether the button is visible depends on mayLink
    // alone.
    btnopen.alpha = partner ? 0 : 1;
    btnbreak.visible = !!hero.link;
    labtarlevel.text = partner ? StrUtils.ToGrade(partner.GLev) : '';
  }

  private link() {
    if (this.chosen) classOf('LayPreviewLink').getMe().OpenLay(this.panel.currID, this.chosen);
    else TipMsg.messageLocal(NOBODY_CHOSEN);
  }

  override results(): Results {
    return { '3.212': this.answered };
  }
  private answered({ dwRet, nParam1, nParam2, nParam3 }: OperResult) {
    // A non-zero result is a refusal: the pick and both heroes stay as they were.
    if (dwRet) return;
    if (nParam1 === GiftedAct.UNLINK) this.chosen = 0;
    if (nParam1 === GiftedAct.LINK) this.linked(Number(nParam2), Number(nParam3));
  }
  private linked(id: number, partnerId: number) {
    const [hero, partner] = [CardUtils.getCard(id), CardUtils.getCard(partnerId)];
    // Both are looked up before either is changed, so a link is never entered on one side only.
    if (!hero || !partner) return;
    // The hero takes the card of its own family at the partner's star: with a partner of star 5,
    // the row with the hero's sign and star 5. If there is no such row, it keeps its card id.
    const template = GetLB('cards_cp').where({ sign: hero.Sign, star: partner.Star })[0];
    GlobalRef.s_CardBagMgr.changeHero(id, {
      nLinkOid: partnerId,
      cardid: template?.id ?? hero.CardID,
      insqua: partner.GLev,
    });
    GlobalRef.s_CardBagMgr.changeHero(partnerId, { nLinkOid: id });
    classOf('LayLinkSucceed').getMe().OpenLay(id, partnerId);
  }
}

/** Lent heroes stay without a partner. */
const mayLink = (hero: EntityCard) => isOwn(hero) && !hero.link;
