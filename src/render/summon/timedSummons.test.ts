/*
 * Plays through three limited events on a test server: the lanterns that keep ten heroes until a
 * stage is won, the thousand summons with their slots for sets of ten, and the season's recruits
 * paid with tickets or ingots. Each test opens its window through GlobalRef, taps as a player
 * would and then compares the client's texts with the heroes, goods and deeds on the server. Two
 * tests break the connection on purpose to see that the state survives it. Stages and gifts are
 * granted directly on the server, so until waits for the client to catch up.
 */
import { expect, test } from 'vitest';
import { Box } from '#engine';
import { Resource } from '#enmu/item';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { Deed, timesDone } from '../../../server/deeds';
import { countOf } from '../../../server/goods';
import { heroes } from '../../../server/player/heroes';
import { winStages } from '../../../server/player/stages';
import { alter } from '../../../tests/alter';
import { seeGains, seeList } from '../../../tests/gains';
import { meetAll } from '../../../tests/meetAll';
import { gift, play } from '../../../tests/play';
import { find, placeOf, read, tap, tapAt, textsOn, until, wait } from '../../../tests/player';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrcardTips } from '../card/MgrcardTips';
import { MgrHeroLay } from '../card/MgrHeroLay';
import { LayGotEasy } from '../item/LayGotEasy';
import { LayGotLimitCards } from '../item/LayGotLimitCards';
import { LayHeroSummon } from './LayHeroSummon';
import { SumAniPanel } from './SumAniPanel';

const TICKET = 207015;
const FREE_GIFT = 430032;

test('a new player calls ten heroes into a lantern, and takes them along after stage 5', async () => {
  // Servers may send no state before the first summon.
  alter({ '3.132': (state) => (state.ngotround || state.cards?.length ? state : undefined) });
  const ann = await play();
  GlobalRef.s_FreeSumonMgr.TurnOn();
  await tap('btn3');
  await meetAll();
  await tap('返回');
  // The ten are waiting in the lantern, but the button says that the condition isn't met. Another
  // tap explains it by naming stage 5.
  expect(await read('btn3')).toContain('未达成');
  await tap('btn3');
  expect(await read('htmlDesc')).toContain('第5关');
  await tap('返回');

  ann.world.run(() => winStages(ann, 5));
  // The condition disappears once the client has heard of the stages. An earlier tap would only
  // bring the explanation again.
  await until(() => !find('condition'));
  const before = heroes(ann).all.length;
  await tap('btn3');
  await tap('btnGet');
  // The rarest heroes arrive first.
  await seeList(LayGotEasy.getMe());
  expect(heroes(ann).all).toHaveLength(before + 10);
  // Summoning and taking along are two steps, but the ten heroes count as summoned once.
  expect(timesDone(ann, Deed.SUMMON)).toBe(10);
  await seeGains();
  // Taking the heroes starts the second round, and the same button offers ten new ones.
  expect(await read('rounds')).toBe('2');
  expect(await read('btn3')).toContain('召唤十次');
});

test('a ten that came along while the line was lost is not offered again', async () => {
  const ann = await play();
  ann.world.run(() => winStages(ann, 5));
  GlobalRef.s_FreeSumonMgr.TurnOn();
  await tap('btn3');
  await meetAll();
  await tap('返回');
  await tap('btn3');
  await until(() => find('btnGet'));
  const { connection, world } = ann;
  // The line breaks at this message, so the client doesn't hear what became of its request.
  world.switches.cut = ['3.132'];
  await tap('btnGet');
  // A different connection means that the client has come back by itself.
  await until(() => ann.connection !== connection);
  world.switches.cut = [];
  // Only the state sent after the reconnect can remove the button, as the answer to the tap was
  // lost.
  await until(() => !find('btnGet'));
  expect(await read('rounds')).toBe('2');
});

test('after the fifth round the lanterns and the way to them are gone', async () => {
  const ann = await play({ level: 50 });
  ann.world.run(() => winStages(ann, 50));
  GlobalRef.s_Guaji.TurnOn();
  // After so many stages, the road's free hero joins at once.
  const joined = LayHeroSummon.getMe();
  await until(() => joined.isOpen);
  // The joining hero would lie over the icons and catch the taps that follow.
  joined.TurnOff();
  const { s_FreeSumonMgr: lanterns, s_ActIcons: icons } = GlobalRef;
  await until(() => icons.isIconShow(21));
  await tap('btnFold2');
  await until(() => find('btnFree/dot'));
  lanterns.TurnOn();
  // The five rounds are run through with messages instead of taps, two for each index.
  for (const nindex of [1, 6, 11, 16, 20]) {
    GlobalRef.send2svr('3.133', { nindex });
    GlobalRef.send2svr('3.135', { nindex });
  }
  // The window closes by itself when no round is left, and its icon goes with it.
  await until(() => !lanterns.isOpen);
  expect(icons.isIconShow(21)).toBe(false);
});

