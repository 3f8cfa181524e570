/**
 * Guild: joins the first that accepts him, donates copper, fights the boss, and takes part in
 * sealings.
 */

import { Resource } from '#enmu/item';
import { activityRow } from '#logic/entity/guildActivity';
import { SealingAct } from '#logic/entity/guildSealing';
import { sealings } from '../../server/features/guild/sealing';
import { guildIdOf, guilds } from '../../server/guilds';
import { type Regular, repeat } from './Regular';

/**
 * Sends the guild's requests in a fixed order, with membership first. Donations, boss fights and
 * sealings are booked as parts of their own, while anything gained by joining or from the activity
 * rows stays with the caller's source.
 */
const BOSS = 11;

export function guild(regular: Regular) {
  const { player, world, ledger } = regular;
  if (!guildIdOf(player)) {
    for (const { id: clanID } of guilds(world).all) {
      // Checked again before each request, so he stops applying once a guild has taken him.
      if (!guildIdOf(player)) regular.ask('6.6', { clanID });
    }
  }
  ledger.as('donations', () => repeat(() => regular.ask('6.42', { nType: Resource.COPPER })));
  ledger.as('boss', () =>
    repeat(() => {
      // A refused challenge skips the fight and ends the repetition.
      const hasFought = regular.ask('6.46', { battle: true });
      return hasFought && regular.ask('7.12', { fighttype: BOSS });
    }),
  );
  ledger.as('sealing', () => {
    regular.ask('6.68', { opttype: SealingAct.start });
    // The copy keeps the loop steady if a request changes the collection.
    for (const { leader: targetonlyid } of [...sealings(world).all]) {
      regular.ask('6.68', { opttype: SealingAct.join, targetonlyid });
      regular.ask('6.68', { opttype: SealingAct.claim, targetonlyid });
    }
  });
  // Rows count from 1, and the first missing index ends the loop.
  for (let index = 1; activityRow(index); index++) regular.ask('6.123', { index });
}
