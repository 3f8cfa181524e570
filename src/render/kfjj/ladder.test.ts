/*
 * Plays the ladder through the real page against a game server that runs in the same process, so a
 * test can change the server's state directly and then watch the page follow. Most start with
 * enter(), which leaves the player on the open page. Taps and page text stand for the player,
 * while ladder(player) and ladderOf(world) show what the server has recorded. Answers arrive later
 * than the tap that caused them, so expectations usually wait with until() first.
 */
import { expect, test } from 'vitest';
import { Image } from '#engine';
import { ATTACK, DEFENCE } from '#enmu/card';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { rename, role } from '../../../server/core/accounts';
import type { Player } from '../../../server/feature';
import { attackPlayer, reportsOf } from '../../../server/features/ladder/fights';
import { ladder, ladderOf, placeOf, takePlace } from '../../../server/features/ladder/places';
import { lordIn, powerIn } from '../../../server/player/lineUps';
import { lordShown } from '../../../server/player/lords';
import { residentsOf } from '../../../server/residents';
import { seeGains } from '../../../tests/gains';
import { otherRows } from '../../../tests/otherRows';
import { comeBack, play, upToDate } from '../../../tests/play';
import { find, read, said, tap, textsOn, until, wait } from '../../../tests/player';
import { timeStops } from '../../../tests/steady';
import { RedDotBinder } from '../base/RedDotBinder';
import { GameAction } from '../managers/GameAction';
import { FLayKFJJRet } from './FLayKFJJRet';
import { LayKFJJHeroPalace } from './LayKFJJHeroPalace';

/**
 * Checks the arena condition on the way: the first attempt has to be refused with a message, and
 * after the place is set to 300 the second one opens the page.
 */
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

/**
 * Merges just the top level of the state, so a nested value such as `tried` has to be given whole.
 */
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

test('the red dot lights as soon as the place in the arena suffices', async () => {
  const player = await play({ level: 60, day: 8 });
  // Bound without opening the ladder page, so the dot has to react to the arena message alone.
  const marker = new Image();
  RedDotBinder.DBind(marker, RedEm.RedEm_Laddre4);
  expect(marker.visible).toBe(false);
  player.send('16.7', { rankindex: 1200 });
  await until(() => marker.visible);
});

test('the loser changes places with the winner, and a new player moves the others down', async () => {
  const { player } = await enter();
  const ids = ladderOf(player.world);
  // The length is copied, but `ids` is the server's live list and shows each later move.
  const [before, tenth, ninth] = [ids.length, ids[10], ids[9]];
  // A newcomer is inserted: the list grows by one and the former tenth slides to 11.
  stand(player, 10);
  expect([ids.length, ids[10], ids[11]]).toEqual([before + 1, player.id, tenth]);
  // A listed player swaps instead: the length stays, and the former ninth lands on 10.
  stand(player, 9);
  expect([ids.length, ids[9], ids[10]]).toEqual([before + 1, player.id, ninth]);
  // Taking a worse place than his own changes nothing, so he remains at 9.
  stand(player, 30);
  expect(placeOf(player)).toBe(9);
});

test('a challenge is watched, told once, and leads back to the stair', async () => {
  const { player, page, field } = await enter();
  await tap('target4');
  await tap('ladderTarget/btnChlg');
  await until(() => field.combating && field.isOpen, 500);
  // Ends the playback early, as if the fight had been watched to its end.
  field.CheckPlayEnd();
  await until(() => FLayKFJJRet.getMe().isOpen && page.isOpen);
  expect(ladder(player).tried.used).toBe(1);
  await tap('duelWindow/btnDone');

  // The same fight watched again from the reports: it must return to the page with no result
  // window and no further challenge used.
  await tap('btnReport');
  await tap('reportWindow/play');
  await until(() => field.combating && field.isOpen, 500);
  field.CheckPlayEnd();
  await until(() => page.isOpen && !field.isOpen);
  expect(FLayKFJJRet.getMe().isOpen).toBe(false);
  expect(ladder(player).tried.used).toBe(1);
});

test('a fight is shared in the chat, and watched from there', async () => {
  const { player, field } = await enter();
  timeStops();
  await tap('btnQuick');
  await until(() => FLayKFJJRet.getMe().isOpen);
  await tap('duelWindow/btnDone');
  await tap('btnReport');
  await tap('reportWindow/share');
  await tap('ladderShare/btnGuild');
  await until(() => said().includes('先加入公会，再来分享'));
  // The sharing window closes after a choice, even a refused one, so it has to be opened again
  // from the report.
  await tap('reportWindow/share');
  await tap('ladderShare/btnWorld');
  const { s_ChatMgr: chat } = GlobalRef;
  const shared = () => chat.GetTypeMsg(7).filter(({ chatspecialtype }) => chatspecialtype === 1);
  await until(() => shared().length === 1);
  const [line] = shared();
  // Two names around VS, neither containing a dot.
  expect(line!.szChatMsg).toMatch(/^[^.]+ VS [^.]+$/);
  await tap('reportWindow/share');
  await tap('ladderShare/btnWorld');
  await until(() => said().includes('分享过于频繁'));

  // It is part of the history, too.
  await comeBack();
  // Comparing with the old object proves that the message was loaded anew after the return, and
  // isn't the one still held from before.
  await until(() => shared().length === 1 && shared()[0] !== line);
  // The shared message carries the record's id and the type of fight, joined here by an
  // underscore. Watching it costs no challenge, so the count stays at 1.
  GameAction.doAction(101, { value: `${line!.i64parm1}_${line!.i32parm1}` });
  await until(() => field.combating && field.isOpen, 500);
  expect(ladder(player).tried.used).toBe(1);
});

