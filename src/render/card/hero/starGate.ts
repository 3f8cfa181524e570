/** Stars that stay locked until the player has progressed far enough, with the reason as text. */

import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import { Purpose } from '#logic/entity/duties';
import type { EntityCard } from '#logic/entity/EntityCard';
import { gateOf, type StarRule } from '#logic/entity/starRules';
import { LT } from '#utils/StrUtils';

const TOO_FEW_GROWN = 200746;
const LEADER_OPENS_AT = 200890;

/** Returns the reason, or undefined if the star only has to be paid. */
export function whyClosed({ starTpl }: StarRule, hero: EntityCard): string | undefined {
  if (hero.DisMiss(false, Purpose.GAIN_STAR)) return '该伙伴等着与另一位交换，决定去留后才能升星';
  const level = CardUtils.getCard(GlobalData.data.LeaderID)?.Lev ?? 0;
  const gate = gateOf(starTpl, level, (stars) => GlobalData.GetCardStarNum(stars));
  if (!gate) return undefined;
  return gate.level
    ? LT(LEADER_OPENS_AT, [gate.level])
    : LT(TOO_FEW_GROWN, [gate.count, gate.stars]);
}
