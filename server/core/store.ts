/** Keeps texts under names: as files in a folder or, without one, only as long as the server runs. */

import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

export class Store {
  private readonly texts = new Map<string, string>();

  constructor(private readonly folder?: string) {}

  read(name: string): string | undefined {
    if (!this.folder) return this.texts.get(name);
    const file = join(this.folder, `${name}.json`);
    return existsSync(file) ? readFileSync(file, 'utf8') : undefined;
  }

  /** When this is cut short, the old text stays whole. */
  write(name: string, text: string) {
    if (!this.folder) {
      this.texts.set(name, text);
      return;
    }
    const file = join(this.folder, `${name}.json`);
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(`${file}.new`, text, { flush: true, mode: 0o600 });
    renameSync(`${file}.new`, file);
  }
}
