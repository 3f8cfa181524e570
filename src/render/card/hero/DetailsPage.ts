/** How strong the hero is, and what he can do. */

import type { EntityCard } from '#logic/entity/EntityCard';
import { HeroPage } from './HeroPart';

export class DetailsPage extends HeroPage {
  boxes() {
    return [this.view.boxdetail];
  }
  open() {
    return this.view.boxdetail;
  }
  fill(hero: EntityCard) {
    this.view.listAttrs.array = hero.Attrs;
  }
}
