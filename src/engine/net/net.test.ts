/*
 * Tests requests and sockets against a real local server, started anew for each test. It answers a
 * request with its address, content type and body, so the tests can compare what was actually
 * sent. Callbacks write to `heard`, and `hear` waits until it has the given length. Results of
 * requests are queued, so they only arrive there when `hear` runs the queue.
 */
import { once } from 'node:events';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { WebSocketServer } from 'ws';
import { onError } from '../core/errors';
import { handler } from '../core/handler';
import { runResultQueue } from '../core/resultQueue';
import { http } from './http';
import { Socket } from './socket';

let server: Server;
let host: string;
let heard: unknown[];

/** Waits for a number of received messages. */
function hear(count: number) {
  // Retries until the expectation holds. The count is the total since the test began, not the
  // number of new messages, and has to match exactly.
  return vi.waitFor(() => {
    runResultQueue();
    expect(heard).toHaveLength(count);
  });
}

beforeEach(async () => {
  heard = [];
  server = createServer(async (request, response) => {
    // Leaves the request unanswered, so that only its timeout can end it.
    if (request.url === '/slow') return;
    const body = (await request.toArray()).join('');
    response.statusCode = request.url!.startsWith('/missing') ? 404 : 200;
    response.end(JSON.stringify([request.url, request.headers['content-type'], body]));
  });
  // Port 0 lets the system choose a free one, which is known only once the server is listening.
  await once(server.listen(0), 'listening');
  host = `localhost:${(server.address() as AddressInfo).port}`;
});
afterEach(() => {
  // Ends requests that are still open, such as the one to "/slow", for which `close` would
  // otherwise wait.
  server.closeAllConnections();
  server.close();
});

test('requests send queries, texts, JSON and forms', async () => {
  // `push` needs the array as its `this`. The handler is made within the test because `beforeEach`
  // replaces `heard`.
  const options = { answer: 'json', done: handler(heard, heard.push) } as const;
  http.get(`http://${host}/a?b=1`, { ...options, query: { c: 'x&y', none: undefined } });
  await hear(1);
  http.post(`http://${host}/`, 'text', options);
  await hear(2);
  http.post(`http://${host}/`, { a: 1 }, options);
  await hear(3);
  http.post(`http://${host}/`, {}, { ...options, headers: { 'Content-Type': 'application/json' } });
  await hear(4);
  http.post(`http://${host}/`, new URLSearchParams({ a: '1' }), options);
  await hear(5);
  // A GET request has no content type, and JSON writes the undefined array element as null. The
  // parameter `none` is left out, and the "&" within a value is escaped.
  expect(heard).toEqual([
    ['/a?b=1&c=x%26y', null, ''],
    ['/', 'text/plain;charset=UTF-8', 'text'],
    ['/', 'text/plain;charset=UTF-8', '{"a":1}'],
    ['/', 'application/json', '{}'],
    ['/', 'application/x-www-form-urlencoded;charset=UTF-8', 'a=1'],
  ]);
});

test('a failed or timed-out request is reported to its caller', async () => {
  const done = handler(heard, () => heard.push('done'));
  const failed = handler(heard, (error: Error) => heard.push(error.name));
  http.get(`http://${host}/missing`, { done, failed });
  await hear(1);
  http.get(`http://${host}/slow`, { done, failed, timeout: 50 });
  await hear(2);
  // The first name belongs to the error thrown for status 404, the second to that of
  // `AbortSignal.timeout`. `done` isn't called for either.
  expect(heard).toEqual(['Error', 'TimeoutError']);
});

test('a failure without a callback is logged, without the query', async () => {
  onError((error, where) => heard.push(`${error} in ${where}`));
  http.get(`http://${host}/missing?token=5`);
  await hear(1);
  const place = `http://${host}/missing`;
  expect(heard).toEqual([`Error: ${place}: 404 in request ${place}`]);
});

function connect(address: string): Socket {
  const socket = new Socket();
  for (const event of ['open', 'error', 'close'] as const) {
    // Listeners are added before connecting, so that no early event is missed.
    socket.on(event, heard, () => heard.push(event));
  }
  socket.on('message', heard, (bytes) => heard.push([...bytes]));
  socket.connect(address);
  return socket;
}

test('a socket transfers bytes and reports its end, whichever side closes it', async () => {
  const echo = new WebSocketServer({ server });
  echo.on('connection', (line) => line.on('message', (bytes) => line.send(bytes)));
  const socket = connect(`ws://${host}`);
  await hear(1);
  socket.send(new Uint8Array([1, 2]));
  await hear(2);
  // Ends the connection from the server's side.
  for (const line of echo.clients) line.terminate();
  await hear(3);
  expect(heard).toEqual(['open', [1, 2], 'close']);

  socket.connect(`ws://${host}`);
  await hear(4);
  // Connecting again while connected emits another "open" but no "close" for the replaced
  // connection.
  socket.connect(`ws://${host}`);
  await hear(5);
  socket.close();
  // The second call emits nothing. "close" is expected without waiting, so it has to be emitted
  // within the first call.
  socket.close();
  expect(heard.slice(3)).toEqual(['open', 'open', 'close']);
  expect(socket.isConnected).toBe(false);
  echo.close();
});

test('a failed connection also emits "close"', async () => {
  onError(() => undefined);
  connect('ws://localhost:1');
  await hear(2);
  // An address that isn't a valid URL has to give the same two events as a refused connection, not
  // an exception.
  connect('no address');
  await hear(4);
  expect(heard).toEqual(['error', 'close', 'error', 'close']);
});
