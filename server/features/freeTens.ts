/**
 * Free summons: in each round the player looks at ten heroes in each of four lanterns, and keeps
 * those of one.
 */

import { isRoundOpen, LANTERNS, ROUNDS, roundRow } from '#logic/entity/freeTens';
import { role } from '../core/accounts';
import { Deed, did } from '../deeds';
import { answeredBy, type Feature, ofPlayer, type Player, refuse } from '../feature';
import { needRoom } from '../player/heroes';
import { stagesWon } from '../player/stages';
import { addDrawn, tenHeroes } from './summons';

/**
 * Codes of `call`. Those of `keep` follow, where 2 has another meaning.
 */
const ALREADY_CALLED = 2;
const NO_SUCH_LANTERN = 4;

const NOT_THIS_ROUND = 2;
const NOT_CALLED = 3;
const LEVEL_TOO_LOW = 5;
const STAGE_TOO_LOW = 6;
const NO_ROOM = 7;

const freeTens = ofPlayer(
  'freeTens',
  {
    /** Number of completed rounds. */
    done: 0,
    /** Heroes in the lanterns of this round, by lantern. */
    lanterns: {} as Record<number, number[]>,
  },
  (player, { done, lanterns }) => {
    const cards = Object.entries(lanterns).map(([index, ten]) => ({
      nindex: Number(index),
      cards: ten,
    }));
    player.send('3.132', { ngotround: done, cards });
  },
);

/**
 * Lanterns are numbered from 1 through all rounds. With four in a round, 4 / 4 gives round 1, and
 * 5 / 4 is rounded up to round 2. Index 0 belongs to no round, and after the last round none fits.
 */
const isOfRound = (index: number, round: number) =>
  round <= ROUNDS && Math.ceil(index / LANTERNS) === round;

function call(player: Player, index: number) {
  const { done, lanterns } = freeTens(player);
  if (!isOfRound(index, done + 1)) refuse(NO_SUCH_LANTERN);
  if (lanterns[index]) refuse(ALREADY_CALLED);
  const ten = tenHeroes(player);
  // The heroes are stored, so that `keep` hands out exactly those shown, and a lantern can't be
  // drawn again for better ones.
  lanterns[index] = ten;
  return { nindex: index, gotcards: ten };
}

function keep(player: Player, index: number) {
  const state = freeTens(player);
  const round = state.done + 1;
  if (!isOfRound(index, round)) refuse(NOT_THIS_ROUND);
  const ten = state.lanterns[index] ?? refuse(NOT_CALLED);
  const { level } = role(player);
  if (!isRoundOpen(round, stagesWon(player) + 1, level)) {
    // The round is closed at this point. The comparison only picks the reason, and a low level is
    // named before a missing stage.
    refuse(level < roundRow(round)!.level ? LEVEL_TOO_LOW : STAGE_TOO_LOW);
  }
  // Checked before anything is added, so that the lanterns can still be used after a refusal.
  needRoom(player, ten.length, NO_ROOM);
  addDrawn(player, ten);
  did(player, Deed.SUMMON, ten.length);
  // Clears all lanterns of the round, so the heroes not chosen are gone and the round can't be
  // kept twice.
  Object.assign(state, { done: round, lanterns: {} });
  return { nindex: index, gotcards: ten };
}

export const feature: Feature = {
  requests: {
    '3.133': answeredBy(
      '3.134',
      (thecode, { nindex }) => ({ nindex, thecode }),
      (player, { nindex }) => call(player, nindex),
    ),
    '3.135': answeredBy(
      '3.136',
      (thecode, { nindex }) => ({ nindex, thecode }),
      (player, { nindex }) => keep(player, nindex),
    ),
  },
};
