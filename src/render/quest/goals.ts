/**
 * Tasks and achievements in the format of their lists, from table rows and the server's counters.
 */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { achievementBook } from '#logic/entity/achievementBook';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { stSyncDayTargetData } from '#netData';
import { GameAction } from '../managers/GameAction';
import type { Gift, GiftState } from '../runtime/runtime/GiftRow';

export interface Goal {
  tpl: Row<'daymubiao_cp'> | Row<'chengjiu_cp'>;
  value: number;
  canGet: boolean;
  hasGet: boolean;
  /** Whether a video has doubled its reward. */
  look: boolean;
  /** 1 for an achievement. */
  type: number;
}

/** The daily or weekly tasks of unlocked features. */
export function goalsOf(list: number, state?: stSyncDayTargetData): Goal[] {
  const rows = GetLB('daymubiao_cp').where({ panelType: list });
  const open = rows.filter(({ funid }) => GlobalRef.s_FOpen.FunOK(funid));
  return open.map((tpl) => {
    const value = state?.infos.find(({ nIndex }) => nIndex === tpl.type)?.nVal ?? 0;
    const hasGet = !!state?.log.includes(tpl.index);
    const look = !!state?.gglog.includes(tpl.index);
    return { tpl, value, canGet: value >= tpl.cnt4Cpl, hasGet, look, type: 0 };
  });
}

type Achievement = Row<'chengjiu_cp'>;
export interface AchievementGoal extends Goal {
  tpl: Achievement;
}

/** The player's progress on these achievements. */
export function progressIn(rows: readonly Achievement[]): AchievementGoal[] {
  return rows.map((tpl) => {
    const { nVal: value = 0, nLog = 0 } = achievementBook.recordOf(tpl.index) ?? {};
    return { tpl, value, canGet: value >= tpl.cnt4Cpl, hasGet: !!nLog, look: false, type: 1 };
  });
}

/** Identifies a task or a series of achievements. */
export const seriesOf = ({ tpl }: Goal) =>
  'moreval' in tpl ? `${tpl.type}_${tpl.moreval}` : tpl.index;

/**
 * Of each series, the first unclaimed achievement, or the last one. Those in `kept` are shown even
 * if they are claimed.
 */
export function nextOfEach<One extends AchievementGoal>(
  goals: readonly One[],
  kept: ReadonlySet<number> = new Set(),
): One[] {
  const kinds = new Map<unknown, One[]>();
  for (const goal of goals) {
    const kind = seriesOf(goal);
    kinds.set(kind, [...(kinds.get(kind) ?? []), goal]);
  }
  return [...kinds.values()].map(
    (own) =>
      own.findLast(({ tpl }) => kept.has(tpl.index)) ??
      own.find(({ hasGet }) => !hasGet) ??
      own.at(-1)!,
  );
}

/** Achievements listed with the daily tasks. */
export function achievements(kept?: ReadonlySet<number>): Goal[] {
  const shown = GetLB('chengjiu_cp').where({ showType: 1 });
  return nextOfEach(progressIn(shown), kept);
}

/** A goal in the format of the list's rows. */
export interface GoalGift extends Gift {
  goal: Goal;
}

export function giftOf(goal: Goal): GoalGift {
  const { tpl, value, canGet, hasGet } = goal;
  const onTheWay: GiftState = tpl.gameactionID ? 'open' : 'locked';
  const open = canGet ? 'ready' : onTheWay;
  return {
    goal,
    title: tpl.name,
    have: value,
    need: tpl.cnt4Cpl,
    items: thingsOf(tpl.rwd),
    state: hasGet ? 'done' : open,
    act: handler(null, follow, [goal]),
  };
}

/** Claims the reward, or opens the place where the goal is reached. */
export function follow({ tpl, type, canGet }: Goal) {
  if (!canGet) GameAction.doAction(tpl.gameactionID);
  else if (type) GlobalRef.send2svr('9.44', { nIndex: tpl.index });
  else GlobalRef.send2svr('9.11', { theindex: tpl.index });
}
