/** Base of wardrobe rows with attributes, remaining time and a button. */

import { Box, type PointerInput } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { serverSeconds } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { DAY, HOUR } from '#utils/seconds';
import { TimerOfSvr } from '#utils/TimerOfSvr';

const SOON = 101711;
const [DAYS_LEFT, HOURS_LEFT] = [100931, 100941];

export abstract class LookRow extends Box {
  created() {
    this.getChildByName('btnWear')!.on('click', this, this.tapped);
  }
  protected abstract wear(): void;

  private tapped(input: PointerInput) {
    input.stop();
    if (this.dataSource) this.wear();
  }

  /** Texts of the first two attributes. */
  protected attrs(text: string) {
    const [first = '', second = ''] = AttrKind.GetAttrStrToArray(text).map(
      ({ type, value }) => `${AttrKind.GetAttrName(type)} +${AttrKind.GetAttrShowStr(type, value)}`,
    );
    return { val1: first, val2: second };
  }

  /** Empty if it has expired or never expires. */
  protected timeLeft(end: number): string {
    const left = end - serverSeconds();
    if (end <= 0 || left <= 0) return '';
    const format = LT(left >= DAY ? DAYS_LEFT : HOURS_LEFT);
    return left <= HOUR ? LT(SOON) : TimerOfSvr.FmtDateMs(format, left * 1000, true);
  }
}
