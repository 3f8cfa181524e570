/**
 * A progress bar of points with chests along it:
 *
 *   view.boxChests.dataSource = { points: 60, chests: [{ need: 20, state: 'done' }, { need: 50, state: 'ready', act }, ...] };
 */

import { Box, type Handler, type List } from '#engine';

export interface Chest {
  /** Required points. */
  need: number;
  state: 'wait' | 'ready' | 'done';
  /** Opens a chest that is ready, or shows the contents of the others. */
  act?: Handler | undefined;
}

const RICHEST = 5;

/**
 * Returns the filled share of the bar. The chests are spaced evenly, whatever points they require.
 */
export function shareOf(points: number, needs: readonly number[]): number {
  const next = needs.findIndex((need) => points < need);
  if (next < 0) return 1;
  const last = needs[next - 1] ?? 0;
  return (next + (points - last) / (needs[next]! - last)) / needs.length;
}

/** Picture of a chest, from 1 to 5: the last one is always the richest. */
const rankOf = (at: number, count: number) => Math.max(1, at + 1 + RICHEST - count);

export class ChestBar extends Box {
  protected override showData(data: { points: number; chests: readonly Chest[] } | null) {
    if (!data) return;
    const { points, chests } = data;
    const bar = this.getChildByName('bar')!;
    const list = this.getChildByName<List>('chests')!;
    // Each chest is at the end of its section.
    list.spaceX = bar.width / chests.length - CHEST;
    list.x = bar.x + bar.width / chests.length - CHEST / 2;
    list.array = chests.map(({ need, state, act }, i) => ({
      need,
      picture: `ui/chests/${state === 'done' ? 'open' : 'chest'}${rankOf(i, chests.length)}.png`,
      light: { visible: state === 'ready' },
      // Some scenes have a lantern for each chest.
      lamp: `ui/chests/lamp${state === 'wait' ? '_off' : ''}.png`,
      dot: { visible: state === 'ready' },
      had: { visible: state === 'done' },
      act,
    }));
    this.fillChildren({
      points,
      bar: shareOf(
        points,
        chests.map(({ need }) => need),
      ),
    });
  }

  created() {
    const list = this.getChildByName<List>('chests')!;
    list.on('click', this, this.open, [list]);
  }

  private open(list: List) {
    const { selectedItem } = list;
    list.selectedIndex = -1;
    selectedItem?.act?.run();
  }
}

/** Width of a chest's cell. */
const CHEST = 84;
