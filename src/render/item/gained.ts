/** What the player has more of than before: it tells what a request has brought whose answer was lost. */

import { Resource } from '#enmu/item';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { owned } from '#logic/data/owned';
import { PRESTIGE } from '#logic/entity/donations';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { inscriptionPages } from '#logic/entity/inscriptionPages';
import { GetLB } from '#logic/tables/CmnTable';

/** Amounts that grow by nothing but what he does; what the hunt brings grows by itself. */
const AMOUNTS = [Resource.INGOTS, Resource.STAMINA, PRESTIGE];

/** Heroes, as the items that bring them, all in the bags, shards, and amounts. */
export function possessions(): ReadonlyMap<number, number> {
  const all = new Map<number, number>();
  const add = (id: number, count: number) => {
    // Not every hero has an item that brings him.
    if (id) all.set(id, (all.get(id) ?? 0) + count);
  };
  for (const { CardID } of EntityCardMgr.getMe().Cards)
    add(Number(GetLB('cards_cp').find(CardID)?.actID), 1);
  const things = [...GlobalData.data.GetBag.items.values(), ...GlobalRef.s_Bag.m_FragDic.values()];
  for (const { dwBaseId, dwCount } of things) add(dwBaseId, dwCount);
  for (const { gemitemid } of GlobalRef.s_GemMgr.GetGemBag()) add(gemitemid, 1);
  for (const { baseid } of GlobalRef.s_BookMgr.allRune) add(baseid, 1);
  for (const { dwBaseId } of inscriptionPages.all) add(dwBaseId, 1);
  for (const id of AMOUNTS) add(id, owned(id));
  return all;
}

export const gained = (
  had: ReadonlyMap<number, number>,
  has: ReadonlyMap<number, number>,
): [id: number, count: number][] =>
  [...has].flatMap(([id, count]) => {
    const more = count - (had.get(id) ?? 0);
    return more > 0 ? [[id, more]] : [];
  });
