/** Breaks what somebody says where he would pause, or else into lines of like length: no word is left alone on the last. */

import { canBreak } from './graphemes';
import { type LineOptions, type Run, type Sign, setLines } from './lines';

const PAUSES = new Set('，。；：？！…—,.;:?!');
/** What a break within a phrase costs, and within a word, beside a line that is quite empty. */
const WITHIN_PHRASE = 0.4;
const WITHIN_WORD = 1;
/** Where the browser knows no words, lines end anywhere between two signs. */
const segmenter = Intl.Segmenter && new Intl.Segmenter('zh', { granularity: 'word' });

/** Longer speeches are read like any text, and would take long to try. */
const MOST_LINES = 4;

/** A sign, and what it costs to begin a line with it. */
interface Priced extends Sign {
  price: number;
}

interface Breaks {
  cost: number;
  /** Where lines begin, without the first. */
  at: readonly number[];
}

/** The run with breaks, in as many lines as it needs. One that has breaks of its own stays as it is. */
export function balanceLines(run: Run, options: LineOptions): Run {
  const many = setLines([run], options).lines.length;
  if (many < 2 || many > MOST_LINES || run.text.includes('\n')) return run;
  const signs = setLines([run], { ...options, room: Number.POSITIVE_INFINITY }).lines[0]!.signs;
  const breaks = cheapest(priced(signs), options.room, 0, many);
  if (!breaks) return run;
  const text = signs.map((sign, at) => (breaks.at.includes(at) ? `\n${sign.text}` : sign.text));
  return { ...run, text: text.join('') };
}

function priced(signs: readonly Sign[]): Priced[] {
  const text = signs.map((sign) => sign.text).join('');
  const words = segmenter && new Set(Array.from(segmenter.segment(text), ({ index }) => index));
  let index = 0;
  return signs.map((sign, at) => {
    const isWithin = !!words && !words.has(index);
    index += sign.text.length;
    if (PAUSES.has(signs[at - 1]?.text ?? '')) return { ...sign, price: 0 };
    return { ...sign, price: isWithin ? WITHIN_WORD : WITHIN_PHRASE };
  });
}

/** Of all ways to set the signs from one on in so many lines. */
function cheapest(
  signs: readonly Priced[],
  room: number,
  from: number,
  many: number,
): Breaks | undefined {
  const start = signs[from]!.x;
  const emptiness = (last: Sign) => ((room - (last.x + last.width - start)) / room) ** 2;
  if (many === 1) {
    const last = signs.at(-1)!;
    return last.x + last.width - start > room ? undefined : { cost: emptiness(last), at: [] };
  }
  let best: Breaks | undefined;
  for (let at = from + 1; at < signs.length; at++) {
    const [last, next] = [signs[at - 1]!, signs[at]!];
    if (last.x + last.width - start > room) break;
    if (!canBreak(last.text, next.text)) continue;
    const rest = cheapest(signs, room, at, many - 1);
    if (!rest) continue;
    const cost = emptiness(last) + next.price + rest.cost;
    if (!best || cost < best.cost) best = { cost, at: [at, ...rest.at] };
  }
  return best;
}
