/*
 * Checks which steps of the camp bonus a team reaches, using the built game tables, so the
 * expected ids hold for that data alone.
 */
import { readFileSync } from 'node:fs';
import { describe, expect, test } from 'vitest';
import { TableParser } from '#logic/tables/TableParser';
import { campSteps } from './campSteps';

// Must run before the cases, which read the parsed rows; the path is relative to the working
// directory.
new TableParser().parse(new Uint8Array(readFileSync('build/world/template/sgTabs')));

/** Steps that a team of these camps reaches, as "id x times". */
const reached = (...camps: number[]) =>
  campSteps(camps)
    .flat()
    .flatMap(({ row, count }) => (count ? [`${row.id}x${count}`] : []));

// Camps 1, 1, 2, 2 give "11x2": one row, reached by two camps.
describe('the camp bonus', () => {
  test.each([
    ['a single hero of a camp gives nothing', [0, 1, 2], []],
    ['only the highest step of a camp counts', [0, 1, 1, 1, 2], ['12x1']],
    ['two camps can reach the same step', [0, 1, 1, 2, 2], ['11x2']],
    ['later camps have their own steps', [0, 4, 4, 5, 5], ['31x2']],
    ['four different camps count as a mixed team, not as pairs', [1, 1, 2, 3, 4], ['1x1']],
  ])('%s', (_, camps, steps) => expect(reached(...camps)).toEqual(steps));
});
