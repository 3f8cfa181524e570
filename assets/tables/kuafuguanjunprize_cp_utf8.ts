/** What places in the week's championship across cities bring. */

import { championshipPrizes } from '#balance';

export default championshipPrizes(21).map(({ place, prize, words }, at) => ({
  索引: at + 1,
  顺序: at + 1,
  奖励内容: prize,
  显示奖励: prize,
  奖励描述: words,
  排名: place,
}));
