/** Unlock conditions of features, shared by client and server. */

import type { Row } from '../tables/CmnTable';

/** Progress of a player and their server. */
export interface Progress {
  /** Day of the server, counted from 1. */
  day: number;
  level: number;
  worldLevel: number;
  vip: number;
  /** Last campaign stage won. */
  stage: number;
  /** Stars of the player's best hero. */
  stars: number;
  /** Days since the character was created. */
  roleDays: number;
}

export type Lack = keyof Progress | 'announced';

type Asks = (feature: Row<'gongneng_cp'>, progress: Progress) => boolean;

/**
 * In order of priority for messages. Empty cells are NaN, so their comparisons are false and
 * require nothing.
 */
const lacks: Record<Lack, Asks> = {
  announced: ({ openSoon }) => !!openSoon,
  day: ({ daysOpen }, { day }) => daysOpen >= day,
  level: ({ dwOpenLevel }, { level }) => dwOpenLevel > level,
  worldLevel: ({ worldLev }, { worldLevel }) => worldLev > worldLevel,
  vip: ({ reqVip }, { vip }) => reqVip > vip,
  stage: ({ needPass }, { stage }) => needPass > stage,
  stars: ({ maxStar }, { stars }) => maxStar > stars,
  roleDays: ({ cretroleday }, { roleDays }) => cretroleday > roleDays,
};

/** The first unmet condition; undefined if the feature is open. */
export function lackOf(feature: Row<'gongneng_cp'>, progress: Progress): Lack | undefined {
  return (Object.keys(lacks) as Lack[]).find((lack) => lacks[lack](feature, progress));
}
