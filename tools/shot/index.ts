/**
 * Takes pictures of the running game. tools/shot/README.md explains all options.
 *
 *   npm run shot -- game --level 60 --tap btnBag --shot bag --tap 使用
 *   npm run shot -- on --tap 使用                     continues where the last picture was taken
 *   npm run shot -- game --window ben --as ben        a second player on the same server
 *   npm run shot -- panel s_CardBagMgr               any panel, by its manager
 *   npm run shot -- scene tishi5 --data file.json    a scene by itself, with values for its fields
 *   npm run shot -- demo --tap item3                 the demo page
 *   npm run shot -- stop                             ends the background processes
 */

import { spawn } from 'node:child_process';
import { mkdirSync, openSync, readFileSync, writeFileSync } from 'node:fs';
import { request } from 'node:http';
import { dirname, join } from 'node:path';
import { text } from 'node:stream/consumers';
import { setTimeout as wait } from 'node:timers/promises';
import { nodeCommand } from '../nodeCommand';
import { explain, readOptions } from '../options';
import type { Order, Shot } from './camera';
import type { Player, Step } from './play';
import { EDITION, SOCKET } from './socket';

/** Default folder for pictures. */
const PICTURES = 'build/shots';

const single = { type: 'string' } as const;
const repeated = { type: 'string', multiple: true } as const;

const { positionals, values, tokens } = readOptions({
  allowPositionals: true,
  tokens: true,
  options: {
    as: single,
    level: single,
    day: single,
    quest: single,
    goods: single,
    heroes: single,
    tap: repeated,
    hold: repeated,
    drag: repeated,
    type: repeated,
    key: repeated,
    wait: repeated,
    call: repeated,
    turn: repeated,
    shot: repeated,
    film: repeated,
    data: single,
    bare: { type: 'boolean' },
    tutorial: { type: 'boolean' },
    window: { ...single, default: '' },
    size: { ...single, default: '750x1334' },
    out: single,
  },
});
const [what, name = ''] = positionals;

const isWhole = name ? ['scene', 'panel'] : ['game', 'on', 'demo'];
if (what === 'stop') await send('/stop');
else if (isWhole.includes(what)) await take(what as Order['what']).catch(fail);
else explain();

async function take(view: Order['what']) {
  const [width = 0, height = 0, density = 1] = values.size.split('x').map(Number);
  const { as, level, day, quest, goods, heroes, bare, tutorial, window } = values;
  const player: Player = { as, level, day, quest, goods, heroes, bare, tutorial };
  const data = values.data && JSON.parse(readFileSync(values.data, 'utf8'));
  const order: Order = {
    what: view,
    name,
    data,
    player,
    window,
    steps: stepsInOrder(),
    width,
    height,
    density,
  };
  const { pictures, said = [], errors, stuck }: Shot = await ask(order);
  for (const [at, { name, png }] of pictures.entries()) {
    const isLast = at === pictures.length - 1;
    save(
      (isLast && values.out) || join(dirname(values.out ?? `${PICTURES}/.`), `${name}.png`),
      png,
    );
  }
  for (const text of said) console.log(`The game says: ${text}`);
  for (const error of new Set(errors)) console.error(error);
  if (stuck) throw new Error(stuck);
}

/** Returns the steps in the order of the command line. */
function stepsInOrder(): Step[] {
  const actions = new Set('tap hold drag type key wait call turn shot film'.split(' '));
  return tokens.flatMap((token) =>
    token.kind === 'option' && actions.has(token.name) ? [[token.name, token.value] as Step] : [],
  );
}

function save(file: string, png: string) {
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, Buffer.from(png, 'base64'));
  console.log(file);
}

function fail(error: Error) {
  console.error(error.message);
  process.exitCode = 1;
}

/** Sends a request to the background process, and starts it if there is none of this version. */
async function ask(order: Order): Promise<Shot> {
  for (let tries = 0; ; tries++) {
    const shot = await send(`/${EDITION}`, order);
    if (shot) return shot;
    if (tries > 400) throw new Error('the background process does not start; see build/shot.log');
    if (!tries) startBackground();
    await wait(50);
  }
}

/**
 * Resolves to undefined if there is no process, or if it has just ended because it was outdated.
 */
function send(path: string, order?: Order): Promise<Shot | undefined> {
  return new Promise((resolve, reject) => {
    const sent = request({ socketPath: SOCKET, path, method: 'POST' }, async (response) => {
      const answer = await text(response);
      if (response.statusCode === 200) resolve(JSON.parse(answer));
      else if (response.statusCode === 410) resolve(undefined);
      else reject(new Error(answer));
    });
    sent.on('error', (error: NodeJS.ErrnoException) => {
      if (['ENOENT', 'ECONNREFUSED', 'ECONNRESET'].includes(error.code!)) resolve(undefined);
      else reject(error);
    });
    sent.end(JSON.stringify(order ?? {}));
  });
}

function startBackground() {
  mkdirSync('build', { recursive: true });
  const log = openSync('build/shot.log', 'w');
  spawn(...nodeCommand('tools/shot/background.ts'), {
    detached: true,
    stdio: ['ignore', log, log],
  }).unref();
}
