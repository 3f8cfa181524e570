/** The pieces that play under the screens, in numbered notation (see `Part` in tools/sound/score.ts). Each ends in a breath, so that it can begin anew. */

import { bass, bell, bows, drum, flute, gong, lute, wood, zither } from '../../tools/sound/instruments';
import type { Song } from '../../tools/sound/score';

// Broken chords of one bar, from low to high and back.
const I = '1,_ 5,_ 1_ 3_ 5_ 3_ 1_ 5,_';
const V = '5,,_ 2,_ 5,_ 2_ 5_ 2_ 5,_ 2,_';
const VI = '6,,_ 3,_ 6,_ 1_ 3_ 1_ 6,_ 3,_';

/** A morning over the roofs. */
const city: Song = {
  tempo: 66,
  key: 293.66,
  parts: [
    {
      instrument: zither,
      volume: 0.8,
      ring: 1.5,
      notes: `3 - 5 6 | 1' - 6 5 | 3 5 6 5 | 3 - - 0 | 2 - 3 5 | 6 - 5 3 | 2 3 5 2 | 1 - - 0
        | 0 0 0 0 | 0 0 0 0 | 0 0 0 0 | 0 0 5_ 6_ 1' | 3 - 5 6 | 5 3 2 - | 1 2 3 2_ 1_ | 1 - - 0`,
    },
    {
      instrument: zither,
      volume: 0.34,
      ring: 1,
      notes: `${I} ${VI} ${I} ${VI} ${V} ${VI} ${V} ${I} ${I} ${VI} ${I} ${V} ${I} ${V} ${I} 1,+5,+1 - - 0`,
    },
    {
      instrument: flute,
      volume: 0.2,
      notes: `(0 0 0 0)8 1' - 2' 1' | 6 - 1' 6 | 5 6 5 3 | 5 - - 0 | (0 0 0 0)4`,
    },
    {
      instrument: bows,
      volume: 0.14,
      ring: 0.6,
      notes: `1,+5, - - - | 6,,+3, - - - | 1,+5, - - - | 6,,+3, - - - | 5,,+2, - - - | 6,,+3, - - - | 5,,+2, - - - | 1,+5, - - - | 1,+5, - - - | 6,,+3, - - - | 1,+5, - - - | 5,,+2, - - - | 1,+5, - - - | 5,,+2, - - - | 1,+5, - - - | 1,+5, - - 0`,
    },
    {
      instrument: bell,
      volume: 0.1,
      ring: 2,
      notes: `(0 0 0 0)3 0 0 0 5' | (0 0 0 0)3 0 0 0 1'' | (0 0 0 0)3 0 0 0 5' | (0 0 0 0)4`,
    },
  ],
};

/** On the road, at an easy pace. */
const road: Song = {
  tempo: 92,
  key: 261.63,
  parts: [
    {
      instrument: lute,
      volume: 0.75,
      ring: 0.6,
      notes: `5_ 6_ 1' 6_ 5_ 3 | 5_ 3_ 2_ 3_ 5 0 | 5_ 6_ 1' 2'_ 1'_ 6 | 5_ 3_ 5_ 6_ 5 0
        | 3_ 5_ 6 5_ 3_ 2 | 3_ 2_ 1_ 2_ 3 0 | 2_ 3_ 5 3_ 2_ 1 | 2_ 1_ 6,_ 5,_ 1 0
        | 0 0 0 0 | 0 0 0 0 | 0 0 0 0 | 0 0 0 0
        | 5_ 6_ 1' 6_ 5_ 3 | 5_ 3_ 2_ 3_ 5 0 | 2_ 3_ 5 3_ 2_ 1 | 1 - 0 0`,
    },
    {
      instrument: flute,
      volume: 0.28,
      notes: `(0 0 0 0)8 6 - 5_ 6_ 1' | 6 - - 0 | 5 - 3_ 5_ 6 | 5 - - 0 | (0 0 0 0)4`,
    },
    {
      instrument: bass,
      volume: 0.7,
      ring: 0.5,
      notes: `(1, 5, 1, 5,)4 6,, 3, 6,, 3, | 1, 5, 1, 5, | 5,, 2, 5,, 2, | 1, 5, 1, 5, | (6,, 3, 6,, 3,)2 (1, 5, 1, 5,)2 (1, 5, 1, 5,)3 1, - 0 0`,
    },
    {
      instrument: zither,
      volume: 0.3,
      ring: 0.4,
      notes: `(0 1+3 0 1+5)4 0 6,+3 0 6,+3 | 0 1+3 0 1+5 | 0 5,+2 0 5,+2 | 0 1+3 0 1+5 | (0 6,+3 0 6,+3)2 (0 1+3 0 1+5)5 0 1+3 0 0`,
    },
    { instrument: wood, volume: 0.16, notes: `(1''_ 0_ 5'_ 5'_ 1''_ 0_ 5' )15 1'' 0 0 0` },
  ],
};

