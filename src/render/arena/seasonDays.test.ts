/*
 * Checks that the season's dates stay the same when the remaining time is a little outdated.
 */
import { afterEach, expect, test, vi } from 'vitest';
import '../../allClasses';
import { DAY, HOUR } from '#utils/seconds';
import { seasonDays } from './seasonDays';

vi.mock('#utils/StrUtils', async (original) => ({
  ...(await original<object>()),
  LT: () => '[momo].[dd]',
}));
afterEach(() => void vi.useRealTimers());

test('a season is named by its dates, however late the remaining time arrives', () => {
  const left = 2 * DAY;
  const end = Date.parse('2026-12-28T00:00+08:00');
  vi.useFakeTimers();
  for (const late of [-5, 0, 30, 3 * HOUR]) {
    // Three hours late, the estimated end is 03:00, which still rounds to the same midnight.
    vi.setSystemTime(end + (late - left) * 1000);
    expect(seasonDays(left)).toBe('12.21-12.27');
  }
});
