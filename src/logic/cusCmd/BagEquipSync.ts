/** Adapter for the equipment worn by heroes ("3.25"). */

import type { pbEquipBagSaveDB } from '#netData';
import type { ICmdCustomizer } from '../net/ICmdCustomizer';
import { ItemCus } from './ItemCus';

export class BagEquipSync implements ICmdCustomizer {
  CusCopy(body: pbEquipBagSaveDB) {
    return { ...body, cardequips: body.cardequips.map(ItemCus.customizeBody) };
  }
}
