/** Writes into the store what the server tells of the player's heroes. */

import type { AnyNotice } from '#frame/Notice';
import { CardUtils } from '#logic/entity/CardUtils';
import { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import type {
  pbHeroOtherFuncInfo,
  pbSingleCardJB,
  pbSyncTryUseCards,
  stBaseItemInfo,
  stGradeTaskLog,
  stSingleCardInfo,
} from '#netData';

export class HeroSync {
  /** Heroes who are lent to the player. */
  lent: EntityCard[] = [];
  /** What was spent on each hero's star tasks and may come back. */
  private logs = new Map<number, stGradeTaskLog['logs']>();
  private readonly store = EntityCardMgr.getMe();

  /** The messages that change heroes. */
  static readonly messages = ['3.45', '3.46', '3.21', '3.194', '2.1', '3.123'] as const;

  take({ name, body }: AnyNotice) {
    switch (name) {
      case '3.45':
        this.store.Create(body);
        for (const hero of this.lent) this.store.lend(hero);
        break;
      case '3.46':
        if (body.cardinfo) this.update(body.cardinfo);
        break;
      case '3.21':
        this.store.Hdispos(body.cardonlyid);
        break;
      case '3.194':
        this.lend(body);
        break;
      case '2.1':
        for (const change of body.changes) this.setBonds(change);
        break;
      case '3.123':
        this.lock(body);
        break;
    }
  }

  logOf(id: number): stGradeTaskLog['logs'] {
    return this.logs.get(id) ?? [];
  }

  /** The hero's level follows that of the player. */
  setLevel({ itemid, itemcount }: stBaseItemInfo) {
    this.change(itemid, { lev: itemcount });
  }

  setBonds({ cardoid, acjbs }: pbSingleCardJB) {
    this.change(cardoid, { pbAcJB: acjbs });
  }

  private change(id: number, change: Partial<stSingleCardInfo>) {
    const hero = this.store.FindByOnlyID(id);
    if (hero) this.store.CardUpdate(hero, { ...hero.Data.record, ...change });
  }

  private update(record: stSingleCardInfo) {
    const known = this.store.FindByOnlyID(record.cardonlyid);
    if (known) {
      this.store.CardUpdate(known, record);
      return;
    }
    const hero = new EntityCard(record);
    hero.objData.isNew = true;
    this.store.add(hero);
  }

  private lend({ delcards, updatecards }: pbSyncTryUseCards) {
    const changed = [...delcards, ...updatecards.map(({ onlyid }) => onlyid)];
    this.store.Hdispos(changed);
    const heroes = updatecards.map((trial) => CardUtils.getFreeCard(trial));
    this.lent = [...this.lent.filter(({ OId }) => !changed.includes(OId)), ...heroes];
    for (const hero of heroes) this.store.lend(hero);
  }

  private lock({ alllockedcards, itemlogs }: pbHeroOtherFuncInfo) {
    const locked = new Set(alllockedcards);
    for (const hero of this.store.Cards) hero.locked = locked.has(hero.OId);
    this.logs = new Map(itemlogs.map(({ cardonlyId, logs }) => [cardonlyId, logs]));
  }
}
