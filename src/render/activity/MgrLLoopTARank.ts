/** The ranking of the expedition that comes again. */

import { AllAct } from './allAct/AllAct';

export class MgrLLoopTARank extends AllAct {
  static override readonly page = '2.26';
}
