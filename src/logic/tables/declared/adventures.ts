/** Dungeons, towers, bosses and other PvE modes. */

import {
  attrPairs,
  attrs,
  idCount,
  int,
  ints,
  itemPairs,
  made,
  optional,
  text,
  texts,
} from '../fields';
import { firstTable, gapInRow, gapTable, table, tableWith } from '../table';

/** Daily dungeons. */
export const TplDailyIns = table('richangins_cp_utf8', 'id', {
  id: int('索引'),
  insID: int('副本id'),
  insName: text('副本名称_su8'),
  type: int('副本类型'),
  diff: int('副本难度'),
  diffName: text('难度名称_su8'),
  tuiJianCp: text('推荐战力'),
  freeTime: int('每日免费次数'),
  rwd: text('通关奖励'),
  price: int('单次扫荡价格'),
  res: text('资源图片'),
  tabName: text('页签名称'),
  tabIcon: text('页签icon编号'),
  diffBg: text('难度底图资源'),
  enterLev: int('进入等级'),
});

/** Entries of the daily dungeon hub. */
export const TplTraining = table('clientshowlilian_cp', 'id', {
  id: int(),
  rank: int(),
  sysID: int(),
  rwdPrev: text(),
  bgRes: text(),
  desc: text(),
  sysName: text(),
});

/** Floors of the trial tower. */
export const TplPracticeTower = table('towerprize_cp', 'index', {
  index: int(),
  insID: int(),
  model: int(),
  first4Com: text(),
  rwd4Com: text(),
  type: int(),
  recommandCP: int(),
});

/** Targets of the trial tower. */
export const TplPracticeTowerRwd = table('towertarget_cp', 'index', {
  index: int(),
  desc: text(),
  rwd: text(),
  recommandFloor: int(),
});

/** Floors of the purgatory tower. */
export const TplLianYuTa = table('shiliantaH_cp', 'index', {
  index: int(),
  floor: int(),
  challengeID: int(),
  advisePower: text(),
  Buff1: texts(),
  Buff2: texts(),
  lowRwd: text(),
  highRwd: text(),
});

/** Targets of the purgatory tower. */
export const TplLianYuTarget = table('shiliantaHtarget_cp', 'index', {
  index: int(),
  targetindex: int(),
  desc: text(),
  rwd: text(),
  recommandFloor: int(),
});

/** Floors of the babel tower. */
export const TplTongTianTower = table('tongtianprize_cp', 'index', {
  index: int('索引'),
  insID: int('副本编号'),
  rwd4Com: text('关卡奖励'),
  recommandCP: int('推荐战力'),
});

/** Floors of the endless trial. */
export const TplEndless = table('endlessfight_cp', 'id', {
  id: int(),
  wave: int(),
  firstRwd: text(),
  rwd: text(),
  insID: int(),
  buff1: text(),
});

/** Ranking rewards of the endless trial. */
export const TplEndlessRank = table('endlessfightprize_cp', 'id', {
  id: int(),
  rwd: text(),
});

/** Stages of the expedition. */
export const TplHExpd = gapTable('yuanzheng_cp', 'id', {
  id: int('关卡id'),
  insID: int('副本id'),
  floor: int('层'),
  lev: int('级'),
  infoStr: text('关卡信息'),
  mobRwd: text('普通奖励'),
  eliteRwd: text('精英奖励'),
  mobRwdLoop: text('循环活动普通奖励'),
  eliteRwdLoop: text('循环活动精英奖励'),
  floorRes: texts('地块资源', '|'),
});

/** Buffs of the expedition. */
export const TplHExpdBuff = table('yuanzhengskill_cp', 'id', {
  id: int('主键'),
  grpID: int('锦囊ID'),
  name: text('锦囊名称'),
  desc: text('技能描述'),
  desc1: text('大技能描述'),
  icon: text('锦囊图标'),
  quality: int('锦囊等级'),
  targetType: int('作用目标'),
  skillInfo: text('附带技能'),
});

/** Heroes of the expedition's tavern. */
export const TplHExpdTavern = table('jiuguan_cp', 'id', {
  id: int('主键'),
  job: int('英雄职业'),
  star: int('英雄星级'),
  attr: attrs('外部属性'),
  equipInfo: text('对应装备'),
  runeInfo: text('对应符文'),
  fateInfo: text('对应运势'),
  jewel: texts('挂接灵宝'),
  fairy: texts('挂接神器'),
});

/** Entries of the boss hub. */
export const TplBossEntran = table('fightbosstip_cp', 'id', {
  id: int(),
  rwds: text(),
  desc: text(),
  func: int(),
});

