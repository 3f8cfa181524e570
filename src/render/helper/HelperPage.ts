/** What the pages of the training ground share: they lie in its frame. */

import type { View } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { MgrCmn } from '../MgrCmn';
import { RTNav } from '../runtime/runtime/RTNav';
import { StageMgr } from '../StageMgr';

export abstract class HelperPage<V extends View> extends MgrCmn<V> {
  /** Its tab. */
  protected abstract readonly page: number;

  override MgrInit() {
    const frame = GlobalRef.s_helper;
    RTNav.AddNav('tabStrong', this.page, this, 'boxSub', null, frame);
    this.SetFather(frame);
  }
  override InitLay() {
    StageMgr.GetMe().layInto(GlobalRef.s_helper.lay!.boxSub, this.uiView!);
  }
}
