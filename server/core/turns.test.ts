/*
 * Checks the order in which waiting connections are served, using fake ones that only record their
 * sender and use up time.
 */
import { expect, test, vi } from 'vitest';
import type { Connection } from './connection';
import { Turns } from './turns';

test('a sender with many connections delays others by one request', async () => {
  const turns = new Turns();
  const order: string[] = [];
  const request = (sender: string) => {
    const serveNext = () => {
      order.push(sender);
      const end = performance.now() + 2;
      while (performance.now() < end);
    };
    turns.add({ sender, serveNext } as Connection);
  };
  for (let connection = 0; connection < 20; connection++) request('stranger');
  request('friend');
  await vi.waitFor(() => expect(order).toHaveLength(21));
  // The first stranger is charged about 2 ms, so the friend, still at 0, comes next.
  expect(order.slice(0, 3)).toEqual(['stranger', 'friend', 'stranger']);
});
