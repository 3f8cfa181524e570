/** Arenas, championships and leaderboards. */

import { int, ints, items, optional, picture, text, texts } from '../fields';
import { gapTable, table } from '../table';

/** Entries of the cross-server battlefield. */
export const TplRift = table('kuafubattlefield_cp', 'id', {
  id: int('索引'),
  listRank: int('面板排序'),
  funID: int('功能id'),
  chosenAct: int('选中行为'),
  type: int('类型'),
  res: int('左右'),
  funName: text('功能名称'),
  rwdList: text('奖励展示'),
  bgRes: text('底图'),
  desc: text('文字描述'),
});

/** Computer-controlled players of the local arena. */
export const TplArenaRobot = table('racebot_cp_utf8', 'id', {
  id: int('排名'),
  head: picture('头像id'),
  name: text('名字_su8'),
  sex: int('性别'),
  lev: int('等级'),
  fightscore: int('战力'),
  card: text('阵容'),
  body: int('小人id'),
});

/** Weekly rewards of the local arena. */
export const TplArenaRwd = table('raceweekprize_cp', 'id', {
  id: int('ID'),
  cnt: int('次数'),
  rwd: text('奖励'),
});

/** Rewards of the local arena. */
export const TplRaceRwd = table('raceprize_cp', 'id', {
  id: int('ID'),
  rwd4Daily: text('每日奖励'),
  rwd4Version: text('赛季奖励'),
  rwd4Suc: text('挑战成功奖励'),
  rwd4Lose: text('挑战失败奖励'),
});

/** Computer-controlled players of the cross-server ladder. */
export const TplLadderRobot = table('tiantibots_cp_utf8', 'id', {
  id: int(),
  name: text(),
  head: text(),
  body: int(),
  sex: int(),
  lev: int(),
  cp: int(),
  card: text(),
  zhenfatype: int(),
});

/** Titles of the cross-server ladder. */
export const TplLadderTitle = table('tiantititle_cp', 'rank', {
  rank: int(),
  id: int(),
});

/** Ranking rewards of the cross-server ladder, by the last rank of each band, counted from 0. */
export const TplLadderPrize = table('kuafu_tiantiprize_cp', 'id', {
  id: int(),
  rank: int(),
  rwd: text(),
});

/** Tiers of the ranked season. */
export const TplKRLev = table('paiweisai_cp', 'id', {
  id: int(),
  name: text(),
  nameRes: text(),
  totalPoints: int(),
  reqPoints: int(),
  downPoints: int(),
  levRwdStr: text(),
  levRwd: items('levRwdStr'),
  seasonRwd: items(),
  icon: text(),
  SmallIcon: text(),
  bgEff: text(),
  fgEff: text(),
  upLevReq: ints(),
});

/** Prices of extra matches in the ranked season. */
export const TplKRBuyChlg = table('paiweisaicost_cp', 'id', {
  id: int(),
  cost: ints(),
  reqVIPLev: int(),
});

/** Computer-controlled players of the ranked season. */
export const TplKRRobot = table('paiweisai_bot_cp_utf8', 'id', {
  id: int(),
  name: text(),
  lev: int(),
  portID: int(),
  modelID: int(),
  points: int(),
  cards: text(),
  cp: int(),
});

/** Rewards of the local championship. */
export const TplChapionShip = table('guanjunprize_cp_utf8', 'id', {
  id: int(),
  rank: int(),
  rwd: text(),
  showRwd: text(),
  desc: text(),
  index: int(),
});

/** Rewards of the cross-server championship. */
export const TplCsChapion = table('kuafuguanjunprize_cp_utf8', 'id', {
  id: int('索引'),
  rank: int('顺序'),
  rwd: text('奖励内容'),
  showRwd: text('显示奖励'),
  desc: text('奖励描述'),
  index: int('排名'),
});

/** Leaderboards. */
export const TblRank = gapTable('paihangbang_cp', 'id', {
  id: int('Index'),
  name: text('名称'),
  type: int('排行榜类型'),
  resTime: int('刷新时间'),
  limit: int('上榜条件'),
  num: int('入榜人数'),
  index: int('排行榜总类型'),
  show: int('是否显示在排行榜界面'),
  pic: text('列表展示图'),
  actID: int('跳转行为id'),
});

/** Milestones for all players of a server together. */
export const TplRankAch = gapTable('paihangchengjiu_cp', 'id', {
  id: int('索引'),
  type: int('成就类型'),
  cond: int('达成条件'),
  reward: text('达成奖励'),
  desc: text('成就描述'),
  rankType: int('排行榜类型'),
});

/** Kinds of fights in the replay hall. */
export const TplHotVideo = table('hotvideo_cp', 'id', {
  id: int(),
  type: int(),
  /** Options for filtering by ranks, levels or rounds, in the format of `VideoOperType.getDesc`. */
  conditions: optional(texts('conditions', '|')),
});
