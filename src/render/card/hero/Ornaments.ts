/** The tab with the hero's ornaments and their attributes. The cube slots are next to them. */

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

/** Whether the bag has a better ornament for the slot, or the worn one can be improved. */
function isWaitingAt(hero: EntityCard, place: number): boolean {
  const worn = hero.lsitms.find(({ pos }) => pos === place);
  return !!betterOrnament(hero, place) || (!!worn && canForge(worn, hero));
}
