/** One of the four pieces of a cube. Tapping a missing one searches for its owners. */

import { Box, Tween } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import { TipItm } from '../item/TipItm';

export interface PieceOfCube {
  piece: number;
  count: number;
}

const FIND = '去找';
/** Position of the cube, from which a newly won piece flies to its place. */
const CUBE = { x: 375, y: 392 };
const FLIGHT = 400;

export class RobFragGrid extends Box {
  private last: PieceOfCube | null = null;

  created() {
    this.on('click', this, this.tapped);
  }
  private tapped() {
    const entry = this.dataSource as PieceOfCube | null;
    if (!entry) return;
    if (entry.count) TipItm.getMe().openId(entry.piece);
    else GlobalRef.s_Grab.Op_Match(entry.piece);
  }

  protected override showData(piece: PieceOfCube | null) {
    const isThere = !!piece?.count;
    this.fillChildren({
      piece: { visible: isThere, dataSource: isThere ? thingsOf([[piece.piece, 1]])[0] : null },
      add: { visible: !!piece && !isThere },
      lock: { visible: !piece },
      num: piece ? (isThere ? `${piece.count}/1` : FIND) : '',
    });
    const wasMissing = !!piece && this.last?.piece === piece.piece && !this.last.count;
    this.last = piece;
    if (isThere && wasMissing) this.letFly();
  }
  private letFly() {
    const piece = this.getChildByName('piece')!;
    Tween.clearAll(piece);
    piece.pos(0, 0);
    Tween.from(piece, { x: CUBE.x - this.x - 64, y: CUBE.y - this.y - 64 }, FLIGHT);
  }
}
