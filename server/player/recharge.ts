/** Purchases with real money: orders and payments over HTTP, their goods, and the VIP level. */

import { ValueChangeType as Value } from '#logic/data/ValueChangeType';
import { onlyId } from '#logic/net/onlyId';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import { DAY } from '#utils/seconds';
import { accountOf, role, rolesOf } from '../core/accounts';
import {
  type Feature,
  ofPlayer,
  type Player,
  refuse,
  type WebRequest,
  type World,
} from '../feature';
import { asPaidFor } from './paidGoods';
import { wealth } from './wealth';

/** Premium coins or vouchers per unit of money. */
export const PER_UNIT = 10;
/** Type of goods that consist of coins. */
const TOP_UP = 34;
/** Play money: this server has no real payments. */
const PLAY_MONEY = 100_000;
/** How long orders are kept, in seconds, and how many: anybody can order for anybody. */
const ORDERS_LAST = 30 * DAY;
const MAX_ORDERS = 500;
/** Maximum length of `exts`. Our features attach a number. */
const MAX_EXTS = 100;
const NO_SUCH_ORDER = 1;
const NOT_FOR_HIM = 2;
const PAID = '支付成功';
const NOTHING_TO_PAY = '没有待支付的订单';

interface Order {
  id: string;
  goods: number;
  /** Data that the selling feature gets back with the payment. */
  extra: string;
  /** Time of the order in seconds since 1970; missing in older saves. */
  at?: number;
  /** Its goods were delivered. */
  isPaid?: boolean;
}

/**
 * Orders may be paid late, and in any order. Paid ones are kept as well, because a payment that is
 * reported again must neither count twice nor fail. They have their own record: nearly every
 * request reads the other one.
 */
const orders = ofPlayer('rechargeOrders', { all: [] as Order[] });

const recharge = ofPlayer(
  'recharge',
  {
    money: PLAY_MONEY,
    /** Orders of older saves, until the next one is made or paid. */
    orders: [] as Order[],
    /** Goods bought before. */
    bought: [] as number[],
    total: 0,
    today: 0,
  },
  (player, { total, today, bought }, before) => {
    if (before?.total === total && before.today === today) return;
    player.send('9.10', { nMoney: total, nDayMoney: today });
    player.send('2.14', { logs: bitsOf(bought) });
    player.send('2.3', { dwVipLevel: vipLevel(player) });
    player.resend('2.22');
    player.resend('2.12');
  },
);

/** Total payments, in ingots. */
export const rechargedBy = (player: Player): number => recharge(player).total;

/** Today's payments, in ingots. */
export const rechargedToday = (player: Player): number => recharge(player).today;

/** The VIP level reached by total payments. */
export function vipLevel(player: Player): number {
  const { total } = recharge(player);
  const levels = CmnTable.GetLBList('vipbase_cp');
  return Math.max(0, ...levels.filter((one) => one.recharge <= total).map(({ level }) => level));
}

/** The table row of the player's VIP level. */
export const vipRow = (player: Player) => GetLB('vipbase_cp').getDetail(vipLevel(player))!;

/** How often the VIP level allows something, by type such as `VipAddTime.VAT_QuickBTime`. */
export const privilege = (player: Player, kind: number) => vipRow(player).privDic[kind] ?? 0;

/** One bit per top-up in table order, starting at bit 1. */
function bitsOf(bought: readonly number[]): number {
  const goods = GetLB('recharge_cp').where({ chargeType: TOP_UP, channelType: 1 });
  return goods.reduce((bits, { id }, i) => bits + (bought.includes(id) ? 2 ** (i + 1) : 0), 0);
}

function goodsOf(id: number) {
  return GetLB('recharge_cp').find(id) ?? refuse(NO_SUCH_ORDER);
}

/** Identifies the buyer. `exts` contains his id, his level and the feature's data. */
function buyerOf({ fields }: WebRequest, world: World) {
  const exts = String(fields.exts);
  if (exts.length > MAX_EXTS) refuse(NO_SUCH_ORDER);
  const [id = '', , ...extra] = exts.split('|');
  const player = world.player(onlyId(id)) ?? refuse(NO_SUCH_ORDER);
  if (role(player).account !== (fields.accountid ?? fields.openid)) refuse(NO_SUCH_ORDER);
  return { player, extra: extra.join('|') };
}

/** The name on the bill. Many goods are named only after their price. */
const nameOf = ({ name, desc, needMoney }: Row<'recharge_cp'>) =>
  name === `${needMoney}元` ? desc : name;

function ordersOf(player: Player): Order[] {
  const own = recharge(player);
  orders(player).all.unshift(...own.orders.splice(0));
  return orders(player).all;
}

