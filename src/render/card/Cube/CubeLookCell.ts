/** A cube worn by another player's hero. */

import { entryOf } from '#logic/entity/cubeBag';
import type { pbSingleCube } from '#netData';
import { CubeBox } from './CubeBox';
import { CubeWindow, LayCubeTips } from './LayCubeTips';

export class CubeLookCell extends CubeBox {
  protected override showData(cube: pbSingleCube | null) {
    // Null and a record without `cubeidx` both clear the cell, so nothing of an earlier hero
    // remains.
    this.showCube(cube?.cubeidx ? cube : undefined);
  }
  protected override tapped() {
    const entry = entryOf(this.dataSource as pbSingleCube);
    // Without order data there is nothing to open.
    if (entry.orderinfo) LayCubeTips.getMe().OpenLay(CubeWindow.view, entry);
  }
}
