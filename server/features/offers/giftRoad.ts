/**
 * Two chains of packs, free or paid, in which each pack unlocks the next. Each week a new wave
 * begins.
 */

import { QueryType } from '#enmu/cmn/QueryType';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { packsIn } from '#logic/entity/giftRoad';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { getBit } from '#utils/bits';
import { DAY } from '#utils/seconds';
import { type Feature, type Player, refuse } from '../../feature';
import { reward } from '../../goods';
import { refund } from '../../player/recharge';
import { daysHere } from '../../player/role';
import { ofRun } from '../../player/runs';

type Pack = Row<'shunxulibao_cp'>;

const ResultCode = { expired: 1, noPack: 2, taken: 3, notYet: 4, notFree: 5, free: 6 } as const;

const road = ofRun(
  'giftRoad',
  /** For each chain, one bit per pack that the player has had. */
  { wave: 0, logs: [0, 0] },
  {
    name: '步步有礼',
    now: (player) => ({ wave: waveOf(player) }),
    unclaimed: (_player, { wave, logs }) => logs.flatMap((log, type) => opened(wave, type, log)),
  },
  (player, { wave, logs }) => {
    player.send('13.68', { wave, logs: logs.map((gotlog) => ({ gotlog })) });
  },
);

function waveOf(player: Player): number {
  return Math.floor((daysHere(player) * DAY) / GlobalID.getVal(GameValue.giftRoad));
}

/** The free pack that a purchase has unlocked. */
function opened(round: number, type: number, log: number) {
  const packs = packsIn(round, type);
  const next = packs.findIndex(({ order }) => !getBit(log, order));
  const isFree = next > 0 && !packs[next]!.rechargeid;
  return isFree && packs[next - 1]!.rechargeid ? [packs[next]!.rwds] : [];
}

/** Returns the requested pack, or refuses if it isn't the next one. */
function nextPack(player: Player, type: number, order: number): Pack {
  const packs = packsIn(road(player).wave, type);
  if (!packs.length) refuse(ResultCode.expired);
  const pack = packs.find((one) => one.order === order) ?? refuse(ResultCode.noPack);
  if (isHad(player, pack)) refuse(ResultCode.taken);
  if (packs.some((one) => one.order < order && !isHad(player, one))) refuse(ResultCode.notYet);
  return pack;
}

const isHad = (player: Player, { type, order }: Pack) => getBit(road(player).logs[type]!, order);
function note(player: Player, { type, order }: Pack) {
  road(player).logs[type]! += 2 ** order;
}

export const feature: Feature = {
  queries: {
    /**
     * Checks a pack before payment. The order contains the wave, because it may be paid when the
     * next one has begun.
     */
    [QueryType.QT_PRECHECK_LOOPPACK]: (player, { parm1, parm2 }) => {
      const { type, order, rechargeid } = nextPack(player, Number(parm1), Number(parm2));
      if (!rechargeid) refuse(ResultCode.free);
      const { wave } = road(player);
      return {
        code: 0,
        parm1: QueryType.QT_PRECHECK_LOOPPACK,
        parm2: order,
        parm3: rechargeid,
        parm4: type,
        parm5: wave,
      };
    },
    [QueryType.QT_LOOPPACKFREE]: (player, { parm1, parm2 }) => {
      const pack = nextPack(player, Number(parm1), Number(parm2));
      if (pack.rechargeid) refuse(ResultCode.notFree);
      reward(player, pack.rwds);
      note(player, pack);
      return { code: 0, parm1: QueryType.QT_LOOPPACKFREE };
    },
  },

  /** Paid packs are delivered even if their wave has ended. */
  paid(player, goods, extra) {
    const [first] = GetLB('shunxulibao_cp').where({ rechargeid: goods });
    if (!first) return;
    const wave = Number(extra) % 10_000;
    const pack = packsIn(wave, first.type).find(({ order }) => order === first.order) ?? first;
    const isOnSale = wave === road(player).wave;
    if (isOnSale && isHad(player, pack)) {
      refund(player, goods);
      return;
    }
    reward(player, pack.rwds);
    if (isOnSale) note(player, pack);
  },
};
