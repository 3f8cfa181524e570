/** Ranked season: free matches and grade rewards. */

import { RankedAsk as Ask } from '#enmu/RankedAsk';
import { type Regular, repeat } from './Regular';

export function rankedSeason(regular: Regular) {
  const ask = (eType: number) => regular.ask('31.71', { eType });
  repeat(() => ask(Ask.UI_MATCH) && ask(Ask.UI_BATTLE));
  repeat(() => ask(Ask.UI_FIRST_PRIZE));
}
