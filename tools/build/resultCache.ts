/** Results that are taken from the last time as long as all files behind them say the same. */

import { existsSync, readFileSync } from 'node:fs';
import { collectImports } from './collectImports';
import { filesIn, hashOf, writeNew } from './files';

interface Entry<Result> {
  /** The files behind it. */
  files: string[];
  hash: string;
  result: Result;
}

export class ResultCache<Result> {
  private readonly place: string;
  private readonly last: Record<string, Entry<Result>>;
  private readonly now: Record<string, Entry<Result>> = {};
  private readonly shared: string;

  /** `shared`: files and folders on which every result depends. */
  constructor(name: string, shared: readonly string[]) {
    this.place = `build/stamps/${name}.kept.json`;
    this.last = existsSync(this.place) ? JSON.parse(readFileSync(this.place, 'utf8')) : {};
    this.shared = this.hashOf(shared.flatMap((path) => filesIn(path)));
  }

  /** What `make` has made of a file, of those that it imports, and of those that it names itself. */
  async get(file: string, make: () => Promise<{ result: Result; from: string[] }>) {
    const last = this.last[file];
    if (last && last.hash === this.hashOf(last.files, this.shared)) {
      this.now[file] = last;
      return last.result;
    }
    const { result, from } = await make();
    const files = [...collectImports([file, ...from])];
    this.now[file] = { files, hash: this.hashOf(files, this.shared), result };
    return result;
  }

  /** Forgets what wasn't asked for. */
  save() {
    writeNew(this.place, JSON.stringify(this.now));
  }

  private readonly hashes = new Map<string, string>();

  private hashOf(files: string[], more = '') {
    const hashes = files.map((file) => {
      const known = this.hashes.get(file);
      const hash = known ?? (existsSync(file) ? hashOf(readFileSync(file)) : '');
      this.hashes.set(file, hash);
      return file + hash;
    });
    return hashOf(more, ...hashes);
  }
}
