/**
 * Questions about heroes that many panels ask: their attributes, who is in which line-up, who can
 * be used as material; also creates heroes for display.
 */

import { ifThere } from '#classes';
import { storage } from '#engine';
import type { Attr } from '#enmu/AttrKind';
import { CardCampType } from '#enmu/card';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { AttrDefine } from '#enmu/role';
import { CretKind } from '#enmu/role/CretKind';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { pbDisPlayFormationSingle, pbTryUseCard, stDisplayInfo } from '#netData';
import { dayOf } from '#utils/calendar';
import { serverNow } from '#utils/player';
import { StrUtils } from '#utils/StrUtils';
import { GlobalRef } from '../cmn/GlobalRef';
import { ItemCus } from '../cusCmd/ItemCus';
import { GlobalData } from '../data/GlobalData';
import { GetLB, type Row } from '../tables/CmnTable';
import { AttrUtils } from './AttrUtils';
import { EntityCard } from './EntityCard';
import { EntityCardMgr } from './EntityCardMgr';
import type { EntityItem } from './EntityItem';
import { EntityMonsCard } from './EntityMonsCard';
import { getBaseAttr, getCardTask, getLev, getStarTasks } from './heroAttrs';
import { addedTo } from './heroStrength';
import { ItemTool } from './ItemTool';
import { ItemUtils } from './ItemUtils';
import { lineUps } from './LineUps';
import { makeEach } from './makeEach';
import { standIns } from './standIns';
import { isSameByCamp } from './starRules';
import { lentGear, trialRecord } from './trialHero';
import { wornEquipment } from './wornEquipment';

type Hero = EntityCard;
/** A hero as other players see it. */
type Shown = pbDisPlayFormationSingle;

export class CardUtils {
  /** From this star on, heroes rise by completing tasks. */
  static get RISE_TASK(): number {
    return GlobalID.getVal(GameValue.riseByTasks);
  }

  private static readonly _tips = new Map<number, boolean>();

  // ---- attributes ------------------------------------------------------------------------------

  /**
   * Returns a hero's base attributes at a level and grade. Completed star tasks are looked up by
   * object id for the player's own heroes, and passed in for others.
   */
  static getBaseAttr(
    hero: { lev: number; insqua: number },
    template: Row<'cards_cp'> | Row<'guaiwu_cp'>,
    id = 0,
    tasksDone = 0,
    isShown = false,
  ): Attr[] {
    const own = id && !isShown ? CardUtils.getCard(id) : undefined;
    return getBaseAttr(hero, template, own?.Task ?? tasksDone);
  }

  static readonly getLev = getLev;
  static readonly getCardTask = getCardTask;
  /** The star tasks of a template, or of one of the player's heroes. */
  static getStarTasks(id: number, template = 0): number[] {
    return getStarTasks(template || (CardUtils.getCard(id)?.CardID ?? 0));
  }

  /**
   * Registers a feature's bonus for each of the player's heroes; the method receives the hero's
   * object id.
   */
  static bindBounsAttrByID(
    method: (hero: number, options?: any) => readonly Attr[],
    owner?: unknown,
  ) {
    AttrUtils.bindFuncExt(AttrDefine.CARD, method, owner);
  }
  /**
   * The same for other players' heroes; the method receives the hero as shown, and what is known
   * about its owner.
   */
  static bindBounsAttr(method: (hero: any, viewed?: any) => readonly Attr[], owner?: unknown) {
    AttrUtils.bindFuncExt(AttrDefine.OBS_CARD, method, owner);
  }
  /**
   * Registers base attributes, and those that `heroStrength.ts` computes for client and server
   * alike.
   */
  static bindBaseAttrs() {
    AttrUtils.bindFuncBase(AttrDefine.CARD, CardUtils.baseOfOwn);
    AttrUtils.bindFuncBase(AttrDefine.OBS_CARD, CardUtils.baseOfShown);
    AttrUtils.bindFuncExt(AttrDefine.CARD, CardUtils.addedToOwn);
    AttrUtils.bindFuncExt(AttrDefine.OBS_CARD, CardUtils.addedToShown);
  }
  private static baseOfOwn(id: number): Attr[] {
    const hero = CardUtils.getCard(id);
    return hero ? getBaseAttr({ lev: hero.Lev, insqua: hero.GLev }, hero.Tpl, hero.Task) : [];
  }
  private static addedToOwn(id: number): Attr[] {
    const hero = CardUtils.getCard(id);
    if (!hero) return [];
    const lent = hero.TryUseLb && lentGear(hero.TryUseLb);
    const worn = lent ?? (wornEquipment.of(id) ?? []).filter(ItemTool.available);
    return addedTo({ hero: { ...hero.Data.record, lev: hero.Lev }, worn }, hero.Tpl);
  }
  private static addedToShown({ equips, ...shown }: Shown): Attr[] {
    const { cardid, cardlev: lev, cardqualev: insqua, startask: task } = shown;
    const hero = { ...shown, lev, insqua, task };
    const template = GetLB('cards_cp').find(cardid);
    if (!template) return [];
    const worn = makeEach(equips, (item) => ItemUtils.GetItemData(ItemCus.customizeBody(item)));
    return addedTo({ hero, worn }, template);
  }
  private static baseOfShown({ cardid, cardlev, cardqualev, startask }: Shown): Attr[] {
    const template = CretKind.GetCardOrMonLoaderBase(cardid);
    if (!template) return [];
    return getBaseAttr({ lev: cardlev, insqua: cardqualev }, template, startask);
  }

