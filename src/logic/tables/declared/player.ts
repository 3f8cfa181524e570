/** The player: functions, levels, tasks, chat, avatars and titles. */

import { GetLB } from '../CmnTable';
import { always, computed, int, ints, made, optional, real, text, texts } from '../fields';
import { gapTable, table } from '../table';

/** Unlock conditions of functions. */
export const TplFuncOpen = table('gongneng_cp', 'funcID', {
  funcID: int('功能ID|FuncID'),
  funcName: text('功能名称|Functionname'),
  neednotice: int('是否预告|neednotice'),
  needPass: int('主线关卡'),
  dwOpenLevel: int('开启等级|dwOpenLevel'),
  daysOpen: int('开服天数'),
  reqVip: int('VIP开启等级'),
  idAfterOpen: int('功能开启后引导编号'),
  funcDesc: text('功能简述'),
  enableImg: text('预览图片'),
  worldLev: int('世界等级'),
  rwd: text('开启奖励'),
  openSoon: int('敬请期待'),
  maxStar: int('历史最高英雄星级'),
  cretroleday: int('创角天数'),
});

/** Steps of the tutorial. */
export const TplGuide = gapTable('yindao_cp', 'guideID', {
  guideID: int('引导id'),
  nextID: made('后置引导id', (id) => parseInt(id, 10) || 0),
  offlineTo: int('离线挂机引导'),
  teamID: int('组ID'),
  guideType: int('类型'),
  prog: int('步骤'),
  type: int('引导类别'),
  toNextCD: int('自动下一步倒计时'),
  forceGuide: int('是否强制点击'),
  dir: int('对话框方向'),
  itemID: always(0),
  offX: int('x偏移'),
  offY: int('y偏移'),
  selectIndex: int('选中索引'),
  showSkipT: int('跳过时间'),
  close2Next: int('关闭面板进入下一步'),
  /** Completes the step once this panel is open, or this quest is complete. */
  wantedPage: text('目标面板'),
  wantedQuest: int('目标任务'),
  /** In the first step of a feature's tutorial: when the player needs no lesson any more. */
  known: text('学会条件'),
  /** The same: the feature that must be open, see `gongneng_cp`. */
  opensWith: int('所需功能'),
  /**
   * What the player needs for this step; see `render/guide/lessons.ts`. Without it, the tutorial
   * continues after the last step of the lesson.
   */
  needs: text('前提'),
  lessonEnd: int('前提不足略过到'),
  gameAct: int('行为id'),
  qipaox: int('气泡x偏移'),
  qipaoy: int('气泡y偏移'),
  closeOther: int('触发关闭所有面板'),
  words: text('引导文字'),
  uiName: text('面板名'),
  compName: text('引导控件名'),
  cellItem: text('list内控件名'),
  sound: text('音频编号'),
  speakerID: text('引导师标识'),
  speakerName: text('引导师名称'),
  speakerPort: text('引导师头像'),
  bbWords: text('气泡文字'),
});

/** Player levels. */
export const TplExp = gapTable('jingyan_cp', 'index', {
  index: int('索引'),
  level: int('等级'),
  upLevRwd: text('升级奖励'),
  hand: always(0),
  maxStore: always(0),
  guideID: int('触发引导id'),
  funs: always(''),
  lvlUpExp: real('升级所需经验'),
  WishExp: int('膜拜经验'),
  needopen: int('是否通知'),
});

/** Main tasks. */
export const TplMainTask = table('renwu_cp', 'id', {
  id: int('任务id'),
  type: int('任务类型'),
  condition: int('任务完成条件'),
  parm1: int('额外参数1'),
  parm2: int('额外参数2'),
  lastTask: int('前置任务'),
  nextTask: int('下个任务id'),
  gameactionID: int('行为'),
  guildStart: int('接取触发引导组'),
  guildEnd: int('完成触发引导组'),
  index: int('索引'),
  name: text('任务名称'),
  desc: text('任务描述'),
  src: text('奖励资源'),
  rwd: text('奖励物品'),
});

/** Daily and weekly targets. */
export const TplDailyTask = table('daymubiao_cp', 'index', {
  index: int('Index'),
  type: int('目标类型'),
  cnt4Cpl: int('完成次数'),
  name: text('目标名称'),
  rwd: text('奖励'),
  liveless: int('活跃度'),
  gameactionID: int('面板行为'),
  panelType: int('任务类型'),
  funid: int('开启条件'),
});

/** Chests for daily and weekly activity. */
export const TplTaskRwd = table('meirijiangli_cp', 'index', {
  index: int('Index'),
  liveless: int('活跃值'),
  rwd: text('奖励道具'),
  showItem: text('奖励展示'),
  type: int('任务类型'),
});

/** Prestige levels. */
export const TplShengWang = gapTable('shengwang_cp', 'lev', {
  lev: int('声望等级'),
  cost: int('升级需要声望点'),
  rwd: text('道具奖励'),
  attr: text('属性奖励'),
  unlockcard: int('解锁主角'),
  showattr: int('是否显示属性'),
  lookattr: text('显示属性'),
});

