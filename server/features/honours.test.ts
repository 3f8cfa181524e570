/*
 * Checks which honours players get and how these are worn, taken off and shown. The first two
 * tests change a player's progress and then call a hook of the feature by hand, since the
 * conditions are only looked at there. The other two go through client requests, one with the
 * clock moved forward and one with two players.
 */
import { expect, test } from 'vitest';
import { CmnTable } from '#logic/tables/CmnTable';
import { DAY } from '#utils/seconds';
import { Deed, did } from '../deeds';
import { winStages } from '../player/stages';
import { enter, start } from '../testClient';
import { bubbles, feature, frames } from './honours';
import { dress, giveFrame, giveTitle, hasBubble, hasFrame, hasTitle, wornTitle } from './looks';

const FROM_ARENA = 4;
const FOR_A_DAY = 103;

test('every frame and bubble can be earned, and is given once its condition is met', async () => {
  const server = await start();
  const { player } = await enter(server, 'Ann');
  // Returning an empty array lets `flatMap` drop rows without an id.
  const ids = (table: 'headkuang_cp' | 'talkpao_cp') =>
    CmnTable.GetLBList(table).flatMap(({ id }) => id || []);
  // Integer keys of an object are listed in ascending order, so the table's ids must ascend too.
  expect(Object.keys(frames).map(Number)).toEqual(ids('headkuang_cp'));
  expect([...Object.keys(bubbles).map(Number), FROM_ARENA].sort()).toEqual(ids('talkpao_cp'));

  // Purchases add up over the calls: 49, then 50, then 200. Bubble 3 needs 50 and frame 4 needs
  // 200.
  const buy = (times: number) => {
    server.world.run(() => did(player, Deed.PURCHASE, times));
    server.world.run(() => feature.served!(player));
    return [hasBubble(player, 3), hasFrame(player, 4)];
  };
  expect([buy(49), buy(1), buy(150)]).toEqual([
    [false, false],
    [true, false],
    [true, true],
  ]);
});

test('the last stage of a chapter brings its title or frame', async () => {
  const server = await start({ switches: { gifts: false } });
  const { player } = await enter(server, 'Ann');
  const honoursAt = (stage: number) => {
    server.world.run(() => winStages(player, stage));
    server.world.run(() => feature.login!(player));
    return [hasTitle(player, 111), hasFrame(player, 3), hasTitle(player, 112)];
  };
  // Stages 12, 30 and 90 are the last ones of chapters 1, 3 and 9. The stage before each shows
  // that nothing is given early.
  expect([11, 12, 29, 30, 89, 90].map(honoursAt)).toEqual([
    [false, false, false],
    [true, false, false],
    [true, false, false],
    [true, true, false],
    [true, true, false],
    [true, true, true],
  ]);
});

test('a title that expires while its player is online is taken off', async () => {
  const server = await start({ switches: { gifts: false } });
  const ann = await enter(server, 'Ann');
  server.world.run(() => giveTitle(ann.player, FOR_A_DAY, server.world.now + DAY));
  await ann.codeOf('13.2', { titleId: FOR_A_DAY });
  expect(wornTitle(ann.player)).toBe(FOR_A_DAY);

  // This moves the clock just beyond the end of the title, which was given for exactly one day.
  server.world.switches.ahead += DAY + 1;
  await ann.codeOf('13.2', { titleId: 0 });
  expect([wornTitle(ann.player), hasTitle(ann.player, FOR_A_DAY)]).toEqual([0, false]);
});

test('players in a fight are shown with the frame that they wear', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const bob = await enter(server, 'Bob');
  server.world.run(() => {
    giveFrame(bob.player, 4);
    dress(bob.player, { headId: 0, bodyId: 0, headframeid: 4, ChatBubbleIdx: 0 });
  });
  ann.ask('29.21', { taronlyid: bob.player.id });
  const { fightrecord } = await ann.hear('29.22');
  // Ann asks for the fight, so Bob, whom she challenges, is on the right side.
  expect(fightrecord).toMatchObject({ rightside: { headframeid: 4 } });
});
