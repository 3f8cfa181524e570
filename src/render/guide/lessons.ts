/** Feature tutorials to skip, because the player knows the feature or can't use it yet. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { achievementBook } from '#logic/entity/achievementBook';
import { campaign } from '#logic/entity/Campaign';
import type { Row } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import { whoIsDressed } from '../card/whoGains';

/** Conditions that no achievement counts. */
const isDone: Record<string, () => boolean> = {
  dailyTasks: () => GlobalRef.s_DayTask.hasBegun,
  /** Also skipped if nobody wears equipment. */
  forge: () => achievementBook.countOf(FORGED) > 0 || !whoIsDressed(),
  roadBoss: () => !!campaign.boss,
  foxShop: () => GlobalRef.s_SMShop.hasBought,
  guild: () => !!ClanDataMgr.CalnId,
};
const FORGED = 105;

/** `known` is one of these, or an achievement with the count to exceed: "127_1". */
export function isLearned({ known }: Pick<Row<'yindao_cp'>, 'known'>): boolean {
  const [achievement = 0, count = 0] = StrUtils.GetNumArr(known ?? '');
  return isDone[known]?.() ?? (achievement > 0 && achievementBook.countOf(achievement) > count);
}

/** Buttons to skip, by name, because a tap would turn off what is on or open an empty chest. */
const needless: Record<string, () => boolean> = {
  btnSpeed: () => GlobalRef.s_Combat.speed > 0,
  boxHuntTreasure: () => GlobalRef.s_Combat.isChestEmpty,
  btnGot: () => GlobalRef.s_Combat.isChestEmpty,
};

export const isNeedless = (button: string): boolean => !!needless[button]?.();
