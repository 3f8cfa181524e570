/**
 * Compares worn equipment with the bag. Worn equipment is stored in
 * `logic/entity/wornEquipment.ts`, and `gearAttrs.ts` computes its attributes.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { FunctionID } from '#enmu/FunctionID';
import { EquipDefine } from '#enmu/item/EquipDefine';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { EntityItem } from '#logic/entity/EntityItem';
import { artifactStep, equipmentAttrs, gemAttrs, gemSuitAttrs } from '#logic/entity/gearAttrs';
import { type GemSuit, gemSuit, partnerSlot } from '#logic/entity/gems';
import { ItemTool } from '#logic/entity/ItemTool';
import { isLeaders, LEADER_PLACES, starsFor } from '#logic/entity/leaderPlaces';
import { limitAttrs } from '#logic/entity/limits';
import { costOfNext, mayReach } from '#logic/entity/strengthening';
import { talentAttrs } from '#logic/entity/talents';
import { treasureScore } from '#logic/entity/treasures';
import { wornEquipment } from '#logic/entity/wornEquipment';
import type { OnlyId } from '#logic/net/onlyId';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { ornamentAttrs } from '../card/hero/gearAttrs';
import { gainCalculator } from '../helper/advice/advice';
import { MgrCmn } from '../MgrCmn';
import { TipMsg } from '../tips/TipMsg';
import { betterOrnament, type Ornament, PLACES, scoreOf } from './ornamentChoice';

/** Item type, and sub-types for every hero and for the leader. */
const EQUIPMENT = 1;
const FOR_ALL = [0, 1, 6];
const FOR_LEADER = 8;
const ARTIFACT = EquipDefine.EquipPos_Xianqi;

export const SLOTS = [0, 1, 2, 3] as const;

/** Properties that determine a piece's score. */
type Scored = Pick<
  EntityItem,
  'equipInfo' | 'baseInfo' | 'szTpl' | 'gems' | 'nparm' | 'gemstoneID'
>;

export class MgrHeroEquip extends MgrCmn {
  protected override takes(): Takes {
    return {
      '3.25': this.changed,
      '3.28': this.changed,
      '3.24': this.changed,
      ItmUpdateEquip: this.changed,
      '3.16': ({ thecode }) => TipMsg.StrErr('3.16', thecode),
      '3.18': ({ nErrorCode }) => TipMsg.StrErr('3.18', nErrorCode),
      '3.19': ({ nErrorCode }) => TipMsg.StrErr('3.19', nErrorCode),
    };
  }

  private changed() {
    this.RpcTo('equipBagRefresh');
  }

  /** Applies a changed value from the server to a worn piece. */
  UpdateOneEquip(id: OnlyId, field: 'param1' | 'nparm', value: number) {
    const item = wornEquipment.pieces.get(id);
    if (item) item[field] = value;
  }

  // ---- who wears what ---------------------------------------------------------------------------

  getEquip(hero: number, slot: number): EntityItem | undefined {
    return wornEquipment.on(hero, slot);
  }
  GetHeroEquips(hero: number): EntityItem[] | undefined {
    return wornEquipment.of(hero);
  }
  GetEquipByOID(id: OnlyId): EntityItem | undefined {
    return wornEquipment.pieces.get(id);
  }

  /** The wearer of a piece, -1 for none. */
  GetOidByEquip(id: OnlyId): number {
    return wornEquipment.wearerOf(id) ?? -1;
  }
  /** The same, but 0 for none. */
  getCardOidByEquip(id: OnlyId): number {
    return wornEquipment.wearerOf(id) ?? 0;
  }
  getCardJobByEquip(id: OnlyId): number {
    return CardUtils.getCard(this.getCardOidByEquip(id))?.job ?? -1;
  }

  /** All that a hero's gear adds, limits and talents included; the artifact counts by itself. */
  GetAbiByOID(id: number): Attr[] {
    const hero = CardUtils.getCard(id);
    if (!hero) return [];
    const worn = (this.GetHeroEquips(id) ?? []).filter(
      (piece) => ItemTool.available(piece) && piece.equipInfo?.index !== ARTIFACT,
    );
    const { nBreakLimitLv, vtalentid = [] } = hero.Data.record;
    return AttrKind.AddAttrsByArray(
      [],
      [
        ...equipmentAttrs(worn, hero.Tpl),
        ...worn.flatMap(gemAttrs),
        ...gemSuitAttrs(worn),
        ...ornamentAttrs(id),
        ...limitAttrs(hero, nBreakLimitLv),
        ...talentAttrs(vtalentid),
      ],
    );
  }

