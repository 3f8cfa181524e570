/**
 * Bounties: on some evenings all cities hunt wanted bosses together. Catching one brings out the
 * next. At the end, the players who dealt most damage are paid.
 */

import { FunctionID } from '#enmu/FunctionID';
import { VipAddTime } from '#enmu/type';
import {
  attacksOnBounties,
  BountyAsk,
  bountyDays,
  bountyHours,
  stageOn,
} from '#logic/entity/bosses';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type { Given, pbRewardBossUI, pbSyncRBInfoBattle2Game } from '#netData';
import { type Pair, pairsOf } from '#utils/pairs';
import { nextTime } from '../../calendar';
import { addDamage, type Hurt } from '../../damage';
import { Deed, did } from '../../deeds';
import {
  answeredBy,
  byKind,
  type Feature,
  ofPlayer,
  ofWorld,
  type Player,
  refuse,
  type World,
} from '../../feature';
import type { Outcome } from '../../fight/fight';
import { monstersOf } from '../../fight/teams';
import { give, itemsIn } from '../../goods';
import { introduced } from '../../people';
import { fightNow } from '../../player/fights';
import { privilege } from '../../player/recharge';
import { isOpen, serverDay } from '../../player/role';
import { seasonOf, sendPrizes } from '../../season';
import { triesOf, untried } from '../../tries';
import { announce } from '../notices';

const ResultCode = { closed: 1, noneLeft: 2 } as const;
const BuyCode = { NONE: 2, POOR: 3, NOBODY: 5 } as const;

const CAUGHT = 2561;
/**
 * Added to a boss's row id to get its fight instance: row 7 is fought in instance 46007.
 */
const FIRST_INSTANCE = 46_000;
const LISTED = 50;

/**
 * The group and sub pick the current boss's row. Catching a boss resets the lost life but not the
 * hurt list, which adds up damage over the whole evening.
 */
export const hunt = ofWorld('bounties', {
  group: 1,
  sub: 1,
  /** Damage dealt to the current boss. */
  lost: 0,
  hurt: [] as Hurt[],
});
const own = ofPlayer('bountyHunts', { attacks: untried }, (player, { attacks }) => {
  const { used, bought, since } = attacks;
  // Seconds until the next attack comes back. With a start at 1000, a wait of 600 and the clock at
  // 1300, 300 are left; an overdue one gives 0.
  const next = Math.max(0, since + (attackRule(player).back ?? 0) - player.world.now);
  player.send('31.3', {
    buytimes: bought,
    jointimes: used,
    lastchangetime: since,
    deltanext: used > bought ? next : 0,
  });
});

interface Attack {
  record: Outcome['record'];
  goods: Pair[];
  dealt: number;
}

/**
 * The rule depends on the player's current privilege, so it is worked out at each use instead of
 * being stored.
 */
const attackRule = (player: Player) =>
  attacksOnBounties(privilege(player, VipAddTime.VAT_RBBossBuyTime));
const attacks = (player: Player) => triesOf(player, own(player).attacks, attackRule(player));

// ---- schedule -----------------------------------------------------------------------------------

const evenings = seasonOf(
  'bounties',
  [
    { name: 'closed', ends: (began) => nextTime(began, [bountyHours()[0]!], bountyDays()) },
    { name: 'open', ends: (began) => nextTime(began, [bountyHours()[1]!]) },
  ],
  {
    open(world) {
      const groups = Math.max(
        ...CmnTable.GetLBList('rewardbossbase_cp').map(({ groupid }) => groupid),
      );
      // The group follows the server's age, up to the highest one in the table: with five groups,
      // stage 2 gives group 3, and stage 9 gives group 5.
      const group = Math.min(groups, stageOn(serverDay(world)) + 1);
      Object.assign(hunt(world), { group, sub: 1, lost: 0, hurt: [] });
      tellAll(world);
    },
    closed(world) {
      const bands = CmnTable.GetLBList('rewardbossrank_cp');
      sendPrizes(
        hunt(world).hurt.map(({ id }) => world.player(id)),
        (place) => pairsOf(bands.find(({ rank }) => place <= rank)?.prize ?? ''),
        (place) => ({
          title: '悬赏排名奖励',
          text: `今晚抓人，你的伤害是第${place}名。\n赏钱我守了一夜，一枚没动。\n招财`,
        }),
      );
      tellAll(world);
    },
  },
);
/**
 * Attacks, purchases and residents depend on this; the page can be read at any time.
 */
const isHunted = (world: World) => evenings.now(world).name === 'open';

/**
 * The group and sub must always name an existing row, as nothing here handles a missing one.
 */
const rowOf = (world: World) => {
  const { group: groupid, sub: subgroupid } = hunt(world);
  return GetLB('rewardbossbase_cp').where({ groupid, subgroupid })[0]!;
};
/**
 * Never below 1: a boss stays in the hunt until a fight is won, even if the damage already adds up
 * to its full life.
 */
const lifeOf = (world: World) => Math.max(1, rowOf(world).maxhp - hunt(world).lost);

