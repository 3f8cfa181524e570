/** A cube or item that can be used up to upgrade a cube. */

import type { CubeEntry } from '#logic/entity/cubeBag';
import { CubeBox } from './CubeBox';
import type { StandIn } from './LayChooseCube';
import { LayCubeUpGrade } from './LayCubeUpGrade';

export class CubeChooseCell extends CubeBox {
  private get isChosen(): boolean {
    const entry = this.dataSource as CubeEntry | StandIn;
    const { Cost, Cost1 } = LayCubeUpGrade.getMe();
    return entry.isCube ? Cost.includes(entry.info.oid!) : Cost1.includes(entry.index);
  }

  protected override showData(entry: CubeEntry | StandIn | null) {
    if (!entry) return;
    this.showCube(entry.isCube ? entry.info : undefined, entry.tpl?.id);
    // The mark is set only here, so a changed choice shows after the cell's data is shown again.
    this.getChildByName('select')!.visible = this.isChosen;
  }

  protected override tapped() {
    const entry = this.dataSource as CubeEntry | StandIn;
    const window = LayCubeUpGrade.getMe();
    // The current state decides the direction: a second tap takes the choice back.
    if (entry.isCube) window[this.isChosen ? 'Del' : 'Add'](entry.info.oid!);
    else window[this.isChosen ? 'Delidx' : 'Addidx'](entry.index);
  }
}
