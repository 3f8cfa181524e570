/** A day of a month-card fund. */

import type { EntityItem } from '#logic/entity/EntityItem';
import { DayBox } from '../welfare/DayBox';

export interface FundDay {
  day: string;
  item: EntityItem;
  hasGet: boolean;
  canGet: boolean;
  hasbuy: boolean;
}

export class RTJiJinCell extends DayBox<FundDay> {
  protected override showData(data: FundDay | null) {
    super.showData(data);
    if (!data) return;
    const { day, hasGet, canGet, hasbuy } = data;
    this.fillChildren({
      day,
      // Once the fund is bought, a tap claims the day instead of showing the item.
      ctn: { gray: hasGet, mouseEnabled: hasGet || !hasbuy },
      ground: { skin: `ui/baseImg/row${hasGet ? '_pale' : ''}.png` },
      state1: { visible: hasGet },
      LEDborder: { visible: canGet, alpha: 1 },
      tip: { visible: canGet },
    });
  }
}
