/** Renames players: free the first time, then for ingots. */

import { rename, role } from '../core/accounts';
import { faultOfName, type NameFault } from '../core/names';
import { answeredBy, type Feature, ofPlayer, refuse } from '../feature';
import { take } from '../goods';
import { guildOf } from '../guilds';
import { showToFriends } from './friends';
import { tellMembers } from './guild/home';
import { tellChampions } from './warGod/season';

const DONE = 0;
const TOO_EXPENSIVE = 3;
/**
 * Two of the faults share code 4, so the client can't tell a missing name from one with wrong
 * letters.
 */
const faults: Record<NameFault, number> = {
  missing: 4,
  'wrong letters': 4,
  'too long': 5,
  taken: 6,
  'banned word': 7,
};

const PRICE = '2_500';

/**
 * Counts the renames made so far; 0 means that the next one is free.
 */
const names = ofPlayer('names', { changes: 0 });

export const feature: Feature = {
  atLogin: { '2.12': (player) => ({ changenametime: names(player).changes }) },

  requests: {
    '2.55': answeredBy('2.56', 'thecode', (player, { newname }) => {
      const fault = faultOfName(player.world, role(player).zone, newname);
      if (fault) refuse(faults[fault]);
      const own = names(player);
      // Has to come before the count goes up: at 0 nothing is taken, from 1 on the price is due.
      if (own.changes) take(player, PRICE, TOO_EXPENSIVE);
      own.changes++;
      rename(player, newname);
      // Friends, guild and champions are told after the rename, so that whatever is read from the
      // player for them has the new name.
      showToFriends(player);
      const guild = guildOf(player);
      if (guild) tellMembers(player.world, guild);
      tellChampions(player.world);
      return { thecode: DONE, newname, changenametime: own.changes };
    }),
  },
};
