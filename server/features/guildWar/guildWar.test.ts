/*
 * Plays guild wars through a test client against a started server, moving the clock by hand.
 * Before each test, Ann founds a guild that four residents join. The tests push the season forward
 * with `nextPhase`, send requests as "31.49" and compare the result codes, or look directly into
 * the state of the world. `goToWar` leads from the closed phase into the fight, so tests about
 * fighting call it first.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { WarAsk as Ask, ClanBattlePlayerStat as State, WarRevival } from '#enmu/clan';
import { DAY, MINUTE } from '#utils/seconds';
import { weekOf } from '../../calendar';
import type { World } from '../../feature';
import { countOf, give, take } from '../../goods';
import { found, type Guild, guildOf, join } from '../../guilds';
import { placedIn } from '../../player/lineUps';
import { letterBox } from '../../player/mail';
import { residentsOf } from '../../residents';
import { enter, fetchFrom, type Server, start, type TestClient } from '../../testClient';
import { FULL_ENERGY } from './energy';
import { ResultCode } from './results';
import { fullLife, LINE_UP } from './teams';
import { islandAt, rowOf, sideOf, war, warriorOf } from './war';

const SOUP = 206201;

let server: Server;
let world: World;
let ann: TestClient;
let guild: Guild;

beforeEach(async () => {
  server = await start();
  ({ world } = server);
  ann = await enter(server, 'Ann');
  await fetchFrom(server, '/test/gifts', { account: 'Ann', level: 200, day: 5 });
  guild = world.run(() => {
    const own = found(ann.player, { name: '面馆', level: 3 });
    for (const one of residentsOf(world).slice(10, 14)) join(one, own);
    return own;
  });
});

/**
 * However long the jump, only one tick follows, so the code under test has to catch up on the
 * skipped time by itself.
 */
const after = (seconds: number) => {
  world.switches.ahead += seconds;
  world.tick();
};
async function nextPhase() {
  await fetchFrom(server, '/test/next', { event: 'guildWar' });
  after(1);
  after(1);
}
/**
 * Waits for a "31.50", so it suits requests that answer with one even on success. A successful
 * march or revival would leave it waiting, which is why those use `seenOf`.
 */
async function resultOf(querytype: number, more = {}) {
  ann.ask('31.49', { querytype, ...more });
  return (await ann.hear('31.50')).retcode;
}
/** For acts that everybody in the area sees: only a refusal has a result. */
async function seenOf(querytype: number, more = {}) {
  // Drops old messages, because an earlier "31.60" that shows Ann would count as the success of
  // this request.
  ann.inbox = [];
  ann.ask('31.49', { querytype, ...more });
  const isHers = ({ onlyid }: { onlyid: unknown }) => onlyid === ann.player.id;
  const end = () =>
    ann.inbox.flatMap(({ code, body }) => {
      if (code === '31.50') return body.retcode;
      return code === '31.60' && body.players.some(isHers) ? 0 : [];
    });
  // Retries until exactly one outcome has arrived.
  await vi.waitFor(() => expect(end()).toHaveLength(1));
  return end()[0];
}
const me = () => warriorOf(ann.player)!;

async function lineUp(heroes: ReturnType<typeof placedIn>) {
  const cardids = heroes.map(({ hero, place }) => ({
    cardonlyid: hero.cardonlyid,
    postype: place,
  }));
  expect(await ann.codeOf('7.2', { ftype: LINE_UP, cardids, zhenxingindex: 1 })).toBe(0);
}

/** Starts a war in which Ann is the only warrior. */
async function goToWar() {
  world.run(() => {
    // Three donations in the current week are enough to sign up.
    guildOf(ann.player)!.gifts = { week: weekOf(world.today), count: 3 };
  });
  await nextPhase();
  expect(await resultOf(Ask.signUp)).toBe(0);
  await lineUp(placedIn(ann.player, 0));
  // Saving the line-up has already made her a warrior. The request still succeeds, because
  // `takePart` leaves an existing warrior alone.
  expect(await resultOf(Ask.lineUp)).toBe(0);
  // The first step ends signing up, the second begins the fight.
  await nextPhase();
  await nextPhase();
  world.run(() => {
    const state = war(world);
    // With everybody else removed, the tick has no other warriors to finish or update, and no
    // rival can get in her way.
    state.warriors = { [ann.player.id]: state.warriors[ann.player.id]! };
  });
}

