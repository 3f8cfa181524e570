import { expect, test } from 'vitest';
import { InsMapType } from '#enmu/InsMapType';
import { kingOf } from '#logic/entity/gongKing';
import { GetLB } from '#logic/tables/CmnTable';
import { role } from '../core/accounts';
import { Deed, timesDone } from '../deeds';
import { countOf, give } from '../goods';
import { letterBox } from '../player/mail';
import { enter, passDays, start } from '../testClient';

const INVITATION = 430042;
const DAYS = 20;

test('the king invites players once a day, and a fight that cannot begin costs no invitation', async () => {
  const server = await start({ switches: { gifts: false, quiet: true } });
  passDays(server, DAYS - 1);
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  const fight = async (isBatch: boolean) => {
    ann.ask('28.232', { isBatch });
    return (await ann.hear('28.233')).code;
  };
  const invitations = () =>
    letterBox(player).all.filter(({ stItems }) =>
      stItems.some((one) => one.dwItemId === INVITATION),
    );
  // Players aren't invited before they can take part.
  expect(invitations()).toHaveLength(0);
  server.world.run(() => {
    role(player).level = 27;
    server.world.features.each('levelUp', player);
  });
  expect(invitations()).toHaveLength(1);
  passDays(server, 1);
  expect(invitations()).toHaveLength(2);

  expect(await fight(true)).toBe(4);
  server.world.run(() => give(player, [[INVITATION, 4]]));
  expect(await fight(false)).toBe(0);
  expect(countOf(player, INVITATION)).toBe(3);
  expect(await fight(true)).toBe(5);
  expect(countOf(player, INVITATION)).toBe(3);
  ann.ask('7.12', { fighttype: InsMapType.IMT_ShouLing });
  expect(await fight(true)).toBe(0);
  expect(timesDone(player, Deed.BOSS), 'each invitation counts').toBe(4);

  passDays(server, 1);
  expect(await fight(false)).toBe(2);
  expect(invitations()).toHaveLength(2);
});

test('each event has a stronger king, but players who joined later begin with the first one', async () => {
  await start();
  const reward = GetLB('huodongzi_cp').where({ mainID: 3201 })[0]!;
  const king = (serverDay: number, daysHere: number) => kingOf(reward, serverDay, daysHere)!.id;
  // From the first to the last day of the second event.
  expect([king(15, 14), king(36, 35), king(42, 41)]).toEqual([1, 2, 2]);
  expect([king(36, 0), king(36, 12), king(57, 35)]).toEqual([1, 1, 2]);
  expect(king(2000, 1999)).toBe(king(1000, 999));
});
