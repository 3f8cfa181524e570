/** Activities, welfare, funds, cards and passes. */

import { attrPairs, int, itemPairs, items, made, optional, text, texts } from '../fields';
import { firstTable, gapTable, table } from '../table';

/** Returns the image of a selected tab. */
function selected(image: string): string {
  return `${image.split('.')[0]}_1.png`;
}

/** Activities. */
export const TplActivityMain = table('hdmain_cp_utf8', 'mainID', {
  mainID: int('主条目|mainId'),
  verNo: int('版本号|verNo'),
  type: int('活动类型|ntype'),
  subType: int('nActivityType'),
  name: text('活动名称'),
  reset: int('重置配置|ResetConfiguration'),
  desc: text('活动内容描述|text1'),
  btnRes: text('页签资源|strBtnPath'),
  btnRes2: made('页签资源|strBtnPath', selected),
  rankType: int('排行榜结算类型|RankkprizeType'),
  ownerType: int('主标签'),
  labIndex: int('组位置'),
  rankID: int('排序条目|sortId'),
  startT: text('开始时间|beginTime'),
  openDay: int('距离开始时间间隔|distanceTime'),
  stayTime: int('持续天数|dureTime'),
  picRes: text('资源图片|strTitlePath'),
  hook: int('主标签'),
  openLev: int('前端用开启等级'),
  iconBlock: int('过渡屏蔽'),
  kuafuRankType: int('跨服排行类型'),
  kuafuType: int('排行类型'),
});

/** Rows of an activity: goals, goods and rewards. */
export const TplActivitySub = table('huodongzi_cp', 'id', {
  id: int(),
  mainID: int(),
  subID: int(),
  type: int(),
  subType: int(),
  param1: int(),
  param2: int(),
  param3: int(),
  param4: int(),
  param4Desc: text(),
  needItems: text(),
  rwd0: text(),
  rwd1: text(),
  /** In place of `rwd0` or of the packs in `desc`, in runs that begin after the first 100 days. */
  laterGoods: text(),
  /** In place of `rwd1` then. */
  laterExtra: text(),
  funcDesc: text(),
  desc: text(),
  bgRes: text(),
  typeImage: text(),
  tabBgRes: text(),
  limitCnt: int(),
});

/** Schedules of activities by platform. */
export const TplHdPlatForm = table('hd_Platform_cp', 'index', {
  index: int('索引'),
  verid: int('版本号'),
  opTime: text('开始时间'),
  edTime: text('结束时间'),
  cutTime: text('截止入榜时间'),
  type: int('活动类型'),
  name: text('活动名称'),
  svrOpDay: int('开服天数'),
});

/** Schedules of cross-server activities. */
export const TplCrossAct = table('kuafuhuodong_cp', 'index', {
  index: int('序号'),
  id: int('类型'),
  start: text('开始时间'),
  end: text('结束时间'),
  btnRes: text('页签资源'),
  btnRes2: made('页签资源', selected),
  version: int('版号'),
  rwdid: int('奖励ID'),
});

/** Rewards of cross-server activities. */
export const TplCrossActRwd = table('kuafuhuodongprize_cp', 'id', {
  id: int('序号'),
  actType: int('跨服活动类型'),
  type: int('榜类型'),
  rank: int('排行榜排名'),
  rwds: text('排行奖励'),
  subGoal: int('替换条件'),
  subRwds: text('替换奖励'),
  /** In place of these in runs that begin after the first 100 days. */
  laterRwds: text(),
  laterSubRwds: text(),
  rwdid: int('奖励ID'),
  param4: int('上榜条件'),
});

/** Servers that are ranked together, by platform. */
export const TplAcRank = table('AcRank_cp', ['platid', 'rank'], {
  platid: int('platid'),
  rank: int('rank'),
  zones: text('zones'),
});

/** Activities with opening hours. */
export const TplOnlineAct = table('serverhuodong_cp', 'id', {
  id: int(),
  name: text(),
  sortID: int(),
  icon: text(),
  bgRes: text(),
  reqLev: int(),
  openDay: int(),
  timeDesc: text(),
  intro: text(),
  openTime: texts(undefined, '|'),
  time: text(),
  timeReady: text(),
});

/** Tabs of the welfare and recharge windows. */
export const Tplpagecontrol = table('yeqiancontrol_cp', 'id', {
  id: int(),
  type: int(),
  order: int(),
  name: text(),
  level: int(),
  vip: int(),
  func: text(),
  openday: int(),
});

/** Rewards for signing in. */
export const TplSign = table('qiandaojiangli_cp', 'index', {
  index: int(),
  rwd1: text(),
  /** In place of it after the server's first 100 days. */
  laterRwd: text(),
  rwd2: text(),
  yb: int(),
});

/** Rewards for the first seven days, free and paid: packs of `xiangoushop_cp` by their 充值档位. */
export const Tpl7DayRwd = table('sevendayprize_cp', 'id', {
  id: int(),
  round: int(),
  index: int(),
  free: int(),
  paid: int(),
});

