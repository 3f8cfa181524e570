/** A cube or item that can be used up to upgrade a cube. */

import type { CubeEntry } from '#logic/entity/cubeBag';
import { CubeBox } from './CubeBox';
import type { StandIn } from './LayChooseCube';
import { LayCubeUpGrade } from './LayCubeUpGrade';

export class CubeChooseCell extends CubeBox {
  private get isChosen(): boolean {
    const one = this.dataSource as CubeEntry | StandIn;
    const { Cost, Cost1 } = LayCubeUpGrade.getMe();
    return one.isCube ? Cost.includes(one.info.oid!) : Cost1.includes(one.index);
  }

  protected override showData(one: CubeEntry | StandIn | null) {
    if (!one) return;
    this.showCube(one.isCube ? one.info : undefined, one.tpl?.id);
    this.getChildByName('select')!.visible = this.isChosen;
  }

  protected override tapped() {
    const one = this.dataSource as CubeEntry | StandIn;
    const window = LayCubeUpGrade.getMe();
    if (one.isCube) window[this.isChosen ? 'Del' : 'Add'](one.info.oid!);
    else window[this.isChosen ? 'Delidx' : 'Addidx'](one.index);
  }
}
