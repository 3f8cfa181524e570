/**
 * The hall in which players watch, like, share and collect old fights. Modes store theirs with
 * `keepAs`.
 */

import { TypeOfFight } from '#enmu/battle';
import { ChatDefine, ChatSpecialKind } from '#enmu/chat';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { VideoOperType as Act } from '#enmu/VideoOperType';
import { ValueChangeType } from '#logic/data/ValueChangeType';
import { GetLB } from '#logic/tables/CmnTable';
import type { Given, pbFightBriefing, pbFightBriefingPlayer, pbFightRecordOperate } from '#netData';
import { role } from '../core/accounts';
import {
  answeredBy,
  type Feature,
  ofPlayer,
  ofWorld,
  type Player,
  refuse,
  type World,
} from '../feature';
import type { Team } from '../fight/teams';
import { guildIdOf } from '../guilds';
import { oneOf } from '../luck';
import { everybody } from '../people';
import { fightNow, replayOf } from '../player/fights';
import { fightsOf, hasRecord, type KeptFight, keptFight } from '../player/keptFights';
import { powersOf } from '../player/lineUps';
import { wealth } from '../player/wealth';
import { residentsOf } from '../residents';
import { say } from './chat';

/** Error codes. */
const ResultCode = {
  gone: 1,
  other: 2,
  noLikes: 3,
  tooOften: 4,
  isFull: 5,
  isCollected: 6,
  isNot: 7,
  isLiked: 8,
  noGuild: 9,
} as const;

/**
 * Sent by the client in place of a type of fight to ask for the player's own collection.
 */
const COLLECTION = -2;
/**
 * Limits the lists of the hall. A collection is shown whole, since its size is already limited
 * when a fight is added.
 */
const MAX_SHOWN = 20;
const LEFT = 0;
const RIGHT = 1;

const replays = ofPlayer('replays', {
  /** Ids of the fights liked today. */
  liked: [] as number[],
  /** Copies, which stay when the fighters' own lists drop the fight. */
  collected: [] as KeptFight[],
  sharedAt: 0,
});

/** Residents fight each other for fun, so that the hall is never empty. */
const FRIENDLY = 2301;
const FIRST_FIGHTS = 6;
const FIGHT_INTERVAL = 600;
const RIVAL_CANDIDATES = 6;
/**
 * One time for the whole world, not one per resident, so a spar of any resident delays the next
 * one for all of them.
 */
const spars = ofWorld('residentsSpar', { last: 0 });

/** Lets a resident fight another one of a similar level. */
function fightResident(resident: Player) {
  const { world } = resident;
  const { level } = role(resident);
  const apart = (one: Player) => Math.abs(role(one).level - level);
  const others = residentsOf(world).filter((one) => one !== resident);
  // Picks at random among the nearest levels: for a resident of level 40, rivals of 41, 38 and 47
  // are 1, 2 and 7 apart and are sorted in this order. The filter above made a new array, so
  // sorting leaves the list of residents as it was.
  const rival = oneOf(others.sort((a, b) => apart(a) - apart(b)).slice(0, RIVAL_CANDIDATES));
  spars(world).last = world.now;
  fightNow(resident, FRIENDLY, { rival, keepAs: TypeOfFight.TF_FIGHT });
}
/**
 * Fills the hall when nobody keeps a friendly fight. Fights of other types don't count here, so a
 * hall with only those still gets its first spars. Once one is kept, later calls return early.
 */
function openHall(world: World) {
  const isFriendly = ({ type }: KeptFight) => type === TypeOfFight.TF_FIGHT;
  if (world.look(() => everybody(world).some((one) => fightsOf(one).some(isFriendly)))) return;
  for (const resident of residentsOf(world).slice(0, FIRST_FIGHTS)) fightResident(resident);
}

/** The most famous fights of all types, or the newest of one type. */
function fightsToShow(player: Player, type: number): readonly KeptFight[] {
  const { world } = player;
  if (type === COLLECTION) {
    // The copies don't count likes and shares.
    return world.look(() => replays(player).collected.map(({ id }) => find(player, id)));
  }
  openHall(world);
  // The flat list is a new array, so the sort for the most famous fights doesn't reorder the lists
  // that the fighters keep.
  const all = world.look(() => everybody(world).flatMap(fightsOf));
  const newest = (a: KeptFight, b: KeptFight) => b.time - a.time;
  if (type !== TypeOfFight.TF_ONLYHOT) {
    return all
      .filter((fight) => fight.type === type)
      .sort(newest)
      .slice(0, MAX_SHOWN);
  }
  // Equal fame is decided by time, the newer fight first.
  return all.sort((a, b) => fameOf(b) - fameOf(a) || newest(a, b)).slice(0, MAX_SHOWN);
}
/**
 * A share or a like weighs as much as three plays: 10 plays, 2 shares and 3 likes make 10 + 3 * 5
 * = 25.
 */
