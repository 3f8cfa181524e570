/** The gem dungeon: stores the player's progress and shows a chapter of six stages. */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { GemOpDef, MAX_STARS, type Stage, starsIn, wasRewarded } from '#logic/entity/gemDungeon';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbGemInsInfo } from '#netData';
import { type Cell, type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../../base/RedDotBinder';
import { MgrCmn } from '../../MgrCmn';
import type { Chest } from '../../runtime/runtime/ChestBar';
import { PanelIntro } from '../../tips/PanelIntro';
import type { StageState } from './GemCell';
import { LayGemDayReward } from './LayGemDayReward';
import { StarRwdPanel } from './StarRwdPanel';

const RULES = 101837;
/** Storage key of the daily reminder, which a defeat turns off. */
const HINT = 'gemins';
/** Result codes of successful claims. */
const CLAIMED = [0, 1];
/** Gem page of the mall. */
const GEM_SHOP = 2;

/**
 * The server's '13.17' message replaces the whole progress, and the getters derive stars, chapters
 * and limits from it. Claims go out through claim, and a success is entered locally by claimed.
 * Both ways end in changed, which updates the red dots, the map and the two reward windows.
 */
export class MgrGemIns extends MgrCmn<Views['gemins']> {
  override readonly opensWith = FunctionID.FID_GemIns;
  /** The stage whose window is open. */
  data: Stage | undefined;
  /** Stars (as bits) by stage. */
  private done: Record<number, number> = {};
  private info: Pick<pbGemInsInfo, 'firstdoneusecount' | 'dailyprizegetlog' | 'starsprizegetlog'> =
    {
      firstdoneusecount: 0,
      dailyprizegetlog: 0,
      starsprizegetlog: [],
    };
  /** One bit per claimed chapter reward. */
  private chaptersTaken = 0n;
  /** The displayed chapter. */
  private chapter = 1;

  constructor() {
    super(view('gemins'));
  }

  override MgrInit() {
    GlobalRef.m_InsMgr.registerSysMan(FunctionID.FID_GemIns, this, RedEm.RedEm_BaoshiIns);
  }
  protected override takes(): Takes {
    return {
      '13.17': this.SyncGem,
      '28.29': this.ChkRD,
      UIE_ConInited: this.ChkRD,
      UIE_MainPLev: this.ChkRD,
    };
  }

  /** Opens the next chapter after its predecessor was completed. */
  private SyncGem(info: pbGemInsInfo) {
    // Read before the new progress is stored, since the getter computes from done and the
    // comparison below needs the old value.
    const { reached } = this;
    this.info = info;
    this.done = Object.fromEntries(
      info.leveldoneinfos.map(({ insindex, doneinfo }) => [insindex, doneinfo]),
    );
    // Shifts on plain numbers work with 32 bits; a BigInt leaves room for more chapters.
    this.chaptersTaken = BigInt(info.chapterprizegetlog);
    // The map jumps only when the player gets to another chapter. More stars in an old stage leave
    // the chosen chapter displayed.
    if (this.reached !== reached) this.chapter = this.reached;
    this.changed();
  }
  private changed() {
    this.ChkRD();
    if (this.isOpen) this.draw();
    StarRwdPanel.getMe().redraw();
    if (LayGemDayReward.getMe().isOpen) LayGemDayReward.getMe().draw();
  }

  // ---- queries ----------------------------------------------------------------------------------

  /** The next stage to win, one beyond the last if all are won. */
  get curIns(): number {
    // Object keys are strings, hence Number. If stages 1 and 2 are won, the result is 3; with none
    // won, the 0 makes it 1.
    const won = Object.entries(this.done).filter(([, info]) => wasRewarded(info));
    return Math.max(0, ...won.map(([index]) => Number(index))) + 1;
  }
  /** The chapter of the next stage. */
  private get reached(): number {
    // After the last win curIns has no row, so the last chapter is used.
    return this.stageAt(this.curIns)?.chapter ?? this.chapters;
  }
  starsOf(index: number): number {
    return starsIn(this.done[index] ?? 0);
  }
  get CurStarCnt(): number {
    return Object.values(this.done).reduce((sum, info) => sum + starsIn(info), 0);
  }
  get triesText(): string {
    return `今日首通 剩${this.LeftCnt}次`;
  }
  get LeftCnt(): number {
    // With a limit of 3 and two first wins used, 1 is left; a count above the limit gives 0, not a
    // negative number.
    return Math.max(0, GlobalID.getVal(GameValue.gemWinsADay) - this.info.firstdoneusecount);
  }
  get DailyGot(): boolean {
    return !!this.info.dailyprizegetlog;
  }
  get steps(): Row<'baoshixingxing_cp'>[] {
    return CmnTable.GetLBList('baoshixingxing_cp');
  }
  stateOfStep({ index }: Row<'baoshixingxing_cp'>): Chest['state'] {
    // A step's index is both its key and the number of stars it needs. Claimed is checked first,
    // because the stars stay after the claim.
    if (this.info.starsprizegetlog.includes(index)) return 'done';
    return this.CurStarCnt >= index ? 'ready' : 'wait';
  }
  stagesOf(chapter: number): Stage[] {
    return CmnTable.GetLBList('baoshifuben_cp').filter((stage) => stage.chapter === chapter);
  }
  get chapters(): number {
    // Relies on the table being sorted by chapter, since the last row supplies the count.
    return CmnTable.GetLBList('baoshifuben_cp').at(-1)?.chapter ?? 0;
  }
  starsOfChapter(chapter: number): number {
    return this.stagesOf(chapter).reduce((sum, { index }) => sum + this.starsOf(index), 0);
  }
  isChapterTaken(chapter: number): boolean {
    // Chapter 1 is bit 0. If chaptersTaken is 5n, or 101 in binary, chapters 1 and 3 are taken.
    return ((this.chaptersTaken >> BigInt(chapter - 1)) & 1n) === 1n;
  }
  isChapterDue(chapter: number): boolean {
    const stages = this.stagesOf(chapter).length;
    return !this.isChapterTaken(chapter) && this.starsOfChapter(chapter) === stages * MAX_STARS;
  }

  // ---- red dots ---------------------------------------------------------------------------------

  /** Turns the reminder off until tomorrow, or on again. */
  set tip(shows: boolean) {
    CardUtils.saveLocalTip(HINT, shows);
    this.ChkRD();
  }

  ChkRD() {
    const { steps } = this;
    const isDaily = !this.DailyGot && this.CurStarCnt >= (steps[0]?.index ?? 0);
    const isChapter = Array.from({ length: this.chapters }, (_, at) => at + 1).some((chapter) =>
      this.isChapterDue(chapter),
    );
    const isStep = steps.some((step) => this.stateOfStep(step) === 'ready');
    // Only a first win counts here: old stages with missing stars don't raise a red dot.
    const canFight = this.LeftCnt > 0 && this.hasNext;
    const isWaiting = isDaily || isChapter || isStep || canFight;
    RedDotBinder.STip(this, RedEm.RedEm_Baoshi30, isDaily || isChapter);
    RedDotBinder.STip(this, RedEm.RedEm_Baoshi31, isDaily);
    // Only this dot obeys the reminder; the two above show waiting rewards regardless.
    RedDotBinder.STip(this, RedEm.RedEm_BaoshiIns, isWaiting && CardUtils.getLocalTip(HINT));
  }

  /** Whether there are stages left to win. */
  private get hasNext(): boolean {
    return !!this.stageAt(this.curIns);
  }
  private stageAt(index: number): Stage | undefined {
    return GetLB('baoshifuben_cp').find(index);
  }

  // ---- the map ----------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    lay.listSelect.renderHandler = handler(this, this.drawChapter);
    lay.listSelect.selectHandler = handler(this, this.choose);
    RedDotBinder.DBind(lay.imgTipDaily, RedEm.RedEm_Baoshi30);
  }
  override BeforeTurnOn() {
    // drawChapter works from the index alone, so null is enough for each row.
    this.uiView!.listSelect.array = Array(this.chapters).fill(null);
    this.draw();
    // Leaves two chapters before the displayed one in view: chapter 5 scrolls to index 2, which is
    // chapter 3.
    this.uiView!.listSelect.scrollTo(Math.max(0, this.chapter - 3));
  }

  private choose(index: number) {
    // A cleared selection has index -1 and names no chapter.
    if (index < 0) return;
    this.chapter = index + 1;
    this.draw();
  }

  private draw() {
    const lay = this.uiView!;
    // Each of the six cells reads its stage without a check, so a displayed chapter needs six rows
    // in the table.
    const stages = this.stagesOf(this.chapter);
    const { curIns } = this;
    const cells = [lay.gembox0, lay.gembox1, lay.gembox2, lay.gembox3, lay.gembox4, lay.gembox5];
    cells.forEach((cell, i) => {
      const tpl = stages[i]!;
      const state: StageState = {
        tpl,
        at: i,
        stars: this.starsOf(tpl.index),
        isNext: tpl.index === curIns,
        isLocked: tpl.index > curIns,
      };
      cell.dataSource = state;
    });
    lay.labStage.text = `第${this.chapter}章 · ${stages[0]!.name}`;
    lay.labLeft.text = this.triesText;
    lay.boxLeft.visible = this.hasNext;
    lay.btnPrev.visible = this.chapter > 1;
    lay.btnNext.visible = this.chapter < this.chapters;
    lay.listSelect.selectedIndex = this.chapter - 1;
    // The list's rows stay null whatever happens, so it must be told to redraw the locks and the
    // chosen chapter.
    lay.listSelect.refresh();
    lay.listStar.dataSource = { points: this.CurStarCnt, chests: this.chests() };
  }

  /** Five reward steps around the first unclaimed one. */
  private chests(): Chest[] {
    const { steps } = this;
    const open = steps.findIndex((step) => this.stateOfStep(step) !== 'done');
    // Starts one before the first unclaimed step, kept so that five fit. With 12 steps and index 7
    // open, min(6, 7) gives 6. With all claimed, min(12, 7) shows the last five; with index 0
    // open, -1 becomes 0.
    const from = Math.max(0, Math.min(open < 0 ? steps.length : open - 1, steps.length - 5));
    return steps.slice(from, from + 5).map((step) => ({
      need: step.index,
      state: this.stateOfStep(step),
      act: handler(this, this.openStep, [step]),
    }));
  }
  private openStep(step: Row<'baoshixingxing_cp'>) {
    // A ready chest is claimed at once; a claimed or distant one opens the list of all steps.
    if (this.stateOfStep(step) === 'ready') this.claim(GemOpDef.GOP_RushRwd, step.index);
    else StarRwdPanel.getMe().TurnOn();
  }

  private drawChapter(cell: Cell<'gemins', 'listSelect'>, index: number) {
    const isChosen = index + 1 === this.chapter;
    // A chapter is locked if its first stage lies beyond the next one. With six stages each and
    // curIns at 7, chapter 2 starts at 7 and is open, while chapter 3 starts at 13 and is locked.
    const isLocked = (this.stagesOf(index + 1)[0]?.index ?? 0) > this.curIns;
    cell.getChildByName('ground').skin = `ui/baseImg/lacquer${isChosen ? '_chosen' : ''}.png`;
    cell.getChildByName('gem').skin = isLocked
      ? 'ui/baseImg/img_suo.png'
      : `ui/dungeons/stone${index % 6}.png`;
    const text = cell.getChildByName('text');
    text.text = `第${index + 1}章`;
    text.alpha = isLocked ? 0.6 : 1;
    text.color = isChosen ? '#5c3b38' : '#fff5e3';
    text.stroke = isChosen ? 0 : 4;
  }

  // ---- what is asked of the server --------------------------------------------------------------

  claim(opttype: number, param1 = 0) {
    this.send2svr('13.15', { opttype, param1 }, ({ dwRet }) => {
      if (CLAIMED.includes(dwRet)) this.claimed(opttype, param1);
    });
  }
  /** The server may send nothing else about a claim. */
  private claimed(kind: number, which: number) {
    // info is replaced by a copy, so the received message stays as it was. Should '13.17' follow,
    // it overwrites these entries.
    const { starsprizegetlog } = this.info;
    if (kind === GemOpDef.GOP_DayRwd) this.info = { ...this.info, dailyprizegetlog: 1 };
    if (kind === GemOpDef.GOP_RushRwd)
      this.info = { ...this.info, starsprizegetlog: [...starsprizegetlog, which] };
    if (kind === GemOpDef.GOP_ChapRwd) this.chaptersTaken |= 1n << BigInt(which - 1);
    this.changed();
  }

  /**
   * choose takes an index from 0 while chapter counts from 1, so chapter itself means the next one
   * and chapter - 2 the previous. draw hides the button that would leave the range.
   */
  protected override taps(): Taps<'gemins'> {
    return {
      btnDailyRwd: () => LayGemDayReward.getMe().OpenIdx(0),
      btnIntro: () => PanelIntro.getMe().showDesc(RULES),
      btnShop: () => GlobalRef.s_ShopMgr.OpenType(GEM_SHOP),
      btnPrev: () => this.choose(this.chapter - 2),
      btnNext: () => this.choose(this.chapter),
    };
  }
}
