/** Takes pictures of what the player sees. */

import { spawn } from 'node:child_process';
import { mkdirSync, openSync, readFileSync, writeFileSync } from 'node:fs';
import { request } from 'node:http';
import { dirname } from 'node:path';
import { text } from 'node:stream/consumers';
import { setTimeout as wait } from 'node:timers/promises';
import { parseArgs } from 'node:util';
import type { Order, Shot } from './camera';
import { SOCKET } from './socket';

const USAGE = `npm run shot -- scene tishi5 --data file.json   a scene, with values for its fields
npm run shot -- game --tap btnBag --tap 375,600  the running game after some taps
npm run shot -- demo --tap item3                 the demo page
npm run shot -- stop                             ends the browser that waits in the background

--out file.png --size 750x1334`;

const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: {
    data: { type: 'string' },
    tap: { type: 'string', multiple: true, default: [] },
    size: { type: 'string', default: '750x1334' },
    out: { type: 'string' },
  },
});
const [what, name = ''] = positionals;

if (what === 'stop') await ask('/stop').catch(() => console.log('nothing was running'));
else if (what === 'game' || what === 'demo' || (what === 'scene' && name)) {
  await take(what).catch(fail);
} else console.log(USAGE);

async function take(what: Order['what']) {
  const [width, height] = values.size.split('x').map(Number) as [number, number];
  const data = values.data && JSON.parse(readFileSync(values.data, 'utf8'));
  const order: Order = { what, name, data, taps: values.tap, width, height };
  const { png, errors }: Shot = await ask('/', order);
  const file = values.out ?? `build/shots/${name || what}.png`;
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, Buffer.from(png, 'base64'));
  for (const error of errors) console.error(error);
  console.log(file);
}

function fail(error: Error) {
  console.error(error.message);
  process.exitCode = 1;
}

/** Asks the background process, which is started when there is none. */
async function ask(path: string, body?: unknown): Promise<any> {
  for (let tries = 0; ; tries++) {
    try {
      return await send(path, body);
    } catch (error) {
      const isDown = ['ENOENT', 'ECONNREFUSED'].includes((error as NodeJS.ErrnoException).code!);
      if (!isDown || path === '/stop' || tries > 100) throw error;
      if (!tries) startBackground();
      await wait(50);
    }
  }
}

function send(path: string, body: unknown): Promise<any> {
  return new Promise((resolve, reject) => {
    const sent = request({ socketPath: SOCKET, path, method: 'POST' }, async (response) => {
      const answer = await text(response);
      if (response.statusCode === 200) resolve(JSON.parse(answer));
      else reject(new Error(answer));
    });
    sent.on('error', reject);
    sent.end(JSON.stringify(body ?? {}));
  });
}

function startBackground() {
  mkdirSync('build', { recursive: true });
  const log = openSync('build/shot.log', 'w');
  spawn('node_modules/.bin/tsx', ['tools/shot/background.ts'], {
    detached: true,
    stdio: ['ignore', log, log],
  }).unref();
}
