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

/** Why an attack is refused if the town isn't as the player has seen it: it has another owner, or he is protected now. */
export const TownChange = { moved: 5, protected: 15 } as const;