const fameOf = ({ fame: { plays, shares, likes } }: KeptFight) => plays + 3 * (shares + likes);

/**
 * Prefers the record that the world still keeps, because its counts go on, and falls back to the
 * player's own copy. Refuses if there is neither, so callers can use the result without a check.
 */
function find(player: Player, id: number): KeptFight {
  const own = replays(player).collected.find((fight) => fight.id === id);
  return keptFight(player.world, id) ?? own ?? refuse(ResultCode.gone);
}

/**
 * Describes a fight for the lists and answers. The first team is on the left, and win is told from
 * its point of view. If the table has no row for the fight's place, the rounds fought also serve
 * as the maximum.
 */
export function briefingOf(player: Player, fight: KeptFight): Given<pbFightBriefing> {
  const { id, time, type, win, rounds, insid, teams, fame } = fight;
  return {
    fightindex: id,
    timetick: time,
    resulttype: type,
    replaycount: fame.plays,
    sharecount: fame.shares,
    thumbupcount: fame.likes,
    winside: win ? LEFT : RIGHT,
    championleagueperiod: fight.stage ?? 0,
    rounds,
    roundsmax: GetLB('fightfuben_cp').getDetail(insid)?.maxRound ?? rounds,
    leftPlayer: sideOf(player, teams[0]),
    rightPlayer: sideOf(player, teams[1]),
  };
}

/** Name and level of a side. Monsters are named after the first one with the highest level. */
function captionOf({ side, fighters }: Team) {
  if (side) return { name: side.playername ?? '', level: side.level ?? 0 };
  const level = Math.max(...fighters.map((one) => one.level));
  // Several monsters can share the highest level; find takes the first of them, in the order of
  // the fighters.
  const leader = fighters.find((one) => one.level === level);
  return { name: GetLB('guaiwu_cp').find(leader?.template ?? 0)?.name ?? '', level };
}

function sideOf({ world }: Player, team: Team): Given<pbFightBriefingPlayer> {
  const { side, fighters } = team;
  const person = side?.onlyid ? world.player(side.onlyid) : undefined;
  // The score recorded with the fight comes first. If it is missing or 0, the present power of the
  // player's first line-up stands in, and 0 if no player is found. This needs || because ?? would
  // keep a recorded 0.
  return {
    onlyid: side?.onlyid ?? 0,
    ...captionOf(team),
    headid: side?.headid ?? 0,
    headframeid: side?.headframeid ?? 0,
    fightscore: side?.fightscore || (person ? powersOf(person)[0] : 0) || 0,
    racerank: side?.racerank ?? 0,
    zhenxingindex: side?.zhenxingindex ?? 0,
    fightobjs: fighters.map(({ template, level, place }) => ({
      fightpos: place,
      cardid: template,
      cardlev: level,
    })),
  };
}

/**
 * Counts the play before the replay is sent. If only the collected copy is left, the play is added
 * to that copy.
 */
function watch(player: Player, id: number, forcereplay: boolean) {
  const fight = find(player, id);
  fight.fame.plays++;
  player.send('2.72', { recordindex: id, fightrecord: replayOf(fight), forcereplay });
}

/**
 * The list of liked ids serves two purposes: it prevents a second like for the same fight and its
 * length is the number of likes used today. The id is added after find, so asking for a fight that
 * is gone uses up no like.
 */
function like(player: Player, id: number) {
  const { liked } = replays(player);
  if (liked.includes(id)) refuse(ResultCode.isLiked);
  if (liked.length >= GlobalID.getVal(GameValue.likesADay)) refuse(ResultCode.noLikes);
  find(player, id).fame.likes++;
  liked.push(id);
  wealth(player)[ValueChangeType.VCT_RECORDTHUMBUP] = liked.length;
}

const { ChatDefine_GameSvr, ChatDefine_KuaFu, ChatDefine_Guild } = ChatDefine;
const channels: readonly number[] = [ChatDefine_GameSvr, ChatDefine_KuaFu, ChatDefine_Guild];

