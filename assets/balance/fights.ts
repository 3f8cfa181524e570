/**
 * The fights of a mode: its rows in `fightfuben_cp` and `shuaguai_cp`, and those that its guardians
 * and bosses have in `guaiwu_cp`. All other monsters are common to all modes, four of each level,
 * which keeps the tables small.
 */

import { powerToBeat } from '#logic/entity/powerToBeat';
import { type Foe, foeRow, ROAMING, TEAM, teamRows } from './foes';
import { asStrong, type Kind, lifeFor, monster, reach } from './strength';

// ---- line-ups -----------------------------------------------------------------------------------

interface Placed extends Omit<Foe, 'name'> {
  /** 0 to 2 are the front row, 3 to 5 the middle, 6 to 8 the back. */
  place: number;
  /** Guardians and bosses have a name, and so their own row. */
  name?: string;
}

/**
 * Five common monsters that a player of this level beats half of the time. With `force` 0.9 they
 * are a tenth weaker.
 */
export const five = (player: number, force = 1): Placed[] =>
  [0, 1, 1, 2, 3].map((n, i) => ({
    kind: TEAM[n]!,
    level: reach(player),
    force,
    place: [0, 4, 5, 6, 3][i]!,
  }));

/** A boss with two followers is harder to beat than five monsters of the same force. */
const OF_THREE = 0.95;

/** The same for a guardian or boss with two followers. */
export const guarded = (name: string, player: number, force = 1): Placed[] =>
  (['boss', 'tank', 'fighter'] as const).map((kind, i) => ({
    ...(i ? {} : { name }),
    kind,
    level: reach(player),
    force: force * OF_THREE,
    place: [3, 7, 8][i]!,
  }));

/** A boss who fights alone against five heroes. */
export const alone = (name: string, player: number, force = 0.95): Placed[] => [
  { name, kind: 'lone', level: reach(player), force, place: 3 },
];

/** A boss for many players, who survives this many attacks by players of this level. */
export const againstAll = (name: string, player: number, attacks: number): Placed[] => [
  { name, kind: 'world', level: player, life: lifeFor(player, attacks), place: 3 },
];

// ---- common monsters ----------------------------------------------------------------------------

const FIRST_COMMON = 10_000_000;
const FIRST_OWN = 11_000_000;
/** As needed by the last waves of the endless trial. */
const HIGHEST = 472;
/** Levels per chapter. */
const BAND = 5;

/** At higher levels, where the difference is small, several levels share a monster. */
const stepAt = (level: number) => (level <= 100 ? 1 : level <= 200 ? 2 : 4);

function commonLevel({ level, force = 1 }: Placed): number {
  const wanted = force === 1 ? level : asStrong(level, force);
  const step = stepAt(wanted);
  return Math.min(HIGHEST, Math.max(1, Math.round(wanted / step) * step));
}
const commonId = (level: number, kind: Kind) =>
  FIRST_COMMON + level * 10 + TEAM.indexOf(kind as (typeof TEAM)[number]) + 1;

/** The rows of all common monsters. */
export const common = () =>
  Array.from({ length: HIGHEST }, (_, i) => i + 1)
    .filter((level) => level % stepAt(level) === 0)
    .flatMap((level) => {
      const names = ROAMING[Math.floor(level / BAND) % ROAMING.length]!;
      return teamRows(commonId(level, TEAM[0]), names, level);
    });

/**
 * Ids and places of monsters, for fights that the server generates, such as those at the player's
 * level.
 */
export const placesOf = (foes: readonly Placed[]): [id: number, place: number][] =>
  foes.map((foe) => [commonId(commonLevel(foe), foe.kind), foe.place]);

// ---- fights of a mode ---------------------------------------------------------------------------

interface Fight {
  /** Shown above the fight and on result screens. */
  name: string;
  /** Id of the ground, 地图资源. */
  ground: number;
  foes: readonly Placed[];
}

/**
 * Builds the tables for all fights of a map type (活动地图类型, which also determines the result
 * handling). Fights are numbered from 1: fight 12 of map type 4 is instance 4012.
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
    /** Rows of `fightfuben_cp`. */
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
    /** Rows of `shuaguai_cp`. */
    lineUps: all.map(({ id, foes }) => ({
      副本id: id,
      显示怪物: foes.map((foe, i) => `${idOf(id, foe, i)}_${foe.place}`).join('|'),
    })),
    /** Rows of `guaiwu_cp`: guardians and bosses. */
    own: all.flatMap(ownRows),
    /** Power with which a regular player wins two fights in three. */
    power: (number: number) => powerAgainst(all[number - 1]!.foes),
  };
}

/** Power with which a regular player beats these monsters in two fights of three. */
export const powerAgainst = (foes: readonly Omit<Placed, 'place'>[]) =>
  powerToBeat(
    foes.map(({ level, force = 1, kind }) => ({ level, cp: monster(level, force, kind).cp })),
  );

/** The same for a line-up given by rows of monsters. */
export function powerAgainstRows(
  monsters: readonly ReturnType<typeof foeRow>[],
  lineUps: readonly Record<string, string>[],
  fight: string,
) {
  const placed = lineUps.find((row) => row.副本id === fight)!.显示怪物!.split('|');
  const ids = placed.map((one) => Number.parseInt(one, 10));
  return powerToBeat(ids.map((id) => shownIn(monsters.find((row) => row.怪物ID === id)!)));
}

/** The displayed power of a monster. */
export const shownIn = ({ 展示战力: cp, 等级: level }: ReturnType<typeof foeRow>) => ({
  cp,
  level,
});
