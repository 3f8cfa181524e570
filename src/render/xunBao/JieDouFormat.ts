/**
 * Line-up for attacking a town. Heroes who defend another one aren't available, not even the
 * leader.
 */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import { IN_TOWN, type Joiner } from '#logic/entity/joining';
import { MgrFormation } from '../card/MgrFormation';

/**
 * True for a hero who already defends a town, as recorded by the manager.
 */
const watches = (hero: EntityCard) => GlobalRef.jieDouManager.isFight(hero.OId);

export class JieDouFormat extends MgrFormation {
  override readonly saveText = '出战';
  override readonly isAlone = true;

  override DrawUI() {
    this.UpdateBox();
  }
  /** Available heroes first. */
  override DrawBag() {
    // The base class fills the list first; its content is then replaced by the sorted one.
    super.DrawBag();
    const { listCard } = this.uiView!;
    const byDuty = (one: EntityCard, other: EntityCard) =>
      Number(watches(one)) - Number(watches(other));
    // Sorts a copy, so the bench keeps its order. Heroes with equal duty stay in their previous
    // sequence.
    listCard.array = [...this.bench.heroes].sort(byDuty);
  }

  override joinerOf(hero: EntityCard): Joiner {
    const joiner = super.joinerOf(hero);
    // Copies the joiner and adds the reason against him, leaving the object from the base class
    // unchanged.
    return watches(hero) ? { ...joiner, against: IN_TOWN } : joiner;
  }
  protected override mayLeave(): boolean {
    return true;
  }
}
