/** The line-up in which a hero stands up to the thunder: himself, and at most one who goes with him. */

import { handler } from '#engine';
import { CardFormatDefine } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import { StageMgr } from '../StageMgr';
import { LayFlyFight } from './LayFlyFight';
import { MgrFormation } from './MgrFormation';

const LINE_UP = CardFormatDefine.CardFormatDefine_TEMP_FEISHENG;

export class MgrFlyFormation extends MgrFormation {
  override readonly isAlone = true;
  override readonly most = 2;
  override readonly isFull = 100143;
  override readonly showsAssists = false;
  override readonly takesLent = false;
  /** The hero who rises. */
  private m_Oid = 0;

  openFor(hero: number) {
    this.m_Oid = hero;
    this.Open(LINE_UP, handler(this, this.TurnOff));
  }

  protected override SetFriends() {
    StageMgr.GetMe().UnMutex(this, LayFlyFight.getMe());
    StageMgr.GetMe().UnMutex(this, GlobalRef.s_CardFlyInfo);
  }

  /** Who rises stays; even the leader may stay at home. */
  protected override mayLeave({ OId }: EntityCard): boolean {
    return OId !== this.m_Oid;
  }

  /** The strongest goes with him, unless the leader does. */
  override AutoSet() {
    const { draft } = this;
    for (const hero of draft.everybody) {
      if (this.mayLeave(hero) && !hero.isLeader()) draft.remove(hero);
    }
    const isFree = (hero: EntityCard) => !draft.ids.includes(hero.OId) && !draft.whyNot(hero);
    const friends = this.bench.heroes.filter(isFree).sort((one, other) => other.CP2 - one.CP2);
    if (friends[0]) draft.add(friends[0]);
    this.UpdateBox();
  }
}
