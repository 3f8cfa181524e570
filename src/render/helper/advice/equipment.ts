/** The best that the bag has for the hero; or else four pieces of the next grade, strengthened as far as his own. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { EntityItem } from '#logic/entity/EntityItem';
import { equipmentAttrs } from '#logic/entity/gearAttrs';
import { makeItem } from '#logic/entity/ItemTool';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { wornBy } from '../../forge/readiness';
import { type Advice, advise, scalesFor } from './advice';

/** Sub-type of what every hero can wear. */
const FOR_ALL = 1;

type Pieces = readonly (EntityItem | undefined)[];

export function equipmentAdvice(hero: EntityCard): Advice<EntityItem> | undefined {
  const worn = wornBy(hero.OId);
  const better = bestOfBag(worn) ?? ofNextGrade(worn);
  const attrsOf = (pieces: Pieces) =>
    equipmentAttrs(
      pieces.filter((piece) => piece !== undefined),
      hero.Tpl,
    );
  const weigh = scalesFor(hero, attrsOf(worn));
  const sideOf = (pieces: Pieces) => ({
    things: pieces.map((piece) => piece && makeItem(piece.dwBaseId)),
    power: weigh(attrsOf(pieces)),
  });
  return advise(sideOf(worn), sideOf(better));
}

/** Nothing when he wears the best already. */
function bestOfBag(worn: Pieces): Pieces | undefined {
  const found = worn.map((piece, slot) => GlobalRef.s_CEquipMgr.betterThan(piece, slot));
  return found.some(Boolean) ? found.map((piece, slot) => piece ?? worn[slot]) : undefined;
}

function ofNextGrade(worn: Pieces): Pieces {
  const grade = Math.max(0, ...worn.map((piece) => piece?.equipInfo?.grade ?? 0));
  return worn.map((piece, slot) => pieceOf(grade + 1, slot, piece));
}

function pieceOf(grade: number, index: number, worn?: EntityItem): EntityItem | undefined {
  const list = GetLB('zhuangbei_cp').where({ grade, index });
  const row = list.find(({ id }) => CmnTable.GetItemLB(id)?.subType === FOR_ALL);
  return row && Object.assign(makeItem(row.id), { szTpl: worn?.szTpl });
}
