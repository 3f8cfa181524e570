/*
 * Checks how long letters survive: expiry across logins with the clock moved ahead, and the limit
 * on letters without goods. Letters are sent directly on the server.
 */
import { expect, test } from 'vitest';
import { DAY } from '#utils/seconds';
import { enter, skipDays, start } from '../testClient';
import { letterBox, sendMail } from './mail';

test('attachments are kept for a month after the next login', async () => {
  const server = await start();
  const { world } = server;
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  world.run(() => sendMail(player, { title: '冠军', text: '刚刚送到', goods: '2_100' }));
  await ann.close();
  // The server must have noticed the disconnection, so that the next letters arrive while she is
  // away.
  await expect.poll(() => player.connection).toBeFalsy();
  world.run(() => {
    sendMail(player, { title: '第一名', text: '奖励', goods: '2_100' });
    sendMail(player, { title: '消息', text: '旧闻' });
  });
  skipDays(server, 40);

  const titles = async () => {
    const client = await enter(server, 'Ann');
    client.ask('8.1');
    const { mails } = await client.hear('8.2');
    await client.close();
    return mails.map(({ szTitle }) => szTitle);
  };
  expect(await titles()).toEqual(expect.arrayContaining(['冠军', '第一名']));
  expect(await titles()).not.toContain('消息');
  // A further login doesn't extend it.
  world.switches.ahead += 31 * DAY;
  // The first login after 40 days stretched 30 days to 70, or 71 if another day had begun. By now
  // 71 have passed.
  expect(await titles()).not.toContain('第一名');
});

test('others can fill a letter box only so far, and goods stay in it', async () => {
  const server = await start();
  const { player } = await enter(server, 'Ann');
  server.world.run(() => {
    sendMail(player, { title: '第一名', text: '奖励', goods: '2_100' });
    for (let title = 0; title < 400; title++) sendMail(player, { title: `${title}`, text: '' });
  });
  const titles = letterBox(player).all.map(({ szTitle }) => szTitle);
  // Beyond 300, each new letter pushes out the oldest without goods, leaving 100 to 399.
  expect(titles.filter((title) => /^\d/.test(title))).toHaveLength(300);
  expect(titles).toEqual(expect.arrayContaining(['第一名', '399']));
});
