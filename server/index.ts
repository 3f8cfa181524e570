/**
 * Runs the server: `npx tsx server --port 8080 --data .data`. With `--make` it first makes the game that it serves, as
 * `npm start` does. `server/core/switches.ts` has all other options, such as `--slow 200`.
 */

import { execSync } from 'node:child_process';
import { createServer } from 'node:net';
import { readOptions } from '../tools/options';
import { claim } from './core/claim';
import { normal, setSwitches } from './core/switches';

const names = ['port', 'data', ...Object.keys(normal)];
const texts = Object.fromEntries(names.map((name) => [name, { type: 'string' as const }]));
const { values } = readOptions({ options: { ...texts, make: { type: 'boolean' } } });
const { port = '8080', data = '.data', make, ...others } = values as Record<string, string>;

try {
  const switches = { ...normal, gifts: false };
  setSwitches(switches, others);
  // Whoever has one running needn't wait for the game to be made to hear that.
  claim(data);
  await tryPort();
  if (make) execSync('npm run -s build -- --logLevel error --sourcemap', { stdio: 'inherit' });
  // These read what was made.
  const { startServer } = await import('./startServer');
  const { rehearse } = await import('./core/rehearsal');
  const server = await startServer({ port: Number(port), data, switches });
  rehearse(server.world);
  console.log(`The game runs for the players of this machine: http://localhost:${server.port}`);
} catch (error) {
  const { code, message } = error as NodeJS.ErrnoException;
  const isTaken = code === 'EADDRINUSE';
  const advice = `Port ${port} is taken. Name another one: npm start -- --port ${Number(port) + 1}`;
  console.error(isTaken ? advice : message);
  process.exit(1);
}

function tryPort(): Promise<unknown> {
  const server = createServer();
  return new Promise((isFree, failed) => {
    server.once('error', failed).listen(Number(port), '127.0.0.1', () => server.close(isFree));
  });
}
