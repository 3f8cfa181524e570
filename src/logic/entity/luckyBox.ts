/** The rules of the lucky box, for client and server. */

import { GlobalID } from '#enmu/GlobalID';
import type { pbMagicBoxSL } from '#netData';

/** What "28.159" says has been done. */
export const BoxNews = { opened: 3, refreshed: 5, bought: 7, told: 10 } as const;

/** What so much spending, in ingots, brings. */
export const refreshPrice = () => GlobalID.getVal(GlobalID.EGF_LUCKY_BOX);

/** How often the things in the box can still be exchanged. */
export const refreshesLeft = ({
  numyb,
  totalrefreshtimes,
}: Pick<pbMagicBoxSL, 'numyb' | 'totalrefreshtimes'>): number =>
  Math.max(0, Math.floor(numyb / refreshPrice()) - totalrefreshtimes);

export interface Target {
  /** How many boxes it takes. */
  days: number;
  item: { itemid: number; itemcount: number };
}

/** Those of a row, "3_1001_5|7_1002_1"; what isn't whole is left out. */
export const targetsIn = (rwds: string): Target[] =>
  rwds.split('|').flatMap((text) => {
    const [days, itemid, itemcount, ...more] = text.split('_').map(Number);
    return days && itemid && itemcount && !more.length ? { days, item: { itemid, itemcount } } : [];
  });
