/**
 * Rules of guild skills, shared by client and server. Each job has a wheel, whose levels always
 * strengthen its heroes, and nodes that only count against other players: four roots, and two
 * blossoms that grow from them.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { CardJobDefine } from '#enmu/card';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { Resource } from '#enmu/item';
import type { stClanPvPSkillSingle, stSyncClanGuildskill } from '#netData';
import { memoize } from '#utils/memoize';
import { type Pair, pairsOf, summed } from '#utils/pairs';
import { CmnTable, type Row } from '../tables/CmnTable';

export type SkillStep = Row<'clanskill_cp'>;
export type GuildSkills = Pick<
  stSyncClanGuildskill,
  'normalskillorders' | 'normalskillresetcount' | 'pvpskillresetcount'
> & { pvpskillinfos: readonly stClanPvPSkillSingle[] };

/** As numbered in tables and requests. */
export const SkillKind = { wheel: 0, nodes: 1 } as const;

/** Levels per turn of the wheel. */
export const LAMPS = 6;
export const ROOTS = [1, 2, 3, 4] as const;
export const BLOSSOMS = [5, 6] as const;
export const NODES = [...ROOTS, ...BLOSSOMS] as const;
/** The roots that a blossom requires. */
const rootsOf = (blossom: number): number[] => (blossom === BLOSSOMS[0] ? [1, 2] : [3, 4]);

// ---- levels -------------------------------------------------------------------------------------

const isWheel = ({ acton }: SkillStep) => acton === SkillKind.wheel;

const wheels = memoize((job: number): readonly SkillStep[] =>
  CmnTable.GetLBList('clanskill_cp')
    .filter((row) => isWheel(row) && row.type === job)
    .sort((a, b) => a.order - b.order),
);
const nodes = memoize((job: number, node: number): readonly SkillStep[] =>
  CmnTable.GetLBList('clanskill_cp').filter(
    (row) => !isWheel(row) && row.type === job && row.order === node,
  ),
);

/** A level of a job's wheel; undefined below the first and above the last. */
export const wheelStep = (job: number, level: number): SkillStep | undefined =>
  wheels(job)[level - 1];
export const nodeStep = (job: number, node: number, level: number): SkillStep | undefined =>
  nodes(job, node).find(({ lev }) => lev === level);

export const nodeLevel = ({ pvpskillinfos }: GuildSkills, job: number, node: number): number =>
  pvpskillinfos.find(({ jobtype, skillid }) => jobtype === job && skillid === node)?.level ?? 0;

/** The fight skill that a blossom grants. */
export const skillIn = ({ skillEn }: SkillStep): Pair | undefined =>
  skillEn === '0' ? undefined : pairsOf(skillEn)[0];

// ---- requirements -------------------------------------------------------------------------------

export const costOf = ({ cost1, cost2 }: SkillStep): Pair[] =>
  [cost1, cost2].flatMap((cost) => pairsOf(cost)).filter(([id]) => id);

export interface Condition {
  kind: 'roots' | 'job' | 'all';
  /** The required level, and how many of the `need` skills have reached it. */
  level: number;
  now: number;
  need: number;
}

/** Skills that must be learned first. */
export function conditionsOf(step: SkillStep, own: GuildSkills): Condition[] {
  const { type: job, order, needFloor, needJob, needAll } = step;
  const count = (kind: Condition['kind'], level: number, levels: number[]): Condition[] => {
    const now = levels.filter((one) => one >= level).length;
    return level > 0 ? [{ kind, level, now, need: levels.length }] : [];
  };
  const roots = rootsOf(order).map((root) => nodeLevel(own, job, root));
  return [
    ...count('roots', needFloor, roots),
    ...count('job', needJob, [own.normalskillorders[job] ?? 0]),
    ...count('all', needAll, own.normalskillorders),
  ];
}
export const isMet = ({ now, need }: Condition): boolean => now >= need;

// ---- resets -------------------------------------------------------------------------------------

export interface Refund {
  /** In ingots. */
  price: number;
  back: Pair[];
}

/** Refund for resetting a job's wheel. The first reset may have a different price. */
export function refundOfWheel(job: number, own: GuildSkills): Refund | undefined {
  const step = wheelStep(job, own.normalskillorders[job]!);
  if (!step) return undefined;
  const isFirst = !own.normalskillresetcount[job];
  const price = isFirst ? GlobalID.getVal(GameValue.firstWheelReset) : 0;
  return { price, back: pairsOf(step.resetBack).filter(([id]) => id) };
}

/** Refund for resetting a job's nodes: their full cost, but only half of the copper. */
export function refundOfNodes(job: number, own: GuildSkills): Refund | undefined {
  const steps = NODES.flatMap((node) =>
    nodes(job, node).filter(({ lev }) => lev > 0 && lev <= nodeLevel(own, job, node)),
  );
  if (!steps.length) return undefined;
  const share = ({ resetCost }: SkillStep) => pairsOf(resetCost)[0]?.[1] ?? 0;
  const price = steps.reduce((sum, step) => sum + share(step), 0);
  const isFirst = !own.pvpskillresetcount[job];
  return {
    price: isFirst
      ? GlobalID.getVal(GameValue.firstNodesReset)
      : Math.max(GlobalID.getVal(GameValue.minNodesReset), price),
    back: summed(steps.flatMap(costOf)).map(([id, count]) => [
      id,
      id === Resource.COPPER ? Math.floor(count / 2) : count,
    ]),
  };
}

// ---- bonuses ------------------------------------------------------------------------------------

/** Bonus for heroes of a job, in all fights. */
export const wheelAttrs = (job: number, level: number): readonly Attr[] =>
  wheelStep(job, level)?.attrs ?? [];

/** Bonus and skills for heroes of a job, against other players. */
export function nodeGains(job: number, own: GuildSkills): { gains: Attr[]; skills: Pair[] } {
  const steps = NODES.flatMap((node) => nodeStep(job, node, nodeLevel(own, job, node)) ?? []);
  return {
    gains: AttrKind.AddAttrsByArray(
      [],
      steps.flatMap(({ attrs }) => attrs),
    ),
    skills: steps.flatMap((step) => {
      const skill = skillIn(step);
      return skill ? [skill] : [];
    }),
  };
}

export const newGuildSkills = (): GuildSkills & { pvpskillinfos: stClanPvPSkillSingle[] } => {
  const none = () => CardJobDefine.AllJob.map(() => 0);
  return {
    normalskillorders: none(),
    pvpskillinfos: [],
    normalskillresetcount: none(),
    pvpskillresetcount: none(),
  };
};
