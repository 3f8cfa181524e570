/** Bonuses of titles, frames and chat bubbles for all heroes of their owner. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import type { stBaseItemInfo, stPlayerTitle } from '#netData';
import { GetLB } from '../tables/CmnTable';

const attrsIn = (text = ''): Attr[] => AttrKind.GetAttrStrToArray(text);

/** Expired ones give no bonus; 0 and -1 mean permanent. */
const isGood = (end: number, now: number) => end <= 0 || end > now;

export function titleAttrs(titles: readonly stPlayerTitle[], now: number): Attr[] {
  const good = titles.filter(({ nPlayerTitleTime }) => isGood(nPlayerTitleTime, now));
  return good.flatMap(({ nPlayerTitleID: id }) => attrsIn(GetLB('title_cp').find(id)?.attr));
}

export function frameAttrs(frames: readonly stBaseItemInfo[], now: number): Attr[] {
  return frames.flatMap(({ itemid, itemcount: end }) => {
    const row = GetLB('headkuang_cp').find(itemid);
    return row && (!row.expireT || end > now) ? attrsIn(row.attr) : [];
  });
}

export const bubbleAttrs = (bubbles: readonly stBaseItemInfo[]): Attr[] =>
  bubbles.flatMap(({ itemid }) => attrsIn(GetLB('talkpao_cp').find(itemid)?.attr));
