/** Request types of "31.71", the only request of the ranked season. */

export const RankedAsk = {
  UI_MAIN: 0,
  UI_MATCH: 1,
  UI_BATTLE: 2,
  UI_BUY: 3,
  UI_FIRST_PRIZE: 4,
  UI_SEASON_LOG: 5,
  /** Fights of the player, and those of the masters. */
  UI_BATTLE_P_LOG: 6,
  UI_BATTLE_M_LOG: 7,
  UI_BATTLE_BRIEFING: 8,
  UI_TOPRANK: 9,
  /** Views a shared record; the last one shares the player's own. */
  UI_SHARE: 10,
  UI_DOSHARE: 12,
} as const;
