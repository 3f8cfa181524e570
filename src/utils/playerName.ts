/** What players are called on the screen: "s1.Ann" is Ann. */

import { player } from './player';

/** Stands before the names of a server's players. No name has such a sign in it. */
const SERVER = /^[a-z]\d+[^a-z\d一-龥]/i;

export const playerName = (full: string): string => player.shownName(full).replace(SERVER, '');
