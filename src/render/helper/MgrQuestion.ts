/** Frequently asked questions. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { RTNav } from '../runtime/runtime/RTNav';
import { fillColumn } from './foldColumn';
import { Kind, rowsOf } from './lessons';

/**
 * Index in `tabStrong`, which has to differ from those of the other pages.
 */
const PAGE = 4;

export class MgrQuestion extends MgrCmn<Views['bianqiang3']> {
  constructor() {
    super(view('bianqiang3'));
  }

  override MgrInit() {
    RTNav.AddNav('tabStrong', PAGE, this, 'boxSub', GlobalRef.s_helper);
  }

  override InitLay() {
    const { pCont: area, boxCont: column, listIns: pattern, imgArrow: more } = this.uiView!;
    // The column is filled once, when the layout is set up, as nothing in this class changes the
    // questions later.
    fillColumn({ area, column, pattern, more }, rowsOf(Kind.question));
  }
}
