/**
 * Draws what tables name and no recipe draws by its name: that tells the kind of picture, its
 * colour and what it is about.
 */

import { colors, silhouettes } from '../../assets/art/words';
import {
  arrow,
  badge,
  border,
  bubble,
  button,
  cell,
  chosen,
  dark,
  divider,
  dot,
  entry,
  face,
  fields,
  fill,
  type Glyph,
  goods,
  groove,
  item,
  label,
  medal,
  type Picture,
  painting,
  plaque,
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
  thingNamed,
} from './index';
import { down } from './paint';
import { finder, numberOf, pick, wordsOf } from './reading';

/** What a table says of a picture: the title above its name, and what the row is called. */
export interface About {
  column: string;
  row: string;
  /** From 1 for the commonest; none for what has no quality. */
  quality?: number;
}

interface Told {
  /** The file's name without folder and ending. */
  name: string;
  /** What the row is called. */
  row: string;
  silhouette: Glyph;
  /** Whether some word told the silhouette; otherwise it is any that fits anywhere. */
  isKnown: boolean;
  /** The colour that the name speaks of. */
  color: Tone | undefined;
  /** The same, or else the colour that such a thing has by nature. */
  tone: Tone | undefined;
}

/** Kinds of interface pictures by their file names; the first that fits counts. */
const kinds: [name: RegExp, draw: (told: Told) => Picture][] = [
  [/(^|_)(tip|dot|hongdian|reddot)\d*$/i, () => dot()],
  [/\$bar$/, ({ color }) => fill(color)],
  [/progress|jindu|xuetiao|tiao\d*$/i, () => groove()],
  [
    /^(s?btn|anniu|button)/i,
    (it) =>
      it.isKnown
        ? entry(it.silhouette, it.color ?? pick(lively, it.name))
        : button(it.color ?? 'gold'),
  ],
  [/yeqian|^tab|biaoqian/i, ({ name }) => tab(!name.endsWith('2'))],
  [/xuanzhong|select|gaoliang/i, () => chosen()],
  [/biaoti|title|mingzi/i, () => ribbon()],
  [/piaodai|ribbon|hengfu|banner/i, ({ color }) => ribbon(color)],
  [
    /(di|diban|bg|beijing|back|panel)\d*$/i,
    ({ color }) => (color === 'ink' ? dark() : color ? row(120, 80, color) : sheet()),
  ],
  [/yuan|quan\d*$|circle/i, ({ color }) => ring(color ?? 'blue')],
  [/kuang|frame|pinzhi/i, ({ color }) => cell(color ?? 'blue')],
  [/xian\d*$|line/i, () => divider()],
  [/(jt|jiantou|arrow|you)\d*$/i, () => arrow()],
  [/zuo\d*$/i, () => arrow(180)],
  [/(^|_)(xing|star)/i, ({ color }) => star(color)],
  [/(^|_)(1st|2nd|3rd)$/, ({ name }) => medal(Number(/[123]/.exec(name)) as 1 | 2 | 3)],
  [/(^|_)(new|xin)\d*$/i, () => tag('新')],
  [/yilingqu|ylq/i, () => seal('已领取', 'green')],
];

/** Kinds of icons by the title of the column that names them. */
const columns: [title: RegExp, draw: (told: Told, quality?: number) => Picture][] = [
  [/称号/, ({ row }, quality) => plaque(row, quality)],
  // The names of skills, as fighters call them out.
  [/飘字/, ({ row }) => label(row, 58, { width: 5, fill: down('#ffffff', '#fff6d0', '#ffd878') })],
  [/特写/, ({ row }) => label(row, 84, { width: 5 })],
  [/气泡/, () => bubble()],
  [/框/, (it) => border(it.tone ?? pick(lively, it.name))],
  [/状态|buff/i, (it) => badge(it.silhouette, it.tone ?? pick(lively, it.name), 44)],
  [/技能|天赋|改造/, (it) => entry(it.silhouette, it.tone ?? pick(lively, it.name), 100)],
];

/** Kinds of people's pictures, likewise, by the number of their figure. */
const people: [title: RegExp, draw: (id: string) => Picture][] = [
  [/立绘/, (id) => painting(id)],
  [/英雄列表/, (id) => portrait(id, 160)],
];

/** A picture by its path. */
export function drawByName(path: string, about: About = { column: '', row: '' }): Picture {
  const [, folder = '', name = ''] = /([^/]+)\/([^/]+)\.\w+$/.exec(path) ?? [];
  const told = read(name, about.row);
  if (path.startsWith('map/')) return battlefield(name);
  if (folder === 'icon') return icon(told, about);
  return (
    kinds.find(([words]) => words.test(name))?.[1](told) ?? sign(told.silhouette, 64, told.tone)
  );
}

const silhouetteIn = finder(silhouettes);
const colorIn = finder(colors);

function read(name: string, row: string): Told {
  const words = wordsOf(name);
  const known = silhouetteIn(row) ?? silhouetteIn(words);
  const [choice = VAGUE, nature] = known?.split(' ') ?? [];
  const color = (colorIn(row) ?? colorIn(words)) as Tone | undefined;
  const tone =
    color ?? (nature === 'any' ? pick(lively, row || name) : (nature as Tone | undefined));
  return {
    name,
    row,
    silhouette: pick(choice.split('/') as Glyph[], name),
    isKnown: !!known,
    color,
    tone,
  };
}

/** Silhouettes that fit anywhere, for names that say nothing. */
const VAGUE =
  'lotus-flower/yin-yang/scroll-unfurled/gem-pendant/rune-stone/dragon-orb/wax-seal/star-medal/crystal-shine/paper-lantern';
const lively: Tone[] = ['blue', 'purple', 'orange', 'red', 'green', 'jade'];

/** Heroes and monsters, and things of all kinds. */
function icon(told: Told, { column, row, quality }: About): Picture {
  const { name, silhouette } = told;
  const id = /\d{3,}/.exec(name)?.[0];
  const person = people.find(([title]) => title.test(column))?.[1];
  if (id && person) return person(id);
  if (id && /^(y?head|y)/.test(name))
    return /^head_/.test(name) ? portrait(id) : face(id, 90, name.startsWith('y'));
  const kind = columns.find(([title]) => title.test(column))?.[1];
  if (kind) return kind(told, quality);
  const size = name.startsWith('sicon') ? 48 : 110;
  // Without a row only the file's name tells what it is.
  return row ? goods(thingNamed(row, quality, size < 60), size) : item(silhouette, size);
}

/** Battlefields whose number has no recipe take the kinds in turn. */
const battlefield = (name: string) => {
  const kinds = Object.values(fields);
  return kinds[numberOf(name) % kinds.length]!();
};
