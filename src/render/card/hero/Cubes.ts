/** The hero's two cube slots, next to the ornaments. */

import { QueryType } from '#enmu/cmn/QueryType';
import { RedEm } from '#enmu/RedEm';
import { type CubeEntry, entryOf } from '#logic/entity/cubeBag';
import type { EntityCard } from '#logic/entity/EntityCard';
import { RedDotBinder } from '../../base/RedDotBinder';
import { redrawWindows } from '../Cube/MgrCubeBag';
import { betterCube, isWaitingAt, PLACES } from '../Cube/readiness';
import { HeroPart, isOwn } from './HeroPart';

export class Cubes extends HeroPart {
  override isWaiting(hero: EntityCard): boolean {
    return isOwn(hero) && PLACES.some((place) => isWaitingAt(hero, place));
  }

  override draw(hero: EntityCard) {
    const { boxEquip12, boxEquip13 } = this.view;
    RedDotBinder.STip(this, RedEm.RedEm_Cube, this.isWaiting(hero));
    // The index doubles as the place, so the order of the boxes matters: boxEquip12 is place 0,
    // boxEquip13 place 1.
    for (const [index, cell] of [boxEquip12, boxEquip13].entries()) {
      const data = hero.cube[index];
      cell.dataSource = { data, index, canWear: isOwn(hero) };
      cell.getChildByName('tip')!.visible = isOwn(hero) && isWaitingAt(hero, index);
      if (data?.cubeidx) redrawWindows(entryOf(data, index));
    }
  }

  // ---- equip all, remove all --------------------------------------------------------------------

  /** Fills empty slots and replaces worn cubes with stronger ones. */
  wearBest() {
    const hero = this.panel.card!;
    // Carries the picks from one place to the next, so that betterCube can tell which cubes are
    // already spoken for.
    const used = new Set<CubeEntry>();
    for (const place of PLACES) {
      const better = betterCube(hero, place, used);
      if (!better) continue;
      used.add(better);
      const worn = hero.cube[place]?.oid;
      // The worn cube is taken off before the better one is put into its place; an empty slot
      // needs only the second request.
      if (worn) this.ask(QueryType.QT_Cube_TakeOff, worn);
      this.ask(QueryType.QT_Cube_Wear, better.info.oid!, place);
    }
  }
  takeOffAll() {
    // Sends one request for each worn cube and skips empty slots.
    for (const { oid } of this.panel.card!.cube) if (oid) this.ask(QueryType.QT_Cube_TakeOff, oid);
  }
  /**
   * The second parameter is the cube's id for both requests. Only wearing names a place; a
   * take-off sends 0 there.
   */
  private ask(thequerytype: number, parm2: number, parm3 = 0) {
    this.panel.send2svr('2.7', { thequerytype, parm1: this.panel.currID, parm2, parm3 });
  }
}
