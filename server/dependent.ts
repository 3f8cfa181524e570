/**
 * Values computed from a player's records, with dependencies tracked automatically. The result can
 * only differ after a record changed that was read before:
 *
 *   const strength = dependent(strengthOf);
 *   changed: (player, names) => strength.mayDiffer(player, names) && tell(player, strength.of(player))
 */

import type { Player } from './feature';

export function dependent<Result>(work: (player: Player) => Result) {
  /** The names of all records that the computation has ever read. */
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
