/** The ranking of the adventure that comes again. */

import { AllAct } from './allAct/AllAct';

export class MgrLoopTAUpdateRank extends AllAct {
  static override readonly page = '2.22';
}
