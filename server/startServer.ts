/**
 * The game server for the players of one machine: files, HTTP services and sockets on one port that only this machine
 * reaches. It can also join a server that runs already, such as the one that serves the page to developers.
 */

import { readFileSync } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Duplex } from 'node:stream';
import { WebSocketServer } from 'ws';
import { readSchemas, schemaFiles } from '#logic/net/schemas';
import { HOUR, MINUTE } from '#utils/ms';
import { backUpRecords } from './core/backups';
import { Connection } from './core/connection';
import { loadFeatures } from './core/features';
import { Store } from './core/store';
import { normal, type Switches } from './core/switches';
import { openTables } from './core/tables';
import { answerWeb, isFromHere } from './core/web';
import { World } from './core/world';
import { serve } from './files';
import { residentsOf } from './residents';

/** When a server that has just started first copies what it keeps. */
const SOON = 10 * MINUTE;

export interface Options {
  /** Folder for accounts and players; without one they are gone when the server ends. */
  data?: string;
  /** What keeps them in place of a folder. */
  store?: Store;
  switches?: Partial<Switches>;
}

export interface Game {
  readonly world: World;
  /** Answers what is meant for the game, and hands on all else. */
  handle(request: IncomingMessage, response: ServerResponse, next: () => void): void;
  /** Takes a socket that asks for no protocol; those with one belong to others, and it answers false. */
  upgrade(request: IncomingMessage, socket: Duplex, head: Buffer): boolean;
  close(): Promise<void>;
}

export async function openGame({ data, store: given, switches }: Options = {}): Promise<Game> {
  openTables();
  const schemas = readSchemas(
    schemaFiles.map((file) => readFileSync(`build/world/protobuf/${file}`, 'utf8')),
  );
  const [features] = await Promise.all([loadFeatures(), data && backUpRecords(data)]);
  const store = given ?? new Store(data);
  const world = new World(schemas, features, { ...normal, ...switches }, store);
  // The residents are there before anybody comes in.
  world.run(() => residentsOf(world));
  const sockets = new WebSocketServer({ noServer: true });
  const clock = setInterval(() => world.tick(), 1000).unref();
  const copy = () => data && backUpRecords(data).catch(({ message }) => console.error(message));
  // Soon once, or a first session that ends within the hour would leave none.
  const firstCopy = setTimeout(copy, SOON).unref();
  const copies = setInterval(copy, HOUR).unref();
  return {
    world,
    handle(request, response, next) {
      try {
        if (!isFromHere(request) || !answerWeb(request, response, world)) next();
      } catch (error) {
        // An address that makes no sense.
        console.warn(`${request.method} ${request.url}: ${(error as Error).message}`);
        response.writeHead(400).end();
      }
    },
    upgrade(request, socket, head) {
      // The socket may break before anybody listens.
      socket.on('error', () => {});
      if (request.headers['sec-websocket-protocol']) return false;
      if (!isFromHere(request)) {
        socket.destroy();
        return true;
      }
      const port = request.socket.localPort!;
      sockets.handleUpgrade(request, socket, head, (line) => new Connection(line, port, world));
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

/** With port 0 it takes a free one. */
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
  // Whoever asks again after a pause shouldn't meet a line that is closed at this very moment.
  server.keepAliveTimeout = 60_000;
  server.on('upgrade', (request, socket, head) => {
    if (!game.upgrade(request, socket, head)) socket.destroy();
  });
  await new Promise<void>((started, failed) => {
    server.once('error', failed).listen(port, '127.0.0.1', started);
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
