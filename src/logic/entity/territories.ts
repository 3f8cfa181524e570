/** What the territories are asked for, by client and server. */

/** What "31.214" asks for. */
export const TownAsk = {
  area: 0,
  fightGuards: 1,
  fightOwner: 2,
  town: 3,
  protect: 4,
  ownTowns: 5,
  giveUp: 6,
  collect: 7,
  season: 9,
  guild: 10,
  level: 11,
  chest: 12,
} as const;
