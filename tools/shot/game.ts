/** The running game for pictures: keeps its page and its server as new as their sources. */

import { type ChildProcess, execFile, fork } from 'node:child_process';
import { once } from 'node:events';
import { statSync } from 'node:fs';
import { promisify } from 'node:util';
import { build } from 'vite';
import { filesIn } from '../build/files';

/** What the game's files are made of, and what its page and its server read besides. */
const WORLD = ['assets', 'tools', 'src/logic/tables', 'src/logic/net', 'src/enmu'];
const PAGE_SOURCES = ['src', 'index.html', 'page.css', 'tools/shot', 'build/types'];
const SERVER_SOURCES = [
  ...['server', 'src/logic', 'src/enmu', 'src/utils'],
  ...['assets/tables', 'assets/balance', 'assets/protobuf'],
];

/** Lines of a stack that tell nothing of the fault, and what the page has told already. */
const NOT_HERE =
  /^$|^client:|^Node\.js|^ +at .*(node:|node_modules|server\/(core|feature\.|startServer)|tools\/shot|Promise\.all)/;

export class Game {
  address = '';
  /** What was wrong with the files when they were last made. */
  private faults: string[] = [];
  private readonly stamps = new Map<string, string>();
  private server: ChildProcess | undefined;
  private complaints = '';

  /** The folder gets the page and the players: two games at a time need two. */
  constructor(private readonly folder: string) {}

  /** Brings all up to date, and tells what is wrong in scenes, tables and pictures. */
  async refresh(): Promise<string[]> {
    const make = async () => {
      this.faults = await makeWorld();
    };
    await this.whenChanged('world', WORLD, make);
    await Promise.all([
      // Only the font and some types follow from the rest of the program.
      this.whenChanged('program', ['src'], make),
      this.whenChanged('page', PAGE_SOURCES, () => makePage(this.folder)),
      this.whenChanged('server', SERVER_SOURCES, () => this.startServer()),
    ]);
    return this.faults;
  }

  /** What the server has complained about since this was last asked, with the places in its features. */
  takeComplaints(): string[] {
    const lines = this.complaints.split('\n').filter((line) => !NOT_HERE.test(line));
    this.complaints = '';
    return lines.map((line) => line.replace(`${process.cwd()}/`, ''));
  }

  async close() {
    const { server } = this;
    this.server = undefined;
    if (server?.exitCode !== null || !server.kill()) return;
    await once(server, 'exit');
  }

  private async whenChanged(what: string, sources: string[], make: () => Promise<void>) {
    const stamp = stampOf(sources);
    if (this.stamps.get(what) === stamp) return;
    await make();
    this.stamps.set(what, stamp);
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

/** Another one as soon as a file came, went or was written. */
function stampOf(sources: string[]): string {
  const files = sources.flatMap((source) => filesIn(source, /(?<!\.test)\.\w+$/));
  return files.map((file) => `${file} ${statSync(file).mtimeMs}`).join('\n');
}

/** Makes scenes, tables and pictures, and tells what is wrong in them. */
export function makeWorld(): Promise<string[]> {
  return promisify(execFile)('node_modules/.bin/tsx', ['tools/build/index.ts']).then(
    () => [],
    ({ stderr }: { stderr: string }) => [stderr.trim()],
  );
}

/** The page as players get it, with our hands in it. */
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
