/**
 * Adapter for listings of the auction house, whose items are encoded as bytes of different types.
 */

import { BourseItemType as Type } from '#enmu/item';
import type {
  pbAmulet,
  pbAuctionMySelf,
  pbAuctionUIItem,
  pbLSEquip,
  pbSingleAuctionItem,
  stItem,
  stItemForFate,
} from '#netData';
import { BootStore } from '../net/BootStore';
import { decodeBody } from '../net/decoder';
import type { ICmdCustomizer } from '../net/ICmdCustomizer';
import { typeOf } from '../net/schemas';

/** The decoded type of each kind of item. */
export interface RecordOf {
  [Type.Type_Item]: stItem;
  [Type.Type_CanPo]: stItem;
  [Type.Type_HornEquip]: stItem;
  [Type.Type_Amulet]: pbAmulet;
  [Type.Type_Fate]: stItemForFate;
  [Type.Type_Ls]: pbLSEquip;
}

/**
 * Types don't exist at run time, so this table repeats `RecordOf` as schema names for `typeOf`. A
 * new kind needs the same pairing in both, because the cast in `CusCopy` hides any difference.
 */
const records: Record<number, string> = {
  [Type.Type_Item]: 'stItem',
  [Type.Type_CanPo]: 'stItem',
  [Type.Type_HornEquip]: 'stItem',
  [Type.Type_Amulet]: 'pbAmulet',
  [Type.Type_Fate]: 'stItemForFate',
  [Type.Type_Ls]: 'pbLSEquip',
};

export interface AuctionItem extends pbSingleAuctionItem {
  /** Undefined for unknown kinds. */
  insData?: RecordOf[Type];
}

export interface ShownOffers extends Omit<pbAuctionUIItem, 'itms'> {
  itms: AuctionItem[];
}
export interface OwnStall extends Omit<pbAuctionMySelf, 'itms'> {
  itms: AuctionItem[];
}

export class BourdeRet implements ICmdCustomizer {
  /**
   * Generic so that one adapter serves both "4.5" and "4.6", keeping the other fields of each
   * body.
   */
  CusCopy<Body extends { itms: AuctionItem[] }>(body: Body): Body {
    for (const item of body.itms) {
      // The kind selects the schema: a `Type_Amulet` item is decoded as 'pbAmulet'. Without a
      // schema `insData` isn't set, and the raw `insdata` remains either way.
      const type = typeOf(BootStore.pbRoot, records[item.auctiontype] ?? '');
      if (type) item.insData = decodeBody(type, item.insdata) as RecordOf[Type];
    }
    // The items were extended in place, so the result is the message body itself, not a copy.
    return body;
  }
}
