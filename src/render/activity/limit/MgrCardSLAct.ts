/**
 * The trials around a new hero. The hero's own has chapters, unlocked day by day, with chests for
 * completed stages. The guild's trial has a difficulty that the player selects before the first
 * stage.
 */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import {
  chapterAfter,
  DIFFICULTY,
  guildPrize,
  guildStages,
  helpOf,
  leadOf,
  TrialAsk,
} from '#logic/entity/heroTrial';
import { thingsOf } from '#logic/entity/ItemTool';
import { resPath } from '#logic/loader/resTypes';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbClanTrialSync, stSyncHerobattleData } from '#netData';
import type { Goods } from '#utils/pairs';
import { serverSeconds } from '#utils/player';
import { StrUtils } from '#utils/StrUtils';
import { DAY } from '#utils/seconds';
import { type Taps, type Views, view } from '#views';
import { TipBox } from '../../msgBox/TipBox';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipMsg } from '../../tips/TipMsg';
import { ManagerCardTableRwd } from '../ManagerCardTableRwd';
import { MgrActBase } from '../MgrActBase';
import { claim } from '../packGifts';
import { MgrSetFormationLay } from './MgrSetFormationLay';
import { NewCardFightDetail } from './NewCardFightDetail';

const Text = { heroRules: 280200, guildRules: 280201, notYet: '先过上一关' } as const;
/**
 * Error code that is shown as if the server had refused a '28.191' request.
 */
const NO_GUILD = 13;

/** The two trials, by tab. */
const Trial = { HERO: 0, GUILD: 1 } as const;

/** A stage as shown on its card. */
interface Shown {
  /**
   * Index of the stage's row, which is handed to the line-up editor when the player taps the card.
   */
  index: number;
  name: string;
  brings: Goods;
  /** Completed, the next one, or locked with the reason. */
  state: 'won' | 'next' | { opens: string };
  /** Whether its reward was received, by default with the stage completed. */
  isRewarded?: boolean;
}

/**
 * Both trials share one page. FightType tells which one is shown, and the drawing, the arrows and
 * the start of a fight depend on it. Hero progress arrives with '28.107', the guild's with
 * '28.190'. drawChapter and drawTeam turn either into Shown entries, and drawStages puts these on
 * the cards.
 */
export class MgrCardSLAct extends MgrActBase<Views['wujiangshilian']> {
  static override readonly page = { group: Group.AD_SOMENEWCARD, kind: Kind.CardSL };

  /** The last completed stage, and the displayed chapter. */
  private won = 0;
  private chapter = 1;

  /**
   * Undefined until the first '28.190'. Until then FightType is the hero's trial, so the guild's
   * drawing code isn't reached.
   */
  private guild: pbClanTrialSync | undefined;
  /** Difficulty selected for the next run. */
  private chosen: number = DIFFICULTY.first;

  constructor() {
    super(view('wujiangshilian'));
  }

  protected override takes(): Takes {
    return { ...super.takes(), '28.107': this.SyncData, '28.190': this.SyncTeam };
  }
  private SyncData({ nIndex }: stSyncHerobattleData) {
    this.won = nIndex;
    // A sync also moves the display to the reached chapter, even if the player was looking at
    // another one.
    this.chapter = this.reached;
    this.refresh();
  }
  private SyncTeam(told: pbClanTrialSync) {
    this.guild = told;
    this.refresh();
  }

  /** The chapter that the player has reached. */
  get reached(): number {
    return chapterAfter(this.won);
  }

  // ---- used by the line-up ----------------------------------------------------------------------

  /** The selected trial. */
  get FightType(): number {
    // The view may not exist yet, as others can read this before the page is opened. Without a
    // view, or while the guild's trial isn't open, the hero's trial is the answer.
    const { tabType } = this.uiView ?? {};
    return this.guild?.funcopen && tabType?.selectedIndex === Trial.GUILD
      ? Trial.GUILD
      : Trial.HERO;
  }
  /** Number of completed stages in the guild trial's current run. */
  get FightIdx(): number {
    return this.guild?.nowIndex ?? 0;
  }
  /** Difficulty of the guild trial's current run, or the selected one before the first fight. */
  private get difficulty(): number {
    // Uses || because a nowLevel of 0 means that no run has begun, and then the player's choice
    // has to count. With ?? the 0 would be taken as the difficulty.
    return this.guild?.nowLevel || this.chosen;
  }

  // ---- open and close ---------------------------------------------------------------------------