/** The names are read from the fight, because the client could send any. */
function share(player: Player, id: number, channel: number) {
  const state = replays(player);
  const fight = find(player, id);
  // A channel without a row in the table is refused here, one that has a row but isn't meant for
  // sharing in the next line.
  const { reqLev } = GetLB('chatbase_cp').find(channel) ?? refuse(ResultCode.other);
  if (!channels.includes(channel) || role(player).level < reqLev) refuse(ResultCode.other);
  if (channel === ChatDefine_Guild && !guildIdOf(player)) refuse(ResultCode.noGuild);
  const pause = GlobalID.getVal(GameValue.sharePause);
  if (player.world.isRecent(state.sharedAt, pause)) refuse(ResultCode.tooOften);
  // Set after the checks above, so a share that they refuse doesn't start a new pause.
  state.sharedAt = player.world.now;
  fight.fame.shares++;
  // Teams called Ann and Bob give the message "Ann VS Bob".
  const names = fight.teams.map((team) => captionOf(team).name);
  say(player, channel, {
    szChatMsg: names.join(' VS '),
    chatspecialtype: ChatSpecialKind.RECORD_SHARE,
    i64parm1: id,
    i32parm1: fight.type,
  });
}

function collect(player: Player, id: number) {
  const state = replays(player);
  if (state.collected.some((fight) => fight.id === id)) refuse(ResultCode.isCollected);
  const most = GlobalID.getVal(GameValue.maxSavedReplays);
  if (state.collected.length >= most) refuse(ResultCode.isFull);
  // The clone keeps the copy independent of the original, whose later likes and plays don't reach
  // it. The newest copy goes first.
  state.collected = [structuredClone(find(player, id)), ...state.collected];
}

function drop(player: Player, id: number) {
  const state = replays(player);
  const others = state.collected.filter((fight) => fight.id !== id);
  // An equal length means that the filter removed nothing, so the fight wasn't in the collection.
  if (others.length === state.collected.length) refuse(ResultCode.isNot);
  state.collected = others;
}

/** All but the first two requests are answered with the current state of the fight. */
function operate(player: Player, query: pbFightRecordOperate) {
  const { opttype, fightresulttype: type, chattype, forcereplay } = query;
  // Ids are compared with === further on, so the one from the request has to be a number.
  const id = Number(query.recordindex);
  if (opttype === Act.REQ_INFO) {
    const infos = fightsToShow(player, type).map((fight) => briefingOf(player, fight));
    player.send('2.71', { fightresulttype: type, infos });
    return undefined;
  }
  if (opttype === Act.REQ_REPLAY) {
    watch(player, id, forcereplay);
    return undefined;
  }
  // Must be read before drop: if the collected copy is the last one, find would refuse afterwards
  // and the player would get an error for a removal that worked.
  const before = opttype === Act.REQ_CANCEL ? find(player, id) : undefined;
  if (opttype === Act.REQ_LIKE) like(player, id);
  else if (opttype === Act.REQ_SHARE) share(player, id, chattype);
  else if (opttype === Act.REQ_COLLECT) collect(player, id);
  else if (opttype === Act.REQ_CANCEL) drop(player, id);
  // Looked up after the action, so the counts already include the like or share just made.
  const briefinginfo = briefingOf(player, before ?? find(player, id));
  return { opttype, fightresulttype: type, recordindex: id, briefinginfo };
}

export const feature: Feature = {
  login(player) {
    const state = replays(player);
    state.collected = state.collected.filter(hasRecord);
  },
  atLogin: { '2.74': (player) => ({ recordindexs: replays(player).liked }) },
  // Of the residents asked after the interval has passed, the first one fights and resets the
  // shared time; the next ones get false until it has passed again.
  lives(resident) {
    const { world } = resident;
    const isTime = !world.isRecent(spars(world).last, FIGHT_INTERVAL);
    if (isTime) fightResident(resident);
    return isTime;
  },
  // Both are reset together, because like sets the shown value from the length of the list.
  newDay(player) {
    replays(player).liked = [];
    wealth(player)[ValueChangeType.VCT_RECORDTHUMBUP] = 0;
  },

  requests: {
    '2.70': answeredBy(
      '2.73',
      (errcode, { opttype, fightresulttype, recordindex }) => ({
        opttype,
        fightresulttype,
        recordindex,
        errcode,
      }),
      operate,
    ),
  },
};
