/** The neon market comes again every three weeks. Each round begins anew, and ends with prizes for who has earned most. */

import { FunctionID } from '#enmu/FunctionID';
import { ActPanelType as Kind } from '#enmu/hddef';
import { place, prizeFor, prizes } from '#logic/entity/donors';
import {
  COINS,
  EXCHANGE,
  maxStamina,
  PACKS,
  POINTS,
  RANKING,
  STAMINA,
  staminaPause,
  Visit,
} from '#logic/entity/market';
import { GetLB } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import { ofPlayer, ofWorld, type Player, type World } from '../../feature';
import { countOf, give, take } from '../../goods';
import { everybody } from '../../people';
import { sendMail } from '../../player/mail';
import { isOpen } from '../../player/role';
import { ofRun } from '../../player/runs';
import { exchangedAt, spentIn } from '../activities/standing';
import { during, runOf } from '../activities/timetable';
import { type Entry, ranks } from '../rankings';

/** With what everybody begins: coins for a first purchase, and things for the first who wants to buy. */
const FIRST_COINS = 300;
const FIRST_THINGS = { 2001: 2, 2002: 1, 2003: 1 };

const DAYS = 7;
const POINTS_CHANGED = 4;
const Letter = { title: 290504, text: 290505 } as const;

type Deal = [kind: number, parm1: number, parm2: number];

/** How somebody stands in the round that runs, or in the last one. */
export const standing = ofPlayer(
  'market',
  {
    /** When the round began. */
    round: 0,
    isOpen: false,
    /** When a point of stamina last came back. */
    recovered: 0,
    /** Who is at the counter, by the rows of `shijian_cp`. */
    visit: Visit.none as number,
    who: [0, 0],
    patience: 0,
    /** Points that he had when it began: they are never spent. */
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

/** What he has of the market's things. */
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

/** What he has earned in this round. */
const pointsOf = (player: Player) => countOf(player, POINTS) - standing(player).before;

export function earnPoints(player: Player, points: number) {
  give(player, [[POINTS, points]]);
  const changes = [{ itemcount: pointsOf(player) }];
  player.send('2.10', { changetype: POINTS_CHANGED, changes });
}

/** With the coins that everybody has, and without a deal. */
const wasNeverThere = (player: Player) =>
  !standing(player).log.length && countOf(player, COINS) === FIRST_COINS;

/** Coins that he hasn't spent when the market closes bring what they could have bought, and are gone. */
ofRun(
  'marketPurse',
  { began: 0 },
  {
    name: '霓虹市场',
    now: during(Kind.NiHongDuiHuan),
    unclaimed: (player, { began }) =>
      began && isOpen(player, FunctionID.FID_NiHongMarket) && !wasNeverThere(player)
        ? [exchangedAt(player, EXCHANGE, COINS)]
        : [],
    begins(player, { began }) {
      if (!began) return {};
      const { round } = standing(player);
      // Before that the ranking goes by them. Who begins the next round with this has its coins already.
      goOn(player.world);
      if (standing(player).round === round) take(player, [[COINS, countOf(player, COINS)]], 0);
      return {};
    },
  },
);

// ---- rounds ------------------------------------------------------------------------------------------------

const rounds = ofWorld('marketRounds', { round: 0, isOpen: false, paid: 0 });

/** Opens and closes the market, as the timetable of the events says. */
export function goOn(world: World) {
  const now = runOf(world, GetLB('hdmain_cp_utf8').getDetail(PACKS)!)?.begin ?? 0;
  const own = rounds(world);
  if (now === (own.isOpen ? own.round : 0)) return;
  // Somebody may close the market for a while and open it again.
  const isDue = own.isOpen && own.paid !== own.round;
  // Whoever gets a letter may end his own round with it, and ask for this once more.
  if (own.isOpen) own.paid = own.round;
  if (isDue) giveOut(world);
  Object.assign(own, now ? { round: now, isOpen: true } : { isOpen: false });
  for (const player of world.online) keepUp(player);
}

/** Whoever comes in, or is there when a round begins, begins it with the same. */
export function keepUp(player: Player) {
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
  // What he has paid for and not used yet stays his.
  const rest = Math.max(0, maxStamina() - countOf(player, STAMINA));
  give(player, [
    [COINS, FIRST_COINS],
    [STAMINA, rest],
  ]);
}

/** Stamina comes back point by point, until there is enough. */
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

// ---- the ranking -------------------------------------------------------------------------------------------

/** Coins that a player has earned in this round, also those already exchanged for goods. */
const earned = (player: Player) => countOf(player, COINS) + spentIn(player, EXCHANGE, COINS);

/** Who has done anything in the newest round, the most successful first. */
const traders = (world: World): Entry[] =>
  everybody(world)
    .filter((player) => {
      const { round, log } = standing(player);
      return round && round === rounds(world).round && log.length;
    })
    .map((player) => ({ player, value: earned(player) }))
    .sort((one, other) => other.value - one.value);

ranks(RANKING, traders);

function giveOut(world: World) {
  const entries = traders(world).map((entry) => ({ ...entry, dwValue: entry.value }));
  for (const { rank, entry } of place(entries, prizes(RANKING))) {
    const goods = entry && prizeFor(rank, entry.value, prizes(RANKING))?.goods;
    if (goods)
      sendMail(entry.player, { title: LT(Letter.title), text: LT(Letter.text, [rank]), goods });
  }
}
