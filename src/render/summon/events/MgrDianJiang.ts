/** Summons of the spring festival, with a choice of featured heroes. */

import { ManagerFestSummon } from './ManagerFestSummon';

export class MgrDianJiang extends ManagerFestSummon {
  static override readonly page = '66.14';

  constructor() {
    super('chooseDJ');
  }
}
