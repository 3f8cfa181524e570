/**
 * Reads a whole database of records and, if it isn't damaged, copies it:
 * `node copyRecords.mjs records.mdb copy.mdb`. This is a program of its own as a damaged database
 * ends whoever reads it, with a signal and without a word.
 */

import { existsSync, renameSync, rmSync } from 'node:fs';
import { open } from 'lmdb';

process.umask(0o077);
const [path, copy] = process.argv.slice(2);
const database = open({ path, encoding: 'string', readOnly: true });
let count = 0;
for (const { value } of database.getRange()) {
  JSON.parse(value);
  count++;
}
// Behind a damaged page, records are skipped without an error.
if (count !== database.getStats().entryCount) process.exit(1);
// An empty one must not take the place of what was there before.
if (!count) process.exit(existsSync(copy) ? 1 : 0);
const unfinished = `${copy}.part`;
try {
  rmSync(unfinished, { force: true });
  // This also reads the list of free pages: if that is damaged, it crashes, as the server would.
  await database.backup(unfinished, true).catch(() => {});
  rmSync(unfinished, { force: true });
  // Not compacted: the library can read such copies, but crashes when it writes to them.
  await database.backup(unfinished, false);
  renameSync(unfinished, copy);
} catch (error) {
  // All is well, but the disk may be full. What is left is for the players' changes.
  rmSync(unfinished, { force: true });
  console.error(`${path} can't be copied: ${error.message}`);
}
await database.close();
