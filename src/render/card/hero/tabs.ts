/**
 * The tabs at the bottom of the hero panel. Except for the first, other features provide the pages.
 */

import { classOf } from '#classes';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalID } from '#enmu/GlobalID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { HeroFeature } from './HeroFeature';

/** Id of the global value with the stars that a hero needs for talents. */
const TALENT_STARS = 1142;

interface HeroTab {
  /** The panel's box for the page. */
  box: 'boxBase' | 'boxFate' | 'boxGem' | 'boxCube' | 'boxBeast' | 'boxDeputy';
  /** The function that must be unlocked, see the table "gongneng_cp"; 0 for none. */
  feature: number;
  /** Id of the global value with the stars that the hero needs. */
  stars?: number;
  /** Omitted if the panel itself draws the page. */
  page?: () => HeroFeature;
}

/** By the tabs' names in the scene. */
export const tabs: Readonly<Record<string, HeroTab>> = {
  item0: { box: 'boxBase', feature: 0 },
  item3: {
    box: 'boxFate',
    feature: FunctionID.FID_Yunshi,
    page: () => GlobalRef.s_MingGe,
  },
  item5: {
    box: 'boxGem',
    feature: FunctionID.FID_SysGem,
    page: () => classOf('MgrGem').getMe(),
  },
  item6: {
    box: 'boxCube',
    feature: FunctionID.FID_LingShi,
  },
  item7: {
    box: 'boxBeast',
    feature: FunctionID.FID_TianFu,
    stars: TALENT_STARS,
    page: () => GlobalRef.s_TianFu,
  },
  item8: {
    box: 'boxDeputy',
    feature: FunctionID.FID_FuJiang,
    page: () => GlobalRef.s_FJMgr,
  },
};

/** Lent heroes can't learn talents. */
export function isOffered(tag: string, hero: EntityCard): boolean {
  const tab = tabs[tag];
  if (!tab || !GlobalRef.s_FOpen.FunOK(tab.feature)) return false;
  return !tab.stars || (!hero.isTryUse && hero.Star >= GlobalID.getVal(tab.stars));
}
