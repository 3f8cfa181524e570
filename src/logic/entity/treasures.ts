/**
 * Rules of treasures, shared by client and server. Some heroes activate their own; others are
 * composed and bound to a camp. All have levels.
 */

import { AttrKind } from '#enmu/AttrKind';
import { GetLB, type Row } from '../tables/CmnTable';
import { IntPair } from '../tables/IntPair';
import { pieceAttrs, type Wearer } from './gearAttrs';

export type Step = Row<'lingbaoqiqnghua_cp'>;
type Cost = [id: number, count: number];

/** The treasure that heroes of a family can activate. */
export function ownTreasure(family: number): Row<'lingbaobase_cp'> | undefined {
  return GetLB('lingbaobase_cp').where({ card: family })[0];
}

export function treasureRow(id: number): Row<'lingbaobase_cp'> | undefined {
  return GetLB('lingbaobase_cp').find(id);
}

/** A treasure's levels, starting with 0. */
export function treasureSteps(id: number): readonly Step[] {
  return Object.values(GetLB('lingbaoqiqnghua_cp').find(id) ?? {});
}

export function costOfStep(step: Step): Cost[] {
  const extra = isBreakthrough(step) ? IntPair.parseToArray(step.cost) : [];
  return [...step.itemCost, ...extra].map(({ type, value }) => [type, value]);
}

/** Every tenth level has an extra cost. */
export function isBreakthrough({ cost }: Step): boolean {
  return !!cost && cost !== '0';
}

/**
 * Power that a treasure adds at a level; without a wearer, that of one who gets its full effect.
 */
export function treasureScore(id: number, level = 0, wearer?: Wearer): number {
  const equipInfo = GetLB('zhuangbei_cp').find(id);
  const piece = { equipInfo, baseInfo: undefined, szTpl: undefined, nparm: 0, gemstoneID: level };
  return Math.floor(AttrKind.GetFightScoreByAttrArray(pieceAttrs(piece, wearer)));
}
