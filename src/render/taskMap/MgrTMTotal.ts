/** Overview of achievements by chapter, with points and rewards. */

import { handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { achievementBook } from '#logic/entity/achievementBook';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { GetLB } from '#logic/tables/CmnTable';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { RTNav } from '../runtime/runtime/RTNav';
import { BindLSTip } from '../scrollHints';
import {
  type Achievement,
  allAchievements,
  CHAPTERS,
  canClaim,
  deedOf,
  isChapterShown,
  rowsOf,
} from './chapters';
import { pointGifts } from './pointGifts';
import type { AchTypeBox } from './runtime/AchTypeBox';

/**
 * Draws the achievement page, where tab 0 holds gifts, chapter boxes and recent achievements, and
 * each later tab lists the chapter of the same number. Tab changes and notices lead to one draw
 * method that rereads the achievement book, so no copy of the state has to be kept in step. A tap
 * on a chapter box just selects its tab, and the tab handler does the drawing. Tabs and boxes of
 * chapters that may not be shown are hidden separately, whenever the payment state changes or the
 * page opens.
 */
const PAGE = 0;
const OVERVIEW = 0;

/** The scribe 墨客. */
const PAINTER = 101450;
const HEIGHT = 300;

export class MgrTMTotal extends MgrCmn<Views['shanghe1']> {
  constructor() {
    super(view('shanghe1'));
  }

  override MgrInit() {
    RTNav.AddNav('tabTaskMap', PAGE, this, 'boxCont', GlobalRef.s_taskMap);
  }
  protected override takes(): Takes {
    return { UChengJiuInfo: this.drawUI, UIE_UpdateCanPay: this.updateCanPay };
  }

  override InitLay() {
    const lay = this.uiView!;
    // The negative factor mirrors the figure and keeps its size.
    lay.Model.addChild(FeatureUtils.getFigure(PAINTER, HEIGHT)).scaleX *= -1;
    lay.tabT.selectHandler = handler(this, this.showTab);
    for (const [at, box] of lay.ListAchType.children.entries()) {
      // Boxes count from 0 and chapters from 1, because tab 0 is the overview: the first box opens
      // tab 1.
      box.on('click', this, this.openChapter, [at + 1]);
    }
    BindLSTip(lay.ListAchProg, lay.imgArrow);
    BindLSTip(lay.ListAchRec, lay.imgArrowT4);
  }
  override Opened() {
    const { tabT, listRwds } = this.uiView!;
    this.updateCanPay();
    tabT.selectedIndex = OVERVIEW;
    this.drawUI();
    // Scrolls to the gift before the first one not yet taken, so the last taken gift stays in
    // view: with two taken, next is 2 and the list goes to 1. If all are taken, findIndex gives -1
    // and the list starts at 0.
    const next = pointGifts().findIndex(({ state }) => state !== 'done');
    listRwds.scrollTo(Math.max(0, next - 1));
  }
  override Closed() {
    this.uiView!.tabT.selectedIndex = -1;
  }

  private updateCanPay() {
    // The notice can come before the view has been created.
    if (!this.uiView) return;
    const { tabT, ListAchType } = this.uiView;
    for (const [tab, item] of tabT.items.entries()) {
      item.visible = isChapterShown(tab);
      // Tab 0 has no chapter box, so tab 3 belongs to box 2.
      if (tab) ListAchType.children[tab - 1]!.visible = item.visible;
    }
  }

  private showTab() {
    this.drawUI();
    this.uiView!.ListAchProg.scrollTo(0);
  }
  private openChapter(chapter: number) {
    this.uiView!.tabT.selectedIndex = chapter;
  }

  private drawUI() {
    // Notices reach this manager while its window is closed too; Opened draws again, so skipping
    // them loses nothing.
    if (!this.isOpen) return;
    const { tabT, boxTotal, boxList, ListAchProg, dot0, ...lay } = this.uiView!;
    const achievements = allAchievements();
    const inChapter = (chapter: number) =>
      achievements.filter(({ tpl }) => tpl.achclass === chapter);
    const dots = [lay.dot1, lay.dot2, lay.dot3, lay.dot4, lay.dot5];
    dots.forEach((dot, at) => {
      dot.visible = inChapter(at + 1).some(canClaim);
    });
    dot0.visible = pointGifts().some(({ state }) => state === 'ready');
    // A selection of -1, as Closed leaves it, counts as the overview.
    const chapter = Math.max(OVERVIEW, tabT.selectedIndex);
    boxTotal.visible = chapter === OVERVIEW;
    boxList.visible = !boxTotal.visible;
    // The total counts just the chapters shown here, so the player is not measured against
    // achievements that are out of reach.
    this.drawPoints(achievements.filter(({ tpl }) => isChapterShown(tpl.achclass)));
    if (boxList.visible) ListAchProg.array = rowsOf(ListAchProg, inChapter(chapter));
    else this.drawOverview(CHAPTERS.map(inChapter));
  }

  private drawPoints(achievements: readonly Achievement[]) {
    const { labAchPoint, labAchProg } = this.uiView!;
    labAchPoint.text = `${achievementBook.points}`;
    labAchProg.text = `完成 ${doneIn(achievements).length}/${achievements.length}`;
  }

  private drawOverview(chapters: readonly Achievement[][]) {
    const { listRwds, ListAchType, ListAchRec } = this.uiView!;
    listRwds.array = pointGifts();
    for (const [i, box] of (ListAchType.children as AchTypeBox[]).entries()) {
      const done = doneIn(chapters[i]!);
      // Sums claimed achievements alone: a chapter of five with two claimed, worth 10 and 20,
      // gives point 30, nlog 2, tlog 5.
      const point = done.reduce((sum, { tpl }) => sum + tpl.achpoint, 0);
      box.dataSource = { point, nlog: done.length, tlog: chapters[i]!.length };
    }
    ListAchRec.array = achievementBook.recent.flatMap((id) => {
      // An id without a table row yields an empty array, which flatMap drops.
      const tpl = GetLB('chengjiu_cp').find(id);
      return tpl ? [{ title: tpl.achname, deed: deedOf(tpl), points: `+${tpl.achpoint}` }] : [];
    });
  }
}

/**
 * Done means claimed; a completed achievement whose reward still waits is not counted.
 */
const doneIn = (achievements: readonly Achievement[]) =>
  achievements.filter(({ hasGet }) => hasGet);
