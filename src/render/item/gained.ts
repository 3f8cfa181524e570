/** Of what the player has more than before, and how much: it tells what a request has brought whose answer was lost. */
export const gained = (
  had: ReadonlyMap<number, number>,
  has: ReadonlyMap<number, number>,
): [id: number, count: number][] =>
  [...has].flatMap(([id, count]) => {
    const more = count - (had.get(id) ?? 0);
    return more > 0 ? [[id, more]] : [];
  });
