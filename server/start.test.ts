import { spawn } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { text } from 'node:stream/consumers';
import { expect, test } from 'vitest';
import { nodeCommand } from '../tools/nodeCommand';
import { startServer } from './startServer';

const SERVER = 'server/index.ts';
const SITE = ['--site', 'https://game.example/city'];

test.each([
  ['--port', '99999', /^Port 99999 doesn't exist/],
  ['--data', 'README.md', /^Players can't be stored in README.md/],
  ['--site', 'game.example', /^"game.example" is no address/],
  ['--slow', 'very', /^"slow" is a number/],
])('%s %s is refused in a sentence', async (option, value, sentence) => {
  const server = spawn(...nodeCommand(SERVER, option, value));
  const said = await text(server.stderr);
  expect(said).toMatch(sentence);
  expect(said).not.toContain('\n    at ');
});

test('the server starts in plain Node like `npm start`, without browser APIs', async () => {
  const data = mkdtempSync(`${tmpdir()}/server-`);
  const before = await startServer({ port: 0, data });
  const body = new URLSearchParams({ account: '安 &', level: '12' });
  await fetch(`http://localhost:${before.port}/test/gifts`, { method: 'POST', body });
  await before.close();
  // Locks the folder for the process of this test.
  rmSync(`${data}/server.pid`);
  const server = spawn(...nodeCommand(SERVER, '--port', '0', '--data', data, ...SITE));
  const said = text(server.stdout);
  const errors = text(server.stderr);
  const ended = new Promise((end) => server.on('exit', end));
  await Promise.race([new Promise((hear) => server.stdout.once('data', hear)), ended]);
  // A second server reports the conflict before it builds anything.
  const options = ['--port', '0', '--data', data, '--slow', '9'];
  const second = spawn(...nodeCommand(SERVER, '--make', ...options));
  expect(await text(second.stderr)).toMatch(
    /^Another server keeps its players in.* npm start -- --port 0 --data other --slow 9\n$/,
  );
  server.kill();
  await ended;
  expect(`${await said}${await errors}`).toMatch(
    /http:\/\/localhost:\d+\n.*\n {2}安 &, level 12: https:\/\/game.example\/city\/\?account=%E5%AE%89\+%26\n$/,
  );
});
