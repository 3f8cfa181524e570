/**
 * Fails tests in which a request gets no answer named in `messages.ts`. The client drops repeated
 * requests until then, so a button would be dead for some seconds.
 */

import { afterAll, afterEach, expect } from 'vitest';
import { PendingRequests } from '#logic/net/PendingRequests';
import { Connection } from '../server/core/connection';
import { nameOf } from '../server/core/features';
import type { Player } from '../server/feature';
import { decodeSent } from './decodeSent';
import { onRequest } from './intercept';

/** The last request of each connection, tracked like in the client. */
const asked = new WeakMap<Connection, { pending: PendingRequests; player: Player }>();
const unanswered = new Set<string>();
/** Confirms that paid goods have arrived; not answered. */
const CONFIRMATION = '6.55';
const { flush } = Connection.prototype;

onRequest((player, request, answer) => {
  if (request.code === CONFIRMATION) return answer();
  const pending = new PendingRequests({ losses: 0, isLoggedIn: true });
  pending.begin(request.code, request.body);
  if (player.connection) asked.set(player.connection, { pending, player });
  // By then all messages have been sent.
  setImmediate(() => pending.isPending(1) && unanswered.add(nameOf(request)));
  answer();
});

Connection.prototype.flush = function () {
  const { pending, player } = asked.get(this) ?? {};
  for (const frame of player ? this.queued : []) {
    const { code, message } = decodeSent(frame, player!.world);
    pending!.answered(code, message);
  }
  flush.call(this);
};

afterEach(() => {
  const all = [...unanswered];
  unanswered.clear();
  expect(all, 'requests without their answer').toEqual([]);
});
afterAll(() => {
  Connection.prototype.flush = flush;
});
