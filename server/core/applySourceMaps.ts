/** Translates script positions in browser errors into positions in the sources. */

import { SourceMap } from 'node:module';

/**
 * Script address, line and column. After the host there is no colon in the address: otherwise a text
 * with thousands of "http:" would take minutes.
 */
const PLACE = /(https?:\/\/[^\s/]+\/[^\s?:]+\.[jt]s)(?:\?[^\s:]*)?:(\d+):(\d+)/g;
const MAP = /^\/\/# sourceMappingURL=(\S+)\s*$/m;

/** Only scripts of this site, such as "http://localhost:8080/", are translated. */
export async function applySourceMaps(errors: string[], site: string): Promise<string[]> {
  const maps = new Map<string, SourceMap | undefined>();
  for (const [, script = ''] of errors.join('\n').matchAll(PLACE)) {
    if (script.startsWith(site) && !maps.has(script)) {
      maps.set(script, await mapOf(script).catch(() => undefined));
    }
  }
  const inSource = (place: string, script: string, line: string, column: string) => {
    const origin = maps.get(script)?.findOrigin(Number(line), Number(column));
    if (!origin || !('fileName' in origin)) return place;
    return `${new URL(origin.fileName, script).pathname.slice(1)}:${origin.lineNumber}`;
  };
  return errors.map((error) => error.replace(PLACE, inSource));
}

async function mapOf(script: string): Promise<SourceMap | undefined> {
  const [, map] = MAP.exec(await (await fetch(script)).text()) ?? [];
  return map ? new SourceMap(await (await fetch(new URL(map, script))).json()) : undefined;
}
