/** A hero's cell without taps, with the camp and a mark for members of the line-up. */

import { CardCampType, CardFormatDefine } from '#enmu/card';
import { CardUtils } from '#logic/entity/CardUtils';
import { CardGrid, type ShownHero } from './CardGrid';

export class FlatCardGrid extends CardGrid {
  override created() {
    super.created();
    this.mouseEnabled = false;
  }

  protected override parts(hero: ShownHero): Record<string, unknown> {
    const { CardFormatDefine_Normal } = CardFormatDefine;
    const skin = CardCampType.pictureOf(hero.FakeCamp);
    return {
      ...super.parts(hero),
      fire: { visible: CardUtils.IsInFormation(hero.OId, CardFormatDefine_Normal) },
      team: { visible: true, skin },
    };
  }
}
