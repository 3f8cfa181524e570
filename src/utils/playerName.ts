/** Returns the display name of a player: "s1.Ann" becomes "Ann". */

import { player } from './player';

/** Prefix with the player's server. Names never contain its separator. */
const SERVER = /^[a-z]\d+[^a-z\d一-龥]/i;

export const playerName = (full: string): string => player.shownName(full).replace(SERVER, '');
