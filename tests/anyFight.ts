/**
 * Writes random records of fights, in every way that the format allows. Notes each fighter's state
 * after every action, which is what the field has to show.
 */

import {
  BattleSkillActDefine as Act,
  BattleResolveEffDefine as Effect,
  StatusChange,
} from '#enmu/battle';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type { Chance } from '../server/fight/chance';

/**
 * The state while the record is being written. It is changed in place by each step, so whatever is
 * kept for later has to be copied.
 */
interface Fighter {
  id: number;
  isLeft: boolean;
  place: number;
  life: number;
  shield: number;
  energy: number;
  /** Stacks of each status. */
  plies: Map<number, number>;
}

const MAX_LIFE = 1000;
/** The last of these places belongs to a helper, who waits. */
const PLACES = [0, 3, 4, 6, 9];
const HERO = 100105;
/** Never falls, so that there is always somebody to act. */
const SURVIVOR = 1;
/** Burning, bleeding and healing, and one that no table has. */
const STATUSES = [7, 8, 10, 999_999];
const UNKNOWN_SKILL = 424_242;
/** No blow, a normal and a critical one, and one that was dodged. */
const MASKS = [0, 1, 5, 2];

/**
 * All randomness comes from `chance`, so the same sequence of numbers gives the same fight as long
 * as the tables are the same. It has to return numbers from 0 up to but not including 1, as a 1
 * would make `oneOf` reach beyond its list. A changed order of calls changes the fight for a given
 * sequence.
 */
