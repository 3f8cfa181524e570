/**
 * Animates pieces of equipment that were strengthened together: one after the other flashes and
 * counts up its level.
 */

import { Ease, mainTimer } from '#engine';
import { EffUtils } from '../../eff/EffUtils';
import type { CardEquipGrid } from '../../runtime/runtime/CardEquipGrid';

const FLASH = 11014;
/** The effect was made for the forge's anvil, which is larger than a cell. */
const FLASH_SCALE = 0.6;
const DELAY_MS = 250;
const COUNT_MS = 400;
const FRAME_MS = 30;

interface Rise {
  cell: CardEquipGrid;
  from: number;
  /** Delay before this piece starts, in ms. */
  delay: number;
  hasFlashed: boolean;
}

export class RisingLevels {
  private rises: Rise[] = [];
  private start = 0;

  /** Preloads the effect before the player strengthens something. */
  prepare() {
    EffUtils.preload(FLASH);
  }

  /** Starts at the levels that the pieces had before. Returns the duration in ms. */
  begin(before: ReadonlyMap<CardEquipGrid, number>): number {
    this.rises = [...before].map(([cell, from], i) => ({
      cell,
      from,
      delay: i * DELAY_MS,
      hasFlashed: false,
    }));
    this.start = mainTimer.now;
    mainTimer.loop(FRAME_MS, this, this.draw);
    return (before.size - 1) * DELAY_MS + COUNT_MS;
  }

  /** Must also run after the cells were refilled, which shows the final levels. */
  draw() {
    const passed = mainTimer.now - this.start;
    for (const rise of this.rises) {
      const { cell, from, delay } = rise;
      const to = cell.slot?.equip?.swlev ?? from;
      const share = Math.min(1, Math.max(0, (passed - delay) / COUNT_MS));
      cell.showLevel(Math.round(from + (to - from) * Ease.quadOut(share, 0, 1, 1)));
      if (!share || rise.hasFlashed || from === to) continue;
      rise.hasFlashed = true;
      const flash = EffUtils.playSkEffect(cell, FLASH);
      flash.pos(cell.width / 2, cell.height / 2).scale(FLASH_SCALE);
    }
    if (passed > this.rises.length * DELAY_MS + COUNT_MS) this.stop();
  }

  stop() {
    this.rises = [];
    mainTimer.clear(this, this.draw);
  }
}
