import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Player } from '../../../server/feature';
import { attackPlayer } from '../../../server/features/ladder/fights';
import { ladder, ladderOf, placeOf, takePlace } from '../../../server/features/ladder/places';
import { residentsOf } from '../../../server/residents';
import { seeGains } from '../../../tests/gains';
import { play } from '../../../tests/play';
import { find, read, said, tap, textsOn, until, wait } from '../../../tests/player';
import { FLayKFJJRet } from './FLayKFJJRet';
import { LayKFJJHeroPalace } from './LayKFJJHeroPalace';

async function enter() {
  const player = await play({ level: 60, day: 8 });
  const { s_KF_Race: page, s_KF_RaceField: field } = GlobalRef;
  page.enter();
  await until(() => said().includes('先在竞技场往前走走'));
  change(player, { arena: 300 });
  page.enter();
  await until(() => page.isOpen);
  return { player, page, field };
}

const change = (player: Player, more: Partial<ReturnType<typeof ladder>>) =>
  player.world.run(() => Object.assign(ladder(player), more));

/** Moves the player to a rank. */
const stand = (player: Player, place: number) =>
  player.world.run(() => takePlace(player, ladderOf(player.world)[place]!));

test("the page shows the day's remaining time immediately", async () => {
  await enter();
  wait(50);
  expect(await read('ladder/labTime')).toMatch(/^\d+:\d\d:\d\d$/);
});

test('the loser changes places with the winner, and a new player moves the others down', async () => {
  const { player } = await enter();
  const ids = ladderOf(player.world);
  const [before, tenth, ninth] = [ids.length, ids[10], ids[9]];
  stand(player, 10);
  expect([ids.length, ids[10], ids[11]]).toEqual([before + 1, player.id, tenth]);
  stand(player, 9);
  expect([ids.length, ids[9], ids[10]]).toEqual([before + 1, player.id, ninth]);
  stand(player, 30);
  expect(placeOf(player)).toBe(9);
});

test('a challenge is watched, told once, and leads back to the stair', async () => {
  const { player, page, field } = await enter();
  await tap('target4');
  await tap('fightWindow/btnChlg');
  await until(() => field.combating && field.isOpen, 500);
  field.CheckPlayEnd();
  await until(() => FLayKFJJRet.getMe().isOpen && page.isOpen);
  expect(ladder(player).tried.used).toBe(1);
  await tap('duelWindow/btnDone');

  await tap('btnReport');
  await tap('reportWindow/play');
  await until(() => field.combating && field.isOpen, 500);
  field.CheckPlayEnd();
  await until(() => page.isOpen && !field.isOpen);
  expect(FLayKFJJRet.getMe().isOpen).toBe(false);
  expect(ladder(player).tried.used).toBe(1);
});

test("a rival who has changed places can't be attacked", async () => {
  const { player, page } = await enter();
  const target = page.uiView!.target4.dataSource.who;
  player.world.run(() => ladderOf(player.world).reverse());
  page.challenge(target);
  await until(() => said().includes('名次变了'));
  expect(ladder(player).tried.used).toBe(0);
  player.world.run(() => ladderOf(player.world).reverse());
});

test('one more challenge is asked for until he ticks that he needs no question for such a price', async () => {
  const { player, page } = await enter();
  change(player, { tried: { used: 5, bought: 0, since: 0 } });
  await until(() => !page.CanFightTime);
  await tap('btnQuick');
  expect(await read('tishi5')).toContain('花费20元宝');
  await tap('tishi5/boxTips');
  await tap('tishi5/btnConfirm');
  await until(() => page.CanFightTime);
  await tap('btnQuick');
  await until(() => FLayKFJJRet.getMe().isOpen);
  FLayKFJJRet.getMe().TurnOff();
  await until(() => !page.CanFightTime);
  await tap('btnQuick');
  expect(await read('tishi5')).toContain('花费30元宝');
  await tap('tishi5/btnCancel');
  change(player, { tried: { used: 5, bought: 0, since: 0 } });
  await until(() => page.uiView!.visible && !find('tishi5'));
  await tap('btnQuick');
  await until(() => ladder(player).tried.bought === 1);
});

test('the best three are worshipped, three times a day', async () => {
  const { player, page } = await enter();
  await tap('btnPalace');
  for (const times of [1, 2, 3]) {
    await tap('btnWorship0');
    await seeGains();
    await until(() => ladder(player).worshipped === times);
  }
  await until(() => LayKFJJHeroPalace.getMe().uiView!.btnWorship0.disabled);
  expect(page.heroes[0]!.votes).toBe(3);
});

test('residents challenge those in front of them, and places are rewarded by letter each day', async () => {
  const { player, page } = await enter();
  const { world } = player;
  const resident = residentsOf(world).find((one) => placeOf(one) > 50)!;
  stand(player, placeOf(resident) - 5);
  world.run(() => attackPlayer(resident));
  await until(() => find('imgTipReport')?.visible);
  await tap('btnReport');
  await until(() => textsOn(find('reportWindow')!).join().includes('来挑战你'));
  expect(find('imgTipReport')?.visible).toBeFalsy();

  world.switches.ahead += world.features.nextPhase(world, 'ladder')! - world.now;
  world.tick();
  page.TurnOff();
  GlobalRef.s_MainMgr.TurnOn();
  await until(() => find('youjian') && textsOn(find('youjian')!).includes('天梯排名奖励'));
});
