/** The war god season: current stage, matches, and buttons to everything else. */

import { handler } from '#engine';
import { ATTACK } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { endOfStage, groupOn, ROUND, SEASON, STAGES, Stage } from '#logic/entity/warGod';
import { GetLB } from '#logic/tables/CmnTable';
import type {
  pbSyncWGFPeriodInfo,
  pbWGFFieldPeriodInfo,
  pbWGFFightInfo,
  pbWGFNoticeToGS,
  pbWGFQueryMyLog,
  pbWGFSyncSeasonChampion,
  pbWGFSyncVersusInfoToGS,
  pbWGFSyncVersusResult,
} from '#netData';
import { dayOf } from '#utils/calendar';
import { chinaDate } from '#utils/chinaDate';
import { SECOND } from '#utils/ms';
import { serverNow, serverSeconds } from '#utils/player';
import { playerName } from '#utils/playerName';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { PanelIntro } from '../tips/PanelIntro';
import { LayCYBets } from './LayCYBets';
import { LayCYFightAgainst } from './LayCYFightAgainst';
import { LayCYLog } from './LayCYLog';
import { LayCYOpenBet } from './LayCYOpenBet';
import { LayCYPrizes } from './LayCYPrizes';
import { LayCYTop } from './LayCYTop';
import { LayCYVsInfo } from './LayCYVsInfo';
import { groupName, periodName } from './warGodMatches';

/**
 * Receives the messages of the season, keeps its stage, matches and champions, and offers them to
 * other screens through getters. The page is drawn from this state in a chain: draw builds the row
 * of stages and calls drawGroup, which shows the last champion and calls drawStage for the texts
 * and countdowns. The state is also kept up to date while the page is closed, and a login reset
 * clears it.
 */
const Text = { date: 101730, nobody: 100318, rules: 261013 };
const BETS = 1;
const TALL = 300;
/**
 * Parts of the medal file names for stages before, at and after the current one.
 */
const [PAST, NOW, LATER] = ['jade', 'red', 'ink'];
/** Number of visible stages, with the current one in the middle. */
const IN_VIEW = 6;

export class MgrCyMain extends MgrCmn<Views['wushentanzhu']> {
  override readonly opensWith = FunctionID.FID_WGOD;
  /**
   * Undefined before the first 31.105 and after a login reset. The period is then 0, no betting is
   * open, and draw does nothing.
   */
  private season: pbSyncWGFPeriodInfo | undefined;
  /** Matches of the current stage by group. */
  private readonly rounds = new Map<number, readonly pbWGFFightInfo[]>();
  private champions: pbWGFSyncSeasonChampion | undefined;
  /**
   * Runs to the start or end of the selected stage, while ofRound runs to the fights of the
   * current round.
   */
  private readonly ofStage = new TimerOfSvr(TimerCountType.CTT_Down, true, '[hh]:[mm]:[ss]');
  private readonly ofRound = new TimerOfSvr(TimerCountType.CTT_Down, true, '[hh]:[mm]:[ss]');

  constructor() {
    super(view('wushentanzhu'));
  }
  override MgrInit() {
    this.ofStage.ListenFun = handler(this, (_ms: number, text: string) => {
      if (this.isOpen) this.uiView!.labTime.text = text;
    });
    this.ofRound.ListenFun = handler(this, (_ms: number, text: string) => {
      if (this.isOpen) this.uiView!.labTime2.text = text;
    });
    // Created early because they have to receive messages from the start.
    LayCYTop.getMe();
    LayCYBets.getMe();
  }
  protected override takes(): Takes {
    return {
      '31.105': this.syncSeason,
      '31.107': this.syncRound,
      '31.109': this.syncResults,
      '31.111': ({ fightinfos }: pbWGFQueryMyLog) => {
        // The log was requested by a tap on this page. If the page has been left since, the answer
        // is ignored.
        if (this.isOpen) LayCYLog.getMe().open(fightinfos);
      },
      '31.114': this.announce,
      '31.116': this.syncChampions,
      GoResetLogin: this.forget,
    };
  }
  private forget() {
    this.season = this.champions = undefined;
    // Otherwise new results could be merged into matches from the former login.
    this.rounds.clear();
  }

  // ---- used by other screens --------------------------------------------------------------------

