/** Keeps records under names: as files in a folder or, without one, only as long as the server runs. */

import {
  existsSync,
  linkSync,
  mkdirSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { dirname, join } from 'node:path';

export class Store {
  private readonly texts = new Map<string, string>();

  constructor(private readonly folder?: string) {
    if (folder) claim(folder);
  }

  /** Nothing when there is no such record. One that can't be read is left as it is. */
  read(name: string): Record<string, object> | undefined {
    const text = this.folder ? this.readFile(name) : this.texts.get(name);
    try {
      return text === undefined ? undefined : JSON.parse(text);
    } catch (cause) {
      const file = this.fileOf(name);
      throw new Error(`${file} is damaged. How it was before its last change: ${lastOf(file)}`, {
        cause,
      });
    }
  }

  /**
   * Writes a record beside the old one, which stays as it is until the returned function puts the new one in its place.
   * So several are written all or none, whatever the disk does.
   */
  prepare(name: string, text: string): () => void {
    if (!this.folder) return () => this.texts.set(name, text);
    const file = this.fileOf(name);
    const draft = `${file}.new`;
    try {
      mkdirSync(dirname(file), { recursive: true });
      writeFileSync(draft, text, { flush: true, mode: 0o600 });
    } catch (error) {
      rmSync(draft, { force: true });
      throw error;
    }
    return () => {
      rmSync(lastOf(file), { force: true });
      if (existsSync(file)) linkSync(file, lastOf(file));
      renameSync(draft, file);
    };
  }

  private readFile(name: string): string | undefined {
    const file = this.fileOf(name);
    return existsSync(file) ? readFileSync(file, 'utf8') : undefined;
  }

  private fileOf(name: string): string {
    return join(this.folder ?? '', `${name}.json`);
  }
}

const lastOf = (file: string) => `${file}.last`;

/** Two servers would overwrite each other's players. */
function claim(folder: string) {
  const file = join(folder, 'server.pid');
  const owner = existsSync(file) ? Number(readFileSync(file, 'utf8')) : 0;
  if (owner && owner !== process.pid && isAlive(owner)) {
    throw new Error(
      `Another server keeps its players in ${folder}: end it (process ${owner}) or name another folder with --data. If there is none, delete ${file}.`,
    );
  }
  mkdirSync(folder, { recursive: true });
  writeFileSync(file, String(process.pid));
}

function isAlive(pid: number): boolean {
  try {
    return process.kill(pid, 0);
  } catch (error) {
    // Somebody else's.
    return (error as NodeJS.ErrnoException).code === 'EPERM';
  }
}
