/** The trade mall: the whole server shares one of each item, restocked every two hours. */

import { TRADE } from '#logic/entity/mall';
import { GetLB } from '#logic/tables/CmnTable';
import { HOUR, MINUTE } from '#utils/seconds';
import { type Feature, ofWorld, type Player, refuse, type World } from '../../feature';
import { oneOf } from '../../luck';

const PERIOD = 2 * HOUR;
const SOLD = 13;

/** Residents buy an item every few minutes, but leave some for players. */
const BUY_INTERVAL = 8 * MINUTE;
const MIN_LEFT = 4;

const mall = ofWorld('tradeMall', { since: 0, sold: [] as number[] }, (world) =>
  world.online.forEach(tell),
);

function tell(player: Player) {
  const { since, sold } = mall(player.world);
  player.send('28.234', {
    lastrefreshtrademalltime: since,
    nextrefreshtime: since + PERIOD,
    tonextdelta: since + PERIOD - player.world.now,
    trademalllog: sold.map((itemid) => ({ itemid, itemcount: 1 })),
  });
}

function renew(world: World) {
  const since = world.now - (world.now % PERIOD);
  if (mall(world).since !== since) Object.assign(mall(world), { since, sold: [] });
}

/** Takes an item that nobody else has bought. Returns the number sold. */
export function claim(world: World, goods: number): number {
  renew(world);
  const { sold } = mall(world);
  if (sold.includes(goods)) refuse(SOLD);
  sold.push(goods);
  return 1;
}

function buySomething({ world }: Player): boolean {
  const { since, sold } = mall(world);
  const left = GetLB('shangcheng_cp')
    .where({ type: TRADE })
    .filter(({ id }) => !sold.includes(id));
  const isTooEarly = world.now < since + (sold.length + 1) * BUY_INTERVAL;
  if (isTooEarly || left.length <= MIN_LEFT) return false;
  claim(world, oneOf(left).id);
  return true;
}

export const feature: Feature = {
  tick: renew,
  phases: { tradeMall: (world) => mall(world).since + PERIOD },
  lives: buySomething,

  queries: {
    17(player) {
      renew(player.world);
      tell(player);
      return undefined;
    },
  },
};
