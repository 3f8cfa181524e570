/** What a command was called with. Whoever calls it in another way is shown the comment at the top of its file. */

import { readFileSync, statSync } from 'node:fs';
import { type ParseArgsConfig, parseArgs } from 'node:util';

export function readOptions<const Config extends ParseArgsConfig>(config: Config) {
  try {
    return parseArgs(config);
  } catch (error) {
    console.error((error as Error).message.split('. ')[0]);
    return explain();
  }
}

export function explain(): never {
  const path = process.argv[1]!;
  const file = statSync(path).isDirectory() ? `${path}/index.ts` : path;
  const [, comment = ''] = /^\/\*\*(.*?)\*\//s.exec(readFileSync(file, 'utf8')) ?? [];
  console.error(comment.replace(/^ \* ?/gm, ''));
  process.exit(1);
}
