/**
 * The pioneer pass: players who have bought it can buy levels, and points beyond the last level
 * become ingots.
 */

import { Resource } from '#enmu/item';
import { Pass } from '#enmu/Pass';
import { ValueChangeType as Value } from '#logic/data/ValueChangeType';
import { levelsOf } from '#logic/entity/passTerms';
import { type Feature, type Player, refuse } from '../../feature';
import { give, take } from '../../goods';
import { wealth } from '../../player/wealth';
import { hasPass } from '../passes/passes';
import { camp } from './towns';

const PRICE = 50;
/** Points for one ingot. */
const POINTS_PER_INGOT = 25;

/** Raises the player's points to the next level. */
export function buyLevel(player: Player, codes: { poor: number; noPass: number; last: number }) {
  if (!hasPass(player, Pass.PIONEER)) refuse(codes.noPass);
  const points = wealth(player)[Value.VCT_SF_ZL];
  const next = levelsOf(Pass.PIONEER, 1).find(({ con }) => con > points) ?? refuse(codes.last);
  take(player, [[Resource.INGOTS, PRICE]], codes.poor);
  wealth(player)[Value.VCT_SF_ZL] = next.con;
}

export const feature: Feature = {
  amountChanged(player, amount, now) {
    if (amount !== Value.VCT_SF_ZL) return;
    const surplus = now - levelsOf(Pass.PIONEER, 1).at(-1)!.con;
    const ingots = Math.floor(surplus / POINTS_PER_INGOT);
    if (ingots <= 0) return;
    wealth(player)[Value.VCT_SF_ZL] -= ingots * POINTS_PER_INGOT;
    camp(player).ingots += ingots;
    give(player, [[Resource.INGOTS, ingots]]);
  },
};
