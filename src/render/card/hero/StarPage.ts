/** Raises the hero by a star. Not open yet. */

import { TipMsg } from '../../tips/TipMsg';
import { HeroPage } from './HeroPart';
import { NOT_OPEN_YET } from './tabs';

export class StarPage extends HeroPage {
  boxes() {
    return [this.view.boxStar];
  }
  open() {
    TipMsg.messageLocal(NOT_OPEN_YET);
    return undefined;
  }
  fill() {}
}
