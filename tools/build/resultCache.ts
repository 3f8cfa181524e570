/** Caches build results until one of their source files changes. */

import { existsSync, readFileSync } from 'node:fs';
import { collectImports } from './collectImports';
import { filesIn, hashOf, readWhole, writeNew } from './files';

interface Entry<Result> {
  /** The source files. */
  files: string[];
  hash: string;
  result: Result;
}

export class ResultCache<Result> {
  private readonly place: string;
  private readonly last: Record<string, Entry<Result>>;
  private readonly now: Record<string, Entry<Result>> = {};
  private readonly shared: string;

  /** `shared`: files and folders on which all results depend. */
  constructor(name: string, shared: readonly string[]) {
    this.place = `build/stamps/${name}.kept.json`;
    this.last = readWhole(this.place) ?? {};
    this.shared = this.hashOf(shared.flatMap((path) => filesIn(path)));
  }

  /**
   * Returns the cached result for a file, or calls `make`. It depends on the file, its imports, and
   * the files in `from`.
   */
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

  /** Saves the cache, without unused entries. */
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
