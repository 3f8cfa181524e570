/** Victory screen of the gem dungeon. It stays until the player closes it. */

import { LT } from '#utils/StrUtils';
import { LayJieSuan2 } from '../../battle/LayJieSuan2';

const BACK = 100688;

export class PanelGemInsRet extends LayJieSuan2 {
  /** The second button leads back to the dungeon, wherever the player is now. */
  protected override get next(): string {
    return LT(BACK);
  }
  override setNextVisible() {
    this.uiView!.btnNext.visible = true;
  }
  override StageHandleNext() {
    this.m_BackHome = true;
  }

  protected override startCountdown() {
    this.stopCountdown();
  }
}
