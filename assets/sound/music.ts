/**
 * The music, in numbered notation (see `Part` in tools/sound/score.ts): one theme for the whole
 * game, and one for its fights. A falling third calls a name, rising notes answer.
 */

import { bass, bell, drum, flute, gong, lute, organ, wood, zither } from '../../tools/sound/instruments';
import type { Part, Song } from '../../tools/sound/score';

/**
 * Eight bars of four beats, where a note with `_` counts half: the first bar is 1 + 1 + 4 × ½. The
 * length has to stay, because the songs are laid out in blocks of eight bars and `silent` and the
 * chords are cut to the same measure. It comes to rest on 1, over the chord D.
 */
const themeA =
  "5 3 0_ 5_ 6_ 5_ | 1' 6 5 - | 3_ 5_ 6_ 1'_ 2'_ 1'_ 6 | 5 - 0 3_ 2_ | 5 3 0_ 5_ 6_ 5_ | 1' 6 3' - | 3'_ 2'_ 1'_ 6_ 5_ 6_ 3_ 2_ | 1 - 0 0";
/**
 * The middle part, eight bars as well, laid over underB. It ends on 2', a note of the closing
 * chord A, and not on the 1 where themeA rests, so it leads back into themeA.
 */
const themeB = "6 - 0_ 5_ 6_ 1'_ | 2' - 1' 6 | 5 - 0_ 3_ 5_ 6_ | 3 - - 0 | 2 - 0_ 3_ 5_ 6_ | 1' - 6 5 | 6 - 1' 2' | 2' - - 0";
/**
 * Eight bars again, shared by battle, boss and war. The boss plays it twice with `slower: 2`, so
 * 16 written bars fill his 32.
 */
const fightTheme =
  "1' 6 0_ 1'_ 2'_ 1'_ | 3' 1' 2' - | 1'_ 6_ 1'_ 2'_ 3' 1' | 2' - 0 5'_ 3'_ | 1' 6 0_ 1'_ 2'_ 1'_ | 3' 1' 5' - | 6'_ 5'_ 3'_ 2'_ 1' 2' | 3' - - 0";

/** Above the theme, when it comes again. */
const descant = "1' - - - | 6 - 1' - | 1' - 3' - | 2' - - 0 | 1' - - - | 6 - 1' - | 2' - 2' 5' | 3' - - 0";
/** Lanterns answer in the gaps of the theme. */
const lanterns = "0 0 0 0 | 0 0 0 5'_ 1''_ | 0 0 0 0 | 0 0 5' 1'' | 0 0 0 0 | 0 0 0 5'_ 3''_ | 0 0 0 0 | 0 0 5'_ 1''_ 0";

// ---- what lies below ----------------------------------------------------------------------------

/** Each chord from low to high; players break it up by these letters. */
const chords: Record<string, Record<string, string>> = {
  D: { a: '1,', b: '5,', c: '1', d: '3', e: '5' },
  'D/F#': { a: '3,,', b: '1,', c: '5,', d: '1', e: '3' },
  Bm: { a: '6,,', b: '3,', c: '6,', d: '1', e: '3' },
  G: { a: '4,,', b: '1,', c: '6,', d: '1', e: '3' },
  A: { a: '5,,', b: '2,', c: '5,', d: '2', e: '5' },
  Asus: { a: '5,,', b: '2,', c: '5,', d: '1', e: '2' },
  Em: { a: '2,', b: '6,', c: '1', d: '2', e: '6' },
  'F#m': { a: '3,,', b: '3,', c: '5,', d: '3', e: '5' },
};

/** Plays a pattern of letters over a chord a bar; "Em-A" shares a bar. */
function over(names: string, pattern: string): string {
  // Cut at single spaces, so a sign is one note with its marks, such as "c+e" or "0_"; a double
  // space would leave an empty sign.
  const signs = pattern.split(' ');
  // One word of `names` is one bar, so the pattern has to be exactly one bar long.
  const bars = names.split(' ').map((bar) => {
    // A lone chord serves for both halves: "D" gives D and D, "Em-A" gives Em and A.
    const [first, second = first] = bar.split('-');
    return signs.map((sign, at) => {
      // The bar is halved by the number of signs, not by beats, so both halves of a pattern should
      // last equally long. Of 'a_ b_ c_ d_ e_ d_ c_ b_' the first four go to Em and the last four
      // to A. A held 'c+e - - -' has its letters in the first half and so stays on Em. A chord
      // missing from the table throws at the first letter.
      const chord = chords[at < signs.length / 2 ? first! : second!]!;
      // Swaps the letters and leaves the marks alone: on D, "a_" becomes "1,_" and "c+d+e" becomes
      // "1+3+5".
      return sign.replace(/[a-e]/g, (letter) => chord[letter]!);
    });
  });
  // 'a - b -' over "D Bm" comes out as "1, - 5, - | 6,, - 3, -".
  return bars.map((bar) => bar.join(' ')).join(' | ');
}

