/** One of the four pieces of a cube: there, missing, or not needed. A tap on a missing one asks who has it. */

import { Box } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import { TipItm } from '../item/TipItm';

export interface PieceOfCube {
  piece: number;
  count: number;
}

const FIND = '去找';

export class RobFragGrid extends Box {
  created() {
    this.on('click', this, this.tapped);
  }
  private tapped() {
    const one = this.dataSource as PieceOfCube | null;
    if (!one) return;
    if (one.count) TipItm.getMe().openId(one.piece);
    else GlobalRef.s_Grab.Op_Match(one.piece);
  }

  protected override showData(one: PieceOfCube | null) {
    const isThere = !!one?.count;
    this.fillChildren({
      piece: { visible: isThere, dataSource: isThere ? thingsOf([[one.piece, 1]])[0] : null },
      add: { visible: !!one && !isThere },
      lock: { visible: !one },
      num: one ? (isThere ? `${one.count}/1` : FIND) : '',
    });
  }
}
