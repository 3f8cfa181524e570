/**
 * Artifacts can be strengthened, reset to their first level for ingots, and turned into others.
 * `gemstoneID` stores the level.
 */

import { fellowsOf, hasTurnedEnough, pauseAfter } from '#logic/entity/artifacts';
import { artifactStep } from '#logic/entity/gearAttrs';
import { Deed, did } from '../deeds';
import { answeredBy, type Feature, ofPlayer, type Player, refuse } from '../feature';
import { give, handOver, take } from '../goods';
import type { Item } from '../player/bag';
import { pieceOf, wearerOf } from '../player/equipment';

/** Request types and error codes. */
const STRENGTHEN = 0;
const RECAST = 1;
const TOO_EXPENSIVE = 5;
const IS_HIGHEST = 7;
const IS_NEW = 8;
const CANNOT = 10;

/** Error codes of turning. */
const NO_ARTIFACT = 3;
const PAUSES = 5;
const NO_MORE_TODAY = 6;
const OTHER_QUALITY = 7;

/** The last time when an artifact has turned, and how many have today. */
const turns = ofPlayer('artifactTurns', { lasttime: 0, daytime: 0 }, (player, info) =>
  player.send('3.185', info),
);

/**
 * The stored level moves up by one, and a missing gemstoneID counts as level 0. The step of the
 * new level sets the price, so an artifact at level 3 pays what step 4 costs. If the table has no
 * such step, the artifact is at its highest level. The cost is taken before the level is written,
 * so a refused payment leaves the artifact as it was.
 */
function strengthen(player: Player, artifact: Item) {
  const level = (artifact.gemstoneID ?? 0) + 1;
  const step = artifactStep(artifact.dwBaseID, level) ?? refuse(IS_HIGHEST);
  take(player, step.intenCost, TOO_EXPENSIVE);
  artifact.gemstoneID = level;
  did(player, Deed.GROWTH);
}

/**
 * Both a missing level and level 0 are refused here, hence `||` instead of `??`. Cost and returned
 * items come from the step of the current level, which must therefore be read before the level is
 * cleared.
 */
function recast(player: Player, artifact: Item) {
  const level = artifact.gemstoneID || refuse(IS_NEW);
  const { recastCost, recastItems } = artifactStep(artifact.dwBaseID, level)!;
  take(player, [recastCost], TOO_EXPENSIVE);
  handOver(player, recastItems);
  artifact.gemstoneID = 0;
}

/**
 * Only the base id changes, so the artifact keeps its level and its item id. All refusals come
 * before the first write, and a refused attempt neither starts a pause nor counts towards the day.
 */
function turn(player: Player, artifact: Item, target: number) {
  if (!artifactStep(artifact.dwBaseID, 0)) refuse(NO_ARTIFACT);
  if (!fellowsOf(artifact.dwBaseID).includes(target)) refuse(OTHER_QUALITY);
  const today = turns(player);
  const { now } = player.world;
  if (hasTurnedEnough(today)) refuse(NO_MORE_TODAY);
  if (pauseAfter(today, now)) refuse(PAUSES);
  today.lasttime = now;
  today.daytime++;
  artifact.dwBaseID = target;
}

/**
 * Request types without an entry yield undefined, which the caller turns into CANNOT.
 */
const works: Record<number, typeof strengthen> = { [STRENGTHEN]: strengthen, [RECAST]: recast };

export const feature: Feature = {
  newTester: (player) => give(player, '480034_500'),

  login(player) {
    const own = turns(player);
    own.lasttime = player.world.endsWithin(own.lasttime, 0);
  },
  newDay(player) {
    // Only the count starts again. The time of the last turn stays, so a pause can reach past
    // midnight.
    turns(player).daytime = 0;
  },

  requests: {
    '3.174': answeredBy(
      '3.175',
      (thecode, { querytype, itemonlyid }) => ({ thecode, querytype, itemonlyid }),
      (player, { querytype, itemonlyid, cardonlyid }) => {
        const artifact = pieceOf(player, itemonlyid);
        // Having a step for level 0 is what marks a piece of equipment as an artifact.
        if (!artifactStep(artifact.dwBaseID, 0)) refuse(CANNOT);
        (works[querytype] ?? refuse(CANNOT))(player, artifact);
        // The level is read after the work is done: the raised one after strengthening, 0 after
        // recasting.
        return { querytype, itemonlyid, cardonlyid, newlev: artifact.gemstoneID ?? 0 };
      },
    ),

    '3.183': answeredBy(
      '3.184',
      (thecode, { srcitemonlyid: srconlyid }) => ({ thecode, srconlyid }),
      (player, { srcitemonlyid: srconlyid, targetitemid }) => {
        // `turn` changes this same object, so the answer carries the new base id.
        const newiteminfo = pieceOf(player, srconlyid);
        turn(player, newiteminfo, targetitemid);
        return { cardonlyid: wearerOf(player, srconlyid), srconlyid, newiteminfo };
      },
    ),
  },
};
