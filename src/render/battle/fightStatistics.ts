/** Adds up from a fight's record what each fighter dealt, healed and took, and what is left of the foes. */

import type { pbStatusChange } from '#netData';
import { actionsOf, type FightRecord } from './fightRecord';

export interface Deeds {
  dealt: number;
  healed: number;
  taken: number;
}

/** So many points of life more or less; nobody knows who began a status, so its changes have no actor. */
interface Change {
  actor: number;
  target: number;
  points: number;
}

/** By the fighters' ids in this fight. */
export function deedsIn(record: FightRecord): Map<number, Deeds> {
  const nothing = { dealt: 0, healed: 0, taken: 0 };
  const deeds = new Map(record.carobjs.map(({ tmpid }) => [tmpid, { ...nothing }]));
  for (const { actor, target, points } of changesIn(record)) {
    const [doer, other] = [deeds.get(actor), deeds.get(target)];
    if (points > 0 && doer) doer.healed += points;
    if (points >= 0) continue;
    if (doer) doer.dealt -= points;
    if (other) other.taken -= points;
  }
  return deeds;
}

/** What the foes have lost of their life in all. */
export function dealtToFoes(record: FightRecord): number {
  const deeds = deedsIn(record);
  const foes = record.carobjs.filter(({ isplayerteam }) => !isplayerteam);
  return foes.reduce((sum, { tmpid }) => sum + (deeds.get(tmpid)?.taken ?? 0), 0);
}

/** What the foes have left of their life in the end, as a share. */
export function foesLeft(record: FightRecord): number {
  const foes = record.carobjs.filter(({ isplayerteam, cardpos }) => !isplayerteam && cardpos >= 0);
  const life = new Map(foes.map(({ tmpid, nowhp }) => [tmpid, nowhp]));
  const most = new Map(foes.map(({ tmpid, maxhp }) => [tmpid, maxhp]));
  for (const { target, points } of changesIn(record)) {
    const now = life.get(target);
    if (now) life.set(target, Math.min(Math.max(0, now + points), most.get(target)!));
  }
  const sum = (all: Map<number, number>) => [...all.values()].reduce((one, more) => one + more, 0);
  return sum(life) / (sum(most) || 1);
}

function* changesIn({ rounds }: FightRecord): Generator<Change> {
  for (const { allaction, statuseffects, endstatuseffects } of rounds) {
    const statuses = [...(statuseffects ?? []), ...(endstatuseffects ?? [])];
    for (const { selfstatuschange } of statuses) yield* burnsIn(selfstatuschange);
    const lists = [allaction, ...statuses.map(({ statusactions }) => statusactions)];
    for (const { castskills, selfstatuschange } of lists.flatMap((list) => actionsOf(list))) {
      yield* burnsIn(selfstatuschange);
      for (const { maineffect, specialeffects } of castskills?.targets ?? []) {
        for (const effect of [maineffect, ...(specialeffects ?? [])]) {
          if (!effect) continue;
          yield { actor: effect.attackertmpid, target: effect.tmpid, points: effect.changehp };
          yield* burnsIn(effect.statuschange);
        }
      }
    }
  }
}

const burnsIn = (changes: pbStatusChange | null | undefined): Change[] =>
  (changes?.changeInfo ?? []).map(({ tmpid, changehp }) => ({
    actor: 0,
    target: tmpid,
    points: changehp,
  }));
