/*
 * Plays the endless trial from its page through the line-up editor and the choice of a blessing
 * into the field, where waves follow each other. `begin` takes this path for most tests, which
 * then cut fights short with `CheckPlayEnd` and compare the client with the run kept by the
 * server. Messages are altered and connections cut to reach cases that an undisturbed run wouldn't
 * show. The last test is about heroes hired from friends.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { lineUps } from '#logic/entity/LineUps';
import { TipReLinkNew } from '#logic/mng/TipReLinkNew';
import { GetLB } from '#logic/tables/CmnTable';
import { DAY } from '#utils/seconds';
import { role } from '../../../server/core/accounts';
import { endless } from '../../../server/features/endless/trial';
import { circle } from '../../../server/features/friends';
import { fightersIn, hiredIn, noteWounds } from '../../../server/player/companies';
import { heroes, leaderOf } from '../../../server/player/heroes';
import { EASY_RIVAL, residentsOf } from '../../../server/residents';
import { alter } from '../../../tests/alter';
import { comeBack, play } from '../../../tests/play';
import { find, placeOf, read, said, tap, tapAt, until, wait } from '../../../tests/player';
import { LayChooseBuf } from '../panels/LayChooseBuf';
import { LayFriendSupport } from '../panels/LayFriendSupport';
import { MgrCardInfo } from '../people/MgrCardInfo';
import { StageMgr } from '../StageMgr';
import { LayRewardsBuf } from '../shilianta/LayRewardsBuf';

const PARTS = 480035;
/**
 * The number of the trial's line-up, both for the server's functions and for the editor.
 */
const COMPANY = 0;
/**
 * One of the heroes that `begin` gives, expected in the automatic line-up beside the leader.
 */
const ASSIST = 105705;
const held = () => GlobalData.data.GetBag.GetItemCnt(PARTS);

/** Not repeated on a flaky network: refused players are led back to the page, and begin again there. */
const choose = async (blessing: string) => tapAt(await placeOf(blessing));

/** Starts a run; `cut` lists messages before which the connection is lost. */
async function begin(cut: string[] = []) {
  const ann = await play({
    level: 100,
    day: 3,
    heroes: `100105,100205,100305,100605,101005,${ASSIST}`,
  });
  const { s_WuJingMgr: page, s_WuJingFieldMgr: field } = GlobalRef;
  // The editor opens because no team has been set up yet, and saving it leads on to the blessings.
  page.TurnOn();
  await tap('btnCha');
  const editor = GlobalRef.s_WuJinFormation;
  await until(() => editor.isOpen);
  await tap('btnAuto');
  await tap('btnSave');
  await until(() => LayChooseBuf.getMe().isOpen);
  // Set only now, so that the steps before the choice run on an intact connection.
  ann.world.switches.cut = cut;
  await choose('btnChoose');
  // With a cut, the dialog about the lost connection must show up before the list is emptied, or
  // the message might still get through. Without one, this passes at once.
  await until(() => !cut.length || TipReLinkNew.getMe().isOpen, 500);
  ann.world.switches.cut = [];
  await until(() => field.combating && LayRewardsBuf.getMe().isOpen, 500);
  return { ann, page, field };
}

test('waves are fought one after the other, and paid when the run ends', async () => {
  const { ann, page, field } = await begin();
  const assist = heroes(ann).all.find(({ cardid }) => cardid === ASSIST)!.cardonlyid;
  expect(lineUps.idsIn(10_000)).toEqual(expect.arrayContaining([leaderOf(ann), assist]));
  field.CheckPlayEnd();
  // No tap is needed between the waves: the first is counted by the server, and the next fight is
  // already running.
  await until(() => endless(ann).won > 0 && field.combating, 500);
  // Rewards are only collected during the run. Leaving it below pays them.
  expect(held()).toBe(0);

  await tap('btnBack');
  await until(() => held() > 0);
  await until(() => page.isOpen);
  expect(page.DayTopIdx).toBe(endless(ann).won);
  expect(LayRewardsBuf.getMe().isOpen).toBe(false);
  // Neither asking for the state again nor claiming a gift that is out of reach may change this
  // amount.
  const paid = held();
  page.send2svr('13.4');
  page.send2svr('13.9', { index: 10 });
  await until(() => said().includes('再往上走几波就能领'));
  expect(held()).toBe(paid);

  // The city leads back into an interrupted run. If the whole team has fallen, others fight.
  await comeBack();
  await until(() => find('btnTipEndless')?.visible);
  const fallen = fightersIn(ann, COMPANY);
  // Everyone who fought is marked as fallen on the server, and the editor has to hear of it before
  // the run is resumed.
  ann.world.run(() => noteWounds(ann, COMPANY, fallen, []));
  const editor = GlobalRef.s_WuJinFormation;
  await until(() => !editor.canFight(COMPANY));
  // As after a login, when the editor is loaded later than the heroes arrive.
  editor.SetDic(COMPANY, []);
  // With nobody able to fight, the button opens the editor instead of the field, and the automatic
  // choice has to find others.
  await tap('btnTipEndless');
  await tap('btnAuto');
  await tap('btnSave');
  await until(() => field.combating, 500);
  field.abandon();
});

