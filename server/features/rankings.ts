/** Lists of people by what they have reached. A feature says who is on its list: `ranks(61, (world) => [...])`. */

import type { Given, stHumanRankInfo } from '#netData';
import { fullName, role } from '../core/accounts';
import type { Feature, Player, World } from '../feature';
import { introduced } from '../people';

export interface Entry {
  player: Player;
  value: number;
}
type List = (world: World) => readonly Entry[];

const lists = new Map<number, List>();

/** The best first. */
export function ranks(type: number, list: List) {
  if (lists.has(type)) throw new Error(`two features have ranking ${type}`);
  lists.set(type, list);
}

function told({ player, value }: Entry): Given<stHumanRankInfo> {
  const who = introduced(player);
  return {
    szName: fullName(player),
    guid: player.id,
    dwLevel: role(player).level,
    btVip: who.viplev,
    dwValue: value,
    dwValue2: value,
    headId: who.headId,
    headframeid: who.headframeid,
    bodyId: who.bodyId,
  };
}

export const feature: Feature = {
  requests: {
    '16.1'(player, { _type }) {
      const entries = lists.get(_type)?.(player.world);
      player.send('16.2', { retmsgValid: !!entries, _type, info: entries?.map(told) ?? [] });
    },
  },
};