test('of a thousand summons the newest ten takes the place of a kept one', async () => {
  const ann = await play({ level: 10 });
  GlobalRef.s_ThousandSummon.TurnOn();
  await tap('btnRequest');
  await meetAll();
  await tap('返回');
  // After a lost connection they aren't dealt again.
  const { connection } = ann;
  connection!.socket.terminate();
  await until(() => ann.connection && ann.connection !== connection, 100);
  // Time in which the ten would be shown again if the reconnect dealt them anew.
  wait(2000);
  expect(SumAniPanel.getMe().isOpen).toBe(false);
  await tap('btnRequest');
  await meetAll();
  for (let at = 0; at < 2; at++) {
    await tap('再来十次');
    // The panel is still open from the previous ten. Only when it plays has the new set arrived,
    // so meetAll can't mistake the old cards for it.
    await until(() => SumAniPanel.getMe().isPlaying());
    await meetAll();
  }
  await tap('更换');
  // Continuing would discard the latest ten.
  await tap('btnContinue');
  // Cancelling keeps the latest ten, so they can still be exchanged below.
  await tap('btnCancel');
  await tap('swapBtn:1');
  await until(() => !find('btnSwap'));
  // Two requests and two repeats of ten each: 4 × 10 = 40. The swap itself doesn't count as a
  // summon.
  expect(GlobalRef.s_ThousandSummon.currentData.tottime).toBe(40);

  // Heroes that are only kept have details but no panel.
  await tap('card');
  await until(() => MgrcardTips.getMe().isOpen);
  expect(MgrHeroLay.getMe().isOpen).toBe(false);
  MgrcardTips.getMe().TurnOff();

  const before = heroes(ann).all.length;
  await tap('getBtn');
  await tap('btnConfirm');
  // One set joins, not all that were kept: exactly ten heroes more.
  await until(() => heroes(ann).all.length === before + 10);
  await until(() => textsOn(find('tip')!)[0]!.includes('0/30'));
  // No red dot if a payment is required.
  const marker = new Box();
  RedDotBinder.DBind(marker, RedEm.ThousandSummons);
  expect(marker.visible).toBe(false);
});

test("the season's recruits are paid as the buttons say, and go on from their result", async () => {
  const ann = await play({ level: 15, goods: `${TICKET}_11` });
  GlobalRef.s_SummonLimit.TurnOn();
  expect(await read('labWealth10')).toBe('x10');
  // The season's hero can't gain stars.
  expect([await read('labTask'), await read('labstar')]).toEqual([
    '提前召唤下期伙伴：悟空链接',
    '6星伙伴',
  ]);
  const list = LayGotLimitCards.getMe();
  await tap('btn10');
  await seeList(list);
  // Kept to recognise a later result, because a new one brings another array.
  const first = list.m_Data;
  // Ten of the eleven tickets are used: 11 - 10 = 1.
  expect(countOf(ann, TICKET)).toBe(1);
  // One ticket is too few for ten, so ingots pay for all, after a question.
  await gift(ann, { goods: `${Resource.INGOTS}_2200` });
  const ingots = countOf(ann, Resource.INGOTS);
  await tap('再来十次');
  expect(await read('htmlDesc')).toContain('2200元宝');
  // The question alone takes nothing. The ingots go after btnConfirm.
  expect(countOf(ann, Resource.INGOTS)).toBe(ingots);
  await tap('btnConfirm');
  await until(() => countOf(ann, Resource.INGOTS) === ingots - 2200);
  // Tickets and ingots aren't mixed, so the single ticket stays.
  expect(countOf(ann, TICKET)).toBe(1);
  // Ten recruits for tickets and ten for ingots.
  await until(() => GlobalRef.s_SummonLimit.count === 20);

  // The reward for ten recruits, and a free pack.
  await until(() => list.m_Data !== first);
  await seeList(list);
  list.TurnOff();
  const before = countOf(ann, Resource.INGOTS);
  await tap('listrwd/take:1');
  // Claiming the reward brings 10 ingots.
  await until(() => countOf(ann, Resource.INGOTS) === before + 10);
  const owned = countOf(ann, FREE_GIFT);
  await tap('btnshop');
  // Only until the window reopens, as after a lost connection, the claimed pack keeps its place.
  tapAt(await placeOf('listgift/btnbuy:1'));
  await until(() => countOf(ann, FREE_GIFT) === owned + 1);
  await until(async () => (await read('listgift/btnbuy:1')).includes('已售罄'));
  // Read after the free pack, so that only the paid one can lower it.
  const left = countOf(ann, Resource.INGOTS);
  await tap('listgift/btnbuy:2');
  expect(await read('htmlDesc')).toContain('花费160元宝');
  expect(countOf(ann, Resource.INGOTS)).toBe(left);
  await tap('btnConfirm');
  await until(() => countOf(ann, Resource.INGOTS) === left - 160);
});
