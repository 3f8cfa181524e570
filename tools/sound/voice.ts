/** Wordless talk: a few syllables, in a voice that belongs to somebody. */

import { noise, RATE, turn, type Wave, wave } from './wave';

export interface Voice {
  /** In Hz; a man talks around 130, a woman around 220. */
  pitch: number;
  /** Syllables a second. */
  pace: number;
  /** How large head and throat are: 1 for a man, more for children. */
  throat: number;
  /** From 0 to 1: how much breath and how much growl are in it. */
  rough?: number;
  /** Which vowels he likes. */
  vowels: number[];
}

/** What makes a vowel: the first three pitches at which the mouth rings. */
const mouths = [
  [730, 1090, 2440],
  [270, 2290, 3010],
  [300, 870, 2240],
  [530, 1840, 2480],
  [570, 840, 2410],
  [490, 1350, 1690],
];
/** How strong they are, and how wide. */
const STRENGTHS = [1, 0.6, 0.25];
const WIDTH = 110;
const HIGHEST = 4200;
const LIPS_MS = 25;

export function speak(
  { pitch, pace, throat, rough = 0.1, vowels }: Voice,
  syllables: number,
  line: number,
): Wave {
  const random = noise(line * 13 + Math.round(pitch));
  const spoken = Array.from({ length: syllables }, (_, at) => ({
    mouth: mouths[vowels[(at * 2 + line) % vowels.length]!]!,
    // The call falls by a third, an answer rises.
    lift: 2 ** ([0, -3, 2, -2, 4][(at + line) % 5]! / 12),
    loud: 0.8 + 0.2 * random(),
  }));
  const long = 1 / pace;
  let phase = 0;
  return wave(syllables * long, (time) => {
    const at = Math.min(syllables - 1, Math.floor(time / long));
    const part = time / long - at;
    const { mouth, lift, loud } = spoken[at]!;
    const next = spoken[Math.min(at + 1, syllables - 1)]!;
    const glide = Math.max(0, part * 4 - 3);
    const tone = pitch * lift * (1.03 - 0.07 * part) * (next.lift / lift) ** (glide / 2);
    phase += tone / RATE;
    let sum = 0;
    for (let overtone = 1; overtone * tone < HIGHEST; overtone++) {
      let strength = 0;
      mouth.forEach((ring, which) => {
        const there = (ring + (next.mouth[which]! - ring) * glide) * throat;
        strength += STRENGTHS[which]! / (1 + ((overtone * tone - there) / WIDTH) ** 2);
      });
      sum += turn(phase * overtone) * strength;
    }
    const open =
      Math.min(1, (part * long * 1000) / LIPS_MS) * Math.sin(Math.PI * part ** 0.8) ** 0.6;
    return (
      (sum * (1 - rough * 0.4 * (1 + turn(phase / 2))) + rough * random() * 0.25) * open * loud
    );
  });
}
