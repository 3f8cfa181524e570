/** The limited pass. Daily and weekly tasks give points. */

import { ActivityDefine } from '#enmu/hddef';
import { Pass } from '#enmu/Pass';
import { type Taps, type Views, view } from '#views';
import { ActivityPass } from './ActivityPass';

/**
 * Binds the shared page of ActivityPass to the limited pass, its activity and its tab. Opening,
 * drawing and claiming are inherited, and just the button that sells points is connected here.
 */
export class MgrLimitTimeZL extends ActivityPass<Views['zhanling2']> {
  override readonly MainID = [ActivityDefine.AD_LIMITZL];
  protected readonly pass = Pass.LIMITED;
  protected readonly tab = 'limited';

  constructor() {
    super(view('zhanling2'), false);
  }

  protected override taps(): Taps<'zhanling2'> {
    return { btnAdd: this.OnClickBuyPoints };
  }
}
