/**
 * Sees to it that each request gets an answer that `messages.ts` names: until then the client drops second taps, so a button
 * would be dead for some seconds.
 */

import { afterAll, afterEach, expect } from 'vitest';
import { decodeBody } from '#logic/net/decoder';
import { FrameReader } from '#logic/net/frames';
import { PendingRequests } from '#logic/net/PendingRequests';
import { typeOf } from '#logic/net/schemas';
import type { stNoticeCode } from '#netData';
import { Connection } from '../server/core/connection';
import { Features, nameOf } from '../server/core/features';
import type { Player } from '../server/feature';

/** What each line was asked for last, as its client keeps it. */
const asked = new WeakMap<Connection, { underWay: PendingRequests; player: Player }>();
const unanswered = new Set<string>();
const { answer } = Features.prototype;
const { flush } = Connection.prototype;

Features.prototype.answer = function (player, request) {
  const underWay = new PendingRequests({ losses: 0 });
  underWay.begin(request.code, request.body);
  if (player.connection) asked.set(player.connection, { underWay, player });
  // By then all has been told.
  setImmediate(() => underWay.isPending(1) && unanswered.add(nameOf(request)));
  answer.call(this, player, request);
};

Connection.prototype.flush = function () {
  const { underWay, player } = asked.get(this) ?? {};
  for (const frame of player ? this.said : []) {
    const reader = new FrameReader();
    reader.add(frame);
    const { code, body } = reader.next()!;
    underWay!.answered(code, code === '2.6' ? resultIn(body, player!) : {});
  }
  flush.call(this);
};

function resultIn(bytes: Uint8Array, { world }: Player) {
  const result = decodeBody(typeOf(world.schemas, 'stNoticeCode')!, bytes) as stNoticeCode;
  return { szCmdID: `${result.maincmd}.${result.subcmd}` };
}

afterEach(() => {
  const all = [...unanswered];
  unanswered.clear();
  expect(all, 'requests without their answer').toEqual([]);
});
afterAll(() => {
  Features.prototype.answer = answer;
  Connection.prototype.flush = flush;
});
