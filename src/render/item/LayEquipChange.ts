/** Selection of equipment for a slot: `open({ index: 0, cardid: hero.CardID })`. */

import { classOf } from '#classes';
import { EquipDefine } from '#enmu/item/EquipDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityItem } from '#logic/entity/EntityItem';
import { gemAttrs, pieceAttrs } from '#logic/entity/gearAttrs';
import type { OnlyId } from '#logic/net/onlyId';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { ChangeList, type Choice } from './ChangeList';

interface Place {
  /** The slot. */
  index: number;
  /** The currently worn piece. */
  equip?: EntityItem | undefined;
  /** The hero's template. */
  cardid?: number | undefined;
  /** The hero's object id, if he isn't the one in the hero panel. */
  hero?: number;
}

/** Type of treasures bound to a camp. */
const BOUND = 1;

export class LayEquipChange extends ChangeList<Place> {
  /** The hero who will wear it. */
  private get hero(): number {
    const { hero, equip } = this.m_Data!;
    const wearer = equip && GlobalRef.s_CEquipMgr.getCardOidByEquip(equip.i64Id);
    return hero || wearer || classOf('MgrHeroLay').getMe().currID;
  }

  protected get worn(): Choice | undefined {
    const { equip } = this.m_Data!;
    return equip && this.choice(equip);
  }

  protected get others(): Choice[] {
    const { index, equip } = this.m_Data!;
    const pieces = GlobalRef.s_CEquipMgr.candidates(index, equip, this.wearer?.id);
    if (index === EquipDefine.EquipPos_Gebo) this.sortTreasures(pieces);
    return pieces.map((piece) => this.choice(piece, equip));
  }

  /** No piece is marked as better if it would break a better set. */
  protected override get reference(): number {
    const { equip } = this.m_Data!;
    const isOfBestSet = !!equip && GlobalRef.s_CEquipMgr.isOfBestSet(equip);
    return isOfBestSet ? Number.POSITIVE_INFINITY : super.reference;
  }

  protected override get kinds() {
    const { index } = this.m_Data!;
    return CmnTable.GetLBList('zhuangbei_cp').filter((row) => row.index === index);
  }

  private get wearer() {
    return CardUtils.getCard(this.hero)?.Tpl;
  }

  /** Shows its attributes as they will be after taking over level and gem of the worn piece. */
  private choice(item: EntityItem, worn?: EntityItem): Choice {
    const { wearer } = this;
    const piece = GlobalRef.s_CEquipMgr.inPlaceOf(worn, item);
    return {
      id: item.i64Id,
      item,
      level: item.swlev || item.param1,
      attrs: [...pieceAttrs(piece, wearer), ...gemAttrs(piece)],
      score: GlobalRef.s_CEquipMgr.GetEquipScore(piece, wearer?.id),
    };
  }

  /** Treasures of the hero's camp first, then those of others, each by level. */
  private sortTreasures(pieces: EntityItem[]) {
    const camp = CardUtils.getCard(this.hero)?.Camp;
    const rank = ({ dwBaseId }: EntityItem) => {
      const row = GetLB('lingbaobase_cp').find(dwBaseId);
      if (row?.type !== BOUND) return 2;
      return row.camp === camp ? 0 : 1;
    };
    pieces.sort((a, b) => rank(a) - rank(b) || b.param1 - a.param1);
  }

  protected wear(i64WearId: OnlyId) {
    this.send2svr('3.6', { i64WearId, cardonlyid: this.hero });
  }
  protected takeOff(itemid: OnlyId) {
    this.send2svr('3.7', { itemid, cardonlyid: this.hero });
  }
}
