/** What the server tells of the bosses with a price on their heads, and of the player's part in the hunt. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Tried } from '#logic/entity/tries';
import type { Row } from '#logic/tables/CmnTable';
import type { pbRBRank, pbSyncRBInfoBattle2Game, pbSyncRewardBossSelfLogicInfo } from '#netData';

type Boss = Row<'rewardbossbase_cp'>;

export class PlayerRBData {
  private static me: PlayerRBData | undefined;
  static getMe(): PlayerRBData {
    PlayerRBData.me ??= new PlayerRBData();
    return PlayerRBData.me;
  }

  tried: Tried = { used: 0, bought: 0, since: 0 };
  /** All that he has dealt this evening. */
  Damage = 0;
  currentHp = 0;
  /** Who is hunted now, and who comes after him. */
  _Tbl: Boss | undefined;
  _NextTbl: Boss | undefined;
  private ranking: pbRBRank | undefined;
  private rank = 0;

  SetOwnData({
    jointimes: used,
    buytimes: bought,
    lastchangetime: since,
  }: pbSyncRewardBossSelfLogicInfo) {
    this.tried = { used, bought, since };
  }
  SetSvrData(state: pbSyncRBInfoBattle2Game) {
    const { bossgroupindex: group, bosssubgroupindex: sub, currenthp } = state;
    this.currentHp = currenthp;
    this._Tbl = GlobalRef.RBUIMgr.GetLoaderBase(group, sub);
    this._NextTbl = GlobalRef.RBUIMgr.GetLoaderNext(group, sub);
  }
  SetDamage(damage: number) {
    this.Damage = damage;
  }
  SetRankData(ranking: pbRBRank | undefined, rank = 0) {
    this.ranking = ranking;
    this.rank = rank;
  }
  GetRankData(): pbRBRank | undefined {
    return this.ranking;
  }
  /** From 1 on; below it he isn't ranked. */
  getMyRank(): number {
    return this.rank;
  }
}
