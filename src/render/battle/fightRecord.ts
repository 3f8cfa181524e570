/** The record of a fight as it is played: its rounds unpacked, each action's actor told apart from its kind. */

import { inflate } from '#engine';
import { BattleResolveEffDefine } from '#enmu/battle';
import { BootStore } from '#logic/net/BootStore';
import { decodeBody } from '#logic/net/decoder';
import { typeOf } from '#logic/net/schemas';
import type { Row } from '#logic/tables/CmnTable';
import type {
  pbAssistReplace,
  pbCardActions,
  pbFightResult,
  pbFightRounds,
  pbSingleCardAction,
  pbSingleRound,
  pbSkillEffectDetail,
  pbStatusChange,
  pbStatusChangeDetail,
  pbStatusEffect,
} from '#netData';

/** An action: `tmpid` is the actor's, `actiontype` one of `BattleSkillActDefine`. */
export type FightAction = pbSingleCardAction & {
  actiontype: number;
  /** A step of a scene, in fights that tell a story. */
  tpl?: Row<'storybase_cp'>;
};

/** A record that can be played. */
export type FightRecord = pbFightResult & { rounds: pbSingleRound[] };

/** Of each side; helpers have higher numbers, and lords none. */
export const PLACES = 9;

/** How a status changes, by `changetype`. */
export const StatusChange = {
  acts: 0,
  begins: 1,
  ends: 2,
  isTaken: 3,
  piles: 4,
  lasts: 5,
} as const;

/** News of a fighter; fields are left out if nothing is known. */
export interface Told
  extends Partial<
    Pick<pbSkillEffectDetail, 'attackertmpid' | 'changehp' | 'finalhp' | 'shield' | 'xsenergy'>
  > {
  tmpid: number;
  status?: pbStatusChangeDetail;
}

/** The state in which a fight leaves somebody, as far as it has changed. */
export type End = Omit<Told, 'status'> & { statuses: Map<number, pbStatusChangeDetail> };

/** On the wire an actor's id is ten times as large, and its last digit is the kind of the action. */
const KINDS = 10;

/** Makes a record playable; one that came with other messages may be brought as it is, and more than once. */
export function playable(record: pbFightResult & { rounds?: pbSingleRound[] }): FightRecord {
  if (!record.rounds) {
    record.rounds = unpack(record);
    for (const round of record.rounds) {
      split(round.allaction);
      for (const { statusactions } of round.statuseffects ?? []) split(statusactions);
      for (const { statusactions } of round.endstatuseffects ?? []) split(statusactions);
    }
  }
  return record as FightRecord;
}

export function actionsOf(list: pbCardActions | null | undefined): readonly FightAction[] {
  return (list?.actions ?? []) as FightAction[];
}

/** Everything that happens to the fighters, in order. */
export function* newsIn({ rounds }: FightRecord): Generator<Told> {
  for (const { statuseffects, xsenergychanges, allaction, endstatuseffects } of rounds) {
    yield* newsBetween(statuseffects);
    for (const { tmpid, finalval: xsenergy } of xsenergychanges ?? []) yield { tmpid, xsenergy };
    for (const action of actionsOf(allaction)) yield* newsOf(action);
    yield* newsBetween(endstatuseffects);
  }
}

export function endOf(record: FightRecord, tmpid: number): End {
  const end: End = { tmpid, statuses: new Map() };
  for (const { status, ...news } of newsIn(record)) {
    if (news.tmpid !== tmpid) continue;
    Object.assign(end, news);
    const { statusid = 0, changetype } = status ?? {};
    const { begins, piles, ends, isTaken } = StatusChange;
    if (changetype === ends || changetype === isTaken) end.statuses.delete(statusid);
    if (changetype !== begins && changetype !== piles) continue;
    const statuslv = status!.statuslv || end.statuses.get(statusid)?.statuslv || 1;
    end.statuses.set(statusid, { ...status!, statuslv });
  }
  return end;
}

/** Who has taken whose place, in order. */
export function replacementsIn({ rounds }: FightRecord): pbAssistReplace[] {
  const actions = rounds.flatMap(({ allaction }) => actionsOf(allaction));
  return actions.flatMap(({ replaceinfo }) => replaceinfo ?? []);
}

function* newsBetween(effects: readonly pbStatusEffect[] | undefined): Generator<Told> {
  for (const { selfstatuschange, statusactions } of effects ?? []) {
    yield* newsOfStatuses(selfstatuschange);
    for (const action of actionsOf(statusactions)) yield* newsOf(action);
  }
}

function* newsOf({ tmpid, xsenergyfinal, castskills, selfstatuschange }: FightAction) {
  for (const { maineffect, specialeffects } of castskills?.targets ?? []) {
    for (const effect of [maineffect, ...(specialeffects ?? [])]) {
      if (!effect) continue;
      if (effect.effecttype !== BattleResolveEffDefine.BattleResolveEffDefine_OnlyBuf) yield effect;
      yield* newsOfStatuses(effect.statuschange);
    }
  }
  yield* newsOfStatuses(selfstatuschange);
  if (castskills) yield { tmpid, xsenergy: xsenergyfinal };
}

function* newsOfStatuses(changes: pbStatusChange | null | undefined): Generator<Told> {
  for (const status of changes?.changeInfo ?? []) {
    const { tmpid, changetype, changehp, shield, xsenergy } = status;
    if (changehp) yield { ...status, status };
    else if (changetype === StatusChange.isTaken) yield { tmpid, status };
    else yield { tmpid, shield, xsenergy, status };
  }
}

function unpack({ compressedrounds, newrounds }: pbFightResult): pbSingleRound[] {
  const bytes = compressedrounds?.compressdata;
  if (!bytes?.length) return newrounds?.rounds ?? [];
  const type = typeOf(BootStore.pbRoot, 'pbFightRounds')!;
  return (decodeBody(type, inflate(bytes)) as pbFightRounds).rounds;
}

function split(list: pbCardActions | null | undefined) {
  for (const action of actionsOf(list) as FightAction[]) {
    action.actiontype = action.tmpid % KINDS;
    action.tmpid = Math.floor(action.tmpid / KINDS);
  }
}
