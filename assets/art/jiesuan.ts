/** The end of a fight: lines and gifts in gold for the winner, in steel for the loser. */

import { divider, money, type Recipes, ribbon, sign } from '#art';

export default {
  shenglixian: divider(600, '#e5b04f'),
  sbxian: divider(600, '#8d93a8'),
  hdjl1: sign('present', 88, 'silver'),
  hdjl2: sign('present', 88, 'gold'),
  won: ribbon('red', 520, 92),
  lost: ribbon('grey', 520, 92),
  heap: money('coin', 'gold', 110),
} satisfies Recipes;
