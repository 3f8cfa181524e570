/** The line-up in which a hero stands up to the thunder: himself, and at most one who goes with him. */

import { handler } from '#engine';
import { CardFormatDefine } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { StageMgr } from '../StageMgr';
import { TipMsg } from '../tips/TipMsg';
import { isLinked } from './formation/Filler';
import { LayFlyFight } from './LayFlyFight';
import { MgrFormation } from './MgrFormation';

const LINE_UP = CardFormatDefine.CardFormatDefine_TEMP_FEISHENG;
const MOST = 2;
const IS_FULL = 100143;
const NO_ASSISTS = 102167;

export class MgrFlyFormation extends MgrFormation {
  /** The hero who rises. */
  private m_Oid = 0;

  openFor(hero: number) {
    this.m_Oid = hero;
    this.Open(LINE_UP, handler(this, this.saved));
  }
  /** The window before the fight saves a line-up as well: it may come while the editor is open already. */
  private saved() {
    if (this.draft.isChanged) this.ChangeFormationType(LINE_UP);
    else this.TurnOff();
  }

  override InitLay() {
    super.InitLay();
    this.uiView!.checkFmtAll.visible = false;
  }
  protected override SetFriends() {
    StageMgr.GetMe().UnMutex(this, LayFlyFight.getMe());
    StageMgr.GetMe().UnMutex(this, GlobalRef.s_CardFlyInfo);
  }

  /** Two fight, and nobody waits to help them. */
  override get showsAssists(): boolean {
    return false;
  }

  override Add(hero: EntityCard, place?: number): boolean {
    if (this.draft.isAssist(hero)) {
      TipMsg.messageLocal(NO_ASSISTS);
      return false;
    }
    if (this.draft.ids.length >= MOST) {
      TipMsg.messageLocal(IS_FULL);
      return false;
    }
    this.dismiss((id) => id !== this.m_Oid);
    return super.Add(hero, place);
  }
  private dismiss(isOut: (hero: number) => boolean) {
    for (const hero of this.draft.everybody) if (isOut(hero.OId)) this.draft.remove(hero);
  }
  /** Who rises stays; even the leader may stay at home. */
  protected override mayLeave({ OId }: EntityCard): boolean {
    return OId !== this.m_Oid;
  }

  /** The strongest goes with him, unless the leader does. */
  override AutoSet() {
    this.dismiss((id) => id !== this.m_Oid && id !== GlobalData.data.LeaderID);
    const friend = this.GetSorted().find(({ Sign }) => !this.draft.families.includes(Sign));
    if (friend) this.Add(friend);
    this.UpdateBox();
  }
  override GetSorted(): EntityCard[] {
    const hero = CardUtils.getCard(this.m_Oid);
    const others = this.filler.fighters().filter(({ OId }) => OId !== this.m_Oid);
    const free = others.filter((one) => !hero || !isLinked([hero], one));
    return free.sort((one, other) => other.CP2 - one.CP2);
  }
}
