/** Plays tutorials like a player who only taps what the hand points to. */

import { Pointer, stage } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { LayLvChange } from '#render/base/LayLvChange';
import { GuideFinger } from '#render/guide/GuideFinger';
import { LayGuideTalk } from '#render/guide/LayGuideTalk';
import { SmallQiPao } from '#render/guide/SmallQiPao';
import { StageMgr } from '#render/StageMgr';
import { arrivals, wait } from './player';
import { TIMEOUT_MS } from './steady';

const finger = new Pointer(stage);
const PAPER = { x: 375, y: 1200 };

export const stepNow = () => GlobalRef.s_YinDao.NowGuide?.Cur?.ProgObj.guideID ?? 0;

/** Range of rows that welcome players back who left during the tutorial. */
export const GREETINGS = 1001900;
const LAST_GREETING = 1001999;
const isGreeted = () => stepNow() >= GREETINGS && stepNow() <= LAST_GREETING;
const isAt = (goal: number) =>
  goal ? stepNow() >= goal && !isGreeted() : !GlobalRef.s_YinDao.NowGuide;

/** Taps what the hand points to, and dialogs, until the tutorial reaches a step; 0 is its end. */
export async function followTo(goal: number) {
  let last = 0;
  let since = performance.now();
  while (!isAt(goal)) {
    if (stepNow() && stepNow() !== last) {
      last = stepNow();
      since = performance.now();
    }
    if (performance.now() - since > TIMEOUT_MS)
      throw new Error(`the tutorial hangs at ${stepNow()}, after ${last}, before ${goal}`);
    const hand = GuideFinger.getMe();
    // Closes other windows that have opened.
    if (!hand.displayed) StageMgr.GetMe().closeWindows();
    // Story dialogs wait until the player has returned to the city.
    if (!stepNow()) StageMgr.GetMe().CloseLayInStack();
    // A new level is celebrated above all others.
    const dialogs = [LayGuideTalk.getMe(), SmallQiPao.getMe(), LayLvChange.getMe()];
    if (hand.displayed || dialogs.some(({ isOpen }) => isOpen)) {
      const { x, y } = hand.displayed ? hand.localToGlobal({ x: 0, y: 0 }) : PAPER;
      finger.down(x, y);
      finger.up();
    }
    wait(200);
    await new Promise((done) => setTimeout(done, 4));
    await arrivals();
  }
}
