/**
 * Ids of single values set by designers: `GlobalID.getVal(GlobalID.EGF_HEROBAGMAX)`.
 *
 * Some old names no longer match the meaning: 22 is the maximum number of friends, and 3, 5, 6, 13
 * and 53 are also used for something else. Check `globalvalue_cp` before using one.
 */

import { GetLB } from '#logic/tables/CmnTable';

export const GlobalID = {
  EGF_0: 0,
  EGF_INITPACKCOUNT: 1,
  EGF_INITSTORAGECOUNT: 2,
  EGF_MAXPLAYERLEV: 3,
  EGF_DEFAULT_HEADIDX_MALE: 4,
  EGF_DEFAULT_BODYIDX: 5,
  EGF_DEFAULT_HEADIDX_FEMALE: 6,
  EGF_NEWPLAYER_GIVE_FIRSTCARD: 7,
  EGF_FIRST_CHONGZHI_VERNO: 8,
  EGF_RELATION_FRIEND_MAX: 9,
  EGF_RELATION_BLOCK_MAX: 10,
  EGF_RELATION_VERIFY_MAX: 11,
  EGF_RELATION_DAILY_MAX: 12,
  EGF_RELATION_GIVE_VAL: 13,
  EGF_RELATION_RECIEVE_MAX: 14,
  EGF_RELATION_RECOMMEND_MAX: 15,
  EGF_CLAN_RECRUIT_DAILY_MAX: 16,
  EGF_CLAN_RECRUIT_DAILY_FIRST_PAY: 17,
  EGF_CLAN_RECRUIT_PAY: 18,
  EGF_CLAN_RECRUIT_CD: 19,
  EGF_CALN_SECONDPOWER_NUM: 20,
  EGF_CLAN_CREATE_CD: 21,
  EGF_CLAN_ACCUSE_MASTER_OFFTIME: 22,
  EGF_CLAN_KICKDAYMAX: 23,
  EGF_NEW_CLAN_JOINTIMESECS: 24,
  EGF_CLANACCUSE_ITEM: 25,
  EGF_CLANBOSS_BUY_MAX: 26,
  EGF_CLANBOSS_BUY_BEGIN_YB: 27,
  EGF_CLANBOSS_BUY_MULTI_YB: 28,
  EGF_CLANBOSS_BUFF_ID: 29,
  EGF_CLANBOSS_BUFF_BUY_BEGIN_YB: 30,
  EGF_CLANBOSS_BUFF_BUY_MULTI_YB: 31,
  EGF_CLANBOSS_BUFF_LEV_MAX: 32,
  EGF_CLANBOSS_BUFF_SEC: 33,
  EGF_CLANBOSS_DAILY_MAX: 34,
  EGF_PRIVATECHAT_VIPLIMIT1: 35,
  EGF_PRIVATECHAT_VIPLIMIT2: 36,
  EGF_PRIVATECHAT_LEVELLIMIT: 37,
  EGF_WORLDBOSS_DAILYCHALLENGE_TIMES: 38,
  EGF_DUORENBOSS_DAILYCHALLENGE_TIMES: 39,
  EGF_DUORENBOSS_DAILYBUY_TIMES: 40,
  EGF_DUORENBOSS_BUYTIMES_COSTYB: 41,
  EGF_DUORENBOSS_CHALLENGE_CD: 42,
  EGF_DUORENBOSS_CHART_VALLIMIT: 43,
  EGF_RECORD_COLLECT_MAX: 44,
  EGF_RECORD_THUMBUP_MAX: 45,
  EGF_RECORD_THUMBUP_GIVEGOLD: 46,
  EGF_RECORD_NUM_MAX: 47,
  EGF_RECORDSHARE_CDTIME: 48,
  EGF_RANK_REFRESH_CD: 49,
  EGF_RANK_MOBAI_PRIZE: 50,
  EGF_CHARTRETURNAWARDS_PER: 141,
  EGF_CROSSSVR_RANK_MAX: 52,
  EGF_CROSSSVR_SCOREVAL_RANK_LIMIT: 53,
  EGF_CROSSUPDATE_LEVEL: 54,
  EGF_NAMECARD: 55,
  EGF_PLAYFIGHTMAP: 56,
  EGF_PUBMAIL_NUM_MAX: 57,
  EGF_CHEATTIPMAIL_LEVEL: 58,
  EGF_REBATE_ITEM1: 59,
  EGF_REBATE_ITEM2: 60,
  EGF_HEROBAGINIT: 61,
  EGF_HEROBAGMAX: 62,
  EGF_LEV_PARMLIMIT: 142,
  EGF_DXS_1: 143,
  EGF_DXS_2: 144,
  EGF_DXS_3: 145,
  EGF_SPEED_LEVPARM_LIMIT: 146,
  EGF_DEF_LEVPARM_LIMIT: 154,
  EGF_GIFTCARD_Y: 838,
  EGF_GIFTCARD_X: 837,
  MAX: 800,
  COMMENT_PLAYER_LEV: 743,
  EGF_LUCKY_BOX: 769,
  EGF_LS_LOCKTWOCOUNT: 888,
  EGF_RT_AVOIDFIGHT_BEGINHOUR: 717,
  EGF_RT_AVOIDFIGHT_ENDHOUR: 718,
  EGF_RT_AVOIDFIGHT_ITEMID: 719,
  EGF_RT_AVOIDFIGHT_ADDSECS: 720,
  EGF_RT_ROB_ITEMID: 721,
  EGF_RT_INSID: 722,
  EGF_RT_ROBPLAYER_ODDS: 723,
  EGF_RT_ROB_JIFEN_ITEMID: 724,
  EGF_RT_ROB_JIFEN_ITEMNUM: 725,
  EGF_RT_ROB_WIN_ITEMID: 726,
  EGF_RT_ROB_WIN_ITEMNUM: 727,
  EGF_RT_ROB_FAIL_ITEMID: 728,
  EGF_RT_ROB_FAIL_ITEMNUM: 729,
  EGF_RT_TILIMAX: 730,
  EGF_RT_TILI_RECOVERMAX: 731,
  EGF_RT_TILIRECOVER_SECS: 732,
  EGF_RT_DAILYBUYTILI_TIMES: 733,
  EGF_RT_BUYTILI_COSTYB: 734,
  EGF_RT_ROBROBOTGETPIECE_TIMES: 735,
  EGF_TEQUAN_WUSHENJISI: 834,

  /** Returns a value as a number; for a list such as "10|20", the first one. */
  getVal(id: number): number {
    const known = usual[id];
    const row = GetLB('globalvalue_cp').getDetail(id, null, false, known === undefined);
    return row?.value ?? known ?? 0;
  },
  /** Returns a value as text. */
  getStrVal(id: number): string {
    return GetLB('globalvalue_cp').getDetail(id)?.strValue ?? '';
  },
} as const;

