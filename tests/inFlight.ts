/** Tracks what is on its way from the server to the game, so that its clock can wait for it. */

import { setImmediate } from 'node:timers/promises';
import type { WebSocket } from 'ws';
import { Connection } from '../server/core/connection';
import { waitsFor } from './player';

/** Messages that the game hasn't received yet, and the sockets that carry them. */
const messages = new Map<unknown, WebSocket>();
const { repeat } = Connection.prototype;

Connection.prototype.repeat = function (frames) {
  repeat.call(this, frames);
  messages.set(frames, this.socket);
  this.deliveryAck.whenReceived(() => messages.delete(frames));
};

waitsFor(() => {
  for (const [frames, socket] of messages)
    if (socket.readyState !== socket.OPEN) messages.delete(frames);
  return messages.size > 0;
});

/** Requests to web services without a complete response. */
let requests = 0;
const { fetch } = globalThis;

globalThis.fetch = async (...request) => {
  requests++;
  try {
    const response = await fetch(...request);
    await response.clone().arrayBuffer();
    return response;
  } finally {
    // The game reads the response first.
    setImmediate().then(() => requests--);
  }
};
waitsFor(() => requests > 0);
