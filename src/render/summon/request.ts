/**
 * Sends requests for random draws, one at a time across all screens, so that nobody pays twice on a
 * slow connection.
 */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { pbQueryChouka } from '#netData';
import { RequestLock } from '../RequestLock';

const requestLock = new RequestLock();

/** Returns false while another request is pending. */
export function draw(query: Partial<pbQueryChouka>): boolean {
  const mayAsk = requestLock.acquire();
  if (mayAsk) GlobalRef.send2svr('3.62', query);
  return mayAsk;
}
export const isDrawing = () => requestLock.isLocked;
