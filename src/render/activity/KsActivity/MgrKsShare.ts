/** City icon for sharing the game, if the host supports that. */

import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { MgrCmn } from '../../MgrCmn';

/**
 * Each "2.47" message makes the icon follow the platform's current answer. Tapping the icon shares
 * at once instead of opening a window.
 */
const ICON = 115;

export class MgrKsShare extends MgrCmn {
  protected override takes(): Takes {
    return { '2.47': this.UpdateState };
  }
  private UpdateState() {
    GlobalRef.s_HDEntry.setIconState(ICON, PlatformInterface.getMe().isShowShareBtn(), this);
  }
  override openFromIcon() {
    PlatformInterface.getMe().shareGame();
  }
}
