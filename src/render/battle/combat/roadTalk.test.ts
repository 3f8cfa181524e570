import { expect, test } from 'vitest';
import { classOf } from '#classes';
import { SrvSaveDefine } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { campaign } from '#logic/entity/Campaign';
import { winStages } from '../../../../server/player/stages';
import { followTo, stepNow } from '../../../../tests/guide';
import { comeBack, gift, play } from '../../../../tests/play';
import { find, tap, until, wait } from '../../../../tests/player';

const STRONG = { level: 30, heroes: '100110,100209,100608' };
/** Six stages won. Dialogues come before the seventh and the ninth. */
const AT_THE_ROBBERS = { tutorial: true, quest: '1006', ...STRONG };
const ALL_SKIPPED = 99999999;
const A_STORY = 1201001;

const field = () => GlobalRef.s_FightFieldMgr;
const settings = () => GlobalRef.s_SomeMgr;

async function goToRoad() {
  await until(() => GlobalRef.s_FunEntry.isOpen || GlobalRef.s_Guaji.isOpen);
  GlobalRef.s_FunEntry.Turn2Combat();
  await until(() => GlobalRef.s_Guaji.isOpen && GlobalRef.s_Combat.isOpen);
}
async function win() {
  await until(() => field().combating && field().isOpen);
  field().CheckPlayEnd();
  await until(() => classOf('LayFightZhengZhan').getMe().isOpen);
}

test('the dialogue before a stage plays once, wherever the player continues from, and cleans up after itself', async () => {
  await play(AT_THE_ROBBERS);
  const learned = settings().GetSvrVar(SrvSaveDefine.GUIDE_ID);
  await goToRoad();
  await tap('btnChlg');
  await until(() => stepNow() === 1300071 && classOf('LayGuideTalk').getMe().isOpen);
  // A second tap must have no effect while the dialogue opens.
  expect([field().combating, GlobalRef.s_Combat.ReqZhengZhan()]).toEqual([false, false]);
  await followTo(0);
  await win();
  await tap('下一关');
  await win();
  await tap('下一关');
  await until(() => stepNow() === 1300091 && GlobalRef.s_Guaji.isOpen);
  expect(classOf('LayFightZhengZhan').getMe().isOpen || field().isOpen).toBe(false);

  // Players who leave during the first line have seen the dialogue, and aren't put into the fight.
  await comeBack();
  wait(1000);
  expect([stepNow(), field().combating]).toEqual([0, false]);
  await goToRoad();
  await tap('btnChlg');
  await until(() => field().combating);
  expect(settings().GetSvrVar(SrvSaveDefine.GUIDE_ID)).toBe(learned);
});

test('a queued story never interrupts a dialogue and its fight', async () => {
  const ann = await play(AT_THE_ROBBERS);
  await goToRoad();
  await tap('btnChlg');
  await until(() => stepNow() === 1300071);
  GlobalRef.s_YinDao.AddGuide(A_STORY);
  ann.world.switches.slow = 300;
  await followTo(0);
  await until(() => field().combating);
  ann.world.switches.slow = 0;
  expect(stepNow()).toBe(0);
});

test('disabling the guide disables dialogues', async () => {
  await play(AT_THE_ROBBERS);
  settings().SaveSvrVar(SrvSaveDefine.GUIDE_ID, ALL_SKIPPED);
  await goToRoad();
  await tap('btnChlg');
  await until(() => field().combating);
  expect(stepNow()).toBe(0);
});

test("only a stage's first fight has dialogue in it", async () => {
  const ann = await play({ tutorial: true, quest: '1010', ...STRONG });
  const fight = async () => {
    ann.world.run(() => winStages(ann, 11));
    await gift(ann, { level: 30 });
    await until(() => campaign.won === 11);
    await goToRoad();
    await tap('btnChlg');
    await until(() => field().rounds.action);
  };
  await fight();
  expect(find('要想过此路！我都听会了。')).toBeDefined();
  await win();
  await tap('确认');
  await followTo(0);
  await fight();
  expect(find('要想过此路！我都听会了。')).toBeUndefined();
});
