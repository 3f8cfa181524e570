/** Updates the red dot of the deputies tab. The page itself is `MgrFuJiang`. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import { HeroPart } from './HeroPart';

export class Deputies extends HeroPart {
  override draw(hero: EntityCard) {
    GlobalRef.s_FJMgr.ChkGridRedDot(hero);
  }
}
