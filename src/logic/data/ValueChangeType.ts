/** Everything that the server counts for a player, as numbered in "2.2". */

import type { ValueOf } from '#enmu/ValueOf';

export const ValueChangeType = {
  VCT_NULL: 0,
  /** Current experience. */
  VCT_NOWEXP: 1,
  /** Experience needed for the next level. */
  VCT_MAXEXP: 2,
  /** Copper coins. */
  VCT_NOWGOLD: 3,
  /** Copper in the vault. */
  VCT_SAVEDGOLD: 4,
  /** Ingots, the premium currency. */
  VCT_YB: 5,
  /** Player level. */
  VCT_LEVEL: 6,
  /** Hero experience. */
  VCT_HERO_EXP: 7,
  /** Partner card slot unlock. */
  VCT_PARTNERCARDSLOT: 8,
  /** Friendship points. */
  VCT_FSHIP: 9,
  /** Expedition points. */
  VCT_EXPEDITION_POINTS: 10,
  /** Arena points. */
  VCT_JJ_POINTS: 11,
  /** Ladder points. */
  VCT_TIANTIPOINT: 12,
  /** Partner soul. */
  VCT_PARTNER_SPIRIT: 13,
  /** Level fund. */
  VCT_OAFUND: 14,
  /** Insight. */
  VCT_EXPERIENCE: 15,
  /** Adventure fund. */
  VCT_OAVENTURE: 16,
  /** Wing fund. */
  VCT_OAWING: 17,
  /** Array fund. */
  VCT_OAFAZHEN: 18,
  /** Amulet points. */
  VCT_AMULETPOINT: 19,
  /** Prestige. */
  VCT_SHENGWANG: 20,
  /** Ore essence. */
  VCT_OREESSENCE: 21,
  /** Bounty spirit points: the energy for orders of the campaign. */
  VCT_TAKEAWAY: 23,
  /** Daily points. */
  VCT_NORMAL_HORN: 24,
  /** Campaign points. */
  VCT_WAR_HORN: 25,
  /** Seven-day exchange resource. */
  VCT_EXCHANGE_1: 26,
  /** Idle exchange resources 1 and 2. */
  VCT_EXCHANGE_2: 27,
  VCT_EXCHANGE_3: 28,
  /** Replay-hall likes used. */
  VCT_RECORDTHUMBUP: 29,
  /** Prophet points. */
  VCT_XZPOINTS: 30,
  /** Ranked wins. */
  VCT_DWR: 31,
  /** Ranked tokens. */
  VCT_DWR_PLAYVAL: 32,
  /** Turntable points. */
  VCT_ZPPOINTS: 33,
  /** Limited reward points. */
  VCT_HORN_LIMITED: 34,
  /** Rebirths used today. */
  VCT_REBORN_TIMES: 35,
  /** Leaderboard achievement reward waiting. */
  VCT_CHARTACH_AWARD_DOT: 36,
  /** Guild contribution. */
  VCT_CONTRIBUTION: 37,
  /** Blessing characters. */
  VCT_FUZI: 38,
  /** Idle exchange resources 5 to 8. */
  VCT_EXCHANGE_5: 40,
  VCT_EXCHANGE_6: 41,
  VCT_EXCHANGE_7: 42,
  VCT_EXCHANGE_8: 43,
  /** Hero reward points. */
  VCT_HERO_HORN: 45,
  VCT_HERO_HORN2: 46,
  /** New limited reward points. */
  VCT_HORN_LIMITED2: 47,
  /** Lucky-bag points. */
  VCT_DEZHOU_SHOP: 48,
  /** Returning player pass points. */
  VCT_OARETURN: 50,
  /** Self-chosen pass points. */
  VCT_ZIXUAN: 51,
  /** Festival resource 2. */
  VCT_EXCHANGE_9: 52,
  /** Fate-treasure gold and silver keys. */
  VCT_GOLDKEY: 53,
  VCT_SILVERKEY: 54,
  /** Pink diamonds. */
  VCT_FENZUAN: 55,
  /** Cube-contest points. */
  VCT_DBJF: 56,
  /** Boss points. */
  VCT_BOSSJF: 57,
  /** Reward experience. */
  VCT_KAOSHANGEXP: 58,
  /** Gathering invitations. */
  VCT_YUNJITIE: 59,
  /** Sky-palace points. */
  VCT_LINGXIAOJF: 60,
  /** Shake points. */
  VCT_SHAKEJF: 61,
  /** Ornament pass points. */
  VCT_LINGSHIJF: 62,
  /** Contest coins. */
  VCT_ZHULUCOIN: 63,
  /** Scratch-card points. */
  VCT_SCRATCH: 64,
  /** Beast-island spirit. */
  VCT_ISLAND_LQ: 65,
  /** Hero reward points 3 and 4. */
  VCT_HERO_HORN3: 66,
  VCT_HERO_HORN4: 67,
  /** Combat energy. */
  VCT_DOUWUJL: 68,
  /** Video points. */
  VCT_VIDEOPOINTS: 69,
  /** Military merit. */
  VCT_JUNGONG: 70,
  /** Hero coins. */
  VCT_HAOJIECOIN: 71,
  /** Dragon steel. */
  VCT_LONGWENGANG: 72,
  /** Arena pass points. */
  VCT_ARENA_HORN_JF: 73,
  /** Ladder pass points. */
  VCT_SKYRANK_HORN_JF: 74,
  /** Cube-contest pass points. */
  VCT_TREASURE_HORN_JF: 75,
  /** Space-time pass points. */
  VCT_SPACETIME_HORN_JF: 76,
  /** Sparring pass points. */
  VCT_SF_ZL: 77,
  /** Auction house tokens. */
  VCT_AUCTION_GOLD: 78,
  /** Sparring points. */
  VCT_SF_POINT: 79,
  /** Platform scrip. */
  VCT_RAINBOW_DIAMOND: 80,
  /** Scrip red-packet quota. */
  VCT_RBDREMAIN: 81,
  /** Prestige points. */
  VCT_PRESTIGE_SCORE: 82,
  /** New-year event points. */
  VCT_NEWYEAR_COIN: 83,
  /** Neon-market stamina, coins and points. */
  VCT_SECRETMARKET_SP: 84,
  VCT_SECRETMARKET_GOLD: 85,
  VCT_SECRETMARKET_POINT: 86,
} as const;
export type ValueChangeType = ValueOf<typeof ValueChangeType>;
