/**
 * What some great skills bring over the whole field: each drawn for one hero, and shown behind all
 * fighters. The rarest heroes also arrive in theirs; the last two are only for that.
 */

import type { Effect } from '../../../tools/motion/effect';
import { book } from './book';
import { dipper } from './dipper';
import { havoc } from './havoc';
import { ice } from './ice';
import { machine } from './machine';
import { moonrise } from './moon';
import { phoenix } from './phoenix';
import { sea } from './sea';
import { heaven, starfall } from './stars';
import { sun } from './sun';

/** By their numbers. */
export const storms: Record<string, Effect> = {
  12401: sea,
  12402: heaven,
  12403: starfall,
  12404: phoenix,
  12405: book,
  12406: havoc,
  12407: ice,
  12408: sun,
  12409: machine,
  12410: moonrise,
  12411: dipper,
};
