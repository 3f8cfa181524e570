/**
 * The beasts' forms: signs, names and silk with what each is good for; and badges for how generous
 * somebody is.
 */

import { badge, disc, down, type Glyph, label, line, many, moved, picture, type Recipes, range, rect, shape, sign, words } from '#art';
import { attributes } from './hero';

export const forms: Glyph[] = ['boar', 'swan', 'pegasus'];
const names = ['当康', '毕方', '英招'];
const gifts = ['生命', '攻击', '防御'];

/** Red silk that hangs from a golden rod. */
const silk = (word: string) =>
  picture(
    60,
    176,
    shape('M6,8 H54 V150 L30,172 L6,150Z', down('#d8404c', '#8e1c30'), 'stroke="#2b1220" stroke-width="3"') +
      shape('M12,12 H48 V147 L30,163 L12,147Z', 'none', 'stroke="#ffce62" stroke-width="2" opacity=".8"') +
      rect(1, 3, 58, 9, 4, '#e5b04f', 'stroke="#2b1220" stroke-width="2.5"') +
      [...word].map((sign, at) => moved(30, 48 + at * 50, words(sign, 42, { width: 2, edge: '#5a1220' }))).join(''),
  );

/** A plate for a level of gifts; the finest is wider. */
const plate = (light: string, deep: string, width = 48) =>
  picture(
    width,
    34,
    rect(2, 2, width - 4, 30, 15, down(light, deep), 'stroke="#2b1a26" stroke-width="3"') +
      line(`M14,8 H${width - 14}`, '#ffffff', 3, 'opacity=".5"') +
      disc(8, 17, 2.4, '#fff6d0') +
      disc(width - 8, 17, 2.4, '#fff6d0'),
  );

export default {
  ...many('btn_zg', range(1, 3), (form) => badge(forms[form - 1]!, 'red', 84)),
  ...many('img', range(0, 2), (at) => silk(gifts[at]!)),
  ...many('img_name', range(1, 3), (form) => label(names[form - 1]!, 34)),
  ...Object.assign({}, ...attributes.map(([name, tone, types]) => many('img1_attr', types, () => sign(name, 34, tone)))),
  1: plate('#ffc88a', '#d8742c'),
  2: plate('#d8b4ff', '#7a4ac0'),
  3: plate('#a8d0ff', '#3c74c0'),
  4: plate('#b8e8c0', '#3c8a60'),
  5: plate('#ffa090', '#c0283c', 60),
} satisfies Recipes;
