/*
 * Plays the arena through its page and compares what the client shows with the records that the
 * server keeps for the same player. Most tests enter with a new player, start a fight from the
 * opponent list, and end its playback by hand. Changes on the server are made inside world.run, or
 * by world.tick after the clock has moved, and until then waits for the client to catch up. The
 * server decides a fight before the client has played it, so several tests check what the client
 * knows at each moment.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import { standings } from '#logic/entity/standings';
import { GetLB } from '#logic/tables/CmnTable';
import type { Player } from '../../../server/feature';
import { attack, drawRivals } from '../../../server/features/arena/fights';
import { arena, placeOf, pointsOf } from '../../../server/features/arena/places';
import { quests } from '../../../server/features/quests';
import { botTeam } from '../../../server/fight/teams';
import { personNamed } from '../../../server/people';
import { fightsOf, keepFight } from '../../../server/player/keptFights';
import { letterBox } from '../../../server/player/mail';
import { passDays } from '../../../server/testClient';
import { withhold } from '../../../tests/alter';
import { seeGains } from '../../../tests/gains';
import { gift, play } from '../../../tests/play';
import { find, read, said, tap, tapAt, textsOn, until, wait } from '../../../tests/player';
import { itIs, timeStops } from '../../../tests/steady';
import { LayObserv } from '../people/LayObserv';
import { MgrCardInfo } from '../people/MgrCardInfo';
import type { PlacedHero } from '../runtime/runtime/RTJJCParItm';
import { LayFightRet } from './LayFightRet';

/**
 * The lookup is asserted to succeed, so a world without this person makes the test fail where the
 * result is used.
 */
const stone = ({ world }: Player) => personNamed(world, 's1.不败小石')!;

/** Heroes that a beginner has summoned by then. */
const HEROES = '100105,100504,100605,101105';

/**
 * Waits for both the drawn list and the server's opponents, so that a test can tap the one and
 * read the other at once.
 */
async function enter(level = 30) {
  const player = await play({ level, heroes: HEROES });
  const { s_RaceMgr: page, s_RaceField: field } = GlobalRef;
  page.TurnOn();
  await until(() => find('listChaPlayer/gold') && arena(player).rivals.length);
  return { player, page, field };
}

/** Advances to the next day or season. */
async function next({ world }: Player, event: string) {
  // Moves the clock by just the time that is left: with the phase at 160 and now at 100, ahead
  // grows by 60. Adding to it keeps earlier shifts, so that calls can follow one another, as for
  // the day and then the season.
  world.switches.ahead += world.features.nextPhase(world, event)! - world.now;
  world.tick();
}

test('a beginner beats 不败小石, and gets the result only after the fight has been played', async () => {
  const { player, page, field } = await enter(10);
  // Keeps the number from before the fight. After the win it must still be the client's number,
  // although the server has counted the fight.
  const { points } = standings.arena;
  const rivals = page.uiView!.listChaPlayer.array;
  const at = rivals.findIndex(({ name }) => name === '不败小石');
  rivals[at]!.fight.run();
  await until(() => field.combating && field.isOpen, 500);
  // The server has already recorded the win while the client is still playing the fight.
  expect(arena(player)).toMatchObject({ fights: 1, won: 1, streak: 1 });
  expect(standings.arena.points).toBe(points);

  // Stands for the end of the playback. The result window and the page may appear only from here
  // on.
  field.CheckPlayEnd();
  await until(() => LayFightRet.getMe().isOpen && page.isOpen);
  expect(await read('duelWindow')).toMatch(/胜利.*不败小石.*\+\d+/);
  await until(() => standings.arena.fights === 1 && standings.arena.place === placeOf(player));
  await until(() => find('listChaPlayer/tag'));
  // One of the day's five free fights is used, which leaves 4.
  expect(await read('listChaPlayer/tag')).toBe('免费4');

  // The opponent of a later quest still appears if he was beaten before.
  const isThere = () => {
    // Draws new opponents on each call, so the answer reflects the quest that is set at that time.
    player.world.run(() => drawRivals(player));
    return arena(player).rivals.includes(stone(player).id);
  };
  player.world.run(() => Object.assign(quests(player), { task: 1015 }));
  expect(isThere()).toBe(true);

  // A replay runs on the same field as a fight, but the server must not count it: fights stays at
  // 1 below.
  await tap('duelWindow/btnRe');
  await until(() => field.combating && field.isReplay, 500);
  field.CheckPlayEnd();
  await until(() => page.isOpen && !field.isOpen);
  expect(arena(player).fights).toBe(1);
});

