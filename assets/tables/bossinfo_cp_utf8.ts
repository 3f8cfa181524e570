/**
 * The bosses who stand against all: three for the whole city (type 1), and one who is fought for
 * places (type 2).
 */

import { many, world } from './fightfuben_cp/bosses';

const HOUR = 3600;

const kinds = [
  {
    fights: world,
    rows: {
      类型: 1,
      需求等级: 19,
      BOSS刷新时间: 4 * HOUR,
      挑战奖励: '480001_1',
      击杀奖励_展示: '430037_1|2_10',
    },
  },
  {
    fights: many,
    rows: {
      类型: 2,
      需求等级: 23,
      BOSS刷新时间: 12 * HOUR,
      挑战奖励: '480035_2',
      击杀奖励_展示: '430037_1|2_20',
    },
  },
];

export default kinds.flatMap(({ fights, rows }) =>
  fights.instances.map(({ 副本id, 副本名称 }, at) => {
    const { 战斗模型: figure } = fights.own[at]!;
    return {
      ...rows,
      序号: rows.类型 * 1000 + at + 1,
      索引: at + 1,
      BOSS模型: figure * 100 + 50,
      血量: fights.lifeOf(at + 1),
      副本ID: 副本id,
      BOSS名称_su8: 副本名称,
      BOSS头像: `head_${figure}`,
      描述文字: 0,
    };
  }),
);
