/**
 * Sends requests for random draws, one at a time across all screens, so that nobody pays twice on a
 * slow connection.
 */

import { classOf, ifThere } from '#classes';
import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { COUNTS, kindOf } from '#logic/entity/summons';
import type { pbQueryChouka } from '#netData';
import { RequestLock } from '../RequestLock';

/** Result code if there is no room for the heroes. */
const NO_ROOM = 12;

const requestLock = new RequestLock();

/** Returns false while another request is pending, or its result is about to cover the page. */
export function draw(query: Partial<pbQueryChouka>): boolean {
  const mayAsk = !isResultComing() && requestLock.acquire();
  const answered = ({ dwRet }: OperResult) => {
    if (dwRet === NO_ROOM) GlobalRef.s_SummonMgr.offerRoom(countOf(query), query.choukatype);
  };
  if (mayAsk) GlobalRef.send2svr('3.62', query, handler(null, answered));
  return mayAsk;
}
function isResultComing(): boolean {
  const cards = ifThere(classOf('SumAniPanel'))?.getMe();
  const introduction = ifThere(classOf('LayHeroSummon'))?.getMe();
  const list = ifThere(classOf('LayGotItm'))?.getMe();
  // A loaded list may be waiting for the cards from which the player draws again.
  const isListLoading = list?.isComing && !list.LApe!.isReady;
  return !!(cards?.isComing || introduction?.isComing || isListLoading);
}
/** For chests, `counttype` is the number of chests. */
function countOf({ choukatype = 0, counttype = 0 }: Partial<pbQueryChouka>): number {
  return kindOf(choukatype)?.boxID ? counttype : COUNTS[counttype]!;
}
export const isDrawing = () => requestLock.isLocked;