/**
 * Eight words for the eight bars of themeA; Em and A share the seventh, so the chord changes in
 * the middle of it.
 */
const underA = 'D Bm G Asus D/F# Bm Em-A D';
const underB = 'Bm G D Bm Em G Asus A';
/**
 * Eight bars under fightTheme, which starts on Bm and not on D.
 */
const underFight = 'Bm Bm G A Bm Bm Em F#m';
/**
 * 32 bars in the order A A B A. The tunes laid over it follow the same order, with themeB in the
 * third block; changing one alone would set a melody over the wrong chords.
 */
const all = `${underA} ${underA} ${underB} ${underA}`;
/**
 * The same eight chords four times, 32 bars, so fightTheme fits over whichever block it enters in.
 */
const fight = [underFight, underFight, underFight, underFight].join(' ');

/**
 * Eight bars of rest, as long as a theme. It holds a block open, so that what follows enters at
 * the right bar.
 */
const silent = '(0 0 0 0)8';

// ---- the pieces ---------------------------------------------------------------------------------

/** Evening over the roofs. */
const city: Song = {
  tempo: 80,
  bars: 32,
  tune: [
    { instrument: zither, volume: 1, ring: 2.2, notes: `${themeA} ${themeA} ${silent} ${themeA}` },
    { instrument: flute, volume: 0.7, ring: 0.1, notes: `${silent} ${silent} ${themeB} ${silent}` },
  ],
  rest: [
    { instrument: zither, volume: 0.3, ring: 1.4, notes: over(all, 'a_ b_ c_ d_ e_ d_ c_ b_') },
    { instrument: bass, volume: 0.4, ring: 0.4, notes: over(all, 'a - b -') },
    { instrument: organ, volume: 0.2, ring: 0.5, notes: over(all, 'c+d+e - - -') },
    { instrument: flute, volume: 0.16, ring: 0.1, notes: `${silent} ${descant} ${silent} ${silent}` },
    { instrument: bell, volume: 0.18, ring: 1.6, notes: `${lanterns} ${lanterns} ${silent} ${lanterns}` },
    {
      instrument: wood,
      volume: 0.16,
      ring: 0.1,
      octave: 1,
      notes: `${silent} (0 0 0 5_ 5_ | 0 0 0_ 1'_ 0)4 ${silent} (0 0 0 5_ 5_ | 0 0 0_ 1'_ 0)4`,
    },
  ],
};

/** On the road: the lute leads, and wood trots along. */
const road: Song = {
  tempo: 96,
  bars: 32,
  tune: [
    { instrument: lute, volume: 1, ring: 0.7, notes: `${themeA} ${themeA} ${silent} ${themeA}` },
    { instrument: flute, volume: 0.7, ring: 0.1, notes: `${silent} ${silent} ${themeB} ${silent}` },
  ],
  rest: [
    { instrument: bass, volume: 0.5, ring: 0.2, notes: over(all, 'a b a b') },
    { instrument: lute, volume: 0.3, ring: 0.4, notes: over(all, '0_ d_ e_ d_ 0_ d_ e_ c_') },
    { instrument: zither, volume: 0.2, ring: 1.5, notes: over(all, 'c+e - - -') },
    { instrument: wood, volume: 0.25, ring: 0.1, octave: 1, notes: "(1'_ 0_ 5_ 5_ 1'_ 0_ 5_ 0_)32" },
    { instrument: bell, volume: 0.1, ring: 1.4, notes: `${silent} ${lanterns} ${silent} ${lanterns}` },
  ],
};

