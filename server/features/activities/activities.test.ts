/*
 * Plays activities through a real client: it claims rewards, simulates payments, moves the clock
 * across days and inspects answers, goods and letters. Most tests begin on the sixth day after
 * opening, then alternate between requests, which return codes, and direct changes inside
 * `world.run`. Progress, bag and mail belong to the player and survive a reconnection, which the
 * tests use to run the corrections made at login. Table rows are shared by the tests, so one that
 * edits them must restore them.
 */
import { expect, onTestFinished, test } from 'vitest';
import { rewardsOf } from '#logic/entity/activities';
import { GetLB } from '#logic/tables/CmnTable';
import { type Pair, pairsOf } from '#utils/pairs';
import { DAY } from '#utils/seconds';
import { Deed, did } from '../../deeds';
import { countOf, give } from '../../goods';
import { bag, vault } from '../../player/bag';
import { letterBox } from '../../player/mail';
import { server as opening } from '../../player/role';
import { enter, passDays, type Server, skipDays, start, type TestClient } from '../../testClient';
import { progress } from './progress';
import { ClaimCode } from './results';

const INGOTS = 2;
/** Activity ids: a gift for the day's fights, login gifts for a week, a recharge and packs. */
const DAILY = 401;
const WEEK = 631;
const RECHARGE = 628;
const PACKS = 630;
/** Packs of a festival that isn't running, its token, and an item sold for tokens. */
const FESTIVE_PACKS = 1103;
const TREATS = 206402;
const CROWN = 206193;

/** Starts on the sixth day, when its gifts begin and those of the first week are still running. */
async function begin() {
  const server = await start({ switches: { gifts: false, quiet: true } });
  // Moves the opening back before Ann enters, so that her login already sees day 6.
  server.world.run(() => {
    opening(server.world).opened -= 5 * DAY;
  });
  return { server, ann: await enter(server, 'Ann') };
}

/**
 * Here `mainid` is the activity and `subid` the reward in it. The default `num` of 0 is taken as
 * one by the server.
 */
async function claim(ann: TestClient, mainid: number, subid: number, num = 0) {
  ann.ask('28.12', { mainid, subid, num });
  return (await ann.hear('28.12')).code;
}
/**
 * In this request `mainid` is the group, read from the activity's `type`, and `subid` is the
 * activity itself, one level higher than in `claim`.
 */
async function detail(ann: TestClient, subid: number) {
  ann.ask('28.21', { mainid: GetLB('hdmain_cp_utf8').getDetail(subid)!.type, subid });
  return ann.hear('28.22');
}
/**
 * Calls the hook for received payments directly, without asking `offers` first. That lets tests
 * pay for goods that are no longer on sale.
 */
const pay = ({ world }: Server, { player }: TestClient, goods: number, extra = '') =>
  world.run(() => world.features.paid(player, goods, extra));

test('a run ends at midnight and repeats three weeks later with nothing claimed', async () => {
  const { server, ann } = await begin();
  expect(await claim(ann, WEEK, 1)).toBe(0);
  expect(await claim(ann, WEEK, 1)).toBe(ClaimCode.HAD);
  expect(await claim(ann, WEEK, 2)).toBe(ClaimCode.LATER);
  const claimDaily = () => claim(ann, DAILY, 1);
  const fight = () => server.world.run(() => did(ann.player, Deed.STAGE_FIGHT, 3));
  fight();
  expect(await claimDaily()).toBe(0);

  passDays(server, 1);
  expect(await claim(ann, WEEK, 2)).toBe(0);
  // Yesterday's fights no longer count, so the gift needs three new ones.
  expect(await claimDaily()).not.toBe(0);
  fight();
  expect(await claimDaily()).toBe(0);
  // Reward n sits at bit n - 1: rewards 1 and 2 are claimed, which gives 0b11.
  expect(await detail(ann, WEEK)).toMatchObject({ awardedBit: 0b11, duretime: 7 });

  // With the day above, seven days have passed since the start, so the week is over. The activity
  // is still in the table, hence code 4 for ended and not 2 for unknown.
  passDays(server, 6);
  expect(await claim(ann, WEEK, 3)).toBe(ClaimCode.OVER);
  expect((await detail(ann, WEEK)).thecode).toBe(4);

  // 1 + 6 + 14 = 21 days after the start, the next run begins. Bit 0 is the first login gift and
  // bit 7 the eighth reward, which is sold for money.
  skipDays(server, 14);
  expect(await detail(ann, WEEK)).toMatchObject({
    thecode: 0,
    awardedBit: 0,
    canAwardBit: 1 | (1 << 7),
  });
});

