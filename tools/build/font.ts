/**
 * Subsets the Chinese fonts: the text font to the characters used by the game and likely input, the
 * brush font to titles.
 */

import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import subsetFont from 'subset-font';
import { filesIn } from './files';
import { FIRST_CHARACTERS } from './firstScenes';
import { type Step, WORLD } from './step';
import { makeAll } from './works';

const SOURCES = ['assets', 'server', 'src'];
const SELF = 'tools/build/font.ts';
const PUNCTUATION =
  '，。、；：？！…—～·“”‘’（）《》〈〉【】「」『』〔〕￥％＋－×÷＝°•●○★☆■□▲△▼▽◆◇→←↑↓√';

interface Cut {
  /** The complete font. */
  from: string;
  /**
   * Browsers use the compressed format, which is half as large; mini-game hosts only support the
   * other one.
   */
  forms: Record<string, 'woff2' | 'sfnt'>;
  /** Files and folders with texts in this font, and additional characters. */
  texts: string[];
  more: string;
  /** A file with characters to exclude, as another subset has them. */
  without?: string;
}

const cuts: Cut[] = [
  {
    // Medium weight, as the regular one is too thin on paper; bold text is thickened when rendered.
    from: 'node_modules/@expo-google-fonts/noto-sans-sc/500Medium/NotoSansSC_500Medium.ttf',
    forms: { 'veltrin.woff2': 'woff2', 'veltrin.ttf': 'sfnt' },
    texts: SOURCES,
    more: ascii() + commonChinese() + PUNCTUATION,
  },
  {
    from: 'node_modules/@expo-google-fonts/ma-shan-zheng/400Regular/MaShanZheng_400Regular.ttf',
    forms: { 'brush.woff2': 'woff2' },
    texts: [FIRST_CHARACTERS],
    more: '',
  },
  {
    from: 'node_modules/@expo-google-fonts/ma-shan-zheng/400Regular/MaShanZheng_400Regular.ttf',
    forms: { 'more/brush.woff2': 'woff2' },
    without: FIRST_CHARACTERS,
    texts: [
      'assets/activities',
      'assets/scenes',
      'assets/tables/String_cp/expedition.csv',
      'assets/tables/cards_cp',
      'assets/tables/chaowu_base_cp.csv',
      'assets/tables/chengjiu_cp',
      'assets/tables/clientshowlilian_cp',
      'assets/tables/fate_base_cp.csv',
      'assets/tables/fightfuben_cp/territories.ts',
      'assets/tables/hd_dayueka_cp_utf8.csv',
      'assets/tables/jineng_cp/insights.csv',
      'assets/tables/mingwen_cp',
      'assets/balance/dailyDungeons.csv',
      'assets/tables/woyaobianqiang_cp.csv',
      'assets/tables/wuping_cp_utf8/chests.csv',
      'assets/tables/yuanzheng_cp.ts',
      'src/logic/mng',
      'src/render',
    ],
    more: '',
  },
];

/** Characters are rendered one by one, so only kerning is useful. */
const OPTIONS = { keepFeatures: ['kern'], noLayoutClosure: true };

async function run() {
  // Cached, because subsetting takes seconds and source changes rarely add characters.
  await makeAll('font', [SELF, ...cuts.map(({ from }) => from)], cuts.map(workOf));
}

function workOf({ from, forms, texts, more, without }: Cut) {
  const found = new Set(more);
  for (const file of texts.flatMap((folder) => filesIn(folder))) {
    for (const [character] of readFileSync(file, 'utf8').matchAll(/[^ -~]/gu)) found.add(character);
  }
  for (const character of without ? readFileSync(without, 'utf8') : '') found.delete(character);
  const characters = [...found].sort().join('');
  return { name: Object.keys(forms)[0]!, source: characters, make };

  async function make() {
    const whole = readFileSync(from);
    const cut = Object.entries(forms).map(
      async ([name, targetFormat]): Promise<[string, Uint8Array]> => [
        `font/${name}`,
        await subsetFont(whole, characters, { ...OPTIONS, targetFormat }),
      ],
    );
    return new Map(await Promise.all(cut));
  }
}

function ascii() {
  return String.fromCharCode(...Array.from({ length: 95 }, (_, i) => 32 + i));
}

/** The 3,755 most common characters: level 1 of GB 2312, bytes B0A1 to D7F9. */
export function commonChinese(): string {
  const bytes: number[] = [];
  for (let row = 0xb0; row <= 0xd7; row++) {
    for (let cell = 0xa1; cell <= (row === 0xd7 ? 0xf9 : 0xfe); cell++) bytes.push(row, cell);
  }
  return new TextDecoder('gb2312').decode(new Uint8Array(bytes));
}

export const font: Step = {
  name: 'font',
  inputs: [...SOURCES, FIRST_CHARACTERS, SELF, ...cuts.map(({ from }) => from)],
  outputs: cuts.flatMap(({ forms }) => Object.keys(forms).map((name) => join(WORLD, 'font', name))),
  run,
};
