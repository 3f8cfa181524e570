/** Invites a player who is on another screen to bet on the cross-server championship. */

import { FunctionID } from '#enmu/FunctionID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { shownPrize } from '#logic/entity/championships';
import { PanelChapionOpen } from '../PanelChapionOpen';

export class PanelCsChapionOpen extends PanelChapionOpen {
  protected override get page() {
    return GlobalRef.s_KF_Chapion;
  }
  protected override get feature() {
    return FunctionID.FID_Kuafuguanjun;
  }
  protected override get prize() {
    return shownPrize('kuafuguanjunprize_cp_utf8');
  }
  protected override enter() {
    this.page.TurnOn();
  }
}
