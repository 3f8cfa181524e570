/** Caches results of expensive functions, as hundreds of heroes need the same ones. */

const MAX_RESULTS = 100;

/**
 * Returns a memoized version of a function. Arguments must be plain data, and results must not be
 * modified.
 */
export function memoize<Args extends readonly unknown[], Answer>(
  work: (...args: Args) => Answer,
): (...args: Args) => Answer {
  const results = new Map<string, Answer>();
  return (...args) => {
    const key = JSON.stringify(args);
    if (!results.has(key)) {
      if (results.size >= MAX_RESULTS) results.clear();
      results.set(key, work(...args));
    }
    return results.get(key)!;
  };
}