test('forged requests get nothing', async () => {
  const { ann } = await begin();
  const before = countOf(ann.player, INGOTS);
  // Each row is activity, reward, number and expected code. Asking for two of a reward that is
  // given once yields HAD even though none was claimed, because 0 + 2 exceeds the limit of 1.
  const refusals = [
    [9999, 1, 0, ClaimCode.OVER],
    [WEEK, 99, 0, ClaimCode.WRONG],
    [WEEK, 1, -1, ClaimCode.WRONG],
    [WEEK, 1, 2, ClaimCode.HAD],
    [WEEK, 8, 0, ClaimCode.NOT_FREE],
    [PACKS, 2, 0, ClaimCode.WRONG],
    [RECHARGE, 1, 0, ClaimCode.RECHARGE],
  ] as const;
  for (const [mainid, subid, num, code] of refusals) {
    expect(await claim(ann, mainid, subid, num), `${mainid}.${subid} x ${num}`).toBe(code);
  }
  // A pack that must be paid for.
  const [pack] = GetLB('rmbgifts_cp').where({ mainID: PACKS });
  expect(await ann.codeOf('28.16', { recharindex: pack!.id })).toBe(6);
  // Checked once at the end, so none of the refused requests may have paid out ingots.
  expect(countOf(ann.player, INGOTS)).toBe(before);
});

test('paid goods are delivered even after the event has ended', async () => {
  const { server, ann } = await begin();
  // The eighth reward is the one for money, and its `param2` is the id under which it is sold.
  // That is why bit 7 is set after the payment.
  const goods = GetLB('huodongzi_cp').where({ mainID: WEEK })[7]!.param2;
  const [pack] = GetLB('rmbgifts_cp').where({ mainID: PACKS });

  pay(server, ann, goods);
  expect(await detail(ann, WEEK)).toMatchObject({ awardedBit: 1 << 7 });
  pay(server, ann, pack!.id);
  expect(await ann.hear('28.15')).toMatchObject({
    packinfo: { rechargeindex: pack!.id, boughttimes: 1 },
  });

  passDays(server, 7);
  // Taken after the days have passed, so that anything they brought isn't mistaken for the paid
  // goods.
  const before = countOf(ann.player, INGOTS);
  pay(server, ann, pack!.id);
  pay(server, ann, goods);
  await ann.hear('28.43');
  expect(countOf(ann.player, INGOTS)).toBeGreaterThan(before);
});

test('a pack respects its purchase limit and its event; tokens bought too late are exchanged immediately', async () => {
  const { server, ann } = await begin();
  const { features } = server.world;
  const [pack] = GetLB('rmbgifts_cp').where({ mainID: PACKS });
  const isSold = () => features.offers(ann.player, pack!.id);
  // Asks before each purchase, so the pack must stay on sale up to the last permitted one and
  // disappear right after it.
  for (let times = 0; times < pack!.limitCnt; times++) {
    expect(isSold()).toBe(true);
    pay(server, ann, pack!.id);
  }
  expect(isSold()).toBe(false);

  const [, festive] = GetLB('rmbgifts_cp').where({ mainID: FESTIVE_PACKS });
  expect(features.offers(ann.player, festive!.id)).toBe(false);
  const before = countOf(ann.player, CROWN);
  pay(server, ann, festive!.id);
  // No token may remain, since its event isn't running and nothing could be bought with it. The
  // crowns arrive in its place.
  expect([countOf(ann.player, TREATS), countOf(ann.player, CROWN) > before]).toEqual([0, true]);
});

