/*
 * Taps its way through the summon windows and compares what the client shows with what the player
 * holds on the server. Most tests create a player with play, open the hall with boxSummon and let
 * meetAll see the cards through, then count heroes, orders, ingots or points. Some go past the
 * buttons and call draw, showResult or the card panel directly to reach a certain state. Answers
 * and animations take time, so an action is usually followed by until or read before anything is
 * checked. The windows come from getMe and are shared, which is why several tests close them
 * themselves.
 */
import { expect, test } from 'vitest';
import { Resource } from '#enmu/item';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { owned } from '#logic/data/owned';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { HUNDRED, PREMIUM, TEN } from '#logic/entity/summons';
import type { Pair } from '#utils/pairs';
import { summons } from '../../../server/features/summons';
import { countOf, reward, showGot } from '../../../server/goods';
import { giveJoining } from '../../../server/player/contracts';
import { heroes } from '../../../server/player/heroes';
import { seeList } from '../../../tests/gains';
import { meetAll } from '../../../tests/meetAll';
import { answered, gift, play } from '../../../tests/play';
import { find, placeOf, read, said, tap, tapAt, until, wait } from '../../../tests/player';
import { spending } from '../../../tests/spending';
import { LayGotCards } from '../item/LayGotCards';
import { LayGotEasy } from '../item/LayGotEasy';
import { LayGotItm } from '../item/LayGotItm';
import { CostMessageBox } from '../msgBox/CostMessageBox';
import { drawnIn } from './drawn';
import { LayHeroSummon } from './LayHeroSummon';
import { draw } from './request';
import { showResult } from './results';
import { SumAniPanel } from './SumAniPanel';

const ORDER = 207012;
/** Contract of one of the rarest heroes. */
const [MONKEY, FOX] = [411016, 411013];
const cards = () => SumAniPanel.getMe();

test('a new player calls his first team, and again; nothing is tapped away', async () => {
  const ann = await play({ level: 5 });
  await tap('boxSummon');
  const before = heroes(ann).all.length;
  await tap('btn1');
  expect(await read('labSuperName')).toContain('炎姬');
  await meetAll();
  // Ten orders are left after the first summon, and the rest of the test counts down from them.
  expect(countOf(ann, ORDER)).toBe(10);

  await tap('再来一次');
  await meetAll();
  await tap('返回');
  await gift(ann, { goods: `${ORDER}_1` });
  // The repeated summon costs one order and the gift brings one back: 10 - 1 + 1 = 10, just enough
  // for btn10. Waiting for the label makes sure that the client knows it too.
  await until(() => GlobalRef.s_SummonMgr.View!.labWealth10.text === '10');
  await tap('btn10');
  await until(() => cards().isOpen && cards().isPlaying());
  // Early taps only turn the cards; the buttons appear last.
  await tap('box0');
  // The ten are already paid for while the cards are still turning.
  expect(countOf(ann, ORDER)).toBe(0);
  await meetAll();
  // One hero, one more from the repeat, and ten: 1 + 1 + 10 = 12.
  expect(heroes(ann).all).toHaveLength(before + 12);
  expect(heroes(ann).all.map(({ cardid }) => cardid)).toContain(100105);
});

test('taps at one place turn the cards, and pay for ten more only after a pause', async () => {
  const ann = await play({ level: 60, goods: `${ORDER}_20` });
  await tap('boxSummon');
  await tap('btn10');
  await until(() => cards().isOpen && cards().isPlaying());
  // Read after the first ten are paid for, so that only a second payment can change it.
  const before = countOf(ann, ORDER);
  const { btnSure } = cards().uiView!;
  // The middle of btnSure in stage coordinates. Tapping a place instead of a button hits whatever
  // lies there at the moment, as a player's impatient finger does.
  const at = btnSure.localToGlobal({ x: btnSure.width / 2, y: btnSure.height / 2 });
  // The pause comes after the tap, so it separates this tap from the next one.
  const tapOn = async (pause: number) => {
    tapAt(at);
    wait(pause);
    await answered();
  };
  // Each tap moves the cards on, until the last one has been turned.
  await until(async () => {
    await tapOn(700);
    return !cards().isPlaying();
  });
  // Taps 700 ms apart are still taken for the same hurried series and buy nothing.
  for (let taps = 0; taps < 3; taps++) await tapOn(700);
  expect(countOf(ann, ORDER)).toBe(before);
  // This tap also comes only 700 ms after the last one and pays nothing. The 1000 ms that follow
  // are the pause that lets the next tap buy ten more.
  await tapOn(1000);
  await tapOn(0);
  expect(countOf(ann, ORDER)).toBe(before - 10);
});

