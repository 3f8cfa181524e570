/** Goods of the shops: which ones are offered, their price, and their data for lists. */

import type { Label, Node } from '#engine';
import { BootStartorDefine } from '#enmu/startor';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { owned } from '#logic/data/owned';
import type { EntityItem } from '#logic/entity/EntityItem';
import { makeItem } from '#logic/entity/ItemTool';
import { summonFirst } from '#logic/entity/lackedHero';
import { type Goods, hasClimbed, isOffered, priceOf } from '#logic/entity/mall';
import { purchases } from '#logic/entity/purchases';
import { standings } from '#logic/entity/standings';
import { isOfUse } from '#logic/entity/wares';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { CmnTable } from '#logic/tables/CmnTable';
import { LT, StrUtils } from '#utils/StrUtils';
import { inPlace } from '../runtime/runtime/giftOrder';
import type { Ware } from '../runtime/runtime/WareCell';
import type { CoinIcon } from '../runtime/shop/CoinIcon';

export interface GoodsWare extends Ware {
  goods: Goods;
  item: EntityItem;
  flag: string;
}

/** All shops of a type, instead of a single one. */
export const ALL = -1;

/** Texts for the purchase limit, by its period. */
const PERIODS: Record<number, number> = { 1: 100362, 2: 100832, 3: 100833 };
const ONCE = 100245;
/** "通过120关解锁"; floors have a different unit. */
const PASS = 100574;
const UNLOCKS = 100648;
const STAGES = 100330;
const FLOORS = 100709;
/** "达到21级后开启", followed by the name. */
const LATER = 200874;

/** Shows how much the player has of the goods' currency. */
export function showPurse(goods: Goods | undefined, icon: CoinIcon, label: Label) {
  if (!goods) return;
  const { id } = priceOf(goods);
  icon.coinType = id;
  label.text = StrUtils.ShowCoinStr(owned(id));
}

/** Goods of a type that are available to the player. There are several shops for points. */
export const goodsOf = (type: number, shop = ALL): Goods[] =>
  offered(({ type: own, ptTab }) => own === type && (shop === ALL || ptTab === shop));

const EXCHANGE = 10;
export const isExchanged = ({ ptTab }: Goods) => ptTab === EXCHANGE;
/** Goods of the camp exchange, whatever their type. */
export const exchanged = (): Goods[] => offered(isExchanged);

function offered(isWanted: (goods: Goods) => boolean): Goods[] {
  const { SvrOpenDay } = GlobalData.data;
  const rows = CmnTable.GetLBList('shangcheng_cp').filter(isWanted);
  const level = GlobalData.MyLev();
  const canPay = PlatformInterface.getMe().canPay();
  const isOpen = (id: number) => GlobalRef.s_FOpen.FunOK(id);
  const isHere = ({ func, wxBlock, dwBaseId, superItem }: Goods) =>
    (canPay || !(superItem > GlobalData.VipLev)) &&
    (!func || isOpen(func)) &&
    isOfUse(dwBaseId, level, isOpen) &&
    !(wxBlock && isMiniGame());
  return rows.filter((row) => isOffered(row, level, SvrOpenDay) && isHere(row));
}
/** Some goods aren't offered in the mini game. */
const isMiniGame = () => BootStartorDefine.s_ClientVerStr.startsWith('WX');

/** Tells the level at which a shop unlocks. */
export const opensAt = (goods: readonly Goods[], name: string) =>
  LT(LATER, [Math.min(...goods.map(({ openLev }) => openLev))]) + name;

/** Remaining quantity. */
export const left = ({ limit, singleBuyMax }: Goods, bought: number) =>
  Math.min(limit ? limit - bought : Number.POSITIVE_INFINITY, singleBuyMax || 99);

/** Unit of the progress that unlocks goods: stages or floors. */
export const unitOf = ({ unlockType }: Goods) => LT(unlockType === 1 ? FLOORS : STAGES);

/**
 * Reason not to sell a skin: the player owns it permanently, or lacks its hero. Empty otherwise.
 */
export function whyUseless({ dwBaseId }: Pick<Goods, 'dwBaseId'>): string {
  const { s_CardDisTip: skins } = GlobalRef;
  if (skins.hasForGood(dwBaseId)) return '已拥有';
  const wearer = skins.missingWearer(dwBaseId);
  return wearer ? summonFirst(wearer) : '';
}

/** Data of goods for a list. `progress` unlocks goods of shops that depend on it. */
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
    return { ...ware, limit: `天梯前${goods.reqLadder}名解锁`, state: 'locked' };
  }
  if (superItem > GlobalData.VipLev) {
    return { ...ware, limit: `${StrUtils.GetShopVip(superItem)}可购买`, state: 'vip' };
  }
  const useless = whyUseless(goods);
  if (useless) return { ...ware, limit: useless, state: 'sold', seal: '' };
  return {
    ...ware,
    limit: limit ? `${LT(PERIODS[resetType] ?? ONCE)} ${bought}/${limit}` : '',
    state: limit && bought >= limit ? 'sold' : 'open',
  };
}

/**
 * Whether unlocked goods of a type are still to be bought. Those without a limit always are.
 * Managers that exist before `MgrXGShop` is loaded ask here for their red dots.
 */
export const hasUnlocked = (type: number, progress: number): boolean =>
  goodsOf(type).some((row) => row.limit && wareOf(row, progress).state === 'open');

/**
 * Goods of shops that unlock with progress: first what is available, then what comes next. What
 * sells out keeps its place until the list is closed.
 */
export function waresOnTheWay(list: Node, type: number, progress: number, shop = ALL): GoodsWare[] {
  const order = ['open', 'vip', 'locked', 'sold'];
  const wares = goodsOf(type, shop).map((row) => wareOf(row, progress));
  return inPlace(list, wares, {
    rank: ({ state }) => order.indexOf(state ?? ''),
    canTake: ({ state }) => state === 'open',
    key: ({ goods }) => goods,
  });
}