  GetPeriodStr(period: number): string {
    return periodName(period);
  }
  get period(): number {
    // 0 lies before the first stage, as stages count from 1.
    return this.season?.period ?? 0;
  }
  /**
   * The server's group, which is fixed for a whole season although it depends on the server's age.
   */
  get ownGroup(): number {
    const now = serverSeconds();
    // End of this season's rest stage in seconds. Without a season, the current time stands in for
    // its start.
    const restEnds = (this.season?.seasonstarttime ?? now) + endOfStage(Stage.REST);
    // The latest end of a rest that has already passed. While this season's rest is still running,
    // that is the one a whole season earlier.
    const since = restEnds > now ? restEnds - SEASON : restEnds;
    // Takes the server's age back to that day. With an age of 40 days and a rest that ended 3 days
    // ago it is 40 - 3 = 37, and tomorrow 41 - 4 = 37 again, so the group doesn't change.
    return groupOn(GlobalData.data.SvrOpenDay - (dayOf(now) - dayOf(since)));
  }
  GetRoundData(group: number): pbWGFFieldPeriodInfo | undefined {
    return this.season?.fieldinfos.find(({ belongtype }) => belongtype === group);
  }
  get isBetting(): boolean {
    // The subperiod alone isn't enough: bets are open only from FIRST_OF_LAST on. Group 0 stands
    // for all groups.
    return this.period >= Stage.FIRST_OF_LAST && this.GetRoundData(0)?.subperiod === BETS;
  }
  /** Time until the round's fights in ms. */
  get untilFights(): number {
    const { roundindex = 0, roundstarttime = 0 } = this.GetRoundData(0) ?? {};
    // Round 0 means that there is no round, so no time is left. If ROUND were 600, a start at 1000
    // seen at 1500000 ms would leave 1600000 - 1500000 = 100000 ms. Once the fights are due, the
    // result is 0.
    return roundindex ? Math.max(0, (roundstarttime + ROUND) * SECOND - serverNow()) : 0;
  }
  /** The champion of a group in the last season. */
  championOf(group: number) {
    // The last entry is the newest season. LayCYTop shows the same seasons in reverse.
    const last = this.champions?.championinfo.at(-1)?.championinfos ?? [];
    // A group can have a champion in each of its two lists, so issupreme is needed to single one
    // out.
    return last.find((one) => one.belongtype === group && one.issupreme);
  }

  // ---- server messages --------------------------------------------------------------------------

  private syncSeason(season: pbSyncWGFPeriodInfo) {
    // Has to run before the season is replaced, because followStage compares the selected tab with
    // the old period.
    if (this.season && season.period !== this.period) this.followStage();
    this.season = season;
    this.forgetPast();
    this.draw();
    GlobalRef.s_KF_City.drawStage();
    // The season's start plus the stage gives a number that differs from one stage to the next.
    if (this.isBetting) LayCYOpenBet.getMe().Open(season.seasonstarttime + season.period);
  }
  /** Matches of the new stage may have arrived before it. */
  private forgetPast() {
    // The first match decides for its whole group, and an empty group is dropped as well. Clearing
    // the whole map would lose matches that came early. Deleting from a Map during iteration is
    // allowed.
    for (const [group, [match]] of this.rounds) {
      if (match?.period !== this.period) this.rounds.delete(group);
    }
  }
  /** If the current stage is selected, moves the selection on with it. */
  private followStage() {
    const tab = this.uiView?.tabPeriod;
    // Tabs count from 0 and stages from 1. The -1 makes draw select the new stage and scroll to
    // it, while a tab that the player chose himself stays.
    if (tab?.selectedIndex === this.period - 1) tab.selectedIndex = -1;
  }
  private syncRound({ belongtype, versusInfos }: pbWGFSyncVersusInfoToGS) {
    this.rounds.set(belongtype, versusInfos);
    this.draw();
  }
  /** Results may arrive in several parts. */
  private syncResults({ belongtype, results }: pbWGFSyncVersusResult) {
    // Without known matches there is nothing to merge into, and the results have no effect.
    const known = this.rounds.get(belongtype) ?? [];
    // Matches with a result are copied, not changed, so a match page that holds the old object
    // needs the renew below. Those without a result in this part stay as they are.
    const now = known.map((match) => {
      const result = results.find(({ fightid }) => fightid === match.fightid);
      return result ? { ...match, sectioninfos: result.resultinfos } : match;
    });
    this.rounds.set(belongtype, now);
    LayCYVsInfo.getMe().renew(now);
    this.draw();
  }
  private syncChampions(champions: pbWGFSyncSeasonChampion) {
    this.champions = champions;
    LayCYTop.getMe().sync(champions);
    this.draw();
  }

  /** Announces something about a player and his group. */
  private announce({ noticeid: nID, belongtype, playername }: pbWGFNoticeToGS) {
    // A notice without a row in the table is ignored.
    if (!GetLB('gonggao_cp').find(nID)) return;
    const details = { szSrcName: [playername], nParam: [belongtype], BoardItems: [], onlyids: [] };
    GlobalRef.s_NoticeMgr.SyncNotice({ nID, ...details });
  }

  // ---- the page ---------------------------------------------------------------------------------

  override InitLay() {
    const { tabWb, tabPeriod } = this.uiView!;
    tabWb.selectHandler = handler(this, this.drawGroup);
    tabPeriod.selectHandler = handler(this, this.drawStage);
  }
  override BeforeTurnOn() {
    this.uiView!.tabWb.selectedIndex = this.ownGroup;
    // Makes draw select the current stage at each opening instead of the one last looked at.
    this.uiView!.tabPeriod.selectedIndex = -1;
    this.draw();
  }
  override Closed() {
    this.ofStage.EndRun();
    this.ofRound.EndRun();
  }

