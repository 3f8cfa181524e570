/** Base of the parts of the hero panel. Each part draws one topic and handles its controls. */

import type { Node } from '#engine';
import type { Results, Takes } from '#frame/Notice';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { Taps, Views } from '#views';
import type { MgrHeroLay } from '../MgrHeroLay';

export type HeroView = Views['hero'];

export abstract class HeroPart {
  constructor(protected readonly panel: MgrHeroLay) {}

  protected get view(): HeroView {
    return this.panel.View!;
  }

  /** Called once when the view has been created, to bind listeners. */
  build() {}
  /** Called when another hero is shown or this one has changed. */
  draw(_hero: EntityCard) {}
  /**
   * Whether the player can improve a hero here. If so, the hero's card in the list has a red dot.
   */
  isWaiting(_hero: EntityCard): boolean {
    return false;
  }
  /** Called when the panel closes. */
  leave() {}
  /** Messages and local events to listen to, even while the panel is closed. */
  takes(): Takes {
    return {};
  }
  /** The same for common results "2.6", by request. */
  results(): Results {
    return {};
  }
  /** Tap handlers by control: `{ btnLock: this.lock }`. */
  taps(): Taps<'hero'> {
    return {};
  }
}

/** A page of the first tab: details, grade, stars, equipment or skills. */
export abstract class HeroPage extends HeroPart {
  /** All boxes that the page may show. They are hidden while another page is open. */
  abstract boxes(): readonly Node[];

  /**
   * Returns the box for this hero. If the page isn't available, tells the player why and returns
   * undefined.
   */
  abstract open(hero: EntityCard): Node | undefined;

  /**
   * Fills the box. Only called while the page is visible, so everything that must always be up to
   * date belongs in `draw`.
   */
  abstract fill(hero: EntityCard): void;
}

/** Whether the player owns the hero permanently, not as a loan or a preview. */
export const isOwn = ({ OId, isTryUse }: EntityCard) => !!OId && !isTryUse;