test('a blessing must be chosen, and players who leave the field resume the run from the city', async () => {
  const { ann, field } = await begin();
  const blessings = LayChooseBuf.getMe();
  // Blessings are offered before the first wave of a day.
  ann.world.run(() => Object.assign(endless(ann), { start: 2 }));
  field.CheckPlayEnd();
  await until(() => blessings.isOpen);
  // Neither a tap beside the window nor the general ways to close windows may remove it, because
  // the run can't go on without a choice.
  wait(500);
  tapAt({ x: 20, y: 1250 });
  const windows = StageMgr.GetMe();
  windows.CloseLayInStack();
  windows.CloseFloats();
  windows.closeWindows();
  expect(blessings.isOpen).toBe(true);
  // Takes the second blessing, as indexes start at 0.
  await choose('btnChoose:1');
  await until(() => field.combating, 500);

  // The player goes home while wave 2 is still being fought. It counts, so two waves are won, but
  // the third must wait for the button in the city.
  GlobalRef.s_FunEntry.Change2Home();
  field.CheckPlayEnd();
  await until(() => endless(ann).won === 2 && find('btnTipEndless')?.visible);
  // Gives a wave that wrongly starts by itself the time to show up.
  wait(3000);
  expect([field.isOpen, field.combating]).toEqual([false, false]);
  await tap('btnTipEndless');
  await until(() => field.isOpen && field.combating, 500);
  field.abandon();
});

test('a run continues after a wave without a result screen, and ends with the day', async () => {
  const { ann, page, field } = await begin();
  let thecode = 5;
  // The variable is read for each message, so changing it later alters the next result.
  alter({ '7.13': (sent) => ({ ...sent, thecode }) });
  field.CheckPlayEnd();
  await until(() => endless(ann).won === 1 && field.combating, 500);
  // Unlike 5, this code leads back to the page instead of to another wave.
  thecode = 6;
  field.CheckPlayEnd();
  await until(() => page.isOpen && !field.isOpen);
});

test('an abandoned run ends even if its last wave counts as won, and each gift is claimed once', async () => {
  const { ann, page, field } = await begin();
  // Every result claims a victory. `EndFightPlay` has noted by then that the fight was abandoned,
  // and `FightRet` checks this before `win`.
  alter({ '7.13': (sent) => ({ ...sent, win: true }) });
  await tap('btnBack');
  await until(() => page.isOpen && !field.isOpen);

  // Ten waves are enough for a gift, and the page has to learn of them from the server.
  ann.world.run(() => Object.assign(endless(ann), { top: 10 }));
  await until(() => page.topFloor === 10);
  await tap('btnRwd');
  await until(() => find('giftWindow/领取'));
  wait(1000);
  await tap('giftWindow/领取');
  // Both the button and the mark on the page disappear, as nothing is left to claim.
  await until(() => !find('giftWindow/领取') && !find('fubenshilian/imgTipRwd')?.visible);
});

test('a run continues if the connection is lost between two waves', async () => {
  const { ann, field } = await begin();
  // Coming back creates a new connection object, so comparing with this one tells when the client
  // has reconnected.
  const { connection } = ann;
  ann.world.switches.cut = ['13.5'];
  field.CheckPlayEnd();
  await until(() => ann.connection !== connection, 500);
  ann.world.switches.cut = [];
  await until(() => endless(ann).won > 0 && field.combating, 500);
  field.abandon();
});

test('on a new day no wave is passed, and the next one is that where the day starts', async () => {
  // Altered before the login, so that the client never sees the real state. The day starts at wave
  // 6 with none won, and the page has to show 0 passed waves, not 5.
  alter({ '13.4': (info) => ({ ...info, dailyBeginIndex: 6, dailyTopIndex: 0 }) });
  await play({ level: 100, day: 3 });
  GlobalRef.s_WuJingMgr.TurnOn();
  await until(() => find('fubenshilian/btnCha'));
  expect(await read('fubenshilian/labTodayFloor')).toBe('0');
  expect(await read('fubenshilian/btnCha')).toContain('6');
});

test('a run starts if its blessing was already chosen', async () => {
  // The answer to the choice, code 11, becomes 12. `begin` returns only once a fight is running,
  // so it checks by itself that both are accepted.
  alter({
    '2.6': (sent) =>
      sent.maincmd === 13 && sent.subcmd === 3 && sent.code === 11 ? { ...sent, code: 12 } : sent,
  });
  const { field } = await begin();
  field.abandon();
});

