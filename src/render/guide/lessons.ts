/** Feature tutorials to skip, because the player knows the feature or can't use it yet. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { achievementBook } from '#logic/entity/achievementBook';
import { campaign } from '#logic/entity/Campaign';
import { whoIsDressed } from '../card/whoGains';

/** Condition: the achievement's counter is above `first`. */
const did =
  (achievement: number, first = 0) =>
  () =>
    achievementBook.countOf(achievement) > first;

/** By tutorial group in `yindao_cp`. */
const isDone: Record<number, () => boolean> = {
  /** Daily tasks. */
  1101: () => GlobalRef.s_DayTask.hasBegun,
  /** Forge; also skipped if nobody wears equipment. */
  1102: () => did(105)() || !whoIsDressed(),
  /** Lords. */
  1103: did(121),
  /** Trial tower. */
  1104: did(2601),
  /** Arena. */
  1105: did(291),
  /** Daily dungeons. */
  1109: did(209),
  /** Road bosses. */
  1111: () => !!campaign.boss,
  /** The fox's shop. */
  1115: () => GlobalRef.s_SMShop.hasBought,
  /** Guild. */
  1116: () => !!ClanDataMgr.CalnId,
  /** Orders. */
  1118: did(2841),
  /** Expedition. */
  1121: did(2641),
  /** Garden. */
  1122: did(2681),
  /** Gem dungeon. */
  1125: did(212),
  /** Divination. */
  1128: did(304),
  /** Belief. */
  1131: did(2851),
  /** Unique skills. */
  1132: did(124),
  /** Sealing. */
  1133: did(441),
  /** Beast island. */
  1134: did(215),
  /** Realm. */
  1142: did(127, 1),
  /** Auction house. */
  1145: did(2961),
  /** The road of dice. */
  1147: did(2881),
};

export const isLearned = (group: number): boolean => !!isDone[group]?.();

/** Buttons to skip, by name, because a tap would turn off what is on or open an empty chest. */
const needless: Record<string, () => boolean> = {
  btnSpeed: () => GlobalRef.s_Combat.speed > 0,
  boxHuntTreasure: () => GlobalRef.s_Combat.isChestEmpty,
  btnGot: () => GlobalRef.s_Combat.isChestEmpty,
};

export const isNeedless = (button: string): boolean => !!needless[button]?.();
