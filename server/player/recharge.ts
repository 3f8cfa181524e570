/** Purchases for money: orders and their payment over HTTP, what the player gets for it, and his VIP level. */

import { ValueChangeType as Value } from '#logic/data/ValueChangeType';
import { onlyId } from '#logic/net/onlyId';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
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

/** So many premium coins, or vouchers, are worth one unit of money. */
export const PER_UNIT = 10;
/** Kind of goods: coins themselves. */
const TOP_UP = 34;
/** Money to play with: nobody pays for anything here. */
const POCKET_MONEY = 100_000;
const NO_SUCH_ORDER = 1;
const NOT_FOR_HIM = 2;
const PAID = '支付成功';
const NOTHING_TO_PAY = '没有待支付的订单';

interface Order {
  id: string;
  goods: number;
  /** What the feature that sells them wants to know when they are paid. */
  extra: string;
  /** When it was placed, in seconds since 1970; older saves don't say. */
  at?: number;
}

const recharge = ofPlayer(
  'recharge',
  {
    money: POCKET_MONEY,
    orders: [] as Order[],
    /** What he paid for last: whoever never heard the answer asks again, and must neither pay twice nor hear of a failure. */
    lastPaid: undefined as Order | undefined,
    /** Goods that were bought before. */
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

/** All that he has ever paid for, in ingots. */
export const rechargedBy = (player: Player): number => recharge(player).total;

/** The same of today. */
export const rechargedToday = (player: Player): number => recharge(player).today;

/** The highest level that his payments reach. */
export function vipLevel(player: Player): number {
  const { total } = recharge(player);
  const levels = CmnTable.GetLBList('vipbase_cp');
  return Math.max(0, ...levels.filter((one) => one.recharge <= total).map(({ level }) => level));
}

/** What his VIP level brings him. */
export const vipRow = (player: Player) => GetLB('vipbase_cp').getDetail(vipLevel(player))!;

/** How often he may do something that goes by his VIP level, such as `VipAddTime.VAT_QuickBTime`. */
export const privilege = (player: Player, kind: number) => vipRow(player).privDic[kind] ?? 0;

/** A bit for each kind of top-up, in the order of the table; the lowest stays free. */
function bitsOf(bought: readonly number[]): number {
  const goods = GetLB('recharge_cp').where({ chargeType: TOP_UP, channelType: 1 });
  return goods.reduce((bits, { id }, i) => bits + (bought.includes(id) ? 2 ** (i + 1) : 0), 0);
}

function goodsOf(id: number) {
  return GetLB('recharge_cp').find(id) ?? refuse(NO_SUCH_ORDER);
}

/** Whose purchase it is: "exts" is his id, his level and what the feature has added. */
function buyerOf({ fields }: WebRequest, world: World) {
  const [id = '', , ...extra] = String(fields.exts).split('|');
  const player = world.player(onlyId(id)) ?? refuse(NO_SUCH_ORDER);
  if (role(player).account !== (fields.accountid ?? fields.openid)) refuse(NO_SUCH_ORDER);
  return { player, extra: extra.join('|') };
}

/** What a bill calls them: many are named by nothing but their price. */
const nameOf = ({ name, desc, needMoney }: Row<'recharge_cp'>) =>
  name === `${needMoney}元` ? desc : name;

/** Takes an order. The price is that of the table, whatever the client believes. */
function order(request: WebRequest, world: World) {
  const { player, extra } = buyerOf(request, world);
  const goods = goodsOf(Number(request.fields.goodsid));
  if (!world.features.offers(player, goods.id)) refuse(NOT_FOR_HIM);
  // The order's number says whose it is: he pays although his connection has just been lost.
  const id = `${player.id}-${world.newId()}`;
  // A payment names only the goods: an order that was given up must not be paid by the next one too, nor the next one
  // pass for paid with the last.
  const others = recharge(player).orders.filter((one) => one.goods !== goods.id);
  recharge(player).orders = [...others, { id, goods: goods.id, extra, at: world.now }];
  if (recharge(player).lastPaid?.goods === goods.id) recharge(player).lastPaid = undefined;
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

function payWithMoney(request: WebRequest, world: World) {
  const { player, extra } = buyerOf(request, world);
  const goods = Number(request.fields.goodsid);
  return pay(player, (one) => one.goods === goods && one.extra === extra, takeMoney);
}

function payWithVouchers({ fields }: WebRequest, world: World) {
  const [buyer = ''] = String(fields.orderid).split('-');
  const player = world.player(onlyId(buyer));
  if (!player) return { body: NOTHING_TO_PAY };
  return pay(player, ({ id }) => id === fields.orderid, takeVouchers);
}

/** Pays an order, once; `take` says what he is short of. */
function pay(
  player: Player,
  isMeant: (order: Order) => boolean,
  take: (player: Player, price: number) => string | undefined,
) {
  const { orders, lastPaid } = recharge(player);
  const order = orders.find(isMeant);
  if (!order) return { body: lastPaid && isMeant(lastPaid) ? PAID : NOTHING_TO_PAY };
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
  const { goods, extra, at } = order;
  // The payment counts for the day on which it was paid.
  player.startDay();
  const owned = recharge(player);
  const { needMoney, yb, firstCharge, caiZuan } = goodsOf(goods);
  const isFirst = !owned.bought.includes(goods);
  owned.orders = owned.orders.filter((one) => one.id !== order.id);
  owned.lastPaid = { ...order };
  if (isFirst) owned.bought.push(goods);
  owned.total += needMoney * PER_UNIT;
  owned.today += needMoney * PER_UNIT;
  // Empty cells are no numbers.
  wealth(player)[Value.VCT_YB] += (yb || 0) + (isFirst ? firstCharge || 0 : 0);
  wealth(player)[Value.VCT_RAINBOW_DIAMOND] += caiZuan || 0;
  asPaidFor(player, () => player.world.features.paid(player, goods, extra, at));
}

/** What goods cost, in ingots. */
export const priceInIngots = (goods: number) => goodsOf(goods).needMoney * PER_UNIT;

/** For who has paid for what he has already: its price. */
export function repay(player: Player, goods: number) {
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
