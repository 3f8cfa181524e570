/**
 * Recipes that compose several equal pieces of equipment into the next better one. The result of a
 * recipe is the source of the next, so the recipes of a slot form a chain. Shared by client and
 * server.
 */

import { CmnTable, GetLB } from '../tables/CmnTable';

export interface Recipe {
  /** The source piece, the number needed, and the copper for composing one target. */
  source: number;
  count: number;
  gold: number;
  target: number;
  part: number;
  isLords: boolean;
}

/** Subtype of the lords' equipment, whose recipes are on a separate page. */
const LORDS = 5;

let all: readonly Recipe[] | undefined;

/** Recipes of a slot, starting with the lowest piece. */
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

/** Only pieces without upgrades can be composed. */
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
 * Composes everything in a chain, including the results of earlier recipes. Returns the new pieces
 * left at the end, and the total cost in copper.
 */
export function composeAll(chain: readonly Recipe[], held: (id: number) => number) {
  const made: { id: number; count: number }[] = [];
  let fresh = 0;
  let gold = 0;
  for (const { source, count, gold: price } of chain) {
    const owned = held(source) + fresh;
    const pieces = Math.floor(owned / count);
    // Existing pieces are used first.
    const left = Math.min(fresh, owned - pieces * count);
    if (left) made.push({ id: source, count: left });
    fresh = pieces;
    gold += pieces * price;
  }
  if (fresh) made.push({ id: chain.at(-1)!.target, count: fresh });
  return { made, gold };
}
