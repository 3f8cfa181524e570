/**
 * Parses command line options. For `--help` and invalid options, prints the comment at the top of
 * the tool's file.
 */

import { readFileSync, statSync } from 'node:fs';
import { type ParseArgsConfig, parseArgs } from 'node:util';

export function readOptions<const Config extends ParseArgsConfig>(config: Config) {
  helpIfAsked();
  try {
    return parseArgs(config);
  } catch (error) {
    console.error(`${(error as Error).message.split('. ')[0]}\n`);
    return explain();
  }
}

export function helpIfAsked() {
  if (!process.argv.includes('--help')) return;
  console.log(comment());
  process.exit();
}

export function explain(): never {
  console.error(comment());
  process.exit(1);
}

function comment(): string {
  const path = process.argv[1]!;
  const file = statSync(path).isDirectory() ? `${path}/index.ts` : path;
  const [, text = ''] = /^\/\*\*(.*?)\*\//s.exec(readFileSync(file, 'utf8')) ?? [];
  return text.replace(/^ \* ?/gm, '').trim();
}
