/** The tab with the hero's ornaments and what they give him. Cubes have their places beside them. */

import { AttrKind } from '#enmu/AttrKind';
import { RedEm } from '#enmu/RedEm';
import type { EntityCard } from '#logic/entity/EntityCard';
import { starsForOrnaments } from '#logic/entity/ornaments';
import { RedDotBinder } from '../../base/RedDotBinder';
import { betterOrnament, PLACES } from '../../item/ornamentChoice';
import { canForge } from '../lingshi/readiness';
import { ornamentAttrs } from './gearAttrs';
import { HeroPart, isOwn } from './HeroPart';

export class Ornaments extends HeroPart {
  override isWaiting(hero: EntityCard): boolean {
    return isOwn(hero) && PLACES.some((place) => isWaitingAt(hero, place));
  }

  override draw(hero: EntityCard) {
    const { boxEquip8, boxEquip9, boxEquip10, boxEquip11, listcubeattr, labNoOrnaments } =
      this.view;
    RedDotBinder.STip(this, RedEm.RedEm_Cube, this.isWaiting(hero));
    [boxEquip8, boxEquip9, boxEquip10, boxEquip11].forEach((cell, index) => {
      const info = hero.lsitms.find(({ pos }) => pos === index);
      const isLocked = !info && isOwn(hero) && hero.Star < starsForOrnaments();
      cell.dataSource = { index, info, isLocked, ...(isOwn(hero) && { cardid: hero.CardID }) };
      cell.getChildByName('tip')!.visible = isOwn(hero) && isWaitingAt(hero, index);
    });
    const attrs = AttrKind.GetRoundAttr(ornamentAttrs(hero.OId));
    listcubeattr.array = attrs;
    labNoOrnaments.visible = !attrs.length;
  }
}

/** There is a better one for a place, or the one that he wears there can be raised. */
function isWaitingAt(hero: EntityCard, place: number): boolean {
  const worn = hero.lsitms.find(({ pos }) => pos === place);
  return !!betterOrnament(hero, place) || (!!worn && canForge(worn, hero));
}
