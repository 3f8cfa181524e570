/** A monster displayed like a hero. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import type { Row } from '../tables/CmnTable';
import type { CardRecord } from './CardData';
import { EntityCard } from './EntityCard';

/**
 * Shows a monster through the hero class, with level and attributes taken from its table row.
 */
export class EntityMonsCard extends EntityCard {
  constructor(record: CardRecord, template: Row<'guaiwu_cp'>) {
    super(record, template);
  }

  /**
   * A row without a level gives 0, so callers get a number.
   */
  override get Lev(): number {
    return this.LB.level ?? 0;
  }

  protected override workOutAttrs(): Attr[] {
    return AttrKind.GetStrToPair(this.LB.attrs);
  }
}
