/** The best time of many calls in ms, which excludes interruptions. */
export function best(run: () => unknown, calls = 200): number {
  const times = Array.from({ length: calls }, () => {
    const start = performance.now();
    run();
    return performance.now() - start;
  });
  return Math.min(...times);
}
