/**
 * Runs the game for the players of this machine, and prints the address to open.
 *
 *   npm start                       builds the game first
 *   npm start -- --port 8081        on another port than 8080
 *   npm start -- --data old         stores players in this folder instead of .data
 *
 * It can simulate slow or faulty servers and connections:
 *
 *   npm start -- --slow 300         delays everything it sends, in ms
 *   npm start -- --refuse 1.9=242   refuses a request with this code
 *   npm start -- --cut 2.47         cuts the connection instead of sending this message
 *   npm start -- --ahead 86400      sets the clock ahead, in seconds, until --ahead 0 sets it back
 */

import { execSync } from 'node:child_process';
import { createServer } from 'node:net';
import { readOptions } from '../tools/options';
import { lockDataFolder } from './core/lockDataFolder';
import { StartError } from './core/startError';
import { normal, setSwitches } from './core/switches';

const portFaults: Record<string, string> = {
  EADDRINUSE: 'is taken',
  EACCES: 'is reserved for administrators',
  ERR_SOCKET_BAD_PORT: "doesn't exist",
};

const names = ['port', 'data', ...Object.keys(normal)];
const texts = Object.fromEntries(names.map((name) => [name, { type: 'string' as const }]));
const { values } = readOptions({ options: { ...texts, make: { type: 'boolean' } } });
const { port = '8080', data = '.data', make, ...others } = values as Record<string, string>;

try {
  const switches = { gifts: false };
  setSwitches(switches, others);
  // Check for a running server before the build, which takes a while.
  lockDataFolder(data);
  await tryPort();
  if (make) execSync('npm run -s build -- --logLevel error --sourcemap', { stdio: 'inherit' });
  // Imported late, because these load the build's results.
  const { startServer } = await import('./startServer');
  const { warmUp } = await import('./core/warmUp');
  const server = await startServer({ port: Number(port), data, switches });
  warmUp(server.world);
  console.log(`The game runs for the players of this machine: http://localhost:${server.port}`);
} catch (error) {
  const { code = '', message, stack } = error as NodeJS.ErrnoException;
  const fault = portFaults[code];
  const other = code === 'EADDRINUSE' ? Number(port) + 1 : 8081;
  const advice = `Port ${port} ${fault}. Name another one: npm start -- --port ${other}`;
  console.error(fault ? advice : error instanceof StartError ? message : stack);
  process.exit(1);
}

function tryPort(): Promise<unknown> {
  const server = createServer();
  return new Promise((isFree, failed) => {
    server.once('error', failed).listen(Number(port), '127.0.0.1', () => server.close(isFree));
  });
}
