/** What places in the week's championship across cities bring. Invitations show the last row. */

import { championshipPrizes } from '#balance';

export default championshipPrizes(21).map(({ place, prize, words }, at, { length }) => ({
  索引: length - at,
  顺序: at + 1,
  奖励内容: prize,
  显示奖励: prize,
  奖励描述: words,
  排名: place,
}));
