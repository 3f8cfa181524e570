/** Remembers what came of a sum: hundreds of heroes ask for the same, over and over. */

const MOST = 100;

/** The same function, but it works out each answer once. It takes plain data, and nobody may change what it returns. */
export function memoize<Args extends readonly unknown[], Answer>(
  work: (...args: Args) => Answer,
): (...args: Args) => Answer {
  const known = new Map<string, Answer>();
  return (...args) => {
    const key = JSON.stringify(args);
    if (!known.has(key)) {
      if (known.size >= MOST) known.clear();
      known.set(key, work(...args));
    }
    return known.get(key)!;
  };
}
