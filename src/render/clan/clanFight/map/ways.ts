/**
 * Finds a ship's route between islands. All islands between start and destination must belong to
 * the player's guild.
 */

export interface Sea {
  /** Neighbouring islands. */
  near(island: number): readonly number[];
  isOurs(island: number): boolean;
}

/** All islands on the route including both ends; undefined if there is none. */
export function wayTo(goal: number, from: number, sea: Sea): readonly number[] | undefined {
  return canReach(goal, from, sea) ? search(goal, from, sea) : undefined;
}

/** Checked first, because the search would try every detour before giving up. */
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
 * Breadth-first search. A route found later replaces an earlier one to the same island, even within
 * a step, so it may contain a detour. All clients find the same one.
 */
function search(goal: number, from: number, { near, isOurs }: Sea): readonly number[] | undefined {
  const ways = new Map([[from, [from]]]);
  let step = [from];
  while (step.length) {
    const next: number[] = [];
    for (const island of step) {
      const way = ways.get(island)!;
      if (near(island).includes(goal)) return [...way, goal];
      for (const neighbour of near(island)) {
        if (!isOurs(neighbour) || way.includes(neighbour)) continue;
        ways.set(neighbour, [...way, neighbour]);
        next.push(neighbour);
      }
    }
    step = next;
  }
  return undefined;
}
