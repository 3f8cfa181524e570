/**
 * Rules of passes, shared by client and server: their kinds, points, claimable levels and tasks.
 */

import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { Pass, skinPasses } from '#enmu/Pass';
import type { pbWarHornfo } from '#netData';
import { getBit } from '#utils/bits';
import type { Goods } from '#utils/pairs';
import { ValueChangeType as Amount } from '../data/ValueChangeType';
import { CmnTable, GetLB, type Row } from '../tables/CmnTable';

export type Level = Row<'zhanlingbase_cp'>;
export type PassRecord = Pick<pbWarHornfo, 'nawardlog' | 'nawardfreelog' | 'npay'>;

/** Levels of skin passes unlock day by day; `con` is the day. */
export const goesByDays = (pass: number) => skinPasses.includes(pass);

/**
 * Points of the round that are sent as resources. The purse with the same number can be spent,
 * these can't.
 */
export const roundPoints: Record<number, number> = {
  [Pass.DAILY]: 18,
  [Pass.WAR]: 19,
  [Pass.RANKED]: 24,
  [Pass.ORNAMENTS]: 55,
};
/** Points of the other passes are stored as amounts of the player. */
export const pointAmounts: Record<number, Exclude<Amount, typeof Amount.VCT_LEVEL>> = {
  [Pass.LIMITED]: Amount.VCT_HORN_LIMITED,
  [Pass.HERO_1]: Amount.VCT_HERO_HORN,
  [Pass.HERO_2]: Amount.VCT_HERO_HORN2,
  [Pass.HERO_3]: Amount.VCT_HERO_HORN3,
  [Pass.HERO_4]: Amount.VCT_HERO_HORN4,
  [Pass.CHOICE]: Amount.VCT_ZIXUAN,
  [Pass.FESTIVAL]: Amount.VCT_HORN_LIMITED2,
  [Pass.ARENA]: Amount.VCT_ARENA_HORN_JF,
  [Pass.LADDER]: Amount.VCT_SKYRANK_HORN_JF,
  [Pass.RAIDS]: Amount.VCT_TREASURE_HORN_JF,
  [Pass.ESCORT]: Amount.VCT_SPACETIME_HORN_JF,
  [Pass.PIONEER]: Amount.VCT_SF_ZL,
};

/**
 * The function where a pass's points are earned or its rewards are used; the pass would be
 * pointless before that is unlocked.
 */
const places: Readonly<Record<number, FunctionID>> = {
  [Pass.WAR]: FunctionID.FID_YuanZheng,
  [Pass.RANKED]: FunctionID.FID_Chaofan,
  [Pass.ORNAMENTS]: FunctionID.FID_LingShi,
  [Pass.ARENA]: FunctionID.FID_RKRace,
  [Pass.LADDER]: FunctionID.FID_Kuafutianti,
  [Pass.RAIDS]: FunctionID.FID_Grab2,
  [Pass.ESCORT]: FunctionID.FID_Junxu,
  [Pass.PIONEER]: FunctionID.FID_JieDou,
  ...Object.fromEntries(skinPasses.map((pass) => [pass, FunctionID.FID_SZ])),
};
/** The function that unlocks a pass. */
export const opensWith = (pass: number): FunctionID => places[pass] ?? FunctionID.FID_ZhanLing;

/** Number of points per purchase. Each costs an ingot. */
export const pointsOnSale = (pass: number) =>
  GlobalID.getVal(pass === Pass.DAILY ? GameValue.dailyPassPoints : GameValue.passPoints);

/** Levels of a round in order. */
export const levelsOf = (type: number, grade: number): Level[] =>
  GetLB('zhanlingbase_cp').whereNumbers({ type, grade });

/** Whether the free or the paid reward of a reached level is unclaimed. */
export const isFreeLeft = ({ free, order }: Level, { nawardfreelog }: PassRecord) =>
  !!free && !getBit(nawardfreelog, order);
export const isPaidLeft = ({ rmb, order }: Level, { nawardlog, npay }: PassRecord) =>
  !!rmb && !!npay && !getBit(nawardlog, order);

export const canClaim = (level: Level, record: PassRecord, points: number): boolean =>
  points >= level.con && (isFreeLeft(level, record) || isPaidLeft(level, record));

// ---- tasks --------------------------------------------------------------------------------------

export type Span = 'day' | 'week';

export interface PassTask {
  id: number;
  pass: number;
  span: Span;
  /** What is counted, a `Deed`, and the required count. */
  deed: number;
  goal: number;
  name: string;
  /** Points awarded, in the format of rewards. */
  points: Goods;
  /** Shortcut to the task, a `GameAction`. */
  action: number;
}

const SPANS: readonly Span[] = ['day', 'week'];
const byGroup: Record<number, number> = { 8: Pass.LIMITED, 40: Pass.CHOICE };

/** The tasks of a pass. Those of hero passes depend on the weekday, from 1 to 7. */
export function tasksOf(pass: number, weekday: number): PassTask[] {
  const limited = CmnTable.GetLBList('limitzhanlitask_cp')
    .filter(({ mainid }) => byGroup[mainid] === pass)
    .map((row) => ({
      id: row.id,
      pass,
      span: SPANS[row.type - 1]!,
      deed: row.reqType,
      goal: row.value,
      name: row.name,
      points: row.rwd,
      action: row.action,
    }));
  const heroic = GetLB('yingxiongkaoshang_cp')
    .where({ type: pass })
    .filter(({ day }) => !day || day === weekday)
    .map((row) => ({
      id: row.index,
      pass,
      span: SPANS[row.taskType - 1]!,
      deed: row.enumVal,
      goal: row.con,
      name: row.name,
      points: row.rwd,
      action: row.gameactionId,
    }));
  return [...limited, ...heroic];
}
