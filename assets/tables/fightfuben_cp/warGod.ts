/**
 * The war god's boss: each time that the war god beats him he comes back stronger. And the ring of
 * his season.
 */

import { fights, guarded } from '#balance';
import { InsMapType } from '#enmu/InsMapType';

/** He looks over the wall of his ring; where he fights himself the ground burns. */
const [RING, FIRE] = [32, 6];
/** More than the strongest player can beat after two years. */
const LEVELS = 80;
const NAME = '斗魁';

/** The level of players who are as strong. */
const playerAt = (level: number) => 52 + 3 * level;

export const warGodBoss = fights(InsMapType.IMT_ChiYou, LEVELS, (level) => ({
  name: `${NAME} ${level}级`,
  ground: FIRE,
  foes: guarded(NAME, playerAt(level)),
}));

const ring = {
  副本id: 33001,
  地图id: 33001,
  最大回合: 15,
  活动地图类型: InsMapType.IMT_WuShen,
  地图音乐: 'fight',
  副本名称: '武神坛',
  地图资源: RING,
  结算类型: InsMapType.IMT_WuShen,
  是否加载: 0,
};

export default [...warGodBoss.instances, ring];
