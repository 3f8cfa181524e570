/** The guild's main page: name, funds and notice, and houses that lead to all guild activities. */

import { classOf } from '#classes';
import { handler, type Node } from '#engine';
import type { ClanBattleStat } from '#enmu/clan';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { TimerCountType, VipAddTime } from '#enmu/type';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { GlobalData } from '#logic/data/GlobalData';
import { GetLB } from '#logic/tables/CmnTable';
import type {
  stCertGetApplyPlayerRet,
  stCertSendClanEventsMsgRet,
  stCertSendClanMsgRet,
  stClanGiveTimes,
} from '#netData';
import { playerName } from '#utils/playerName';
import { cStr } from '#utils/RichTextUtils';
import { LT, StrUtils } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { PanelIntro } from '../tips/PanelIntro';
import { PanelClanDonate } from './PanelClanDonate';
import { PanelClanList } from './PanelClanList';
import { PanelClanMember } from './PanelClanMember';
import { PanelClanNotice } from './PanelClanNotice';
import { PanelClanRank } from './PanelClanRank';

const RULES = 200719;
/** Message type of "6.1" for players who have left their guild. */
const IS_OUT = 90;
/** Results of founding a guild, and of changes of its notice, jobs and rules. */
const CHANGED = [18, 23, 51, 73];
/** Shop for guild points, and its page in the mall. */
const SHOP = 4;
const POINTS = 1;

const SIGNED_UP = 1;
/** Labels of the guild war's phases. */
const PHASES = [102042, 100011, 200979];
const IS_ON = 101983;

/** Maximum number of news items below the notice. */
const NEWS = 3;
/** Longer notices are shown without news: on small screens, both would cover the hall. */
const LONG = 100;
const WORDS = '#7a5140';
/** Height around notice and news, and minimum height of the sheet. */
const SHEET = { around: 116, least: 182 };

type Court = Views['guildNEW'];
/** Buttons with their pressed pictures. */
const houses = [
  ['btnMember', 'btnMember1'],
  ['btnBoss', 'btnBoss1'],
  ['btnClanBattle', 'btnClanBattle1'],
  ['btnQuest', 'btnQuest1'],
  ['btnSkill', 'btnSkill1'],
  ['btnFm', 'btnFm1'],
  ['btnShop', 'btnShop1'],
] as const satisfies [keyof Court, keyof Court][];
/** Houses that unlock later than the guild itself. */
const laterHouses = [
  ['btnBoss', FunctionID.FID_CBoss],
  ['btnClanBattle', FunctionID.FID_CBattle],
  ['btnFm', FunctionID.FID_FM],
] as const satisfies [keyof Court, number][];

/** Names on the banner up to this length use the large font. */
const SHORT = 8;
const [LARGE, SMALL] = [42, 32];

export class ManagerClan extends MgrCmn<Court> {
  override readonly opensWith = FunctionID.FID_Clan;
  private applicants: stCertGetApplyPlayerRet['msg'] = [];
  private news: stCertSendClanEventsMsgRet['msg'] = [];
  private warTimer: TimerOfSvr | undefined;
  private isUnfolded = true;

  constructor() {
    super(view('guildNEW'));
  }

  protected override takes(): Takes {
    return {
      '2.47': this.askAsMember,
      '6.1': ({ btType }) => {
        if (btType === IS_OUT) this.forget();
      },
      '6.8': this.updateApplyList,
      '6.29': this.takeGuild,
      '6.36': ({ member }) => {
        ClanDataMgr.ClanPower = member?.btClanPower ?? -1;
        if (this.isOpen) this.DrawUI();
      },
      '6.37': ({ onlyId }) =>
        this.updateApplyList({ msg: this.applicants.filter(({ onlyid }) => onlyid !== onlyId) }),
      '6.50': this.takeNews,
      '6.90': this.updateGiveTimes,
      UIE_ConInited: this.ChkRD,
      GoResetLogin: this.forget,
    };
  }

  protected override results(): Results {
    return { '6.1': ({ dwRet }) => CHANGED.includes(dwRet) && this.ask() };
  }

  // ---- server messages --------------------------------------------------------------------------

