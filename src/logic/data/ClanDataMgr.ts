/** The player's guild and role in it, kept up to date by the guild feature. */

import { type ClassName, classOf, ifThere } from '#classes';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { RedEm } from '#enmu/RedEm';
import type { stCertSendClanMsgRet, stClanGiveTimes } from '#netData';
import { LT } from '#utils/StrUtils';
import { GlobalRef } from '../cmn/GlobalRef';
import { RenderMgr } from '../cmn/RenderMgr';

/** Panels that close when the player leaves the guild, wherever they were opened. */
const panels: readonly ClassName[] = [
  'PanelClanApplyList',
  'PanelClanNotice',
  'PanelClanMember',
  'PanelClanRank',
  'PanelClanDonate',
  'PanelClanJoinReq',
];

const NONE = -1;

export class ClanDataMgr {
  private static m_CData: stCertSendClanMsgRet | undefined;
  /** The first change of the funds isn't reported to the player. */
  private static _inited = false;

  /** The player's role in the guild; -1 without a guild. */
  static ClanPower = NONE;
  private static m_ClanGTime: stClanGiveTimes | undefined;

  /** Today's donations. */
  static get GiveTime(): stClanGiveTimes | undefined {
    return ClanDataMgr.m_ClanGTime;
  }
  static set GiveTime(donations: stClanGiveTimes) {
    ClanDataMgr.m_ClanGTime = donations;
    ifThere(classOf('PanelClanDonate'))?.getMe().refresh();
  }

  static get ClanData(): stCertSendClanMsgRet | undefined {
    return ClanDataMgr.m_CData;
  }
  static set ClanData(detail: stCertSendClanMsgRet) {
    const funds = detail.Clandb?.i64CurrentExp;
    const before = ClanDataMgr.ClanDB?.i64CurrentExp;
    if (funds !== undefined && before !== undefined) ClanDataMgr.showFundsChange(funds - before);
    ClanDataMgr.m_CData = detail;
    RenderMgr._this.HandlerCmdLogic('gradedClan');

    const joining = ifThere(classOf('PanelClanList'))?.getMe();
    if (!ClanDataMgr.ClanDB || !joining?.isOpen) return;
    joining.TurnOff();
    GlobalRef.s_ClanMgr.TurnOn();
  }

  private static showFundsChange(change: number) {
    if (!change) return;
    if (ClanDataMgr._inited) {
      classOf('TipMsg').message(LT(change > 0 ? 101274 : 101275) + change);
    }
    ClanDataMgr._inited = true;
  }

  /** The guild in a message. Players without one may be sent an empty guild. */
  static guildIn({ Clandb }: stCertSendClanMsgRet) {
    return Clandb?.szName ? Clandb : undefined;
  }
  /** The player's guild. */
  static get ClanDB() {
    const { m_CData } = ClanDataMgr;
    return m_CData && ClanDataMgr.guildIn(m_CData);
  }
  static get CalnId() {
    return ClanDataMgr.ClanDB?.dwID ?? 0;
  }
  static get ClanName() {
    return ClanDataMgr.ClanDB?.szName ?? '';
  }
  static get GetClanLev() {
    return ClanDataMgr.ClanDB?.dwLevel ?? 0;
  }
  static get MemNum() {
    return ClanDataMgr.m_CData?.nNowMember ?? 0;
  }
  static get maxNum() {
    return ClanDataMgr.m_CData?.nMaxMember ?? 0;
  }
  /** Total power of its members. */
  static get CP() {
    return ClanDataMgr.m_CData?.totalScoreVal ?? 0;
  }

  /** The player's contribution points. */
  static get MyContribute() {
    return ResTypeEm.GetOwnResNum(ResTypeEm.RTE_GONGXIAN);
  }

  /** Called when the player has left the guild. */
  static dispose() {
    const { s_ClanBattleMgr, s_clanFightEnroll, s_ClanMgr } = GlobalRef;
    const { s_ClanSkill, s_ClanTask, s_ClanBoss, s_fm } = GlobalRef;
    const war = [s_ClanBattleMgr, s_clanFightEnroll];
    const pages = [...war, s_ClanMgr, s_ClanSkill, s_ClanTask, s_ClanBoss, s_fm];
    ClanDataMgr.m_CData = undefined;
    ClanDataMgr.ClanPower = NONE;
    // Their windows and questions would still offer what only members can do.
    if (pages.some((page) => ifThere(page)?.isOpen)) classOf('StageMgr').GetMe().closeOffers();
    for (const page of pages) ifThere(page)?.TurnOff();
    for (const name of panels) ifThere(classOf(name))?.getMe().TurnOff();
    RenderMgr._this.HandlerCmdLogic('gradedClan');
    GlobalRef.s_ChatMgr.ClanDispose();
    classOf('RedDotBinder').clearTip(RedEm.RedEm_Clan1);
  }
}
