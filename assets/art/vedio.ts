/** Replays: the names of the kinds of fight. */

import { label, type Recipes } from '#art';

export default {
  tx_jjc: label('竞技场', 30),
  tx_gjs: label('冠军赛', 30),
  tx_qc: label('切磋', 30),
  tx_tt: label('天梯', 30),
} satisfies Recipes;
