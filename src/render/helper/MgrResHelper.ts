/** Where each resource comes from, with the way there. */

import { type Views, view } from '#views';
import { fillColumn } from './foldColumn';
import { HelperPage } from './HelperPage';
import type { HResBox } from './HResBox';
import { Kind, rowsOf } from './lessons';

export class MgrResHelper extends HelperPage<Views['bianqiang2']> {
  protected readonly page = 2;

  constructor() {
    super(view('bianqiang2'), 'bianqiang2');
  }

  override InitLay() {
    super.InitLay();
    const { pCont: area, boxCont: column, listIns: pattern, imgArrow: more } = this.uiView!;
    fillColumn({ area, column, pattern, more }, rowsOf(Kind.resource));
  }
  /** More ways may be open than last time. */
  override drawLocks() {
    for (const row of this.uiView!.boxCont.children as readonly HResBox[]) row.drawWays();
  }
}