  /** All attributes of one of the player's heroes. */
  static getInsAttrByID(id: number): Attr[] {
    return AttrUtils.getFinalAttr(AttrDefine.CARD, id);
  }
  /**
   * The attributes of another player's hero. If the server hasn't sent them, they are derived from
   * what is known of him.
   */
  static getInsAttr(hero: Partial<Shown>, viewed?: unknown): Attr[] {
    if (hero.attrs?.length) {
      return hero.attrs.map(({ attrtype: type, attrvalue: value }) => ({ type, value }));
    }
    return AttrUtils.getFinalAttr(AttrDefine.OBS_CARD, hero, true, viewed);
  }

  // ---- heroes for display ----------------------------------------------------------------------

  static getNewCard(id: number, isMonster = false): Hero {
    const record = { cardid: id, lev: 1, insqua: 0 };
    const template = isMonster && GetLB('guaiwu_cp').getDetail(id);
    return template ? new EntityMonsCard(record, template) : new EntityCard(record);
  }

  /**
   * Creates another player's hero. Computer-controlled opponents may consist of monsters, which
   * then get the given level.
   */
  static heroOfOther(id: number, level?: number): Hero {
    const hero = CardUtils.genCard(id, level);
    if (level) hero.Data.lev = level;
    return hero;
  }

  /**
   * Creates a hero at a level, with the grade that matches its star; monsters keep their level from
   * the table.
   */
  static genCard(id: number, level = 1): Hero {
    const template = CretKind.GetCardOrMonLoaderBase(id);
    const lev = template && 'level' in template ? template.level : level;
    return new EntityCard({ cardid: id, lev, insqua: template?.star ?? 0 }, template);
  }

  /** Creates a hero lent to the player. */
  static getFreeCard(trial: pbTryUseCard): Hero {
    return new EntityCard(trialRecord(trial));
  }

  // ---- the player's heroes ---------------------------------------------------------------------

  static getCard(id: number): Hero | undefined {
    return EntityCardMgr.getMe().FindByOnlyID(id);
  }
  static getCardsById(templateId: number): Hero[] {
    return EntityCardMgr.getMe().GetCardByID(templateId);
  }
  /** All copies of the same hero, at any star. */
  static getCardsBySign(sign: number): Hero[] {
    return EntityCardMgr.getMe().Cards.filter((hero) => hero.Sign === sign);
  }
  static getCardsByCamp2(camp: number): Hero[] {
    return EntityCardMgr.getMe().Cards.filter((hero) => hero.Camp === camp);
  }

  /** The rows of a hero, one per star. */
  static getCardTplBySign(sign: number): Row<'cards_cp'>[] {
    return GetLB('cards_cp').where({ sign });
  }
  /** The item that grants a hero, or 0. */
  static getCardItem(id: number): string | 0 {
    const sign = GetLB('cards_cp').getDetail(id)?.sign;
    const rows = sign ? CardUtils.getCardTplBySign(sign) : [];
    return rows.find(({ actID }) => !StrUtils.isEmpty(actID))?.actID ?? 0;
  }
  static getNameBySign(sign: number): string {
    return (sign && CardUtils.getCardTplBySign(sign)[0]?.name) || '';
  }

  /** What a hero wears in a slot. */
  static getEquip(id: number, slot: number): EntityItem | undefined {
    return wornEquipment.on(id, slot);
  }

  // ---- heroes as material ----------------------------------------------------------------------

