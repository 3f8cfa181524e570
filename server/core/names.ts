/** Validates player names. */

import { StrUtils } from '#utils/StrUtils';
import { isTaken } from './accounts';
import type { World } from './world';

/** Maximum length as the client measures it: five Chinese characters or ten letters. */
const MAX_LENGTH = 10;
const LETTERS = /^[a-zA-Z0-9一-龥]*$/;
/** The game itself speaks under these names, in the chat and in letters. */
const OF_THE_GAME = /系统|官方|仙城驿站/;

export type NameFault = 'missing' | 'too long' | 'wrong letters' | 'banned word' | 'taken';

export function faultOfName(world: World, zone: number, name: string): NameFault | undefined {
  if (!name) return 'missing';
  if (StrUtils.getCnStrLength(name) > MAX_LENGTH) return 'too long';
  if (!LETTERS.test(name)) return 'wrong letters';
  if (StrUtils.StrBanned(name) || OF_THE_GAME.test(name)) return 'banned word';
  return isTaken(world, zone, name) ? 'taken' : undefined;
}
