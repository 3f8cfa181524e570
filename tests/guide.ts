/** Goes through tutorials as a player does who taps only what the hand shows. */

import { Pointer, stage } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GuideFinger } from '#render/guide/GuideFinger';
import { LayGuideTalk } from '#render/guide/LayGuideTalk';
import { SmallQiPao } from '#render/guide/SmallQiPao';
import { StageMgr } from '#render/StageMgr';
import { wait } from './player';
import { PATIENCE } from './steady';

const finger = new Pointer(stage);
const PAPER = { x: 375, y: 1200 };

export const stepNow = () => GlobalRef.s_YinDao.NowGuide?.Cur?.ProgObj.guideID ?? 0;

/** Rows from here to there greet those who come back to the first hour. */
export const GREETINGS = 1001900;
const LAST_GREETING = 1001999;
const isGreeted = () => stepNow() >= GREETINGS && stepNow() <= LAST_GREETING;
const isAt = (goal: number) =>
  goal ? stepNow() >= goal && !isGreeted() : !GlobalRef.s_YinDao.NowGuide;

/** Taps what the hand shows, and the paper when somebody speaks, until the tutorial comes to a step; 0 is its end. */
export async function followTo(goal: number) {
  let last = 0;
  let since = performance.now();
  while (!isAt(goal)) {
    if (stepNow() && stepNow() !== last) {
      last = stepNow();
      since = performance.now();
    }
    if (performance.now() - since > PATIENCE)
      throw new Error(`the tutorial hangs at ${stepNow()}, after ${last}, before ${goal}`);
    const hand = GuideFinger.getMe();
    // A window that came instead is read, and closed.
    if (!hand.displayed) StageMgr.GetMe().closeWindows();
    // Stories wait until he has gone back.
    if (!stepNow()) StageMgr.GetMe().CloseLayInStack();
    if (hand.displayed || LayGuideTalk.getMe().isOpen || SmallQiPao.getMe().isOpen) {
      const { x, y } = hand.displayed ? hand.localToGlobal({ x: 0, y: 0 }) : PAPER;
      finger.down(x, y);
      finger.up();
    }
    wait(200);
    // The server and the files have their own time.
    await new Promise((done) => setTimeout(done, 4));
  }
}
