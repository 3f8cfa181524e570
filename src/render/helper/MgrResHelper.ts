/** Sources of each resource, with links. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { RTNav } from '../runtime/runtime/RTNav';
import { fillColumn } from './foldColumn';
import type { HResBox } from './HResBox';
import { Kind, rowsOf } from './lessons';

/**
 * Index in `tabStrong`, which has to differ from those of the other pages.
 */
const PAGE = 2;

export class MgrResHelper extends MgrCmn<Views['bianqiang2']> {
  constructor() {
    super(view('bianqiang2'));
  }

  override MgrInit() {
    RTNav.AddNav('tabStrong', PAGE, this, 'boxSub', GlobalRef.s_helper);
  }

  override InitLay() {
    const { pCont: area, boxCont: column, listIns: pattern, imgArrow: more } = this.uiView!;
    fillColumn({ area, column, pattern, more }, rowsOf(Kind.resource));
  }
  /** More sources may have been unlocked. */
  override drawLocks() {
    // Each row hands its list fresh copies of the ways, so the cells check their locks again. The
    // cast requires all children of the column to be `HResBox`.
    for (const row of this.uiView!.boxCont.children as readonly HResBox[]) row.drawWays();
  }
}
