/** What tutorials leave out: features that the player knows, and lessons that he can't follow. */

import { classOf } from '#classes';
import { DrawHandler } from '#logic/cmn/DrawHandler';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { GlobalData } from '#logic/data/GlobalData';
import { achievementBook } from '#logic/entity/achievementBook';
import { campaign } from '#logic/entity/Campaign';
import { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import type { Row } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import { isMaterial } from '../card/store/heroOrder';
import { whoCanStrengthen, whoCouldDress, whoCouldJoin, whoIsDressed } from '../card/whoGains';
import { canSummon, hasTenOrders } from '../summon/tickets';

const isInGuild = () => !!ClanDataMgr.CalnId;

/** Conditions that no achievement counts. */
const isDone: Record<string, () => boolean> = {
  dailyTasks: () => GlobalRef.s_DayTask.hasBegun,
  /** Also skipped if nobody wears equipment. */
  forge: () => achievementBook.countOf(FORGED) > 0 || !whoIsDressed(),
  roadBoss: () => !!campaign.boss,
  foxShop: () => GlobalRef.s_SMShop.hasBought,
  guild: isInGuild,
};
const FORGED = 105;

/** `known` is one of these, or an achievement with the count to exceed: "127_1". */
export function isLearned({ known }: Pick<Row<'yindao_cp'>, 'known'>): boolean {
  const [achievement = 0, count = 0] = StrUtils.GetNumArr(known ?? '');
  return isDone[known]?.() ?? (achievement > 0 && achievementBook.countOf(achievement) > count);
}

/**
 * The hero whose next star costs least. Those that are only material have no panel to open from the
 * list.
 */
function whoCouldShine(): EntityCard | undefined {
  const { starUp } = classOf('MgrHeroLay').getMe();
  const heroes = EntityCardMgr.getMe().Cards.filter((one) => !isMaterial(one));
  // Whether one can gain a star takes long to find out, and steps ask ten times a second.
  return heroes.sort((one, other) => one.Star - other.Star).find((one) => starUp.isWaiting(one));
}

/** Rare heroes introduce themselves while the cards are turned. */
function mayMeetHero(): boolean {
  const cards = classOf('SumAniPanel').getMe();
  return !cards.isOpen || cards.isPlaying();
}

/** What steps may need. If it is a hero, lists point at him. */
const conditions: Record<string, () => unknown> = {
  /** The next stage may require a higher level. */
  fight: () => GlobalData.MyLev() >= (campaign.stage?.bossChlgLev ?? 0),
  summon: canSummon,
  tenOrders: hasTenOrders,
  rareHero: mayMeetHero,
  newFighter: whoCouldJoin,
  equipment: whoCouldDress,
  star: whoCouldShine,
  strengthening: whoCanStrengthen,
  guild: isInGuild,
};

type Needs = Pick<Row<'yindao_cp'>, 'needs' | 'opensWith'>;

/** Until all classes are loaded, nothing counts as missing. */
export function isPossible({ needs, opensWith }: Needs): boolean {
  if (!DrawHandler.getMe().isComplete) return true;
  const isMet = !conditions[needs] || !!conditions[needs]();
  return isMet && GlobalRef.s_FOpen.LayCanOpen(opensWith || 0, false);
}

export function pupilOf({ needs }: Needs): EntityCard | undefined {
  const one = conditions[needs]?.();
  return one instanceof EntityCard ? one : undefined;
}

/** Buttons to skip, by name, because a tap would turn off what is on or open an empty chest. */
const needless: Record<string, () => boolean> = {
  btnSpeed: () => GlobalRef.s_Combat.speed > 0,
  boxHuntTreasure: () => GlobalRef.s_Combat.isChestEmpty,
  btnGot: () => GlobalRef.s_Combat.isChestEmpty,
};

export const isNeedless = (button: string): boolean => !!needless[button]?.();
