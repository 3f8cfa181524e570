/** Pieces of equipment that were strengthened together rise one after the other, each with a flash and its number. */

import { Ease, mainTimer } from '#engine';
import { EffUtils } from '../../eff/EffUtils';
import type { CardEquipGrid } from '../../runtime/runtime/CardEquipGrid';

const FLASH = 11014;
/** The flash was made for the forge's anvil, which is larger than a cell. */
const FLASH_SCALE = 0.6;
const APART_MS = 250;
const COUNT_MS = 400;
const FRAME_MS = 30;

interface Rise {
  cell: CardEquipGrid;
  from: number;
  /** After so many ms its turn comes. */
  after: number;
  hasFlashed: boolean;
}

export class RisingLevels {
  private rises: Rise[] = [];
  private start = 0;

  /** The player is about to strengthen something: the flash will be there at once. */
  prepare() {
    EffUtils.fetch(FLASH);
  }

  /** Begins with the levels that the pieces had before, and tells how long it takes, in ms. */
  begin(before: ReadonlyMap<CardEquipGrid, number>): number {
    this.rises = [...before].map(([cell, from], at) => ({
      cell,
      from,
      after: at * APART_MS,
      hasFlashed: false,
    }));
    this.start = mainTimer.now;
    mainTimer.loop(FRAME_MS, this, this.draw);
    return (before.size - 1) * APART_MS + COUNT_MS;
  }

  /** Also after the cells were filled anew, which shows where the levels are going. */
  draw() {
    const passed = mainTimer.now - this.start;
    for (const rise of this.rises) {
      const { cell, from, after } = rise;
      const to = cell.slot?.equip?.swlev ?? from;
      const share = Math.min(1, Math.max(0, (passed - after) / COUNT_MS));
      cell.showLevel(Math.round(from + (to - from) * Ease.quadOut(share, 0, 1, 1)));
      if (!share || rise.hasFlashed || from === to) continue;
      rise.hasFlashed = true;
      const flash = EffUtils.playSkEffect(cell, FLASH);
      flash.pos(cell.width / 2, cell.height / 2).scale(FLASH_SCALE);
    }
    if (passed > this.rises.length * APART_MS + COUNT_MS) this.stop();
  }

  stop() {
    this.rises = [];
    mainTimer.clear(this, this.draw);
  }
}
