/** A cube that the hero could wear, or the one it wears. */

import { classOf } from '#classes';
import type { Box, HTMLDivElement, PointerInput } from '#engine';
import { QueryType } from '#enmu/cmn/QueryType';
import type { CubeEntry } from '#logic/entity/cubeBag';
import { skillOfCube } from '#logic/entity/cubes';
import { writeBriefly } from '../../runtime/brief';
import { CubeBox } from './CubeBox';
import { nameOf } from './entry';

export class CubeChangeCell extends CubeBox {
  /**
   * Takes the place of the base's `created` on purpose: its handler would call `tapped` for clicks
   * on the two buttons too, and the tips would open along with the request.
   */
  override created() {
    this.on('click', this, this.pressed);
  }

  protected override showData(entry: CubeEntry | null) {
    if (!entry) return;
    // With undefined as the item, `showCube` takes the cube's own `cubeidx`. The parts it fills
    // are inside `picture`.
    this.showCube(entry.info, undefined, this.getChildByName<Box>('picture')!);
    this.fillChildren({ baseName: nameOf(entry) });
    // A cube without order data has no skill, which leaves the description empty.
    const skill = entry.orderinfo && skillOfCube(entry.orderinfo);
    const text = this.getChildByName<HTMLDivElement>('skillDesc')!;
    writeBriefly(text, skill?.effDesc ?? '', '#5c3b38', 22);
  }

  private pressed({ target }: PointerInput) {
    if (target.name === 'btnOper') this.Wear();
    else if (target.name === 'btnOper1') this.Drop();
    else this.tapped();
  }
  protected override tapped() {
    classOf('LayCubeTips').getMe().OpenLay(3, this.dataSource);
  }

  private get window() {
    return classOf('LayCubeChange').getMe();
  }
  /** Removes the cube that the hero wears first. */
  Wear() {
    const { currentData, currentIndex } = this.window;
    const { info } = this.dataSource as CubeEntry;
    // This request has to go out before the next one, as the new cube goes into the place at
    // `currentIndex`. An empty place needs no removal.
    if (currentData) this.ask(QueryType.QT_Cube_TakeOff, currentData.info.oid);
    this.ask(QueryType.QT_Cube_Wear, info.oid, currentIndex);
  }
  Drop() {
    this.ask(QueryType.QT_Cube_TakeOff, (this.dataSource as CubeEntry).info.oid);
  }
  /**
   * Requests concern the hero chosen in `MgrHeroLay`. Without one, when the id is 0 or less,
   * nothing is sent.
   */
  private ask(thequerytype: number, parm2 = 0, parm3 = 0) {
    const parm1 = classOf('MgrHeroLay').getMe().currID;
    if (parm1 > 0) this.window.send2svr('2.7', { thequerytype, parm1, parm2, parm3 });
  }
}
