/**
 * The guild's boss: members attack it one after the other, and its wounds stay until it is beaten.
 * Then prizes for the damage are mailed, and the next boss comes.
 */

import { AttrKind } from '#enmu/AttrKind';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalID } from '#enmu/GlobalID';
import { InsMapType } from '#enmu/InsMapType';
import { Resource } from '#enmu/item';
import {
  bossTries,
  cheerLevel,
  cheerPrice,
  cheerRate,
  cheerRow,
  forAttack,
  forKill,
} from '#logic/entity/guildBoss';
import { AFTERGLOW } from '#logic/entity/guildSealing';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import type { Given, stReturnClanBossDamageRank } from '#netData';
import { summed } from '#utils/pairs';
import { fullName, role } from '../../core/accounts';
import { addDamage, type Hurt } from '../../damage';
import { Deed, did } from '../../deeds';
import { type Feature, ofPlayer, ofWorld, type Player, refuse, type World } from '../../feature';
import { monstersOf, type Team } from '../../fight/teams';
import { reward, take } from '../../goods';
import { type Guild, guildIdOf, guildOf, guildWith, membersOf } from '../../guilds';
import { introduced } from '../../people';
import { fightNow, settles, startFight } from '../../player/fights';
import { teamOf } from '../../player/team';
import { sendPrizes } from '../../season';
import { triesOf, untried } from '../../tries';
import { credit, earn } from './donations';
import { tellNews } from './news';
import { GuildResultCode } from './results';
import { sealer } from './sealing';

/** Number of beaten bosses whose rankings are kept. */
const MAX_RANKINGS = 4;
const POINTS = 20;
/** The final blow also earns the reward of a normal attack. */
const forVictory = summed([...forAttack, ...forKill]);

/**
 * A finished hunt, kept for its ranking. It takes over the damage list of the hunt, which then
 * starts a new one.
 */
interface Beaten {
  boss: number;
  hurt: Hurt[];
  killer: Player['id'];
}
/**
 * State of one guild's hunt. While boss, lost and hurt begin anew with each boss, beaten lives on.
 */
interface Hunt {
  boss: number;
  /**
   * Damage dealt so far. Remaining life isn't stored, so that the table can change the boss's
   * maximum.
   */
  lost: number;
  hurt: Hurt[];
  beaten: Beaten[];
}

/**
 * Kept by guild ID. A guild has no entry until one of its members first deals damage.
 */
export const hunts = ofWorld('guildHunts', {} as Record<number, Hunt>);

const hunter = ofPlayer(
  'guildHunter',
  {
    /** The current guild. Other guilds have other bosses. */
    guild: 0,
    tries: untried,
    buffLev: 0,
    buffSec: 0,
    /** The last boss fought in person. Only that one can be swept. */
    fought: 0,
  },
  tellState,
);
const tries = (player: Player) => triesOf(player, hunter(player).tries, bossTries());
/**
 * Length of a cheer, in the same seconds as the world's clock.
 */
const cheerTime = () => GlobalID.getVal(GlobalID.EGF_CLANBOSS_BUFF_SEC);

function tellState(player: Player) {
  const guild = guildOf(player);
  // Here tries is the stored record, which hides the function of the same name.
  const { tries, buffLev, buffSec } = hunter(player);
  // Bosses are numbered from 1, so 0 tells the client that there is no guild and no boss.
  const index = guild ? huntOf(player.world, guild).boss : 0;
  player.send('6.45', { index, daily: tries.used, buy: tries.bought, buffLev, buffSec });
}

const bossRow = (boss: number): Row<'banghuiboss_cp'> => GetLB('banghuiboss_cp').getDetail(boss)!;

/**
 * Leaves out beaten on purpose, so that assigning the result to a hunt keeps its history. The
 * damage list must be a new array each time, because the old one now belongs to the ranking.
 */
const beginning = (boss: number) => ({ boss, lost: 0, hurt: [] });
/**
 * At least 1 life remains, even if the table has lowered the maximum below the damage dealt: with
 * a maximum of 1000 and 1200 lost, the result is 1, and the boss can still be fought.
 */
const lifeOf = ({ boss, lost }: Hunt) => Math.max(1, bossRow(boss).maxhp - lost);

/** The guild's current boss. It starts with the first one. */
function huntOf(world: World, guild: Guild): Hunt {
  // For reading only. A guild without an entry gets a temporary hunt that isn't stored, and
  // changes to it would be lost. Use ownHunt to change anything.
  const known = hunts(world)[guild.id];
  return known ?? { ...beginning(1), beaten: [] };
}
function ownHunt(player: Player, guild: Guild): Hunt {
  const { world } = player;
  const all = hunts(world);
  // Creates the entry if it is missing. That happens rarely, which makes it a cheap occasion for
  // clearing up.
  if (!all[guild.id]) {
    // Removes the data of dissolved guilds.
    for (const id of Object.keys(all).map(Number)) if (!guildWith(world, id)) delete all[id];
    all[guild.id] = { ...beginning(1), beaten: [] };
  }
  return all[guild.id]!;
}