test('a guild needs enough donations to sign up, saving a line-up means taking part, and nobody can leave during the war', async () => {
  expect(await resultOf(Ask.signUp)).toBe(ResultCode.notNow);
  expect(await resultOf(Ask.lineUp)).toBe(ResultCode.notNow);
  await nextPhase();
  expect(await resultOf(Ask.signUp)).toBe(ResultCode.fewGifts);
  expect(await resultOf(Ask.lineUp)).toBe(ResultCode.notSignedUp);
  world.run(() => {
    guildOf(ann.player)!.gifts = { week: weekOf(world.today), count: 3 };
  });
  expect(await resultOf(Ask.signUp)).toBe(0);
  expect(await resultOf(Ask.signUp)).toBe(ResultCode.signedUp);
  expect(await resultOf(Ask.lineUp)).toBe(ResultCode.noLineUp);
  // Saving is enough, because the connection may be lost before she can ask to take part.
  await lineUp(placedIn(ann.player, 0));
  // Her only request to take part was refused for lack of a line-up, so it is the saving that has
  // added her.
  expect(me()).toBeDefined();

  await nextPhase();
  ann.ask('31.49', { querytype: Ask.rivals });
  // Four guilds share a sea, so three of them are rivals.
  expect((await ann.hear('31.56')).targets).toHaveLength(3);
  ann.ask('6.53');
  expect((await ann.hear('31.50')).retcode).toBe(ResultCode.isOn);
  expect(guildOf(ann.player)!.id).toBe(guild.id);
});

test("ships sail along their guild's islands, and beating all guards of an island wins it with its points", async () => {
  await goToWar();
  const { area, base } = sideOf(world, guild.id)!;
  const [near] = rowOf(base).near!;
  const march = (...way: number[]) => seenOf(Ask.march, { rep_parm32_1: way });
  expect(await march(base, 50)).toBe(ResultCode.notNear);
  // A way has to begin where the ship lies, so the reversed one is refused.
  expect(await march(near!, base)).toBe(ResultCode.wrongWay);
  expect(await march(base, near!)).toBe(0);
  expect(await resultOf(Ask.attackGuard)).toBe(ResultCode.isMoving);
  // Enough time to reach a neighbouring island; the tick then brings the ship to rest.
  after(21);
  expect(me()).toMatchObject({ tile: near, state: State.Stay });
  expect(await resultOf(Ask.attackGuard)).toBe(ResultCode.isProtected);

  // Between two foreign islands, ships can't sail.
  const beyond = rowOf(near!).near!.find((tile) => tile !== base)!;
  expect(await march(near!, beyond)).toBe(ResultCode.notOurs);
  // The protection at the start of the war still held after the trip. Another 30 seconds let it
  // run out.
  after(30);
  const { fightTimes } = rowOf(near!);
  // A fight may be lost, hence the repeated tries, with a limit so that the test can't run
  // forever.
  for (let tries = 0; islandAt(world, area, near!)!.owner !== guild.id && tries < 99; tries++) {
    // Restores her strength, and leaves a single guard.
    world.run(() => {
      Object.assign(me(), { state: State.Stay, tile: near, energy: FULL_ENERGY, struck: 0 });
      me().life = fullLife(ann.player);
      // One victory is left to win the island: if it takes 5, 4 count as done.
      islandAt(world, area, near!)!.beaten = fightTimes - 1;
    });
    await resultOf(Ask.attackGuard);
  }
  expect(islandAt(world, area, near!)).toMatchObject({ owner: guild.id, beaten: 0 });
  // She wins only once, so lost tries must not have earned her anything.
  expect(me().points).toBe(rowOf(near!).fightScore);
  const before = sideOf(world, guild.id)!.points;
  // This is exactly the interval between payments, so each of the two islands pays once, wherever
  // in the minute the jump starts. Yields of 10 and 20 would add 30.
  after(MINUTE);
  const yields = [base, near!].map((tile) => Number.parseInt(rowOf(tile).fieldScore, 10));
  expect(sideOf(world, guild.id)!.points - before).toBe(yields[0]! + yields[1]!);
});