test('ingots go only after a question, and only when there are enough', async () => {
  const ann = await play({ level: 60, goods: `${Resource.INGOTS}_1900` });
  await tap('boxSummon');
  await gift(ann, { goods: '1_1' });
  await until(() => find('btn10'));
  await tap('btn10');
  await meetAll();
  await tap('再来十次');
  expect(await read('htmlDesc')).toContain('2000元宝');
  await tap('btnConfirm');
  // 200 ingots remain after the price of 2000, so the payment is complete and was taken once.
  await until(() => countOf(ann, Resource.INGOTS) === 200);
  await meetAll();
  // Nothing is offered that the player can't pay.
  await gift(ann, { goods: `${Resource.INGOTS}_800` });
  // 200 + 800 = 1000 ingots are less than the 2000 needed, so a message appears in place of the
  // question.
  await tap('再来十次');
  expect(said()).toContain('不足');
  expect(find('htmlDesc')).toBeUndefined();
});

test('a single summon for ingots is asked about too, and a tick for ten is none for a hundred', async () => {
  const ann = await play({ level: 60, goods: `${Resource.INGOTS}_30000` });
  await tap('boxSummon');
  await tap('btn10');
  await meetAll();
  await tap('返回');
  // Spending is recorded only from here, after the first ten.
  const spent = spending(ann);
  await tap('btn1');
  await meetAll();
  // The first single summon costs nothing that is recorded. Only its repeat has a price in ingots.
  expect(spent()).toBe('');
  await tap('再来一次');
  expect(await read('htmlDesc')).toContain('220元宝');
  // Cancelling must leave the record unchanged, or the sum below would be 220 too high.
  await tap('btnCancel');

  // The first round ticks the box and confirms. The second must go through without a question, or
  // meetAll would find no cards to see through.
  for (const asks of [true, false]) {
    await tap('btn10');
    if (asks) await tap('boxTips');
    if (asks) await tap('btnConfirm');
    await meetAll();
    await tap('返回');
  }
  // Two times ten heroes at 2000 ingots each time.
  expect(spent()).toBe(`${Resource.INGOTS}_4000`);
  await tap('checkCrazy');
  await tap('btnCrazy');
  // The tick was given at 2000, and a hundred heroes cost 20000, so the question returns.
  expect(await read('htmlDesc')).toContain('20000元宝');
});

test('points that are left summon the next hero from the cards', async () => {
  const ann = await play({ level: 60 });
  ann.world.run(() => {
    // Set on the server before the hall opens, so that the window starts with these points.
    summons(ann).points = 3500;
  });
  await tap('boxSummon');
  await tap('checkBack');
  await tap('btnIntergral');
  await tap('btnSummon');
  await meetAll();
  await tap('再来一次');
  // The summon and its repeat take 2000 points together: 3500 - 2000 = 1500.
  await until(() => summons(ann).points === 1500);
});

test('a tick in a question that another subsystem asks ends the questions for summons up to its price', async () => {
  await play({ level: 60 });
  const box = CostMessageBox.getMe();
  box.open({ desc: 'Ten heroes?', hideTip: true, num: 2000 });
  await tap('boxTips');
  await tap('btnConfirm');
  for (const kind of ['summon3', 'summon31']) {
    // The box was opened without a kind, yet the tick holds for both kinds of summons. It covers a
    // price equal to the agreed 2000 but not 20000.
    expect([2000, 20000].map((price) => box.hasAgreed(kind, price))).toEqual([true, false]);
  }
});

test('while the generals summon, a scroll lists the new heroes', async () => {
  const ann = await play({ level: 60, goods: `${ORDER}_10` });
  await tap('boxSummon');
  // Marks the generals' window as open without opening it, which is enough to send the result to
  // the scroll.
  Object.assign(GlobalRef, { s_HD_DianJiang: { isOpen: true } });
  const before = heroes(ann).all.length;
  await tap('btn10');
  await seeList(LayGotCards.getMe());
  await until(() => LayGotCards.getMe().uiView!.listItems.array.length === 10);
  expect(heroes(ann).all).toHaveLength(before + 10);
  await tap('btnConfirm');
  await until(() => !LayGotCards.getMe().isOpen);
});

