/**
 * Bosses shared by all players: three that the whole city fights, and one that is fought for
 * places. They keep their wounds until they fall. Some hours later they return, as strong as
 * players are by then.
 */

import { FunctionID } from '#enmu/FunctionID';
import { GlobalID } from '#enmu/GlobalID';
import { InsMapType } from '#enmu/InsMapType';
import { attacksOn, BossAsk, BossCode, BossForAll, stageOn } from '#logic/entity/bosses';
import { GetLB } from '#logic/tables/CmnTable';
import type { Given, pbReturnBossDamageRank, pbSyncBossInfo } from '#netData';
import { pairsOf } from '#utils/pairs';
import { fullName, role } from '../../core/accounts';
import { addDamage, type Hurt } from '../../damage';
import { Deed, did } from '../../deeds';
import { type Feature, ofPlayer, ofWorld, type Player, refuse, type World } from '../../feature';
import { monstersOf } from '../../fight/teams';
import { oneOf } from '../../luck';
import { introduced } from '../../people';
import { fightNow, settles, startFight } from '../../player/fights';
import { isOpen, serverDay } from '../../player/role';
import { sendPrizes } from '../../season';
import { triesOf, untried } from '../../tries';

/** Number of bosses of each type at a time. */
const BOSS_COUNTS: Record<number, number> = { [BossForAll.WORLD]: 3, [BossForAll.MANY]: 1 };
const BEST = 3;
/** As many as there are places with a prize. */
const LISTED = 100;

/**
 * One boss as it is saved. `index` holds both stage and place: with three bosses per stage, stage
 * 2 and place 1 give 2 * 3 + 1 = 7, and the row is found under `type * 1000 + 7`.
 */
interface Standing {
  type: number;
  index: number;
  /** Damage dealt so far, and the time of return once the boss has fallen. */
  lost: number;
  /**
   * Zero while the boss lives, so the code also tests it to tell whether the boss has fallen.
   */
  back: number;
  /**
   * The order is the ranking: the messages and the prizes take places from it without sorting.
   */
  hurt: Hurt[];
}

export const bossesForAll = ofWorld('bossesForAll', { all: [] as Standing[] });

const hunts = ofPlayer(
  'bossHunts',
  { world: untried, many: untried, lastMany: 0 },
  (player, { world, many, lastMany }) => {
    // World bosses have no pause between attacks, so they report 0 as the last fight.
    const told = (bosstype: number, { used, bought }: typeof world, dwlastfighttick = 0) => ({
      bosstype,
      dailychallengecount: used,
      dailybuycount: bought,
      dwlastfighttick,
    });
    const infos = [told(BossForAll.WORLD, world), told(BossForAll.MANY, many, lastMany)];
    player.send('28.33', { infos });
  },
);

/**
 * Attempts are kept per type, not per boss: the three world bosses share one count.
 */
const attacks = (player: Player, type: number) => {
  const { world, many } = hunts(player);
  return triesOf(player, type === BossForAll.MANY ? many : world, attacksOn(type));
};

// ---- current bosses -----------------------------------------------------------------------------

const rowOf = ({ type, index }: Pick<Standing, 'type' | 'index'>) =>
  GetLB('bossinfo_cp_utf8').getDetail(type * 1000 + index)!;
/**
 * A boss falls by a won fight, not by its lost life, so it keeps at least 1 until `back` is set.
 * With 1000 lost of 1000 and `back` still 0 this gives 1.
 */
const lifeOf = (boss: Standing) => (boss.back ? 0 : Math.max(1, rowOf(boss).hpMax - boss.lost));

