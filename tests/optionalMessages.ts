/**
 * Messages that a lean server leaves out, as they only repeat what the answer to a request says, or
 * what the player knows already. The game must not need them.
 */

import { endOf } from '#enmu/cmn/messages';
import type { Request } from '#logic/net/ServerLine';
import type { Pushes } from '#netData';
import { onMessage, requestOf } from './intercept';
import { leavesOut } from './leanServer';

/** Requests by code, or by code and type, and a message that may be missing then. */
const optional: [
  request: string,
  message: keyof Pushes,
  /** If only some of these messages are optional. */
  isOptional?: (body: any, request: any) => boolean,
][] = [
  ['2.7/1', '3.38'], // a unique skill is learned
  ['2.7/2', '3.38'], // or strengthened
  ['2.7/3', '3.46'], // a hero wears another one
  ['2.7/25', '3.188'], // a gift is claimed for opened chests,
  ['2.7/27', '2.141'], // for tasks of the game club,
  ['2.7/40', '2.191'], // for lessons
  ['2.65', '2.62'], // a hero wears a skin,
  ['2.67', '2.62'], // takes it off,
  ['2.122', '2.62'], // or it is upgraded
  ['2.161', '2.161'], // the free hero has joined
  ['3.30', '3.1'], // equipment is melted
  ['3.60', '3.73', ({ isadd }) => !isadd], // a worn amulet leaves the bag
  ['3.87', '3.46'], // an amulet is recast
  ['3.87', '3.73'],
  ['3.105', '3.1'], // items are sold
  ['3.105', '3.2', ({ item }, { itemOnlyIds }) => itemOnlyIds.includes(item.i64ItemID)],
  ['3.128', '3.127'], // the reward of a codex entry is claimed
  ['3.139', '3.24'], // a divine weapon grows
  ['3.139', '3.28'],
  ['3.144', '3.46'], // an amulet breaks through
  ['3.144', '3.73', ({ isadd }) => isadd],
  ['3.146', '3.46'], // consumes others
  ['3.146', '3.73', ({ isadd }) => isadd],
  ['3.148', '3.46'], // or advances in grade
  ['3.148', '3.73'],
  ['3.152', '3.27'], // a lord trains
  ['3.163', '3.24'], // a treasure breaks through
  ['3.163', '3.28'],
  ['3.195', '3.194'], // a lent hero stands in for another one
  ['4.2', '4.6', (_, { querytype }) => querytype > 0], // deals in the auction house
  ['4.17', '4.20'], // the mall is restocked for a price
  ['4.19', '4.20'], // goods are bought in the mall
  ['4.44', '4.43'], // heroes are swapped
  ['7.12', '16.7'], // a fight in the arena ends
  ['9.40', '9.42'], // an insight is learned
  ['9.43', '9.42'], // a gift for achievements is claimed
  ['13.9', '13.4'], // one for a wave of the endless trial
  ['13.30', '2.22'], // a VIP gift is bought,
  ['13.30', '13.31'],
  ['13.34', '2.12'], // or the one of the day is claimed
  ['13.37', '13.36'], // a free limited pack is taken
  ['13.42', '13.43'], // a gift for all payments is claimed,
  ['13.44', '2.12'], // or for the first ones of a day
  ['13.64', '13.63'], // the reward for a task of a pass is claimed
  ['16.6/3', '16.7'], // a chest of the arena is opened
  ['16.6/5', '16.7'], // somebody there is worshipped
  ['28.1/0', '28.7'], // gifts for first achievers are claimed
  ['28.1/3', '28.7'],
  ['28.12', '28.20'], // the reward of an activity is claimed
  ['28.35', '28.20'], // the ring of treasures turns
  ['28.229', '28.20'], // a day of a bargain is claimed
  ['28.89', '28.90'], // a day of a fund is claimed
  ['28.144', '28.145'], // a gift for all payments of a day is claimed
  ['31.71/1', '31.72'], // the ranked season finds an opponent
  ['31.71/2', '31.72'], // has a match
  ['31.71/3', '31.72'], // sells more
  ['31.71/4', '31.72'], // and pays rewards
];

const conditions = new Map(
  optional.map(([request, message, isOptional = () => true]) => [
    `${request} ${message}`,
    isOptional,
  ]),
);

function isOptional({ code, body: asked }: Request, message: string, body: unknown): boolean {
  const condition =
    conditions.get(`${code} ${message}`) ??
    conditions.get(`${code}/${endOf(code, asked).kind} ${message}`);
  return !!condition?.(body, asked);
}

onMessage((player, [code, body], send) => {
  const request = requestOf(player);
  if (request && isOptional(request, code, body) && leavesOut()) return;
  send(code, body);
});
