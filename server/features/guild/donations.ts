/**
 * Members donate copper or ingots to their guild a few times a day. The guild receives funds, and
 * they receive points.
 */

import { FunctionID } from '#enmu/FunctionID';
import { Resource } from '#enmu/item';
import { VipAddTime } from '#enmu/type';
import { type Donation, donationsAt, PRESTIGE, yieldOf } from '#logic/entity/donations';
import { weekOf } from '../../calendar';
import { role } from '../../core/accounts';
import { Deed, did } from '../../deeds';
import { type Feature, ofPlayer, type Player, refuse } from '../../feature';
import { give, showGot, take } from '../../goods';
import { type Guild, guildOf } from '../../guilds';
import { privilege } from '../../player/recharge';
import { addFunds, giftsThisWeek } from './home';
import { tellNews } from './news';
import { GuildResultCode } from './results';

/** Guild points as a resource in prices. */
export const POINTS = 6;

const today = ofPlayer(
  'donations',
  { times: 0, copper: 0, last: 0 },
  (player, { times, copper, last }) =>
    player.send('6.90', { nTimes: times, nTimesGold: copper, nOldType: last }),
);

/** Points that a player has earned for the current guild. */
const merits = ofPlayer('merits', { guild: 0, all: 0, today: 0, day: 0 });

export function meritsOf(player: Player): { all: number; today: number } {
  const { guild, all, today, day } = merits(player);
  if (guild !== guildOf(player)?.id) return { all: 0, today: 0 };
  // Other players can see this before the member's day has begun.
  return { all, today: day === player.world.today ? today : 0 };
}

/** Gives points to a member for helping the guild. */
export function earn(player: Player, points: number) {
  give(player, [[POINTS, points]]);
  credit(player, points);
}
/** Credits points that are given with other goods. */
export function credit(player: Player, points: number) {
  const id = guildOf(player)?.id ?? 0;
  const own = merits(player);
  const { today: day } = player.world;
  if (own.guild !== id) Object.assign(own, { guild: id, all: 0, today: 0 });
  if (own.day !== day) Object.assign(own, { today: 0, day });
  own.all += points;
  own.today += points;
}

const hasLeft = (player: Player) =>
  today(player).times < privilege(player, VipAddTime.VAT_JuanXian);

/** Applies a donation that was paid. */
function given(player: Player, guild: Guild, donation: Donation) {
  const { world } = player;
  const { kind, cost, funds, points, scrolls } = donation;
  const own = today(player);
  own.times++;
  own.last = kind;
  if (kind === Resource.COPPER) own.copper++;
  else tellNews(world, guild, `${role(player).name}捐了${cost}元宝`);
  guild.gifts = { week: weekOf(world.today), count: giftsThisWeek(world, guild) + 1 };
  earn(player, points);
  if (scrolls) give(player, [[PRESTIGE, scrolls]]);
  addFunds(world, guild, funds);
  did(player, Deed.DONATION);
}

export const feature: Feature = {
  opensWith: FunctionID.FID_Clan,

  newDay(player) {
    Object.assign(today(player), { times: 0, copper: 0, last: 0 });
  },

  lives(resident) {
    const guild = guildOf(resident);
    if (!guild || !hasLeft(resident)) return false;
    given(resident, guild, donationsAt(guild.level)[0]!);
    return true;
  },

  requests: {
    '6.42': (player, { nType }) => {
      const guild = guildOf(player) ?? refuse(GuildResultCode.NO_MEMBER);
      const donation = donationsAt(guild.level).find(({ kind }) => kind === nType) ?? refuse(0);
      if (!hasLeft(player)) refuse(GuildResultCode.NO_GIFTS_LEFT);
      const { NO_COPPER, NO_INGOTS } = GuildResultCode;
      const isCopper = nType === Resource.COPPER;
      take(player, [[nType, donation.cost]], isCopper ? NO_COPPER : NO_INGOTS);
      given(player, guild, donation);
      showGot(player, yieldOf(donation));
      return undefined;
    },
  },
};
