/** Tasks and achievements as lists show them, put together from their rows and what the server counts. */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { achievementBook } from '#logic/entity/achievementBook';
import { ItemTool } from '#logic/entity/ItemTool';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { stSyncDayTargetData } from '#netData';
import { GameAction } from '../managers/GameAction';
import type { Gift, GiftState } from '../runtime/runtime/GiftRow';

export interface Goal {
  tpl: Row<'daymubiao_cp'> | Row<'chengjiu_cp'>;
  value: number;
  canGet: boolean;
  hasGet: boolean;
  /** A video has doubled its reward. */
  look: boolean;
  /** 1 for an achievement. */
  type: number;
}

/** The goals of a day or a week, as far as the player can reach them. */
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

/** How far the player is with these achievements. */
export function progressIn(rows: readonly Achievement[]): AchievementGoal[] {
  const infos = new Map(achievementBook.records?.infos.map((info) => [info.nIndex, info]));
  return rows.map((tpl) => {
    const { nVal: value = 0, nLog = 0 } = infos.get(tpl.index) ?? {};
    return { tpl, value, canGet: value >= tpl.cnt4Cpl, hasGet: !!nLog, look: false, type: 1 };
  });
}

/** Identifies a task, or the series of an achievement. */
export const seriesOf = ({ tpl }: Goal) =>
  'moreval' in tpl ? `${tpl.type}_${tpl.moreval}` : tpl.index;

/** Those that count the same come one after the other: of each kind, the first that isn't taken yet, or the last. */
export function nextOfEach<One extends AchievementGoal>(goals: readonly One[]): One[] {
  const kinds = new Map<unknown, One[]>();
  for (const goal of goals) {
    const kind = seriesOf(goal);
    kinds.set(kind, [...(kinds.get(kind) ?? []), goal]);
  }
  return [...kinds.values()].map((own) => own.find(({ hasGet }) => !hasGet) ?? own.at(-1)!);
}

/** The achievements that stand beside the tasks of a day. */
export function achievements(): Goal[] {
  const shown = GetLB('chengjiu_cp').where({ showType: 1 });
  return nextOfEach(progressIn(shown));
}

/** A goal as its row takes it. */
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
    items: ItemTool.Parse2Itm(tpl.rwd),
    state: hasGet ? 'done' : open,
    act: handler(null, follow, [goal]),
  };
}

/** Claims what is reached, else leads to where it is done. */
export function follow({ tpl, type, canGet }: Goal) {
  if (!canGet) GameAction.doAction(tpl.gameactionID);
  else if (type) GlobalRef.send2svr('9.44', { nIndex: tpl.index });
  else GlobalRef.send2svr('9.11', { theindex: tpl.index });
}
