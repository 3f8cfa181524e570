/** Reads what a name says, and chooses by it what it leaves open. */

/**
 * Finds in a text the entry whose word stands last, as what a thing is comes last: in "ruby shard"
 * the shard counts. Short words in Latin letters must stand alone.
 */
export function finder(entries: Record<string, string>): (text: string) => string | undefined {
  const words = Object.entries(entries).flatMap(([key, list]) =>
    list.split(' ').map((word) => {
      const isLoose = word > '\u2e80' || word.length > 4;
      return { key, word: isLoose ? word : ` ${word} `, length: word.length };
    }),
  );
  return (text) => {
    const padded = ` ${text} `;
    let best = { key: undefined as string | undefined, end: 0, length: 0 };
    for (const { key, word, length } of words) {
      const at = padded.lastIndexOf(word);
      if (at < 0) continue;
      const end = at + word.trimEnd().length;
      if (end > best.end || (end === best.end && length > best.length)) best = { key, end, length };
    }
    return best.key;
  };
}

/** The words of a file name: "btnOpenBox_2" is "btn open box 2". */
export const wordsOf = (name: string) =>
  name
    .replace(/([a-z])(?=[A-Z\d])/g, '$1 ')
    .replace(/[_\W]+/g, ' ')
    .toLowerCase();

/** A whole number that is always the same for a name. */
export const numberOf = (name: string) =>
  [...name].reduce((sum, sign) => (sum * 31 + sign.codePointAt(0)!) % 65521, 7);

/** One of several, always the same for a name. */
export const pick = <T>(from: readonly T[], name: string): T => from[numberOf(name) % from.length]!;
