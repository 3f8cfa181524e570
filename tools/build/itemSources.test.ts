/*
 * Runs the check on seven tiny tables in which only the ways listed for one item vary. The tables
 * refer to each other by ids, so a changed row can affect several expectations.
 */
import { expect, test } from 'vitest';
import type { Table } from '#logic/tables/bundle';
import { checkItemSources } from './itemSources';

const LOTUS = '207014';

/** Tables with an item that is sold and required, and lists the given sources. */
function built(ways: string) {
  const table = (name: string, titles: string[], ...rows: string[][]): Table => ({
    name,
    titles,
    rows: new Map(rows.map((row) => [Number(row[0]), [row]])),
  });
  // The lotus is required by suijicontrol_cp and sold in a shop of type 5, which is way 118. The
  // second shop row, type 8 with number 6, gives way 111 another item. The last table has no rows
  // but must exist, as the check reads it.
  return () =>
    checkItemSources([
      table('wuping_cp_utf8', ['物品编号', '物品名称_su8', '获取途径'], [LOTUS, '十愿仙莲', ways]),
      table(
        'tujing_cp',
        ['行为id', '获取途径'],
        ['118', '在商城购买'],
        ['35', '在神秘商店购买'],
        ['111', '用竞技积分兑换'],
      ),
      table('suijicontrol_cp', ['ID', '道具消耗'], ['1', `1_500|${LOTUS}_1`]),
      table(
        'shangcheng_cp',
        ['索引', '物品', '货币类型', '商店类型|btShopType', '积分子标签'],
        ['1', LOTUS, '2', '5', '0'],
        ['2', '207013', '2', '8', '6'],
      ),
      table('shenmishop_cp', ['索引', '物品'], ['1', '207013']),
      table('ziyuanmeiju_cp', ['id', 'item'], ['2', '701002']),
      table('suipian_cp', ['碎片ID', '获得道具']),
    ]);
}

test('reports required items without a source, wrong sources, and missing shops', () => {
  expect(built('118')).not.toThrow();
  expect(built('0')).toThrow('suijicontrol_cp, 道具消耗, has 207014 十愿仙莲');
  expect(built('118_35')).toThrow('names the way "在神秘商店购买", but shenmishop_cp');
  expect(built('118_111')).toThrow('names the way "用竞技积分兑换", but shangcheng_cp');
  // Way 7 causes two faults in one error: it is unknown, and 118 isn't listed.
  expect(built('7')).toThrow('names the way 7, which tujing_cp');
  expect(built('7')).toThrow('leaves out the way 118, "在商城购买"');
});
