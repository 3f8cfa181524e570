/** The cell of a hero in a line-up: with his job in place of his camp, and the health that he has left. */

import { CardJobDefine } from '#enmu/card';
import { CardGrid, type ShownHero } from './CardGrid';

export class CardGridFormat extends CardGrid {
  protected override isGray(): boolean {
    return false;
  }

  protected override parts(hero: ShownHero) {
    const { fengshen, link, imgConvert, ...parts } = super.parts(hero);
    return {
      ...parts,
      level: hero.Lev || '',
      camp: CardJobDefine.pictureOf(hero.job),
      progHP: healthOf(hero),
    };
  }
}

/** As a share; a hero who hasn't fought yet has all of it. */
function healthOf({ ext }: ShownHero): number {
  const most = ext?.hpMax ?? ext?.maxHP;
  return most ? (ext!.hpnow ?? ext!.nowHP ?? 0) / most : 1;
}
