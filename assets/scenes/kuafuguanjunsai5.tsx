/** Who meets whom in the championship across cities. */

import { Bracket } from '#pieces';

export default (
  <Bracket stages={['64强', '8强']} groups={['一', '二', '三', '四', '五', '六', '七', '八']} />
);
