/** Packs that an activity offers in a window of their own: `PanelRMBGift.getMe().open([9001, 9002], '命格礼包')`. */

import type { Views } from '#views';
import { MgrCmn } from '../MgrCmn';

export class PanelRMBGift extends MgrCmn<Views['activity']> {
  open(_ids: readonly number[], _title = '', _description = '') {}
}
