/** What the tests on a bad line find, kept in a file that all of them share. */

import { appendFileSync, existsSync, readFileSync, rmSync } from 'node:fs';

/** When it is set in the environment, what a request has brought is lost with the line. */
export const UNHEARD = 'TROUBLE_UNHEARD';
/** Both kinds of a bad line may be played at the same time. */
const notes = () => `build/${UNHEARD in process.env ? 'unheard' : 'trouble'}.txt`;

export interface Note {
  /** It has failed in every way, unless there is a fault. */
  request: string;
  fault?: string;
}

export function note(what: Note) {
  appendFileSync(notes(), `${JSON.stringify(what)}\n`);
}

export function forgetNotes() {
  rmSync(notes(), { force: true });
}

export function readNotes(): Note[] {
  const text = existsSync(notes()) ? readFileSync(notes(), 'utf8') : '';
  return text.split('\n').flatMap((line) => (line ? JSON.parse(line) : []));
}
