/** Packs of the lantern festival. */

import { PackAct } from '../allAct/PackAct';

export class MgrFestivalShop extends PackAct {
  static override readonly page = '11.176';
}
