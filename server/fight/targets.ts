/** Turn order and choice of targets. */

import { AttrKind } from '#enmu/AttrKind';
import type { Chance } from './chance';
import type { Which } from './skill';
import { Status } from './statuses';
import type { Unit } from './unit';

const COLUMNS = 3;
/** Random variation of speed in each round, as a share. */
const LUCK = 0.15;

/**
 * Sorts units into turn order. The sides alternate, beginning with that of the fastest unit; within
 * a side, speed decides.
 */
export function orderOf(units: readonly Unit[], chance: Chance): Unit[] {
  const drawn = units.map((unit) => ({
    unit,
    speed: unit.now[AttrKind.ATAT_Speed]! * (1 - LUCK + 2 * LUCK * chance()),
  }));
  const sorted = drawn.sort((a, b) => b.speed - a.speed).map(({ unit }) => unit);
  const first = sorted.filter(({ isLeft }) => isLeft === sorted[0]?.isLeft);
  const second = sorted.filter((unit) => !first.includes(unit));
  const turns = Math.max(first.length, second.length);
  return Array.from({ length: turns }, (_, i) => [first[i], second[i]])
    .flat()
    .filter((unit) => unit !== undefined);
}

/** Chooses the targets of a skill on one side. Hidden foes are skipped unless all are hidden. */
export function choose(
  which: Which,
  count: number,
  actor: Unit,
  side: readonly Unit[],
  chance: Chance,
): Unit[] {
  const living = side.filter(({ isAlive }) => isAlive).sort((a, b) => a.place - b.place);
  const seen = living.filter((unit) => !unit.is(Status.hidden));
  if (seen.length && seen.length < living.length && seen[0]!.isLeft !== actor.isLeft) {
    return choose(which, count, actor, seen, chance);
  }
  const isFoe = living[0]?.isLeft !== actor.isLeft;
  const best = (rankOf: (unit: Unit) => number) =>
    [...living].sort((a, b) => rankOf(b) - rankOf(a)).slice(0, count);
  switch (which) {
    case 'all':
      return living;
    case 'front':
    case 'back':
      return rowOf(which, living);
    case 'facing':
      return column(actor, living).slice(0, 1);
    case 'column':
      return column(actor, living);
    case 'random': {
      const order = new Map(living.map((unit) => [unit, chance()]));
      return best((unit) => order.get(unit)!);
    }
    case 'weakest':
      return best((unit) => -(isFoe ? unit.life : unit.lifeLeft));
    case 'healthiest':
      return best((unit) => unit.life);
    case 'fiercest':
      return best((unit) => unit.now[AttrKind.ATAT_Attack]!);
  }
}

/** The front or back row of the line-up, or the next one if that is empty. */
export function rowOf(which: 'front' | 'back', units: readonly Unit[]): Unit[] {
  const rows = units.map(({ place }) => Math.floor(place / COLUMNS));
  const end = which === 'front' ? Math.min(...rows) : Math.max(...rows);
  return units.filter((_, i) => rows[i] === end);
}

/** Target of a normal attack: the foe that taunts the actor, or the one facing it. */
export function faced(actor: Unit, foes: readonly Unit[], chance: Chance): Unit | undefined {
  const taunt = actor.statuses.find(({ id, by }) => id === Status.taunted && by.isAlive);
  return taunt?.by ?? choose('facing', 1, actor, foes, chance)[0];
}

/** The nearest column that isn't empty, the front unit first. */
function column(actor: Unit, living: readonly Unit[]): Unit[] {
  const own = actor.place % COLUMNS;
  const distance = ({ place }: Unit) => Math.abs((place % COLUMNS) - own);
  const nearest = Math.min(...living.map(distance));
  const near = living.filter((unit) => distance(unit) === nearest);
  // Two columns can be equally near: then the front unit with the lower place decides.
  return near.filter(({ place }) => place % COLUMNS === near[0]!.place % COLUMNS);
}
