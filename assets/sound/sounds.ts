/**
 * The short sounds by their file names: notes, each with the second at which it begins, and how
 * loud the whole is.
 */

import { anvil, bass, bell, drum, flute, glass, gong, gust, lute, steel, wood, zither } from '../../tools/sound/instruments';
import type { Room } from '../../tools/sound/master';
import { pitch, type Strike } from '../../tools/sound/score';
import type { Instrument } from '../../tools/sound/wave';

/**
 * Figures nearer to zero are louder, so a sound at -15 lies 12 above the music, and one at -28 a
 * little under it.
 */
export interface Sound {
  /** Its loudest 400 ms, on a phone, in LUFS; the music lies at -27. */
  loud: number;
  room: Room;
  /**
   * Each is a begin in seconds, the finished samples and a volume. They needn't stand in order of
   * time: `large` puts its drum at 0 after bells that begin at 0.18.
   */
  strikes: Strike[];
}

/**
 * The three helpers differ only in the room. Notes come as separate arguments, so whatever returns
 * a list (`run`, `chord`, `at`, `later`) has to be spread, while `one` is passed as it is.
 */
const tap = (loud: number, ...strikes: Strike[]): Sound => ({ loud, room: 'tap', strikes });
const blow = (loud: number, ...strikes: Strike[]): Sound => ({ loud, room: 'blow', strikes });
/**
 * The one helper whose room is called otherwise than itself: 'hall'.
 */
const great = (loud: number, ...strikes: Strike[]): Sound => ({ loud, room: 'hall', strikes });

/** Notes one after the other, `gap` seconds apart, each ringing on. */
const run = (instrument: Instrument, degrees: string, gap: number, ring = 1.2, begin = 0, volume = 1): Strike[] =>
  degrees.split(' ').map((degree, at) => [begin + at * gap, instrument(pitch(degree), ring, { seed: at + 1 }), volume]);

/**
 * A `run` with a gap of 12 ms, so four notes begin at 0, 0.012, 0.024 and 0.036 after `begin`. The
 * volume holds for each note and not for the chord, hence the lower default.
 */
const chord = (instrument: Instrument, degrees: string, ring: number, begin = 0, volume = 0.6): Strike[] =>
  run(instrument, degrees, 0.012, ring, begin, volume);

/** Several at given seconds. */
const at = (seconds: number[], instrument: Instrument, degrees: string, ring: number, volume = 1): Strike[] =>
  degrees.split(' ').map((degree, note) => [seconds[note]!, instrument(pitch(degree), ring, { seed: note + 1 }), volume]);

/**
 * Takes the tone as a plain number, where `run` and `at` read degrees, and passes no seed. Gusts
 * are given 1 as their tone, as their range is already set by `from` and `to`.
 */
const one = (instrument: Instrument, tone: number, seconds: number, begin = 0, volume = 1): Strike => [
  begin,
  instrument(tone, seconds),
  volume,
];

/**
 * The three gusts are instruments and not yet strikes: how long they last is said at each use,
 * from 0.1 to 0.3 s for this one.
 */
const paper = gust({ from: 900, to: 2600, sharpness: 0.8, peak: 0.3 });
const cloth = gust({ from: 500, to: 1400, sharpness: 0.7, peak: 0.35 });
/**
 * Leads up to something, so the next strike is set by hand near its end: in 'ravo_zhaomu2.mp3' it
 * lasts 1.4 s and the gong falls at 1.42. Whoever changes the one length must move the other.
 */
const rising = gust({ from: 300, to: 2400, sharpness: 1.5, peak: 0.85 });
/** It rises to twice its pitch and more. */
const bubble = (tone: number, begin: number): Strike =>
  one(gust({ from: tone, to: tone * 2.2, sharpness: 12, peak: 0.3 }), 1, 0.07, begin, 1);
/**
 * Made once and used by several sounds, like `reward` and `hammers`; these share the same samples,
 * so nobody may write into them.
 */
const thump = one(drum, 110, 0.4, 0, 0.5);
/**
 * Builds new strikes and leaves the given ones where they were, which lets `reward` be used both
 * at 0 and moved. Moved by 0.4, its notes at 0 and 0.095 begin at 0.4 and 0.495.
 */
const later = (by: number, strikes: Strike[]): Strike[] => strikes.map(([second, ...note]) => [second + by, ...note]);

