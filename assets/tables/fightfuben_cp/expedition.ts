/**
 * Where the fights of the expedition take place, one a floor; who is fought there depends on the
 * player.
 */

import { fights } from '#balance';
import { InsMapType } from '#enmu/InsMapType';

export default fights(InsMapType.IMT_YuanZheng, 3, (floor) => ({
  name: `远征第${floor}层`,
  ground: 29,
  foes: [],
})).instances;
