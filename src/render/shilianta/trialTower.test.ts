/*
 * Plays the trial tower through the client's page, battle field and result screen, and checks the
 * server's tower state where the numbers matter. Fights are ended early with CheckPlayEnd, after
 * which the result screen decides whether the next floor begins. The tests cover winning and
 * sweeping, leaving a fight, claiming goals, and the floors listed on the page. Each of the first
 * three starts with a player of its own, while the last calls floorsInSight directly.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { tower } from '../../../server/features/towers/trial';
import { seeGains } from '../../../tests/gains';
import { play } from '../../../tests/play';
import { find, read, said, tap, until, wait } from '../../../tests/player';
import { itIs } from '../../../tests/steady';
import { LayJieSuan2 } from '../battle/LayJieSuan2';
import { layBossFightRet } from '../battle/layBossFightRet';
import { floorsInSight } from './TowerPage';

const STONES = 430033;
/**
 * Reads the amount anew at each call, so that it can be polled while rewards arrive.
 */
const held = () => GlobalData.data.GetBag.GetItemCnt(STONES);

test('a floor is won, and opens the next; then it is swept, and one more sweep is bought', async () => {
  const ann = await play({ level: 150, goods: '2_100' });
  const { m_TowerMgr: page, m_TowerFieldMgr: field } = GlobalRef;
  // The result screen of boss fights shares the view but labels its button differently.
  const boss = layBossFightRet.getMe();
  // Opened and closed before the tower's result screen, so that a label left behind by it would
  // show up in the check of btnNext below.
  boss.OpenLay({ rwds: [] }, 0, 0);
  await until(() => boss.isOpen);
  boss.TurnOff();
  page.TurnOn();
  await tap('fight');
  await tap('btnChlg');
  await until(() => field.combating, 500);
  expect(page.isOpen).toBe(false);
  field.CheckPlayEnd();
  const victory = LayJieSuan2.getMe();
  const prizes = () => victory.m_Data!.rwds.map(({ dwBaseId }) => dwBaseId);
  await until(() => victory.isOpen);
  const first = prizes();
  expect(await read('jiesuan3/btnNext')).toContain('下一层');
  await tap('jiesuan3/btnNext');
  await until(() => field.combating, 500);
  field.CheckPlayEnd();
  await until(() => victory.isOpen);
  // Different prizes prove that the second fight was for another floor and not a repetition of the
  // first.
  expect(prizes()).not.toEqual(first);
  await tap('jiesuan3/btnDone');
  await until(() => page.isOpen && page.myInfo.topfloor === 2);
  // A refused request says nothing about the floor.
  ann.send('16.25', { code: 2 });
  await until(() => said().includes('试炼塔还没开门'));
  expect(page.myInfo.topfloor).toBe(2);

  const before = held();
  await tap('sweep:1');
  // A sweep of floor 1 gives three stones. The two free ones make 6, and the two bought ones bring
  // the total to 12.
  await until(() => held() === before + 3);
  await tap('sweep:1');
  await until(() => held() === before + 6);
  await seeGains();
  expect(await read('boxTries')).toContain('0');
  // None is left, so one must be bought. The confirmation is skipped after checking the box.
  await tap('sweep:1');
  await tap('tishi5/boxTips');
  await tap('tishi5/btnConfirm');
  await until(() => held() === before + 9);
  await seeGains();
  // Buys the second sweep. No confirmation is tapped this time, because the box was checked at the
  // first purchase.
  await tap('sweep:1');
  await until(() => held() === before + 12);
  await seeGains();
  await tap('sweep:1');
  expect(said()).toContain('今天买满了');
  // Two free and two bought sweeps add up to the four used. The refused fifth changes neither
  // number.
  expect(tower(ann).sweeps).toMatchObject({ used: 4, bought: 2 });

  // Moves the clock to another day. The tick makes the server notice it, which closes the page and
  // restores both free sweeps.
  itIs('2026-07-16 00:00');
  ann.world.tick();
  await until(() => !page.isOpen && page.getRemainedFree() === 2);
});

