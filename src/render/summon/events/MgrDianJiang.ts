/** Summons of the spring festival: the player says which of several heroes he wants to meet. */

import { ManagerFestSummon } from './ManagerFestSummon';

export class MgrDianJiang extends ManagerFestSummon {
  static override readonly page = '66.14';

  constructor() {
    super('chooseDJ');
  }
}