  // ---- what is better ---------------------------------------------------------------------------

  /**
   * `hero` is a template: treasures have a higher score on matching heroes. Without it, a match is
   * assumed.
   */
  GetEquipScore({ equipInfo, gems, szTpl, gemstoneID }: Scored, hero = 0): number {
    const { id = 0, index } = equipInfo ?? {};
    if (index === ARTIFACT) return artifactStep(id, gemstoneID)?.cp ?? 0;
    if (index === EquipDefine.EquipPos_Gebo)
      return treasureScore(id, gemstoneID, GetLB('cards_cp').find(hero));
    const gem = gems[0]?.gemitemid;
    const gemRow = gem ? GetLB('gemattr_cp').getDetail(gem) : undefined;
    const strengthening = (szTpl?.attr ?? []).map(({ id, cnt }) => ({ type: id, value: cnt }));
    const gain = AttrKind.GetFightScoreByAttrArray(strengthening) / 2;
    return Math.floor((equipInfo?.cp ?? 0) + (gemRow?.score ?? 0) + gain);
  }

  /** Score of an ornament, to compare it with others. */
  GetScore({ info }: { info: Ornament }): number {
    return scoreOf(info);
  }

  /**
   * A piece from the bag as it will be in a slot, after taking over level and gem of the worn one.
   */
  inPlaceOf(worn: EntityItem | undefined, piece: EntityItem): Scored {
    const { equipInfo, baseInfo, szTpl, swlev, gems, nparm, gemstoneID } = piece;
    const own = { equipInfo, baseInfo, szTpl, gems, nparm, gemstoneID };
    if (!worn || !(equipInfo!.index in SLOTS)) return own;
    const takesGem = !gems[0]?.gemitemid && !!equipInfo!.inlayGem;
    return {
      ...own,
      szTpl: worn.swlev > swlev ? worn.szTpl : szTpl,
      gems: takesGem ? worn.gems : gems,
    };
  }

  /** Pieces in the bag for a slot, best first. `hero` is a template. */
  candidates(slot: number, worn?: EntityItem, hero?: number): EntityItem[] {
    const pieces = GlobalData.data.GetBag.getItemsByType(EQUIPMENT) ?? [];
    const fitting = pieces.filter(({ equipInfo, baseInfo }) => {
      if (equipInfo?.index !== slot) return false;
      const type = baseInfo!.subType;
      return slot in SLOTS ? FOR_ALL.includes(type) : !isLeaders(slot) || type === FOR_LEADER;
    });
    const scores = new Map(
      fitting.map((piece) => [piece, this.GetEquipScore(this.inPlaceOf(worn, piece), hero)]),
    );
    return fitting.sort((a, b) => scores.get(b)! - scores.get(a)!);
  }

  /** The best piece in the bag for a slot, if it is better than the worn one. */
  betterThan(
    worn: EntityItem | undefined,
    slot: number,
    { hero, without }: { hero?: number | undefined; without?: ReadonlySet<EntityItem> } = {},
  ): EntityItem | undefined {
    if (this.isLocked(slot)) return undefined;
    const best = this.candidates(slot, worn, hero).find((piece) => !without?.has(piece));
    if (!best) return undefined;
    const score = this.GetEquipScore(this.inPlaceOf(worn, best), hero);
    return score > (worn ? this.GetEquipScore(worn, hero) : 0) ? best : undefined;
  }

  /** The pieces these heroes should put on, without using one twice. */
  wantedBy(heroes: readonly EntityCard[]): ReadonlySet<EntityItem> {
    const wanted = new Set<EntityItem>();
    for (const hero of heroes) {
      for (const slot of [...SLOTS, ...this.openSlots(hero)]) {
        const piece = this.betterThan(this.getEquip(hero.OId, slot), slot, { without: wanted });
        if (piece) wanted.add(piece);
      }
    }
    return wanted;
  }

  /**
   * The hero's equipment with the best piece in each slot, if that makes him stronger overall. A
   * single better piece may break a set bonus.
   */
  betterSet(id: number): (Scored | undefined)[] | undefined {
    const hero = CardUtils.getCard(id);
    const worn = SLOTS.map((slot) => this.getEquip(id, slot));
    const better = worn.map((piece, slot) => this.betterThan(piece, slot));
    if (!hero || !better.some(Boolean)) return undefined;
    const best = worn.map((piece, slot) =>
      better[slot] ? this.inPlaceOf(piece, better[slot]) : piece,
    );
    return gainOf(hero, best, worn) > 0 ? best : undefined;
  }

