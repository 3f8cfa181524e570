/** The prize wheel after six stars. It turns once and stops at the prize drawn by the server. */

import { Ease, handler, mainTimer, Tween, yoyo } from '#engine';
import type { Results } from '#frame/Notice';
import type { OperResult } from '#logic/cusCmd/adapters';
import { thingsOf } from '#logic/entity/ItemTool';
import { type Taps, type Views, view } from '#views';
import { LayGotEasy } from '../item/LayGotEasy';
import { MgrCmn } from '../MgrCmn';
import type { BeliefData } from './beliefData';

/**
 * Operation code for a turn in request 2.150, which draw sends together with the constellation's
 * type.
 */
const TURN = 2;
const PRIZES = 6;
const STEP = 360 / PRIZES;
const Ms = { turn: 800, look: 600, blink: 500 } as const;

/**
 * A turn runs from OpenByMe, which stores the constellation, through draw, which asks the server,
 * to answered, which brings the wheel to rest before showPrize closes it. The server picks the
 * prize; the client merely finds the slot that holds it.
 */
export class MgrBeliefZhuanPan extends MgrCmn<Views['BeliefZP']> {
  override leavesOthers = true;
  private shown!: BeliefData;

  constructor() {
    super(view('BeliefZP'));
  }
  protected override results(): Results {
    return { '2.151': this.answered };
  }

  OpenByMe(belief: BeliefData) {
    // Ignore updates while the wheel is turning.
    if (this.isOpen) return;
    this.shown = belief;
    this.TurnOn();
  }
  override InitLay() {
    for (let at = 0; at < PRIZES; at++)
      yoyo(this.uiView![`select${at as 0}`], { alpha: 0 }, Ms.blink);
  }
  override Opened() {
    const { imgArr, labName, btnChlg } = this.uiView!;
    // The tween in answered runs to an absolute angle, so without this reset a reopened wheel
    // could start at its last stop and barely move.
    imgArr.rotation = 0;
    btnChlg.disabled = false;
    labName.text = this.shown.NoticeRank;
    // No slot has index -1, so this hides every highlight.
    this.light(-1);
    const things = thingsOf(this.shown.listRwd);
    for (let at = 0; at < PRIZES; at++) this.uiView![`icon${at as 0}`].dataSource = things[at];
  }
  private light(won: number) {
    for (let at = 0; at < PRIZES; at++) this.uiView![`select${at as 0}`].visible = at === won;
  }

  protected override taps(): Taps<'BeliefZP'> {
    return { btnChlg: this.draw };
  }
  private draw() {
    this.send2svr('2.150', { optype: TURN, selidx: this.shown.type });
  }

  private answered({ nParam3, nParam4 }: OperResult) {
    // Answers to wishes arrive here too.
    if (!nParam4) return;
    const prize = [{ dwBaseId: nParam3, dwCount: nParam4 }];
    // If the player has closed the wheel, show the prize immediately.
    if (!this.isOpen) return LayGotEasy.getMe().OpenLay(prize);
    const { imgArr, btnChlg } = this.uiView!;
    btnChlg.disabled = true;
    // Id and count must both match, which keeps slots with different amounts of one item apart.
    // Without a match the result is -1, and the wheel stops at slot 0.
    const won = thingsOf(this.shown.listRwd).findLastIndex(
      ({ dwBaseId, dwCount }) => dwBaseId === nParam3 && dwCount === nParam4,
    );
    const slot = Math.max(0, won);
    // Slot 0 stops at 360 + 0 - 30 = 330 degrees and slot 5 at 360 + 300 - 30 = 630.
    const rotation = 360 + STEP * slot - STEP / 2;
    Tween.to(imgArr, { rotation }, Ms.turn, {
      ease: Ease.quadOut,
      done: handler(this, this.light, [slot]),
    });
    // Fires 1400 ms after the answer: 800 for the turn and 600 to look at the lit slot.
    mainTimer.once(Ms.turn + Ms.look, this, this.showPrize, [prize]);
  }
  private showPrize(prize: { dwBaseId: number; dwCount: number }[]) {
    this.TurnOff();
    LayGotEasy.getMe().OpenLay(prize);
  }
}
