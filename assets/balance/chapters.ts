/**
 * The campaign's chapters from the 41st, with ten stages each: reads `chapters.csv` for the
 * recipes.
 */

import { readSheet } from '../../tools/tables/sheet';
import { BOSSES } from './foes';

export interface Chapter {
  number: number;
  name: string;
  /** Id of the ground, 地图资源. */
  ground: number;
  boss: string;
  /** Line before the boss fight. */
  words: string;
  /** Names of the parts: three, two, two and two stages, then the boss's. */
  parts: readonly string[];
  /** Tank, fighter, mage and support. Each leads one of the first four parts. */
  foes: readonly string[];
}

export const chapters = readSheet('assets/balance/chapters.csv').rows.map(
  (row): Chapter => ({
    number: Number(row.章节),
    name: row.名称!,
    ground: Number(row.地图资源),
    boss: row.首领!,
    words: row.台词!,
    parts: row.小节!.split(' '),
    foes: row.怪物!.split(' '),
  }),
);

/** Part of each of a chapter's ten stages, and the stage's index within it. */
const STAGES = [
  ...[0, 1, 2].map((at) => ({ part: 0, at })),
  ...[1, 2, 3].flatMap((part) => [0, 1].map((at) => ({ part, at }))),
  { part: 4, at: 0 },
];

export const stagesOf = ({ number, parts }: Chapter) =>
  STAGES.map(({ part, at }, i) => {
    const stage = (number - 1) * STAGES.length + i + 1;
    return { stage, insID: 1000 + stage, part, at, name: parts[part]! };
  });

/** Lines of the first ten chapters' bosses. */
export const SAYINGS = [
  '此山是我开……后面呢？',
  '喝完这碗，就不记得价钱了。',
  '三百年了，谁都往我肩上坐！',
  '海是我的。哪片？……都是。',
  '结局最好吃，开头也不错。',
  '谁点的我？谁点的我！',
  '你先出手，我学得快。',
  '鼓没停，仗就没完。',
  '钥匙？什么钥匙？……糟了。',
  '借我一个名字，就一个。',
];
const firstTen = BOSSES.map((boss, i) => ({ boss, words: SAYINGS[i]! }));
/** The same ten in chapters 11 to 40, where each returns three times. */
const returning = readSheet('assets/balance/returningBosses.csv').rows.map((row) => ({
  boss: row.首领!,
  words: row.台词!,
}));
const DAYS_AND_NIGHTS = 20;

/** Bosses beside the road, one every ten stages, with their grounds. */
export const ROAD_BOSSES = [
  ...[...firstTen, ...returning].map((one, i) => ({ ...one, ground: (i % DAYS_AND_NIGHTS) + 1 })),
  ...chapters,
];
