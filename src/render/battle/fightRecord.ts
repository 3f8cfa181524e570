/** The record of a fight as it is played: its rounds unpacked, each action's actor told apart from its kind. */

import { inflate } from '#engine';
import { BootStore } from '#logic/net/BootStore';
import { decodeBody } from '#logic/net/decoder';
import { typeOf } from '#logic/net/schemas';
import type { Row } from '#logic/tables/CmnTable';
import type {
  pbCardActions,
  pbFightResult,
  pbFightRounds,
  pbSingleCardAction,
  pbSingleRound,
} from '#netData';

/** An action: `tmpid` is the actor's, `actiontype` one of `BattleSkillActDefine`. */
export type FightAction = pbSingleCardAction & {
  actiontype: number;
  /** A step of a scene, in fights that tell a story. */
  tpl?: Row<'storybase_cp'>;
};

/** A record that can be played. */
export type FightRecord = pbFightResult & { rounds: pbSingleRound[] };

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
