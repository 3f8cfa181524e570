/** Which way a ship takes from island to island: all between the first and the last belong to the player's guild. */

export interface Sea {
  /** Islands to which one can go from there. */
  near(island: number): readonly number[];
  isOurs(island: number): boolean;
}

/** All islands on the way, both ends among them; nothing when there is none. */
export function wayTo(goal: number, from: number, sea: Sea): readonly number[] | undefined {
  return canReach(goal, from, sea) ? search(goal, from, sea) : undefined;
}

/** The search for the way itself would go through every detour before it gave up. */
function canReach(goal: number, from: number, { near, isOurs }: Sea): boolean {
  const seen = new Set([from]);
  for (const island of seen) {
    const next = near(island);
    if (next.includes(goal)) return true;
    for (const one of next) if (isOurs(one)) seen.add(one);
  }
  return false;
}

/**
 * Step by step in all directions. A way found later takes the place of an earlier one to the same island, also within a
 * step: so a ship may make a detour, the same for every client.
 */
function search(goal: number, from: number, { near, isOurs }: Sea): readonly number[] | undefined {
  const ways = new Map([[from, [from]]]);
  let step = [from];
  while (step.length) {
    const next: number[] = [];
    for (const island of step) {
      const way = ways.get(island)!;
      if (near(island).includes(goal)) return [...way, goal];
      for (const one of near(island)) {
        if (!isOurs(one) || way.includes(one)) continue;
        ways.set(one, [...way, one]);
        next.push(one);
      }
    }
    step = next;
  }
  return undefined;
}