/** Personal bosses (1) and VIP bosses (2). */
export const TplPersonBoss = table('vipboss_cp', ['id', 'type'], {
  id: int(),
  type: int(),
  name: text(),
  reqLev: int(),
  reqVip: int(),
  icon: text(),
  desc: text(),
  insID: int(),
  model: int(),
  cp: int(),
  rwd: text(),
  cleanrwd: text(),
  cleanabel: int(),
  cleanCost: text(),
});

/** World bosses. */
export const TplBossWorld = firstTable('bossinfo_cp_utf8', 'id', {
  id: int('序号'),
  type: int('类型'),
  index: int('索引'),
  modelId: int('BOSS模型'),
  needLevel: int('需求等级'),
  hpMax: int('血量'),
  insID: int('副本ID'),
  bossRefreshTime: int('BOSS刷新时间'),
  condi: idCount('开启条件'),
  name: text('BOSS名称_su8'),
  headId: text('BOSS头像'),
  desc: made('描述文字', (desc) => (desc === '0' ? '' : desc)),
  fightAwards: optional(itemPairs('挑战奖励')),
  killAwards: optional(itemPairs('击杀奖励_展示')),
  icon: text('BOSS头像'),
});

/** Ranking rewards of the multiplayer boss. */
export const TplBossManyRank = table('mbossrank_cp', 'id', {
  id: int(),
  bossIndex: int(),
  rank: int(),
  rwds: text(),
});

/** Bounty bosses. */
export const TblRewardBoss = table('rewardbossbase_cp', 'id', {
  id: int(),
  groupid: int(),
  subgroupid: int(),
  maxhp: int(),
  fightprize: text(),
  killprize: text(),
  name: text(),
  head: text(),
  model: int(),
});

/** Ranking rewards of the bounty boss. */
export const TblRewardBossRank = table('rewardbossrank_cp', 'id', {
  id: int('索引'),
  rank: int('排名'),
  prize: text('奖励'),
});

/** The challenge book. */
export const TplChlgBook = table('tiaozhanshu_cp', 'index', {
  index: int(),
  round: int(),
  roundName: text(),
  chapter: int(),
  bossID: int(),
  rewards: text(),
  res: text(),
  modelBoss: text(),
  nameBoss: text(),
  startTime: int(),
  endTime: int(),
  rwds: text(),
  mapID: int(),
  cp: int(),
  hideBossChapter: int(),
  hideBossEndTime: int(),
  hideChlgGuide: int(),
  gkimg: text(),
});

/** Trees of the peach challenge. */
export const TblPeach = firstTable('pantao_cp', 'index', {
  index: int('索引'),
  rwd: attrPairs('奖励'),
  treeIndex: int('桃树索引'),
  lev: int('等级'),
  order: int('桃子'),
  insId: int('副本ID'),
  recommandCP: int('推荐战力'),
});

/** Stage rewards of the peach challenge. */
export const TblPeachRwd = firstTable('pantaojieduan_cp', 'index', {
  index: int('索引ID'),
  rwd: attrPairs('奖励物品'),
  treeIndex: int('桃树索引'),
});

const territoryTable = tableWith({ first: true, unfit: gapInRow });

/** Areas of the territory fight. */
export const JieDouTypeTpl = territoryTable('Territory_cp', 'id', {
  id: int('领域编号'),
  name: text('领域名称'),
  desc: text('领域描述'),
  res: text('底图'),
  reqCP: int('所需战力'),
  reqLev: int('所需等级'),
});

/** Cities of the territory fight. */
export const JieDouInfoTpl = territoryTable('SeizeTerritory_cp', 'index', {
  index: int('领地编号'),
  type: int('领域编号'),
  pos: int('领地位置'),
  insid: int('副本编号'),
  name: text('领地名称'),
  cp: int('怪物战力'),
  src: attrPairs('挂机资源结算'),
  item: attrPairs('挂机道具奖励'),
  max: int('挂机时间上限'),
  item1: text('期望挂机道具奖励'),
});

/** Parses an amount and its interval in seconds. */
function rateOf(cell: string): number[] {
  return cell.includes('_') ? cell.split('_').map(Number) : [0, 60];
}

/** Permits and their yields. */
export const TplAnBaoXuKe = table('anbaoxuke_cp', 'index', {
  index: int('索引'),
  cond: int('激活所需战令'),
  limit: int('挂机时长上限'), // in seconds
  perCount: made('挂机效率', (rate) => rateOf(rate)[0]),
  perTime: made('挂机效率', (rate) => rateOf(rate)[1]),
  name: text('安保许可名称'),
});

