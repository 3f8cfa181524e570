/*
 * Runs the server as a process of its own and judges it by what it prints. Bad options must end it
 * with a readable sentence. For a normal start, a server inside the test's process first fills a
 * data folder, which a child then takes over while another child collides with it.
 */
import { spawn } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { text } from 'node:stream/consumers';
import { expect, onTestFinished, test } from 'vitest';
import { nodeCommand } from '../tools/nodeCommand';
import { startServer } from './startServer';

const SERVER = 'server/index.ts';
const SITE = ['--site', 'https://game.example/city'];

test.each([
  ['--port', '99999', /^Port 99999 doesn't exist.* npm start -- --ahead 9 --port 8081\n$/],
  ['--data', 'README.md', /^Players can't be stored in README.md.* --data other\n$/],
  ['--site', 'game.example', /^"game.example" is no address/],
  ['--slow', 'very', /^"slow" is a number/],
])('%s %s is refused in a sentence', async (option, value, sentence) => {
  // `--ahead 9` is valid and returns in the first row's advice, so the suggested command has to
  // keep the other options.
  const server = spawn(...nodeCommand(SERVER, '--ahead', '9', option, value));
  // Resolves only when stderr ends, so a server that started after all would run into the test's
  // time limit.
  const said = await text(server.stderr);
  expect(said).toMatch(sentence);
  expect(said).not.toContain('\n    at ');
});

test('the server starts in plain Node like `npm start`, without browser APIs', async () => {
  const data = mkdtempSync(`${tmpdir()}/server-`);
  const before = await startServer({ port: 0, data });
  // The space and `&` need escaping: the link in the list must show them as `+` and `%26`.
  const body = new URLSearchParams({ account: '安 &', level: '12' });
  await fetch(`http://localhost:${before.port}/test/gifts`, { method: 'POST', body });
  await before.close();
  // Locks the folder for the process of this test.
  rmSync(`${data}/server.pid`);
  const server = spawn(...nodeCommand(SERVER, '--port', '0', '--data', data, ...SITE));
  onTestFinished(() => void server.kill());
  let said = '';
  for (const output of [server.stdout, server.stderr]) output.on('data', (part) => (said += part));
  const list =
    /http:\/\/localhost:\d+\n.*\n {2}安 &, level 12: https:\/\/game.example\/city\/\?account=%E5%AE%89\+%26\n$/;
  await expect.poll(() => said).toMatch(list);
  const [address, port = ''] = /http:\S+:(\d+)/.exec(said) ?? [];
  // A second server reports the conflict before it builds anything.
  const second = spawn(...nodeCommand(SERVER, '--make', '--port', port, '--data', data));
  expect(await text(second.stderr)).toMatch(
    `The game runs already: open ${address}, or end process ${server.pid}, or delete ${data}`,
  );
  // Players play on when nobody reads the output any more.
  server.stdout.destroy();
  server.stderr.destroy();
  // `handle` logs each of these and answers 400, so the fetches resolve although the output is
  // gone.
  for (let i = 0; i < 3; i++) await fetch(`${address}//malformed, so it is logged`);
  const signal = AbortSignal.timeout(60_000);
  expect((await fetch(`${address}/gameArgs`, { signal })).ok).toBe(true);
});
