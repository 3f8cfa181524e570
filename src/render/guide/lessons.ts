/** Which lessons are left out: nobody is taught what he has done by himself, or can't do yet. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { achievementBook } from '#logic/entity/achievementBook';
import { campaign } from '#logic/entity/Campaign';
import { whoIsDressed } from '../card/whoGains';

/** By an achievement that counts it, from so many on. */
const did =
  (achievement: number, first = 0) =>
  () =>
    achievementBook.countOf(achievement) > first;

/** By the group of the lesson in `yindao_cp`. */
const isDone: Record<number, () => boolean> = {
  /** Tasks of the day. */
  1101: () => GlobalRef.s_DayTask.hasBegun,
  /** Forging, of what somebody wears. */
  1102: () => did(105)() || !whoIsDressed(),
  /** Lords. */
  1103: did(121),
  /** The trial tower. */
  1104: did(2601),
  /** The arena. */
  1105: did(291),
  /** Daily dungeons. */
  1109: did(209),
  /** Bosses beside the road. */
  1111: () => !!campaign.boss,
  /** The fox's shop. */
  1115: () => GlobalRef.s_SMShop.hasBought,
  /** The guild. */
  1116: () => !!ClanDataMgr.CalnId,
  /** Orders. */
  1118: did(2841),
  /** The expedition. */
  1121: did(2641),
  /** The garden. */
  1122: did(2681),
  /** The gem dungeon. */
  1125: did(212),
  /** Divination. */
  1128: did(304),
  /** Belief. */
  1131: did(2851),
  /** Unique skills. */
  1132: did(124),
  /** The sealing. */
  1133: did(441),
  /** The island of beasts. */
  1134: did(215),
  /** The realm. */
  1142: did(127, 1),
  /** The auction house. */
  1145: did(2961),
};

export const isLearned = (group: number): boolean => !!isDone[group]?.();

/** Buttons that needn't be shown now, by name: a tap would turn off what is on already, or find an empty chest. */
const needless: Record<string, () => boolean> = {
  btnSpeed: () => GlobalRef.s_Combat.speed > 0,
  boxHuntTreasure: () => GlobalRef.s_Combat.isChestEmpty,
  btnGot: () => GlobalRef.s_Combat.isChestEmpty,
};

export const isNeedless = (button: string): boolean => !!needless[button]?.();
