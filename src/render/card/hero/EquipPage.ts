/**
 * The equipment page. Equips the best items in the bag, removes everything, or strengthens all
 * pieces with one tap.
 */

import { classOf } from '#classes';
import { handler, mainTimer } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { QueryType } from '#enmu/cmn/QueryType';
import { FunctionID } from '#enmu/FunctionID';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityItem } from '#logic/entity/EntityItem';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { LEADER_PLACES } from '#logic/entity/leaderPlaces';
import { OrnamentMove } from '#logic/entity/ornaments';
import { costOfNext } from '#logic/entity/strengthening';
import type { OnlyId } from '#logic/net/onlyId';
import type { pbRetOneKeyInten } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import type { Taps } from '#views';
import { RedDotBinder } from '../../base/RedDotBinder';
import { betterOrnament, PLACES } from '../../item/ornamentChoice';
import { RequestLock } from '../../RequestLock';
import type { CardEquipGrid } from '../../runtime/runtime/CardEquipGrid';
import { GetWayTip } from '../../tips/GetWayTip';
import { TipExchangeBox } from '../../tips/TipExchangeBox';
import { TipMsg } from '../../tips/TipMsg';
import { askToStrengthen } from './askToStrengthen';
import { equipmentAttrs } from './gearAttrs';
import { HeroPage, isOwn } from './HeroPart';
import { RisingLevels } from './RisingLevels';

/** Result code: nothing was strengthened, because goods are missing. */
const LACKS_GOODS = 1;

/** Time in ms for which the power display waits for the answer. */
const ANSWER_TIMEOUT_MS = 2000;

/** Line spacing of the attributes when the leader's slots need room below. */
const COMPACT_SPACING = -30;

/**
 * Strengthening runs through several methods: strengthenAll asks the player, strengthenHero notes
 * the old levels and sends the request, and strengthened compares the answer with the hero on
 * screen. Equipping and removing only send requests and don't change the cells themselves.
 */
export class EquipPage extends HeroPage {
  override taps(): Taps<'hero'> {
    return {
      btnEquip: this.Op_TakeAll,
      btnDropAll: this.Op_DropA,
      btnUp: this.strengthenAll,
    };
  }

  /**
   * Used in a fixed order: prepare before the player is asked, begin with the old levels when the
   * answer arrives, draw on each fill, and stop when the panel closes.
   */
  private readonly rising = new RisingLevels();

  /** `before` has the pieces with their old levels. */
  private strengthened(before: Map<CardEquipGrid, number>, { thecode, cardoid }: pbRetOneKeyInten) {
    TipMsg.StrErr('3.201', thecode);
    // The player may have moved on to another hero before the answer arrives. The animation then
    // must not run on cells that show different pieces, so the wait is set to 0, as it is after a
    // failure.
    const isShown = !thecode && cardoid === this.panel.currID;
    this.panel.strength.wait(isShown ? this.rising.begin(before) : 0);
    // The exchange offer comes first. Only if it declines does the player see where to get the
    // item.
    const lacking = thecode === LACKS_GOODS && this.lacking();
    if (lacking && !TipExchangeBox.getMe().offer(lacking)) GetWayTip.getMe().openID(lacking);
  }
  /** Id of the item that is missing for the piece with the lowest level. */
  private lacking(): number | undefined {
    const pieces = this.cells.flatMap(({ slot }) => slot?.equip ?? []);
    // flatMap has built a new array, so sorting doesn't disturb the cells. With levels 12, 9 and
    // 15, the piece at 9 decides.
    const [piece] = pieces.sort((one, other) => one.swlev - other.swlev);
    const cost = piece && costOfNext(piece.equipInfo!.index, piece.swlev);
    if (!cost) return undefined;
    const { consumeProp: item, consumeRes: resource } = cost;
    // The item is checked before the resource. Owning 3 of 5 returns the item. Owning all 5 means
    // that the resource must be what is missing, so its item id is returned without comparing
    // amounts.
    if (item && owned(item.first) < item.second) return item.first;
    return resource && ResTypeEm.GetResItemID(resource.id);
  }

  override leave() {
    this.rising.stop();
  }

  boxes() {
    return [this.view.boxEquip];
  }
  open() {
    return this.view.boxEquip;
  }

  /**
   * The position in this array is also the slot number: fill passes it to wornBy and into each
   * cell's data, so the order must not change.
   */
  private get cells() {
    const { boxEquip0, boxEquip1, boxEquip2, boxEquip3 } = this.view;
    return [boxEquip0, boxEquip1, boxEquip2, boxEquip3];
  }

  // ---- drawing ----------------------------------------------------------------------------------

