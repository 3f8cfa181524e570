/** What the tests on a bad line find, kept in a file that all of them share. */

import { appendFileSync, existsSync, readFileSync } from 'node:fs';

export const NOTES = 'build/trouble.txt';
/** When it is set in the environment, what a request has brought is lost with the line. */
export const UNHEARD = 'TROUBLE_UNHEARD';

export interface Note {
  /** It has failed in every way, unless there is a fault. */
  request: string;
  fault?: string;
}

export function note(what: Note) {
  appendFileSync(NOTES, `${JSON.stringify(what)}\n`);
}

export function readNotes(): Note[] {
  const text = existsSync(NOTES) ? readFileSync(NOTES, 'utf8') : '';
  return text.split('\n').flatMap((line) => (line ? JSON.parse(line) : []));
}