/**
 * The bell begins at 0.095, together with the second note of the zither; a new gap needs the same
 * new begin.
 */
const reward: Strike[] = [...run(zither, "5' 1''", 0.095, 1.3), ...run(bell, "1''", 0, 1.4, 0.095, 0.5)];
/**
 * The zither plays at 0, 0.09, 0.18 and 0.27. The bells start at 0.18 with the same gap, and so
 * double its last two notes.
 */
const large: Strike[] = [...run(zither, "5 6 1' 3'", 0.09, 1.6), ...run(bell, "1' 3'", 0.09, 1.6, 0.18, 0.4), thump];
/**
 * 'ravo_zuiqijinjie.mp3' takes the first blow alone by its index, so the order counts.
 */
const hammers: Strike[] = [one(anvil, 660, 0.5), one(anvil, 660, 0.5, 0.2, 0.9)];
/** "5' 3' 5' 3'": somebody is called twice. */
const call = (begin: number, volume: number) => run(zither, "5' 3'", 0.12, 1.2, begin, volume);

/**
 * All of these are computed as soon as the module is loaded. Begins that belong together are
 * reckoned by hand: in 'ravo_shengji.mp3' the bell at 0.275 meets the sixth note, 5 * 0.055.
 * 'ravo_huode.mp3' has to stay, since `unnamedSound` is taken from it.
 */