test('a result that arrives after the end of the fight is shown then, and not after the next one', async () => {
  const { page, field } = await enter(10);
  // Holds back the message with the result. Each entry of late is a function that delivers one of
  // them.
  const { late } = withhold('16.9');
  // The second round shows that the first result, although it came late, isn't kept for the next
  // fight.
  for (const fights of [1, 2]) {
    await tap('listChaPlayer/gold');
    await until(() => field.combating && field.isOpen, 500);
    field.CheckPlayEnd();
    await until(() => page.isOpen && late.length);
    expect(LayFightRet.getMe().isOpen).toBe(false);
    // splice empties the list while it is read, so the next round waits for a new message instead
    // of finding the old one.
    for (const deliver of late.splice(0)) deliver();
    await until(() => LayFightRet.getMe().isOpen && standings.arena.fights === fights);
    // The window must be closed again, or the next round would find it open before its result has
    // arrived.
    await tap('duelWindow/btnDone');
  }
});

test('tapping an opponent shows details, and all fighters of a bot have its level', async () => {
  const { page } = await enter();
  // Aims 100 pixels above the model's own origin, converted to global coordinates.
  tapAt(find('listChaPlayer/model:1')!.localToGlobal({ x: 0, y: -100 }));
  await until(() => LayObserv.getMe().isOpen);
  // Closed first, so that the wait for isOpen below refers to the bot's details and not to those
  // of the tapped opponent.
  LayObserv.getMe().TurnOff();
  // Only bots have a botid other than zero, so this skips real players among the opponents.
  const { botid, lev, fightscore } = page.info!.targets.find((one) => one.botid)!;
  LayObserv.getMe().OpenLay({ botid, fightscore });
  await until(() => LayObserv.getMe().isOpen && find('PK4/listCard/labLev'));
  const levels = (await read('PK4/listCard')).match(/\d+级/g);
  // There are five fighters, so a bot of level 30 must show "30级" five times.
  expect(levels).toEqual(Array(5).fill(`${lev}级`));

  // Each hero is shown with the attributes that he fights with, and all have the team's power
  // together.
  const { card, body } = GetLB('racebot_cp_utf8').getDetail(botid)!;
  // The details are given just the power, 1.5 times the listed one. They must arrive at the same
  // attributes as a server team that is grown by 1.5.
  const grown = 1.5;
  LayObserv.getMe().OpenLay({ botid, fightscore: fightscore * grown });
  const { fighters } = botTeam(card, { name: '', level: lev, head: body, grown });
  // Places without a hero have no template and are left out.
  const shown = LayObserv.getMe().uiView!.listCard.array.filter(({ tpl }) => tpl);
  const attrsOf = ({ display }: PlacedHero) => CardUtils.getInsAttr(display!);
  expect(shown.map(attrsOf)).toEqual(
    [...fighters].sort((a, b) => a.place - b.place).map(({ attrs }) => attrs),
  );
  // Compared approximately below, since the shares of the heroes are added up as floating-point
  // numbers.
  const sum = shown.reduce((power, hero) => power + hero.power!, 0);
  expect(sum).toBeCloseTo(fightscore * grown);

  // The rival himself is a hero, with all skills that his details show.
  const himself = fighters.find(({ template }) => GetLB('cards_cp').find(template))!;
  MgrCardInfo.getMe().OpenCardLay(shown.find(({ tpl }) => tpl!.id === himself.template)!);
  await until(() => MgrCardInfo.getMe().isOpen);
  const skills = MgrCardInfo.getMe().uiView!.listSkill.array.filter(({ act }) => act);
  expect(skills).toHaveLength(himself.skills.length);
});

test('without free fights and tickets there is an offer to buy one, and only listed opponents can be fought', async () => {
  const { player, page } = await enter();
  // Sends the request directly, because the page offers no way to fight somebody who isn't listed.
  const fight = (onlyid: number | string) =>
    GlobalRef.send2svr('16.6', { querytype: 2, onlyid, name: 's1.齐天' });
  fight(personNamed(player.world, 's1.齐天')!.id);
  await until(() => said().includes('对手走开了'));
  // Uses up all five free fights. The client counts the used ones too, so it must show 5 before
  // the tap.
  player.world.run(() => Object.assign(arena(player).tried, { used: 5 }));
  await until(() => page.info!.dayfreetime === 5);
  await tap('listChaPlayer/gold');
  await until(() => find('daojugoumai'));
  expect(await read('daojugoumai')).toContain('竞技券');
});

test('a page that stays open past the end of a season shows the dates of the next one', async () => {
  const { player, page } = await enter();
  const days = () => page.uiView!.labDay.text;
  // A minute before the season's end, which is at midnight after Sunday.
  itIs('2026-07-19 23:59');
  player.world.tick();
  await until(() => days() === '赛季 07.13-07.19');
  // New things in the bag redraw the page, but not from the time at which it was opened.
  itIs('2026-07-19 23:59:40');
  await gift(player, { goods: '430037_1' });
  await until(() => GlobalData.data.GetBag.GetItemCnt(430037) === 1);
  // Gives the redraw that the gift causes time to happen before the text is read.
  wait(100);
  // At 23:59:40 there are 20 seconds left, while a redraw from the opening time would show more.
  // Times of this format have leading zeros, so they can be compared as text.
  expect(page.uiView!.labTime.text <= '00:00:20').toBe(true);
  itIs('2026-07-20 00:00');
  player.world.tick();
  await until(() => days() === '赛季 07.20-07.26');
});

