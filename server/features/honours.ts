/** Conditions for titles, frames and bubbles. The tables describe them to players. */

import { Resource } from '#enmu/item';
import { Deed, timesDone } from '../deeds';
import type { Feature, Player } from '../feature';
import { countOf } from '../goods';
import { bestStars } from '../player/heroes';
import { stageRow, stagesWon } from '../player/stages';
import { endless } from './endless/trial';
import { friendsOf } from './friends';
import { giveBubble, giveFrame, giveTitle, hasBubble, hasFrame, hasTitle } from './looks';
import { babel } from './towers/babel';
import { purgatory } from './towers/purgatory';
import { tower } from './towers/trial';

/**
 * Conditions only read the player's state, so they can be checked again at every hook.
 */
type Reached = (player: Player) => boolean;
/**
 * Keys are the ids that the functions in `looks` take.
 */
type Honours = Readonly<Record<number, Reached>>;

/**
 * The deed and the number are fixed when the table is built, and the player is passed at each
 * check. Reaching the number exactly is enough.
 */
const often =
  (deed: number, times: number): Reached =>
  (player) =>
    timesDone(player, deed) >= times;

/**
 * Whether all stages of a campaign chapter are won, so that the next one belongs to a later chapter
 * or doesn't exist.
 */
const pastChapter =
  (chapter: number): Reached =>
  (player) =>
    (stageRow(stagesWon(player) + 1)?.chapterID ?? Number.POSITIVE_INFINITY) > chapter;

const titles: Honours = {
  101: () => true,
  102: often(Deed.LOGIN, 3),
  103: often(Deed.PURCHASE, 100),
  105: often(Deed.BOSS, 100),
  106: (player) => tower(player).floor >= 100,
  2601: (player) => babel(player).floor >= 50,
  2602: (player) => purgatory(player).floor >= 50,
  // This looks at the copper owned at the moment of the check. Spending it later doesn't take the
  // title back, because `honour` only gives.
  108: (player) => countOf(player, Resource.COPPER) >= 100_000_000,
  2961: often(Deed.AUCTION, 20),
  2992: often(Deed.MARKET, 30),
  2651: (player) => endless(player).top >= 100,
  2681: often(Deed.HARVEST, 100),
  2661: often(Deed.ESCORT, 30),
  111: pastChapter(1),
  112: pastChapter(9),
  // Ten stars are enough here, while frame 6 needs more than ten.
  113: (player) => bestStars(player) >= 10,
  114: (player) => friendsOf(player).length >= 20,
};

/** Given by the championship. */
const CHAMPION = 109;

export const frames: Honours = {
  1: () => true,
  2: often(Deed.HARVEST, 30),
  3: pastChapter(3),
  4: often(Deed.PURCHASE, 200),
  5: often(Deed.FRIEND_GIFT, 300),
  6: (player) => bestStars(player) > 10,
  7: (player) => purgatory(player).floor >= 80,
  // Title 109 has no condition in `titles`, so this frame follows at the next check after the
  // title was given elsewhere.
  8: (player) => hasTitle(player, CHAMPION),
};

/** The arena gives another one. */
export const bubbles: Honours = {
  1: often(Deed.WISH, 30),
  2: often(Deed.CHAT, 50),
  3: often(Deed.PURCHASE, 50),
  5: often(Deed.HARVEST, 100),
};

/**
 * Titles come before frames, so a frame that depends on a title sees those given earlier in the
 * same pass.
 */
const kinds = [
  { honours: titles, has: hasTitle, give: giveTitle },
  { honours: frames, has: hasFrame, give: giveFrame },
  { honours: bubbles, has: hasBubble, give: giveBubble },
] as const;

/**
 * Goes through all conditions and gives what is met and not yet owned. Ownership is checked first,
 * which makes repeated calls harmless and skips conditions that no longer matter.
 */
function honour(player: Player) {
  for (const { honours, has, give } of kinds) {
    for (const [id, isReached] of Object.entries(honours)) {
      // `Object.entries` turns the ids into strings, so they are converted back for both calls.
      if (!has(player, Number(id)) && isReached(player)) give(player, Number(id));
    }
  }
}

/**
 * Progress can come from many features, so the same full check runs at each of these moments
 * instead of each feature reporting its own.
 */
export const feature: Feature = { login: honour, newDay: honour, levelUp: honour, served: honour };
