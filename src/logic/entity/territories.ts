/** Requests of the territories, shared by client and server. */

/** Request types of "31.214". */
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

/**
 * Result codes of refused attacks if the town has changed since the player saw it: it has a new
 * owner, or is protected now.
 */
export const TownChange = { moved: 5, protected: 15 } as const;
