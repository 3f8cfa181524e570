/**
 * Rounds of the neon market, which runs every three weeks. Everyone starts each round with the
 * same, and the highest earnings win prizes.
 */

import { FunctionID } from '#enmu/FunctionID';
import { ActPanelType as Kind } from '#enmu/hddef';
import { place, prizeFor } from '#logic/entity/donors';
import {
  COINS,
  EXCHANGE,
  maxStamina,
  PACKS,
  POINTS,
  RANKING,
  roundPrizes,
  STAMINA,
  staminaPause,
  Visit,
} from '#logic/entity/market';
import { GetLB } from '#logic/tables/CmnTable';
import { dayOf } from '../../calendar';
import { Deed, lastDone } from '../../deeds';
import { ofPlayer, ofWorld, type Player, type World } from '../../feature';
import { countOf, give, take } from '../../goods';
import { everybody } from '../../people';
import { sendMail } from '../../player/mail';
import { isOpen, serverDayOn } from '../../player/role';
import { ofRun } from '../../player/runs';
import { during, runOf } from '../activities/timetable';
import { exchangedAt, spentIn } from '../activities/tokens';
import { bestFirst, type Entry, ranks } from '../rankings';

/** Coins for a first purchase, and things for a first sale. */
const FIRST_COINS = 300;
const FIRST_THINGS = { 2001: 2, 2002: 1, 2003: 1 };

const DAYS = 7;
const POINTS_CHANGED = 4;

type Deal = [kind: number, parm1: number, parm2: number];

/** A player's state in the current or the last round. */
export const standing = ofPlayer(
  'market',
  {
    /** Start of the round. */
    round: 0,
    isOpen: false,
    /** When stamina last recovered. */
    recovered: 0,
    /** The type of visit, and the customers' ids in `shijian_cp`. */
    visit: Visit.none as number,
    who: [0, 0],
    patience: 0,
    /** Points owned when the round began. They are never spent. */
    before: 0,
    log: [] as Deal[],
  },
  (player, now, before) => {
    if (!now.isOpen) {
      player.send('31.158');
      return;
    }
    if (before?.visit && before.patience !== now.patience)
      player.send('31.162', { changetype: 0, parm1: now.patience });
    player.send('31.158', {
      basesvrdata: { isopen: true, beginmonthday: 1, endmonthday: DAYS },
      playerdata: {
        jointime: now.round,
        backsptime: now.recovered,
        gotpoint: pointsOf(player),
        eventtype: now.visit,
        parm1: now.who[0]!,
        parm2: now.who[1]!,
        patient: now.patience,
        logs: now.log.map(([eventtype, parm1, parm2]) => ({ eventtype, parm1, parm2 })),
      },
    });
  },
);

/** The player's things from the market. */
export const stock = ofPlayer(
  'marketBag',
  { things: {} as Record<number, number> },
  (player, { things }, before) => {
    const [ALL, CHANGED] = [0, 3];
    const ids = Object.keys({ ...before?.things, ...things }).map(Number);
    const changed = ids.filter((id) => things[id] !== before?.things[id]);
    player.send('31.159', {
      changetype: before ? CHANGED : ALL,
      items: changed.map((itemid) => ({ itemid, itemcount: things[itemid] ?? 0 })),
    });
  },
);

/** Points earned in this round. */
const pointsOf = (player: Player) => countOf(player, POINTS) - standing(player).before;

export function earnPoints(player: Player, points: number) {
  give(player, [[POINTS, points]]);
  const changes = [{ itemcount: pointsOf(player) }];
  player.send('2.10', { changetype: POINTS_CHANGED, changes });
}

/** Whether the player has made no deal and still has the initial coins. */
const hasNotPlayed = (player: Player) =>
  !standing(player).log.length && countOf(player, COINS) === FIRST_COINS;

