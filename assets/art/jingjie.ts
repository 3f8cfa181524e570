/**
 * Realms: lanterns on their rods, the signs of their talents, the pages and what can be done with
 * them.
 */

import { button, disc, down, type Glyph, label, line, many, moved, picture, type Recipes, range, rect, round, shape, shine } from '#art';
import { glyph } from '#art/glyph';

/** A lantern, and how strongly it shines. */
const lamp = (light: string, middle: string, deep: string, cap: string, halo = '') =>
  picture(
    104,
    92,
    line('M52,0 V14', cap, 3) +
      (halo && shine(52, 48, 52, halo, '70')) +
      rect(8, 14, 88, 66, 30, down(light, middle, deep), 'stroke="#1d1430" stroke-width="3"') +
      line('M34,15 Q18,47 34,79 M70,15 Q86,47 70,79', deep, 2, 'opacity=".6"') +
      line('M20,34 Q17,47 20,58', '#ffffff', 4, 'opacity=".55"') +
      rect(28, 9, 48, 9, 3, cap, 'stroke="#1d1430" stroke-width="2.5"') +
      rect(28, 77, 48, 9, 3, cap, 'stroke="#1d1430" stroke-width="2.5"'),
  );

/**
 * The cords run to 38 while the board starts at 36 and is painted over them, so no gap shows
 * between the two.
 */
const sign = (fill: string, edge: string) =>
  picture(84, 100, line('M20,0 V38 M64,0 V38', edge, 3) + rect(2, 36, 80, 62, 12, fill, `stroke="${edge}" stroke-width="4"`));

/**
 * These names are also the keys of the pictures, as many() gets an empty prefix. Another sign here
 * therefore adds a picture under its own name, and one that is replaced takes its key along.
 */
const talents: Glyph[] = [
  ...(['hearts', 'crossed-swords', 'shield', 'bullseye', 'health-normal'] as const),
  ...(['claws', 'eye-shield', 'dodging', 'brain', 'aura'] as const),
  ...(['flaming-claw', 'vibrating-shield', 'pierced-body', 'spiked-armor', 'stone-wall'] as const),
  ...(['heart-plus', 'sword-wound', 'checked-shield', 'burning-embers', 'sparkles'] as const),
];

/**
 * Shared by two buttons, which so keep the same size whichever text they carry.
 */
const act = { width: 354, height: 80 };

/**
 * The numeral is picked by page - 1: page 1 takes the first character, page 10 the last, and each
 * is a single unit of the string, so the index fits. The lists are spread first, so a later key
 * with the name of a talent's sign would replace its picture. Only the lit lantern gets a halo;
 * the others leave it empty, and lamp() then adds nothing for it.
 */
export default {
  ...many('', range(1, 10), (page) => label('一二三四五六七八九十'[page - 1]!, 52)),
  /** White, so that a lantern can give each its colour. */
  ...many('', talents, (name) => picture(64, 64, moved(32, 32, glyph(name, 60, '#ffffff')))),
  lamp_lit: lamp('#ffe9a0', '#ff9a50', '#d83c34', '#e5b04f', '#ffb060'),
  lamp_ready: lamp('#a58cf0', '#7458c0', '#4a3590', '#b89a70'),
  lamp_shut: lamp('#44549c', '#303c7c', '#222a5c', '#56649c'),
  rod: picture(710, 14, rect(1, 1, 708, 11, 5, down('#e8a868', '#a8683a'), 'stroke="#2b1a26" stroke-width="2.5"')),
  sign: sign('#fff3d8', '#c08a48'),
  sign_shut: sign('#2a2a60', '#6a64a8'),
  change: picture(
    36,
    36,
    disc(18, 18, 16.5, '#3f9a94', 'stroke="#fff3d6" stroke-width="2.5"') + moved(18, 18, glyph('cycle', 22, '#ffffff')),
  ),
  point: picture(32, 20, shape('M2,19 L16,2 L30,19Z', '#fff3d8', 'stroke="#c08a48" stroke-width="2"')),
  rename: round('quill-ink', 'jade'),
  reset: button('jade', { width: 160, height: 80, text: '重置' }),
  use: button('gold', { ...act, text: '使用' }),
  genghuan: button('gold', { ...act, text: '更换' }),
  xiexia: button('jade', { width: 130, height: 72, text: '卸下' }),
} satisfies Recipes;
