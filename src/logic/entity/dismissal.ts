/** Whether a hero may be given up: as material, to be rolled back, or to serve another one. */

import { classOf, ifThere } from '#classes';
import { LT } from '#utils/StrUtils';
import { GlobalRef } from '../cmn/GlobalRef';
import type { EntityCard } from './EntityCard';
import { lineUps } from './LineUps';

/** For what: to be picked as material, or put back from there. */
export const PICK = 7;
export const PUT_BACK = 8;

interface Reason {
  code: number;
  text: number;
  holds(hero: EntityCard, purpose: number): unknown;
}

const IN_LINE_UP: Reason = { code: 1, text: 210001, holds: ({ OId }) => lineUps.has(OId) };
const DEPUTY: Reason = { code: 5, text: 210005, holds: ({ OId }) => isDeputy(OId) };

const reasons: readonly Reason[] = [
  IN_LINE_UP,
  { code: 2, text: 210002, holds: (hero) => hero.locked },
  { code: 3, text: 210003, holds: (hero) => hero.isLeader() },
  { code: 4, text: 210004, holds: (hero) => hero.isTryUse },
  DEPUTY,
  { code: 6, text: 210006, holds: (hero) => hero.sisCards.length },
  {
    code: 7,
    text: 210007,
    holds: (hero, purpose) => hero.glory?.itemid && (purpose === PICK || hero.isDestoryCard()),
  },
  { code: 8, text: 210011, holds: ({ OId }) => ifThere(GlobalRef.s_Crystal)?.isAdded(OId) },
  { code: 11, text: 210018, holds: ({ OId }) => isOnErrand(OId) },
  { code: 9, text: 210009, holds: ({ OId }) => mayBecomeAnother(OId) },
  // Linked heroes come last: they may still become deputies.
  { code: 10, text: 210010, holds: (hero) => hero.link },
];

/** The code of the first reason against it; 0 when there is none. */
export function dismissal(hero: EntityCard, tell: boolean, purpose: number): number {
  if (purpose === PUT_BACK) return 0;
  const isAgainst = ({ holds }: Reason) => holds(hero, purpose);
  const reason = reasons.find(isAgainst);
  if (tell && reason) {
    // It would help nobody to leave a line-up if he is needed elsewhere, too.
    const other = reason === IN_LINE_UP && reasons.find((one) => one !== reason && isAgainst(one));
    tellPlayer(other || reason, hero);
  }
  return reason?.code ?? 0;
}

/** Deputies and those who stand in line-ups are set free if the player agrees. */
function tellPlayer(reason: Reason, hero: EntityCard) {
  if (reason === DEPUTY) isDeputy(hero.OId, true);
  else if (reason !== IN_LINE_UP || !ifThere(GlobalRef.s_FormationMgr)?.offerToLeave(hero))
    classOf('TipMsg').message(LT(reason.text));
}

function mayBecomeAnother(hero: number): boolean {
  const { s_LongShen, s_YinYang } = GlobalRef;
  return ifThere(s_LongShen)?.TransID === hero || !!ifThere(s_YinYang)?.isAdded(hero);
}

const isOnErrand = (hero: number) =>
  !!ifThere(GlobalRef.s_RandYuanZheng)?.OnWayFellow.includes(hero);

function isDeputy(hero: number, offerRelease = false): boolean {
  return !!ifThere(GlobalRef.s_FJGrid)?.isSISCard(hero, offerRelease);
}
