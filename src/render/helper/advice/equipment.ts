/**
 * Suggests the best set in the bag or, if there is no better one, equipment of the next grade with
 * the current strengthening levels.
 */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { EntityItem } from '#logic/entity/EntityItem';
import { equipmentAttrs, type Piece } from '#logic/entity/gearAttrs';
import { makeItem } from '#logic/entity/ItemTool';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { wornBy } from '../../forge/readiness';
import { type Advice, advise, gainCalculator } from './advice';
import { forgeable } from './nextSteps';

/** Sub-type of equipment that every hero can wear. */
const FOR_ALL = 1;

type Pieces = readonly (Piece | undefined)[];

export function equipmentAdvice(hero: EntityCard): Advice<EntityItem> | undefined {
  const worn = wornBy(hero.OId);
  const better = GlobalRef.s_CEquipMgr.betterSet(hero.OId) ?? ofNextGrade(worn);
  const attrsOf = (pieces: Pieces) =>
    equipmentAttrs(
      pieces.filter((piece) => piece !== undefined),
      hero.Tpl,
    );
  const weigh = gainCalculator(hero, attrsOf(worn));
  const sideOf = (pieces: Pieces) => ({
    things: pieces.map((piece) => piece && makeItem(piece.equipInfo!.id)),
    power: weigh(attrsOf(pieces)),
  });
  const forged = forgeable(hero);
  const withForged = (piece: Piece | undefined, slot: number) =>
    forged?.part === slot ? Object.assign(makeItem(forged.target), { szTpl: piece?.szTpl }) : piece;
  return advise(sideOf(worn), sideOf(better), forged && sideOf([...worn].map(withForged)).power);
}

/** If some pieces already have the best grade, suggests better ones for the other slots only. */
function ofNextGrade(worn: readonly (EntityItem | undefined)[]): Pieces {
  const gradeOf = (piece?: EntityItem) => piece?.equipInfo?.grade ?? 0;
  const best = Math.max(...worn.map(gradeOf));
  const suit = worn.map((piece, slot) => pieceOf(best + 1, slot, piece));
  if (suit.some(Boolean)) return suit;
  return worn.map((piece, slot) => pieceOf(gradeOf(piece) + 1, slot, piece) ?? piece);
}

function pieceOf(grade: number, index: number, worn?: EntityItem): EntityItem | undefined {
  const list = GetLB('zhuangbei_cp').where({ grade, index });
  const row = list.find(({ id }) => CmnTable.GetItemLB(id)?.subType === FOR_ALL);
  return row && Object.assign(makeItem(row.id), { szTpl: worn?.szTpl });
}
