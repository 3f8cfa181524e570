/*
 * Checks attribute rows by their visible result: two small tables are loaded first, then a helper
 * builds four labels at known positions, gives data to a cell and returns the labels for
 * comparison.
 */
import { expect, test } from 'vitest';
import { Label } from '#engine';
import { cellOf } from '../../../../tests/cellOf';
import { loadTable } from '../../../../tests/loadTable';
import { AbiC6 } from './AbiC6';
import { AbiC7 } from './AbiC7';
import { AbiC7Oth } from './AbiC7Oth';

const CRIT = 20;
loadTable('shuxingleixing_cp', '枚举值,属性名称,是否百分比', `${CRIT},暴击几率,1`);
loadTable('String_cp', '序号,内容', '100421,未知属性', '101812,坦克', '101813,战士');

/**
 * The labels other than labName start at x = 300, so a value still at 300 was not moved by its
 * cell. valueY puts the value on the name's line (0) or below it.
 */
function row(type: new () => AbiC6 | AbiC7, data: object, valueY = 0) {
  const [labName, labAttr, markAttr, labType] = [0, valueY, 0, 0].map((y) => {
    const label = new Label();
    label.pos(300, y);
    return label;
  }) as [Label, Label, Label, Label];
  labName.x = 0;
  cellOf(type, { labName, labAttr, markAttr, labType }).dataSource = data;
  return { labName, labAttr, markAttr, labType };
}

test('names are shortened and marked with their job; unknown attributes are labelled as such', () => {
  const { labName, labAttr, labType } = row(AbiC6, {
    property: CRIT,
    value: 1250,
    twoWord: true,
    job: 1,
  });
  expect([labName.text, labAttr.text, labType.text]).toEqual(['暴击:', '12.5%', '[战]']);
  // 77 is not in the loaded attribute table, so the name falls back to string 100421.
  expect(row(AbiC6, { property: 77, value: 1 }).labName.text).toBe('未知属性:');
});

test('a value is placed after its name, or stays on the line below', () => {
  const attr = { first: CRIT, second: 1250, three: 500 };
  const beside = row(AbiC7, attr);
  expect(beside.labAttr.x).toBe(beside.labName.textWidth + 10);
  expect([beside.markAttr.text, beside.markAttr.x]).toEqual(['+5.0%', 220]);
  expect(row(AbiC7, attr, 30).labAttr.x).toBe(300);
  expect(row(AbiC7Oth, attr).labAttr.x).toBe(75);
  // With three = 0 the increase is hidden instead of reading "+0.0%".
  const still = row(AbiC7Oth, { ...attr, three: 0 }, 30);
  expect([still.labAttr.x, still.markAttr.visible]).toEqual([75, false]);
});
