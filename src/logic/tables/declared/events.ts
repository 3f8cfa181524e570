/** Limited-time events. */

import { int, items, made, text } from '../fields';
import { gapTable, table } from '../table';

/** Pools of the lottery with selectable prizes. */
export const TplFestDisc = table('zixuanchoujiang_cp', 'id', {
  id: int('奖池id'),
  rwds: text('可选大奖'),
  maxcnt: int('保底次数'),
  cost: text('抽奖道具'),
});

/** Parses item, count and limit of each prize: "1001_5_2|1002_1_1". */
const grandPrizes = (pool: string) =>
  pool.split('|').map((prize) => {
    const [id = 0, count = 0, limit = 0] = prize.split('_').map(Number);
    return { id, count, limit };
  });

/** Pools of the card flip. */
export const TplOptionFanPai = table('hd_zixuanfanpai_cp', 'index', {
  index: int('序号'),
  loop: int('轮次'),
  type: int('类型'),
  bigRwds: made('可选大奖奖池', grandPrizes),
  normalRwds: items('一般奖池'),
  costItem: text('单次翻牌消耗道具'),
});

/** Lucky boxes. */
export const TplLuckyBox = table('mofabaohe_cp', 'index', {
  index: int('索引'),
  chargeID: int('充值id'),
  endDay: int('开启时间'),
  rwds: text('进度奖励'), // days, item and count: "3_1001_5|7_1002_1"
});

/** Chests to open. */
export const TplBaoXiang = gapTable('baoxiang_cp', 'index', {
  index: int('编号'),
  name: text('名称'),
  item: int('对应道具'),
  score: int('获得积分'),
  ticket: int('随机奖池'),
  desc: text('文本'),
  imgpic: text('图片资源'),
  model: int('开箱模型'),
  action: text('施法特效'),
  sound: text('配音id'),
});

/** Rewards for the number of opened chests. */
export const TplBaoXiangScore = gapTable('baoxiangjifen_cp', 'index', {
  index: int('编号'),
  item: int('奖励'),
  score: int('需要积分'),
});

/** The ring of the fate treasure. */
export const TplFateTreasure = table('fatebaozang_cp', 'id', {
  id: int(),
  phase: int(),
  rwd: text(),
});

/** The board of the dice game. */
export const TplShake = table('yaoyiyao_cp', 'id', {
  id: int(),
  phase: int(),
  rwd: text(),
});

/** Prizes and costs of the wheels. */
export const TplTurnTable = table('zhuanpanitems_cp', 'index', {
  index: int(),
  lev: int(),
  daycount: int(),
  type: int(),
  items: text(),
  pos: int(),
  cost: int(),
  src1: text(),
  src10: text(),
  vip: int(),
});

/** Rewards for the number of spins. */
export const TplTurnTableRwd = table('zhuanpanpoint_cp', 'index', {
  parm: int(),
  index: int(),
  type: int(),
  rwd: items(),
  luck: int(),
});

/** The carnival's bounties. */
export const TplKuangHuan = table('kuanghuanXsjl_cp', 'id', {
  id: int('编号'),
  day: int('天数'),
  damage: int('伤害'),
  rwd: items('奖励'),
  bossid: int('副本id'),
});

/** The beast lord. */
export const TplShouLing = table('shoulingtiaozhan_cp', 'id', {
  id: int('ID'),
  boss: int('首领ID'),
  mapid: int('副本编号'),
  name: text('首领名称'),
  cost: text('挑战消耗'),
  skill: text('首领额外技能'),
  rwd: text('伤害档位奖励'), // by required damage: "1000:2001_1|5000:2001_3"
  showrwd: text('奖励展示'),
  desc: text('buff描述'),
  damage: made('伤害档位奖励', (tiers) => tiers.split('|').map((tier) => parseInt(tier, 10))),
});

/** Tasks of the bridge meeting. */
export const QixiTbl = table('qirirenwu_cp', 'index', {
  index: int('索引'),
  xuhao: int('序号'),
  Day: int('天数'),
  TaskType: int('任务类型'),
  RechargeID: int('充值id'),
  Nparm: int('关键值'),
  Rwd: text('任务奖励'),
  Desc: text('任务描述'),
});

/** Costs of the yin-yang change. */
export const TplYYTrans = table('yingyangzhuanhuan_cp', 'id', {
  id: int('索引'),
  star: int('星级'),
  cost: text('消耗道具'),
  camp: int('阵营'),
});

/** Exchanges of treasures. */
export const TplJewelTrans = table('lingbaozhihuan_cp', 'id', {
  id: int('序号'),
  zy: int('阵营'),
  level: text('等级'),
  itemID: int('道具id'),
  cost: text('消耗道具数量'),
  muchcost: text('额外消耗'),
  pic: text('美术图'),
  type: int('类型'),
});

/** Stages of the hero trial. */
export const TplCardPrac = table('shilianins_cp', 'index', {
  index: int(),
  chapter: int(),
  stage: int(),
  fightId: int(),
  txt: text(),
  rwd: items(),
  preCard: text(),
  helpCard: text(),
  pCard: text(),
  overturn: int(),
  openDay: int(),
  Section: text(),
});

/** Stages of the guild trial. */
export const TeamshilianTpl = table('shilianjuntuan_cp', 'index', {
  index: int(),
  lev: int(),
  stage: int(),
  fightId: int(),
  txt: text(),
  preCard: text(),
  helpCard: text(),
  pCard: text(),
  rwd: items(),
  remark: text(),
});

/** Bonuses for owning the hero of the trial. */
export const TplSLBuff = table('shilianbuff_cp', 'index', {
  index: int(),
  Lev: int(),
  cardid: int(),
  buffid: int(),
  desc: text(),
  remark: text(),
});

/** Switches and portals of the story map. */
export const TplMapEntity = table('storykaiguan_cp', 'index', {
  index: int('开关id'),
  res: text('状态资源'),
  switchEff: text('切换特效'),
  type: int('开关效果'),
  param: text('开关参数'),
  toMap: text('跳转地图'),
  toPosition: text('跳转锚点'),
  showName: text('显示名称'),
});

/** Characters of the story map. */
export const TplStoryNpc = table('storynpc_cp', 'index', {
  index: int('NPCid'),
  name: text('名称'),
  headInfo: text('头顶显示名称'),
  model: text('模型'),
  talkContent: text('聊天内容'),
  rwd: text('采集收益'),
  hide: text('显示NPC'),
});
