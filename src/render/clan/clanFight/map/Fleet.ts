/** Ships of marching players on the map of the guild war. */

import type { Box, Node, Point } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OnlyId } from '#logic/net/onlyId';
import { serverSeconds } from '#utils/player';
import type { Warrior } from '../War';
import { Voyage } from './Voyage';

/** Share of the real progress at which a ship is drawn. */
const SHARE = 0.9;

interface Sea {
  pictureOf(island: number): Node | undefined;
  getChildByName(layer: 'boxShips'): Node | undefined;
}

export class Fleet {
  private readonly voyages = new Map<OnlyId, Voyage>();

  constructor(private readonly sea: Sea) {}

  private get war() {
    return GlobalRef.s_ClanBattleMgr.war;
  }

  /** Starts or updates a player's ship at its current position, or removes it on arrival. */
  draw(warrior: Warrior) {
    const from = this.sea.pictureOf(warrior.targetmapfromhere);
    const to = this.sea.pictureOf(warrior.targetmapindex);
    if (hasArrived(warrior)) this.end(warrior.onlyid);
    else if (from && to) {
      const { share, leftTime } = this.courseOf(warrior);
      const isOurs = warrior.clanid === this.war.me?.clanid;
      this.voyageOf(warrior.onlyid).sail(shoreOf(from), shoreOf(to), share, leftTime, isOurs);
    }
  }

  /** Called when the march was shortened. */
  hurry(warrior: Warrior) {
    const { share, leftTime } = this.courseOf(warrior);
    if (hasArrived(warrior)) this.end(warrior.onlyid);
    else this.voyages.get(warrior.onlyid)?.hurry(share, leftTime);
  }

  clear() {
    for (const id of [...this.voyages.keys()]) this.end(id);
  }
  /** Called when the map closes. */
  close() {
    this.clear();
    Voyage.forgetParked();
  }

  private courseOf(warrior: Warrior) {
    const { passTime, totalTime, leftTime } = this.war.timesOf(warrior);
    return { share: (passTime / totalTime) * SHARE, leftTime };
  }
  private voyageOf(id: OnlyId): Voyage {
    const known = this.voyages.get(id);
    const layer = this.sea.getChildByName('boxShips') as Box;
    const voyage = known ?? new Voyage(layer, () => this.end(id));
    this.voyages.set(id, voyage);
    return voyage;
  }
  private end(id: OnlyId) {
    this.voyages.get(id)?.end();
    this.voyages.delete(id);
  }
}

const hasArrived = ({ targetmapendmovetime }: Warrior) => targetmapendmovetime <= serverSeconds();

/** A random point in the inner half, so that ships don't overlap. */
function shoreOf({ x, y, width, height }: Node): Point {
  const within = (size: number) => size / 4 + (Math.random() * size) / 2;
  return { x: x + within(width), y: y + within(height) };
}
