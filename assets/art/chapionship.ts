/** The championship: names of its stages and rounds. */

import { label, many, type Recipes, range } from '#art';

export default {
  tx_xbs: label('海选赛', 44),
  tx_32qs: label('三十二强赛', 44),
  tx_4qs: label('四强赛', 44),
  img_znjd: label('海选阶段', 32),
  img_jcjd: label('晋级阶段', 32),
  img_zdjd: label('决赛阶段', 32),
  ...many('tx_d', range(1, 10), (round) => label(`第${'一二三四五六七八九十'[round - 1]}轮`, 32)),
} satisfies Recipes;
