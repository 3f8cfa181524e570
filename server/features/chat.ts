/**
 * The chat: messages within a zone, across zones, in guilds and between two players. Residents join
 * in now and then.
 */

import { ChatDefine } from '#enmu/chat';
import { withLine } from '#logic/entity/talks';
import { GetLB } from '#logic/tables/CmnTable';
import type { Given, stCretChat } from '#netData';
import { RichTextUtils } from '#utils/RichTextUtils';
import { fullName, role, withNamesNow } from '../core/accounts';
import { Deed, did } from '../deeds';
import { type Feature, ofPlayer, ofWorld, type Player, refuse, type World } from '../feature';
import { guildIdOf } from '../guilds';
import { introduced, personNamed } from '../people';
import { isResident, isUp, residentsOf } from '../residents';
import { companion } from './companion';
import { hasBlocked } from './friends';
import { wornBubble, wornTitle } from './looks';
import { shownVipLevel } from './settings';

const {
  ChatDefine_SiLiao: PRIVATE,
  ChatDefine_GameSvr: ZONE,
  ChatDefine_KuaFu: ALL_ZONES,
  ChatDefine_TongCheng: CITY,
  ChatDefine_Guild: GUILD,
  ChatDefine_ClanAll: GUILD_WAR,
  ChatDefine_KuaFuDanMu: COMMENTS_OF_ALL,
  ChatDefine_SingleWorldDanMu: COMMENTS,
} = ChatDefine;

/** Channels for everybody, and those for guild members. */
const open: readonly number[] = [ZONE, ALL_ZONES, CITY, COMMENTS, COMMENTS_OF_ALL];
const forMembers: readonly number[] = [GUILD, GUILD_WAR];
/** Comments that fly across the screen. They aren't part of the chat history. */
const passing: readonly number[] = [COMMENTS, COMMENTS_OF_ALL];

/** Error codes. */
const SAYS_NOTHING = 8;
const TOO_FAST = 1;
const TOO_LOW = 2;
const NOBODY = 3;
const NO_CHANNEL = 4;
const IS_BLOCKED = 5;
const TOO_LONG = 6;
const NO_MEMBER = 7;

/** Maximum length of an entity such as "&#123;", as which special characters arrive. */
const ENTITY = 6;

