/**
 * The floors of the three towers. Every tenth one has a guardian, who takes turns with three or
 * four others.
 */

import { fights, five, guarded } from '#balance';
import { InsMapType } from '#enmu/InsMapType';

interface Tower {
  map: number;
  /** More than a regular player wins in two years. */
  floors: number;
  ground: number;
  /** The level of players who stand before a floor. */
  levelAt: (floor: number) => number;
  force?: (floor: number) => number;
  /** Who waits on all other floors. */
  watch: string;
  guardians: readonly string[];
}

const GUARDED = 10;
/** Guardians are a little stronger than those before them. */
const HARDER = 1.05;

const tower = ({ map, floors, ground, levelAt, force = () => 1, watch, guardians }: Tower) =>
  fights(map, floors, (floor) => {
    const level = levelAt(floor);
    const guardian = guardians[(floor / GUARDED - 1) % guardians.length];
    return {
      name: guardian ?? watch,
      ground,
      foes: guardian ? guarded(guardian, level, force(floor) * HARDER) : five(level, force(floor)),
    };
  });

/** The level of players who come to a floor of the trial tower. */
const trialLevel = (floor: number) => 12 + 0.4 * floor;
export const trial = tower({
  map: InsMapType.IMT_Ta,
  floors: 650,
  ground: 25,
  levelAt: trialLevel,
  watch: '钟楼值夜',
  guardians: ['敲钟人', '扫塔僧', '纸将军', '独眼门神'],
});

// ---- purgatory ----------------------------------------------------------------------------------

/** As `logic/entity/handicaps.ts` reads them: a kind and two values. */
const FOUR_HEROES = '2_0_4';
const NO_LORD = '4_0_0';
const WOUNDED = '5_-1500_0';
const STRONGER = [1, 2, 3, 4].map((n) => `1_${56600 + n}_0`);

const pairs: readonly (readonly [string, string])[] = [
  [WOUNDED, NO_LORD],
  [STRONGER[0]!, FOUR_HEROES],
  [NO_LORD, STRONGER[1]!],
  [FOUR_HEROES, WOUNDED],
  [STRONGER[2]!, WOUNDED],
  [NO_LORD, FOUR_HEROES],
  [WOUNDED, STRONGER[3]!],
];

/** What makes a floor harder. */
export const handicapsAt = (floor: number) => pairs[(floor - 1) % pairs.length]!;

/** Four heroes do two thirds of what five do. */
const forceFor = { four: 0.75, five: 0.9 };
const isForFour = (floor: number) => handicapsAt(floor).includes(FOUR_HEROES);

export const purgatory = tower({
  map: InsMapType.IMT_ZouQuan,
  floors: 260,
  ground: 26,
  levelAt: (floor) => 36 + floor,
  force: (floor) => (isForFour(floor) ? forceFor.four : forceFor.five),
  watch: '后厨帮工',
  guardians: ['油锅师傅', '汤婆', '铁勺判官', '火候先生'],
});

/** Players compare it with the power of all their five, also where only four may fight. */
export const purgatoryPower = (floor: number) => {
  const { four, five } = forceFor;
  return Math.round(purgatory.power(floor) * (isForFour(floor) ? five / four : 1));
};

export const babel = tower({
  map: InsMapType.IMT_TongTian,
  floors: 150,
  ground: 27,
  levelAt: (floor) => 50 + 1.5 * floor,
  watch: '星楼来客',
  guardians: ['鬼面', '鹤仙', '雷震', '金甲', '天机'],
});

export const towers = [trial, purgatory, babel];

export default towers.flatMap(({ instances }) => instances);
