/** Keeps records under names: as files in a folder or, without one, only as long as the server runs. */

import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

export class Store {
  private readonly texts = new Map<string, string>();

  constructor(private readonly folder?: string) {}

  /** Nothing when there is no such record. One that can't be read is left as it is. */
  read(name: string): Record<string, object> | undefined {
    const text = this.folder ? this.readFile(name) : this.texts.get(name);
    try {
      return text === undefined ? undefined : JSON.parse(text);
    } catch (cause) {
      throw new Error(`${this.fileOf(name)} is damaged`, { cause });
    }
  }

  /** When this is cut short, the old record stays whole. */
  write(name: string, text: string) {
    if (!this.folder) {
      this.texts.set(name, text);
      return;
    }
    const file = this.fileOf(name);
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(`${file}.new`, text, { flush: true, mode: 0o600 });
    renameSync(`${file}.new`, file);
  }

  private readFile(name: string): string | undefined {
    const file = this.fileOf(name);
    return existsSync(file) ? readFileSync(file, 'utf8') : undefined;
  }

  private fileOf(name: string): string {
    return join(this.folder ?? '', `${name}.json`);
  }
}
