/**
 * Modes that go on by the clock: one phase follows the other, round and round, whether anybody is there or not.
 *
 *   const week = seasonOf(
 *     'arena',
 *     [{ name: 'open', ends: (began) => nextTime(began, [0], [7]) }, { name: 'closed', ends: DAY }],
 *     { closed: (world) => sendPrizes(ranked(world), prizeOf, letterOf) },
 *   );
 *   export const feature: Feature = { tick: week.goOn, phases: { arena: week.next } };
 *
 * `week.now(world)` says which phase it is and when it ends. When the clock has jumped, or the server was off, what was
 * missed begins and ends in turn: the rest of that season, and of those after it only the last one, as nobody can have seen
 * the others. What `isOver` when it begins is decided by power, but for what players watch later. When the clock is put back
 * by days, the present phase begins once more; once it is right again, the season stands where it was, so that no prize comes
 * twice.
 * With the switch `quiet` nothing begins by the clock, but only when testers ask for the next phase.
 */

import type { Goods } from '#utils/pairs';
import { ofWorld, type Player, type World } from './feature';
import { sendMail } from './player/mail';
import { isResident } from './residents';

export interface Phase<Name extends string = string> {
  name: Name;
  /** How long it lasts in seconds, or when it ends by when it has begun. */
  ends: number | ((began: number) => number);
  /** Which of several that are alike, from 0 on. */
  round?: number;
}

export interface Moment<Name extends string = string> {
  name: Name;
  round: number;
  /** Both in seconds since 1970. */
  began: number;
  ends: number;
  /** How many seasons there were before. */
  season: number;
}

/** Where a season stands. */
interface Place {
  phase: number;
  began: number;
  ends: number;
  season: number;
}

type Begins<Name extends string> = {
  [Each in Name]?: (world: World, moment: Moment<Name> & { isOver: boolean }) => void;
};

/** Phases that come again in each of so many rounds, with their seconds: `rounds(8, { bets: 40, fights: 30 })`. */
export function rounds<Name extends string>(count: number, lengths: Record<Name, number>) {
  const each = Object.entries(lengths) as [Name, number][];
  return Array.from({ length: count }, (_, round) =>
    each.map(([name, ends]): Phase<Name> => ({ name, ends, round })),
  ).flat();
}

export function seasonOf<Name extends string>(
  name: string,
  phases: readonly Phase<Name>[],
  begins: Begins<NoInfer<Name>> = {},
) {
  const season = ofWorld(`${name}Season`, {
    phase: 0,
    began: 0,
    ends: 0,
    season: 0,
    /** Testers have asked for the next phase. */
    isCalled: false,
    /** Where it stood when the clock was put back by days. */
    before: undefined as Place | undefined,
  });

  function begin(world: World, phase: number, began: number) {
    Object.assign(season(world), { phase, began, ends: endOf(phase, began), isCalled: false });
  }
  function endOf(phase: number, began: number): number {
    const { ends } = phases[phase]!;
    return typeof ends === 'number' ? began + ends : ends(began);
  }

  /** From the beginning of a season it goes to that of the last one that is over, if there are any between. */
  function leaveOut(world: World) {
    let { phase, ends, season: number } = season(world);
    const seasons: Place[] = [];
    while (ends <= world.now) {
      const began = ends;
      phase = (phase + 1) % phases.length;
      ends = endOf(phase, began);
      if (!phase) seasons.push({ phase, began, ends, season: ++number });
    }
    const last = seasons.at(-2);
    if (last) Object.assign(season(world), last);
  }

  /** The clock was put back by days: nobody waits for the end of what began later. */
  function goBack(world: World) {
    const { phase, began, ends, season: number } = season(world);
    season(world).before = { phase, began, ends, season: number };
    begin(world, phase, world.now);
  }
  /** Whether the clock was right before that, and is so again: then all that seems to be missed has been. */
  function comesRight(world: World): boolean {
    const { before, phase, season: number, ends } = season(world);
    if (!before || before.began > world.now) return false;
    season(world).before = undefined;
    if (before.phase === phase && before.season === number) Object.assign(season(world), before);
    // Others have begun since, unless it has come to that day second by second: it goes on with the present one.
    else if (ends < before.began) begin(world, phase, world.now);
    else return false;
    return true;
  }

  function now(world: World): Moment<Name> {
    // The first phase has nothing before it that it could end.
    if (!season(world).ends) begin(world, 0, world.now);
    const { phase, began, ends, season: number } = season(world);
    const { name, round = 0 } = phases[phase % phases.length]!;
    return { name, round, began, ends, season: number };
  }

  function goOn(world: World) {
    const { quiet } = world.switches;
    if (world.isFarAhead(season(world).began)) goBack(world);
    while (now(world).ends <= world.now && (!quiet || season(world).isCalled)) {
      if (comesRight(world)) continue;
      const state = season(world);
      const next = (state.phase + 1) % phases.length;
      if (!next) state.season++;
      begin(world, next, quiet ? world.now : state.ends);
      const moment = now(world);
      begins[moment.name]?.(world, { ...moment, isOver: moment.ends <= world.now });
      if (!next) leaveOut(world);
    }
  }

  /** When the next phase begins; for `phases`, through which testers ask. */
  function next(world: World): number {
    const { ends } = now(world);
    season(world).isCalled = true;
    return ends;
  }

  return { now, goOn, next };
}

/** Prizes for places, the first one first. Those who live here need none, nor do places that nobody plays for. */
export function sendPrizes(
  places: readonly (Player | undefined)[],
  prizeOf: (place: number) => Goods,
  letterOf: (place: number) => { title: string; text: string },
) {
  for (const [at, player] of places.entries()) {
    if (!player || isResident(player)) continue;
    const goods = prizeOf(at + 1);
    if (goods.length) sendMail(player, { ...letterOf(at + 1), goods });
  }
}
