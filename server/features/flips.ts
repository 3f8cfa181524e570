/**
 * Flipping cards: the player chooses a grand prize and flips cards until it is found. The next
 * round has other prizes.
 */

import { randomInt } from 'node:crypto';
import { ActPanelType as Kind } from '#enmu/hddef';
import {
  Flip,
  FlipCode,
  FlipOp,
  type FlipRound,
  flipPrice,
  flipRound,
  flipRounds,
} from '#logic/entity/flips';
import type { stZixuanFanpai } from '#netData';
import { type Pair, pairsOf } from '#utils/pairs';
import { answeredBy, type Feature, type Player, refuse } from '../feature';
import { give, itemsIn, take } from '../goods';
import { ofRun } from '../player/runs';
import { rule } from './activities/rules';
import { during, runOfKind } from './activities/timetable';

/** The card with the grand prize. All others have the index of their prize. */
export const GRAND = -1;

const begun = {
  /** Start of the run to which everything but `ever` belongs. */
  began: 0,
  round: 1,
  /** The chosen grand prize: its round, and its index there. */
  grand: null as { loop: number; at: number } | null,
  /** Whether the grand prize was found. */
  found: false,
  /** Cards flipped in this round, with the indexes of their prizes. */
  cards: {} as Record<number, number>,
  /** How often each grand prize was won. The key "1_0" is the first one of the first round. */
  won: {} as Record<string, number>,
  flips: 0,
  /** Number of cards flipped in all runs. */
  ever: 0,
};
type Own = typeof begun;

const leftOf = ({ won }: Own, { loop, bigRwds }: FlipRound, at: number) =>
  bigRwds[at]!.limit - (won[`${loop}_${at}`] ?? 0);

/**
 * Creates one of the two events from its activity type and the `type` in its messages and rounds.
 */
function game(kind: number, type: number) {
  const own = ofRun(
    `flips${type}`,
    begun,
    { now: during(kind), begins: (_player, { ever }) => ({ ever }) },
    tell,
  );
  const running = ({ world }: Player) => runOfKind(world, kind);

  /** The prize behind a card of this round. */
  const prizeOf = ({ round, grand }: Own, place: number): Pair => {
    if (place !== GRAND) return pairsOf([flipRound(type, round)!.normalRwds[place]!])[0]!;
    const { id, count } = flipRound(type, grand!.loop)!.bigRwds[grand!.at]!;
    return [id, count];
  };

  function tell(player: Player, now: Own) {
    if (!running(player)) return;
    const { round, grand, found, cards, flips } = now;
    const [itemid, itemcount] = grand ? prizeOf(now, GRAND) : [0, 0];
    player.send('28.121', {
      type,
      round,
      totaltimes: flips,
      bgetbig: found,
      roundtimes: Object.keys(cards).length,
      bigprize: { itemid, itemcount },
      prizepool: Object.entries(cards).map(([index, place]) => ({
        index: Number(index),
        round,
        prize: itemsIn([prizeOf(now, place)])[0]!,
      })),
      existprize: flipRounds(type).map((row) => ({
        nRound: row.loop,
        existprize: row.bigRwds.map((prize, i) => ({
          round: row.loop,
          index: leftOf(now, row, i),
          prize: { itemid: prize.id, itemcount: prize.count },
        })),
      })),
    });
  }

  function choose(player: Player, prize: stZixuanFanpai['bigprize']) {
    const mine = own(player);
    if (mine.found) refuse(FlipCode.FOUND);
    const same = flipRounds(type)
      .filter(({ loop }) => loop <= mine.round)
      .flatMap((row) => row.bigRwds.map((one, at) => ({ ...one, row, at })))
      .filter(({ id, count }) => id === prize?.itemid && count === prize.itemcount);
    if (!same.length) refuse(FlipCode.NO_SUCH_PRIZE);
    const { row, at } =
      same.find((one) => leftOf(mine, one.row, one.at) > 0) ?? refuse(FlipCode.USED_UP);
    mine.grand = { loop: row.loop, at };
  }

  /** Refuses cards that can't be flipped now. */
  function checkCard({ found, round, grand, cards }: Own, index: number) {
    // In the last round, the remaining cards can be flipped after the grand prize: gifts count
    // flipped cards, and an early find must not cost any.
    if (found && flipRound(type, round + 1)) refuse(FlipCode.FOUND);
    const count = flipRound(type, round)!.normalRwds.length;
    if (!grand || !(index >= 0 && index <= count)) refuse(FlipCode.NO_SUCH_PRIZE);
    if (index in cards) refuse(FlipCode.OPEN);
  }

  /** Draws one of the remaining prizes, all with the same chance. */
  function flip(player: Player, index: number): Pair {
    const mine = own(player);
    checkCard(mine, index);
    const round = flipRound(type, mine.round)!;
    const turned = Object.values(mine.cards);
    take(player, [flipPrice(round, turned.length)], FlipCode.NO_TICKETS);
    const left = [GRAND, ...round.normalRwds.keys()].filter((place) => !turned.includes(place));
    const place = left[randomInt(left.length)]!;
    mine.cards[index] = place;
    mine.flips++;
    mine.ever++;
    if (place === GRAND) noteFound(mine);
    const prize = prizeOf(mine, place);
    give(player, [prize]);
    return prize;
  }

  function noteFound(state: Own) {
    const { loop, at } = state.grand!;
    const key = `${loop}_${at}`;
    state.found = true;
    state.won[key] = (state.won[key] ?? 0) + 1;
  }

  function goOn(player: Player) {
    const state = own(player);
    if (!state.found) refuse(FlipCode.NOT_FOUND);
    if (!flipRound(type, state.round + 1)) refuse(FlipCode.NO_ROUND);
    Object.assign(state, { round: state.round + 1, grand: null, found: false, cards: {} });
  }

  function answer(player: Player, { optype, index, bigprize }: stZixuanFanpai) {
    if (!running(player)) refuse(FlipCode.OVER);
    const same = { optype, type, index };
    if (optype === FlipOp.FLIP) {
      return { ...same, lotteryret: itemsIn([flip(player, index)])[0]! };
    }
    if (optype === FlipOp.NEXT) goOn(player);
    else choose(player, bigprize);
    return { ...same, bigprize };
  }

  return { own, answer };
}

export const games = {
  [Flip.OWN]: game(Kind.ZiXuanFanPai, Flip.OWN),
  [Flip.SPRING]: game(Kind.hd_XinChunQingDian, Flip.SPRING),
};

rule([Kind.hd_XinChunQingDian], { count: (player) => games[Flip.SPRING].own(player).ever });

export const feature: Feature = {
  requests: {
    '28.120': answeredBy(
      '28.120',
      (errcode, { optype, type, index }) => ({ errcode, optype, type, index }),
      (player, body) =>
        (games[body.type as keyof typeof games] ?? refuse(FlipCode.OVER)).answer(player, body),
    ),
  },
};
