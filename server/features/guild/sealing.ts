/**
 * Sealing: a circle of four members holds the lid of a jar. Each member can start one per day, and
 * help others. It is done when the circle is full or the time is up. Rewards not claimed by
 * midnight are mailed.
 */

import { ChatDefine, ChatSpecialKind } from '#enmu/chat';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { Resource } from '#enmu/item';
import {
  SealingAct as Act,
  CIRCLE,
  rewardedHelps,
  STARTS,
  sealingReward,
  timeLeft,
} from '#logic/entity/guildSealing';
import type { Given, pbGuildFengMoGroup, pbGuildFengMoOpt } from '#netData';
import { fullName, role } from '../../core/accounts';
import { Deed, did } from '../../deeds';
import {
  answeredBy,
  type Feature,
  ofPlayer,
  ofWorld,
  type Player,
  refuse,
  type World,
} from '../../feature';
import { reward, take } from '../../goods';
import { guildIdOf, guildOf, guildWith, membersOf } from '../../guilds';
import { oneOf } from '../../luck';
import { introduced, isHere } from '../../people';
import { bestPower } from '../../player/lineUps';
import { sendMail } from '../../player/mail';
import { isOpen } from '../../player/role';
import { isResident, isUp } from '../../residents';
import { say } from '../chat';
import { credit } from './donations';
import { tellNews } from './news';

/**
 * Codes for `errcode` in '6.69'. Besides `done`, `joined` and `called` also report success: acts
 * return them, while the other codes are passed to `refuse`.
 */
const ResultCode = {
  done: 0,
  noGuild: 1,
  startedToday: 2,
  notOpen: 3,
  isRunning: 4,
  noCircle: 5,
  notIn: 9,
  notDone: 10,
  isDone: 12,
  isIn: 13,
  claimed: 14,
  invitedToday: 15,
  tooOften: 17,
  noSuchRequest: 18,
  called: 19,
  joined: 20,
  tooExpensive: 21,
} as const;

/** Id of paid helpers. */
const HELPER = 0;
/** Seconds between two calls to the whole guild. */
const CALL_INTERVAL = 60;
/** Seconds until a resident joins. */
const JOIN_DELAY = 12;

/**
 * A place in a circle. Paid helpers all share the id 0, so that id can occur several times in one
 * circle; a player's id occurs once.
 */
interface Cell {
  id: Player['id'];
  /**
   * 0 is the leader's place; `sit` hands out 1 to 3.
   */
  pos: number;
  /** Number of this help on the member's day; 0 for the leader. */
  help: number;
  claimed: boolean;
}
/**
 * A circle stays stored after its day until the players in it have been given what they are owed,
 * see `sendUnclaimed`.
 */
interface Sealing {
  leader: Player['id'];
  guild: number;
  day: number;
  ends: number;
  /**
   * Starts as the time of creation, so the first resident waits as long as later ones do.
   */
  lastJoined: number;
  cells: Cell[];
}

export const sealings = ofWorld('sealings', { all: [] as Sealing[] });

export const sealer = ofPlayer(
  'sealer',
  { guild: 0, started: 0, helped: 0, strongUntil: 0, called: 0, invited: [] as Player['id'][] },
  (player, { guild, started, helped, strongUntil, called, invited }, before) => {
    // Sends the player's own counters. The list of circles follows only if the guild differs from
    // the earlier state, or if there is no earlier state.
    player.send('6.70', {
      dailycreatetimes: started,
      dailyassisttimes: helped,
      buffendtick: strongUntil,
      lastguildinvitetick: called,
      todayinvited: invited,
    });
    // The new guild has other circles.
    if (guild !== before?.guild) tellList(player);
  },
);

const strongTime = () => GlobalID.getVal(GameValue.sealingStrength);

// ---- messages -----------------------------------------------------------------------------------

function shownCell(world: World, { id, pos, help, claimed }: Cell) {
  // Paid helpers have no player behind them: they are shown as bots without `showinfo`. Residents
  // have an id and look like other members.
  const player = id ? world.player(id) : undefined;
  const { headId, headframeid } = player ? introduced(player) : {};
  return {
    onlyid: id,
    grouppos: pos,
    dailyassisttimes: help,
    isawardgot: claimed,
    isbot: !id,
    ...(player && {
      showinfo: {
        headid: headId,
        headframe: headframeid,
        level: role(player).level,
        combatscore: bestPower(player),
        playername: fullName(player),
      },
    }),
  };
}

