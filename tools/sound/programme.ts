/**
 * All sounds that the game needs by their files: those that were composed, and what tables name
 * beside them.
 */

import { music } from '../../assets/sound/music';
import { type Sound, skillSounds, sounds, unnamedSound } from '../../assets/sound/sounds';
import { voiceOf } from '../../assets/sound/voices';
import { figureOf } from '../motion/cards';
import { cellsUnder } from '../tables/cells';
import { finish, finishLoop } from './master';
import { mix, play } from './score';
import { speak } from './voice';
import type { Wave } from './wave';

/** The fight's speeds; each has a folder of skill sounds. */
const SPEEDS = [1, 2];
const VOICE_LUFS = -19;

/** What to play for each file below "sound/". */
export function programme(): Map<string, () => Wave> {
  const all = new Map<string, () => Wave>();
  const add = (name: string, sound: () => Wave) => {
    if (!all.has(name)) all.set(name, sound);
  };
  for (const [name, song] of Object.entries(music)) add(name, () => finishLoop(play(song)));
  for (const [name, sound] of Object.entries(sounds)) add(name, () => made(sound));
  for (const { text } of cellsUnder(/音乐$/)) add(text, () => finishLoop(play(music.fight)));
  for (const { text } of cellsUnder(/^(展示音效|语音|语音资源)$/)) {
    for (const name of text.split('|')) add(name, () => line(name));
  }
  for (const { text } of cellsUnder(/^(爆炸音效|伤害音效|物品音效)$/))
    add(text, () => made(unnamedSound));
  for (const speed of SPEEDS) {
    for (const { text } of cellsUnder(/^释放音效$/)) {
      const [name = ''] = text.split('|');
      const sound = skillSounds[name];
      if (!sound) throw new Error(`assets/sound/sounds.ts has no skill sound "${name}"`);
      add(`skillx${speed}/yx_${name}.ogg`, () => made(sound(speed)));
    }
  }
  return all;
}

const made = ({ strikes, room, loud }: Sound) => finish(mix(strikes), room, loud);

/** "hero1014b.mp3": the second line of who looks like figure 1014. */
function line(name: string): Wave {
  const [, number = '0', letter = 'a'] = /(\d+)(\D?)/.exec(name) ?? [];
  const which = letter.charCodeAt(0) - 96;
  const voice = voiceOf(figureOf(number), Number(number));
  const syllables = Math.max(3, Math.min(5, Math.round(voice.pace * 0.7) + (which % 2)));
  return finish(speak(voice, syllables, which), 'tap', VOICE_LUFS);
}
