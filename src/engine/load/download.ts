/** Downloads a file and retries when the connection stalls. */

import { DOMAdapter } from 'pixi.js';

/** Receives the loaded fraction, from 0 to 1. */
export type Progress = (share: number) => void;

/** Time without data after which a download is retried, in ms. Doubles with each attempt. */
const STALL_TIMEOUT_MS = 6000;
const MAX_ATTEMPTS = 4;

class StallError extends Error {}

interface DownloadOptions {
  progress?: Progress | undefined;
  cache?: RequestCache;
  /** Aborts the download. */
  signal?: AbortSignal | undefined;
}

export async function download(
  address: string,
  { progress, cache = 'default', signal }: DownloadOptions = {},
): Promise<Response> {
  for (let tries = 1; ; tries++) {
    const request = new AbortController();
    const patience = STALL_TIMEOUT_MS * 2 ** (tries - 1);
    signal?.addEventListener('abort', () => request.abort());
    try {
      return await take(address, { signal: request.signal, cache }, patience, progress);
    } catch (error) {
      // Otherwise the browser would queue the retry behind the stalled request.
      request.abort();
      if (!(error instanceof StallError) || tries === MAX_ATTEMPTS) throw error;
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
  // Some mini-game hosts don't support streaming.
  if (!response.body) return response;
  const size = Number(response.headers.get('content-length'));
  const reader = response.body.getReader();
  const pieces: Uint8Array<ArrayBuffer>[] = [];
  for (let come = 0; ; ) {
    const { done, value } = await soon(reader.read());
    if (done) return new Response(new Blob(pieces));
    pieces.push(value);
    come += value.length;
    // `content-length` counts compressed bytes, so more may arrive.
    if (size) progress?.(Math.min(come / size, 1));
  }
}

function within<T>(ms: number, answer: Promise<T>, address: string): Promise<T> {
  return new Promise((resolve, reject) => {
    const silent = setTimeout(() => reject(new StallError(`${address}: no answer`)), ms);
    answer.then(resolve, reject).finally(() => clearTimeout(silent));
  });
}
