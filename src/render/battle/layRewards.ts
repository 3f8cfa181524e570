/** Lays rewards out in the middle of the screen: up to four stand side by side, more can be pulled. */

import type { List } from '#engine';

const CELL = 124;
const MOST = 4;

export function layRewards(list: List, rewards: readonly unknown[], gap: number) {
  const shown = Math.min(MOST, rewards.length);
  list.width = Math.max(0, CELL * shown + gap * (shown - 1));
  list.array = [...rewards];
}
