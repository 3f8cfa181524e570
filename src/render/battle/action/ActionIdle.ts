/** A fighter casts nothing, for example because he is stunned. Only his own state changes. */

import { ActionUtils } from './ActionUtils';

export class ActionIdle extends ActionUtils {
  protected override RunDetail() {
    this.DoEnd(this.changeSelf(0));
  }
}
