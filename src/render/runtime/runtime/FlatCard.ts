/** A hero without stars, with the badge of the camp that they are listed under. */

import { CardCampType } from '#enmu/card';
import { CardGrid, type ShownHero } from './CardGrid';

export class FlatCard extends CardGrid {
  protected override parts(hero: ShownHero): Record<string, unknown> {
    const camp = CardCampType.pictureOf(hero.FakeCamp);
    return { ...super.parts(hero), camp, team: { visible: true } };
  }
}
