/** Requests to web services. */

import { reportError } from '../core/errors';
import type { Handler } from '../core/handler';
import { queueResult } from '../core/resultQueue';

/** So long an answer may take, in ms, unless a request says otherwise. */
const PATIENCE = 15000;

export interface RequestOptions {
  /** Added to the address after "?". */
  query?: Record<string, string | number | boolean | undefined>;
  headers?: Record<string, string>;
  /** What `done` gets: the text (by default) or what its JSON says. */
  answer?: 'text' | 'json';
  /** How long to wait before the request counts as failed, in ms. */
  timeout?: number;
  done?: Handler<[answer: any]> | undefined;
  /**
   * Called in place of `done` when no answer came, or one that can't be read or tells of an error: that has its status as cause.
   * By default it is logged.
   */
  failed?: Handler<[error: Error]> | undefined;
}

/** A text is sent as it is, a record as JSON, `URLSearchParams` as a form. */
export type RequestBody = string | URLSearchParams | object;

export const http = {
  get(address: string, options: RequestOptions = {}) {
    request(address, options, { method: 'GET' });
  },

  post(address: string, body: RequestBody, options: RequestOptions = {}) {
    const isReady = typeof body === 'string' || body instanceof URLSearchParams;
    request(address, options, {
      method: 'POST',
      body: isReady ? body : JSON.stringify(body),
      headers: isReady ? {} : { 'Content-Type': 'application/json;charset=UTF-8' },
    });
  },
};

async function request(address: string, options: RequestOptions, init: RequestInit) {
  const { query, headers, answer, timeout = PATIENCE, done, failed } = options;
  // What stands behind the "?" is nobody's business.
  const place = address.split('?')[0];
  try {
    const response = await fetch(addressOf(address, query), {
      ...init,
      headers: { ...(init.headers as object), ...headers },
      signal: AbortSignal.timeout(timeout),
    });
    const { ok, status } = response;
    if (!ok) throw new Error(`${place}: ${status}`, { cause: status });
    const result = answer === 'json' ? await response.json() : await response.text();
    if (done) queueResult(done, done.run, [result]);
  } catch (error) {
    if (failed) queueResult(failed, failed.run, [error]);
    else reportError(error, `request ${place}`);
  }
}

function addressOf(address: string, query: RequestOptions['query'] = {}): string {
  const given = Object.entries(query).filter(([, value]) => value !== undefined);
  if (!given.length) return address;
  const text = new URLSearchParams(given.map(([key, value]) => [key, String(value)]));
  return `${address}${address.includes('?') ? '&' : '?'}${text}`;
}
