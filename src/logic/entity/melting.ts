/** What can be melted in the forge, and what it yields. Shared by client and server. */

import { type Pair, pairsOf } from '#utils/pairs';
import { CmnTable, GetLB } from '../tables/CmnTable';
import { artifactStep } from './gearAttrs';
import { priceOf, refundOf } from './sale';

/** Maximum number of items melted at once. */
export const MAX_MELTED = 15;

/** Subtypes of equipment. */
export const Kind = { equipment: 1, treasure: 2, artifact: 4, lords: 5 } as const;

interface Piece {
  dwBaseID: number;
  /** Level of a treasure or artifact. */
  gemstoneID?: number;
  intenlev?: number;
  gems?: Parameters<typeof refundOf>[0]['gems'];
}

export function canMelt(id: number): boolean {
  const kind = CmnTable.GetItemLB(id)?.subType;
  if (kind === Kind.treasure || kind === Kind.artifact) return ofBase(id).length > 0;
  return !!GetLB('zhuangbei_cp').find(id)?.canMelt;
}

/** Yield of a treasure or artifact: for its level, and for itself. */
function essenceOf({ dwBaseID: id, gemstoneID: level = 0 }: Piece): Pair[] {
  return [...(level ? ofLevel(id, level) : []), ...ofBase(id)];
}

/** Total yield of a piece. */
export function meltedInto(piece: Piece): Pair[] {
  const row = CmnTable.GetItemLB(piece.dwBaseID)!;
  if (row.subType === Kind.treasure || row.subType === Kind.artifact) return essenceOf(piece);
  return [
    ...priceOf({ ...row, sellPrice: '' }),
    ...refundOf({ ...piece, level: piece.intenlev ?? 0 }),
  ];
}

function ofLevel(id: number, level: number): Pair[] {
  const treasure = GetLB('lingbaoqiqnghua_cp').find(id)?.[level];
  return treasure ? pairsOf(treasure.backItem) : itemsOf(artifactStep(id, level)?.recastItems);
}

function ofBase(id: number): Pair[] {
  const treasure = GetLB('lingbaobase_cp').find(id);
  if (treasure) return pairsOf(treasure.backItem);
  return itemsOf(GetLB('xianqibase_cp').where({ id })[0]?.meltItems);
}

const itemsOf = (items: readonly { dwBaseId: number; dwCount: number }[] = []): Pair[] =>
  items.map(({ dwBaseId, dwCount }) => [dwBaseId, dwCount]);
