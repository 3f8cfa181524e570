/**
 * A hero bound to the shown form of the beast, or a free slot. A tap opens the list of candidates.
 */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardGrid, type ShownHero } from '../runtime/CardGrid';

/** A slot without a hero. */
export interface FreePlace {
  isNull: boolean;
}

export class CardBeastCell extends CardGrid {
  protected override showData(data: ShownHero | FreePlace | null) {
    const hero = data && !('isNull' in data) ? data : null;
    for (const part of this.children) part.visible = (part.name === 'imgLock') === !hero;
    super.showData(hero);
    this.visible = !!data;
  }

  override onMouseClick() {
    GlobalRef.s_Beast.OpenList();
  }
}
