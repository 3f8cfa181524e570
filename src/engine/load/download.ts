/** Fetches a file from the network; on a line that has gone silent it asks again. */

import { DOMAdapter } from 'pixi.js';

/** Gets the share of a file that has come, from 0 to 1. */
export type Progress = (share: number) => void;

/** After so many ms without a byte the file is asked for again, and each time it gets twice as long. */
const PATIENCE = 6000;
const MOST_TRIES = 4;

/** What nothing comes of any more. */
class StallError extends Error {}

export async function download(
  address: string,
  progress?: Progress,
  cache: RequestCache = 'default',
): Promise<Response> {
  for (let tries = 1; ; tries++) {
    const request = new AbortController();
    const patience = PATIENCE * 2 ** (tries - 1);
    try {
      return await take(address, { signal: request.signal, cache }, patience, progress);
    } catch (error) {
      // The browser would keep the next request for the same file waiting behind this one.
      request.abort();
      if (!(error instanceof StallError) || tries === MOST_TRIES) throw error;
    }
  }
}

async function take(
  address: string,
  how: RequestInit,
  patience: number,
  progress?: Progress,
): Promise<Response> {
  const soon = <T>(answer: Promise<T>) => within(patience, answer, address);
  const response = await soon(DOMAdapter.get().fetch(address, how));
  const { ok, status } = response;
  if (!ok) throw new Error(`${address}: ${status}`, { cause: status });
  // Some hosts of mini games hand over files as a whole.
  if (!response.body) return response;
  const size = Number(response.headers.get('content-length'));
  const reader = response.body.getReader();
  const pieces: Uint8Array<ArrayBuffer>[] = [];
  for (let come = 0; ; ) {
    const { done, value } = await soon(reader.read());
    if (done) return new Response(new Blob(pieces));
    pieces.push(value);
    come += value.length;
    // Of a compressed answer more comes than was told.
    if (size) progress?.(Math.min(come / size, 1));
  }
}

function within<T>(ms: number, answer: Promise<T>, address: string): Promise<T> {
  return new Promise((resolve, reject) => {
    const silent = setTimeout(() => reject(new StallError(`${address}: no answer`)), ms);
    answer.then(resolve, reject).finally(() => clearTimeout(silent));
  });
}
