/** What the hero wears. Not open yet. */

import { TipMsg } from '../../tips/TipMsg';
import { HeroPage } from './HeroPart';
import { NOT_OPEN_YET } from './tabs';

export class EquipPage extends HeroPage {
  boxes() {
    return [this.view.boxEquip];
  }
  open() {
    TipMsg.messageLocal(NOT_OPEN_YET);
    return undefined;
  }
  fill() {}
}
