/**
 * A guild's members: their list and ranks, and how they leave, are expelled or replace an absent
 * leader.
 */

import { ClanJobKind } from '#enmu/clan';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalID } from '#enmu/GlobalID';
import type { Given, simpleClanMember } from '#netData';
import { DAY } from '#utils/seconds';
import { fullName, role } from '../../core/accounts';
import { answeredBy, type Feature, type Player, refuse, type World } from '../../feature';
import { take } from '../../goods';
import {
  type Guild,
  guildOf,
  jobOf,
  leaderOf,
  leave,
  memberSince,
  membersOf,
  setJob,
} from '../../guilds';
import { introduced, isHere, lastHere } from '../../people';
import { bestPower } from '../../player/lineUps';
import { isHelping } from '../escort/road';
import { ResultCode } from '../guildWar/results';
import { isAtWar } from '../guildWar/war';
import { shownVipLevel } from '../settings';
import { meritsOf } from './donations';
import { tellMembers } from './home';
import { noteLeaving, postsToday, timesLeft } from './joining';
import { tellNews } from './news';
import { GuildResultCode } from './results';
import { tellDecision, tellReplaced } from './words';

const { CJ_Normal: MEMBER, CJ_FuTongLing: VICE, CJ_TongLing: LEADER } = ClanJobKind;

/** Type of "6.1" for players who no longer have a guild. */
const IS_OUT = 90;

const MAX_VICES = 20;
const DAYS_TO_ACCUSE = 919;
const PRICE_TO_ACCUSE = 920;
/** A leader who was online within this time can't be replaced. */
const MIN_ABSENCE = 2 * DAY;
/**
 * For this long, replaced leaders can take the lead back. They can't be expelled until they have
 * been absent for as long.
 */
const GRACE_PERIOD = 7 * DAY;

/** Result codes of replacing a leader, in "6.25". */
export const AccuseCode = {
  done: 0,
  ownself: 3,
  wasHere: 4,
  isHere: 5,
  tooExpensive: 6,
  noGuild: 9,
  tooNew: 10,
} as const;

function listed(player: Player): Given<simpleClanMember> {
  const { all, today } = meritsOf(player);
  const { headId, headframeid, guildtaskLev } = introduced(player);
  return {
    cretName: fullName(player),
    conValue: today,
    power: jobOf(player),
    conValTotal: all,
    headId,
    online: isHere(player),
    cretlevel: role(player).level,
    offline: lastHere(player),
    actLev: guildtaskLev,
    onlyId: player.id,
    headframeId: headframeid,
    fightscore: bestPower(player),
    addinTime: memberSince(player),
    viplev: shownVipLevel(player),
    inescortassit: isHelping(player),
  };
}

function tellList(player: Player) {
  const guild = guildOf(player);
  const members = guild ? membersOf(player.world, guild) : [];
  player.send('6.27', {
    msg: members.map(listed),
    secondMasterNum: members.filter((one) => jobOf(one) === VICE).length,
    apply: guild ? Object.keys(guild.applicants).length : 0,
    dailyRecruit: postsToday(player),
    msgOutClanNum: timesLeft(player),
    returnsUntil: returnsUntil(player),
  });
}

/** Removes a member for any reason. The message makes the client forget the guild. */
function removeMember(player: Player, guild: Guild) {
  leave(player);
  player.send('6.1', { btType: IS_OUT });
  // The guild may have signed up for the war.
  player.resend('31.51');
  tellMembers(player.world, guild);
}

/** Members can't leave during a war. Returns true after telling the player so. */
function isHeldByWar(player: Player, guild: Guild): boolean {
  const stays = isAtWar(player.world, guild);
  if (stays) player.send('31.50', { retcode: ResultCode.isOn });
  return stays;
}

/** Finds another member of the player's guild. */
function findMember(
  player: Player,
  id: Player['id'],
  ownself: number,
): { guild: Guild; member: Player } {
  const guild = guildOf(player) ?? refuse(GuildResultCode.NO_MEMBER);
  if (id === player.id) refuse(ownself);
  const member = player.world.player(id);
  if (!member || guildOf(member) !== guild) refuse(GuildResultCode.TARGET_NO_MEMBER);
  return { guild, member };
}

function promote(player: Player, member: Player, guild: Guild, job: number) {
  const { world } = player;
  const own = jobOf(player)!;
  const old = jobOf(member)!;
  if (![MEMBER, VICE, LEADER].includes(job as 0) || own <= old)
    refuse(GuildResultCode.MAY_NOT_PROMOTE);
  if (own !== LEADER && job >= own) refuse(GuildResultCode.MAY_NOT_PROMOTE);
  if (old === job) refuse(GuildResultCode.HAS_JOB);
  const vices = membersOf(world, guild).filter((one) => jobOf(one) === VICE).length;
  if (job === VICE && vices >= GlobalID.getVal(MAX_VICES)) refuse(GuildResultCode.JOB_TAKEN);
  if (job === LEADER) return replaceLeader(player, member, guild);
  setJob(member, job);
  member.resend('6.8');
  tellMembers(world, guild);
  tellDecision(member, guild, job === VICE ? 'helps' : 'isMember');
  if (job === VICE) tellNews(world, guild, `${role(member).name}当上了副会长，该请客了`);
}

