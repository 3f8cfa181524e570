/** Rewards of the gem dungeon: daily, and for all stars of a chapter. */

import { cascade, handler } from '#engine';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GemOpDef, MAX_STARS } from '#logic/entity/gemDungeon';
import { thingsOf } from '#logic/entity/ItemTool';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../../base/RedDotBinder';
import { MgrCmn } from '../../MgrCmn';
import type { Gift, GiftState } from '../../runtime/runtime/GiftRow';
import { firstToTake } from '../../runtime/runtime/giftOrder';
import { BindLSTip } from '../../scrollHints';

/** Cell width and gap. */
const STEP = 148;
/**
 * The last cell has no gap after it, so 3 goods need 3 * 148 - 24 = 420.
 */
const GAP = 24;

export class LayGemDayReward extends MgrCmn<Views['guanfuxuanshang3']> {
  override leavesOthers = true;

  private tab = 0;

  constructor() {
    super(view('guanfuxuanshang3'));
  }

  /**
   * The tab is stored first because BeforeTurnOn reads it while the window opens.
   */
  OpenIdx(tab: number) {
    this.tab = tab;
    this.TurnOn();
  }

  override InitLay() {
    const { tabRwd, listChapter, imgArrow, imgTipDaily } = this.uiView!;
    tabRwd.selectHandler = handler(this, this.tabChosen);
    BindLSTip(listChapter, imgArrow);
    RedDotBinder.DBind(imgTipDaily, RedEm.RedEm_Baoshi31);
  }
  protected override taps(): Taps<'guanfuxuanshang3'> {
    return { btnGet: this.claimDay };
  }
  override BeforeTurnOn() {
    const { tabRwd } = this.uiView!;
    // Selecting the tab that is already selected wouldn't call selectHandler, so tabChosen is
    // called directly. Either way the page gets drawn.
    if (tabRwd.selectedIndex === this.tab) this.tabChosen();
    else tabRwd.selectedIndex = this.tab;
  }
  private tabChosen() {
    // Must come first: it sets boxDaily.visible, which decides the list that is animated below.
    this.draw();
    const { listRwd, listChapter, boxDaily } = this.uiView!;
    listChapter.scrollTo(0);
    cascade(boxDaily.visible ? listRwd : listChapter, { time: 300, gap: 100 });
  }

  private claimDay() {
    GlobalRef.s_GemIns.claim(GemOpDef.GOP_DayRwd);
  }

  /**
   * Also called by MgrGemIns after a change of progress while the window is open, so it neither
   * scrolls nor animates. Both pages are drawn, whichever is visible.
   */
  draw() {
    const { tabRwd, boxDaily, boxChapter } = this.uiView!;
    boxDaily.visible = tabRwd.selectedIndex === 0;
    boxChapter.visible = !boxDaily.visible;
    this.drawDay();
    this.drawChapters();
  }

  /** Shows the highest step reached, or the first one. */
  private drawDay() {
    const { s_GemIns: dungeon } = GlobalRef;
    const { labCount, listRwd, btnGet } = this.uiView!;
    const stars = dungeon.CurStarCnt;
    // Relies on steps sorted by rising star count. If they were at 6, 12 and 18, 13 stars would
    // give the one at 12.
    const reached = dungeon.steps.findLast(({ index }) => index <= stars);
    // Below the first step, that step's reward serves as a preview. The table needs at least one
    // step.
    const goods = thingsOf((reached ?? dungeon.steps[0]!).dailyRwd);
    labCount.text = reached
      ? `共 ${stars} 颗星，今日${dungeon.DailyGot ? '已领' : '可领'}`
      : `集齐${dungeon.steps[0]!.index}颗星，每天都能领取`;
    listRwd.width = goods.length * STEP - GAP;
    listRwd.array = goods;
    btnGet.disabled = !reached || dungeon.DailyGot;
  }

  private drawChapters() {
    const { s_GemIns: dungeon } = GlobalRef;
    const rows = Array.from({ length: dungeon.chapters }, (_, at) => this.rowOf(at + 1));
    const { listChapter } = this.uiView!;
    listChapter.array = firstToTake(listChapter, rows);
    // Taken from the rows, so the mark is updated even while the daily page shows.
    this.uiView!.imgTipChapter.visible = rows.some(({ state }) => state === 'ready');
  }
  private rowOf(chapter: number): Gift {
    const { s_GemIns: dungeon } = GlobalRef;
    const stages = dungeon.stagesOf(chapter);
    const state: GiftState = dungeon.isChapterTaken(chapter)
      ? 'done'
      : dungeon.isChapterDue(chapter)
        ? 'ready'
        : 'locked';
    // All stars means the maximum in every stage: six stages with 3 stars each need 18. The reward
    // stands in the chapter's last stage.
    return {
      title: `第${chapter}章`,
      have: dungeon.starsOfChapter(chapter),
      need: stages.length * MAX_STARS,
      items: thingsOf(stages.at(-1)!.chapterRwd),
      state,
      act: handler(dungeon, dungeon.claim, [GemOpDef.GOP_ChapRwd, chapter]),
    };
  }
}
