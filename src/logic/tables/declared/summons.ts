/** Summons, and the lords with their maids. */

import { idCount, int, ints, items, text } from '../fields';
import { gapTable, table, tableWith } from '../table';

/** Kinds of summons. */
export const TblSummon = tableWith({ unfit: null })('suijicontrol_cp', 'id', {
  id: int('ID'),
  type: int('召唤类型'),
  srcCost: text('资源消耗'),
  itemCost: text('道具消耗'),
  itemCost2: text('心愿抽卡道具'),
  vipLev: int('vip限制'),
  freeCnt: int('免费次数'),
  desc: text('出卡界面描述'),
  boxID: int('对应宝箱id'),
  maxUse: int('最大批量次数'),
  pic: text('背景图片'),
  reCnt: int('重置次数'),
  card: int('保底英雄'),
  rwdRare: text('宝箱稀有奖励预览'),
  rwdGRreat: text('宝箱极品奖励预览'),
  reCount: int('活动重置次数'),
  isTreasure: int('是否是藏宝阁'),
  playAni: int('是否播放抽卡动画'),
  show: int('前端是否展示'),
  itemtype: int('道具类型'),
});

/** Odds of summons. */
export const TplSummonPro = table('zhjiangliyulan_cp', 'index', {
  index: int('索引'),
  type: int('抽卡类型'),
  id: int('道具ID'),
  name: text('道具名称'),
  count: int('道具数量'),
  oppo: int('概率'),
  desc: text('概率文本'),
  star: int('星级'),
  camp: int('阵营'),
  order: int('顺序'),
  openday: int('开服天数'),
});

/** Odds of the wish altar. */
export const TplWishPrev = table('szjiangliyulan_cp', 'id', {
  id: int('索引'),
  cardid: int('道具ID'),
  camp: int('阵营'),
  star: int('星级'),
  oppo: int('概率'),
  name: text('商品名称'),
  num: int('道具数量'),
  openday: int('开服天数'),
});

/** Heroes that can be selected at the wish altar. */
export const TplSelWish = table('zixuanxuyuan_cp', 'index', {
  index: int(),
  sumType: int(),
});

/** Free ten-fold summons, four per round. */
export const TplCrazyTen = table('crazyten_cp', 'index', {
  index: int(),
  showType: int(),
  stage: int(),
  level: int(),
  name: text(),
  desc: text(), // in the first row of a round: three texts joined by "#"
});

/** Pools of the limited summon. */
export const TplLimitSummon = table('xianshizhaomu_cp', 'index', {
  index: int('索引'),
  nor: int('版本类型'),
  loop: int('是否循环赛季'),
  id: int('伙伴ID'),
  cardid: int('伙伴展示ID'),
  sign: int('伙伴标识'),
  pro: int('产出概率'),
  periods: int('期数'),
  time: int('持续天数'),
  star: int('星级条件'),
  giftId: int('礼包组ID'),
});

/** Gifts of the limited summon. */
export const TplLimitSummonGift = table('zhaomulibao_cp', 'id', {
  id: int('索引'),
  group: int('礼包组ID'),
  index: int('槽位ID'),
  diamond: int('消耗元宝'),
  rechargeId: int('充值id'),
  limit: int('限购次数'),
  type: int('重置类型'),
  reward: text('道具奖励'),
});

/** Progress rewards of the limited summon. */
export const TplLimitSummonPro = table('zhaomujindu_cp', 'index', {
  index: int('索引'),
  id: int('格子ID'),
  pro: int('招募进度'),
  periods: int('招募期数'),
  rwd: items('进度奖励'),
  nor: int('版本类型'),
});

/** Odds of the limited summon, by day. */
export const TplSummonProb = table('xianshigailv_cp', 'index', {
  index: int('索引'),
  day: int('天数'),
  type: int('类型'),
  rwd: items('道具id'),
  prob: int('概率'),
});

