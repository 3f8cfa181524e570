/** Helpers of the beasts' windows: prices, skills, and bound heroes. */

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
/** Text id before the names of the forms. */
const NAMES = 102173;

/** Unbound heroes use the first form. */
export const nameOfForm = (form: number) => LT(NAMES + Math.max(1, form));

const countOf = ({ id }: Price) => GlobalData.data.GetBag.GetItemCnt(id);
const isEnough = (price: Price) => countOf(price) >= price.count;

/** An upgrade without a price isn't available. */
export const canPay = (prices: readonly Price[]) => prices.length > 0 && prices.every(isEnough);

/** Shows a message about the missing item. */
export function tellMissing(prices: readonly Price[]) {
  const missing = prices.find((price) => !isEnough(price));
  TipMsg.message((missing ? (CmnTable.GetItemLB(missing.id)?.name ?? '') : '') + LT(SHORT));
}

/** Displays up to two prices and hides unused labels. */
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

/** Heroes bound to a form, by stars. */
export const boundTo = (form: number): EntityCard[] =>
  EntityCardMgr.getMe()
    .Cards.filter(({ selgm }) => selgm === form)
    .sort((one, other) => other.Star - one.Star);

/** A form's skills in the format of their cells. */
export const skillsShown = (form: number, grade: number) =>
  skillsAt(form, grade).map(({ id, level, from }) =>
    Object.assign(new EntitySkill(id, level).readTbl(), { act: grade >= from, from }),
  );
