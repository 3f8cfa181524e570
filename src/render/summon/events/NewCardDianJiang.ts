/** Summons with the newest hero. */

import { ManagerFestSummon } from './ManagerFestSummon';

export class NewCardDianJiang extends ManagerFestSummon {
  static override readonly page = '34.67';
}
