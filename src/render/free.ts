/**
 * Marks tap handlers that cost nothing, such as those that only open another window. Their buttons
 * react at once, even if the last tap was at the same place:
 *
 *   taps() {
 *     return { btnSell: this.sell, ...free({ btnVault: () => GlobalRef.s_Cangku.TurnOn() }) };
 *   }
 */

const handlers = new WeakSet<object>();

export function free<Taps extends object>(taps: Taps): Taps {
  for (const act of Object.values(taps)) handlers.add(act);
  return taps;
}

export const isMarkedFree = (act: object) => handlers.has(act);
