/*
 * Runs the shared championship logic on a test server with one signed-in player, Ann. Her bets and
 * odds are checked on a cup built here with `cupOf`, other cases on the war god's cups. `begin`
 * draws the first round and opens its bets; after that a test may alter a match, bet, or finish
 * the round, always inside `world.run`. Whether a match was really fought is read from its
 * recording.
 */
import { beforeEach, expect, test } from 'vitest';
import { TypeOfFight } from '#enmu/battle';
import { ATTACK } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue } from '#enmu/GlobalID';
import type { Refusal, World } from '../../feature';
import { countOf, give } from '../../goods';
import { heroes } from '../../player/heroes';
import { placedIn, powerIn } from '../../player/lineUps';
import { enter, fetchFrom, start, type TestClient } from '../../testClient';
import { isBot, type Match } from '../../tournament';
import { placeBet } from '../warGod/bets';
import { cups, seasonOn } from '../warGod/season';
import { botsAcross } from './bots';
import { BetCode, type Cup, cupOf, numberOf } from './cup';

const COIN = 14;
/**
 * No `zone` is given, so `isHere` holds for everyone, and bots fill the cup up to 96 entrants.
 */
const cup = cupOf({
  name: 'trialCup',
  stages: [{ rounds: 3 }],
  insid: 36001,
  keepAs: TypeOfFight.TF_KUAFUJINGJI,
  minEntrants: 96,
  opensWith: FunctionID.FID_Kuafuguanjun,
  coin: COIN,
  odds: GameValue.championshipOdds,
  bots: botsAcross,
});

let world: World;
let ann: TestClient;

// Ann is online, but `takesPart` also requires that the cup's function is open to her. The 50
// coins cover the stakes of 20 below.
beforeEach(async () => {
  const server = await start();
  ({ world } = server);
  ann = await enter(server, 'Ann');
  await fetchFrom(server, '/test/gifts', { account: 'Ann', level: 200, day: 30 });
  world.run(() => give(ann.player, [[COIN, 50]]));
});

/** Starts a championship whose first round takes bets. */
const begin = (which: Cup = cup) =>
  world.run(() => {
    // Round 0 also enters everybody. The draw must come before `takeBets`, which picks from the
    // drawn matches.
    which.draw(world, { round: 0, began: world.now });
    which.takeBets(world);
  });
/**
 * `numberOf` gives 0 without a recording, so matches decided without a kept fight drop out.
 */
const fought = ({ matches }: Cup) =>
  matches.all(world).filter(({ fights }) => numberOf(world, fights[0]) > 0);
const ownMatch = (): Match => cup.matchOf(ann.player)!;

test('players may bet on their own victory, but not on their defeat', async () => {
  begin();
  // Puts Ann on the left of the match with bets, whoever was there, so side 0 is her victory and
  // side 1 her defeat.
  world.run(() => Object.assign(cup.betMatch(world)!, { left: ann.player.id }));
  const before = countOf(ann.player, COIN);
  const betOn = (side: number) => world.run(() => cup.bet(ann.player, side, 20));
  expect(() => betOn(1)).toThrow(
    expect.objectContaining({ result: { code: BetCode.onOwnDefeat } } satisfies Partial<Refusal>),
  );
  // The refused bet threw before any stake was placed, so only these 20 coins are gone.
  betOn(0);
  expect(countOf(ann.player, COIN)).toBe(before - 20);
});

test("fielding a single hero while the odds are set doesn't improve a bet on oneself", async () => {
  const oddsOnAnn = () => {
    const { left, odds } = ownMatch();
    return odds![left === ann.player.id ? 0 : 1];
  };
  // With her full line-up, Ann is as strong as anybody.
  world.run(() => {
    for (const one of heroes(ann.player).all) one.lev = 600;
  });
  const before = powerIn(ann.player, ATTACK);
  const [{ hero }] = placedIn(ann.player, ATTACK) as [ReturnType<typeof placedIn>[0]];
  const cardids = [{ cardonlyid: hero.cardonlyid, postype: 0 }];
  expect(await ann.codeOf('7.2', { ftype: ATTACK, cardids, zhenxingindex: 1 })).toBe(0);
  // Proves that the weaker line-up counts; otherwise the odds below would show nothing.
  expect(powerIn(ann.player, ATTACK)).toBeLessThan(before / 2);
  begin();
  expect(oddsOnAnn()).toBeLessThan(20_000);
});

test('a match that takes bets can be watched, even between two bots', () => {
  const [, others] = cups as [Cup, Cup];
  begin(others);
  // Without a limit or a filter, the whole round is played at once.
  world.run(() => others.matches.play(world));
  const { left, right, fights } = others.betMatch(world)!;
  expect([isBot(left), isBot(right!)]).toEqual([true, true]);
  expect(numberOf(world, fights[0])).toBeGreaterThan(0);
});

test("players' matches and those with bets are fought even if nobody is online", () => {
  begin();
  world.run(() => {
    cup.bet(ann.player, 0, 20);
    cup.finish(world);
  });
  // Sets, because Ann's own match may also be the one with bets.
  expect(new Set(fought(cup))).toEqual(new Set([cup.betMatch(world), ownMatch()]));

  // The war god's groups take bets on all matches.
  const group = 1;
  const match = 7;
  begin(cups[group]);
  world.run(() => {
    placeBet(ann.player, seasonOn(world), { group, match, side: 0, stake: 5, round: 1 });
    cups[group]!.finish(world);
  });
  // Other matches of the group take bets too, but only the one with a stake leaves a recording.
  expect(fought(cups[group]!).map(({ id }) => id)).toEqual([match]);
});