const groupOf = (world: World, sealing: Sealing): Given<pbGuildFengMoGroup> => ({
  endtime: sealing.ends,
  createclanid: sealing.guild,
  cellinfos: sealing.cells.map((cell) => shownCell(world, cell)),
});

/** Sends a circle to all members who are online. */
function tellCircle(world: World, sealing: Sealing) {
  // If the guild no longer exists, nobody is told.
  const guild = guildWith(world, sealing.guild);
  const groupinfo = groupOf(world, sealing);
  for (const one of guild ? membersOf(world, guild) : []) one.send('6.72', { groupinfo });
}

/**
 * Older circles may still be stored for their unclaimed rewards. This filter keeps them from being
 * listed, joined or claimed.
 */
const ofToday = ({ world }: Player) => sealings(world).all.filter(({ day }) => day === world.today);

function tellList(player: Player) {
  const guild = guildIdOf(player);
  const all = guild ? ofToday(player).filter((one) => one.guild === guild) : [];
  player.send('6.71', { groupinfos: all.map((one) => groupOf(player.world, one)) });
}

// ---- circles ------------------------------------------------------------------------------------

const ledBy = (player: Player, leader = player.id) =>
  ofToday(player).find((one) => one.leader === leader && one.guild === guildIdOf(player));

const cellOf = (player: Player, { cells }: Sealing) => cells.find(({ id }) => id === player.id);

/**
 * Renames the fields to those that the shared `timeLeft` expects. A circle with no time left takes
 * no more helpers and can be claimed.
 */
const isDone = (world: World, { ends: endtime, cells: cellinfos }: Sealing) =>
  !timeLeft({ endtime, cellinfos }, world.now);

function start(player: Player) {
  const { world } = player;
  // Finds today's own circle even when it is already done. A circle started in a former guild
  // isn't found, but still counts in `started`, which a change of guild doesn't reset.
  if (ledBy(player)) refuse(ResultCode.isRunning);
  if (sealer(player).started >= STARTS) refuse(ResultCode.startedToday);
  sealer(player).started++;
  const sealing: Sealing = {
    leader: player.id,
    guild: guildIdOf(player),
    day: world.today,
    ends: world.now + GlobalID.getVal(GameValue.sealingTime),
    lastJoined: world.now,
    cells: [{ id: player.id, pos: 0, help: 0, claimed: false }],
  };
  sealings(world).all.push(sealing);
  did(player, Deed.SEALING);
  tellCircle(world, sealing);
}

/** Takes the requested place, or another free one if somebody was quicker. */
function sit(world: World, sealing: Sealing, id: Player['id'], wanted: number, help = 0) {
  if (isDone(world, sealing)) refuse(ResultCode.isDone);
  // With places 0, 1 and 2 taken, only 3 is free: a wish for 1 ends up at 3. A wish for 0 is never
  // free and gets the lowest free place. The check above must come first, as a full circle would
  // leave `free[0]` undefined.
  const free = [1, 2, 3].filter((pos) => sealing.cells.every((cell) => cell.pos !== pos));
  const pos = free.includes(wanted) ? wanted : free[0]!;
  sealing.cells.push({ id, pos, help, claimed: false });
  sealing.lastJoined = world.now;
  tellCircle(world, sealing);
  const guild = guildWith(world, sealing.guild);
  const leader = world.player(sealing.leader);
  // Only the helper who fills the last place causes news. A circle that ends because its time is
  // up gets none.
  if (sealing.cells.length < CIRCLE || !guild || !leader) return;
  tellNews(world, guild, `${role(leader).name}封魔成功，坛子安静了`);
}

function join(player: Player, sealing: Sealing | undefined, pos: number) {
  if (!sealing) return refuse(ResultCode.noCircle);
  if (cellOf(player, sealing)) refuse(ResultCode.isIn);
  const own = sealer(player);
  // `sit` may refuse, so the help is counted only afterwards. A player who has helped twice gets a
  // cell with `help` 3, and then `helped` becomes 3 as well.
  sit(player.world, sealing, player.id, pos, own.helped + 1);
  own.helped++;
  did(player, Deed.SEALING);
}

/** Reward for a place in a circle. Only the day's first helps are rewarded. */
function rewardOf(cell: Cell, { cells }: Sealing) {
  // The leader's `help` is 0, which also tells `sealingReward` that this is the leader. The number
  // of cells is final by now, because nobody can join a circle that is done or from a past day.
  if (cell.help > rewardedHelps()) return [];
  return sealingReward(!cell.help, cells.length);
}