/** A quick round through the grass: the theme in short notes. */
const romp: Song = {
  tempo: 128,
  bars: 32,
  tune: [
    { instrument: lute, volume: 1, ring: 0.15, notes: `${themeA} ${silent} ${themeA} ${silent}` },
    { instrument: lute, volume: 0.9, ring: 0.15, octave: 1, notes: `${silent} ${themeA} ${silent} ${themeA}` },
  ],
  rest: [
    { instrument: bass, volume: 0.5, ring: 0.05, notes: over([underA, underA, underA, underA].join(' '), 'a 0 b 0') },
    { instrument: lute, volume: 0.3, ring: 0.1, notes: over([underA, underA, underA, underA].join(' '), '0 d+e 0 d+e') },
    { instrument: wood, volume: 0.3, ring: 0.1, octave: 1, notes: "(5_ 0_ 1'_ 0_ 5_ 5_ 1'_ 0_)32" },
  ],
};

/**
 * One bar of four beats, 1 + ½ + ½ + 1 + ½ + ½, played 32 times to fill the song. battle and boss
 * each get a part of their own from it.
 */
const drums = (volume: number): Part => ({ instrument: drum, volume, ring: 0.15, isExact: true, notes: '(6,, 0_ 6,,_ 3, 6,,_ 3,_)32' });

/** Steel against steel. */
const battle: Song = {
  tempo: 128,
  bars: 32,
  tune: [
    { instrument: lute, volume: 1, ring: 0.5, notes: `${fightTheme} ${fightTheme} ${silent} ${fightTheme}` },
    { instrument: zither, volume: 0.8, ring: 1, octave: -1, notes: `${silent} ${silent} ${fightTheme} ${fightTheme}` },
    { instrument: flute, volume: 0.35, ring: 0.1, notes: `${silent} ${fightTheme} ${silent} ${silent}` },
  ],
  rest: [
    { instrument: bass, volume: 0.6, ring: 0.05, notes: over(fight, 'a_ a_ b_ a_ c_ a_ b_ a_') },
    drums(0.6),
    { instrument: organ, volume: 0.16, ring: 0.3, notes: over(fight, 'c+e - - -') },
  ],
};

/** Somebody large: the same, an octave lower and half as fast. */
const boss: Song = {
  tempo: 120,
  bars: 32,
  tune: [{ instrument: zither, volume: 1, ring: 1.6, octave: -1, slower: 2, notes: `${fightTheme} ${fightTheme}` }],
  rest: [
    { instrument: bass, volume: 0.6, ring: 0.1, notes: over(fight, 'a_ a_ 0_ a_ a_ 0_ b_ a_') },
    drums(0.6),
    { instrument: organ, volume: 0.2, ring: 0.5, notes: over(fight, 'c+d - - -') },
    { instrument: gong, volume: 0.3, ring: 3, octave: 1, notes: '(6,, - - - (0 0 0 0)7)4' },
  ],
};

/** Two banners: drums answer each other across the river. */
const war: Song = {
  tempo: 96,
  bars: 32,
  tune: [
    { instrument: zither, volume: 1, ring: 1.2, notes: `${fightTheme} ${silent} ${fightTheme} ${silent}` },
    { instrument: flute, volume: 0.8, ring: 0.1, notes: `${silent} ${fightTheme} ${silent} ${fightTheme}` },
  ],
  rest: [
    { instrument: bass, volume: 0.5, ring: 0.2, notes: over(fight, 'a - b a') },
    { instrument: drum, volume: 0.6, ring: 0.2, isExact: true, notes: '(6,, 6,,_ 6,,_ 6,, 0 | 0 0 0 0)16' },
    { instrument: drum, volume: 0.6, ring: 0.2, isExact: true, notes: '(0 0 0 0 | 3, 3,_ 3,_ 3, 0)16' },
    { instrument: gong, volume: 0.25, ring: 3, octave: 1, notes: '(6,, - - - (0 0 0 0)15)2' },
  ],
};

/**
 * The keys are not the names of the constants: 'fight' gives the song battle, while the constant
 * `fight` above is a row of chords. As the type takes any string for a key, the compiler does not
 * notice a misspelt one, and the lookup yields undefined.
 */
export const music: Record<string, Song> = {
  'sgbg_zhucheng.mp3': city,
  'sgbg_PVE.mp3': road,
  'sgbg_clanfight.mp3': war,
  'ZORE_bj.mp3': romp,
  fight: battle,
  boss,
};
