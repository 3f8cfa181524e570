/** Whom somebody who waits in the auction house takes in exchange for himself. For client and server. */

import { CmnTable, type Row } from '../tables/CmnTable';

type Swap = Row<'huobanjiaohuan_cp'>;
type Template = Row<'cards_cp'>;

const STARS = 5;

/** What he asks of the three who go. */
export const aptitudes = ({ zizhi0, zizhi1, zizhi2 }: Swap) => [zizhi0, zizhi1, zizhi2];

/** Whether a hero could take one of the three places. */
export const asksFor = (swap: Swap, slot: number, hero: Template | undefined): boolean =>
  !!hero &&
  hero.star === STARS &&
  hero.fakecamp === swap.camp &&
  hero.zizhi === aptitudes(swap)[slot];

/** The names of all who could. */
export const heroesAsked = (swap: Swap, slot: number): string[] => [
  ...new Set(
    CmnTable.GetLBList('cards_cp')
      .filter((hero) => hero.putOut && asksFor(swap, slot, hero))
      .map(({ name }) => name),
  ),
];
