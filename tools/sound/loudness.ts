/** How loud something is to an ear, in LUFS, played by both speakers. */

import { filter, hearing, RATE, type Wave } from './wave';

/** What a phone's speaker doesn't play. */
const PHONE = 400;
const WINDOW = 0.4 * RATE;
const STEP = WINDOW / 4;
/** Pauses don't count for a piece of music. */
const PAUSE = -10;

const levelOf = (power: number) => 10 * Math.log10(2 * power + 1e-12) - 0.691;

/** The mean power of each 400 ms, four to a window. */
function powers(sound: Wave): number[] {
  const found: number[] = [];
  for (let from = 0; from === 0 || from + WINDOW <= sound.length; from += STEP) {
    let sum = 0;
    for (let at = from; at < from + WINDOW; at++) sum += (sound[at] ?? 0) ** 2;
    found.push(sum / WINDOW);
  }
  return found;
}

/** A short sound: its loudest 400 ms, on a phone. */
export function loudestOf(sound: Wave): number {
  const [ear, first, second] = [hearing(), filter('high', PHONE), filter('high', PHONE)];
  return levelOf(Math.max(...powers(sound.map((value) => ear(second(first(value)))))));
}

/** A piece of music as a whole. */
export function loudnessOf(sound: Wave): number {
  const all = powers(sound.map(hearing()));
  const mean = (some: number[]) => some.reduce((sum, power) => sum + power, 0) / some.length;
  const limit = levelOf(mean(all)) + PAUSE;
  return levelOf(mean(all.filter((power) => levelOf(power) > limit)));
}

export const gain = (decibels: number) => 10 ** (decibels / 20);
