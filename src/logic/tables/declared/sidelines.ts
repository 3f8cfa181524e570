/** The garden, the bounty dispatch and other minor features. */

import { attrPairs, int, intAt, items, made, optional, picture, text, texts } from '../fields';
import { gapTable, table, tableWith } from '../table';

/** Soils of the garden, with their upgrade costs. */
export const TplFarm = table('farm_tudi_cp', 'index', {
  index: int('土地编号'),
  preType: optional(texts('种子编号', '|')),
  type: optional(texts('显示种植类型', '|')),
  cost: optional(attrPairs('升级消耗')),
  rate: int('收益显示'),
  cd: made('显示cd', (seconds) => parseInt(seconds, 10) * 1000), // in ms
  icon: picture('土地资源图片'),
  name: text('土地名称'),
});

/** Unlock conditions of plots. */
export const TplFarmOpen = table('farm_open_cp', 'index', {
  index: int('区块编号'),
  id: int('初始土地编号'),
  type: int('解锁类型'),
  con: int('解锁条件'),
  tip: text('解锁提示'),
});

/** Seeds. */
export const TplFarmSeed = table('farm_zhongzi_cp', 'index', {
  index: int('索引'),
  id: int('种子编号'),
  quality: int('种子品质'),
  rate: int('进阶概率'),
  count: int('种植次数'),
  reqQua: int('需要土地品质'),
  pre: int('特权种子'),
  icon: picture('种子图标'),
  iconEff: int('种子特效'),
  name: text('种子名称'),
  name2: text('种子简称'),
  icon1: picture('植物资源'),
  quaName: picture('品质名称'),
  desc: text('描述'),
  preDesc: text('特权收益描述'),
  con: text('解锁条件'),
  itemCost: optional(items('刷新消耗')),
  srcCost: optional(attrPairs('刷新消耗资源')),
  totalItemCost: optional(attrPairs('总刷新消耗')),
  totalSrcCost: optional(attrPairs('总资源消耗')),
});

/** Harvests. */
export const TplFarmRwd = table('farm_jiangli_cp', 'ii', {
  ii: int('索引'),
  index: int('土地编号'),
  id: int('种子编号'),
  quality: int('种子品质'),
  landQua: int('需要土地品质'),
  cd: int('CD时间'),
  rwd: optional(items('奖励物品')),
  preRwd: optional(items('月卡奖励物品')),
  icon: picture('种子资源图片'),
  desc: text('收益描述'),
  preDesc: text('月卡收益描述'),
});

/**
 * Declares tables like `table` does, but with its own `unfit` function, which builds a message
 * from the table and the row; the Chinese text says that the config table has gaps. `TplOrder` is
 * declared through it, and its cells matter beyond display: `rwds` keeps the whole reward text,
 * while `itemid` and `num` are read from the same column and cover just the first reward. For
 * "1001_5|1002_3" the split at "_" gives "1001", "5|1002" and "3", so `itemid` is 1001 and `num`
 * is 5, as parsing stops at "|". An empty reward cell makes both NaN.
 */
const orderTable = tableWith({ unfit: (table, row) => `配置表有空缺${table}==>${row}` });

/** Orders of the bounty dispatch. */
export const TplOrder = orderTable('waimaiorder_cp', 'id', {
  id: int('订单id'),
  type: int('任务类型'),
  name: text('任务名'),
  quality: int('品质'),
  rwds: text('奖励'),
  extraRwds: text('额外奖励'),
  energy: int('所需精力值'),
  time: int('所需时间'),
  cardSign: int('英雄要求'),
  reqQua: int('英雄星级要求'),
  reqType: text('伙伴类型要求'),
  maxNum: int('最大派遣数量'),
  desc: text('品质描述'),
  num: intAt('奖励', 1),
  itemid: intAt('奖励', 0),
});

/** Number of orders of each quality per hundred. */
export const TplOrderRate = table('waimaiqua_rate_cp', 'quality', {
  quality: int('品质'),
  rate: int('概率'),
});

/** Goods of the mystic shop. */
export const TplMyShop = table('shenmishop_cp', 'id', {
  id: int('索引ID'),
  openday: int('开服天数'),
  type: int('类型'),
  goodsInfo: text('物品和数量'),
  name: text('物品名称'),
  costType: int('货币类型'),
  costNum: int('货币数量'),
  discount: text('商品折扣'),
});

/** Odds of the mystic shop. */
export const TplTurnTablePre = table('zhuanpanyulan_cp', 'index', {
  index: int(),
  type: int(),
  kfdaynum: int(),
  probability: int(),
  dwBaseId: int(),
});

/** Belief, by kind and level. */
export const BeliefEXE = table('xinyang_cp', 'index', {
  index: int(),
  Name: text(),
  Type: int(),
  Lv: int(),
  Rank: int(),
  RankName: text(),
  NoticeRank: text(),
  TypeName: text(),
  TypeBg: text(),
  TypeImgTitle: text(),
  Pos: text(),
  TopLimit: int(),
  WishItem: text(),
  LightItem: text(),
  AttrLv: text(),
  NextLvAttr: text(),
  LightRwd: text(),
  LightRwdRound: int(),
  randomRwd: text(),
  ShowRwd: text(),
  ShowPos: int(),
  TypeLvImg: text(),
  TypeTitle2: text(),
  ShimmerVal: int(),
  deleted: int(),
});

/** Rewards of the lucky star. */
export const TblJiXingGaoZhao = table('jixinggaozhao_cp', 'num', {
  num: int('个数'),
  rwd: text('奖励'),
});

/** Limits for pills, by star. */
export const TblPellet = gapTable('danyao_cp', 'id', {
  id: int('英雄星级'),
  attr: attrPairs('使用丹药上限'),
});
