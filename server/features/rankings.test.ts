/*
 * Checks the order of the leaderboards, the places that players read in them and the prizes that
 * follow from them. Every test but the last starts its own server, writes scores straight into the
 * stored state inside world.run, and then compares what messages or ranking functions report.
 * Residents fill the lists too, so scores are set relative to theirs or high enough to pass them.
 * Time moves by world.switches.ahead, and world.tick lets the server act on it.
 */
import { expect, test } from 'vitest';
import { RankEm } from '#enmu/rank';
import { ArenaAsk } from '#logic/entity/arena';
import { place, thresholds } from '#logic/entity/donors';
import { ENDLESS_RANKING } from '#logic/entity/endless';
import { TowerAct } from '#logic/entity/towers';
import { GetLB } from '#logic/tables/CmnTable';
import { DAY } from '#utils/seconds';
import { role } from '../core/accounts';
import { Deed, did } from '../deeds';
import type { Player } from '../feature';
import { everybody } from '../people';
import { addHero, familyOf, starsOf, templateOf } from '../player/heroes';
import { placedIn } from '../player/lineUps';
import { letterBox } from '../player/mail';
import { isResident } from '../residents';
import { enter, passDays, start, type TestClient } from '../testClient';
import { arena, placeOf, places, pointsOf, setPoints } from './arena/places';
import { companion } from './companion';
import { endless } from './endless/trial';
import { ranked, standing as rankedSeason } from './ranked/rivals';
import { bestAndOwn } from './rankings';
import { babel } from './towers/babel';
import { tower } from './towers/trial';

const SUMMONS = 32;
const GIFTS = 61;
const BABEL = 53;

async function ranking(ann: TestClient, _type: number) {
  ann.ask('16.1', { _type });
  return (await ann.hear('16.2')).info;
}
/** The ten best residents' lowest value. */
function tenth(player: Player, reachedBy: (one: Player) => number): number {
  const values = everybody(player.world).filter(isResident).map(reachedBy);
  return values.sort((a, b) => b - a)[9]!;
}

test('prizes go by the rankings that were shown last, even after weeks without the server', async () => {
  const server = await start({ switches: { quiet: false, gifts: false } });
  const { world } = server;
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  passDays(server, 3);
  world.run(() => {
    Object.assign(endless(player), { top: 15, since: world.now });
    companion(player).donateexp = tenth(player, (one) => companion(one).donateexp);
    Object.assign(arena(player), { points: tenth(player, pointsOf), fights: 20 });
  });

  const isAnn = ({ guid }: { guid: unknown }) => guid === player.id;
  const donors = place(await ranking(ann, GIFTS), thresholds());
  const inArena = world.run(() => placeOf(player));
  // The keys are the titles of the prize letters, and the values are the ranks seen just before
  // leaving. Both arena prizes go by the same place.
  const shown = {
    无尽试炼排名奖励: (await ranking(ann, ENDLESS_RANKING)).findIndex(isAnn) + 1,
    心意榜奖励: donors.find(({ entry }) => entry && isAnn(entry))!.rank,
    竞技场排名奖励: inArena,
    竞技场赛季奖励: inArena,
  };
  await ann.close();
  // Nobody looks at a ranking while nobody is online.
  await expect.poll(() => player.connection).toBeFalsy();
  const before = letterBox(player).all.length;
  // One tick follows a jump of 16 days, so all prizes due in between are handled at once, with
  // nobody online.
  world.switches.ahead += 16 * DAY;
  world.tick();
  // Letters with other titles are skipped. The rank is read from the text: 第7名 gives 7.
  const told = letterBox(player)
    .all.slice(before)
    .flatMap(({ szTitle, szNotice }) =>
      szTitle in shown ? [[szTitle, Number(/第(\d+)名/.exec(szNotice)![1])]] : [],
    );
  // fromEntries would merge two letters with the same title, so the count is checked first: a
  // prize sent twice would give five pairs instead of four.
  expect(told).toHaveLength(Object.keys(shown).length);
  expect(Object.fromEntries(told)).toEqual(shown);
});

