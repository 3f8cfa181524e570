/** The base of pages that other features lay into the panel of a hero: behind tabs of their own, see `tabs.ts`. */

import { classOf } from '#classes';
import type { View } from '#engine';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { MgrCmn } from '../../MgrCmn';
import { StageMgr } from '../../StageMgr';

export abstract class HeroFeature<V extends View = View> extends MgrCmn<V> {
  override leavesOthers = true;

  /** Whom the page shows. */
  hero: EntityCard | undefined;
  /** Where in the panel it lies. */
  abstract readonly box: 'boxFate' | 'boxGem' | 'boxBeast' | 'boxDeputy' | 'boxRise';
  protected abstract draw(): void;

  override MgrInit() {
    this.SetFather(classOf('MgrHeroLay').getMe());
  }
  override CanOpen(): boolean {
    return !!this.hero;
  }

  /** Shows a hero, also in place of another. The panel asks for it again whenever he or the bag has changed. */
  openOn(hero: EntityCard) {
    this.hero = hero;
    if (this.isOpen) this.draw();
    else this.TurnOn();
  }

  override InitLay() {
    StageMgr.GetMe().layInto(classOf('MgrHeroLay').getMe().View![this.box], this.uiView!);
  }
  override BeforeTurnOn() {
    this.draw();
  }

  /** Shows the hero as the server last told of him. */
  protected redraw() {
    if (!this.isOpen || !this.hero) return;
    this.hero = CardUtils.getCard(this.hero.OId);
    if (this.hero) this.draw();
  }
}
