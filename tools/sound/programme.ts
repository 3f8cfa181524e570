/** All sounds that the game needs by their files: those that were composed, and stand-ins for others that tables name. */

import { music, unnamedMusic } from '../../assets/sound/music';
import { sounds, unnamedSounds } from '../../assets/sound/sounds';
import { cellsUnder } from '../motion/tables';
import type { Wave } from './instruments';
import { master } from './master';
import { mix, play, type Song, type Strike } from './score';

/** The fight's speeds; each has a folder of skill sounds. */
const SPEEDS = [1, 2];

/** What to play for each file below "sound/". */
export function programme(): Map<string, () => Wave> {
  const all = new Map<string, () => Wave>();
  const add = (name: string, sound: () => Wave) => {
    if (!all.has(name)) all.set(name, sound);
  };
  for (const [name, song] of Object.entries(music)) add(name, () => piece(song));
  for (const [name, strikes] of Object.entries(sounds)) add(name, () => sound(strikes));
  for (const { text } of cellsUnder(/音乐$/)) add(text, () => piece(unnamedMusic));
  for (const { text } of cellsUnder(/^(展示音效|语音|语音资源)$/)) {
    for (const name of text.split('|')) add(name, () => sound(unnamedSounds.voice(numberOf(name))));
  }
  for (const { text } of cellsUnder(/^(爆炸|伤害)音效$/))
    add(text, () => sound(unnamedSounds.hit(numberOf(text))));
  for (const { text } of cellsUnder(/^物品音效$/)) add(text, () => sound(unnamedSounds.other()));
  for (const speed of SPEEDS) {
    const skill = (title: RegExp, prefix: string, strikes: (name: number) => Strike[]) => {
      for (const { text, row } of cellsUnder(title)) {
        const [given = ''] = text.split('|');
        const name = given.length > 1 ? given : row.技能id!;
        add(`skillx${speed}/${prefix}${name}.ogg`, () => sound(strikes(numberOf(name))));
      }
    };
    skill(/^释放音效$/, 'yx_', (name) => unnamedSounds.skill(name, speed));
    skill(/^技能释放喊话$/, 'py_', unnamedSounds.voice);
  }
  return all;
}

const piece = (song: Song) => master(play(song), 0.35, 0.85);

/** Short sounds come often: they are quieter and nearly without echo. */
function sound(strikes: Strike[]): Wave {
  const dry = mix(strikes);
  const long = Math.min(1, dry.length / 24000);
  return master(dry, 0.25 * long, 0.35 + 0.4 * long);
}

const numberOf = (name: string) =>
  [...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 7);
