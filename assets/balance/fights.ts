/**
 * The fights of a mode: its rows in `fightfuben_cp` and `shuaguai_cp`, and those that its guardians and bosses have in
 * `guaiwu_cp`. All other monsters are common to all modes, four of each level, which keeps the tables small.
 */

import { powerToBeat } from '#logic/entity/powerToBeat';
import { type Foe, foeRow, ROAMING, TEAM, teamRows } from './foes';
import { asStrong, type Kind, lifeFor, monster, reach } from './strength';

// ---- who stands in a fight ---------------------------------------------------------------------------

interface Placed extends Omit<Foe, 'name'> {
  /** 0 to 2 are the front, 3 to 5 the middle, 6 to 8 the back. */
  place: number;
  /** Guardians and bosses have one, and so a row of their own. */
  name?: string;
}

/** Five common monsters whom a player of that level beats half of the time. `force` 0.9: a tenth weaker. */
export const five = (player: number, force = 1): Placed[] =>
  [0, 1, 1, 2, 3].map((n, i) => ({
    kind: TEAM[n]!,
    level: reach(player),
    force,
    place: [0, 4, 5, 6, 3][i]!,
  }));

/** A boss and his two are harder to beat than five of the same force. */
const OF_THREE = 0.95;

/** The same for a guardian or boss with two who follow him. */
export const guarded = (name: string, player: number, force = 1): Placed[] =>
  (['boss', 'tank', 'fighter'] as const).map((kind, i) => ({
    ...(i ? {} : { name }),
    kind,
    level: reach(player),
    force: force * OF_THREE,
    place: [3, 7, 8][i]!,
  }));

/** A boss who stands alone against five. */
export const alone = (name: string, player: number, force = 0.95): Placed[] => [
  { name, kind: 'lone', level: reach(player), force, place: 3 },
];

/** A boss for many, who stands so many attacks of players of that level. */
export const againstAll = (name: string, player: number, attacks: number): Placed[] => [
  { name, kind: 'world', level: player, life: lifeFor(player, attacks), place: 3 },
];

// ---- the common ones ---------------------------------------------------------------------------------

const FIRST_COMMON = 10_000_000;
const FIRST_OWN = 11_000_000;
/** As strong as the last waves of the endless trial ask for. */
const HIGHEST = 472;
/** How many levels are of one chapter. */
const BAND = 5;

/** Where a level makes little difference there is one for several. */
const stepAt = (level: number) => (level <= 100 ? 1 : level <= 200 ? 2 : 4);

function commonLevel({ level, force = 1 }: Placed): number {
  const wanted = force === 1 ? level : asStrong(level, force);
  const step = stepAt(wanted);
  return Math.min(HIGHEST, Math.max(1, Math.round(wanted / step) * step));
}
const commonId = (level: number, kind: Kind) =>
  FIRST_COMMON + level * 10 + TEAM.indexOf(kind as (typeof TEAM)[number]) + 1;

/** The rows of all that are common to all modes. */
export const common = () =>
  Array.from({ length: HIGHEST }, (_, i) => i + 1)
    .filter((level) => level % stepAt(level) === 0)
    .flatMap((level) => {
      const names = ROAMING[Math.floor(level / BAND) % ROAMING.length]!;
      return teamRows(commonId(level, TEAM[0]), names, level);
    });

/** Who they are, as ids with their places: for fights that the server makes up, such as those at the player's level. */
export const placesOf = (foes: readonly Placed[]): [id: number, place: number][] =>
  foes.map((foe) => [commonId(commonLevel(foe), foe.kind), foe.place]);

// ---- a mode ------------------------------------------------------------------------------------------

interface Fight {
  /** What stands above the fight and on the screens after it. */
  name: string;
  /** The number of its ground, 地图资源. */
  ground: number;
  foes: readonly Placed[];
}

/**
 * So many fights of a kind of map (活动地图类型, by which they are settled, too), each with a number from 1 on: fight 12
 * of map type 4 is the instance 4012.
 */
export function fights(mapType: number, count: number, fightAt: (number: number) => Fight) {
  const all = Array.from({ length: count }, (_, i) => ({
    ...fightAt(i + 1),
    id: mapType * 1000 + i + 1,
  }));
  const idOf = (instance: number, foe: Placed, i: number) =>
    foe.name ? FIRST_OWN + instance * 10 + i + 1 : commonId(commonLevel(foe), foe.kind);
  const ownRows = ({ id, foes }: (typeof all)[number]) =>
    foes.flatMap((foe, i) =>
      foe.name ? [foeRow(idOf(id, foe, i), { ...foe, name: foe.name })] : [],
    );
  return {
    /** For `fightfuben_cp`. */
    instances: all.map(({ id, name, ground, foes }) => ({
      副本id: id,
      地图id: id,
      最大回合: 15,
      活动地图类型: mapType,
      地图音乐: foes.some((foe) => foe.name) ? 'boss' : 'fight',
      副本名称: name,
      地图资源: ground,
      结算类型: mapType,
      是否加载: 0,
    })),
    /** For `shuaguai_cp`. */
    lineUps: all.map(({ id, foes }) => ({
      副本id: id,
      显示怪物: foes.map((foe, i) => `${idOf(id, foe, i)}_${foe.place}`).join('|'),
    })),
    /** For `guaiwu_cp`: guardians and bosses. */
    own: all.flatMap(ownRows),
    /** With this power a regular player wins half of the time. */
    power: (number: number) => powerAgainst(all[number - 1]!.foes),
  };
}

/** With so much power a regular player beats them half of the time. */
export const powerAgainst = (foes: readonly Omit<Placed, 'place'>[]) =>
  powerToBeat(
    foes.map(({ level, force = 1, kind }) => ({ level, cp: monster(level, force, kind).cp })),
  );

/** The same for a fight whose line-up is written down, against monsters of these rows. */
export function powerAgainstRows(
  monsters: readonly ReturnType<typeof foeRow>[],
  lineUps: readonly Record<string, string>[],
  fight: string,
) {
  const placed = lineUps.find((row) => row.副本id === fight)!.显示怪物!.split('|');
  const ids = placed.map((one) => Number.parseInt(one, 10));
  return powerToBeat(ids.map((id) => shownIn(monsters.find((row) => row.怪物ID === id)!)));
}

/** What players see of a monster's strength. */
export const shownIn = ({ 展示战力: cp, 等级: level }: ReturnType<typeof foeRow>) => ({
  cp,
  level,
});
