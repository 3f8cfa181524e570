/**
 * Base of pages that other features add to the hero panel, behind their own tabs. See `tabs.ts`.
 */

import { classOf } from '#classes';
import type { View } from '#engine';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { MgrCmn } from '../../MgrCmn';
import { StageMgr } from '../../StageMgr';

export abstract class HeroFeature<V extends View = View> extends MgrCmn<V> {
  override leavesOthers = true;

  /** The hero that the page shows. */
  hero: EntityCard | undefined;
  /** The panel's box that contains the page. */
  abstract readonly box: 'boxFate' | 'boxGem' | 'boxBeast' | 'boxDeputy' | 'boxRise';
  protected abstract draw(): void;

  override MgrInit() {
    this.SetFather(classOf('MgrHeroLay').getMe());
  }
  override CanOpen(): boolean {
    return !!this.hero;
  }

  /**
   * Shows a hero, or replaces the one that is shown. The panel calls this again whenever the hero
   * or the bag changes.
   */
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

  /** Redraws with the server's latest data of the hero. */
  protected redraw() {
    if (!this.isOpen || !this.hero) return;
    this.hero = CardUtils.getCard(this.hero.OId);
    if (this.hero) this.draw();
  }
}
