/** Guilds and their war. */

import { attrs, ids, int, items, text } from '../fields';
import { gapTable, table } from '../table';

/** Costs of founding a guild. */
export const TblClan = gapTable('clanbase_cp_utf8', 'id', {
  id: int('Index'),
  reqVip: text('NeedVipLevel'),
  reqYB: int('NeedYB'),
  award: text('GivePoint'),
  notice: text('公会宣言'),
  adv: text('发布广告'),
});

/** Levels of a guild. */
export const TplClanLevel = table('clanlev_cp', 'id', {
  id: int(),
  lev: int(),
  limit: int(),
  payGet: text(), // donations: "1-cost|a|b|c;2-cost|a|b|c"
  money4up: int(),
  money4upHall: int(),
  money4upTotem: int(),
  descUp: text(),
});

/** Guild tasks. */
export const TplClanTask = table('clanrenwu_cp', 'id', {
  id: int(),
  type: text(),
  num: int(),
  desc: text(),
  rwd: int(),
  actID: int(),
  order: int(),
});

/** Levels of a member's activity. */
export const TplClanActUp = table('clanhuoyue_cp', 'id', {
  id: int(),
  lev: int(),
  cost: int(),
  attrs: attrs(),
  rwds: items(),
});

/** Guild skills. */
export const TplClanSkill = table('clanskill_cp', 'id', {
  id: int(),
  type: int(),
  acton: int(),
  lev: int(),
  order: int(),
  desc: text(),
  pic: text(),
  needFloor: int(),
  needJob: int(),
  needAll: int(),
  cost1: text(),
  cost2: text(),
  resetCost: text(),
  resetBack: text(),
  skillEn: text(),
  attrs: attrs(),
});

/** Guild bosses. */
export const TplClanBoss = table('banghuiboss_cp', 'id', {
  id: int(),
  bossID: int(),
  bossName: text(),
  desc: text(),
  order: int(),
  modelScale: int(),
  maxhp: int(),
});

/** Ranking rewards of guild bosses. */
export const TplClanBossRwd = table('banghuibossrank_cp', 'id', {
  id: int(),
  /** The `id` of the boss, not its `bossID`. */
  bossID: int(),
  rank: int(),
  rwds: text(),
});

/** Tiles of the guild war. */
export const TplClanFightField = table('clan_war_field_cp', 'id', {
  id: int('地块ID'),
  type: int('地块类型'),
  coordinate: text('地块坐标'),
  fieldName: text('据点名称'),
  near: ids('相邻地块', '|'),
  fightScore: int('个人积分'),
  fightTimes: int('据点占领击败守卫次数'),
  fieldScore: text('据点积分获取速率'),
});

/** Rewards of the guild war. */
export const TplClanFightRwd = table(
  ['clan_war_reward_clan_cp', 'clan_war_reward_personal_cp'],
  'id',
  {
    id: int('奖励ID'),
    order: int('排名'),
    rwd: text('奖励'),
  },
);