  /** Requests the guild and the player's membership. */
  private ask() {
    if (this.isUnlocked) this.send2svr('6.28');
  }
  /** Not every server sends the guild at login, and players without one would be refused. */
  private askAsMember() {
    if (ClanDataMgr.ClanDB || GlobalData.role.feature?.dwGuildId) this.ask();
  }

  private takeGuild(guild: stCertSendClanMsgRet) {
    // The player was removed while disconnected.
    if (ClanDataMgr.ClanDB && !ClanDataMgr.guildIn(guild)) this.forget();
    ClanDataMgr.ClanData = guild;
    if (this.isOpen) {
      this.send2svr('6.54');
      this.DrawUI();
    }
    this.ChkRD();
  }

  private forget() {
    this.applicants = [];
    this.news = [];
    ClanDataMgr.dispose();
    // Not in `dispose`, which also runs when the player asks to leave: a war may prevent that.
    GlobalRef.s_ClanChat.ClanDispose();
  }

  private updateApplyList({ msg }: Pick<stCertGetApplyPlayerRet, 'msg'>) {
    this.applicants = msg;
    this.ChkRD();
  }
  private updateGiveTimes(times: stClanGiveTimes) {
    ClanDataMgr.GiveTime = times;
    this.ChkRD();
  }
  private takeNews({ msg }: stCertSendClanEventsMsgRet) {
    this.news = msg;
    if (this.isOpen) this.drawNotice();
  }

  /** Requests to replace an absent leader. */
  sendTanHe() {
    this.send2svr('6.24');
  }

  // ---- opening and closing ----------------------------------------------------------------------

  /** Players without a guild see the list of guilds instead. */
  override CanOpen(): boolean {
    if (!super.CanOpen()) return false;
    if (ClanDataMgr.ClanName) return true;
    PanelClanList.getMe().TurnOn();
    return false;
  }

  override InitLay() {
    const lay = this.uiView!;
    const dots = [
      [lay.imgTipApply, RedEm.RedEm_Clan51],
      [lay.imgTipSkill, RedEm.RedEm_Clan3],
      [lay.imgTipBoss, RedEm.RedEm_Clan4],
      [lay.imgTipDonate, RedEm.RedEm_Clan7],
      [lay.imgTipQuest, RedEm.RedEm_Clan8],
      [lay.imgTipCB, RedEm.RedEm_Clan9],
      [lay.imgTipFm, RedEm.RedEm_Clan12],
    ] as const;
    for (const [marker, dot] of dots) RedDotBinder.DBind(marker, dot);
    for (const [house, light] of houses) {
      lay[house].on('press', this, this.shine, [lay[light], true]);
      for (const end of ['release', 'out'] as const) {
        lay[house].on(end, this, this.shine, [lay[light], false]);
      }
    }
  }
  private shine(light: Node, isPressed: boolean) {
    light.visible = isPressed;
  }

  override Opened() {
    const { boxOpenEff, yeEff, yanEff, ani1 } = this.uiView!;
    this.send2svr('6.28');
    for (const box of [boxOpenEff, yeEff, yanEff]) box.removeChildren();
    this.isUnfolded = true;
    ani1.play(0, true);
    this.DrawUI();
    if (!this.warTimer) GlobalRef.s_clanFightEnroll.checkTimer();
  }
  override Closed() {
    this.uiView!.ani1.stop();
  }

  protected override taps(): Taps<'guildNEW'> {
    return {
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
      btnNotice: () => PanelClanNotice.getMe().TurnOn(),
      btnMember: () => PanelClanMember.getMe().TurnOn(),
      btnList: () => PanelClanRank.getMe().TurnOn(),
      btnDonate: () => PanelClanDonate.getMe().TurnOn(),
      btnBoss: () => GlobalRef.s_ClanBoss.TurnOn(),
      btnClanBattle: () => GlobalRef.s_clanFightEnroll.TurnOn(),
      btnQuest: () => GlobalRef.s_ClanTask.TurnOn(),
      btnSkill: () => GlobalRef.s_ClanSkill.TurnOn(),
      btnFm: () => GlobalRef.s_fm.TurnOn(),
      btnShop: () => classOf('MgrShop').getMe().OpenType(POINTS, SHOP),
      jtbtn: this.fold,
    };
  }