// ---- attacks ------------------------------------------------------------------------------------

const instanceOf = (boss: number) => InsMapType.IMT_ClanBoss * 1000 + boss;

/** The player's line-up with a bonus from cheering, and the boss with its remaining life. */
function sidesOf(player: Player, hunt: Hunt) {
  const insid = instanceOf(hunt.boss);
  const { now } = player.world;
  // The two bonuses are added, not multiplied: 0.2 from cheering and 0.1 from sealing turn an
  // attack of 1000 into 1300. Both are compared with the present time, so expired ones drop out.
  const rate = cheerRate(hunter(player), now) + (sealer(player).strongUntil > now ? AFTERGLOW : 0);
  const foes: Team = monstersOf(insid);
  // Fighters take their life as a share of the maximum. A boss with 1000 life that has lost 250
  // starts at 0.75.
  const life = lifeOf(hunt) / bossRow(hunt.boss).maxhp;
  const own = teamOf(player, 0);
  const cheered = own.fighters.map((one) => ({
    ...one,
    attrs: one.attrs.map(({ type, value }) => ({
      type,
      value: type === AttrKind.ATAT_Attack ? Math.round(value * (1 + rate)) : value,
    })),
  }));
  // Line-up and monsters are copied with their changes, so the bonus and the wounds apply to this
  // fight alone.
  return {
    insid,
    own: { ...own, fighters: cheered },
    foes: { ...foes, fighters: foes.fighters.map((one) => ({ ...one, life })) },
  };
}

/** Applies the damage of a fight. It counts immediately, even if the player doesn't watch. */
function applyDamage(player: Player, guild: Guild, damage: number, win: boolean) {
  const hunt = ownHunt(player, guild);
  // Damage beyond the remaining life doesn't count. A blow of 500 against 300 life adds 300 to the
  // ranking, and the damages don't exceed the boss's life.
  const dealt = Math.min(damage, lifeOf(hunt));
  addDamage(hunt.hurt, player, dealt);
  hunt.lost += dealt;
  did(player, Deed.GUILD_BOSS);
  // The outcome of the fight decides whether the boss is beaten, not the sum of the damage.
  if (win) beat(player, guild, hunt);
}

/**
 * Runs once for each victory. It mails the prizes, files the ranking and then turns the same hunt
 * object over to the next boss.
 */
function beat(killer: Player, guild: Guild, hunt: Hunt) {
  const { world } = killer;
  const { boss, hurt } = hunt;
  const { desc: name } = bossRow(boss);
  const bands = GetLB('banghuibossrank_cp').where({ bossID: bossRow(boss).id });
  // A place gets the first band whose rank isn't below it, so the rows must be in ascending order.
  // With bands up to 1, 3 and 10, place 4 gets the last one and place 11 gets nothing.
  sendPrizes(
    hurt.map(({ id }) => world.player(id)),
    (place) => bands.find(({ rank }) => place <= rank)?.rwds ?? [],
    (place) => ({
      title: '公会首领奖励',
      text: `讨伐${name}，你的伤害是第${place}名。\n星象早说了，我忘了告诉你。\n玄机`,
    }),
  );
  tellNews(world, guild, `${role(killer).name}打倒了${name}`);
  const last = CmnTable.GetLBList('banghuiboss_cp').length;
  // The newest comes first, so cutting the list drops the oldest. rankingOf also relies on this
  // order.
  hunt.beaten = [{ boss, hurt, killer: killer.id }, ...hunt.beaten].slice(0, MAX_RANKINGS);
  // The last boss is followed by itself, with full life: with 10 rows, the numbers end 9, 10, 10.
  Object.assign(hunt, beginning(Math.min(boss + 1, last)));
  // The number of the boss has changed for the whole guild, not just for the one who beat it.
  for (const member of membersOf(world, guild)) tellState(member);
}

settles(InsMapType.IMT_ClanBoss, (player, { win }) => {
  // The points are given with the other goods, so they are only credited here.
  credit(player, POINTS);
  return win ? forVictory : forAttack;
});

function attack(player: Player, guild: Guild) {
  const hunt = huntOf(player.world, guild);
  const { insid, ...sides } = sidesOf(player, hunt);
  // The result is known as soon as the fight starts. The goods come later from the settling
  // function above, so they aren't given here.
  const { damage, win } = startFight(player, insid, {
    busy: GuildResultCode.STILL_FIGHTING,
    ...sides,
  });
  // Has to be set before the damage is applied. A victory moves the same hunt object on to the
  // next boss, which would then count as fought and could be swept unseen.
  hunter(player).fought = hunt.boss;
  applyDamage(player, guild, damage, win);
}

/** Attacks without showing the fight. */
function sweep(player: Player, guild: Guild) {
  const hunt = huntOf(player.world, guild);
  // A value of 0 matches no boss, so new members have to fight in person first. The same holds for
  // everyone after a new boss arrives.
  if (hunter(player).fought !== hunt.boss) refuse(GuildResultCode.FIGHT_FIRST);
  const { insid, ...sides } = sidesOf(player, hunt);
  const { damage, win } = fightNow(player, insid, sides);
  applyDamage(player, guild, damage, win);
  // No fight is shown and settled here, so the points and goods that settling would give are
  // handed out directly.
  credit(player, POINTS);
  reward(player, win ? forVictory : forAttack);
}

