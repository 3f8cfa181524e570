/*
 * Runs events through whole rounds, from the first dot to claiming, and into the next round. Deeds
 * and goods are added directly on the server and days pass by moving its clock ahead, so the tests
 * have to wait until the page has caught up. Dots and buttons are found by name in the open
 * windows.
 */
import { expect, test } from 'vitest';
import type { List } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { activities } from '#logic/entity/activities';
import { DAY } from '#utils/seconds';
import { Deed, did } from '../../../server/deeds';
import { countOf, give } from '../../../server/goods';
import { addHero } from '../../../server/player/heroes';
import { seeGains } from '../../../tests/gains';
import { play } from '../../../tests/play';
import { find, read, said, tap, until, wait } from '../../../tests/player';
import { MonthCardGet } from '../welfare/MonthCardGet';

const MEDALS = 51;
const GIFTS = 5002;
/** 蛙将 with one star. */
const FROG = 104101;
/** Time until the rows of a list have appeared, in ms. */
const ARRIVAL = 1500;

const isLit = (name: string) => !!find(name)?.visible;
/** The server updates events after each request. */
const count = () => GlobalRef.send2svr('28.11', { mainid: 50 });
/**
 * Returns only after the gains were seen, so that their window doesn't cover the next tap.
 */
async function take(name = 'take') {
  await tap(name);
  await seeGains();
}

test('a paid round is offered without a dot and paid for once', async () => {
  const ann = await play({ level: 30, day: 1 });
  const page = GlobalRef.s_HundredGift;
  page.TurnOn();
  await until(() => isLit('imgTip0'));
  expect(isLit('btnGet')).toBe(false);
  await take();
  await until(() => !isLit('imgTip0'));

  // 21 days later the next round runs, which has to be bought before its gifts can be taken.
  ann.world.switches.ahead += 21 * DAY;
  await until(() => isLit('btnGet'));
  expect(isLit('imgTip0')).toBe(false);
  await tap('btnGet');
  await tap('btnConfirm');
  await until(() => MonthCardGet.getMe().isOpen);
  MonthCardGet.getMe().TurnOff();
  await until(() => isLit('imgTip0') && find('已购买'));
  await take();
  await until(() => !isLit('imgTip0'));
});

test('the goals for heroes are in order again once the last one was claimed and the count restarts', async () => {
  const ann = await play({ level: 30, day: 1 });
  const page = GlobalRef.s_HundredGift;
  // 100 heroes reach the goals 10, 30, 60 and 100; 50 more make 150 and reach the last one.
  for (const more of [100, 50]) {
    ann.world.run(() => {
      for (let i = 0; i < more; i++) addHero(ann, FROG);
    });
    count();
    page.TurnOn();
    await until(() => isLit('imgTip1'));
    await tap('伙伴来聚');
    await take();
    await until(() => !isLit('imgTip1'));
    // Stays open after the second pass, as the rows are read from its list below.
    if (more === 100) page.TurnOff();
  }
  const rows = (find('listRwd') as List).array as { need: number }[];
  expect(rows.map(({ need }) => need)).toEqual([10, 30, 60, 100, 150]);
});

test('the link leads back to the summons even if their window is still open below', async () => {
  await play({ level: 30, day: 1 });
  const { s_SummonMgr: summons, s_HundredGift: page } = GlobalRef;
  summons.OpenByIdx(3);
  await until(() => summons.isOpen);
  page.TurnOn();
  await until(() => page.isOpen);
  await tap('伙伴来聚');
  await tap('btnReset');
  // Both names belong to the window of the summons, so finding them shows that it is in front
  // again.
  await tap('checkSkip');
});

test('claiming the gifts of three tasks unlocks a final one, and the next run starts from zero', async () => {
  const ann = await play({ level: 60, day: 3 });
  const page = GlobalRef.s_Hades;
  page.TurnOn();
  await take();
  expect(isLit('btnGet')).toBe(false);
  // Signing in has its own window.
  await tap('go:2');
  await until(() => GlobalRef.s_FuLi_Sign.isOpen && !page.isOpen);
  GlobalRef.s_FuLi_Sign.TurnOff();

  did(ann, Deed.SIGN_IN, 3);
  // Four days pass, one per turn. The page closes at each change of day and has to be opened
  // again.
  for (let day = 1; day < 5; day++) {
    page.TurnOn();
    ann.world.switches.ahead += DAY;
    await until(() => !page.isOpen);
  }
  page.TurnOn();
  // With the gift taken on the first day, these two make three, which unlocks the final one.
  await take();
  await take();
  await until(() => isLit('btnGet') && isLit('imgtip'));
  await take('btnGet');
  await until(() => find('btnGet/已领取'));

  // Together with the four days above, this makes 21 since the start, when the next run begins.
  ann.world.switches.ahead += 17 * DAY;
  await until(() => page.actIsOpen && !page.isOpen);
  page.TurnOn();
  await until(() => !isLit('btnGet') && find('take'));
});

test('daily errands give medals, which add up until the event ends', async () => {
  const ann = await play({ level: 60, day: 15 });
  const page = GlobalRef.s_KaoShang;
  page.TurnOn();
  await until(() => find('listTask'));
  // The rows must have finished appearing before one of them is tapped.
  wait(ARRIVAL);
  did(ann, Deed.STAGE_FIGHT, 3);
  count();
  await take('listTask/take');
  await until(() => countOf(ann, MEDALS) === 40);

  // The 40 medals earned and these 80 make the 120 that are expected further down.
  ann.world.run(() => give(ann, [[MEDALS, 80]]));
  count();
  await tap('boxNext/take');
  await until(() => find('listGift'));
  wait(ARRIVAL);
  await take('listGift/take');
  await until(() => activities.rewards(GIFTS).some(({ hasGet }) => hasGet));

  // A new day resets the errands but not the medals; the next event resets both.
  ann.world.switches.ahead += DAY;
  await until(() => !page.isOpen);
  expect(countOf(ann, MEDALS)).toBe(120);
  page.TurnOn();
  ann.world.switches.ahead += 20 * DAY;
  await until(() => !page.isOpen);
  page.TurnOn();
  // The next event still asks for 120, but the count is back at 0.
  expect(await read('boxNext')).toContain('0/120');

  ann.world.switches.ahead += 7 * DAY;
  await until(() => !page.actIsOpen);
  page.TurnOn();
  // An event that has ended must not even begin to open its page; the player gets a message
  // instead.
  expect([page.isComing, said()]).toEqual([false, expect.stringContaining('已结束')]);
});
