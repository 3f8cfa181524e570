/** The short sounds by their file names: notes, each with the second at which it begins and its loudness. */

import { anvil, bass, bell, drum, flute, gong, lute, talk, wind, wood, zither } from '../../tools/sound/instruments';
import { pitch, type Strike } from '../../tools/sound/score';

type Instrument = typeof bell;

/** Notes one after the other, `gap` seconds apart, each ringing on. */
const run = (instrument: Instrument, degrees: string, gap: number, ring = 0.9, begin = 0, volume = 1): Strike[] =>
  degrees.split(' ').map((degree, at) => [begin + at * gap, instrument(pitch(degree), ring), volume]);

const together = (instrument: Instrument, degrees: string, ring: number, begin = 0, volume = 0.6): Strike[] =>
  run(instrument, degrees, 0.012, ring, begin, volume);

const cloth = wind(700, 2600, 0.8, 0.35);
const gust = wind(300, 1800, 0.5, 0.7);
const blast = wind(1500, 60, 0.9, 0.02);

const levelUp: Strike[] = [...run(zither, "1 2 3 5 6 1' 2' 3'", 0.055, 1.1, 0, 0.7), ...together(bell, "5' 1''", 1, 0.46, 0.4)];
const gotten: Strike[] = [...run(bell, "3' 6'", 0.09, 0.8, 0, 0.6), ...run(zither, '3 6', 0.09, 0.8, 0, 0.5)];

export const sounds: Record<string, Strike[]> = {
  // Interface
  'ravo_dianji.mp3': [
    [0, wood(700, 0.12)],
    [0.012, wood(1050, 0.1), 0.4],
  ],
  'ravo_kaiguan.mp3': [
    [0, cloth(1, 0.18), 0.5],
    [0.07, wood(620, 0.12), 0.8],
    [0.13, wood(930, 0.12), 0.7],
  ],
  'ravo_jianjiezhi.mp3': [[0, cloth(1, 0.35), 0.8], ...run(zither, "5 1'", 0.09, 0.9, 0.2, 0.5)],
  'ravo_huode.mp3': gotten,
  'ravo_shengji.mp3': levelUp,
  'ravo_yxshengxing.mp3': [
    ...run(bell, "1' 3' 5' 1''", 0.1, 0.9, 0, 0.5),
    ...together(zither, "1 5 1' 3'", 1.6, 0.42),
    [0.42, gong(220, 1.6), 0.35],
  ],
  'ravo_hechengzb.mp3': [[0, anvil(660, 0.5)], [0.24, anvil(660, 0.5), 0.9], ...run(bell, "1' 3' 5'", 0.06, 0.8, 0.44, 0.4)],
  'ravo_zuiqijinjie.mp3': [
    [0, anvil(520, 0.5)],
    [0.2, gust(1, 0.6), 0.5],
    ...together(bell, "1' 5' 1''", 1.2, 0.72, 0.5),
    [0.72, drum(80, 0.5), 0.6],
  ],
  'ravo_qiziyidong.mp3': [
    [0, cloth(1, 0.2), 0.4],
    [0.13, wood(380, 0.16)],
    [0.15, drum(120, 0.2), 0.4],
  ],
  'ravo_xuyuanshu.mp3': [...run(bell, "5'' 3'' 1'' 6' 5' 3' 5' 1''", 0.11, 1.1, 0, 0.35), [0, gust(1, 1.2), 0.25]],
  'ravo_xuanwo.mp3': [
    [0, wind(200, 1400, 0.35, 0.6)(1, 0.9), 0.8],
    [0.5, wind(1400, 160, 0.35, 0.3)(1, 0.9), 0.8],
  ],
  'ravo_shilianta.mp3': [
    [0, wind(90, 150, 0.9, 0.4)(1, 0.9), 1],
    [0.66, drum(58, 0.7), 1],
    [0.68, blast(1, 0.4), 0.3],
  ],

  // Outcomes
  'ravo_shengli.mp3': [
    [0, gong(147, 2.6), 0.35],
    [0, drum(70, 0.5), 0.8],
    ...run(zither, "1 3 5 1'", 0.13, 1.6, 0.05, 0.7),
    ...together(zither, "5 1' 3' 5'", 2, 0.62, 0.6),
    [0.62, drum(70, 0.5), 0.8],
    ...together(bell, "1' 5'", 1.6, 0.64, 0.3),
  ],
  'ravo_shibai.mp3': [
    ...run(zither, '3 2 6, 5,', 0.28, 1.8, 0, 0.7),
    ...run(bass, '6,, 3,,', 0.56, 1.8, 0.3, 0.8),
    [1.12, drum(55, 0.8), 0.6],
  ],

  // Summoning
  'ravo_zhaomu1.mp3': [
    [0, cloth(1, 0.5), 0.9],
    [0.35, cloth(1, 0.4), 0.7],
    [0.62, drum(95, 0.35), 0.9],
    [0.62, wood(300, 0.2), 0.6],
  ],
  'ravo_zhaomu2.mp3': [
    [0, gust(1, 1.5), 0.7],
    ...run(zither, "1, 2, 3, 5, 6, 1 2 3 5 6 1' 2' 3'", 0.1, 1.2, 0.1, 0.5),
    [1.42, gong(165, 2.2), 0.5],
    [1.42, drum(65, 0.6), 0.8],
  ],
  'ravo_zhaomudan.mp3': [[0, gust(1, 0.5), 0.5], ...together(bell, "3' 1''", 1.1, 0.4, 0.5), ...together(zither, "1 5 3'", 1.3, 0.4)],
  'ravo_zhaomuduo.mp3': [
    [0, gust(1, 0.7), 0.6],
    ...run(bell, "1' 2' 3' 5' 6' 1'' 2'' 3''", 0.08, 0.9, 0.3, 0.35),
    ...together(zither, "1 3 5 1'", 1.6, 0.98),
  ],
  'ravo_zhaomufanpaiPT.mp3': [[0, cloth(1, 0.16), 0.7], [0.1, wood(520, 0.12), 0.6], ...run(zither, '5', 0, 0.7, 0.1, 0.5)],
  'ravo_zhaomufanpaiXY.mp3': [
    [0, cloth(1, 0.16), 0.7],
    ...together(zither, "1 5 1'", 1.2, 0.12),
    ...run(bell, "5' 1''", 0.08, 0.9, 0.14, 0.45),
  ],
  'ravo_zhaomufanpaiXY2.mp3': [
    [0, cloth(1, 0.16), 0.7],
    [0.12, gong(196, 2.2), 0.5],
    [0.12, drum(75, 0.5), 0.7],
    ...together(zither, "1 5 1' 3'", 1.8, 0.14),
    ...run(bell, "3' 5' 1'' 3''", 0.09, 1.2, 0.2, 0.4),
  ],

  // The round through the grass
  'ZORE_baozha.mp3': [
    [0, blast(1, 0.8), 1],
    [0, drum(52, 0.8), 1],
  ],
  'ZORE_jingbao1.mp3': [0, 0.16, 0.32].map((at): Strike => [at, wood(880, 0.14), 1]),
  'ZORE_jingbao2.mp3': [0, 0.11, 0.22, 0.33, 0.44].flatMap((at): Strike[] => [
    [at, wood(1040, 0.12)],
    [at, anvil(780, 0.14), 0.4],
  ]),
  'ZORE_pengzhuang.mp3': [
    [0, drum(105, 0.3)],
    [0, blast(1, 0.16), 0.5],
  ],
  'ZORE_shengji.mp3': run(lute, "1 3 5 1' 3'", 0.05, 0.8, 0, 0.8),
  'ZORE_shiqu.mp3': [...run(lute, "5' 1''", 0.045, 0.4, 0, 0.6), [0, wood(900, 0.08), 0.4]],
  'ZORE_siwang.mp3': [...run(lute, '5 3 2 1 6,', 0.11, 0.8, 0, 0.7), [0.55, drum(70, 0.5), 0.7]],
};

