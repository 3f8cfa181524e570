/**
 * Represents a missing hero as an item whose tip lists the ways to get one: a specific hero by its
 * contract, any hero of a camp by the mask that can replace it.
 */

import { CardCampType } from '#enmu/card';
import { StrUtils } from '#utils/StrUtils';
import { GetLB } from '../tables/CmnTable';
import type { EntityItem } from './EntityItem';
import { makeItem } from './ItemTool';
import { standInOf } from './starRules';
import { PONDS } from './wishes';

/** A hero of a template, or any of a camp; without `star`, any star will do. */
export interface Lacked {
  template?: number;
  camp?: number;
  star?: number;
}

const ANYBODY = 440002;
/** Ways to get heroes: both kinds of summons, wishes, exchange, gaining stars. */
const [FRIENDS, PREMIUM, WISH, EXCHANGE, RAISE] = [55, 4, 27, 130, 302];
/** Minimum stars for premium summons, for wishes and the exchange, and of the best heroes. */
const FROM_PREMIUM = 3;
const PRECIOUS = 4;
const BEST = 5;

export function lackedHero({ template = 0, camp = 0, star = 0 }: Lacked): EntityItem | undefined {
  return template ? contractOf(template) : anybody(camp, star);
}

/** Undefined for heroes without a contract, such as the player's own. */
function contractOf(template: number): EntityItem | undefined {
  const cards = GetLB('cards_cp');
  const hero = cards.find(template);
  const first = hero && cards.where({ sign: hero.sign }).find(({ actID }) => Number(actID));
  if (!first) return undefined;
  const contract = makeItem(Number(first.actID));
  const { getWay } = contract.baseInfo;
  return withRow(contract, {
    desc: '叫出这个名字，灯就亮了。',
    getWay: hero.star > first.star ? `${getWay}_${RAISE}` : getWay,
  });
}

function anybody(camp: number, star: number): EntityItem {
  const isWished = PONDS.flat().includes(camp) || camp > CardCampType.CardCampType_MAX;
  const precious = isWished ? [EXCHANGE, PREMIUM, WISH] : [EXCHANGE, PREMIUM];
  const plain = star >= FROM_PREMIUM ? [PREMIUM] : [FRIENDS];
  const ways = !star || star >= PRECIOUS ? precious : plain;
  return withRow(makeItem(standInOf(camp, star || BEST)?.id ?? ANYBODY), {
    name: [CardCampType.getCampStr(camp), star ? StrUtils.ToXing(star) : ''].join(' ').trim(),
    desc: '名字不限，谁来都行。',
    getWay: (star > 1 ? [...ways, RAISE] : ways).join('_'),
  });
}

function withRow(item: ReturnType<typeof makeItem>, changes: Partial<typeof item.baseInfo>) {
  item.baseInfo = { ...item.baseInfo, ...changes };
  return item;
}

/** Tells the player which hero something needs. */
export const summonFirst = ({ name }: { name: string }) => `先召唤${name}`;
