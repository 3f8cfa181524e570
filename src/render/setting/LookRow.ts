/** The base of rows with something to wear: what it gives, how long it lasts, and a button. */

import { Box, type PointerInput } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { serverSeconds } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { HOUR } from '#utils/seconds';
import { TimerOfSvr } from '#utils/TimerOfSvr';

const SOON = 101711;
const TIME_LEFT = 100931;

export abstract class LookRow extends Box {
  created() {
    this.getChildByName('btnWear')!.on('click', this, this.tapped);
  }
  protected abstract wear(): void;

  private tapped(input: PointerInput) {
    input.stop();
    if (this.dataSource) this.wear();
  }

  /** The first two attributes. */
  protected attrs(text: string) {
    const [first = '', second = ''] = AttrKind.GetAttrStrToArray(text).map(
      ({ type, value }) => `${AttrKind.GetAttrName(type)} +${AttrKind.GetAttrShowStr(type, value)}`,
    );
    return { val1: first, val2: second };
  }

  /** Nothing for what is over, or never ends. */
  protected timeLeft(end: number): string {
    const left = end - serverSeconds();
    if (end <= 0 || left <= 0) return '';
    return left <= HOUR ? LT(SOON) : TimerOfSvr.FmtDateMs(LT(TIME_LEFT), left * 1000, true);
  }
}
