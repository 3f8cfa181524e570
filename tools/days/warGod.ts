/** War god: offerings for one job a day, boss fights, and bets. */

import { InsMapType } from '#enmu/InsMapType';
import { CYOpDef as Boss } from '#enmu/type';
import { offeringsFor } from '#logic/entity/warGod';
import { cups, IDS_PER_GROUP } from '../../server/features/warGod/season';
import { type Regular, repeat } from './Regular';
import { rowOf, team } from './summon';

/**
 * Runs three independent steps, each under its own ledger entry: boss fights until a request
 * fails, offerings for one job, and a bet on each present match of the cups.
 */
const OFFER = 0;
/** The better-ranked player is on the left. */
const STRONGER = 0;
const STAKE = 20;

export function warGod(regular: Regular) {
  const { ledger } = regular;
  ledger.as('boss', () => {
    for (const optype of [Boss.CYOp_TryFight, Boss.CYOp_SuperFight]) {
      repeat(() => {
        // The second request is only sent if the fight was accepted; if either fails, the next
        // kind of fight begins.
        const hasFought = regular.ask('2.107', { optype });
        return hasFought && regular.ask('7.12', { fighttype: InsMapType.IMT_ChiYou });
      });
    }
  });
  const jobs = [...new Set(team(regular).map((hero) => rowOf(hero).job))];
  // Rotates through the team's distinct jobs by day: with three jobs, days 10, 11 and 12 choose
  // indexes 1, 2 and 0. The team must not be empty.
  const job = jobs[regular.world.today % jobs.length]!;
  ledger.as('altar', () => {
    // Skip the most expensive offering.
    for (const parm1 of offeringsFor(job).slice(0, -1).keys()) {
      regular.ask('2.101', { querytype: OFFER, job, parm1 });
    }
  });
  ledger.as('bets', () => {
    for (const [group, { matches }] of cups.entries()) {
      for (const { id } of matches.present(regular.world)) {
        // Match ids are only counted within a group, so the group's offset is added to tell them
        // apart.
        regular.ask('31.108', {
          fightid: group * IDS_PER_GROUP + id,
          winside: STRONGER,
          betnum: STAKE,
        });
      }
    }
  });
}
