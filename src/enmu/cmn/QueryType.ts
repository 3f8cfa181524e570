/** Types of the generic request "2.7", sent as `thequerytype`. */
export const QueryType = {
  /** Switch the leader hero card: parm1 hero template id. */
  QT_ChangeMainCard: 0,
  /** Activate a unique skill: parm1 skill id. */
  QT_ACJJ: 1,
  /** Upgrade a unique skill: parm1 skill id. */
  QT_GRADEJJ: 2,
  /** Equip a unique skill: parm1 hero object id, parm2 skill id, parm3 slot from 0. */
  AT_WEARJJ: 3,
  /** Claim a bounty dispatch reward: parm1 the dispatch's id. */
  QT_TA_GOTPRIZE: 4,
  /** Speed up a bounty dispatch: parm1 the dispatch's id. */
  QT_TA_SPEED: 5,
  /** Leader remould: parm1 part 0 to 5. */
  QT_Reform: 6,
  /**
   * Cube grade-up: parm1 hero object id or 0, parm2 cube object id, repparm1 object ids of cubes
   * consumed, parm3 common material item id, parm4 its count.
   */
  QT_Cube_Order: 7,
  /** Cube enhancement: parm1 hero object id or 0, parm2 cube object id. */
  QT_Cube_Inten: 8,
  /** Cube reset: parm1 cube object id. */
  QT_Cube_Reburn: 9,
  /** Cube dismantling: repparm1 cube object ids. */
  QT_Cube_Resolve: 10,
  /**
   * Wear a cube: parm1 hero object id, parm2 cube object id, parm3 position (0 first, 1 second).
   */
  QT_Cube_Wear: 11,
  /** Take a cube off: parm1 hero object id, parm2 cube object id. */
  QT_Cube_TakeOff: 12,
  /** Enhance all normal equipment of a hero: parm1 hero object id. */
  QT_ONEKEY_INTEN: 13,
  /** Check before payment that a loop gift can be bought: parm1 loop gift type, parm2 index. */
  QT_PRECHECK_LOOPPACK: 14,
  /** Claim a loop gift's free reward: parm1 loop gift type, parm2 index. */
  QT_LOOPPACKFREE: 15,
  /** Claim a new purchase reward: parm1 entry number in table maoxiannewprize_cp. */
  QT_GOTNEWBUYPRIZE: 16,
  /** Trade mall data, requested before its shop opens. */
  QT_TRADEMALLINFO: 17,
  /**
   * Check before payment that the lifetime gift can be bought: parm1 function id, parm2 pay index.
   */
  QT_PRECHECK_LIFELONG: 18,
  /** Claim a special activation gift: parmstr1 the code. */
  QT_GetSpAcCode: 19,
  /** Set the camp displayed for the leader: parm1 camp. */
  QT_SetMainCardFakeCamp: 20,
  /** Thousand-draw event: draw. */
  QT_ThoundAC: 21,
  /**
   * Thousand-draw event: replace a stored result: parm1 slot 1 to 3 (slot 0 holds the pending
   * result).
   */
  QT_ThoundAC_Replace: 22,
  /** Thousand-draw event: take the final reward: parm1 slot 1 to 3. */
  QT_ThoundAC_FinalGot: 23,
  /** Fun box: open boxes: parm1 item id, parm2 count. */
  QT_FUNBOX_OPEN: 24,
  /** Fun box: claim the points reward. */
  QT_FUNBOX_POINTPRIZE: 25,
  /** Game club sign-in. */
  QT_QQSIGN: 26,
  /** Game club daily task reward: parm1 task index. */
  QT_QQDAYTASK: 27,
  /** Prosthesis level rewards: parm1 prosthesis type, repparm1 indexes. */
  QT_YT_PRIZE: 28,
  /** Claim boxes found in the main city: items, each {itemid box id, itemcount index}. */
  QT_FunBox_CityGot: 29,
  /** Unbind partner cards: repparm1 hero object ids, parm1 0 for a check only, else carry out. */
  QT_UnbindCards: 30,
  /** Limited recruit: claim a count reward: parm1 slot. */
  QT_TLChouka_GetAward: 31,
  /** Limited recruit: buy a diamond gift: parm1 slot. */
  QT_TLChouka_BuyGift: 32,
  /** Reward for adding the game to the desktop. */
  QT_AddDesktop_Award: 33,
  /**
   * Activate talents in one step: parm1 hero object id, repparm1 talent ids in consecutive level
   * order.
   */
  QT_UpdateTalent: 34,
  /** Reset talents: parm1 hero object id. */
  QT_ResetTalent: 35,
  /** Activate one talent: parm1 hero object id, parm2 talent id. */
  QT_UnlockTalentSingle: 36,
  /** Lucky star: throw the dice. */
  QT_LuckStar_Dice: 37,
  /** Lucky star: claim the reward. */
  QT_LuckStar_Prize: 38,
  /** Lucky star: change fate. */
  QT_LuckStar_Change: 39,
  /** Claim a strategy video box: parm1 strategy id. */
  QT_GETGONGLUE_AWARD: 40,
  /** Upper bound, never sent. */
  QT_MAX: 999,
} as const;
