/** A cube that can be dismantled. */

import type { CubeEntry } from '#logic/entity/cubeBag';
import { CubeBox } from './CubeBox';
import { LayCubeResolve } from './LayCubeResolve';

export class CubeResolveCell extends CubeBox {
  private get isChosen(): boolean {
    // The choice is kept in the window by cube id, so a cell that is reused for another cube shows
    // the right mark.
    return LayCubeResolve.getMe().IDArr.includes((this.dataSource as CubeEntry).info.oid!);
  }

  protected override showData(entry: CubeEntry | null) {
    if (!entry) return;
    this.showCube(entry.info);
    this.getChildByName('select')!.visible = this.isChosen;
  }

  protected override tapped() {
    const entry = this.dataSource as CubeEntry;
    // Removing needs just the id, while adding also hands over the entry.
    if (this.isChosen) LayCubeResolve.getMe().Del(entry.info.oid!);
    else LayCubeResolve.getMe().Add(entry.info.oid!, entry);
  }
}
