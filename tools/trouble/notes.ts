/** Results of the tests on a flaky network, in a file shared by all test processes. */

import { appendFileSync, existsSync, readFileSync, rmSync } from 'node:fs';

/** If this environment variable is set, answers are lost with the connection. */
export const UNACKED = 'TROUBLE_UNACKED';
/** Both modes can run at the same time. */
const notes = () => `build/${UNACKED in process.env ? 'unacked' : 'trouble'}.txt`;

export interface Note {
  /** Has failed in all ways, unless there is a fault. */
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
