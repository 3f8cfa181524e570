/**
 * Entries that a lean server leaves out, as they haven't changed: in these messages the client
 * keeps each entry until a new one replaces it. A login still sends everything.
 */

import { isDeepStrictEqual } from 'node:util';
import type { Pushes } from '#netData';
import type { Connection } from '../server/core/connection';
import { onMessage } from './intercept';
import { leavesOut } from './leanServer';

/** The list of each message. */
const lists: { readonly [Code in keyof Pushes]?: keyof Pushes[Code] } = {
  '3.204': 'data',
  '4.1': 'goodsInfos',
  '7.17': 'datas',
  '9.45': 'infos',
  '13.33': 'info',
  '13.39': 'info',
  '13.55': 'infos',
  '13.63': 'tasks',
  '28.42': 'data',
  '28.48': 'log',
  '28.54': 'taskinfos',
  '28.56': 'infos',
  '28.150': 'taskinfos',
  '31.43': 'infos',
  '31.225': 'boxs',
};

/** The complete lists sent last over each connection, by code. */
const sent = new WeakMap<Connection, Map<string, readonly unknown[]>>();

onMessage((player, [code, body], send) => {
  const list = lists[code] as keyof typeof body | undefined;
  if (!list || !body || !player.connection) return send(code, body);
  const all = (body[list] ?? []) as readonly unknown[];
  const lastLists = sent.get(player.connection) ?? new Map<string, readonly unknown[]>();
  const before = lastLists.get(code) ?? [];
  sent.set(player.connection, lastLists.set(code, structuredClone(all)));
  const changed = all.filter((entry) => !before.some((one) => isDeepStrictEqual(one, entry)));
  const isShorter = changed.length < all.length && leavesOut();
  send(code, isShorter ? { ...body, [list]: changed } : body);
});