test('fallen warriors revive at their harbour after a while, or immediately: first for free, then for soup', async () => {
  await goToWar();
  expect(await seenOf(Ask.revive, { parm1: WarRevival.item })).toBe(ResultCode.cantRevive);
  // She fights with the line-up from the start of the war.
  const { life } = structuredClone(me());
  await lineUp(placedIn(ann.player, 0).slice(0, 1));
  // Uses up the three free revivals, so that the next request for one is refused.
  for (let free = 3; free > 0; free--) {
    expect(await seenOf(Ask.giveUp)).toBe(0);
    expect(await seenOf(Ask.revive, { parm1: WarRevival.free })).toBe(0);
  }
  // Takes away all the soup she may own, so that the paid revival fails for lack of it.
  world.run(() => take(ann.player, [[SOUP, countOf(ann.player, SOUP)]], 0));
  expect(await seenOf(Ask.giveUp)).toBe(0);
  expect(await seenOf(Ask.revive, { parm1: WarRevival.free })).toBe(ResultCode.noneFree);
  expect(await seenOf(Ask.revive, { parm1: WarRevival.item })).toBe(ResultCode.noItem);
  world.run(() => give(ann.player, [[SOUP, 1]]));
  expect(await seenOf(Ask.revive, { parm1: WarRevival.item })).toBe(0);
  expect(await seenOf(Ask.giveUp)).toBe(0);
  // This time she doesn't ask to revive. The tick does it once the wait is over, with the life of
  // the whole line-up and not of the single hero saved since.
  after(21);
  expect(me()).toMatchObject({ state: State.Stay, tile: sideOf(world, guild.id)!.base, life });
});

test('until the end, rivals see the line-up that fights, not the one saved meanwhile', async () => {
  await goToWar();
  const seen = async () => {
    ann.ask('31.49', { querytype: Ask.player, parm64_1: ann.player.id });
    const { tardis, thetarget } = await ann.hear('31.57');
    const { onlyids } = tardis!.formationOnlyIds[LINE_UP]!;
    // The power appears in two parts of the answer, and both must stay unchanged during the war.
    const powers = [thetarget!.fightscore, tardis!.simpleinfo!.fightscore[LINE_UP]];
    // Empty places have no id and don't count as heroes.
    return { heroes: onlyids.filter(Boolean).length, powers };
  };
  const before = await seen();
  await lineUp(placedIn(ann.player, 0).slice(0, 1));
  expect(await seen()).toEqual(before);
  await nextPhase();
  const later = await seen();
  expect(later.heroes).toBe(1);
  expect(later.powers[0]).toBeLessThan(before.powers[0]!);
});

test('the end brings letters for the guild and for everybody with points, and members can leave again', async () => {
  await goToWar();
  const late = await enter(server, 'Bob');
  await fetchFrom(server, '/test/gifts', { account: 'Bob', level: 200 });
  // Bob has to join later than the war began, because the guild's prize leaves out later members
  // without points.
  after(1);
  world.run(() => {
    // Without points she would get no personal letter.
    me().points = 10;
    join(late.player, guild);
  });
  // Read before the war ends, because the last payment moves `paid` forward.
  const { ends, paid } = war(world);
  const harbour = rowOf(sideOf(world, guild.id)!.base);
  await nextPhase();
  // The last minute counts, too.
  const minutes = Math.floor((ends - paid) / MINUTE);
  // The guild owns only its harbour. With 1800 seconds unpaid, it earns the yield of the harbour
  // 30 times.
  expect(sideOf(world, guild.id)!.points).toBe(minutes * Number.parseInt(harbour.fieldScore, 10));
  const titles = letterBox(ann.player).all.map(({ szTitle }) => szTitle);
  expect(titles).toEqual(expect.arrayContaining(['公会战奖励', '公会战个人奖励']));
  // Players who join the winners at the last moment receive nothing.
  const his = letterBox(late.player).all.map(({ szTitle }) => szTitle);
  expect(his).not.toContain('公会战奖励');
  ann.ask('6.53');
  expect((await ann.hear('6.1')).btType).toBe(90);
});

test('letters arrive even if the server was down until the next war', async () => {
  await goToWar();
  world.run(() => {
    me().points = 10;
  });
  world.switches.quiet = false;
  // One tick has to pass through all phases skipped in five days and still pay out the war that
  // was going on.
  after(5 * DAY);
  const titles = letterBox(ann.player).all.map(({ szTitle }) => szTitle);
  expect(titles).toEqual(expect.arrayContaining(['公会战奖励', '公会战个人奖励']));
});
