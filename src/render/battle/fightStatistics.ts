/**
 * Calculates each fighter's damage, healing and damage taken from a record, and the enemies'
 * remaining life.
 */

import { type FightRecord, newsIn, PLACES, replacementsIn } from './fightRecord';

export interface Deeds {
  dealt: number;
  healed: number;
  taken: number;
}

/** Statistics by the fighters' ids in this fight. */
export function deedsIn(record: FightRecord): Map<number, Deeds> {
  const nothing = { dealt: 0, healed: 0, taken: 0 };
  const deeds = new Map(record.carobjs.map(({ tmpid }) => [tmpid, { ...nothing }]));
  for (const { attackertmpid = 0, tmpid, changehp = 0 } of newsIn(record)) {
    const [doer, target] = [deeds.get(attackertmpid), deeds.get(tmpid)];
    if (changehp > 0 && doer) doer.healed += changehp;
    // Life that a skill costs its caster isn't damage.
    if (changehp >= 0 || doer === target) continue;
    if (doer) doer.dealt -= changehp;
    if (target) target.taken -= changehp;
  }
  return deeds;
}

/** Total damage taken by the enemies. */
export function dealtToFoes(record: FightRecord): number {
  const deeds = deedsIn(record);
  const foes = record.carobjs.filter(({ isplayerteam }) => !isplayerteam);
  return foes.reduce((sum, { tmpid }) => sum + (deeds.get(tmpid)?.taken ?? 0), 0);
}

/** The enemies' remaining life as a share. Helpers count only if they have joined. */
export function foesLeft(record: FightRecord): number {
  const helpers = new Set(replacementsIn(record).map(({ assisttmpid }) => assisttmpid));
  const foes = record.carobjs.filter(
    ({ isplayerteam, cardpos, tmpid }) =>
      !isplayerteam && cardpos >= 0 && (cardpos < PLACES || helpers.has(tmpid)),
  );
  const life = new Map(foes.map(({ tmpid, nowhp }) => [tmpid, nowhp]));
  for (const { tmpid, finalhp } of newsIn(record)) {
    if (finalhp !== undefined && life.has(tmpid)) life.set(tmpid, finalhp);
  }
  const most = foes.reduce((sum, { maxhp }) => sum + maxhp, 0);
  return [...life.values()].reduce((sum, left) => sum + left, 0) / (most || 1);
}
