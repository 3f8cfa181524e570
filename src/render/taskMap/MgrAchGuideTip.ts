/** Progress of an unfinished achievement, with a link to where it is done. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import { type Achievement, countOf, deedOf } from './chapters';

export class MgrAchGuideTip extends MgrCmn<Views['shanghe6']> {
  override leavesOthers = true;

  private achievement: Achievement | undefined;

  constructor() {
    super(view('shanghe6'));
  }

  /**
   * The achievement is stored before the window is turned on, because CanOpen refuses without one
   * and BeforeTurnOn reads it.
   */
  openCarry(achievement: Achievement) {
    this.achievement = achievement;
    this.TurnOn();
  }
  override CanOpen(): boolean {
    return !!this.achievement;
  }

  protected override taps(): Taps<'shanghe6'> {
    return { btnGo: this.go };
  }
  override BeforeTurnOn() {
    const { tpl, value } = this.achievement!;
    const { labTitle, labDeed, progress, labCount, btnGo } = this.uiView!;
    labTitle.text = tpl.achname;
    labDeed.text = deedOf(tpl);
    // Limited to a full bar: 3 of 4 gives 0.75, while 6 of 4 gives 1 and not 1.5.
    progress.value = Math.min(1, value / tpl.cnt4Cpl);
    labCount.text = countOf(this.achievement!);
    // An achievement without an action has nowhere to lead, so the button is hidden.
    btnGo.visible = !!tpl.gameactionID;
  }

  /**
   * Both this window and the one behind it close first, so that neither covers the place where the
   * action leads.
   */
  private go() {
    this.TurnOff();
    GlobalRef.s_xdCD.TurnOff();
    GameAction.doAction(this.achievement!.tpl.gameactionID);
  }
}
