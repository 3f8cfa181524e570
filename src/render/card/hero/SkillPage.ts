/** The page for unique skills and insights. Another feature adds its view to the page. */

import { classOf } from '#classes';
import { stage } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalID } from '#enmu/GlobalID';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import { placesForInsights } from '#logic/entity/insights';
import { RedDotBinder } from '../../base/RedDotBinder';
import { isWaitingAt, PLACES } from '../../item/rune/places';
import { freePlaces } from '../../jueXue/places';
import { TipMsg } from '../../tips/TipMsg';
import { HeroPage } from './HeroPart';

/** Id of the global value with the stars that a hero needs for this page. */
const STARS_VALUE = 1097;
const TOO_FEW_STARS = 201117;

export class SkillPage extends HeroPage {
  boxes() {
    return [this.view.boxSkill];
  }

  override draw(hero: EntityCard) {
    if (isOpenFor(hero)) classOf('LayHeroSkill').getMe().prepare();
    this.view.lockjx.visible = !isOpenFor(hero);
    RedDotBinder.STip(this, RedEm.RedEm_JueXueTip, this.isWaiting(hero));
  }
  override isWaiting(hero: EntityCard): boolean {
    if (!isOpenFor(hero)) return false;
    return (
      freePlaces(hero).length > 0 ||
      PLACES.some((place) => isWaitingAt(hero, place)) ||
      hasRoomForInsight(hero)
    );
  }

  open({ Star }: EntityCard) {
    if (!GlobalRef.s_FOpen.LayCanOpen(FunctionID.FuncID_JJ)) return undefined;
    const needed = GlobalID.getVal(STARS_VALUE);
    if (Star < needed) {
      TipMsg.messageLocal(TOO_FEW_STARS, [needed]);
      return undefined;
    }
    const page = classOf('LayHeroSkill').getMe();
    page.TurnOn();
    // The page is empty until the view has been created.
    if (!page.isOpen) stage.stayUntil(() => page.isOpen);
    return this.view.boxSkill;
  }

  fill() {}
}

/** Whether an insight slot is free, and there is an unused insight. */
function hasRoomForInsight({ XinDe, XingLev }: EntityCard): boolean {
  const open = placesForInsights().filter(({ star }) => XingLev >= star).length;
  return XinDe.length < open && GlobalRef.s_exSK.FreeNums > 0;
}

/** Whether a hero can learn unique skills. */
export function isOpenFor({ Star }: EntityCard): boolean {
  return GlobalRef.s_FOpen.FunOK(FunctionID.FuncID_JJ) && Star >= GlobalID.getVal(STARS_VALUE);
}
