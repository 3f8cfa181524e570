/**
 * Sends the answer to each request before all other messages that the request causes, or after
 * them. The game must not rely on either. With the answers first, the other messages come in
 * reverse order, also those of a login.
 */

import { endOf } from '#enmu/cmn/messages';
import { HEARTBEAT } from '#logic/net/frames';
import { isAnswered } from '#logic/net/PendingRequests';
import { Connection } from '../../server/core/connection';
import type { Player } from '../../server/feature';
import { decodeSent } from '../../tests/decodeSent';
import { requestOf } from '../../tests/intercept';

const isFirst = process.env.ANSWERS === 'first';

/** Requests whose messages have a fixed order, by code and kind. */
const IN_ORDER = [
  '16.6/2', // a challenge in the arena: opponent, fight, result
];
const LOGIN_ACCEPTED = '1.5';
const LOGIN_COMPLETE = '2.47';

const { flush } = Connection.prototype;

Connection.prototype.flush = function () {
  if (this.player && this.queued.length) reorder(this.queued, this.player);
  flush.call(this);
};

function reorder(queued: Uint8Array[], player: Player) {
  const request = requestOf(player);
  const messages = queued.map((frame) => ({ frame, ...decodeSent(frame, player.world) }));
  const codes = messages.map(({ code }) => code);
  const end = request && endOf(request.code, request.body);
  const isFree = end
    ? !IN_ORDER.includes(`${request.code}/${end.kind}`)
    : codes.includes(LOGIN_COMPLETE);
  if (!isFree) return;

  const placeOf = ({ code, message }: (typeof messages)[number]) => {
    // Marks the end of everything.
    if (code === HEARTBEAT) return Infinity;
    if (code === LOGIN_ACCEPTED) return -Infinity;
    const isAnswer = end
      ? isAnswered({ code: request.code, end }, code, message)
      : code === LOGIN_COMPLETE;
    if (isAnswer) return isFirst && end ? -1 : codes.length;
    // Messages with the same code keep their order, as the last one has the final value.
    return isFirst ? codes.length - 1 - codes.indexOf(code) : 0;
  };
  const sorted = messages.sort((one, other) => placeOf(one) - placeOf(other));
  queued.splice(0, queued.length, ...sorted.map(({ frame }) => frame));
}
