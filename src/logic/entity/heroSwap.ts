/**
 * Exchanging heroes in the auction house: which heroes are accepted for the one on offer. Shared by
 * client and server.
 */

import { CmnTable, type Row } from '../tables/CmnTable';

type Swap = Row<'huobanjiaohuan_cp'>;
type Template = Row<'cards_cp'>;

const STARS = 5;

/** Required aptitudes of the three heroes given in exchange. */
export const aptitudes = ({ zizhi0, zizhi1, zizhi2 }: Swap) => [zizhi0, zizhi1, zizhi2];

/** Whether a hero fits one of the three slots. */
export const asksFor = (swap: Swap, slot: number, hero: Template | undefined): boolean =>
  !!hero &&
  hero.star === STARS &&
  hero.fakecamp === swap.camp &&
  hero.zizhi === aptitudes(swap)[slot];

/** Names of all heroes that fit a slot. */
export const heroesAsked = (swap: Swap, slot: number): string[] => [
  ...new Set(
    CmnTable.GetLBList('cards_cp')
      .filter((hero) => hero.putOut && asksFor(swap, slot, hero))
      .map(({ name }) => name),
  ),
];
