/**
 * Treasures: some heroes have one of their own, which they activate; others are composed and bound to a camp. All rise
 * level by level. For client and server.
 */

import { AttrKind } from '#enmu/AttrKind';
import { GetLB, type Row } from '../tables/CmnTable';
import { IntPair } from '../tables/IntPair';
import { pieceAttrs, type Wearer } from './gearAttrs';

export type Step = Row<'lingbaoqiqnghua_cp'>;
type Cost = [id: number, count: number];

/** What a family of heroes can activate. */
export function ownTreasure(family: number): Row<'lingbaobase_cp'> | undefined {
  return GetLB('lingbaobase_cp').where({ card: family })[0];
}

export function treasureRow(id: number): Row<'lingbaobase_cp'> | undefined {
  return GetLB('lingbaobase_cp').find(id);
}

/** A treasure's levels, from 0 on. */
export function treasureSteps(id: number): readonly Step[] {
  return Object.values(GetLB('lingbaoqiqnghua_cp').find(id) ?? {});
}

/** What it takes to reach a level. */
export function costOfStep(step: Step): Cost[] {
  const extra = isBreakthrough(step) ? IntPair.parseToArray(step.cost) : [];
  return [...step.itemCost, ...extra].map(({ type, value }) => [type, value]);
}

/** Every tenth level asks for something special. */
export function isBreakthrough({ cost }: Step): boolean {
  return !!cost && cost !== '0';
}

/** How much stronger it makes its wearer at a level; without one, somebody in whose hands it gives all it can. */
export function treasureScore(id: number, level = 0, wearer?: Wearer): number {
  const equipInfo = GetLB('zhuangbei_cp').find(id);
  const piece = { equipInfo, baseInfo: undefined, szTpl: undefined, nparm: 0, gemstoneID: level };
  return Math.floor(AttrKind.GetFightScoreByAttrArray(pieceAttrs(piece, wearer)));
}
