/** Ranking of the recurring expedition event. */

import { AllAct } from './allAct/AllAct';

export class MgrLLoopTARank extends AllAct {
  static override readonly page = '2.26';
}
