/** The running game for pictures. Rebuilds page and server when their sources have changed. */

import { type ChildProcess, execFile, fork } from 'node:child_process';
import { once } from 'node:events';
import { statSync } from 'node:fs';
import { promisify } from 'node:util';
import { build } from 'vite';
import { filesIn, withSlashes } from '../build/files';
import { nodeCommand } from '../nodeCommand';

/** Sources of the assets, the page and the server. */
const WORLD = ['assets', 'tools', 'src/logic/tables', 'src/logic/net', 'src/enmu'];
const PAGE_SOURCES = ['src', 'index.html', 'page.css', 'tools/shot', 'build/types'];
const SERVER_SOURCES = [
  ...['server', 'src/logic', 'src/enmu', 'src/utils'],
  ...['assets/tables', 'assets/balance', 'assets/activities', 'assets/protobuf'],
];

/** Stack lines that don't help, and errors that the page has already reported. */
const NOT_HERE =
  /^$|^client:|^Node\.js|^ +at .*(node:|node_modules|server\/(core|feature\.|startServer)|tools\/shot|Promise\.all)/;

export class Game {
  address = '';
  /** Errors of the last build. */
  private faults: string[] = [];
  private readonly stamps = new Map<string, string>();
  private server: ChildProcess | undefined;
  private complaints = '';

  /** `folder` contains the page and the players; simultaneous games need separate ones. */
  constructor(private readonly folder: string) {}

  /** Brings everything up to date, and returns errors in scenes, tables and pictures. */
  async refresh(): Promise<string[]> {
    const make = async () => {
      this.faults = await makeWorld();
    };
    await this.whenChanged('world', WORLD, make);
    await Promise.all([
      // Only the font and some types depend on the rest of the program.
      this.whenChanged('program', ['src'], make),
      this.whenChanged('page', PAGE_SOURCES, () => makePage(this.folder)),
      this.whenChanged('server', SERVER_SOURCES, () => this.startServer()),
    ]);
    return this.faults;
  }

  /** Returns the server's errors since the last call, with their positions in features. */
  takeComplaints(): string[] {
    const lines = withSlashes(this.complaints)
      .split('\n')
      .filter((line) => !NOT_HERE.test(line));
    this.complaints = '';
    return lines.map((line) => line.replace(`${withSlashes(process.cwd())}/`, ''));
  }

  async close() {
    const { server } = this;
    this.server = undefined;
    if (server?.exitCode !== null || !server.kill()) return;
    await once(server, 'exit');
  }

  private async whenChanged(name: string, sources: string[], make: () => Promise<void>) {
    const stamp = stampOf(sources);
    if (this.stamps.get(name) === stamp) return;
    await make();
    this.stamps.set(name, stamp);
  }

  private async startServer() {
    await this.close();
    const server = fork('tools/shot/server.ts', [this.folder], {
      stdio: ['inherit', 'inherit', 'pipe', 'ipc'],
    });
    this.server = server;
    server.stderr!.on('data', (said) => {
      process.stderr.write(said);
      this.complaints += said;
    });
    const [port] = await Promise.race([
      once(server, 'message'),
      once(server, 'close').then(() => {
        const why = this.takeComplaints().join('\n');
        throw new Error(`the game server did not start\n${why}`);
      }),
    ]);
    this.address = `http://localhost:${port}/`;
  }
}

/** Changes when a file is added, removed or written. */
function stampOf(sources: string[]): string {
  const files = sources.flatMap((source) => filesIn(source, /(?<!\.test)\.\w+$/));
  return files.map((file) => `${file} ${statSync(file).mtimeMs}`).join('\n');
}

/** Builds scenes, tables and pictures, and returns errors. */
export function makeWorld(): Promise<string[]> {
  return promisify(execFile)(...nodeCommand('tools/build/index.ts')).then(
    () => [],
    ({ stderr }: { stderr: string }) => [stderr.trim()],
  );
}

/** Builds the page as for players, with the script of this tool. */
async function makePage(folder: string) {
  await build({
    configFile: false,
    base: './',
    publicDir: false,
    logLevel: 'silent',
    build: {
      outDir: `${folder}/page`,
      target: 'es2022',
      minify: false,
      sourcemap: true,
      reportCompressedSize: false,
    },
    plugins: [
      {
        name: 'hands',
        transformIndexHtml: {
          order: 'pre',
          handler: (html) =>
            html.replace(
              '</body>',
              '<script type="module" src="/tools/shot/hands.ts"></script></body>',
            ),
        },
      },
    ],
  });
}
