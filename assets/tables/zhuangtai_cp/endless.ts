/** The blessings of the endless trial as the screen shows them. */

import { blessings } from '../jineng_cp/endless';

export default blessings.map(({ id, name, effect, like }) => ({
  状态id: id,
  状态图标: `buff_${like}.png`,
  状态名称: name,
  状态等级: 1,
  状态组id: id,
  是否需要显示: 0,
  持续回合: 999,
  状态文字说明: effect,
  状态文字说明深色底: effect,
}));
