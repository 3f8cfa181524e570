/** Memory budget for unused files that may be needed again. */

import { loader } from '#engine';

/** GPU memory in bytes; small phones can spare little more. */
const BUDGET_BYTES = 24 * 2 ** 20;

/**
 * Returns the files that exceed the budget. `files` must be sorted from the newest to the oldest.
 */
export function overBudget<File>(files: readonly File[], pathOf: (file: File) => string): File[] {
  let left = BUDGET_BYTES;
  return files.filter((file) => {
    left -= loader.sizeOf(pathOf(file));
    return left < 0;
  });
}
