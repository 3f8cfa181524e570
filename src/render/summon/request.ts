/** Asks for whatever is drawn by chance, one thing at a time: from wherever he taps, on a slow line nobody pays twice. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { pbQueryChouka } from '#netData';
import { Patience } from '../Patience';

const patience = new Patience();

/** False while the last answer is still under way. */
export function draw(query: Partial<pbQueryChouka>): boolean {
  const mayAsk = patience.ask();
  if (mayAsk) GlobalRef.send2svr('3.62', query);
  return mayAsk;
}
export const isDrawing = () => patience.isWaiting;
