/** A hero who can be bound to a beast, with the form to which he is. */

import { resPath } from '#logic/loader/resTypes';
import { CardGrid, type ShownHero } from '../runtime/CardGrid';

export class CardGrilCell extends CardGrid {
  protected override parts(hero: ShownHero) {
    const { selgm: form } = hero;
    return {
      ...super.parts(hero),
      plate: { visible: !!form },
      beast: form ? resPath('uiAtlasClip', 'xiulian', `img_name${form}.png`) : '',
    };
  }
}