export const sounds: Record<string, Sound> = {
  // Interface
  'ravo_dianji.mp3': tap(-28, one(wood, 980, 0.1), one(wood, 410, 0.1, 0.003, 0.7), one(wood, 2600, 0.02, 0, 0.3)),
  // A light or a pointer passes a field; a die rolls, ever slower.
  'wheel.mp3': tap(-30, one(wood, 880, 0.06), one(wood, 2600, 0.02, 0, 0.2)),
  'dice.mp3': tap(-22, ...at([0, 0.14, 0.32, 0.54, 0.9, 1.4], wood, "5 1' 5 6' 1' 5'", 0.1)),
  'ravo_kaiguan.mp3': tap(-25, one(paper, 1, 0.12, 0, 0.8), ...run(wood, "5' 1''", 0.05, 0.1, 0.05)),
  'ravo_huode.mp3': great(-19, ...reward),
  'ravo_xuyuanshu.mp3': great(-17, ...large),
  'ravo_hechengzb.mp3': great(-17, ...hammers, ...later(0.4, reward)),
  'ravo_jianjiezhi.mp3': tap(-21, one(paper, 1, 0.3, 0, 0.8), ...run(zither, "5 1'", 0.095, 1, 0.2)),
  'ravo_qiziyidong.mp3': tap(-24, one(cloth, 1, 0.2, 0, 0.8), one(wood, 430, 0.15, 0.14)),

  // Growth
  'ZORE_shengji.mp3': great(-21, ...run(zither, "5 6 1' 3' 5'", 0.055, 1)),
  'ravo_shengji.mp3': great(-17, ...run(zither, "5 6 1' 3' 5' 1''", 0.055, 1.6), thump, ...run(bell, "1''", 0, 1.4, 0.275, 0.4)),
  'ravo_yxshengxing.mp3': great(
    -16,
    ...call(0, 0.6),
    ...call(0.24, 0.9),
    ...chord(zither, "1' 3' 5' 1''", 1.8, 0.5),
    ...run(bell, "1''", 0, 1.8, 0.5, 0.6),
    one(drum, 110, 0.4, 0.5, 0.5),
  ),
  'ravo_zuiqijinjie.mp3': great(-16, hammers[0]!, one(rising, 1, 0.5, 0.15), ...chord(zither, "1 5 1' 3'", 1.6, 0.62)),

  // Outcomes
  'ravo_shengli.mp3': great(
    -15,
    ...at([0, 0.17, 0.51, 0.68, 0.85], zither, "5' 3' 5' 6' 1''", 1.8),
    ...at([0, 0.17, 0.51, 0.68, 0.85], flute, "5' 3' 5' 6' 1''", 0.3, 0.3),
    ...run(flute, "1''", 0, 1, 0.85, 0.3),
    ...[0, 0.51, 0.85].map((second) => one(drum, 130, 0.4, second, 0.7)),
    ...chord(bell, "1' 5'", 1.8, 0.85, 0.3),
  ),
  'ravo_shibai.mp3': great(
    -18,
    ...at([0, 0.34, 1.02], zither, '5 3 2', 1.8),
    ...chord(zither, '6, 3', 2.2, 1.36, 0.9),
    ...run(bass, '6,,', 0, 1.6, 1.36, 0.6),
  ),

  // Fights: what a blow sounds like lies between 250 and 1,000 Hz, so that phones play it
  'ZD_qing.mp3': blow(
    -24,
    one(wood, 2600, 0.02, 0, 0.5),
    one(gust({ from: 1000, to: 900, peak: 0.02 }), 1, 0.04, 0, 0.9),
    one(drum, 380, 0.09),
  ),
  'ZD_zhong.mp3': blow(
    -20,
    one(wood, 2600, 0.03, 0, 0.5),
    one(gust({ from: 850, to: 700, peak: 0.02 }), 1, 0.09, 0, 1),
    one(drum, 320, 0.22),
    one(drum, 105, 0.2, 0, 0.3),
  ),
  'ZD_dao.mp3': blow(-23, ...run(flute, "3' 6", 0.12, 0.2, 0, 0.6), one(drum, 230, 0.2, 0.24, 0.6)),
  // A lord lets his lights go: two high bells, a fan, one drop, wood and the bell at his neck
  'cast10001.mp3': blow(-27, ...run(bell, "5'' 1'''", 0.09, 0.8, 0, 0.6)),
  'cast20001.mp3': blow(-27, one(gust({ from: 500, to: 2200, sharpness: 0.8, peak: 0.4 }), 1, 0.14)),
  'cast30001.mp3': blow(-27, bubble(520, 0), ...run(glass, "1'''", 0, 0.3, 0.06, 0.3)),
  'cast40001.mp3': blow(-27, one(wood, 330, 0.14), one(drum, 300, 0.1, 0, 0.4), ...run(bell, "5'", 0, 0.6, 0.1, 0.5)),

  // Summoning
  'ravo_zhaomu1.mp3': great(-20, one(paper, 1, 0.3), one(paper, 1, 0.25, 0.26, 0.8), one(wood, 520, 0.15, 0.5)),
  'ravo_zhaomu2.mp3': great(
    -15,
    one(rising, 1, 1.4, 0, 0.8),
    ...run(zither, "5, 6, 1 2 3 5 6 1' 2' 3' 5'", 0.12, 1.2, 0.08, 0.6),
    one(gong, 392, 2.4, 1.42, 0.9),
    one(drum, 110, 0.5, 1.42, 0.6),
  ),
  'ravo_zhaomudan.mp3': great(-20, one(rising, 1, 0.35, 0, 0.7), one(wood, 620, 0.12, 0.34), ...run(zither, "5'", 0, 1.2, 0.36)),
  'ravo_zhaomuduo.mp3': great(
    -17,
    ...Array.from({ length: 10 }, (_, card): Strike[] => [
      one(paper, 1, 0.1, card * 0.07, 0.5),
      one(wood, 440 * 2 ** (card / 7), 0.1, card * 0.07 + 0.03),
    ]).flat(),
    ...chord(zither, "1 5 1'", 1.4, 0.76, 0.5),
  ),
  'ravo_zhaomufanpaiPT.mp3': tap(-24, one(paper, 1, 0.14), one(wood, 560, 0.1, 0.1), ...run(zither, '5', 0, 0.6, 0.12, 0.6)),
  'ravo_zhaomufanpaiXY.mp3': great(-18, one(paper, 1, 0.14, 0, 0.6), ...later(0.1, reward)),
  'ravo_zhaomufanpaiXY2.mp3': great(
    -15,
    one(rising, 1, 0.25, 0, 0.8),
    one(gong, 392, 2, 0.25, 0.6),
    ...call(0.3, 0.9),
    ...chord(zither, "1' 3' 5' 1''", 1.6, 0.55),
    ...run(bell, "1''", 0, 1.5, 0.55, 0.4),
  ),

  // Places
  'ravo_shilianta.mp3': great(
    -19,
    one(gust({ from: 420, to: 420, sharpness: 2, peak: 0.5 }), 1, 0.8, 0, 1),
    one(drum, 190, 0.5, 0.74, 0.4),
    one(drum, 420, 0.3, 0.74, 0.9),
  ),
  'ravo_xuanwo.mp3': great(
    -18,
    one(gust({ from: 300, to: 3400, sharpness: 3, peak: 0.6 }), 1, 0.7),
    one(gust({ from: 3400, to: 300, sharpness: 3, peak: 0.3 }), 1, 0.7, 0.45),
  ),

  // The round through the grass: all of lute and wood
  'ZORE_baozha.mp3': blow(-17, one(gust({ from: 1800, to: 350, sharpness: 0.6, peak: 0.02 }), 1, 0.6), one(drum, 380, 0.4, 0, 0.7)),
  'ZORE_jingbao1.mp3': tap(-20, ...[0, 0.16, 0.32].map((second) => one(wood, 880, 0.14, second))),
  'ZORE_jingbao2.mp3': tap(-20, ...[0, 0.11, 0.22, 0.33, 0.44].map((second) => one(wood, 1040, 0.12, second))),
  'ZORE_pengzhuang.mp3': blow(-22, one(wood, 520, 0.12), one(drum, 330, 0.15)),
  'ZORE_shiqu.mp3': tap(-23, ...run(lute, "5' 1''", 0.06, 0.5)),
  'ZORE_siwang.mp3': blow(-21, ...run(lute, "5' 3' 2' 1' 6", 0.12, 0.7)),
};

