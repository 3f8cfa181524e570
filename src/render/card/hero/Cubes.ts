/** The hero's two cube slots, next to the ornaments. */

import { QueryType } from '#enmu/cmn/QueryType';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { cubeBag, entryOf } from '#logic/entity/cubeBag';
import { CUBE_PLACES, orderOf } from '#logic/entity/cubes';
import type { EntityCard } from '#logic/entity/EntityCard';
import { RedDotBinder } from '../../base/RedDotBinder';
import { redrawWindows } from '../Cube/MgrCubeBag';
import { isWaitingAt } from '../Cube/readiness';
import { HeroPart, isOwn } from './HeroPart';

const PLACES = Array.from({ length: CUBE_PLACES }, (_, place) => place);

export class Cubes extends HeroPart {
  override isWaiting(hero: EntityCard): boolean {
    return isOwn(hero) && PLACES.some((place) => isWaitingAt(hero, place));
  }

  override draw(hero: EntityCard) {
    const { boxEquip12, boxEquip13 } = this.view;
    RedDotBinder.STip(this, RedEm.RedEm_Cube, this.isWaiting(hero));
    for (const [index, cell] of [boxEquip12, boxEquip13].entries()) {
      const data = hero.cube[index];
      cell.dataSource = { data, index };
      cell.getChildByName('tip')!.visible = isOwn(hero) && isWaitingAt(hero, index);
      if (data?.cubeidx) redrawWindows(entryOf(data, index));
    }
  }

  // ---- equip all, remove all -------------------------------------------------------------------------

  /** Fills empty slots and replaces worn cubes with better ones. */
  wearBest() {
    if (!GlobalRef.s_FOpen.FunOK(FunctionID.FID_Cube)) return;
    const { cube } = this.panel.card!;
    const best = cubeBag.bestFirst;
    for (const place of PLACES) {
      const worn = cube[place];
      const quality = orderOf(worn ?? {})?.pinzhi ?? -1;
      if (!best[0] || best[0].orderinfo!.pinzhi <= quality) continue;
      if (worn?.oid) this.ask(QueryType.QT_Cube_TakeOff, worn.oid);
      this.ask(QueryType.QT_Cube_Wear, best.shift()!.info.oid!, place);
    }
  }
  takeOffAll() {
    for (const { oid } of this.panel.card!.cube) if (oid) this.ask(QueryType.QT_Cube_TakeOff, oid);
  }
  private ask(thequerytype: number, parm2: number, parm3 = 0) {
    this.panel.send2svr('2.7', { thequerytype, parm1: this.panel.currID, parm2, parm3 });
  }
}
