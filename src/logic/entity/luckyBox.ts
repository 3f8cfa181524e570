/** Rules of the lucky box, shared by client and server. */

import { GlobalID } from '#enmu/GlobalID';
import type { pbMagicBoxSL } from '#netData';

/** Event types of "28.159". */
export const BoxNews = { opened: 3, refreshed: 5, bought: 7, told: 10 } as const;

/** Ingots to spend for each refresh. */
export const refreshPrice = () => GlobalID.getVal(GlobalID.EGF_LUCKY_BOX);

/** How often the content of the box can still be refreshed. */
export const refreshesLeft = ({
  numyb,
  totalrefreshtimes,
}: Pick<pbMagicBoxSL, 'numyb' | 'totalrefreshtimes'>): number =>
  Math.max(0, Math.floor(numyb / refreshPrice()) - totalrefreshtimes);

export interface Target {
  /** Number of boxes required. */
  days: number;
  item: { itemid: number; itemcount: number };
}

/** Parses "3_1001_5|7_1002_1"; skips incomplete entries. */
export const targetsIn = (rwds: string): Target[] =>
  rwds.split('|').flatMap((text) => {
    const [days, itemid, itemcount, ...more] = text.split('_').map(Number);
    return days && itemid && itemcount && !more.length ? { days, item: { itemid, itemcount } } : [];
  });
