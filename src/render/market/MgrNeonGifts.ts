/** Packs with stamina: one is free each day, the others cost money. */

import { handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { Ask, PACKS } from '#logic/entity/market';
import { type ShownPack, shopOf } from '#logic/entity/packs';
import { GetLB } from '#logic/tables/CmnTable';
import { LHelp } from '#utils/LHelp';
import { LT } from '#utils/StrUtils';
import { onSale, packGift } from '../activity/packGifts';
import type { Gift } from '../runtime/runtime/GiftRow';
import { GiftWindow } from '../windows/GiftWindow';

/**
 * Supplies title, note and rows to the gift window it extends, with the packs chosen by the
 * server's current day. Opening it also stores that day locally, and the market's red dots read
 * this mark through wasSeenToday.
 */
const EACH_DAY = 100323;
/**
 * The id is part of the key, so different ids on one device don't share a mark.
 */
const seenKey = () => `NHMS${GlobalData.data.Only64ID}`;

export class MgrNeonGifts extends GiftWindow {
  protected override takes(): Takes {
    return { '28.14': this.redraw, '28.15': this.redraw, '28.22': this.redraw };
  }

  get wasSeenToday(): boolean {
    // Compares as text: a stored "12" matches day 12. A missing entry or an older day counts as
    // unseen.
    return LHelp.getLocalstorage(seenKey()) === `${GlobalData.data.SvrOpenDay}`;
  }
  override Opened() {
    super.Opened();
    LHelp.setLocalstorage(seenKey(), GlobalData.data.SvrOpenDay);
    GlobalRef.s_ActMainMgr.follow(this, [PACKS]);
  }

  protected shown() {
    const packs = shopOf(GetLB('hdmain_cp_utf8').getDetail(PACKS)!, GlobalData.data.SvrOpenDay);
    return { title: '市场礼包', note: LT(EACH_DAY), gifts: onSale(packs).map(giftOf) };
  }
}

/** Ask the server for availability before a payment. */
function giftOf(pack: ShownPack): Gift {
  const gift = packGift(pack);
  if ('free' in pack) return gift;
  const { s_NeonMarket: market } = GlobalRef;
  // This only asks. The payment starts in the market's handling of "31.161", once the answer comes
  // without an error code.
  return { ...gift, act: handler(market, market.ask, [Ask.pack, pack.tpl.id]) };
}