test('chests open in order, and players can worship three times a day', async () => {
  const { player, page } = await enter();
  // 16 fights are enough for the first two chests and not for the third.
  player.world.run(() => Object.assign(arena(player), { fights: 16 }));
  await until(() => standings.arena.fights === 16);
  const chests = () => page.uiView!.listRwd.dataSource.chests;
  expect(
    chests()
      .map(({ state }: { state: string }) => state)
      .join(),
  ).toBe('ready,ready,wait,wait,wait');
  const [, second] = chests();
  // The action belongs to the second chest, but the first is still closed and is therefore the one
  // that opens.
  second.act.run();
  await until(() => chests()[0].state === 'done');
  expect(arena(player).chest).toBe(1);
  await seeGains();
  // The server has opened one chest, while the client now believes in two. The two disagree about
  // which is next, so the request is refused.
  page.info!.weekprizeindex = 2;
  second.act.run();
  await until(() => said().includes('先开前面的宝箱'));

  await tap('btnWorship');
  await tap('bestThreeWindow/btnWorship');
  // One tap worships all three of the best, which uses up the whole day's allowance.
  await until(() => arena(player).worshipped.length === 3);
  await seeGains();
  expect(await read('bestThreeWindow')).toContain('今天还可膜拜0次');
  passDays(player, 1);
  await until(() => textsOn(find('bestThreeWindow')!).includes('今天还可膜拜3次'));
  // Nobody can worship themselves.
  player.world.run(() => Object.assign(arena(player), { points: 9000 }));
  // With 9000 points the player is among the best three, which leaves two others to worship.
  await tap('bestThreeWindow/btnClose');
  await tap('btnWorship');
  await until(() => textsOn(find('bestThreeWindow')!).includes('今天还可膜拜2次'));
});

test('an opponent can be fought while new ones are on their way', async () => {
  const { player, field } = await enter();
  // Nothing is awaited between this and the tap, so the page still lists the old opponents.
  player.world.run(() => drawRivals(player));
  await tap('listChaPlayer/gold');
  await until(() => field.combating && field.isOpen, 500);
});

test('while a fight that the player has left goes on, new opponents come, but not its result', async () => {
  const { player, page, field } = await enter();
  // A copy, so that later updates of the standings can't change the values to compare with.
  const before = { ...standings.arena };
  await tap('listChaPlayer/gold');
  await until(() => field.combating && field.isOpen, 500);
  const { info } = page;
  page.TurnOn();
  // A new answer replaces the info object, so a different reference proves that it has arrived.
  await until(() => page.info !== info);
  expect(arena(player).result).toBeDefined();
  // The number of fights is already up to date, but place and points would reveal the result and
  // stay as they were.
  expect(standings.arena).toMatchObject({ place: before.place, points: before.points, fights: 1 });
});

test('an attack appears in the reports, and can be replayed', async () => {
  const { player, page, field } = await enter();
  // The report must say "刚刚", so its age may not grow while the test runs.
  timeStops();
  player.world.run(() => attack(stone(player), player));
  await until(() => page.uiView!.imgTipRecord.visible);
  await tap('btnRecord');
  expect(await read('reportWindow')).toMatch(/不败小石 刚刚，来挑战你 \+\d+/);
  expect(page.uiView!.imgTipRecord.visible).toBe(false);
  await tap('reportWindow/play');
  await until(() => field.combating && field.isOpen, 500);
  // The attacker stands on the left, even when the attacked player watches.
  expect(field.FInfo!.leftside!.playername).toBe('不败小石');
  field.CheckPlayEnd();
  await until(() => page.isOpen);

  // Its recording is replaced by those of newer fights.
  player.world.run(() => {
    const [fight] = fightsOf(stone(player));
    // Stores one fight 20 more times, which pushes out the recording of the attack. The report
    // itself remains, without its play button.
    for (let newer = 0; newer < 20; newer++) keepFight(stone(player), fight!);
  });
  await tap('btnRecord');
  expect(await read('reportWindow')).toContain('来挑战你');
  expect(find('reportWindow/play')).toBeUndefined();
});

test('ranks are rewarded by mail each day and at the end of the season, which then resets', async () => {
  const { player } = await enter();
  player.world.run(() => Object.assign(arena(player), { fights: 20, points: 2000 }));
  // The day's end comes first, so that its reward is sent before the season's end resets the
  // points.
  await next(player, 'arenaDay');
  await next(player, 'arena');
  await until(() => standings.arena.fights === 0);
  // A new season starts at 1500 points and without a place.
  expect([pointsOf(player), placeOf(player)]).toEqual([1500, 0]);
  GlobalRef.s_MainMgr.TurnOn();
  await until(() => find('youjian') && textsOn(find('youjian')!).includes('竞技场赛季奖励'));
  expect(await read('youjian')).toContain('竞技场排名奖励');
  // The season's mail contains the unopened chest.
  expect(letterBox(player).all.at(-1)!.stItems).toContainEqual({ dwItemId: 480036, dwItemNum: 2 });
});