test('nothing more can be summoned while the result is still loading', async () => {
  const ann = await play({ level: 80, day: 20, goods: `${ORDER}_50` });
  await tap('boxSummon');
  // The place is looked up beforehand, so that the later tap needs no search and falls right after
  // the list is destroyed.
  const at = await placeOf('btn10');
  GlobalRef.s_SummonMgr.View!.checkBack.selected = true;
  const list = LayGotItm.getMe();
  await until(() => list.LApe?.isReady); // The hall has preloaded it.
  // A preloaded list would open too quickly to be caught. Once destroyed it has to load again, and
  // isComing holds for that time.
  list.destroy();
  tapAt(at);
  await until(() => list.isComing);
  // The refusal shows in the return value, and the fifty orders below prove that nothing was paid.
  expect(draw({ choukatype: PREMIUM, counttype: TEN })).toBe(false);
  expect(countOf(ann, ORDER)).toBe(50);
});

test('the city marks free summons until the player has looked, and again the next day', async () => {
  const ann = await play({ level: 60, goods: `${ORDER}_10` });
  const isLit = () => !!find('imgTipSum');
  await until(isLit);
  await tap('boxSummon');
  await until(() => find('btn10'));
  await tap('ZhaoHuanTab/btnClose');
  // The mark goes out once the hall has been opened and closed again.
  await until(() => !isLit());

  // A reconnect doesn't reset what the player has seen.
  const { connection } = ann;
  // The client's own count, not the server's. When it grows after the gift, the new connection is
  // known to deliver data.
  const before = owned(ORDER);
  connection!.socket.close();
  // The connection can be missing for a while, so it must both exist and differ from the old one.
  await until(() => ann.connection && ann.connection !== connection);
  await gift(ann, { goods: `${ORDER}_1` });
  await until(() => owned(ORDER) > before);
  // Leaves time for a mark that is lit by mistake. Without the wait the next check could pass too
  // early.
  wait(1000);
  expect(isLit()).toBe(false);

  // 86400 seconds are one day. The tick makes the server act on the changed time.
  ann.world.switches.ahead += 86400;
  ann.world.tick();
  await until(isLit);
});

test('a player without room for a hundred heroes learns how much is missing, and can extend it there', async () => {
  const ann = await play({ level: 60, goods: `${ORDER}_200` });
  const hall = GlobalRef.s_SummonMgr;

  // All heroes are too precious to melt, so only more room helps.
  const precious = 100105;
  ann.world.run(() => {
    for (const hero of heroes(ann).all) hero.cardid = precious;
  });
  // Fills the player up to 99 heroes, so a hundred more can't fit.
  const more = Array(99 - heroes(ann).all.length).fill(precious);
  await gift(ann, { heroes: more.join() });
  draw({ choukatype: PREMIUM, counttype: HUNDRED });
  // None of these heroes can be melted, so the message must not suggest it.
  expect(await read('messageBoxNext')).not.toContain('献祭');
  await tap('btnCancel');

  hall.TurnOn();
  await tap('checkCrazy');
  // Keeps the first two heroes. With a hundred more that makes 102, which is two above the room
  // for 100 and gives the number in the message.
  ann.world.run(() => heroes(ann).all.splice(2));
  await tap('btnCrazy');
  expect(await read('messageBoxNext')).toContain('还差2个位置');
  await tap('btnNext');
  expect(hall.AutoMelt).toBe(true);

  await tap('checkBack');
  await tap('btnCrazy');
  await tap('btnConfirm');
  await tap('btnConfirm');
  // The extension has to reach the client before the next try, which then fits: 2 + 100 = 102
  // heroes in 110 places.
  await until(() => GlobalData.data.BagSize === 110);
  await tap('btnCrazy');
  await until(() => heroes(ann).all.length === 102);
});

