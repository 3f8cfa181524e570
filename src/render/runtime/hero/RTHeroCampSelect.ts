/**
 * Filters a list of heroes by camp and, optionally, by job:
 * `camps.setCallBack(list, handler(this, this.DrawBag))`, and in `DrawBag`
 * `heroes.filter((hero) => camps.fits(hero))`.
 */

import { Box, type Handler, handler, type List, type Node, type Tab, Tween } from '#engine';
import { CardJobDefine } from '#enmu/card';

/** Tab of heroes who only assist, and its width. */
const ASSISTS = 'item6';
const SIGN = 84;
const MARGIN = 16;

/** Height of the job row with its margin. */
const ROW = 84;
const MOVE_MS = 140;

export class RTHeroCampSelect extends Box {
  private list: List | undefined;
  /** Top of the list while the jobs are hidden. */
  private listTop = 0;
  private redraw: Handler | undefined;

  created() {
    this.camps.selectHandler = handler(this, this.chosen, [this.camps, 'belongSelected']);
    this.jobs.selectHandler = handler(this, this.chosen, [this.jobs, 'subSelected']);
    this.getChildByName('itemSub')!.on('click', this, this.toggleJobs);
    this.showJobs(false);
  }

  setCallBack(list: List, redraw: Handler) {
    this.list = list;
    this.listTop = list.top ?? 0;
    this.redraw = redraw;
  }

  /** Shows or hides the tab of heroes who only assist, in scenes that have one. */
  showAssists(visible: boolean) {
    const sign = this.camps.getChildByName(ASSISTS)!;
    const ground = this.getChildByName('tabBelongDi')!;
    const width = this.camps.x + sign.x + (visible ? SIGN : 0) + MARGIN;
    sign.visible = visible;
    ground.width = this.width = width;
  }

  /** Selected camp; 0 for all, -1 while the list is closed. */
  get camp(): number {
    return this.camps.selectedIndex;
  }
  set camp(camp: number) {
    this.camps.selectedIndex = camp;
  }

  /** Whether a hero matches the filter. */
  fits({ FakeCamp, job }: { FakeCamp: number; job: number }): boolean {
    const jobTab = this.jobs.selectedIndex;
    const isOfCamp = this.camp <= 0 || FakeCamp === this.camp;
    return isOfCamp && (jobTab <= 0 || job === CardJobDefine.cardListOrder[jobTab]);
  }

  /** Resets the filter without a redraw, as the caller draws the list itself. */
  onOpen() {
    this.reset(0);
  }
  onClose() {
    this.reset(-1);
  }
  private reset(camp: number) {
    const { redraw } = this;
    this.redraw = undefined;
    this.showJobs(false);
    this.camp = camp;
    this.redraw = redraw;
  }

  private get camps(): Tab {
    return this.getChildByName('tabBelong')!;
  }
  private get jobs(): Tab {
    return this.getChildByName('tabBelongSub')!;
  }

  private chosen(bar: Tab, marker: string) {
    const { selection } = bar;
    const mark = this.getChildByName(marker)!;
    if (selection) {
      const x = bar.x + selection.x + (selection.width - mark.width) / 2;
      Tween.clearAll(mark);
      Tween.to(mark, { x }, MOVE_MS);
    }
    if (!this.redraw) return;
    this.redraw.run();
    this.list!.scrollBar.value = 0;
  }

  private toggleJobs() {
    this.showJobs(!this.jobs.visible);
  }

  /** Shows the row of jobs above the list, which moves down. Hiding it resets the job filter. */
  private showJobs(visible: boolean) {
    for (const name of ['tabBelongSub', 'subSelected', 'xiaLaDi']) {
      this.getChildByName(name)!.visible = visible;
    }
    this.getChildByName('itemSub')!.getChildByName<Node>('arrow')!.rotation = visible ? 180 : 0;
    if (this.list) this.list.top = this.listTop + (visible ? ROW : 0);
    this.jobs.selectedIndex = 0;
  }
}
