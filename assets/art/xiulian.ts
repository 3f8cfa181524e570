/** The beast companions: three forms with their names. */

import { entry, type Glyph, label, many, type Recipes, range, sign } from '#art';

const forms: Glyph[] = ['fox-head', 'swan', 'deer-head'];

const attributes: Glyph[] = ['hearts', 'broadsword', 'checked-shield', 'wingfoot'];

export default {
  ...many('btn_zg', range(1, 3), (form) => entry(forms[form - 1]!, 'pink', 100)),
  ...many('img', range(0, 2), (at) => sign(forms[at]!, 72, 'pink')),
  ...many('img_name', range(1, 3), (form) => label(['灵狐', '天鹤', '神鹿'][form - 1]!, 34)),
  ...many('img1_attr', range(1, 4), (type) => sign(attributes[type - 1]!, 34)),
} satisfies Recipes;
