/** Binds the red dots of the hero panel's tabs. */

import { RedEm } from '#enmu/RedEm';
import { RedDotBinder } from '../../base/RedDotBinder';
import type { HeroView } from './HeroPart';

/**
 * Takes a view whose images already exist, because the images themselves are handed to the binder.
 * The marks beside the buttons, such as `imgTipFeature` and `imgTipGraph`, aren't bound here:
 * `Ways` sets their visibility whenever it draws a hero.
 */
export function bindDots(view: HeroView) {
  RedDotBinder.DBind(view.imgTipSelf, RedEm.RedEm_HeroSelf);
  RedDotBinder.DBind(view.imgTipFate, RedEm.RedEm_Yunshi12);
  RedDotBinder.DBind(view.imgTipGem, RedEm.RedEm_Baoshi10);
  RedDotBinder.DBind(view.imgtipcube, RedEm.RedEm_Cube);
  RedDotBinder.DBind(view.imgTipTianFu, RedEm.RedEm_TianFu);
  // The dice are on the talents page.
  RedDotBinder.DBind(view.imgTipTianFu, RedEm.RedEm_JiXingGaoZhao);
  // One id for each image again from here on; the talents image above is the one that has two.
  RedDotBinder.DBind(view.imgTipDeputy, RedEm.RedEm_Fujiang1);
  RedDotBinder.DBind(view.imgTipRealm, RedEm.RedEm_HeroJingJie);
  RedDotBinder.DBind(view.imgTipStar, RedEm.RedEm_Xingxing);
  RedDotBinder.DBind(view.imgTipSZ, RedEm.RedEm_EquipAll);
  RedDotBinder.DBind(view.imgTipSkill, RedEm.RedEm_JueXueTip);
}
