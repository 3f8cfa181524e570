/** How everybody talks, by his kind and build: nobody needs words. */

import type { Voice } from '../../tools/sound/voice';
import type { Figure } from '../avatars/figures';

/**
 * The vowels are left out because `voiceOf` picks them by number.
 */
type Manner = Omit<Voice, 'vowels'>;

/**
 * Also the base of `sly` and `veteran`, and the voice of whoever has no known one; a change here
 * reaches them all.
 */
const man: Manner = { pitch: 130, pace: 6, throat: 1 };
const woman: Manner = { pitch: 225, pace: 6.5, throat: 1.16 };
const child: Manner = { pitch: 300, pace: 7.5, throat: 1.3 };

const manners: Record<string, Manner> = {
  maiden: woman,
  child,
  sly: { ...man, pitch: 145, pace: 7 },
  veteran: { ...man, pitch: 112, pace: 5, rough: 0.2 },
  elder: { pitch: 120, pace: 4.2, throat: 1, rough: 0.3 },
  granny: { pitch: 195, pace: 4.5, throat: 1.12, rough: 0.35 },
  fury: { pitch: 105, pace: 6, throat: 0.95, rough: 0.4 },
  // Animals and things
  dragon: { pitch: 88, pace: 4.4, throat: 0.84, rough: 0.4 },
  bull: { pitch: 82, pace: 4.2, throat: 0.82, rough: 0.3 },
  boar: { pitch: 98, pace: 6, throat: 0.88, rough: 0.5 },
  wolf: { pitch: 118, pace: 5.5, throat: 0.94, rough: 0.5 },
  tiger: { pitch: 95, pace: 5, throat: 0.86, rough: 0.5 },
  panda: { pitch: 100, pace: 4, throat: 0.88 },
  turtle: { pitch: 92, pace: 3.4, throat: 0.9, rough: 0.2 },
  stone: { pitch: 75, pace: 3.6, throat: 0.8, rough: 0.5 },
  skull: { pitch: 125, pace: 5, throat: 0.9, rough: 0.7 },
  ghost: { pitch: 240, pace: 4, throat: 1.1, rough: 0.5 },
  fox: { pitch: 205, pace: 7, throat: 1.12 },
  crane: { pitch: 190, pace: 5, throat: 1.08 },
  frog: { pitch: 110, pace: 6.5, throat: 0.92, rough: 0.4 },
  monkey: { pitch: 210, pace: 8, throat: 1.1, rough: 0.2 },
  mushroom: { pitch: 320, pace: 7, throat: 1.35 },
};

/**
 * Lords have no figures: the deer, the firebird, the carp who is half a dragon, and the stone lion.
 */
const lords: Record<number, Manner> = {
  10001: { pitch: 105, pace: 4, throat: 0.92, rough: 0.15 },
  20001: { pitch: 215, pace: 6.5, throat: 1.12 },
  30001: { pitch: 150, pace: 6, throat: 0.98, rough: 0.15 },
  40001: { pitch: 78, pace: 3.8, throat: 0.8, rough: 0.4 },
};

/**
 * Factors for the pitch alone. A build without an entry would turn the pitch into NaN.
 */
const builds = { normal: 1, slim: 1.04, broad: 0.93, small: 1.08, giant: 0.86 };

/** `number` sets those apart who look alike. */
export function voiceOf({ voice = '', build = 'normal' }: Figure, number: number): Voice {
  // A lord's number goes before any voice that the figure names.
  const manner = lords[number] ?? manners[voice] ?? man;
  // The remainder runs from 0 to 8, so the exponent runs from -4/48 to 4/48: at most a semitone
  // down or up. Nine numbers in a row get nine different values; 10001 leaves 5, which gives 2 **
  // (1/48), about 1.014.
  const own = 2 ** (((number * 7) % 9) / 48 - 1 / 12);
  // The same number gets the same voice each time. Pace varies from 0.92 to about 1.09, and the
  // throat follows a third of the way that the pitch goes. Three or four vowels remain, never
  // none: 10001 keeps 1, 2 and 4.
  return {
    ...manner,
    pitch: manner.pitch * builds[build] * own,
    pace: manner.pace * (0.92 + ((number * 5) % 7) / 36),
    throat: manner.throat * (1 + (own - 1) / 3),
    vowels: [0, 1, 2, 3, 4, 5].filter((vowel) => (number + vowel * 3) % 5 > 1),
  };
}
