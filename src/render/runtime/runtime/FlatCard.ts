/** A hero's cell without stars, with the badge of the camp that he is shown in. */

import { CardCampType } from '#enmu/card';
import { resPath } from '#logic/loader/resTypes';
import { CardGrid, type ShownHero } from './CardGrid';

export class FlatCard extends CardGrid {
  protected override parts(hero: ShownHero): Record<string, unknown> {
    const camp = resPath('uiBaseImg', CardCampType.getFakeCampIcon(hero.FakeCamp));
    return { ...super.parts(hero), camp, team: { visible: true } };
  }
}