/** Rules of the chat channels. */
export const TplChatCfg = table('chatbase_cp', 'id', {
  id: int('聊天id'),
  type: int('聊天类型'),
  reqLev: int('聊天需要等级'),
  reqGold: int('聊天需要金币'),
  reqZq: int('聊天需要真气'),
  reqTime: int('聊天间隔时间'),
  limit: int('字符限制'),
  chatID: int('ID'),
  reqProop: int('聊天需要道具'),
  reqVip: int('vip限制'),
  typeName: text('类型名称'),
});

/** Chat bubbles. */
export const TplChatBubble = table('talkpao_cp', 'id', {
  id: int('聊天气泡ID'),
  name: text('聊天气泡名称'),
  sort: int('聊天气泡排序'),
  img: text('聊天气泡图片'),
  ani: text('聊天气泡特效'),
  desc: text('聊天气泡说明'),
  attr: text('增加属性'),
  time: int('聊天气泡时长'),
  action: int('跳转面板'),
  show: int('获得前显示'),
  type: int('混服枚举'),
  subtype: int('气泡样式'),
  eff: text('聊天气泡特效'),
  color: text('文本色值'),
});

/** Provinces and cities of the same-city chat. */
export const TplCityChat = table('tongshengchat_cp', 'id', {
  id: int('序号'),
  provinceID: int('省份ID'),
  cityID: int('城市ID'),
  province: text('省份名称'),
  city: text('城市名称'),
});

interface Look {
  id: number;
  type: number;
  reqVIP: number;
  reqFashion: number[];
  reqHero: number;
  reqStar: number;
}

/** Kind of avatars that come with a skin. */
const OF_SKIN = 3;

function isFree(look: Look): boolean {
  if (look.reqVIP) return false;
  return look.type === OF_SKIN ? !look.reqFashion.length : look.reqHero === 0;
}

/** Returns the hero of an avatar: the one that unlocks it, otherwise the first with its sign. */
function heroOf(look: Look): string | number | undefined {
  if (look.reqHero && look.reqStar) return `${look.reqHero}${`${look.reqStar}`.padStart(2, '0')}`;
  if (look.type !== 0) return undefined;
  return GetLB('cards_cp').where({ sign: look.id })[0]?.id;
}

/** Avatars: portraits and models. */
export const TplFeature = table('waiguan_cp', 'id', {
  id: int('索引'),
  head: text('头像ID'),
  sceneModel: int('场景模型ID'),
  uiModel: int('面板模型ID'),
  attrs: text('是否增加属性'),
  reqVIP: int('解锁VIP等级'),
  reqFashion: ints('解锁需要时装', '|'),
  type: int('星级类型'),
  reqHero: int('解锁条件'),
  reqStar: int('解锁星级'),
  req: computed((look: Look) => [look.reqHero, look.reqStar]),
  headFrame: text('头像框ID'),
  effStr: text('附加特效'),
  CostItm: text('消耗道具'),
  IsShow: int('获得前显示'),
  ShowName: text('显示名称'),
  LockDesc: text('解锁条件描述'),
  effIcon: text('动态头像'),
  plat: int('混服枚举'),
  free: computed(isFree),
  cardID: computed(heroOf),
});

/** Portrait frames. */
export const TplHeadBorder = table('headkuang_cp', 'id', {
  id: int(),
  sortIndex: int(),
  name: text(),
  /** How to unlock it. */
  desc: text(),
  attr: text(),
  expireT: int(),
});

/** Titles. */
export const TplTitle = table('title_cp', 'id', {
  id: int('称号ID'),
  quality: int('称号品质'),
  name: text('称号名称'),
  titleRes: text('称号图片'),
  smallRes: text('称号小图'),
  attr: text('称号属性'),
  desc: text('称号说明'),
  appendDesc: text('附加说明'),
  order: int('称号排序'),
  gameActionID: int('排行榜称号类型'),
  openDay: int('活动时间'),
  isShow: int('获得前显示'),
  plat: int('混服枚举'),
  type: int('类型枚举'),
  eff: int('特效称号'),
  effid: int('特效id'),
});

/** Entry icons of the main city and the activity bar. */
export const TplCityIcon = table('zhujiemianicon_cp', 'id', {
  id: int(),
  name: text(),
  type: int(),
  order: int(),
  level: int(),
  vip: int(),
  icon: text(),
});

/** Entries of limited-time modes. */
export const TplLimitFunc = table('limitwanfa_cp', 'index', {
  index: int('索引'),
  name: text('功能名称'),
  res: text('资源图片'),
  id: int('功能id'),
  action: int('选中行为'),
  type: int('类型'),
  states: optional(texts('文本', '|')),
});

/** Advice on getting stronger. */
export const HelperTbl = table('woyaobianqiang_cp', 'index', {
  index: int('变强id'),
  type: int('问题类型'),
  itemid: int('道具id'),
  desc: text('描述'),
  ans: text('答案'),
  bgs: text('缩略图'),
  rwd: text('奖励'),
});
