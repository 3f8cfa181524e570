/**
 * Joining guilds: players found one or apply to others, and officers accept applicants or advertise
 * in the chat.
 */

import { ChatDefine } from '#enmu/chat';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { GetLB } from '#logic/tables/CmnTable';
import type { Given, stClanSynopsis, stClanSynopsisForApply, stInviteMsg } from '#netData';
import { linkStr, RichTextUtils } from '#utils/RichTextUtils';
import { StrUtils } from '#utils/StrUtils';
import { fullName, role } from '../../core/accounts';
import { type Feature, ofPlayer, type Player, refuse, type World } from '../../feature';
import { take } from '../../goods';
import {
  found,
  type Guild,
  guildOf,
  guilds,
  guildWith,
  isFull,
  join,
  leaderOf,
  membersOf,
  roomIn,
} from '../../guilds';
import { introduced } from '../../people';
import { bestPower } from '../../player/lineUps';
import { vipLevel } from '../../player/recharge';
import { say } from '../chat';
import { announce } from '../notices';
import { checkNotice, guildPower, isOfficer, tellMembers } from './home';
import { tellNews } from './news';
import { GuildResultCode } from './results';
import { tellDecision } from './words';

const NAME = /^[一-龥]{1,10}$/;
const FOUNDED = 30;
const MAX_APPLICATIONS = 5;
/** Type of "6.1" that changes nothing but the list of guilds in which the player has applied. */
const IS_DECLINED = 0;
const MAX_APPLICANTS = 100;
const LINK = '#ffb36b';

/**
 * Ids of global values: the wait after leaving a guild, and the limit and prices of advertisements.
 */
const WAIT = 24;
const POSTS = { aDay: 170, price: 171, more: 172 };

/**
 * `left` counts how often the player has left a guild voluntarily, `leftAt` is the time of the last
 * one.
 */
const moves = ofPlayer('guildMoves', { left: 0, leftAt: 0, posts: 0 });

export const timesLeft = (player: Player): number => moves(player).left;
export const postsToday = (player: Player): number => moves(player).posts;

/** Records that a player has left a guild voluntarily, which delays joining the next one. */
export function noteLeaving(player: Player) {
  const own = moves(player);
  own.left++;
  own.leftAt = player.world.now;
}

// ---- list of guilds -----------------------------------------------------------------------------

/** Guilds in the player's zone, best first. */
function guildsNear(player: Player): Guild[] {
  const { zone } = role(player);
  const near = guilds(player.world).all.filter((guild) => guild.zone === zone);
  return near.sort((one, other) => other.level - one.level || other.funds - one.funds);
}

function summary(world: World, guild: Guild): Given<stClanSynopsis> {
  const leader = leaderOf(world, guild);
  return {
    strClanName: guild.name,
    strClanMasterName: leader ? fullName(leader) : '',
    clanLevel: guild.level,
    clanMember: guild.members.length,
    clanMemberMax: roomIn(guild),
    scoreVal: guildPower(world, guild),
    clanID: guild.id,
  };
}

const offerTo = (player: Player, guild: Guild): Given<stClanSynopsisForApply> => ({
  ClanInfo: summary(player.world, guild),
  apply: player.id in guild.applicants,
  combatLimit: guild.asks.might,
  levLimit: guild.asks.level,
});

function tellGuilds(player: Player, notFull = false) {
  const { world } = player;
  const near = guildsNear(player).filter((guild) => !notFull || !isFull(guild));
  if (guildOf(player)) {
    const infos = near.map((guild) => summary(world, guild));
    player.send('6.4', { infos: infos.sort((one, other) => other.scoreVal! - one.scoreVal!) });
  } else
    player.send('6.5', { ClanMsg: openFirst(player, near).map((guild) => offerTo(player, guild)) });
}

/** Lists guilds that would accept the player first. */
function openFirst(player: Player, near: readonly Guild[]): Guild[] {
  const isClosed = (guild: Guild) => !!requirementError(player, guild);
  return [...near.filter((guild) => !isClosed(guild)), ...near.filter(isClosed)];
}

// ---- applications -------------------------------------------------------------------------------

export const applicantsOf = (world: World, guild: Guild): Player[] =>
  Object.keys(guild.applicants).flatMap((id) => world.player(id) ?? []);

