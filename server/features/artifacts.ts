/**
 * Artifacts can be strengthened, and reset to their first level for ingots. `gemstoneID` stores the
 * level.
 */

import { artifactStep } from '#logic/entity/gearAttrs';
import { Deed, did } from '../deeds';
import { answeredBy, type Feature, type Player, refuse } from '../feature';
import { give, handOver, take } from '../goods';
import type { Item } from '../player/bag';
import { pieceOf } from '../player/equipment';

/** Request types and error codes. */
const STRENGTHEN = 0;
const RECAST = 1;
const TOO_EXPENSIVE = 5;
const IS_HIGHEST = 7;
const IS_NEW = 8;
const CANNOT = 10;

function strengthen(player: Player, artifact: Item) {
  const level = (artifact.gemstoneID ?? 0) + 1;
  const step = artifactStep(artifact.dwBaseID, level) ?? refuse(IS_HIGHEST);
  take(player, step.intenCost, TOO_EXPENSIVE);
  artifact.gemstoneID = level;
  did(player, Deed.GROWTH);
}

function recast(player: Player, artifact: Item) {
  const level = artifact.gemstoneID || refuse(IS_NEW);
  const { recastCost, recastItems } = artifactStep(artifact.dwBaseID, level)!;
  take(player, [recastCost], TOO_EXPENSIVE);
  handOver(player, recastItems);
  artifact.gemstoneID = 0;
}

const works: Record<number, typeof strengthen> = { [STRENGTHEN]: strengthen, [RECAST]: recast };

export const feature: Feature = {
  newTester: (player) => give(player, '480034_500'),

  requests: {
    '3.174': answeredBy(
      '3.175',
      (thecode, { querytype, itemonlyid }) => ({ thecode, querytype, itemonlyid }),
      (player, { querytype, itemonlyid, cardonlyid }) => {
        const artifact = pieceOf(player, itemonlyid);
        if (!artifactStep(artifact.dwBaseID, 0)) refuse(CANNOT);
        (works[querytype] ?? refuse(CANNOT))(player, artifact);
        return { querytype, itemonlyid, cardonlyid, newlev: artifact.gemstoneID ?? 0 };
      },
    ),
  },
};