test('event tokens expire with their event, and a letter brings what they would have bought', async () => {
  const { server, ann } = await begin();
  passDays(server, 2);
  server.world.run(() => {
    // Gives all 114 tokens at once, then splits them into 30 in the bag and 84 in the vault, so
    // that expiry has to clear both places.
    give(ann.player, [[TREATS, 114]]);
    const [some] = bag(ann.player).items.filter(({ dwBaseID }) => dwBaseID === TREATS);
    some!.dwCount = 30;
    vault(ann.player).items = [{ i64ItemID: server.world.newId(), dwBaseID: TREATS, dwCount: 84 }];
  });
  // Day 14, the last on which the tokens are kept. One day later both places are empty.
  passDays(server, 6);
  expect(countOf(ann.player, TREATS)).toBe(30);
  passDays(server, 1);
  expect([countOf(ann.player, TREATS), vault(ann.player).items]).toEqual([0, []]);
  const [letter] = letterBox(ann.player).all.filter(({ szNotice }) => szNotice.includes('兑换'));
  // The event's best offer.
  expect(letter!.stItems).toContainEqual({ dwItemId: CROWN, dwItemNum: 2 });
});

test('a run that began in the first hundred days keeps its goods, also in a letter long after', async () => {
  const server = await start({ switches: { gifts: false, quiet: true } });
  // Its run from day 99 to 105, and the next one from day 120 on.
  const GIFTS = 5002;
  const MEDALS = 51;
  // Reads the goods from the table as of a given day. The second pair of the first reward is the
  // one that differs between the two runs.
  const goodsOn = (day: number) => pairsOf(rewardsOf(GIFTS, day)[0]!.rwd0);
  const [, [early]] = goodsOn(105) as [Pair, Pair];
  const [, [late]] = goodsOn(120) as [Pair, Pair];
  // If both runs gave the same item, the counts below would prove nothing.
  expect(early).not.toBe(late);

  // Makes it day 104, inside the run of days 99 to 105 but already past the first hundred days.
  server.world.run(() => {
    opening(server.world).opened -= 103 * DAY;
  });
  const ann = await enter(server, 'Ann');
  const finish = () => server.world.run(() => give(ann.player, [[MEDALS, 280]]));
  const counts = () => [early, late].map((thing) => countOf(ann.player, thing));
  const before = counts();
  finish();
  expect(await claim(ann, GIFTS, 1)).toBe(0);
  expect(counts()).toEqual([before[0]! + 1, before[1]]);

  // Day 120, when the next run has begun and the table would yield `late`. The letter must still
  // carry `early`, the item of the run it belongs to.
  skipDays(server, 16);
  const letter = letterBox(ann.player).all.find(({ szNotice }) => szNotice.includes('犒赏'))!;
  expect(letter.stItems.map(({ dwItemId }) => dwItemId)).toContain(early);
  finish();
  expect(await claim(ann, GIFTS, 1)).toBe(0);
  expect(counts()[1]).toBeGreaterThan(before[1]!);
});

test('a disabled group has no icon and gives nothing', async () => {
  const { server, ann } = await begin();
  // Shuts the whole group 63, to which the week's gifts belong. The tick notices the changed list
  // and tells the players who are online.
  server.world.switches.shut = ['63'];
  server.world.tick();
  expect((await ann.hear('28.4')).infos.map(({ mainid }) => mainid)).not.toContain(63);
  expect(await ann.hear('28.122')).toMatchObject({ blocktypes: [63] });
  // A claim in a shut group gets the same code as one in an activity that has ended.
  expect(await claim(ann, WEEK, 1)).toBe(ClaimCode.OVER);
});

test('the climb reports the progress of each kind of task, which every day counts from its own morning', async () => {
  const { server, ...first } = await begin();
  // Reassigned below, because a reconnection gives a new client. The helpers read the variable at
  // each call and so use the current one.
  let { ann } = first;
  const summon = () => server.world.run(() => did(ann.player, Deed.SUMMON));
  const summons = async () => {
    ann.ask('13.41', {});
    const { infos } = await ann.hear('13.41');
    return infos.filter(({ conditiontype }) => conditiontype === Deed.SUMMON);
  };
  summon();
  expect(await summons()).toMatchObject([{ data: 1, subidbit: 0 }]);
  summon();
  summon();
  // Two summons are required on the first day, and more on others.
  expect(await summons()).toMatchObject([{ data: 3, subidbit: 0 }]);
  expect(await claim(ann, 502, 3)).toBe(0);

  // Before an update, the third day's task counted something that the player had done more often.
  server.world.run(() => Object.assign(progress(ann.player).parts[504]!.since, { 3: 99 }));
  // Wrong starting values are corrected at login, so Ann has to leave and come back.
  await ann.close();
  ann = await enter(server, 'Ann');
  summon();
  expect((await detail(ann, 502)).infos[2]).toMatchObject({ value: 4, nAwardedTime: 1 });
  // One summon since her return. Had the starting value of 99 been kept, her four summons could
  // never have exceeded it.
  expect((await detail(ann, 504)).infos[2]).toMatchObject({ value: 1 });
});

