/** Messages with a single button, for the login. */

import { classOf } from '#classes';
import type { Handler } from '#engine';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';

/** Shows plain text; markup in it is escaped. */
export function note(text: string, done?: Handler) {
  const message = cStr(text, '#151515', 24);
  classOf('TipBox').STip(message, done, undefined, LT(100261), LT(100366), true);
}
