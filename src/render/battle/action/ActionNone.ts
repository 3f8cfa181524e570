/** Nothing to be seen: an action of a kind that nobody plays. */

import { ActionUtils } from './ActionUtils';

export class ActionNone extends ActionUtils {
  protected override RunDetail() {
    this.DoEnd(0);
  }
}