// Goes through three ways out of the result screen: time running out after leaving, a tap on
// btnNext after leaving, and time running out while watching.
test('players who have left a fight only continue if they ask for it, and watch the next one again', async () => {
  await play({ level: 150 });
  const { m_TowerMgr: page, m_TowerFieldMgr: field, s_FunEntry: bar } = GlobalRef;
  const victory = LayJieSuan2.getMe();
  const fight = async () => {
    page.TurnOn();
    await tap('fight');
    await tap('btnChlg');
    await until(() => field.isOpen && field.combating, 500);
  };
  // Ends the fight early but stays on the result screen, because the cases differ in what happens
  // there.
  const win = async () => {
    field.CheckPlayEnd();
    await until(() => victory.isOpen);
  };
  await fight();
  // Leaves for the home screen while the fight goes on, so its result arrives without the field
  // being watched.
  bar.Change2Home();
  await win();
  // Triggers the end of the countdown directly. For a player who has left, it must close the
  // result without starting another fight.
  (victory as any).timeIsUp();
  wait(1000);
  expect([field.combating, victory.isOpen]).toEqual([false, false]);

  await fight();
  bar.Change2Home();
  await win();
  await tap('jiesuan3/btnNext');
  await until(() => field.combating, 500);
  // The next floor is fought because the player asked for it, but in the background: the field
  // stays closed.
  expect(field.isOpen).toBe(false);
  await win();
  victory.TurnOff();
  await fight();
  await win();
  // The same countdown now leads to the next floor, since this fight was started from the page and
  // watched.
  (victory as any).timeIsUp();
  await until(() => field.isOpen && field.combating, 500);
  // The fight started by the countdown is still running and has to be ended before the test is
  // over.
  field.abandon();
});

test('targets are taken in turn, and floors can neither be skipped nor swept before they are won', async () => {
  const bob = await play({ level: 60 });
  const { m_TowerMgr: page } = GlobalRef;
  // Floor 25 is set in the server's state before the page opens, so that it already arrives with
  // the first answer.
  bob.world.run(() => Object.assign(tower(bob), { floor: 25 }));
  page.TurnOn();
  await until(() => page.myInfo.topfloor === 25);
  await tap('btnRwdBox');
  await until(() => find('giftWindow'));
  wait(1500);
  await tap('take:1');
  await until(() => page.myInfo.index === 1);
  await tap('take:1');
  await until(() => page.myInfo.index === 2);
  // Two goals are within reach of floor 25, the third is not. The requests are sent directly,
  // because the server has to refuse them whatever the page offers.
  page.send2svr('16.24', { querytype: 5 });
  await until(() => said().includes('再往上爬几层'));
  page.send2svr('16.24', { querytype: 1, parm1: 27 });
  await until(() => said().includes('先打赢下面一层'));
  page.send2svr('16.24', { querytype: 4, parm1: 26 });
  await until(() => said().includes('先亲手打赢这一层'));
  // None of the three refused requests has left a trace: same floor, two goals taken, no sweep
  // used.
  expect(tower(bob)).toMatchObject({ floor: 25, targets: 2, sweeps: { used: 0 } });
  expect(find('shilianzhita')).toBeDefined();
  page.TurnOff();
});

test('some locked floors show above the next, also where the tower ends', () => {
  // Before the first win one more floor is shown: 3 + 1 above floor 0 makes 4.
  expect(floorsInSight(0, 300, false)).toEqual([4, 3, 2, 1]);
  expect(floorsInSight(2, 300, true)).toEqual([6, 5, 4, 3, 2, 1]);
  // The list is cut at floor 300, which is also the next one to fight, so a locked 301 is put
  // above it.
  expect(floorsInSight(299, 300, false).slice(0, 3)).toEqual([301, 300, 299]);
  expect(floorsInSight(300, 300, false).slice(0, 2)).toEqual([302, 300]);
});
