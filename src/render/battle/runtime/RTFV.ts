/** One value of a hero, as a bar relative to the highest in the fight. */

import { Box } from '#engine';
import { resPath } from '#logic/loader/resTypes';
import { StrUtils } from '#utils/StrUtils';

export interface Value {
  /** Selects the bar's picture. */
  type: number;
  value: number;
  maxValue: number;
}

export class RTFV extends Box {
  protected override showData(data: Value | null) {
    if (!data) return;
    const { type, value, maxValue } = data;
    const skin = resPath('uiAtlasClip', 'yingxiongbuzhen1', `progress_xuetiao${type}.png`);
    this.fillChildren({
      progValue: { skin, value: maxValue ? value / maxValue : 0 },
      labValue: StrUtils.ShowCoinStr(value),
    });
  }
}
