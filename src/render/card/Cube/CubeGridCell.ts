/** A hero's cube slot. */

import { FunctionID } from '#enmu/FunctionID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { entryOf } from '#logic/entity/cubeBag';
import type { pbSingleCube } from '#netData';
import { CubeBox } from './CubeBox';
import { LayCubeChange } from './LayCubeChange';
import { CubeWindow, LayCubeTips } from './LayCubeTips';

export interface CubePlace {
  /**
   * May be present without a `cubeidx`, which counts as an empty slot.
   */
  data: pbSingleCube | undefined;
  index: number;
  /** Lent heroes can't wear the player's cubes. */
  canWear: boolean;
}

export class CubeGridCell extends CubeBox {
  protected override showData(place: CubePlace | null) {
    if (!place) return;
    const isOpen = GlobalRef.s_FOpen.FunOK(FunctionID.FID_Cube);
    // While the function is locked, the slot looks empty even if there is a cube in it.
    const worn = isOpen && place.data?.cubeidx ? place.data : undefined;
    // Called with undefined as well, to hide the icon of a cube shown earlier.
    this.showCube(worn);
    this.fillChildren({
      imgLock: { visible: !isOpen },
      add: { visible: isOpen && !worn && place.canWear },
    });
  }

  protected override tapped() {
    const { data, index, canWear } = this.dataSource as CubePlace;
    // A locked function ends the tap here, before either window can open.
    if (!GlobalRef.s_FOpen.LayCanOpen(FunctionID.FID_Cube)) return;
    // A worn cube opens its tips, an empty slot the choice of a cube. An empty slot of a lent hero
    // does nothing.
    if (data?.cubeidx) LayCubeTips.getMe().OpenLay(CubeWindow.worn, entryOf(data, index));
    else if (canWear) LayCubeChange.getMe().OpenLay(index);
  }
}
