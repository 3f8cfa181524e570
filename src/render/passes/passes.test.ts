/*
 * Plays the passes as a player would, by opening a page, tapping views by name and reading what is
 * on screen. Each test starts its own player with `play`, and the returned object also gives
 * access to the server's side, where deeds, goods and time can be changed directly. Client state
 * is read from `passes`, while `countOf` checks what the player really received. Because answers
 * take time, a step waits with `until` for its effect before the next one builds on it.
 */
import { expect, test } from 'vitest';
import { Pass } from '#enmu/Pass';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { passes } from '#logic/entity/passes';
import { EconomySrv } from '#utils/EconomySrv';
import { Deed, did } from '../../../server/deeds';
import { countOf, give } from '../../../server/goods';
import { seeGains } from '../../../tests/gains';
import { comeBack, play } from '../../../tests/play';
import { find, read, said, tap, until } from '../../../tests/player';
import { itIs } from '../../../tests/steady';
import { PanelIntro } from '../tips/PanelIntro';

/**
 * The same item id stands before the underscore in the starting goods: '2_1000' gives 1000 ingots.
 */
const INGOTS = 2;
const CROWN = 206193;
const CHOICE_POINTS = 600041;

test('levels are claimed on both sides, and the dots disappear', async () => {
  const ann = await play({ level: 60, goods: '2_1000' });
  GlobalRef.s_ZLMgr.TurnOn();
  await until(() => find('labScore'));
  await tap('btnIntro');
  PanelIntro.getMe().TurnOff();
  // These 100 points and the ones bought below make up the 200 that the test waits for.
  ann.world.run(() => did(ann, Deed.DAY_POINTS, 100));
  await tap('买点数');
  await tap('btnConfirm');
  await until(() => passes.points(Pass.DAILY) === 200 && find('imgTipDaily'));
  // Counted after the points were paid for, so that their price does not distort the expected gain
  // of 6.
  const before = countOf(ann, INGOTS);
  await tap('btnAll');
  await seeGains();
  await until(() => !find('imgTipDaily'));
  expect(countOf(ann, INGOTS)).toBe(before + 6);

  // The next gift requires unlocking.
  await tap('medal:1');
  await tap('zhanlingjiesuo/btnBuy');
  await tap('btnConfirm');
  await seeGains();
  await until(() => passes.isUnlocked(Pass.DAILY) && find('imgTipDaily'));
  // A lower bound, measured from the same `before`: the 6 claimed earlier plus at least 680 from
  // unlocking.
  expect(countOf(ann, INGOTS)).toBeGreaterThanOrEqual(before + 6 + 680);
  // After the return, the two gifts opened by unlocking must still wait and the points must be
  // unchanged.
  await comeBack();
  expect(passes.ready(Pass.DAILY)).toHaveLength(2);
  expect(passes.points(Pass.DAILY)).toBe(200);
});

test('one tap claims the levels of all passes, whichever one is open', async () => {
  await play({ level: 60, goods: '2_1000' });
  GlobalRef.s_ZLMgr.TurnOn();
  await until(() => find('labScore'));
  const bought = [Pass.WAR, Pass.ARENA];
  // Sent directly instead of through the page, so that the page stays on the pass it opened with.
  for (const nType of bought) GlobalRef.send2svr('13.61', { nType, nRet: 0 });
  await until(() => bought.every((pass) => passes.ready(pass).length));
  // The daily pass has nothing to claim, so whatever the tap below claims must belong to the other
  // two.
  expect(passes.ready(Pass.DAILY)).toEqual([]);
  await tap('btnAll');
  await until(() => !bought.some((pass) => passes.ready(pass).length));
});

test('tasks give points, and the player selects a grand prize', async () => {
  const ann = await play({ level: 60 });
  GlobalRef.s_ZL_Choose.TurnOn();
  await tap('zhanling3/每日');
  await tap('take');
  await until(() => passes.points(Pass.CHOICE) === 20);

  // Tapping a level with only the paid gift left also offers to unlock.
  ann.world.run(() => give(ann, [[CHOICE_POINTS, 50]]));
  await tap('tabPass/奖励');
  await until(() => passes.ready(Pass.CHOICE).length);
  // The first tap takes what is ready. Once nothing is, the same tap leads to unlocking, which
  // first demands a grand prize.
  await tap('medal:1');
  await until(() => !passes.ready(Pass.CHOICE).length);
  await tap('medal:1');
  await until(() => said().includes('请先挑一份大奖'));
  await tap('listItem2/thing:3');
  await tap('zhanlingdajiang/btnConfirm');
  // The last level shows the selected prize before it is locked.
  expect(await read('listGreat')).toContain('x24');
  // Taken just before the purchase, so the difference of 8 comes from the unlocked gifts.
  const before = countOf(ann, CROWN);
  await tap('btnAct');
  await tap('tongyongquerenkuang1/btnConfirm');
  await until(() => find('zhanlingjiesuo'));
  // Purchases are refused shortly after another one.
  await until(() => EconomySrv.rechargeGoods(passes.levels(Pass.CHOICE)[0]!.rechargeid));
  await tap('btnConfirm');
  await seeGains();
  expect(countOf(ann, CROWN)).toBe(before + 8);
});

test('when a round ends, open dialogs, prizes and payments of that round close', async () => {
  const ann = await play({ level: 60, day: 14 });
  const { s_ZL_Choose: page } = GlobalRef;
  const choose = async () => {
    page.TurnOn();
    await tap('btnChoose');
    await tap('listItem2/thing:3');
  };
  // Moves the server's clock ahead by 86,400 seconds, one day, and waits until the page has closed
  // by itself.
  const nextDay = async () => {
    ann.world.switches.ahead += 86_400;
    await until(() => !page.isOpen);
  };
  // Three situations are cut off in turn by a new day: the confirmation of a purchase, the choice
  // of a prize, and an open payment.
  await choose();
  await tap('zhanlingdajiang/btnConfirm');
  await tap('btnLockCus');
  await until(() => find('tongyongquerenkuang1'));
  await nextDay();
  await until(() => !find('tongyongquerenkuang1'));
  await choose();
  await nextDay();
  await until(() => !find('zhanlingdajiang'));
  await until(() => said().includes('新的一天'));

  page.TurnOn();
  const { rechargeid } = passes.levels(Pass.LIMITED)[0]!;
  // `isOpen` is tested first, so no purchase is attempted before the page is there. The attempt is
  // repeated until it is accepted.
  await until(() => page.isOpen && EconomySrv.rechargeGoods(rechargeid));
  await until(() => find('chongzhiceshi'));
  await nextDay();
  await until(() => !find('chongzhiceshi'));
});

// The clock is set before `play`, so that the player starts ten minutes before midnight. The page
// is not reopened in between: the label has to change from day 2 to day 3 on its own.
test('the pass of a skin reaches its next level at midnight, while it is open', async () => {
  itIs('2026-07-15 23:50');
  const ann = await play({ level: 60, day: 2 });
  GlobalRef.s_ZL_Skin.TurnOn();
  await until(() => find('labScore'));
  expect(await read('labScore')).toBe('第2天');
  itIs('2026-07-16 00:00');
  ann.world.tick();
  await until(async () => (await read('labScore')) === '第3天');
});
