/** Recharge, VIP levels, shops and trade. */

import { GetLB } from '../CmnTable';
import { always, attrMap, attrPairs, attrs, int, items, made, text, texts } from '../fields';
import { game } from '../game';
import { IntPair } from '../IntPair';
import { firstTable, gapTable, table } from '../table';

/**
 * Parses pairs of day and value, and returns the value for the server's age; values decrease as it
 * gets older.
 */
function byServerAge(pairs: string): number {
  return IntPair.parseToArray(pairs).find((pair) => pair.first >= game.openDay())?.second ?? 0;
}

/** Goods sold for money. */
export class TplReCharge extends table('recharge_cp', 'id', {
  id: int('编号|id'),
  name: text('名称'),
  needMoney: int('需要金额|needMoney'),
  yb: int('获得元宝'),
  resID: text('展示图片id'),
  firstCharge: int('首充赠送元宝'),
  actID: int('对应活动id'),
  desc: text('备注'),
  chargeType: int('付费类型'),
  channelType: int('渠道类型'),
  caiZuan: int('获得彩钻'),
  extra: text('赠送彩钻'), // by server age: "7_300|30_100" is 300 up to day 7, 100 up to day 30
  canPayCai: int('可彩钻购买'),
}) {
  /** Returns the bonus of coloured diamonds. */
  static getExtraCount(goods: { extra: string } | undefined): number {
    return byServerAge(goods?.extra ?? '');
  }

  /** Returns the number on the badge for the bonus. */
  static getExtraImage(): number {
    return byServerAge(GetLB('globalvalue_cp').getDetail(1066)?.strValue ?? '');
  }
}

/** VIP levels. */
export const TplVipBase = table('vipbase_cp', 'level', {
  level: int('vip等级'),
  privilege: text('特权描述'),
  recharge: int('充值元宝数量'),
  reward: text('奖励礼包'),
  slotLimit: int('增加背包格上限'),
  dailyInsTime: int('日常副本每日购买次数'),
  quickHuntChance: int('快速战斗可购买次数'),
  bonusHuntT: int('冒险额外累计时长'),
  huntExpRate: int('时长累计经验加成'),
  huntGoldRate: int('时长累计金币加成'),
  huntHeroexpRate: int('时长累计英雄经验加成'),
  privilegeCnt: attrPairs('特权枚举'),
  privDic: attrMap('特权枚举'),
  dailyRwd: text('每日福利'),
  gold: int('点金额外加成'),
  maxEnergy: int('寻宝精力上限'),
  attr: attrs('属性'),
});

/** VIP gifts. */
export const TplVipGift = table('viplibao_cp', 'id', {
  id: int(),
  vip: int(),
  money: int(),
  orig: int(),
});

/** Goods of the mall and all other shops with fixed stock. */
export const TplShop = gapTable('shangcheng_cp', 'id', {
  id: int('索引'),
  dwBaseId: int('物品'),
  name: text('物品名称'),
  type: int('商店类型|btShopType'), // shop: 5 is for daily goods, 8 for points
  moneyType: int('货币类型'), // resource; goods paid for with an item use `itemCost`
  price: int('物品价格'),
  shopName: text('商城名称'),
  dwCount: int('单次购买获得物品数量'), // count per purchase
  singleBuyMax: int('单次购买最大数量'),
  limit: int('限购次数'), // 0 for unlimited
  passReset: int('限购跨天是否重置'),
  resetType: int('重置类型'), // restocked: 1 daily, 2 weekly, 3 monthly, 0 never
  typeName: text('类型名称'),
  ptTab: int('积分子标签'), // which of the shops for points
  ptTabName: text('子标签名称'),
  count: text('图片ID'), // label on the corner, such as "9折"
  canReset: int('是否可手动重置'),
  resetCost: texts('手动重置消耗'),
  superItem: int('vip特权商品'),
  itemCost: text('兑换所需道具及数量'),
  reqLadder: int('天梯场次限定'),
  func: int('功能id'),
  openLev: int('开启等级'),
  openDay: text('开服天数'),
  wxBlock: int('微信屏蔽'),
  unlockType: int('解锁类型'),
  unlockNum: int('解锁参数'),
  yeqian: text('区分页签'),
});