test('the first wave is shown even if its record is lost with the connection', async () => {
  const { ann, field } = await begin(['7.11']);
  // The server has already settled wave 1. The field must still show the map of that wave, not of
  // the second one.
  expect(endless(ann).won).toBe(1);
  expect(field.FInfo!.insid).toBe(GetLB('endlessfight_cp').getDetail(1)!.insID);
  field.abandon();
});

test('one hero of a friend can be hired a day, unless it is much too strong', async () => {
  const ann = await play({ level: 60, day: 3, heroes: '100105' });
  // The easy rival has no heroes to lend.
  const lenders = residentsOf(ann.world).filter((one) => role(one).name !== EASY_RIVAL);
  // `filter` has made a new list, so sorting it in place doesn't touch the residents.
  const byLevel = lenders.sort((a, b) => role(a).level - role(b).level);
  const [weak, strong] = [byLevel[0]!, byLevel.at(-1)!];
  ann.world.run(() => circle(ann).friends.push(weak.id, strong.id));
  const panel = LayFriendSupport.getMe();
  GlobalRef.s_WuJingMgr.TurnOn();
  await tap('btnSupport');
  await until(() => panel.uiView!.listSupportMe.array.length === 2);
  // Tapping a card shows the hero's details and hires nobody.
  await tap('listSupportMe/boxCard:1');
  await until(() => MgrCardInfo.getMe().isOpen);
  MgrCardInfo.getMe().TurnOff();
  // A stronger hero comes last, so that nothing moves under the finger.
  const newest = { onlyId: 1, cardid: 100105, cardLev: 1, scoreVal: 1e9 };
  ann.send('13.14', { fromType: 0, pageId: 0, info: newest });
  await until(() => panel.uiView!.listSupportMe.array[2]?.power === newest.scoreVal);
  // The second entry is a hero of the friend with the lower level, as the check of the owner below
  // confirms.
  const [, friend] = panel.uiView!.listSupportMe.array;
  // Another mode's heroes don't replace them, and the new state may only be told by the result.
  ann.send('10.35', { fromType: 1, pageId: 0, infos: [], hireLog: [] });
  ann.send('13.14', { fromType: 1, pageId: 0, info: { onlyId: 1 } });
  // A `10.35` with entries is dropped, and only empty ones pass, so `MyHire` has to be filled from
  // the result of the request.
  alter({ '10.35': (sent) => (sent.infos?.length ? undefined : sent) });
  friend.choose.run();
  await until(() => hiredIn(ann, COMPANY).length === 1 && panel.MyHire.length === 1);
  expect(hiredIn(ann, COMPANY)[0]!.owner).toBe(weak.id);
  // Hired heroes join the player's own in the list for the line-up, and `hireOnlyId` tells them
  // apart.
  expect(GlobalRef.s_WuJingMgr.HeroList.some(({ ext }) => ext?.hireOnlyId)).toBe(true);
  // An empty second page must not clear what is already known: one hire and three offered heroes
  // remain.
  ann.send('10.35', { fromType: 0, pageId: 1, infos: [], hireLog: [] });
  friend.choose.run();
  await until(() => said().includes('今天已经请过帮手了'));
  expect(panel.MyHire).toHaveLength(1);
  expect(panel.uiView!.listSupportMe.array).toHaveLength(3);
  // The other tab lists the player's own heroes, one of which is offered to friends here.
  panel.uiView!.tabSupport.selectedIndex = 1;
  panel.uiView!.listMySupport.array[0]!.choose.run();
  await until(() => panel.uiView!.listMySupport.array[0]!.isChosen);
  panel.TurnOff();

  // He goes home at midnight, also from the open editor.
  const editor = GlobalRef.s_WuJinFormation;
  await tap('btnCha');
  await until(() => editor.isOpen);
  const own = editor.draft.ids;
  const helper = GlobalRef.s_WuJingMgr.HeroList.find(({ ext }) => ext?.hireOnlyId)!;
  // Only the leader stays, and the helper joins him. At midnight the draft has to return to the
  // ids it had before, not merely lose the helper.
  for (const hero of editor.draft.everybody) if (!hero.isLeader()) editor.Del(hero);
  editor.Add(helper);
  expect(editor.draft.ids).toContain(helper.OId);
  ann.world.switches.ahead += DAY;
  ann.world.tick();
  await until(() => editor.draft.ids.join() === own.join());
  // The draft must be valid again, or saving it wouldn't lead to the blessings.
  await tap('btnSave');
  await until(() => LayChooseBuf.getMe().isOpen);
});
