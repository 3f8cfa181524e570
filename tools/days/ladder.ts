/** The ladder: his free challenges, each against him who stands next. */

import { type Regular, repeat } from './Regular';

const Asks = { screen: 0, quick: 5 } as const;

export function ladder(regular: Regular) {
  const ask = (querytype: number) => regular.ask('31.20', { querytype });
  if (ask(Asks.screen)) repeat(() => ask(Asks.quick));
}
