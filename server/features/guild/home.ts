/**
 * A guild's page for its members: name, leader, level, funds and notice. Officers can change the
 * notice.
 */

import { FunctionID } from '#enmu/FunctionID';
import { GetLB } from '#logic/tables/CmnTable';
import type { Given, stCertSendClanMsgRet } from '#netData';
import { RichTextUtils } from '#utils/RichTextUtils';
import { StrUtils } from '#utils/StrUtils';
import { weekOf } from '../../calendar';
import { fullName } from '../../core/accounts';
import { type Feature, type Player, refuse, type World } from '../../feature';
import {
  type Guild,
  guildOf,
  jobOf,
  leaderOf,
  membersOf,
  roomIn,
  tellMembership,
} from '../../guilds';
import { bestPower } from '../../player/lineUps';
import { INVISIBLE } from '../chat';
import { tellNews } from './news';
import { GuildResultCode } from './results';

const MAX_NOTICE_LENGTH = 200;
/** More lines would cover the guild's page. */
const MAX_NOTICE_LINES = 8;
const BREAK = /\r\n|[\n-\r\u0085\u2028\u2029]/;

/** Total power of all members. */
export const guildPower = (world: World, guild: Guild): number =>
  membersOf(world, guild).reduce((sum, member) => sum + bestPower(member), 0);

export const isOfficer = (player: Player): boolean => !!jobOf(player);

const vicesOf = (world: World, guild: Guild) =>
  membersOf(world, guild).filter((one) => jobOf(one) === 1).length;

function seenBy(player: Player): Given<stCertSendClanMsgRet> {
  const guild = guildOf(player);
  if (!guild) return {};
  const { world } = player;
  const leader = leaderOf(world, guild);
  return {
    Clandb: {
      dwID: guild.id,
      szName: guild.name,
      dwLevel: guild.level,
      szNotice: guild.notice,
      i64CurrentExp: guild.funds,
      i64TotalExp: guild.funds,
      szCreatTime: guild.founded,
      AutoAgreeType: guild.asks.approval ? 1 : 0,
      nScoreValLimit: guild.asks.might,
      nLevLimit: guild.asks.level,
      weekconcnt: giftsThisWeek(world, guild),
    },
    nNowMember: guild.members.length,
    nMaxMember: roomIn(guild),
    nSMnum: vicesOf(world, guild),
    masterName: leader ? fullName(leader) : '',
    totalScoreVal: guildPower(world, guild),
  };
}

/** Number of donations since Monday. */
export function giftsThisWeek({ today }: World, { gifts }: Guild): number {
  return gifts.week === weekOf(today) ? gifts.count : 0;
}

/** Sends the guild's page to all members who are online. */
export function tellMembers(world: World, guild: Guild) {
  for (const member of membersOf(world, guild)) member.resend('6.29');
}

/** Adds funds, which may raise the guild's level. */
export function addFunds(world: World, guild: Guild, funds: number) {
  guild.funds += funds;
  while (guild.funds >= (GetLB('clanlev_cp').find(guild.level + 1)?.money4up ?? Infinity)) {
    guild.level++;
    tellNews(world, guild, `公会升到${guild.level}级，又添了一排板凳`);
  }
  tellMembers(world, guild);
}

/** Refuses notices that are empty, too long or banned, because all members read them. */
export function checkNotice(notice: string) {
  // Characters may arrive as entities, which count as what they stand for.
  const read = RichTextUtils.unescape(notice.trim());
  if (INVISIBLE.test(read)) refuse(GuildResultCode.NOTICE_EMPTY);
  // An emoji counts once, as in the input field.
  const { length } = [...read];
  const isTooLong = length > MAX_NOTICE_LENGTH || read.split(BREAK).length > MAX_NOTICE_LINES;
  if (isTooLong) refuse(GuildResultCode.NOTICE_TOO_LONG);
  if (StrUtils.StrBanned(read)) refuse(GuildResultCode.NOTICE_BANNED);
}

export const feature: Feature = {
  opensWith: FunctionID.FID_Clan,

  atLogin: { '6.29': seenBy },
  /** The number of donations may restart with the new week. */
  newDay: (player) => player.resend('6.29'),
  introduces: (player) => ({ clanname: guildOf(player)?.name ?? '' }),
  shows: (player) => ({ clanid: guildOf(player)?.id ?? 0 }),

  requests: {
    '6.28'(player) {
      player.resend('6.29');
      tellMembership(player);
    },
    '6.13': (player, { szNotice }) => {
      const guild = guildOf(player) ?? refuse(GuildResultCode.NO_MEMBER);
      if (!isOfficer(player)) refuse(GuildResultCode.NOTICE_NOT_ALLOWED);
      checkNotice(szNotice);
      guild.notice = szNotice.trim();
      tellMembers(player.world, guild);
      return GuildResultCode.NOTICE_CHANGED;
    },
  },
};
