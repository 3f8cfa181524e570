/**
 * Sends the answer to each request before all other messages that the request causes, or after
 * them. The game must not rely on either.
 */

import { endOf } from '#enmu/cmn/messages';
import { HEARTBEAT } from '#logic/net/frames';
import { isAnswered } from '#logic/net/PendingRequests';
import type { Request } from '#logic/net/ServerLine';
import { Connection } from '../../server/core/connection';
import { Features } from '../../server/core/features';
import type { Player } from '../../server/feature';
import { decodeSent } from '../../tests/decodeSent';

const order = process.env.ANSWERS === 'first' ? -1 : 1;

/** Requests whose messages have a fixed order, by code and kind. */
const IN_ORDER = [
  '16.6/2', // a challenge in the arena: opponent, fight, result
  '3.211/0', // the limits of an SSS hero: the hero, result
];

/** The request that each connection is being served. */
const served = new WeakMap<Connection, { player: Player; request: Request }>();
const { answer } = Features.prototype;
const { flush } = Connection.prototype;

Features.prototype.answer = function (player, request) {
  if (player.connection) served.set(player.connection, { player, request });
  answer.call(this, player, request);
};

Connection.prototype.flush = function () {
  const { player, request } = served.get(this) ?? {};
  if (request && this.queued.length) {
    served.delete(this);
    const end = endOf(request.code, request.body);
    const placeOf = (frame: Uint8Array) => {
      const { code, message } = decodeSent(frame, player!.world);
      // Marks the end of everything.
      if (code === HEARTBEAT) return 2;
      return isAnswered({ code: request.code, end }, code, message) ? order : 0;
    };
    const isFree = !IN_ORDER.includes(`${request.code}/${end.kind}`);
    if (isFree) this.queued.sort((one, other) => placeOf(one) - placeOf(other));
  }
  flush.call(this);
};