  private draw() {
    // Messages can arrive before the view exists, and the page can be opened before the season is
    // known.
    if (!this.uiView || !this.season) return;
    const { tabPeriod, labSeasonTime } = this.uiView;
    const { period, seasonstarttime: began } = this.season;
    // With period 5, stages 1 to 4 are jade with the winner sign, 5 is red and marked as current,
    // and later ones are ink. From 5 on the sign is 'fight' if periodName has a name for the
    // stage, otherwise 'time'.
    tabPeriod.array = Array.from({ length: STAGES }, (_, at) => {
      const stage = at + 1;
      const colour = stage < period ? PAST : stage === period ? NOW : LATER;
      return {
        medal: `ui/baseImg/medal_${colour}.png`,
        sign: {
          skin: `ui/signs/${stage < period ? 'winner' : periodName(stage) ? 'fight' : 'time'}.png`,
        },
        name: GetLB('godfightsaicheng_cp').getDetail(stage)!.name,
        now: { visible: stage === period },
      };
    });
    // Only without a selection, so that a redraw after a message doesn't move the player's choice
    // or scroll position.
    if (tabPeriod.selectedIndex < 0) {
      tabPeriod.selectedIndex = period - 1;
      // With 6 in view, stage 2 gives 2 - 1 - 3 = -2, which becomes 0. Near the end the position
      // is capped at STAGES - 6, so that the row stays filled.
      tabPeriod.scrollTo(Math.max(0, Math.min(STAGES - IN_VIEW, period - 1 - IN_VIEW / 2)));
    }
    const date = (time: number) => chinaDate(LT(Text.date), time * SECOND);
    labSeasonTime.text = `${date(began)}-${date(began + SEASON)}`;
    this.drawGroup();
  }

  private get group(): number {
    // No selection counts as group 0.
    return Math.max(0, this.uiView!.tabWb.selectedIndex);
  }
  private drawGroup() {
    const lay = this.uiView!;
    const champion = this.championOf(this.group);
    // The former figure has to go first, or a new one would be added on top of it with every draw.
    lay.Model.destroyChildren();
    if (champion) {
      const model = FeatureUtils.getCosModelID(champion.bodyid, true);
      lay.Model.addChild(FeatureUtils.getFigure(model, TALL));
    }
    lay.labLast.text = champion ? `上届武神 ${playerName(champion.name)}` : LT(Text.nobody);
    this.drawStage();
  }
  /** Description and duration of the selected stage. */
  private drawStage() {
    const lay = this.uiView!;
    const stage = lay.tabPeriod.selectedIndex + 1;
    const row = GetLB('godfightsaicheng_cp').find(stage);
    // Without a row for the selected stage or without a season, the labels stay as they are.
    if (!row || !this.season) return;
    const isNow = stage === this.period;
    const isLater = stage > this.period;
    // A later stage counts down to its start, which is the end of the stage before it. Any other
    // counts to its own end.
    const until = endOfStage(isLater ? stage - 1 : stage);
    const left = (this.season.seasonstarttime + until) * SECOND - serverNow();
    lay.labjieduan.text = `${groupName(this.group)}-${row.name}`;
    lay.htmlDesc.innerHTML = cStr(row.desc, '#5c3b38', 26);
    lay.imggameing.visible = isNow;
    lay.imgend.visible = stage < this.period;
    lay.labdaojishi.text = isLater ? '距离开始' : '本阶段剩余';
    // The dashes remain if no timer is started below. Otherwise its ticks replace them.
    lay.labTime.text = '--';
    lay.labTime2.text = '--';
    // A past stage has no time left. Its timer has to be stopped, or the countdown of the tab
    // selected before would go on writing into labTime.
    if (left > 0) this.ofStage.StartRun(left);
    else this.ofStage.EndRun();
    // The round's countdown belongs to the current stage only, and is left out when there is no
    // round or its fights are due.
    if (isNow && this.untilFights) this.ofRound.StartRun(this.untilFights);
    else this.ofRound.EndRun();
  }

  protected override taps(): Taps<'wushentanzhu'> {
    return {
      btnDazen: () => {
        // Without data for the group the round is 0, so openFor doesn't count a round of the
        // current final as drawn.
        const { roundindex = 0 } = this.GetRoundData(this.group) ?? {};
        LayCYFightAgainst.getMe().openFor(this.group, this.period, roundindex);
      },
      btnFmt: () => GlobalRef.s_FormationMgr.Open(ATTACK),
      btnRecord: () => this.send2svr('31.111', {}),
      btnTop: () => LayCYTop.getMe().TurnOn(),
      btnRank: () => LayCYPrizes.getMe().TurnOn(),
      btnIntro: () => PanelIntro.getMe().showDesc(Text.rules),
    };
  }
}
