/** Remoulds the leader's parts, one level at a time. */

import { QueryType } from '#enmu/cmn/QueryType';
import { FunctionID } from '#enmu/FunctionID';
import { levelsOf, PARTS, remouldAttrs } from '#logic/entity/remould';
import { Deed, did } from '../deeds';
import { type Feature, ofPlayer, refuse } from '../feature';
import { take } from '../goods';
import { leaderOf } from '../player/heroes';
import { isOpen } from '../player/role';

/** Result codes, which the client receives under "2.20". */
const DONE = 0;
const CANNOT = 1;
const TOO_EXPENSIVE = 2;

/**
 * The levels are indexed by the part number that the client sends, and nowindex keeps the part
 * remoulded last.
 */
const remould = ofPlayer(
  'remould',
  { nowindex: 0, levs: Array<number>(PARTS).fill(0) },
  (player, now) => player.send('2.20', now),
);

export const feature: Feature = {
  queries: {
    [QueryType.QT_Reform]: (player, { parm1: part }) => {
      const own = remould(player);
      // A number without an entry in levs looks up row -1, so it ends as CANNOT below.
      const level = levelsOf(part)[own.levs[part] ?? -1];
      if (!isOpen(player, FunctionID.FID_ZJGZ) || !level || !levelsOf(part)[level.lev + 1])
        return refuse(CANNOT);
      // Prices come from the row of the level being left: going from 0 to 1 costs what row 0 says.
      // The last row has no successor and was refused above.
      for (const price of [level.costres, level.costitem]) take(player, price, TOO_EXPENSIVE);
      own.levs[part]!++;
      own.nowindex = part;
      did(player, Deed.GROWTH);
      return DONE;
    },
  },

  // For other heroes the result has no gains at all, rather than gains of zero.
  grown: (player, { cardonlyid }) =>
    cardonlyid === leaderOf(player) && isOpen(player, FunctionID.FID_ZJGZ)
      ? { gains: remouldAttrs(remould(player).levs) }
      : {},
  shows: (player) => ({ reforms: remould(player).levs }),
};