test('players stand in front of residents who have reached the same', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  const { world } = server;
  world.switches.ahead += 30 * DAY;
  world.tick();
  // The player gets there later and in more rounds, and still comes first.
  world.run(() => {
    // The best value among residents. The player is then given exactly the same one, so that the
    // rule for ties decides.
    const best = (reachedBy: (one: Player) => number) =>
      Math.max(...everybody(world).filter(isResident).map(reachedBy));
    const since = world.now + 60;
    role(player).level = 60;
    Object.assign(tower(player), { floor: best((one) => tower(one).floor), rounds: 15, since });
    Object.assign(babel(player), { floor: best((one) => babel(one).floor), since });
    Object.assign(arena(player), { points: 3500, fights: 1 });
    Object.assign(endless(player), { since });
  });
  // The top resident's value is taken from the list itself, without the player's own line, and
  // then copied to the player.
  const [first] = (await ranking(ann, ENDLESS_RANKING)).filter(({ guid }) => guid !== player.id);
  world.run(() => Object.assign(endless(player), { top: first!.dwValue }));
  for (const board of [BABEL, ENDLESS_RANKING]) {
    expect((await ranking(ann, board))[0]!.guid).toBe(player.id);
  }
  ann.ask('16.24', { querytype: TowerAct.state });
  expect((await ann.hear('16.25')).rankinfo!.infos[0]!.onlyid).toBe(player.id);
  expect(world.run(() => placeOf(player))).toBe(1);
});

test('with equal scores whoever was there first is ahead, not the older account', async () => {
  const server = await start();
  const { world } = server;
  const ann = await enter(server, 'Ann');
  const bob = await enter(server, 'Bob');
  // Bob goes first although Ann's account is older, and the clock moves on by a minute between
  // them. Their scores are equal, so the time has to put Bob ahead.
  for (const { player } of [bob, ann]) {
    world.run(() => {
      role(player).level = 60;
      did(player, Deed.SUMMON, 10_000);
      did(player, Deed.RANKED);
      Object.assign(ranked(player), { matches: 1, points: 9000 });
      Object.assign(companion(player), { donateexp: 1_000_000, lastdonatetime: world.now });
      arena(player).fights = 1;
      setPoints(player, 3600);
    });
    world.switches.ahead += 60;
  }
  const both = [bob.player.id, ann.player.id];
  for (const board of [SUMMONS, GIFTS]) {
    expect((await ranking(ann, board)).slice(0, 2).map(({ guid }) => guid)).toEqual(both);
  }
  for (const standing of [places(world, 1), rankedSeason(world)]) {
    expect(standing.slice(0, 2).map(({ id }) => id)).toEqual(both);
  }
});

test('the ranking of a camp shows the strongest hero of each player, not the one with most stars', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  const own = server.world.run(() => {
    role(player).level = 60;
    const { hero } = placedIn(player, 0)[1]!;
    Object.assign(hero, { lev: 60, insqua: 5 });
    const { fakecamp } = templateOf(hero);
    // Same camp but another family, so the added hero competes in the same list without being a
    // copy of the raised one.
    const isOther = (row: ReturnType<typeof templateOf>) =>
      row.fakecamp === fakecamp && row.sign !== familyOf(hero);
    const [better] = GetLB('cards_cp')
      .where({ star: starsOf(hero) + 1 })
      .filter(isOther);
    addHero(player, better!.id);
    return { board: RankEm.RankEm_Wei + fakecamp, cardid: hero.cardid };
  });
  ann.ask('16.1', { _type: own.board });
  const { info, cardInfo } = await ann.hear('16.2');
  // cardInfo has one item for each line with a hero, so in a list of heroes the same index finds
  // the player's card.
  const at = info.findIndex(({ guid }) => guid === player.id);
  expect(cardInfo[at]!.itemid).toBe(own.cardid);
});

test("a player below the arena's list receives the current place", async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  const { world } = server;
  world.run(() => {
    role(player).level = 60;
    arena(player).fights = 1;
  });
  // This message comes without a request. Hearing it first keeps placeRead from taking it for the
  // answer to its own question.
  await ann.hear('16.7');
  // A person, not a bot, who is ahead of Ann: without points he falls behind her, and her place
  // improves by exactly one.
  const rival = places(world, 1).find(
    (one) => one.player && one.player !== player && one.points > pointsOf(player),
  )!.player!;
  const placeRead = async () => {
    ann.ask('16.6', { querytype: ArenaAsk.screen });
    return (await ann.hear('16.7')).rankindex;
  };
  const before = await placeRead();
  world.run(() => setPoints(rival, 0));
  expect(await placeRead()).toBe(before - 1);
});

test('a ranking stays short, and whoever stands further down still reads the place there', () => {
  const rows = (own: string) => bestAndOwn([...'abcde'], own, 2, (name) => ({ name }));
  // Of five entries two are listed: b is among them, d is added with rank 4 from index 3, and x is
  // not found, so that nothing is added.
  expect(rows('b')).toEqual([{ name: 'a' }, { name: 'b' }]);
  expect(rows('d')).toEqual([{ name: 'a' }, { name: 'b' }, { name: 'd', rank: 4 }]);
  expect(rows('x')).toHaveLength(2);
});
