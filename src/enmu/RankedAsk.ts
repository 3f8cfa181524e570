/** What the ranked season's one request "31.71" asks for. */

export const RankedAsk = {
  UI_MAIN: 0,
  UI_MATCH: 1,
  UI_BATTLE: 2,
  UI_BUY: 3,
  UI_FIRST_PRIZE: 4,
  UI_SEASON_LOG: 5,
  /** His own fights, and those of the masters. */
  UI_BATTLE_P_LOG: 6,
  UI_BATTLE_M_LOG: 7,
  UI_BATTLE_BRIEFING: 8,
  UI_TOPRANK: 9,
  /** Looks at the record that somebody has shared; the last one shares one's own. */
  UI_SHARE: 10,
  UI_DOSHARE: 12,
} as const;
