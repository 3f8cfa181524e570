/*
 * Checks the hero trial and the guild trial through client requests, comparing the returned codes,
 * and the choice of heroes through teamFor directly. Each test starts its own server. Within a
 * test the requests build on each other: refused ones leave no fight behind, so the first accepted
 * team comes after them. The last test goes through the stage tables instead of playing.
 */
import { expect, test } from 'vitest';
import { guestsOf, leadOf } from '#logic/entity/heroTrial';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { guilds, join } from '../../guilds';
import { addHero, heroOf, leaderOf } from '../../player/heroes';
import { enter, start } from '../../testClient';
import { teamFor } from './team';

const [LEAD, GUEST, OWN, OTHER_OWN] = [101305, 100305, 100205, 100206];
const PLACE = 7;

test('a stage accepts the new hero in his place, lent heroes, and those of the player', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  server.world.run(() => {
    for (const hero of [OWN, OTHER_OWN]) addHero(player, hero);
  });
  // Sends a fight request with pairs of hero and place, and gives the resulting code.
  const ends = (nIndex: number, ...team: [number, number][]) =>
    ann.codeOf('28.108', {
      nIndex,
      setinfos: team.map(([itemid, itemcount]) => ({ itemid, itemcount })),
    });
  const lead: [number, number] = [LEAD, PLACE];
  // Six heroes from 100205 to 100705 in places 0 to 5; with the lead they make a team of seven.
  const six = [0, 1, 2, 3, 4, 5].map((place): [number, number] => [OWN + place * 100, place]);
  expect(await ends(1)).toBe(10);
  expect(await ends(1, [OWN, 0])).toBe(9);
  expect(await ends(1, [LEAD, 0])).toBe(5);
  // Two heroes claim place 7 here; the next case uses a place beyond the last one.
  expect(await ends(1, lead, [OWN, PLACE])).toBe(5);
  expect(await ends(1, lead, [OWN, 9])).toBe(5);
  expect(await ends(1, lead, ...six)).toBe(5);
  expect(await ends(1, lead, [OWN, 0], [OTHER_OWN, 1])).toBe(6);
  expect(await ends(1, lead, [1, -1])).toBe(15);
  expect(await ends(1, lead, [104705, 0])).toBe(9);
  // No stage has been won, so only stage 1 is within reach.
  expect(await ends(2, lead)).toBe(3);

  // The second chapter opens a day later.
  const { index } = GetLB('shilianins_cp').where({ chapter: 2 })[0]!;
  // Stage 7 begins the second chapter, which pins the length of the first at six stages.
  expect(index).toBe(7);
  // This team is accepted and its fight begins, which is why the same stage is refused as busy
  // right after.
  expect(await ends(1, lead, [GUEST, 0], [OWN, 4])).toBe(8);
  expect(await ends(1, lead)).toBe(14);
});

test('the guild trial requires a guild and an existing difficulty', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const ends = (nClanLevel: number, nIndex = 1) =>
    ann.codeOf('28.191', {
      opt: 0,
      nIndex,
      nClanLevel,
      setinfos: [{ itemid: 101307, itemcount: PLACE }],
    });
  expect(await ends(300)).toBe(13);
  server.world.run(() => join(ann.player, guilds(server.world).all[0]!));
  expect(await ends(310)).toBe(12);
  // Difficulty 300 exists, but stage 2 is more than one past the 0 stages won. The refusal comes
  // before the difficulty is stored, so the next request can still choose it.
  expect(await ends(300, 2)).toBe(3);
  expect(await ends(300)).toBe(8);
});

test('if a hero is both lent and owned, the stronger copy fights', async () => {
  const server = await start();
  const { player } = await enter(server, 'Ann');
  const stage = GetLB('shilianins_cp').getDetail(1)!;
  const team = [
    { itemid: LEAD, itemcount: PLACE },
    { itemid: GUEST, itemcount: 0 },
  ];
  // Builds the team anew on each call, so changes to the player's heroes show up. Index 1 is the
  // guest, listed after the lead.
  const guest = () => teamFor(player, stage, team).fighters[1]!.attrs;
  server.world.run(() => {
    heroOf(player, leaderOf(player))!.insqua = 8;
    const lent = guest();
    const own = addHero(player, GUEST);
    // A newly added copy is not stronger than the lent one, so the attributes stay the same until
    // its insqua is raised.
    expect(guest()).toEqual(lent);
    own.insqua = 10;
    expect(guest()).not.toEqual(lent);
  });
});

test('all lent heroes exist with the stars that each stage gives them', async () => {
  await start();
  const stages = [
    ...CmnTable.GetLBList('shilianins_cp'),
    ...CmnTable.GetLBList('shilianjuntuan_cp'),
  ];
  const lent = stages.flatMap((stage) => [leadOf(stage), ...guestsOf(stage)]);
  // Comparing the filtered list with an empty one makes a failure show which lent heroes are
  // absent from the card table.
  expect(lent.filter(({ template }) => !GetLB('cards_cp').find(template))).toEqual([]);
});
