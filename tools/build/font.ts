/** Cuts the open Chinese font down to the characters that the game writes and those that players may type. */

import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import subsetFont from 'subset-font';
import { filesIn, hashOf } from './files';
import { type Step, WORLD } from './step';

/** A little stronger than the regular cut, which is too thin on paper; texts thicken it for bold. */
const WHOLE = 'node_modules/@expo-google-fonts/noto-sans-sc/500Medium/NotoSansSC_500Medium.ttf';
const FOLDER = join(WORLD, 'font');
/** Browsers take the packed form, which is half as large; the hosts of mini-games only know the plain one. */
const forms = { 'veltrin.woff2': 'woff2', 'veltrin.ttf': 'sfnt' } as const;
const outputs = Object.keys(forms).map((name) => join(FOLDER, name));
/** Hash of all from which the files were cut. */
const CUT = 'build/stamps/font.cut';
const SOURCES = ['assets', 'server', 'src'];
const SELF = 'tools/build/font.ts';
const PUNCTUATION =
  '，。、；：？！…—～·“”‘’（）《》〈〉【】「」『』〔〕￥％＋－×÷＝°•●○★☆■□▲△▼▽◆◇→←↑↓√';

/** Letters are drawn one by one, so of the font's features only the distances between them are of use. */
const OPTIONS = { keepFeatures: ['kern'], noLayoutClosure: true };

async function run() {
  const texts = SOURCES.flatMap((folder) => filesIn(folder)).map((file) =>
    readFileSync(file, 'utf8'),
  );
  const characters = [
    ...new Set([...ascii(), ...commonChinese(), ...PUNCTUATION, ...texts.join('')]),
  ]
    .sort()
    .join('');
  const whole = readFileSync(WHOLE);
  // Packing takes seconds, and few changes of the sources bring a new character.
  const now = hashOf(readFileSync(SELF), whole, characters);
  if (outputs.every(existsSync) && existsSync(CUT) && readFileSync(CUT, 'utf8') === now) return;
  mkdirSync(FOLDER, { recursive: true });
  for (const [name, targetFormat] of Object.entries(forms)) {
    writeFileSync(
      join(FOLDER, name),
      await subsetFont(whole, characters, { ...OPTIONS, targetFormat }),
    );
  }
  writeFileSync(CUT, now);
}

const ascii = () => String.fromCharCode(...Array.from({ length: 95 }, (_, i) => 32 + i));

/** The 3,755 characters of everyday use: the first level of the Chinese standard, bytes B0A1 to D7F9. */
export function commonChinese(): string {
  const bytes: number[] = [];
  for (let row = 0xb0; row <= 0xd7; row++) {
    for (let cell = 0xa1; cell <= (row === 0xd7 ? 0xf9 : 0xfe); cell++) bytes.push(row, cell);
  }
  return new TextDecoder('gb2312').decode(new Uint8Array(bytes));
}

export const font: Step = {
  name: 'font',
  inputs: [...SOURCES, SELF, WHOLE],
  outputs,
  run,
};
