/**
 * Single values that designers set: `GlobalID.getVal(GlobalID.EGF_HEROBAGMAX)`.
 *
 * Some numbers have another meaning today than their old names say: 22 is how many friends one may have, and 3, 5, 6, 13
 * and 53 are used for something else, too. Look into `globalvalue_cp` before you use one.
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

  /** The number of an entry; of a list "10|20" the first. */
  getVal(id: number): number {
    return GetLB('globalvalue_cp').getDetail(id)?.value ?? 0;
  },
  /** The entry as it is written. */
  getStrVal(id: number): string {
    return GetLB('globalvalue_cp').getDetail(id)?.strValue ?? '';
  },
} as const;

/** Those that several places ask for, by what they say: `GlobalID.getVal(GameValue.friends)`. */
export const GameValue = {
  /** How many stages can be won for the first time in a day. */
  gemWinsADay: 5,
  arenaTicket: 15,
  friends: 22,
  unbindItem: 53,
  /** What an amulet costs in points, which one it is, and how many are taken apart at once. */
  amuletPrice: 130,
  amuletOffered: 131,
  amuletsToResolve: 389,
  /** The stars from which heroes rise by tasks. */
  riseByTasks: 346,
  /** For the visits of the maids: how often a day it is bought, at what price, and how much there can be. */
  staminaPurchases: 364,
  staminaPrice: 365,
  mostStamina: 842,
  /** How many there are, and the payments that the second turn asks for. */
  thousandSummons: 367,
  secondThousand: 1130,
  /** How many fates it brings, and the VIP level for luck by itself. */
  superDivination: 385,
  vipForLuck: 858,
  /** How often a day a video doubles a reward. */
  videosADay: 466,
  huntVideosADay: 467,
  /** How often a day the leader may look like somebody else, and seconds from one camp to the next. */
  looksADay: 737,
  campPause: 1067,
  /** How long, in seconds, the packs along the roads of gifts stay. */
  giftRoad: 482,
  /** For whoever puts the game on his desktop. */
  desktopGift: 1138,
  recastPrice: 795,
  /** The treasure to which others may give their levels in an event. */
  treasureOfNewHero: 406,
  /** The stars from which a hero can be bound to a beast. */
  beastStars: 839,
  /** What a turn of the carnival's wheel costs: of which item, and how many at which turn. */
  carnivalTicket: 1046,
  carnivalPrices: 1049,
  /** Of the gifts for a hundred draws: how often heroes are counted anew, and after how many days a round ends. */
  gatherings: 1029,
  hundredDays: 1042,
  /** The heroes who hunt the carnival's bounties. */
  bountyHeroes: 775,
  beautyFight: 1106,
  beautyReward: 1110,
  inscriptionsToResolve: 1134,
  /** The levels in the cells before that wake the last one. */
  levelsForSkill: 1135,
  /** Of replays: likes a day, how many one can keep, and seconds from one shared fight to the next. */
  likesADay: 2101,
  mostKeptFights: 2102,
  sharePause: 2103,
  /** What it costs to begin anew with the guild's skills: a wheel or the nodes for the first time, and the least later. */
  firstWheelReset: 2111,
  firstNodesReset: 2112,
  leastNodesReset: 2113,
  /** What cheering before the guild's boss costs more with each level. */
  cheerStep: 2121,
  /** Sealings: helps a day that are rewarded, how long the lid takes, a helper's price, and how long its strength stays. */
  rewardedHelps: 2131,
  sealingTime: 2132,
  sealingHelper: 2133,
  sealingStrength: 2134,
  /** The guild war: its weekdays, and the day's times in seconds after midnight. */
  warDay: 1068,
  secondWarDay: 1126,
  warBegins: 1069,
  warEnds: 1070,
  warSignUp: 1071,
  warSignUpEnds: 1072,
  /** What a guild needs for it: members, gifts in the week, and might. */
  warMembers: 1075,
  warGifts: 1076,
  warMight: 1077,
  /** Reviving: how often it is free, the wait in seconds, its price in ingots, and the thing that does it, too. */
  warRevivals: 1082,
  warRevival: 1083,
  warRevivalPrice: 1084,
  warRevivalItem: 1113,
  /** Seconds of a step from tile to tile, and of a fight; ms between two attacks on a guard; the price of hurrying. */
  warStep: 1087,
  warFight: 1094,
  warGuardPause: 1108,
  warHurryPrice: 1112,
  /** What linking two heroes and parting them costs. */
  linkPrice: 1139,
  /** How often a day bosses that were beaten alone are swept: the personal ones, and those for VIPs. */
  personalBossSweeps: 31,
  vipBossSweeps: 32,
  /** Bosses with a price on their heads: weekdays and hours, how many attacks one saves up, when one comes back, its price. */
  bountyDays: 710,
  bountyHours: 711,
  bountyAttacks: 2081,
  bountyPause: 2082,
  bountyPrice: 2083,
  /** How often a day each tower can be swept for nothing. */
  trialSweeps: 2001,
  purgatorySweeps: 803,
  babelSweeps: 505,
  peachesADay: 372,
  /** Points of a pass that are bought at once, for as many ingots: of the daily one and of the others. */
  dailyPassPoints: 339,
  passPoints: 340,
  /** How many days the passes of skins have. */
  skinPassDays: 841,
  /** Escorts and robberies a day, how often one cart is robbed, another cart, the best one, and minutes for an ingot. */
  escorts: 514,
  robberies: 2201,
  robberiesOfCart: 2202,
  otherCart: 2203,
  bestCart: 2204,
  escortHaste: 2205,
  /** Bets on championships: what a stake comes back as in both, in ten-thousandths, the highest, and the coins for each match. */
  localOdds: 89,
  acrossOdds: 440,
  highestBet: 347,
  /** Above 0, the expedition brings more in its week. */
  loopExpedition: 247,
  freeBetCoins: 2161,
  /** Bounty orders of events a day. */
  eventOrders: 219,
  /** What an hour of a garden bed costs in ingots. */
  hourOfBed: 386,
  /** How much stamina for raids is bought at once. */
  staminaOfRaids: 2211,
  /** Offerings to the war god: how often a day new ones are brought for nothing and for ingots, and the price. */
  freeOfferings: 2091,
  paidOfferings: 2092,
  offeringsPrice: 2093,
  /** From this level on, offering all at once is for sale. */
  offeringsAtOnce: 608,
  altarPrivilege: 834,
  /** How often a day one fights his boss on trial, and hunts him. */
  trialsOfWarGod: 2094,
  huntsOfWarGod: 2095,
  /** Attacks on towns: after how many seconds one is back, the most, and the letter that stands in for one. */
  townAttackBack: 1021,
  townAttacks: 1022,
  townLetter: 1026,
  /** The share of a town's store that a robber takes, in ten-thousandths. */
  townLoot: 1025,
  /** The charm that keeps attackers away, for how many seconds, and how many a day. */
  townCharm: 1023,
  townCharmLasts: 1024,
  townCharms: 1027,
} as const;