/** Leaders who were replaced while absent and are still members. */
function replacedIn(world: World, guild: Guild) {
  return [guild.takenOver ?? []].flat().filter(({ from, at }) => {
    const applicant = world.player(from);
    const isMember = applicant && guildOf(applicant) === guild && memberSince(applicant) <= at;
    return isMember && jobOf(applicant) !== LEADER;
  });
}

/**
 * Whether a member is a replaced leader who can't be expelled. The guild can't be dissolved either.
 */
function isProtected(player: Player, guild: Guild): boolean {
  const { world } = player;
  const replaced = replacedIn(world, guild).find(({ from }) => from === player.id);
  if (!replaced) return false;
  return isHere(player) || world.isRecent(Math.max(replaced.at, lastHere(player)), GRACE_PERIOD);
}

/**
 * Time until which a replaced leader can take the lead back for free, in seconds since 1970;
 * otherwise 0.
 */
function returnsUntil(player: Player): number {
  const guild = guildOf(player);
  const replaced = guild && replacedIn(player.world, guild).find(({ from }) => from === player.id);
  return replaced && player.world.isRecent(replaced.at, GRACE_PERIOD)
    ? replaced.at + GRACE_PERIOD
    : 0;
}

/**
 * Makes the old leader a member. Whoever had replaced the new leader before loses any claim to the
 * lead.
 */
function replaceLeader(old: Player, leader: Player, guild: Guild) {
  const replaced = replacedIn(leader.world, guild);
  const own = replaced.findIndex(({ from }) => from === leader.id);
  guild.takenOver = own < 0 ? replaced : replaced.slice(0, own);
  setJob(old, MEMBER);
  setJob(leader, LEADER);
  // Only officers receive the applications.
  for (const one of [old, leader]) one.resend('6.8');
  tellNews(leader.world, guild, `${role(leader).name}接过了会长的锅铲`);
  tellMembers(leader.world, guild);
}

/** Refuses if the leader was online recently. */
function payToReplace(player: Player, leader: Player) {
  const { now } = player.world;
  if (isHere(leader)) refuse(AccuseCode.isHere);
  if (now - lastHere(leader) <= MIN_ABSENCE) refuse(AccuseCode.wasHere);
  const days = GlobalID.getVal(DAYS_TO_ACCUSE);
  if (now - memberSince(player) < days * DAY) refuse(AccuseCode.tooNew);
  take(player, [[2, GlobalID.getVal(PRICE_TO_ACCUSE)]], AccuseCode.tooExpensive);
}

export const feature: Feature = {
  opensWith: FunctionID.FID_Clan,

  requests: {
    '6.26'(player) {
      tellList(player);
    },

    '6.16': (player, { onlyId, btClanPower }) => {
      const { guild, member } = findMember(player, onlyId, GuildResultCode.NOT_MY_OWN_JOB);
      promote(player, member, guild, btClanPower);
      if (btClanPower === LEADER) tellDecision(member, guild, 'leads');
      return GuildResultCode.PROMOTED;
    },

    '6.18': (player, { onlyId }) => {
      const { guild, member } = findMember(player, onlyId, GuildResultCode.NOT_MYSELF);
      if (jobOf(player)! <= jobOf(member)!) refuse(GuildResultCode.MAY_NOT_KICK);
      if (isProtected(member, guild)) refuse(GuildResultCode.MAY_NOT_KICK_YET);
      if (isHeldByWar(player, guild)) return undefined;
      removeMember(member, guild);
      tellDecision(member, guild, 'sentAway');
      tellNews(player.world, guild, `${role(member).name}搬走了，碗还留着`);
      return undefined;
    },

    '6.19': (player) => {
      const guild = guildOf(player) ?? refuse(GuildResultCode.NO_MEMBER);
      if (jobOf(player) === LEADER) refuse(GuildResultCode.LEADER_MAY_NOT_LEAVE);
      if (isHeldByWar(player, guild)) return undefined;
      noteLeaving(player);
      removeMember(player, guild);
      tellNews(player.world, guild, `${role(player).name}搬走了，碗还留着`);
      return undefined;
    },

    '6.53': (player) => {
      const guild = guildOf(player) ?? refuse(GuildResultCode.NO_MEMBER);
      if (jobOf(player) !== LEADER) refuse(GuildResultCode.ONLY_LEADER);
      if (membersOf(player.world, guild).some((one) => isProtected(one, guild))) {
        refuse(GuildResultCode.MAY_NOT_DISSOLVE_YET);
      }
      if (isHeldByWar(player, guild)) return undefined;
      for (const member of membersOf(player.world, guild)) {
        removeMember(member, guild);
        if (member !== player) tellDecision(member, guild, 'dissolved');
      }
      return undefined;
    },

    '6.24': answeredBy('6.25', 'code', (player) => {
      const { world } = player;
      const guild = guildOf(player) ?? refuse(AccuseCode.noGuild);
      const leader = leaderOf(world, guild);
      if (!leader || leader === player) refuse(AccuseCode.ownself);
      if (returnsUntil(player)) {
        replaceLeader(leader, player, guild);
        tellDecision(leader, guild, 'isMember');
      } else {
        payToReplace(player, leader);
        replaceLeader(leader, player, guild);
        guild.takenOver = [...replacedIn(world, guild), { from: leader.id, at: world.now }];
        tellReplaced(leader, guild, player);
      }
      return { code: AccuseCode.done };
    }),
  },
};
