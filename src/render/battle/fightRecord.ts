/**
 * Prepares fight records for playback: unpacks the rounds, and separates each action's actor from
 * its kind.
 */

import { inflate } from '#engine';
import { BattleResolveEffDefine, BattleSkillActDefine, StatusChange } from '#enmu/battle';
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

/** `tmpid` is the actor's id, `actiontype` a value of `BattleSkillActDefine`. */
export type FightAction = pbSingleCardAction & {
  actiontype: number;
  /** A scripted step, in fights with a story. */
  tpl?: Row<'storybase_cp'>;
};

/** A record that is ready for playback. */
export type FightRecord = pbFightResult & { rounds: pbSingleRound[] };

/** Places per side. Helpers have higher numbers; lords have none. */
export const PLACES = 9;

/** Changes of a fighter's state. Unknown fields are omitted. */
export interface Told
  extends Partial<
    Pick<pbSkillEffectDetail, 'attackertmpid' | 'changehp' | 'finalhp' | 'shield' | 'xsenergy'>
  > {
  tmpid: number;
  status?: pbStatusChangeDetail;
}

/** A fighter's state at the end of a fight, as far as it has changed. */
export type End = Omit<Told, 'status'> & { statuses: Map<number, pbStatusChangeDetail> };

/** In messages, `tmpid` is the actor's id times ten plus the kind of the action. */
const KINDS = 10;

/**
 * Prepares a record for playback. Safe to call repeatedly, also for records from other messages.
 */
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

/** All changes of the fighters' states, in order. */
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
    if (!status) continue;
    const { statusid, changetype, statusplies } = status;
    const known = end.statuses.get(statusid);
    const { begins, stacks, ends, removed } = StatusChange;
    if (changetype === ends || changetype === removed) end.statuses.delete(statusid);
    else if (changetype === begins || changetype === stacks) {
      end.statuses.set(statusid, { ...status, statuslv: status.statuslv || known?.statuslv || 1 });
    } else if (known && statusplies) end.statuses.set(statusid, { ...known, statusplies });
  }
  return end;
}

/** All replacements of fighters by helpers, in order. */
export function replacementsIn({ rounds }: FightRecord): pbAssistReplace[] {
  const actions = rounds.flatMap(({ statuseffects, allaction, endstatuseffects }) => [
    ...statuseffects.flatMap(({ statusactions }) => actionsOf(statusactions)),
    ...actionsOf(allaction),
    ...endstatuseffects.flatMap(({ statusactions }) => actionsOf(statusactions)),
  ]);
  return actions.flatMap(({ replaceinfo }) => replaceinfo ?? []);
}

function* newsBetween(effects: readonly pbStatusEffect[] | undefined): Generator<Told> {
  for (const { tmpid, selfstatuschange, statusactions } of effects ?? []) {
    yield* newsOfStatuses(selfstatuschange, tmpid);
    for (const action of actionsOf(statusactions)) yield* newsOf(action);
  }
}

/** Changes of the fighters' states during an action, in order. */
export function* newsOf(action: FightAction): Generator<Told> {
  const { tmpid, actiontype, xsenergyfinal, castskills, selfstatuschange } = action;
  if (actiontype === BattleSkillActDefine.BattleSkillActDefine_Replace) return;
  for (const { maineffect, specialeffects } of castskills?.targets ?? []) {
    for (const effect of [maineffect, ...(specialeffects ?? [])]) {
      if (!effect) continue;
      if (effect.effecttype !== BattleResolveEffDefine.BattleResolveEffDefine_OnlyBuf) yield effect;
      yield* newsOfStatuses(effect.statuschange, effect.tmpid);
    }
  }
  yield* newsOfStatuses(selfstatuschange, tmpid);
  yield { tmpid, xsenergy: xsenergyfinal };
}

/** `owner` is the fighter of statuses that were removed early, for which records don't name any. */
function* newsOfStatuses(
  changes: pbStatusChange | null | undefined,
  owner: number,
): Generator<Told> {
  for (const status of changes?.changeInfo ?? []) {
    const { tmpid, changetype, changehp, shield, xsenergy } = status;
    if (changehp) yield { ...status, status };
    else if (changetype === StatusChange.removed) yield { tmpid: tmpid || owner, status };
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