  /** Whether another piece in place of a worn one, such as its next form, breaks a better set. */
  breaksSet({ i64Id, equipInfo }: EntityItem, next: Scored): boolean {
    const hero = CardUtils.getCard(this.getCardOidByEquip(i64Id));
    if (!hero) return false;
    const worn = SLOTS.map((slot) => this.getEquip(hero.OId, slot));
    const raised = worn.map((piece, slot) => (slot === equipInfo!.index ? next : piece));
    return gainOf(hero, raised, worn) < 0;
  }

  /** Whether a worn piece belongs to a set that a better piece would only break. */
  isOfBestSet(worn: EntityItem): boolean {
    const { index } = worn.equipInfo!;
    const wearer = this.getCardOidByEquip(worn.i64Id);
    const better = wearer > 0 && index in SLOTS && this.betterThan(worn, index);
    if (!better || this.betterSet(wearer)) return false;
    return this.breaksSet(worn, this.inPlaceOf(worn, better));
  }

  ChkRDEquip({ OId }: EntityCard): boolean {
    return !!this.betterSet(OId);
  }

  /** Whether a hero could put on a better ornament. */
  ChkRDLs(hero: EntityCard): boolean {
    return PLACES.some((place) => betterOrnament(hero, place));
  }

  ChkRDLeaderEquip(hero: EntityCard, worn?: EntityItem): boolean {
    return this.openSlots(hero).some((slot) =>
      this.betterThan(worn ?? this.getEquip(hero.OId, slot), slot),
    );
  }
  private openSlots(hero: EntityCard): number[] {
    return hero.isLeader() ? LEADER_PLACES.filter((slot) => !this.isLocked(slot)) : [];
  }

  /** Some slots are only for the leader and unlock with his stars. */
  isLocked(slot: number): boolean {
    const leader = CardUtils.getCard(GlobalData.data.LeaderID);
    return starsFor(slot) > (leader?.Star ?? 0);
  }

  // ---- what can be strengthened -----------------------------------------------------------------

  ChkEquipUp({ OId }: EntityCard): boolean {
    return SLOTS.some((slot) => {
      const worn = this.getEquip(OId, slot);
      return !!worn && canStrengthen(worn);
    });
  }

  // ---- gems -------------------------------------------------------------------------------------

  getGemEquipWore(gem: OnlyId): EntityItem | undefined {
    return [...wornEquipment.pieces.values()].find(({ gems }) => gems[0]?.gemonlyid === gem);
  }

  /** The set bonus that a gem brings its wearer, together with its partner. */
  getGemTaoZhuang({ gemonlyid }: { gemonlyid: OnlyId }): GemSuit | undefined {
    const piece = this.getGemEquipWore(gemonlyid);
    const wearer = piece && this.getCardOidByEquip(piece.i64Id);
    if (!wearer) return undefined;
    const partner = partnerSlot(piece.gems[0], piece.equipInfo!.index);
    return this.getGemDisTZ(piece, this.getEquip(wearer, partner));
  }

  /** The set bonus of the gems in two pieces. */
  getGemDisTZ(piece: EntityItem, partner: EntityItem | undefined): GemSuit | undefined {
    return gemSuit(piece.gems[0], partner?.gems[0]);
  }
}

type Pieces = readonly (Scored | undefined)[];

/** Power that a hero gains by wearing other pieces. */
function gainOf(hero: EntityCard, others: Pieces, worn: Pieces): number {
  const attrsOf = (pieces: Pieces) =>
    equipmentAttrs(
      pieces.filter((piece) => piece !== undefined),
      hero.Tpl,
    );
  const now = attrsOf(worn);
  const weigh = gainCalculator(hero, now);
  return weigh(attrsOf(others)) - weigh(now);
}

/** Whether the next level is available and affordable. */
export function canStrengthen({ equipInfo, swlev }: EntityItem): boolean {
  if (!GlobalRef.s_FOpen.LayCanOpen(FunctionID.FID_ZhuangBeiQiangHua, false)) return false;
  const cost = costOfNext(equipInfo!.index, swlev);
  if (!cost || !mayReach(swlev + 1, GlobalData.data.CoinRes.Lev)) return false;
  return canPay(cost);
}

export function canPay(step: Pick<Row<'baseinten_cp'>, 'consumeProp' | 'consumeRes'>): boolean {
  const { consumeProp: item, consumeRes: resource } = step;
  return (
    (!item || GlobalData.data.GetBag.GetItemCnt(item.first) >= item.second) &&
    (!resource || ResTypeEm.GetOwnResNum(resource.id) >= resource.cnt)
  );
}
