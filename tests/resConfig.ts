/** Resource configurations for tests: `readResConfig(pack(entry('ui/a.png', 3)))`. */

import { deflateSync } from 'node:zlib';

/** Compresses a configuration file like the build. */
export function pack(list: string): Uint8Array {
  const xml = Buffer.from(`<list>${list}</list>`);
  const lengths = [Buffer.alloc(2), Buffer.alloc(4)] as const;
  lengths[0].writeUInt16LE(2);
  lengths[1].writeInt32LE(xml.length);
  return deflateSync(Buffer.concat([lengths[0], Buffer.from('ok'), lengths[1], xml]));
}

export const entry = (path: string, version: number, flags = '') =>
  `<res><resVer>${version}</resVer><resPath>${path}</resPath>${flags}</res>`;
