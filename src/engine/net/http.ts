/** HTTP requests to web services. */

import { reportError } from '../core/errors';
import type { Handler } from '../core/handler';
import { queueResult } from '../core/resultQueue';

/** Default timeout in ms. */
const DEFAULT_TIMEOUT_MS = 15000;

export interface RequestOptions {
  /** Query parameters appended to the address. */
  query?: Record<string, string | number | boolean | undefined>;
  headers?: Record<string, string>;
  /** Type of the value passed to `done`: text (the default) or parsed JSON. */
  answer?: 'text' | 'json';
  /** Timeout in ms. */
  timeout?: number;
  done?: Handler<[answer: any]> | undefined;
  /**
   * Called instead of `done` if the request failed or the response is malformed. An HTTP status is
   * the error's `cause`. By default the error is logged.
   */
  failed?: Handler<[error: Error]> | undefined;
}

/**
 * Strings are sent unchanged, objects as JSON, `URLSearchParams` as a form. JSON is sent as plain
 * text: with its own type, browsers would first ask services on other hosts for permission.
 */
export type RequestBody = string | URLSearchParams | object;

export const http = {
  get(address: string, options: RequestOptions = {}) {
    request(address, options, { method: 'GET' });
  },

  post(address: string, body: RequestBody, options: RequestOptions = {}) {
    const isReady = typeof body === 'string' || body instanceof URLSearchParams;
    request(address, options, { method: 'POST', body: isReady ? body : JSON.stringify(body) });
  },
};

async function request(address: string, options: RequestOptions, init: RequestInit) {
  const { query, headers, answer, timeout = DEFAULT_TIMEOUT_MS, done, failed } = options;
  // Query parameters may contain secrets, so they aren't logged.
  const place = address.split('?')[0];
  try {
    const response = await fetch(addressOf(address, query), {
      ...init,
      ...(headers && { headers }),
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