  override draw(hero: EntityCard) {
    const isWaiting = this.isWaiting(hero);
    RedDotBinder.STip(this, RedEm.RedEm_EquipAll, isWaiting);
    RedDotBinder.STip(this, RedEm.RedEm_HeroSelf, isWaiting);
  }
  override isWaiting(hero: EntityCard): boolean {
    const equipment = GlobalRef.s_CEquipMgr;
    const hasBetter = equipment.ChkRDEquip(hero) || equipment.ChkRDLeaderEquip(hero);
    // Pieces that can be strengthened count as well as better ones. Loaned and previewed heroes
    // never wait, whatever the checks report.
    return isOwn(hero) && (hasBetter || equipment.ChkEquipUp(hero));
  }

  fill(hero: EntityCard) {
    const { btnUp, btnEquip, btnDropAll, btnBest, tipEquipUp, listEquipAttr } = this.view;
    this.fillLeaders(hero);
    // Read once for all four slots, because the buttons below depend on the same pieces as the
    // cells.
    const worn = this.cells.map((_, slot) => wornBy(hero, slot));
    this.cells.forEach((cell, index) => {
      const equip = worn[index];
      // Spreading false adds nothing, so cells of loaned or previewed heroes get no cardid.
      cell.dataSource = { index, equip, ...(isOwn(hero) && { cardid: hero.CardID }) };
      if (isOwn(hero)) cell.ChkRD(classOf('MgrGem').getMe().ChkEquipGem(equip));
    });
    // Comes after the cells have received their data, since draw works on top of what they show.
    if (this.panel.m_Auto) this.rising.stop();
    else this.rising.draw();
    // An owned hero has exactly one of the two buttons: equip if something better exists,
    // otherwise remove. Other heroes have neither. The cells have all been filled by now, which
    // betterOnes relies on.
    const hasBetter = isOwn(hero) && this.betterOnes().length > 0;
    btnEquip.visible = hasBetter;
    btnDropAll.visible = isOwn(hero) && !hasBetter;
    btnUp.visible = isOwn(hero);
    // Only the four common slots count here, not the leader's extra ones.
    btnUp.disabled = !worn.some(Boolean);
    btnBest.visible = btnDropAll.visible;
    // The labels mean "equip all" while the four slots are empty and "already the best" once
    // something is worn.
    btnBest.label = btnUp.disabled ? '一键穿戴' : '已是最好';
    const wearsCube = hero.cube.some(({ oid }) => oid);
    // Removing also covers ornaments and cubes, so a hero with four empty slots and one ornament
    // can still use the button.
    btnDropAll.disabled = btnUp.disabled && !hero.lsitms.length && !wearsCube;
    tipEquipUp.visible = isOwn(hero) && GlobalRef.s_CEquipMgr.ChkEquipUp(hero);
    listEquipAttr.array = sumsOf(hero);
  }

  private get leaderCells() {
    const { boxLeader0, boxLeader1, boxLeader2, boxLeader3 } = this.view;
    return [boxLeader0, boxLeader1, boxLeader2, boxLeader3];
  }
  /** The slots for crown, robe, belt and boots, which only the leader has. */
  private fillLeaders(hero: EntityCard) {
    const { boxLeader, boxLines, listEquipAttr } = this.view;
    const isLeader = hero.isLeader();
    boxLeader.visible = isLeader;
    boxLines.visible = !isLeader;
    listEquipAttr.spaceY = isLeader ? COMPACT_SPACING : 0;
    if (!isLeader) return;
    this.leaderCells.forEach((cell, at) => {
      // The cells and LEADER_PLACES must have the same order, since the position in one selects
      // the place in the other.
      const index = LEADER_PLACES[at]!;
      const equip = CardUtils.getEquip(hero.OId, index);
      cell.dataSource = { index, equip, cardid: hero.CardID };
      cell.ChkRD();
    });
  }

  /**
   * Decides both whether the equip button is visible and what it sends. The leader's cells keep
   * their old data while another hero is shown, so they are asked only if the current card is the
   * leader.
   */
  private betterOnes(): EntityItem[] {
    const cells = [...this.cells, ...(this.panel.card?.isLeader() ? this.leaderCells : [])];
    return cells.flatMap((cell) => cell.getMaxEquip() ?? []);
  }

  // ---- equip all, remove all, strengthen all ----------------------------------------------------

  /** Drops repeated taps while the requests are pending. */
  private readonly requestLock = new RequestLock();

