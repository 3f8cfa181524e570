/**
 * Gifts for a hundred draws: for days with a login, and for the number of new heroes. A new round
 * with other gifts starts every three weeks. Some rounds must be bought.
 */

import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import { beginOf } from '../calendar';
import { answeredBy, type Feature, once, type Player, refuse } from '../feature';
import { reward } from '../goods';
import { heroes } from '../player/heroes';
import { refund } from '../player/recharge';
import { ofRun } from '../player/runs';
import { taskState } from './activities/taskState';

/** Types of claims: the gift of a day, or one for heroes. */
const Asked = { day: 0, heroes: 1 } as const;

const DONE = 0;
const WRONG = 2;
const NO_SUCH = 3;
const OTHER_ROUND = 4;
const TAKEN = 6;
const NOT_YET = 7;
const NOT_BOUGHT = 8;
const COUNTED_ANEW = 12;

/** Gifts for heroes are the same in all rounds. */
const HEROES_ROUND = 1;
/**
 * The round that follows the last one. The first, with its hundred summons, is for new players
 * only.
 */
const SECOND = 2;

const draws = ofRun(
  'hundredDraws',
  {
    /**
     * Number of the round, 0 before the player's first day, and the day number on which it began.
     */
    round: 0,
    began: 0,
    isBought: false,
    /** The last day with a login, and the number of such days in this round. */
    today: 0,
    days: 0,
    taken: [] as number[],

    /** Heroes ever received before the current count, those since, and the number of restarts. */
    heroesBefore: 0,
    heroes: 0,
    recounts: 0,
    takenOfHeroes: [] as number[],
  },
  {
    name: '百抽豪礼',
    now: ({ world: { today } }, { round, began }) => ({
      began: round && today < began + GlobalID.getVal(GameValue.hundredDays) ? began : today,
    }),
    begins: (player, { round }) => ({
      round: daysOf(round + 1).length ? round + 1 : SECOND,
      heroesBefore: heroesEver(player),
    }),
    /** Buyers have paid for all days of the round. In free rounds, the daily gifts expire. */
    unclaimed(_player, { round, isBought, taken, heroes: came, takenOfHeroes }) {
      const isFree = !daysOf(round)[0]?.price;
      const days = daysOf(round).filter(({ id }) => isBought && !taken.includes(id));
      const forHeroes = CmnTable.GetLBList('HeroGathering_cp').filter(
        ({ id, parm }) => (isFree || isBought) && came >= parm && !takenOfHeroes.includes(id),
      );
      return [...days, ...forHeroes].map(({ rwd }) => rwd);
    },
  },
  (player, { round, began, isBought, days, taken, ...own }) => {
    const bRecharge = isBought;
    player.send('28.214', {
      loginday: {
        nRound: round,
        nDay: days,
        bRecharge,
        taskdata: daysOf(round).map(({ id, day }) => taskState(id, days, day, taken)),
      },
      herogather: {
        nRound: HEROES_ROUND,
        bRecharge,
        nValue: own.recounts,
        nHeroCount: own.heroes,
        taskdata: CmnTable.GetLBList('HeroGathering_cp').map(({ id, parm }) =>
          taskState(id, own.heroes, parm, own.takenOfHeroes),
        ),
      },
      nextresettime: beginOf(began + GlobalID.getVal(GameValue.hundredDays)),
    });
  },
);

const daysOf = (round: number) => GetLB('baichouhaoli_cp').where({ round });
const heroesEver = (player: Player) => heroes(player).lastId;

function count(player: Player) {
  const { today } = player.world;
  const state = draws(player);
  if (state.today !== today) Object.assign(state, { today, days: state.days + 1 });
  state.heroes = heroesEver(player) - state.heroesBefore;
}

/** In rounds that must be bought, this includes the gifts for heroes. */
function needRound(player: Player) {
  const { round, isBought } = draws(player);
  if (daysOf(round)[0]!.price && !isBought) refuse(NOT_BOUGHT);
}

function takeDay(player: Player, gift: Row<'baichouhaoli_cp'> | undefined): number {
  const { round, days, taken } = draws(player);
  const { id, day, rwd, ...row } = gift ?? refuse(NO_SUCH);
  if (row.round !== round) refuse(OTHER_ROUND);
  needRound(player);
  if (days < day) refuse(NOT_YET);
  once(taken, id, TAKEN);
  reward(player, rwd);
  return DONE;
}

/**
 * Claims a gift for heroes. After the last one, the count restarts a few times per round, and
 * surplus heroes carry over.
 */
function takeForHeroes(player: Player, gift: Row<'HeroGathering_cp'> | undefined): number {
  const state = draws(player);
  const { id, parm, rwd } = gift ?? refuse(NO_SUCH);
  needRound(player);
  if (state.heroes < parm) refuse(NOT_YET);
  once(state.takenOfHeroes, id, TAKEN);
  reward(player, rwd);
  const goals = CmnTable.GetLBList('HeroGathering_cp');
  const isLast = state.takenOfHeroes.length === goals.length;
  if (!isLast || state.recounts >= GlobalID.getVal(GameValue.gatherings)) return DONE;
  state.recounts++;
  state.heroesBefore += Math.max(...goals.map((goal) => goal.parm));
  state.takenOfHeroes = [];
  return COUNTED_ANEW;
}

export const feature: Feature = {
  opensWith: FunctionID.FID_BaiChou,

  login: count,
  newDay: count,
  served: count,

  paid(player, goods) {
    const [sold] = GetLB('baichouhaoli_cp').where({ price: goods });
    if (!sold) return;
    const state = draws(player);
    if (state.round === sold.round && !state.isBought) state.isBought = true;
    else refund(player, goods);
  },

  requests: {
    '28.212': answeredBy(
      '28.213',
      (code, { opttype }) => ({ opttype, code }),
      (player, { opttype, index }) => {
        count(player);
        if (opttype === Asked.day) {
          return { opttype, code: takeDay(player, GetLB('baichouhaoli_cp').find(index)) };
        }
        if (opttype !== Asked.heroes) refuse(WRONG);
        return { opttype, code: takeForHeroes(player, GetLB('HeroGathering_cp').find(index)) };
      },
    ),
  },
};