function claim(player: Player, sealing: Sealing | undefined) {
  if (!sealing) return refuse(ResultCode.noCircle);
  const cell = cellOf(player, sealing) ?? refuse(ResultCode.notIn);
  if (!isDone(player.world, sealing)) refuse(ResultCode.notDone);
  if (cell.claimed) refuse(ResultCode.claimed);
  cell.claimed = true;
  const goods = rewardOf(cell, sealing);
  // Helps beyond the rewarded ones have no goods and are credited with 0, but claiming them still
  // sets `strongUntil`.
  credit(player, goods[0]?.[1] ?? 0);
  if (goods.length) reward(player, goods);
  // Counts from now and isn't added to the time left: a second claim restarts the period.
  sealer(player).strongUntil = player.world.now + strongTime();
  tellCircle(player.world, sealing);
}

/** Mails the rewards of previous days. */
function sendUnclaimed(player: Player) {
  const { world } = player;
  const state = sealings(world);
  for (const sealing of state.all) {
    const cell = cellOf(player, sealing);
    // Today's circles are skipped, as their members can still claim the reward themselves.
    if (!cell || cell.claimed || sealing.day >= world.today) continue;
    // Marked even if no mail follows, so that residents and unrewarded helps don't keep the circle
    // stored.
    cell.claimed = true;
    const goods = rewardOf(cell, sealing);
    if (!goods.length || isResident(player)) continue;
    const text = '昨天的封魔奖励，你忘了拿。\n坛子盖好了，它在里面打嗝。\n玄机';
    sendMail(player, { title: '封魔奖励补寄', text, goods });
  }
  const isOwed = ({ id, claimed }: Cell) => {
    const one = id && !claimed ? world.player(id) : undefined;
    return !!one && !isResident(one);
  };
  // Example: A and B helped on day 10. On day 11, A gets the mail, but the circle stays because B
  // is still owed. When B's new day comes on day 13, B gets the mail and the circle is dropped.
  state.all = state.all.filter(({ day, cells }) => day >= world.today || cells.some(isOwed));
}

// ---- invitations --------------------------------------------------------------------------------

function invite(player: Player, ids: readonly Player['id'][]) {
  const own = sealer(player);
  const guild = guildOf(player)!;
  const others = membersOf(player.world, guild).filter(
    (one) => one !== player && ids.includes(one.id) && isHere(one),
  );
  // Each member can be invited once a day by the same player. If A was invited before and A and B
  // are asked now, only B gets the message.
  const fresh = others.filter(({ id }) => !own.invited.includes(id));
  if (!ledBy(player)) refuse(ResultCode.noCircle);
  if (!fresh.length) refuse(ResultCode.invitedToday);
  own.invited.push(...fresh.map(({ id }) => id));
  const chatspecialtype = ChatSpecialKind.SEALING;
  say(player, ChatDefine.ChatDefine_Guild, { chatspecialtype }, fresh);
}

function callAll(player: Player) {
  const own = sealer(player);
  if (!ledBy(player)) refuse(ResultCode.noCircle);
  if (player.world.isRecent(own.called, CALL_INTERVAL)) refuse(ResultCode.tooOften);
  // Set after both checks, so a refused call doesn't prolong the wait. `newDay` leaves it alone,
  // and the interval also holds across midnight.
  own.called = player.world.now;
  say(player, ChatDefine.ChatDefine_Guild, { chatspecialtype: ChatSpecialKind.SEALING });
}

// ---- residents ----------------------------------------------------------------------------------

function freeIn(world: World, id: number): Player[] {
  const guild = guildWith(world, id);
  const isFree = (one: Player) => isResident(one) && isUp(one) && isOpen(one, FunctionID.FID_FM);
  return guild ? membersOf(world, guild).filter(isFree) : [];
}

/** Residents help in all circles with a player. */
function sendHelper(world: World, sealing: Sealing) {
  const players = sealing.cells.map(({ id }) => (id ? world.player(id) : undefined));
  // Circles with nobody but residents and paid helpers wait for a player, so that places stay free
  // for players to help.
  if (!players.some((one) => one && !isResident(one))) return;
  const free = freeIn(world, sealing.guild).filter((one) => !cellOf(one, sealing));
  // Place 0 means the first free one. `help` is always 1 and the resident's `helped` isn't raised,
  // so residents can help in any number of circles.
  if (free.length) sit(world, sealing, oneOf(free).id, 0, 1);
}

