/** The unique skills that the hero has learned; a feature of its own lays its view into the page. */

import { built, classOf } from '#classes';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalID } from '#enmu/GlobalID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import { TipMsg } from '../../tips/TipMsg';
import { HeroPage } from './HeroPart';

/** The value with the stars that a hero needs for them. */
const STARS = 1097;
const TOO_FEW_STARS = 201117;

export class SkillPage extends HeroPage {
  boxes() {
    return [this.view.boxSkill];
  }

  override draw({ Star }: EntityCard) {
    const isOpen = GlobalRef.s_FOpen.FunOK(FunctionID.FuncID_JJ);
    this.view.lockjx.visible = !isOpen || Star < GlobalID.getVal(STARS);
  }

  open({ Star }: EntityCard) {
    if (!GlobalRef.s_FOpen.LayCanOpen(FunctionID.FuncID_JJ)) return undefined;
    const needed = GlobalID.getVal(STARS);
    if (Star < needed) {
      TipMsg.messageLocal(TOO_FEW_STARS, [needed]);
      return undefined;
    }
    classOf('LayHeroSkill').getMe().TurnOn();
    return built(classOf('LayHeroSkill')) && this.view.boxSkill;
  }

  fill() {}
}
