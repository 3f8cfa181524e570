/** Raises the hero by a star. Not open yet. */

import type { EntityCard } from '#logic/entity/EntityCard';
import { TipMsg } from '../../tips/TipMsg';
import { HeroPage } from './HeroPart';
import { NOT_OPEN_YET } from './tabs';

export class StarPage extends HeroPage {
  boxes() {
    return [this.view.boxStar];
  }

  /** The most gifted heroes break their limits instead. */
  override draw(hero: EntityCard) {
    this.view.subItem2.dataSource = this.panel.CheckIsSSS(hero)
      ? { icon: 'ui/hero/btn_tp.png', label: '突破' }
      : { icon: 'ui/hero/btn_shengxin.png', label: '升星' };
  }

  open() {
    TipMsg.messageLocal(NOT_OPEN_YET);
    return undefined;
  }
  fill() {}
}
