/** Game server for pictures, in a separate process that is restarted when its code changes. */

import { rmSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import sirv from 'sirv';
import { openGame } from '../../server/startServer';

const [folder] = process.argv.slice(2);
// The previous server of this folder has ended, but its process id may have been reused.
rmSync(`${folder}/players/server.pid`, { force: true });
const game = await openGame({ data: `${folder}/players` });
const world = sirv('build/world', { dev: true });
const page = sirv(`${folder}/page`, { dev: true });
const server = createServer((request, response) => {
  game.handle(request, response, () => world(request, response, () => page(request, response)));
});
server.on('upgrade', game.upgrade);
server.listen(0, '127.0.0.1', () => process.send!((server.address() as AddressInfo).port));
process.on('disconnect', () => process.exit());
