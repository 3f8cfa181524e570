/**
 * Runs the game for the players of this machine, and prints the address to open.
 *
 *   npm start                       builds the game first
 *   npm start -- --host             lets phones in the same network play, too
 *   npm start -- --site https://game.example/city/
 *                                   lets others play at this address of a web server in front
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

import { createServer } from 'node:net';
import { runNode } from '../tools/nodeCommand';
import { readOptions } from '../tools/options';
import { DataFolderError, FolderInUseError, lockDataFolder } from './core/lockDataFolder';
import { addressInNetwork, invitation, listenAddress, siteFrom } from './core/network';
import { StartError } from './core/startError';
import { normal, setSwitches } from './core/switches';

const portFaults: Record<string, string> = {
  EADDRINUSE: 'is taken',
  EACCES: 'is reserved for administrators',
  ERR_SOCKET_BAD_PORT: "doesn't exist",
};

const VITE = 'node_modules/vite/bin/vite.js';
const LISTED_PLAYERS = 5;

const names = ['port', 'data', 'site', ...Object.keys(normal)];
const texts = Object.fromEntries(names.map((name) => [name, { type: 'string' as const }]));
const flags = { host: { type: 'boolean' }, make: { type: 'boolean' } } as const;
const { values } = readOptions({ options: { ...texts, ...flags } });
const { host: inNetwork, make, ...rest } = values;
const given = rest as Record<string, string>;
const { port = '8080', data = '.data', site: address, ...others } = given;

try {
  const switches = { gifts: false };
  setSwitches(switches, others);
  const site = address === undefined ? undefined : siteFrom(address);
  // Check for a running server before the build, which takes a while.
  lockDataFolder(data, make);
  await tryPort();
  if (make) {
    // Without `npm run`, which would take a second longer.
    await runNode('tools/build/index.ts');
    await runNode(VITE, ['build', '--logLevel', 'error', '--sourcemap']);
  }
  // Imported late, because these load the build's results.
  const { startServer } = await import('./startServer');
  const { warmUp } = await import('./core/warmUp');
  const { latestRoles, role } = await import('./core/accounts');
  const server = await startServer({ port: Number(port), data, switches, inNetwork, site });
  // Changes are transactions, so an error that nobody has caught can't leave one half done. Others
  // play on.
  process.on('uncaughtException', (error) => console.error(error));
  // When nobody reads the output any more, the error of each line would cause another line, forever.
  for (const output of [process.stdout, process.stderr]) output.on('error', () => {});
  warmUp(server.world);
  const local = `http://localhost:${server.port}`;
  console.log(`The game runs for the players of this machine: ${local}`);
  if (site) console.log(`Others play at ${site}. Everybody there can play, as anybody.`);
  if (inNetwork) console.log(await invitation(server.port));
  // Who has lost his address can ask only here.
  const elsewhere = site?.href ?? (inNetwork && (await addressInNetwork(server.port)));
  const count = elsewhere ? Number.POSITIVE_INFINITY : LISTED_PLAYERS;
  for (const { account, name, level } of latestRoles(server.world, count).map(role)) {
    // Control characters could change what the terminal shows.
    const shown = name.replace(/\p{C}/gu, '');
    const address = new URL(`?${new URLSearchParams({ account })}`, elsewhere || local);
    console.log(`  ${shown}, level ${level}: ${address}`);
  }
} catch (error) {
  console.error(await adviceFor(error as NodeJS.ErrnoException));
  process.exit(1);
}

function tryPort(): Promise<unknown> {
  const server = createServer();
  return new Promise((isFree, failed) => {
    const host = listenAddress(inNetwork);
    server.once('error', failed).listen(Number(port), host, () => server.close(isFree));
  });
}

/** Another program may have the port, while the game runs on another one. */
function isGameAtPort(): Promise<boolean> {
  return fetch(`http://127.0.0.1:${port}/switches`, { signal: AbortSignal.timeout(10_000) })
    .then((response) => response.json())
    .then((switches) => 'slow' in switches)
    .catch(() => false);
}

async function adviceFor(error: NodeJS.ErrnoException): Promise<string | undefined> {
  const { code = '', message, stack } = error;
  const fault = portFaults[code];
  if (fault) {
    const other = code === 'EADDRINUSE' ? Number(port) + 1 : 8081;
    return `Port ${port} ${fault}. Name another one: ${commandWith({ port: `${other}` })}`;
  }
  if (error instanceof FolderInUseError && (await isGameAtPort())) {
    return `The game runs already: open http://localhost:${port}, or ${error.remedy}`;
  }
  if (error instanceof DataFolderError) {
    const other = error.instead || (data.startsWith('other') ? `${data}2` : 'other');
    return `${message} To use another folder: ${commandWith({ data: other })}`;
  }
  return error instanceof StartError ? message : stack;
}

/** The command that started this server, with another value for one option. */
function commandWith(change: Record<string, string>): string {
  const options = Object.entries({ ...given, ...change }).map(([name, value]) => {
    return `--${name} ${/\s/.test(value) ? `"${value}"` : value}`;
  });
  return ['npm start --', ...(inNetwork ? ['--host'] : []), ...options].join(' ');
}
