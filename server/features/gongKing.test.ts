/*
 * Plays through the king's event by moving the server's clock and acting as one or two clients.
 * The first test follows invitations from the letter to the fight and checks that refused fights
 * leave them untouched. The second one reads the kings from the activity lists that clients
 * receive, and compares an early player with one who joins a cycle later. Days add up within each
 * test, so inserting or removing a step shifts whatever comes after it.
 */
import { expect, test, vi } from 'vitest';
import { ActivityDefine } from '#enmu/hddef';
import { InsMapType } from '#enmu/InsMapType';
import { CYCLE, rewardsOf } from '#logic/entity/activities';
import { CmnTable } from '#logic/tables/CmnTable';
import { role } from '../core/accounts';
import { Deed, timesDone } from '../deeds';
import { countOf, give } from '../goods';
import { letterBox } from '../player/mail';
import { enter, passDays, skipDays, start, type TestClient } from '../testClient';

const INVITATION = 430042;
const DAYS = 20;
/** Days before his first event. */
const FIRST = 14;
const WEEK = 7;

test('the king invites players once a day, and a fight that cannot begin costs no invitation', async () => {
  const server = await start({ switches: { gifts: false, quiet: true } });
  // Ann enters on the last day but one of the event, which leaves a single further day for a
  // second invitation.
  passDays(server, DAYS - 1);
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  const fight = async (isBatch: boolean) => {
    ann.ask('28.232', { isBatch });
    return (await ann.hear('28.233')).code;
  };
  // Counts letters, not the goods in the bag. Invitations in unopened letters can't pay for a
  // fight yet.
  const invitations = () =>
    letterBox(player).all.filter(({ stItems }) =>
      stItems.some((one) => one.dwItemId === INVITATION),
    );
  // Players aren't invited before they can take part.
  expect(invitations()).toHaveLength(0);
  server.world.run(() => {
    role(player).level = 27;
    // Setting the level directly triggers nothing, so the hook that sends the invitation is called
    // by hand.
    server.world.features.each('levelUp', player);
  });
  expect(invitations()).toHaveLength(1);
  passDays(server, 1);
  expect(invitations()).toHaveLength(2);

  // Two letters have arrived, but the bag is empty, so even a batch fails as uninvited.
  expect(await fight(true)).toBe(4);
  server.world.run(() => give(player, [[INVITATION, 4]]));
  expect(await fight(false)).toBe(0);
  expect(countOf(player, INVITATION)).toBe(3);
  // The first fight hasn't been closed yet. The refusal must leave the 3 remaining invitations in
  // the bag.
  expect(await fight(true)).toBe(5);
  expect(countOf(player, INVITATION)).toBe(3);
  // Closes the running fight, after which the next one may start.
  ann.ask('7.12', { fighttype: InsMapType.IMT_ShouLing });
  expect(await fight(true)).toBe(0);
  // One single fight and one batch of 3 make 4.
  expect(timesDone(player, Deed.BOSS), 'each invitation counts').toBe(4);

  passDays(server, 1);
  // The event has ended, which is reported before the price is looked at, and no third letter
  // came.
  expect(await fight(false)).toBe(2);
  expect(invitations()).toHaveLength(2);
});

test('each event has a stronger king, but players who joined later begin with the first ones', async () => {
  const server = await start({ switches: { quiet: true } });
  const ann = await enter(server, 'Ann');
  const kingsOf = ({ atLogin, inbox }: TestClient) => {
    // Lists may come at login or later. The last one for this event is what the player sees now.
    const lists = [...atLogin, ...inbox].flatMap(({ code, body }) =>
      code === '28.20' && body.mainid === ActivityDefine.AD_SLTZ ? [body.infos] : [],
    );
    return lists.at(-1)!.map(({ subid }) => rewardsOf(subid)[0]!.param3);
  };
  // Lists can arrive some time after the days are skipped, so the expectation is repeated until it
  // holds.
  const meets = (one: TestClient, kings: number[]) =>
    vi.waitFor(() => expect(kingsOf(one)).toEqual(kings));

  skipDays(server, FIRST);
  await meets(ann, [1]);
  skipDays(server, CYCLE);
  await meets(ann, [2]);
  const bob = await enter(server, 'Bob');
  // Bob joins during the second event but meets the first king, while Ann already has the second.
  await meets(bob, [1]);
  skipDays(server, WEEK);
  // A week later the event is over, and no king is listed until the cycle is complete.
  await meets(ann, []);
  skipDays(server, CYCLE - WEEK);
  await meets(ann, [3]);
  await meets(bob, [1]);
  skipDays(server, CYCLE);
  await meets(bob, [2]);
  skipDays(server, 20 * CYCLE);
  // After more events than there are kings, the last one stays.
  await meets(ann, [CmnTable.GetLBList('shoulingtiaozhan_cp').length]);
});
