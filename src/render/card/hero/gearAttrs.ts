/** Total attributes of a hero's equipment, ornaments and cubes, for the pages that show them. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { CardLingShi } from '#logic/entity/CardLingShi';
import { CardUtils } from '#logic/entity/CardUtils';
import * as gear from '#logic/entity/gearAttrs';
import { ItemTool } from '#logic/entity/ItemTool';
import { lentGear } from '#logic/entity/trialHero';
import { GetLB } from '#logic/tables/CmnTable';
import { isDeputy } from '../store/heroOrder';

/**
 * Called without `AttrKind` in front, so the function must not depend on `this`.
 */
const { AddAttrsByArray: add } = AttrKind;

/**
 * A treasure, such as the one with index 4 in the tests, is outside these slots.
 */
const SLOTS = [0, 1, 2, 3];

export function equipmentAttrs(id: number): Attr[] {
  const hero = CardUtils.getCard(id);
  const own = SLOTS.flatMap((slot) => CardUtils.getEquip(id, slot) ?? []);
  // Lent heroes show the gear that comes with them, and what is in their slots is ignored. The
  // check for expiry applies just to the player's own pieces.
  const worn = hero?.TryUseLb ? lentGear(hero.TryUseLb) : own.filter(ItemTool.available);
  return add([], gear.equipmentAttrs(worn, hero?.Tpl));
}

export function ornamentAttrs(id: number): Attr[] {
  const hero = CardUtils.getCard(id);
  if (!hero) return [];
  // -1 means that the deputy isn't assigned to anyone; then its ornaments bring no extra score.
  const serves = isDeputy(hero) && GlobalRef.s_FJGrid.RET_src(id) !== -1;
  const ornaments = hero.lsitms.flatMap((ornament) => [
    ...(serves ? [deputyScore(ornament)] : []),
    ...gear.ornamentAttrs({
      attr: ornament.attrs,
      MaxIntenLv: ornament.MaxIntenLv,
      cuilianlv: ornament.cllev,
    }),
  ]);
  return add([], [...ornaments, ...gear.cubeAttrs(hero.cube)]);
}

function deputyScore({ baseid }: CardLingShi): Attr {
  // Ornaments without a row or a score still yield an entry, with 0.
  const value = GetLB('lingshi_cp').getDetail(baseid)?.fjscore || 0;
  return { type: AttrKind.ATAT_ExtScore, value };
}
