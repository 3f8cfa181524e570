/**
 * Returns the odds that apply on a day of the server. Each set of rows is valid until its
 * `openday`; the one that ends next counts.
 */
export function holdingOn<Chance extends { openday: number }>(
  day: number,
  rows: readonly Chance[],
): Chance[] {
  const end = Math.min(...rows.map(({ openday }) => openday).filter((last) => last >= day));
  return rows.filter(({ openday }) => openday === end);
}
