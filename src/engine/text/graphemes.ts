/** Splits texts into user-perceived characters (graphemes) and decides where lines may break. */

/**
 * Code points that combine with others into one character: accents, skin tones, flags and the like.
 */
const joined = /[\u0300-\u036f]|\u200d|\ufe0f|[\u{1f1e6}-\u{1f1ff}\u{1f3fb}-\u{1f3ff}]/u;
/**
 * Missing in some browsers and mini-game hosts, where such characters are split into their parts.
 */
const segmenter = Intl.Segmenter && new Intl.Segmenter();
/**
 * More accents or parts than any real character has. Players could pile them up until they cover
 * other lines, or are too high to be drawn.
 */
const overloaded = /\p{M}{4}|.{11}/u;

export function graphemesOf(text: string): Iterable<string> {
  if (!segmenter || !joined.test(text)) return text;
  return Array.from(segmenter.segment(text)).flatMap(({ segment }) =>
    overloaded.test(segment) ? [...segment] : segment,
  );
}

const NOT_FIRST = new Set('，。、；：？！…—～·”’）》〉】」』〕％°,.;:?!)]}%"\'/');
const NOT_LAST = new Set('“‘（《〈【「『〔￥([{$#');
/** Characters from here on aren't parts of words, so lines may break next to them. */
export const FIRST_WIDE_CHARACTER = '\u2e80';

/** Whether a line may break between two characters. */
export function canBreak(before: string, after: string): boolean {
  if (after === ' ' || NOT_FIRST.has(after) || NOT_LAST.has(before)) return false;
  return before === ' ' || before >= FIRST_WIDE_CHARACTER || after >= FIRST_WIDE_CHARACTER;
}
