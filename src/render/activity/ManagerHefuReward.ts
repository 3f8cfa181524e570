/** The single gift for all players when two cities merge. */

import { OneGift } from './allAct/OneGift';

export class ManagerHefuReward extends OneGift {
  static override readonly page = '3.55';
}
