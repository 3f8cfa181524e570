/** The fights against the bosses beside the campaign's road. */

import { ROAD_BOSSES } from '../../balance/chapters';

export default ROAD_BOSSES.map(({ boss, ground }, i) => ({
  副本id: 5001 + i,
  地图id: 5001 + i,
  最大回合: 15,
  活动地图类型: 5,
  地图音乐: 'boss',
  副本名称: boss,
  地图资源: ground,
  结算类型: 5,
  是否加载: 0,
}));
