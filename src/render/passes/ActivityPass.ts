/**
 * A page of the passes' window whose pass belongs to a group of activities: its activity sells points, and the window opens
 * on it when the group is asked for.
 */

import type { Node } from '#engine';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { passes } from '#logic/entity/passes';
import { pairsOf } from '#utils/pairs';
import { DAY } from '#utils/seconds';
import { MgrSingleActBase } from '../activity/MgrSingleActBase';
import { RTNav } from '../runtime/runtime/RTNav';
import { askForPoints } from './askForPoints';
import { PassBoard, type PassView } from './PassBoard';
import { PassTasks } from './PassTasks';

interface SellingView extends PassView {
  imgGlow: Node;
}

/** So many days before its end the button that sells points glows. */
const LAST_DAYS = 3;

export abstract class ActivityPass<V extends SellingView> extends MgrSingleActBase<V> {
  override readonly ButtonID = 0;
  override readonly RdType = 0;

  protected abstract readonly pass: number;
  /** Its tab in the window. */
  protected abstract readonly tab: string;

  protected readonly board = new PassBoard(this, () => this.pass, {
    isReady: () => this.mayUnlock(),
  });
  private readonly tasks = new PassTasks(this, () => this.pass);

  override MgrInit() {
    super.MgrInit();
    RTNav.AddNav('tabReward', this.tab, this, 'boxContent', GlobalRef.s_ZLMgr);
  }
  protected override listeners() {
    return [this.board, this.tasks];
  }

  override Opened() {
    super.Opened();
    this.board.open();
    this.tasks.open();
  }
  override Closed() {
    super.Closed();
    this.board.close();
  }
  DrawUI() {
    this.uiView!.imgGlow.visible = passes.timeLeft(this.pass) <= LAST_DAYS * DAY * 1000;
  }

  /** What has to be done before is said by the page that needs it. */
  protected mayUnlock(): boolean {
    return true;
  }

  /** Points for ingots, as the first reward of the activity says. */
  protected OnClickBuyPoints() {
    const [offer] = this.m_SubLBs;
    if (!offer) return;
    const { param1: price, rwd0, mainID, subID } = offer;
    const [[points, count]] = pairsOf(rwd0) as [[number, number]];
    const buy = () => this.send2svr('28.12', { mainid: mainID, subid: subID, num: 1 });
    askForPoints({ pass: this.pass, price, count, item: ResTypeEm.GetResItemID(points), buy });
  }
}