/** Rewards for time online. */
export const TabkeOnlineRwd = table('zaixian_cp', 'index', {
  index: int('索引'),
  stage: int('阶段'),
  rwd: text('奖励'),
  time: int('时间'),
  deleted: int('deleted'),
});

/** Rewards for watching videos. */
export const TplAdRwd = table('shipingjiangli_cp', 'id', {
  id: int('索引'),
  time: int('观看次数'),
  rwds: items('奖励道具'),
});

/** Gold touches. */
export const TblGold = table('hd_dianjin_cp', 'id', {
  id: int('ID'),
  type: int('类型'),
  cost: attrPairs('消耗资源'),
  times: int('挂机时间'),
  buy: int('购买次数'),
  extraCount: int('活动额外次数'),
});

/** The bun shop. */
export const TplBaozi = table('baozipu_cp', 'index', {
  index: int(),
  server: int(),
  getTimes: text(),
  rwd: text(),
  begainTime: text(),
  endTime: text(),
  randomRwd: text(),
  deleted: int(),
});

/** Rewards for worship. */
export const TplMoBai = table('mobai_cp', 'index', {
  index: int('膜拜次数'),
  rwds: items('奖励'),
  rechargeid: int('充值ID'),
  exp: int('是否奖励经验'),
});

/** Gifts for levels. */
export const TplUpGift = table('UpgradeGoodGift_cp', 'index', {
  index: int('索引'),
  param1: int('等级'),
  rwd: text('奖励'),
});

/** Gifts that an event offers. */
export const TblHitRwd = table('qiyu_cp', 'id', {
  id: int('序号'),
  duration: int('持续时间'),
  price: int('礼包价格'),
  percent: int('返利比'),
  val: int('触发值'),
  type: int('触发类型'),
  actID: int('礼包id'),
  desc: text('礼包说明'),
  name: text('礼包名称'),
  rechargeID: int('充值档位id'),
  open: int('弹出位置'),
  group: int('分组'),
  once: int('绝版'),
  pic: text('分页图'),
  dayReset: int('每日是否重置'),
  imgres: text('立绘图'),
});

/** The day's first recharge. */
export const TplDayCharge = table('dayshouchong_cp', 'id', {
  id: int('序号'),
  type: int('类型'),
  gear: int('档位'),
  rwds: text('奖励'),
  yb: int('需求金额'),
  res: text('页签资源'),
  word: text('页签文字'),
  time: int('时间要求'),
});

/** Recharging on one day. */
export const TplDayLeiChong = table('hd_dayleichong_cp', 'index', {
  index: int(),
  id: int(),
  daysOpen: int(),
  rechargeNum: int(),
  text: text(),
  rwd: text(),
});

/** Recharging on several days. */
export const TplWealLeap = table('hd_jitian_cp', 'id', {
  id: int(),
  round: int(),
  days: int(),
  name: text(),
  yb: int(),
  rwd: text(),
  type: int(),
});

/** The luxury first recharge. */
export const TplLuxuryCharge = table('hd_bigshouchong_cp', 'id', {
  id: int('排序'),
  days: int('累计登陆天数'),
  type: int('累充类型'),
  pic: text('美宣图片'),
  rwds: text('奖励'),
  desc: text('文本'),
  desc2: text('文本2'),
  desc3: text('文本3'),
  yb: int('需求充值金额'),
  tabRes: text('页签图片'),
  season: int('期数'),
  recharge: int('充值id'),
  titleRes: text('标题图'),
  model: int('模型id'),
  castEff: text('施法特效'),
  fullScreenEff: text('全屏特效'),
});

/** Funds. */
export const TplFund = table('jijin_cp', 'index', {
  index: int('排序'),
  type: int('基金类型'),
  grade: int('阶段'),
  order: int('阶段奖励排序'),
  rechargeid: int('充值档位id'),
  desc: text('文字'),
  rwd: text('奖励'),
  req: int('奖励领取条件'),
  res: text('美术宣传图'),
  tabRes: text('页签图'),
  rechargeRes: text('充值价格图'),
  buyRes: text('基金图标'),
  show: texts('展示数值'),
});

/** The month-card fund. */
export const TplIndulgence = table('yuekajijin_cp', 'id', {
  id: int('序号'),
  type: int('类型'),
  round: int('轮数'),
  sort: int('奖励排序'),
  reward: text('可领奖励'),
  discount: int('是否存在折扣'),
  disTime: int('折扣持续时间天'),
  disStep: int('折扣档位'),
  disImg: text('折扣气泡图'),
  chargeStep: int('常规充值档位'),
  chargeActive: text('充值激活奖励'),
  pageImg: text('页签图'),
  backImg: text('背景资源图'),
  text1: text('显示宣传字1'),
  total: int('总价值'),
  immediately: int('立即获得元宝数量'),
  imgDis: text('折扣气泡图'),
  imgBack: text('背景资源图'),
  ratelmg: text('倍数资源'),
});

