/** The floors of the three towers. Every tenth one has a guardian, who takes turns with three or four others. */

import { fights, five, guarded } from '#balance';
import { InsMapType } from '#enmu/InsMapType';

interface Tower {
  map: number;
  floors: number;
  ground: number;
  /** The level of players who stand before a floor. */
  levelAt: (floor: number) => number;
  force?: number;
  /** Who waits on all other floors. */
  watch: string;
  guardians: readonly string[];
}

const GUARDED = 10;
/** Guardians are a little stronger than those before them. */
const HARDER = 1.05;

const tower = ({ map, floors, ground, levelAt, force = 1, watch, guardians }: Tower) =>
  fights(map, floors, (floor) => {
    const level = levelAt(floor);
    const guardian = guardians[(floor / GUARDED - 1) % guardians.length];
    return {
      name: guardian ?? watch,
      ground,
      foes: guardian ? guarded(guardian, level, force * HARDER) : five(level, force),
    };
  });

export const trial = tower({
  map: InsMapType.IMT_Ta,
  floors: 300,
  ground: 25,
  levelAt: (floor) => 12 + 0.4 * floor,
  watch: '钟楼值夜',
  guardians: ['敲钟人', '扫塔僧', '纸将军', '独眼门神'],
});

export const purgatory = tower({
  map: InsMapType.IMT_ZouQuan,
  floors: 150,
  ground: 26,
  levelAt: (floor) => 36 + floor,
  force: 0.9,
  watch: '后厨帮工',
  guardians: ['油锅师傅', '汤婆', '铁勺判官', '火候先生'],
});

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
