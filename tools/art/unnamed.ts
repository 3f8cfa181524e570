/** Draws what has no recipe by its name: that tells the kind of picture, its colour and what it is about. */

import { colors, silhouettes } from '../../assets/art/words';
import {
  arrow,
  badge,
  button,
  cell,
  chosen,
  dark,
  divider,
  dot,
  entry,
  face,
  fill,
  groove,
  indoors,
  item,
  type Money,
  type MoodName,
  medal,
  money,
  moods,
  type Picture,
  place,
  portrait,
  ribbon,
  ring,
  row,
  seal,
  sheet,
  sign,
  star,
  type Tone,
  tab,
  tag,
  title,
} from './index';

interface Name {
  /** The file's name without folder and ending. */
  name: string;
  /** The silhouette that fits it, and the colour that this has by nature. */
  silhouette: string;
  nature: Tone | undefined;
  /** The colour that the name speaks of. */
  tone: Tone | undefined;
  /** Whether some word of the name told the silhouette. */
  isKnown: boolean;
}

/** Kinds of interface pictures by their names; the first that fits counts. */
const kinds: [words: RegExp, draw: (name: Name) => Picture][] = [
  [/(^|_)(tip|dot|hongdian|reddot)\d*$/i, () => dot()],
  [/\$bar$/, ({ tone }) => fill(tone)],
  [/progress|jindu|xuetiao|tiao\d*$/i, () => groove()],
  [
    /^(s?btn|anniu|button)/i,
    (it) => (it.isKnown ? entry(it.silhouette, it.tone ?? 'blue') : button(it.tone ?? 'gold')),
  ],
  [/yeqian|^tab|biaoqian/i, ({ name }) => tab(!name.endsWith('2'))],
  [/xuanzhong|select|gaoliang/i, () => chosen()],
  [/biaoti|title|mingzi/i, () => title()],
  [/piaodai|ribbon|hengfu|banner/i, ({ tone }) => ribbon(tone)],
  [
    /(ditu|di|diban|bg|beijing|back|panel)\d*$/i,
    ({ tone }) => (tone === 'ink' ? dark() : tone ? row(120, 80, tone) : sheet()),
  ],
  [/yuan|quan\d*$|circle/i, ({ tone }) => ring(tone ?? 'blue')],
  [/kuang|frame|pinzhi/i, ({ tone }) => cell(tone ?? 'blue')],
  [/xian\d*$|line/i, () => divider()],
  [/(jt|jiantou|arrow|you)\d*$/i, () => arrow()],
  [/zuo\d*$/i, () => arrow(180)],
  [/(^|_)(xing|star)/i, ({ tone }) => star(tone)],
  [/(^|_)(1st|2nd|3rd)$/, ({ name }) => medal(Number(/[123]/.exec(name)) as 1 | 2 | 3)],
  [/(^|_)(new|xin)\d*$/i, () => tag('新')],
  [/yilingqu|ylq/i, () => seal('已领取', 'green')],
];

/** A picture by its path; `about` is what a table says of it: the column's title and, after a blank, the row's name. */
export function drawByName(path: string, about = ''): Picture {
  const [, folder = '', name = '', ending] = /([^/]+)\/([^/]+)\.(\w+)$/.exec(path) ?? [];
  const find = (entries: Record<string, string>) =>
    wordIn(entries, about) ?? wordIn(entries, wordsOf(name));
  const known = find(silhouettes);
  const [choice = vague.join('/'), nature] = known?.split(' ') ?? [];
  const told: Name = {
    name,
    silhouette: pick(choice.split('/'), name),
    nature: nature === 'any' ? pick(lively, about || name) : (nature as Tone | undefined),
    tone: find(colors) as Tone | undefined,
    isKnown: !!known,
  };
  if (folder === 'icon') return icon(told, about);
  if (ending === 'jpg' || /bgs$|^common$/.test(folder)) return background(name);
  return (
    kinds.find(([words]) => words.test(name))?.[1](told) ??
    sign(told.silhouette, 64, told.tone ?? told.nature)
  );
}

/** Heroes and monsters, skills and states, and items of all kinds. */
function icon({ name, silhouette, nature, tone }: Name, about: string): Picture {
  const [, kind, id] = /^(y?head1?|y)_?(\d+)/.exec(name) ?? [];
  if (id) {
    return kind === 'head' ? portrait(id) : face(id, 90, kind!.startsWith('y'));
  }
  const color = tone ?? nature;
  const [column = ''] = about.split(' ');
  if (/状态/.test(column)) return badge(silhouette, color ?? pick(lively, name), 44);
  if (/技能|天赋|神通/.test(column)) return entry(silhouette, color ?? pick(lively, name), 100);
  const size = /^sicon/.test(name) ? 48 : 110;
  const kindOfMoney = moneys[silhouette];
  return kindOfMoney ? money(kindOfMoney, color ?? 'gold', size) : item(silhouette, color, size);
}

/** What has colours of its own instead of a silhouette. */
const moneys: Record<string, Money | undefined> = {
  'two-coins': 'coin',
  'gold-stack': 'ingot',
  'cut-diamond': 'gem',
};

function background(name: string): Picture {
  const mood = pick(Object.keys(moods) as MoodName[], name);
  return /shinei|dating|room|di\d*$/i.test(name)
    ? indoors()
    : place(mood, { seed: numberOf(name) % 97 });
}

// ---- words ---------------------------------------------------------------------------------------

/** Silhouettes that fit anywhere, for names that say nothing. */
const vague = [
  'lotus-flower',
  'yin-yang',
  'scroll-unfurled',
  'gem-pendant',
  'rune-stone',
  'dragon-orb',
  'wax-seal',
  'star-medal',
  'crystal-shine',
  'paper-lantern',
];
const lively: Tone[] = ['blue', 'purple', 'orange', 'red', 'green', 'jade'];

/** The entry whose word stands last in the text, as what a thing is comes last: in "ruby shard" the shard counts. */
function wordIn(entries: Record<string, string>, text: string): string | undefined {
  let best = { key: undefined as string | undefined, end: 0, length: 0 };
  for (const [key, words] of Object.entries(entries)) {
    for (const word of words.split(' ')) {
      const end = endOf(word, text);
      if (end > best.end || (end === best.end && end && word.length > best.length))
        best = { key, end, length: word.length };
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
const wordsOf = (name: string) =>
  name
    .replace(/([a-z])(?=[A-Z\d])/g, '$1 ')
    .replace(/[_\W]+/g, ' ')
    .toLowerCase();

const numberOf = (name: string) =>
  [...name].reduce((sum, sign) => (sum * 31 + sign.charCodeAt(0)) % 65521, 7);

/** Always the same for a name. */
const pick = <T>(from: readonly T[], name: string): T => from[numberOf(name) % from.length]!;