/** When the market closes, unspent coins are exchanged for the goods they could have bought. */
ofRun(
  'marketPurse',
  { began: 0 },
  {
    name: '霓虹市场',
    now: during(Kind.NiHongDuiHuan),
    unclaimed: (player, { began }) =>
      began && isOpen(player, FunctionID.FID_NiHongMarket) && !hasNotPlayed(player)
        ? [exchangedAt(player, EXCHANGE, [COINS])]
        : [],
    begins(player, { began }) {
      if (!began) return {};
      const { round } = standing(player);
      // Ends the round first, since its ranking counts these coins. If that has started the next
      // round for the player, they are replaced already.
      goOn(player.world);
      if (standing(player).round === round) take(player, [[COINS, countOf(player, COINS)]], 0);
      return {};
    },
  },
);

// ---- rounds -------------------------------------------------------------------------------------

const rounds = ofWorld('marketRounds', { round: 0, isOpen: false, paid: 0 });

/** Opens and closes the market according to the event timetable. */
export function goOn(world: World) {
  const now = runOf(world, GetLB('hdmain_cp_utf8').getDetail(PACKS)!)?.begin ?? 0;
  const own = rounds(world);
  if (now === (own.isOpen ? own.round : 0)) return;
  // The market may close and reopen within a round, which pays prizes only once.
  const isDue = own.isOpen && own.paid !== own.round;
  // Set before sending letters: they may end the recipient's own run, which calls this function
  // again.
  if (own.isOpen) own.paid = own.round;
  if (isDue) sendPrizes(world);
  Object.assign(own, now ? { round: now, isOpen: true } : { isOpen: false });
  for (const player of world.online) joinRound(player);
}

/** Lets the player join the current round. Called at login and when the market opens or closes. */
export function joinRound(player: Player) {
  goOn(player.world);
  const { round, isOpen } = rounds(player.world);
  const own = standing(player);
  if (own.isOpen !== isOpen) own.isOpen = isOpen;
  if (isOpen && own.round !== round) begin(player, round);
  if (isOpen) recover(player);
}

function begin(player: Player, round: number) {
  const { now } = player.world;
  Object.assign(standing(player), {
    round,
    recovered: now,
    before: countOf(player, POINTS),
    log: [],
    visit: Visit.none,
    who: [0, 0],
    patience: 0,
  });
  stock(player).things = { ...FIRST_THINGS };
  take(player, [[COINS, countOf(player, COINS)]], 0);
  // Stamina that was bought and not used is kept.
  const rest = Math.max(0, maxStamina() - countOf(player, STAMINA));
  give(player, [
    [COINS, FIRST_COINS],
    [STAMINA, rest],
  ]);
}

/** Restores stamina point by point, up to the maximum. */
export function recover(player: Player) {
  const { now } = player.world;
  const own = standing(player);
  const missing = maxStamina() - countOf(player, STAMINA);
  if (missing <= 0) return;
  if (own.recovered > now) own.recovered = now;
  const due = Math.floor((now - own.recovered) / staminaPause());
  if (!due) return;
  own.recovered += due * staminaPause();
  give(player, [[STAMINA, Math.min(due, missing)]]);
}

// ---- ranking ---------------------------------------------------------------------------------

/** Coins earned in this round, including those already exchanged for goods. */
const earned = (player: Player) => countOf(player, COINS) + spentIn(player, EXCHANGE, COINS);

/** Players who made a deal in the newest round, the highest earnings first. */
const traders = (world: World): Entry[] =>
  everybody(world)
    .filter((player) => {
      const { round, log } = standing(player);
      return round && round === rounds(world).round && log.length;
    })
    .map((player) => ({ player, value: earned(player) }))
    .sort(bestFirst((player) => lastDone(player, Deed.MARKET)));

ranks(RANKING, traders);

function sendPrizes(world: World) {
  const entries = traders(world).map((entry) => ({ ...entry, dwValue: entry.value }));
  const prizes = roundPrizes(serverDayOn(world, dayOf(rounds(world).round)));
  for (const { rank, entry } of place(entries, prizes)) {
    const goods = entry && prizeFor(rank, entry.value, prizes)?.goods;
    if (goods)
      sendMail(entry.player, {
        title: '霓虹榜奖励',
        text: `你是这期市场第${rank}名，奖励在信里。/n招牌灯替你多亮了一晚。/n雪女`,
        goods,
      });
  }
}
