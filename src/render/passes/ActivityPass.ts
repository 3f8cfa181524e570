/**
 * Page of a pass that belongs to a group of activities. Its activity sells points, and requests to
 * open the group lead to this page.
 */

import type { Node } from '#engine';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { passes } from '#logic/entity/passes';
import type { Level } from '#logic/entity/passTerms';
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

/** The button that sells points glows during the last days of a round. */
const LAST_DAYS = 3;

export abstract class ActivityPass<V extends SellingView> extends MgrSingleActBase<V> {
  override readonly ButtonID = 0;
  override readonly RdType = 0;

  protected abstract readonly pass: number;
  /** Its tab in the window of all passes. */
  protected abstract readonly tab: string;

  protected readonly board = new PassBoard(this, () => this.pass, {
    isReady: () => this.mayUnlock(),
    levels: () => this.levels,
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

  protected get levels(): Level[] {
    return passes.levels(this.pass);
  }
  /** Whether the pass can be unlocked. Subclasses with a condition tell the player about it. */
  protected mayUnlock(): boolean {
    return true;
  }

  /** Sells points for ingots, with the terms of the activity's first reward. */
  protected OnClickBuyPoints() {
    const [offer] = this.m_SubLBs;
    if (!offer) return;
    const { param1: price, rwd0, mainID, subID } = offer;
    const [[points, count]] = pairsOf(rwd0) as [[number, number]];
    const buy = () => this.send2svr('28.12', { mainid: mainID, subid: subID, num: 1 });
    askForPoints({ pass: this.pass, price, count, item: ResTypeEm.GetResItemID(points), buy });
  }
}
