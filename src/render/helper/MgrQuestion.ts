/** What everybody asks, with the answers. */

import { type Views, view } from '#views';
import { fillColumn } from './foldColumn';
import { HelperPage } from './HelperPage';
import { Kind, rowsOf } from './lessons';

export class MgrQuestion extends HelperPage<Views['bianqiang3']> {
  protected readonly page = 4;

  constructor() {
    super(view('bianqiang3'), 'bianqiang3');
  }

  override InitLay() {
    super.InitLay();
    const { pCont: area, boxCont: column, listIns: pattern, imgArrow: more } = this.uiView!;
    fillColumn({ area, column, pattern, more }, rowsOf(Kind.question));
  }
}