const stateOf = (world: World): Given<pbSyncRBInfoBattle2Game> => ({
  season: evenings.now(world).season + 1,
  state: Number(isHunted(world)),
  bossgroupindex: hunt(world).group,
  bosssubgroupindex: hunt(world).sub,
  currenthp: lifeOf(world),
});
function tellAll(world: World) {
  for (const player of world.online) player.send('31.4', stateOf(world));
}

// ---- attacks ------------------------------------------------------------------------------------

/**
 * Fights the current boss. The damage counts immediately, even if the player doesn't watch the
 * fight.
 */
function attack(player: Player): Attack {
  const { world } = player;
  const { id, maxhp, fightprize, killprize } = rowOf(world);
  const insid = FIRST_INSTANCE + id;
  const foes = monstersOf(insid);
  // Fighters take their life as a share of the full one: 600 left of 1000 gives 0.6. Each fighter
  // of the team starts with that same share, on copies, so the result of monstersOf isn't changed.
  const life = lifeOf(world) / maxhp;
  const wounded = { ...foes, fighters: foes.fighters.map((one) => ({ ...one, life })) };
  const { damage, win, record } = fightNow(player, insid, { foes: wounded });
  // Damage beyond the remaining life doesn't count: a hit of 500 on a boss with 300 left adds 300
  // to the ranking. This has to be read before the lost life grows below.
  const dealt = Math.min(damage, lifeOf(world));
  addDamage(hunt(world).hurt, player, dealt);
  hunt(world).lost += dealt;
  did(player, Deed.BOSS);
  const goods = [...pairsOf(fightprize), ...(win ? pairsOf(killprize) : [])];
  give(player, goods);
  // This comes after the damage is booked, because it moves the hunt to another boss and sets the
  // lost life back to 0. Done earlier, the damage would be taken from the next boss.
  if (win) caught(player);
  return { record, goods, dealt };
}

/** Continues with the next boss, or restarts with the first one. */
function caught(player: Player) {
  const { world } = player;
  const { group, sub } = hunt(world);
  // Announced before the hunt moves on, since rowOf reads the current boss.
  announce(player, CAUGHT, {
    nParam: [monstersOf(FIRST_INSTANCE + rowOf(world).id).fighters[0]!.template],
  });
  const hasNext = GetLB('rewardbossbase_cp').where({ groupid: group, subgroupid: sub + 1 }).length;
  // If sub 3 is caught and the group has no sub 4, the hunt returns to sub 1 of the same group.
  Object.assign(hunt(world), { sub: hasNext ? sub + 1 : 1, lost: 0 });
  tellAll(world);
}

function pageFor(player: Player): Given<pbRewardBossUI> {
  const { world, id } = player;
  const { hurt } = hunt(world);
  // Players who can't be found are left out of the list, but still count when the own rank is
  // worked out below.
  const players = hurt.slice(0, LISTED).flatMap(({ id, damage }) => {
    const one = world.player(id);
    return one ? [{ simpleinfo: introduced(one), damage }] : [];
  });
  // Without any damage the index is -1, which is also sent as the rank, with a damage of 0.
  // Otherwise ranks start at 1, and they reach beyond the listed 50.
  const index = hurt.findIndex((one) => one.id === id);
  return {
    thecode: 0,
    onlyid: id,
    svrinfo: stateOf(world),
    rankdata: { players },
    damage: hurt[index]?.damage ?? 0,
    rank: index < 0 ? index : index + 1,
  };
}

export const feature: Feature = {
  opensWith: FunctionID.FID_RewardBoss,
  phases: { bounties: evenings.next },
  tick(world) {
    evenings.goOn(world);
    // Reading `left` adds attacks that are due, while players watch the countdown.
    for (const player of world.inTurn) void attacks(player).left;
  },
  newDay(player) {
    attacks(player).renew();
  },
  atLogin: { '31.4': ({ world }) => stateOf(world) },

  lives(resident) {
    const isReady = isHunted(resident.world) && isOpen(resident, FunctionID.FID_RewardBoss);
    if (!isReady || !attacks(resident).left) return false;
    // The check above has made sure that an attack is left, so it is simply counted here. The
    // result of the fight is dropped, as nobody watches it.
    attacks(resident).count();
    attack(resident);
    return true;
  },

  requests: {
    '31.6': byKind('querytype', {
      [BountyAsk.page]: answeredBy('31.7', 'thecode', pageFor),
      [BountyAsk.attack]: answeredBy('31.11', 'thecode', (player) => {
        if (!isHunted(player.world)) refuse(ResultCode.closed);
        // The attack is used up before the fight, so a player without any left is refused before
        // the boss loses life.
        attacks(player).use(ResultCode.noneLeft);
        const { record: rec, goods, dealt: damageval } = attack(player);
        return { thecode: 0, onlyid: player.id, rec, infos: itemsIn(goods), damageval };
      }),
      [BountyAsk.buy]: answeredBy('31.13', 'thecode', (player) => {
        if (!isHunted(player.world)) refuse(BuyCode.NOBODY);
        attacks(player).buy({ none: BuyCode.NONE, poor: BuyCode.POOR });
        return { thecode: 0 };
      }),
    }),
  },
};
