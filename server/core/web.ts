/** Dispatches HTTP requests to the features. */

import type { IncomingMessage, ServerResponse } from 'node:http';
import { setTimeout } from 'node:timers/promises';
import { DAY } from '#utils/seconds';
import { Refusal, refuse } from '../feature';
import { isFromHere } from './network';
import type { World } from './world';

/** In seconds: browsers keep no cookie for more than 400 days. */
const COOKIE_LIFETIME = 400 * DAY;

/** Maximum size of a posted form or record in bytes; ours have 3 kB at most. */
const MAX_FORM = 10_000;

/** Returns false if no feature handles the address. `site` is where the client opened the game. */
export function answerWeb(
  request: IncomingMessage,
  response: ServerResponse,
  world: World,
  site: string,
) {
  const { pathname, searchParams } = new URL(request.url ?? '', 'http://localhost');
  const name = `${request.method} ${pathname}`;
  const { web, localWeb } = world.features;
  const answer = web.get(name) ?? (isFromHere(request) ? localWeb.get(name) : undefined);
  if (!answer) return false;
  const setCookie = (name: string, value: string) => {
    // With `Strict`, a link elsewhere would arrive without the cookie, and could replace it.
    const limits = `Max-Age=${COOKIE_LIFETIME}; HttpOnly; SameSite=Lax`;
    response.setHeader('set-cookie', `${name}=${encodeURIComponent(value)}; ${limits}`);
  };
  const run = async () => {
    const fields = { ...Object.fromEntries(searchParams), ...fieldsOf(await bodyOf(request)) };
    await setTimeout(world.switches.slow);
    if (world.switches.refuse.includes(pathname)) refuse(0);
    const { cookie = '' } = request.headers;
    const cookies = new URLSearchParams(cookie.replaceAll('; ', '&'));
    const told = world.run(() => answer({ fields, site, cookies, setCookie }, world));
    // Answer only when saved: a confirmed payment must survive a crash.
    await world.saved;
    send(response, told);
  };
  run().catch((error) => {
    // The sender has gone before the end of his request.
    if (!request.complete) return;
    if (!(error instanceof Refusal)) console.error(`${request.method} ${pathname}:`, error);
    response.writeHead(error instanceof Refusal ? 400 : 500).end(error.message);
  });
  return true;
}

/**
 * Refuses large bodies. Their rest is read without storing it, so that the connection can be used
 * again.
 */
async function bodyOf(request: IncomingMessage): Promise<string> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request) {
    size += chunk.length;
    if (size <= MAX_FORM) chunks.push(chunk);
  }
  if (size > MAX_FORM) refuse(0);
  return Buffer.concat(chunks).toString();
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