  static getCardsByCamp_Filter_JBorFj(camp: number, star: number): Hero[] {
    return EntityCardMgr.getMe().Cards.filter(
      (hero) => CardUtils.isSameByCamp(hero.Camp, camp, hero.Star, star) && !hero.DisMiss(),
    );
  }
  static getNumByCamp(star: number, camp: number = CardCampType.CardCampType_ALL): number {
    return CardUtils.getCardsByCamp_Filter_JBorFj(camp, star).length;
  }
  /** How many items the player has that can replace any hero of that star and camp. */
  static getCommonNum(star: number, camp?: number): number {
    const items = GetLB('herogradereplacecards_cp').where({ star }) ?? [];
    const fitting = items.filter((item) => camp === undefined || item.camp === camp);
    return fitting.reduce((sum, { id }) => sum + GlobalData.data.GetBag.GetItemCnt(id), 0);
  }
  /** Number of heroes of a template that aren't needed elsewhere. */
  static getNumByCardClear(templateId: number): number {
    return CardUtils.getCardsById(templateId).filter((hero) => !hero.DisMiss()).length;
  }

  /** Heroes of a template that can be used up for a star, which are the same. */
  static getNumByCard(templateId: number): number {
    return CardUtils.getNumByCardClear(templateId);
  }

  static readonly isSameByCamp = isSameByCamp;

  // ---- line-ups --------------------------------------------------------------------------------

  /** Whether a hero is in a type of line-up, or in any if no type is given. */
  static IsInFormation(id: number, type = -1): boolean {
    return lineUps.has(id, type < 0 ? undefined : type);
  }
  /** The heroes of a line-up, in order of position. */
  static getLineUp(type: number): Hero[] {
    const units = Object.values(lineUps.of(type).heroes);
    return units.flatMap(({ cardonlyid }) => CardUtils.getCard(cardonlyid) ?? []);
  }
  /** The same with own heroes in place of lent ones, which the player can't improve. */
  static getOwnLineUp(type: number): Hero[] {
    return CardUtils.getLineUp(type).map(
      (hero) => CardUtils.getCard(standIns.ownOf[hero.OId] ?? 0) ?? hero,
    );
  }

  // Line-ups of another player.

  static getFmtShape(shown: stDisplayInfo, type: number): number {
    return shown.formationOnlyIds[type]?.zhenxingindex ?? 1;
  }
  static getZhenfa(shown: stDisplayInfo, type: number): number {
    return shown.formationOnlyIds[type]?.zhenfatype ?? 0;
  }
  static getCardDisplay(shown: stDisplayInfo, id: number): Shown | undefined {
    return shown.formations.findLast(({ cardonlyid }) => cardonlyid === id);
  }
  /** Heroes by position; empty positions are empty records. */
  static getCards(shown: stDisplayInfo, type: number): Partial<Shown>[] {
    const ids = shown.formationOnlyIds[type]?.onlyids ?? [];
    return ids.map((id) => (id && CardUtils.getCardDisplay(shown, id)) || {});
  }

  // ---- marks and texts -------------------------------------------------------------------------

  /** Whether a hero's cell shows a mark. */
  static getTip(id: number): boolean {
    return CardUtils._tips.get(id) ?? false;
  }
  static setTip(id: number, isOn: boolean) {
    CardUtils._tips.set(id, isOn);
  }

  /** Whether to show a reminder: once declined, it stays off until midnight. */
  static getLocalTip(name: string): boolean {
    const { time, tip } = parse(storage.getItem(keyOf(name)));
    if (tip !== false) return true;
    if (dayOf(serverNow() / 1000) === dayOf(time / 1000)) return false;
    CardUtils.saveLocalTip(name, true);
    return true;
  }
  static saveLocalTip(name: string, tip: boolean) {
    storage.setItem(keyOf(name), JSON.stringify({ time: serverNow(), tip }));
  }

  static getStarStr(star: number): string {
    return StrUtils.ToXing(star);
  }
  /** The same for heroes who rise. */
  static getRiseTxt(star: number): string {
    return StrUtils.ToXing(star);
  }

  /** The round variant of a hero's picture. */
  static getCircleIcon(icon: string): string {
    return `y${icon}`;
  }

  static canRise({ star }: { star: number }): boolean {
    return star >= CardUtils.RISE_TASK;
  }
  /**
   * Whether a hero has energy in fights: only heroes that have begun to rise do, and monsters of
   * that star.
   */
  static showEnergy(template: Row<'cards_cp'> | Row<'guaiwu_cp'>, tasksDone: number): boolean {
    const isAtStart = template.star === CardUtils.RISE_TASK && !CretKind.IsMonsterCard(template.id);
    return isAtStart ? !!tasksDone : CardUtils.canRise(template);
  }

  /** Deputies of other heroes are greyed out. */
  static checkGray({ OId }: Hero): boolean {
    return !!ifThere(GlobalRef.s_FJGrid)?.isSISCard(OId);
  }
}

function keyOf(name: string): string {
  return `${LoginDefine.s_LoginOnlyID}-${name}`;
}

function parse(stored: string | null): { time: number; tip?: boolean } {
  try {
    return JSON.parse(stored ?? '') ?? { time: 0 };
  } catch {
    return { time: 0 };
  }
}
