import { expect, test, vi } from 'vitest';
import { Pointer, stage } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Player } from '../../../server/feature';
import { heroes } from '../../../server/player/heroes';
import { placedIn } from '../../../server/player/lineUps';
import { comeBack, play } from '../../../tests/play';
import { find, PATIENCE, until, wait } from '../../../tests/player';
import { GuideFinger } from './GuideFinger';
import { LayGuideTalk } from './LayGuideTalk';

// As on a player's page, what the first hunt doesn't need comes later.
vi.mock('../../allClasses', async () => {
  const { rest } = await import('#classes');
  await import('../../firstClasses');
  rest.load = () => vi.importActual('../../allClasses');
  return {};
});

const finger = new Pointer(stage);
const PAPER = { x: 375, y: 1200 };

const stepNow = () => GlobalRef.s_YinDao.NowGuide?.Cur?.ProgObj.guideID ?? 0;

/** From here on rows greet those who come back. */
const GREETINGS = 1001900;
const isAt = (goal: number) =>
  goal ? stepNow() >= goal && stepNow() < GREETINGS : !GlobalRef.s_YinDao.NowGuide;

/** Taps what the hand shows, and the paper when somebody speaks, until the tutorial comes to a step; 0 is its end. */
async function followTo(goal: number) {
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
    if (hand.displayed || LayGuideTalk.getMe().isOpen) {
      const { x, y } = hand.displayed ? hand.localToGlobal({ x: 0, y: 0 }) : PAPER;
      finger.down(x, y);
      finger.up();
    }
    wait(200);
    // The server and the files have their own time.
    await new Promise((done) => setTimeout(done, 4));
  }
}

const starsOf = (player: Player, family: number) =>
  heroes(player)
    .all.filter(({ cardid }) => Math.floor(cardid / 100) === family)
    .map(({ cardid }) => cardid % 100);

test('whoever taps only what the hand shows has his first fights, heroes, star and team', async () => {
  const ann = await play({ tutorial: true });
  await followTo(1001002);
  await followTo(0);
  expect(starsOf(ann, 1005)).toEqual([5]);
  expect(placedIn(ann, 0)).toHaveLength(5);
  expect(GlobalRef.s_MainTask.CurrTask!.taskid).toBe(1006);
  expect(GlobalRef.s_FightFieldMgr.isOpen).toBe(true);
  for (const left of ['zhaohuan4', 'kapai', 'guideSkip']) expect(find(left), left).toBeUndefined();
}, 300_000);

test('whoever leaves in the middle is greeted, and comes to the same end', async () => {
  const ann = await play({ tutorial: true });
  // After a summon, in the editor, between two pieces, and while a star rises.
  for (const step of [1001013, 1001018, 1001028, 1001040]) {
    await followTo(step);
    await comeBack();
    await until(() => stepNow() > GREETINGS);
  }
  await followTo(0);
  expect(starsOf(ann, 1005)).toEqual([5]);
  expect(placedIn(ann, 0)).toHaveLength(5);
}, 300_000);

test('a line that breaks while a quest is claimed costs neither the reward nor the tutorial', async () => {
  const ann = await play({ tutorial: true });
  for (const step of [1001008, 1001017]) {
    await followTo(step);
    ann.connection!.socket.terminate();
  }
  await followTo(1001023);
}, 300_000);
