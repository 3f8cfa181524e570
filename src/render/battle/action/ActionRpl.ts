/** A helper replaces a fighter. */

import { ActionUtils } from './ActionUtils';

const PAUSE_MS = 300;

export class ActionRpl extends ActionUtils {
  protected override RunDetail() {
    const { replaceinfo } = this.actionObj;
    if (replaceinfo) this.field.changeRole(replaceinfo, () => this.DoEnd(PAUSE_MS));
    else this.DoEnd(0);
  }
}
