import { DOMAdapter } from 'pixi.js';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { download } from './download';

type Answer = () => Promise<Response>;

const silence: Answer = () => new Promise(() => {});
const text: Answer = async () => new Response('whole');
/** Its line goes silent after some bytes. */
const half: Answer = async () => {
  const body = new ReadableStream({ start: (out) => out.enqueue(new TextEncoder().encode('wh')) });
  return new Response(body, { headers: { 'content-length': '5' } });
};

/** What each request gets in turn, and what became of it. */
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
  ['at once', []],
  ['after a request that nobody answers', [silence]],
  ['after one that stops in the middle', [half, silence]],
])('a file comes %s', async (_, before) => {
  answers = [...before, text];
  const file = download('a').then((response) => response.text());
  await vi.advanceTimersByTimeAsync(20_000);
  expect(await file).toBe('whole');
  expect(signals.map(({ aborted }) => aborted)).toEqual([...before.map(() => true), false]);
});

test('what never comes fails in the end, what is refused at once', async () => {
  answers = [silence, silence, silence, silence];
  const never = expect(download('a')).rejects.toThrow('a: no answer');
  await vi.advanceTimersByTimeAsync(100_000);
  await never;
  answers = [async () => new Response('', { status: 404 })];
  await expect(download('a')).rejects.toThrow('a: 404');
});
