/**
 * The battlefield as the player sees it. The manager tells it what has changed, and only while it is open.
 */

import type { Takes } from '#frame/Notice';
import type { pbClanBattleFightUI } from '#netData';
import type { Part } from '../../MgrCmn';
import type { MgrClanFight } from './MgrClanFight';
import type { Tile, Warrior } from './War';

export class WarScreen implements Part {
  /** The time in which nobody may be attacked runs. */
  inSaveTime = false;

  constructor(protected readonly battle: MgrClanFight) {}

  takes(): Takes {
    return {};
  }

  /** The tile that was tapped; 0 as long as there is none. */
  get openTile(): number {
    return 0;
  }
  /** Nothing is tapped any more. */
  closeTile() {}

  /** Everything: phase, countdowns, banners, and the map with the war's main record. */
  drawUI() {}
  /** A whole battlefield has come. */
  drawBattlefield(_fight: pbClanBattleFightUI) {}
  /** Owner or guards of a tile have changed, on the map and in the queue box. */
  drawTile(_tile: Tile) {}
  /** Who is at the open tile. */
  drawQueues() {}
  drawEnergy(_energy: number) {}

  /** What the player himself does now: his entry among the states, and the cover while he waits to revive. */
  drawMe(_me: Warrior) {}
  /** He is back: no cover any more, and the map shows where he stands. */
  revived() {}

  /** Ships of those who march. */
  drawMarch(_one: Warrior) {}
  hurryMarch(_one: Warrior) {}
  /** Somebody comes to take a tile of the guild. */
  warnOf(_enemy: Warrior) {}
  /** The warning's time is over. False when there is none to take away. */
  endWarning(): boolean {
    return false;
  }

  scrollToMe() {}
}
