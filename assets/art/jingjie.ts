/** Realms: the pages of talents and what can be done with them. */

import { button, label, many, type Recipes, range } from '#art';

const small = { width: 170, height: 66 };

export default {
  ...many('', range(1, 10), (page) => label('一二三四五六七八九十'[page - 1]!, 52)),
  use: button('gold', { ...small, text: '使用' }),
  genghuan: button('gold', { ...small, text: '更换' }),
  xiexia: button('jade', { ...small, text: '卸下' }),
} satisfies Recipes;
