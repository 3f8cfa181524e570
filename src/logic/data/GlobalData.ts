/**
 * Access to the player's record for all features: `GlobalData.data.CoinRes.Gold`,
 * `GlobalData.MyLev()`.
 */

import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { stBaseItemInfo } from '#netData';
import { player } from '#utils/player';
import { EntityCardMgr } from '../entity/EntityCardMgr';
import { ClanDataMgr } from './ClanDataMgr';
import type { RecordData } from './RecordData';

export interface Ability {
  FightScore: number;
  Ability?: unknown;
  sysAttrRate?: unknown;
}

export class GlobalData {
  /** Total power of the heroes in the line-up. */
  static Ability: Ability = { FightScore: 0 };

  /** Number of heroes the player has ever had, by stars. */
  private static m_CardStarDic = new Map<number, number>();

  /** The record, which exists before the first manager. */
  static get data(): RecordData {
    return player.record as RecordData;
  }
  /** The player's character; its appearance is in `feature`. */
  static get role() {
    return GlobalData.data.OpCret;
  }

  static get name(): string {
    return LoginDefine.s_LoginRoleStr;
  }
  static get sex(): number {
    return GlobalData.looks?.Feature.sex ?? 0;
  }
  static get VipLev(): number {
    return GlobalData.looks?.btVipLev ?? 0;
  }
  static MyLev(): number {
    return player.record ? GlobalData.data.CoinRes.Lev : 0;
  }
  static GetFScore(): number {
    return GlobalData.Ability.FightScore;
  }
  static get MyClanName(): string {
    return ClanDataMgr.ClanName;
  }

  static UpdateStarDic(counts: readonly stBaseItemInfo[]) {
    GlobalData.m_CardStarDic = new Map(counts.map(({ itemid, itemcount }) => [itemid, itemcount]));
  }
  /** Number of heroes with that many stars the player has ever had. */
  static GetHisCardStarNum(star: number): number {
    return GlobalData.m_CardStarDic.get(star) ?? 0;
  }
  /** Number of heroes the player has now with at least that many stars. */
  static GetCardStarNum(star: number): number {
    const { maxStar, CardStarDic } = EntityCardMgr.getMe();
    let count = 0;
    for (let one = star; one <= maxStar; one++) count += CardStarDic.get(one) ?? 0;
    return count;
  }

  private static get looks() {
    return player.record && GlobalData.role.feature;
  }
}
