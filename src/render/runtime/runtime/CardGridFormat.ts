/** A hero in a line-up, with job instead of camp, and remaining health. */

import { CardJobDefine } from '#enmu/card';
import { CardGrid, type ShownHero } from './CardGrid';

export class CardGridFormat extends CardGrid {
  /** Fallen heroes are grey. */
  protected override isGray(hero: ShownHero): boolean {
    return healthOf(hero) === 0;
  }

  protected override parts(hero: ShownHero) {
    const { fengshen, link, imgConvert, ...parts } = super.parts(hero);
    return {
      ...parts,
      level: hero.Lev || '',
      camp: CardJobDefine.pictureOf(hero.job),
      progHP: { value: healthOf(hero), skin: barOf(healthOf(hero)) },
    };
  }
}

function barOf(health: number): string {
  const colour = health > 0.5 ? '_jade' : health > 0.25 ? '' : '_red';
  return `ui/baseImg/bar${colour}.png`;
}

/** Health from 0 to 1; heroes who haven't fought yet have full health. */
function healthOf({ ext }: ShownHero): number {
  const most = ext?.hpMax ?? ext?.maxHP;
  return most ? (ext!.hpnow ?? ext!.nowHP ?? 0) / most : 1;
}