// ---- damage ranking -----------------------------------------------------------------------------

function rankingOf(world: World, guild: Guild, boss: number): Given<stReturnClanBossDamageRank> {
  // A guild that hasn't attacked yet yields an empty ranking with the first boss at full life.
  const hunt = huntOf(world, guild);
  const isNow = hunt.boss === boss;
  // The last boss can be beaten several times under the same number. The search then finds the
  // most recent victory, unless that boss is also the present one, whose ranking goes first.
  const past = hunt.beaten.find((one) => one.boss === boss);
  const infos = (isNow ? hunt.hurt : (past?.hurt ?? [])).flatMap(({ id, damage, best, last }) => {
    const player = world.player(id);
    // Players who can no longer be found are left out of the list.
    if (!player) return [];
    const { headId, bodyId, titleid } = introduced(player);
    const { sex, level } = role(player);
    const who = { szname: fullName(player), sex, lev: level, headId, bodyId, titleId: titleid };
    const killer = !isNow && past?.killer === id;
    return { ...who, damage, highestVal: best, dotime: last, ownerId: id, killer };
  });
  // A past boss is reported with 0 life. So is one that has no ranking at all, along with an empty
  // list.
  return { infos, bossId: boss, bosshp: isNow ? lifeOf(hunt) : 0, Ing: isNow };
}

const tellRanking = (player: Player, guild: Guild, boss: number) =>
  player.send('6.84', rankingOf(player.world, guild, boss));

export const feature: Feature = {
  opensWith: FunctionID.FID_CBoss,

  login(player) {
    const own = hunter(player);
    own.buffSec = player.world.endsWithin(own.buffSec, cheerTime());
  },
  newDay(player) {
    tries(player).renew();
  },

  changed(player, names) {
    // The hook runs for other changes too, and those must not affect the right to sweep.
    if (!names.includes('membership')) return;
    const guild = guildIdOf(player);
    // Changes of membership within the same guild keep the last boss fought.
    if (guild === hunter(player).guild) return;
    // The new guild's boss is another one, even if the number is the same.
    Object.assign(hunter(player), { guild, fought: 0 });
  },

  // Residents attack without a client: one attempt per call, and false when there is no guild or
  // no attempt left. They don't need to have fought the boss in person before.
  lives(resident) {
    const guild = guildOf(resident);
    if (!guild || !tries(resident).left) return false;
    tries(resident).count();
    const { insid, ...sides } = sidesOf(resident, huntOf(resident.world, guild));
    const { damage, win } = fightNow(resident, insid, sides);
    applyDamage(resident, guild, damage, win);
    // A resident gets no goods, so the points are earned here directly instead of being credited
    // beside a reward.
    earn(resident, POINTS);
    return true;
  },

  requests: {
    '6.46': (player, { battle }) => {
      const guild = guildOf(player) ?? refuse(GuildResultCode.NO_MEMBER);
      // Remembers the number before the attack. If the boss falls, the hunt has moved on by the
      // time the ranking is sent, and the player should see the boss just fought.
      const { boss } = huntOf(player.world, guild);
      tries(player).use(GuildResultCode.NO_ATTACKS_LEFT);
      if (battle) attack(player, guild);
      else sweep(player, guild);
      tellRanking(player, guild, boss);
      return undefined;
    },

    '6.58': (player) => {
      const own = hunter(player);
      const { now } = player.world;
      // The level depends on the present time as well as on the stored one, so price and next step
      // follow the bonus still in force.
      const level = cheerLevel(own, now);
      if (!guildOf(player)) refuse(GuildResultCode.NO_MEMBER);
      if (!cheerRow(level + 1)) refuse(GuildResultCode.CHEERED_MOST);
      // The bonus lasts less than a day, so it would be useless without an attack.
      if (!tries(player).left) refuse(GuildResultCode.NO_ATTACKS_LEFT);
      take(player, [[Resource.INGOTS, cheerPrice(level)]], GuildResultCode.NO_INGOTS);
      own.buffLev = level + 1;
      // Each cheer restarts the full duration for the whole bonus, not just for the added level.
      own.buffSec = now + cheerTime();
      return undefined;
    },

    '6.80'(player, { bossId }) {
      // Without a guild the request is ignored instead of refused.
      const guild = guildOf(player);
      if (guild) tellRanking(player, guild, bossId);
    },

    '6.85': (player) => {
      // Attempts can be bought by members only, as there would be no boss to use them on.
      if (!guildOf(player)) refuse(GuildResultCode.NO_MEMBER);
      tries(player).buy({
        none: GuildResultCode.NO_ATTACKS_FOR_SALE,
        poor: GuildResultCode.NO_INGOTS,
      });
      return undefined;
    },
  },
};