/** Lords, by grade. */
export const TplChar = gapTable('chaowu_base_cp', 'id', {
  id: int('索引'),
  grade: int('阶数'),
  relicID: int('主角ID'),
  name: text('名称'),
  gradeName: text('境界名称'),
  icon: text('图标资源'),
  skin: text('图片资源'),
  uiModelC: text('展示模型_衣服'),
  uiModelW: int('展示模型_武器'),
  sceneEff: int('战斗模型_衣服'),
  sceneEffW: int('战斗模型_武器'),
  baseAttr: text('基础属性'),
  growAttr: text('成长属性'),
  maxLev: int('上限等级'),
  actSkillGrp: int('解锁改造阶数'),
  desc: text('定位'),
  tasks: text('激活任务'),
  sound: text('语音资源'),
  rwd: text('奖励'),
  story: text('故事详情'),
  motto: text('人物名言'),
  idelmodel: text('待机大模型'),
});

/** Levels of a lord. */
export const TplRelicExp = table('chaowu_shengji_cp', ['id', 'lev'], {
  id: int('神器ID'),
  lev: int('神器等级'),
  index: int('索引ID'),
  name: text('神器名称'),
  attr: text('属性'),
  expattr: text('经验属性'),
  costitem: text('升级物品消耗'),
  costres: text('升级资源消耗'),
  expcost: text('直接升级经验'),
  cost: int('升级所需经验'),
  getexp: text('获得经验'),
});

/** Remoulded skills of a lord. */
export const TplRelicSkill = table('chooseskill_cp', 'id', {
  id: int('改造id'),
  pos: int('位置'),
  relicID: int('所属科技类型'),
  charGrade: int('主角卡阶数'),
  gradeIndex: int('阶数索引'),
  isActive: int('是否主动技能'),
  icon: text('界面图标'),
  name: text('改造名称'),
  actAttr: text('解锁固定属性'),
  actScale: text('解锁系数属性'),
  desc: text('效果描述'),
  skillInfo: ints('技能'),
});

/** Evolved skills of a lord. */
export const TplLordJinHua = gapTable('chaowu_jinhua_cp', 'index', {
  index: int('索引id'),
  type: int('类型'),
  skillid: int('技能id'),
  skilllev: int('技能等级'),
  baseskill: int('初始技能'),
  beforeskill: int('前置技能id'),
  beforeskilllev: int('前置技能等级'),
  cost: text('解锁消耗'),
});

/** Formation arrays unlocked by lords. */
export const TplLordArray = table('leadrolezhenfazhu_cp', 'id', {
  id: int(),
  name: text(),
  icon: text(),
});

/** The lord's formation arrays, by level. */
export const TplZhenFa = table('leadrolezhenfa_cp', ['id', 'lev'], {
  id: int(),
  lev: int(),
  skillCard: text(),
  skillLord: text(),
  desc: text(),
});

/** Maids. */
export const TplMaid = table('shinv_cp', 'id', {
  id: int('索引'),
  relic: int('所属主公'),
  name: text('侍女名称'),
  model: text('侍女资源'),
  icon: text('侍女头像'),
  favor: text('需要礼物'),
  desc: text('文本显示'),
  sound: text('语音'), // one is chosen at random, joined by "|"
  daycnt: int('每日点击次数'),
});

/** Training of a maid. */
export const TplRelicPrac = table('xiulianbase_cp', 'id', {
  id: int(),
  openDay: int(),
  relic: int(),
  way: int(),
  itemGet: text(),
  itemGetMul: text(),
  itemGetMul1: text(),
  reqMoney: idCount(),
  reqMoney1: idCount(),
});

/** Ways to spend time with a maid. */
export const TplGeJu = table('geju_cp', 'id', {
  id: int(),
  name: text(),
  icon: text(),
  hours: int(), // cooldown
  desc: text(),
});

/** Favour of a maid. */
export const TplHaoGan = table('haogan_cp', ['id', 'lev'], {
  id: int(),
  lev: int(),
  exp: int(),
  desc: text(),
});

/** Gifts for a maid. */
export const TplDaShang = table('dashang_cp', 'index', {
  index: int('索引'),
  itemid: int('道具'),
  cont: int('贡献'),
  rwd: int('打赏奖励'),
  eff: int('打赏特效'),
});

/** Levels reached with gifts. */
export const TplDaShangLev = table('dashangdengji_cp', 'lev', {
  lev: int('等级'),
  cont: int('所需贡献'), // total
  attr: text('属性'),
});

/** Rewards for the most generous donors. */
export const TplDaShangRank = table('dashangpaihang_cp_utf8', 'id', {
  id: int('索引'),
  rank: int('排名'),
  rwds: text('奖励'),
  param4: int('上榜条件'),
});
