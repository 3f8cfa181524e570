/**
 * Background process that keeps browser and game open between pictures. Ends after a timeout or
 * when the browser crashes.
 */

import { rmSync } from 'node:fs';
import { createServer } from 'node:http';
import { json } from 'node:stream/consumers';
import { Camera, type Order } from './camera';
import { EDITION, SOCKET } from './socket';

const IDLE = 10 * 60_000;

let isEnding = false;
const camera = Camera.open(end);
const server = createServer(async (request, response) => {
  idle.refresh();
  try {
    // Requests contain the version of the tool; if it has changed, a new process is needed.
    const isOld = request.url !== `/${EDITION}`;
    if (isOld) {
      response.writeHead(410).end('{}', end);
      return;
    }
    const shot = await (await camera).take((await json(request)) as Order);
    response.end(JSON.stringify(shot));
  } catch (error) {
    response.statusCode = 500;
    response.end(error instanceof Error ? error.message : String(error));
  }
});
const idle = setTimeout(end, IDLE);

// A crash leaves it behind.
rmSync(SOCKET, { force: true });
server.listen(SOCKET);

async function end() {
  if (isEnding) return;
  isEnding = true;
  server.close();
  await (await camera).close();
  process.exit();
}
