/*
 * Checks which drawing drawByName chooses: each case gives a path with its column and row, and
 * builds the expected picture by calling the drawing functions directly.
 */
import { expect, test } from 'vitest';
import { button, entry, goods, type Picture, paints, portrait, sheet, things } from './index';
import { drawByName } from './unnamed';

// Cases outside the icon folder leave column and row empty, so the file's name alone must tell
// kind and colour.
test.each<[what: string, path: string, column: string, row: string, expected: Picture]>([
  [
    'the thing itself stands last in a name',
    'icon/icon_7.png',
    '物品图标',
    '红宝石碎片',
    goods(things.piece(paints.red)),
  ],
  [
    'small icons are small',
    'icon/sicon_7.png',
    '小图标',
    '黄金钥匙',
    goods(things.key(paints.gold, paints.red), 48),
  ],
  ['heroes look like their figures', 'icon/head_1001.png', '头像', '青龙', portrait('1001')],
  [
    'a button shows what it is about',
    'ui/any/btnOpenBoxHong.png',
    '',
    '',
    entry('locked-chest', 'red'),
  ],
  ['a button about nothing is plain', 'ui/any/sbtn_hong2.png', '', '', button('red')],
  ['short words count only alone', 'ui/any/img_shouchongdi.png', '', '', sheet()],
])('%s', (_, path, column, row, expected) => {
  expect(drawByName(path, { column, row })).toEqual(expected);
});