  // ---- drawing ----------------------------------------------------------------------------------

  override drawLocks() {
    for (const [house, feature] of laterHouses) {
      const plate = this.uiView![house].getChildByName('plate')!;
      plate.getChildByName('lock')!.visible = !GlobalRef.s_FOpen.FunOK(feature);
    }
  }

  private DrawUI() {
    const { ClanDB: guild, ClanData: detail } = ClanDataMgr;
    if (!guild) return;
    const lay = this.uiView!;
    const name = playerName(guild.szName);
    lay.labName.text = name;
    lay.labName.fontSize = name.length > SHORT ? SMALL : LARGE;
    lay.labMaster.text = LT(100496) + playerName(detail!.masterName);
    lay.labLev.text = StrUtils.ToLev(guild.dwLevel);
    const funds = guild.i64CurrentExp;
    const goal = GetLB('clanlev_cp').find(guild.dwLevel + 1)?.money4up;
    lay.labFund.text = goal ? `(${funds}/${goal})` : `(${funds})`;
    lay.proTask.value = goal ? funds / goal : 1;
    lay.btnNotice.visible = ClanDataMgr.ClanPower > 0;
    this.drawNotice();
  }

  /** The sheet grows with its content. */
  private drawNotice() {
    const { htmlNotice, imgSheet, infobox, jtbtn } = this.uiView!;
    const notice = ClanDataMgr.ClanDB?.szNotice ?? '';
    const count = notice.length > LONG ? 0 : NEWS;
    const news = this.news.slice(0, count).map(({ szMSG }) => cStr(`· ${szMSG}`, WORDS, 22));
    htmlNotice.innerHTML = [cStr(LT(200729) + notice, '#5c3b38', 23), ...news].join('<br/>');
    infobox.height = Math.max(SHEET.least, SHEET.around + htmlNotice.textHeight);
    imgSheet.height = infobox.height;
    jtbtn.y = infobox.y + (this.isUnfolded ? infobox.height - 12 : 0);
    this.drawFold();
  }

  private fold() {
    this.isUnfolded = !this.isUnfolded;
    this.drawNotice();
  }
  private drawFold() {
    const { infobox, jiantouimg } = this.uiView!;
    jiantouimg.rotation = this.isUnfolded ? 0 : 180;
    infobox.alpha = this.isUnfolded ? 1 : 0;
    infobox.visible = this.isUnfolded;
  }

  private ChkRD() {
    const limit = GlobalRef.s_SomeMgr.GetVCnt(VipAddTime.VAT_JuanXian);
    const isMember = !!ClanDataMgr.ClanName;
    const canGive = isMember && limit > (ClanDataMgr.GiveTime?.nTimes ?? limit);
    const isAsked = isMember && this.applicants.length > 0;
    RedDotBinder.STip(this, RedEm.RedEm_Clan51, isAsked);
    RedDotBinder.STip(this, RedEm.RedEm_ClanSee, isAsked);
    RedDotBinder.STip(this, RedEm.RedEm_Clan7, canGive);
    RedDotBinder.STip(this, RedEm.RedEm_Clan1, canGive || isAsked);
  }

  // ---- the guild war ----------------------------------------------------------------------------

  /** Shows the guild war's current phase and countdown below the drum. */
  updateMatchTip(isShown: boolean, phase: ClanBattleStat | number, ms: number) {
    const lay = this.uiView;
    if (!lay) return;
    lay.tipEnrollBg.visible = isShown;
    lay.labEnrollTime.color = phase === SIGNED_UP ? '#ffcc69' : '#08ee54';
    lay.labEnrollState.text = LT(PHASES[phase] ?? IS_ON);
    this.warTimer ??= new TimerOfSvr(TimerCountType.CTT_Down);
    this.warTimer.ListenFun = handler(this, this.drawWarTime);
    this.warTimer.StartRun(ms);
  }
  private drawWarTime(ms: number) {
    this.uiView!.labEnrollTime.text = TimerOfSvr.ShowLeftStrBySec(ms);
  }
}