test('of ten heroes the best come last, and nothing of their storms stays behind', async () => {
  await play({ level: 60 });
  const [DRAGON, COMMON] = [411001, 411004];
  // The three rare heroes are put first on purpose, with the best in front, so the order of
  // arrival can't simply follow the order of the list.
  cards().open(drawnIn([MONKEY, FOX, DRAGON, ...Array(7).fill(COMMON)]), true);
  await until(() => cards().isOpen && cards().isPlaying());
  const met: string[] = [];
  const meeting = LayHeroSummon.getMe();
  // The callback goes on returning false while heroes arrive, and ends only when no meeting is
  // open and the cards have stopped.
  await until(() => {
    if (!meeting.isOpen) return !cards().isPlaying();
    met.push(meeting.m_Data!.Name);
    // During the push animation.
    wait(520);
    const { boxStorm } = meeting.uiView!;
    // A position other than 0 proves that the hero is closed in the middle of the motion. The next
    // hero uses the same box, so closing must reset its position and size and remove the storm.
    expect(boxStorm.y).not.toBe(0);
    meeting.TurnOff();
    expect([boxStorm.y, boxStorm.scaleX, boxStorm.children.length]).toEqual([0, 1, 0]);
    return false;
  });
  // The reverse of the order given above: the dragon, the fox, and the monkey last.
  expect(met.slice(-3)).toEqual(['青龙', '白泽', '悟空']);
});

test('the rarest heroes arrive in their storm when they join, not when their contract reaches the bag', async () => {
  const ann = await play({ level: 60, heroes: '101605' });
  const meeting = LayHeroSummon.getMe();
  const list = LayGotEasy.getMe();
  ann.world.run(() => reward(ann, `${MONKEY}_2`));
  await until(() => list.isOpen);
  expect(meeting.isOpen).toBe(false);
  list.TurnOff();
  // The request names the single item in the bag by its own id, not by the id of its kind.
  const { i64Id: nItemID } = GlobalData.data.GetBag.getItemByBaseId(MONKEY)!;
  // The second contract brings the same hero again, and he must arrive just as he did the first
  // time.
  for (let time = 0; time < 2; time++) {
    GlobalRef.send2svr('3.26', { nItemID, nItemNum: 1 });
    await until(() => meeting.isOpen);
    meeting.TurnOff();
    // Gives a list time to open, so that its absence means something.
    wait(500);
    expect(list.isOpen).toBe(false);
  }

  const goods = [
    [ORDER, 5],
    [MONKEY, 1],
    [FOX, 1],
  ] satisfies Pair[];
  // Two contracts and some orders arrive in one result. One hero comes in person, and the list
  // follows only after he is closed.
  ann.world.run(() => showGot(ann, giveJoining(ann, goods)));
  await until(() => meeting.isOpen);
  expect(list.isOpen).toBe(false);
  meeting.TurnOff();
  await until(() => list.isOpen);
  list.TurnOff();

  // The one who was only listed doesn't arrive with a later contract.
  ann.world.run(() => reward(ann, `${MONKEY}_1|${FOX}_1`));
  // Waits for either window. If the hero did arrive, the wait would end as well and the next line
  // would report it.
  await until(() => list.isOpen || meeting.isOpen);
  expect(meeting.isOpen).toBe(false);
});

test('where summons end in a list, the rarest heroes come in person first, each time', async () => {
  const ann = await play({ level: 60 });
  const meeting = LayHeroSummon.getMe();
  const list = LayGotItm.getMe();
  const result = { ...drawnIn([411004, MONKEY]), nParam1: PREMIUM };
  // The second result replaces the list that is still open.
  for (let time = 0; time < 2; time++) {
    await gift(ann, { heroes: '101605' });
    // More than 0 cards in the first round and more than 1 in the second, so each gift has reached
    // the client before the result is shown.
    await until(() => EntityCardMgr.getMe().GetCardByID(101605).length > time);
    showResult(result, { isForPoints: false, sacrifices: true, points: 0 });
    await until(() => meeting.isOpen);
    // In the second round this also proves that the old list has been closed before the hero
    // arrives.
    expect([meeting.m_Data!.Name, list.isOpen]).toEqual(['悟空', false]);
    // The tap comes only after a second, when the arrival has had time to play.
    wait(1000);
    tapAt({ x: 375, y: 1300 });
    await until(() => list.isOpen);
    // The hero who came in person is listed too.
    expect(list.m_Data).toHaveLength(2);
  }
});
