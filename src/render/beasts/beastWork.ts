/** What the windows of the beasts have in common: their prices, and the heroes who are bound. */

import { GlobalData } from '#logic/data/GlobalData';
import { type Price, skillsAt } from '#logic/entity/beasts';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { EntitySkill } from '#logic/entity/EntitySkill';
import { CmnTable } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import type { CostHtml } from '../runtime/runtime/CostHtml';
import { TipMsg } from '../tips/TipMsg';

const SHORT = 100830;
/** Names of forms follow this text. */
const NAMES = 102173;

/** Whoever isn't bound to any has the first one. */
export const nameOfForm = (form: number) => LT(NAMES + Math.max(1, form));

const countOf = ({ id }: Price) => GlobalData.data.GetBag.GetItemCnt(id);
const isEnough = (price: Price) => countOf(price) >= price.count;

/** A step without a price can't be paid. */
export const canPay = (prices: readonly Price[]) => prices.length > 0 && prices.every(isEnough);

/** Says what there is too little of. */
export function tellMissing(prices: readonly Price[]) {
  const missing = prices.find((price) => !isEnough(price));
  TipMsg.message((missing ? (CmnTable.GetItemLB(missing.id)?.name ?? '') : '') + LT(SHORT));
}

/** Writes up to two prices; a line without one is hidden. */
export function showPrice(
  lines: readonly CostHtml[],
  prices: readonly Price[],
  enough?: string,
  short?: string,
) {
  for (const [at, line] of lines.entries()) {
    line.showPrice(prices[at]?.id, prices[at]?.count, enough, short);
  }
}

/** The heroes who are bound to a form, those with the most stars first. */
export const boundTo = (form: number): EntityCard[] =>
  EntityCardMgr.getMe()
    .Cards.filter(({ selgm }) => selgm === form)
    .sort((one, other) => other.Star - one.Star);

/** The skills of a form as its cells show them. */
export const skillsShown = (form: number, grade: number) =>
  skillsAt(form, grade).map(({ id, level, from }) =>
    Object.assign(new EntitySkill(id, level).readTbl(), { act: grade >= from, from }),
  );