test("the server's numbers of challenges count, and the opponent's lord is shown", async () => {
  const { player, page } = await enter();
  // Without a lord in the defending line-up the window would have nothing to show, so a ranked
  // resident with one is looked up.
  const led = residentsOf(player.world).find(
    (one) => placeOf(one) >= 0 && lordShown(one, lordIn(one, DEFENCE)),
  )!;
  change(player, { targets: [led.id] });
  page.enter();
  await until(() => page.uiView!.target0.dataSource?.who.onlyid === led.id);
  await tap('target0');
  await until(() => find('ladderTarget/lordEquip')?.visible);
  await tap('ladderTarget/btnClose');
  // 8 in all minus 7 used leaves one challenge. The single purchase allowed is already made, so
  // the button for more stays hidden.
  player.send('31.22', { fighttime: 7, fightmaxtime: 8, fightbuytime: 1, fightbuymaxtime: 1 });
  await until(() => page.counts!.fightmaxtime === 8);
  expect(page.CanFightTime).toBe(true);
  expect(find('ladder/btnMore')?.visible).toBeFalsy();
});

test('a quick challenge leads up, even if those behind are easier to beat', async () => {
  const { player, page } = await enter();
  const own = powerIn(player, ATTACK);
  const first = ladderOf(player.world)[0]!;
  // The first resident gets 90% of the player's power and the others 10%. With a power of 1000
  // that is 900 against 100, so picking the weakest would choose someone behind.
  otherRows('tiantibots_cp_utf8', (rows) =>
    rows.map((row) => ({ ...row, cp: Math.floor(own * (Number(row.id) === first ? 0.9 : 0.1)) })),
  );
  // At rank 1, the resident at 0 is the sole opponent ahead.
  stand(player, 1);
  await tap('btnRefresh');
  await until(() => page.uiView!.target0.dataSource?.who.botid === first);
  await tap('btnQuick');
  await until(() => FLayKFJJRet.getMe().isOpen);
  expect(reportsOf(player).records[0]!.target!.botid).toBe(first);
});

test("a rival who has changed places can't be attacked", async () => {
  const { player, page } = await enter();
  // Taken before the order is reversed, so the challenge below carries an outdated rank.
  const target = page.uiView!.target4.dataSource.who;
  player.world.run(() => ladderOf(player.world).reverse());
  page.challenge(target);
  await until(() => said().includes('名次变了'));
  expect(ladder(player).tried.used).toBe(0);
  // A second reversal restores the original order.
  player.world.run(() => ladderOf(player.world).reverse());
});

test('one more challenge is asked for until he ticks that he needs no question for such a price', async () => {
  const { player, page } = await enter();
  // Five used and none bought exhausts the day's challenges.
  change(player, { tried: { used: 5, bought: 0, since: 0 } });
  await until(() => !page.CanFightTime);
  await tap('target4');
  await until(() => said().includes('可以买一次'));
  await tap('btnQuick');
  expect(await read('tishi5')).toContain('花费20元宝');
  // The tick covers the price of 20. The next purchase costs 30 and has to ask again.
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
  // Back to no purchases, so the price is 20 once more and the earlier tick applies: the tap must
  // buy without a question.
  change(player, { tried: { used: 5, bought: 0, since: 0 } });
  await upToDate();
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
  // After the third time the button is locked, and the votes on the page match the server's count.
  await until(() => LayKFJJHeroPalace.getMe().uiView!.btnWorship0.disabled);
  expect(page.heroes[0]!.votes).toBe(3);
});

test('residents challenge those in front of them, and places are rewarded by letter each day', async () => {
  const { player, page } = await enter();
  const { world } = player;
  // A place beyond 50 leaves room for the player five ranks ahead: for a resident at 60 he stands
  // at 55.
  const resident = residentsOf(world).find((one) => placeOf(one) > 50)!;
  stand(player, placeOf(resident) - 5);
  const { name } = role(resident);
  world.run(() => {
    attackPlayer(resident);
    // A name that can be recognised in the report; the old one is put back below.
    rename(resident, '大石');
  });
  await until(() => find('imgTipReport')?.visible);
  await tap('btnReport');
  await until(() => textsOn(find('reportWindow')!).join().includes('大石'));
  expect(await read('reportWindow')).toContain('来挑战你');
  world.run(() => rename(resident, name));
  expect(find('imgTipReport')?.visible).toBeFalsy();

  // Moves the server's clock forward to the ladder's next phase; the tick then lets it act on the
  // new time.
  world.switches.ahead += world.features.nextPhase(world, 'ladder')! - world.now;
  world.tick();
  // The letter's icon is looked for on the main screen, so the ladder page is closed first.
  page.TurnOff();
  GlobalRef.s_MainMgr.TurnOn();
  await until(() => find('youjian') && textsOn(find('youjian')!).includes('天梯排名奖励'));
});
