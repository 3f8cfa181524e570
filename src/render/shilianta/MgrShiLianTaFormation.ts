/** Line-up editor for the trial tower and the Tower of Babel. */

import type { Handler } from '#engine';
import { CardFormatDefine } from '#enmu/card';
import { LT } from '#utils/StrUtils';
import { MgrFormation } from '../card/MgrFormation';

const FOR_BOTH = 102201;

export class MgrShiLianTaFormation extends MgrFormation {
  override readonly isAlone = true;

  /** `saved` runs after saving. */
  override Open(_type: number, saved?: Handler | null) {
    super.Open(CardFormatDefine.CardFormatDefine_ShiLianTa, saved, true);
  }

  override Opened() {
    super.Opened();
    const { boxshiyong, htmlsy } = this.uiView!;
    boxshiyong.visible = true;
    htmlsy.innerHTML = LT(FOR_BOTH);
  }
}