test('tasks of the climb that were completed but not claimed count for its chests when both come by letter', async () => {
  const { server, ann } = await begin();
  const days = [502, 503, 504, 505, 506, 507];
  for (const day of days) expect(await claim(ann, day, 1)).toBe(0);
  // Completes the remaining tasks without claiming them: each `param2` names the deed that a task
  // counts.
  server.world.run(() => {
    for (const { param2 } of days.flatMap((day) => rewardsOf(day))) did(ann.player, param2, 10);
  });
  // The chests count claimed tasks, so far one for each of the six days. The last chest needs 18,
  // so at least 12 must come from the unclaimed ones when the letter is written.
  expect((await detail(ann, 501)).dbindexvalue).toBe(6);
  passDays(server, 2);
  const letter = letterBox(ann.player).all.find(({ szNotice }) => szNotice.includes('登城'))!;
  // That of the last chest, which requires 18 tasks.
  expect(letter.stItems).toContainEqual({ dwItemId: CROWN, dwItemNum: 1 });
});

test('if an update gives a claimed reward a higher goal, it can be claimed once that is reached', async () => {
  const { server, ...first } = await begin();
  let { ann } = first;
  const fight = (times: number) => server.world.run(() => did(ann.player, Deed.STAGE_FIGHT, times));
  // Edits the table row in place, as an update would, and reconnects so that the login corrects
  // the progress. The old values return when the test finishes, even if it fails.
  async function update(row: object, more: object) {
    const before = { ...row };
    Object.assign(row, more);
    onTestFinished(() => void Object.assign(row, before));
    await ann.close();
    ann = await enter(server, 'Ann');
  }

  const claimDaily = () => claim(ann, DAILY, 1);
  fight(3);
  expect(await claimDaily()).toBe(0);
  await update(GetLB('huodongzi_cp').where({ mainID: DAILY })[0]!, { param1: 50 });
  // NOT_REACHED and not HAD: three fights are below the new goal of 50, and the earlier claim no
  // longer counts.
  expect(await claimDaily()).toBe(ClaimCode.NOT_REACHED);
  fight(50);
  expect([await claimDaily(), await claimDaily()]).toEqual([0, ClaimCode.HAD]);

  passDays(server, 2);
  // The same rule for the daily tasks of another table, which are claimed by a request of their
  // own with its own codes: 2 for not reached, 3 for claimed.
  const [task] = GetLB('qirirenwu_cp').where({ Day: 1, TaskType: Deed.STAGE_FIGHT });
  const claimStone = () => ann.codeOf('28.193', { index: task!.xuhao });
  fight(task!.Nparm);
  expect(await claimStone()).toBe(0);
  await update(task!, { Nparm: 50 });
  expect(await claimStone()).toBe(2);
  fight(50);
  expect([await claimStone(), await claimStone()]).toEqual([0, 3]);
});

test('a corrected clock brings no gift twice', async () => {
  const { server, ann } = await begin();
  const LOGIN_GIFTS = 101;
  expect(await claim(ann, LOGIN_GIFTS, 2)).toBe(0);
  await ann.close();
  // Sets the clock back from day 6 to day 2 while Ann is away. The second gift must still be
  // marked as claimed when she returns.
  server.world.switches.ahead -= 4 * DAY;
  server.world.tick();
  const { infos } = await detail(await enter(server, 'Ann'), LOGIN_GIFTS);
  expect(infos[1]).toMatchObject({ nAwardedTime: 1 });
});