// ---- sounds that tables name and nobody made: by their kind, and a little different for every name ----

const step = (from: number, name: number) => from * 2 ** ((name % 5) / 12);

export const unnamedSounds = {
  /** A skill, at the fight's speed. */
  skill: (name: number, speed: number): Strike[] => {
    const kinds: Strike[][] = [
      [
        [0, cloth(1, 0.26 / speed), 1],
        [0.16 / speed, anvil(step(620, name), 0.3), 0.7],
      ],
      [
        [0, gust(1, 0.5 / speed), 0.8],
        [0.4 / speed, drum(step(70, name), 0.5), 1],
        [0.4 / speed, blast(1, 0.35), 0.5],
      ],
      [...run(bell, "1' 3' 5'", 0.07 / speed, 0.6, 0, 0.5), [0, gust(1, 0.5 / speed), 0.5]],
      [
        [0, wind(1800, 500, 0.4, 0.2)(1, 0.5 / speed), 1],
        [0.1 / speed, flute(step(587, name), 0.35 / speed), 0.3],
      ],
    ];
    return kinds[name % kinds.length]!;
  },
  hit: (name: number): Strike[] => [
    [0, drum(step(95, name), 0.3)],
    [0, blast(1, 0.15), 0.6],
    [0, anvil(step(500, name), 0.15), 0.25],
  ],
  voice: (name: number): Strike[] => [[0, talk(step(name % 2 ? 290 : 170, name), 0.5 + (name % 4) * 0.13), 1]],
  other: (): Strike[] => gotten,
};
