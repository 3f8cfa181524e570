/** Dismantles several inscriptions at once, except for those on a page. */

import { classOf } from '#classes';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import type { EntityInscription } from '#logic/entity/EntityInscription';
import { inscriptionPages } from '#logic/entity/inscriptionPages';
import type { OnlyId } from '#logic/net/onlyId';
import { type Pair, pairsOf, summed } from '#utils/pairs';
import { TakeApart } from '../item/TakeApart';

export class GraphResolveTip extends TakeApart<EntityInscription> {
  protected readonly nothingPlain = '没有可以一键选择的铭文';

  constructor() {
    super('mingwen2');
  }

  /**
   * Called by `GraphManager.refreshAll` after changes to the inscriptions, also while this window
   * is closed.
   */
  refresh() {
    if (this.isOpen) this.draw();
  }

  readonly longPress = { tip: 600, chooses: 2200 };

  protected get most(): number {
    return GlobalID.getVal(GameValue.inscriptionsToResolve);
  }
  /**
   * `filter` returns a new array, so sorting it leaves the order of `inscriptionPages.all` alone.
   * Low levels come first, the reverse of the order in the bag.
   */
  protected get things(): EntityInscription[] {
    return inscriptionPages.all
      .filter(({ onlyId }) => !inscriptionPages.isPlaced(onlyId))
      .sort((a, b) => a.tpl.lev - b.tpl.lev || a.tpl.type - b.tpl.type);
  }
  /**
   * Only inscriptions of level 1 are selected automatically, because copper spent on upgrades isn't
   * refunded.
   */
  protected isPlain({ tpl }: EntityInscription): boolean {
    return tpl.lev === 1;
  }
  /**
   * Gathers the pairs of all given inscriptions in one list before they are summed, so the refund
   * is shown for the selection as a whole.
   */
  protected refundOf(things: readonly EntityInscription[]): Pair[] {
    return summed(things.flatMap(({ tpl }) => pairsOf(tpl.resolve)));
  }
  protected takeApart(ids: OnlyId[]) {
    this.send2svr('3.217', { onlyIds: ids.map(Number) });
  }
  /**
   * Opens the details without buttons, since those lead to upgrading and back to this window.
   */
  openTip(one: EntityInscription) {
    classOf('GraphTips').getMe().openHideBtn(one);
  }
}
