/**
 * Lets tests and tools watch, change or drop requests before the server answers them, and messages
 * before it sends them:
 *
 *   onRequest((player, request, answer) => {
 *     if (request.code !== '3.79') answer();
 *   });
 *
 * Handlers are removed at the end of the test, or of the file if they are added outside of tests,
 * and earlier by the function that is returned. The latest one is called first.
 */

import { afterAll, onTestFinished, TestRunner } from 'vitest';
import type { Request } from '#logic/net/ServerLine';
import type { Given, Pushes } from '#netData';
import { Features } from '../server/core/features';
import { Player } from '../server/core/player';

type RequestHandler = (player: Player, request: Request, answer: () => void) => void;
type Send = (code: keyof Pushes, body?: Given<Pushes[keyof Pushes]>) => void;
type MessageHandler = (player: Player, message: Parameters<Send>, send: Send) => void;

const requestHandlers = new Set<RequestHandler>();
const messageHandlers = new Set<MessageHandler>();
const { answer } = Features.prototype;
const { send } = Player.prototype;

/** The request that the server is handling, until all messages about it are on their way. */
let handled: { player: Player; request: Request } | undefined;

/** Returns what the player has asked for, if the server is sending messages because of it. */
export const requestOf = (player: Player) =>
  handled?.player === player ? handled.request : undefined;

Features.prototype.answer = function (player, request) {
  handled = { player, request };
  queueMicrotask(() => {
    handled = undefined;
  });
  let next = () => answer.call(this, player, request);
  for (const handle of requestHandlers) {
    const inner = next;
    next = () => handle(player, request, inner);
  }
  next();
};

Player.prototype.send = function (...message) {
  let next: Send = (...last) => send.apply(this, last);
  for (const handle of messageHandlers) {
    const inner = next;
    next = (...changed) => handle(this, changed, inner);
  }
  next(...message);
};

export const onRequest = (handler: RequestHandler) => add(requestHandlers, handler);
export const onMessage = (handler: MessageHandler) => add(messageHandlers, handler);

function add<Handler>(handlers: Set<Handler>, handler: Handler): () => void {
  const remove = () => void handlers.delete(handler);
  handlers.add(handler);
  (TestRunner.getCurrentTest() ? onTestFinished : afterAll)(remove);
  return remove;
}