  override InitLay() {
    this.uiView!.tabType.selectHandler = handler(this, this.refresh);
  }
  override Opened() {
    // The tab is restored first, because FightType reads its selected index and what follows
    // depends on that.
    this.uiView!.tabType.showLast();
    super.Opened();
  }
  protected override ask() {
    super.ask();
    // The guild's state is requested while the page is open. A call with the page closed sends
    // just what the base class asks for.
    if (this.isOpen) this.send2svr('28.191', { opt: TrialAsk.state });
  }
  protected override taps(): Taps<'wujiangshilian'> {
    const isGuild = this.FightType === Trial.GUILD;
    return {
      btnPre: () => this.step(-1),
      btnNext: () => this.step(1),
      btnIntro: () => PanelIntro.getMe().showDesc(isGuild ? Text.guildRules : Text.heroRules),
      btnDetail: () => this.asMember(() => NewCardFightDetail.getMe().TurnOn()),
      // The progress of a run is lost with a reset, so the request is handed to a question box
      // instead of being sent at the tap.
      BtnReverse: () => TipBox.STip('放下这一轮的进度，重新选难度？', handler(this, this.reset)),
      boxHelp: this.tellHelp,
    };
  }
  private reset() {
    this.send2svr('28.191', { opt: TrialAsk.reset });
  }
  /** Tells the player immediately if they aren't in a guild. */
  private asMember(act: () => void) {
    // A negative ClanPower stands for a player without a guild. For such a player the action isn't
    // run at all.
    if (ClanDataMgr.ClanPower >= 0) act();
    else TipMsg.StrErr('28.191', NO_GUILD);
  }

  /**
   * Moves the difficulty or the chapter, depending on the tab. There is no range check here:
   * drawStages hides the arrow that would leave the range, so new callers have to keep to the ends
   * themselves.
   */
  private step(by: number) {
    if (this.FightType === Trial.GUILD) this.chosen += by * DIFFICULTY.step;
    else this.chapter += by;
    // Redraws directly, since nothing but the display has changed.
    this.DrawUI();
  }

  // ---- drawing ----------------------------------------------------------------------------------

  protected override get title(): string {
    return this.FightType === Trial.GUILD ? '公会试炼' : super.title;
  }
  override DrawUI() {
    const { tabType, imgTip0, listTask, TeamBox } = this.uiView!;
    const isGuild = this.FightType === Trial.GUILD;
    // The tab needs both the trial to be open and the player to have the guild function.
    tabType.visible = !!this.guild?.funcopen && GlobalRef.s_FOpen.FunOK(FunctionID.FID_Clan);
    imgTip0.visible = this.rewards.some(({ canGet }) => canGet);
    TeamBox.visible = isGuild;
    listTask.visible = !isGuild;
    this.drawHelp();
    // drawTeam reads this.guild without a check. That holds because FightType is the guild's only
    // when this.guild exists.
    if (isGuild) this.drawTeam();
    else this.drawChapter();
  }
  private drawHelp() {
    const { HeadImg, BmpNum } = this.uiView!;
    // The portrait is that of the lead hero in the table's first row, whichever chapter is
    // displayed.
    const { template } = leadOf(CmnTable.GetLBList('shilianins_cp')[0]!);
    HeadImg.skin = resPath('icon', GetLB('cards_cp').getDetail(template)!.icon);
    // Without a helper among the player's cards, the level shown is the one for 0.
    BmpNum.text = `助力${StrUtils.ToLev(this.help?.Lev ?? 0)}`;
  }
  private get help() {
    return helpOf(EntityCardMgr.getMe().Cards.map(({ CardID }) => CardID));
  }
  private tellHelp() {
    const { help } = this;
    TipMsg.message(help ? `你也认识他，大家的${help.desc}。` : '召唤到他，大家在试炼里会更强。');
  }

  /**
   * Draws the cards of either trial. The pair tells whether the back and forward arrows are shown.
   */
  private drawStages(title: string, [canGoBack, canGoOn]: [boolean, boolean], all: Shown[]) {
    const { Nowcount, btnPre, btnNext, listStage } = this.uiView!;
    Nowcount.text = title;
    btnPre.visible = canGoBack;
    btnNext.visible = canGoOn;
    // The default for isRewarded reads state, so state has to stand before it in this pattern. The
    // hero's trial relies on the default, while the guild's passes its own value.
    listStage.array = all.map(({ index, name, brings, state, isRewarded = state === 'won' }) => {
      const clickHandler = handler(this, this.arrange, [index]);
      // Of the possible states only the locked one is an object, and it carries the text for the
      // card.
      const isLocked = typeof state === 'object';
      return {
        light: { visible: state === 'next' },
        ground: { visible: state !== 'next', skin: `ui/baseImg/row${isLocked ? '_pale' : ''}.png` },
        name,
        thing: { dataSource: thingsOf(brings)[0], alpha: isRewarded || isLocked ? 0.6 : 1 },
        had: { visible: isRewarded },
        fight: { visible: state === 'next', clickHandler },
        again: { visible: state === 'won', clickHandler },
        off: { visible: isLocked, label: isLocked ? state.opens : '' },
      };
    });
  }
  /** Opens the line-up editor, which starts the fight. */
  private arrange(index: number) {
    // Stops here if a fight is already there to be opened, so no second line-up is started over
    // it.
    if (GlobalRef.s_heroTrialField.OpenByFighting()) return;
    const open = () => MgrSetFormationLay.getMe().open(index, this.FightType);
    // Membership is checked for the guild's trial alone. The hero's trial is open to players
    // without a guild.
    if (this.FightType === Trial.GUILD) this.asMember(open);
    else open();
  }