/** Drums over the river before the battle. */
const war: Song = {
  tempo: 84,
  key: 220,
  parts: [
    {
      instrument: drum,
      volume: 0.85,
      notes: `(6,, 0_ 6,,_ 6,, 0 | 6,, 0_ 6,,_ 6,,_ 6,,_ 3,)7 6,, 0 6,, 0 | 6,, 0 0 0`,
    },
    {
      instrument: bass,
      volume: 0.6,
      ring: 0.5,
      notes: `(6,,_ 6,,_ 3,_ 6,,_ 5,,_ 5,,_ 6,,_ 3,_)4 (2,_ 2,_ 6,_ 2,_ 3,_ 3,_ 6,,_ 3,_)2 (6,,_ 6,,_ 3,_ 6,,_ 5,,_ 5,,_ 6,,_ 3,_)8 6,, 3, 5,, 3, | 6,, - - 0`,
    },
    {
      instrument: zither,
      volume: 0.6,
      ring: 1,
      notes: `(0 0 0 0)2 6 - 1' 2' | 3' - 2' 1' | 2' - 1' 6 | 5 6 3 - | 6 - 1' 2' | 3' 5' 3' - | (0 0 0 0)4 2' - 1' 6 | 5 6 1' 5 | 6 - - - | 6 - - 0`,
    },
    {
      instrument: flute,
      volume: 0.2,
      notes: `(0 0 0 0)8 3' - - 2'_ 3'_ | 1' - 6 - | 2' - - 1'_ 2'_ | 6 - - 0 | (0 0 0 0)4`,
    },
    {
      instrument: gong,
      volume: 0.3,
      ring: 4,
      notes: `6,, - - - | (0 0 0 0)7 6,, - - - | (0 0 0 0)7`,
    },
  ],
};

/** A quick round through the grass. */
const romp: Song = {
  tempo: 116,
  key: 293.66,
  parts: [
    {
      instrument: lute,
      volume: 0.7,
      ring: 0.4,
      notes: `1_ 2_ 3_ 5_ 6 5 | 3_ 5_ 3_ 2_ 1 0 | 2_ 3_ 5_ 6_ 1' 6 | 5_ 6_ 5_ 3_ 5 0 | 1'_ 6_ 1'_ 2'_ 1' 6 | 5_ 3_ 5_ 6_ 5 0 | 3_ 5_ 3_ 2_ 1_ 2_ 3 | 2_ 1_ 6,_ 1_ 1 0
        | 6_ 0_ 6_ 5_ 6 1' | 5_ 0_ 5_ 3_ 5 0 | 3_ 0_ 3_ 2_ 3 5 | 2_ 3_ 2_ 1_ 2 0 | 1_ 2_ 3_ 5_ 6 5 | 3_ 5_ 3_ 2_ 1 0 | 2_ 3_ 5_ 3_ 2_ 1_ 2 | 1 0 5 0 | 1' 0 0 0`,
    },
    {
      instrument: bass,
      volume: 0.7,
      ring: 0.2,
      notes: `(1, 5, 1, 5, | 6,, 3, 1, 5,)4 (6,, 3, 6,, 3, | 5,, 2, 5,, 2,)2 (1, 5, 1, 5,)3 5,, 0 5,, 0 | 1, 0 0 0`,
    },
    {
      instrument: wood,
      volume: 0.2,
      notes: `(5'_ 0_ 1''_ 0_ 5'_ 5'_ 1''_ 0_)15 5' 0 5' 0 | 1'' 0 0 0`,
    },
    { instrument: drum, volume: 0.4, notes: `(1, 0 5,, 0)15 1, 0 5,, 0 | 1, 0 0 0` },
  ],
};

/** Steel against steel. */
const fight: Song = {
  tempo: 104,
  key: 246.94,
  parts: [
    { instrument: drum, volume: 0.7, notes: `(6,, 0_ 6,,_ 3, 0_ 6,,_)15 6,, 0 0 0` },
    {
      instrument: bass,
      volume: 0.65,
      ring: 0.3,
      notes: `(6,,_ 6,,_ 1,_ 6,,_ 2,_ 6,,_ 3,_ 2,_)4 (5,,_ 5,,_ 6,,_ 5,,_ 1,_ 5,,_ 2,_ 1,_)2 (6,,_ 6,,_ 1,_ 6,,_ 2,_ 6,,_ 3,_ 2,_)9 6,, - 0 0`,
    },
    {
      instrument: lute,
      volume: 0.6,
      ring: 0.5,
      notes: `(0 0 0 0)2 6_ 1'_ 2' 3' - | 2'_ 1'_ 6_ 1'_ 2' - | 5_ 6_ 1' 2' - | 1'_ 6_ 5_ 3_ 6 - | (0 0 0 0)4 6_ 1'_ 2' 3' - | 5'_ 3'_ 2'_ 1'_ 2' - | 1'_ 2'_ 1'_ 6_ 5_ 3_ 5 | 6 - - 0 | 6_ 5_ 6_ 1'_ 6 3 | 6 - 0 0`,
    },
    {
      instrument: zither,
      volume: 0.45,
      ring: 1,
      notes: `(0 0 0 0)6 3' - 2'_ 3'_ 1' | 6 - - 0 | 2' - 1'_ 2'_ 6 | 5 - 6 - | (0 0 0 0)6`,
    },
  ],
};

export const music: Record<string, Song> = {
  'sgbg_zhucheng.mp3': city,
  'sgbg_PVE.mp3': road,
  'sgbg_clanfight.mp3': war,
  'ZORE_bj.mp3': romp,
};

/** For maps that name a music of their own. */
export const unnamedMusic: Song = fight;
