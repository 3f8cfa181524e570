/**
 * Balances wrapped lines: breaks at pauses, or else into lines of similar length, so that no word
 * is left alone on the last line.
 */

import { canBreak } from './graphemes';
import { type Grapheme, type LineOptions, type Run, setLines } from './lines';

const PAUSES = new Set('，。；：？！…—,.;:?!');
/** Cost of a break within a phrase or a word, relative to that of an empty line. */
const WITHIN_PHRASE = 0.4;
const WITHIN_WORD = 1;
/** Without word segmentation, lines may break between any two characters. */
const segmenter = Intl.Segmenter && new Intl.Segmenter('zh', { granularity: 'word' });

/** Longer texts are wrapped normally, as trying all breaks would take too long. */
const MOST_LINES = 4;

/** A character with the cost of starting a line at it. */
interface CostlyGrapheme extends Grapheme {
  breakCost: number;
}

interface Breaks {
  cost: number;
  /** Indexes at which lines start, except the first. */
  at: readonly number[];
}

/**
 * Returns the run with line breaks inserted. The number of lines stays the same. Runs with breaks
 * of their own are unchanged.
 */
export function balanceLines(run: Run, options: LineOptions): Run {
  const lineCount = setLines([run], options).lines.length;
  if (lineCount < 2 || lineCount > MOST_LINES || run.text.includes('\n')) return run;
  const graphemes = setLines([run], { ...options, room: Number.POSITIVE_INFINITY }).lines[0]!
    .graphemes;
  const breaks = cheapestBreaks(withCosts(graphemes), options.room, 0, lineCount);
  if (!breaks) return run;
  const text = graphemes.map((grapheme, at) =>
    breaks.at.includes(at) ? `\n${grapheme.text}` : grapheme.text,
  );
  return { ...run, text: text.join('') };
}

function withCosts(graphemes: readonly Grapheme[]): CostlyGrapheme[] {
  const text = graphemes.map((grapheme) => grapheme.text).join('');
  const words = segmenter && new Set(Array.from(segmenter.segment(text), ({ index }) => index));
  let index = 0;
  return graphemes.map((grapheme, i) => {
    const isWithin = !!words && !words.has(index);
    index += grapheme.text.length;
    if (PAUSES.has(graphemes[i - 1]?.text ?? '')) return { ...grapheme, breakCost: 0 };
    return { ...grapheme, breakCost: isWithin ? WITHIN_WORD : WITHIN_PHRASE };
  });
}

/** Returns the cheapest way to set the characters from an index on in `many` lines. */
function cheapestBreaks(
  graphemes: readonly CostlyGrapheme[],
  room: number,
  from: number,
  lineCount: number,
): Breaks | undefined {
  const start = graphemes[from]!.x;
  const emptiness = (last: Grapheme) => ((room - (last.x + last.width - start)) / room) ** 2;
  if (lineCount === 1) {
    const last = graphemes.at(-1)!;
    return last.x + last.width - start > room ? undefined : { cost: emptiness(last), at: [] };
  }
  let best: Breaks | undefined;
  for (let i = from + 1; i < graphemes.length; i++) {
    const [last, next] = [graphemes[i - 1]!, graphemes[i]!];
    if (last.x + last.width - start > room) break;
    if (!canBreak(last.text, next.text)) continue;
    const rest = cheapestBreaks(graphemes, room, i, lineCount - 1);
    if (!rest) continue;
    const cost = emptiness(last) + next.breakCost + rest.cost;
    if (!best || cost < best.cost) best = { cost, at: [i, ...rest.at] };
  }
  return best;
}
