/** What a feature asks of a player before it opens: the one rule for client and server. */

import type { Row } from '../tables/CmnTable';

/** How far a player and his server have come. */
export interface Progress {
  /** Of the server's life, 1 on the first. */
  day: number;
  level: number;
  worldLevel: number;
  vip: number;
  /** The last stage of the campaign that he has won. */
  stage: number;
  /** Of his best hero. */
  stars: number;
  /** Since he was created. */
  roleDays: number;
}

export type Lack = keyof Progress | 'announced';

type Asks = (feature: Row<'gongneng_cp'>, progress: Progress) => boolean;

/** In the order in which a player is told. Empty cells are not-a-number: they ask for nothing. */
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

/** The first thing that keeps a feature closed; undefined when it is open. */
export function lackOf(feature: Row<'gongneng_cp'>, progress: Progress): Lack | undefined {
  return (Object.keys(lacks) as Lack[]).find((lack) => lacks[lack](feature, progress));
}
