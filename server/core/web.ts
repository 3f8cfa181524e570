/** Dispatches HTTP requests to the features. */

import type { IncomingMessage, ServerResponse } from 'node:http';
import { text } from 'node:stream/consumers';
import { setTimeout } from 'node:timers/promises';
import { Refusal, refuse } from '../feature';
import type { World } from './world';

const HERE = /^(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/;

/** Rejects requests from other sites open in the browser, which can reach this machine too. */
export function isFromHere({ headers }: IncomingMessage): boolean {
  const { host = '', origin } = headers;
  return HERE.test(host) && (!origin || origin.split('//')[1] === host);
}

/** Returns false if no feature handles the address. */
export function answerWeb(request: IncomingMessage, response: ServerResponse, world: World) {
  const { pathname, searchParams } = new URL(request.url ?? '', 'http://localhost');
  const answer = world.features.web.get(`${request.method} ${pathname}`);
  if (!answer) return false;
  const run = async () => {
    const fields = { ...Object.fromEntries(searchParams), ...fieldsOf(await text(request)) };
    await setTimeout(world.switches.slow);
    if (world.switches.refuse.includes(pathname)) refuse(0);
    const host = request.headers.host!;
    const told = world.run(() => answer({ fields, host }, world));
    // Answer only when saved: a confirmed payment must survive a crash.
    await world.saved;
    send(response, told);
  };
  run().catch((error) => {
    if (!(error instanceof Refusal)) console.error(`${request.method} ${pathname}:`, error);
    response.writeHead(error instanceof Refusal ? 400 : 500).end(error.message);
  });
  return true;
}

function fieldsOf(body: string): Record<string, unknown> {
  if (!body.startsWith('{')) return Object.fromEntries(new URLSearchParams(body));
  try {
    return JSON.parse(body);
  } catch {
    return refuse(0);
  }
}

function send(response: ServerResponse, answer: unknown) {
  const isText = typeof answer === 'string';
  response.setHeader('content-type', isText ? 'text/plain; charset=utf-8' : 'application/json');
  response.setHeader('cache-control', 'no-store');
  response.end(isText ? answer : JSON.stringify(answer ?? {}));
}
