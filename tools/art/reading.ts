/** Reads what a name says, and chooses by it what it leaves open. */

/** The entry whose word stands last in the text, as what a thing is comes last: in "ruby shard" the shard counts. */
export function wordIn(entries: Record<string, string>, text: string): string | undefined {
  let best = { key: undefined as string | undefined, end: 0, length: 0 };
  for (const [key, words] of Object.entries(entries)) {
    for (const word of words.split(' ')) {
      const end = endOf(word, text);
      if (end > best.end || (end && end === best.end && word.length > best.length)) {
        best = { key, end, length: word.length };
      }
    }
  }
  return best.key;
}

/** Where a word ends in a text, 0 without it. Short words in Latin letters must stand alone. */
function endOf(word: string, text: string): number {
  const isLoose = word > '\u2e80' || word.length > 4;
  const at = isLoose ? text.lastIndexOf(word) : ` ${text} `.lastIndexOf(` ${word} `);
  return at < 0 ? 0 : at + word.length;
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
