/** Ranking of the recurring adventure event. */

import { AllAct } from './allAct/AllAct';

export class MgrLoopTAUpdateRank extends AllAct {
  static override readonly page = '2.22';
}