// ---- skills: what is heard beside the blow ------------------------------------------------------

/** Missiles and blades are on their way from the first on, the blow falls at the second. */
const WAY = 0.18;
/**
 * Both are for a speed of 1 and are divided where they are used: at 2 the way begins at 0.09 and
 * the blow falls at 0.15.
 */
const CONTACT = 0.3;

/**
 * Falls instead of rising when `from` is the higher, as for `shadow`. The default begin is that of
 * speed 1; a skill has to pass its own, already divided by `fast`.
 */
const hiss = (from: number, to: number, long: number, begin = WAY, volume = 1) =>
  one(gust({ from, to, sharpness: 1.2, peak: 0.6 }), 1, long, begin, volume);
/**
 * Chops a falling gust with a sine of 97 Hz, counting 24,000 samples to the second: while the sine
 * is above -0.2, a little more than half of each swing, the noise passes whole, otherwise at a
 * tenth. That makes it rattle. The samples are reworked, so the strike is put together here and
 * not by `one`; mind that the volume comes before the begin.
 */
const thunder = (volume: number, begin: number): Strike => {
  const crack = gust({ from: 2400, to: 500, sharpness: 0.6, peak: 0.05 })(1, 0.35);
  return [begin, crack.map((value, sample) => value * (Math.sin((sample / 24000) * 97 * 2 * Math.PI) > -0.2 ? 1 : 0.1)), volume];
};

/**
 * By the names in 释放音效. `fast` divides every time: each speed of a fight has its own
 * recordings.
 */