function applicantsFor(player: Player): { msg: Given<stInviteMsg>[] } {
  const guild = isOfficer(player) ? guildOf(player) : undefined;
  if (!guild) return { msg: [] };
  const msg = applicantsOf(player.world, guild).map((applicant) => {
    const { headId, headframeid } = introduced(applicant);
    return {
      dwHour: guild.applicants[applicant.id]!,
      scoreVal: bestPower(applicant),
      szInviteName: fullName(applicant),
      headId,
      onlyid: applicant.id,
      level: role(applicant).level,
      headframe: headframeid,
    };
  });
  return { msg };
}

const officersOf = (world: World, guild: Guild) => membersOf(world, guild).filter(isOfficer);

function removeApplicant(world: World, guild: Guild, applicant: Player) {
  delete guild.applicants[applicant.id];
  for (const officer of officersOf(world, guild)) officer.send('6.37', { onlyId: applicant.id });
}

/** Removes a player's applications to all guilds, because one has been found. */
function removeApplications(player: Player) {
  const { world } = player;
  for (const guild of guilds(world).all)
    if (player.id in guild.applicants) removeApplicant(world, guild, player);
}

function addMember(player: Player, guild: Guild) {
  const { world } = player;
  removeApplications(player);
  join(player, guild);
  tellNews(world, guild, `${role(player).name}进门了，加双筷子`);
  tellMembers(world, guild);
  // The guild may already have signed up for the war.
  player.resend('31.51');
}

/** Accepts an applicant, who has been waiting and must be notified. */
export function admit(player: Player, guild: Guild) {
  addMember(player, guild);
  tellDecision(player, guild, 'takenIn');
}

export function decline(player: Player, guild: Guild) {
  removeApplicant(player.world, guild, player);
  player.send('6.1', { btType: IS_DECLINED });
  tellDecision(player, guild, 'refused');
}

/** Refuses players who have a guild, or have just left one. */
function checkFree(player: Player, code: number) {
  if (guildOf(player)) refuse(code);
  if (player.world.isRecent(moves(player).leftAt, GlobalID.getVal(WAIT))) {
    refuse(GuildResultCode.TOO_EARLY);
  }
}

/** Error code if a player doesn't meet a guild's requirements, regardless of other applicants. */
function requirementError(player: Player, guild: Guild): number | undefined {
  if (isFull(guild)) return GuildResultCode.FULL;
  if (role(player).level < guild.asks.level) return GuildResultCode.LEVEL_TOO_LOW;
  if (bestPower(player) < guild.asks.might) return GuildResultCode.TOO_WEAK;
  return undefined;
}

/** Error code if a player can't apply to a guild now. */
export function applicationError(player: Player, guild: Guild): number | undefined {
  const { asks, applicants } = guild;
  if (player.id in applicants) return GuildResultCode.APPLIED_BEFORE;
  const unfit = requirementError(player, guild);
  if (unfit) return unfit;
  const pending = guilds(player.world).all.filter((one) => player.id in one.applicants);
  const isCrowded = Object.keys(applicants).length >= MAX_APPLICANTS;
  if (!asks.approval || (pending.length < MAX_APPLICATIONS && !isCrowded)) return undefined;
  return GuildResultCode.TOO_MANY_APPLICATIONS;
}

/**
 * Joins a guild that requires no approval, or applies to it. Returns whether the player has joined.
 */
export function apply(player: Player, guild: Guild): boolean {
  if (!guild.asks.approval) {
    addMember(player, guild);
    return true;
  }
  guild.applicants[player.id] = player.world.now;
  for (const officer of officersOf(player.world, guild)) officer.resend('6.8');
  return false;
}

/** The guild and the applicant on whom an officer decides. */
function findApplicant(player: Player, id: Player['id']) {
  const guild = guildOf(player) ?? refuse(GuildResultCode.NO_MEMBER);
  if (!isOfficer(player)) refuse(GuildResultCode.MAY_NOT_ADMIT);
  const applicant = player.world.player(id);
  if (!applicant || !(id in guild.applicants)) refuse(GuildResultCode.APPLICATION_GONE);
  return { guild, applicant };
}

// ---- founding -----------------------------------------------------------------------------------

function checkName(world: World, name: string) {
  if (!NAME.test(name)) refuse(GuildResultCode.NAME_LENGTH);
  if (StrUtils.StrBanned(name)) refuse(GuildResultCode.NAME_BANNED);
  if (guilds(world).all.some((guild) => guild.name === name)) refuse(GuildResultCode.NAME_TAKEN);
}

/** The highest level or power that a guild can ask for. */
const highest = (options: number) =>
  Math.max(...StrUtils.GetNumArr(GlobalID.getStrVal(options), '|'));

