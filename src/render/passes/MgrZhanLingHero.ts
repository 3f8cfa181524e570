/** The passes of heroes, which alternate. Tasks differ by weekday. */

import { Pass } from '#enmu/Pass';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { passes } from '#logic/entity/passes';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { RTNav } from '../runtime/runtime/RTNav';
import { PassBoard } from './PassBoard';
import { PassTasks } from './PassTasks';

/**
 * Shows the current pass of heroes by connecting a PassBoard and a PassTasks to this window. Both
 * get the pass as a function, so they follow when another hero's pass takes over, and HERO_1 fills
 * in while none is current. MgrInit registers the page in the window of all passes.
 */
const ofToday = () => passes.ofHeroes ?? Pass.HERO_1;

export class MgrZhanLingHero extends MgrCmn<Views['zhanling2']> {
  override leavesOthers = true;
  private readonly board = new PassBoard(this, ofToday);
  private readonly tasks = new PassTasks(this, ofToday);

  constructor() {
    super(view('zhanling2'), false);
  }
  override MgrInit() {
    // The tag must equal the key 'heroes' in `others` of MgrNowmalZL, or the tab would never be
    // shown.
    RTNav.AddNav('tabReward', 'heroes', this, 'boxContent', GlobalRef.s_ZLMgr);
  }
  protected override listeners() {
    return [this.board, this.tasks];
  }
  override InitLay() {
    // Their points aren't for sale.
    this.uiView!.btnAdd.visible = false;
    this.uiView!.imgGlow.visible = false;
  }
  override Opened() {
    this.board.open();
    this.tasks.open();
  }
  /**
   * Stops the countdown that board.open started.
   */
  override Closed() {
    this.board.close();
  }
}
