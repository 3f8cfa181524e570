/** One of ten summoned heroes in a lantern. A tap opens the hero's entry in the codex. */

import { Box, type PointerInput } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';

export class SummonRetBox extends Box {
  created() {
    this.on('click', this, this.explain);
  }

  protected override showData(hero: EntityCard | null) {
    this.fillChildren({ card: { dataSource: hero } });
  }

  private explain(_input: PointerInput) {
    const hero: EntityCard | null = this.dataSource;
    if (hero) GlobalRef.s_CardTujianMgr.OpenTJ(hero.CardID);
  }
}