const asked = (approval: number, level: number, might: number) => ({
  approval: !!approval,
  level: Math.min(Math.max(1, level), highest(GameValue.guildLevels)),
  might: Math.min(Math.max(0, might), highest(GameValue.guildMights)),
});

export const feature: Feature = {
  opensWith: FunctionID.FID_Clan,

  atLogin: { '6.8': applicantsFor },
  newDay(player) {
    moves(player).posts = 0;
  },

  requests: {
    '6.2': (player, { szClanName: name, szNotice, ...limits }) => {
      checkFree(player, GuildResultCode.HAS_ONE_ALREADY);
      checkName(player.world, name);
      checkNotice(szNotice);
      const { reqVip, reqYB } = GetLB('clanbase_cp_utf8').getDetail(1)!;
      if (vipLevel(player) < Number(reqVip)) refuse(GuildResultCode.VIP_TOO_LOW);
      take(player, [[2, reqYB]], GuildResultCode.TOO_EXPENSIVE);
      const asks = asked(limits.bAuto, limits.levLimit, limits.scoreValLimit);
      removeApplications(player);
      found(player, { name, notice: szNotice.trim(), asks });
      player.resend('6.29');
      announce(player, FOUNDED, { szSrcName: [fullName(player), name] });
      return GuildResultCode.FOUNDED;
    },

    '6.3'(player, { notFull }) {
      tellGuilds(player, notFull);
    },
    '6.14'(player, { keystring }) {
      const found = guildsNear(player).filter(({ name }) => name.includes(keystring.trim()));
      player.send('6.22', { infos: found.map((guild) => offerTo(player, guild)) });
    },

    '6.6': (player, { clanID }) => {
      checkFree(player, GuildResultCode.HAS_GUILD);
      const guild =
        guildsNear(player).find(({ id }) => id === clanID) ?? refuse(GuildResultCode.NO_SUCH_GUILD);
      const fault = applicationError(player, guild);
      if (fault) refuse(fault);
      if (!apply(player, guild)) return GuildResultCode.APPLIED;
      // Players who applied by a link in the chat see no other confirmation.
      tellDecision(player, guild, 'takenIn');
      return undefined;
    },
    '6.30': (player, { clanID }) => {
      const guild = guildWith(player.world, clanID);
      if (!guild || !(player.id in guild.applicants)) refuse(GuildResultCode.NOT_APPLIED);
      removeApplicant(player.world, guild, player);
      return GuildResultCode.TAKEN_BACK;
    },

    '6.7'(player) {
      player.resend('6.8');
    },
    '6.9': (player, { onlyid }) => {
      const { guild, applicant } = findApplicant(player, onlyid);
      if (isFull(guild)) refuse(GuildResultCode.FULL_NOW);
      admit(applicant, guild);
      return undefined;
    },
    '6.34': (player, { onlyid }) => {
      const { guild, applicant } = findApplicant(player, onlyid);
      decline(applicant, guild);
      return undefined;
    },

    '6.51': (player, { _AutoType, level, combat }) => {
      const guild = guildOf(player) ?? refuse(GuildResultCode.NO_MEMBER);
      if (!isOfficer(player)) refuse(GuildResultCode.MAY_NOT_SET);
      guild.asks = asked(_AutoType, level, combat);
      player.resend('6.29');
      return GuildResultCode.SET;
    },

    '6.31': (player) => {
      const guild = guildOf(player) ?? refuse(GuildResultCode.NO_MEMBER);
      if (!isOfficer(player)) refuse(GuildResultCode.MAY_NOT_ADMIT);
      const own = moves(player);
      if (own.posts >= GlobalID.getVal(POSTS.aDay)) refuse(GuildResultCode.NO_POSTS_LEFT);
      const price = GlobalID.getVal(POSTS.price) + GlobalID.getVal(POSTS.more) * own.posts;
      take(player, [[2, price]], GuildResultCode.POST_TOO_EXPENSIVE);
      own.posts++;
      post(player, guild);
      return GuildResultCode.POSTED;
    },
  },
};

/** Posted as a system message, because links work only there. */
function post(player: Player, guild: Guild) {
  const name = RichTextUtils.escape(guild.name);
  const szChatMsg = `【${name}】招人，来喝茶吗？${linkStr('申请', `1?${guild.id}`, LINK)}`;
  say(player, ChatDefine.ChatDefine_GameSvr, { szChatMsg, dwSrcOnlyId: 0, szName: '' });
}
