/** A hero in the forge, with a red dot if his equipment can be improved on the current tab. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardGrid, type ShownHero } from '../runtime/runtime/CardGrid';
import { Tab } from './places';
import { canBreakThrough, canInfuse, mayRise, wornBy } from './readiness';

export class CardMakeEquip extends CardGrid {
  protected override parts(hero: ShownHero) {
    const infuses = GlobalRef.s_EquipMake.tab === Tab.infuse;
    const isReady = wornBy(hero.OId).some(
      (piece) => piece && (infuses ? canInfuse(piece) || canBreakThrough(piece) : mayRise(piece)),
    );
    return { ...super.parts(hero), team: { visible: false }, tip: { visible: isReady } };
  }
}
