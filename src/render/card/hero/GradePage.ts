/** Raises the hero's grade. Not open yet. */

import { TipMsg } from '../../tips/TipMsg';
import { HeroPage } from './HeroPart';
import { NOT_OPEN_YET } from './tabs';

export class GradePage extends HeroPage {
  boxes() {
    return [this.view.boxup];
  }
  open() {
    TipMsg.messageLocal(NOT_OPEN_YET);
    return undefined;
  }
  fill() {}
}