/** Line breaks, typed or as entities. */
const BREAKS = /(?:[\n-\r\u0085\u2028\u2029]|&#0*(?:1[0-3]|133|8232|8233);)+/g;
/** Matches texts without any visible character. */
export const INVISIBLE = /^[\s\p{Cc}\p{Default_Ignorable_Code_Point}\u2800]*$/u;

/**
 * Maximum number of stored messages per conversation, of a player's private ones in all, and of
 * comments. Each login sends them, and anybody can write under many names.
 */
const MAX_KEPT = 60;
const MAX_PRIVATE = 600;
const MAX_COMMENTS = 12;
/** Seconds after which comments have lost their context. */
const COMMENT_LIFETIME = 120;
/** Seconds between messages of residents. */
const CHAT_INTERVAL = 45;
/** Number of messages that greet the very first player. */
const FIRST_LINES = 6;

const residentsSay =
  '有人一起封魔吗，还差两位 / 求公会，每天都在 / 第38层那个鬼面怎么过 / 站后排，等他累 / 炎姬来了！请大家喝茶 / 谁家的猫睡在我菜园里 / 那是进宝，别吵醒它 / 新来的，先升谁好 / 先升炎姬，信我 / 我信过你一次了 / 晚上八点打山魈，别迟到 / 拍卖行那把凤鸣剑谁挂的 / 龟相敲了半天，还没敲下去 / 不败小石又输了，这下放心了 / 我那是让着你 / 求好友，天天送友情点 / 两个蛙将，终于两星了 / 通天塔上风好大 / 灯谜谁会，在线等 / 这周是谁的灯？我猜猪刚 / 你周周猜猪刚 / 前面有堵墙自己走过来了 / 那是墙先生，打个招呼 / 早睡的举手 / 举了，没睡 / 晚安，灯别关'.split(
    ' / ',
  );

type Line = Given<stCretChat>;
/** A message and who can read it. */
interface ChatEntry {
  line: Line;
  zone: number;
  guild?: number;
}

/** Public messages. Players who log in later can read them, too. */
const talk = ofWorld('talk', {
  lines: [] as ChatEntry[],
  /** The latest comments, so that a screen doesn't open without any. */
  comments: [] as ChatEntry[],
  /** Index of the residents' next message, and the time of their last one. */
  next: 0,
  last: 0,
});
const letters = ofPlayer('ownTalk', { lines: [] as Line[], last: {} as Record<number, number> });

/**
 * Posts a message for a player in a public or guild channel. With `to`, only these players receive
 * it, and it isn't stored.
 */
export function say(player: Player, channel: number, more: Line, to?: readonly Player[]) {
  const said = entryOf(player, channel, more);
  if (!to) keep(player.world, said);
  player.world.sendTo(listenersOf(player, said, to), '2.9', said.line);
}

/**
 * Stores a message for the chat history and returns its listeners, who receive it in another form.
 */
export function post(player: Player, channel: number, more: Line): Player[] {
  const said = entryOf(player, channel, more);
  keep(player.world, said);
  return listenersOf(player, said);
}

function entryOf(player: Player, channel: number, more: Line): ChatEntry {
  const said: ChatEntry = { zone: role(player).zone, line: lineOf(player, channel, more) };
  if (forMembers.includes(channel)) said.guild = guildIdOf(player);
  return said;
}
function keep(world: World, said: ChatEntry) {
  const state = talk(world);
  const isPassing = passing.includes(said.line.btChatType!);
  if (isPassing) state.comments = [...state.comments, said].slice(-MAX_COMMENTS);
  else state.lines = withLine(state.lines, said, MAX_KEPT, (one) => isSameTalk(one, said));
}
function listenersOf(
  player: Player,
  said: ChatEntry,
  to: readonly Player[] = player.world.online,
): Player[] {
  const isListening = (one: Player) => hears(one, said) && !hasBlocked(one, player);
  return player.world.look(() => to.filter(isListening));
}

/** Recent comments in a channel that the player may read. */
export const commentsFor = (player: Player, channel: number) =>
  talk(player.world)
    .comments.filter((said) => said.line.btChatType === channel && hears(player, said))
    .filter(
      ({ line }) =>
        player.world.isRecent(line.dwSendTime!, COMMENT_LIFETIME) && !isBlocked(player, line),
    )
    .map(({ line }) => ({ onlyid: line.dwSrcOnlyId!, content: line.szChatMsg! }));

/** Posts the residents' next message. */
function chat(resident: Player) {
  const state = talk(resident.world);
  state.last = resident.world.now;
  const szChatMsg = residentsSay[state.next++ % residentsSay.length]!;
  say(resident, ZONE, { szChatMsg });
}

const isSameTalk = (a: ChatEntry, b: ChatEntry) =>
  a.line.btChatType === b.line.btChatType && a.zone === b.zone && a.guild === b.guild;

function hears(player: Player, { zone, guild, line }: ChatEntry): boolean {
  if (guild !== undefined) return guildIdOf(player) === guild;
  const isLocal = line.btChatType === ZONE || line.btChatType === COMMENTS;
  return !isLocal || role(player).zone === zone;
}

function isBlocked(player: Player, { dwSrcOnlyId }: Line): boolean {
  const author = dwSrcOnlyId && player.world.player(dwSrcOnlyId);
  return !!author && hasBlocked(player, author);
}

function lineOf(player: Player, btChatType: number, content: Line): Line {
  const profile = introduced(player);
  return {
    btChatType,
    szName: profile.myname!,
    dwSrcOnlyId: player.id,
    dwSendTime: player.world.now,
    btVipLv: shownVipLevel(player),
    nLev: profile.lev!,
    cretSex: role(player).sex,
    headId: profile.headId!,
    bodyId: profile.bodyId!,
    headframeid: profile.headframeid ?? 0,
    titleid: wornTitle(player),
    ChatBubbleId: wornBubble(player),
    DonateLev: companion(player).donatelvl,
    ...content,
  };
}

/** Removes line breaks: with them, one message could fill the space of several. */
export const inOneLine = (text: string) => text.replace(BREAKS, ' ');

function write(player: Player, to: Player, szChatMsg: string) {
  if (hasBlocked(to, player)) refuse(IS_BLOCKED);
  const whom = { szTargetName: fullName(to), dwDestOnlyId: to.id };
  const line = lineOf(player, PRIVATE, { szChatMsg, ...whom });
  const ids = [player.id, to.id];
  const isBetweenThem = ({ dwSrcOnlyId, dwDestOnlyId }: Line) =>
    ids.includes(dwSrcOnlyId!) && ids.includes(dwDestOnlyId!);
  for (const person of [player, to]) {
    const own = letters(person);
    own.lines = withinLimit(person, withLine(own.lines, line, MAX_KEPT, isBetweenThem));
    person.send('2.9', line);
  }
}

/**
 * With one message too many, the longest private conversation loses its oldest, so that talkative
 * people don't push out what others wrote.
 */
function withinLimit({ id }: Player, lines: Line[]): Line[] {
  if (lines.length <= MAX_PRIVATE) return lines;
  const partnerIn = ({ dwSrcOnlyId, dwDestOnlyId }: Line) =>
    dwSrcOnlyId === id ? dwDestOnlyId : dwSrcOnlyId;
  const lengths = new Map<Line['dwSrcOnlyId'], number>();
  for (const partner of lines.map(partnerIn)) lengths.set(partner, (lengths.get(partner) ?? 0) + 1);
  const longest = Math.max(...lengths.values());
  const oldest = lines.findIndex((line) => lengths.get(partnerIn(line)) === longest);
  return lines.filter((_, at) => at !== oldest);
}

/** Refuses messages that break the channel's rules. */
function check(player: Player, channel: number, message: string) {
  const rules = GetLB('chatbase_cp').find(channel) ?? refuse(NO_CHANNEL);
  if (role(player).level < rules.reqLev) refuse(TOO_LOW);
  // An emoji counts once, as in the input field.
  const { length } = [...RichTextUtils.unescape(message)];
  if (length > rules.limit || message.length > rules.limit * ENTITY) refuse(TOO_LONG);
  takeTurn(player, channel, TOO_FAST);
}

/** Rate limit: refuses with `code` if the player's last post in the channel is too recent. */
export function takeTurn(player: Player, channel: number, code: number) {
  const { last } = letters(player);
  const { reqTime } = GetLB('chatbase_cp').getDetail(channel)!;
  if (player.world.isRecent(last[channel] ?? 0, reqTime)) refuse(code);
  last[channel] = player.world.now;
}

export const feature: Feature = {
  atLogin: {
    '2.76': (player) => {
      const said = talk(player.world).lines.filter((one) => hears(player, one));
      const lines = [...said.map(({ line }) => line), ...letters(player).lines];
      const read = lines.filter((line) => !isBlocked(player, line));
      const chatmsgs = withNamesNow(
        player.world,
        'szTargetName',
        withNamesNow(player.world, 'szName', read),
      );
      return { chatmsgs: chatmsgs.sort((one, other) => one.dwSendTime! - other.dwSendTime!) };
    },
  },

  /** An empty chat is filled before the first player sees it. */
  login(player) {
    const { world } = player;
    if (isResident(player) || talk(world).lines.length) return;
    for (const resident of residentsOf(world).filter(isUp).slice(0, FIRST_LINES)) chat(resident);
  },

  lives(resident) {
    const { last } = talk(resident.world);
    const isTime = !resident.world.isRecent(last, CHAT_INTERVAL);
    if (isTime) chat(resident);
    return isTime;
  },

  requests: {
    '2.9'(player, { btChatType, szChatMsg: typed, dwDestOnlyId, szTargetName }) {
      const szChatMsg = inOneLine(typed);
      if (INVISIBLE.test(RichTextUtils.unescape(szChatMsg))) refuse(SAYS_NOTHING);
      check(player, btChatType, szChatMsg);
      if (btChatType === PRIVATE) {
        const to = addressee(player.world, dwDestOnlyId, szTargetName);
        if (!to || to === player) refuse(NOBODY);
        write(player, to, szChatMsg);
      } else if (open.includes(btChatType) || forMembers.includes(btChatType)) {
        if (forMembers.includes(btChatType) && !guildIdOf(player)) refuse(NO_MEMBER);
        say(player, btChatType, { szChatMsg });
        did(player, Deed.CHAT);
      } else refuse(NO_CHANNEL);
      return undefined;
    },
  },
};

function addressee(world: World, id: Player['id'], name: string) {
  return id ? world.player(id) : personNamed(world, name);
}