/** Creates an order. The price always comes from the table, never from the client. */
function order(request: WebRequest, world: World) {
  const { player, extra } = buyerOf(request, world);
  const goods = goodsOf(Number(request.fields.goodsid));
  if (!world.features.offers(player, goods.id)) refuse(NOT_FOR_HIM);
  // The order id contains the player's id, so that he can pay after losing the connection.
  const id = `${player.id}-${world.newId()}`;
  const recent = ordersOf(player).filter(({ at = 0 }) => world.now - at < ORDERS_LAST);
  const ordered = { id, goods: goods.id, extra, at: world.now };
  orders(player).all = [...recent, ordered].slice(-MAX_ORDERS);
  const paper = {
    orderid: id,
    goodsid: goods.id,
    goodsname: nameOf(goods),
    amount: goods.needMoney,
  };
  const { accountid: openid, exts } = request.fields;
  return [
    { ...paper, openid, exts },
    { ...paper, surplus: wealth(player)[Value.VCT_RAINBOW_DIAMOND] },
  ];
}

/** The publisher names the order. The test panel names only its goods, and means the latest one. */
function payWithMoney(request: WebRequest, world: World) {
  const { player, extra } = buyerOf(request, world);
  const { orderid, goodsid } = request.fields;
  const isMeant = ({ id, goods, extra: other }: Order) =>
    orderid ? id === orderid : goods === Number(goodsid) && other === extra;
  return pay(player, isMeant, takeMoney);
}

function payWithVouchers({ fields }: WebRequest, world: World) {
  const [buyer = ''] = String(fields.orderid).split('-');
  const player = world.player(onlyId(buyer));
  if (!player) return { body: NOTHING_TO_PAY };
  return pay(player, ({ id }) => id === fields.orderid, takeVouchers);
}

/** Pays an order once. `take` charges the price, or returns an error text. */
function pay(
  player: Player,
  isMeant: (order: Order) => boolean,
  take: (player: Player, price: number) => string | undefined,
) {
  const order = ordersOf(player).findLast(isMeant);
  if (!order) return { body: NOTHING_TO_PAY };
  if (order.isPaid) return { body: PAID };
  const missing = take(player, goodsOf(order.goods).needMoney);
  if (missing) return { body: missing };
  deliver(player, order);
  return { body: PAID };
}

function takeMoney(player: Player, price: number) {
  if (recharge(player).money < price) return '余额不足';
  recharge(player).money -= price;
  return undefined;
}

function takeVouchers(player: Player, price: number) {
  if (wealth(player)[Value.VCT_RAINBOW_DIAMOND] < price * PER_UNIT) return '彩钻不足';
  wealth(player)[Value.VCT_RAINBOW_DIAMOND] -= price * PER_UNIT;
  return undefined;
}

function deliver(player: Player, order: Order) {
  const { goods, extra, at: paidAt } = order;
  order.isPaid = true;
  // Start the day first, so that the payment counts for the right one.
  player.startDay();
  const owned = recharge(player);
  const { needMoney, yb, firstCharge, caiZuan } = goodsOf(goods);
  const isFirst = !owned.bought.includes(goods);
  if (isFirst) owned.bought.push(goods);
  owned.total += needMoney * PER_UNIT;
  owned.today += needMoney * PER_UNIT;
  // Empty cells are NaN.
  wealth(player)[Value.VCT_YB] += (yb || 0) + (isFirst ? firstCharge || 0 : 0);
  wealth(player)[Value.VCT_RAINBOW_DIAMOND] += caiZuan || 0;
  asPaidFor(player, () => player.world.features.paid(player, goods, extra, paidAt));
}

/** The price of goods in ingots. */
export const priceInIngots = (goods: number) => goodsOf(goods).needMoney * PER_UNIT;

/** Refunds goods that the player had already. */
export function refund(player: Player, goods: number) {
  wealth(player)[Value.VCT_YB] += priceInIngots(goods);
}

export const feature: Feature = {
  atLogin: {
    '2.15': (player) => ({ feature: { VIPLevel: vipLevel(player) } }),
    '2.22': (player) => ({ viplevel: vipLevel(player), vipexp: recharge(player).total }),
  },

  newDay(player) {
    recharge(player).today = 0;
  },

  web: {
    'POST /platform/order': order,
    'POST /platform/payWithVouchers': payWithVouchers,
    'POST /platform/vouchers': ({ fields }, world) => {
      const player = world.player(onlyId(fields.oid));
      return { surplus: player ? wealth(player)[Value.VCT_RAINBOW_DIAMOND] : 0 };
    },
    'POST /test/getBalance.php': ({ fields }, world) => {
      const account = accountOf(world, fields.openid);
      const [player] = rolesOf(world, account);
      return player ? { cmd: 1, balance: recharge(player).money } : { cmd: 0 };
    },
    'POST /test/PayCallback.php': payWithMoney,
  },
};
