/** Takes texts apart into the characters that a reader sees, and tells between which of them a line may end. */

/** Codes that join others to one character: accents, skin colours, flags and the like. */
const joined = /[\u0300-\u036f]|\u200d|\ufe0f|[\u{1f1e6}-\u{1f1ff}\u{1f3fb}-\u{1f3ff}]/u;
/** Some browsers and hosts of mini games have none: there the parts of such a character stand one by one. */
const segmenter = Intl.Segmenter && new Intl.Segmenter();

export function graphemesOf(text: string): Iterable<string> {
  if (!segmenter || !joined.test(text)) return text;
  return Array.from(segmenter.segment(text), ({ segment }) => segment);
}

const NOT_FIRST = new Set('，。、；：？！…—～·”’）》〉】」』〕％°,.;:?!)]}%"\'/');
const NOT_LAST = new Set('“‘（《〈【「『〔￥([{$#');
/** From here on, signs are not parts of words: a line may end beside any of them. */
export const FIRST_WIDE_SIGN = '\u2e80';

/** Whether a line may end between two signs. */
export function canBreak(before: string, after: string): boolean {
  if (after === ' ' || NOT_FIRST.has(after) || NOT_LAST.has(before)) return false;
  return before === ' ' || before >= FIRST_WIDE_SIGN || after >= FIRST_WIDE_SIGN;
}