/** Brings back bosses that are due, with the strength meant for this day. */
function respawn(world: World) {
  const { now } = world;
  for (const [kind, count] of Object.entries(BOSS_COUNTS)) {
    const type = Number(kind);
    const known = bossesForAll(world).all.filter((boss) => boss.type === type);
    // Rows come in groups of `count`, one group per stage: twelve rows for three bosses make four
    // stages, and later days stay at the last, stage 3.
    const stages = GetLB('bossinfo_cp_utf8').where({ type }).length / count;
    const stage = Math.min(stages - 1, stageOn(serverDay(world)));
    for (let place = 1; place <= count; place++) {
      // Matches by place, whatever the stage: index 7 of three gives (7 - 1) % 3 = 0, which is
      // place 1. A new stage thus takes over the old entry instead of adding a fourth boss.
      const old = known.find(({ index }) => (index - 1) % count === place - 1);
      // Built anew for each place, so that no two bosses share a `hurt` list. It replaces an old
      // entry only when `back` is due; a living boss keeps its index and wounds even if the stage
      // has moved on.
      const fresh = { type, index: stage * count + place, lost: 0, back: 0, hurt: [] };
      if (!old) bossesForAll(world).all.push(fresh);
      else if (old.back && old.back <= now) Object.assign(old, fresh);
      else old.back = world.endsWithin(old.back, rowOf(old).bossRefreshTime);
    }
  }
}

function stateOf(world: World, type: number): Given<pbSyncBossInfo> {
  const all = bossesForAll(world).all.filter((boss) => boss.type === type);
  return {
    bossInfos: all.map((boss) => ({
      bosstype: type,
      bossindex: boss.index,
      relievetick: boss.back,
      nowHP: lifeOf(boss),
      toprank: boss.hurt.slice(0, BEST).flatMap(({ id, damage }) => {
        const player = world.player(id);
        return player ? [{ playername: fullName(player), damageval: damage }] : [];
      }),
    })),
  };
}

function rankingOf(player: Player, boss: Standing): Given<pbReturnBossDamageRank> {
  const { type: bosstype, index: bossindex, hurt } = boss;
  const cellinfos = hurt.slice(0, LISTED).flatMap(({ id, damage, last }) => {
    const person = player.world.player(id);
    if (!person) return [];
    const { headId: headid, headframeid: frameid, bodyId: bodyid } = introduced(person);
    const looks = { headid, frameid, bodyid };
    return [
      {
        playeronlyid: id,
        playername: fullName(person),
        ...looks,
        damageval: damage,
        updatetick: last,
      },
    ];
  });
  // Searched in the whole list, so that players beyond the hundredth place see their damage too.
  const mydamage = hurt.find(({ id }) => id === player.id)?.damage ?? 0;
  return { bosstype, bossindex, mydamage, cellinfos };
}

// ---- attacks ------------------------------------------------------------------------------------

/** The boss with its remaining life. */
function foesOf(boss: Standing) {
  const { insID, hpMax } = rowOf(boss);
  const foes = monstersOf(insID);
  // A share of the full life, given to every fighter of the boss's team: 250 lost of 1000 leaves
  // 0.75.
  const life = lifeOf(boss) / hpMax;
  return { ...foes, fighters: foes.fighters.map((one) => ({ ...one, life })) };
}

/** Applies the damage of a fight. It counts immediately, even if the player doesn't watch. */
function applyDamage(player: Player, boss: Standing, damage: number, win: boolean) {
  // Capped before `lost` and `back` change, as `lifeOf` depends on both: a hit of 100 on a boss
  // with 40 left counts as 40.
  const dealt = Math.min(damage, lifeOf(boss));
  addDamage(boss.hurt, player, dealt);
  boss.lost += dealt;
  did(player, Deed.BOSS);
  if (!win) return;
  // `hurt` stays until the boss returns, so the ranking can still be asked for after its fall.
  boss.back = player.world.now + rowOf(boss).bossRefreshTime;
  if (boss.type === BossForAll.MANY) payPlaces(player.world, boss);
}

