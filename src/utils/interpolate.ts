/** The height of a line through these points, the leftmost first; beyond them it goes on level. */
export function interpolate(
  points: readonly (readonly [x: number, y: number])[],
  x: number,
): number {
  const next = points.findIndex(([until]) => until >= x);
  // Left of the first it is 0, right of the last -1.
  if (next <= 0) return points.at(next)![1];
  const [[from, before], [until, after]] = [points[next - 1]!, points[next]!];
  return before + ((after - before) * (x - from)) / (until - from);
}
