/** Raises the hero's grade. Not open yet. */

import type { EntityCard } from '#logic/entity/EntityCard';
import { TipMsg } from '../../tips/TipMsg';
import { HeroPage } from './HeroPart';
import { NOT_OPEN_YET } from './tabs';

export class GradePage extends HeroPage {
  boxes() {
    return [this.view.boxup];
  }

  /** The most gifted heroes are linked to others instead. */
  override draw(hero: EntityCard) {
    this.view.subItem1.dataSource = this.panel.CheckIsSSS(hero)
      ? { icon: 'ui/hero/btn_lj.png', label: '链接' }
      : { icon: 'ui/hero/btn_jinjie.png', label: '升阶' };
  }

  open() {
    TipMsg.messageLocal(NOT_OPEN_YET);
    return undefined;
  }
  fill() {}
}
