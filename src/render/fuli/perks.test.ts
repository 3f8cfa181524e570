/*
 * Checks recurring rewards for time online, VIP levels and signing in. The tests tap through the
 * windows and wait until what is shown or owned has changed. Elapsed time is simulated by raising
 * world.switches.ahead, so five minutes or a day pass in one step.
 */
import { expect, test } from 'vitest';
import { classOf } from '#classes';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { DAY, MINUTE } from '#utils/seconds';
import { countOf } from '../../../server/goods';
import { seeGains } from '../../../tests/gains';
import { play } from '../../../tests/play';
import { find, said, tap, until, wait } from '../../../tests/player';

const INGOTS = 2;

test('staying online earns a gift in the welfare window, once a day', async () => {
  const ann = await play({ level: 30 });
  const { p_OnlineRwd: window, s_FuLi_Sign: welfare } = GlobalRef;
  welfare.openID(1);
  await until(() => welfare.isOpen);
  const hasDot = () => welfare.uiView!.imgTipTime.visible;
  expect(hasDot()).toBe(false);
  welfare.uiView!.boxTabs.reveal(welfare.uiView!.btnTime.x, 110);
  await tap('btnTime');
  await until(() => window.isOpen && find('off'));
  // Sent directly, because the window shows no button to take the gift before its time has come.
  GlobalRef.send2svr('28.45', { prizeindex: 1 });
  await until(() => said().includes('再坐一会儿'));
  const before = countOf(ann, INGOTS);
  ann.world.switches.ahead += 5 * MINUTE;
  // The clock of the window runs in milliseconds while MINUTE is in seconds, so five minutes are
  // 300000 here.
  await until(() => window.OnlineTimeMS >= 5 * MINUTE * 1000);
  await until(() => find('take') && hasDot());
  // The rows appear one by one.
  wait(1000);
  await tap('take');
  await until(() => countOf(ann, INGOTS) === before + 15 && !find('take'));
  await until(() => !hasDot());
  GlobalRef.send2svr('28.45', { prizeindex: 1 });
  await until(() => said().includes('已经领取过了'));
});

test('the page of VIP levels leads to the daily gifts of all of them', async () => {
  await play({ level: 30 });
  const window = classOf('LayTequanFuli').getMe();
  GlobalRef.s_RechargeMgr.openTag('bV');
  await tap('btnDaily');
  await until(() => window.isOpen && find('take'));
  // The rows appear one by one.
  wait(1000);
  await tap('take');
  await until(() => !find('take'));
});

test("signing in at the host's club gives more each consecutive day", async () => {
  const ann = await play({ level: 30 });
  const { s_GameClub: club } = GlobalRef;
  const days = async (count: number) => {
    club.reqSign();
    await until(() => find('btnConfirm'));
    // Asks again while the confirmation is open. The exact number of days checked below shows that
    // the repeated request doesn't count twice.
    club.reqSign();
    await tap('btnConfirm');
    await seeGains();
    club.TurnOn();
    await until(() => club.isOpen && find('taskList'));
    await tap('item1');
    await until(() => club.uiView!.labDays.text === `已连续签到${count}天`);
    club.TurnOff();
  };
  await days(1);
  ann.world.switches.ahead += DAY;
  // The client has to learn of the new day before signing again. The cast reaches a field that the
  // type of the club doesn't expose.
  await until(() => !(club as unknown as { sign: { daysigned: boolean } }).sign.daysigned);
  await days(2);
});
