/** Results without a message in `tishi_cp`: they don't matter, or their page explains them itself. */

const silent: Record<string, readonly number[] | 'all'> = {
  '2.166': [3, 4],
  '3.35': [0],
  '3.84': [0, 6],
  '3.224': 'all',
  '13.69': 'all',
};

export function isSilent(result: string, code: number): boolean {
  const codes = silent[result];
  return codes === 'all' || !!codes?.includes(code);
}
