/** Chances of what is drawn hold until a day of the server: of all rows those that end next. */
export function holdingOn<Chance extends { openday: number }>(
  day: number,
  rows: readonly Chance[],
): Chance[] {
  const end = Math.min(...rows.map(({ openday }) => openday).filter((last) => last >= day));
  return rows.filter(({ openday }) => openday === end);
}
