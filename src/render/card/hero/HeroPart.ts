/** What the parts of the hero panel have in common: each has one topic, draws it, and answers its own controls. */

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

  /** The view was made: binds what has to be bound once. */
  build() {}
  /** Another hero is shown, or something about him has changed. */
  draw(_hero: EntityCard) {}
  /** Whether the player can do something for a hero here; his card in the list has a red dot then. */
  isWaiting(_hero: EntityCard): boolean {
    return false;
  }
  /** The panel was closed. */
  leave() {}
  /** Messages and local events that it takes, whether the panel is open or not. */
  takes(): Takes {
    return {};
  }
  /** The same for answers "2.6", by the request that they answer. */
  results(): Results {
    return {};
  }
  /** What taps on its controls do: `{ btnLock: this.lock }`. */
  taps(): Taps<'hero'> {
    return {};
  }
}

/** A page of the first tab: details, grade, stars, equipment or skills. */
export abstract class HeroPage extends HeroPart {
  /** All that it may show; hidden while another page is shown. */
  abstract boxes(): readonly Node[];

  /** The box that it shows for this hero. One that can't be shown for him says why, and gives nothing. */
  abstract open(hero: EntityCard): Node | undefined;

  /** Fills the box; called only while the page can be seen. All else that the page decides belongs into `draw`. */
  abstract fill(hero: EntityCard): void;
}

/** One of the player's for good: neither lent nor made up to be shown. */
export const isOwn = ({ OId, isTryUse }: EntityCard) => !!OId && !isTryUse;
