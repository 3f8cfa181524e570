/** What shops have: which goods are offered, what they cost, and how they look in a list. */

import type { Label } from '#engine';
import { BootStartorDefine } from '#enmu/startor';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { owned } from '#logic/data/owned';
import type { EntityItem } from '#logic/entity/EntityItem';
import { makeItem } from '#logic/entity/ItemTool';
import { type Goods, hasClimbed, isOffered, priceOf } from '#logic/entity/mall';
import { purchases } from '#logic/entity/purchases';
import { standings } from '#logic/entity/standings';
import { isOfUse } from '#logic/entity/wares';
import { CmnTable } from '#logic/tables/CmnTable';
import { LT, StrUtils } from '#utils/StrUtils';
import type { Ware } from '../runtime/runtime/WareCell';
import type { CoinIcon } from '../runtime/shop/CoinIcon';

export interface GoodsWare extends Ware {
  goods: Goods;
  item: EntityItem;
  flag: string;
}

/** In place of one of the shops of a kind. */
export const ALL = -1;

/** The words for how often goods come anew, by their period. */
const PERIODS: Record<number, number> = { 1: 100362, 2: 100832, 3: 100833 };
const ONCE = 100245;
/** "通过120关解锁"; floors are counted by another word. */
const PASS = 100574;
const UNLOCKS = 100648;
const STAGES = 100330;
const FLOORS = 100709;
const HAD = 290113;
const SUMMON_FIRST = 290114;
const VIP_ONLY = 201162;
const LADDER_PLACE = 250320;
/** "达到21级后开启", then the name. */
const LATER = 200874;

/** Shows what the player has of that which goods cost. */
export function showPurse(goods: Goods | undefined, icon: CoinIcon, label: Label) {
  if (!goods) return;
  const { id } = priceOf(goods);
  icon.coinType = id;
  label.text = StrUtils.ShowCoinStr(owned(id));
}

/** What a kind of shop has for the player; those for points have several shops. */
export function goodsOf(type: number, shop = ALL): Goods[] {
  const { SvrOpenDay } = GlobalData.data;
  const rows = CmnTable.GetLBList('shangcheng_cp').filter(
    (row) => row.type === type && (shop === ALL || row.ptTab === shop),
  );
  const level = GlobalData.MyLev();
  const isOpen = (id: number) => GlobalRef.s_FOpen.FunOK(id);
  const isHere = ({ func, wxBlock, dwBaseId }: Goods) =>
    (!func || isOpen(func)) && isOfUse(dwBaseId, level, isOpen) && !(wxBlock && isMiniGame());
  return rows.filter((row) => isOffered(row, level, SvrOpenDay) && isHere(row));
}
/** Some goods are held back there. */
const isMiniGame = () => BootStartorDefine.s_ClientVerStr.startsWith('WX');

/** From which level on a shop has goods. */
export const opensAt = (goods: readonly Goods[], name: string) =>
  LT(LATER, [Math.min(...goods.map(({ openLev }) => openLev))]) + name;

/** How many times goods can still be bought. */
export const left = ({ limit, singleBuyMax }: Goods, bought: number) =>
  Math.min(limit ? limit - bought : Number.POSITIVE_INFINITY, singleBuyMax || 99);

/** What progress is counted in: stages or floors. */
export const unitOf = ({ unlockType }: Goods) => LT(unlockType === 1 ? FLOORS : STAGES);

/** Why he has no use for a skin: it is his for good, or its hero isn't there yet. */
export function whyUseless({ dwBaseId }: Pick<Goods, 'dwBaseId'>): string {
  const { s_CardDisTip: skins } = GlobalRef;
  if (skins.hasForGood(dwBaseId)) return LT(HAD);
  const wearer = skins.missingWearer(dwBaseId);
  return wearer ? LT(SUMMON_FIRST, [wearer.name]) : '';
}

/** How goods look in a list; some wait for the player to come farther on the way of their shop. */
export function wareOf(goods: Goods, progress = 0): GoodsWare {
  const { limit, unlockNum, superItem, resetType } = goods;
  const bought = purchases.of(goods.id);
  const ware = {
    goods,
    item: makeItem(goods.dwBaseId, goods.dwCount),
    price: priceOf(goods),
    flag: StrUtils.isEmpty(goods.count) ? '' : goods.count,
  };
  if (unlockNum > progress) {
    const words = LT(PASS) + unlockNum + unitOf(goods) + LT(UNLOCKS);
    return { ...ware, limit: words, state: 'locked' };
  }
  if (!hasClimbed(goods, standings.ladder)) {
    return { ...ware, limit: LT(LADDER_PLACE, [goods.reqLadder]), state: 'locked' };
  }
  if (superItem > GlobalData.VipLev) {
    return { ...ware, limit: StrUtils.GetShopVip(superItem) + LT(VIP_ONLY), state: 'vip' };
  }
  const useless = whyUseless(goods);
  if (useless) return { ...ware, limit: useless, state: 'sold', seal: '' };
  return {
    ...ware,
    limit: limit ? `${LT(PERIODS[resetType] ?? ONCE)} ${bought}/${limit}` : '',
    state: limit && bought >= limit ? 'sold' : 'open',
  };
}

/** What a shop has that sells more the farther one comes: first what can be had, then what comes next. */
export function waresOnTheWay(type: number, progress: number, shop = ALL): GoodsWare[] {
  const order = ['open', 'vip', 'locked', 'sold'];
  const wares = goodsOf(type, shop).map((row) => wareOf(row, progress));
  return wares.sort((a, b) => order.indexOf(a.state) - order.indexOf(b.state));
}
