/**
 * Bosses that each player fights alone. Once beaten, they can be swept a few times a day. VIP
 * bosses work the same way, with a type, rows and attempts of their own.
 */

import { FunctionID } from '#enmu/FunctionID';
import { InsMapType } from '#enmu/InsMapType';
import { bossSweeps, OwnBoss, OwnBossAsk } from '#logic/entity/bosses';
import { GetLB } from '#logic/tables/CmnTable';
import { role } from '../../core/accounts';
import { Deed, did } from '../../deeds';
import { type Feature, ofPlayer, type Player, refuse } from '../../feature';
import { reward, take } from '../../goods';
import { settles, startFight } from '../../player/fights';
import { vipLevel } from '../../player/recharge';
import { triesOf, untried } from '../../tries';

const ResultCode = {
  level: 2,
  vip: 3,
  noSweeps: 4,
  beaten: 5,
  poor: 6,
  unknown: 7,
  notAtOnce: 8,
  stillFighting: 9,
  notBeaten: 11,
} as const;

/** Full life in messages, which use ten-thousandths. */
const WHOLE = 10_000;

export const ownBosses = ofPlayer(
  'ownBosses',
  {
    personal: untried,
    vip: untried,
    /** Bosses fought so far. `hpper` is the lowest life that a fight has left of them. */
    log: [] as { bosstype: number; bossindex: number; isdone: number; hpper: number }[],
  },
  (player, { personal, vip, log }) =>
    player.send('28.48', { dailysweeptimes: personal.used, vipbosssweeptimes: vip.used, log }),
);

const sweeps = (player: Player, type: number) => {
  const { personal, vip } = ownBosses(player);
  return triesOf(player, type === OwnBoss.VIP ? vip : personal, bossSweeps(type));
};

/**
 * Rows are found by index, with one column per type. Either may be missing, so callers check the
 * result.
 */
const rowOf = (type: number, index: number) => GetLB('vipboss_cp').find(index)?.[type];
type Boss = NonNullable<ReturnType<typeof rowOf>>;

/**
 * Adds an entry at full life on first contact. The entry returned is the saved one, so callers
 * change it in place.
 */
function logEntryOf(player: Player, { type, id }: Boss) {
  const { log } = ownBosses(player);
  const known = log.find(({ bosstype, bossindex }) => bosstype === type && bossindex === id);
  if (known) return known;
  log.push({ bosstype: type, bossindex: id, isdone: 0, hpper: WHOLE });
  return log.at(-1)!;
}

function fight(player: Player, boss: Boss) {
  // Asking for the entry logs the boss before the fight; the outcome is written only when the
  // fight is settled.
  if (logEntryOf(player, boss).isdone) refuse(ResultCode.beaten);
  const { type, id: index, insID } = boss;
  startFight(player, insID, { busy: ResultCode.stillFighting, data: { type, index } });
  did(player, Deed.BOSS);
}

for (const mapType of [InsMapType.IMT_BossGeren, InsMapType.IMT_BossVip]) {
  settles(mapType, (player, { win, left, data: { type, index } }) => {
    const boss = rowOf(type, index);
    const met = boss && logEntryOf(player, boss);
    // The boss may have been beaten for ingots before this fight was claimed.
    if (!met || met.isdone) return '';
    // Takes the first value of the second list; if it's missing, the boss counts as unhurt.
    const [, [life = 1]] = left;
    // Rounded up, so that a survivor doesn't show 0: a life of 0.00001 gives 1. The lowest value
    // stays: after 3000, a fight that leaves 0.42371 gives 4238 and changes nothing.
    met.hpper = win ? 0 : Math.min(met.hpper, Math.ceil(life * WHOLE));
    met.isdone = Number(win);
    return win ? boss.rwd : '';
  });
}

function sweep(player: Player, boss: Boss) {
  if (!logEntryOf(player, boss).isdone) refuse(ResultCode.notBeaten);
  // A sweep gives `cleanrwd` and leaves the entry as it is, so only the daily attempts limit it.
  sweeps(player, boss.type).use(ResultCode.noSweeps);
  did(player, Deed.BOSS);
  reward(player, boss.cleanrwd);
}

/** Beats a boss for ingots, without a fight. */
function kill(player: Player, boss: Boss) {
  const met = logEntryOf(player, boss);
  if (!boss.cleanabel) refuse(ResultCode.notAtOnce);
  if (met.isdone) refuse(ResultCode.beaten);
  // Paid before the entry changes, so that a player who is too poor doesn't get a beaten boss.
  take(player, boss.cleanCost, ResultCode.poor);
  // Same end state as a won fight, which lets the boss be swept from now on.
  Object.assign(met, { isdone: 1, hpper: 0 });
  did(player, Deed.BOSS);
  reward(player, boss.rwd);
}

const acts: Record<number, (player: Player, boss: Boss) => void> = {
  [OwnBossAsk.fight]: fight,
  [OwnBossAsk.sweep]: sweep,
  [OwnBossAsk.kill]: kill,
};

export const feature: Feature = {
  opensWith: FunctionID.FID_Boss,

  newDay(player) {
    // Only the sweeps start again; the log stays, so beaten bosses remain beaten.
    for (const type of Object.values(OwnBoss)) sweeps(player, type).renew();
  },

  requests: {
    '28.47'(player, { opttype, bossindex, bosstype }) {
      // The row comes first because all later checks need it. Level and VIP level apply to all
      // three acts, sweeps included.
      const boss = rowOf(bosstype, bossindex) ?? refuse(ResultCode.unknown);
      const act = acts[opttype] ?? refuse(ResultCode.unknown);
      if (role(player).level < boss.reqLev) refuse(ResultCode.level);
      if (vipLevel(player) < boss.reqVip) refuse(ResultCode.vip);
      act(player, boss);
      return { code: 0, parm1: opttype, parm2: bossindex, parm3: bosstype };
    },
  },
};
