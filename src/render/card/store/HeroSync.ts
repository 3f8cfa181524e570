/** Updates the store with the server's messages about the player's heroes. */

import type { Takes } from '#frame/Notice';
import { CardUtils } from '#logic/entity/CardUtils';
import { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { standIns } from '#logic/entity/standIns';
import { LoanAsk } from '#logic/entity/trialHero';
import type {
  pbFormationCardJBChange,
  pbHeroOtherFuncInfo,
  pbQueryTryUseCardOpt,
  pbSyncTryUseCards,
  pbUpdateCardLS,
  stAllGotCard,
  stBaseItemInfo,
  stCardUpdate,
  stSingleCardInfo,
} from '#netData';

/**
 * Each handler changes the store first and then reports through the callback. Lent heroes are kept
 * both here and in the store, because the store's own list can be created anew without them.
 */
export class HeroSync {
  /** Heroes on loan to the player. */
  lent: EntityCard[] = [];
  /** Object ids of locked heroes. They may arrive before the heroes. */
  private locked: ReadonlySet<number> = new Set();
  private readonly store = EntityCardMgr.getMe();

  constructor(
    /** Callback after every change. */
    private readonly changed: () => void,
  ) {}

  takes(): Takes {
    return {
      '2.1': this.updateFetters,
      '1.5': () => this.dismissLent(this.lent.map(({ OId }) => OId)),
      '3.21': this.dismiss,
      '3.45': this.createAll,
      '3.46': this.update,
      '3.159': this.setOrnament,
      '3.123': this.lock,
      '3.194': this.lend,
      '3.195': this.rebind,
    };
  }

  /**
   * The message covers only the player's own heroes, so the lent ones are added again. Locks are
   * applied last, when all heroes are present.
   */
  private createAll(body: stAllGotCard) {
    this.store.Create(body);
    for (const hero of this.lent) this.store.lend(hero);
    this.markLocked();
    this.changed();
  }
  private dismiss({ cardonlyid }: { cardonlyid: number[] }) {
    this.store.Hdispos(cardonlyid);
    this.changed();
  }

  private updateFetters({ changes }: pbFormationCardJBChange) {
    for (const { cardoid, acjbs } of changes) this.change(cardoid, { pbAcJB: acjbs });
  }

  /** The leader's level equals the player's level. */
  setLevel({ itemid, itemcount }: stBaseItemInfo) {
    this.change(itemid, { lev: itemcount });
  }

  /** Updates an ornament that the hero wears. */
  private setOrnament({ cardoid, ls }: pbUpdateCardLS) {
    const worn = this.store.FindByOnlyID(cardoid)?.Data.record.lsitms ?? [];
    if (!ls) return;
    // Ornaments are matched by their own id. If the hero doesn't wear this one, the list keeps its
    // contents.
    this.change(cardoid, { lsitms: worn.map((one) => (one.onlyid === ls.onlyid ? ls : one)) });
  }

  /**
   * Takes only the fields that differ and lays them over the current record, because CardUpdate()
   * is given a complete one. An unknown hero is ignored, without a callback.
   */
  change(id: number, change: Partial<stSingleCardInfo>) {
    const hero = this.store.FindByOnlyID(id);
    if (!hero) return;
    this.store.CardUpdate(hero, { ...hero.Data.record, ...change });
    this.changed();
  }

  private update({ cardinfo: record }: stCardUpdate) {
    if (!record) return;
    // A known hero keeps its object and just gets the new record. Only a hero that wasn't in the
    // store is marked as new.
    const known = this.store.FindByOnlyID(record.cardonlyid);
    if (known) this.store.CardUpdate(known, record);
    else {
      const hero = new EntityCard(record);
      hero.objData.isNew = true;
      this.store.add(hero);
    }
    this.changed();
  }

  /** Updates some of the lent heroes. The login lists those who are left. */
  private lend({ delcards, updatecards }: pbSyncTryUseCards) {
    // Updated heroes are dismissed along with the deleted ones, so that they aren't listed twice.
    // If 7 is deleted and 8 updated, both leave and 8 is added again below.
    this.dismissLent([...delcards, ...updatecards.map(({ onlyid }) => onlyid)]);
    for (const trial of updatecards) {
      const hero = CardUtils.getFreeCard(trial);
      // A loan without a table row is skipped, and its earlier version is already gone.
      if (!hero.LB) continue;
      this.lent.push(hero);
      this.store.lend(hero);
      standIns.bind(trial.onlyid, trial.bindonlyid, trial.iswork);
    }
    this.changed();
  }
  private dismissLent(ids: readonly number[]) {
    this.store.Hdispos(ids);
    this.lent = this.lent.filter(({ OId }) => !ids.includes(OId));
    for (const id of ids) standIns.release(id);
  }
  private rebind(answer: pbQueryTryUseCardOpt) {
    const { retcode, opttype, tryusecardonlyid, bindcardonlyid, iswork } = answer;
    // A failed request or a mere choice leaves the bindings as they are.
    if (retcode || opttype === LoanAsk.choose) return;
    standIns.bind(tryusecardonlyid, bindcardonlyid, iswork);
    this.changed();
  }

  private lock({ alllockedcards }: pbHeroOtherFuncInfo) {
    // The message carries the full list, so heroes that it leaves out become unlocked.
    this.locked = new Set(alllockedcards);
    this.markLocked();
    this.changed();
  }
  private markLocked() {
    for (const hero of this.store.Cards) hero.locked = this.locked.has(hero.OId);
  }
}
