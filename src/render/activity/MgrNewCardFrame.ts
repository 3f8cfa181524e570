/** Window of the events around a new hero. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import { view } from '#views';
import { ManagerActFrame } from './ManagerActFrame';

/**
 * Leaves opening, pages and dots to `ManagerActFrame` and only names the group `AD_SOMENEWCARD`,
 * the button, the dot and the scene `xinyingxiongzhu`.
 */
export class MgrNewCardFrame extends ManagerActFrame {
  override readonly MainID = [ActivityDefine.AD_SOMENEWCARD];
  override readonly ButtonID = ButtonIdDefine.BID_BtnNewCards;
  override readonly RdType = RedEm.RedEm_NewFellow;

  constructor() {
    super(view('xinyingxiongzhu'));
  }
}
