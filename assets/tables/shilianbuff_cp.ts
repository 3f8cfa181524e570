/** Who has the new hero himself is stronger in the trials: a row for each of his stars. */

import { helps } from './jineng_cp/heroTrial';

export default helps.map(({ stars, level, id, percent }) => ({
  index: level,
  Lev: level,
  cardid: 101300 + stars,
  buffid: id,
  desc: `攻击提升${percent}%`,
}));
