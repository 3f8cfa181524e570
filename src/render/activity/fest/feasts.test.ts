/*
 * Compares days of the western calendar with the name of the feast that feastAt finds for them.
 */
import { expect, test } from 'vitest';
import { feastAt } from './feasts';

test.each([
  ['2027-01-01', '冬至'],
  ['2027-02-05', '新春'],
  ['2027-02-10', '新春'],
  ['2027-02-20', '元宵灯会'],
  ['2027-04-05', '清明'],
  ['2027-05-12', '挂灯节'],
  // Within a leap month.
  ['2025-08-10', '七夕'],
  ['2027-09-15', '中秋'],
])('on %s the city celebrates %s', (day, name) => {
  // Noon in China, in seconds, as Date.parse gives milliseconds.
  expect(feastAt(Date.parse(`${day}T12:00+08:00`) / 1000).name).toBe(name);
});
