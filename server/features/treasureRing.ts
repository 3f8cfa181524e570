/**
 * The fate treasure: tickets draw prizes from a ring of lamps. Each draw fills the player's pool,
 * which is the grand prize, and brings a point for the shop.
 */

import { FateTreaCmd, ActPanelType as Kind } from '#enmu/hddef';
import { type Board, ringOf } from '#logic/entity/boards';
import type { pbFateTreaLog } from '#netData';
import type { Pair } from '#utils/pairs';
import { MINUTE } from '#utils/seconds';
import { fullName, withNamesNow } from '../core/accounts';
import { type Feature, ofWorld, type Player, refuse } from '../feature';
import { give, itemsIn, take } from '../goods';
import { ofRun } from '../player/runs';
import { rule } from './activities/rules';
import { during, runOfKind } from './activities/timetable';
import { drawPlaces } from './luckBoard';

const { Draw_Prop: TICKET } = FateTreaCmd;
const POINT = 206411;
/** Ingots that each draw adds to the pool: a fifth of its price. */
const POOL_GAIN = 5;
const TIMES = [1, 10];

const CLOSED = 1;
const NO_TICKETS = 2;
const WRONG = 3;

/** Maximum length of the logs, and minimum time between draws by residents in seconds. */
const MAX_LOG_ENTRIES = 30;
const DRAW_INTERVAL = 10 * MINUTE;

const ring = ofRun(
  'treasureRing',
  {
    /**
     * The run of the event that the next three fields belong to. The others carry over to the next
     * run.
     */
    began: 0,
    usedFree: 0,
    draws: 0,
    log: [] as pbFateTreaLog[],
    /** Content of the pool above its minimum, and number of draws since it was won. */
    saved: 0,
    missed: 0,
    /** Draws in all runs. */
    ever: 0,
  },
  {
    now: during(Kind.FateTrea),
    begins: (_player, { saved, missed, ever }) => ({ saved, missed, ever }),
  },
  tell,
);
const news = ofWorld('treasureRingNews', { log: [] as pbFateTreaLog[] });

const running = ({ world }: Player) => runOfKind(world, Kind.FateTrea);

function tell(player: Player) {
  const run = running(player);
  if (!run) return;
  const { usedFree, draws } = ring(player);
  player.send('28.36', {
    dailyfreeuse: usedFree,
    totaldrawnum: draws,
    ybawardpool: poolOf(player, ringOf(run.activity.mainID)),
  });
}

const poolOf = (player: Player, board: Board) =>
  board.prize(board.cells.length - 1)[1] + ring(player).saved;

/** Draws and gives one prize. Returns it with its place. */
function draw(player: Player, board: Board): { at: number; prize: Pair } {
  const own = ring(player);
  own.saved += POOL_GAIN;
  const [place] = drawPlaces(own, board.cells.length) as [number];
  const isPool = place === board.cells.length - 1;
  const [id, count] = board.prize(place);
  const prize: Pair = [id, isPool ? poolOf(player, board) : count];
  if (isPool) own.saved = 0;
  own.draws++;
  own.ever++;
  give(player, [prize, [POINT, 1]]);
  note(player, prize);
  return { at: place, prize };
}

function note(player: Player, prize: Pair) {
  const [{ itemid, itemcount: itemnum }] = itemsIn([prize]) as [
    { itemid: number; itemcount: number },
  ];
  const { world } = player;
  const line = { logtime: world.now, itemid, itemnum, playername: fullName(player) };
  ring(player).log = [line, ...ring(player).log].slice(0, MAX_LOG_ENTRIES);
  news(world).log = [line, ...news(world).log].slice(0, MAX_LOG_ENTRIES);
}

rule([Kind.FateTrea], { waits: (player) => !ring(player).usedFree });
rule([Kind.FateTrea_Times], { count: (player) => ring(player).ever });

export const feature: Feature = {
  newDay(player) {
    ring(player).usedFree = 0;
  },

  requests: {
    '28.35'(player, { drawcount }) {
      const run = running(player) ?? refuse(CLOSED);
      if (!TIMES.includes(drawcount)) refuse(WRONG);
      if (drawcount === 1 && !ring(player).usedFree) ring(player).usedFree = 1;
      else take(player, [[TICKET, drawcount]], NO_TICKETS);
      const board = ringOf(run.activity.mainID);
      const won = Array.from({ length: drawcount }, () => draw(player, board));
      return {
        code: 0,
        items: itemsIn(won.map(({ prize }) => prize)),
        erritems: won.map(({ at }) => board.placeOf(at)),
      };
    },
    '28.37'(player) {
      const logs = [ring(player).log, news(player.world).log];
      const [mylogs, svrlogs] = logs.map((log) => withNamesNow(player.world, 'playername', log));
      player.send('28.37', { mylogs: mylogs!, svrlogs: svrlogs! });
    },
  },

  /** Residents draw now and then, so that the log isn't empty. */
  lives(resident) {
    const run = running(resident);
    const [last] = news(resident.world).log;
    if (!run || (last && resident.world.now < last.logtime + DRAW_INTERVAL)) return false;
    draw(resident, ringOf(run.activity.mainID));
    return true;
  },
};