/** Shops with a changing stock. */
export const TplRandShop = table('randomshop_cp', 'id', {
  id: int(),
  lev: int(),
  type: int(),
  type2: int(),
  shopName: text(),
  items: text(),
  resetType: int(),
  resetCost: text(),
  dwOpenLev: int(),
  dwOpenDay: int(),
  cost1: int(),
  cost2: int(),
  ptTab: int(),
  tabName: text(),
  free: int(),
  resetTime: int(),
  freeTime: int(),
});

/** Goods that these shops choose from. */
export const TplRandShopPack = table('shoppack_cp', 'id', {
  id: int(),
  packID: int(),
  items: text(),
  cost1: int(),
  cost2: int(),
});

/** Packs of the privilege shop. */
export const TplSPMall = table('tequanshop_cp', 'id', {
  price: int('礼包价格'),
  id: int('礼包id'),
  level: int('开启等级'),
  pic: text('标签图片'),
  pic2: made('标签图片', (pic) => pic.replace('.', '_1.')),
  time: int('存续时间'),
  desc: text('说明'),
  rwds: items('物品奖励'),
  privs: attrMap('激活特权'),
  eiky: int('永久激活次数'),
});

/** Packs that grant a privilege. */
export const TplChoiceness = table('daijingxuan_cp', 'index', {
  index: int(),
  type: int(),
  day: int(),
  reqVip: int(),
  rechargeid: int(),
  limit: int(),
  name: text(),
  rwd: text(),
  rwd2: text(),
  desc: text(),
  tabRes: text(),
  prePrice: text(),
  contain: text(),
  nowPrice: int(),
});

/** Limited-time packs. */
export const TplLimitShop = firstTable('xiangoushop_cp', 'index', {
  index: int('序号'),
  type: int('类型'),
  openTime: text('开启时间段'),
  price: text('价格'),
  nrechargeid: int('充值档位'),
  reward: items('奖励道具'),
  count: int('限购次数'),
  name: text('礼包名称'),
  contain: text('关联礼包'),
  isPakBuy: int('是否打包购买'),
  shiChang: int('打包购买时长'),
  vipLimit: int('vip限制'),
  group: always(0),
});

/** Skins for sale. */
export const TplFashionShop = table('fashionshop_cp', 'id', {
  id: int(),
  belong: text(),
  fashionID: int(),
  bgRes: text(),
  advRes: text(),
  storyID: text(),
  discPrice: text(),
  origPrice: text(),
  discGoodsID: int(),
  origGoodsID: int(),
  rwd: text(),
  limitT: int(),
  duraT: int(),
  discDuraT: int(),
  type: int(),
  discnt: text(),
  OpT: int(),
});

/** Goods of the market. */
export const TplNeonItem = table('huodongwupin_cp', 'id', {
  id: int('物品ID'),
  name: text('名称'),
  icon: text('图标'),
  value: int('稀有度'),
  state: int('状态'),
  price: int('估价'),
  desc: text('描述'),
});

/** Deals of the market. */
export const TplShiJian = table('shijian_cp', 'id', {
  id: int('事件ID'),
  name: text('事件名称'),
  type: int('事件类型'),
  value: int('事件价值'),
  price: text('价格'), // possible offers: "10_20|30_40"
  patience: int('耐心值上限'),
  refreshText: text('事件刷新文本'),
  failtext: text('出价失败文本'),
  suctext: text('出价成功文本'),
  npc: text('NPC名称'),
  model: int('NPC立绘'),
  itemid: int('物品ID'),
  rwd: text('原石产出'),
  limit: int('触发门槛'),
});

/** Exchanges of heroes. */
export const TblHuoBanJiaoHuan = table('huobanjiaohuan_cp', 'idx', {
  idx: int('主键ID'),
  type: int('类型'),
  name: text('伙伴名称'),
  cardid: int('伙伴ID'),
  chance: int('刷出概率'),
  camp: int('阵营需求'),
  zizhi0: int('交换伙伴1强度'),
  zizhi1: int('交换伙伴2强度'),
  zizhi2: int('交换伙伴3强度'),
  tip: text('交换提示'),
  refreshNotice: int('刷新是否公告'),
  SuccessNotice: int('交换是否公告'),
  deleted: int('deleted'),
});
