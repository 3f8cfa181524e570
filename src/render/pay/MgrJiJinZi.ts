/** Fund of a tower, in a window above it: `GlobalRef.s_JiJinZi.openTag(FundType.TRIAL)`. */

import { FundType } from '#logic/entity/funds';
import { type Views, view } from '#views';
import { FundPanel } from './FundPanel';

export class MgrJiJinZi extends FundPanel<Views['jijinzi']> {
  protected type: number = FundType.TRIAL;

  constructor() {
    super(view('jijinzi'));
  }

  openTag(type: number) {
    this.type = type;
    this.TurnOn();
  }
}