export const skillSounds: Record<string, (fast: number) => Sound> = {
  // The hiss runs from 0.18 to 0.34 and so reaches past the contact at 0.3. The steel rings for
  // 0.35 s at each speed.
  slash: (fast) => blow(-23, hiss(900, 5000, 0.16 / fast, WAY / fast), one(steel, 1850, 0.35, CONTACT / fast, 0.7)),
  // The hiss ends just at the contact, 0.2 + 0.1 = 0.3, and does so at each speed, as both are
  // divided.
  thrust: (fast) => blow(-24, hiss(1500, 4200, 0.1 / fast, 0.2 / fast), one(steel, 2500, 0.25, CONTACT / fast, 0.6)),
  // String, flight, hit: the flight lasts from 0.2 to 0.4 and the wood follows at once, later than
  // `CONTACT`.
  arrow: (fast) =>
    blow(
      -24,
      one(lute, 294, 0.3, WAY / fast),
      one(gust({ from: 4200, to: 2200, sharpness: 10, peak: 0.2 }), 1, 0.2 / fast, 0.2 / fast),
      one(wood, 610, 0.1, 0.4 / fast, 0.8),
    ),
  // The second, higher knock at half the volume comes 0.12 s after the first, also divided by
  // `fast`.
  thrown: (fast) =>
    blow(-24, hiss(500, 1800, 0.15 / fast, WAY / fast, 0.6), one(wood, 740, 0.12, CONTACT / fast), one(wood, 890, 0.1, 0.42 / fast, 0.5)),
  // The rising gust lasts until 0.4 and overlaps the falling one, which starts at the contact. The
  // crackles keep their distance from the contact: at speed 2 it falls at 0.15, the first crackle
  // at 0.21 and the last at 0.48.
  fire: (fast) =>
    blow(
      -22,
      one(gust({ from: 500, to: 1900, sharpness: 0.7, peak: 0.7 }), 1, 0.26 / fast, 0.14 / fast),
      one(gust({ from: 1900, to: 500, sharpness: 0.7, peak: 0.1 }), 1, 0.4, CONTACT / fast, 0.9),
      ...[0.06, 0.11, 0.19, 0.24, 0.33].map((late, which) => one(wood, 1900 + which * 170, 0.02, CONTACT / fast + late, 0.4)),
    ),
  // Five splinters, each higher than the one before, 17 ms apart at any speed; the last begins
  // 0.068 s after the contact.
  ice: (fast) =>
    blow(
      -23,
      hiss(1200, 3000, 0.12 / fast, WAY / fast, 0.4),
      ...[2100, 2700, 3300, 4200, 5300].map((tone, which) => one(glass, tone, 0.4, CONTACT / fast + which * 0.017, 0.5)),
    ),
  // The crack comes at 0.26, a little before `CONTACT`, and the deep rumble sets in at 0.36 while
  // it still sounds.
  bolt: (fast) =>
    blow(-21, thunder(1.2, 0.26 / fast), one(gust({ from: 520, to: 260, sharpness: 0.8, peak: 0.2 }), 1, 0.6, 0.36 / fast, 0.9)),
  // Two gusts, up and then down, that overlap from 0.24 on, so there is no gap between them. No
  // strike marks the contact.
  wind: (fast) =>
    blow(
      -24,
      one(gust({ from: 600, to: 1500, sharpness: 6, peak: 0.5 }), 1, 0.4 / fast, 0.1 / fast),
      one(gust({ from: 1400, to: 700, sharpness: 6, peak: 0.4 }), 1, 0.4, 0.24 / fast, 0.8),
    ),
  // Here the gap is divided too: 0.22, 0.28 and 0.34 become 0.11, 0.14 and 0.17 at speed 2.
  light: (fast) => blow(-23, ...run(bell, "1'' 5'' 3'''", 0.06 / fast, 0.7, 0.22 / fast, 0.6)),
  // The two flutes lie 14 Hz apart and therefore beat against each other; with the same tone for
  // both this would be lost.
  shadow: (fast) =>
    blow(
      -23,
      hiss(1800, 300, 0.4 / fast, 0.1 / fast),
      one(flute, 233, 0.4, CONTACT / fast, 0.3),
      one(flute, 247, 0.4, CONTACT / fast, 0.3),
    ),
  // Bubbles last 0.07 s at any speed but begin 0.06 / `fast` apart, so they overlap more the
  // faster the fight is.
  poison: (fast) => blow(-24, ...[380, 470, 430, 560, 680].map((tone, which) => bubble(tone, (0.22 + which * 0.06) / fast))),
  // The bells start 0.05 s after the knock and swing between two notes every 0.09 s, whatever the
  // speed.
  stun: (fast) => blow(-23, one(wood, 700, 0.12, CONTACT / fast), ...run(bell, "6'' 5'' 6'' 5''", 0.09, 0.4, CONTACT / fast + 0.05, 0.4)),
  // The only skill in the hall. The flute starts first and still sounds when the bells come in.
  heal: (fast) => great(-22, ...run(flute, "5'", 0, 0.5, 0.1 / fast, 0.5), ...run(bell, "1'' 3'' 5''", 0.09, 0.9, 0.24 / fast, 0.5)),
  // The anvil rings before `CONTACT`, with the bell 0.02 s behind it; both die away in 0.7 s at
  // each speed.
  shield: (fast) => blow(-22, one(anvil, 620, 0.7, 0.24 / fast), ...run(bell, "5'", 0, 0.7, 0.26 / fast, 0.4)),
};

/** What tables name and nobody made. */
export const unnamedSound: Sound = sounds['ravo_huode.mp3']!;