/** Month cards. */
export const TplMonthCard = table('yueka_cp', 'id', {
  id: int(),
  type: int(),
  times: int(),
  name: text(),
  ybShow: text(),
  ybGet: text(),
  rwds: text(),
  ybTotal: text(),
  days: int(),
  rechargeId: int(),
});

/** Privilege cards. */
export const TplMonthCardNew = table('hd_dayueka_cp_utf8', 'id', {
  id: int('序号'),
  type: int('种类'),
  getType: int('获得方式'),
  name: text('特权卡名称_su8'),
  money: int('金额'),
  dailyRew: optional(itemPairs('可领奖励')),
  getRew: optional(itemPairs('激活奖励')),
  days: int('持续天数'),
});

/** Lifetime gifts, by tier. */
export const ZhongShengTpl = table('zhongshenglibao_cp', ['id', 'tap'], {
  id: int('功能ID'),
  tap: int('档位'),
  rwds: text('奖励'),
  time: int('持续时间'),
  recharge: int('充值ID'),
  imgpic: text('入口图'),
  bg: text('背景图'),
  desc: text('描述'),
  ratio: int('返利比'),
});

/** Gifts that must be claimed in order. */
export const TplLoopGifts = table('shunxulibao_cp', 'index', {
  index: int('索引'),
  type: int('类型'),
  round: int('轮数'),
  order: int('礼包顺序'),
  rwds: items('礼包奖励'),
  rechargeid: int('充值ID'),
  pic: text('底图资源'),
});

/** Gift packs sold for money. */
export const TplRmb = table('rmbgifts_cp', 'id', {
  id: int('充值编号'),
  limitCnt: int('可购买次数'),
  mainID: int('活动主id'),
  mainIDs: text('活动主id'),
  rwd: text('奖励道具'),
  name: text('礼包名称'),
  items1: text('选择道具奖池1'),
  items2: text('选择道具奖池2'),
  items3: text('选择道具奖池3'),
  reset: int('每日重置'),
  order: int('排序'),
  type: int('礼包类型'),
  vip: int('VIP限制'),
  desc: text('礼包描述'),
  tagname: text('标签名称'),
});

/** Gifts for a hundred draws. */
export const TplHundredGift = table('baichouhaoli_cp', 'id', {
  id: int('编号'),
  day: int('天数'),
  round: int('轮数'),
  parm: int('参数'),
  price: int('价格'),
  rwd: items('奖励'),
  desc: text('文本'),
  pic: text('展示图'),
});

/** Gifts for collecting heroes. */
export const TplHeroGather = table('HeroGathering_cp', 'id', {
  id: int('编号'),
  round: int('轮数'),
  parm: int('参数'),
  price: int('价格'),
  rwd: items('奖励'),
  desc: text('文本'),
  pic: text('展示图'),
});

/** Tasks of the descent. */
export const TplHadesTask = table('MingWangJiangLin_cp', 'index', {
  index: int('索引'),
  type: int('任务类型'),
  parm: int('参数'),
  rwd: items('奖励'),
});

/** Grades of the battle passes. */
export const TplReward = firstTable('zhanlingbase_cp', 'index', {
  index: int('排序'),
  grade: int('轮数'),
  type: int('战令类型'),
  order: int('奖励排序'),
  con: int('领取条件值'),
  rechargeid: int('充值类型id'),
  timeType: int('限时类型'),
  isFashion: int('是否皮肤'),
  name: text('积分名称'),
  text: text('激活文本图'),
  bg: text('背景资源图'),
  res: text('对应美宣图'),
  btnRes: text('对应前往图标'),
  free: optional(items('免费奖励')),
  rmb: optional(items('付费奖励')),
  actRwd: optional(items('战令激活奖励')),
  showRwd: optional(items('前端展示奖励')),
});

/** Tasks of the limited battle pass. */
export const TblTimeZL = gapTable('limitzhanlitask_cp', 'id', {
  id: int('序号'),
  mainid: int('活动mainid'),
  type: int('任务分类'),
  round: int('任务轮数'),
  taskID: int('任务子id'),
  rwd: text('积分奖励'),
  name: text('任务名称'),
  desc: text('任务说明'),
  value: int('关键值'),
  action: int('跳转行为'),
  reqType: int('枚举值'),
});

/** Tasks of the hero pass. */
export const TplCardReward = table('yingxiongkaoshang_cp', 'index', {
  index: int(),
  taskType: int(),
  type: int(),
  order: int(),
  day: int(),
  enumVal: int(),
  rwd: items(),
  desc: text(),
  name: text(),
  con: int(),
  gameactionId: int(),
});

/** Rewards for signing in at the game club. */
export const TplGameClubSign = table('qqsign_cp', 'day', {
  day: int('天数'),
  rwds: optional(itemPairs('奖励')),
});

/** Tasks of the game club. */
export const TplGameClubTask = table('qqdaytask_cp', 'id', {
  id: int('索引'),
  type: int('任务类型'),
  needCount: int('需求次数'),
  rwd: optional(itemPairs('奖励')),
  desc: text('文本'),
});
