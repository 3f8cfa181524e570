import { readFileSync } from 'node:fs';
import { describe, expect, test } from 'vitest';
import { TableParser } from '#logic/tables/TableParser';
import { campSteps } from './campSteps';

new TableParser().parse(new Uint8Array(readFileSync('build/world/template/sgTabs')));

/** The steps that count for a team of camps, as "id x times". */
const reached = (...camps: number[]) =>
  campSteps(camps)
    .flat()
    .flatMap(({ row, count }) => (count ? [`${row.id}x${count}`] : []));

describe('the camp bonus', () => {
  test.each([
    ['nobody has company', [0, 1, 2], []],
    ['only the highest step of a camp counts', [0, 1, 1, 1, 2], ['12x1']],
    ['two camps may reach the same one', [0, 1, 1, 2, 2], ['11x2']],
    ['later camps have steps of their own', [0, 4, 4, 5, 5], ['31x2']],
    ['four different camps gain as such, not by their pairs', [1, 1, 2, 3, 4], ['1x1']],
  ])('%s', (_, camps, steps) => expect(reached(...camps)).toEqual(steps));
});
