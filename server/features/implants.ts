/**
 * Implants: bonuses for the best progress the first line-up has ever made, and rewards for its
 * milestones.
 */

import { QueryType } from '#enmu/cmn/QueryType';
import { FunctionID } from '#enmu/FunctionID';
import { gemRowOf } from '#logic/entity/gems';
import {
  ImplantKind,
  implantAttrs,
  milestonesOf,
  NO_IMPLANTS,
  rewardsFor,
} from '#logic/entity/implants';
import { GetLB } from '#logic/tables/CmnTable';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';
import { reward } from '../goods';
import type { Item } from '../player/bag';
import { wornBy } from '../player/equipment';
import { type Hero, heroOf, starsOf } from '../player/heroes';
import { placedIn } from '../player/lineUps';
import { isOpen } from '../player/role';

const DONE = 0;
const NOT_OPEN = 1;
const NOTHING_TO_TAKE = 2;

/**
 * `progress` holds the best total so far for each kind. `taken` holds a number for each kind whose
 * bits mark the rewards already received. Both are indexed by kind.
 */
const implants = ofPlayer(
  'implants',
  { progress: [...NO_IMPLANTS], taken: [...NO_IMPLANTS] },
  (player, { progress, taken }) =>
    player.send('3.120', { ytdata: { datas: byKind(progress), prizelog: byKind(taken) } }),
);

/**
 * The position in the array becomes `itemid`, so the order of the values must stay that of the
 * kinds.
 */
const byKind = (values: readonly number[]) =>
  values.map((itemcount, itemid) => ({ itemid, itemcount }));

const sum = (values: readonly number[]) => values.reduce((all, value) => all + value, 0);

/**
 * Empty sockets and gems without a row count as level 0.
 */
const gemLevel = ({ gems = [] }: Item) =>
  sum(gems.map(({ gemitemid = 0 }) => gemRowOf(gemitemid)?.lev ?? 0));

const TREASURE = 4;
/**
 * For equipment with this index, `gemstoneID` is counted as a level. Other equipment adds nothing.
 */
const treasureLevel = ({ dwBaseID, gemstoneID = 0 }: Item) =>
  GetLB('zhuangbei_cp').find(dwBaseID)?.index === TREASURE ? gemstoneID : 0;

/** A hero's contribution to each kind of progress. */
const counts: Record<number, (hero: Hero, worn: readonly Item[]) => number> = {
  [ImplantKind.gems]: (_hero, worn) => sum(worn.map(gemLevel)),
  [ImplantKind.fates]: ({ fates = [] }) => sum(fates.map(({ level = 0 }) => level)),
  [ImplantKind.strengthening]: (_hero, worn) => sum(worn.map(({ intenlev = 0 }) => intenlev)),
  [ImplantKind.exclusive]: (_hero, worn) => sum(worn.map(treasureLevel)),
  [ImplantKind.stars]: starsOf,
};

/**
 * Adds up what the heroes of the first line-up contribute to each kind, and keeps the result where
 * it beats the old best. Weaker equipment or an empty line-up therefore never lowers progress:
 * with a best of 120 and a current sum of 90, 120 stays.
 */
function updateProgress(player: Player) {
  const own = implants(player);
  // Heroes in the line-up whom the player doesn't own are left out.
  const isOwn = ({ hero }: { hero: Hero }) => !!heroOf(player, hero.cardonlyid);
  const team = placedIn(player, 0)
    .filter(isOwn)
    .map(({ hero }) => ({ hero, worn: wornBy(player, hero.cardonlyid) }));
  // Each index of `progress` needs a function in `counts`, or this call throws.
  own.progress = own.progress.map((best, kind) =>
    Math.max(best, sum(team.map(({ hero, worn }) => counts[kind]!(hero, worn)))),
  );
}

const isUnlocked = (player: Player) => isOpen(player, FunctionID.FID_YiTi);

export const feature: Feature = {
  login: updateProgress,
  served: updateProgress,

  queries: {
    [QueryType.QT_YT_PRIZE]: (player, { parm1: kind, repparm1: wanted }) => {
      if (!isUnlocked(player)) refuse(NOT_OPEN);
      const { progress, taken } = implants(player);
      // This also turns away unknown kinds, before `progress` and `taken` are read at that index.
      if (!milestonesOf(kind).length) refuse(NOTHING_TO_TAKE);
      // Only rewards that are both available and asked for are given; other wanted indices are
      // ignored as long as one remains.
      const ready = rewardsFor(kind, progress[kind]!, taken[kind]!).filter(({ index }) =>
        wanted.includes(index),
      );
      if (!ready.length) refuse(NOTHING_TO_TAKE);
      // Sets one bit per reward: with `showlev` 3, the bit is 8, and a former value of 2 becomes
      // 10. The shift works on 32 bits, so `showlev` must stay below 32.
      for (const { showlev } of ready) taken[kind]! |= 1 << showlev;
      reward(player, ready.map(({ rwd }) => rwd).join('|'));
      return DONE;
    },
  },

  // Progress is recorded even while implants are locked, but gives bonuses only once they are
  // open.
  grown: (player) => (isUnlocked(player) ? { gains: implantAttrs(implants(player).progress) } : {}),
  shows: (player) => ({
    ytdata: { datas: isUnlocked(player) ? byKind(implants(player).progress) : [] },
  }),
};
