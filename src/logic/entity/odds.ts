/**
 * Returns the odds that apply on a day of the server. Each set of rows is valid until its
 * `openday`, and the first that hasn't ended counts. After all of them, those without an end do.
 */
export function holdingOn<Chance extends { openday: number }>(
  day: number,
  rows: readonly Chance[],
): Chance[] {
  const end = rows.find(({ openday }) => openday >= day)?.openday ?? 0;
  return rows.filter(({ openday }) => (openday || 0) === end);
}
