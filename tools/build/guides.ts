/**
 * Extracts the code examples of all guides, so that `npm run check` compiles them.
 *
 * Names that the examples use without declaring them are declared in a comment at the end of the
 * guide, which readers don't see. It begins with `<!-- examples (see ..)`. With
 * `<!-- examples in server/features (see ..)`, relative imports start from that folder instead of
 * the guide's.
 */

import { readFileSync, rmSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { filesIn, writeNew } from './files';
import type { Step } from './step';

const FOLDER = 'build/guides';
const CONTEXT = /<!-- examples(?: in (\S+))? \(see \S+\)\n(.*?)-->/s;
const EXAMPLE = /^ *```(tsx?)\n(.*?)^ *```/gms;

const files = ['assets', 'server', 'src', 'tools'].flatMap((path) => filesIn(path, /\.md$/));

function extract(guide: string) {
  const text = readFileSync(guide, 'utf8');
  const [, folder = dirname(guide), context = ''] = CONTEXT.exec(text) ?? [];
  for (const [i, { 1: type, 2: code = '', index }] of [...text.matchAll(EXAMPLE)].entries()) {
    // Each example stays on its lines, so that compiler errors name those of the guide.
    const linesBefore = text.slice(0, index).replace(/[^\n]/g, '');
    const isWholeFile = /^import /m.test(code);
    writeNew(
      join(FOLDER, folder, `${basename(guide, '.md')}.${i + 1}.${type}`),
      linesBefore + (isWholeFile ? `\n${code}` : within(context, code)),
    );
  }
}

/** A function keeps the names of an example apart from those of the context, and allows `this`. */
const within = (context: string, code: string) =>
  `${context.replaceAll('\n', ' ')} export async function example(this: any) {
${code.replace(/^export (default)?/gm, (_, isDefault) => (isDefault ? 'return' : ''))}}
`;

export const guides: Step = {
  name: 'guides',
  inputs: [...files, 'tools/build/guides.ts'],
  outputs: [FOLDER],
  run() {
    rmSync(FOLDER, { recursive: true, force: true });
    files.forEach(extract);
  },
};