/** Makes sure that players find a circle to help, as long as they are rewarded for it. */
function ensureCircle(player: Player) {
  const { world } = player;
  const guild = guildIdOf(player);
  if (!guild || !isOpen(player, FunctionID.FID_FM)) return;
  if (sealer(player).helped >= rewardedHelps()) return;
  const isWaiting = (one: Sealing) =>
    one.guild === guild && !cellOf(player, one) && !isDone(world, one);
  if (ofToday(player).some(isWaiting)) return;
  // `startDay` must come before `started` is read, since a resident's counters may still be those
  // of an earlier day. Leaving out those who have started also keeps `start` from refusing in the
  // middle of a tick.
  const free = freeIn(world, guild).filter((member) => {
    member.startDay();
    return !sealer(member).started;
  });
  if (free.length) start(oneOf(free));
}

// ---- requests -----------------------------------------------------------------------------------

const acts: Record<number, (player: Player, asked: pbGuildFengMoOpt) => number | undefined> = {
  [Act.start]: (player) => void start(player),
  [Act.join](player, { targetonlyid, grouppos }) {
    // `targetonlyid` is the id of the circle's leader. `ledBy` finds only circles of today in the
    // player's own guild.
    join(player, ledBy(player, targetonlyid), grouppos);
    return ResultCode.joined;
  },
  [Act.helper](player, { grouppos }) {
    // Only the leader can hire helpers, since this looks up the player's own circle.
    const sealing = ledBy(player) ?? refuse(ResultCode.noCircle);
    take(
      player,
      [[Resource.INGOTS, GlobalID.getVal(GameValue.sealingHelper)]],
      ResultCode.tooExpensive,
    );
    sit(player.world, sealing, HELPER, grouppos);
    return undefined;
  },
  [Act.claim]: (player, { targetonlyid }) => void claim(player, ledBy(player, targetonlyid)),
  [Act.list]: tellList as (player: Player) => undefined,
  [Act.invite](player, { taronlyids }) {
    invite(player, taronlyids);
    return ResultCode.called;
  },
  [Act.call](player) {
    callAll(player);
    return ResultCode.called;
  },
  [Act.own](player) {
    const sealing = ledBy(player);
    // Without a circle the message is sent empty, so the client gets an answer either way.
    player.send('6.72', sealing ? { groupinfo: groupOf(player.world, sealing) } : {});
    return undefined;
  },
};

export const feature: Feature = {
  login(player) {
    const own = sealer(player);
    own.strongUntil = player.world.endsWithin(own.strongUntil, strongTime());
  },
  newDay(player) {
    // The list is sent last: by then yesterday's circles no longer count as today's, and the
    // counters are reset. `called` and `strongUntil` carry over to the new day.
    sendUnclaimed(player);
    Object.assign(sealer(player), { started: 0, helped: 0, invited: [] });
    tellList(player);
  },
  changed(player, names) {
    // Storing the new id lets `sealer` notice the change and send the new guild's circles.
    if (names.includes('membership')) sealer(player).guild = guildIdOf(player);
  },

  tick(world) {
    if (world.switches.quiet) return;
    for (const sealing of sealings(world).all) {
      const isWaiting = sealing.day === world.today && !isDone(world, sealing);
      // `sit` renews `lastJoined`, so residents come one by one: in a circle started at 100, the
      // first joins at about 112 and the next at about 124.
      if (isWaiting && !world.isRecent(sealing.lastJoined, JOIN_DELAY)) sendHelper(world, sealing);
    }
    // Runs only when the time is a multiple of 12, not on every tick.
    if (world.now % JOIN_DELAY === 0) for (const player of world.online) ensureCircle(player);
  },

  requests: {
    '6.68': answeredBy(
      '6.69',
      (errcode, { opttype }) => ({ opttype, errcode }),
      (player, asked) => {
        // Acts rely on this check: `invite` and `start` use the guild without testing for it.
        if (!guildIdOf(player)) refuse(ResultCode.noGuild);
        if (!isOpen(player, FunctionID.FID_FM)) refuse(ResultCode.notOpen);
        const act = acts[asked.opttype] ?? refuse(ResultCode.noSuchRequest);
        const errcode = act(player, asked) ?? ResultCode.done;
        const { opttype, targetonlyid } = asked;
        return { opttype, targetonlyid, errcode };
      },
    ),
  },
};
