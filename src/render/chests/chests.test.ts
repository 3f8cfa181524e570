/*
 * Plays the chest window against the test server: opening, claiming gifts, and the states without
 * chests or gifts. The tests tap and read what the player sees, and compare it with the goods the
 * server holds. Since answers and drawing come later, `until` waits for each expected state.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { MAX_AT_ONCE } from '#logic/entity/chests';
import { CmnTable } from '#logic/tables/CmnTable';
import { score } from '../../../server/features/chestPoints';
import { countOf, take } from '../../../server/goods';
import { seeGains } from '../../../tests/gains';
import { play } from '../../../tests/play';
import { find, read, tap, until, wait } from '../../../tests/player';
import { TipItm } from '../item/TipItm';

const WOOD = 400007;
const JADE = 400008;

test('up to a hundred chests open after the animation, and their points unlock a gift', async () => {
  const ann = await play({ level: 30, goods: `${WOOD}_200` });
  const before = countOf(ann, WOOD);
  GlobalRef.s_OpenBox.TurnOn();
  await tap('btnOpen');
  // One second is enough to start the animation but not to reach the request.
  wait(1000);
  GlobalRef.s_OpenBox.TurnOff();
  // Longer than the rest of the animation would take, so a timer that survived the closing would
  // show up as missing chests.
  wait(6000);
  expect(countOf(ann, WOOD)).toBe(before);

  GlobalRef.s_OpenBox.TurnOn();
  await tap('btnOpen');
  await until(() => countOf(ann, WOOD) === before - MAX_AT_ONCE);
  await seeGains();
  // The points exceed the first goal of 230. Claiming moves the goal to 730 and leaves the 1300
  // points as they are, so points aren't spent.
  expect(await read('labscore')).toBe('1300/230');
  const jade = countOf(ann, JADE);
  await tap('btnGet');
  await until(() => countOf(ann, JADE) === jade + 1);
  await until(async () => (await read('labscore')) === '1300/730');
});

test('a gift that still lacks points shows what it is', async () => {
  await play({ level: 30 });
  GlobalRef.s_OpenBox.TurnOn();
  // The button does two things: without enough points it opens the item's description instead of
  // claiming.
  await tap('btnGet');
  await until(() => TipItm.getMe().isOpen);
});

test('without chests no request is sent, and chests opened in the bag count, too', async () => {
  const ann = await play({ level: 30, goods: `${JADE}_10` });
  const { i64Id: nItemID } = GlobalData.data.GetBag.getItemByBaseId(JADE)!;
  // Opens the chests by the bag's own message, without the animation, so the window has to learn
  // of the points from the server.
  GlobalRef.send2svr('3.26', { nItemID, nItemNum: 10 });
  GlobalRef.s_OpenBox.TurnOn();
  await until(async () => (await read('labscore')) === '230/230');
  // Takes the remaining chests away while the window is open, so the button must change without
  // being opened again.
  ann.world.run(() => take(ann, [[WOOD, countOf(ann, WOOD)]], 0));
  await until(async () => (await read('btnOpen')) === '没有宝箱');
  expect(find('btnOpen')).toMatchObject({ disabled: true });
});

test('after the last gift no further one is shown', async () => {
  const ann = await play({ level: 30 });
  const gifts = CmnTable.GetLBList('baoxiangjifen_cp');
  ann.world.run(() => {
    // `taken` is now one past the last index of the table, and the points lie above every goal.
    Object.assign(score(ann), { points: gifts.at(-1)!.score + 360, taken: gifts.length });
  });
  GlobalRef.s_OpenBox.TurnOn();
  await until(async () => (await read('lablimit')) === '积分奖励都领过了');
  // Both are hidden, and `find` gives undefined for them.
  expect([find('labname'), find('btnGet')]).toEqual([undefined, undefined]);
});
