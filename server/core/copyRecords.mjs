/**
 * Reads a whole database and writes its records into a new one:
 * `node copyRecords.mjs records.mdb new.mdb`. Prints "reads" before it begins, and their number once
 * all are read: only what fails between the two is due to them, and not to a missing library or a
 * full disk. This is a program of its own as a damaged database ends whoever reads it, with a signal
 * and without a word.
 */

import { rmSync, writeSync } from 'node:fs';
import { open } from 'lmdb';

process.umask(0o077);
writeSync(1, 'reads ');
const [path, target] = process.argv.slice(2);
const records = open({ path, encoding: 'string', readOnly: true });
let count = 0;
for (const { value } of records.getRange()) {
  JSON.parse(value);
  count++;
}
// Behind a damaged page, records are skipped without an error.
if (count !== records.getStats().entryCount) process.exit(1);
writeSync(1, String(count));
if (!count) process.exit();

// Not with `backup`: a copy of the whole file has the same list of free pages, which may be
// damaged, and a compacted one has none, so that the library crashes at its first large write.
for (const file of [target, `${target}-lock`]) rmSync(file, { force: true });
const copy = open({ path: target, encoding: 'string', overlappingSync: false });
copy.transactionSync(() => {
  for (const { key, value } of records.getRange()) copy.putSync(key, value, { append: true });
});
await copy.close();
