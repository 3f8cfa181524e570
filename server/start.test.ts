import { spawn } from 'node:child_process';
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { text } from 'node:stream/consumers';
import { expect, test } from 'vitest';
import { nodeCommand } from '../tools/nodeCommand';

const SERVER = 'server/index.ts';

test.each([
  ['--port', '99999', /^Port 99999 doesn't exist/],
  ['--data', 'README.md', /^Players can't be stored in README.md/],
  ['--slow', 'very', /^"slow" is a number/],
])('%s %s is refused in a sentence', async (option, value, sentence) => {
  const server = spawn(...nodeCommand(SERVER, option, value));
  const said = await text(server.stderr);
  expect(said).toMatch(sentence);
  expect(said).not.toContain('\n    at ');
});

test('the server starts in plain Node like `npm start`, without browser APIs', async () => {
  const data = mkdtempSync(`${tmpdir()}/server-`);
  const server = spawn(...nodeCommand(SERVER, '--port', '0', '--data', data));
  const errors = text(server.stderr);
  const ended = new Promise((end) => server.on('exit', end));
  const said = await Promise.race([new Promise((hear) => server.stdout.once('data', hear)), ended]);
  // A second server reports the conflict before it builds anything.
  const second = spawn(...nodeCommand(SERVER, '--make', '--port', '0', '--data', data));
  expect(await text(second.stderr)).toMatch(/^Another server keeps its players in/);
  server.kill();
  await ended;
  expect(`${said}${await errors}`).toMatch(/http:\/\/localhost:\d+\n$/);
});
