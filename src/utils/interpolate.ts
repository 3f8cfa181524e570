/** Piecewise linear interpolation between points sorted by x; constant outside their range. */
export function interpolate(
  points: readonly (readonly [x: number, y: number])[],
  x: number,
): number {
  const next = points.findIndex(([until]) => until >= x);
  // Left of the first point it is 0, right of the last -1.
  if (next <= 0) return points.at(next)![1];
  const [[from, before], [until, after]] = [points[next - 1]!, points[next]!];
  return before + ((after - before) * (x - from)) / (until - from);
}
