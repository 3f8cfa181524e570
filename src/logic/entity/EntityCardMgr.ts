/** The player's heroes, indexed by object id, template, camp and star. */

import type { stSingleCardInfo } from '#netData';
import type { CardData, CardRecord } from './CardData';
import { EntityCard } from './EntityCard';
import { SUPERB } from './starRules';

export class EntityCardMgr {
  private static me: EntityCardMgr | undefined;

  private m_Cards: EntityCard[] = [];
  private readonly m_Dic = new Map<number, EntityCard>();
  // Lists are cleared but never replaced, as screens keep references to them.
  private readonly m_CardsByID = new Map<number, EntityCard[]>();
  private readonly m_CardsByCame = new Map<number, EntityCard[]>();
  private m_CardStarDic = new Map<number, number>();
  private m_maxStar = 0;

  static getMe(): EntityCardMgr {
    EntityCardMgr.me ??= new EntityCardMgr();
    return EntityCardMgr.me;
  }

  /** All heroes, the newest last. */
  get Cards(): readonly EntityCard[] {
    return this.m_Cards;
  }
  /** Heroes by object id. */
  get Dic(): ReadonlyMap<number, EntityCard> {
    return this.m_Dic;
  }
  /** The highest star that any hero ever had, even if it was reset since. */
  get maxStar(): number {
    return this.m_maxStar;
  }
  /** Number of heroes by star. */
  get CardStarDic(): ReadonlyMap<number, number> {
    return this.m_CardStarDic;
  }

  FindByOnlyID(id: number): EntityCard | undefined {
    return this.m_Dic.get(id);
  }
  /** All heroes of a template, which means of one hero at one star. */
  GetCardByID(templateId: number): EntityCard[] {
    return listIn(this.m_CardsByID, templateId);
  }
  GetCampCards(camp: number): EntityCard[] {
    return listIn(this.m_CardsByCame, camp);
  }

  /**
   * Replaces all heroes with those from the server ("3.45"). After a reconnect, heroes that still
   * exist keep their objects, as open screens refer to them.
   */
  Create({ cards, beststar = 0 }: { cards: readonly stSingleCardInfo[]; beststar?: number }) {
    const known = new Map(this.m_Cards.map((hero) => [hero.OnlyID, hero]));
    for (const hero of this.m_Cards) hero.isOwn = false;
    this.m_Cards = [];
    this.m_Dic.clear();
    for (const list of this.m_CardsByID.values()) list.length = 0;
    for (const list of this.m_CardsByCame.values()) list.length = 0;
    this.m_CardStarDic = new Map();
    this.m_maxStar = beststar;
    for (const card of cards) {
      const hero = known.get(card.cardonlyid) ?? new EntityCard();
      hero.UpdateHeroInfo(card);
      this.add(hero);
    }
  }

  /** Heroes that only newer clients know are left out, like such items. */
  add(hero: EntityCard) {
    if (!hero.LB) return;
    hero.isOwn = true;
    this.m_Cards.push(hero);
    this.m_Dic.set(hero.OnlyID, hero);
    this.GetCampCards(hero.Camp).push(hero);
    this.Add2ID(hero);
  }

  /** Lent heroes can be looked up by id, but aren't in the player's lists. */
  lend(hero: EntityCard) {
    hero.isOwn = true;
    this.m_Dic.set(hero.OnlyID, hero);
  }

  /** Updates a hero; a new star means a new template. */
  CardUpdate(hero: EntityCard, record: CardRecord | CardData) {
    const isNewTemplate = record.cardid !== hero.CardID;
    if (isNewTemplate) this.DelFromID(hero);
    hero.UpdateHeroInfo(record);
    if (isNewTemplate) this.Add2ID(hero);
  }

  /** Removes heroes. */
  Hdispos(ids: readonly number[]) {
    for (const id of ids) {
      const hero = this.m_Dic.get(id);
      if (!hero) continue;
      hero.isOwn = false;
      this.m_Dic.delete(id);
      remove(this.m_Cards, hero);
      remove(this.GetCampCards(hero.Camp), hero);
      this.DelFromID(hero);
    }
  }

  /** Called when a line-up's score has changed: a title, for example, strengthens all heroes. */
  forgetScores() {
    for (const hero of this.m_Cards) hero.forgetScore();
  }

  private Add2ID(hero: EntityCard) {
    this.GetCardByID(hero.CardID).push(hero);
    this.count(hero, 1);
    this.m_maxStar = Math.max(this.m_maxStar, hero.Star);
  }

  private DelFromID(hero: EntityCard) {
    if (remove(this.GetCardByID(hero.CardID), hero)) this.count(hero, -1);
  }

  /**
   * Heroes of the highest aptitude gain no stars, and don't count towards goals such as "five
   * heroes of six stars".
   */
  private count({ Star, strength }: EntityCard, change: number) {
    if (strength >= SUPERB) return;
    this.m_CardStarDic.set(Star, (this.m_CardStarDic.get(Star) ?? 0) + change);
  }
}

function listIn(lists: Map<number, EntityCard[]>, key: number): EntityCard[] {
  let list = lists.get(key);
  if (!list) {
    list = [];
    lists.set(key, list);
  }
  return list;
}

function remove(list: EntityCard[], hero: EntityCard): boolean {
  const place = list.indexOf(hero);
  if (place >= 0) list.splice(place, 1);
  return place >= 0;
}