export function anyFight(chance: Chance) {
  const below = (limit: number) => Math.floor(chance() * limit);
  const oneOf = <Item>(list: readonly Item[]) => list[below(list.length)]!;
  // Makes 0 to `most` items, both included, one after the other, so a later item sees the changes
  // made by an earlier one.
  const some = <Item>(most: number, make: () => Item) =>
    Array.from({ length: below(most + 1) }, make);

  // Each entry holds the levels of one skill and may have gaps, so the id is taken from the first
  // level that exists.
  const skills = CmnTable.GetLBList('jineng_cp').map((levels) => levels.find(Boolean)!.id);
  const fighters = [true, false].flatMap((isLeft) =>
    PLACES.map((place, at): Fighter => {
      // The first fighter of each side is alive at the start. The others begin with no life in one
      // of ten cases, helpers included.
      const life = at && chance() < 0.1 ? 0 : 1 + below(MAX_LIFE);
      // The left side gets the ids 1 to 5 and the right side 11 to 15, which makes the left side's
      // first fighter the survivor.
      const id = (isLeft ? SURVIVOR : 11) + at;
      return { id, isLeft, place, life, shield: 0, energy: 0, plies: new Map() };
    }),
  );
  // Lists all ten fighters, helpers too, with the life they start with. This has to happen before
  // the rounds are written, as those change the fighters.
  const carobjs = fighters.map(({ id: tmpid, isLeft: isplayerteam, place: cardpos, life }) => {
    const who = { tmpid, isplayerteam, cardpos, cardid: HERO, cardlev: 5 };
    return { ...who, nowhp: life, maxhp: MAX_LIFE };
  });
  // The helper of the left side comes first, then that of the right. Neither is on the field until
  // an action brings them in.
  const aside = fighters.filter(({ place }) => place === PLACES.at(-1));
  const field = new Map(fighters.flatMap((one) => (aside.includes(one) ? [] : [[one.id, one]])));
  const anybody = () => oneOf([...field.values()]);

  /** Changes a fighter's life, shield or energy. Returns the fields that say so. */
  function changed(one: Fighter) {
    // Half of the choices keep the life as it is, one makes the fighter fall, or leaves the
    // survivor 1, and one picks any life from 1 to 1000. So somebody who has fallen may also get
    // up again.
    const life = oneOf([one.id === SURVIVOR ? 1 : 0, one.life, one.life, 1 + below(MAX_LIFE)]);
    // Has to be calculated before the new life is assigned: from 300 to 0 it is -300, with a
    // `finalhp` of 0.
    const changehp = life - one.life;
    Object.assign(one, { life, shield: below(3) * 50, energy: below(3) * 100 });
    return { tmpid: one.id, changehp, finalhp: life, shield: one.shield, xsenergy: one.energy };
  }

  function statusChange(one: Fighter) {
    const { begins, ends, removed, stacks } = StatusChange;
    const statusid = oneOf(STATUSES);
    const changetype = below(6);
    const isKnown = !!GetLB('zhuangtai_cp').find(statusid);
    // Both kinds delete the status, but a removal is reported with no numbers and leaves the
    // fighter's life alone, while an end goes on to the full report below.
    if (changetype === ends || changetype === removed) one.plies.delete(statusid);
    if (changetype === removed) return { changetype, statusid };
    const statusplies = below(4);
    // A status that begins or stacks with 0 plies counts as 1. Other kinds change the number just
    // for a status that the fighter has, and there 0 means no change. Statuses missing from the
    // table are written to the record, but never noted in the state.
    if (isKnown && (changetype === begins || changetype === stacks))
      one.plies.set(statusid, statusplies || 1);
    else if (one.plies.has(statusid) && statusplies) one.plies.set(statusid, statusplies);
    return { changetype, statusid, statuslv: 1, statusplies, ...changed(one) };
  }
  const statusChanges = (one: Fighter) => ({ changeInfo: some(3, () => statusChange(one)) });

  function effect(actor: Fighter, one: Fighter, effecttype: number) {
    const source = { effecttype, attackertmpid: actor.id };
    // An effect of this kind changes no life, shield or energy by itself, so the record has no
    // numbers for it. Its status changes, which come after, still may.
    const numbers =
      effecttype === Effect.BattleResolveEffDefine_OnlyBuf
        ? { tmpid: one.id }
        : { ...changed(one), damagemask: oneOf(MASKS) };
    return { ...source, ...numbers, statuschange: chance() < 0.5 ? statusChanges(one) : undefined };
  }

  function cast(actor: Fighter) {
    // There may be no targets at all. Special effects pick their own attacker, who needn't be the
    // one who acts.
    const targets = some(3, () => ({
      maineffect: effect(actor, anybody(), oneOf([0, 0, 0, 3, 8])),
      specialeffects: some(2, () => effect(anybody(), anybody(), 1 + below(8))),
    }));
    return { skillid: oneOf([...skills, UNKNOWN_SKILL]), skilllv: 1, targets };
  }

  function action() {
    const [helper] = aside;
    // Only the first helper in line is considered. The right side's helper therefore waits until
    // the left one has come in, even if somebody on the right has already fallen.
    const fallen = [...field.values()].find(
      ({ isLeft, life }) => !life && isLeft === helper?.isLeft,
    );
    if (helper && fallen) {
      aside.shift();
      field.delete(fallen.id);
      field.set(helper.id, helper);
      const replaceinfo = { assisttmpid: helper.id, replacetmpid: fallen.id };
      // The id and the kind of action share one number, with the kind as its last digit: fighter
      // 12 with kind 3 would be 123.
      return { tmpid: helper.id * 10 + Act.BattleSkillActDefine_Replace, replaceinfo };
    }
    // This list is never empty, as the survivor keeps at least 1 life and only the fallen are
    // replaced.
    const actor = oneOf([...field.values()].filter(({ life }) => life));
    const castskills = chance() < 0.8 ? cast(actor) : undefined;
    const selfstatuschange = statusChanges(actor);
    // Set last, because the cast and the status changes may also change the actor's energy, and
    // `xsenergyfinal` has to agree with the state noted after the action.
    actor.energy = below(3) * 100;
    return {
      tmpid: actor.id * 10 + below(4),
      castskills,
      selfstatuschange,
      xsenergyfinal: actor.energy,
    };
  }

  // Copies each fighter and the map of plies, as later steps go on changing the originals.
  const copy = () =>
    new Map([...field].map(([id, one]) => [id, { ...one, plies: new Map(one.plies) }]));
  const between = () =>
    some(3, () => {
      const one = anybody();
      return {
        tmpid: one.id,
        selfstatuschange: statusChanges(one),
        statusactions: { actions: some(1, action) },
      };
    });

  const states: ReturnType<typeof copy>[][] = [];
  const rounds = Array.from({ length: 3 }, (_, at) => {
    // The parts of a round are made in the order in which they are to be played. Each one changes
    // the fighters at once, so another order would give numbers that don't follow from each other.
    const statuseffects = between();
    const xsenergychanges = some(2, () => {
      const one = anybody();
      one.energy = below(3) * 100;
      return { tmpid: one.id, finalval: one.energy };
    });
    // A round has seven states: one before the first action, one after each of the five, and one
    // after the effects at its end.
    const noted = [copy()];
    states.push(noted);
    const actions = Array.from({ length: 5 }, () => {
      const made = action();
      noted.push(copy());
      return made;
    });
    const endstatuseffects = between();
    noted.push(copy());
    return {
      roundindex: at + 1,
      statuseffects,
      xsenergychanges,
      allaction: { actions },
      endstatuseffects,
    };
  });
  // Drawn independently of who is still alive.
  const win = chance() < 0.5;
  return {
    record: { win, carobjs, newrounds: { rounds }, newroundsize: rounds.length },
    rounds: states,
  };
}
