/**
 * Banner at the top for a new achievement; of several, the most important one. Other windows may
 * cover it.
 */

import { mainTimer } from '#engine';
import type { Takes } from '#frame/Notice';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { thingsOf } from '#logic/entity/ItemTool';
import type { Row } from '#logic/tables/CmnTable';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { deedOf } from './chapters';

/**
 * Gathers finished achievements in a pending list and announces the whole list in one banner that
 * closes itself after three seconds. Both entry points append to the list; one opens the window at
 * once, the other leaves the moment to the stage queue. Drawing the banner empties the list, and a
 * login reset drops whatever is still waiting.
 */
const STAYS_MS = 3000;
/** Below the marquee. */
const Y = 184;

export class MgrPushTips extends MgrCmn<Views['shanghe7']> {
  /** Achievements not announced yet. */
  private news: Row<'chengjiu_cp'>[] = [];

  constructor() {
    super(view('shanghe7'));
  }

  protected override takes(): Takes {
    return { GoResetLogin: this.playerLeaves };
  }
  private playerLeaves() {
    this.news = [];
    this.TurnOff();
  }

  openCarry(...deeds: readonly Row<'chengjiu_cp'>[]) {
    this.news.push(...deeds);
    this.TurnOn();
  }
  /** Shows the banner when no other window is open. */
  tell(deeds: readonly Row<'chengjiu_cp'>[]) {
    this.news.push(...deeds);
    if (this.news.length) StageMgr.GetMe().queue.whenCalm(this);
  }
  /**
   * Covers a banner that was queued and whose rows were dropped by a reset before its turn came.
   */
  override CanOpen(): boolean {
    return this.news.length > 0;
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { uiStage: RenderMgr.m_Float, fixUI: true });
    lay.mouseEnabled = false;
    lay.centerX = 0;
    lay.y = Y;
  }
  override BeforeTurnOn() {
    const { thing, labName, labDesc, labPoint, ani1 } = this.uiView!;
    const deeds = this.news.splice(0);
    // Without a start value reduce throws on an empty array, so at least one row must be pending.
    // On a tie the earlier row stays: points 10, 30, 30 show the second name, a count of 3 and
    // +70.
    const greatest = deeds.reduce((most, one) => (one.achpoint > most.achpoint ? one : most));
    const { achname, rwd } = greatest;
    const [item] = thingsOf(rwd);
    thing.dataSource = item;
    labName.text = deeds.length > 1 ? `${achname}等${deeds.length}项` : achname;
    labDesc.text = deedOf(greatest);
    labPoint.text = `+${deeds.reduce((sum, { achpoint }) => sum + achpoint, 0)}`;
    ani1.play(0, false);
    mainTimer.once(STAYS_MS, this, this.TurnOff);
  }
  override Closed() {
    // Stops the timer after an early close, or it would cut the next banner short.
    mainTimer.clear(this, this.TurnOff);
  }
}
