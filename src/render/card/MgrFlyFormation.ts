/** The line-up for the trial for a star beyond ten: the hero and at most one companion. */

import { handler } from '#engine';
import { CardFormatDefine } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import { LT } from '#utils/StrUtils';
import { StageMgr } from '../StageMgr';
import { TipMsg } from '../tips/TipMsg';
import { LayFlyFight } from './LayFlyFight';
import { MgrFormation } from './MgrFormation';

const LINE_UP = CardFormatDefine.CardFormatDefine_TEMP_FEISHENG;

export class MgrFlyFormation extends MgrFormation {
  override readonly isAlone = true;
  override readonly most = 2;
  override get isFull(): string {
    return LT(100143, [this.most]);
  }
  override readonly showsAssists = false;
  override readonly takesLent = false;
  /** Id of the hero that takes the trial. */
  private m_Oid = 0;

  openFor(hero: number) {
    this.m_Oid = hero;
    this.Open(LINE_UP, handler(this, this.TurnOff));
  }

  protected override SetFriends() {
    StageMgr.GetMe().UnMutex(this, LayFlyFight.getMe());
    StageMgr.GetMe().UnMutex(this, GlobalRef.s_CardFlyInfo);
  }

  /** The hero that takes the trial must stay. The leader may leave. */
  protected override mayLeave({ OId }: EntityCard): boolean {
    return OId !== this.m_Oid;
  }
  override takeOut(hero: EntityCard) {
    if (this.mayLeave(hero)) this.Del(hero);
    else TipMsg.message('渡劫的伙伴不能下阵');
  }

  /**
   * Adds the strongest hero of the list, unless the leader is already the companion. If there is
   * none, the present companion stays.
   */
  override AutoSet() {
    const { draft } = this;
    // An old line-up may still have more than one until its replacement is saved.
    const others = draft.everybody.filter((hero) => this.mayLeave(hero) && !hero.isLeader());
    for (const hero of others) draft.remove(hero);
    const isFree = (hero: EntityCard) => !draft.ids.includes(hero.OId) && !draft.whyNot(hero);
    const friends = this.bench.heroes.filter(isFree).sort((one, other) => other.CP2 - one.CP2);
    const [strongest = others[0]] = friends;
    if (strongest) draft.add(strongest);
    this.UpdateBox();
  }
}
