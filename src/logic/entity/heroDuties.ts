/**
 * Detects the duties of the player's heroes, and tells the player when one of them blocks another
 * use.
 */

import { classOf, ifThere } from '#classes';
import { GlobalRef } from '../cmn/GlobalRef';
import { assists } from './assists';
import { all, type Duty, keptBy } from './duties';
import type { EntityCard } from './EntityCard';
import { lineUps } from './LineUps';
import { standIns } from './standIns';

interface Reason {
  /** Return value of `DisMiss`; lists are sorted by it. */
  code: number;
  text: string;
  holds(hero: EntityCard): unknown;
  /**
   * Offers to release the hero, and calls `freed` after that. Returns false if the hero can't be
   * released.
   */
  offer?(hero: EntityCard, freed?: () => void): boolean | undefined;
}

const byDuty: Readonly<Record<Duty, Reason>> = {
  leads: { code: 3, text: '主角不能这样做', holds: (hero) => hero.isLeader() },
  isLent: { code: 4, text: '试用伙伴不能这样做', holds: (hero) => hero.isTryUse },
  locked: { code: 2, text: '该伙伴已锁定', holds: (hero) => hero.locked },
  enshrined: { code: 7, text: '该伙伴正在封神殿中', holds: (hero) => hero.glory?.itemid },
  isServed: { code: 6, text: '该伙伴带有副将，请先解除', holds: (hero) => hero.sisCards.length },
  resonates: {
    code: 8,
    text: '该伙伴正在水晶共鸣位上',
    holds: ({ OId }) => ifThere(GlobalRef.s_Crystal)?.isAdded(OId),
  },
  onErrand: {
    code: 11,
    text: '该伙伴正在悬赏途中',
    holds: ({ OId }) => ifThere(GlobalRef.s_RandYuanZheng)?.OnWayFellow.includes(OId),
  },
  exchanged: {
    code: 9,
    text: '该伙伴等着与另一位交换',
    holds: ({ OId }) =>
      ifThere(GlobalRef.s_LongShen)?.TransID === OId || ifThere(GlobalRef.s_YinYang)?.isAdded(OId),
  },
  hasStandIn: {
    code: 12,
    text: '该伙伴绑定了试用伙伴',
    holds: ({ OId }) => standIns.isActive[OId],
  },
  assists: { code: 13, text: '助战伙伴不能这样做', holds: ({ Camp }) => assists(Camp) },
  linked: { code: 10, text: '该伙伴与其他伙伴处于链接状态', holds: (hero) => hero.link },
  serves: {
    code: 5,
    text: '该伙伴是其他伙伴的副将',
    holds: ({ OId }) => ifThere(GlobalRef.s_FJGrid)?.isSISCard(OId),
    offer: ({ OId }, freed) => GlobalRef.s_FJGrid.isSISCard(OId, true, freed),
  },
  fights: {
    code: 1,
    text: '该伙伴已上阵',
    holds: ({ OId }) => lineUps.has(OId),
    offer: (hero, freed) => ifThere(GlobalRef.s_FormationMgr)?.offerToLeave(hero, freed),
  },
};

export const dutiesOf = (hero: EntityCard): Duty[] =>
  all.filter((duty) => byDuty[duty].holds(hero));

/**
 * Returns the code of the duty that blocks a hero, or 0. With `tell`, the player sees the reason or
 * is asked to release the hero; `freed` is called if the hero is available after that.
 */
export function refusal(
  hero: EntityCard,
  tell: boolean,
  purpose: number,
  freed?: () => void,
): number {
  const duty = keptBy(dutiesOf(hero), purpose);
  if (!duty) return 0;
  const { code, text, offer } = byDuty[duty];
  const goOn = () => {
    if (!refusal(hero, false, purpose)) freed?.();
  };
  if (tell && !offer?.(hero, goOn)) classOf('TipMsg').message(text);
  return code;
}
