/** What players collect and exchange at the feasts of the year: something to eat or drink. */

import { goods, paints, type Recipes, things } from '#art';

const { gold, green, pink, yellow, leather, bamboo } = paints;

export default {
  treat_skewer: goods(things.skewer()),
  treat_bowl: goods(things.bowl()),
  treat_flowerCake: goods(things.mooncake(pink, gold, '花')),
  treat_greenBun: goods(things.bun(green, bamboo)),
  treat_peach: goods(things.peach()),
  treat_riceParcel: goods(things.riceParcel()),
  treat_starCake: goods(things.mooncake(yellow, gold, '巧')),
  treat_mooncake: goods(things.mooncake(undefined, gold, '月')),
  treat_jar: goods(things.jar(leather, yellow, '菊')),
  treat_dumplings: goods(things.dumplings()),
} satisfies Recipes;
