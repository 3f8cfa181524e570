/**
 * Rankings whose places have requirements: who has reached them, what free ones require, and their
 * prizes.
 */

import type { Placed, Prize } from '#logic/entity/donors';
import type { stHumanRankInfo } from '#netData';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import type { PrizeBand } from '../activity/receRank/XianShiRwdCell';
import type { RankedDonor } from '../runtime/relic/RelicRankCell';
import type { Honoured } from '../runtime/runtime/PodiumPlace';

type Place = Placed<stHumanRankInfo>;

const VACANT = 100318;

/** Row of a place; `needs` describes the requirement of a free one. */
export function placeRow(
  { rank, entry, needed }: Place,
  needs: (score: number) => string,
): RankedDonor {
  if (!entry) {
    const note = needed ? needs(needed) : '';
    return { rank, name: LT(VACANT), note, value: '', isVacant: true };
  }
  const { szName, guid, dwLevel, dwValue, headId, headframeid } = entry;
  return {
    rank,
    name: playerName(szName),
    note: StrUtils.ToLev(dwLevel),
    player: guid,
    value: StrUtils.ShowCoinStr(dwValue),
    head: headId,
    frame: headframeid,
  };
}

/** The top three, for a podium. */
export const honoured = (places: readonly Place[]): (Honoured | null)[] =>
  [0, 1, 2].map((at) => {
    const entry = places[at]?.entry;
    if (!entry) return null;
    const { szName, dwValue, bodyId, headId } = entry;
    const value = StrUtils.ShowCoinStr(dwValue);
    return { name: playerName(szName), value, look: bodyId || headId };
  });

/** `goal` describes the additional goal of the best places. */
export const prizeRows = (
  all: readonly Pick<Prize, 'rank' | 'rwds' | 'subGoal' | 'subRwds'>[],
  goal: (score: number) => string,
): PrizeBand[] =>
  all.map(({ rank, rwds, subGoal, subRwds }, at) => ({
    param1: (all[at - 1]?.rank ?? 0) + 1,
    param2: rank,
    rwds,
    extra: subRwds,
    param4Desc: subGoal ? goal(subGoal) : '',
  }));
