/**
 * The game server for one machine: files, HTTP services and WebSockets on one local port. It can
 * also be attached to a running server, such as Vite's.
 */

import { readFileSync } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Duplex } from 'node:stream';
import { WebSocketServer } from 'ws';
import { MAX_REQUEST } from '#logic/net/ServerLine';
import { readSchemas, schemaFiles } from '#logic/net/schemas';
import { HOUR, MINUTE } from '#utils/ms';
import { backUpRecords, renewRecords } from './core/backups';
import { Connection } from './core/connection';
import { loadFeatures } from './core/features';
import {
  type Access,
  addressFor,
  adviceForHost,
  isForUs,
  listenAddress,
  senderOf,
} from './core/network';
import { Store } from './core/store';
import type { Switches } from './core/switches';
import { openTables } from './core/tables';
import { answerWeb } from './core/web';
import { World } from './core/world';
import { serve } from './files';
import { residentsOf } from './residents';

/**
 * Maximum number of connections from one address where others can play: each can hold half a megabyte
 * before a login. Friends may share an address.
 */
const MAX_CONNECTIONS = 200;
/** Delay of the first backup after the start. */
const FIRST_BACKUP_DELAY = 10 * MINUTE;

export interface Options extends Access {
  /** Folder for accounts and players; without one, they are lost when the server ends. */
  data?: string;
  /** A store to use instead of a folder. */
  store?: Store;
  switches?: Partial<Switches>;
  /** Whether `world.tick` runs every second. Tests call it themselves. */
  ticks?: boolean;
}

export interface Game {
  readonly world: World;
  /** Handles requests for the game and passes all others on. */
  handle(request: IncomingMessage, response: ServerResponse, next: () => void): void;
  /**
   * Accepts WebSockets without a subprotocol. Returns false for others, which belong to other
   * servers.
   */
  upgrade(request: IncomingMessage, socket: Duplex, head: Buffer): boolean;
  close(): Promise<void>;
}

export async function openGame({
  data,
  store: given,
  switches = {},
  inNetwork,
  site,
  ticks = true,
}: Options = {}): Promise<Game> {
  openTables();
  const schemas = readSchemas(
    schemaFiles.map((file) => readFileSync(`build/world/protobuf/${file}`, 'utf8')),
  );
  const [features] = await Promise.all([loadFeatures(), data && renewRecords(data)]);
  const store = given ?? new Store(data);
  const world = new World(schemas, features, switches, store, inNetwork || !!site);
  // Create the residents before the first login.
  world.run(() => residentsOf(world));
  const sockets = new WebSocketServer({ noServer: true, maxPayload: MAX_REQUEST });
  const clock = ticks ? setInterval(() => world.tick(), 1000).unref() : undefined;
  const copy = () => data && backUpRecords(data).catch(({ message }) => console.error(message));
  // Otherwise a first session of less than an hour would have no backup.
  const firstCopy = setTimeout(copy, FIRST_BACKUP_DELAY).unref();
  const copies = setInterval(copy, HOUR).unref();
  let advice: string | undefined;
  const isWelcome = (request: IncomingMessage) => {
    const isIn = isForUs(request, { inNetwork, site });
    // Once is enough: on public machines, strangers try many names.
    if (!isIn && !advice) {
      advice = adviceForHost(request);
      if (advice) console.warn(advice);
    }
    return isIn;
  };
  const hasMany = (sender: string) =>
    world.othersPlay &&
    [...world.connections].filter((one) => one.sender === sender).length >= MAX_CONNECTIONS;
  return {
    world,
    handle(request, response, next) {
      try {
        const address = addressFor(request, site);
        if (!isWelcome(request) || !answerWeb(request, response, world, address)) next();
      } catch (error) {
        // Malformed address or range.
        console.warn(`${request.method} ${request.url}: ${(error as Error).message}`);
        if (response.headersSent) response.destroy();
        else response.writeHead(400).end();
      }
    },
    upgrade(request, socket, head) {
      // The socket may fail before the connection adds its own listener.
      socket.on('error', () => {});
      if (request.headers['sec-websocket-protocol']) return false;
      if (!isWelcome(request) || hasMany(senderOf(request))) {
        socket.destroy();
        return true;
      }
      sockets.handleUpgrade(request, socket, head, (line) => new Connection(line, request, world));
      return true;
    },
    async close() {
      clearInterval(clock);
      clearTimeout(firstCopy);
      clearInterval(copies);
      for (const connection of [...world.connections]) connection.lose();
      await store.close();
    },
  };
}

/** Port 0 selects a free port. */
export async function startServer({
  port = 8080,
  page: folder = 'dist',
  ...options
}: Options & { port?: number; page?: string } = {}) {
  const game = await openGame(options);
  const world = serve('build/world');
  const page = serve(folder);
  const server = createServer((request, response) => {
    game.handle(request, response, () => world(request, response, () => page(request, response)));
  });
  // Clients, which close idle connections after five minutes at most, must be the first to do so:
  // otherwise the server closes some just as they are used again.
  server.keepAliveTimeout = 600_000;
  server.on('upgrade', (request, socket, head) => {
    if (!game.upgrade(request, socket, head)) socket.destroy();
  });
  await new Promise<void>((started, failed) => {
    server.once('error', failed).listen(port, listenAddress(options.inNetwork), started);
  });
  return {
    port: (server.address() as AddressInfo).port,
    world: game.world,
    async close() {
      const closed = game.close();
      server.closeAllConnections();
      await new Promise((ended) => server.close(ended));
      await closed;
    },
  };
}
