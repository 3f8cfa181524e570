/** How much of what nobody uses any more may wait for somebody who wants it again. */

import { loader } from '#engine';

/** Bytes of pictures: a small phone has room for little more. */
const ROOM = 24 * 2 ** 20;

/** Those for which there is no room, of files from the newest to the oldest. */
export function overBudget<File>(files: readonly File[], pathOf: (file: File) => string): File[] {
  let left = ROOM;
  return files.filter((file) => {
    left -= loader.sizeOf(pathOf(file));
    return left < 0;
  });
}
