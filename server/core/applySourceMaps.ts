/** Translates script positions in browser errors into positions in the sources. */

import { SourceMap } from 'node:module';

/**
 * Script address, line and column. After the host there is no colon in the address: otherwise a text
 * with thousands of "http:" would take minutes.
 */
const PLACE = /(https?:\/\/[^\s/]+\/[^\s?:]+\.[jt]s)(?:\?[^\s:]*)?:(\d+):(\d+)/g;
const MAP = /^\/\/# sourceMappingURL=(\S+)\s*$/m;

/**
 * Maps are loaded for at most this many scripts, and for one call after the other: each takes
 * megabytes, and anybody can report errors.
 */
const MAX_SCRIPTS = 10;
let last: Promise<unknown> = Promise.resolve();

/** Only scripts of this site, such as "http://localhost:8080/", are translated. */
export function applySourceMaps(errors: string[], site: string): Promise<string[]> {
  const translated = last.then(() => translate(errors, site));
  last = translated.catch(() => {});
  return translated;
}

async function translate(errors: string[], site: string): Promise<string[]> {
  const places = errors.join('\n').matchAll(PLACE);
  const scripts = new Set([...places].map(([, script = '']) => script));
  const own = [...scripts].filter((script) => script.startsWith(site)).slice(0, MAX_SCRIPTS);
  const maps = new Map<string, SourceMap | undefined>();
  for (const script of own) maps.set(script, await mapOf(script).catch(() => undefined));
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