  // ---- hero's trial -----------------------------------------------------------------------------

  /** Days since the event began. */
  private get day(): number {
    const { begintime } = this.m_AcInfo;
    // Whole days, starting at 0: the first 24 hours give 0, and 50 hours after the start give 2.
    // An event without a start time counts as day 0.
    return begintime ? Math.floor((serverSeconds() - begintime) / DAY) : 0;
  }

  private drawChapter() {
    const rows = GetLB('shilianins_cp').where({ chapter: this.chapter });
    // The forward arrow depends on the table alone, so the player can look at chapters that aren't
    // reached yet.
    const hasNext = GetLB('shilianins_cp').where({ chapter: this.chapter + 1 }).length > 0;
    const stages = rows.map((row) => this.shownStage(row));
    this.drawStages(rows[0]!.Section, [this.chapter > 1, hasNext], stages);
    this.drawChests();
  }
  private shownStage({ index, txt: name, rwd: brings, openDay }: Row<'shilianins_cp'>): Shown {
    const shown = { index, name, brings };
    // Completed stages are settled first, so neither the day nor the order can lock them again.
    if (index <= this.won) return { ...shown, state: 'won' };
    // openDay counts from 0 and the text from 1: a stage with openDay 2 opens when day is 2 and is
    // announced for day 3.
    if (this.day < openDay) return { ...shown, state: { opens: `第${openDay + 1}天开启` } };
    // With won at 4, stage 5 is next and stage 6 asks for the stage before it. Stage 5 gets this
    // far only if its day has come.
    return { ...shown, state: index === this.won + 1 ? 'next' : { opens: Text.notYet } };
  }

  private drawChests() {
    const goals = this.rewards.sort((one, other) => one.tpl.param1 - other.tpl.param1);
    // The points are completed stages, the same measure as each chest's need. A tap on a ready
    // chest claims it, and a tap on any other shows the list of goals.
    this.uiView!.listTask.dataSource = {
      points: this.won,
      chests: goals.map((goal) => ({
        need: goal.tpl.param1,
        state: goal.hasGet ? 'done' : goal.canGet ? 'ready' : 'wait',
        act: goal.canGet
          ? handler(null, claim, [goal.tpl, 0])
          : handler(this, this.showGoals, [false]),
      })),
    };
    // Hands the new state to the rewards window after each drawing. The flag tells this apart from
    // a tap on a chest, which passes false.
    this.showGoals(true);
  }
  private showGoals(refresh: boolean) {
    const title = '试炼好礼';
    ManagerCardTableRwd.getMe().OpenLay(this.rewards, this.won, title, '', refresh);
  }

  // ---- guild's trial ----------------------------------------------------------------------------

  private drawTeam() {
    const { nowLevel, nowIndex, topLevel, topIndex, prizeTakenInfo } = this.guild!;
    const { difficulty } = this;
    // The itemid of an entry is used as a stage number here, and its count tells how much of that
    // stage's reward was taken.
    const taken = new Map(prizeTakenInfo.map(({ itemid, itemcount }) => [itemid, itemcount]));
    const stages = guildStages(difficulty).map(({ index, stage, txt: name, rwd }): Shown => {
      // What is still to be had from the stage at this difficulty. If nothing is left, the card
      // shows the full reward as received, even for a stage that isn't completed in the current
      // run.
      const left = guildPrize(stage, difficulty, taken.get(stage));
      const isNext = stage === nowIndex + 1;
      // With nowIndex at 2, stages 1 and 2 are won, 3 is next, and 4 and later are locked.
      const state = stage <= nowIndex ? 'won' : isNext ? 'next' : { opens: Text.notYet };
      const isRewarded = !left.length;
      return { index, name, brings: isRewarded ? rwd : left, state, isRewarded };
    });
    const [isEasiest, isHardest] = [difficulty <= DIFFICULTY.first, difficulty >= DIFFICULTY.last];
    // The difficulty is fixed as soon as a run has one. From then on both arrows are hidden, and
    // the reset button is enabled instead.
    const canChoose = !nowLevel;
    const title = `难度${difficulty}`;
    this.drawStages(title, [canChoose && !isEasiest, canChoose && !isHardest], stages);
    const { LevLabel, BtnReverse } = this.uiView!;
    // A topLevel of 0 means that there is no best result yet.
    LevLabel.text = topLevel ? `难度${topLevel} 第${topIndex}关` : '还没有成绩';
    BtnReverse.disabled = canChoose;
  }
}
