/**
 * A state machine for modes that run by the clock: phases follow each other in a loop, whether
 * players are online or not.
 *
 *   const week = seasonOf(
 *     'arena',
 *     [{ name: 'open', ends: (began) => nextTime(began, [0], [7]) }, { name: 'closed', ends: DAY }],
 *     { closed: (world) => sendPrizes(ranked(world), prizeOf, letterOf) },
 *   );
 *   export const feature: Feature = { tick: week.goOn, phases: { arena: week.next } };
 *
 * `week.now(world)` returns the current phase and its end. After the clock has jumped or the server
 * was off, missed phases are run one by one: the rest of that season, then only the last complete
 * one, since nobody can have seen those between. A phase with `isOver` set has already ended when
 * it begins; its fights are decided by power unless players can watch them later. If the clock is
 * set back by days, the current phase restarts; once the clock is right again, the season continues
 * where it was, so that no prize is given twice. With the switch `quiet`, phases only begin when
 * testers ask for the next one.
 */

import type { Goods } from '#utils/pairs';
import { ofWorld, type Player, type World } from './feature';
import { sendMail } from './player/mail';
import { isResident, residentsOf } from './residents';

export interface Phase<Name extends string = string> {
  name: Name;
  /** Duration in seconds, or a function that returns the end for a start time. */
  ends: number | ((began: number) => number);
  /** Index among phases of the same name, from 0. */
  round?: number;
}

export interface Moment<Name extends string = string> {
  name: Name;
  round: number;
  /** Both in seconds since 1970. */
  began: number;
  ends: number;
  /** Number of the season, from 0. */
  season: number;
}

/** The position of a season. */
interface Place {
  phase: number;
  began: number;
  ends: number;
  season: number;
}

type Begins<Name extends string> = {
  [Each in Name]?: (world: World, moment: Moment<Name> & { isOver: boolean }) => void;
};

/**
 * Repeats phases for several rounds, with durations in seconds:
 * `rounds(8, { bets: 40, fights: 30 })`.
 */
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
    /** The position when the clock was set back by days. */
    before: undefined as Place | undefined,
  });

  function begin(world: World, phase: number, began: number) {
    Object.assign(season(world), { phase, began, ends: endOf(phase, began), isCalled: false });
  }
  function endOf(phase: number, began: number): number {
    const { ends } = phases[phase]!;
    return typeof ends === 'number' ? began + ends : ends(began);
  }

  /** Skips seasons that passed completely, except the last one. */
  function skipMissed(world: World) {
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

  /**
   * The clock was set back by days: restart the phase instead of waiting for an end in the far
   * future.
   */
  function restart(world: World) {
    const { phase, began, ends, season: number } = season(world);
    season(world).before = { phase, began, ends, season: number };
    begin(world, phase, world.now);
  }
  /**
   * Restores the saved position when the clock is right again. Returns whether it did, so that
   * phases don't run twice.
   */
  function restorePlace(world: World): boolean {
    const { before, phase, season: number, ends } = season(world);
    if (!before || before.began > world.now) return false;
    season(world).before = undefined;
    if (before.phase === phase && before.season === number) Object.assign(season(world), before);
    // The season has moved on: continue with the current phase, unless that day was reached in
    // normal time.
    else if (ends < before.began) begin(world, phase, world.now);
    else return false;
    return true;
  }

  function now(world: World): Moment<Name> {
    // The very first phase starts without ending another.
    if (!season(world).ends) begin(world, 0, world.now);
    const { phase, began, ends, season: number } = season(world);
    const { name, round = 0 } = phases[phase % phases.length]!;
    return { name, round, began, ends, season: number };
  }

  function goOn(world: World) {
    const { quiet } = world.switches;
    if (world.isFarAhead(season(world).began)) restart(world);
    // At the first look on a new day, rankings are closed and residents grow. That must happen
    // before this season moves on, or prizes would go by strengths that nobody has seen.
    if (now(world).ends <= world.now) residentsOf(world);
    while (now(world).ends <= world.now && (!quiet || season(world).isCalled)) {
      if (restorePlace(world)) continue;
      const state = season(world);
      const next = (state.phase + 1) % phases.length;
      if (!next) state.season++;
      begin(world, next, quiet ? world.now : state.ends);
      const moment = now(world);
      begins[moment.name]?.(world, { ...moment, isOver: moment.ends <= world.now });
      if (!next) skipMissed(world);
    }
  }

  /** Start of the next phase, for `phases`, through which testers skip ahead. */
  function next(world: World): number {
    const { ends } = now(world);
    season(world).isCalled = true;
    return ends;
  }

  return { now, goOn, next };
}

/** Mails prizes by rank, best first. Residents and empty places get none. */
export function sendPrizes(
  places: readonly (Player | undefined)[],
  prizeOf: (place: number) => Goods,
  letterOf: (place: number) => { title: string; text: string },
) {
  for (const [i, player] of places.entries()) {
    if (!player || isResident(player)) continue;
    const goods = prizeOf(i + 1);
    if (goods.length) sendMail(player, { ...letterOf(i + 1), goods });
  }
}