/** Values used in several places: `GlobalID.getVal(GameValue.friends)`. */
export const GameValue = {
  /** First victories in the gem dungeon per day. */
  gemWinsADay: 5,
  arenaTicket: 15,
  friends: 22,
  /** Levels and powers among which guilds choose their requirements: "1|20|40". */
  guildLevels: 593,
  guildMights: 594,
  unbindItem: 53,
  /**
   * Amulet exchange: price in points, and the amulet on offer. Below, the number of amulets taken
   * apart at once.
   */
  amuletPrice: 130,
  amuletOffered: 131,
  amuletsToResolve: 389,
  /** Minimum stars from which heroes rise by completing tasks. */
  riseByTasks: 346,
  /** Stamina for the maids' visits: purchases per day, price and maximum. */
  staminaPurchases: 364,
  staminaPrice: 365,
  maxStamina: 842,
  /** Number of free summons, and the payments required for the second round. */
  thousandSummons: 367,
  secondThousand: 1130,
  /** Fates per super divination, and the VIP level that unlocks automatic luck. */
  superDivination: 385,
  vipForLuck: 858,
  /** How often per day a video doubles a reward. */
  videosADay: 466,
  huntVideosADay: 467,
  /**
   * Changes of the leader's appearance per day, and the cooldown for changing the camp in seconds.
   */
  looksADay: 737,
  campPause: 1067,
  /** Duration of the packs in progress gifts, in seconds. */
  giftRoad: 482,
  /** Reward for adding the game to the desktop. */
  desktopGift: 1138,
  recastPrice: 795,
  /** How often artifacts turn into others per day, and the pause between in seconds. */
  artifactTurns: 2221,
  artifactPause: 2222,
  /** The treasure that can receive the levels of others during an event. */
  treasureOfNewHero: 406,
  /** Minimum stars for binding a hero to a beast. */
  beastStars: 839,
  /** Carnival wheel: the item that pays for spins, and the price of each spin. */
  carnivalTicket: 1046,
  carnivalPrices: 1049,
  /**
   * Gifts for a hundred draws: how often the hero count can restart in a round, and the length of
   * a round in days.
   */
  gatherings: 1029,
  hundredDays: 1042,
  /** Heroes for the carnival's bounties. */
  bountyHeroes: 775,
  beautyFight: 1106,
  beautyReward: 1110,
  inscriptionsToResolve: 1134,
  /** Total level of the previous cells that activates an inscription's skill. */
  levelsForSkill: 1135,
  /** Replays: likes per day, maximum number of saved ones, and seconds between two shared ones. */
  likesADay: 2101,
  maxSavedReplays: 2102,
  sharePause: 2103,
  /**
   * Resetting guild skills: price of the first reset of a wheel and of nodes, and minimum price of
   * later ones.
   */
  firstWheelReset: 2111,
  firstNodesReset: 2112,
  minNodesReset: 2113,
  /** Price increase per level of cheering against the guild's boss. */
  cheerStep: 2121,
  /** Sealings: rewarded helps per day, duration, price of a helper, and duration of the bonus. */
  rewardedHelps: 2131,
  sealingTime: 2132,
  sealingHelper: 2133,
  sealingStrength: 2134,
  /** The guild war: weekdays, and times in seconds after midnight. */
  warDay: 1068,
  secondWarDay: 1126,
  warBegins: 1069,
  warEnds: 1070,
  warSignUp: 1071,
  warSignUpEnds: 1072,
  /** Requirements for guilds: members, weekly gifts and power. */
  warMembers: 1075,
  warGifts: 1076,
  warPower: 1077,
  /**
   * Revivals: number of free ones, wait in seconds, price in ingots, and the item that also pays
   * for one.
   */
  warRevivals: 1082,
  warRevival: 1083,
  warRevivalPrice: 1084,
  warRevivalItem: 1113,
  /**
   * Duration of a step and of a fight in seconds, time between two attacks on a guard in ms, and
   * price for skipping the wait.
   */
  warStep: 1087,
  warFight: 1094,
  warGuardPause: 1108,
  warHurryPrice: 1112,
  /** Price for linking or unlinking two heroes. */
  linkPrice: 1139,
  /** Daily sweeps of bosses that players fight alone: personal ones and those for VIPs. */
  personalBossSweeps: 31,
  vipBossSweeps: 32,
  /**
   * Bounty bosses: weekdays and hours, maximum number of stored attacks, seconds to regain one, and
   * price of an extra one.
   */
  bountyDays: 710,
  bountyHours: 711,
  bountyAttacks: 2081,
  bountyPause: 2082,
  bountyPrice: 2083,
  /** Free sweeps of each tower per day. */
  trialSweeps: 2001,
  purgatorySweeps: 803,
  babelSweeps: 505,
  peachesADay: 372,
  /** Points per purchase, which is also the price in ingots: for the daily pass and for others. */
  dailyPassPoints: 339,
  passPoints: 340,
  /** Duration of skin passes in days. */
  skinPassDays: 841,
  /**
   * Escorts and robberies per day, robberies per cart, price of another cart and of the best one,
   * and minutes skipped per ingot.
   */
  escorts: 514,
  robberies: 2201,
  robberiesOfCart: 2202,
  otherCart: 2203,
  bestCart: 2204,
  escortHaste: 2205,
  /** Payout of a bet on even sides in ten-thousandths. Below, the highest stake. */
  championshipOdds: 89,
  warGodOdds: 440,
  highestBet: 347,
  /** If above 0, the expedition grants more in its week. */
  loopExpedition: 247,
  freeBetCoins: 2161,
  /** Event bounty orders per day. */
  eventOrders: 219,
  /** Price in ingots for skipping an hour of a crop's growth. */
  hourOfBed: 386,
  /** Stamina for raids per purchase. */
  staminaOfRaids: 2211,
  /** Offerings to the war god: free and paid refreshes per day, and their price. */
  freeOfferings: 2091,
  paidOfferings: 2092,
  offeringsPrice: 2093,
  /** Level from which all offerings can be bought at once. */
  offeringsAtOnce: 608,
  altarPrivilege: 834,
  /** Trial fights and hunts of the war god's boss per day. */
  trialsOfWarGod: 2094,
  huntsOfWarGod: 2095,
  /** Attacks on towns: seconds to regain one, maximum, and the item that can replace one. */
  townAttackBack: 1021,
  townAttacks: 1022,
  townLetter: 1026,
  /** Share of a town's stock that an attacker takes, in ten-thousandths. */
  townLoot: 1025,
  /** The charm that protects a town, its duration in seconds, and the daily limit. */
  townCharm: 1023,
  townCharmLasts: 1024,
  townCharms: 1027,
} as const;