function payPlaces(world: World, boss: Standing) {
  // `rank` is the last place of a band, and the first match wins, so rows must ascend. With ranks
  // 1, 3 and 10, place 2 gets the row of 3, and place 11 gets nothing.
  const bands = GetLB('mbossrank_cp').where({ bossIndex: boss.index });
  sendPrizes(
    boss.hurt.map(({ id }) => world.player(id)),
    (place) => bands.find(({ rank }) => place <= rank)?.rwds ?? [],
    (place) => ({
      title: '多人首领奖励',
      text: `${rowOf(boss).name}走了，你的伤害是第${place}名。\n他问哪座山是他的，我说都不是。\n熊力`,
    }),
  );
}

function attack(player: Player, boss: Standing) {
  const { insID, needLevel } = rowOf(boss);
  const isMany = boss.type === BossForAll.MANY;
  const pause = GlobalID.getVal(GlobalID.EGF_DUORENBOSS_CHALLENGE_CD);
  if (boss.back) refuse(BossCode.dead);
  if (role(player).level < needLevel) refuse(BossCode.level);
  if (isMany && player.world.isRecent(hunts(player).lastMany, pause)) refuse(BossCode.tooSoon);
  attacks(player, boss.type).use(BossCode.noAttacks);
  const { type, index } = boss;
  const sides = { foes: foesOf(boss), data: { type, index } };
  const { damage, win } = startFight(player, insID, { busy: BossCode.stillFighting, ...sides });
  if (isMany) hunts(player).lastMany = player.world.now;
  applyDamage(player, boss, damage, win);
}

for (const mapType of [InsMapType.IMT_WordBoss, InsMapType.IMT_DuoRenBoss]) {
  // Damage was counted when the fight began, so only awards are left to give. They follow the type
  // and index of the fight, even if another stage's boss has taken the place since.
  settles(mapType, (_player, { win, data }) => {
    const { fightAwards = [], killAwards = [] } = rowOf(data);
    return [...pairsOf(fightAwards), ...(win ? pairsOf(killAwards) : [])];
  });
}

const functionOf = (type: number) =>
  type === BossForAll.MANY ? FunctionID.FID_MBoss : FunctionID.FID_WBoss;

export const feature: Feature = {
  opensWith: FunctionID.FID_WBoss,

  tick: respawn,
  newDay(player) {
    // `lastMany` isn't reset, so a pause runs on past midnight.
    for (const type of Object.values(BossForAll)) attacks(player, type).renew();
  },

  lives(resident) {
    const waiting = bossesForAll(resident.world).all.filter((boss) => {
      const isReady = !boss.back && role(resident).level >= rowOf(boss).needLevel;
      return isReady && attacks(resident, boss.type).left > 0;
    });
    if (!waiting.length) return false;
    const boss = oneOf(waiting);
    // `left` was checked above, so the attempt is counted without a code for refusal.
    attacks(resident, boss.type).count();
    const { damage, win } = fightNow(resident, rowOf(boss).insID, { foes: foesOf(boss) });
    applyDamage(resident, boss, damage, win);
    return true;
  },

  requests: {
    '28.30'(player, { opttype, bosstype: type, bossindex }) {
      const { world } = player;
      if (!BOSS_COUNTS[type]) refuse(BossCode.unknown);
      if (!isOpen(player, functionOf(type))) refuse(BossCode.closed);
      if (opttype === BossAsk.buy) {
        // One living boss of the type is enough, because attempts aren't tied to a boss.
        const isThere = bossesForAll(world).all.some((one) => one.type === type && !one.back);
        if (!isThere) refuse(BossCode.dead);
        attacks(player, type).buy({ none: BossCode.noneForSale, poor: BossCode.poor });
        return BossCode.bought;
      }
      if (opttype !== BossAsk.state) {
        const { all } = bossesForAll(world);
        const boss = all.find((one) => one.type === type && one.index === bossindex);
        if (!boss) refuse(BossCode.unknown);
        if (opttype === BossAsk.ranking) {
          player.send('28.32', rankingOf(player, boss));
          return undefined;
        }
        // The state that follows already holds the damage of this attack.
        attack(player, boss);
      }
      player.send('28.31', stateOf(world, type));
      return undefined;
    },
  },
};
