/**
 * Several pieces of equipment of one kind become the next better one. What one recipe makes is what the next one takes, so
 * those of a part form a chain. For client and server.
 */

import { CmnTable, GetLB } from '../tables/CmnTable';

export interface Recipe {
  /** What goes into it, how many of it, and the copper for one. */
  source: number;
  count: number;
  gold: number;
  target: number;
  part: number;
  isLords: boolean;
}

/** Sub-type of the lord's equipment, whose recipes stand on a page of their own. */
const LORDS = 5;

let all: readonly Recipe[] | undefined;

/** Those of a part, from the least piece on. */
export function recipesOf(part: number, isLords = false): Recipe[] {
  return recipes().filter((recipe) => recipe.part === part && recipe.isLords === isLords);
}
export function recipeFrom(source: number): Recipe | undefined {
  return recipes().find((recipe) => recipe.source === source);
}

function recipes(): readonly Recipe[] {
  all ??= CmnTable.GetLBList('zhuangbei_cp').flatMap(({ id: source, com }) => {
    const [target = 0, count = 0, gold = 0] = com.map(Number);
    if (!count) return [];
    const part = GetLB('zhuangbei_cp').getDetail(target)!.index;
    const isLords = CmnTable.GetItemLB(target)?.subType === LORDS;
    return [{ source, count, gold, target, part, isLords }];
  });
  return all;
}

/** Only pieces into which nothing was put are used up. */
export function isPlain(piece: {
  swlev?: number;
  intenlev?: number;
  gemstoneID?: number;
  gems?: readonly { gemitemid: number }[];
}): boolean {
  const { swlev, intenlev, gemstoneID, gems = [] } = piece;
  return !swlev && !intenlev && !gemstoneID && !gems.some(({ gemitemid }) => gemitemid);
}

/**
 * What becomes of everything in a chain, when each recipe also takes what the one before has made: the new pieces that are
 * left at the end, and the copper for it all.
 */
export function composeAll(chain: readonly Recipe[], held: (id: number) => number) {
  const made: { id: number; count: number }[] = [];
  let fresh = 0;
  let gold = 0;
  for (const { source, count, gold: price } of chain) {
    const there = held(source) + fresh;
    const pieces = Math.floor(there / count);
    // Old pieces go first.
    const left = Math.min(fresh, there - pieces * count);
    if (left) made.push({ id: source, count: left });
    fresh = pieces;
    gold += pieces * price;
  }
  if (fresh) made.push({ id: chain.at(-1)!.target, count: fresh });
  return { made, gold };
}