/**
 * What to expect where tables lack our own values. The server decides, but without a number the
 * client would refuse to ask.
 */
const usual: Readonly<Record<number, number>> = {
  [GameValue.artifactTurns]: 3,
  [GameValue.bountyAttacks]: 3,
  [GameValue.bountyPause]: 3600,
  [GameValue.bountyPrice]: 10,
  [GameValue.cheerStep]: 10,
  [GameValue.escortHaste]: 3,
  [GameValue.freeBetCoins]: 5,
  [GameValue.freeOfferings]: 3,
  [GameValue.huntsOfWarGod]: 3,
  [GameValue.likesADay]: 5,
  [GameValue.maxSavedReplays]: 30,
  [GameValue.minNodesReset]: 50,
  [GameValue.offeringsPrice]: 20,
  [GameValue.otherCart]: 3,
  [GameValue.bestCart]: 15,
  [GameValue.paidOfferings]: 10,
  [GameValue.rewardedHelps]: 3,
  [GameValue.robberies]: 3,
  [GameValue.robberiesOfCart]: 2,
  [GameValue.sealingHelper]: 10,
  [GameValue.sealingTime]: 3600,
  [GameValue.staminaOfRaids]: 5,
  [GameValue.trialSweeps]: 2,
  [GameValue.trialsOfWarGod]: 3,
};
