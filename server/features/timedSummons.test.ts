/*
 * Plays three summoning events through the same requests that a client sends, and compares result
 * codes and states. Each test gets a new server and one player from `play`, whose helpers share
 * that player. `change` alters the world directly where reaching a stage or level would take too
 * long, `query` returns just the code of an answer, and `told` returns the state sent before it.
 * The steps within a test build on each other, because draws, claims and goods add up.
 */
import { expect, test } from 'vitest';
import { Resource } from '#enmu/item';
import { spending } from '../../tests/spending';
import { role } from '../core/accounts';
import type { Player } from '../feature';
import { countOf, give, take } from '../goods';
import { addHero, heroes } from '../player/heroes';
import { letterBox } from '../player/mail';
import { winStages } from '../player/stages';
import { enter, start } from '../testClient';

const TICKET = 207015;
const WEEK = 7 * 86400;

async function play(level: number) {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  const change = (how: (player: Player) => void) => server.world.run(() => how(player));
  change(() => {
    // Makes room for the sets of ten heroes that the tests add.
    heroes(player).purchases = 40;
    role(player).level = level;
  });
  const query = (thequerytype: number, parm1 = 0) => ann.codeOf('2.7', { thequerytype, parm1 });
  /** Sends a request and returns the event's state, which arrives before the result. */
  const told = async <Code extends '3.111' | '3.208'>(
    code: Code,
    thequerytype: number,
    parm1 = 0,
  ) => {
    ann.ask('2.7', { thequerytype, parm1 });
    const state = await ann.hear(code);
    expect((await ann.hear('2.6')).code).toBe(0);
    return state;
  };
  return { server, ann, player, change, query, told };
}

test('players keep one of four lanterns, as soon as they are far enough', async () => {
  const { ann, player, change } = await play(1);
  const call = async (nindex: number) => {
    ann.ask('3.133', { nindex });
    return ann.hear('3.134');
  };
  const keep = async (nindex: number) => {
    ann.ask('3.135', { nindex });
    return ann.hear('3.136');
  };
  const before = heroes(player).all.length;

  // Lantern 5 is still locked here, while 2 can be called at once, but only once.
  expect((await call(5)).thecode).toBe(4);
  const { gotcards } = await call(2);
  expect(gotcards).toHaveLength(10);
  expect((await call(2)).thecode).toBe(2);
  change(() => winStages(player, 4));
  // Four stages are one too few for keeping lantern 2. Lantern 3 fails for another reason: nothing
  // has been called from it.
  expect([(await keep(2)).thecode, (await keep(3)).thecode]).toEqual([6, 3]);

  change(() => winStages(player, 5));
  // The same ten as in the call must arrive, so keeping may not draw again.
  expect(await keep(2)).toMatchObject({ thecode: 0, gotcards });
  expect(heroes(player).all).toHaveLength(before + 10);
  expect((await keep(2)).thecode).toBe(2);

  await call(5);
  change(() => winStages(player, 39));
  // Enough stages are won, but the level is missing. Raising it to 12 is all that changes before
  // the next attempt succeeds.
  expect((await keep(5)).thecode).toBe(5);
  change(() => {
    role(player).level = 12;
  });
  expect((await keep(5)).thecode).toBe(0);
});

test('three sets of a thousand summons are kept, one is chosen, and players who have paid can repeat it', async () => {
  const { player, query, told } = await play(10);
  const [DRAW, SWAP, TAKE] = [21, 22, 23];
  // Nothing is drawn yet. A swap looks for a fresh set before it looks at the place, hence 7, and
  // place 1 exists but is empty, hence 6.
  expect([await query(SWAP, 1), await query(TAKE, 1)]).toEqual([7, 6]);
  // These three draws fill the three places, so the fourth one below stays in `nowtmpdata` only,
  // and 4 × 10 makes 40.
  for (let at = 0; at < 3; at++) await told('3.111', DRAW);
  const { threedata, nowtmpdata, tottime } = await told('3.111', DRAW);
  expect([threedata.length, tottime]).toEqual([3, 40]);

  const swapped = await told('3.111', SWAP, 2);
  expect(swapped.threedata[1]).toEqual(nowtmpdata);
  expect(swapped.nowtmpdata!.datas).toEqual([]);
  // The first swap used up the fresh set, so there is nothing left to put in place 2.
  expect(await query(SWAP, 2)).toBe(7);

  const before = heroes(player).all.length;
  expect(await query(TAKE, 2)).toBe(0);
  expect(heroes(player).all).toHaveLength(before + 10);
  // Taking a set begins the second turn with a count of 0, so the draw fails for the missing
  // payment and not for the number of summons.
  expect(await query(DRAW)).toBe(8);
});

test('recruits cost what the button shows, bring rewards once, and start over with each season', async () => {
  const { server, ann, player, change, query, told } = await play(15);
  const recruit = (counttype: number) => ann.codeOf('3.62', { choukatype: 131, counttype });
  const [REWARD, GIFT] = [31, 32];
  change(() => {
    // Takes whatever exceeds 10,000, so that the sums below don't depend on what a new player
    // owns.
    take(player, [[Resource.INGOTS, countOf(player, Resource.INGOTS) - 10_000]], 1);
    give(player, [[TICKET, 9]]);
  });

  // Nine tickets are too few for ten: ingots are used instead, as often as the day allows.
  expect([await recruit(1), await recruit(1), countOf(player, Resource.INGOTS)]).toEqual([
    0, 0, 5600,
  ]);
  // Two tens have cost 10,000 - 5,600 = 4,400 ingots. A third would be affordable at 2,200, so
  // code 10 comes from the daily limit. The single recruit then uses one of the nine tickets.
  expect([await recruit(1), await recruit(0)]).toEqual([10, 0]);
  expect(countOf(player, TICKET)).toBe(8);

  expect([await query(REWARD, 0), await query(REWARD, 0), await query(REWARD, 7)]).toEqual([
    0, 4, 2,
  ]);
  expect([await query(GIFT, 1), await query(GIFT, 1), await query(GIFT, 4)]).toEqual([0, 2, 3]);

  // Players who raise the season's hero can get the next one early.
  change(() => void addHero(player, 101606));
  // Must begin before the request, so that it notices what the gift costs.
  const spent = spending(player);
  const { taskfinish, addpoolcard } = await told('3.208', GIFT, 2);
  expect(spent()).toBe('2_160');
  expect([taskfinish, addpoolcard.map(({ itemid }) => itemid)]).toEqual([true, [101605, 101305]]);

  /** Skips the states that a new day and the clock's jump have caused. */
  const seasonAfter = async (seconds: number, seasonid: number) => {
    server.world.switches.ahead += seconds;
    server.world.tick();
    // Reads on until the expected season appears, because states of earlier ones may still be
    // waiting in the inbox.
    for (;;) {
      const season = await ann.hear('3.208');
      if (season.seasonid === seasonid) return season;
    }
  };
  const anew = { choukatimes: 0, bawardgot: 0, daydiamondtimes: 0, nPackTimes: [] };
  expect(await seasonAfter(3 * WEEK, 4)).toMatchObject(anew);
  // The eleven recruits had reached three more rewards.
  const letters = letterBox(player).all.flatMap(({ stItems }) => stItems);
  expect(letters).toContainEqual({ dwItemId: 480021, dwItemNum: 10 });
  // One week after season 4, the seasons begin again with 1.
  await seasonAfter(WEEK, 1);
});