/** Tasks of the permits. */
export const TplAnBaoRenWu = table('anbaorenwu_cp', 'index', {
  index: int('索引'),
  desc: text('任务描述'),
});

/** Cubes whose pieces can be stolen in raids. */
export const TplRaiderMain = table('grabmain_cp', 'index', {
  index: int('索引'),
  type: int('类型'),
  item: int('目标道具'),
  pos1: int('碎片1'),
  pos2: int('碎片2'),
  pos3: int('碎片3'),
  pos4: int('碎片4'),
});

/** Tasks of the raids. */
export const TplGrabTask = table('grabtask_cp', 'index', {
  index: int(),
  type: int(),
  time: int(),
  desc: text(),
  rwd: text(),
});

/** Computer-controlled players to raid. */
export const TplGrabBot = table('grabbot_cp_utf8', 'id', {
  id: int(),
  name: text(),
  lev: int(),
  cp: int(),
  headid: int(),
});

/** Escorts, by quality. */
export const TplEscort = table('yunbiao_cp', 'quality', {
  quality: int('任务品质'),
  taskTime: int('任务时间'),
  taskItem: text('任务奖励'),
  lootItem: text('掠夺奖励'),
  lootItem2: text('掠夺减半'),
  picRes: text('任务图标'),
});

/** Buffs of the escort. */
export const TplEscortBuff = table('yunbiaobuff_cp', 'id', {
  id: int('buffid'),
  buffRes: text('buff图标'),
  buffName: text('buff名称'),
  statusId: int('特殊效果'),
  statusIndex: int('效果参数'),
  dureTime: int('持续时长'),
  beginTime: text('固定时间开启'),
  buffDesc: text('buff描述'),
});

/** The war god's blessings. */
export const TplWorshipAttr = table('godfightattr_cp', 'index', {
  index: int('主键'),
  lev: int('等级'),
  prog: int('升级所需进度'),
  job: int('职业'),
  attr: text('属性'),
  name: text('名称'),
});

/** Offerings to the war god, by job: progress and cost of each. */
export const TplWorshipGoods = table('godfightjisi_cp', 'id', {
  id: int(),
  job: int(),
  goods: ints(undefined, '|'),
  progs: ints(undefined, '|'),
  costs: text(),
});

/** Levels of the war-god boss. */
export const TplGodFightBoss = table('cy_fight_cp', 'id', {
  id: int(),
  lev: int(),
  cp: int(),
  insID: int(),
  /** Rewards for winning and losing a hunt, and for a trial fight. */
  rwd: text(),
  lostRwd: text(),
  trialRwd: text(),
});

/** Groups of the war-god fight, by age of the server. */
export const TplGodFightGroup = table('godfightgroup_cp', 'id', {
  id: int(),
  name: text(),
  daycount: text(),
});

/** Stages of the war-god fight. */
export const TplGodFightStage = table('godfightsaicheng_cp', 'id', {
  id: int(),
  name: text(),
  desc: text(),
});

/** Rewards of the war-god fight. */
export const TplGodFightRwd = table('godfightprize_cp_utf8', 'id', {
  id: int(),
  /** The last rank that gets this reward. */
  place: int(),
  words: text(),
  rwd: text(),
});

/** What players meet on the road of 神秘探险. */
export const TplAdventureEvent = table('adventureevent_cp', 'id', {
  id: int(),
  /** The kind of cell, see `AdventureCell`. */
  kind: int(),
  event: text(),
  img: text(),
  desc: text(),
  /** All goods that the event may bring. */
  preview: text(),
});

/** How these events end. Where an answer has several outcomes, luck decides. */
export const TplAdventureAnswer = table('adventureanswer_cp', 'id', {
  id: int(),
  event: int(),
  answer: int(),
  label: text(),
  words: text(),
  rwd: text(),
});

/** Rewards for the laps of a week. The last row is for all further ones. */
export const TplAdventureRound = table('adventureround_cp', 'id', {
  id: int(),
  reward: text(),
});

/** Fights on that road, by the highest power that the player ever had. */
export const TplAdventureChallenge = table('adventurechallenge_cp', 'id', {
  id: int(),
  score: int(),
  copyid: int(),
  reward: text(),
});

/** The lanterns that walk along, and what each remembers after every lap. */
export const TplAdventureLantern = table('adventurelantern_cp', 'id', {
  id: int(),
  owner: text(),
  lines: texts(undefined, '|'),
});
