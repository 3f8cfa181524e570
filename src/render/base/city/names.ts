/** Names of players as the server has them, "s1.Ann", and as the city shows them. */

import { GlobalData } from '#logic/data/GlobalData';
import { StrUtils } from '#utils/StrUtils';

/** What stands before the player's own name; a new name that he gives himself comes without it. */
let ownServer = '';

export function isOwnName(name: string): boolean {
  const own = GlobalData.name;
  const dot = own.indexOf('.');
  if (dot >= 0) ownServer = own.slice(0, dot + 1);
  return name === own || name === ownServer + own;
}

export const shownName = (name: string) => StrUtils.CutDot(name);
