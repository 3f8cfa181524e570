/**
 * What is worked out from a player's records, whichever those are. It can have another result only when one has changed on
 * which it has depended before:
 *
 *   const strength = dependent(strengthOf);
 *   changed: (player, names) => strength.mayDiffer(player, names) && tell(player, strength.of(player))
 */

import type { Player } from './feature';

export function dependent<Result>(work: (player: Player) => Result) {
  /** The names of all records at which it has ever looked. */
  const seen = new WeakMap<Player, ReadonlySet<string>>();
  return {
    of(player: Player): Result {
      let result!: Result;
      const names = player.records.seenBy(() => {
        result = work(player);
      });
      seen.set(player, new Set([...(seen.get(player) ?? []), ...names]));
      return result;
    },
    mayDiffer(player: Player, changed: readonly string[]): boolean {
      const names = seen.get(player);
      return !names || changed.some((name) => names.has(name));
    },
  };
}
