/** Ladder: free challenges against the next player in rank. */

import { LadderAsk } from '#logic/entity/ladder';
import { type Regular, repeat } from './Regular';

export function ladder(regular: Regular) {
  const ask = (querytype: number) => regular.ask('31.20', { querytype });
  if (ask(LadderAsk.screen)) repeat(() => ask(LadderAsk.quick));
}
