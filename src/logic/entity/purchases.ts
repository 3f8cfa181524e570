/** The player's purchases of each of the mall's goods since their last restock. */

import type { Results, Takes } from '#frame/Notice';
import type { stShoppingHistoryInfo } from '#netData';
import type { OperResult } from '../cusCmd/adapters';

class Purchases {
  private counts = new Map<number, number>();

  takes(): Takes {
    return { '4.20': this.allCame };
  }
  results(): Results {
    return { '4.18': this.bought };
  }
  private allCame({ info }: stShoppingHistoryInfo) {
    // Replaces the whole map, so goods absent from the message count as 0 again.
    this.counts = new Map(info.map(({ nGoodsID, nGottedNum }) => [nGoodsID, nGottedNum]));
  }
  private bought({ dwRet, nParam1, nParam2 }: OperResult) {
    // With a nonzero `dwRet` the count stays. Otherwise `nParam2` replaces it rather than adding
    // to it: 2 stored and 3 received gives 3.
    if (!dwRet) this.counts.set(Number(nParam1), Number(nParam2));
  }

  restock(goods: Iterable<number>) {
    // Without an entry, `of` returns 0; ids that have none are simply skipped.
    for (const id of goods) this.counts.delete(id);
  }

  of(goods: number): number {
    return this.counts.get(goods) ?? 0;
  }
}

export const purchases = new Purchases();
