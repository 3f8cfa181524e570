/** Centres a list of rewards. More than four can be scrolled. */

import type { List } from '#engine';

const CELL = 124;
const MAX_VISIBLE = 4;

export function layRewards(list: List, rewards: readonly unknown[], gap: number) {
  const shown = Math.min(MAX_VISIBLE, rewards.length);
  list.width = Math.max(0, CELL * shown + gap * (shown - 1));
  list.array = [...rewards];
}
