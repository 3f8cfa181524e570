/** The beasts' grades beyond the sixth: each opens ten levels more. */

import { readSheet } from '../../../tools/tables/sheet';
import { laterGrades, pillsFor } from '../../balance/beasts';

const { rows } = readSheet('assets/tables/shenshoubase_cp/basics.csv');
const grade = (id: string, order: number) =>
  rows.find((row) => row.id === id && row.order === `${order}`)!;
const valuesOf = ({ attr }: (typeof rows)[number]) =>
  attr!.split('|').map((one) => one.split('_').map(Number) as [kind: number, value: number]);

export default ['1', '2', '3'].flatMap((id, form) => {
  const last = grade(id, laterGrades[0]! - 1);
  const before = valuesOf(grade(id, laterGrades[0]! - 2));
  return laterGrades.map((order, i) => ({
    ...last,
    index: rows.length + form * laterGrades.length + i + 1,
    order,
    // The later levels go on as the last one did.
    attr: valuesOf(last)
      .map(([kind, value], at) => `${kind}_${value + (i + 1) * (value - before[at]![1])}`)
      .join('|'),
    upOrder: `480004_${pillsFor(order)}`,
    maxlev: 10 * order,
  }));
});
