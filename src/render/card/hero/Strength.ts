/** The hero's power and attributes. Tells the player when the power has risen. */

import { handler, mainTimer } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { Cell } from '#views';
import { TipsCPChange } from '../../tips/TipsCPChange';
import { HeroPart } from './HeroPart';

export class Strength extends HeroPart {
  /** Last shown power and its hero, because only a rise of the same hero counts. */
  private score = 0;
  private hero = 0;
  /**
   * Until then the display stays unchanged, so that the player first sees what has raised the
   * power.
   */
  private waitsUntil = 0;

  override build() {
    this.view.listAttrs.renderHandler = handler(this, this.drawSign);
  }
  private drawSign(row: Cell<'hero', 'listAttrs'>) {
    row.getChildByName('icon').skin = AttrKind.GetAttrLabelIcon(row.dataSource.type);
  }

  override draw(hero: EntityCard) {
    const attrs = hero.Attrs;
    const { OId, CP2: score } = hero;
    if (OId === this.hero && mainTimer.now < this.waitsUntil) return;
    const isRise = this.score > 0 && score > this.score && OId === this.hero;
    if (isRise) TipsCPChange.getMe().showCPChange(this.score, score);
    this.score = score;
    this.hero = OId;
    this.view.labCP.text = score ? String(score) : '';
    this.view.listAttrs.array = AttrKind.GetRoundAttr(attrs);
  }

  /** Delays the update by this many ms, so that the player first sees its cause. */
  wait(ms: number) {
    this.waitsUntil = mainTimer.now + ms;
    mainTimer.once(ms, this, this.drawAgain);
  }
  private drawAgain() {
    const { card } = this.panel;
    if (card) this.draw(card);
  }

  /** Forgets the last power before a hero is shown. */
  forget() {
    this.score = this.waitsUntil = 0;
  }
  override leave() {
    this.forget();
  }
}
