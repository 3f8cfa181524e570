/** Invites a player who is on another screen to bet on the war god season. */

import { FunctionID } from '#enmu/FunctionID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CmnTable } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import { PanelChapionOpen } from '../chapionship/PanelChapionOpen';

const OPENS = 100188;

export class LayCYOpenBet extends PanelChapionOpen {
  protected override get page() {
    return GlobalRef.s_KF_GodFight;
  }
  protected override get feature() {
    return FunctionID.FID_WGOD;
  }
  protected override get prize() {
    return CmnTable.GetLBList('godfightprize_cp_utf8')[0]!.rwd;
  }
  /** The city championship has an invitation of its own. */
  override Open(stage: number) {
    if (!GlobalRef.s_GJSMgr.isOpen) super.Open(stage);
  }
  override Opened() {
    super.Opened();
    this.uiView!.labTip.text = LT(OPENS);
  }
  protected override enter() {
    this.page.TurnOn();
  }
}
