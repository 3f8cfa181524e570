/** Converts player names between the server's format "s1.Ann" and the displayed one. */

import { GlobalData } from '#logic/data/GlobalData';
import { StrUtils } from '#utils/StrUtils';

/** The player's server prefix. A new name he enters lacks it. */
let ownServer = '';

export function isOwnName(name: string): boolean {
  const own = GlobalData.name;
  const dot = own.indexOf('.');
  if (dot >= 0) ownServer = own.slice(0, dot + 1);
  return name === own || name === ownServer + own;
}

export const shownName = (name: string) => StrUtils.CutDot(name);