  /** Equips the best items. Gems move to the new pieces. */
  Op_TakeAll() {
    if (!this.requestLock.acquire()) return;
    // Kept in a constant because the gem requests are sent later, when the panel may already show
    // another hero.
    const cardonlyid = this.panel.currID;
    const gems: { stoneonlyid: OnlyId; itemOnlyId: OnlyId; cardonlyid: number }[] = [];
    const better = this.betterOnes();
    for (const { equipInfo, gems: own, i64Id: itemOnlyId } of better) {
      // The piece that the new one will replace, which may be missing if the slot is empty.
      const before = CardUtils.getEquip(cardonlyid, equipInfo!.index);
      const stoneonlyid = before?.gems[0]?.gemonlyid;
      // A gem moves only if the old piece has one and the new piece has none, so a gem already set
      // in the new piece stays there.
      if (!stoneonlyid || own[0]?.gemonlyid) continue;
      // The gem must leave the old piece first. Its id is noted together with the new piece, which
      // receives it below.
      this.panel.send2svr('3.96', { itemOnlyId: before.i64Id, cardonlyid });
      gems.push({ stoneonlyid, itemOnlyId, cardonlyid });
    }
    for (const place of PLACES) {
      const ornament = betterOrnament(this.panel.card!, place);
      if (ornament) this.requestOrnament(OrnamentMove.putOn, ornament.info.onlyid);
    }
    this.panel.cubes.wearBest();
    // All pieces go into one message, and none is sent if there is nothing better.
    if (better.length)
      this.panel.send2svr('3.17', { i64EquipId: better.map(({ i64Id }) => i64Id), cardonlyid });
    // Deferred so that the gems are requested after the pieces that will hold them. For one piece
    // the order is 3.96 for the old piece, 3.17 to equip, then 3.95 for the gem.
    mainTimer.onceFrame(this, () => {
      for (const gem of gems) this.panel.send2svr('3.95', gem);
    });
  }

  /**
   * Removes the same three groups that fill checks before it enables the button: the four common
   * pieces, the ornaments and the cubes. Each piece and each ornament has its own message.
   */
  Op_DropA() {
    const cardonlyid = this.panel.currID;
    for (const { slot } of this.cells) {
      if (slot?.equip) this.panel.send2svr('3.7', { itemid: slot.equip.i64Id, cardonlyid });
    }
    for (const { onlyid } of this.panel.card!.lsitms)
      this.requestOrnament(OrnamentMove.takeOff, onlyid);
    this.panel.cubes.takeOffAll();
  }

  /**
   * The message takes a list, but one ornament is sent at a time. The same message puts on or
   * takes off, depending on optype.
   */
  private requestOrnament(optype: number, itemid: number) {
    const itms = [{ itemid, itemcount: 0 }];
    this.panel.send2svr('3.165', { optype, cardonlyid: this.panel.currID, itms });
  }

  private strengthenAll() {
    if (!GlobalRef.s_FOpen.LayCanOpen(FunctionID.FID_ZhuangBeiQiangHua)) return;
    const hero = this.panel.currID;
    const worn = this.cells.flatMap(({ slot }) => slot?.equip ?? []);
    this.rising.prepare();
    // The hero's id is bound now, so the request goes to the hero for whom the player was asked.
    askToStrengthen(worn, handler(this, this.strengthenHero, [hero]));
  }
  private strengthenHero(parm1: number) {
    // The levels must be read before the request, because the answer is shown as a rise from them.
    // flatMap removes one level of nesting, so a cell at level 7 leaves the pair of cell and 7,
    // and an empty cell leaves nothing.
    const before = new Map(
      this.cells.flatMap((cell) => (cell.slot?.equip ? [[cell, cell.slot.equip.swlev]] : [])),
    );
    // The hero's power rises in several steps before the answer arrives.
    this.panel.strength.wait(ANSWER_TIMEOUT_MS);
    const query = { thequerytype: QueryType.QT_ONEKEY_INTEN, parm1 };
    this.panel.send2svr('2.7', query, (answer) => this.strengthened(before, answer));
  }
}

/**
 * Trial heroes list their pieces as text, one per slot: with 101|102|0|104, slot 1 holds item 102
 * and slot 2 is empty. The gem is taken from the same position of a second list and has no id of
 * its own.
 */
function wornBy({ OId, isTryUse, TryUseLb }: EntityCard, slot: number): EntityItem | undefined {
  if (!isTryUse) return CardUtils.getEquip(OId, slot);
  const id = StrUtils.GetNumArr(TryUseLb?.equips ?? '', '|')[slot];
  if (!id) return undefined;
  const gemitemid = StrUtils.GetNumArr(TryUseLb?.baoshi ?? '', '|')[slot];
  const gems = gemitemid ? [{ gemitemid, gemonlyid: 0, lev: 0, ExpandLev: 0 }] : [];
  return ItemUtils.GetItemData(Object.assign(new EntityItem(id), { gems }));
}

/** Totals of the base attributes that the equipment gives. */
function sumsOf({ OId }: EntityCard) {
  const sums: Record<number, Attr> = AttrKind.AttrArrayToDic(equipmentAttrs(OId));
  // Goes through the fixed list of base attributes, so the rows keep their order and an attribute
  // that no piece gives shows a value of 0. A total of 12.6 is rounded to 13 before it is
  // formatted.
  return AttrKind.s_BaseAttrKinds.map((type) => ({
    icon: AttrKind.GetAttrLabelIcon(type),
    labName: AttrKind.GetAttrName(type),
    labAttr: `+${AttrKind.GetAttrShowStr(type, Math.round(sums[type]?.value ?? 0))}`,
  }));
}
