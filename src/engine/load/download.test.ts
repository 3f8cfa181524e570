/*
 * Checks the retries of `download` against a faked `fetch` and faked timers, so long waits pass at
 * once. Each test queues responses in `answers`; a request takes the next one and leaves its abort
 * signal in `signals`.
 */
import { DOMAdapter } from 'pixi.js';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { download } from './download';

type Answer = () => Promise<Response>;

const silence: Answer = () => new Promise(() => {});
const text: Answer = async () => new Response('whole');
/** A connection that stalls after some bytes. */
const half: Answer = async () => {
  // Never closed: the first read gets 2 bytes, the second stays pending until the timeout.
  const body = new ReadableStream({ start: (out) => out.enqueue(new TextEncoder().encode('wh')) });
  return new Response(body, { headers: { 'content-length': '5' } });
};

/** The response to each request, and what became of it. */
let answers: Answer[];
let signals: AbortSignal[];

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  signals = [];
  vi.spyOn(DOMAdapter.get(), 'fetch').mockImplementation((_, options) => {
    signals.push(options!.signal!);
    return answers.shift()!();
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test.each([
  ['at the first attempt', []],
  ['after a request without an answer', [silence]],
  ['after one that stalls halfway', [half, silence]],
])('a file comes %s', async (_, before) => {
  answers = [...before, text];
  const file = download('a').then((response) => response.text());
  // Two stalls take 6000 + 12,000 = 18,000 ms, so the third attempt still fits.
  await vi.advanceTimersByTimeAsync(20_000);
  expect(await file).toBe('whole');
  expect(signals.map(({ aborted }) => aborted)).toEqual([...before.map(() => true), false]);
});

test('fails after the last retry if nothing arrives, and immediately if the request is refused', async () => {
  answers = [silence, silence, silence, silence];
  // Attached before time advances, or the rejection would find no handler.
  const never = expect(download('a')).rejects.toThrow('a: no answer');
  // Four attempts wait 6 + 12 + 24 + 48 = 90 s.
  await vi.advanceTimersByTimeAsync(100_000);
  await never;
  // With one answer queued, a retry would fail with a different error.
  answers = [async () => new Response('', { status: 404 })];
  await expect(download('a')).rejects.toThrow('a: 404');
});
