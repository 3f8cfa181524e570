/** Compares the player's data in the client with that of the server after a reconnect. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { ValueChangeType } from '#logic/data/ValueChangeType';
import { CardUtils } from '#logic/entity/CardUtils';
import { cubeBag } from '#logic/entity/cubeBag';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import type { Player } from '../../server/feature';
import { cubes } from '../../server/features/cubeBag';
import { fragments } from '../../server/features/fragments';
import { bag, vault } from '../../server/player/bag';
import { heroes, heroOf } from '../../server/player/heroes';
import { powerOf } from '../../server/player/lineUps';
import { plain, wealth } from '../../server/player/wealth';

/**
 * Pairs may come from maps, arrays or object entries, so ids can be numbers on one side and
 * strings on the other; `compare` evens that out.
 */
type Counts = Iterable<readonly [id: unknown, count: number]>;

/**
 * Returns one line per difference, or an empty list if client and server agree. Each comparison
 * takes what the client shows first and what the server has second; swapping them would reverse
 * the messages.
 */
export function staleOf(player: Player): string[] {
  const { CoinRes, coinCotainer, GetBag, Vault } = GlobalData.data;
  const amounts = Object.values(ValueChangeType).filter(
    (type) => type !== ValueChangeType.VCT_LEVEL,
  );
  // Object keys are strings, so they are turned back into numbers. The ids come from the client,
  // and one without an amount on the server counts as 0 there.
  const resources = Object.keys(coinCotainer).map(Number);
  const has = wealth(player);
  // Leaves out heroes the server doesn't know, as `powerOf` needs the server's hero below.
  const fighting = CardUtils.getLineUp(0).filter(({ OId }) => heroOf(player, OId));
  const itemsIn = (items: readonly { i64ItemID: unknown; dwCount: number }[]): Counts =>
    items.map(({ i64ItemID, dwCount }) => [i64ItemID, dwCount]);
  // For things that are either there or not: one that is missing on a side differs as 1 against 0.
  const countOnce = (ids: Iterable<unknown>): Counts => [...ids].map((id) => [id, 1]);
  return [
    ...compare(
      'amount',
      amounts.map((type) => [type, CoinRes.GetValue(type)]),
      amounts.map((type) => [type, has[type]]),
    ),
    ...compare(
      'resource',
      resources.map((id) => [id, coinCotainer[id]!]),
      resources.map((id) => [id, has[plain(id)] ?? 0]),
    ),
    ...compare(
      'item',
      [...GetBag.items].map(([id, { dwCount }]) => [id, dwCount]),
      itemsIn(bag(player).items),
    ),
    ...compare(
      'stored item',
      [...Vault.items].map(([id, { dwCount }]) => [id, dwCount]),
      itemsIn(vault(player).items),
    ),
    ...compare(
      'fragment',
      [...GlobalRef.s_Bag.m_FragDic].map(([id, { dwCount }]) => [id, dwCount]),
      Object.entries(fragments(player).counts),
    ),
    ...compare(
      'cube',
      countOnce(cubeBag.byId.keys()),
      countOnce(cubes(player).bag.map(({ oid }) => oid)),
    ),
    ...compare(
      'power of hero',
      // Other heroes are shown without bonuses of the line-up.
      fighting.map(({ OId, Cp }) => [OId, Math.round(Cp)]),
      fighting.map(({ OId }) => [OId, powerOf(player, heroOf(player, OId)!)]),
    ),
    ...compare(
      'hero',
      countOnce(EntityCardMgr.getMe().Cards.map(({ OId }) => OId)),
      countOnce(heroes(player).all.map(({ cardonlyid }) => cardonlyid)),
    ),
  ];
}

/**
 * An id missing on one side counts as 0, so an entry with count 0 equals no entry. For example, 3
 * shown for item 7 and 5 on the server give "item 7 is 5, shown as 3".
 */
function compare(kind: string, shown: Counts, has: Counts): string[] {
  // Without strings as keys, 7 and '7' would be two entries. If an id is repeated, its last count
  // replaces the earlier ones.
  const [seen, real] = [shown, has].map(
    (counts) => new Map([...counts].map(([id, count]) => [String(id), count])),
  );
  // Ids of both sides are needed to find what only one of them has.
  const ids = new Set([...seen!.keys(), ...real!.keys()]);
  return [...ids].flatMap((id) => {
    const [one, other] = [seen!.get(id) ?? 0, real!.get(id) ?? 0];
    return one === other ? [] : `${kind} ${id} is ${other}, shown as ${one}`;
  });
}
