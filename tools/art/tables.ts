/**
 * Pictures whose names stand only in tables, for the recipes of the folder in which the client
 * looks for them.
 */

import type { Recipes } from './index';
import { picturesIn } from './names';
import { drawByName } from './unnamed';

/**
 * All that the tables name below the titles that fit, drawn by what they are called. Where the
 * client adds something to a name, such as "_1" for the chosen tab, `endings` lists it.
 */
export const inTables = (titles: RegExp, endings = ['']): Recipes =>
  Object.fromEntries(
    picturesIn(titles).flatMap(([name, about]) =>
      endings.map((ending) => [name + ending, drawByName(`ui/any/${name}${ending}.png`, about)]),
    ),
  );
