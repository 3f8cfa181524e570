/** Collects everything from the player's bags that can be offered in the auction house. */

import { BourseItemType as Type } from '#enmu/item';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { familyOf, isFreeEquipment, isUntouched, mostOf, termsOf } from '#logic/entity/auction';
import type { EntityItem } from '#logic/entity/EntityItem';
import type { OnlyId } from '#logic/net/onlyId';
import {
  type Traded,
  tradedAmulet,
  tradedEquipment,
  tradedFate,
  tradedHeap,
  tradedOrnament,
} from './traits';

/**
 * What the offer page needs for one cell and for the listing request.
 */
export interface OwnThing extends Traded {
  family: Type;
  /** Id in the bag that contains it. */
  id: OnlyId;
  /** Maximum quantity per listing. */
  maxCount: number;
}

/**
 * Takes the family's things from their bag, drops those without terms for trading, adds the
 * quantity limit and sorts the rest.
 */
export function ownThings(family: Type): OwnThing[] {
  const all = thingsOf(family).filter(({ item }) => termsOf(item.dwBaseId));
  const offered = all.map(({ id, ...thing }) => {
    const { dwBaseId, dwCount } = thing.item;
    return { ...thing, id, family, maxCount: mostOf(dwBaseId, dwCount) };
  });
  // Items without base data rank as quality 0, at the end.
  const worth = ({ item }: OwnThing) => item.baseInfo?.quality ?? 0;
  // Best quality first, then the higher base id. Qualities 5, 3, 5 with ids 10, 30, 20 give the
  // order 20, 10, 30. The sorted array is a new one, so the bags keep their order.
  return offered.sort((a, b) => worth(b) - worth(a) || b.item.dwBaseId - a.item.dwBaseId);
}

type Found = Traded & { id: OnlyId };

/**
 * Families are kept in different bags and name their id differently. Each branch brings both into
 * one form, so that `ownThings` can treat them alike.
 */
function thingsOf(family: Type): Found[] {
  switch (family) {
    case Type.Type_HornEquip:
      return itemsOf(family)
        .filter(({ dwBaseId, nparm }) => isFreeEquipment(dwBaseId, nparm))
        .map((item) => ({ ...tradedEquipment(item), id: item.i64Id }));
    case Type.Type_Amulet:
      return GlobalRef.s_BookMgr.runeBag.map((one) => ({ ...tradedAmulet(one), id: one.onlyid }));
    case Type.Type_Fate:
      return [...GlobalRef.s_MingGe.Bag.values()]
        .filter(isUntouched)
        .map((fate) => ({ ...tradedFate(fate), id: fate.onlyId }));
    case Type.Type_Ls:
      return GlobalRef.s_Bag
        .spareOrnaments()
        .map(({ info }) => ({ ...tradedOrnament(info), id: info.onlyid }));
    // Families without a branch of their own are plain items of the general bag, shown without
    // attributes.
    default:
      return itemsOf(family).map((item) => ({ ...tradedHeap(item), id: item.i64Id }));
  }
}

/** Items with an expiry date can't be traded. */
const itemsOf = (family: Type): EntityItem[] =>
  [...GlobalData.data.GetBag.items.values()].filter(
    ({ baseInfo, endtime }) => baseInfo && !endtime && familyOf(baseInfo) === family,
  );
