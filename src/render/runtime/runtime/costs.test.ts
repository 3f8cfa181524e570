/*
 * Checks how cells word and colour amounts, both a plain count and what the bag holds against a
 * cost. The tests fill the bag of the record in `player`, give data to cells built from bare
 * labels, and read the texts back. The tables loaded first supply the item and the units of large
 * numbers.
 */
import { beforeEach, expect, test } from 'vitest';
import { HTMLDivElement, Label } from '#engine';
import { RecordData } from '#logic/data/RecordData';
import { EntityItem } from '#logic/entity/EntityItem';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { player } from '#utils/player';
import { cellOf } from '../../../../tests/cellOf';
import { loadTable } from '../../../../tests/loadTable';
import { CostHtml } from './CostHtml';
import { ItemCost } from './ItemCost';
import { ItemNumCell } from './ItemNumCell';
import { ItemNumCell1 } from './ItemNumCell1';

const ITEM = 500;
loadTable('wuping_cp_utf8', '物品编号,小图标', `${ITEM},sicon`);
loadTable('String_cp', '序号,内容', '200513,十|百|千|万|亿', '101855,万');

let record: RecordData;
beforeEach(() => {
  // A new record for each test keeps the items of one out of the counts of the next.
  record = new RecordData();
  player.record = record;
});

const itemOf = (count: number) => ItemUtils.GetItemData(new EntityItem(ITEM, count));

test.each([
  [5, '#151515'],
  [4, '#cb192b'],
])('%i of 5 are shown in %s', (have, color) => {
  record.GetBag.fill([itemOf(have)]);
  const labCnt = new Label();
  cellOf(ItemCost, { labCnt }).dataSource = { type: ITEM, value: 5 };
  expect([labCnt.text, labCnt.color]).toEqual([`${have}/5`, color]);

  const html = new HTMLDivElement();
  // The same case times 100000: a 4 becomes 400000 of 500000, shown as 40万/50万.
  cellOf(CostHtml, { html }).setCost(have * 100000, 500000);
  expect(html.innerHTML).toContain(color);
  expect(html.texts.join('')).toBe(`${have * 10}万/50万`);
});

test('the count is taken from the data, or else from the bag', () => {
  record.GetBag.fill([itemOf(10000)]);
  const num = new Label();
  const cell = cellOf(ItemNumCell1, { num });
  const shown = (count: number) => {
    cell.dataSource = itemOf(count);
    return num.text;
  };
  // Zero counts as not given, so the 10000 in the bag appear as 1万. 25000 is cut to 2万.
  expect([shown(0), shown(9999), shown(25000)]).toEqual(['1万', '9999', '2万']);

  const second = new Label();
  const plain = cellOf(ItemNumCell, { num: second });
  plain.dataSource = itemOf(12);
  expect(second.text).toBe('12');
  plain.refreshNum();
  expect(second.text).toBe('10000');
});
