/** A hero who can be bound to a beast, with the form that they are bound to. */

import { CardJobDefine } from '#enmu/card';
import { resPath } from '#logic/loader/resTypes';
import { isFramed, shine } from '../../card/rt/starLights';
import { CardGrid, type ShownHero } from '../runtime/CardGrid';

export class CardGrilCell extends CardGrid {
  protected override showData(hero: ShownHero | null) {
    super.showData(hero);
    if (hero?.Tpl) shine(this, hero.XingLev);
  }

  protected override parts(hero: ShownHero) {
    const { selgm: form } = hero;
    return {
      ...super.parts(hero),
      job: CardJobDefine.pictureOf(hero.job),
      colorImg: { visible: isFramed(hero.XingLev) },
      plate: { visible: !!form },
      beast: form ? resPath('uiAtlasClip', 'xiulian', `img_name${form}.png`) : '',
    };
  }
}
