/** The hero's own treasure, as far as it can rise with his stars. */

import { FunctionID } from '#enmu/FunctionID';
import { EquipDefine } from '#enmu/item/EquipDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { EntityItem } from '#logic/entity/EntityItem';
import { pieceAttrs } from '#logic/entity/gearAttrs';
import { treasureSteps } from '#logic/entity/treasures';
import { ownOf } from '../../item/lingbao/treasureWork';
import { type Advice, advise, scalesFor } from './advice';

export function treasureAdvice(hero: EntityCard): Advice<EntityItem> | undefined {
  const { s_FOpen, s_LingBaoMgr, s_CEquipMgr } = GlobalRef;
  const own = ownOf(hero);
  const mayWear = s_FOpen.FunOK(FunctionID.FID_Lingbao) && hero.Star >= s_LingBaoMgr.cardStar;
  if (!own || !mayWear) return undefined;
  const steps = treasureSteps(own.dwBaseId);
  own.param1 = steps.findLastIndex(({ needStar }) => needStar <= hero.Star);
  const worn = s_CEquipMgr.getEquip(hero.OId, EquipDefine.EquipPos_Gebo);
  const attrsOf = (treasure?: EntityItem) => (treasure ? pieceAttrs(treasure, hero.Tpl) : []);
  const weigh = scalesFor(hero, attrsOf(worn));
  const sideOf = (treasure?: EntityItem) => ({
    things: [treasure],
    power: weigh(attrsOf(treasure)),
  });
  return advise(sideOf(worn), sideOf(own));
}
