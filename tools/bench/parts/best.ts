/** Milliseconds that the best of many calls takes: the others were held up by something else. */
export function best(run: () => unknown, calls = 200): number {
  const times = Array.from({ length: calls }, () => {
    const start = performance.now();
    run();
    return performance.now() - start;
  });
  return Math.min(...times);
}
